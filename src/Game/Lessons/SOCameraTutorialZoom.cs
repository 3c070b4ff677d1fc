using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>
/// Teaches to bring the village closer or farther: two fingers show how, and for once the camera only goes that way. Who
/// doesn't follow is taken along after a while.
/// </summary>
public abstract class SOCameraTutorialZoom : SOEntity
{
    /// <summary>Fenn explains these things.</summary>
    protected const int Teacher = 8;
    /// <summary>How far beyond the border between near and far the lesson begins and ends.</summary>
    const float Beyond = 2.5f;

    protected Event _evtCompleteEnterCamera = null!;
    Event _evtChangeStateCamera = null!;
    SOCamera _soCamera = null!;
    SOCameraFingerZoom _soCameraFingerZoom = null!;
    SOCameraFingerDrag _soCameraFingerDrag = null!;
    SOCameraDoZoom _soCameraDoZoom = null!;
    readonly InvokeKey _autoComplete = new();
    readonly TickData _tickClamp = new(Segment.LateUpdate);
    SceneObject? _hand;
    float _zoom;

    protected static GameConfig Config => DataManager.Live.Config;
    protected static TutorialManager Lessons => TutorialManager.Instance;

    protected abstract int Pinch { get; }
    /// <summary>1 when the player is to see more, -1 to see less.</summary>
    protected abstract int Way { get; }
    protected abstract float SecondsToWait { get; }

    /// <summary>The texts around the lesson, and what leads to what.</summary>
    protected abstract void RegisterTalk();

    public override void Init()
    {
        base.Init();
        _tickClamp.Action = TickClamp;
    }

    public override void Enter()
    {
        base.Enter();
        if (DataManager.Save.Map.Id != 0) return;
        Lessons.RegisterInit(Pinch, Begin).RegisterComplete(Pinch, End);
        RegisterTalk();
    }

    public override void Exit()
    {
        base.Exit();
        _autoComplete.UnRegister();
        _tickClamp.UnRegister();
    }

    protected static void Say(string key)
    {
        if (TutorialManager.UI is { } overlay) overlay.ShowLock(LockType.Black).ShowDialog(Teacher, key).ShowNextStep();
    }

    void Begin()
    {
        SetTouches(toWorld: true);
        // From the wrong side of the border there would be nothing left to do.
        if ((_soCamera.Zoom - Config.Camera_ZoomMilestone) * Way >= 0) _soCameraDoZoom.Zoom(Config.Camera_ZoomMilestone - Way * Beyond, ShowHand);
        else ShowHand();
    }

    void ShowHand()
    {
        _hand = PinchHand.Build(Way);
        TutorialManager.UI!.Content.Children.Add(_hand);
        _soCameraFingerZoom.Lock(false);
        _zoom = _soCamera.Zoom;
        _tickClamp.Register();
        Hear(_evtChangeStateCamera, OnChangeStateCamera);
        _autoComplete.Register(() => Lessons.Next(Pinch, 1), SecondsToWait);
    }

    /// <summary>What the player has gained he can't lose.</summary>
    void TickClamp()
    {
        if (Way > 0) _soCameraFingerZoom.ClampMin(_zoom);
        else _soCameraFingerZoom.ClampMax(_zoom);
        if ((_soCamera.Zoom - _zoom) * Way > 0) _zoom = _soCamera.Zoom;
    }

    void OnChangeStateCamera()
    {
        if (_soCamera.State != (Way > 0 ? ZoomState.Out : ZoomState.In)) return;
        StopHearing(_evtChangeStateCamera, OnChangeStateCamera);
        Lessons.Next(Pinch, 1);
    }

    void End()
    {
        StopHearing(_evtChangeStateCamera, OnChangeStateCamera);
        _autoComplete.UnRegister();
        _tickClamp.UnRegister();
        _soCameraFingerZoom.ClampMin(Config.Camera_ZoomClamp.X);
        _soCameraFingerZoom.ClampMax(Config.Camera_ZoomClamp.Y);
        if ((Config.Camera_ZoomMilestone - _soCamera.Zoom) * Way > 0) _soCameraDoZoom.Zoom(Config.Camera_ZoomMilestone + Way * Beyond, GiveBack);
        else GiveBack();
    }

    void GiveBack()
    {
        if (_hand != null) _hand.Destroy();
        _hand = null;
        SetTouches(toWorld: false);
        _soCameraFingerZoom.Lock(false);
    }

