namespace Brindlemoor.Game;

/// <summary>What a machine or a tier does for its building.</summary>
static class GainWords
{
    /// <summary>How a stat makes the building better: by a share of what it does now, as steps of a half are hard to value.</summary>
    public static string Of(BaseConstruction building, StatData stat) => ShareOf(building, stat) is var share && Rested(building, stat, share) is { } rested ? rested : Of(building, stat, share);

    /// <summary>What a building's next tier brings. A home is a nicer one.</summary>
    public static string OfTier(BaseConstruction building, StatData stat, int level = 0) => building.Entity.Type == ConstructionType.Generator
        ? NextRoom.Of(building) is { Tier: var tier, Level: var bed } && tier == building.Save.Tier + 1 ? Localisation.Get("Tier/HomeBed", bed)
        // Whoever sleeps there is rested in the morning anyway: now it's the evening at home that gives strength for the night.
        : stat.Type == StatType.Physical && building.Data.GetStat(stat.Type) >= 100 ? Localisation.Get("Tier/HomeNights") : Localisation.Get("Tier/Home", From(building, stat, level))
        : IsInGoods(building, stat) ? Added(building, stat, ShareOf(building, stat)) : From(building, stat, level);

    /// <summary>The same when the building has it: what is made now, and before.</summary>
    public static string? Grew(BaseConstruction building, StatData stat)
    {
        if (!IsInGoods(building, stat) || Now(building, stat.Type) is not { } now || ShareOf(building, stat) is not { } share) return null;
        var before = stat.IsFaster() ? now / (1 + share) : now * (1 - share);
        return Rounded(before) == Rounded(now) ? null : Localisation.Get("Machine/Grew", Count(building, Round(now)), Round(before));
    }

    /// <summary>The same; nothing where it only opens the way.</summary>
    public static string OfNextTier(BaseConstruction building) => building.UpgradeTier?.Entity?.Bonus?.Data is StatData gain ? OfTier(building, gain) : "";

    /// <summary>The same with the figure that it begins with, if any, as the largest of it.</summary>
    public static string Large(string gain) => gain.AsSpan().IndexOfAny(' ', '/') is > 0 and var end && (gain[0] == '+' || char.IsDigit(gain[0]))
        ? $"<size=150%>{gain.AsSpan(0, end)}</size><size=75%>{gain.AsSpan(end)}</size>" : gain;

    /// <summary>What is made now, and what once such a part is added; nothing where both would read alike.</summary>
    public static string? FromTo(BaseConstruction building, StatData stat, double? part)
    {
        if (part is not { } share || !IsInGoods(building, stat) || Now(building, stat.Type) is not { } now) return null;
        var (before, after) = (Round(now), Round(With(now, stat, share)));
        if (before == after) return null;
        return ByDay(building, $"{before} <sprite name=Kit/Next> {after}");
    }

    /// <summary>By night the sheet tells above what that night brings, which is less.</summary>
    public static string ByDay(BaseConstruction building, string gain) =>
        building.Ot is not null && DataManager.Save.TimeModel.Model is { State: StateType.Sleep } ? Localisation.Get("Machine/ByDay", gain) : gain;

    /// <summary>Nobody feels a share of his sleep, but when all who live there have slept enough.</summary>
    static string? Rested(BaseConstruction building, StatData stat, double? more) =>
        stat.Type == StatType.Physical && building.Data.GetStat(stat.Type) / 100 * (1 + more) is > 1 and var night
            ? Localisation.Get("Machine/Rested", Assets.Get<SOTimeModel>().InTheNight(1 / night)) : null;

    /// <summary>The same of what the building has had for a moment.</summary>
    public static string Had(BaseConstruction building, StatData stat) => Rested(building, stat, 0) ?? Of(building, stat, ShareOf(building, stat) switch
    {
        { } share when stat.IsFaster() => share / (1 + share),
        { } share and < 1 when !stat.AddsToAll() => share / (1 - share),
        var share => share,
    });

    /// <summary>The same once the first machine has that level: a promise must not shrink while the player works for it.</summary>
    public static string From(BaseConstruction building, StatData stat, int level)
    {
        if (stat.AddsToAll()) return Of(building, stat);
        var meanwhile = Meanwhile(building, stat, level);
        if (Rested(building, stat, meanwhile + ShareOf(building, stat)) is { } rested) return rested;
        // Output has grown by then, and the time that work takes has shrunk.
        return Of(building, stat, ShareOf(building, stat) / (stat.IsFaster() ? 1 - meanwhile : 1 + meanwhile));
    }

    /// <summary>What levels of the first machine add until then.</summary>
    static double Meanwhile(BaseConstruction building, StatData stat, int level)
    {
        var (levels, now) = (building.Entity.Machine[0], building.Save.Machines[0]);
        level = Math.Min(level, levels.Count);
        return now < level && levels[now].Reward?.Type == stat.Type ? Sum(building, levels, now, level).Share ?? 0 : 0;
    }

    /// <param name="part">What it adds to what the building does, if that can be told so.</param>
    public static string Of(BaseConstruction building, StatData stat, double? part)
    {
        if (stat.Type is StatType.Slot or StatType.SlotTable)
            return Localisation.Get(building.Entity.Type == ConstructionType.Generator ? "Machine/Bed" : $"Machine/{stat.Type}", Figure(building, stat));
        if (part is not { } share) return Figure(building, stat);
        var product = stat.Type == StatType.Profit ? building.Entity.Product : null;
        return Localisation.Get(stat.AddsToAll() ? "Machine/Speed" : stat.IsFaster() ? "Machine/Faster" : stat.Type == StatType.Physical ? "Machine/Sleep" : "Machine/More",
            (100 * share).ToString(share < 0.001 ? "0.##" : share < 0.1 ? "0.#" : "0", System.Globalization.CultureInfo.InvariantCulture),
            product?.Type.ToNameText() ?? Localisation.Get($"Name_Stat/{stat.Type}"));
    }

