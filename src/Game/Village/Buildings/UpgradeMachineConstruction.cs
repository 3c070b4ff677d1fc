namespace Brindlemoor.Game;

/// <summary>
/// Raises the machines of a building, level by level. The screen takes the price before, and writes the save when the player
/// lets go of the button.
/// </summary>
public sealed class UpgradeMachineConstructionManage : MonoEngine<BaseConstruction>
{
    /// <summary>Whoever holds the button sees no more effects than one in so many seconds.</summary>
    const float EffectSeconds = 0.15f;

    SOGardenStat _soGardenStat = null!;
    Event<UpgradeMachineData> _evtUpgradeMachineConstruction = null!;
    internal Template? _effUpgradeMachine;
    /// <summary>For levels that end a run of several.</summary>
    internal Template? _effLandmark;
    /// <summary>What hops for joy.</summary>
    internal SceneObject? _body;
    internal string _sound = "Upgrade", _soundLandmark = "LevelUp";
    readonly InvokeKey _pause = new();
    BaseConstruction _construction = null!;

    public BaseConstruction Main => _construction;

    public override void Init(BaseConstruction data) => _construction = data;

    public override void Exit()
    {
        base.Exit();
        _pause.UnRegister();
    }

    /// <summary>The next level costs such a good, and there isn't enough of it for so many.</summary>
    public bool Lacks(int index, MaterialType good, double times = 1)
    {
        var (levels, level) = (_construction.Entity.Machine[index], _construction.Save.Machines[index]);
        return level < levels.Count && levels[level].Loot.Data is MaterialData { Type: var type } && type == good && GetConsume(index)?.Data is MaterialData price
            && !price.Save.IsEnough(times * price.Value);
    }

    /// <summary>The price of a machine's next level; none at the highest.</summary>
    public LootData? GetConsume(int index) => GetConsume(index, _construction.Save.Machines[index]);

    /// <param name="level">The one before that which is to be paid.</param>
    public LootData? GetConsume(int index, int level)
    {
        var levels = _construction.Entity.Machine[index];
        if (level >= levels.Count) return null;
        var price = levels[level].Loot.Clone();
        if (DataManager.Live.Local.Mode == GameMode.Normal) price.Multiply(_soGardenStat.GetStatValue(StatType.CostUpgradeMachine) * DiscountOfTrade());
        // Nobody pays with a part of a pair of scissors.
        if (price.Value > 1) price.SetValue(Math.Round(price.Value));
        return price;
    }

    /// <summary>Gains a level, unless the machine has them all.</summary>
    public void Upgrade(int index)
    {
        var save = _construction.Save;
        var level = save.Machines[index];
        if (level >= _construction.Entity.Machine[index].Count) return;
        save.UpgradeMachine(index);
        _construction.Bonus(_construction.Entity.Machine[index][level].Bonus);
        _construction.Data.UpgradeMachine(index, level);
        _evtUpgradeMachineConstruction.Raise(new UpgradeMachineData { Construction = save.Id, Machine = index, Level = level + 1 });
        var reached = _construction.Entity.Machine[index][level];
        var isLandmark = reached.Bonus.Count > 0 || reached.Progress > 1 && reached.Fill == reached.Progress - 1;
        ShowEffect(isLandmark);
        if (ResourceManager.Instance.LoadSound(isLandmark ? _soundLandmark : _sound) is { } sound) Audio.Shared.Effects.PlayOnce(sound);
    }

    /// <summary>Heroes of the garden help one trade each.</summary>
    double DiscountOfTrade() => _construction.Data.Hero.HeroEntity?.Job switch
    {
        Job.Miner => _soGardenStat.GetStatValue(StatType.ReduceCostUpgradeMachineMiner),
        Job.Hunter => _soGardenStat.GetStatValue(StatType.ReduceCostUpgradeMachineHunter),
        Job.Farmer => _soGardenStat.GetStatValue(StatType.ReduceCostUpgradeMachineFarm),
        _ => 1,
    };

    void ShowEffect(bool isLandmark)
    {
        if (isLandmark && _effLandmark is not null) Pool.Shared.Spawn(_effLandmark, Object);
        if (_effUpgradeMachine is null || _pause.IsRunning) return;
        Pool.Shared.Spawn(_effUpgradeMachine, Object);
        Effects.Hop(_body);
        _pause.Register(static () => { }, EffectSeconds);
    }
}
