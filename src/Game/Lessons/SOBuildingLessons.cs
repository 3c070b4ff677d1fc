using game.tutorial;
using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>Lessons that lead to a building: the camera goes there, and a tap on it is the answer.</summary>
public sealed class SOBuildingLessons : SOEntity
{
    /// <summary>By the number of the building's template; with a line that says what to do there.</summary>
    readonly record struct Way(int Lesson, int Template, string? Line = null, int Step = 1);

    const int Furnace = 1, Sawmill = 2, Cottage = 3, Canteen = 4, Lodge = 5, HayMeadow = 9;

    static readonly Way[] Ways =
    [
        new(FirstFire, Furnace, "1_0"), new(HotterFire, Furnace, "14_0"),
        new(BuildSawmill, Sawmill, "2_0"), new(FirstLevels, Sawmill, "3_0"), new(BackToSawmill, Sawmill),
        new(BuildCanteen, Canteen, "7_0"), new(FirstCook, Canteen), new(BuildLodge, Lodge, "11_0"), new(FirstHunter, Lodge),
        new(ToTheCottage, Cottage), new(HayMakers, HayMeadow), new(WimsPlace, HayMeadow), new(SecondPlace, HayMeadow),
        new(FirstWheat, 35), new(FirstBones, 52), new(FirstPotatoes, 2020), new(FirstGems, 65), new(BackToTheGems, 65),
        new(FirstDriftwood, 4002), new(BackToTheYard, 4002), new(PlantThem, 4020), new(FirstFlowers, 121),
    ];
    /// <summary>Other screens lead there, and only a tap is missing.</summary>
    static readonly Way[] OnlyTaps = [new(BuildBrambles, 100), new(BuildQuarry, 129)];
    /// <summary>The player looks on while these are built.</summary>
    static readonly Way[] Sites = [new(SawmillRises, Sawmill), new(CanteenRises, Canteen), new(LodgeRises, Lodge)];

    /// <summary>The player was there a moment ago: the building opens by itself.</summary>
    static readonly int[] Opening = [FirstCook, FirstHunter, HayMakers, SecondPlace];
    /// <summary>Seconds in which he sees that it stands.</summary>
    const float Glance = 1.2f;

    readonly InvokeKey _open = new();
    SOConstruction _buildings = null!;
    Event<int> _evtBuildDoneConstruction = null!;

    static TutorialManager Lessons => TutorialManager.Instance;

    public override void Enter()
    {
        base.Enter();
        foreach (var way in Ways) Lessons.RegisterInit(way.Lesson, () => Lead(way));
        foreach (var way in Ways.Concat(OnlyTaps)) Answer(way);
        foreach (var site in Sites) Lessons.RegisterInit(site.Lesson, () => Watch(site));
        Hear(_evtBuildDoneConstruction, OnBuilt);
    }

    public override void Exit()
    {
        base.Exit();
        _open.UnRegister();
    }

    BaseConstruction? Find(int template)
    {
        foreach (var building in _buildings.All)
            if (building.Entity.Build.Source == template) return building;
        return null;
    }

    void Answer(Way way)
    {
        if (Lessons.Save.Has(way.Lesson)) return;
        foreach (var building in _buildings.All)
            if (building.Entity.Build.Source == way.Template && building.Press is { } press) press.Callback.Add(() => Tapped(way));
    }

    /// <summary>What it said was to be tapped has been tapped.</summary>
    static void Tapped(Way way)
    {
        if (way.Line is not null && Lessons.Save.IsAt(way.Lesson, way.Step)) Manager.UI?.HideSuggest();
        Lessons.Next(way.Lesson, way.Step);
    }

    void Lead(Way way)
    {
        if (Opening.Contains(way.Lesson) && Find(way.Template)?.Press is { } press)
        {
            Manager.UI?.ShowLock(LockType.Transparent);
            _open.Register(press.Click, Glance);
            return;
        }
        if (Find(way.Template) is not { } building)
        {
            Lessons.GiveUp(way.Lesson, "its building isn't there");
            return;
        }
        if (way.Line is { } line) Manager.UI?.ShowSuggest(line);
        if (building.Save.Lock && building.Build is { } plan) TutorialManager.TopUp([.. plan.MaterialRequire]);
        building.FocusTutorial();
    }

    void Watch(Way site)
    {
        // It may have been finished while the game was closed.
        if (Find(site.Template) is not { Save.Lock: true } building)
        {
            Lessons.Next(site.Lesson, 1);
            return;
        }
        building.Focus();
        Manager.UI?.ShowLock(LockType.Transparent);
    }

    void OnBuilt(int id)
    {
        foreach (var site in Sites)
            if (Find(site.Template) is { } building && building.Save.Id == id) Lessons.Next(site.Lesson, 1);
    }
}
