namespace Brindlemoor.Game;

/// <summary>Controls the first scene, which brings the player to his village.</summary>
public sealed partial class SplashGame : GameManager
{
    static readonly Color Dusk = new(0.227f, 0.196f, 0.36f);

    protected override void InitStart()
    {
        base.InitStart();
        if (Camera.Main is { } camera) camera.Background = Dusk;
    }

    /// <summary>Who was away for a little while sees his village as he left it until it is there again, or something is to be said.</summary>
    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        Screen.IsHeld = DataManager.Live is { Local.IsComingBack: true } && GameScene.Instance is { TopPopup: null };
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Screen.IsHeld = false;
    }
}

/// <summary>Controls a village.</summary>
public partial class MainGame : GameManager
{
    readonly TickData _tick = new(Segment.RealtimeUpdate, 30);
    OfflineSave _offlineSave = null!;

    protected override void InitData()
    {
        _offlineSave = DataManager.Save.Offline;
        DataManager.Save.Map.Init();
    }

    protected override void InitStart()
    {
        base.InitStart();
        TimeOffline();
    }

    /// <summary>Notes again and again when the player was last here: from that moment on he is away.</summary>
    public void TimeOffline()
    {
        _tick.Action = _offlineSave.SetLastTimeOffline;
        // At once: who was away too shortly for a reward would have earned one before the first call, by playing. Who comes from a fight is still to be paid.
        if (string.IsNullOrWhiteSpace(DataManager.Live.Local.SceneName)) _tick.Action();
        _tick.Register();
        // With this lesson the village learns to work alone.
        TutorialManager.Instance.RegisterComplete(Lesson.Tasks, _offlineSave.ForceSetLastTimeOffline);
    }
}

/// <summary>Controls a side village. The state that it reaches is that village's own copy.</summary>
public sealed partial class UniverseGame : MainGame;

/// <summary>Controls the battles along the road.</summary>
public sealed partial class BattleGame : GameManager
{
    /// <summary>The field, which wakes when everything is prepared.</summary>
    [Authored] internal SceneObject? _objBattle;

    protected override void OnInit()
    {
        base.OnInit();
        if (_objBattle != null) _objBattle.Active = true;
    }
}

/// <summary>Controls the fights against other players.</summary>
public sealed partial class ArenaGame : GameManager
{
    /// <summary>The field, which wakes when everything is prepared.</summary>
    [Authored] internal SceneObject? _objArenaManager;

    protected override void OnInit()
    {
        base.OnInit();
        if (_objArenaManager != null) _objArenaManager.Active = true;
    }
}

/// <summary>Controls the raid on the court's bosses.</summary>
public sealed partial class BossRaidGame : GameManager
{
    /// <summary>The field, which wakes when everything is prepared.</summary>
    [Authored] internal SceneObject? _objRaid;

    protected override void OnInit()
    {
        base.OnInit();
        if (_objRaid != null) _objRaid.Active = true;
    }
}

/// <summary>Controls the journey beyond the road.</summary>
public sealed partial class AdventureGame : GameManager;
