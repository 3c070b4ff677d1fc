/*
 * Turns the level reached in battle into elixir that gathers with time and is paid out as loot.
 * SOIdleSpeed works out the yield per minute and writes it to _idleSpeed, which the other entities
 * only read. SOIdleCacheProduct regularly turns elapsed time into elixir in the IdleElixir save,
 * and SOIdleClaim pays out from that save. SOIdleClaimAds leaves the jar alone: its reward comes
 * from the speed and has a waiting time of its own.
 */
namespace Brindlemoor.Game;

/// <summary>The jar below the lamp: elixir drips into it day and night, the faster the farther the heroes have come.</summary>
public sealed class SOIdleManager : SOManager
{
    /// <summary>What villages list for it.</summary>
    internal static SOEntity Compose() => SceneList.Of<SOIdleManager>(
        SceneList.Of<SOIdleSpeed>(), SceneList.Of<SOIdleMaxSpeed>(), SceneList.Of<SOIdleCacheProduct>(), SceneList.Of<SOIdleClaim>(), SceneList.Of<SOIdleClaimAds>());
}

/// <summary>How much comes in a minute, now and after the next fight won.</summary>
public sealed class SOIdleSpeed : SOEntity
{
    /// <summary>
    /// These have to be filled in before Enter, which uses them at once.
    /// </summary>
    SOGardenStat _soGardenStat = null!;
    Event<StatData> _evtChangeStatGarden = null!;
    Variable<double> _idleSpeed = null!, _idleNextSpeed = null!;

    static BattleMapTable Battles => DataManager.Base.BattleMap;

    public double IdleSpeed => _idleSpeed.Value;

    public override void Enter()
    {
        base.Enter();
        Hear(_evtChangeStatGarden, OnChangeStat);
        Count();
    }

    void OnChangeStat(StatData stat)
    {
        if (stat.Type == StatType.ProfitIdle) Count();
    }

    /// <summary>
    /// The garden's stat is a factor: a level with Idle 4 and a bonus of 1.5 give 6 a minute. A
    /// bonus of 0 stops the jar, since CacheProduct needs a speed above 0.
    /// </summary>
    void Count()
    {
        var bonus = _soGardenStat.GetStatValue(StatType.ProfitIdle);
        // Set before the current speed, so that whoever hears _idleSpeed change finds both up to
        // date. After the last level there is no next one, and this becomes 0.
        _idleNextSpeed.Value = (Battles.NextLevel?.Idle ?? 0) * bonus;
        _idleSpeed.Value = Battles.Level.Idle * bonus;
    }
}

/// <summary>Remembers the best speed, which goals ask for.</summary>
public sealed class SOIdleMaxSpeed : SOEntity
{
    Variable<double> _idleSpeed = null!;

    static IdleElixirSave Save => DataManager.Save.IdleElixir;

    public override void Enter()
    {
        base.Enter();
        Hear(_idleSpeed, OnChangeSpeed);
        // The speed may have been set before anyone listened here, so the present value is checked
        // too.
        OnChangeSpeed(_idleSpeed.Value);
    }

    static void OnChangeSpeed(double speed)
    {
        // Only a new record is saved and reported; an equal or lower speed, as after losing a
        // bonus, leaves the maximum as it was.
        if (speed <= Save.Maximum) return;
        Save.SetMaximum(speed);
        Save.Save();
        Goals.Done(RequireType.SpeedIdle);
    }
}

/// <summary>Lets it drip, also for the time in which nobody played. A full jar takes no more.</summary>
public sealed class SOIdleCacheProduct : SOEntity
{
    const float Seconds = 15;

    Variable<double> _idleSpeed = null!;
    Event _evtIdleCacheProduct = null!;
    readonly TickData _tick = new(Segment.Update, Seconds);

    static IdleElixirSave Save => DataManager.Save.IdleElixir;
    static GameConfig Config => DataManager.Live.Config;

    /// <summary>What the jar holds.</summary>
    public static TimeSpan MaxTime => TimeSpan.FromMinutes(DataManager.Save.Vip.IsVip ? Config.Vip_MaxMinutesIdleElixir : Config.IdleElixir_MaxMinutesNormal);
    /// <summary>From now on elixir is lost.</summary>
    public static bool IsFull => DataManager.Save.IdleElixir.TotalTime >= MaxTime;

