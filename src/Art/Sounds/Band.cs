namespace Brindlemoor.Art;

/// <summary>A note: when it begins and how long it lasts in beats, its pitch (69 is the A of 440 Hz), and how firmly it is played.</summary>
public readonly record struct Note(double At, double Beats, double Pitch, double Force = 1);

/// <summary>A piece that goes round for ever: what rings on at its end is heard at its beginning.</summary>
sealed class Tape(int length)
{
    public readonly double[] Left = new double[length], Right = new double[length];
    /// <summary>How loud the part that is being played is in the whole.</summary>
    public double Gain { get; set; } = 1;

    /// <summary>Pan: -1 is the left ear, 1 the right.</summary>
    public void Add(int at, double x, double pan)
    {
        int i = (at % length + length) % length;
        Left[i] += x * Gain * Math.Sqrt((1 - pan) / 2);
        Right[i] += x * Gain * Math.Sqrt((1 + pan) / 2);
    }

    /// <summary>The room: eight echoes an ear that lose their brightness, then four that blur them. It runs twice, so that its own end is in its beginning.</summary>
    public void Room(double share)
    {
        var (left, right) = (Echo(0), Echo(23));
        for (int i = 0; i < length; i++)
        {
            Left[i] += left[i] * share;
            Right[i] += right[i] * share;
        }
    }

    double[] Echo(int spread)
    {
        int[] combs = [1557, 1617, 1491, 1422, 1277, 1356, 1188, 1116], blurs = [556, 441, 341, 225];
        var lines = combs.Select(n => new double[n + spread]).ToArray();
        var smears = blurs.Select(n => new double[n + spread]).ToArray();
        var dull = new double[lines.Length];
        var wet = new double[length];
        for (int t = 0; t < length * 2; t++)
        {
            double dry = (Left[t % length] + Right[t % length]) * 0.06, sum = 0;
            for (int k = 0; k < lines.Length; k++)
            {
                ref double cell = ref lines[k][t % lines[k].Length];
                sum += cell;
                dull[k] = cell * 0.68 + dull[k] * 0.32;
                cell = dry + dull[k] * 0.86;
            }
            foreach (var smear in smears)
            {
                ref double cell = ref smear[t % smear.Length];
                double held = cell;
                cell = sum + held * 0.5;
                sum = held - sum;
            }
            wet[t % length] = sum;
        }
        return wet;
    }
}

/// <summary>The players. Each puts one note on the tape.</summary>
static class Band
{
    public delegate void Player(Tape tape, int at, double seconds, double hz, double force, double pan);

    const int Rate = Sounds.Rate;

    /// <summary>Partials of one tone, each with its own strength; shape gives the loudness at a second.</summary>
    static void Sing(Tape tape, int at, double ring, double hz, double pan, double[] partials, Func<double, double> shape, double vibrato = 0, double fade = 0)
    {
        int n = (int)(ring * Rate);
        double phase = 0;
        for (int i = 0; i < n; i++)
        {
            double t = (double)i / Rate, x = 0;
            phase += hz / Rate * (1 + vibrato * Math.Min(1, t / 0.5) * Math.Sin(Math.Tau * 5.1 * t));
            for (int k = 0; k < partials.Length && hz * (k + 1) < 12000; k++) x += partials[k] * Math.Exp(-fade * k * t) * Math.Sin(Math.Tau * phase * (k + 1));
            tape.Add(at + i, x * shape(t), pan);
        }
    }

    /// <summary>Comes up, stays, goes.</summary>
    static Func<double, double> Breath(double seconds, double rise, double fall) => t => Math.Min(1, t / rise) * (t < seconds ? 1 : Math.Max(0, 1 - (t - seconds) / fall));
    static Func<double, double> Struck(double ring, double attack = 0.002) => t => Math.Min(1, t / attack) * Math.Exp(-4.6 * t / ring);

    /// <summary>A plucked string: a short noise that runs round a loop and loses its edge each time.</summary>
    public static void Harp(Tape tape, int at, double seconds, double hz, double force, double pan)
    {
        double period = Rate / hz - 0.5; // the softening below is half a step late
        int n = (int)period;
        var chance = new Random((int)(hz * 10));
        var loop = new double[n + 1];
        double soft = 0;
        for (int i = 0; i < loop.Length; i++) loop[i] = soft += (chance.NextDouble() * 2 - 1 - soft) * (0.25 + 0.3 * force);
        double mean = loop.Average();
        for (int i = 0; i < loop.Length; i++) loop[i] -= mean;
        double part = period - n, last = 0;
        int ring = (int)(Math.Min(3.2, Math.Max(seconds, 0.6) + 1.2) * Rate);
        for (int i = 0; i < ring; i++)
        {
            // read between two cells, or high strings would be out of tune
            double a = loop[i % loop.Length], b = loop[(i + 1) % loop.Length], x = a * part + b * (1 - part);
            loop[i % loop.Length] = (x * 0.5 + last * 0.5) * 0.9965;
            last = x;
            tape.Add(at + i, x * 0.72 * force * Math.Min(1, (ring - i) / 2000.0), pan);
        }
    }

