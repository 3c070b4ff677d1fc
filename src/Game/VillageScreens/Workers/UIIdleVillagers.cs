namespace Brindlemoor.Game;

/// <summary>Who has nothing to do, with what would give them a place to work. A tap leads there.</summary>
public sealed class UIIdleVillagers : MonoEntity
{
    const int Most = 6;
    const float Width = 930, Height = 170, FaceSize = 80;

    SOConstruction _buildings = null!;
    SOWorker _worker = null!;
    internal Image[] _faces = [];
    internal Label _way = null!, _count = null!;
    internal SceneObject _go = null!;
    Action? _lead;

    public static SceneObject Build(out UIIdleVillagers idle)
    {
        var row = idle = new();
        var faces = Enumerable.Range(0, Most).Select(static _ => Ui.Picture(Faces.Of(null)).Set<Image>(static face => face.KeepsAspect = true)
            .Size(FaceSize, FaceSize).With(new LayoutElement { PreferredWidth = FaceSize, PreferredHeight = FaceSize })).ToArray();
        row._faces = [.. faces.Select(static face => face.Get<Image>()!)];
        return Ui.Picture("Kit/Well_On", "Idle").Size(Width, Height).With(new LayoutElement { PreferredWidth = Width, PreferredHeight = Height }, new Button { Clicked = row.Go, Feedback = Feedback.None }).With(row).With(
            Ui.Row(12, Ui.Text("", 38, ink: true).Keep(out row._count), Ui.Row(4, faces)).At(Align.UpperLeft, 20, -12),
            Ui.Text("", 30, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Left, 24)).Keep(out row._way).At(Align.LowerLeft, 20, 16).Size(740, 48),
            Ui.Button("Green_Small", "Go", row.Go, 120).Keep(out row._go).At(Align.MiddleRight, -16));
    }

    public void Show()
    {
        var idle = _worker.All.Where(static villager => UISurvivorsStatus.StatusOf(villager) == SurvivorsStatusType.Unassigned).ToArray();
        Object.Active = idle.Length > 0;
        for (var i = 0; i < _faces.Length; i++)
        {
            _faces[i].Object.Active = i < idle.Length;
            if (i < idle.Length) _faces[i].Sprite = PanelParts.Head(idle[i]);
        }
        _count.Text = Localisation.Get("Workers/Idle/Count", idle.Length);
        (var place, _way.Text) = NextPlace();
        _lead = place is null ? null : Way.To(new RequireData(RequireType.Construction, place.Entity.Id));
        _go.Active = _lead is not null;
    }

    void Go() => _lead?.Invoke();

    /// <summary>What is free comes first, then what can be built, then the building that lacks the fewest levels, then a stronger hero.</summary>
    (BaseConstruction?, string) NextPlace()
    {
        var built = _buildings.Pick.Where(static building => !building.Save.Lock).ToArray();
        if (Array.Find(built, static building => building.FindAvailable() >= 0) is { } free) return (free, Say("Free", free));
        if (_buildings.Pick.FirstOrDefault(static building => building is { Save.Lock: true, Lock: { CanShowBuild: true } }) is { } plot) return (plot, Say("Build", plot));
        if (built.Where(static building => LevelsToPlace(building) > 0).MinBy(LevelsToPlace) is { } larger)
            return (larger, LevelsToPlace(larger) is > 1 and var levels ? Say("Levels", larger, levels) : Say("Next", larger));
        return Array.Find(built, static building => building.FindAvailable() == -2) is { } led ? (led, Say("Hero", led, Localisation.Get($"Hero_Name/{led.Entity.Hero}"))) : (null, Localisation.Get("Workers/Idle/None"));
    }

    static string Say(string way, BaseConstruction building, object? more = null) => Localisation.Get("Workers/Idle/" + way, BuildText.Name(building.Entity), more ?? "");

    /// <summary>How many levels a building lacks until it has a further place; 0 when none brings one.</summary>
    static int LevelsToPlace(BaseConstruction building)
    {
        if (building.Save.IsOpenAllPosition) return 0;
        var least = 0;
        foreach (var (machine, level) in building.Save.Machines)
        {
            var levels = building.Entity.Machine[machine];
            for (var next = level; next < levels.Count; next++)
            {
                if (!levels[next].Bonus.Exists(static loot => loot.Data is StatData { Type: StatType.Slot })) continue;
                if (least == 0 || next - level + 1 < least) least = next - level + 1;
                break;
            }
        }
        return least;
    }
}
