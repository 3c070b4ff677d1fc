namespace Brindlemoor.Game;

/// <summary>
/// Glides the camera to a place. The player can't drag meanwhile, nor afterwards, until who asked for it gives the camera
/// back.
/// </summary>
public sealed class SOCameraDoMove : SOEntity
{
    const float Stillness = 1e-10f;

    SOCamera _soCamera = null!;
    SOCameraFingerDrag _soCameraFingerDrag = null!;
    Tween? _tween;

    /// <param name="timeDurationOffset">Seconds by which the way takes longer than at the usual speed.</param>
    public void Move(Vector3 value, Action? callback = null, float timeDurationOffset = 0)
    {
        _soCameraFingerDrag.Lock(true);
        _tween?.Kill();
        if (_soCamera.Camera == null) return;
        var camera = _soCamera.Camera!.Transform;
        if (Vector3.DistanceSquared(camera.Position, value) < Stillness)
        {
            callback?.Invoke();
            return;
        }
        var seconds = Vector3.Distance(camera.Position, value) / DataManager.Live.Config.Camera_FocusSpeed + timeDurationOffset;
        var tween = _tween = camera.TweenPosition(value, MathF.Max(seconds, 0)).OnComplete(() =>
        {
            _soCameraFingerDrag.FixMove(value);
            callback?.Invoke();
        });
        // Who has been given the camera back on the way may go elsewhere, unless somebody waits for the arrival.
        if (callback is null) tween.OnUpdate(_ =>
        {
            if (_soCameraFingerDrag.IsDragging) tween.Kill();
        });
    }

    public override void Exit()
    {
        base.Exit();
        _tween?.Kill();
        _tween = null;
    }
}

/// <summary>Brings the village closer or farther. As with moves, the player's own gesture stays off until it is given back.</summary>
public sealed class SOCameraDoZoom : SOEntity
{
    SOCamera _soCamera = null!;
    SOCameraFingerZoom _soCameraFingerZoom = null!;
    Tween? _tween;

    /// <param name="yields">Whoever turns the wheel on the way goes on from there himself.</param>
    public void Zoom(float value, float duration, Action? callback = null, Ease ease = Ease.OutCubic, bool yields = false)
    {
        var clamp = DataManager.Live.Config.Camera_ZoomClamp;
        value = Math.Clamp(value, clamp.X, Math.Max(clamp.X, clamp.Y));
        _tween?.Kill();
        if (!_soCameraFingerZoom.IsValid || _soCamera.Camera!.Camera is not { } camera || camera.Size == value)
        {
            Arrive(value, callback);
            return;
        }
        _soCameraFingerZoom.Lock(true);
        var tween = _tween = Tweens.Value(camera.Size, value, duration, size => camera.Size = size).SetEase(ease).OnComplete(() =>
        {
            _soCameraFingerZoom.FixZoom(value);
            Arrive(value, callback);
        });
        if (yields) tween.OnUpdate(_ =>
        {
            if (Input.Pinch == 1) return;
            tween.Kill();
            _soCameraFingerZoom.FixZoom(camera.Size);
            callback?.Invoke();
        });
    }

    /// <summary>Takes as long as the way is.</summary>
    public void Zoom(float value, Action? callback = null, bool yields = false) => Zoom(value, Math.Clamp(MathF.Abs(value - _soCamera.Zoom) / 10, 0.1f, 1), callback, yields: yields);

    public override void Exit()
    {
        base.Exit();
        _tween?.Kill();
        _tween = null;
    }

    void Arrive(float value, Action? callback)
    {
        callback?.Invoke();
        _soCamera.SetZoom(value);
    }
}
