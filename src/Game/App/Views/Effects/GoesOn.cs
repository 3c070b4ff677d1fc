namespace Brindlemoor.Game;

/// <summary>Shades the lower edge of the list beside it as long as that goes on below: the last row is seen whole.</summary>
sealed class GoesOn : MonoEntity
{
    const float Soft = 60;

    ScrollView? _list;
    Image _shade = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        _shade = Get<Image>()!;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _list = Object.Parent!.GetInChildren<ScrollView>(inactive: true);
    }

    protected override void OnFrame()
    {
        var below = _list != null && _list!.Content is { } content ? _list.VerticalPosition * Math.Max(0, content.Size.Y - _list.Object.Rect.Size.Y) : 0;
        var alpha = Math.Clamp(below / Soft, 0, 1);
        if (_shade.Color.A != alpha) _shade.Color = _shade.Color.WithAlpha(alpha);
    }
}
