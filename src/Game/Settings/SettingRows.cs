namespace Brindlemoor.Game;

/// <summary>A row with a switch, and how loud it is.</summary>
public abstract class UISettingSwitch : UISettingItem
{
    internal Toggle _toggle = null!;
    internal Slider _slider = null!;
    /// <summary>He does it as long as it is on, and has a rest otherwise.</summary>
    internal FigureGraphic _player = null!;
    internal string _plays = "";
    internal SceneObject _notes = null!;

    public override void Enter()
    {
        _toggle.SetSilently(IsOn);
        _slider.SetSilently(Volume);
        _player.Animation = IsOn ? _plays : "Idle";
        _notes.Active = IsOn;
    }

    /// <summary>The player's finger has moved the switch.</summary>
    public void OnToggle(bool isOn)
    {
        if (isOn != IsOn) Turn(isOn);
        Enter();
    }

    /// <summary>Whoever makes it louder wants to hear it.</summary>
    public void OnSlide(float volume)
    {
        Volume = volume;
        if (!IsOn) OnToggle(true);
    }

    protected abstract bool IsOn { get; }
    /// <summary>From 0 to 1.</summary>
    protected abstract float Volume { get; set; }
    protected abstract void Turn(bool isOn);
}

public sealed class UISettingSound : UISettingSwitch
{
    protected override bool IsOn => !DataManager.Save.Audio.SoundMute;
    protected override float Volume { get => DataManager.Save.Audio.Sound; set => AudioManager.Instance?.SetSound(value); }

    protected override void Turn(bool isOn)
    {
        if (AudioManager.Instance is { } audio) audio.MuteSound(!isOn, true);
    }
}

public sealed class UISettingMusic : UISettingSwitch
{
    protected override bool IsOn => !DataManager.Save.Audio.MusicMute;
    protected override float Volume { get => DataManager.Save.Audio.Music; set => AudioManager.Instance?.SetMusic(value); }

    protected override void Turn(bool isOn)
    {
        if (AudioManager.Instance is { } audio) audio.MuteMusic(!isOn, true);
    }
}

/// <summary>Whether the village fills the screen. A key changes that, too, and so does the system.</summary>
public sealed class UISettingFullScreen : UISettingItem
{
    internal Toggle _toggle = null!;

    public override void Init() => Lasting.Hear(Screen.WindowChanged, Enter);
    public override void Enter() => _toggle.SetSilently(FullScreen.IsOn);
    public void OnToggle(bool isOn) => FullScreen.IsOn = isOn;
}

/// <summary>In which unit the cold is told.</summary>
public sealed class UISettingTemperature : UISettingItem
{
    /// <summary>Both to choose from. Only the chosen one is raised.</summary>
    internal (TempMeasureUnit Unit, SceneObject Button)[] _units = [];
    Event _evtTempMeasureUnitChanged = null!;

    static TemperatureSave Save => DataManager.Save.Temperature;

    public override void Enter()
    {
        foreach (var (unit, button) in _units) button.Get<Image>()!.Color = unit == Save.TempMeasureUnit ? Color.White : Color.Clear;
    }

    public void Choose(TempMeasureUnit unit)
    {
        if (unit == Save.TempMeasureUnit) return;
        Save.ChangeTempMeasureUnit();
        _evtTempMeasureUnitChanged.Raise();
        Enter();
    }
}

/// <summary>The language of all texts. With a single one there is nothing to choose.</summary>
public sealed class UISettingLanguage : UISettingItem
{
    internal Label currentLanguage = null!;

    public override void Init()
    {
        Object.Active = Localisation.Languages.Count(static language => UILanguage.NameOf(language) is not null) > 1;
        Lasting.Hear(Localisation.Changed.Value, _ => Enter());
    }

    public override void Enter() => currentLanguage.Text = UILanguage.NameOf(Localisation.Current) ?? Localisation.Current.Name;
    public void ShowLanguagePanel() => GameScene.Instance?.Show<UILanguage>();
}

/// <summary>Which version of the game it is.</summary>
public sealed class UISettingVersion : UISettingItem
{
    internal Label _txtVersion = null!;

    public override void Init() => _txtVersion.Text = "V" + DeviceManager.AppVersion;
}

/// <summary>The player's number, which support asks for.</summary>
public sealed class UISettingInfoId : UISettingItem
{
    internal Label txtId = null!;
    string _id = "";

    public override void Enter()
    {
        _id = DataManager.Save.Login.Id;
        // The beginning is enough to tell it from others; the button takes the whole.
        txtId.Text = "ID: " + _id.Split('-')[0];
        // Who has never been online has none.
        Object.Active = _id.Length > 0;
    }

    public void OnCopyId()
    {
        Clipboard.Text = _id;
        GameScene.Instance?.View<UIToast>()?.Show("Copy: " + _id, ToastType.Normal);
    }
}

/// <summary>A row that opens a view. Without that view there is no row.</summary>
public sealed class UISettingView : UISettingItem
{
    internal string _view = "";
    internal Func<bool>? _condition;

    public override void Init() => Object.Active = Templates.Has("Views/" + _view) && _condition?.Invoke() != false;

    public void OnClick() => GameScene.Instance?.Show(_view);
}

/// <summary>The button that opens the settings.</summary>
public sealed class UIButtonSetting : UIButtonItem
{
    public static UIButtonItem Build()
    {
        var button = new UIButtonSetting();
        Kit.Side(button, "Sign/Settings", "Setting");
        return button;
    }

    public override void OnClick() => GameScene.Instance?.Show<UISetting>();
}
