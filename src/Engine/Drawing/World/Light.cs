using System.Numerics;
using System.Runtime.InteropServices;

namespace Brindlemoor.Engine;

/// <summary>
/// Light on the world; the interface stays as it is. A global light shines everywhere, a spot lays a pool of light on the ground
/// around its object and brightens what stands in it. Without a global light it is bright day.
/// </summary>
public sealed class Light : Component
{
    const float Slant = 0.72f, Farthest = 13, Early = 1.4f;
    /// <summary>What the low sun takes from a lamp.</summary>
    const float InSun = 0.8f;
    /// <summary>How far to each side one looks for the light on a thing, in world units: a house has a warm side and a blue one.</summary>
    const float Aside = 1;
    /// <summary>What the night leaves of a thing's own colours, beside those of the ground.</summary>
    const float Own = 0.16f, Airy = 0.45f;
    /// <summary>Faces are looked for, however dark it is.</summary>
    const float OwnFace = 0.34f;
    /// <summary>Whoever stands at a fire is bright in it, as far as that: its colour alone would turn all coats brown.</summary>
    const float FaceByFire = 0.5f;
    /// <summary>So much of the day's shade is taken from people, who are known by their portraits.</summary>
    const float Fair = 0.6f;
    /// <summary>By day houses and people keep much of their colours, however far from the fire.</summary>
    const float OwnByDay = 0.55f;
    /// <summary>The share of the way to the far land that has all of the light.</summary>
    const float Full = 0.25f;
    /// <summary>What is left there of a shadow.</summary>
    const float Faint = 0.3f;
    /// <summary>What the blue sky gives where the sun doesn't reach.</summary>
    static readonly Color Shadow = Color.Hex("#88A4EE");
    /// <summary>The side of a thing that the sun shines on, and the other one.</summary>
    static readonly Color Sunny = new(1, 0.95f, 0.82f), Cool = new(0.72f, 0.81f, 1);
    /// <summary>The same while the sun goes down or comes up, and reaches under the roofs.</summary>
    static readonly Color Golden = Color.Hex("#FFB866"), Blue = Color.Hex("#9CA0F8");
    /// <summary>Where the evening sun itself lies on the snow, as a share of its reach.</summary>
    const float Heart = 0.8f;
    /// <summary>And the share of it where nothing of the blue sky is mixed into it.</summary>
    const float FullLow = 0.375f;
    /// <summary>Other flames still reach a shadow by night: it is a darker gold, and no hole.</summary>
    static readonly Color Firelit = new(0.62f, 0.6f, 0.74f);
    /// <summary>Of all that stands near a fire: the side towards it, and the other one.</summary>
    static readonly Color Fireside = new(1.2f, 1, 0.78f), Lee = new(0.72f, 0.78f, 1.04f);
    internal static readonly Color Firelight = Color.Hex("#FFCE85");
    /// <summary>So wide is the lit edge of a thing, in world units, and so far the greatest fire finds it.</summary>
    const float EdgeWidth = 0.13f, FoundByFire = 17;
    /// <summary>What fire, sun and moon lay on it, with their strength, and the air before what is far away.</summary>
    static readonly Vector4 FireOnEdge = new(1, 0.66f, 0.3f, 0.85f), SunOnEdge = new(1, 0.72f, 0.42f, 0.4f), LastSunOnEdge = new(1, 0.56f, 0.4f, 0.55f),
        MoonOnEdge = new(0.5f, 0.68f, 1, 0.75f), Air = new(0.53f, 0.63f, 0.88f, 0.42f);
    /// <summary>Half the size of the land where that air begins to be seen.</summary>
    static readonly Vector2 Village = new(23, 13);
    /// <summary>A fire so far away throws no shadow.</summary>
    const float FaintFlame = 0.12f;

