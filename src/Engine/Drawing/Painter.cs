using System.Numerics;
using System.Runtime.CompilerServices;

namespace Brindlemoor.Engine;

/// <summary>
/// Draws a frame. Its space is the play area: 1080 x 1920 units, origin in the lower left corner, y up, whatever the
/// window's size; more of the world may show around it. Everything is drawn through <see cref="Transform"/>, <see cref="Tint"/> and <see cref="Effect"/> as they
/// stand; who changes them restores them.
/// </summary>
public abstract class Painter
{
    public const float Width = 1080, Height = 1920;
    /// <summary>What every window shows whole, and where the interface keeps to.</summary>
    public static readonly Rect Area = new(0, 0, Width, Height);
    static readonly Vector4 WholeTexture = new(0, 0, 1, 1);
    /// <summary>One for all: each window that opens has a painter of its own, and the card would keep a white of each.</summary>
    static readonly RunStatic<Texture> White = new(MakeWhite);

    readonly Stack<Rect> _clips = new();
    // Corners of a clipped shape: a polygon of eight gains at most one corner at each of four edges, and again where a large picture is cut.
    readonly Vector4[] _shape = new Vector4[16], _cut = new Vector4[16];

    /// <summary>From the space of what is being drawn into the play area.</summary>
    public Matrix3x2 Transform { get; set; } = Matrix3x2.Identity;
    /// <summary>Multiplied into every colour: a group's opacity, a figure's tint.</summary>
    public Color Tint { get; set; } = Color.White;
    public Effect Effect { get; set; } = Effect.None;
    /// <summary>The light that falls on what stands in the world, multiplied into its colours.</summary>
    internal Shade Shade { get; set; } = Shade.None;
    /// <summary>Where that stands: the same for a whole frame.</summary>
    internal Surroundings Around { get; set; }

    /// <summary>
    /// Pixels of the finished picture for one unit, across and up: letters are drawn in this size to be sharp. A window has
    /// whole pixels, so the two differ by a hair.
    /// </summary>
    public Vector2 Density { get; protected set; } = Vector2.One;
    public float Scale => Density.X;

    /// <summary>Whether one frame follows the other, so that what is new may come a little later.</summary>
    protected internal virtual bool IsPatient => false;

    /// <summary>Gets a picture ready that will soon be drawn. Its pixels were read. False: only a part of it, and it is to be asked again.</summary>
    protected internal virtual bool Bring(Texture picture) => true;

    /// <summary>All that the picture shows, in units of the play area.</summary>
    public Rect Window { get; protected set; } = Area;

    /// <summary>The current clip in the play area, so that rows outside it can be skipped.</summary>
    public Rect Clip { get; private set; } = Area;

    /// <summary>Until <see cref="EndClip"/> nothing is drawn outside the rectangle, which lies in the current transform.</summary>
    public void BeginClip(Rect inside)
    {
        _clips.Push(Clip);
        Clip = Clip.Overlap(inside.Through(Transform));
    }

    /// <summary>Until <see cref="EndClip"/> the whole window is drawn on, whatever was clipped before.</summary>
    public void BeginWindow()
    {
        _clips.Push(Clip);
        Clip = Window;
    }

    public void EndClip() => Clip = _clips.Pop();

    /// <summary>Whether any of the rectangle, which lies in the current transform, can be seen.</summary>
    public bool Sees(Rect area) => Clip.Overlaps(area.Through(Transform));

    public void Draw(Sprite sprite, Color color) => Quad(sprite.Texture, sprite.Rect, sprite.Uv, color);

    /// <summary>A filled rectangle without a picture.</summary>
    public void Fill(Rect to, Color color) => Quad(White, to, WholeTexture, color);

    /// <summary>Draws a part of a texture into the rectangle.</summary>
    public void Quad(Texture texture, Rect to, Vector4 uv, Color color) =>
        Quad(texture, to.Min, new Vector2(to.Right, to.Y), to.Max, new Vector2(to.X, to.Top), uv, color);

