namespace Brindlemoor.Game;

/// <summary>Who has nothing to do, with what would give them a place to work. A tap leads there.</summary>
public sealed class UIIdleVillagers : MonoEntity
{
    const int Most = 3;
    const float Width = 930, Height = 132, FaceSize = 88, Overlap = 22;

    SOConstruction _buildings = null!;
    SOWorker _worker = null!;
    internal Image[] _faces = [];
    internal Label _way = null!;
    internal SceneObject _go = null!;
    Action? _lead;

    public static SceneObject Build(out UIIdleVillagers idle)
    {
        var row = idle = new();
        var faces = Enumerable.Range(0, Most).Select(static _ => Ui.Picture(Faces.Of(null)).Set<Image>(static face => face.KeepsAspect = true)
            .Size(FaceSize, FaceSize).With(new LayoutElement { PreferredWidth = FaceSize, PreferredHeight = FaceSize })).ToArray();
        row._faces = [.. faces.Select(static face => face.Get<Image>()!)];
        var line = Ui.Picture("Kit/Well_On", "Idle").Size(Width, Height).With(new LayoutElement { PreferredWidth = Width, PreferredHeight = Height }, new Button { Clicked = row.Go, Feedback = Feedback.None }).With(row).With(
            Ui.Row(-Overlap, faces).At(Align.MiddleLeft, 18, 4),
            Ui.Text("", 36, ink: true).Set<Label>(static text => (text.Wrap, text.Align, text.MinSize) = (true, TextAlign.Start, 30)).Keep(out row._way).Fill(260, 12, 170, 6),
            Ui.Button("Green_Small", "Go", row.Go, 130).Keep(out row._go).At(Align.MiddleRight, -18, 2));
        // As wide as the workplaces below.
        return line.With(new ShapedByWindow(isRow => line.Get<LayoutElement>()!.PreferredWidth = isRow ? 2 * Width + 14 : Width));
    }

    public void Show()
    {
        var idle = _worker.All.Where(static villager => UISurvivorsStatus.StatusOf(villager) == SurvivorsStatusType.Unassigned).ToArray();
        Get<Image>()!.Sprite = Sprites.Find(idle.Length > 0 ? "Kit/Well_On" : "Kit/Well");
        for (var i = 0; i < _faces.Length; i++)
        {
            _faces[i].Object.Active = i < idle.Length;
            if (i < idle.Length) _faces[i].Sprite = PanelParts.Head(idle[i]);
        }
        _way.Object.Fill(FaceSize + 40 + (Math.Min(idle.Length, Most) - 1) * (FaceSize - Overlap), 12, 170, 6);
        (var place, _way.Text) = idle.Length > 0 ? NextPlace() : (null, Localisation.Get("Workers/Idle/Nobody"));
        _lead = place is null ? null : Way.To(new RequireData(RequireType.Construction, place.Entity.Id));
        _go.Active = _lead is not null;
    }

    void Go() => _lead?.Invoke();

    /// <summary>What is free comes first, then what costs least, then a stronger hero.</summary>
    (BaseConstruction?, string) NextPlace()
    {
        if (NextJob.Free(_buildings) is { } free) return (free, Say("Free", free));
        if (NextJob.Cheapest(_buildings) is { } way) return (way.First, way.Place.Save switch
        {
            { Lock: false } => SayLevels(way.Place),
            { IsBuilding: true } => Say("Soon", way.Place),
            _ when way.First != way.Place => Localisation.Get("Workers/Idle/Fire", BuildText.Name(way.First.Entity), way.First.Save.Tier + 2, BuildText.Name(way.Place.Entity)),
            _ => Say("Build", way.Place),
        });
        return _buildings.Pick.FirstOrDefault(static building => !building.Save.Lock && building.FindAvailable() == -2) is { } led ? (led, Say("Hero", led, Localisation.Get($"Hero_Name/{led.Entity.Hero}"))) : (null, Localisation.Get("Workers/Idle/None"));
    }

    static string Say(string way, BaseConstruction building, object? more = null) => Localisation.Get("Workers/Idle/" + way, BuildText.Name(building.Entity), more ?? "");

    /// <summary>All that stands before the place: nobody should pay for levels and find another door behind them.</summary>
    static string SayLevels(BaseConstruction building)
    {
        var (machine, level, tier, _) = NextRoom.Of(building)!.Value;
        var name = Localisation.Get($"Name_Machine/{building.Entity.Type}_{machine}");
        return tier > building.Save.Tier ? Localisation.Get("Workers/Idle/Tier", BuildText.Name(building.Entity), tier + 1, name, level) : Localisation.Get("Workers/Idle/Levels", BuildText.Name(building.Entity), name, level);
    }
}