    /// <summary>
    /// From the rim to the flame: how far each coat of a pool reaches, how strong it is, how white, and how much of the night's
    /// own colour stays in it: light that takes away some blue looks like dirt on the snow.
    /// </summary>
    static readonly (float Reach, float Strength, float White, float Night, float Violet)[] Coats = [(1, 0.42f, 0, 0.45f, 0.8f), (0.76f, 0.65f, 0, 0.05f, 0.35f), (0.5f, 0.85f, 0.1f, 0, 0)];
    /// <summary>Between firelight and the night the snow is violet; their colours alone would make it grey.</summary>
    static readonly Color Rim = Color.Hex("#8860D8");
    /// <summary>By day the village is a bright glade in the blue woods: how far the sun reaches, and the share of it where it is full.</summary>
    const float SunReach = 21, FullSun = 0.625f;
    /// <summary>White alone would be cold: it gives the snow a breath of gold.</summary>
    static readonly Color Sun = Color.Hex("#FEFCF8");

    readonly record struct Pool(Vector2 At, float Radius, float Strength, Color Color, Color Night)
    {
        // All that stands in the light asks for them.
        readonly Color _outer = Mix(0, Color, Night), _middle = Mix(1, Color, Night), _inner = Mix(2, Color, Night);

        public Color this[int coat] => coat switch { 0 => _outer, 1 => _middle, _ => _inner };

        static Color Mix(int coat, Color flame, Color dark)
        {
            var (_, _, white, night, violet) = Coats[coat];
            var color = Color.Lerp(Color.Lerp(flame, Color.White, white), Rim, violet);
            return new(Kept(color.R, dark.R, night), Kept(color.G, dark.G, night), Kept(color.B, dark.B, night));
        }

        static float Kept(float light, float dark, float share) => light + MathF.Max(0, dark - light) * share;

        /// <summary>A colour of the night, as it is this near to the flame.</summary>
        public Color On(Color night, Vector2 place) => MathF.Abs(place.X - At.X) >= Radius || MathF.Abs(place.Y - At.Y) >= Radius * Slant ? night : Within(night, place);

        Color Within(Color night, Vector2 place)
        {
            var share = new Vector2(place.X - At.X, (place.Y - At.Y) / Slant).Length() / Radius;
            // Each coat lies within the last one.
            for (var coat = 0; coat < Coats.Length && share < Coats[coat].Reach; coat++)
                night = Color.Lerp(night, this[coat], Glow.Strength(share / Coats[coat].Reach, 0) * Coats[coat].Strength * Strength);
            return night;
        }

        /// <summary>Towards the flame, as far as it is strong there.</summary>
        public Vector2 From(Vector2 place)
        {
            var way = At - place;
            var far = way.Length();
            return far > Radius || far < 0.01f ? Vector2.Zero : way / far * (Glow.Strength(far / Radius, 0) * Strength);
        }
    }

    /// <summary>The light of the frame that is being drawn.</summary>
    sealed class Hour
    {
        public readonly List<Light> Shining = [];
        public readonly List<Pool> Pools = [];
        public Color Ambient, Far;
        public Sky Sky = Sky.Plain;
        /// <summary>The low sun, with its strength.</summary>
        public (Vector2 At, float Reach, Color Color) Low;
        /// <summary>Where the top of a thing has its shadow, for each unit of its height.</summary>
        public Vector2 Sunfall;
        /// <summary>Where the land lies in its ambient light, around the middle of the world; all of it when 0.</summary>
        public float Reach;
        public Matrix3x2 FromScreen;
        /// <summary>From 0 by day to 1 by night.</summary>
        public float Dusk;
        /// <summary>How golden the sunny side of things is: while the sun goes down or comes up, and as long as a strong one is left in a dark sky.</summary>
        public float Golden;
        public bool IsPlain = true;
        public readonly (Vector2 At, float Radius, float Shade)[] Clouds = new (Vector2, float, float)[17];

        float Within(Vector2 place) => Reach <= 0 ? 1 : MathF.Max(Glow.Strength(Away(place) / Reach, Full), InSun(place));

        float InSun(Vector2 place) => (1 - Dusk) * Glow.Strength(Away(place) / SunReach, FullSun);

        /// <summary>From 0 in the far land to 1 in the village, where no cloud is before the sun.</summary>
        public float Near(Vector2 place)
        {
            if (Reach <= 0) return 1;
            var near = Within(place);
            // By night no cloud is before the sun.
            if (Dusk >= 1) return near;
            foreach (ref readonly var cloud in Clouds.AsSpan()) near *= 1 - cloud.Shade * Glow.Strength(Away(place - cloud.At) / cloud.Radius, 0);
            return MathF.Max(near, InSun(place));
        }

