namespace Brindlemoor.Game;

/// <summary>How the guiding hand moves.</summary>
public enum HandType
{
    Click = 0, Move = 1,
}

/// <summary>The face that a villager makes.</summary>
public enum Attachment
{
    None = -1, Normal = 0, Tired = 1,
}

// Names of movements, sizes and timings that several windows share.
static partial class Constant
{
    public const string AttachmentFaceWorker = "Face_Normal";

    public static readonly IReadOnlyDictionary<HandType, string> HandType2Anim =
        new Dictionary<HandType, string> { [HandType.Click] = "Click", [HandType.Move] = "idle" };

    public static readonly IReadOnlyDictionary<Attachment, string> AttachmentFace =
        new Dictionary<Attachment, string> { [Attachment.Tired] = "Face_Metmoi_02", [Attachment.Normal] = "Face_Normal_01" };

    /// <summary>The width of the line in each package of further gems.</summary>
    public static readonly IReadOnlyList<float> SizeLineBonusGem = [88, 84, 123, 123, 123, 146];

    /// <summary>The place in the top bar to which a gain flies.</summary>
    public static FixType LootDataToFix(LootData data) => data.Type switch
    {
        LootType.Material => data.Data is MaterialData material ? MatToFix(material.Type) : FixType.Material,
        LootType.Stat => FixType.Worker,
        LootType.HeroFragment or LootType.AutoHeroFragment => FixType.Hero,
        LootType.TimeMachine or LootType.TimeTicket or LootType.BattlePassPoint => FixType.Gem,
        LootType.SkillFragment => FixType.Skill,
        LootType.ArenaEnergy => FixType.ArenaEnergy,
        LootType.MoonPriestess => FixType.MoonPriestess,
        LootType.MiningTool => FixType.Mining,
        LootType.FrameAvatar => FixType.Setting,
        LootType.ConstructionFragment => FixType.Renovate,
        _ => FixType.Material,
    };

    public static FixType MatToFix(MaterialType type) => type switch
    {
        MaterialType.Gem => FixType.Gem,
        MaterialType.MagicOrb => FixType.MagicOrb,
        MaterialType.Reset => FixType.Reset,
        MaterialType.Crystal => FixType.Crystal,
        MaterialType.OrangeElixir => FixType.OrangeElixir,
        MaterialType.GearCoin => FixType.GearCoin,
        _ => FixType.Material,
    };
}
