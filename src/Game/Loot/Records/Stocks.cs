/*
 * Weighs a loot amount against the player's saved stock and takes it away when it is spent. In
 * these partial classes the object itself is the price, with its amount in Value, while Save or a
 * lookup in DataManager.Save leads to what the player owns. IsEnough and IsOwned only read;
 * Consume hands the object to the matching save collection and makes no check of its own. Nothing
 * is cached here, so each call sees the current state of DataManager.
 */
namespace Brindlemoor.Game;

// What the player has of each kind, and how it is spent. Whoever spends looks first whether there is enough.

partial class MaterialData
{
    public MaterialCollectSave Saves => DataManager.Save.MaterialCollect(Type);
    /// <summary>The player's stock.</summary>
    public MaterialData Save => Saves.GetMaterial(Type);

    public override bool IsEnough() => Save.IsEnough(Value);

    /// <summary>What the map has without end stays as it is.</summary>
    public override void Subtract(double value, bool isMin0 = false)
    {
        // Without a base there is no map to ask, so the amount is subtracted as usual; testing
        // HasBase first keeps Base from being read too early. With a base, a type listed in
        // Infinity leaves the value untouched.
        if (!DataManager.HasBase || !DataManager.Base.Map.Data.Infinity.Contains(Type)) base.Subtract(value, isMin0);
    }

    public void Consume(Location location, string source)
    {
        Saves.Subtract(location, source, this);
        Saves.Save();
        // Value is the amount just spent, not what remains. With a threshold of 100, spending 100
        // gems asks for a cloud save and spending 99 doesn't. It comes last, after the stock has
        // been reduced and saved.
        if (Type == MaterialType.Gem && Value >= DataManager.Live.Config.Cloud_SaveConsumeGem && CloudManager.HasInstance) CloudManager.Instance.Save(false);
    }
}

partial class TimeMachineData
{
    public TimeMachineEntity Entity => DataManager.Base.TimeMachine.Dictionary[Id];
    public TimeMachineData Save => DataManager.Save.TimeMachine.Dictionary[Id];

    public override bool IsEnough() => Save.IsEnough(Value);

    public void Consume()
    {
        DataManager.Save.TimeMachine.Subtract(this);
        DataManager.Save.TimeMachine.Save();
        // The first goal counts minutes, the second machines: three machines of 30 minutes add 90
        // and 3.
        Goals.Done(RequireType.SkipXMinTimeMachine, value: Value * Entity.Minutes);
        Goals.Done(RequireType.AnyTimeMachine, value: Value);
    }
}

partial class TimeTicketData
{
    /// <summary>What is done in so many minutes isn't worth a ticket.</summary>
    const double Soon = 2;

    public TimeTicketData Save => DataManager.Save.TimeTicket.Data;

    /// <summary>In the first village nobody waits so long that he would need one.</summary>
    public static bool HasUse => DataManager.Save.MapNormal.Id > 0;

    /// <summary>Work that still takes so long is worth one.</summary>
    public static bool IsWorth(TimeSpan left) => HasUse && left.TotalMinutes > Soon;

    public override bool IsEnough() => Save.IsEnough(Value);

    public void Consume(Location location, string source)
    {
        DataManager.Save.TimeTicket.Subtract(location, source, this);
        DataManager.Save.TimeTicket.Save();
    }
}

partial class BattleTicketData
{
    public BattleTicketData Save => DataManager.Save.BattleCollect.Ticket[Type];

    public override bool IsEnough() => Save.IsEnough(Value);
    public void Consume(Location location, string source) => DataManager.Save.BattleCollect.Subtract(location, source, this);
}

partial class MiningToolData
{
    public MiningToolData Save => DataManager.Save.MiningCollect.Collection[Type].Item;

    public override bool IsEnough() => Save.IsEnough(Value);
    public void Consume(Location location, string source) => DataManager.Save.MiningCollect.Subtract(this);
}

partial class HeroFragmentData
{
    /// <summary>
    /// A hero without a save fails even for an amount of zero, since the test stops before his
    /// stock is asked.
    /// </summary>
    public override bool IsEnough() => DataManager.Save.Hero.TryGetHeroSave(Hero, out var hero) && hero.IsEnough(Value);
}

partial class ConstructionFragmentData
{
    public ConstructionEntity? Entity => IsRandom ? null : DataManager.Base.Map.Data.Construction[Construction];
    /// <summary>
    /// A random fragment is tied to no construction that could be looked up, so callers must expect
    /// null.
    /// </summary>
    public ConstructionFragmentData? Save => IsRandom ? null : DataManager.Save.ConstructionFragment.GetFragment(Construction);

    /// <summary>
    /// Null counts as enough: a random fragment passes with whatever Value it has.
    /// </summary>
    public override bool IsEnough() => Save?.IsEnough(Value) ?? true;
}

partial class SkillFragmentData
{
    /// <summary>
    /// Having exactly the amount suffices: ten fragments pay a price of ten.
    /// </summary>
    public override bool IsEnough() => Value <= DataManager.Save.SkillFragment.GetSkillFragment(Id);

    public void Consume(Location location, string source)
    {
        DataManager.Save.SkillFragment.Consume(location, source, this);
        DataManager.Save.SkillFragment.Save();
    }
}

partial class SkinHeroData
{
    public SkinHeroItemSave? Save => DataManager.Save.SkinHero.ListSkinHeros.GetValueOrDefault(HeroId);

    /// <summary>
    /// A hero without an entry gives null, which the comparison with true turns into not owned.
    /// </summary>
    public override bool IsOwned() => Save?.ListSkinOwned.Contains(SkinId) == true;
}

partial class FrameAvatarData
{
    public SettingSave Save => DataManager.Save.Setting;

    public override bool IsOwned() => Save.IsUnlockedFrame(FrameIndex);
}

partial class MoonPriestessSlotData
{
    public MoonPriestessCollectionSave Collection => DataManager.Save.MoonPriestessCollection;
    public MoonPriestessSlotItemSave SlotSave => Collection.Slot[Id];
    public MoonPriestessSlotData Save => SlotSave.Data;

    public override bool IsEnough() => Save.IsEnough(Value);
    public void Consume(Location location, string source) => Collection.Subtract(Location.None, null, this);
    public void Increase(Location location, string source) => Collection.Increase(this);
}

partial class GearData
{
    /// <summary>The hero wears this very piece.</summary>
    public bool Equipped(int heroId) => DataManager.Save.HeroGear.HeroGear.TryGetValue(heroId, out var slots) && slots.Values.Any(slot => slot.GetGear()?.Index == Index);
    public bool Equipped() => GetHeroEquip(out _);

    /// <summary>
    /// Asks the heroes in the order of the keys and takes the first whose slots hold a piece with
    /// this Index. If none does, heroId is -1 and the result false, so -1 must not be the id of a
    /// real hero.
    /// </summary>
    public bool GetHeroEquip(out int heroId)
    {
        heroId = DataManager.Save.HeroGear.HeroGear.Keys.Where(Equipped).DefaultIfEmpty(-1).First();
        return heroId != -1;
    }
}

partial class MaterialMinuteData
{
    /// <summary>What the village makes of the good in a minute. The buildings tell, once they stand.</summary>
    public static RunStatic<Func<MaterialMinuteData, double, bool, double>?> Production { get; } = new();

    /// <summary>None while no village stands.</summary>
    public double? PerMinute(double valueMul, bool max) => Production.Value?.Invoke(this, valueMul, max);
}
