namespace Brindlemoor.Art;

/// <summary>Where Haymoor's sheep are fed: on straw their white wool is seen, and a fence keeps them off the road.</summary>
public sealed partial class Ground
{
    static P InFold(double turn, double far) => new(-1040 + Math.Cos(turn * Math.Tau) * 290 * far, 440 + Math.Sin(turn * Math.Tau) * 210 * far);

    /// <summary>From the front to the left, the lowest post first: sheep stand behind it.</summary>
    static IEnumerable<P> AroundFold => Enumerable.Range(0, 8).Select(static i => InFold(0.26 + 0.026 * i, 1.08));

    void Strew(Pic p, P mid)
    {
        if (_map != 1) return;
        string Trodden(double far, double ragged) => G.Blob([.. Enumerable.Range(0, 40).Select(i => InFold(i / 40.0, far + ragged * Wave(i * 0.5, 2)) + mid)]);
        p.Fill(Trodden(1.05, 0.05), "#FFFFFF", 0.7).Fill(Trodden(1, 0.06), "#F0DAA8", 0.8).Fill(Trodden(0.82, 0.08), "#F8E4B0", 0.8);
        const int straws = 90;
        var (pale, dark) = ("", "");
        for (int i = 0; i < straws; i++)
        {
            P at = InFold(0.382 * i, 1.06 * Math.Sqrt((i + 0.5) / straws)) + mid, lie = new(9 * Math.Cos(i * 1.7), 5 * Math.Sin(i * 1.7));
            if (i % 3 == 0) dark += G.Line(at - lie, at + lie);
            else pale += G.Line(at - lie, at + lie);
        }
        p.Line(pale, "#FFF2CC", 4).Line(dark, "#CFAA70", 4);
    }
}