    /// <summary>Draws a part of a texture into any four corners: lower left, lower right, upper right, upper left.</summary>
    public void Quad(Texture texture, Vector2 a, Vector2 b, Vector2 c, Vector2 d, Vector4 uv, Color color)
    {
        var t = Transform;
        var corners = new Corners();
        corners[0] = new Vector4(Vector2.Transform(a, t), uv.X, uv.W);
        corners[1] = new Vector4(Vector2.Transform(b, t), uv.Z, uv.W);
        corners[2] = new Vector4(Vector2.Transform(c, t), uv.Z, uv.Y);
        corners[3] = new Vector4(Vector2.Transform(d, t), uv.X, uv.Y);
        var shine = Effect.Shine < 0 ? NoShine : Shine(Effect.ShineOver.Width > 0 ? Effect.ShineOver : Rect.Between(a, c));
        Show(texture, corners, color * Tint, shine);
    }

    /// <summary>Draws a convex shape of up to eight corners; each has its own place in the texture, 0 to 1, y down.</summary>
    public void Shape(Texture texture, ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> uv, Color color)
    {
        Span<Vector4> placed = stackalloc Vector4[8];
        for (var i = 0; i < corners.Length; i++) placed[i] = new Vector4(Vector2.Transform(corners[i], Transform), uv[i].X, uv[i].Y);
        var shine = Effect is { Shine: >= 0, ShineOver.Width: > 0 } ? Shine(Effect.ShineOver) : NoShine;
        Show(texture, placed[..corners.Length], color * Tint, shine);
    }

    /// <summary>
    /// Everything drawn from here to <see cref="EndLights"/> goes into a map of light, and then the picture so far is
    /// multiplied with that, inside the clip. Ambient is what shines everywhere.
    /// </summary>
    public abstract void BeginLights(Color ambient);
    public abstract void EndLights();

    /// <summary>
    /// Puts a convex shape into the picture. Corners hold the place in the play area and in the texture. Shine gives the
    /// distance from the band of light at (x, y): x * X + y * Y + Z.
    /// </summary>
    protected internal abstract void Add(Texture texture, ReadOnlySpan<Vector4> corners, Color color, Vector3 shine);

    /// <summary>Half the width of the band of light, as a share of what it crosses.</summary>
    internal const float ShineWidth = 0.12f, ShineStrength = 0.7f;
    protected static readonly Vector3 NoShine = new(0, 0, 1);
    /// <summary>How bright the eye finds red, green and blue.</summary>
    internal static readonly Vector3 Grey = new(0.299f, 0.587f, 0.114f);
    /// <summary>
    /// How much light a colour gets, for the card as for the processor. Snow takes the blue of the night, brightest where the moon meets it;
    /// a red roof stays red, and dark fur and leaves are still told from the ground.
    /// </summary>
    internal const string InNight = """
         lit(vec4 c, vec3 light)
        {
            float white = min(c.r, min(c.g, c.b)) / max(c.a, 0.01);
            float grey = dot(light, vec3(0.299, 0.587, 0.114));
            float dark = 1 - smoothstep(0.4, 0.75, max(c.r, max(c.g, c.b)) / max(c.a, 0.01));
            return mix(mix(light, vec3(grey * 0.9 + 0.34), 0.75), light, smoothstep(0.3, 0.7, white)) * (mix(0.86, 1.2, smoothstep(0.55, 0.95, white)) + 0.9 * dark * max(0, 0.9 - grey));
        }
        """;
    /// <summary>The lit edge of somebody, as a share of that of a house.</summary>
    internal const float ThinEdge = 0.5f;
    /// <summary>
    /// What light and air do to the edges of all that stands on the land. Towards the fire and the sky, where the picture ends, its paint takes their
    /// colour and its ink stays dark; far away that is paler, so that the village is looked at first. Somebody has black lines everywhere.
    /// </summary>
    internal const string OnEdges = """
        uniform vec4 land, fire, flame, sky, air;
        // in which leaves and flowers are drawn
        const vec3 SOFT_INK = vec3(0.34, 0.41, 0.63);

        float paint(vec4 c)
        {
            vec3 own = c.rgb / max(c.a, 0.01);
            return smoothstep(0.3, 0.8, max(own.r, max(own.g, own.b))) * smoothstep(0.05, 0.2, distance(own, SOFT_INK));
        }

        vec4 inAir(vec4 c, float paint, vec2 place)
        {
            vec2 way = (place - land.xy) * land.zw;
            float far = smoothstep(0.5, 1.1, length(way) + 0.15 * way.y);
            return vec4(mix(c.rgb, air.rgb * c.a, air.a * far * (1 - 0.9 * paint)), c.a);
        }

        vec4 inked(vec4 c)
        {
            return vec4(c.rgb * mix(0.45, 1, smoothstep(0.3, 0.42, max(c.r, max(c.g, c.b)) / max(c.a, 0.01))), c.a);
        }

        vec3 edge(vec4 c, vec3 light, float strength, float beyond)
        {
            return light * (c.a - c.rgb) * strength * smoothstep(0.2, 0.5, c.a - beyond);
        }

        vec4 edged(vec4 c, float paint, vec2 place, float beyondFire, float beyondSky)
        {
            float near = smoothstep(0, 0.8, 1 - length((fire.xy - place) * vec2(1, 1.4)) * fire.z);
            c.rgb += edge(c, sky.rgb, sky.a * paint, beyondSky);
            c.rgb += edge(c, flame.rgb, flame.a * paint * near, beyondFire);
            return c;
        }
        """;
    /// <summary>The map of light has this share of the picture's size: light is soft, but one sees whose shadow it is.</summary>
    protected const float LightScale = 0.5f;

