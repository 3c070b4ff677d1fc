using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// Light on the world; the interface stays as it is. A global light shines everywhere, a spot around its object: in full up
/// to the inner radius, fading up to the outer one. Without a global light it is bright day.
/// </summary>
public sealed class Light : Component
{
    const float Slant = 0.8f, Brightest = 5.2f, Early = 1.4f, Fullest = 1.1f, Heart = 0.3f;
    static readonly Color Ember = new(0.85f, 0.66f, 0.88f);

    static readonly RunStatic<List<Light>> Shining = new(() => []);

    public bool IsGlobal { get; set; }
    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;
    /// <summary>In world units.</summary>
    public float InnerRadius { get; set; } = 1;
    public float OuterRadius { get; set; } = 3;

    protected internal override void OnEnabled() => Shining.Value.Add(this);
    protected internal override void OnDisabled() => Shining.Value.Remove(this);

    /// <summary>Lights what has been drawn so far. The painter's transform leads from the world to the screen.</summary>
    internal static void DrawAll(Painter painter)
    {
        var ambient = Ambient();
        // Lamps can't be told from the snow by day: they come out as it gets darker.
        var dusk = Math.Clamp((1 - (ambient.R + ambient.G + ambient.B) / 3) * 3.6f, 0, 1);
        if (dusk <= 0) return;
        var world = painter.Transform;
        painter.BeginLights(ambient);
        foreach (var light in Shining.Value)
            if (!light.IsGlobal) light.Draw(painter, world, dusk);
        painter.EndLights();
    }

    static Color Ambient()
    {
        var (sum, any) = (Vector3.Zero, false);
        foreach (var light in Shining.Value)
        {
            if (!light.IsGlobal) continue;
            any = true;
            sum += new Vector3(light.Color.R, light.Color.G, light.Color.B) * (light.Color.A * light.Intensity);
        }
        return any ? new Color(sum.X, sum.Y, sum.Z) : Color.White;
    }

    void Draw(Painter painter, Matrix3x2 world, float dusk)
    {
        // A small flame is seen from afar as soon as it is the brightest thing around.
        var strength = MathF.Min(MathF.Sqrt(Intensity) * Early, Fullest) * Color.A * dusk;
        if (OuterRadius <= 0 || strength <= 0) return;
        // The ground is seen from above at a slant.
        painter.Transform = Matrix3x2.CreateScale(1, Slant) * Transform.Matrix * world;
        if (!painter.Sees(new Rect(-OuterRadius, -OuterRadius, 2 * OuterRadius, 2 * OuterRadius))) return;
        // A great fire is seen from afar, but lights no more than what is around it: the night stays blue.
        var near = MathF.Min(OuterRadius, Brightest);
        if (OuterRadius > near) Lay(painter, OuterRadius, 0, Color * Ember, strength * 0.2f);
        var inner = MathF.Min(InnerRadius / near, 0.2f);
        // Embers at the rim, its own colour within, a little paler near the flame: a plain fade into blue night would be grey.
        Lay(painter, near, inner, Color * Ember, strength);
        Lay(painter, near * Mix(0.7f, inner), inner, Color, strength * 0.9f);
        Lay(painter, near * Mix(0.4f, inner), inner, Color.Lerp(Color, Color.White, Heart), strength * 0.8f);
    }

    static float Mix(float share, float inner) => share + (1 - share) * inner;

    /// <summary>No coat is stronger than 1, so what shines more is laid on in several.</summary>
    static void Lay(Painter painter, float radius, float inner, Color color, float strength)
    {
        var area = new Rect(-radius, -radius, 2 * radius, 2 * radius);
        for (; strength > 0; strength--)
            painter.Quad(Glow.Shared.Texture, area, Glow.Uv(inner), color.WithAlpha(MathF.Min(strength, 1)));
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
                var value = (byte)(255 * Strength(x % Side, y, (float)(x / Side) / Kinds));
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

    static float Strength(int x, int y, float inner)
    {
        var distance = Vector2.Distance(new Vector2(x + 0.5f, y + 0.5f), new Vector2(Side / 2f)) / (Side / 2f - 1);
        var fade = Math.Clamp((1 - distance) / (1 - inner), 0, 1);
        return fade * fade * (3 - 2 * fade);
    }
}
