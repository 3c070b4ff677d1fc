namespace Brindlemoor.Game;

/// <summary>What heroes' outfits do for the village and in fights. A friend in the garden makes more of all of them.</summary>
public sealed class SOSkinHeroBonus : SOEntity
{
    static readonly RunStatic<SOSkinHeroBonus?> Current = new();

    readonly List<SkinHeroEntity> _skinHeroProductEntities = [];
    SOGardenStat _soGardenStat = null!;

    /// <summary>For those who know no scene; none between scenes.</summary>
    public static SOSkinHeroBonus? Instance => Current.Value;

    float Garden => _soGardenStat.GetStatValue(StatType.ProfitSkin).ToFloat();

    /// <summary>How many times an outfit's help counts in the village. Buildings ask for it all the time.</summary>
    public double ProductFactor => DataManager.Live.Local.Mode == GameMode.Normal ? Garden : 1;

    static SkinHeroTable Table => DataManager.Base.SkinHero;

    public override void Init()
    {
        base.Init();
        Current.Value = this;
        CollectOwned();
    }

    public override void Enter()
    {
        base.Enter();
        Hear(EventID.UnlockNewSkin, UnlockNewSkin);
    }

    public override void Exit()
    {
        Current.Value = null;
        base.Exit();
    }

    public void UnlockNewSkin() => CollectOwned();

    public bool GetSkinBonusBattle(int heroId, int skinId, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out SkinHeroEntity? skin)
    {
        skin = Table.SkinHaveBonusBattleDictionary.GetValueOrDefault(heroId)?.GetValueOrDefault(skinId);
        return skin is not null;
    }

    public StatData ApplySkinBonusProduct(StatData bonus)
    {
        if (DataManager.Live.Local.Mode != GameMode.Normal) return bonus;
        var scaled = bonus.Clone();
        scaled.Value *= ProductFactor;
        return scaled;
    }

    public StatBattleData ApplySkinBonusBattle(StatBattleData bonus) => new() { StatType = bonus.StatType, Value = bonus.Value * Garden };
    public StatModifier ApplyStatModifierBonus(StatModifier modifier) => ApplyStatModifierBonus(modifier, Garden);
    public StatModifier ApplyStatModifierBonus(StatModifier modifier, float factor) => new(modifier.Value * factor, modifier.Type, modifier.Order, modifier.Source);

    /// <summary>The bonuses of one kind that the player's outfits of a hero have, as the hero's page shows them.</summary>
    public List<StatData> GetOwnerSkinBonusProduct(int heroId, StatType type)
    {
        var bonuses = new List<StatData>();
        foreach (var skin in _skinHeroProductEntities)
        {
            if (skin.HeroId != heroId || skin.BonusProduct!.Type != type) continue;
            bonuses.Add(ApplySkinBonusProduct(skin.BonusProduct));
        }
        return bonuses;
    }

    public StatModifier? AddBonusSkinHeroStat(string statName, int heroId, int skinId) =>
        skinId != 0 && GetSkinBonusBattle(heroId, skinId, out var skin) && skin.BonusBattle!.StatType == statName ? skin.StatModifier : null;

    void CollectOwned()
    {
        _skinHeroProductEntities.Clear();
        foreach (var (heroId, skins) in Table.SkinHaveBonusProductDictionary)
        {
            if (!DataManager.Save.SkinHero.GetListSkinHero(heroId, out var owned)) continue;
            foreach (var id in owned.ListSkinOwned)
                if (skins.TryGetValue(id, out var skin)) _skinHeroProductEntities.Add(skin);
        }
    }
}
