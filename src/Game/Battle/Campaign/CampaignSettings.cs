using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>What the player can do in the campaign's fights.</summary>
public sealed class SOBattleManager : SOManager;

public sealed class SOBattleSettingManager : SOManager;
public sealed class SOBattleClearManager : SOManager;

/// <summary>Whether heroes use their skills by themselves.</summary>
public sealed class SOBattleSettingAuto : SOEntity
{
    Event _evtAutoActiveSkill = null!;
    SOBattleSettingSpeedUp _speed = null!;

    static BattleMapSave Save => DataManager.Save.BattleMap;

    public bool IsAuto => Save.IsAutoActiveSkill;

    /// <summary>Whoever takes them into his own hands needs time for it: a fast fight would be over before.</summary>
    public void Toggle()
    {
        Save.ToggleAutoActiveSkill();
        Save.SaveDirty();
        if (IsAuto) _speed.Resume();
        else _speed.Calm();
        _evtAutoActiveSkill.Raise();
    }
}

/// <summary>Holds the fight.</summary>
public sealed class SOBattleSettingPause : SOEntity
{
    public bool IsPause => Time.Scale == 0;

    public void Pause() => Time.Scale = 0;
    public void Continue() => Time.Scale = DataManager.Save.BattleMap.Speed;

    public void Toggle()
    {
        if (IsPause) Continue();
        else Pause();
    }
}

/// <summary>On from a fight that was won.</summary>
public sealed class SOBattleSettingNext : SOEntity
{
    Event _evtBattleNext = null!, _evtBattleNextSuccess = null!;

    /// <summary>The campaign goes on by one fight. The reward is given in the same frame, so that they are stored together.</summary>
    public void Next()
    {
        DataManager.Save.BattleMap.NextLevel();
        DataManager.Save.BattleCollect.SetFighting(false);
        _evtBattleNext.Raise();
        DataManager.Save.BattleMap.SaveDirty();
    }

    /// <summary>To the line-up for the next fight.</summary>
    public void NextSuccess()
    {
        if (GameScene.Instance is { } scene)
        {
            scene.Show<UIMainPreBattle>();
            scene.Hide<UIBattle>();
        }
        _evtBattleNextSuccess.Raise();
    }

    /// <summary>Straight into the next fight, without a look at the line-up.</summary>
    public void AutoNext()
    {
        GameScene.Instance?.Hide<UIBattle>();
        _evtBattleNextSuccess.Raise();
    }
}

/// <summary>Back to the line-up, for another try.</summary>
public sealed class SOBattleSettingRetry : SOEntity
{
    Event _evtBattleRetry = null!, _eventZoomOutCameraBattle = null!;

    public void Retry()
    {
        if (GameScene.Instance is { } scene)
        {
            scene.Show<UIMainPreBattle>();
            scene.Hide<UIBattle>();
        }
        _evtBattleRetry.Raise();
        _eventZoomOutCameraBattle.Raise();
    }
}

/// <summary>Pays the ticket and begins the fight.</summary>
public sealed class SOBattleSettingStart : SOEntity
{
    /// <summary>How far and how long the spent ticket flies.</summary>
    const float Way = 260, Seconds = 0.7f;

    Event _eventZoomCameraBattle = null!, _evtBattleStart = null!;
    readonly BattleTicketData _consume = new() { Type = BattleType.Campaign, Value = 1 };
    bool _isStarting;

    public override void Init()
    {
        base.Init();
        _isStarting = false;
    }

    /// <summary>False, with a word to the player, when there is nobody to send or nothing to pay with. It begins when everybody stands.</summary>
    public bool Action()
    {
        if (_isStarting || LocationManager.Instance is not { } field) return false;
        if (Refusal() is { } reason)
        {
            GameScene.Instance?.View<UIToast>()?.Show(reason, ToastType.Normal);
            return false;
        }
        if (field.IsReady) Begin();
        else BeginWhenReady(field);
        return true;
    }

    string? Refusal()
    {
        if (DataManager.Base.BattleMap.IsComingSoon) return Localisation.Get("Coming soon");
        if (DataManager.Save.BattleLocation.IsEmptyAllSlot) return Localisation.Get("Please Pick One Hero To Start Battle");
        return _consume.IsEnough() ? null : TicketCounter.WhyNone;
    }

    async void BeginWhenReady(LocationManager field)
    {
        _isStarting = true;
        await Waits.Until(() => field == null || field.IsReady);
        _isStarting = false;
        if (field != null && Refusal() is null) Begin();
    }

    /// <summary>All in one frame: whoever has paid has had his fight.</summary>
    void Begin()
    {
        ShowTicket();
        _consume.Consume(Location.Battle, "Start");
        DataManager.Save.BattleCollect.SetFighting(true);
        GameScene.Instance?.Show<UIBattle>();
        var lineup = DataManager.Save.BattleLocation;
        lineup.Start();
        lineup.SaveDirty();
        _evtBattleStart.Raise();
        _eventZoomCameraBattle.Raise();
    }

    void ShowTicket()
    {
        if (GameScene.Instance is not { } scene || !scene.IsShow<UIMainPreBattle>() || scene.View<UIMainPreBattle>()?.PosEff is not { } from) return;
        var ticket = Pool.Shared.Spawn(LootIcons.Bare.Find(LootType.BattleTicket)!, scene.PosPopup);
        ticket.Get<UIBattleTicketItem>()!.Set(_consume);
        ticket.Transform.Position = from.Position;
        ticket.Rect.TweenAnchoredY(ticket.Rect.AnchoredPosition.Y + Way, Seconds).SetEase(Ease.OutCubic);
        ticket.Transform.TweenScale(0, Seconds).SetEase(Ease.InCubic).OnComplete(() => Pool.Shared.Despawn(ticket));
    }
}

/// <summary>Clears the field of what a fight left there, unless the next one has begun.</summary>
public sealed class SOBattleClearTag : SOEntity
{
    /// <summary>Before the result is shown.</summary>
    const float Delay = 1;

    Event<bool> _evtBattleEnd = null!;
    Event _evtBattleStart = null!;
    readonly InvokeKey _invokeClear = new();

    public override void Enter()
    {
        base.Enter();
        Hear((ISignal)_evtBattleEnd, () => _invokeClear.Register(Clear, Delay, Segment.RealtimeUpdate));
        Hear(_evtBattleStart, _invokeClear.UnRegister);
    }

    static void Clear()
    {
        foreach (var left in Scenes.FindAll<IDestroy>())
            if (left.IsExist) left.Destroy();
    }
}
