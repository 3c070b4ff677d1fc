/*
 * Makes the game's short sounds from numbers alone. All lists each sound by name with its Voices,
 * which Notes, Thud, Air and Crackle help to write. Render adds the voices into one buffer through
 * Sing, closes it into a loop with Seamless if any voice holds, and ends with Level, which brings
 * it to the common loudness. Wav writes samples to disk, one channel or several interleaved. The
 * random generators have fixed seeds, so the same table gives the same samples.
 */
namespace Brindlemoor.Art;

/// <summary>
/// Sing has a branch for each kind but Noise, which is what the default gives; a new kind without
/// its own branch would hiss.
/// </summary>
public enum Wave { Sine, Triangle, Square, Noise, Bell }

/// <summary>
/// One voice: it glides from one pitch to the other and dies away. Cut is where its brightness ends and Floor where it
/// begins, in Hz. Fall is how quickly it dies; with 0 it holds, and a sound of such voices only can be repeated without a seam.
/// Flutter shakes its loudness so many times a second.
/// </summary>
public sealed record Voice(Wave Wave, double From, double To, double Seconds, double Gain = 0.5, double Start = 0, double Cut = 12000, double Attack = 0.003,
    double Floor = 0, double Fall = 5, double Flutter = 0);

/// <summary>Short sounds as rows of voices; 44.1 kHz, one channel, all equally loud to the ear.</summary>
public static class Sounds
{
    /// <summary>
    /// Samples a second for one channel. Music.Render places its notes by it and Wav writes it into
    /// the header, so all of them change together.
    /// </summary>
    public const int Rate = 44100;
    /// <summary>Loudness of the loudest twentieth of a second, and the highest peak.</summary>
    const double Loudness = 0.16, Peak = 0.84;

    /// <summary>
    /// Each note starts a fixed time after the one before, whatever its length: in Toast they are
    /// 0.06 s apart and ring for 0.3, so they overlap. The gain and the cut are the same for all;
    /// callers that need others change the voices afterwards.
    /// </summary>
    static Voice[] Notes(Wave w, double each, double ring, params double[] hz) => [.. hz.Select((f, i) => new Voice(w, f, f, ring, 0.4, i * each, 6000))];
    /// <summary>
    /// The pitch drops through the given one: 100 Hz starts at 160 and ends at 70, which makes it a
    /// blow rather than a tone.
    /// </summary>
    static Voice Thud(double hz, double seconds, double gain = 0.8, double start = 0) => new(Wave.Sine, hz * 1.6, hz * 0.7, seconds, gain, start, Fall: 6);
    /// <summary>
    /// Noise has no pitch, so both frequencies are 0; its colour comes from the band between floor
    /// and cut.
    /// </summary>
    static Voice Air(double seconds, double gain, double cut, double start = 0, double attack = 0.003, double floor = 0, double fall = 5,
        double flutter = 0) => new(Wave.Noise, 0, 0, seconds, gain, start, cut, attack, floor, fall, flutter);