    /// <summary>Forgets what the last thing drawn may have left behind.</summary>
    internal void Restore(Matrix3x2 transform, Rect clip)
    {
        (Transform, Tint, Effect, Shade, Clip) = (transform, Color.White, Effect.None, Shade.None, clip);
        _clips.Clear();
    }

    void Show(Texture texture, ReadOnlySpan<Vector4> corners, Color color, Vector3 shine)
    {
        if (color.A <= 0) return;
        Vector4 min = corners[0], max = min;
        foreach (var corner in corners[1..])
        {
            min = Vector4.Min(min, corner);
            max = Vector4.Max(max, corner);
        }
        var clip = Clip;
        if (max.X <= clip.X || min.X >= clip.Right || max.Y <= clip.Y || min.Y >= clip.Top) return;
        if (min.X < clip.X || max.X > clip.Right || min.Y < clip.Y || max.Y > clip.Top) corners = Cut(corners, clip);
        if (corners.Length >= 3) Add(texture, corners, color, shine);
    }

    /// <summary>What remains of a shape inside the clip. Cutting here, not on the card, lets a clipped list share its draw with the rest.</summary>
    protected ReadOnlySpan<Vector4> Cut(ReadOnlySpan<Vector4> corners, Rect clip)
    {
        corners.CopyTo(_shape);
        var count = corners.Length;
        count = CutEdge(_shape, count, _cut, new Vector3(1, 0, -clip.X));
        count = CutEdge(_cut, count, _shape, new Vector3(-1, 0, clip.Right));
        count = CutEdge(_shape, count, _cut, new Vector3(0, 1, -clip.Y));
        count = CutEdge(_cut, count, _shape, new Vector3(0, -1, clip.Top));
        return _shape.AsSpan(0, count);
    }

    /// <summary>Keeps the part of a shape that lies on the positive side of an edge.</summary>
    static int CutEdge(Vector4[] from, int count, Vector4[] to, Vector3 edge)
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var (here, next) = (from[i], from[i + 1 == count ? 0 : i + 1]);
            var (side, nextSide) = (Side(here, edge), Side(next, edge));
            if (side >= 0) to[kept++] = here;
            if (side >= 0 != nextSide >= 0) to[kept++] = Vector4.Lerp(here, next, side / (side - nextSide));
        }
        return kept;
    }

    static float Side(Vector4 corner, Vector3 edge) => corner.X * edge.X + corner.Y * edge.Y + edge.Z;

    /// <summary>The slanted band of light on its way over a rectangle of the current transform.</summary>
    Vector3 Shine(Rect over)
    {
        const float slant = 0.35f;
        if (!Matrix3x2.Invert(Transform, out var back)) return NoShine;
        // From the play area into shares of the rectangle, then the distance from the band's middle.
        var (kx, ky) = (1 / over.Width, slant / over.Height);
        var middle = -ShineWidth + Effect.Shine * (1 + slant + 2 * ShineWidth);
        return new Vector3(back.M11 * kx + back.M12 * ky, back.M21 * kx + back.M22 * ky,
            (back.M31 - over.X) * kx + (back.M32 - over.Y) * ky - middle);
    }

    static Texture MakeWhite()
    {
        var white = new Texture(1, 1);
        white.Update(0, 0, 1, 1, [255, 255, 255, 255]);
        return white;
    }

    [InlineArray(4)]
    struct Corners
    {
        Vector4 _first;
    }
}
