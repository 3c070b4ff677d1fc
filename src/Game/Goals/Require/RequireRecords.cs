/*
 * Reads requirement payloads of fixed layout: each Set takes consecutive fields from start, which
 * is the first field after the kind when RequireData builds the record. The position alone says
 * what a number means, so the order of reads is the format of the data. Records that add a map
 * read it first and pass the rest to their base one field further on; those that add an offer or a
 * view read it after everything the base has used. Each constructor that takes fields calls Set
 * once, and the text constructors go through the inherited Parse.
 */
namespace Brindlemoor.Game;

/// <summary>A building that is to reach a tier.</summary>
public class UpgradeConstructionData : BaseCommonData
{
    public int Construction { get; set; }
    public int Tier { get; set; }

    /// <summary>
    /// Constructors of the derived records chain to this one implicitly. It reads nothing, so Set
    /// runs once, from the derived constructor, and not a second time from the base.
    /// </summary>
    public UpgradeConstructionData() { }
    public UpgradeConstructionData(string? text, int start = 0) => Parse(text, start);
    public UpgradeConstructionData(string[] fields, int start) => Set(fields, start);

    /// <summary>
    /// Two fields, building and then tier: 7, 3 asks for building 7 at tier 3.
    /// </summary>
    public override void Set(string[] fields, int start)
    {
        Construction = Read.Int(Field(fields, start));
        Tier = Read.Int(Field(fields, start + 1));
    }
}

/// <summary>A building of one map that is to reach a tier.</summary>
public class UpgradeConstructionMapData : UpgradeConstructionData
{
    public int Map { get; set; }

    public UpgradeConstructionMapData() { }
    public UpgradeConstructionMapData(string? text, int start = 0) => Parse(text, start);
    public UpgradeConstructionMapData(string[] fields, int start) => Set(fields, start);

    public override void Set(string[] fields, int start)
    {
        Map = Read.Int(Field(fields, start));
        // The map has used the field at start, so the base begins one later: 2, 7, 3 gives map 2,
        // building 7, tier 3. Passing start unchanged would read the map as the building.
        base.Set(fields, start + 1);
    }
}

/// <summary>The same, which counts once an offer has been bought.</summary>
public sealed class UpgradeConstructionMapPackageData : UpgradeConstructionMapData
{
    public PackageType Package { get; set; }

    public UpgradeConstructionMapPackageData() { }
    public UpgradeConstructionMapPackageData(string? text, int start = 0) => Parse(text, start);
    public UpgradeConstructionMapPackageData(string[] fields, int start) => Set(fields, start);

    public override void Set(string[] fields, int start)
    {
        base.Set(fields, start);
        // Map, building and tier fill start to start + 2, so the offer comes at start + 3. A field
        // added to either base record would move this offset.
        Package = Read.Member<PackageType>(Field(fields, start + 3));
    }
}

/// <summary>The same, looked at when a view closes.</summary>
public sealed class UpgradeConstructionMapViewData : UpgradeConstructionMapData
{
    /// <summary>
    /// Kept as plain text, so a misspelt view isn't noticed while the record is read.
    /// </summary>
    public string View { get; set; } = "";

    public UpgradeConstructionMapViewData() { }
    public UpgradeConstructionMapViewData(string? text, int start = 0) => Parse(text, start);
    public UpgradeConstructionMapViewData(string[] fields, int start) => Set(fields, start);

    public override void Set(string[] fields, int start)
    {
        base.Set(fields, start);
        // The same place as the offer in UpgradeConstructionMapPackageData: the first field after
        // map, building and tier.
        View = Field(fields, start + 3);
    }
}

/// <summary>A machine that is to reach a level.</summary>
public class UpgradeMachineData : BaseCommonData
{
    public int Construction { get; set; }
    public int Machine { get; set; }
    public int Level { get; set; }

    public UpgradeMachineData() { }
    public UpgradeMachineData(string? text, int start = 0) => Parse(text, start);
    public UpgradeMachineData(string[] fields, int start) => Set(fields, start);

