/*
 * Hands rewards of fragments and gear to the saves and hero collectors that keep them. Where a
 * reward leaves open which hero or building it means, the draw comes first, and the answer lists
 * what was drawn instead of the reward as given. Kinds that exist only to be drawn pass each
 * result on to the object of the plain kind, so that storing is done in one place. Heroes and
 * buildings of the side village are drawn only from rows whose condition holds at that moment.
 */
namespace Brindlemoor.Game;

/// <summary>Fragments of heroes of the main village.</summary>
public sealed class SOLootSaveHeroFragment : SOLootSaveBase<HeroFragmentData>
{
    Event<EventLootData> _evtLoot = null!;

    /// <summary>
    /// Having an event here makes the base class raise it with the list that LootSuccess returns,
    /// after the fragments are collected.
    /// </summary>
    protected override Event<EventLootData> EvtLoot => _evtLoot;

    protected override List<LootData> LootSuccess(HeroFragmentData data, Location location, string source)
    {
        var fragments = data.IsRandom ? data.ToHeroFragment().Merge() : [data];
        foreach (var fragment in fragments)
        {
            var hero = DataManager.Save.HeroNormal.Dictionary[fragment.Hero];
            // Asked before Collect, so that it sees the hero as he was before these fragments. One
            // who is already collected, or whose Craft isn't 0, isn't marked as awaited.
            if (hero is { IsCollected: false, Entity.Craft: 0 })
            {
                // Until somebody presents him.
                hero.SetAwaited(true);
                hero.CameFrom = location;
            }
            SOCollectHero.Instance!.Collect(fragment.Hero, (int)fragment.Value, location, source);
        }
        return fragments.ToLootData();
    }
}

/// <summary>Fragments of heroes of the side village.</summary>
public sealed class SOLootSaveAutoHeroFragment : SOLootSaveBase<AutoHeroFragmentData>
{
    SOCollectHeroUniverse _collectHeroUniverse = null!;
    SOConditionGacha _soConditionGacha = null!;
    SOHero _soHero = null!;
    List<HeroGachaAutomateEntity> _heroGachaConfig = [];

    public override void Init()
    {
        base.Init();
        // Read once per Init, under the number of the live event times 100: event 3 asks for 300.
        // Without rows the list stays empty and there are no candidates.
        _heroGachaConfig = DataManager.Base.Hero.GetAutomateHeroGacha((int)DataManager.Live.Local.Event * 100) ?? [];
    }

    protected override List<LootData> LootSuccess(AutoHeroFragmentData data, Location location, string source)
    {
        var fragments = data.IsRandom ? data.ToHeroFragment(Candidates()).Merge() : [data];
        foreach (var fragment in fragments)
        {
            _collectHeroUniverse.CollectUniverse(fragment.Hero, (int)fragment.Value, location, source);
            // Runs once for each merged fragment and takes its value as it is, while the collector
            // above gets it cut to a whole number.
            Goals.Done(RequireType.Loot, fragment, fragment.Value);
        }
        return fragments.ToLootData();
    }

    /// <summary>
    /// Built anew for each draw. A rarity gets a key only once one of its rows passes, so one
    /// without candidates is missing, not empty.
    /// </summary>
    OrderedDictionary<Rarity, List<HeroGachaAutomateEntity>> Candidates()
    {
        var candidates = new OrderedDictionary<Rarity, List<HeroGachaAutomateEntity>>();
        foreach (var row in _heroGachaConfig)
            if (_soConditionGacha.CheckCondition(row.ConditionRequire) && _soHero.Get(row.IdHero)?.HeroEntity is { } hero) candidates.ListOf(hero.Rarity).Add(row);
        return candidates;
    }
}

/// <summary>Fragments of buildings of the side village.</summary>
public sealed class SOLootSaveConstructionFragment : SOLootSaveBase<ConstructionFragmentData>
{
    SOConditionGacha _soConditionGacha = null!;

    protected override List<LootData> LootSuccess(ConstructionFragmentData data, Location location, string source)
    {
        var fragments = data.IsRandom ? data.Gacha(Candidates()).Merge() : [data];
        DataManager.Save.ConstructionFragment.Increase(location, source, fragments);
        return fragments.ToLootData();
    }

    /// <summary>
    /// OfType drops buildings without an Automate row, so the condition is never asked of null.
    /// </summary>
    List<AutomateConstructionEntity> Candidates() =>
        [.. DataManager.Base.Map.DataUniverse.Construction.Values.Select(row => row.Automate).OfType<AutomateConstructionEntity>()
            .Where(row => _soConditionGacha.CheckCondition(row.ConditionRequire))];
}

/// <summary>Fragments of skills of the side village.</summary>
public sealed class SOLootSaveSkillFragment : SOLootSaveStock<SkillFragmentData>
{
    protected override void Keep(SkillFragmentData data, Location location, string source) => DataManager.Save.SkillFragment.Collect(location, source, data);
}

/// <summary>Fragments of skills that are drawn.</summary>
public sealed class SOLootSaveRandomSkillFragment : SOLootSaveBase<RandomSkillFragmentData>
{
    SOLootSaveSkillFragment _soLootSaveSkillFragment = null!;

    /// <summary>
    /// Each goes through the public Loot of the skill kind, which answers the fragment itself, so
    /// two merged fragments come back as a list of two.
    /// </summary>
    protected override List<LootData> LootSuccess(RandomSkillFragmentData data, Location location, string source) =>
        Each(_soLootSaveSkillFragment, data.ToSkillFragmentData().Merge(), location, source);
}

/// <summary>Gear.</summary>
public sealed class SOLootSaveGear : SOLootSaveStock<GearData>
{
    protected override void Keep(GearData data, Location location, string source) => DataManager.Save.Gear.CollectGear(location, source, data);
}

/// <summary>Gear that is drawn.</summary>
public sealed class SOLootSaveGearRandom : SOLootSaveBase<GearRandomData>
{
    SOLootSaveGear _lootSaveGear = null!;

    /// <summary>
    /// Nothing is merged here: each piece drawn is stored and answered by itself.
    /// </summary>
    protected override List<LootData> LootSuccess(GearRandomData data, Location location, string source) =>
        Each(_lootSaveGear, data.ToGearData(), location, source);
}
