namespace Brindlemoor.Game;

/// <summary>Knows which offers can be had now, and ends them when their time is over.</summary>
public sealed class SOPackageActive : SOEntity
{
    /// <summary>Who still sees the last second may tap.</summary>
    static readonly TimeSpan Grace = TimeSpan.FromSeconds(1);

    SOPackageOpen open = null!;
    Event _evtNextWeek = null!;
    Event<PackageType> evtOpenPackage = null!, evtBuyPackage = null!, _evtCancelPackage = null!;
    Event<PackageType> evtFinishPackage = null!, evtAddActivePackage = null!, evtRemoveActivePackage = null!, _evtBuyAllPackage = null!;
    readonly List<PackageType> _active = [], _finish = [];
    readonly Dictionary<PackageType, Calendar.Appointment> _ends = [];

    /// <summary>In the order in which they became so.</summary>
    public IReadOnlyList<PackageType> Active => _active;

    public override void Init()
    {
        base.Init();
        Clear();
        Collect();
        Hear(evtOpenPackage, Add);
        Hear(evtBuyPackage, OnBuy);
        Hear(_evtCancelPackage, Remove);
        // A new week fills up what was taken.
        Hear(_evtNextWeek, Collect);
    }

    /// <summary>What ended while nobody played makes room for the next.</summary>
    public override void Enter()
    {
        base.Enter();
        foreach (var type in _finish.ToArray()) End(type);
        _finish.Clear();
    }

    public override void Exit()
    {
        base.Exit();
        Clear();
    }

    void Clear()
    {
        foreach (var end in _ends.Values) end.Cancel();
        _ends.Clear();
        _active.Clear();
        _finish.Clear();
    }

    void Collect()
    {
        foreach (var (type, trigger) in open.Packs)
        {
            if (!trigger.Save.IsOpen || trigger.Save.IsCancel || trigger.Entity.Turn < 1) continue;
            if (trigger.Save.Time > TimeSpan.Zero) Add(type);
            else if (!trigger.Save.IsFinish) _finish.Add(type);
        }
    }

    /// <summary>One that opens again has a new end.</summary>
    void Add(PackageType type)
    {
        var save = open.Packs[type].Save;
        if (save.Time <= TimeSpan.Zero)
        {
            End(type);
            return;
        }
        if (_ends.Remove(type, out var former)) former.Cancel();
        _ends[type] = Calendar.AtMoment(save.LastTime + Grace, () => End(type));
        if (_active.Contains(type)) return;
        _active.Add(type);
        evtAddActivePackage.Raise(type);
    }

    void End(PackageType type)
    {
        open.Packs[type].Finish();
        Remove(type);
        evtFinishPackage.Raise(type);
    }

    void Remove(PackageType type)
    {
        if (_ends.Remove(type, out var end)) end.Cancel();
        if (_active.Remove(type)) evtRemoveActivePackage.Raise(type);
    }

    void OnBuy(PackageType type)
    {
        if (SOPackageBuy.Turn(type) > 0) return;
        Remove(type);
        _evtBuyAllPackage.Raise(type);
    }
}

/// <summary>Offers of one pool take turns: one at a time, and the next when it has ended.</summary>
public sealed class SOPackageActiveInPool : SOEntity
{
    SOPackageOpen _soPackageOpen = null!;
    Event<PackageType> _evtOpenPackage = null!, _evtCancelPackage = null!, _evtFinishPackage = null!, _evtBuyAllPackage = null!;

    public override void Init()
    {
        base.Init();
        Hear(_evtOpenPackage, CancelEarlier);
        Hear(_evtFinishPackage, OpenNext);
        Hear(_evtBuyAllPackage, OpenNext);
    }

    /// <summary>In the order of the table.</summary>
    List<SOPackageOpenCondition> PoolOf(PackageType type) =>
        _soPackageOpen.Packs[type].Entity.Pool is var pool and >= 0 ? [.. _soPackageOpen.Packs.Values.Where(trigger => trigger.Entity.Pool == pool).Reverse()] : [];

    void CancelEarlier(PackageType type)
    {
        foreach (var trigger in PoolOf(type).TakeWhile(trigger => trigger.Entity.Type != type))
        {
            if (trigger.Save.IsCancel) continue;
            trigger.Cancel();
            _evtCancelPackage.Raise(trigger.Entity.Type);
        }
    }

    /// <summary>Only the latest makes room: an old one that is given again, by a code or a letter, changes nothing.</summary>
    void OpenNext(PackageType type)
    {
        var later = PoolOf(type).SkipWhile(trigger => trigger.Entity.Type != type).Skip(1).ToArray();
        if (later.Length == 0 || later.Any(trigger => trigger.Save.IsOpen) || later.FirstOrDefault(trigger => trigger.Entity.Turn > 0) is not { } next) return;
        next.Exit();
        _soPackageOpen.Open(next.Entity.Type);
    }
}