    /// <summary>
    /// The order of the voices within a sound counts, because noisy ones draw in turn from one
    /// generator. Fire and Wind have voices with a fall of 0, so they become loops and lose half a
    /// second: 6 s gives 5.5, and 8 s gives 7.5. Applause uses remainders instead of chance: its 46
    /// claps have gains from 0.3 to 0.62 in a fixed, uneven order.
    /// </summary>
    public static readonly (string Name, Voice[] Voices)[] All =
    [
        // interface
        ("Btn_Click", [new(Wave.Sine, 880, 480, 0.06), Air(0.015, 0.2, 5000)]),
        ("Btn_Back", [new(Wave.Sine, 560, 330, 0.08), Air(0.015, 0.15, 3500)]),
        ("Tab", [new(Wave.Sine, 620, 760, 0.07), Air(0.01, 0.1, 6000)]),
        ("Popup_Open", [new(Wave.Sine, 340, 720, 0.16, Attack: 0.02), Air(0.14, 0.14, 3000, attack: 0.05)]),
        ("Popup_Close", [new(Wave.Sine, 700, 300, 0.14, Attack: 0.01), Air(0.12, 0.12, 2400, attack: 0.03)]),
        ("Toast", Notes(Wave.Bell, 0.06, 0.3, 784, 1047)),
        ("Error", [new(Wave.Square, 196, 185, 0.11, 0.25, 0, 1400), new(Wave.Square, 165, 147, 0.2, 0.25, 0.12, 1400)]),
        ("Hold", [new(Wave.Triangle, 660, 700, 0.045), Air(0.01, 0.1, 4000)]),
        // rewards
        ("Coin", [new(Wave.Triangle, 1319, 1319, 0.09, 0.4), new(Wave.Bell, 1976, 1976, 0.36, 0.5, 0.07)]),
        ("Gem", Notes(Wave.Bell, 0.045, 0.4, 1568, 2093, 2637)),
        ("Claim", [.. Notes(Wave.Bell, 0.06, 0.4, 659, 880, 1319), Air(0.2, 0.08, 9000, attack: 0.1, floor: 3000)]),
        ("Sell", [.. Notes(Wave.Triangle, 0.05, 0.12, 988, 1319), new(Wave.Bell, 2637, 2637, 0.4, 0.35, 0.1)]),
        ("Star", Notes(Wave.Bell, 0.07, 0.6, 1047, 1319, 1568, 2093)),
        ("LevelUp", [.. Notes(Wave.Triangle, 0.1, 0.5, 523, 659, 784, 1047), .. Notes(Wave.Bell, 0.1, 0.7, 1047, 1319, 1568, 2093)]),
        ("Mission_Done", [.. Notes(Wave.Triangle, 0.11, 0.4, 587, 587, 880), new(Wave.Bell, 1760, 1760, 0.8, 0.35, 0.22)]),
        ("Hero_New", [.. Notes(Wave.Triangle, 0.13, 0.7, 392, 523, 659, 784, 1047), .. Notes(Wave.Bell, 0.13, 1.1, 784, 1047, 1319, 1568, 2093), Air(1.1, 0.08, 9000, attack: 0.6, floor: 4000)]),
        ("Hero_Secret", [Air(0.95, 0.3, 1100, attack: 0.6, floor: 140, fall: 1), new(Wave.Sine, 92, 138, 0.95, 0.5, Attack: 0.5, Fall: 1), Thud(58, 0.2, 0.9, 0.12), Thud(52, 0.22, 0.7, 0.32)]),
        ("Hero_Lands", [Thud(55, 0.6, 1), Air(0.35, 0.3, 5000, attack: 0.005, floor: 400), .. Notes(Wave.Triangle, 0.015, 0.9, 392, 523, 659, 784), .. Notes(Wave.Bell, 0.015, 1.3, 1047, 1319, 1568)]),
        ("Hero_Epic", [Thud(70, 0.5, 1), Air(0.5, 0.35, 5200, attack: 0.01, floor: 600), .. Notes(Wave.Triangle, 0.1, 1.2, 330, 415, 494, 659, 831, 988),
            .. Notes(Wave.Bell, 0.1, 1.6, 659, 831, 988, 1319, 1661, 1976), Air(1.8, 0.1, 9500, 0.3, 0.7, 4500, 2)]),
        ("Hero_Legend", [Thud(48, 0.9, 1), Thud(62, 0.5, 0.8, 0.08), Air(0.9, 0.5, 4200, attack: 0.01, floor: 90),
            .. from part in new[] { (At: 0.25, Ring: 0.22, Notes: new[] { 392.0, 494, 587 }), (0.45, 0.18, [392, 494, 587]),
                (0.62, 1.9, [523, 659, 784, 1047]) } from hz in part.Notes select new Voice(Wave.Square, hz, hz, part.Ring, 0.24, part.At, 2400, 0.02, Fall: 2.2),
            .. Notes(Wave.Bell, 0.09, 2, 1047, 1319, 1568, 2093, 2637, 3136).Select(v => v with { Start = v.Start + 0.7 }), Air(2.4, 0.1, 9800, 0.7, 0.9, 5000, 1.6)]),
        ("Stomp", [Thud(42, 0.7, 1), Thud(66, 0.3, 0.7, 0.02), Air(0.35, 0.45, 700, attack: 0.01, floor: 80)]),
        ("Heart", [Thud(62, 0.16, 0.9)]),
        ("Chest_Drop", [Thud(95, 0.25, 1), Air(0.08, 0.5, 1600), Air(0.05, 0.2, 3000, 0.1), Thud(120, 0.12, 0.4, 0.1)]),
        ("Chest_Shake", [Air(0.05, 0.5, 2200), Thud(190, 0.07, 0.5), Air(0.05, 0.5, 2600, 0.09), Thud(210, 0.07, 0.5, 0.09), Air(0.05, 0.5, 2200, 0.18), Thud(190, 0.07, 0.5, 0.18)]),
        ("Chest_Open", [Thud(140, 0.12, 0.7), new(Wave.Triangle, 180, 320, 0.22, 0.2, 0, 1200, 0.05),
            .. Notes(Wave.Bell, 0.06, 0.9, 784, 988, 1175, 1568, 1976).Select(v => v with { Start = v.Start + 0.14 })]),
        ("Card", [Air(0.09, 0.6, 5200, attack: 0.02, floor: 700), new(Wave.Sine, 300, 620, 0.08, 0.25)]),
        ("Card_Rare", [Air(0.09, 0.5, 5200, attack: 0.02, floor: 700), .. Notes(Wave.Bell, 0.05, 0.8, 1175, 1480, 1760, 2349)]),
        ("Spin", [Air(0.03, 0.5, 4200), new(Wave.Triangle, 900, 840, 0.03, 0.4)]),
        ("Spin_Stop", [Thud(150, 0.15, 0.8), .. Notes(Wave.Bell, 0.07, 0.5, 988, 1319)]),
        // building and work
        ("Build", [Thud(120, 0.14, 0.9), Air(0.05, 0.6, 2600), Thud(150, 0.12, 0.7, 0.17), Air(0.05, 0.5, 3000, 0.17), Thud(180, 0.12, 0.7, 0.32), Air(0.05, 0.5, 3400, 0.32)]),
        ("Build_Done", [Thud(90, 0.25, 0.9), Air(0.25, 0.25, 1400, attack: 0.02), .. Notes(Wave.Bell, 0.09, 0.7, 523, 784, 1047).Select(v => v with { Start = v.Start + 0.1 })]),
        ("Upgrade", [new(Wave.Triangle, 440, 880, 0.16, 0.35, 0, 4000, 0.01), new(Wave.Bell, 1319, 1319, 0.45, 0.4, 0.1)]),
        ("Upgrade_Tier", [Thud(80, 0.3, 0.8), .. Notes(Wave.Triangle, 0.09, 0.45, 392, 523, 659, 784), .. Notes(Wave.Bell, 0.09, 0.9, 784, 1047, 1319, 1568)]),
        ("Unlock", [Air(0.03, 0.6, 5000), new(Wave.Triangle, 1400, 1380, 0.06, 0.3), Air(0.04, 0.5, 3200, 0.11), Thud(220, 0.1, 0.6, 0.11), new(Wave.Bell, 1175, 1175, 0.5, 0.3, 0.16)]),
        ("Chop", [Air(0.05, 0.8, 2600), Thud(165, 0.11, 0.8), Air(0.12, 0.14, 5200, 0.03, floor: 1400)]),
        ("Hammer", [new(Wave.Bell, 2100, 2060, 0.24, 0.35), new(Wave.Triangle, 3170, 3150, 0.12, 0.15), Air(0.02, 0.6, 7000)]),
        ("Hammer_Wood", [Thud(230, 0.08, 0.8), Air(0.03, 0.6, 3200)]),
        ("Saw", [Air(0.26, 0.6, 4600, attack: 0.06, floor: 1300, fall: 1.5, flutter: 38), Air(0.22, 0.5, 3400, 0.3, 0.05, 900, 1.5, 32)]),
        ("Dig", [Air(0.16, 0.7, 2100, attack: 0.02, floor: 250, flutter: 60), Thud(110, 0.1, 0.5), Air(0.14, 0.3, 3600, 0.2, 0.03, 900, 4, 45)]),
        ("Stone", [new(Wave.Triangle, 1250, 1180, 0.05, 0.3), Air(0.05, 0.8, 4200, floor: 600), Thud(240, 0.07, 0.5), Air(0.12, 0.2, 3200, 0.07, floor: 900, flutter: 70)]),
        ("Sew", [Air(0.03, 0.4, 6500, floor: 2000), Air(0.1, 0.22, 5200, 0.05, 0.04, 1800), Air(0.03, 0.4, 6500, 0.2, floor: 2000)]),
        ("Cook", [Air(0.7, 0.4, 4800, attack: 0.12, floor: 1800, fall: 2.5, flutter: 23), Thud(260, 0.05, 0.4, 0.1), Thud(320, 0.05, 0.35, 0.28), Thud(240, 0.06, 0.4, 0.45)]),
        ("Harvest", [Air(0.12, 0.6, 6200, attack: 0.03, floor: 1500), Air(0.1, 0.5, 5200, 0.12, 0.03, 1300)]),
        ("Pour", [new(Wave.Sine, 420, 900, 0.5, 0.3, 0, 3000, 0.06, 0, 1.5, 17), Air(0.5, 0.3, 2600, attack: 0.05, floor: 500, fall: 1.5, flutter: 21)]),
        ("Fire_On", [Air(0.7, 0.8, 900, attack: 0.12, fall: 3, flutter: 11), Air(0.5, 0.2, 4200, attack: 0.1, floor: 1200, flutter: 27), Thud(70, 0.4, 0.6)]),
        // it catches, swells, and all that is frozen begins to sing
        ("First_Fire", [Thud(58, 0.6, 0.9), Air(1.6, 0.7, 1100, attack: 0.5, fall: 2, flutter: 9), Air(2.6, 0.16, 6000, 0.3, 1.1, 2400, 1.6),
            .. from hz in new[] { 196.0, 294, 392, 494 } select new Voice(Wave.Triangle, hz, hz, 3, 0.2, 0.25, 2200, 0.8, Fall: 2),
            .. Notes(Wave.Bell, 0.15, 1.9, 392, 494, 587, 784, 988, 1175, 1568, 1976).Select(v => v with { Start = v.Start + 0.5 })]),
        ("Fire_Off", [Air(0.8, 0.6, 5200, attack: 0.02, floor: 1500, fall: 4), new(Wave.Sine, 180, 60, 0.5, 0.3)]),
        ("Fire", [Air(6, 0.5, 420, fall: 0, flutter: 2), Air(6, 0.09, 2600, floor: 700, fall: 0, flutter: 7), .. Crackle(6, 46)]),
        // weather, animals, people
        ("Wind", [Air(8, 0.5, 520, floor: 120, fall: 0, flutter: 0.25), Air(8, 0.16, 1300, floor: 700, fall: 0, flutter: 0.375)]),
        ("Storm", [Air(3, 0.8, 800, attack: 0.8, floor: 100, fall: 1.5, flutter: 1.7), Air(3, 0.3, 2400, attack: 1, floor: 900, fall: 1.5, flutter: 2.3)]),
        ("Footstep", [Air(0.07, 0.7, 2400, attack: 0.012, floor: 300, flutter: 90), Air(0.05, 0.35, 4200, 0.05, 0.015, 1500, 5, 110), Thud(90, 0.05, 0.35)]),
        ("Eat", [Air(0.06, 0.7, 1900, attack: 0.01, floor: 350), Air(0.06, 0.6, 2300, 0.16, 0.01, 350), new(Wave.Sine, 260, 170, 0.09, 0.4, 0.34)]),
        ("Sleep", [Air(0.7, 0.35, 900, attack: 0.35, floor: 200, fall: 2, flutter: 24), Air(0.8, 0.3, 1500, 0.85, 0.3, 500, 2.5)]),
        ("Shiver", [Air(0.45, 0.4, 3000, attack: 0.05, floor: 900, fall: 2, flutter: 15), new(Wave.Triangle, 330, 300, 0.45, 0.16, 0, 1200, 0.05, 0, 2, 15)]),
        ("Breath", [Air(0.6, 0.5, 1500, attack: 0.25, floor: 400, fall: 2), Air(0.8, 0.45, 1000, 0.75, 0.2, 250, 3)]),
        ("Surprised", [new(Wave.Triangle, 330, 700, 0.2, 0.4, 0, 2600, 0.02), new(Wave.Sine, 660, 1300, 0.2, 0.15, 0, 4000, 0.03)]),
        ("Applause", [.. Enumerable.Range(0, 46).Select(static i => Air(0.05, 0.3 + i * 7 % 5 * 0.08, 2400 + i * 11 % 7 * 260, i * 0.037 + i * 5 % 3 * 0.012, floor: 600))]),
        ("Cheer", [new(Wave.Triangle, 392, 620, 0.22, 0.3, 0, 2600, 0.03), new(Wave.Triangle, 494, 784, 0.24, 0.3, 0.06, 2600, 0.03), new(Wave.Triangle, 587, 932, 0.26, 0.3, 0.12, 2600, 0.03)]),
        ("Villager_New", [.. Notes(Wave.Triangle, 0.1, 0.22, 523, 659), new(Wave.Bell, 1047, 1047, 0.5, 0.35, 0.2)]),
        ("Chicken", [new(Wave.Triangle, 620, 520, 0.06, 0.4, 0, 2800, 0.01, 0, 3, 42), new(Wave.Triangle, 600, 500, 0.06, 0.4, 0.12, 2800, 0.01, 0, 3, 42),
            new(Wave.Triangle, 640, 980, 0.2, 0.5, 0.25, 3000, 0.02, 0, 3, 42)]),
        ("Morning", Notes(Wave.Bell, 0.16, 1, 659, 784, 988, 1319)),
        ("Evening", Notes(Wave.Bell, 0.2, 1.1, 988, 784, 659, 494)),
        // battle
        ("Hit", [Air(0.12, 0.7, 1800), Thud(100, 0.18, 0.9)]),
        ("Hit_Heavy", [Air(0.2, 0.8, 1200), Thud(62, 0.35, 1), Air(0.3, 0.2, 2600, 0.04, flutter: 40)]),
        ("Arrow", [Air(0.18, 0.6, 4200, attack: 0.06, floor: 900), new(Wave.Sine, 420, 900, 0.12, 0.1)]),
        ("Chirp", [.. new[] { 0.0, 0.09, 0.18 }.Select(at => new Voice(Wave.Sine, 2300 + at * 2000, 3600 + at * 2400, 0.07, 0.5, at, Attack: 0.01))]),
        ("Screech", [new(Wave.Triangle, 2600, 1300, 0.5, 0.4, 0, 7000, 0.04, Flutter: 31), Air(0.45, 0.25, 7000, attack: 0.05, floor: 2000)]),
        ("HornCall",
            [.. new[] { (147.0, 0.0, 0.35),
                (220, 0.32, 0.8) }.SelectMany(n => new Voice[] { new(Wave.Square, n.Item1, n.Item1, n.Item3, 0.3, n.Item2, 1100, 0.05, Fall: 2),
                    new(Wave.Triangle, n.Item1 * 2, n.Item1 * 2, n.Item3, 0.25, n.Item2, 1800, 0.05, Fall: 2) })]),
        ("Roar", [Air(0.6, 0.9, 300, attack: 0.08, floor: 40, fall: 2.5, flutter: 23), new(Wave.Square, 92, 58, 0.6, 0.4, 0, 420, 0.08, Fall: 2.5, Flutter: 27)]),
        ("Squeal", [new(Wave.Triangle, 700, 1900, 0.15, 0.5, 0, 6000, 0.02, Fall: 2), new(Wave.Triangle, 1900, 800, 0.15, 0.5, 0.15, 6000, Fall: 3)]),
        ("Hum", [new(Wave.Triangle, 110, 116, 0.8, 0.6, 0, 900, 0.5, Fall: 1.5), new(Wave.Sine, 220, 233, 0.8, 0.3, 0, 900, 0.5, Fall: 1.5, Flutter: 9)]),
        ("Clong", [new(Wave.Bell, 392, 386, 0.6, 0.6, 0, 2200), Thud(150, 0.12, 0.6), Air(0.03, 0.4, 2600)]),
        ("Cannon", [Thud(52, 0.45, 1), Air(0.4, 0.9, 900, fall: 4), Air(0.5, 0.2, 2600, 0.05, 0.03, flutter: 21)]),
        ("Rocket", [Air(0.6, 0.7, 7000, attack: 0.3, floor: 1800, fall: 1.5), new(Wave.Sine, 500, 1900, 0.6, 0.25, Attack: 0.2, Fall: 1.5)]),
        ("Fireball", [Air(0.5, 0.8, 1300, attack: 0.08, fall: 3, flutter: 19), new(Wave.Sine, 240, 90, 0.4, 0.4)]),
        ("Ice", [.. Notes(Wave.Bell, 0.03, 0.3, 2637, 3136, 3520), Air(0.14, 0.4, 9000, floor: 3500)]),
        ("Heal", [.. Notes(Wave.Sine, 0.07, 0.5, 784, 988, 1175, 1568), Air(0.5, 0.05, 9000, attack: 0.2, floor: 4000)]),
        ("Shield", [new(Wave.Bell, 523, 520, 0.5, 0.5), new(Wave.Bell, 784, 780, 0.4, 0.3), Air(0.03, 0.4, 5200)]),
        ("Miss", [Air(0.16, 0.6, 3200, attack: 0.07, floor: 600)]),
        ("Fall", [new(Wave.Triangle, 380, 90, 0.4, 0.4, 0, 1800), Thud(80, 0.25, 0.8, 0.32), Air(0.15, 0.4, 1400, 0.33)]),
        ("Win", [.. Notes(Wave.Triangle, 0.14, 0.5, 523, 523, 523, 698, 880), .. Notes(Wave.Bell, 0.14, 1.2, 1047, 1047, 1047, 1397, 1760)]),
        ("Lose", [.. Notes(Wave.Triangle, 0.26, 0.7, 440, 392, 349, 294).Select(v => v with { Cut = 1600 })]),
    ];

