/// <summary>How it began: a cold road, a dead furnace, and somebody who lights it. Seen once.</summary>
public sealed partial class UILoadingNewUser : UILoading
{
    internal FigureGraphic _skeleton = null!;
    internal SceneObject _fx = null!;
    internal Label _txtWords = null!;
    internal ProgressBar _film = null!;
    internal PlaySound _music = null!, _soundSurprised = null!, _soundFootstep = null!, _soundBreath = null!;

    Event<UIView> _evtShowView = null!;
    readonly InvokeKey _invokeKey = new();

    protected override void Init()
    {
        base.Init();
        // Its first picture waits for the music.
        _skeleton.Skeleton.SetAnimation("Start", false);
        _invokeKey.Register(Begin, 0.5f);
        Hear(_evtShowView, Freeze);
        Hear(_evtHideView, Thaw);
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        _film.Value = _skeleton.Skeleton.Current is { } played ? played.Time / played.Seconds : 1;
    }

    void Begin()
    {
        _skeleton.Skeleton.Signalled += Signal;
        _skeleton.Skeleton.Completed += End;
        _skeleton.Skeleton.SetAnimation("Start", false, force: true, clear: true);
        _music.Play();
        if (_skeleton.Skeleton.Current is null) Arrive();
        if (GameScene.Instance?.IsShow<UIForceUpdate>() == true) Stop();
    }

    void Signal(Playing playing, string name)
    {
        if (playing.Name != "Start") return;
        switch (name)
        {
            case "attack":
                MonoScene.Instance.LoadAsync(SceneNames.Normal);
                Request();
                break;
            case "Start_FX":
                _fx.Active = true;
                Say("Story/Found");
                break;
            case "End_FX":
                Arrive();
                break;
            case "sound1":
                Only(_soundFootstep);
                break;
            case "sound3": Only(_soundSurprised); break;
            case "sound4": Only(_soundBreath); break;
        }
    }

    void Say(string term) => (_txtWords.Text, _txtWords.Object.Parent!.Active) = (Localisation.Get(term), true);

    /// <summary>A story that misses its last moment, or all of it, keeps nobody out of his village.</summary>
    void End(Playing _) => Arrive();

    void Arrive()
    {
        _fx.Active = false;
        Leave();
        DataManager.Save.NewUser.ShowCutSceneDone();
        MonoScene.Instance.Active(-1);
    }

    void Leave()
    {
        _skeleton.Skeleton.Signalled -= Signal;
        _skeleton.Skeleton.Completed -= End;
    }

    static void Only(PlaySound sound) => sound.StopLoopSound().Play();

    public override void Stop() => _skeleton.Skeleton.TimeScale = 0;
    public override void Resume() => _skeleton.Skeleton.TimeScale = 1;

    public override void Hide()
    {
        Leave();
        base.Hide();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _invokeKey.UnRegister();
    }

    void Freeze(UIView view)
    {
        if (view is UIForceUpdate) Stop();
    }

    void Thaw(UIView view)
    {
        if (view is UIForceUpdate) Resume();
    }
}
