namespace Brindlemoor.Game;

/// <summary>Gear in words, the same on every screen.</summary>
static class GearText
{
    const string More = "#2E7D2B", Less = "#D83A2E", Gap = "   ";
    public static readonly IReadOnlyList<StatType> Stats = [StatType.ATK, StatType.HP];

    /// <summary>The battle in which the next piece waits.</summary>
    public static string? NextBattle => DataManager.Base.BattleMap.NextWithGear is { } battle ? $"{battle.MapId + 1}-{battle.Level + 1}" : null;

    /// <summary>For somebody for whom there is nothing in the bag: whom that in it fits.</summary>
    public static string FitsOther(Hero hero, Hero other) => Localisation.Get(UIHeroGear.IsOpenFor(other) ? "Gear/FitsOther" : "Gear/FitsWithStar", NameOf(hero), NameOf(other));

    /// <summary>What a button says that leads to him.</summary>
    public static string ToOther(Hero other) => Localisation.Get(UIHeroGear.IsOpenFor(other) ? "Gear/DressOther" : "Gear/ToOther", NameOf(other));

    static string NameOf(Hero hero) => Localisation.Get($"Hero_Name/{hero.HeroEntity!.Id}");

    /// <summary>Where there is more of it.</summary>
    public static string Source => NextBattle is { } battle ? Localisation.Get("Gear/MoreAt", battle) : Localisation.Get("Gear/MoreInShop");

    public static string Name(GearData gear) => Localisation.Get($"Name_Gear/{gear.Id}") + (gear.Tier > 0 ? $" +{gear.Tier}" : "");

    /// <summary>How rare it is, and who can wear it.</summary>
    public static string Kind(GearData gear)
    {
        var kind = DataManager.Base.Gear.GetGear(gear.Id);
        return Localisation.Get("Gear/Kind", Localisation.Get($"{gear.Rarity}"), Localisation.Get($"Gear/{kind.Slot}"), Wearers(kind.Role));
    }

    /// <summary>It is no piece of its colour that lies in it for sure, so it has words of its own.</summary>
    public static string Box(object rarity) => Localisation.Get("Rarity Gear Box", Localisation.Get($"GearBox/{rarity}"));

    public static string Wearers(HeroBattleRole role) => Localisation.Get($"Name_Roles/{role}");

    /// <summary>What the piece itself adds, before any bonus.</summary>
    public static float Own(GearData gear, StatType stat) =>
        DataManager.Base.Gear.GetGearTierStat(gear.Id, gear.Rarity, gear.Tier).BaseStats.GetValueOrDefault(Constant.StatTypeToStatString[stat])?.Value ?? 0;

    /// <summary>The same in words, with what a merge makes of it.</summary>
    public static string Own(GearData gear) => string.Join("\n", Stats.Where(stat => Own(gear, stat) > 0).Select(stat =>
        $"{Localisation.Get($"Name_Stat/{stat}")} {Sign(Own(gear, stat))}" + (SOGearUpgrade.Next(gear) is { } next ? " " + Localisation.Get("Gear/Merged", Sign(Own(next, stat))) : "")));

    public static string Growth(GearData now, GearData next) =>
        string.Join(Gap, Stats.Where(stat => Own(next, stat) > 0).Select(stat => Change(stat, Sign(Own(now, stat)), Sign(Own(next, stat)), "#A6DE62")));

    /// <summary>What becomes of the numbers on his page.</summary>
    static string Outcome(Func<StatType, (float Before, float After)> compare) =>
        string.Join(Gap, Stats.Select(stat => (Stat: stat, Worth: compare(stat)))
            .Select(static change => (change.Stat, Before: ((double)change.Worth.Before).ShowCount(), After: ((double)change.Worth.After).ShowCount(),
                IsMore: change.Worth.After > change.Worth.Before))
            .Where(static change => change.Before != change.After).Select(change => Change(change.Stat, change.Before, change.After, change.IsMore ? More : Less)));

    /// <summary>The same where he isn't seen.</summary>
    public static string Outcome(Hero hero, Func<StatType, (float Before, float After)> compare)
    {
        var (name, changes) = (NameOf(hero), Outcome(compare));
        return changes.Length == 0 ? Localisation.Get("Gear/NoChange", name) : $"{Localisation.Get("Gear/OnHero", name)} {changes}";
    }

    /// <summary>What this merge brings beside better numbers, if it does.</summary>
    public static string NewBonus(GearData now, GearData next) =>
        DataManager.Base.Gear.GetGear(now.Id) is var kind && Missing(kind, now) is >= 0 and var at && kind.Has(kind.BuffGear[at], next.Rarity)
            ? Localisation.Get("Gear/NewBonus", TextOf(kind.BuffGear[at])) : "";

    static int Missing(GearEntity kind, GearData gear) => kind.BuffGear.FindIndex(buff => !kind.Has(buff, gear.Rarity));

    /// <summary>Those that it doesn't have yet are pale.</summary>
    public static IEnumerable<string> Bonuses(GearData gear)
    {
        var kind = DataManager.Base.Gear.GetGear(gear.Id);
        for (var i = 0; i < kind.BuffGear.Count; i++)
        {
            var (text, from) = (TextOf(kind.BuffGear[i]), (GearRarity)kind.GearBonus.RarityUnlock[i]);
            yield return gear.Rarity >= from ? text : $"<sprite name=Sign/Lock color=#5A6498> <color=#5A6498>{Localisation.Get("Gear/From", Localisation.Get($"{from}"), text)}</color>";
        }
    }

    static string Change(StatType stat, string before, string after, string color) =>
        $"{Localisation.Get($"Name_Stat/{stat}")} {Localisation.Get("Gear/FromTo", before, $"<color={color}>{after}</color>")}";

    static string TextOf(BuffGearEntity buff) => buff switch
    {
        { BonusProduct: { } village } => Localisation.Get($"Description_Gear/{village.Type}", village.Calculate == Calculate.Percent ? $"{Sign(village.Value)}%" : Sign(village.Value)),
        { BonusBattle: { } battle, StatModifier.Type: StatModType.Flat } when battle.StatType is "Damage" or "MaxHp" => Localisation.Get($"Description_Gear/{battle.StatType}", Sign(battle.Value)),
        { BonusBattle: { StatType: "DamageReduction" } less } => Localisation.Get("Description_Gear/DamageReduction", $"{Sign(-MathF.Round(less.Value * 100, 1))}%"),
        { BonusBattle: { } battle } => Localisation.Get($"Description_Gear/{battle.StatType}", $"{Sign(MathF.Round(battle.Value * 100, 1))}%"),
        _ => "",
    };

    public static string Sign(double value) => value > 0 ? $"+{value.Show()}" : value.Show();
}
