using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>The living particles of one emitter, around its origin. World and interface show it alike.</summary>
sealed class Cloud(Emitter emitter)
{
    const float Turn = MathF.PI / 180;

    struct Particle
    {
        public Vector2 At, Speed;
        public float Age, Life, Size, Angle, Spin, Phase;
        public Sprite Sprite;
    }

    readonly Particle[] _particles = new Particle[emitter.Most];
    // Its own numbers, so that a picture taken twice is the same and the game's dice are left alone.
    readonly Random _random = new(1);
    Sprite[]? _sprites;
    Vector2 _area = emitter.Area;
    float _due, _age;
    bool _throws;

    public int Count { get; private set; }
    /// <summary>Still throwing, or with particles in the air.</summary>
    public bool IsPlaying => _throws || Count > 0;
    public Emitter Emitter => emitter;

    /// <summary>All that its particles can touch, as far as they are now.</summary>
    public Rect Reach { get; private set; }

    /// <summary>Begins to throw; what flies already goes on.</summary>
    public void Play()
    {
        (_throws, _age, _due) = (true, 0, 0);
        _sprites ??= emitter.Pictures.Length == 0 ? [Glow.Shared.Disc] : [.. emitter.Pictures.Select(Sprites.Find).OfType<Sprite>()];
        for (var i = 0; i < emitter.Burst; i++) Throw(emitter.FillsView ? _random.NextSingle() : 0);
        Measure();
    }

    /// <summary>Throws no more; what flies lives to its end.</summary>
    public void Stop() => _throws = false;

    /// <summary>Removes every particle at once.</summary>
    public void Clear()
    {
        Count = 0;
        Reach = default;
    }

    /// <summary>Moves everything back by as much as the emitter has moved on.</summary>
    public void LeaveBehind(Vector2 by)
    {
        for (var i = 0; i < Count; i++) _particles[i].At -= by;
    }

    /// <summary>The area that is filled when it isn't the emitter's own.</summary>
    public void Fill(Vector2 area) => _area = area;

    public void Advance(float seconds)
    {
        if (seconds <= 0) return;
        if (_throws) ThrowMore(seconds);
        for (var i = Count - 1; i >= 0; i--)
        {
            ref var p = ref _particles[i];
            p.Age += seconds;
            if (p.Age >= p.Life)
            {
                p = _particles[--Count];
                continue;
            }
            p.Speed += emitter.Pull * seconds;
            p.At += p.Speed * seconds;
            p.Angle += p.Spin * seconds;
            if (emitter.FillsView) p.At = new Vector2(Wrap(p.At.X, _area.X), Wrap(p.At.Y, _area.Y));
        }
        Measure();
    }

    public void Draw(Painter painter)
    {
        // smoke and snow have no edges that light could find
        painter.Shade = painter.Shade with { HasEdges = false };
        var isNight = emitter.FillsView && !painter.Shade.IsNone;
        var (below, air) = (painter.Shade.IsNone ? null : emitter.LitFromBelow, default(Shade));
        if (below is not null) air = Light.InTheAir(Vector2.Transform(Vector2.Zero, painter.Transform));
        foreach (ref readonly var p in _particles.AsSpan(0, Count))
        {
            var sprite = p.Sprite;
            var shape = new Vector2(1, sprite.Size.Y / sprite.Size.X) / 2;
            var way = p.Age / p.Life;
            var half = shape * (p.Size * (1 + (emitter.Growth - 1) * way));
            var at = emitter.Sway == 0 ? p.At : p.At + new Vector2(emitter.Sway * MathF.Sin(p.Phase + p.Age * 2), 0);
            var along = Vector2.UnitX;
            if (emitter.Streak > 0)
            {
                var speed = p.Speed.Length();
                if (speed > 0) along = p.Speed / speed;
                half.X += speed * emitter.Streak / 2;
            }
            else if (p.Angle != 0)
            {
                var (sin, cos) = MathF.SinCos(p.Angle);
                along = new(cos, sin);
            }
            var (right, up) = (along * half.X, new Vector2(-along.Y, along.X) * half.Y);
            var color = emitter.Colors.At(way);
            if (below is { } light) painter.Shade = Light.From(light, air, way);
            if (isNight || emitter.Clearing > 0)
            {
                var seen = Vector2.Transform(at, painter.Transform);
                if (isNight) painter.Shade = Light.InTheAir(seen);
                // Always the same half, so that none of them blinks.
                if (p.Phase < MathF.PI) color = color.WithAlpha(color.A * ShareAt(seen));
            }
            painter.Quad(sprite.Texture, at - right - up, at + right - up, at + right + up, at - right + up, sprite.Uv, color);
        }
    }

    /// <summary>How much of those is seen that thin out towards the middle of the picture.</summary>
    float ShareAt(Vector2 seen)
    {
        if (emitter.Clearing <= 0) return 1;
        var share = Math.Min(1, Vector2.DistanceSquared(seen, new(Painter.Width / 2, Painter.Height / 2)) / (emitter.Clearing * emitter.Clearing));
        return share * share;
    }

    void ThrowMore(float seconds)
    {
        _age += seconds;
        _due += emitter.Rate * seconds;
        for (; _due >= 1; _due--) Throw(0);
        if (emitter.Lasts > 0 && _age >= emitter.Lasts) _throws = false;
    }

    void Throw(float lived)
    {
        if (Count == _particles.Length || _sprites is not { Length: > 0 } sprites) return;
        var (sin, cos) = MathF.SinCos(emitter.Direction.Pick(_random) * Turn);
        var life = emitter.Life.Pick(_random);
        var spins = emitter.Spin != 0;
        _particles[Count++] = new Particle
        {
            At = new Vector2(_random.NextSingle() - 0.5f, _random.NextSingle() - 0.5f) * _area,
            Speed = new Vector2(cos, sin) * emitter.Speed.Pick(_random),
            Life = life,
            Age = life * lived,
            Size = emitter.Size.Pick(_random),
            Angle = spins ? _random.NextSingle() * MathF.Tau : 0,
            Spin = spins ? emitter.Spin.Pick(_random) * Turn : 0,
            Phase = _random.NextSingle() * MathF.Tau,
            Sprite = sprites[_random.Next(sprites.Length)],
        };
    }

    void Measure()
    {
        if (Count == 0)
        {
            Reach = default;
            return;
        }
        var (min, max) = (-_area / 2, _area / 2);
        // Who comes back on the other side stays in the area.
        if (!emitter.FillsView || _area.X <= 0 || _area.Y <= 0)
        {
            min = max = _particles[0].At;
            foreach (ref readonly var p in _particles.AsSpan(1, Count - 1)) (min, max) = (Vector2.Min(min, p.At), Vector2.Max(max, p.At));
        }
        var margin = new Vector2(emitter.Size.Most * MathF.Max(1, emitter.Growth) + emitter.Sway);
        Reach = Rect.Between(min - margin, max + margin);
    }

    static float Wrap(float x, float width) => MathF.Abs(x) * 2 <= width || width <= 0 ? x : x - width * MathF.Floor(x / width + 0.5f);
}
