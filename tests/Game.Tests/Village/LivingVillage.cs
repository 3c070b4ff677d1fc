/*
 * Builds a running, stocked and peopled village in a temporary folder and lets tests move its
 * clock, staff it and restart it. The constructor starts the game, changes the map if asked, fills
 * the stores, unlocks buildings, opens beds and waits until the newcomers have spawned. The static
 * members read the game's global instances, so they speak of whichever run is current. Restart
 * keeps the folder but replaces the run, so actors and buildings fetched earlier must be fetched
 * again.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>A village on the road with so many villagers, each with work where there is some.</summary>
sealed class LivingVillage : IDisposable
{
    readonly TempFolder _folder = new();
    GameRun _run;

    /// <summary>
    /// Leaving out the building types unlocks all of them. The head count is a wish: beds are
    /// opened until it is reached or no open house has a locked bed left. The furnace rises one
    /// tier per full eight villagers, so 6 give none, 8 give one and 16 give two.
    /// </summary>
    public LivingVillage(int villagers, int map = 0, params ReadOnlySpan<ConstructionType> built)
    {
        _run = Open();
        if (map > 0) MoveOn(map);
        Stock();
        Build(built);
        while (Save.Worker.Dictionary.Count < villagers && House() is { } house) house.AddNewSlot();
        // Tests pick villagers by index straight after construction, so the spawn stack has to be
        // empty first.
        _run.RunUntil(() => Save.WorkerSpawn.Stack.Count == 0, 600);
        Save.Furnace.SetState(FurnaceType.Boost);
        // Each crowd needs its fire.
        for (var tier = 0; tier < villagers / 8; tier++) Buildings.GetOnly(ConstructionType.Furnace)!.UpgradeTier!.UpgradeSuccess();
    }

    public GameRun Run => _run;
    public static DatasaveManager Save => DataManager.Save;
    public static SOConstruction Buildings => SOConstruction.Instance!;
    public static IReadOnlyList<WorkerActor> Villagers => Assets.Get<SOWorker>().All;

    public static T Get<T>(ConstructionType type) where T : BaseConstruction => (T)Buildings.GetOnly(type)!;

    /// <summary>Sends everybody who is free to work.</summary>
    public static void Staff()
    {
        // A place is filled until it is locked, has no free slot (a negative index) or nobody is
        // free. The loop ends only because an invitation uses up a slot or a free villager.
        foreach (var place in Buildings.Pick)
            while (!place.Save.Lock && place.FindAvailable() >= 0 && Assets.Get<SOWorker>().GetFree() is { } free) place.InviteActor(free, -1);
    }

    /// <summary>Lets the clock go on to a time of day.</summary>
    public void RunTo(int hour, int minute = 0) =>
        _run.RunUntil(() => Save.TimeModel.Model is { } now && now.Hour == hour && now.Minute >= minute, 1000);

    /// <summary>The power goes, and the player comes back.</summary>
    public void Restart()
    {
        _run.Kill();
        _run = Open();
    }

    public void Dispose()
    {
        // The run goes first, as it was started on the folder that is deleted next.
        _run.Dispose();
        _folder.Dispose();
    }

    GameRun Open()
    {
        var run = GameRun.Start(_folder.Path, scene: SceneNames.Normal);
        run.Run(0.5);
        return run;
    }

    void MoveOn(int map)
    {
        // The save must name the new map before the scene is loaded again; the short run
        // afterwards lets the scene start before anything is built in it.
        Save.ChangeMap(map);
        GameManager.Instance.KillAll();
        MonoScene.Instance.Load(SceneNames.Normal);
        _run.Run(0.5);
    }

    /// <summary>Fuel and food for a long time.</summary>
    static void Stock()
    {
        // Covers the values from 0 to 89; MaterialType.Food is left as it is.
        foreach (var type in Enum.GetValues<MaterialType>())
            if ((int)type is >= 0 and < 90 && type != MaterialType.Food) Save.MaterialProduct.GetMaterial(type).Value = 1e9;
    }

    /// <summary>
    /// Finds an open house that still has a locked bed, or null, which ends the constructor's loop.
    /// </summary>
    static BaseConstruction? House() => Buildings.Get(ConstructionType.Generator).Find(house => !house.Save.Lock && house.Save.Positions.Exists(bed => bed.Lock));

    static void Build(ReadOnlySpan<ConstructionType> types)
    {
        foreach (var construction in Buildings.All)
            if (construction.Save.Lock && (types.Length == 0 || types.Contains(construction.Entity.Type))) construction.Build!.BuildSuccess();
    }
}