    /// <summary>Sparks at moments that look accidental and are always the same.</summary>
    static IEnumerable<Voice> Crackle(double seconds, int sparks)
    {
        // With 6 seconds the sparks start between 0.4 and 5.5 s. None starts in the last half
        // second, which Seamless folds over the beginning. The list is filled at once, so the
        // draws happen in one fixed order.
        var chance = new Random(11);
        return [.. Enumerable.Range(0, sparks)
            .Select(_ => Air(0.012 + chance.NextDouble() * 0.02, 0.25 + chance.NextDouble() * 0.7, 3000 + chance.Next(4000),
                0.4 + chance.NextDouble() * (seconds - 0.9), 0.001, 900))];
    }

    /// <summary>
    /// Needs at least one voice, as the length comes from the one that ends last.
    /// </summary>
    public static float[] Render(Voice[] voices)
    {
        double length = voices.Max(v => v.Start + v.Seconds);
        // The extra hundredth of a second leaves 441 silent samples after the last voice.
        var s = new double[(int)(Rate * (length + 0.01))];
        // One generator for all voices: each noise goes on where the last one stopped, so two
        // layers of air differ. With a generator each from the same seed they would be copies.
        var noise = new Random(5);
        foreach (var v in voices) Sing(v, s, noise);
        // One holding voice is enough to make the whole sound a loop. The silent end is cut off
        // first, or it would be folded into the seam. The fade is half a second at both ends, so
        // such a sound has to last at least a second.
        if (voices.Any(v => v.Fall == 0)) s = Seamless(s[..(int)(Rate * length)], Rate / 2);
        return Level(s);
    }

