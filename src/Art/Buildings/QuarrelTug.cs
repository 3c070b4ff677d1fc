namespace Brindlemoor.Art;

/// <summary>Both sides of Quarrel want the lawn beside the castle. They have pulled for it since the first snow, and the flag still hangs in the middle.</summary>
public static partial class Land
{
    static Pic TugOfWar()
    {
        const double hands = 60, apart = 72, grip = 54;
        var p = new Pic();
        foreach (int side in new[] { -1, 1 }) p.Fill(G.Ellipse(side * (apart + 14), 2, 50, 13), Iso.ShadowTone, 0.3, solid: false);
        // what is left of it hangs down behind them, and lies on the grass
        string rope = string.Concat(G.Line(new(-grip, -hands), new(grip, -hands)), string.Concat(new[] { -1, 1 }.Select(static side =>
            G.Curve(new(side * grip, -hands), new(side * (apart + 24), -hands + 4),
                new(side * (apart + 46), -34), new(side * (apart + 54), -8), new(side * (apart + 72), 3)))));
        p.Line(rope, Pal.Ink, 11).Line(rope, Pal.Hide.Base, 6);
        foreach (var (side, who, cloth) in new[] { (-1, Grandfather, Ground.Scarlet), (1, Chatting with { Hat = Hats.Beanie }, Ground.Azure) })
            p.Add(Human.Still(who with { Eyes = Faces.Bright, Mouth = who.Beard == null ? Faces.Grin : who.Mouth, Cloth = cloth, HatTone = cloth,
                Scarf = Pal.White, Hands = Pal.White },
                new() { Near = 84, Far = 70, LegNear = 34, LegFar = 4, Head = -16 }), side * apart, 0, turn: side * 30, scale: 0.94, flip: side < 0);
        // by it everybody sees that nobody wins
        p.Add(new Pic().Two(G.Poly(new(-11, -hands), new(11, -hands), new(0, -hands + 30)), Pal.Yellow, 3).Outline(3), 0, 0);
        p.Points["Room"] = new(150, 40);
        return p;
    }

    /// <summary>Between them: whoever loses gets wet feet.</summary>
    static Pic Meltwater() => new Pic().Fill(G.Ellipse(0, 4, 30, 9), "#3E6FAE", solid: false).Fill(G.Ellipse(0, 6, 26, 6.6), "#8CCBF6", solid: false);
}