        /// <summary>The light of the sky here, without any lamp.</summary>
        public Color Open(Vector2 place)
        {
            var open = Color.Lerp(Far, Ambient, Near(place));
            return Low.Color.A <= 0 ? open : Color.Lerp(open, Low.Color.WithAlpha(1), Low.Color.A * Sunlit(place));
        }

        /// <summary>How much of the low sun reaches this place.</summary>
        public float Sunlit(Vector2 place) => Glow.Strength(Away(place - Low.At) / Low.Reach, FullLow);

        /// <summary>Where something stands before the sun only the blue of the sky is left, whatever colour the sun has.</summary>
        public Color Shady(Vector2 place)
        {
            var open = Color.Lerp(Far, Ambient, Near(place));
            var bright = (open.R + open.G + open.B) / 3;
            return new Color(bright, bright, bright) * Color.Lerp(Shadow, Sky.EveningShadow, Dusk);
        }

        /// <summary>A shadow of the sun here, clear in the village and soft far from it; a low sun reaches everywhere.</summary>
        public Color Cast(Vector2 place, float sunshine) => Shady(place).WithAlpha(sunshine * float.Lerp(float.Lerp(Faint, 1, Within(place)), 1, Dusk));

        static float Away(Vector2 way) => new Vector2(way.X, way.Y / Slant).Length();

        /// <summary>They drift over the land, and are thin above the square in its middle.</summary>
        public void MoveClouds()
        {
            const float golden = 0.618f, sky = 92, wind = 0.3f;
            for (var i = 0; i < Clouds.Length; i++)
            {
                var at = new Vector2((float)((i * golden * sky + Time.Now * wind) % sky) - sky / 2, 7.2f * (i % 7 - 3));
                Clouds[i] = (at, 6 + 1.7f * (i % 3), 0.2f * (1 - Dusk) * (1 - 0.8f * Glow.Strength(Away(at) / 17, 0.3f)));
            }
        }
    }

    static readonly RunStatic<Hour> Now = new(() => new Hour());

    float? _outer;

    public bool IsGlobal { get; set; }
    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;
    /// <summary>In world units. A global light with an outer radius fades towards it, around the middle of the world.</summary>
    public float InnerRadius { get; set; } = 1;
    public float OuterRadius { get => _outer ?? (IsGlobal ? 0 : 3); set => _outer = value; }
    /// <summary>The colours that a global light has besides its own.</summary>
    public Sky Sky { get; set; } = Sky.Plain;
    /// <summary>Where the sun lies on the land when it is low, how far it reaches from there, and its colour; its alpha is its strength.</summary>
    public (Vector2 At, float Reach, Color Color) LowSun { get; set; }
    /// <summary>Where it lays the top of a thing, for each unit of the height: far away when it stands low.</summary>
    public Vector2 Sunfall { get; set; } = new(0.76f, -0.27f);

    protected internal override void OnEnabled() => Now.Value.Shining.Add(this);
    protected internal override void OnDisabled() => Now.Value.Shining.Remove(this);

