namespace Brindlemoor.Art;

/// <summary>How somebody strikes; it decides the movements of a fight.</summary>
public enum Style { Swing, Shoot, Cast }

/// <summary>Somebody with a name: a portrait and a figure, and outfits under the numbers of their skins.</summary>
public sealed record Hero(int Id, Tone Frame, Person Look, string Weapon, Style Style = Style.Swing)
{
    public (int Skin, Person Look)[] Outfits { get; init; } = [];
    public Stance Stance { get; init; }
    /// <summary>How far the portrait is moved down and made smaller, so that a tall hat has room.</summary>
    public double Drop { get; init; }
    public double Zoom { get; init; } = 1;

    public Pic Portrait(Person? outfit = null) => Portraits.Make(outfit ?? Look, Frame, Drop, Zoom);

    /// <summary>How broad shoulders can be without a frame to cut them: beyond that they would end in the air.</summary>
    const double Broadest = 1.14;

    /// <summary>The same without a frame, for who stands in a picture of his own.</summary>
    public Pic Bust(Person? outfit = null)
    {
        var look = outfit ?? Look;
        var bust = Portraits.Bust(look with { Wide = Math.Min(look.Wide, Broadest / Zoom) });
        return new Pic(256, 256).Clipped(new Pic().Add(bust, 0, 0, scale: Zoom), 130, 126 + Drop, "M-80 -80H336V250H-80Z");
    }

    public static readonly Tone Common = Pal.Blue, Epic = Pal.Purple, Legend = Pal.Yellow;
}

/// <summary>All heroes. Each has one thing that nobody else has; it is drawn largest.</summary>
public static class Heroes
{
    public static IEnumerable<Hero> All => [.. Woodfolk.All.Concat(Hillfolk.All).Concat(Seafolk.All).Concat(Gardeners.All).Select(Bearing.Of)];
}
