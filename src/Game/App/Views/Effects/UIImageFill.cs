namespace Brindlemoor.Game;

/// <summary>Shows a share by the width of a bar, which so keeps its round ends.</summary>
public sealed class UIImageFill : MonoEntity
{
    internal RectTransform _image = null!;
    /// <summary>Frames to wait before the whole size is measured, for bars in a layout that is not settled yet.</summary>
    internal int _delayFrame;
    Vector2 _origin;
    float _percent = -1;
    readonly InvokeKey _invoke = new();

    public void SetFillAmount(float percent)
    {
        if (percent == _percent) return;
        _percent = percent;
        if (_invoke.IsRunning) return;
        if (_origin.X == 0) _invoke.Register(Measure, _delayFrame);
        else Apply();
    }

    void Measure()
    {
        _image.LayOut();
        _origin = _image.Size;
        _image.Anchor = new Vector2(0, 0.5f);
        Apply();
    }

    void Apply() => _image.SizeDelta = new Vector2(Math.Clamp(_percent, 0, 1) * _origin.X, _origin.Y);
}
