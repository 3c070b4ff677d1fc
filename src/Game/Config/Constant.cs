namespace Brindlemoor.Game;

/// <summary>Rules that are part of the game rather than of its tuning.</summary>
public static partial class Constant
{
    public const int MiningBoardColumnCount = 6, MiningBoardRowCount = 7;

    /// <summary>The picture of a hero in an outfit: outfit + hero × 101 + this.</summary>
    public const int SkinIndexPlus = 1000;
    public const int AvatarMale = 0, AvatarFemale = 1;
    public const int FrameAvatarBattlePass = 6;

    public const string FanpageLink = "https://brindlemoor.example/village", DiscordLink = "https://brindlemoor.example/tavern";

    /// <summary>Pictures of rivals whom the game makes up.</summary>
    public static readonly IReadOnlyList<int> AvatarHeroCanCollectMap2 = [0, 1, 2, 4, 5, 6, 7, 8, 10];
    static readonly IReadOnlyList<int> FrameAvatarUserAvailable = [1, 2, 3];

    /// <summary>Stats that every fighter has.</summary>
    public static readonly IReadOnlyDictionary<string, float> BaseStat = new Dictionary<string, float>
    {
        ["CritChance"] = 0, ["CritDamageMul"] = 1.2f, ["Evasion"] = 0, ["DamageReduction"] = 0, ["HpRegen"] = 1, ["AttackStunChance"] = 0,
        ["ReduceHeal"] = 0, ["MoreDamageAllSource"] = 0, ["MoreDamageSkill"] = 0,
    };

    public static readonly IReadOnlyList<StatType> HeroSpecialStats = [StatType.OpenFoodMenu];

    /// <summary>What a hero's stats are called in a fight.</summary>
    public static readonly IReadOnlyDictionary<StatType, string> StatTypeToStatString =
        new Dictionary<StatType, string> { [StatType.ATK] = "Damage", [StatType.HP] = "MaxHp" };

    /// <summary>Letters with one of these stay until they are claimed.</summary>
    public static readonly IReadOnlyList<RequireType> NotDeleteMailReward = [RequireType.Progress, RequireType.Reset, RequireType.Transfer];

    /// <summary>Levels of the season worth looking forward to.</summary>
    public static readonly IReadOnlyList<int> MustyFeatureReward = [5, 10, 15, 20, 25, 30];

    /// <summary>The stats of the whole village that change a stat of a building.</summary>
    public static List<StatData>? GetCombinationStat(StatType type) => type switch
    {
        StatType.TimeWork => [new(StatType.GlobalSpeed, 0, Calculate.Device)],
        StatType.Profit => [new(StatType.GlobalProfit, 0, Calculate.Multiply)],
        StatType.Hungry or StatType.Physical => [new(StatType.IncreaseFood, 0, Calculate.Multiply)],
        _ => null,
    };

    public static double GetDefault(StatType type) =>
        type is StatType.RatioStrangeGem or StatType.OfflinePuzzleBox or StatType.OfflineSkinBox ? 0 : 100;

    public static int GetBattleTicketMaximum(BattleType type) => type switch
    {
        BattleType.Campaign => 10,
        BattleType.BossRaid => 2,
        BattleType.Arena => 5,
        _ => 1,
    };

    /// <summary>The way of fighting that a requirement is about.</summary>
    public static BattleType GetBattleTicketRequire(RequireType type) => type switch
    {
        RequireType.WinArena => BattleType.Arena,
        RequireType.WinStageAdventure => BattleType.Adventure,
        RequireType.KillBossBossRaid => BattleType.BossRaid,
        _ => BattleType.Campaign,
    };

    public static bool CanX2Boost(ConstructionType type) => type is not (ConstructionType.Furnace or ConstructionType.Market
        or ConstructionType.Hospital or ConstructionType.Generator or ConstructionType.Tower or ConstructionType.Garden
        or ConstructionType.SlotMachine or ConstructionType.GoldenBoostStatue or ConstructionType.BaseDuring
        or ConstructionType.DragonStatue or ConstructionType.MoonPriestess);

    /// <summary>Whether the way to a goal closes the open window.</summary>
    public static bool IsHideCurrentView(RequireType type) => type is not (RequireType.UpgradeHero or RequireType.SpeedIdle
        or RequireType.MilestoneEvent or RequireType.Login or RequireType.Ads);

    /// <summary>Whether the player's books mention the material.</summary>
    public static bool IsTracking(MaterialType type) => type == MaterialType.Hammer || (int)type > 90;

    /// <summary>Whether it is a good that villagers make.</summary>
    public static bool IsProduct(MaterialType type) => (int)type is >= 0 and < 80;

    /// <summary>What a letter's attachment marks it as.</summary>
    public static string GetTag(MailRewardItemSave item) => item switch
    {
        { Type: >= RequireType.Progress and <= RequireType.Rename } => "Sys",
        { Attach.Data: ProductData { IsPurchased: true } } => "IAP",
        _ => "",
    };

    /// <summary>A buff as players read it: shares in percent, shorter waits as more speed.</summary>
    public static float ConvertI2BuffStat(float buff, string statKey) => statKey switch
    {
        "Evasion" or "MoreDamageSkill" or "MaxHp" or "Damage" or "DamageReduction" or "CritChance" or "SkillDamage" or "AttackStunChance"
            or "RegenHealthPerSecond" or "MoreDamageAllSource" => buff * 100,
        "CoolDownSkill" or "ForceSubtractHealth" => MathF.Abs(buff) * 100,
        "AttackSpeed" => buff * -100,
        _ => buff,
    };

    /// <summary>How many a chest gives: the least, and each further one by chance.</summary>
    public static int NumberGachaAutomate(ChestAutomateHeroConfigEntity data)
    {
        var count = data.Min;
        for (var more = data.Min; more < data.Max; more++)
            if (RandomSource.Range(0, 100) < data.RatioRandom) count++;
        return count;
    }

    /// <summary>Whether one list of materials covers another.</summary>
    public static bool CheckMaterialRequirements(List<MaterialData> dataCurrent, List<MaterialData> dataRequire) =>
        dataRequire.TrueForAll(need => need.Value <= (dataCurrent.Find(held => held.Type == need.Type)?.Value ?? 0));
}
