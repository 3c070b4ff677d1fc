namespace Brindlemoor.Game;

/// <summary>The machine's level that brings a building its next place or bed, and the building's tier that it wants.</summary>
readonly record struct NextRoom(int Machine, int Level, int Tier)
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
        return nearest;
    }

    /// <summary>What it is to a home.</summary>
    public static string OneBed => Localisation.Get("Machine/Bed", "+1");

    /// <summary>How many levels the building lacks until then; 0 when none brings one.</summary>
    public static int LevelsTo(BaseConstruction building) => Of(building) is { } room ? room.Level - building.Save.Machines[room.Machine] : 0;

    public static bool NeedsTier(BaseConstruction building) => Of(building) is { } room && room.Tier > building.Save.Tier;

    /// <summary>A home can have one more bed before another building grows.</summary>
    public static bool IsNear(BaseConstruction home) =>
        !home.Save.Lock && Of(home) is { Tier: var tier } && (tier <= home.Save.Tier || UtilityHelper.IsBuild(home.Entity.Tier[tier - 1].Build));

    /// <summary>All levels until then can be bought now.</summary>
    public static bool IsPaid(BaseConstruction home) =>
        !NeedsTier(home) && Of(home) is { } room && home.UpgradeMachine?.GetConsume(room.Machine)?.Data is MaterialData price && price.Save.Value >= price.Value * LevelsTo(home);

    /// <summary>Where the next bed costs the fewest steps, if any home can have more.</summary>
    public static BaseConstruction? NearestHome => SOConstruction.Instance?.Get(ConstructionType.Generator).Where(static home => !home.Save.Lock && Of(home) is not null)
        .OrderByDescending(IsNear).ThenBy(NeedsTier).ThenBy(LevelsTo).FirstOrDefault();

    /// <summary>To the machine's next level, or to the tier for which that waits.</summary>
    public static RequireData WayTo(BaseConstruction home) => Of(home)!.Value is var room && home.Save.WaitsForTier(room.Machine) ? Way.Tier(home) : Way.Machine(home, room.Machine);
}
