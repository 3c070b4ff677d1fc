namespace Brindlemoor.Art;

/// <summary>Both sides of Quarrel want the lawn beside the castle. They have pulled for it since the first snow, and the flag still hangs in the middle.</summary>
public static partial class Land
{
    static Pic TugOfWar()
    {
        const double hands = 44, apart = 80, sag = 9;
        var p = new Pic();
        foreach (int side in new[] { -1, 1 }) p.Fill(G.Ellipse(side * (apart + 4), 2, 46, 12), Iso.ShadowTone, 0.3, solid: false);
        // the flag weighs it down, however hard they pull
        string rope = G.Curve(new(-apart, -hands), new(26 - apart, -hands), new(-20, sag - 2 - hands), new(20, sag - 2 - hands), new(apart - 26, -hands),
            new(apart, -hands));
        p.Line(rope, Pal.Ink, 10).Line(rope, Pal.Hide.Base, 5.4);
        foreach (var (side, who, cloth) in new[] { (-1, Grandfather, Ground.Scarlet), (1, Chatting with { Hat = Hats.Beanie }, Ground.Azure) })
        {
            p.Add(Human.Still(who with { Eyes = Faces.Bright, Mouth = who.Beard == null ? Faces.Grin : who.Mouth, Cloth = cloth, HatTone = cloth,
                Scarf = Pal.White, Hands = Pal.White },
                new() { Near = 45, Far = 68, LegNear = 40, LegFar = 2, Body = 26, Head = -16 }), side * apart, 3, scale: 0.94, flip: side < 0);
            // the heel has pushed up the lawn
            p.Add(new Pic().Fill(G.Blob(new(-9, 3), new(-3, -3), new(4, -5), new(9, 3)), Pal.Soil.Light).Outline(2.4), side * (apart - 34), 2, flip: side < 0);
        }
        // by it everybody sees that nobody wins
        p.Add(new Pic().Two(G.Poly(new(-11, 0), new(11, 0), new(0, 28)), Pal.Yellow, 3).Outline(3), 0, sag - hands);
        p.Points["Room"] = new(150, 40);
        return p;
    }

    /// <summary>Between them: whoever loses gets wet feet.</summary>
    static Pic Meltwater() => new Pic().Fill(G.Ellipse(0, 4, 30, 9), "#3E6FAE", solid: false).Fill(G.Ellipse(0, 6, 26, 6.6), "#8CCBF6", solid: false);
}
