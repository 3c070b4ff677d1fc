namespace Brindlemoor.Game;

/// <summary>Who has nothing to do, with what would give them a place to work. A tap sends somebody to a free one, or leads to where one can be had; where all have work, to what brings more people.</summary>
public sealed class UIIdleVillagers : MonoEntity
{
    const int Most = 3;
    /// <summary>Seconds after which somebody is named, for which that is told, and after which it is told again.</summary>
    const double Patience = 40, Told = 40, Again = 240;
    internal const float Wide = 1914, Height = 186;
    const float Person = 1.15f, Button = 190, Home = 160, Head = 80;

    SOConstruction _buildings = null!;
    SOWorker _worker = null!;
    internal UIVillager[] _faces = [];
    internal Label _who = null!, _way = null!;
    internal SceneObject _go = null!;
    /// <summary>Where there would be more beds.</summary>
    SceneObject _home = null!;
    Action? _lead;
    /// <summary>The house to which that leads.</summary>
    string _goal = "";

    /// <summary>Where one of them is needed most and could begin at once.</summary>
    public BaseConstruction? Needing { get; private set; }

    /// <summary>Of what their next place to work looks like, as long as there is none at all.</summary>
    Image _house = null!;
    SceneObject _ahead = null!;

    /// <summary>Says beside the village who has stood about for a while though there is a place for him: his sign may hang where nobody looks.</summary>
    internal static SceneObject Remind()
    {
        var since = double.PositiveInfinity;
        return Reminder.Build("IdleAct", static () => GameScene.Instance?.Show<UIWorkerManagement>(NextJob.Free(SOConstruction.Instance!)), () =>
        {
            if (SOConstruction.Instance is not { } buildings || Assets.Get<SOWorker>().GetFree() is not { } idle || NextJob.Free(buildings) is not { } place)
            {
                since = double.PositiveInfinity;
                return null;
            }
            since = Math.Min(since, Time.Now);
            return (Time.Now - since) % Again is < Patience or > Patience + Told ? null
                : (Sprites.Find(Faces.Of(idle)), Localisation.Get("Workers/Idle/Call",
                    Localisation.Get("Workers/Idle/Who", Faces.NameOf(idle.Save)), Say("Room", place)));
        });
    }

    /// <summary>How it will look there, below the row.</summary>
    internal static SceneObject Ahead(UIIdleVillagers idle)
    {
        Vector2 upright = new(WorkerRows.Width, 900), wide = new(Wide, 760);
        var room = new LayoutElement();
        return Vignette.Shaped(upright, wide,
            Kit.Glow("#FFCE80D0", 900, 620).At(Align.LowerCenter, 0, -20),
            Ui.Still("ConstructionIcon/WoodCutter", "House").Set<Image>(static house => (house.KeepsAspect, house.CutsShadow) = (true, true)).Keep(out idle._house)
                .Size(500, 500).At(Align.LowerCenter, 0, Vignette.Ground + 20))
            .With(room, new WhenWide(isWide => (room.PreferredWidth, room.PreferredHeight) = isWide ? (wide.X, wide.Y) : (upright.X, upright.Y))).Keep(out idle._ahead);
    }

    internal void ShowAhead(bool isShown)
    {
        var next = isShown ? NextPlace(_buildings).Place : null;
        _ahead.Active = next != null;
        if (next != null) _house.Sprite = ConstructionLayout.LookOf(next!, 0);
    }

    /// <summary>Where there is little room they stand close together.</summary>
    static float Step => WidePage.IsWide ? 104 : 62;

    /// <summary>They stand there and wave.</summary>
    public static SceneObject Build(out UIIdleVillagers idle)
    {
        var row = idle = new();
        var people = new SceneObject[Most];
        row._faces = [.. people.Select((_, place) =>
        {
            people[place] = UIVillager.Build(out var villager, Person);
            return villager;
        })];
        var line = Ui.Picture("Kit/Well_Gift", "Idle").Size(WorkerRows.Width, Height).Room().With(new Button { Clicked = row.Go, Feedback = Feedback.None }).With(row).With(people).With(
            PanelParts.Icon($"Construction/{ConstructionType.Generator}/Lv2", Home).Set<Image>(static house => house.CutsShadow = true).Keep(out row._home).At(Align.MiddleLeft, 36, 4),
            Words(42).Keep(out row._who), Words(34).Keep(out row._way),
            Ui.Button("Green", "Go", row.Go, Button).Named("Go").Keep(out row._go).At(Align.MiddleRight, -28, 2));
        // As wide as the workplaces below.
        return line.With(new ShapedByWindow(isRow => line.Get<LayoutElement>()!.PreferredWidth = isRow ? Wide : WorkerRows.Width));
    }

    static SceneObject Words(float size) => Ui.Text("", size, ink: true).Set<Label>(static text => (text.Wrap, text.Align, text.MinSize) = (true, TextAlign.Start, 26));

