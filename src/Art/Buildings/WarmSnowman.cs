namespace Brindlemoor.Art;

/// <summary>Warmwater's children have never seen a man who holds as still as those in the bath.</summary>
public static partial class Land
{
    static Pic SnowCapybara()
    {
        const double large = 1.24;
        var p = new Pic().Add(Capybara(true).Dyed(static colour => colour switch
        {
            "#E0AC78" or "#F0CFA0" or "#FFF6E4" => "#FFFFFF", "#BC8252" => "#F0F5FF", "#8E5A3E" => "#B9CDF0", "#57372C" => "#7A94CA", _ => colour,
        }), 0, 0, scale: large);
        var whole = new Pic().Fill(G.Ellipse(6, 10, 112, 24), Pal.Snow.Light, 0.9, solid: false).Add(Still(p), 0, 0)
            // it needs one more handful behind its ear
            .Add(Human.Still(Grandchild, new() { Near = 104, Far = -30, Body = -4 }, mood: "Glad").Outline(3.2), 98, 12, scale: 0.76);
        whole.Points["Room"] = new(120, 36);
        return whole;
    }
}
