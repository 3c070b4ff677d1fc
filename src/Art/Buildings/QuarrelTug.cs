namespace Brindlemoor.Art;

/// <summary>Both sides of Quarrel want the lawn beside the castle. They have pulled for it since the first snow, and the flag still hangs in the middle.</summary>
public static partial class Land
{
    static Pic TugOfWar()
    {
        const double hands = 54, apart = 66;
        var p = new Pic();
        foreach (int side in new[] { -1, 1 }) p.Fill(G.Ellipse(side * apart + 6, 2, 46, 13), Iso.ShadowTone, 0.3, solid: false);
        foreach (var (side, who, cloth) in new[] { (-1, Grandfather, Ground.Scarlet), (1, Chatting with { Hat = Hats.Beanie }, Ground.Azure) })
            p.Add(Human.Still(who with { Eyes = Faces.Stern, Mouth = who.Beard == null ? Faces.Frown : who.Mouth, Cloth = cloth, HatTone = cloth, Scarf = Pal.White, Hands = Pal.White },
                new() { Near = 84, Far = 70, LegNear = 26, LegFar = -8, Head = -12 }), side * apart, 0, turn: side * 18, scale: 0.94, flip: side < 0);
        string rope = G.Curve(new(-112, -8), new(-100, -34), new(-66, -hands), new(-40, -hands), new(40, -hands), new(66, -hands), new(100, -34), new(112, -8));
        p.Line(rope, Pal.Ink, 11).Line(rope, Pal.Hide.Base, 6);
        // by it everybody sees that nobody wins
        p.Add(new Pic().Two(G.Poly(new(-11, -hands), new(11, -hands), new(0, -hands + 30)), Pal.Yellow, 3).Outline(3), 0, 0);
        p.Points["Room"] = new(120, 40);
        return p;
    }

    /// <summary>Between them: whoever loses gets wet feet.</summary>
    static Pic Meltwater() => new Pic().Fill(G.Ellipse(0, 4, 30, 9), "#3E6FAE", solid: false).Fill(G.Ellipse(0, 6, 26, 6.6), "#8CCBF6", solid: false);
}