    /// <summary>Lights the ground, which has been drawn so far. The painter's transform leads from the world to the screen.</summary>
    internal static void DrawAll(Painter painter)
    {
        var now = Now.Value;
        now.Pools.Clear();
        ReadSky(now);
        // Lamps can't be told from the snow by day: they come out as it gets darker.
        var dusk = Math.Clamp((1 - (now.Ambient.R + now.Ambient.G + now.Ambient.B) / 3) * 3.6f, 0, 1);
        now.Dusk = dusk;
        now.Golden = now.Low.Color.A * MathF.Max(MathF.Min(1, 6 * dusk * (1 - dusk)), dusk * Math.Clamp(now.Low.Color.A * 4 - 2.8f, 0, 1));
        now.Reach *= float.Lerp(1, now.Sky.NightReach, dusk);
        now.IsPlain = dusk <= 0 && now.Reach <= 0 && now.Low.Color.A <= 0;
        if (now.IsPlain) return;
        var world = painter.Transform;
        Matrix3x2.Invert(world, out now.FromScreen);
        now.Far = Color.Lerp(now.Ambient * now.Sky.Shade, now.Ambient * now.Sky.Distant, dusk);
        painter.BeginLights(now.Reach > 0 ? now.Far : now.Ambient);
        if (now.Reach > 0)
        {
            painter.Transform = Matrix3x2.CreateScale(1, Slant) * world;
            painter.Quad(Glow.Shared.Texture, new Rect(-now.Reach, -now.Reach, 2 * now.Reach, 2 * now.Reach), Glow.Uv(Full), now.Ambient);
            now.MoveClouds();
            foreach (var (at, radius, shade) in now.Clouds)
            {
                painter.Transform = Matrix3x2.CreateTranslation(at.X, at.Y / Slant) * Matrix3x2.CreateScale(1, Slant) * world;
                if (shade > 0 && painter.Sees(new(-radius, -radius, 2 * radius, 2 * radius)))
                    painter.Quad(Glow.Shared.Texture, new(-radius, -radius, 2 * radius, 2 * radius), Glow.Uv(0), now.Far.WithAlpha(shade));
            }
        }
        if (now.Reach > 0 && dusk < 1)
        {
            painter.Transform = Matrix3x2.CreateScale(1, Slant) * world;
            painter.Quad(Glow.Shared.Texture, new Rect(-SunReach, -SunReach, 2 * SunReach, 2 * SunReach), Glow.Uv(FullSun), (now.Ambient * Sun).WithAlpha(1 - dusk));
        }
        if (now.Reach > 0 && dusk > 0) DrawMoonlight(painter, world, now, dusk);
        if (now.Low.Color.A > 0)
        {
            painter.Transform = Matrix3x2.CreateTranslation(now.Low.At.X, now.Low.At.Y / Slant) * Matrix3x2.CreateScale(1, Slant) * world;
            painter.Quad(Glow.Shared.Texture, new Rect(-now.Low.Reach, -now.Low.Reach, 2 * now.Low.Reach, 2 * now.Low.Reach), Glow.Uv(FullLow), now.Low.Color);
            // snow mixes gold and blue to grey: between them it is rosy
            var heart = now.Low.Reach * Heart;
            painter.Quad(Glow.Shared.Texture, new Rect(-heart, -heart, 2 * heart, 2 * heart), Glow.Uv(0), now.Sky.Evening.WithAlpha(now.Golden));
        }
        foreach (var light in now.Shining)
            if (!light.IsGlobal) light.Draw(painter, world, dusk, now.Pools);
        if (now.Reach > 0) DrawShadows(painter, world, now);
        painter.EndLights();
        painter.Around = Outdoors(world, now);
    }

    static Surroundings Outdoors(Matrix3x2 world, Hour now)
    {
        var (fire, unit) = (default(Pool), world.M11);
        foreach (ref readonly var pool in CollectionsMarshal.AsSpan(now.Pools))
            if (pool.Radius * pool.Strength > fire.Radius * fire.Strength) fire = pool;
        return new(new(world.Translation, 1 / (Village.X * unit), 1 / (Village.Y * unit)),
            new(Vector2.Transform(fire.At, world), 1 / (FoundByFire * unit), EdgeWidth * unit), FireOnEdge with { W = FireOnEdge.W * fire.Strength },
            Vector4.Lerp(Vector4.Lerp(SunOnEdge, MoonOnEdge, now.Dusk), LastSunOnEdge, now.Golden), Air with { W = Air.W * (1 - 0.6f * now.Dusk) });
    }

