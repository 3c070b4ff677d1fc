namespace Brindlemoor.Game;

/// <summary>Goods and currencies.</summary>
public sealed class SOLootSaveMaterial : SOLootSaveBase<MaterialData>
{
    public override LootType Type => LootType.Material;

    protected override List<LootData>? LootSuccess(MaterialData data, Location location, string source)
    {
        data.Saves.Increase(location, source, data);
        return null;
    }
}

/// <summary>Goods that grow with the skills of the side village.</summary>
public sealed class SOLootSaveMaterialFix : SOLootSaveBase<MaterialFixData>
{
    SOLootSaveMaterial _soLootSaveMaterial = null!;

    public override LootType Type => LootType.MaterialFix;

    protected override List<LootData>? LootSuccess(MaterialFixData data, Location location, string source) =>
        _soLootSaveMaterial.Loot(data.ToMaterialData().ToLootData(), location, source);
}

/// <summary>Minutes of the village's work on a good. Where nobody works on it now, it is paid as if everybody did.</summary>
public sealed class SOLootSaveMaterialMinute : SOLootSaveBase<MaterialMinuteData>
{
    SOLootSaveMaterial _soLootSaveMaterial = null!;

    public override LootType Type => LootType.MaterialMinute;

    public override void Init()
    {
        base.Init();
        MaterialMinuteData.Production.Value = (minutes, valueMul, max) => MinuteProduction.Of(minutes.Type, valueMul, max);
    }

    protected override List<LootData>? LootSuccess(MaterialMinuteData data, Location location, string source) =>
        _soLootSaveMaterial.Loot(Worth(data).ToLootData(), location, source);

    internal static MaterialData Worth(MaterialMinuteData minutes) => minutes.ToMaterialData() is { Value: > 0 } goods ? goods : minutes.ToMaterialData(max: true);
}

/// <summary>The same for a good that is drawn.</summary>
public sealed class SOLootSaveRandomMaterialMinute : SOLootSaveBase<RandomMaterialMinuteData>
{
    SOLootSaveMaterial _soLootSaveMaterial = null!;

    public override LootType Type => LootType.RandomMaterialMinute;

    protected override List<LootData>? LootSuccess(RandomMaterialMinuteData data, Location location, string source) =>
        _soLootSaveMaterial.Loot(SOLootSaveMaterialMinute.Worth(data.ToMaterialMinute()).ToLootData(), location, source);
}

/// <summary>Rest or food for every villager, in percent.</summary>
public sealed class SOLootSaveStat : SOLootSaveBase<StatData>
{
    public override LootType Type => LootType.Stat;

    protected override List<LootData>? LootSuccess(StatData data, Location location, string source)
    {
        if (data.Type is not (StatType.Physical or StatType.Hungry)) return null;
        foreach (var worker in DataManager.Save.Worker.Alive) worker.SetStat(data.Type, worker.GetStat(data.Type) + data.Value / 100);
        return null;
    }
}

/// <summary>Devices that skip a span of time.</summary>
public sealed class SOLootSaveTimeMachine : SOLootSaveBase<TimeMachineData>
{
    public override LootType Type => LootType.TimeMachine;

    protected override List<LootData>? LootSuccess(TimeMachineData data, Location location, string source)
    {
        DataManager.Save.TimeMachine.Increase(location, source, data);
        return null;
    }
}

/// <summary>Tickets that shorten building times.</summary>
public sealed class SOLootSaveTimeTicket : SOLootSaveBase<TimeTicketData>
{
    public override LootType Type => LootType.TimeTicket;

    protected override List<LootData>? LootSuccess(TimeTicketData data, Location location, string source)
    {
        DataManager.Save.TimeTicket.Increase(location, source, data);
        return null;
    }
}

/// <summary>Entries to fights.</summary>
public sealed class SOLootSaveBattleTicket : SOLootSaveBase<BattleTicketData>
{
    public override LootType Type => LootType.BattleTicket;

    protected override List<LootData>? LootSuccess(BattleTicketData data, Location location, string source)
    {
        DataManager.Save.BattleCollect.Increase(location, source, data);
        return null;
    }
}

/// <summary>Tools for the mine.</summary>
public sealed class SOLootSaveMining : SOLootSaveBase<MiningToolData>
{
    public override LootType Type => LootType.MiningTool;

    protected override List<LootData>? LootSuccess(MiningToolData data, Location location, string source)
    {
        DataManager.Save.MiningCollect.Increase(data);
        return null;
    }
}

/// <summary>Points of the season.</summary>
public sealed class SOLootSaveBattlePassPoint : SOLootSaveBase<BattlePassPointData>
{
    public override LootType Type => LootType.BattlePassPoint;

    protected override List<LootData>? LootSuccess(BattlePassPointData data, Location location, string source)
    {
        DataManager.Save.BattlePassMain.IncreasePoint(location, source, data);
        return null;
    }
}

/// <summary>Steps of the climb. The climb counts them itself.</summary>
public sealed class SOLootSaveSoarToNewHeight : SOLootSaveBase<SoarNewHeightData>
{
    public override LootType Type => LootType.SoarToNewHeight;
    protected override List<LootData>? LootSuccess(SoarNewHeightData data, Location location, string source) => null;
}

/// <summary>Points of the city race. The race counts them itself.</summary>
public sealed class SOLootSaveCityRacePoint : SOLootSaveBase<CityRacePointLootData>
{
    public override LootType Type => LootType.CityRacePoint;
    protected override List<LootData>? LootSuccess(CityRacePointLootData data, Location location, string source) => null;
}

/// <summary>Minutes during which the wheel costs less.</summary>
public sealed class SOLootSaveReduceCostSM : SOLootSaveBase<ReduceCostSMMinuteData>
{
    Event evtActiveSlotMachineBonus = null!;

    public override LootType Type => LootType.ReduceCostSlotMachine;

    protected override List<LootData>? LootSuccess(ReduceCostSMMinuteData data, Location location, string source)
    {
        var minutes = (int)data.Value;
        if (minutes <= 0) return null;
        var save = DataManager.Save.UniverseEventBonus;
        save.InitEvent(UniverseEventBonusType.SlotmachineBonus);
        var bonus = save.Event[UniverseEventBonusType.SlotmachineBonus];
        // It is announced anew each time that it grows.
        bonus.ActiveEvent(false);
        bonus.AddMinute(minutes);
        save.Save();
        evtActiveSlotMachineBonus.Raise();
        return null;
    }
}
