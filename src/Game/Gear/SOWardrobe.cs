namespace Brindlemoor.Game;

/// <summary>Puts gear on heroes and takes it off, and tells those who show or fight with it.</summary>
public sealed class SOWardrobe : SOEntity
{
    Event<int> _evtChangeEquipGearHero = null!;

    static HeroGearCollectionSave Worn => DataManager.Save.HeroGear;

    /// <summary>What nobody wears and the hero could: alike pieces as one with their number, the rarest first and then place by place.</summary>
    public static List<GearData> Spare(Hero hero) => Spare(hero.HeroBattleEntity!.Role);

    public static List<GearData> Spare(HeroBattleRole role)
    {
        var worn = Worn.AllGearEquipped.ToHashSet();
        var alike = new Dictionary<(int, GearRarity, int), GearData>();
        foreach (var gear in DataManager.Save.Gear.GearCollect.Values)
        {
            if (!DataManager.Base.Gear.Gear.TryGetValue(gear.Id, out var kind) || kind.Role != role || worn.Contains(gear.Index)) continue;
            if (alike.TryGetValue((gear.Id, gear.Rarity, gear.Tier), out var first)) first.Value++;
            else alike.Add((gear.Id, gear.Rarity, gear.Tier), gear.Clone());
        }
        return [.. alike.Values.OrderByDescending(static gear => gear.Rarity).ThenBy(SlotOf).ThenByDescending(static gear => gear.Tier)];
    }

    /// <summary>Who wears a piece; none for what lies in the bag.</summary>
    public static int? WearerOf(GearData gear)
    {
        foreach (var (hero, slots) in Worn.HeroGear)
            foreach (var slot in slots.Values)
                if (slot.GearId == gear.Index) return hero;
        return null;
    }

    public static GearData? On(Hero hero, GearSlot slot) => Worn.GetGearSlotSave(IdOf(hero), slot).GetGear();

    public void PutOn(Hero hero, GearData gear)
    {
        Worn.GetGearSlotSave(IdOf(hero), SlotOf(gear)).EquipGear(gear.Index);
        Tell(hero);
    }

    public void TakeOff(Hero hero, params ReadOnlySpan<GearSlot> slots)
    {
        foreach (var slot in slots) Worn.GetGearSlotSave(IdOf(hero), slot).UnEquipGear();
        Tell(hero);
    }

    /// <summary>Everybody who fights, the strongest first.</summary>
    public void DressTeam()
    {
        foreach (var hero in Team().OrderByDescending(static hero => HeroRise.Power(hero.HeroSave!)).ToArray()) PutOnBest(hero);
    }

    /// <summary>In each place the best that fits, by rarity and then by tier. What he wears stays unless something better lies in the bag.</summary>
    public void PutOnBest(Hero hero)
    {
        foreach (var best in FindBetter(hero)) Worn.GetGearSlotSave(IdOf(hero), SlotOf(best)).EquipGear(best.Index);
        Tell(hero);
    }

    /// <summary>For whom something better lies in the bag: those who fight, and others only while no gear at all would help these.</summary>
    public static List<Hero> FindBare()
    {
        var bare = Wearers().Where(HasBetter).ToList();
        return bare.Exists(static hero => HeroQuestions.Fights(hero)) ? bare.FindAll(static hero => HeroQuestions.Fights(hero)) : bare;
    }

    /// <summary>Whom that in the bag fits with his next star, whoever fights first.</summary>
    public static Hero? FindNextWearer()
    {
        var heroes = Assets.Get<SOHero>();
        return heroes.CollectedHeroes.Select(heroes.Get).OfType<Hero>().Where(static hero => UIHeroGear.IsNextFor(hero) && HasBetter(hero)).MaxBy(static hero => HeroQuestions.Fights(hero));
    }

    /// <summary>Who can carry gear at all.</summary>
    public static IEnumerable<Hero> Wearers()
    {
        var heroes = Assets.Get<SOHero>();
        return heroes.CollectedHeroes.Select(heroes.Get).OfType<Hero>().Where(UIHeroGear.IsOpenFor);
    }

    static IEnumerable<Hero> Team() => Wearers().Where(static hero => HeroQuestions.Fights(hero));

    /// <summary>The best of the bag for each place where it beats what he wears.</summary>
    public static List<GearData> FindBetter(Hero hero) => FindBetter(hero, Spare(hero));

    /// <summary>Whoever stays at home leaves in the bag what somebody of the team could use.</summary>
    /// <param name="spare">What there is for him.</param>
    public static List<GearData> FindBetter(Hero hero, List<GearData> spare)
    {
        var first = Before(hero);
        return [.. spare.Where(gear => !first.Exists(other => IsBetterFor(other, gear))).DistinctBy(SlotOf).Where(best => IsBetterFor(hero, best))];
    }

    /// <summary>He would wear it if he were dressed now.</summary>
    public static bool IsFor(Hero hero, GearData gear) => IsBetterFor(hero, gear) && !Before(hero).Exists(other => IsBetterFor(other, gear));

    /// <summary>Whom of the team it would make stronger.</summary>
    public static List<Hero> WantedBy(GearData gear)
    {
        var role = DataManager.Base.Gear.GetGear(gear.Id).Role;
        return [.. Team().Where(hero => hero.HeroBattleEntity!.Role == role && IsBetterFor(hero, gear))];
    }

    static List<Hero> Before(Hero hero) => HeroQuestions.Fights(hero) ? [] : Team().Where(other => other.HeroBattleEntity!.Role == hero.HeroBattleEntity!.Role).ToList();
    static bool IsBetterFor(Hero hero, GearData gear) => IsBetter(gear, On(hero, SlotOf(gear)));

    /// <summary>Something better than what he wears lies in the bag. Red dots ask, so it allocates nothing.</summary>
    public static bool HasBetter(Hero hero)
    {
        var (role, kinds) = (hero.HeroBattleEntity!.Role, DataManager.Base.Gear.Gear);
        // The bag may hold thousands: what he wears is looked up once.
        var (weapon, armor, hand, accessory) = (On(hero, GearSlot.Weapon), On(hero, GearSlot.Armor), On(hero, GearSlot.Hand), On(hero, GearSlot.Accessory));
        foreach (var gear in DataManager.Save.Gear.GearCollect.Values)
            if (kinds.TryGetValue(gear.Id, out var kind) && kind.Role == role
                && IsBetter(gear, kind.Slot switch { GearSlot.Weapon => weapon, GearSlot.Armor => armor, GearSlot.Hand => hand, _ => accessory }) && !IsWorn(gear))
                    return true;
        return false;
    }

    public static bool IsBetter(GearData gear, GearData? now) => now is null || WorthOf(gear).CompareTo(WorthOf(now)) > 0;

    static (GearRarity, int) WorthOf(GearData gear) => (gear.Rarity, gear.Tier);

    static bool IsWorn(GearData gear) => WearerOf(gear) is not null;

    public static GearSlot SlotOf(GearData gear) => DataManager.Base.Gear.GetGear(gear.Id).Slot;

    static int IdOf(Hero hero) => hero.HeroBattleEntity!.HeroId;
    void Tell(Hero hero) => _evtChangeEquipGearHero.Raise(IdOf(hero));
}
