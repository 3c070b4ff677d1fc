namespace Brindlemoor.Game;

/// <summary>
/// Changes scenes. <see cref="Leave"/> does all that a feature needs; behind it the next scene is prepared while a loading
/// view covers the running one, and let in when the bar is full.
/// </summary>
public sealed class MonoScene : LiveSingleton<MonoScene>
{
    const float BarSeconds = 2;

    readonly ViewsAhead _views = new();
    SceneLoad? _asyncOperation;
    bool _active, _isWaiting;

    /// <summary>The scene that was last asked for; the loading tips are about it.</summary>
    public string NextScene { get; private set; } = "";
    /// <summary>The next scene is as far as it gets without being let in.</summary>
    public bool IsLoadSceneDone { get; private set; }

    /// <summary>Ends what runs here, lets the caller prepare the next scene, and goes there behind a loading view.</summary>
    public void Leave(string nextScene, Action? prepare = null)
    {
        GameManager.Instance.KillAll();
        prepare?.Invoke();
        Prepare(nextScene);
        if (DataManager.Live.Local.ShowRandomUILoading() is { } view) view.Towards(nextScene).Loading(BarSeconds, LetIn, true);
        else LetIn();
    }

    /// <summary>Whoever is sent nowhere comes home.</summary>
    string Missing()
    {
        Log.Error($"[MonoScene] There is no scene \"{NextScene}\".");
        return SceneNames.Normal;
    }

    void LetIn() => Active(-1);

    /// <summary>Replaces the running scene at once. A load that was held back gives way.</summary>
    public void Load(string nameScene)
    {
        _asyncOperation = null;
        _isWaiting = _active = false;
        Scenes.Load(nameScene);
    }

    /// <summary>Prepares a scene behind the running one; see <see cref="Active"/>. Ignored while another is on its way.</summary>
    public void LoadAsync(string nameScene)
    {
        if (!_isWaiting && _asyncOperation is null && nameScene != Scenes.Active.Name) Prepare(nameScene);
    }

    void Prepare(string nameScene)
    {
        NextScene = nameScene;
        _asyncOperation = null;
        _active = IsLoadSceneDone = false;
        _isWaiting = true;
    }

    /// <summary>Lets the prepared scene in after so many seconds of game time.</summary>
    public void Active(float delay) => new InvokeKey().Register(() => _active = true, delay);

    protected override void OnFrame()
    {
        if (_isWaiting && ResourceManager.Instance.IsLoadAssetDone)
        {
            _isWaiting = false;
            _asyncOperation = Scenes.LoadInBackground(Templates.HasScene(NextScene) ? NextScene : Missing());
        }
        if (_asyncOperation is not { } load) return;
        if (load.IsDone) _asyncOperation = null;
        else if (load.Progress >= 0.9f)
        {
            IsLoadSceneDone = true;
            _views.MakeNext();
            // Who needs a newer game isn't let into this one.
            load.AllowActivation = _active && GameScene.Instance?.IsShow<UIForceUpdate>() != true;
        }
    }
}