    /// <summary>By day all that stands throws its shadow away from the sun; by night people and animals theirs away from the fire that they stand at.</summary>
    static void DrawShadows(Painter painter, Matrix3x2 world, Hour now)
    {
        // a low sun still throws clear ones, but they are long, and would cover the land
        var sunshine = MathF.Max((now.Sky.Shadows - 0.09f * now.Dusk) * MathF.Min(1, 2.8f * (1 - now.Dusk)), now.Sky.LongShadows * (2 * now.Low.Color.A - 1));
        if (sunshine > 0)
            foreach (var thing in SpriteRenderer.Tall) thing.Cast(painter, world, now.Sunfall, now.Cast(thing.Transform.Position.XY(), sunshine));
        foreach (var figure in Figure.All)
        {
            var (foot, flame) = (figure.Transform.Position.XY(), Vector2.Zero);
            var unlit = now.Open(foot);
            if (sunshine > 0) figure.Cast(painter, world, Vector2.UnitX, now.Sunfall, now.Cast(foot, sunshine));
            if (now.Dusk <= 0) continue;
            var lit = unlit;
            foreach (ref readonly var pool in CollectionsMarshal.AsSpan(now.Pools)) (flame, lit) = (flame + pool.From(foot), pool.On(lit, foot));
            if (flame.Length() is not (> FaintFlame and var strength)) continue;
            // as wide as the figure whichever way it falls, and seen at a slant as all that lies on the ground
            var away = Vector2.Normalize(new Vector2(-flame.X, -flame.Y / Slant));
            figure.Cast(painter, world, new Vector2(-away.Y, away.X * Slant), new Vector2(away.X, away.Y * Slant), (lit * Firelit).WithAlpha(MathF.Min(0.4f, strength)));
        }
    }

    /// <summary>
    /// Between the clouds the moon reaches the land: broad bright places, ever farther apart, with dark ones between them. Where
    /// the northern lights stand above them they come and go in their colours.
    /// </summary>
    static void DrawMoonlight(Painter painter, Matrix3x2 world, Hour now, float dusk)
    {
        const float golden = 2.4f;
        for (var i = 2; i < 26; i += 2)
        {
            var (far, turn) = (3.6f * MathF.Sqrt(i), i * golden);
            var (wide, high) = (6 + i % 3, 2.8f + 0.4f * (i % 4));
            var place = new Rect(-wide, -high, 2 * wide, 2 * high);
            painter.Transform = Matrix3x2.CreateRotation(0.16f) * Matrix3x2.CreateTranslation(1.3f * far * MathF.Cos(turn), far * MathF.Sin(turn)) * world;
            if (!painter.Sees(place)) continue;
            var isNorthern = i % 3 == 0;
            var sky = now.Sky;
            var color = Color.Lerp(now.Ambient, isNorthern ? (sky.IsSplit ? MathF.Cos(turn) < 0 : i % 4 == 0) ? sky.North : sky.OtherNorth : sky.Moon, sky.Glow);
            painter.Quad(Glow.Shared.Texture, place, Glow.Uv(0), color.WithAlpha(dusk * (isNorthern ? 0.55f + 0.2f * (float)Math.Sin(Time.Now * 0.4 + i) : 0.5f)));
        }
    }

    /// <summary>The light on something that stands at this place of the world.</summary>
    internal static Shade Around(Vector2 foot, Matrix3x2 world, bool hasFace)
    {
        var now = Now.Value;
        if (now.IsPlain) return Shade.None;
        var left = Color.Lerp(now.Open(foot), Color.White, float.Lerp(OwnByDay, hasFace ? OwnFace : Own, now.Dusk));
        var low = now.Golden;
        var right = left * Color.Lerp(Color.Lerp(Cool, Color.White, now.Dusk), Blue, low);
        // houses far from the sun stand in the evening already
        if (low > 0) left = Color.Lerp(left * Color.Lerp(Sunny, Color.White, now.Dusk), Golden, low * MathF.Min(1, 1.5f * now.Sunlit(foot)));
        else left *= Color.Lerp(Sunny, Color.White, now.Dusk);
        if (now.Sky.Clear * low is > 0 and var clear) (left, right) = (Color.Lerp(left, Color.White, clear), Color.Lerp(right, Color.White, clear));
        if (hasFace && Fair * (1 - now.Dusk) is var fair) (left, right) = (Color.Lerp(left, Color.White, fair), Color.Lerp(right, Color.White, fair));
        var (nearest, flame) = (0f, 0f);
        foreach (ref readonly var pool in CollectionsMarshal.AsSpan(now.Pools))
        {
            if (MathF.Abs(foot.X - pool.At.X) >= pool.Radius + Aside || MathF.Abs(foot.Y - pool.At.Y) >= pool.Radius) continue;
            left = pool.On(left, foot with { X = foot.X - Aside });
            right = pool.On(right, foot with { X = foot.X + Aside });
            var from = pool.From(foot);
            if (hasFace) nearest = MathF.Max(nearest, from.LengthSquared());
            else flame += from.X;
        }
        (left, right) = (left * Facing(-flame), right * Facing(flame));
        if (hasFace && FaceByFire * MathF.Sqrt(nearest) is var bright) (left, right) = (Color.Lerp(left, Color.White, bright), Color.Lerp(right, Color.White, bright));
        return new Shade(left, right, (foot.X - Aside) * world.M11 + world.M31, (foot.X + Aside) * world.M11 + world.M31) { HasEdges = true, IsAlive = hasFace };
    }

