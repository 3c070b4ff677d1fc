namespace Brindlemoor.Art;

/// <summary>Who looks on when heroes fight: people of the villages, and clerks of the Court who have time.</summary>
static class Onlookers
{
    const int OfEach = 24;
    static readonly Tone[] OurPennants = [Pal.Green, Pal.Yellow, Pal.Teal, Pal.Blue], TheirPennants = [Pal.Red, Pal.Purple, Pal.Orange, Pal.Pink];

    public static IEnumerable<Drawing> All =>
    [
        .. Villagers.Neighbours.Take(OfEach).Select(static (who, i) => new Drawing($"Onlooker/Ours{i}", () => Cheering(who, i, OurPennants))),
        .. Villagers.Neighbours.Take(OfEach).Select(static (who, i) => new Drawing($"Onlooker/Sad{i}", () => Sad(who, i))),
        .. Court.All.Take(OfEach).Select(static (who, i) => new Drawing($"Onlooker/Theirs{i}", () => Cheering(who.Look, i, TheirPennants))),
    ];

    /// <summary>Each with his arms in another way, and every third with a pennant in a colour of his side. Nobody sees more than their upper half.</summary>
    static Pic Cheering(Person who, int i, Tone[] side)
    {
        Pose[] ways = [new() { Near = 146, Far = -138, Head = 4 }, new() { Near = 132, Far = -20, Head = -4 }, new() { Near = 60, Far = -146, Head = 3 }];
        var all = new Pic();
        if (i % 3 == 1) all.Add(new Pic().Rod(new(0, 0), new(0, -78), 5, Pal.Wood).Two(G.Poly(new(2, -78), new(46, -62), new(2, -44)), side[i / 3 % side.Length], 4).Outline(3.2), -34, -66, -8);
        return all.Add(Human.Still(who, ways[i % 3], mood: "Glad"), 0, 0);
    }

    /// <summary>The others have won.</summary>
    static Pic Sad(Person who, int i)
    {
        Pose[] ways = [new() { Near = 4, Far = -4, Head = -12 }, new() { Near = 150, Far = -150, Head = 3 }, new() { Near = 8, Far = -2, Head = 9 }];
        return Human.Still(who, ways[i % 3], mood: i % 3 == 1 ? "Fear" : "Tired");
    }
}
