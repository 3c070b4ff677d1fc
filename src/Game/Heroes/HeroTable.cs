namespace Brindlemoor.Game;

/// <summary>A hero: who it is and what it is good for.</summary>
public sealed class HeroEntity
{
    public int Id { get; }
    /// <summary>The stat that the hero improves in the village.</summary>
    public StatData Skill { get; }
    public StatData PassiveSkill { get; }
    /// <summary>The level from which the passive skill counts.</summary>
    public int RequirePassive { get; }
    public Rarity Rarity { get; }
    public Job Job { get; }
    public Color Color { get; }
    public int StartStar { get; }
    /// <summary>The theme of the hero's side village; none for the main village.</summary>
    public RemoteEventType Type { get; }
    /// <summary>The map on which the hero can be met.</summary>
    public int MapUnlock { get; }
    public int MaxStar { get; }
    public int MaxLevel { get; }
    /// <summary>Fragments that the hero is made of; 0 for a hero who joins at the first one.</summary>
    public int Craft { get; }

    public HeroEntity(DB_Hero row)
    {
        Id = row.HeroId;
        Skill = new(row.Skill);
        PassiveSkill = new(row.PassiveSkill);
        RequirePassive = row.RequirePassive;
        Job = Read.Member<Job>(row.Job);
        Color = new(row.Color.X, row.Color.Y, row.Color.Z);
        StartStar = row.StartStar;
        MapUnlock = row.MapUnlock;
        Craft = row.Craft;
        Type = Read.Member<RemoteEventType>(row.Event);
        Rarity = Read.Member<Rarity>(row.Rarity);
        MaxStar = DataManager.Base.StarUp.CountStars(Type, Rarity) - 1;
        MaxLevel = DataManager.Base.LevelUp.GetEntity(Type, Rarity, Id).Count - 1;
    }
}

/// <summary>How likely a drawn fragment of a side village that works by itself is for a hero.</summary>
public sealed class HeroGachaAutomateEntity(DB_HeroGachaAutomate row)
{
    public int MapId { get; } = row.MapId;
    public int IdHero { get; } = row.IdHero;
    public float Gacha { get; } = row.Gacha;
    /// <summary>When the hero takes part in the draw; none for always.</summary>
    public RequireData? ConditionRequire { get; } = row.GachaCondition.RequireOrNone();
}

/// <summary>What a missing fragment costs in gems.</summary>
public sealed class AutomateHeroCostEntity(DB_AutomateHeroCost row)
{
    public LootType LootType { get; } = Read.Member<LootType>(row.LootType);
    /// <summary>For fragments of heroes: the hero's trade.</summary>
    public string Require { get; } = row.Require;
    public int Cost { get; } = row.Cost;
}

/// <summary>All heroes, those of the side villages under their theme.</summary>
public sealed class HeroTable : BaseDataBase
{
    readonly List<RemoteEventType> _isAutoHero = [];

    public OrderedDictionary<RemoteEventType, OrderedDictionary<int, HeroEntity>> Data { get; } = [];
    public OrderedDictionary<int, List<HeroGachaAutomateEntity>> DataGacha { get; } = [];
    public OrderedDictionary<LootType, List<AutomateHeroCostEntity>> DataCost { get; } = [];
    /// <summary>Every stat that some hero improves.</summary>
    public List<StatType> Bonus { get; } = [];

    public override void InitDatabase()
    {
        DB_Hero.ForEachEntity(row => AddEntity(new(row)));
        DB_AutomateHeroCost.ForEachEntity(row => AddEntityCost(new(row)));
        DB_HeroGachaAutomate.ForEachEntity(row => AddEntityGacha(new(row)));
    }

    public void AddEntity(HeroEntity e)
    {
        if (!Data.TryGetValue(e.Type, out var heroes)) Data.Add(e.Type, heroes = []);
        heroes.Add(e.Id, e);
        AddBonus(e.Skill.Type);
    }

    public void AddBonus(StatType bonus)
    {
        if (!Bonus.Contains(bonus)) Bonus.Add(bonus);
    }

    public void AddEntityGacha(HeroGachaAutomateEntity e) => DataGacha.ListOf(e.MapId).Add(e);
    public void AddEntityCost(AutomateHeroCostEntity e) => DataCost.ListOf(e.LootType).Add(e);

    /// <summary>Gems for a fragment of a hero of that trade; 0 where it has no price.</summary>
    public int GetCost(LootType lootType, string require) =>
        lootType == LootType.AutoHeroFragment && DataCost.TryGetValue(lootType, out var costs)
            ? costs.Find(cost => cost.Require == require)?.Cost ?? 0
            : 0;

    /// <summary>Whether heroes level up with fragments where the player is.</summary>
    public bool IsAutoHero() => DataManager.Live.Local is { Mode: GameMode.Universe } local && IsAutoHero(local.Event);
    public bool IsAutoHero(RemoteEventType type) => _isAutoHero.Contains(type);
    public void AddAutoHero(RemoteEventType type) => _isAutoHero.Add(type);

    public List<HeroGachaAutomateEntity>? GetAutomateHeroGacha(int mapId) => DataGacha.GetValueOrDefault(mapId);
}
