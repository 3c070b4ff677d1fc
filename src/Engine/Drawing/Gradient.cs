namespace Brindlemoor.Engine;

/// <summary>A colour that changes along a way from 0 to 1: a day's light, a particle's life. Stops stand in order.</summary>
public sealed class Gradient(params (float At, Color Color)[] stops)
{
    /// <summary>White from beginning to end.</summary>
    public static readonly Gradient White = new((0, Color.White));

    public Color At(float way)
    {
        if (way <= stops[0].At) return stops[0].Color;
        for (var i = 1; i < stops.Length; i++)
        {
            var (from, to) = (stops[i - 1], stops[i]);
            if (way < to.At) return Color.Lerp(from.Color, to.Color, (way - from.At) / (to.At - from.At));
        }
        return stops[^1].Color;
    }
}
