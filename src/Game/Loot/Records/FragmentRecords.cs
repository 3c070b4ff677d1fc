/*
 * Defines the loot records for fragments, outfits, picture frames and gear. Where a record has
 * fields of its own, Set fills them from the split loot text, beginning at start, because LootData
 * has already used the field before for the kind. Same then decides which records
 * LootExtension.Merge may sum, so it has to compare whatever makes two amounts different things.
 * Kind has to agree with the entry in LootRecords.Create that builds the record.
 */
namespace Brindlemoor.Game;

/// <summary>Fragments of one hero, or of any hero of a rarity (hero -1).</summary>
public abstract class BaseHeroFragmentData<T> : BaseLootData<T> where T : BaseHeroFragmentData<T>
{
    public int Hero { get; set; } = -1;
    /// <summary>
    /// Stays None when the text names a hero by number; AutoHeroFragmentData.GetRarity then looks
    /// it up.
    /// </summary>
    public Rarity Rarity { get; set; } = Rarity.None;

    public bool IsRandom => Hero == -1;

    public override void Set(string[] fields, int start)
    {
        var first = Field(fields, start);
        // Digits alone mean a hero, anything else a rarity: "12;5" is five fragments of hero 12,
        // "Epic;20" is twenty of any epic hero, with Hero left at -1.
        if (first.Length > 0 && first.All(char.IsAsciiDigit)) Hero = Read.Int(first);
        else Rarity = Read.Member<Rarity>(first);
        Value = Read.Double(Field(fields, start + 1));
    }

    /// <summary>
    /// A named hero is compared by id alone, since a record read from text has no rarity while a
    /// drawn one has. Rarity counts only between records without a hero.
    /// </summary>
    public override bool Same(T target) => target.Hero == Hero && (!IsRandom || target.Rarity == Rarity);
}

/// <summary>Fragments of heroes of the main village.</summary>
public sealed partial class HeroFragmentData : BaseHeroFragmentData<HeroFragmentData>
{
    /// <summary>How many of them a drawn hero gets at once: "Epic;20;10" are ten for each of two.</summary>
    public double Heap { get; set; } = 1;

    protected override LootType Kind => LootType.HeroFragment;

    public override void Set(string[] fields, int start)
    {
        base.Set(fields, start);
        // Without a third field Heap keeps its 1, so "Epic;20" means twenty draws of one fragment
        // each.
        if (fields.Length - start >= 3) Heap = Read.Double(fields[start + 2]);
    }

    /// <summary>
    /// Merging sums only Value and keeps the first Heap. Were 20 in heaps of 10 joined with 5 in
    /// heaps of 1, the 25 would be drawn as three heaps of 10 instead of two heaps and five single
    /// ones.
    /// </summary>
    public override bool Same(HeroFragmentData target) => base.Same(target) && (!IsRandom || target.Heap == Heap);
}

/// <summary>Fragments of heroes of a side village.</summary>
public sealed partial class AutoHeroFragmentData : BaseHeroFragmentData<AutoHeroFragmentData>
{
    protected override LootType Kind => LootType.AutoHeroFragment;
}

/// <summary>Fragments of one building, or of any (-1).</summary>
public sealed partial class ConstructionFragmentData : BaseLootData<ConstructionFragmentData>
{
    public int Construction { get; set; } = -1;

    /// <summary>
    /// LootRecords.Create needs this one; with the text constructor declared, the language no
    /// longer supplies it.
    /// </summary>
    public ConstructionFragmentData() { }
    public ConstructionFragmentData(string? text, int start = 0) => Parse(text, start);

    protected override LootType Kind => LootType.ConstructionFragment;

    public override void Set(string[] fields, int start)
    {
        // The number of fields decides what the first one means: "7;3" is three fragments of
        // building 7, while "3" alone is three of any building.
        var named = fields.Length - start >= 2;
        if (named) Construction = Read.Int(Field(fields, start));
        Value = Read.Double(Field(fields, start + (named ? 1 : 0)));
    }

    /// <summary>
    /// Open fragments, at -1, match each other but not those of a named building.
    /// </summary>
    public override bool Same(ConstructionFragmentData target) => target.Construction == Construction;