    /// <summary>
    /// Three fields, one more than a building's tier needs: building, machine, level. The derived
    /// records count their own offsets from this.
    /// </summary>
    public override void Set(string[] fields, int start)
    {
        Construction = Read.Int(Field(fields, start));
        Machine = Read.Int(Field(fields, start + 1));
        Level = Read.Int(Field(fields, start + 2));
    }
}

/// <summary>A machine of one map that is to reach a level.</summary>
public class UpgradeMachineMapData : UpgradeMachineData
{
    public int Map { get; set; }

    public UpgradeMachineMapData() { }
    public UpgradeMachineMapData(string? text, int start = 0) => Parse(text, start);
    public UpgradeMachineMapData(string[] fields, int start) => Set(fields, start);

    public override void Set(string[] fields, int start)
    {
        Map = Read.Int(Field(fields, start));
        // Shifted by one for the map: 2, 7, 1, 15 gives map 2 and leaves 7, 1, 15 to the base as
        // building, machine and level.
        base.Set(fields, start + 1);
    }
}

/// <summary>The same, which counts once an offer has been bought.</summary>
public sealed class UpgradeMachineMapPackageData : UpgradeMachineMapData
{
    public PackageType Package { get; set; }

    public UpgradeMachineMapPackageData() { }
    public UpgradeMachineMapPackageData(string? text, int start = 0) => Parse(text, start);
    public UpgradeMachineMapPackageData(string[] fields, int start) => Set(fields, start);

    public override void Set(string[] fields, int start)
    {
        base.Set(fields, start);
        // Four fields come before it here (map, building, machine, level), hence start + 4 where
        // the record for a building's tier has start + 3.
        Package = Read.Member<PackageType>(Field(fields, start + 4));
    }
}

/// <summary>A hero who is to reach a level.</summary>
public sealed class UpgradeHeroData : BaseCommonData
{
    public int Hero { get; set; }
    public int Level { get; set; }

    public UpgradeHeroData() { }
    public UpgradeHeroData(string? text, int start = 0) => Parse(text, start);
    public UpgradeHeroData(string[] fields, int start) => Set(fields, start);

    /// <summary>
    /// The hero's id and then the level; this names one certain hero, where UpgradeSomeHeroData
    /// begins with a count.
    /// </summary>
    public override void Set(string[] fields, int start)
    {
        Hero = Read.Int(Field(fields, start));
        Level = Read.Int(Field(fields, start + 1));
    }
}

/// <summary>So many heroes at a level or above.</summary>
public sealed class UpgradeSomeHeroData : BaseCommonData
{
    public int NumberHero { get; set; }
    public int Level { get; set; }

    public UpgradeSomeHeroData() { }
    public UpgradeSomeHeroData(string? text, int start = 0) => Parse(text, start);
    public UpgradeSomeHeroData(string[] fields, int start) => Set(fields, start);

    /// <summary>
    /// The count comes before the level: 5, 20 means five heroes at level 20. Swapped fields would
    /// still parse, as twenty heroes at level 5.
    /// </summary>
    public override void Set(string[] fields, int start)
    {
        NumberHero = Read.Int(Field(fields, start));
        Level = Read.Int(Field(fields, start + 1));
    }
}

/// <summary>Levels of one machine, summed over all working buildings.</summary>
public sealed class TotalUpgradeMachineData : BaseCommonData
{
    public int Machine { get; set; }
    /// <summary>
    /// A sum and not the level of a single machine: by the rule above, two buildings whose machine
    /// stands at 10 and 15 reach 25 together.
    /// </summary>
    public int Level { get; set; }

    public TotalUpgradeMachineData() { }
    public TotalUpgradeMachineData(string? text, int start = 0) => Parse(text, start);
    public TotalUpgradeMachineData(string[] fields, int start) => Set(fields, start);

    /// <summary>
    /// No building is named, only the machine and the total, so the first field must not be taken
    /// for a building as in UpgradeMachineData.
    /// </summary>
    public override void Set(string[] fields, int start)
    {
        Machine = Read.Int(Field(fields, start));
        Level = Read.Int(Field(fields, start + 1));
    }
}

