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

    /// <summary>In each place the best that fits, by rarity and then by tier. What he wears stays unless something better lies in the bag.</summary>
    public void PutOnBest(Hero hero)
    {
        foreach (var best in FindBetter(hero)) Worn.GetGearSlotSave(IdOf(hero), SlotOf(best)).EquipGear(best.Index);
        Tell(hero);
    }

    /// <summary>What each of a team would rather wear, of all that none of them needs: what lies in the bag, and what others have on who stay at home.</summary>
    public static Dictionary<int, List<GearData>> FindUnused(List<int> team)
    {
        var (kinds, found) = (DataManager.Base.Gear.Gear, new Dictionary<int, List<GearData>>());
        var worn = team.SelectMany(Worn.GetHeroGear).Where(static gear => gear.Id != -1).Select(static gear => gear.Index).ToHashSet();
        var lent = Worn.AllGearEquipped.ToHashSet();
        // Of equals the one that lies in the bag: nobody undresses for nothing.
        var free = DataManager.Save.Gear.GearCollect.Values.Where(gear => kinds.ContainsKey(gear.Id) && !worn.Contains(gear.Index)).OrderBy(gear => lent.Contains(gear.Index)).ToList();
        if (free.Count == 0) return found;
        foreach (var hero in team.Select(Hero.Own).Where(UIHeroGear.IsOpenFor))
            foreach (var slot in Enum.GetValues<GearSlot>())
            {
                var now = On(hero, slot);
                if (free.Where(gear => kinds[gear.Id] is var kind && kind.Role == hero.HeroBattleEntity!.Role && kind.Slot == slot).MaxBy(WorthOf) is not { } best || !IsBetter(best, now)) continue;
                free.Remove(best);
                // The next one may still want it.
                if (now is not null) free.Add(now);
                if (!found.TryGetValue(IdOf(hero), out var better)) found.Add(IdOf(hero), better = []);
                better.Add(best);
            }
        return found;
    }

    /// <summary>For whom something better lies in the bag: those who fight, and others only while no gear at all would help these.</summary>
    public static List<Hero> FindBare()
    {
        var (heroes, isTeamBare) = (Assets.Get<SOHero>(), FindUnused(Battle.LineupGear.Sent).Count > 0);
        return [.. heroes.CollectedHeroes.Select(heroes.Get).OfType<Hero>().Where(hero => (!isTeamBare || HeroQuestions.Fights(hero)) && UIHeroGear.IsOpenFor(hero) && HasBetter(hero))];
    }

    /// <summary>What a hero wears once he has put these on.</summary>
    public static List<GearData> With(int hero, List<GearData> better) => [.. Worn.GetHeroGear(hero).Where(worn => worn.Id != -1 && !better.Exists(gear => SlotOf(gear) == SlotOf(worn))), .. better];

    /// <summary>Who stays at home and wears some of it now.</summary>
    public static List<int> LendersOf(Dictionary<int, List<GearData>> found) => [.. found.Values.SelectMany(static gears => gears.Select(WearerOf)).OfType<int>().Distinct().Where(who => !DataManager.Save.BattleLocation.IsSelectHero(who))];

    /// <summary>They put all of that on.</summary>
    /// <returns>Who lends some of it.</returns>
    public List<int> Dress(List<int> team) => [.. FindUnused(team).SelectMany(one => Borrow(Hero.Own(one.Key), one.Value)).Except(team).Distinct()];

    /// <summary>The best pieces that there are for a role in each place, then the second best, for so many heroes.</summary>
    public static List<GearData>[] FindBestSets(HeroBattleRole role, int heroes)
    {
        var kinds = DataManager.Base.Gear.Gear;
        var places = DataManager.Save.Gear.GearCollect.Values.Where(gear => kinds.TryGetValue(gear.Id, out var kind) && kind.Role == role).GroupBy(SlotOf).Select(static slot => slot.OrderByDescending(WorthOf).ToArray()).ToArray();
        return [.. Enumerable.Range(0, heroes).Select(number => places.Where(slot => slot.Length > number).Select(slot => slot[number]).ToList())];
    }

    /// <summary>He takes over what others wear.</summary>
    /// <returns>Who lends it.</returns>
    public List<int> Borrow(Hero hero, List<GearData> gears)
    {
        List<int> lenders = [.. gears.Select(WearerOf).OfType<int>().Distinct()];
        foreach (var gear in gears)
        {
            if (WearerOf(gear) is { } lender) Worn.GetGearSlotSave(lender, SlotOf(gear)).UnEquipGear();
            Worn.GetGearSlotSave(IdOf(hero), SlotOf(gear)).EquipGear(gear.Index);
        }
        foreach (var lender in lenders) _evtChangeEquipGearHero.Raise(lender);
        Tell(hero);
        return lenders;
    }

    /// <summary>The best of the bag for each place where it beats what he wears.</summary>
    public static List<GearData> FindBetter(Hero hero) => [.. Spare(hero).DistinctBy(SlotOf).Where(best => IsBetter(best, On(hero, SlotOf(best))))];

    /// <summary>Something better than what he wears lies in the bag. Red dots ask, so it allocates nothing.</summary>
    public static bool HasBetter(Hero hero)
    {
        var (role, kinds) = (hero.HeroBattleEntity!.Role, DataManager.Base.Gear.Gear);
        // The bag may hold thousands: what he wears is looked up once.
        var (weapon, armor, hand, accessory) = (On(hero, GearSlot.Weapon), On(hero, GearSlot.Armor), On(hero, GearSlot.Hand), On(hero, GearSlot.Accessory));
        foreach (var gear in DataManager.Save.Gear.GearCollect.Values)
            if (kinds.TryGetValue(gear.Id, out var kind) && kind.Role == role && IsBetter(gear, kind.Slot switch { GearSlot.Weapon => weapon, GearSlot.Armor => armor, GearSlot.Hand => hand, _ => accessory }) && !IsWorn(gear)) return true;
        return false;
    }

    public static bool IsBetter(GearData gear, GearData? now) => now is null || WorthOf(gear).CompareTo(WorthOf(now)) > 0;

    static (GearRarity, int) WorthOf(GearData gear) => (gear.Rarity, gear.Tier);

    static bool IsWorn(GearData gear) => WearerOf(gear) is not null;

    public static GearSlot SlotOf(GearData gear) => DataManager.Base.Gear.GetGear(gear.Id).Slot;

    static int IdOf(Hero hero) => hero.HeroBattleEntity!.HeroId;
    void Tell(Hero hero) => _evtChangeEquipGearHero.Raise(IdOf(hero));
}
