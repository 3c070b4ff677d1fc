namespace Brindlemoor.Game;

/// <summary>Lets a village stand as after weeks, for pictures, measurements and tests.</summary>
static class SettledVillage
{
    const double Plenty = 1e9;
    /// <summary>What a plain fire would bring by day: with the hot one it stays warm in the night.</summary>
    const double Warmth = 0;

    static DatasaveManager Save => DataManager.Save;
    static SOConstruction Buildings => SOConstruction.Instance!;

    /// <summary>Leads to another village.</summary>
    public static void MoveTo(int map)
    {
        Save.ChangeMap(map);
        // He arrived long ago and has been welcomed.
        Save.MapNormal.OnCheckin();
        Save.MapNormal.ReceiveRewardStartMap();
        // What he can use there was announced, too.
        foreach (var feature in Enum.GetValues<FeatureUnlockType>()) Save.UnlockFeature.Unlock(feature);
        GameManager.Instance.KillAll();
        MonoScene.Instance.Load(SceneNames.Normal);
    }

    /// <summary>Everything is built and warm, nothing is short, and at least so many people live there. Pass lets time go on.</summary>
    /// <param name="furnace">How far that has been raised; none: until it is warm.</param>
    public static void Settle(int villagers, Action<double> pass, int? furnace = null)
    {
        var view = Camera.Main!.Transform;
        var middle = view.Position;
        foreach (var type in Enum.GetValues<MaterialType>())
            if ((int)type is >= 0 and < 90) Save.MaterialProduct.GetMaterial(type).Value = type == MaterialType.Food ? villagers : Plenty;
        // The road was announced with the first sawn wood.
        Scenes.Find<UIButtonMapProgress>()?.Show();
        foreach (var building in Buildings.All)
            if (building.Save.Lock) building.Build!.BuildSuccess();
        while (Save.Worker.Dictionary.Count < villagers && HouseWithRoom() is { } house) house.AddNewSlot();
        // More than there are beds sleep at the fire.
        SOWorkerSpawn.Instance!.Spawn(Enumerable.Repeat(new SpawnRequest(-1, -1), Math.Max(0, villagers - Save.Worker.Dictionary.Count)));
        while (Save.WorkerSpawn.Stack.Count > 0)
        {
            Save.WorkerSpawn.CurrentTime = 1;
            pass(1);
        }
        Warm(furnace);
        // It has followed the builders.
        view.Position = middle;
        // Neighbours who saw all this brought their baskets long ago.
        Assets.Get<SOPackageShow>().Forget();
    }

    static void Warm(int? tier)
    {
        if (Buildings.GetOnly(ConstructionType.Furnace) is not FurnaceConstruction furnace) return;
        Save.Furnace.SetState(FurnaceType.Boost);
        while ((tier == null ? furnace.WarmthAt(FurnaceType.Normal) < Warmth : furnace.Save.Tier < tier) && furnace.Save.Tier < furnace.Entity.Tier.Count)
            furnace.UpgradeTier!.UpgradeSuccess();
    }

    /// <summary>Raises every building but the furnace so far, as far as it goes.</summary>
    public static void Raise(int tier)
    {
        foreach (var building in Buildings.All)
            while (building.Entity.Type != ConstructionType.Furnace && building.UpgradeTier != null
                && building.Save.Tier < Math.Min(tier, building.Entity.Tier.Count)) building.UpgradeTier!.UpgradeSuccess();
    }

    /// <summary>Leaves no more in the stores than a household has: enough to live on, too little to raise every house at once.</summary>
    public static void Spend()
    {
        var fuel = Buildings.GetOnly(ConstructionType.Furnace)?.Data.GetSupply(1)[0].Type;
        foreach (var type in Enum.GetValues<MaterialType>())
        {
            if ((int)type is < 0 or >= 90 || type == MaterialType.Food) continue;
            Save.MaterialProduct.GetMaterial(type).Value = type == fuel ? 268_000 : 240 + (int)type * 7919 % 4700;
            Save.MaterialProduct.PostEvent(EventID.MaterialChange, type);
        }
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.Gem, Value = 85 });
        // He has looked at every building since it was finished.
        foreach (var building in Buildings.All) building.Save.SetNew(false);
        Assets.Get<Event>("evtShowUIUpgradeConstruction").Raise();
        Assets.Get<SOPackageShow>().Forget();
    }

    /// <summary>Sends everybody who is free to work.</summary>
    public static void Staff()
    {
        var people = Assets.Get<SOWorker>();
        foreach (var place in Buildings.Pick)
            while (!place.Save.Lock && place.FindAvailable() >= 0 && people.GetFree() is { } free) place.InviteActor(free, -1);
    }

    /// <summary>As a player spreads his people: somebody at each place, those around the fire first, before one has two.</summary>
    public static void Spread()
    {
        var people = Assets.Get<SOWorker>();
        foreach (var place in Buildings.Pick.Where(static place => !place.Save.Lock).OrderBy(static place => place.Transform.Position.XY().Length()).ToArray())
            if (place.FindAvailable() >= 0 && people.GetFree() is { } free) place.InviteActor(free, -1);
        Staff();
    }

    static BaseConstruction? HouseWithRoom() => Buildings.Get(ConstructionType.Generator).Find(house => !house.Save.Lock && house.Save.Positions.Exists(bed => bed.Lock));
}
