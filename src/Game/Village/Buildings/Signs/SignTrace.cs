/*
 * Leave lays a clear, pooled button over the area a sign covered, and a tap on it runs the answer
 * handed in, as long as the spawn lasts.
 */
namespace Brindlemoor.Game;

/// <summary>Takes the taps, for a moment, that were meant for a sign which has just gone.</summary>
public sealed class SignTrace : MonoEntity
{
    const float Seconds = 1.2f;

    static readonly Template Template = new("UI/Construction/Trace", static () =>
    {
        // The button reads _answer only when it is tapped, so a trace reused from the pool runs
        // what Leave stored last.
        var trace = new SignTrace();
        return new SceneObject("Trace") { Rect = { Size = Vector2.Zero } }.With(new Canvas { InWorld = true }, trace,
            new AutoDestroyObject { _isEnableDestroy = true, _isPooling = true, _existTime = Seconds },
            new Image { Color = Color.Clear }, new Button { Clicked = () => trace._answer(), Feedback = Feedback.None });
    });

    Action _answer = null!;

    internal static void Leave(RectTransform sign, Action answer)
    {
        var area = sign.Rect.Through(sign.Matrix);
        var trace = Pool.Shared.Spawn(Template);
        (trace.Transform.Position, trace.Rect.Size) = (area.Center.At(0), area.Size * Sprite.PixelsPerUnit);
        trace.Get<SignTrace>()!._answer = answer;
    }
}
