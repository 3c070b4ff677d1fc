using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// Light on the world; the interface stays as it is. A global light shines everywhere, a spot around its object: in full up
/// to the inner radius, fading up to the outer one. Without a global light it is bright day.
/// </summary>
public sealed class Light : Component
{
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
        if (ambient is { R: >= 1, G: >= 1, B: >= 1 }) return;
        var world = painter.Transform;
        painter.BeginLights(ambient);
        foreach (var light in Shining.Value)
            if (!light.IsGlobal) light.Draw(painter, world);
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

    void Draw(Painter painter, Matrix3x2 world)
    {
        if (OuterRadius <= 0) return;
        painter.Transform = Transform.Matrix * world;
        var area = new Rect(-OuterRadius, -OuterRadius, 2 * OuterRadius, 2 * OuterRadius);
        if (!painter.Sees(area)) return;
        var uv = Glow.Uv(InnerRadius / OuterRadius);
        // A colour holds no more than 1, so what is stronger is laid on in several coats.
        for (var rest = Intensity * Color.A; rest > 0; rest--)
        {
            var strength = MathF.Min(rest, 1);
            painter.Quad(Glow.Shared.Texture, area, uv, new Color(Color.R * strength, Color.G * strength, Color.B * strength));
        }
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