    public void Show()
    {
        var idle = _worker.All.Where(static villager => UISurvivorsStatus.StatusOf(villager) == SurvivorsStatusType.Unassigned).ToArray();
        for (var i = 0; i < _faces.Length; i++)
        {
            _faces[i].Object.At(Align.LowerLeft, 76 + i * Step, 22).Active = i < idle.Length;
            if (i < idle.Length) _faces[i].Show(idle[i], "Wave", moment: 0.4f * i);
        }
        _home.Active = idle.Length == 0;
        var left = idle.Length == 0 ? Home + 64 : 150 + (Math.Min(idle.Length, Most) - 1) * Step;
        _who.Object.Active = idle.Length > 0;
        _who.Text = idle.Length == 1 ? Localisation.Get("Workers/Idle/Who", Faces.NameOf(idle[0].Save)) : Localisation.Get("Workers/Idle/Many", idle.Length);
        _who.Object.Fill(left, Height - Head, Button + 50, 18);
        ShowWay(idle.Length > 0);
        _way.Object.Fill(left, 20, _lead is null ? 36 : Button + 50, idle.Length > 0 ? Head : 24);
        _go.Active = _lead is not null;
        var word = _go.GetInChildren<LocalisedLabel>(true)!;
        word.Arguments = [_goal];
        word.Key = Needing is not null ? "Workers/Idle/Send" : _goal.Length > 0 ? "Workers/Idle/To" : "Go";
    }

    /// <summary>What is being built needs no more than time.</summary>
    void ShowWay(bool isAnybodyIdle)
    {
        (var place, _way.Text) = isAnybodyIdle ? NextPlace(_buildings) : (null, Localisation.Get("Workers/Idle/Nobody"));
        Needing = place is not null && NextJob.HasRoom(place) ? place : null;
        _goal = place is null ? "" : BuildText.Name(place.Entity);
        _lead = Needing is { } free ? () => Send(free) : place is { Save.IsBuilding: false } ? Way.To(new RequireData(RequireType.Construction, place.Entity.Id))
            : !isAnybodyIdle && _buildings.Pick.Any(NextJob.HasRoom) ? GetPeople : null;
    }

    void Go() => _lead?.Invoke();

    /// <summary>Places wait for people, and people for beds.</summary>
    static void GetPeople() => GetMore.Open(new DataGetMore(TypeGetMore.NotEnoughVillager, null));

    /// <summary>They are seen below, in their new place. As many go as there is room for, unless others are needed more elsewhere, where nobody works yet.</summary>
    void Send(BaseConstruction place)
    {
        do
        {
            if (_worker.GetFree() is not { } fittest || place.InviteActor(fittest, -1) < 0) return;
        }
        while (NextJob.IsFree(place) && NextJob.Free(_buildings) is { } next && (next == place || next.Actors.Count > 0));
    }

    /// <summary>What is free comes first, then what costs least, then a stronger hero.</summary>
    internal static (BaseConstruction? Place, string Words) NextPlace(SOConstruction buildings)
    {
        if (NextJob.Opening(buildings) is { } site) return (site, Say("Kept", site));
        if (NextJob.Free(buildings) is { } free) return (free, Say(NextJob.IsFree(free) && NextJob.IsNeeded(free, buildings) && !NextJob.HasPlenty(free) ? "Free" : "Room", free));
        if (NextJob.Cheapest(buildings) is { } way) return (way.First, way.Place.Save switch
        {
            { Lock: false } => SayLevels(way.Place),
            { IsBuilding: true } => Say("Soon", way.Place),
            _ when way.First != way.Place => Localisation.Get("Workers/Idle/Fire", BuildText.Name(way.First.Entity), way.First.Save.Tier + 2, BuildText.Name(way.Place.Entity)),
            _ => Say("Build", way.Place),
        });
        return buildings.Pick.FirstOrDefault(static building => !building.Save.Lock && building.FindAvailable() == -2) is { } led
            ? (led, Say("Hero", led, Localisation.Get($"Hero_Name/{led.Entity.Hero}"))) : (null, Localisation.Get("Workers/Idle/None"));
    }

    static string Say(string way, BaseConstruction building, object? more = null) => Localisation.Get("Workers/Idle/" + way, BuildText.Name(building.Entity), more ?? "");

    /// <summary>All that stands before the place: nobody should pay for levels and find another door behind them.</summary>
    static string SayLevels(BaseConstruction building)
    {
        var (machine, level, tier) = NextRoom.Of(building)!.Value;
        var name = Localisation.Get($"Name_Machine/{building.Entity.Type}_{machine}");
        return tier > building.Save.Tier
            ? Localisation.Get("Workers/Idle/Tier", BuildText.Name(building.Entity), tier + 1, name, level)
            : Localisation.Get("Workers/Idle/Levels", BuildText.Name(building.Entity), name, level);
    }
}
