namespace Brindlemoor.Game;

/// <summary>Marks the picture of somebody. Nobody else looks over the edge of a window with one.</summary>
interface IPortrait;

/// <summary>The head that looks over a popup's edge ducks where it would reach into the counters above.</summary>
sealed class Onlooker(SceneObject face) : Component
{
    const float Counters = 190;

    protected override void OnLateFrame()
    {
        var window = Object.Rect;
        var top = window.AnchoredPosition.Y + (window.Rect.Top + face.Rect.AnchoredPosition.Y) * Transform.LocalScale.Y;
        face.Active = top <= Painter.Area.Height / 2 - Counters;
    }
}