    /// <summary>How much more is made in a minute, or on a hunt, once such a part is added.</summary>
    internal static double More(BaseConstruction building, StatData stat, double? part) => IsInGoods(building, stat) && Now(building, stat.Type) is { } now && part is { } share
        ? With(now, stat, share) - now : 0;

    /// <summary>What such a part adds, in goods where the building makes some.</summary>
    /// <param name="isSeen">The good stands beside it as a picture.</param>
    public static string Added(BaseConstruction building, StatData stat, double? part, bool isSeen = false)
    {
        var more = More(building, stat, part);
        // Nobody can picture a part of a thing.
        if (more < 1) return Of(building, stat, part);
        var isByTheMinute = GoodsPace.IsByTheMinute(building);
        var goods = $"+{(isSeen && isByTheMinute ? Round(more) : Count(building, Round(more)))}";
        return isByTheMinute ? Localisation.Get("Machine/Minute", goods) : goods;
    }

    /// <summary>Who works faster makes more in a minute.</summary>
    public static bool IsInGoods(BaseConstruction building, StatData stat) => stat.Type == StatType.Profit || stat.Type == StatType.TimeWork && GoodsPace.IsByTheMinute(building);

    static double With(double now, StatData stat, double share) => stat.IsFaster() ? now / (1 - share) : now * (1 + share);

    /// <summary>The figure that the building's screen shows by day: what all who work there make in a minute or on a hunt, or how long a piece of work takes.</summary>
    static double? Now(BaseConstruction building, StatType type) => type switch
    {
        StatType.TimeWork when !GoodsPace.IsByTheMinute(building) => building.Data.GetStat(type),
        StatType.Profit or StatType.TimeWork => building.Data.GetProduct(Math.Max(1, building.Actors.Count))?.Value * GoodsPace.Rounds(building),
        _ => null,
    };

    /// <summary>A tenth counts only where there is little: who adds up some levels finds what they have made of it.</summary>
    static double Rounded(double amount) => Math.Round(amount, amount < 1 ? 2 : amount < 10 ? 1 : 0);
    static string Count(BaseConstruction building, string amount) => $"{amount} {building.Entity.Product!.Type.ToNameText(amount)}";
    /// <summary>A bare amount of goods reads like a price.</summary>
    static string Pace(BaseConstruction building, string amount) => GoodsPace.IsByTheMinute(building) ? Localisation.Get("Machine/Minute", amount) : Count(building, amount);
    static string Round(double amount) => Rounded(amount).Show();

    /// <summary>What several levels bring together: room for somebody, if it comes with one of them, and what they add to all work.</summary>
    public static (StatData? Room, double? Share) Sum(BaseConstruction building, List<MachineConstructionEntity> levels, int start, int end)
    {
        StatData? room = null;
        double? share = null;
        for (var i = start; i < end; i++)
        {
            var level = levels[i];
            if (level.Reward is { } gain) share = share.GetValueOrDefault() + ShareOf(building, gain);
            foreach (var bonus in level.Bonus)
            {
                if (bonus.Data is not StatData more) continue;
                if (more.Type is StatType.Slot or StatType.SlotTable) room ??= more;
                else if (more.Type == level.Reward?.Type) share += ShareOf(building, more);
            }
        }
        return (room, share);
    }

    /// <summary>It isn't more that is made, but sooner.</summary>
    public static bool IsFaster(this StatData stat) => stat.Type is StatType.TimeWork or StatType.TimeEat;

    /// <summary>Its screen tells by how much everybody walks faster than on bare snow, so each gain is told as what it adds to that.</summary>
    public static bool AddsToAll(this StatData stat) => stat.Type == StatType.SpeedMove;

    /// <summary>What it adds to what the building does now, of which it is a part; none where there is nothing yet.</summary>
    internal static double? ShareOf(BaseConstruction building, StatData stat)
    {
        var data = building.Data;
        if (stat.AddsToAll()) return UtilityHelper.Calculator(stat, 1);
        // Of several factors of one stat each is a step of their sum.
        if (stat.Type is StatType.Profit or StatType.TimeWork && stat.Calculate is Calculate.Flat or Calculate.Percent) return Math.Abs(UtilityHelper.Calculator(stat, 1) / data.GetExtras(stat.Type));
        return (stat.Type == StatType.Profit ? data.GetProduct(1)?.Value : data.GetStat(stat.Type)) is > 0 and var now
            ? Math.Abs(UtilityHelper.Calculator(stat, BaseOf(building, stat.Type)) / now) : null;
    }

    public static string Figure(BaseConstruction building, StatData? stat)
    {
        if (stat is null) return "";
        var shown = UtilityHelper.Calculator(stat, BaseOf(building, stat.Type));
        return $"{(shown > 0 ? "+" : "")}{shown.Show()}{(stat.Type is StatType.TimeEat or StatType.TimeWork ? "s" : "")}";
    }

    /// <summary>Output is told as what it means for the goods that one villager makes.</summary>
    static double BaseOf(BaseConstruction building, StatType type)
    {
        var data = building.Data;
        if (type != StatType.Profit || data.Entity.Product is not { } product) return data.GetBaseStat(type);
        return product.Value * data.GetMulStat(StatType.Profit) * data.GetStat(StatType.Forge) * data.GetStat(StatType.SkillProfit) * data.GetStat(StatType.GoldenBoostProduct);
    }
}
