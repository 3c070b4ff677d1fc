namespace Brindlemoor.Game;

/// <summary>
/// On a building's sheet: who of its people isn't well, why, and what helps. The hospital tells of those who are on their way to it. Whoever waits for
/// what others make is led to them. Where all are well and asleep while a task waits for what they make, or the fire burns the last of it, it offers a night's work.
/// </summary>
public sealed class CareLine : MonoEntity
{
    const float Button = 300;
    /// <summary>Seconds after a touch in which nothing moves that could be tapped again.</summary>
    const double Calm = 3;
    static readonly Color Alarm = Color.Hex("#E8503F"), Night = Color.Hex("#5B6BC8");

    readonly TickData _tick = new(Segment.Update, 0.5f);
    SceneObject _line = null!, _button = null!;
    Image _icon = null!, _mark = null!;
    Label _who = null!, _why = null!, _does = null!;
    UIOTWorker _nights = null!;
    BaseConstruction? _building;
    Action? _help;
    double _touchedAt;

    internal static SceneObject Build(UIOTWorker nights, out CareLine care)
    {
        var made = care = new CareLine { _nights = nights };
        made._line = PanelParts.Strip("Care", 112, "Kit/Well_Short").With(
            Ui.Picture("Kit/Round", "Mark").Set<Image>(static ground => ground.TakesTaps = false).Keep(out made._mark).Size(72, 72).At(Align.MiddleLeft, 18)
                .With(Ui.Picture("Emoji/Sick").Set<Image>(static icon => (icon.KeepsAspect, icon.TakesTaps) = (true, false)).Keep(out made._icon).Fill(10, 10, 10, 10)),
            Ui.Text("", 34, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 26)).Keep(out made._who).Fill(104, 52, Button + 30, 12),
            Ui.Text("", 28, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 22)).Keep(out made._why).Fill(104, 14, Button + 30, 58),
            Ui.Button("Blue_Small", Ui.Text("", 34).Set<Label>(static text => text.MinSize = 24).Keep(out made._does).Fill(12, 12, 12, 8), () => made._help?.Invoke(),
                Button - 10).Named("Help").Keep(out made._button).At(Align.MiddleRight, -18));
        made._line.Active = false;
        return made._line;
    }

    public void Show(BaseConstruction building)
    {
        _building = building;
        _tick.Action = () => Look(false);
        _tick.Register();
        Look(true);
    }

    public void Hide() => _tick.UnRegister();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(Input.FingerUp, _ => _touchedAt = Time.Now);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Hide();
    }

    bool IsCalm => Input.Fingers.Count == 0 && Time.Now > _touchedAt + Calm;

    /// <summary>A line that comes later must not push aside what is just being tapped.</summary>
    void Look(bool isOpening)
    {
        var people = _building switch
        {
            HospitalConstruction => Assets.Get<SOWorker>().All.Where(static one => one.Save.ExhaustedProcess is { Type: StatType.Temperature, Time: > 0 }),
            BaseWorkingConstruction workshop => workshop.Actors.OfType<WorkerActor>(),
            _ => [],
        };
        // The sign above them says it with the same word.
        var first = people.Where(static one => one.UI.Trouble is not null).GroupBy(static one => (one.UI.Trouble, Need: NeedOf(one))).MinBy(static group => UIActor.RankOf(group.Key.Trouble!));
        var lacks = first is null ? Lacking : null;
        var isOffer = first is null && lacks is null && IsMissedTonight;
        _line.Active = (isOpening || _line.Active || IsCalm) && (first is not null || lacks is not null || isOffer) && DataManager.Save.Tutorial.CurTut == 0;
        if (!_line.Active) return;
        (_mark.Color, _why.Color) = isOffer ? (Night, PanelParts.Soft) : (Alarm, PanelParts.Worse);
        if (isOffer) OfferNight();
        else if (lacks is not null) LeadTo(lacks);
        else Tell(first!.Key.Trouble!, [.. first], HelpFor(first.Key.Need));
    }

    /// <summary>What somebody waits for here; the sign above the house names the same.</summary>
    MaterialData? Lacking => _building is BaseWorkingConstruction workshop && workshop.Actors.Any(static actor => actor is WorkerActor { WorkState.CanWork: false })
        ? workshop.Data.GetSupply(workshop.Actors.Count).Find(static need => !need.IsEnough()) : null;

    /// <summary>To those who make it, or to what lets them make more.</summary>
    void LeadTo(MaterialData good)
    {
        _icon.Sprite = Sprites.Find("Material", good.Type.ToIcon());
        _who.Text = Localisation.Get("Bubble/Missing", good.Type.ToNameText());
        if (Solutions.For(new(TypeGetMore.NotBuildConstruction, good)) is [var way, ..]) (_why.Text, _does.Text, _help) = (way.Text, Localisation.Get(way.Button), way.Go);
        else if (SOConstruction.Instance!.GetConstructionsProduce(good.Type).Find(static maker => !maker.Save.Lock) is { Press: { } press } maker)
            (_why.Text, _does.Text, _help) = (BuildText.Name(maker.Entity), Localisation.Get("Go"), press.Click);
        else (_why.Text, _help) = ("", null);
        _button.Active = _help is not null;
    }

    void Tell(string trouble, List<WorkerActor> who, (string Why, string Does, Action? Help) care)
    {
        _icon.Sprite = Sprites.Find("Emoji", trouble);
        _who.Text = $"{Localisation.Get($"Trouble/{trouble}")}: {Faces.NamesOf(who)}";
        (_why.Text, _does.Text, _help, _button.Active) = (care.Why, care.Does, care.Help, care.Help is not null);
    }

    static StatType NeedOf(WorkerActor villager) => villager.UI.Trouble == UIActor.Sick ? villager.Save.ExhaustedProcess.Type : Enum.Parse<StatType>(villager.UI.Trouble!);

    /// <summary>They would work by night if he asked, and until morning he could only wait. Who has slept enough is at it again before the others.</summary>
    bool IsMissedTonight => _nights.Object.Active && _building is BaseWorkingConstruction { Actors: { Count: > 0 } people, Ot.Choose: false, Entity.Product.Type: var good }
        && people.All(static one => one.State.Type != StateType.Work) && DataManager.Save.TimeModel.Model is { State: StateType.Sleep } && (UIButtonNextMission.MissingGoods().Contains(good) || IsBurntUp(good));

    /// <summary>The fire goes out before they get up.</summary>
    static bool IsBurntUp(MaterialType good) => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is FurnaceConstruction fire && fire.Supply().Type == good
        && double.IsFinite(fire.MinutesToEnd());

    void OfferNight()
    {
        _icon.Sprite = Sprites.Find("Emoji", $"{StatType.Physical}");
        _who.Text = Localisation.Get("Care/Asleep", new TimeModel(Assets.Get<SOTimeModel>().Morning));
        (_why.Text, _does.Text, _help, _button.Active) = (TellNights("Care/Nights"), Localisation.Get("OT/Night"), _nights.Toggle, true);
    }

    /// <summary>With what a night's work brings, as the switch for it says it.</summary>
    string TellNights(string term) => Localisation.Get(term, $"{100 * UIOTWorker.NightShare(Assets.Get<SOTimeModel>()):0}", _building!.Entity.Product!.Type.ToNameText());

    (string Why, string Does, Action? Help) HelpFor(StatType need)
    {
        if (_building is HospitalConstruction) return (Localisation.Get("Care/Here"), "", null);
        if (need == StatType.Physical) return (Localisation.Get("Care/Sleeps"), "", null);
        return (need == StatType.Temperature ? Solutions.ForCold() : Solutions.ForHunger()).FirstOrDefault() is { } way
            ? (way.Text, Localisation.Get(way.Button), way.Go) : (Localisation.Get($"Care/{need}"), "", null);
    }
}