    public static void Box(Tape tape, int at, double seconds, double hz, double force, double pan) => Sing(tape, at, 2.4, hz, pan, [0.44 * force, 0.10, 0, 0.07 * force, 0.03], Struck(2.2), fade: 2.2);
    public static void Vibes(Tape tape, int at, double seconds, double hz, double force, double pan) =>
        Sing(tape, at, 3.4, hz, pan, [0.52 * force, 0.035, 0.015, 0.13 * force], t => Struck(3.3, 0.004)(t) * (0.84 + 0.16 * Math.Cos(Math.Tau * 4.2 * t)), fade: 2.6);
    public static void Wood(Tape tape, int at, double seconds, double hz, double force, double pan) =>
        Sing(tape, at, 0.8, hz, pan, [0.64 * force, 0.045, 0, 0.2 * force], Struck(0.75, 0.0015), fade: 9);
    public static void Bass(Tape tape, int at, double seconds, double hz, double force, double pan) =>
        Sing(tape, at, seconds + 0.2, hz, pan, [0.34 * force, 0.14, 0.05, 0.02], t => Breath(seconds, 0.012, 0.18)(t) * (0.45 + 0.55 * Math.Exp(-2.2 * t)), fade: 1.2);
    public static void Flute(Tape tape, int at, double seconds, double hz, double force, double pan) =>
        Sing(tape, at, seconds + 0.16, hz, pan, [0.26 * force, 0.07 * force, 0.022, 0.01], Breath(seconds, 0.07, 0.15), 0.0045);
    public static void Reed(Tape tape, int at, double seconds, double hz, double force, double pan) =>
        Sing(tape, at, seconds + 0.12, hz, pan, [0.25 * force, 0.02, 0.12 * force, 0.015, 0.05, 0, 0.02], Breath(seconds, 0.05, 0.11), 0.003);
    public static void Fiddle(Tape tape, int at, double seconds, double hz, double force, double pan) =>
        Sing(tape, at, seconds + 0.2, hz, pan, [0.19 * force, 0.12 * force, 0.065, 0.045, 0.034, 0.022, 0.015, 0.01], Breath(seconds, 0.1, 0.18), 0.005);

    /// <summary>Many strings at once: three that are never quite in tune.</summary>
    public static void Pad(Tape tape, int at, double seconds, double hz, double force, double pan)
    {
        foreach (var (cents, side) in new[] { (-5.0, -0.7), (0, 0), (6, 0.7) })
            Sing(tape, at, seconds + 1.2, hz * Math.Pow(2, cents / 1200), Math.Clamp(pan + side, -1, 1), [0.042 * force, 0.023, 0.012, 0.006, 0.003], Breath(seconds, 0.7, 1.1), 0.002);
    }

    /// <summary>Noise between two pitches: brushes, shakers, wind.</summary>
    static void Hiss(Tape tape, int at, double ring, double force, double pan, double from, double to, Func<double, double> shape)
    {
        var chance = new Random(at);
        double low = 0, floor = 0, k = 1 - Math.Exp(-Math.Tau * to / Rate), f = 1 - Math.Exp(-Math.Tau * from / Rate);
        for (int i = 0; i < ring * Rate; i++)
        {
            low += (chance.NextDouble() * 2 - 1 - low) * k;
            floor += (low - floor) * f;
            tape.Add(at + i, (low - floor) * force * shape((double)i / Rate), pan);
        }
    }

    public static void Shaker(Tape tape, int at, double seconds, double hz, double force, double pan) =>
        Hiss(tape, at, 0.12, 1.1 * force, pan, 4500, 11000, t => Math.Min(1, t / 0.02) * Math.Exp(-42 * t));
    public static void Brush(Tape tape, int at, double seconds, double hz, double force, double pan) =>
        Hiss(tape, at, 0.25, 0.9 * force, pan, 900, 5200, t => Math.Min(1, t / 0.012) * Math.Exp(-20 * t));
    public static void Gust(Tape tape, int at, double seconds, double hz, double force, double pan) =>
        Hiss(tape, at, seconds, 0.6 * force, pan, 200, 700, t => Math.Pow(Math.Sin(Math.PI * t / seconds), 2));
    public static void Drum(Tape tape, int at, double seconds, double hz, double force, double pan)
    {
        double phase = 0;
        for (int i = 0; i < Rate * 0.45; i++)
        {
            double t = (double)i / Rate;
            phase += (58 + 70 * Math.Exp(-28 * t)) / Rate;
            tape.Add(at + i, 0.6 * force * Math.Sin(Math.Tau * phase) * Math.Exp(-11 * t) * Math.Min(1, t / 0.003), pan);
        }
    }
    /// <summary>Little bells on a harness.</summary>
    public static void Sleigh(Tape tape, int at, double seconds, double hz, double force, double pan)
    {
        foreach (double f in new[] { 4310.0, 5230, 6120, 7040, 8350 }) Sing(tape, at, 0.28, f, pan, [0.05 * force], Struck(0.25, 0.006));
    }
}
