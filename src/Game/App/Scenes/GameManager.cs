namespace Brindlemoor.Game;

/// <summary>
/// Controls a scene: leads its configuration objects through their life, in the order of the list. One that fails is logged
/// and keeps nobody else from his turn.
/// </summary>
public class GameManager : MonoSingleton<GameManager>
{
    /// <summary>How long a new scene ignores taps that were meant for the old one.</summary>
    const double DeafSeconds = 0.25;

    internal Event evtInit = null!, evtInitComplete = null!, evtEnter = null!, evtEnterComplete = null!, evtExit = null!, evtExitComplete = null!, evtKillAll = null!;

    /// <summary>Prepared when the scene is made, and ended with it.</summary>
    internal IReadOnlyList<SOEntity?> entities = [];
    /// <summary>Entered when the scene starts.</summary>
    internal IReadOnlyList<SOEntity?> enters = [];

    bool _isApplicationQuit;
    CancellationTokenSource? _invoke;

    protected override void OnInit()
    {
        base.OnInit();
        InitData();
        evtInit.Raise();
        ForEach(entities, "Init", static entity => entity.Init());
        evtInitComplete.Raise();
        SetEventSystem();
    }

    /// <summary>What has to be ready before any configuration object.</summary>
    protected virtual void InitData() { }

    protected virtual void InitStart() => Time.Scale = 1;

    protected override void OnStarted()
    {
        base.OnStarted();
        InitStart();
        evtEnter.Raise();
        ForEach(enters, "Enter", static entity => entity.Enter());
        evtEnterComplete.Raise();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (!_isApplicationQuit) Pool.Shared.DespawnAll();
    }

    protected override void OnDestroyed()
    {
        evtExit.Raise();
        ForEach(entities, "Exit", static entity => entity.Exit());
        evtExitComplete.Raise();
        base.OnDestroyed();
    }

    protected override void OnQuit()
    {
        base.OnQuit();
        _isApplicationQuit = true;
    }

    public async void SetEventSystem()
    {
        Taps.Shared.Enabled = false;
        _invoke.UnRegister();
        _invoke = new CancellationTokenSource();
        await _invoke.Register(DeafSeconds);
        Taps.Shared.Enabled = true;
    }

    /// <summary>Stops everything that runs in the background of this scene. Game time stands still until the next one starts.</summary>
    public void KillAll()
    {
        // At once, as a restart comes next.
        if (DataManager.HasSave) DataManager.Save.SaveDirty();
        Time.Scale = 0;
        Tweens.KillAll();
        TimerManager.Instance.Clear();
        Observer.Instance.ClearAllListener();
        evtKillAll.Raise();
        AudioManager.Instance?.Clear();
        AsyncWaitExtension.Clear();
    }

    /// <summary>Writes everything and begins again with the first scene.</summary>
    public void Restart()
    {
        DataManager.Save.ForceFix();
        KillAll();
        MonoScene.Instance.Load(SceneNames.Splash);
    }

    static void ForEach(IReadOnlyList<SOEntity?> list, string phase, Action<SOEntity> call)
    {
        foreach (var entity in list)
        {
            if (entity is null) continue;
            try
            {
                call(entity);
            }
            catch (Exception error)
            {
                Log.Error($"[GameManager] {phase}: Error: {entity.GetType().Name} - {error.Message}\n{error.StackTrace}");
            }
        }
    }
}