    /// <summary>On a side that looks so much towards a fire, or away from it.</summary>
    static Color Facing(float flame) => Color.Lerp(Color.White, flame > 0 ? Fireside : Lee, MathF.Min(1, 2 * MathF.Abs(flame)));

    /// <summary>By night the moon brings out the shape of the land before the lamps are laid over it.</summary>
    internal static Shade OnLand
    {
        get
        {
            var left = 1 - 0.16f * Now.Value.Dusk;
            return left >= 1 ? Shade.None : new Shade(new Color(left, left, left), new Color(left, left, left), 0, 1);
        }
    }

    /// <summary>The light on a flake in the air, seen at this place of the play area.</summary>
    internal static Shade InTheAir(Vector2 seen)
    {
        var now = Now.Value;
        var (color, place) = (Color.Lerp(now.Ambient, Color.White, Airy), Vector2.Transform(seen, now.FromScreen));
        foreach (ref readonly var pool in CollectionsMarshal.AsSpan(now.Pools)) color = pool.On(color, place);
        return new Shade(color, color, seen.X - 1, seen.X + 1);
    }

    /// <summary>The light on smoke in this air, so far on its way: by night the fire or the water below shines into it.</summary>
    internal static Shade From(Color below, Shade air, float way)
    {
        var color = Color.Lerp(air.Left, below, Now.Value.Dusk * MathF.Max(0, 1 - way * 1.8f));
        return air with { Left = color, Right = color };
    }

    static void ReadSky(Hour now)
    {
        var (sum, any) = (Vector3.Zero, false);
        (now.Reach, now.Sky, now.Low, now.Sunfall) = (0, Sky.Plain, default, default);
        foreach (var light in now.Shining)
        {
            if (!light.IsGlobal) continue;
            (any, now.Reach, now.Sky, now.Low, now.Sunfall) = (true, light.OuterRadius, light.Sky, light.LowSun, light.Sunfall);
            sum += new Vector3(light.Color.R, light.Color.G, light.Color.B) * (light.Color.A * light.Intensity);
        }
        now.Ambient = any ? new Color(sum.X, sum.Y, sum.Z) : Color.White;
    }

    void Draw(Painter painter, Matrix3x2 world, float dusk, List<Pool> pools)
    {
        // A small flame is seen from afar as soon as it is the brightest thing around.
        var strength = MathF.Min(MathF.Sqrt(Intensity) * Early, 1) * Color.A * dusk;
        if (OuterRadius <= 0 || strength <= 0) return;
        var at = Transform.Position.XY();
        // in the last sun it would only darken the snow
        if (Now.Value.Golden is > 0 and var golden) strength *= 1 - InSun * golden * Now.Value.Sunlit(at);
        // The ground is seen from above at a slant.
        painter.Transform = Matrix3x2.CreateScale(1, Slant) * Matrix3x2.CreateTranslation(at) * world;
        var radius = MathF.Min(OuterRadius, Farthest);
        if (!painter.Sees(new Rect(-radius, -radius, 2 * radius, 2 * radius))) return;
        var pool = new Pool(at, radius, strength, (Color * Now.Value.Sky.Flame).WithAlpha(1), Now.Value.Ambient);
        for (var coat = 0; coat < Coats.Length; coat++)
        {
            var reach = radius * Coats[coat].Reach;
            painter.Quad(Glow.Shared.Texture, new Rect(-reach, -reach, 2 * reach, 2 * reach), Glow.Uv(0), pool[coat].WithAlpha(Coats[coat].Strength * strength));
        }
        pools.Add(pool);
    }
}

