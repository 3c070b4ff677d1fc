using System.Numerics;

namespace Brindlemoor.Game;

/// <summary>A button with a price: it pays and then acts, or says what is missing. Whoever owns it sets it up once and prices it anew for each thing.</summary>
[CallbackBase]
public abstract class UIButtonConsume : MonoEntity
{
    internal Image? _imgButton;
    internal Sprite? _spActive, _spInActive;
    Action? _actionSuccess, _actionFailure, _actionCondition;
    double _shownAt;

    public string SourceId { get; private set; } = "";
    public Location LocationId { get; private set; }
    /// <summary>Unknown until there is a price.</summary>
    public bool? IsEnough { get; private set; }
    /// <summary>Something other than the price kept the button shut when it was last asked.</summary>
    public bool? IsCondition { get; private set; }
    public Func<bool>? FuncCondition { get; private set; }
    /// <summary>Seconds before it hears taps. One that comes sooner was meant for what stood here before.</summary>
    protected virtual double Unseen => 0.4;

    public virtual UIButtonConsume Init() => this;
    public virtual UIButtonConsume Enter() => this;
    public virtual UIButtonConsume Exit() => this;

    /// <summary>Each runs once however often it is given; the last given runs last.</summary>
    public UIButtonConsume OnSuccess(Action action) => Add(ref _actionSuccess, action);
    public UIButtonConsume OnFailure(Action action) => Add(ref _actionFailure, action);
    public UIButtonConsume OnCondition(Action action) => Add(ref _actionCondition, action);

    public UIButtonConsume SetCondition(Func<bool>? condition)
    {
        FuncCondition = condition;
        IsCondition = condition?.Invoke();
        return this;
    }

    public UIButtonConsume SetEnough(bool isEnough)
    {
        IsEnough = isEnough;
        return this;
    }

    public UIButtonConsume SetLocation(Location location)
    {
        LocationId = location;
        return this;
    }

    public UIButtonConsume SetSource(string source)
    {
        SourceId = source;
        return this;
    }

    public void OnClick()
    {
        if (_actionSuccess is null) return;
        if (FuncCondition is { } condition)
        {
            IsCondition = condition();
            if (IsCondition == true)
            {
                _actionCondition?.Invoke();
                return;
            }
        }
        CheckNow();
        if (IsEnough == false) _actionFailure?.Invoke();
        else _actionSuccess();
    }

    /// <summary>The look follows what the player can pay.</summary>
    public virtual UIButtonConsume SetUICondition()
    {
        if (_imgButton is not { } image || _spInActive is null || ReferenceEquals(_spActive, _spInActive)) return this;
        if (FuncCondition is not null && IsCondition == true) image.Sprite = _spInActive;
        else if (IsEnough is { } isEnough) image.Sprite = isEnough ? _spActive : _spInActive;
        return this;
    }

    public virtual UIButtonConsume Disable() => Exit().SetEnough(false);

    /// <summary>What was enough a moment ago may have been spent elsewhere.</summary>
    protected virtual void CheckNow() { }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Get<Button>() is { } button) button.Clicked += OnTap;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Appear();
    }

    protected void Appear() => _shownAt = Time.RealNow;

    void OnTap()
    {
        if (Time.RealNow - _shownAt >= Unseen) OnClick();
    }

    UIButtonConsume Add(ref Action? actions, Action action)
    {
        actions = actions - action + action;
        return this;
    }
}

/// <summary>The same for a price of one kind.</summary>
[CallbackBase]
public abstract class UIButtonConsume<T> : UIButtonConsume where T : BaseLootData
{
    internal UILootItem? _uiLootItem;
    protected T? _data;

    public T? Data => _data;

    /// <summary>Payment comes first, whatever follows it.</summary>
    public override UIButtonConsume Init() => OnFailure(OnFailure).OnSuccess(OnSuccess);

    public UIButtonConsume SetData(T data)
    {
        _data = data;
        if (_uiLootItem is { } icon) icon.Set(data.ToLootData());
        return UpdateCondition();
    }

    public UIButtonConsume SetValue(double value)
    {
        _data?.SetValue(value);
        if (_uiLootItem is { } icon) icon.SetValue(value);
        return UpdateCondition();
    }

    public UIButtonConsume UpdateCondition()
    {
        CheckNow();
        return SetUICondition();
    }

    public override UIButtonConsume Disable()
    {
        SetUICondition();
        if (_uiLootItem is { } icon) icon.Disable();
        return base.Disable();
    }

    protected sealed override void CheckNow()
    {
        if (_data is { } price) SetEnough(price.IsEnough());
    }

    protected abstract void OnFailure();
    protected abstract void OnSuccess();
}

/// <summary>A price in a good or currency.</summary>
public sealed class UIButtonConsumeMaterial : UIButtonConsume<MaterialData>
{
    /// <summary>Further than this in one frame it hasn't slid: it stands somewhere else.</summary>
    const float Jump = 40;

    internal bool _isToast = true, _isGetMore = true;
    internal Label? _textDes;
    internal string _desActive = "", _desInActive = "Get More";
    Vector3 _place;

    /// <summary>Gems don't come back by themselves.</summary>
    protected override double Unseen => IsGem ? 0.6 : base.Unseen;
    bool IsGem => _data is { Type: MaterialType.Gem };

    public override UIButtonConsume Enter()
    {
        Hear<MaterialType>(EventID.MaterialChange, OnChange);
        return base.Enter();
    }

