namespace Brindlemoor.Art;

/// <summary>Where Quarrel's reindeer are fed. They are red, as far as their side of the village is concerned.</summary>
public sealed partial class Ground
{
    /// <summary>The middle of their ground: hay lies there, and a lamp burns.</summary>
    static readonly P Fodder = new(-1600, 680);

    void Trampled(Pic p, P mid)
    {
        P at = Fodder + mid;
        foreach (var (rx, ry, colour, strong) in new[] { (204.0, 126.0, "#FFF8EE", 0.95), (140, 80, "#FFEBC4", 0.9) })
            p.Fill(Rough(at + new P(0, 10), rx, ry, rx, 0.06), colour, strong);
        for (int i = 0; i < 24; i++)
        {
            double turn = i * 2.4, far = 0.5 + 0.5 * Math.Sqrt((i + 0.5) / 24);
            foreach (int hoof in new[] { -5, 5 })
                p.Fill(G.Ellipse(at.X + Math.Cos(turn) * 192 * far + hoof, at.Y + 6 + Math.Sin(turn) * 112 * far, 4, 5.4), "#DDB8A4", 0.7);
        }
        p.Fill(Rough(at + new P(4, -16), 96, 46, 5, 0.09), "#EBCB80");
        Straws(p, 64, (turn, far) => at + new P(Math.Cos(turn * Math.Tau) * 150, -10 + Math.Sin(turn * Math.Tau) * 76) * far);
    }
}

public static partial class Land
{
    /// <summary>From the middle of its far side, so many turns from the right by way of the front.</summary>
    static P Pale(double turn) => new(228 * Math.Cos(turn * Math.Tau), PenDeep * (1 + Math.Sin(turn * Math.Tau)));

    /// <summary>Half of it, from its middle to the fence: there is snow all round, and between it and the hutch.</summary>
    internal const double PenDeep = 136;

    /// <summary>What stands before the animals; whoever feeds them comes in on the right.</summary>
    internal static readonly P BeforeHerd = new(0, 2 * PenDeep);
    static Pic RedPales()
    {
        P[] posts = [.. Enumerable.Range(0, 6).Select(static i => Pale(0.45 - 0.0648 * i) - BeforeHerd)];
        // its gate stands open as long as somebody feeds them
        P hinge = posts[^1], latch = hinge + new P(64, 26);
        P Up(P at, double high) => at - new P(0, high);
        var gate = new Pic().Rod(Up(hinge, 12), Up(latch, 40), 7, Ground.Scarlet);
        foreach (double high in new[] { 12.0, 42 }) gate.Rod(Up(hinge, high), Up(latch, high), 9, Ground.Scarlet);
        gate.Rod(Up(latch, 4), Up(latch, 50), 11, Ground.Sandstone).Line(G.Line(Up(hinge, 47), Up(latch, 47)), Pal.Snow.Light, 6);
        return new Pic().Add(Still(gate), 0, 0).Add(Paling(posts, Ground.Scarlet, Ground.Sandstone), 0, 0);
    }

    /// <summary>The part behind them.</summary>
    static Pic RedFence()
    {
        P[] posts = [.. Enumerable.Range(0, 10).Select(static i => Pale(0.45 + 0.064 * i))];
        // a lantern hangs over one of them and finds the antlers by night
        P post = posts[3], arm = post - new P(28, 112), lamp = arm + new P(0, 20);
        var hung = new Pic().Rod(post, post - new P(0, 120), 11, Pal.DarkWood).Rod(post - new P(-8, 110), arm - new P(6, 0), 8, Pal.DarkWood);
        var whole = new Pic().Add(Paling(posts, Ground.Scarlet, Ground.Sandstone), 0, 0).Add(Still(StableLamp(hung, arm)), 0, 0);
        (whole.Points["Lantern"], whole.Points["Glow"]) = (lamp, new(-60, 112));
        return whole;
    }

    /// <summary>Two rails from post to post, with snow on each of these: by night the lantern finds it, and one sees where the fence ends.</summary>
    static Pic Paling(P[] posts, Tone rails, Tone wood)
    {
        var (fence, snow) = (new Pic(), new Pic { Shines = true });
        foreach (var (from, to) in posts.Zip(posts.Skip(1)))
            foreach (double high in new[] { 17.0, 38 }) fence.Rod(from - new P(0, high), to - new P(0, high), 9, rails);
        foreach (var (from, to) in posts.Zip(posts.Skip(1))) snow.Line(G.Line(from - new P(0, 41), to - new P(0, 41)), rails.Light, 3.4);
        foreach (P post in posts)
        {
            fence.Rod(post, post - new P(0, 52), 13, wood);
            snow.Fill(G.Ellipse(post.X, post.Y - 49, 11, 8), Pal.Snow.Light);
        }
        // the shadow of each rail would be a scribble on the snow
        var shade = new Pic();
        foreach (double wide in new[] { 16.0, 26 }) shade.Line(G.Curve([.. posts.Select(static post => post + new P(9, 5))]), Iso.ShadowTone, wide, 0.14);
        return shade.Add(fence.Add(snow, 0, 0).Outline(2.6, SoftInk), 0, 0);
    }

    static Pic HayRack() => Still(new Pic().Add(Wares.Trough(), 0, 0, scale: 0.82));
}
