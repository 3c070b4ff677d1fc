namespace Brindlemoor.Game;

/// <summary>
/// A button or message of the village's screen. Hidden, it takes no room but stays awake: it still hears what may bring it
/// back.
/// </summary>
public class UIButtonItem : MonoEntity
{
    /// <summary>Above whatever darkens the screen.</summary>
    const int HighlightOrder = 1000;

    internal RemoteMonoEntity? _remote;
    internal Vector2 _size = new(120, 138);
    /// <summary>Showing and hiding change its size.</summary>
    internal bool _isScale = true;
    Canvas? _canvas;
    CanvasGroup? _canvasGroup;

    /// <summary>Told after each change. Ask <see cref="IsShow"/>: the answer to a showing can be a hiding.</summary>
    public Action<bool>? EventShow { get; set; }
    /// <summary>None before it was decided.</summary>
    public bool? IsShow { get; private set; }
    public RemoteMonoEntity? Remote => _remote;

    public void Show() => Show(true);
    public void Hide() => Show(false);

    public void Show(bool isShow)
    {
        if (IsShow == isShow) return;
        IsShow = isShow;
        if (_isScale)
        {
            Object.Rect.Size = isShow ? _size : Vector2.Zero;
            Transform.LocalScale = isShow ? Vector3.One : Vector3.Zero;
        }
        if (isShow) OnShow();
        else OnHide();
        EventShow?.Invoke(isShow);
    }

    /// <summary>Lifts it above everything, as while gains fly to it.</summary>
    public void Highlight(bool isHighlight)
    {
        if (!isHighlight)
        {
            if (_canvas == null) return;
            // A removed part lasts to the end of the frame: switched off, it is out of the way at once.
            _canvas!.Enabled = _canvasGroup!.Enabled = false;
            _canvas.Destroy();
            _canvasGroup.Destroy();
            (_canvas, _canvasGroup) = (null, null);
        }
        else if (_canvas == null)
        {
            Object.Components.Add(_canvas = new Canvas { OverridesOrder = true, Order = HighlightOrder });
            Object.Components.Add(_canvasGroup = new CanvasGroup { IgnoresParents = true });
        }
    }

    protected virtual void OnShow() { }
    protected virtual void OnHide() { }
    public virtual void OnClick() { }
}
