using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>Leads out of any fight, back to the choice of fights in the village.</summary>
public sealed class SOBattleSettingExit : SOEntity
{
    /// <summary>Tells the village to open the choice of fights.</summary>
    public const string Hub = "GameMode";

    public void Action() => MonoScene.Instance.Leave(SceneNames.Normal, () =>
    {
        DataManager.Save.Canteen.Fix();
        DataManager.Live.Local.SetSceneName(Hub);
    });
}

/// <summary>How fast fights go by.</summary>
public sealed class SOBattleSettingSpeedUp : SOEntity
{
    const float Normal = 1.3f;
    /// <summary>How fast it was before it was calmed, until another speed is chosen.</summary>
    float? _before;

    static BattleMapSave Save => DataManager.Save.BattleMap;
    static GameConfig Config => DataManager.Live.Config;

    float Fast => Config.Battle_SpeedUp[0];
    float VeryFast => Config.Battle_SpeedUp[1];

    public override void Init()
    {
        base.Init();
        Hear(EventID.GameChangeVip, OnChangeVip);
        // Those days mostly end while the player is at home.
        if (!DataManager.Save.Vip.IsVip) Slow();
    }

    public bool IsUnlock()
    {
        var (map, level) = Config.Battle_RequireSpeedUp;
        return Save.Map > map || Save.Map == map && Save.Level >= level;
    }

    /// <summary>On to the next speed, and after the last to the first. The next raid begins as fast.</summary>
    public void SetSpeed()
    {
        float[] speeds = DataManager.Save.Vip.IsVip ? [Normal, Fast, VeryFast] : [Normal, Fast];
        var next = (Array.IndexOf(speeds, Save.Speed) + 1) % speeds.Length;
        DataManager.Save.BossRaid.SetSpeed(next);
        SetSpeed(speeds[next]);
    }

    public void Calm()
    {
        if (Save.Speed <= Normal) return;
        var before = Save.Speed;
        SetSpeed(Normal);
        _before = before;
    }

    /// <summary>As fast again as before it was calmed.</summary>
    public void Resume()
    {
        if (_before is { } speed) SetSpeed(speed);
    }

    /// <summary>A fight that stands still goes on at this speed later. Nothing but fights goes faster.</summary>
    public void SetSpeed(float speed)
    {
        _before = null;
        Save.SetSpeed(speed);
        Save.SaveDirty();
        if (Time.Scale != 0 && BaseGameScene.Instance is BattleGameScene { IsBattle: true }) Time.Scale = speed;
    }

    void OnChangeVip()
    {
        _before = null;
        var isVip = DataManager.Save.Vip.IsVip;
        if (isVip && Save.Speed == Fast) SetSpeed(VeryFast);
        else if (!isVip) Slow();
    }

    /// <summary>The last speed is for VIP days only.</summary>
    void Slow()
    {
        if (Save.Speed == VeryFast) SetSpeed(Fast);
    }
}