/// <summary>The light on one thing, from its left to its right, between two places across the play area.</summary>
readonly record struct Shade(Color Left, Color Right, float From, float To)
{
    public static readonly Shade None;
    /// <summary>On what has its colours from elsewhere, and stands in the air as all others do.</summary>
    public static readonly Shade Own = new() { HasEdges = true };

    /// <summary>It stands on the land: its edges are lit too, and far away they are paler.</summary>
    public bool HasEdges { get; init; }
    /// <summary>Somebody, who is never lost in the air or in the dark: his lines stay black, and his lit edge is as thin as they are.</summary>
    public bool IsAlive { get; init; }
    public bool IsNone => To <= From;
    public Color At(float x) => Color.Lerp(Left, Right, Math.Clamp((x - From) / (To - From), 0, 1));
}

/// <summary>What the edges of all that stands on the land see of it, in units of the play area; the last number of each colour is its strength.</summary>
/// <param name="Land">Its middle, and one over half its width and height.</param>
/// <param name="Fire">The greatest one, one over how far its light reaches, and the width of the edges.</param>
readonly record struct Surroundings(Vector4 Land, Vector4 Fire, Vector4 Flame, Vector4 Sky, Vector4 Air)
{
    /// <summary>Sun and moon are seen at the upper left.</summary>
    public static readonly Vector2 Skyward = new(-0.55f, 0.83f);

    /// <summary>From inside the edge to beyond it.</summary>
    public Vector2 ToSky(float width) => Skyward * (Fire.W * width);
    public Vector2 ToFire(Vector2 place, float width)
    {
        var way = new Vector2(Fire.X, Fire.Y) - place;
        return way * (Fire.W * width / MathF.Max(1, way.Length()));
    }
}

/// <summary>Round soft spots, from a mere point to a nearly hard disc, side by side in one texture.</summary>
public sealed class Glow
{
    const int Side = 128, Kinds = 8;
    static readonly RunStatic<Glow> Instance = new(() => new Glow());

    Glow()
    {
        var pixels = new byte[Side * Side * Kinds * 4];
        for (var y = 0; y < Side; y++)
            for (var x = 0; x < Side * Kinds; x++)
            {
                var distance = Vector2.Distance(new Vector2(x % Side + 0.5f, y + 0.5f), new Vector2(Side / 2f)) / (Side / 2f - 1);
                var value = (byte)(255 * Strength(distance, (float)(x / Side) / Kinds));
                pixels.AsSpan((y * Side * Kinds + x) * 4, 4).Fill(value);
            }
        Texture = new Texture(Side * Kinds, Side);
        Texture.Update(0, 0, Side * Kinds, Side, pixels);
        Spot = new Sprite { Name = "Spot", Texture = Texture, Uv = Uv(0), Size = new Vector2(100), Pivot = new Vector2(0.5f) };
        Disc = new Sprite { Name = "Disc", Texture = Texture, Uv = Uv(0.99f), Size = new Vector2(100), Pivot = new Vector2(0.5f) };
    }

    public static Glow Shared => Instance.Value;

    public Texture Texture { get; }
    /// <summary>A white spot that fades from its middle on, and one that fades only at its edge; 100 units wide.</summary>
    public Sprite Spot { get; }
    public Sprite Disc { get; }

    /// <summary>Where the spot lies that is full up to this share of its radius.</summary>
    internal static Vector4 Uv(float inner)
    {
        var kind = Math.Clamp((int)MathF.Round(inner * Kinds), 0, Kinds - 1);
        // Half a pixel inside, so that no neighbour shines in.
        return new Vector4((kind + 0.5f / Side) / Kinds, 0.5f / Side, (kind + 1 - 0.5f / Side) / Kinds, 1 - 0.5f / Side);
    }

    /// <summary>How bright it is at a share of the radius.</summary>
    internal static float Strength(float distance, float inner)
    {
        var fade = Math.Clamp((1 - distance) / (1 - inner), 0, 1);
        return fade * fade * (3 - 2 * fade);
    }
}
