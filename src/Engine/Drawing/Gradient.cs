namespace Brindlemoor.Engine;

/// <summary>A colour that changes along a way from 0 to 1: a day's light, a particle's life. Stops stand in order.</summary>
public sealed class Gradient(params (float At, Color Color)[] stops)
{
    readonly (float At, Color Color)[] _stops = stops;

    /// <summary>White from beginning to end.</summary>
    public static readonly Gradient White = new((0, Color.White));

    public Color At(float way)
    {
        if (way <= _stops[0].At) return _stops[0].Color;
        for (var i = 1; i < _stops.Length; i++)
        {
            ref readonly var to = ref _stops[i];
            if (way >= to.At) continue;
            ref readonly var from = ref _stops[i - 1];
            return Color.Lerp(from.Color, to.Color, (way - from.At) / (to.At - from.At));
        }
        return _stops[^1].Color;
    }
}
