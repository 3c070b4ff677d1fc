namespace Brindlemoor.Game;

/// <summary>Shows from afar that the furnace is out, or soon will be.</summary>
public sealed class UIWarningFurnaceConstruction : MonoEntity
{
    /// <summary>So much larger it is while it is the one thing to do.</summary>
    const float Calling = 1.5f;
    readonly TickData _tick = new(Segment.Update, 0.5f);
    Event<bool> _evtWarningFurnaceConstruction = null!;
    internal SceneObject objWarning = null!;
    internal Image _icon = null!;
    internal Label _txtMinutes = null!;
    FurnaceConstruction _construction = null!;
    /// <summary>What listeners were told last. The first look always tells them.</summary>
    bool? _active;

    /// <summary>How long the fuel lasted when last it was too little.</summary>
    public double Minutes { get; private set; }

    public void Set(FurnaceConstruction construction)
    {
        _construction = construction;
        _tick.Action = SetWarning;
        _tick.Register();
        Lasting.Hear(EventID.FurnaceChangeState, SetWarning);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _tick.UnRegister();
    }

    void SetWarning()
    {
        var isOff = _construction.FurnaceSave.State == FurnaceType.Off;
        var minutes = _construction.MinutesToEnd();
        var warns = minutes <= DataManager.Live.Config.Furnace_WarningMinutes;
        if (warns) Minutes = minutes;
        Show(isOff, warns);
        if (warns == _active) return;
        _active = warns;
        _evtWarningFurnaceConstruction.Raise(warns);
    }

    void Show(bool isOff, bool warns)
    {
        objWarning.Active = isOff || warns;
        if (!objWarning.Active) return;
        var isWaiting = isOff && FurnaceConstruction.IsWaiting;
        Transform.LocalScale = new Vector3(isWaiting ? Calling : 1);
        _icon.Sprite = Sprites.Find(isOff && !isWaiting ? "Furnace/Off" : "Furnace/Normal");
        objWarning.Get<Image>()!.Sprite = Sprites.Find($"Kit/Sign_{(isWaiting ? SignKind.Offer : SignKind.Trouble)}");
        _txtMinutes.Text = isOff ? Localisation.Get(isWaiting ? "Fires/Light" : "Fire/None") : Localisation.Get("Fire/Left", TimeSpan.FromMinutes(Minutes).Show2());
    }
}
