namespace Brindlemoor.Game;

/// <summary>
/// A hero of the running scene: who it is, how far it is, what it wears, and what all that does for the village. One without
/// a row stands for "nobody" and changes nothing.
/// </summary>
public sealed class Hero
{
    // The levels at which the passive skill changes.
    readonly List<int> _levelPassiveSkill = [];
    // Of the outfits, those that help the village.
    readonly OrderedDictionary<int, SkinHeroEntity> _skinsHeroEntity = [];
    // The save's own list: an outfit counts from the moment it is unlocked.
    readonly List<int> _listSkinOwned = [];

    public Hero() => HeroData = new HeroData();

    /// <summary>One of the villages' own, wherever the player is: in a side village the scene's heroes are others.</summary>
    public static Hero Own(int id) => new(DataManager.Base.Hero.Data[RemoteEventType.None][id], DataManager.Save.HeroNormal.Dictionary[id]);

    public Hero(HeroEntity entity, HeroSave save)
    {
        HeroEntity = entity;
        HeroBattleEntity = DataManager.Base.HeroBattle.Dictionary.GetValueOrDefault(entity.Id);
        HeroSave = save;
        save.SetEntity(entity);
        HeroData = new HeroData(entity, save);
        if (DataManager.Base.SkinHero.SkinHaveBonusProductDictionary.TryGetValue(entity.Id, out var outfits)) _skinsHeroEntity = outfits;
        if (DataManager.Save.SkinHero.GetListSkinHero(entity.Id, out var skins)) _listSkinOwned = skins.ListSkinOwned;
        InitLevelPassiveSkill();
    }

    public HeroData HeroData { get; }
    /// <summary>None for nobody.</summary>
    public HeroEntity? HeroEntity { get; }
    public HeroSave? HeroSave { get; }
    /// <summary>None for heroes who don't fight.</summary>
    public HeroBattleEntity? HeroBattleEntity { get; }
    /// <summary>The same for screens, which tell nothing of fights before there are any.</summary>
    public HeroBattleEntity? Fighter => Features.IsBuilt(Feature.Campaign) ? HeroBattleEntity : null;
    public HeroGearCollectionSave HeroGearCollectionSave => DataManager.Save.HeroGear;

    bool IsThere => HeroSave is { IsUnlocked: true, IsCollected: true };

    /// <summary>What the hero does for a stat, in percent: 100 changes nothing.</summary>
    public double GetStatHero(StatType type) => ClampStatValue(HeroData.GetValue(type, true) + GetStatMulValue(type), type);

    /// <summary>What outfits and gear add to that.</summary>
    public double GetStatMulValue(StatType type)
    {
        if (!IsThere || DataManager.Live.Local.Mode != GameMode.Normal) return 0;
        var (sum, factor) = (0.0, SOSkinHeroBonus.Instance?.ProductFactor ?? 1);
        foreach (var (id, skin) in _skinsHeroEntity)
            if (skin.BonusProduct is { } bonus && bonus.Type == type && _listSkinOwned.Contains(id)) sum += SetStatValue(bonus) * factor;
        return sum + GetBonusProductGear(type);
    }

    public double GetBonusProductGear(StatType type) =>
        DataManager.Live.Local.Mode == GameMode.Universe || HeroEntity is null ? 0 : HeroGearCollectionSave.GetBonusProduct(HeroEntity.Id, type);

    /// <summary>What a bonus adds to a stat that counts in percent.</summary>
    public static double SetStatValue(StatData data) => data.Calculate switch
    {
        Calculate.Percent => data.Value,
        Calculate.Multiply => data.Value * 100,
        _ => 0,
    };

    /// <summary>Stokers and healers save much, but never everything.</summary>
    public double ClampStatValue(double value, StatType type) =>
        value < 1 && HeroEntity?.Job is Job.Furnace or Job.Doctor && type is StatType.TimeWork or StatType.ReduceCost ? 1 : value;

    public bool IsStarUpgradable() =>
        !HeroSave!.IsReachedStarCapacity && GetStarUpMatsReq().IsEnough() && HeroSave.IsEnough(StarUpEntity.FragmentRequirement);

    /// <summary>Whether the player could pay the next level. Whether there is one, the screens ask themselves.</summary>
    public bool IsLevelUpgradable()
    {
        if (DataManager.Base.Hero.IsAutoHero() && !HeroSave!.IsEnough(LevelEntity(HeroSave.Level).AutoHeroFragmentRequirement)) return false;
        return GetLevelUpMatsReq().IsEnough();
    }

    public List<MaterialData> GetLevelUpMatsReq() => GetLevelUpMatsReq(HeroSave!.Level);
    public List<MaterialData> GetLevelUpMatsReq(int level) => IsTaught(level) ? LevelEntity(level).TaughtRequirement : LevelEntity(level).MaterialRequirement;

    /// <summary>Who comes late learns from the team what all of them know already: until then his levels take less elixir. Nobody who fights gets them so.</summary>
    public bool IsTaught(int level) => HeroEntity!.Type == RemoteEventType.None && Fighter is not null && level < DataManager.Save.BattleLocation.LevelOfAll;
    public List<MaterialData> GetStarUpMatsReq() => StarUpEntity.MaterialRequirement;

    /// <summary>What the next star costs.</summary>
    internal StarUpEntity StarUpEntity => StarEntity(HeroSave!.Star);

    /// <summary>What his next stars cost together.</summary>
    internal (List<MaterialData> Goods, double Pieces) PriceOfStars(int stars)
    {
        var prices = Enumerable.Range(HeroSave!.Star, stars).Select(StarEntity).ToArray();
        return ([.. prices.SelectMany(static star => star.MaterialRequirement).GroupBy(static good => good.Type)
            .Select(static good => new MaterialData { Type = good.Key, Value = good.Sum(static one => one.Value) })],
            prices.Sum(static star => (double)star.FragmentRequirement));
    }

    /// <summary>How many levels the player could give him now, one after the other.</summary>
    /// <param name="share">Of all that there is for them.</param>
    public int CountLevelsWithinReach(double share = 1)
    {
        var (level, left) = (HeroSave!.Level, GetLevelUpMatsReq()[0].Save.Value * share);
        for (; level < HeroSave.LevelCapacity(0) - 1 && GetLevelUpMatsReq(level)[0].Value is var price && price <= left; level++) left -= price;
        return level - HeroSave.Level;
    }

    internal StarUpEntity StarEntity(int star) => DataManager.Base.StarUp.Dictionary[HeroEntity!.Type][HeroEntity.Rarity][star];

    public int GetLevelPassiveSkill(int index) => _levelPassiveSkill[index];

    /// <summary>The step of the passive skill that a level has reached; -1 is the hero's own level.</summary>
    public int GetCurrentIndexPassiveSkill(int level = -1)
    {
        if (level == -1) level = HeroSave!.Level;
        return Math.Max(_levelPassiveSkill.FindLastIndex(step => step <= level), 0);
    }

    public int GetNextIndexPassiveSkill(int index) => Math.Min(index + 1, _levelPassiveSkill.Count - 1);

    void InitLevelPassiveSkill()
    {
        var known = -1.0;
        var levels = HeroData.LevelUpEntities;
        for (var level = 0; level < levels.Count; level++)
        {
            if (!levels[level].Bonuses.TryGetValue(HeroEntity!.PassiveSkill.Type, out var bonus) || bonus.Value == known) continue;
            known = bonus.Value;
            _levelPassiveSkill.Add(level);
        }
    }

    LevelUpEntity LevelEntity(int level) => HeroData.LevelUpEntities[level];
}