    /// <summary>
    /// Adds one voice to what is already in the buffer, which has to reach past the voice's end.
    /// Each sample goes from raw wave through the filters to loudness.
    /// </summary>
    static void Sing(Voice v, double[] s, Random noise)
    {
        // The filters and the phase start from zero for each voice. k and f say how far a filter
        // moves towards its input in one sample: a cut of 6000 Hz gives about 0.57, and a floor of
        // 0 gives 0, so nothing is taken away below.
        double phase = 0, low = 0, low2 = 0, floor = 0, k = 1 - Math.Exp(-Math.Tau * v.Cut / Rate), f = 1 - Math.Exp(-Math.Tau * v.Floor / Rate);
        int from = (int)(v.Start * Rate), n = (int)(v.Seconds * Rate);
        for (int i = 0; i < n; i++)
        {
            // t is the share of the voice that has passed, from 0 to just under 1. The glide goes
            // by ratio, as the ear hears pitch: from 880 to 480 Hz it is at about 650 halfway. Max
            // keeps noise, whose From is 0, from dividing by zero.
            double t = (double)i / n, hz = v.From * Math.Pow(v.To / Math.Max(1, v.From), t);
            // Counts whole turns of the wave. Adding a little for each sample keeps the wave
            // unbroken while the pitch moves; working it out from the time and the current pitch
            // would go wrong in a glide.
            phase += v.Wave == Wave.Noise ? 0 : hz / Rate;
            // The waves run from -1 to 1, the bell slightly beyond. The triangle is at -1 when a
            // turn begins and at 1 in its middle.
            double x = v.Wave switch
            {
                Wave.Sine => Math.Sin(Math.Tau * phase),
                Wave.Triangle => 1 - 4 * Math.Abs(phase % 1 - 0.5),
                Wave.Square => phase % 1 < 0.5 ? 1 : -1,
                // a struck bar: its high partials die first
                Wave.Bell => 0.7 * Math.Sin(Math.Tau * phase) + 0.25 * Math.Sin(Math.Tau * phase * 2.76) * Math.Exp(-6 * t) + 0.15 * Math.Sin(Math.Tau * phase * 5.4) * Math.Exp(-14 * t),
                _ => noise.NextDouble() * 2 - 1,
            };
            // The same filter twice in a row, which takes the brightness above the cut away more
            // steeply than once.
            low += (x - low) * k;
            low2 += (low - low2) * k;
            // Follows only the slow part of the sound. It is subtracted below, which leaves the
            // band between floor and cut.
            floor += (low2 - floor) * f;
            // Swings between 0.1 and 1 and starts at its quietest; it counts in real seconds, so
            // the speed doesn't depend on the voice's length.
            double shake = v.Flutter > 0 ? 0.55 - 0.45 * Math.Cos(Math.Tau * v.Flutter * i / Rate) : 1;
            // Fall works on the share of the voice and not on seconds, so a short and a long voice
            // die in the same shape: with 5, about 4 percent is left halfway. The factor 1 - t
            // brings the end down to nothing, where a sudden stop would click.
            double shape = v.Fall > 0 ? Math.Exp(-v.Fall * t) * (1 - t) : 1;
            // Added and not set, so that voices can overlap. The last factor raises the voice from
            // silence over the attack, about 132 samples for 0.003 s, again to avoid a click.
            s[from + i] += (low2 - floor) * v.Gain * shake * shape * Math.Min(1, i / (v.Attack * Rate));
        }
    }

