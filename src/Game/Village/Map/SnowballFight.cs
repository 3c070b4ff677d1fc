namespace Brindlemoor.Game;

/// <summary>One side throws, and then the other: two balls in the air would be a pair of eyes.</summary>
sealed class SnowballFight(Particles[] sides) : Component
{
    /// <summary>A little longer than a ball flies.</summary>
    const float Seconds = 1.5f;
    float _left;
    int _next;

    protected override void OnFrame()
    {
        _left -= Time.Delta;
        if (_left > 0) return;
        _left = Seconds;
        sides[_next].Play();
        _next = (_next + 1) % sides.Length;
    }
}