    /// <summary>After so long the player is told that there is some.</summary>
    public static TimeSpan Worthwhile => TimeSpan.FromMinutes(Config.IdleElixir_MinMinutesNotiNormal);

    public override void Enter()
    {
        base.Enter();
        _tick.Action = CacheProduct;
        _tick.Register();
        // Time that passed before entering is credited now, without waiting for a tick.
        CacheProduct();
    }

    public override void Exit()
    {
        // Otherwise the tick would go on filling the jar after this entity was left.
        _tick.UnRegister();
        base.Exit();
    }

    public void CacheProduct()
    {
        var most = MaxTime;
        // Each of these returns leaves the save untouched, and no event is raised.
        if (!DataManager.Save.Tutorial.Has(Lesson.BailiffsHat) || _idleSpeed.Value <= 0 || Save.TimeCounted <= TimeSpan.Zero || Save.TotalTime > most) return;
        // One call credits at most a whole jar: after 300 minutes away with a limit of 120 and a
        // speed of 2, it stores 7200 seconds and 240 elixir.
        var span = Save.TimeCounted < most ? Save.TimeCounted : most;
        Save.CacheProduct(span.TotalSeconds, span.TotalMinutes * _idleSpeed.Value);
        _evtIdleCacheProduct.Raise();
    }
}

/// <summary>Empties the jar.</summary>
public sealed class SOIdleClaim : SOEntity
{
    const double LeastSeconds = 60;

    Event _evtIdleClaim = null!;

    static IdleElixirSave Save => DataManager.Save.IdleElixir;

    public bool IsClaim => Waiting > 0;

    /// <summary>So much can be taken out.</summary>
    public static double Waiting => Save.TotalSeconds >= LeastSeconds ? Save.CachedProduction : 0;

    public bool Claim()
    {
        if (!IsClaim) return false;
        // Read before Save.Claim, which empties the store.
        var elixir = new MaterialData { Type = MaterialType.YellowStar, Value = Save.CachedProduction }.ToLootData();
        Save.Claim();
        SOLootShow.Instance?.Loot([elixir], Location.IdleElixir, "Reward");
        _evtIdleClaim.Raise();
        Goals.Done(RequireType.ClaimIdle);
        return true;
    }
}

/// <summary>Some minutes' worth for a scene, a few times a day.</summary>
public sealed class SOIdleClaimAds : SOEntity
{
    SOGardenStat _soGardenStat = null!;
    Event<StatData> _evtChangeStatGarden = null!;
    Variable<double> _idleSpeed = null!;
    Event _evtIdleClaimAds = null!, _evtChangeReward = null!;

    static AdsIdleElixirSave Save => DataManager.Save.AdsIdleElixir;
    static GameConfig Config => DataManager.Live.Config;

    public double Reward { get; private set; }
    /// <summary>
    /// Counts as ready only once the remaining time has dropped below zero; at exactly zero it is
    /// still refused.
    /// </summary>
    public bool IsClaim => Save.TimeReceiveReward < TimeSpan.Zero;

    public override void Enter()
    {
        base.Enter();
        Hear(_evtChangeStatGarden, OnChangeStat);
        Hear(_idleSpeed, OnChangeSpeed);
        Count();
    }

    public bool Claim()
    {
        if (!IsClaim) return false;
        Save.Claim(Config.IdleElixir_AdCDTimeHours);
        SOLootShow.Instance?.Loot([new MaterialData { Type = MaterialType.YellowStar, Value = Reward }.ToLootData()], Location.IdleElixir, "Ads");
        _evtIdleClaimAds.Raise();
        Goals.Done(RequireType.ClaimIdle);
        return true;
    }

    void OnChangeStat(StatData stat)
    {
        // ProfitIdle needs no case here: it changes _idleSpeed, and OnChangeSpeed hears that.
        if (stat.Type == StatType.ProfitAds) Count();
    }

    void OnChangeSpeed(double speed) => Count();

    void Count()
    {
        // The speed already contains the ProfitIdle bonus, so both bonuses multiply: speed 3, 30
        // minutes and a ProfitAds of 1.5 give 135.
        Reward = _idleSpeed.Value * Config.IdleElixir_AdRewardMinutes * _soGardenStat.GetStatValue(StatType.ProfitAds);
        _evtChangeReward.Raise();
    }
}
