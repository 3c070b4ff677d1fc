namespace Brindlemoor.Game;

/// <summary>Closes the eyes of the figure on its object now and then.</summary>
public sealed class Blinking : MonoEntity
{
    const int Track = 1;
    const float Least = 1.6f, More = 2.6f;
    const string Blink = "Blink";

    /// <summary>Pulls a face, for a moment or from now on.</summary>
    internal void Pull(string face, bool lasts = false) => _closed = Object.Get<FigureGraphic>()!.Skeleton.Play(Track, face, lasts, 0);

    internal void Calm()
    {
        Object.Get<FigureGraphic>()?.Skeleton.Clear(Track);
        _closed = null;
        _wait = Least;
    }

    float _wait = Least;
    int _times;
    Playing? _closed;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Object.Get<FigureGraphic>() is not { } figure) return;
        if (_closed is { IsComplete: true })
        {
            figure.Skeleton.Clear(Track);
            _closed = null;
        }
        if (_closed is not null || (_wait -= Time.RealDelta) > 0 || !figure.Skeleton.Rig.HasAnimation(Blink)) return;
        _wait = Least + More * (++_times * 0.618f % 1);
        Pull(Blink);
    }
}
