namespace Brindlemoor.Game;

/// <summary>An amount of one good or currency.</summary>
public sealed partial class MaterialData : TypedLootData<MaterialData, MaterialType>
{
    /// <summary>How many minutes of work this was made from; 0 when it was not.</summary>
    public double Source { get; set; }

    public MaterialData() { }
    public MaterialData(string? text, int start = 0) => Parse(text, start);

    protected override LootType Kind => LootType.Material;

    public override List<MaterialData> Extract() => Whole();
}

/// <summary>A good whose amount grows with a skill of the side village.</summary>
public sealed partial class MaterialFixData : TypedLootData<MaterialFixData, MaterialType>
{
    protected override LootType Kind => LootType.MaterialFix;
}

/// <summary>What the village makes of a good in so many minutes.</summary>
public sealed partial class MaterialMinuteData : TypedLootData<MaterialMinuteData, MaterialType>
{
    protected override LootType Kind => LootType.MaterialMinute;

    public override List<MaterialMinuteData> Extract() => Whole();
}

/// <summary>Minutes of work whose good the map decides.</summary>
public sealed partial class MaterialMinuteMapData : BaseLootData<MaterialMinuteMapData>
{
    protected override LootType Kind => LootType.MaterialMinuteMap;
}

/// <summary>Minutes of work on a good that is drawn.</summary>
public sealed partial class RandomMaterialMinuteData : BaseLootData<RandomMaterialMinuteData>
{
    protected override LootType Kind => LootType.RandomMaterialMinute;

    public override List<RandomMaterialMinuteData> Extract() => Whole();
}

/// <summary>A boost of all work.</summary>
public sealed class ProductBoostData : BaseLootData<ProductBoostData>
{
    protected override LootType Kind => LootType.ProductBoost;
}

/// <summary>Minutes during which the wheel costs less.</summary>
public sealed class ReduceCostSMMinuteData : BaseLootData<ReduceCostSMMinuteData>
{
    protected override LootType Kind => LootType.ReduceCostSlotMachine;

    public override List<ReduceCostSMMinuteData> Extract() => Whole();
}

/// <summary>Devices that skip a span of time.</summary>
public sealed partial class TimeMachineData : NumberedLootData<TimeMachineData>
{
    protected override LootType Kind => LootType.TimeMachine;
}

/// <summary>Tickets that finish something early.</summary>
public sealed partial class TimeTicketData : BaseLootData<TimeTicketData>
{
    protected override LootType Kind => LootType.TimeTicket;
}

/// <summary>Steps of the climb.</summary>
public sealed class SoarNewHeightData : NumberedLootData<SoarNewHeightData>
{
    protected override LootType Kind => LootType.SoarToNewHeight;
}

/// <summary>A golden boost; two are never summed.</summary>
public sealed class GoldenBoostNewData : BaseLootData<GoldenBoostNewData>
{
    protected override LootType Kind => LootType.GoldenBoostNew;

    public override bool Same(GoldenBoostNewData target) => false;
}

/// <summary>Points of the city race.</summary>
public sealed class CityRacePointLootData : BaseLootData<CityRacePointLootData>
{
    protected override LootType Kind => LootType.CityRacePoint;
}

/// <summary>Points of the season.</summary>
public sealed class BattlePassPointData : BaseLootData<BattlePassPointData>
{
    protected override LootType Kind => LootType.BattlePassPoint;
}

/// <summary>Entries to one way of fighting.</summary>
public sealed partial class BattleTicketData : TypedLootData<BattleTicketData, BattleType>
{
    protected override LootType Kind => LootType.BattleTicket;

    public override List<BattleTicketData> Extract() => Whole();
}

/// <summary>Tools for the mine.</summary>
public sealed partial class MiningToolData : TypedLootData<MiningToolData, MiningToolType>
{
    protected override LootType Kind => LootType.MiningTool;
}
