namespace Brindlemoor.Game;

/// <summary>Devices that skip a span of time.</summary>
public sealed class UITimeMachineLootItem : UILootItem<TimeMachineData>
{
    public override void Set(TimeMachineData data)
    {
        base.Set(data);
        SetIcon(data.Id.ToString());
        if (txtAmount is { }) SetAmount(data.Save.Value);
        SetValue(data.Value);
        SetName("Setting/x mins", data.Entity.Minutes);
    }
}

/// <summary>Tickets that shorten a wait.</summary>
public class UITimeTicketItem : UILootItem<TimeTicketData>
{
    /// <summary>By how much one does.</summary>
    internal Label? _txtConfig;

    public override void Set(TimeTicketData data)
    {
        base.Set(data);
        SetValue(data.Value);
        SetName("Time Ticket");
        Tell(isEnough: false);
    }

    /// <summary>What it does for a work, of which it may be the end.</summary>
    public void Tell(bool isEnough)
    {
        if (_txtConfig is { } text) text.Text = isEnough ? Localisation.Get("Finish now") : $"-{DataManager.Live.Config.TimeTicket_Minute} {Localisation.Get("Min")}";
    }
}

/// <summary>Entries to one way of fighting.</summary>
public sealed class UIBattleTicketItem : UILootItem<BattleTicketData>
{
    internal BonusHint? _hint;

    public override void Set(BattleTicketData data)
    {
        base.Set(data);
        SetAmount(data.Value.Show());
        if (txtValue is { }) SetValue(data.Save.Value.Show());
        SetIcon(data.Type.ToString());
        SetName($"Tooltip_Description/{data.Type}");
        if (_hint is { } hint) hint.SetKeyTitle($"Tooltip_Description/{data.Type}").SetKeyDesc($"Tooltip_Description/{data.Type}Desc").SetNameIcon(data.Type.ToString()).SetAtlasIcon(rsIcon);
    }
}

/// <summary>Energy for the arena.</summary>
public sealed class UIArenaEnergyItem : UILootItem<BattleTicketData>
{
    public override void Set(BattleTicketData data)
    {
        base.Set(data);
        SetAmount(data.Value);
    }
}

/// <summary>Tools for the mine.</summary>
public class UIMiningToolItem : UILootItem<MiningToolData>
{
    public override void Set(MiningToolData data)
    {
        base.Set(data);
        SetIcon(data.Type.ToString());
        SetAmount(data.Value);
        SetName($"Mining/{data.Type}");
        if (txtValue is { }) SetValue(data.Save.Value.Show());
    }
}

/// <summary>Points of the race between villages.</summary>
public sealed class UICityRacePointItem : UILootItem<CityRacePointLootData>
{
    public override void Set(CityRacePointLootData data)
    {
        base.Set(data);
        SetValue(data.Value);
        if (DataManager.Save.CityRace.EventType is var race and not CityRaceEventType.None) SetIcon(race.ToString());
    }
}

/// <summary>Steps of the climb.</summary>
public sealed class UISoarNewHeightItem : UILootItem<SoarNewHeightData>
{
    public override void Set(SoarNewHeightData data)
    {
        base.Set(data);
        SetValue(data.Value.ToInt().ToString());
        SetIcon(DataManager.Live.Local.Event.ToString());
    }
}

/// <summary>Fragments that pay for one skill of the side village.</summary>
public sealed class UISkillFragmentItem : UILootItem<SkillFragmentData>
{
    public override void Set(SkillFragmentData data)
    {
        base.Set(data);
        SetIcon(DataManager.Base.Map.Data.SkillUniverse[data.Id].Icon);
        SetValue(data.Value);
        if (txtAmount is { }) SetAmount(DataManager.Save.SkillFragment.GetSkillFragment(data.Id));
    }
}

/// <summary>Fragments of skills that are drawn.</summary>
public sealed class UIRandomSkillFragmentItem : UILootItem<RandomSkillFragmentData>
{
    public override void Set(RandomSkillFragmentData data)
    {
        base.Set(data);
        SetIcon("Random");
        SetValue(data.Value);
    }
}

/// <summary>Crystals of one slot of the moon shrine.</summary>
public class UIMoonPriestessItem : UILootItem<MoonPriestessSlotData>
{
    public override void Set(MoonPriestessSlotData data)
    {
        base.Set(data);
        SetIcon(data.Id.ToString());
        SetValue(data.Value);
        if (txtAmount is { }) SetAmount(data.Save.Value);
    }
}

/// <summary>A stat of a villager or building.</summary>
public sealed class UIStatLootItem : UILootItem<StatData>
{
    public override void Set(StatData data)
    {
        base.Set(data);
        SetIcon(data.Type.ToString());
        SetValue(data.Value);
        SetName($"Name_Stat/{data.Type}");
    }
}

/// <summary>Amounts of which only the number changes: their picture is the layout's.</summary>
public sealed class UIAmountItem<T> : UILootItem<T> where T : BaseLootData
{
    public override void Set(T data)
    {
        base.Set(data);
        SetAmount(data.Value);
        SetValue(data.Value);
    }
}
