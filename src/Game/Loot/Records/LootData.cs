/*
 * Wraps any typed loot record in one entry, so that rewards and prices of different kinds can
 * stand in one list. Reading a text picks the kind, has LootRecords.Create build the matching
 * record and lets that record read the remaining fields. Data holds the real amount and the
 * entry's Value mirrors it, which is why changes go to Data first and are then copied back. Change
 * amounts through the entry, because a change made directly on Data does not reach Value.
 */
namespace Brindlemoor.Game;

/// <summary>One entry of a reward or a price: a kind and its typed amount.</summary>
public sealed class LootData : BaseLootData<LootData>
{
    public LootType Type { get; set; }
    public BaseLootData? Data { get; set; }

    public LootData() { }
    public LootData(string? text, int start = 0) => Parse(text, start);
    public LootData(string[] fields, int start) => Set(fields, start);

    /// <summary>
    /// The record is taken over, not copied, so later changes through this entry also change the
    /// caller's object.
    /// </summary>
    public LootData(LootType type, BaseLootData data)
    {
        Type = type;
        Data = data;
        Value = data.Value;
    }

    /// <summary>
    /// For "HeroFragment;Epic;20;10" the first field gives the kind, and the record reads from
    /// "Epic" on, ending with a Value of 20 that is copied here. Any earlier Data is replaced.
    /// </summary>
    public override void Set(string[] fields, int start)
    {
        Type = Read.Member<LootType>(Field(fields, start));
        Data = LootRecords.Create(Type);
        Data.Set(fields, start + 1);
        Value = Data.Value;
    }

    /// <summary>
    /// The kinds are compared first, then the records decide. An entry without Data matches
    /// nothing, so Merge leaves it standing alone.
    /// </summary>
    public override bool Same(LootData target) =>
        Type == target.Type && Data is not null && target.Data is not null && target.Data.Same(Data);

    /// <summary>
    /// The record works out the new amount, isMin0 included, and the entry only copies the result.
    /// Without Data nothing changes.
    /// </summary>
    public override void Increase(double value, bool isMin0 = false)
    {
        Data?.Increase(value, isMin0);
        Follow();
    }

    public override void Subtract(double value, bool isMin0 = false)
    {
        Data?.Subtract(value, isMin0);
        Follow();
    }

    public override void Multiply(double value)
    {
        Data?.Multiply(value);
        Follow();
    }

    public override void SetValue(double value)
    {
        Data?.SetValue(value);
        // Value is written even when there is no Data, unlike in the methods that end in Follow.
        Value = value;
    }

    /// <summary>
    /// Without a record, only a demand of zero or less is met.
    /// </summary>
    public override bool IsEnough(double value) => Data?.IsEnough(value) ?? value <= 0;
    /// <summary>
    /// An entry without a record asks for nothing and so never blocks a price.
    /// </summary>
    public override bool IsEnough() => Data?.IsEnough() ?? true;
    public override bool IsOwned() => Data?.IsOwned() ?? false;
    public override LootData ToLootData() => Clone();

    /// <summary>
    /// Data is cloned as well, since a shared record would carry changes over to the source.
    /// SkinWorth.Once relies on this: it sets its copy to 1 while the entry of 3 keeps its amount,
    /// and the other two become gems.
    /// </summary>
    public override LootData Clone() => new() { Content = Content, Type = Type, Value = Value, Data = Data?.Clone() };

    /// <summary>A copy of the typed amount, when it is a T.</summary>
    public T? ToBaseData<T>() where T : BaseLootData => Data is T ? (T)Data.Clone() : null;

    protected override LootType Kind => Type;

    void Follow()
    {
        if (Data is not null) Value = Data.Value;
    }
}

/// <summary>The amount of kinds that have no record of their own.</summary>
public sealed class CommonLootData : BaseLootData<CommonLootData>
{
    /// <summary>
    /// The fields after the kind are ignored, so an amount written in the text does not arrive
    /// here.
    /// </summary>
    public override void Set(string[] fields, int start) { }
}

/// <summary>Which record belongs to which kind.</summary>
static class LootRecords
{
    /// <summary>
    /// Gives a new record on each call, so entries don't share amounts. A kind without a line here
    /// falls to CommonLootData without any error and loses what its text says, so a new record type
    /// must be added here too.
    /// </summary>
    public static BaseLootData Create(LootType type) => type switch
    {
        LootType.Material => new MaterialData(),
        LootType.Stat => new StatData(),
        LootType.HeroFragment => new HeroFragmentData(),
        LootType.Chest => new ChestData(),
        LootType.MaterialMinute => new MaterialMinuteData(),
        LootType.TimeMachine => new TimeMachineData(),
        LootType.SkillFragment => new SkillFragmentData(),
        LootType.RandomMaterialMinute => new RandomMaterialMinuteData(),
        LootType.RandomSkillFragment => new RandomSkillFragmentData(),
        LootType.TimeTicket => new TimeTicketData(),
        LootType.PuzzleFragment => new PuzzleFragmentData(),
        LootType.PuzzleFragmentRandom => new PuzzleFragmentRandomData(),
        LootType.PuzzleBox => new PuzzleBoxData(),
        LootType.PuzzlePice => new PuzzlePiceData(),
        LootType.BattlePassPoint => new BattlePassPointData(),
        LootType.SkinHero => new SkinHeroData(),
        LootType.SkinVillager => new SkinVillagerData(),
        LootType.ProductBoost => new ProductBoostData(),
        LootType.MaterialMinuteMap => new MaterialMinuteMapData(),
        LootType.ReduceCostSlotMachine => new ReduceCostSMMinuteData(),
        LootType.SoarToNewHeight => new SoarNewHeightData(),
        LootType.CityRacePoint => new CityRacePointLootData(),
        LootType.SkinBox => new SkinBoxData(),
        LootType.MoonPriestess => new MoonPriestessSlotData(),
        LootType.MoonPriestessMixed => new MoonPriestessMixedData(),
        LootType.MoonPriestessRandom => new MoonPriestessRandomData(),
        LootType.MoonPriestessGhost => new MoonPriestessGhostData(),
        LootType.MaterialFix => new MaterialFixData(),
        LootType.Gear => new GearData(),
        LootType.GearBox => new GearBoxData(),
        LootType.GearRandom => new GearRandomData(),
        LootType.MiningTool => new MiningToolData(),
        LootType.FrameAvatar => new FrameAvatarData(),
        LootType.BattleTicket => new BattleTicketData(),
        LootType.AutoHeroFragment => new AutoHeroFragmentData(),
        LootType.ConstructionFragment => new ConstructionFragmentData(),
        LootType.ChestAutomate => new ChestAutomateData(),
        LootType.GoldenBoostNew => new GoldenBoostNewData(),
        _ => new CommonLootData(),
    };
}
