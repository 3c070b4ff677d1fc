namespace Brindlemoor.Game;

/// <summary>The two stats that a hero improves in the village, grown by level and stars.</summary>
public sealed class HeroData
{
    readonly HeroEntity? _entity;
    readonly HeroSave? _save;
    // As the hero's row has them.
    readonly Dictionary<StatType, StatData> _base = [];
    // As they are now.
    readonly Dictionary<StatType, StatData> _data = [];
    List<LevelUpEntity>? _levels;

    public HeroData() { }

    public HeroData(HeroEntity entity, HeroSave save)
    {
        (_entity, _save) = (entity, save);
        (HeroId, CurrentLevel) = (entity.Id, save.Level);
        _base.Add(entity.Skill.Type, entity.Skill);
        _base.Add(entity.PassiveSkill.Type, entity.PassiveSkill);
        UpdateStat();
    }

    /// <summary>-1 for nobody.</summary>
    public int HeroId { get; } = -1;
    public int CurrentLevel { get; internal set; }
    public int CurrentStar => _save?.Star ?? 0;
    /// <summary>Entry l is level l.</summary>
    public List<LevelUpEntity> LevelUpEntities => _levels ??= DataManager.Base.LevelUp.GetEntity(_entity!.Type, _entity.Rarity, _entity.Id);

    /// <summary>To be called after each level and star.</summary>
    public void UpdateStat()
    {
        foreach (var type in _base.Keys) UpdateStat(type);
    }

    public void UpdateStat(StatType type)
    {
        if (!Constant.HeroSpecialStats.Contains(type)) _data[type] = CalculateStat(type, CurrentLevel, CurrentStar);
    }

    /// <summary>The stat as it would be at any level and star. First the level counts, then the star on top of it.</summary>
    public StatData CalculateStat(StatType type, int level, int star)
    {
        var stat = _base[type].Clone();
        if (LevelUpEntities[level].Bonuses.TryGetValue(type, out var ofLevel)) stat.Apply(ofLevel);
        if (DataManager.Base.StarUp.GetEntity(_entity!.Type, _entity.Id) is not { Count: > 0 } stars) return stat;
        if (stars[Math.Min(star, stars.Count - 1)].Bonuses.TryGetValue(type, out var ofStar)) stat.Apply(ofStar);
        return stat;
    }

    /// <summary>The stat as it is now, or one that changes nothing where the hero doesn't help or isn't there yet.</summary>
    public StatData GetStat(StatType type, bool isCheckCollect) => Find(type, isCheckCollect) ?? new StatData(type, Constant.GetDefault(type));

    /// <summary>The same as a bare number, which buildings ask for all the time.</summary>
    public double GetValue(StatType type, bool isCheckCollect) => Find(type, isCheckCollect)?.Value ?? Constant.GetDefault(type);

    public StatData GetSkill(bool isCheckCollect) => GetStat(_entity!.Skill.Type, isCheckCollect);
    public StatData GetPassiveSkill(bool isCheckCollect) => GetStat(_entity!.PassiveSkill.Type, isCheckCollect);

    StatData? Find(StatType type, bool isCheckCollect) => isCheckCollect && _save?.IsCollected != true ? null : _data.GetValueOrDefault(type);
}
