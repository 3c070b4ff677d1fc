namespace Brindlemoor.Game;

/// <summary>A speech bubble with a tail that can point anywhere below it.</summary>
public sealed partial class UIBubbleChatItem : MonoEntity
{
    /// <summary>Room to the edges of the screen, and for the tail at the corners.</summary>
    const float Margin = 20, TailRoom = 44;
    static readonly Vector2 Standard = new(400, 120);

    internal RectTransform _rectTransform = null!, _rectTransformBottom = null!;
    internal Label _txtMessage = null!;
    float _tail, _aside;

    public UIBubbleChatItem SetMessage(string text)
    {
        _txtMessage.Text = text;
        return this;
    }

    public UIBubbleChatItem SetSize(Vector2 size)
    {
        _rectTransform.Size = size.LengthSquared() < 1e-10f ? Standard : size;
        return this;
    }

    public UIBubbleChatItem SetBottomPositionX(float x)
    {
        (_tail, _aside) = (x, 0);
        MoveTail(x);
        return this;
    }

    void MoveTail(float x) => _rectTransformBottom.AnchoredPosition = _rectTransformBottom.AnchoredPosition with { X = x };

    /// <summary>What it belongs to may still be on its way.</summary>
    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        KeepInside();
    }

    /// <summary>Beside an edge it moves over, and its tail goes on pointing at the same thing.</summary>
    public void KeepInside()
    {
        if (Object.Parent is not { IsRect: true }) return;
        var seen = _rectTransform.Rect.Through(_rectTransform.Matrix);
        var aside = Math.Max(0, Screen.Window.X + Margin - seen.Min.X + _aside) + Math.Min(0, Screen.Window.Right - Margin - seen.Max.X + _aside);
        if (aside == _aside) return;
        Transform.Position += new Vector3(aside - _aside, 0, 0);
        _aside = aside;
        var most = _rectTransform.Size.X / 2 - TailRoom;
        MoveTail(Math.Clamp(_tail - aside, -most, most));
    }

    internal static SceneObject Build()
    {
        var bubble = new UIBubbleChatItem();
        return Ui.Picture("Kit/Speech", "Bubble").Size(Standard.X, Standard.Y).With(bubble, new CanvasGroup { BlocksTaps = false }, new LayoutElement { Ignored = true })
            .Keep(out bubble._rectTransform).With(
            Ui.Text("", 34, ink: true).Keep(out bubble._txtMessage).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 20)).Fill(28, 16, 28, 16),
            Ui.Picture("Kit/Speech_Tail").Keep(out bubble._rectTransformBottom).At(Align.LowerCenter, 0, -22));
    }
}