/// <summary>So many upgrades of one kind of building.</summary>
public sealed class UpgradeConstructionTypeData : BaseCommonData
{
    public ConstructionType TypeConstruction { get; set; }
    public int Value { get; set; }

    public UpgradeConstructionTypeData() { }
    public UpgradeConstructionTypeData(string? text, int start = 0) => Parse(text, start);
    public UpgradeConstructionTypeData(string[] fields, int start) => Set(fields, start);

    public override void Set(string[] fields, int start)
    {
        // The kind of building is written by its name, not as a number, unlike the ids in the
        // other building records.
        TypeConstruction = Read.Member<ConstructionType>(Field(fields, start));
        Value = Read.Int(Field(fields, start + 1));
    }
}

/// <summary>A building of one map that is to stand.</summary>
public sealed class BuildConstructionMapData : BaseCommonData
{
    public int Map { get; set; }
    public int Construction { get; set; }

    public BuildConstructionMapData() { }
    public BuildConstructionMapData(string? text, int start = 0) => Parse(text, start);
    public BuildConstructionMapData(string[] fields, int start) => Set(fields, start);

    /// <summary>
    /// Map and building stand in the same order as in UpgradeConstructionMapData, but no tier
    /// follows, as it is enough that the building stands.
    /// </summary>
    public override void Set(string[] fields, int start)
    {
        Map = Read.Int(Field(fields, start));
        Construction = Read.Int(Field(fields, start + 1));
    }
}

/// <summary>So many work places of a building taken.</summary>
public sealed class AssignWorkerRequireData : BaseCommonData
{
    public int Construction { get; set; }
    /// <summary>
    /// A number of places, not the id of a worker: 7, 3 asks for three places taken in building 7.
    /// </summary>
    public int Worker { get; set; }

    public AssignWorkerRequireData() { }
    public AssignWorkerRequireData(string? text, int start = 0) => Parse(text, start);
    public AssignWorkerRequireData(string[] fields, int start) => Set(fields, start);

    public override void Set(string[] fields, int start)
    {
        Construction = Read.Int(Field(fields, start));
        Worker = Read.Int(Field(fields, start + 1));
    }
}

/// <summary>How far a building is to evolve.</summary>
public sealed class EvolveBaseDuringData : BaseCommonData
{
    public int Construction { get; set; }
    public int Value { get; set; }

    public EvolveBaseDuringData() { }
    public EvolveBaseDuringData(string? text, int start = 0) => Parse(text, start);
    public EvolveBaseDuringData(string[] fields, int start) => Set(fields, start);

    /// <summary>
    /// Building first, then how far it is to evolve.
    /// </summary>
    public override void Set(string[] fields, int start)
    {
        Construction = Read.Int(Field(fields, start));
        Value = Read.Int(Field(fields, start + 1));
    }
}

/// <summary>An upgrade of a building that evolves.</summary>
public sealed class UpgradeBaseDuringData : BaseCommonData
{
    /// <summary>
    /// Has the same two fields as EvolveBaseDuringData but no common base beyond BaseCommonData, so
    /// a type test for one doesn't match the other.
    /// </summary>
    public int Construction { get; set; }
    public int Value { get; set; }

    public UpgradeBaseDuringData() { }
    public UpgradeBaseDuringData(string? text, int start = 0) => Parse(text, start);
    public UpgradeBaseDuringData(string[] fields, int start) => Set(fields, start);

    public override void Set(string[] fields, int start)
    {
        Construction = Read.Int(Field(fields, start));
        Value = Read.Int(Field(fields, start + 1));
    }
}

/// <summary>So many events in one game mode; none counts all.</summary>
public sealed class GameModeRequireData : BaseCommonData
{
    /// <summary>
    /// A record made without fields starts at None and so isn't tied to a mode; Set replaces this
    /// with whatever mode the first field names.
    /// </summary>
    public GameMode Mode { get; set; } = GameMode.None;
    public int Value { get; set; }

    public GameModeRequireData() { }
    public GameModeRequireData(string? text, int start = 0) => Parse(text, start);
    public GameModeRequireData(string[] fields, int start) => Set(fields, start);

