namespace Brindlemoor.Engine;

/// <summary>How a movement spreads over its time: in starts slowly, out ends slowly.</summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    /// <summary>Draws back before it leaves.</summary>
    InBack,
    /// <summary>Overshoots and settles.</summary>
    OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
}

public static class Easing
{
    const float Overshoot = 1.70158f;

    /// <summary>The share of the way that is done after a share of the time. Begins at exactly 0, ends at exactly 1.</summary>
    public static float At(this Ease ease, float time)
    {
        if (time <= 0) return 0;
        if (time >= 1) return 1;
        if (ease == Ease.Linear) return time;
        // After the linear one, each family has three members in this order.
        var (family, member) = Math.DivRem((int)ease - 1, 3);
        return member switch
        {
            0 => In(family, time),
            1 => 1 - In(family, 1 - time),
            _ => time < 0.5f ? In(family, time * 2, true) / 2 : 1 - In(family, 2 - time * 2, true) / 2,
        };
    }

    static float In(int family, float t, bool both = false) => family switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => MathF.Pow(2, 10 * (t - 1)) - 0.001f * (1 - t),
        6 => 1 - MathF.Sqrt(1 - t * t),
        7 => Back(t, both ? Overshoot * 1.525f : Overshoot),
        8 => Elastic(t, both ? 0.45f : 0.3f),
        _ => 1 - Bounce(1 - t),
    };

    static float Back(float t, float overshoot) => t * t * ((overshoot + 1) * t - overshoot);

    static float Elastic(float t, float period) =>
        -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - period / 4) * MathF.Tau / period);

    static float Bounce(float t)
    {
        const float steep = 7.5625f, part = 2.75f;
        if (t < 1 / part) return steep * t * t;
        if (t < 2 / part) return steep * (t -= 1.5f / part) * t + 0.75f;
        if (t < 2.5f / part) return steep * (t -= 2.25f / part) * t + 0.9375f;
        return steep * (t -= 2.625f / part) * t + 0.984375f;
    }
}

/// <summary>A curve drawn through points, smooth between them; before the first and after the last it stays level.</summary>
public sealed class Curve(params (float Time, float Value)[] keys)
{
    public float At(float time)
    {
        if (time <= keys[0].Time) return keys[0].Value;
        for (var i = 1; i < keys.Length; i++)
        {
            if (time > keys[i].Time) continue;
            var (from, to) = (keys[i - 1], keys[i]);
            var share = (time - from.Time) / (to.Time - from.Time);
            return from.Value + (to.Value - from.Value) * share * share * (3 - 2 * share);
        }
        return keys[^1].Value;
    }
}
