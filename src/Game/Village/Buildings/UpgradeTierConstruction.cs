namespace Brindlemoor.Game;

/// <summary>Raises a building to its next tier, and shows it as its tier is.</summary>
public sealed class UpgradeTierConstruction : ConstructionWork
{
    const int Many = 5;

    SOGardenStat _soGardenStat = null!;
    SOConstructionProgress _works = null!;
    Event<StatData> _evtChangeStatGarden = null!;
    Event<int> evtUpgradeConstruction = null!, evtUpgradeDoneConstruction = null!, _evtTimeUpgradeTierChange = null!;
    /// <summary>The looks by tier; the last one stays.</summary>
    internal Tier[] _tiers = [];
    int _shown = -1;

    /// <summary>The next step; none at the highest tier.</summary>
    public TierConstructionEntity? Entity => Save.Tier < Construction.Entity.Tier.Count ? Construction.Entity.Tier[Save.Tier] : null;
    public ConstructionFragmentData? FragmentRequire => Entity?.Fragment;
    public override IReadOnlyList<MaterialData> MaterialRequire => Entity?.Material ?? [];
    public TimeSpan TimeRequire { get; private set; }
    /// <summary>With the next step the building changes its look.</summary>
    public bool HasNewLook => Save.Tier + 1 < _tiers.Length;

    /// <summary>The building that has to come first stands, and everything the next step takes is there.</summary>
    public bool CanPay
    {
        get
        {
            if (Entity is not { } next || !UtilityHelper.IsBuild(next.Build)) return false;
            foreach (var material in next.Material)
                if (!material.IsEnough()) return false;
            return FragmentRequire is not { } fragment || fragment.IsEnough();
        }
    }

    /// <summary>The player can begin it now: a builder is free, and nobody pays for it with his next meal.</summary>
    public bool IsOffered => IsPossible && !MaterialRequire.Any(CanteenConstruction.IsMissed);

    /// <summary>It can be paid, and a builder is free.</summary>
    public bool IsPossible => !_works.IsMaxProgress && CanPay;

    /// <summary>The people soon walk on without it, and no task asks for it.</summary>
    public bool StaysBehind => DataManager.Save.MissionNormal.IsRoadNear && SOConstruction.Instance?.Asked != Construction;

    /// <summary>It costs many times what the same step did at the last building of its kind, and is meant to: one saves for it.</summary>
    public bool IsDream => MaterialRequire.Any(price => SOConstruction.Instance!.Get(Construction.Entity.Type).Where(other => other.Save.Tier > Save.Tier)
        .Max(other => other.Entity.Tier[Save.Tier].Material.Find(paid => paid.Type == price.Type)?.Value) * Many < price.Value);

    protected override bool IsUnderWay => Save.IsUpgrading;

    public override void Init(BaseConstruction data)
    {
        base.Init(data);
        UpdateTimeRequire();
        if (DataManager.Live.Local.Mode == GameMode.Normal) Hear(_evtChangeStatGarden, OnChangeStatGarden);
    }

    public override void Enter()
    {
        base.Enter();
        if (Save.IsUpgrading) Execute();
        if (!Save.Lock && Construction.Ui != null) Construction.Ui!.ShowLevel();
    }

    /// <summary>At the start, and when it has been built.</summary>
    public void Setup()
    {
        // Before it is built, too: nobody should be promised a finer house than the one he gets.
        Show(Save.Tier);
        if (Save.Lock) return;
        for (var i = 0; i < Construction.Positions.Count; i++) Construction.Positions[i].Set(Construction, i);
        if (_tiers.Length > 0) _tiers[_shown].Enable();
        if (Construction.Wall != null) Construction.Wall!.Enable();
    }

    public void Show() => ShowView("UIUpgradeConstruction");

    /// <summary>Begins the next step. The price has been paid.</summary>
    public void Upgrade()
    {
        if (TimeRequire <= TimeSpan.Zero)
        {
            evtUpgradeConstruction.Raise(Save.Id);
            UpgradeSuccess();
        }
        else
        {
            Save.Upgrade(TimeRequire.TotalSeconds);
            Execute();
        }
    }

    public void UpgradeSuccess()
    {
        var old = _shown;
        End();
        var step = Save.Tier;
        Save.DoneUpgrade();
        Construction.Data.UpgradeTier(step);
        UpdateTimeRequire();
        Show(Save.Tier);
        if (old >= 0 && old != _shown && _body is { } body && _tiers[old].actives[0] is { } gone) Effects.Replace(body, gone);
        if (_tiers.Length > 0) _tiers[_shown].Enable();
        foreach (var position in Construction.Positions) position.UpdateUI();
        evtUpgradeDoneConstruction.Raise(Save.Id);
        Construction.UpgradeTierSuccess();
    }

    protected override void Success() => UpgradeSuccess();

    void Execute()
    {
        Run(TimeRequire.TotalSeconds, evtUpgradeConstruction);
        Watch();
    }

    /// <summary>Shows one look and hides all others.</summary>
    void Show(int tier)
    {
        var target = Math.Min(_tiers.Length - 1, tier);
        if (target == _shown || target < 0) return;
        for (var i = 0; i < _tiers.Length; i++) _tiers[i].Show(i == target);
        _shown = target;
        if (Construction.Ui != null) Construction.Ui!.Place(_tiers[target].top);
    }

    /// <summary>Heroes of the garden shorten the work, also a step that is under way. It never gets longer.</summary>
    void OnChangeStatGarden(StatData stat)
    {
        if (stat.Type != StatType.TimeUpgradeTier) return;
        var old = TimeRequire;
        UpdateTimeRequire();
        var gained = (old - TimeRequire).TotalSeconds;
        if (gained <= 0 || !Save.IsInUpgrade) return;
        Save.ReduceTime(gained, false);
        if (Construction.Ui != null) Construction.Ui!.ShowProgress(TimeRequire.TotalSeconds);
    }

    void UpdateTimeRequire()
    {
        var old = TimeRequire;
        if (Entity is { } next) TimeRequire = next.Time * (DataManager.Live.Local.Mode == GameMode.Normal ? _soGardenStat.GetStatValue(StatType.TimeUpgradeTier) : 1);
        if (TimeRequire != old) _evtTimeUpgradeTierChange.Raise(Save.Id);
    }
}