    public override UIButtonConsume Exit()
    {
        StopHearing(EventID.MaterialChange, OnChange);
        return base.Exit();
    }

    public override UIButtonConsume SetUICondition()
    {
        base.SetUICondition();
        if (_textDes is not { } text || _desActive.Length == 0 || _desInActive.Length == 0) return this;
        var isActive = FuncCondition is not null && IsCondition == true || IsEnough != false;
        text.Text = Localisation.Get(isActive ? _desActive : _desInActive);
        return this;
    }

    /// <summary>A window that grows can put it below the finger.</summary>
    protected override void OnLateFrame()
    {
        if (!IsGem) return;
        var place = Transform.Position;
        if (Vector3.Distance(place, _place) > Jump * Transform.WorldScale.X) Appear();
        _place = place;
    }

    protected override void OnFailure()
    {
        if (_data is { } price) GetMore.Tell(price, _isGetMore, _isToast);
    }

    protected override void OnSuccess() => _data?.Consume(LocationId, SourceId);

    void OnChange(MaterialType type)
    {
        if (_data is { } price && type == price.Type) UpdateCondition();
    }
}

/// <summary>A price in time tickets.</summary>
public sealed class UIButtonConsumeTimeTicket : UIButtonConsume<TimeTicketData>
{
    internal UIButtonGetMore? _buttonGetMore;
    internal Label? _txtOwned;

    public override UIButtonConsume Enter()
    {
        Hear(EventID.TimeTicketChange, OnChange);
        ShowStock();
        return base.Enter();
    }

    public override UIButtonConsume Exit()
    {
        StopHearing(EventID.TimeTicketChange, OnChange);
        return base.Exit();
    }

    protected override void OnFailure() => GetMore.Toast(Localisation.Get("Time Ticket"));
    protected override void OnSuccess() => _data?.Consume(LocationId, SourceId);

    void OnChange()
    {
        UpdateCondition();
        ShowStock();
    }

    /// <summary>How many there are, and the way to more when they aren't enough.</summary>
    void ShowStock()
    {
        if (_txtOwned is { } owned)
            owned.Text = DataManager.Save.TimeTicket.Data.Value is >= 1 and var tickets
                ? Localisation.Get("Sites/Tickets", tickets.ShowInt()) : Localisation.Get("Sites/NoTickets");
        if (_buttonGetMore is not { } way || _data is not { } price) return;
        if (IsEnough == false) way.Show([price]);
        else way.Hide();
    }
}

/// <summary>Opens all ways to what is missing. The first map is small enough to do without.</summary>
public class UIButtonGetMore : MonoEntity
{
    Image? _missing;
    Label? _txtWhat;
    MaterialType? _named;
    List<LootData> _require = [];
    Action? _action;

    /// <summary>With a picture and the name of the good that is missing.</summary>
    internal static SceneObject Build(UIButtonGetMore way, string color, float width)
    {
        const float picture = 64, edges = 50;
        var good = Ui.Picture("Material/Wood", "Missing").Size(picture, picture).Set<Image>(image => (image.KeepsAspect, way._missing) = (true, image)).Room(picture);
        return Ui.Button(color, Ui.Row(6, good, What(way, 38).With(new LayoutElement { MaxWidth = width - picture - edges })).At(Align.MiddleCenter, 0, 5), null, width).With(way).Named("GetMore");
    }

    /// <summary>Beside the price, which has its picture.</summary>
    internal static SceneObject BuildSmall(UIButtonGetMore way, string color, float width) => Ui.Button(color, What(way, 34).Fill(16, 14, 16, 6), null, width).With(way).Named("GetMore");

    static SceneObject What(UIButtonGetMore way, float size) => Ui.Text("", size).Set<Label>(text => (way._txtWhat = text).MinSize = 22);

    internal static bool IsThere => DataManager.Save.Map.Id >= 1;

    /// <summary>Prices offer it in each frame.</summary>
    public void Show(IReadOnlyList<BaseLootData> require)
    {
        Object.Active = IsThere;
        if (!IsThere) return;
        _require = require.ToLootData();
        if (_txtWhat != null && GetMore.FirstMissing(require) is var good && (good != _named || _txtWhat.Text == "")) Tell(good);
    }

    void Tell(MaterialType? good)
    {
        _named = good;
        _txtWhat!.Text = GetMore.Name(good);
        if (_missing != null && good is { } missing) _missing.Sprite = Sprites.Find("Material", missing.ToIcon());
    }

    public void Hide() => Object.Active = false;
    public void SetAction(Action action) => _action = action;
    public void ClearAction() => _action = null;

    public void OnClick()
    {
        TutorialManager.Instance.Next(Lesson.GetMore, 1);
        if (_action is { } action)
        {
            action();
            return;
        }
        if (_require is [var first, ..] && !GetMore.Open(Request(first))) GameScene.Instance?.View<UIToast>()?.ShowI2("Not Enough Materials");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Get<Button>() is { } button) button.Clicked += OnClick;
    }

    DataGetMore Request(LootData first) => first.Type switch
    {
        LootType.TimeTicket => new(TypeGetMore.NotEnoughTimeTicket, first),
        _ when DataManager.Live.Local.Mode == GameMode.Universe => new(TypeGetMore.NotEnoughResourceUniverse, first),
        LootType.HeroFragment => new(TypeGetMore.NotEnoughHeroFragment, first.ToBaseData<HeroFragmentData>()),
        _ => new(TypeGetMore.NotBuildConstruction, _require),
    };
}