    /// <summary>
    /// The mode comes before the count: Normal, 5 asks for five events in the normal mode.
    /// RequireData uses this for two kinds, so its Type tells which event is counted.
    /// </summary>
    public override void Set(string[] fields, int start)
    {
        Mode = Read.Member<GameMode>(Field(fields, start));
        Value = Read.Int(Field(fields, start + 1));
    }
}

/// <summary>So many chests of a kind.</summary>
public sealed class OpenChestData : BaseCommonData
{
    public ChestType Type { get; set; }
    /// <summary>
    /// A double, unlike the int counts of most records here; code that takes the value has to
    /// expect that.
    /// </summary>
    public double Value { get; set; }

    public OpenChestData() { }
    public OpenChestData(string? text, int start = 0) => Parse(text, start);
    public OpenChestData(string[] fields, int start) => Set(fields, start);

    public override void Set(string[] fields, int start)
    {
        Type = Read.Member<ChestType>(Field(fields, start));
        Value = Read.Double(Field(fields, start + 1));
    }
}

/// <summary>So many puzzle boxes of a kind or a better one.</summary>
public sealed class OpenPuzzleBoxData : BaseCommonData
{
    /// <summary>
    /// The lowest box that counts, not the only one, as a better one will do too.
    /// </summary>
    public int Id { get; set; }
    public double Value { get; set; }

    public OpenPuzzleBoxData() { }
    public OpenPuzzleBoxData(string? text, int start = 0) => Parse(text, start);
    public OpenPuzzleBoxData(string[] fields, int start) => Set(fields, start);

    /// <summary>
    /// RequireData builds this for both OpenPuzzleBox and OpenPuzzleBoxFixed, and nothing in the
    /// record tells them apart; a reader needs the requirement's Type for that.
    /// </summary>
    public override void Set(string[] fields, int start)
    {
        Id = Read.Int(Field(fields, start));
        Value = Read.Double(Field(fields, start + 1));
    }
}

/// <summary>A finishing place, so many times.</summary>
public sealed class MissionEventRankData : BaseCommonData
{
    public int Rank { get; set; }
    public int Value { get; set; }

    public MissionEventRankData() { }
    public MissionEventRankData(string? text, int start = 0) => Parse(text, start);
    public MissionEventRankData(string[] fields, int start) => Set(fields, start);

    /// <summary>
    /// The place comes first, then how often: 3, 2 is place 3 reached twice. Both event rank kinds
    /// share this layout.
    /// </summary>
    public override void Set(string[] fields, int start)
    {
        Rank = Read.Int(Field(fields, start));
        Value = Read.Int(Field(fields, start + 1));
    }
}

/// <summary>A hero and one of the hero's outfits.</summary>
public sealed class SkinEventData : BaseCommonData
{
    public int HeroID { get; set; }
    public int HeroSkin { get; set; }

    public SkinEventData() { }
    public SkinEventData(string? text, int start = 0) => Parse(text, start);
    public SkinEventData(string[] fields, int start) => Set(fields, start);

    /// <summary>
    /// The hero comes first and the outfit second; both are plain numbers, so a swapped pair would
    /// be read without complaint.
    /// </summary>
    public override void Set(string[] fields, int start)
    {
        HeroID = Read.Int(Field(fields, start));
        HeroSkin = Read.Int(Field(fields, start + 1));
    }
}

/// <summary>What unlocks an outfit.</summary>
public sealed class SkinRequireData : BaseCommonData
{
    public SkinRequireType Type { get; set; }
    /// <summary>
    /// Left as raw text whatever Type says; nothing here checks that the two fit, so whoever uses
    /// it must interpret it by Type.
    /// </summary>
    public string Data { get; set; } = "";

    public SkinRequireData() { }
    public SkinRequireData(string? text, int start = 0) => Parse(text, start);
    public SkinRequireData(string[] fields, int start) => Set(fields, start);

    /// <summary>
    /// Only the field right after the type is kept, so a condition has to fit into that one field.
    /// </summary>
    public override void Set(string[] fields, int start)
    {
        Type = Read.Member<SkinRequireType>(Field(fields, start));
        Data = Field(fields, start + 1);
    }
}
