namespace Brindlemoor.Game;

/// <summary>A gesture that can be switched off.</summary>
public interface ILock
{
    void Lock(bool value);
}

/// <summary>The player moves the camera with a finger.</summary>
public sealed class SOCameraFingerDrag : SOEntity, ILock
{
    SOCamera _soCamera = null!;
    DragCamera? _finger;

    public bool IsDragging => _finger != null && _finger.IsDragging;

    public override void Init()
    {
        base.Init();
        _finger = _soCamera.Camera != null ? _soCamera.Camera!.Drag : null;
        Lock(false);
    }

    public void Lock(bool value)
    {
        if (_finger != null) _finger.Enabled = !value;
    }

    /// <summary>Puts the camera somewhere at once.</summary>
    public void FixMove(Vector3 point)
    {
        if (_finger != null) _finger.Place(point);
    }
}

/// <summary>The player brings the village closer with two fingers or the wheel.</summary>
public sealed class SOCameraFingerZoom : SOEntity, ILock
{
    SOCamera _soCamera = null!;
    PinchCamera? _finger;

    public bool IsValid => _finger != null;

    public override void Init()
    {
        base.Init();
        _finger = _soCamera.Camera != null ? _soCamera.Camera!.Pinch : null;
        var clamp = DataManager.Live.Config.Camera_ZoomClamp;
        FixZoom(clamp.Y);
        ClampMin(clamp.X);
        ClampMax(clamp.Y);
        Lock(false);
        Hear(Screen.WindowChanged, Reshape);
    }

    /// <summary>How far one can go depends on the window's shape.</summary>
    void Reshape()
    {
        var most = DataManager.Live.Config.Camera_ZoomClamp.Y;
        ClampMax(most);
        if (_soCamera.Zoom > most) FixZoom(most);
    }

    public override void Exit()
    {
        base.Exit();
        _finger = null;
    }

    public void Lock(bool value)
    {
        if (IsValid) _finger!.Enabled = !value;
    }

    /// <summary>Sets the size of the view at once: from there the next gesture goes on.</summary>
    public void FixZoom(float value)
    {
        if (IsValid) _finger!.Place(value);
    }

    public void ClampMin(float value)
    {
        if (IsValid) _finger!.Least = value;
    }

    public void ClampMax(float value)
    {
        if (IsValid) _finger!.Most = value;
    }
}
