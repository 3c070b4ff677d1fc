namespace Brindlemoor.Art;

/// <summary>Draws a part of a person onto a picture, in the person's own colours.</summary>
public delegate void Feature(Pic p, Person k);

/// <summary>
/// Somebody's looks. One person gives the portrait, the figure and the faces, so that they cannot drift apart.
/// Everything on the head is drawn around the middle of a face 114 wide; what is worn on the body, around the hip of a figure 130 high.
/// </summary>
public sealed record Person
{
    public Tone Skin { get; init; } = Folk.Pale;
    public Tone Hair { get; init; } = Folk.Chestnut;
    public Feature? Cut { get; init; }
    /// <summary>What is seen behind the shoulders: long hair, an axe on the back.</summary>
    public Feature? Back { get; init; }
    public Feature? Beard { get; init; }
    public Feature? Hat { get; init; }
    /// <summary>What stands behind the head: the back of a hood, a brim, a wing.</summary>
    public Feature? Behind { get; init; }
    /// <summary>The one thing that nobody else has.</summary>
    public Feature? Mark { get; init; }
    /// <summary>What is worn over the eyes; it belongs to the face and stays when the eyes close.</summary>
    public Feature? Glasses { get; init; }
    public Feature Shape { get; init; } = Heads.Round;
    public Feature Eyes { get; init; } = Faces.Bright;
    public Feature Mouth { get; init; } = Faces.Smile;
    public string Iris { get; init; } = "#B0703A";
    public bool Lashes { get; init; }
    public Tone HatTone { get; init; } = Pal.Red;
    public Tone HatTrim { get; init; } = Folk.Fur;

    public Garment Garment { get; init; } = Garments.Coat;
    public Tone Cloth { get; init; } = Pal.Blue;
    public Tone Trim { get; init; } = Folk.Fur;
    public Tone? Scarf { get; init; }
    public Tone? Sleeves { get; init; }
    public Tone? Hands { get; init; }
    public Tone Legs { get; init; } = Pal.Iron;
    public Tone Boots { get; init; } = Pal.DarkWood;
    public Feature Shoe { get; init; } = Shoes.Boots;
    /// <summary>Carried on the back of the figure: a cape, a satchel, wings.</summary>
    public Feature? Pack { get; init; }
    /// <summary>Height and breadth against others.</summary>
    public double Size { get; init; } = 1;
    public double Wide { get; init; } = 1;
    /// <summary>Length of the legs and size of the head, against others.</summary>
    public double LegLong { get; init; } = 1;
    public double HeadSize { get; init; } = 1;
    /// <summary>Another head on the same shoulders; both are small then.</summary>
    public Person? Twin { get; init; }
    /// <summary>How far away the other stands who has a body of his own.</summary>
    public double Apart { get; init; }
    /// <summary>He is seen from near, on a page of his own.</summary>
    public bool IsNear { get; init; }
    /// <summary>The far sleeve is pinned up.</summary>
    public bool OneArm { get; init; }
}

/// <summary>Colours of skin, hair and fur.</summary>
public static class Folk
{
    public static readonly Tone Pale = new("#FFE3CC", "#FBCBA7", "#E09E80", "#A5604F"), Tan = new("#F2C091", "#DF9F6C", "#B97450", "#7F4538"), Brown = new("#B87A55",
        "#96593D", "#6F3D30", "#472424"), Dark = new("#8E5A45", "#6E4033", "#4F2B2A", "#331B20");
    public static readonly Tone Frost = new("#DDEBFF", "#AFC9F2", "#7C9BD6", "#4A649F"), White = new("#FFFFFF", "#EEF3FC", "#BFCDE8", "#8192BC");
    public static readonly Tone Ginger = new("#F6A04D", "#DC7530", "#A94D2A", "#6B2D22"), Black = new("#55507A", "#3A3459", "#282342", "#1B1730"), Grey = new("#F1F2F8",
        "#CBD0E2", "#9DA3C2", "#6C7297"), Blond = new("#FFE08A", "#F3BE4E", "#C98A34", "#845326"), Chestnut = new("#A5663F", "#7C4730", "#583028", "#3A1E20");
    public static readonly Tone Fur = new("#FFF7E8", "#F3E2C7", "#CFB594", "#927661");
}

/// <summary>What is worn on the body: once as seen in a portrait, once on the figure.</summary>
public sealed record Garment(Feature Bust, Feature Torso)
{
    /// <summary>The figure from behind.</summary>
    public Feature Rear { get; init; } = Torso;
}

/// <summary>Skulls with their ears.</summary>
public static class Heads
{
    static void Draw(Pic p, Person k, string face)
    {
        p.Two(G.Ellipse(56, 6, 13, 17), k.Skin, 5).Two(face, k.Skin, 8);
        if (k.IsNear) Near.Shaded(p, face);
        p.Inside(face, G.Ellipse(-38, 24, 13, 8), "#F2726B", 0.42).Inside(face, G.Ellipse(26, 24, 14, 8), "#F2726B", 0.42);
    }

    public static void Round(Pic p, Person k) =>
        Draw(p, k, G.Blob(new(0, -66), new(40, -54), new(57, -14), new(50, 22), new(28, 48), new(-4, 58), new(-36, 46), new(-54, 18), new(-57, -16), new(-40, -54)));
    public static void Long(Pic p, Person k) =>
        Draw(p, k, G.Blob(new(0, -72), new(36, -60), new(50, -18), new(44, 28), new(20, 62), new(-4, 70), new(-26, 62), new(-46, 28), new(-50, -18), new(-36, -60)));
    public static void Square(Pic p, Person k) =>
        Draw(p, k, G.Round(0.8, new(0, -66), new(42, -56), new(58, -14), new(58, 24), new(46, 54), new(0, 62), new(-48, 54), new(-60, 24), new(-58, -14), new(-42, -56)));
    public static void Chubby(Pic p, Person k) =>
        Draw(p, k, G.Blob(new(0, -62), new(42, -50), new(62, -8), new(62, 28), new(34, 54), new(-4, 58), new(-42, 54), new(-68, 28), new(-62, -8), new(-42, -50)));
    static readonly P Second = new(43, -8);

    /// <summary>One head, or two side by side.</summary>
    public static Pic Each(Person k, Func<Person, Pic> draw) => k.Twin is not { } twin ? draw(k)
        : new Pic().Add(draw(twin), Second.X, Second.Y, scale: 0.64).Add(draw(k with { Twin = null }), -Second.X, -Second.Y, scale: 0.64);

    public static void BigEars(Pic p, Person k)
    {
        p.Two(G.Blob(new(48, -10), new(76, -26), new(86, -2), new(70, 22), new(48, 22)), k.Skin, 5).Two(G.Blob(new(-48, -8), new(-74, -22), new(-80, 0), new(-66, 20), new(-48, 20)), k.Skin, 5);
        Round(p, k);
    }
}