    /// <summary>During the lesson fingers reach the camera through the interface, and nothing else.</summary>
    void SetTouches(bool toWorld)
    {
        if (GameScene.Instance is { } scene) scene.Object.Get<Canvas>()!.TakesTaps = !toWorld;
        _soCameraFingerDrag.Lock(toWorld);
        GestureManager.Instance.Enable(!toWorld);
    }
}

/// <summary>The lesson in looking closely. It begins at the furnace.</summary>
public sealed class SOCameraTutorialZoomIn : SOCameraTutorialZoom
{
    Event<int> _evtUpgradeConstruction = null!;
    SOCameraDoMove _soCameraDoMove = null!;
    SOConstruction _soConstruction = null!;

    protected override int Pinch => ZoomIn;
    protected override int Way => -1;
    protected override float SecondsToWait => Config.Tutorial_ZoomInAutoComplete;

    protected override void RegisterTalk()
    {
        Lessons.RegisterInit(ComeCloser, GoToFurnace).RegisterComplete(ComeCloser, () => Lessons.Init(Pinch));
        Lessons.RegisterComplete(Pinch, () => Lessons.Init(HeWaved)).RegisterInit(HeWaved, () => Say("1801_0"));
        Hear(_evtCompleteEnterCamera, OnCompleteEnterCamera);
        Hear(_evtUpgradeConstruction, OnUpgradeConstruction);
    }

    void OnCompleteEnterCamera()
    {
        StopHearing(_evtCompleteEnterCamera, OnCompleteEnterCamera);
        Lessons.Init(Pinch);
        GameScene.Instance?.AddActionTutorial(ComeCloser, Priority.Tutorial, AllOfKindle);
    }

    void OnUpgradeConstruction(int id)
    {
        if (_soConstruction.GetConstructionById(id) is { Entity.Type: ConstructionType.Generator }) Lessons.Init(ComeCloser);
    }

    void GoToFurnace()
    {
        StopHearing(_evtUpgradeConstruction, OnUpgradeConstruction);
        // It may begin on the screen of the building that was just raised.
        GameScene.Instance?.Hide<UIUpgradeConstruction>();
        if (_soConstruction.GetOnly(ConstructionType.Furnace) is { } furnace) _soCameraDoMove.Move(furnace.GetFocusPosition, () => Say("1800_0"));
    }
}

/// <summary>The lesson in seeing it all.</summary>
public sealed class SOCameraTutorialZoomOut : SOCameraTutorialZoom
{
    protected override int Pinch => ZoomOut;
    protected override int Way => 1;
    protected override float SecondsToWait => Config.Tutorial_ZoomOutAutoComplete;

    protected override void RegisterTalk()
    {
        Lessons.RegisterComplete(HeWaved, () => Lessons.Init(StepBack)).RegisterInit(StepBack, () => Say("1900_0")).RegisterComplete(StepBack, () => Lessons.Init(Pinch));
        Lessons.RegisterComplete(Pinch, () => Lessons.Init(AllOfKindle)).RegisterInit(AllOfKindle, () => Say("1901_0")).RegisterNext(AllOfKindle, 1, () => Say("1901_1"));
        Hear(_evtCompleteEnterCamera, OnCompleteEnterCamera);
    }

    void OnCompleteEnterCamera()
    {
        StopHearing(_evtCompleteEnterCamera, OnCompleteEnterCamera);
        Lessons.Init(Pinch).Init(StepBack);
    }
}

/// <summary>Two fingers that move apart, or towards each other.</summary>
static class PinchHand
{
    const float Near = 70, Far = 210, Seconds = 0.9f;

    public static SceneObject Build(int way)
    {
        var (from, to) = way < 0 ? (Near, Far) : (Far, Near);
        return Ui.Box("Hands").With(Finger(from, to, 1), Finger(from, to, -1));
    }

    static SceneObject Finger(float from, float to, int side)
    {
        var finger = Ui.Picture("Kit/Hand").At(Align.MiddleCenter, from * side, from * side);
        finger.Rect.LocalScale = new(side, 1, 1);
        finger.Rect.TweenAnchored(new(to * side, to * side), Seconds).SetEase(Ease.InOutSine).SetLoops(-1).SetRealTime();
        return finger;
    }
}
