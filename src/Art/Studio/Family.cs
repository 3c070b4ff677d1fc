using Brindlemoor.Engine;

namespace Brindlemoor.Art;

/// <summary>One picture that the game asks for by name (atlas, slash, sprite).</summary>
public sealed record Drawing(string Name, Func<Pic> Make)
{
    /// <summary>Edges of a nine-slice that keep their size, in pixels: left, top, right, bottom.</summary>
    public (double Left, double Top, double Right, double Bottom)? Border { get; init; }
    /// <summary>Keep the whole W x H of the picture and put the pivot at its middle, in place of cutting empty borders.</summary>
    public bool Whole { get; init; }
    /// <summary>Sheet pixels for one pixel of the reference screen. Soft things (light, drifts) need less than 1.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>Softens edges by so many sheet pixels: what is drawn small and shown large would else have steps.</summary>
    public float Soft { get; init; }
    /// <summary>Keeps only what shines, with its glow, of a picture that is black otherwise.</summary>
    public bool Shining { get; init; }
    /// <summary>How far that glow reaches, in pixels of the reference screen.</summary>
    public float Glow { get; init; } = Lamplight;
    const float Lamplight = 13;
    /// <summary>Changes the colours of the finished text: another land's snow, a faded plan.</summary>
    public Func<string, string>? Recolour { get; init; }

    /// <summary>The part of the name before the first slash: what the game loads together.</summary>
    public string Atlas => Name.Split('/')[0];

    public Cut Draw()
    {
        var pic = Make();
        string text = Whole ? pic.Svg() : Sheet.OnCanvas(pic);
        if (Recolour != null) text = Recolour(text);
        // lines give no light: they would lie as a pale veil over the dark ones below
        if (Shining) text = text.Replace(Pal.Ink, "#000000");
        var cut = Cache.Picture(Name, $"{Whole} {Scale} {Soft}{(Shining ? "Shine" : "")}{(Glow == Lamplight ? "" : $"{Glow} ")}{text}",
            () => Whole ? Sheet.Whole(Name, text, pic.W, pic.H, Scale, Shining ? Glow : null, Soft) : Sheet.Trim(Name, text, Scale, Shining ? Glow : null, Soft));
        P zero = Whole ? new(pic.W / 2, pic.H / 2) : default;
        var points = pic.Points.ToDictionary(p => p.Key, p => p.Value - zero);
        // from there on only its shadow is seen
        if (pic.Foot.Count > 0) points["End"] = new((Sheet.End(cut.Pixels) - cut.Pivot.X) / Scale, 0);
        return cut with { Points = points };
    }

    /// <summary>What the sheet says about this picture, all in sheet pixels.</summary>
    internal SheetSprite Entry(Cut cut, (long At, int Bytes) packed) =>
        new(Name, packed.At, packed.Bytes, cut.Pixels.Width, cut.Pixels.Height, cut.Pivot.X, cut.Pivot.Y)
        {
            Scale = Scale,
            Border = Border is { } b ? new((float)b.Left * Scale, (float)b.Top * Scale, (float)b.Right * Scale, (float)b.Bottom * Scale) : null,
            Points = cut.Points is { Count: > 0 } p ? p.ToDictionary(q => q.Key, q => new SheetPoint((float)q.Value.X * Scale, (float)q.Value.Y * Scale)) : null,
        };
}

/// <summary>Pictures that belong together, shown on one contact sheet.</summary>
public sealed record Family(string Name, IReadOnlyList<Drawing> Drawings, int Columns = 8)
{
    /// <summary>Pictures that differ less than this at a glance are too alike; 0 where tiers and poses may be close.</summary>
    public double Apart { get; init; }
}

/// <summary>Everything that the studio draws, poses and sounds. Each family stands in the folder of its subject.</summary>
public static partial class Studio
{
    public static IEnumerable<Family> Families => [.. BuildingFamilies, .. PeopleFamilies, .. KitFamilies, .. IconFamilies, .. FightFamilies, .. ShowFamilies];

    /// <summary>Figures: their parts are drawings of the families, their movements are keys.</summary>
    public static IEnumerable<RigData> Rigs => [.. PeopleRigs, .. BuildingRigs, .. KitRigs];
}
