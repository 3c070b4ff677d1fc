namespace Brindlemoor.Game;

/// <summary>Goods and currencies.</summary>
public sealed class SOLootSaveMaterial : SOLootSaveStock<MaterialData>
{
    protected override void Keep(MaterialData data, Location location, string source) => data.Saves.Increase(location, source, data);
}

/// <summary>Goods that grow with the skills of the side village.</summary>
public sealed class SOLootSaveMaterialFix : SOLootSaveBase<MaterialFixData>
{
    SOLootSaveMaterial _soLootSaveMaterial = null!;

    protected override List<LootData>? LootSuccess(MaterialFixData data, Location location, string source) =>
        _soLootSaveMaterial.Loot(data.ToMaterialData().ToLootData(), location, source);
}

/// <summary>Minutes of the village's work on a good. Where nobody works on it now, it is paid as if everybody did.</summary>
public sealed class SOLootSaveMaterialMinute : SOLootSaveBase<MaterialMinuteData>
{
    SOLootSaveMaterial _soLootSaveMaterial = null!;

    public override void Init()
    {
        base.Init();
        MaterialMinuteData.Production.Value = (minutes, valueMul, max) => MinuteProduction.Of(minutes.Type, valueMul, max);
    }

    protected override List<LootData>? LootSuccess(MaterialMinuteData data, Location location, string source) =>
        _soLootSaveMaterial.Loot(Worth(data).ToLootData(), location, source);

    internal static MaterialData Worth(MaterialMinuteData minutes)
    {
        var goods = minutes.ToMaterialData() is { Value: > 0 } made ? made : minutes.ToMaterialData(max: true);
        // Nobody is given a part of a ham.
        if (goods.Value > 0) goods.Value = Math.Max(1, Math.Round(goods.Value));
        return goods;
    }
}

/// <summary>The same for a good that is drawn.</summary>
public sealed class SOLootSaveRandomMaterialMinute : SOLootSaveBase<RandomMaterialMinuteData>
{
    SOLootSaveMaterial _soLootSaveMaterial = null!;

    protected override List<LootData>? LootSuccess(RandomMaterialMinuteData data, Location location, string source) =>
        _soLootSaveMaterial.Loot(SOLootSaveMaterialMinute.Worth(data.ToMaterialMinute()).ToLootData(), location, source);
}

/// <summary>Rest or food for every villager, in percent.</summary>
public sealed class SOLootSaveStat : SOLootSaveStock<StatData>
{
    protected override void Keep(StatData data, Location location, string source)
    {
        if (data.Type is not (StatType.Physical or StatType.Hungry)) return;
        foreach (var worker in DataManager.Save.Worker.Alive) worker.SetStat(data.Type, worker.GetStat(data.Type) + data.Value / 100);
    }
}

/// <summary>Devices that skip a span of time.</summary>
public sealed class SOLootSaveTimeMachine : SOLootSaveStock<TimeMachineData>
{
    protected override void Keep(TimeMachineData data, Location location, string source) => DataManager.Save.TimeMachine.Increase(location, source, data);
}

/// <summary>Tickets that shorten building times.</summary>
public sealed class SOLootSaveTimeTicket : SOLootSaveStock<TimeTicketData>
{
    protected override void Keep(TimeTicketData data, Location location, string source) => DataManager.Save.TimeTicket.Increase(location, source, data);
}

/// <summary>Entries to fights.</summary>
public sealed class SOLootSaveBattleTicket : SOLootSaveStock<BattleTicketData>
{
    protected override void Keep(BattleTicketData data, Location location, string source) => DataManager.Save.BattleCollect.Increase(location, source, data);
}

/// <summary>Tools for the mine.</summary>
public sealed class SOLootSaveMining : SOLootSaveStock<MiningToolData>
{
    protected override void Keep(MiningToolData data, Location location, string source) => DataManager.Save.MiningCollect.Increase(data);
}

/// <summary>Points of the season.</summary>
public sealed class SOLootSaveBattlePassPoint : SOLootSaveStock<BattlePassPointData>
{
    protected override void Keep(BattlePassPointData data, Location location, string source) => DataManager.Save.BattlePassMain.IncreasePoint(location, source, data);
}

/// <summary>Steps of the climb. The climb counts them itself.</summary>
public sealed class SOLootSaveSoarToNewHeight : SOLootSaveStock<SoarNewHeightData>
{
    protected override void Keep(SoarNewHeightData data, Location location, string source) { }
}

/// <summary>Points of the city race. The race counts them itself.</summary>
public sealed class SOLootSaveCityRacePoint : SOLootSaveStock<CityRacePointLootData>
{
    protected override void Keep(CityRacePointLootData data, Location location, string source) { }
}

/// <summary>Minutes during which the wheel costs less.</summary>
public sealed class SOLootSaveReduceCostSM : SOLootSaveStock<ReduceCostSMMinuteData>
{
    Event evtActiveSlotMachineBonus = null!;

    protected override void Keep(ReduceCostSMMinuteData data, Location location, string source)
    {
        var minutes = (int)data.Value;
        if (minutes <= 0) return;
        var save = DataManager.Save.UniverseEventBonus;
        save.InitEvent(UniverseEventBonusType.SlotmachineBonus);
        var bonus = save.Event[UniverseEventBonusType.SlotmachineBonus];
        // It is announced anew each time that it grows.
        bonus.ActiveEvent(false);
        bonus.AddMinute(minutes);
        save.Save();
        evtActiveSlotMachineBonus.Raise();
    }
}
