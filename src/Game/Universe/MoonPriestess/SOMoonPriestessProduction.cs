namespace Brindlemoor.Game;

/// <summary>What the moon shrine makes: ghosts speed up the work on their crystal.</summary>
public sealed class SOMoonPriestessProduction : SOEntity
{
    static readonly RunStatic<SOMoonPriestessProduction?> Current = new();

    MoonPriestessEntity _moonPriestessEntity = null!;

    /// <summary>For those who know no scene; none where there is no shrine.</summary>
    public static SOMoonPriestessProduction? Instance => Current.Value;

    static MoonPriestessCollectionSave Collection => DataManager.Save.MoonPriestessCollection;

    public override void Init()
    {
        base.Init();
        _moonPriestessEntity = DataManager.Base.Map.Data.MoonPriestess!;
        Current.Value = this;
    }

    public override void Exit()
    {
        base.Exit();
        Current.Value = null;
    }

    /// <summary>What a slot makes in so many seconds. -1 ghosts: those who are at work there.</summary>
    public MoonPriestessSlotData GetProduce(int seconds, int id, int ghost)
    {
        var row = _moonPriestessEntity.Slot[id];
        if (ghost == -1) ghost = Collection.Slot[id].Ghost;
        var made = row.BaseProductionSlotData.Clone();
        made.Value = (made.Value + row.BonusProductionPerGhost * ghost) * (seconds / row.TimeWork);
        return made;
    }

    /// <summary>The same for each slot that is open.</summary>
    public List<MoonPriestessSlotData> GetProduce(int seconds, int ghost) =>
        [.. _moonPriestessEntity.Slot.Where(row => Collection.Slot[row.Id].IsUnlock).Select(row => GetProduce(seconds, row.Id, ghost))];

    /// <summary>Draws crystals of the open slots and of the one that comes next.</summary>
    public List<MoonPriestessSlotData> RandomMoonPriestessSlotData(int turn)
    {
        var slots = _moonPriestessEntity.Slot.FindAll(row => row.Id <= Collection.GetLastUnlock() + 1);
        var chances = MathExtension.ToRateArray([.. slots.Select(row => row.Chance)]);
        return ((double)turn).Draw(() =>
        {
            var row = slots[MathExtension.RandomIndexRateArray(chances)];
            return new MoonPriestessSlotData { Id = row.Id, Value = row.Amount };
        }).Merge();
    }
}

partial class MoonPriestessMixedData
{
    const int SecondsOfMinute = 60;

    public List<MoonPriestessSlotData> ToMoonPriestessSlot() => SOMoonPriestessProduction.Instance?.GetProduce((Value * SecondsOfMinute).ToInt(), -1) ?? [];
}

partial class MoonPriestessRandomData
{
    public List<MoonPriestessSlotData> ToMoonPriestessSlot() => SOMoonPriestessProduction.Instance?.RandomMoonPriestessSlotData(Value.ToInt()) ?? [];
}