    public bool IsRandom => Construction == -1;
}

/// <summary>Fragments of one skill of a side village.</summary>
public sealed partial class SkillFragmentData : NumberedLootData<SkillFragmentData>
{
    protected override LootType Kind => LootType.SkillFragment;
}

/// <summary>Fragments of skills that are drawn.</summary>
public sealed partial class RandomSkillFragmentData : BaseLootData<RandomSkillFragmentData>
{
    /// <summary>
    /// Has no skill id; ToSkillFragmentData picks one for each unit.
    /// </summary>
    protected override LootType Kind => LootType.RandomSkillFragment;
}

/// <summary>An outfit of a hero.</summary>
public sealed partial class SkinHeroData : BaseLootData<SkinHeroData>
{
    public int HeroId { get; set; }
    public int SkinId { get; set; }

    protected override LootType Kind => LootType.SkinHero;

    public override void Set(string[] fields, int start)
    {
        HeroId = Read.Int(Field(fields, start));
        SkinId = Read.Int(Field(fields, start + 1));
        // The count may be missing, and Value is then left as it was. SkinWorth.InGems treats
        // anything below 1 as one outfit.
        if (fields.Length - start >= 3) Value = Read.Double(Field(fields, start + 2));
    }

    /// <summary>
    /// Both numbers must agree; the same SkinId under another hero is a different outfit.
    /// </summary>
    public override bool Same(SkinHeroData target) => target.SkinId == SkinId && target.HeroId == HeroId;
}

/// <summary>An outfit for villagers.</summary>
public sealed partial class SkinVillagerData : BaseLootData<SkinVillagerData>
{
    public int SkinId { get; set; }

    protected override LootType Kind => LootType.SkinVillager;

    public override void Set(string[] fields, int start)
    {
        SkinId = Read.Int(Field(fields, start));
        if (fields.Length - start >= 2) Value = Read.Double(Field(fields, start + 1));
    }

    public override bool Same(SkinVillagerData target) => target.SkinId == SkinId;
}

/// <summary>A frame around the player's picture.</summary>
public sealed partial class FrameAvatarData : BaseLootData<FrameAvatarData>
{
    public int FrameIndex { get; set; }

    protected override LootType Kind => LootType.FrameAvatar;

    public override void Set(string[] fields, int start)
    {
        FrameIndex = Read.Int(Field(fields, start));
        // A missing count is set to 1 here, unlike with the outfits, and a given one is read as a
        // whole number.
        Value = fields.Length - start >= 2 ? Read.Int(Field(fields, start + 1)) : 1;
    }

    public override bool Same(FrameAvatarData target) => target.FrameIndex == FrameIndex;
}

/// <summary>Boxes of gear.</summary>
public sealed class GearBoxData : BaseLootData<GearBoxData>
{
    public GearBoxRarity Rarity { get; set; }

    public GearBoxData() { }
    public GearBoxData(string? text, int start = 0) => Parse(text, start);

    protected override LootType Kind => LootType.GearBox;

    public override void Set(string[] fields, int start)
    {
        Rarity = Read.Member<GearBoxRarity>(Field(fields, start));
        Value = Read.Double(Field(fields, start + 1));
    }

    /// <summary>
    /// Boxes of different rarity stay apart when lists are merged.
    /// </summary>
    public override bool Same(GearBoxData target) => target.Rarity == Rarity;
}

/// <summary>Gear of a rarity that is drawn.</summary>
public sealed partial class GearRandomData : BaseLootData<GearRandomData>
{
    public GearRarity Rarity { get; set; }

    protected override LootType Kind => LootType.GearRandom;

    /// <summary>
    /// Rarity comes first, then how many pieces; ToGearData later draws one piece of that rarity
    /// for each unit.
    /// </summary>
    public override void Set(string[] fields, int start)
    {
        Rarity = Read.Member<GearRarity>(Field(fields, start));
        Value = Read.Double(Field(fields, start + 1));
    }

    public override bool Same(GearRandomData target) => target.Rarity == Rarity;
}
