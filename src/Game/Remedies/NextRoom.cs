namespace Brindlemoor.Game;

/// <summary>
/// The machine's level that brings a building its next place or bed, and the building's tier that it wants. Most beds come with such a tier, which
/// wants the level first.
/// </summary>
readonly record struct NextRoom(int Machine, int Level, int Tier, bool IsTier = false)
{
    /// <summary>The nearest one, if there is any.</summary>
    public static NextRoom? Of(BaseConstruction building)
    {
        if (building.Save.IsOpenAllPosition) return null;
        NextRoom? nearest = null;
        var least = int.MaxValue;
        foreach (var (machine, level) in building.Save.Machines)
        {
            var levels = building.Entity.Machine[machine];
            for (var next = level; next < levels.Count; next++)
            {
                if (!levels[next].HasRoom) continue;
                if (next - level < least) (least, nearest) = (next - level, new(machine, next + 1, levels[next].Tier));
                break;
            }
        }
        var tiers = building.Entity.Tier;
        for (var tier = building.Save.Tier; tier < tiers.Count; tier++)
        {
            if (!tiers[tier].HasRoom) continue;
            if (tiers[tier].Level - building.Save.Machines[0] < least) nearest = new(0, tiers[tier].Level, tier + 1, IsTier: true);
            break;
        }
        return nearest;
    }

    /// <summary>How many levels the building lacks until then; 0 when none brings one.</summary>
    public static int LevelsTo(BaseConstruction building) => Of(building) is { } room ? Math.Max(0, room.Level - building.Save.Machines[room.Machine]) : 0;

    public static bool NeedsTier(BaseConstruction building) => Of(building) is { } room && room.Tier > building.Save.Tier;

    /// <summary>It comes with a tier for which another building has to grow first.</summary>
    public static bool IsFar(BaseConstruction building) => Of(building) is { IsTier: true, Tier: var tier } && !UtilityHelper.IsBuild(building.Entity.Tier[tier - 1].Build);

    /// <summary>A home can have one more bed before another building grows.</summary>
    public static bool IsNear(BaseConstruction home) => !home.Save.Lock && Of(home) is not null && !IsFar(home);

    /// <summary>To the machine's next level, or to the tier for which that waits.</summary>
    public static RequireData WayTo(BaseConstruction home) =>
        Of(home)!.Value is var room && (home.Save.WaitsForTier(room.Machine) || room.IsTier && home.Save.IsRequireLevel()) ? Way.Tier(home) : Way.Machine(home, room.Machine);

    /// <summary>The next tier itself brings it.</summary>
    public static bool ComesWithTier(BaseConstruction building) => !building.Save.IsOpenAllPosition && building.UpgradeTier?.Entity is { HasRoom: true };
}
