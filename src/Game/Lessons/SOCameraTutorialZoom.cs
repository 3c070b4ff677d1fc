using game.tutorial;
using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>
/// Teaches to bring the village closer or farther: a mouse shows how, and for once the camera only goes that way. Who
/// doesn't follow is taken along after a while, and whoever has something better to do is left to it.
/// </summary>
public abstract class SOCameraTutorialZoom : SOEntity
{
    /// <summary>How far beyond the border between near and far the lesson begins and ends.</summary>
    const float Beyond = 2.5f;

    Event _evtChangeStateCamera = null!;
    SOCamera _soCamera = null!;
    SOCameraFingerZoom _soCameraFingerZoom = null!;
    SOCameraFingerDrag _soCameraFingerDrag = null!;
    SOCameraDoZoom _soCameraDoZoom = null!;
    protected SOCameraDoMove _soCameraDoMove = null!;
    protected SOConstruction _buildings = null!;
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
    }

    public override void Exit()
    {
        base.Exit();
        _autoComplete.UnRegister();
        _tickClamp.UnRegister();
    }

    void Begin()
    {
        _soCameraFingerDrag.Lock(true);
        // From the wrong side of the border there would be nothing left to do. The camera may still be on its way from the other lesson.
        var (near, start) = (_soCamera.Zoom, Config.Camera_ZoomMilestone - Way * Beyond);
        _soCameraDoZoom.Zoom(Way > 0 ? Math.Min(near, start) : Math.Max(near, start), ShowHand);
    }

    void ShowHand()
    {
        Manager.UI?.ShowSuggest($"{Pinch}_0");
        _hand = Wheel.Build(Way);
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
        if (IsElsewhere)
        {
            Lessons.Skip();
            return;
        }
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
        Manager.UI?.HideSuggest();
        if (_hand != null) _hand.Destroy();
        _hand = null;
        _soCameraFingerZoom.ClampMin(Config.Camera_ZoomClamp.X);
        _soCameraFingerZoom.ClampMax(Config.Camera_ZoomClamp.Y);
        if (IsElsewhere) return;
        // At once: the next lesson may take the camera.
        _soCameraFingerDrag.Lock(false);
        if ((Config.Camera_ZoomMilestone - _soCamera.Zoom) * Way > 0) _soCameraDoZoom.Zoom(Config.Camera_ZoomMilestone + Way * Beyond, GiveBack);
        else GiveBack();
    }

    void GiveBack() => _soCameraFingerZoom.Lock(false);

    /// <summary>Comes back to where a visit begins: from there the houses around the fire are seen whole.</summary>
    protected void LookAsUsual()
    {
        if (IsElsewhere) return;
        if (_buildings.GetMainConstruction() is { } main) _soCameraDoMove.Move(SOCameraFirstGameDragMotion.Before(main), () => _soCameraFingerDrag.Lock(false));
        // He has just been told to turn the wheel.
        _soCameraDoZoom.Zoom(SOCameraFirstGameDragMotion.BetweenButtons, () => _soCameraFingerZoom.Lock(false), yields: true);
    }

    /// <summary>He has opened something, which has the camera now.</summary>
    static bool IsElsewhere => GameScene.Instance is { CountPopup: > 0 };
}

/// <summary>The lesson in looking closely. It begins at the furnace, by day, when a cottage has been raised.</summary>
public sealed class SOCameraTutorialZoomIn : SOCameraTutorialZoom
{
    SOCameraFocusActor _focusActor = null!;
    SOWorker _people = null!;

    protected override int Pinch => ZoomIn;
    protected override int Way => -1;
    protected override float SecondsToWait => Config.Tutorial_ZoomInAutoComplete;

    public override void Enter()
    {
        base.Enter();
        if (DataManager.Save.Map.Id != 0) return;
        Lessons.RegisterInit(ComeCloser, GoToFurnace).RegisterInit(HeWaved, LookAtSomebody).RegisterComplete(HeWaved, () => _focusActor.Release(false, false));
    }

    /// <summary>The wheel may have been turned only a little.</summary>
    void LookAtSomebody()
    {
        if (SOWorkerTutorial.AtWork(_people) is { } somebody) _focusActor.Focus(somebody.Object, SOLessons.LongEnough, false, false);
    }

    void GoToFurnace()
    {
        Manager.UI?.ShowLock(LockType.Transparent);
        if (_buildings.GetOnly(ConstructionType.Furnace) is { } furnace) _soCameraDoMove.Move(furnace.GetFocusPosition, static () => Lessons.Speak(ComeCloser));
        else Lessons.Speak(ComeCloser);
    }
}

/// <summary>The lesson in seeing it all.</summary>
public sealed class SOCameraTutorialZoomOut : SOCameraTutorialZoom
{
    protected override int Pinch => ZoomOut;
    protected override int Way => 1;
    protected override float SecondsToWait => Config.Tutorial_ZoomOutAutoComplete;

    /// <summary>Who has seen it all wants to read the signs again.</summary>
    public override void Enter()
    {
        base.Enter();
        if (DataManager.Save.Map.Id == 0) Lessons.RegisterComplete(AllOfKindle, LookAsUsual);
    }
}

/// <summary>A mouse whose wheel is to be turned: upwards to come closer, downwards to see more.</summary>
static class Wheel
{
    const float Near = 150, Far = 210, Below = -560, Seconds = 0.5f;

    public static SceneObject Build(int way)
    {
        var up = -way;
        var arrow = Ui.Picture("Sign/Right").Size(90, 90).At(Align.MiddleCenter, 0, up * Near);
        arrow.Rect.LocalAngle = up * 90;
        arrow.Rect.TweenAnchoredY(up * Far, Seconds).SetEase(Ease.InOutSine).SetLoops(-1, yoyo: true).SetRealTime();
        // Below the fire, which stays in sight.
        return Ui.Box("Mouse").Set<SceneObject>(static box => box.Rect.AnchoredPosition = new(0, Below))
            .With(Ui.Picture("Kit/Panel").Size(150, 220).At(Align.MiddleCenter).With(Ui.Picture("Kit/Counter").Size(44, 80).At(Align.UpperCenter, 0, -26)), arrow);
    }
}
