namespace Brindlemoor.Art;

/// <summary>Whoever has bathed drinks tea on Warmwater's lawn: boards, a paper parasol, and a guest who never leaves before the pot is empty.</summary>
public static partial class Land
{
    /// <summary>Half its width and depth, and how high its boards lie.</summary>
    const double DeckWide = 86, DeckDeep = 56, DeckHigh = 13;

    static Pic TeaDeck()
    {
        var floor = new Pic().Box(Boards, -DeckWide, -DeckDeep, 0, 2 * DeckWide, 2 * DeckDeep, DeckHigh);
        for (int i = 1; i < 7; i++)
            if (DeckWide * (2 * i / 7.0 - 1) is var x) floor.Line(G.Line(OnDeck(x, -DeckDeep + 2), OnDeck(x, DeckDeep - 2)), Boards.Shade, 2.6);
        var (pole, lamp) = (OnDeck(-14, 46), OnDeck(-14, 46) + new P(62, -92));
        var parasol = new Pic().Rod(pole, pole - new P(0, 138), 7, Pal.DarkWood);
        Parasol(parasol, pole - new P(0, 128));
        // it hangs from a rib
        parasol.Rod(lamp - new P(0, 22), lamp - new P(0, 12), 2.6, Pal.DarkWood)
            .Two(G.Ellipse(lamp.X, lamp.Y, 12, 13), Pal.Orange, 3).Fill(G.Ellipse(lamp.X, lamp.Y + 1, 8, 9), Pal.FireYellow);
        P guest = OnDeck(38, -10), table = OnDeck(-46, -22), seat = OnDeck(-56, 28);
        var p = new Pic().Add(Still(floor), 0, 0)
            .Inside(G.Poly(OnDeck(-DeckWide, -DeckDeep), OnDeck(DeckWide, -DeckDeep), OnDeck(DeckWide, DeckDeep), OnDeck(-DeckWide, DeckDeep)),
                G.Ellipse(pole.X + 20, pole.Y + 14, 80, 27), Boards.Shade, 0.5)
            .Add(parasol.Outline(2.6, SoftInk), 0, 0).Add(Sized(Still(Yards.Settle(Pal.Teal)), 0.8), seat.X, seat.Y)
            .Add(Sized(Capybara(false).Outline(3.4), 0.74), guest.X, guest.Y).Add(Sized(Still(TeaTable()), 0.9), table.X, table.Y);
        (p.Points["Room"], p.Points["Lantern"]) = (new(112, 62), lamp);
        return p;
    }

    /// <summary>Split bamboo.</summary>
    static readonly Tone Boards = new("#FFF0CC", "#F3DCAC", "#D0AC7C", "#94704C");

    static P OnDeck(double x, double y) => Iso.At(x, y, DeckHigh);

    /// <summary>Oiled paper on bamboo, in the colours of the great pot, as one sees it from above.</summary>
    static void Parasol(Pic p, P at)
    {
        const int ribs = 12;
        P On(double i, double far = 1) => at + new P(Math.Cos(Math.Tau * i / ribs) * 86 * far, Math.Sin(Math.Tau * i / ribs) * 40 * far);
        P top = at - new P(0, 26);
        string whole = G.Round(0.3, [.. Enumerable.Range(0, 2 * ribs).Select(i => On(i / 2.0, i % 2 == 0 ? 1 : 0.965))]);
        p.Fill(whole, Paper.Base);
        for (int i = 0; i < ribs; i++)
        {
            // the sun stands on the left
            double shade = 0.5 + 0.5 * Math.Cos(Math.Tau * (i + 0.5) / ribs + 0.5);
            Tone cloth = i % 2 == 0 ? Pal.Pink : Paper;
            p.Inside(whole, G.Poly(top, On(i, 1.04), On(i + 1, 1.04)), Pal.Mix(cloth.Base, cloth.Shade, 0.7 * shade));
        }
        p.Fill(G.Ellipse(top.X, top.Y - 1, 8, 6), Pal.Yellow.Base);
    }
}