    /// <summary>Lays the end over the beginning, so that the sound can go round for ever.</summary>
    static double[] Seamless(double[] s, int fade)
    {
        // The result is shorter by the fade, since the tail now lies over the start.
        var loop = s[..^fade];
        for (int i = 0; i < fade; i++)
        {
            double t = (double)i / fade;
            // At i = 0 only the tail is heard, and its first sample is the one that followed the
            // loop's last, so the jump back makes no break. The squares of the two weights add up
            // to 1, which keeps the loudness of unrelated noise even; plain t and 1 - t would dip
            // in the middle.
            loop[i] = s[i] * Math.Sqrt(t) + s[s.Length - fade + i] * Math.Sqrt(1 - t);
        }
        return loop;
    }

    /// <summary>Sounds of one loudness, none of which is cut off at the top: rare peaks are rounded.</summary>
    static float[] Level(double[] s)
    {
        // 2205 samples. The windows start half a window apart, so a short blow that falls across
        // the edge of one is caught by the next.
        int window = Rate / 20;
        double loudest = 0;
        for (int i = 0; i < s.Length; i += window / 2)
        {
            var part = s.AsSpan(i, Math.Min(window, s.Length - i));
            double sum = 0;
            foreach (double x in part) sum += x * x;
            // Divides by the full window even for the shorter pieces at the end, as if silence
            // followed, so a few loud samples there don't count as a loud stretch.
            loudest = Math.Max(loudest, Math.Sqrt(sum / window));
        }
        // Brings the loudest window to about 0.16, then rounds: small values hardly change, and
        // none gets past 0.84. Measuring the loudest moment and not the whole keeps a long fading
        // tail from making a sound louder than a short click.
        return [.. s.Select(x => (float)(Peak * Math.Tanh(x * Loudness / loudest / Peak)))];
    }

    /// <summary>
    /// The samples have to lie between -1 and 1, which both Level methods see to. For stereo from
    /// Music.Render pass 2 channels; the samples alternate, and with 1 they would play at half
    /// speed.
    /// </summary>
    public static void Wav(string path, float[] s, int channels = 1)
    {
        // A file that is already there is overwritten.
        using var w = new BinaryWriter(File.Create(path));
        // The type of each value sets its width in the file: int four bytes, short two, lowest
        // byte first, as the format wants. The u8 texts go out as bare bytes, where a string would
        // get its length in front. The size is that of the samples plus 36 bytes of header: one
        // second of one channel has 88200 and 88236 here.
        w.Write("RIFF"u8); w.Write(36 + s.Length * 2); w.Write("WAVEfmt "u8); w.Write(16);
        // In order: plain PCM, channels, rate, bytes a second, bytes for one moment of all
        // channels, and bits a sample.
        w.Write((short)1); w.Write((short)channels); w.Write(Rate); w.Write(Rate * 2 * channels); w.Write((short)(2 * channels)); w.Write((short)16);
        w.Write("data"u8); w.Write(s.Length * 2);
        // The fraction is cut off, not rounded; a peak of 0.84 becomes 27524.
        foreach (float x in s) w.Write((short)(x * 32767));
    }
}
