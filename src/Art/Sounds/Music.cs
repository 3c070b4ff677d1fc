/*
 * Holds the shape of a piece, composes five of them, adds those of LandMusic, and turns any piece
 * into stereo samples. A Piece is a row of Sections, and a Section is a group of Seats whose notes
 * count in beats from the section's start. Render walks them in that order, changes beats into
 * seconds and then into sample positions, and calls each seat's player with one shared Tape. After
 * the last section it applies the room, and Level brings the tape to a common loudness and
 * interleaves the two channels.
 */
namespace Brindlemoor.Art;

/// <summary>One player's notes in a section, how loud, and where on the stage.</summary>
sealed record Seat(Band.Player Player, IEnumerable<Note> Notes, double Gain = 1, double Pan = 0);

/// <summary>A stretch of music; the next begins after its bars.</summary>
sealed record Section(int Bars, params Seat[] Seats);

/// <summary>A piece that the game plays round and round, named as the map rows name it.</summary>
sealed record Piece(string Name, double Tempo, double Bar, Section[] Sections)
{
    /// <summary>
    /// Beats divided by beats a minute, times 60: 32 bars of 4 at tempo 80 last 96 seconds. Only
    /// Bars counts, not where the notes end, and Render cuts its tape to this length.
    /// </summary>
    public double Seconds => Sections.Sum(s => s.Bars) * Bar * 60 / Tempo;
}

/// <summary>The music of the Lamp Road: warm, unhurried, made to be heard for hours. `music OUT` writes the pieces as WAV; content/music holds them packed.</summary>
static class Music
{
    /// <summary>
    /// Built once, when the class is first used. LandMusic needs KindleTune on the way, which works
    /// because that is a constant and doesn't wait for this field.
    /// </summary>
    public static readonly Piece[] All = [Kindle(), Haymoor(), Quarrel(), Warmwater(), Intro(), .. LandMusic.All];

    /// <summary>
    /// LandMusic takes the first four bars of this for its last piece and doubles their length, so
    /// a change there is heard in both places.
    /// </summary>
    public const string KindleTune = "A4:1 D5 F#5:1.5 E5:.5 | E5:1 C#5 A4:2 | B4:1 D5 F#5:1.5 G5:.5 | F#5:1 D5 B4:2 | A4:1 D5 F#5 A5 | G5:1.5 F#5:.5 E5:2 | D5:1 E5 G5 F#5 | E5:3 -:1";

    /// <summary>A first fire: a music box over a harp; a flute answers when it has got warm.</summary>
    static Piece Kindle()
    {
        // A/C# is an A chord over a C# bass. In the bass part D, A/C# and Bm thus give pitches 38,
        // 37 and 35, a line that walks down. The first row ends on A, which leads on; a2 ends on D
        // twice and comes to rest.
        const string a = "D | A/C# | Bm | G | D | Em | G | A", a2 = "D | A/C# | Bm | G | Em | A | D | D", b = "Bm | G | D | A | Bm | G | Em | A";
        const string tune2 = "A4:1 D5 F#5:1.5 E5:.5 | E5:1 C#5 A4:2 | B4:1 D5 F#5:1.5 A5:.5 | G5:1 F#5 D5:2 | E5:1 G5 B5 A5 | G5:.5 F#5 E5:1 C#5 E5 | D5:4 | -:4";
        const string song = "F#5:2 D5:1 B4 | D5:3 B4:1 | F#5:2 A5:1 F#5 | E5:4 | F#5:1 G5 F#5 D5 | B5:2 A5:1 G5 | G5:1 F#5 E5 D5 | E5:2 C#5";
        // A slower line below tune2. It still moves from A4 to D5 in the last bar, where tune2 is
        // silent.
        const string under = "F#4:2 A4 | A4:2 E4 | D4:2 F#4 | G4:4 | B4:2 G4 | A4:2 G4 | F#4:4 | A4:2 D5";
        // Eight steps of half a beat: from the bass up to the fifth of the upper octave and down
        // again.
        int[] ripple = [0, 3, 4, 5, 6, 5, 4, 3];
        Seat Harp(string c, double gain = 0.8) => new(Band.Harp, Score.Broken(c, 4, 3, 0.5, ripple), gain, -0.35);
        Seat Pad(string c, double gain = 0.8) => new(Band.Pad, Score.Held(c, 4, 3), gain);
        Seat Low(string c) => new(Band.Bass, Score.Low(c, 4, 0, 2), 0.55);
        return new("Kindle", 80, 4,
        [
            new(8, new(Band.Box, Score.Tune(KindleTune, 4), 0.9, 0.25), Harp(a, 0.7), Pad(a, 0.5)),
            new(8, new(Band.Box, Score.Tune(tune2, 4), 0.9, 0.25), Harp(a2), Pad(a2), Low(a2)),
            new(8, new(Band.Flute, Score.Tune(song, 4), 0.75, 0.15), Harp(b), Pad(b), Low(b), new(Band.Shaker, Score.Beat(8, 4, "..o...x...o...x."), 0.5, 0.4)),
            new(8, new(Band.Flute, Score.Tune(tune2, 4), 0.65, 0.15), new(Band.Box, Score.Tune(tune2, 4, 12), 0.35, 0.3),
                new(Band.Fiddle, Score.Tune(under, 4), 0.5, -0.2), Harp(a2), Pad(a2), Low(a2), new(Band.Shaker, Score.Beat(8, 4, "..o...x...o...x."), 0.5, 0.4)),
        ]);
    }

    /// <summary>A meadow that remembers summer: a slow country waltz.</summary>
    static Piece Haymoor()
    {
        const string a = "G | D | Em | C | G | Am | D | D | G | D | Em | C | Am | D | G | G", b = "Em | C | G | D | Em | C | D | D | Em | C | G | D | Am | D | G | G", c = "C | G | Am | Em | C | G | D | D | C | G | Am | Em | Am | D | G | G";
        // A length carries over the bar line: G5 E5 B4 in the third bar are one beat each because
        // F#5:1 came before them. Moving a bar can therefore change its lengths and make
        // Score.Tune throw.
        const string tune = "D5:1 G5 B5 | A5:2 F#5:1 | G5 E5 B4 | C5:2 E5:1 | D5 B4 D5 | E5:2 C5:1 | D5 E5 F#5 | A5:3 | D5:1 G5 B5 | A5 B5:.5 A5 F#5:1 | G5:2 B5:1 | E5 G5 E5 | C5 E5 A5 | F#5 E5 F#5 | G5:3 | -:3";
        const string song = "B4:1 E5 G5 | E5:2 C5:1 | B4 D5 G5 | F#5:3 | G5:1 F#5 E5 | G5:2 E5:1 | F#5 A5 F#5 | D5:3 | B4:1 E5 G5 | C6:2 B5:1 | B5 A5 G5 | A5:2 F#5:1 | E5 A5 G5 | F#5 D5 F#5 | G5:3 | -:3";
        const string sky = "E5:1 G5 C6 | B5:2 G5:1 | A5 C6 A5 | G5:3 | E5:1 G5 E5 | D5:2 B4:1 | A4 D5 E5 | F#5:3 | E5:1 G5 C6 | D6:2 B5:1 | C6 B5 A5 | G5:2 E5:1 | A5 G5 E5 | D5 E5 F#5 | G5:3 | -:3";
        // Six steps of half a beat fill the three beats. The rest after the bass gives it room
        // before the upper tones come in.
        Seat Strum(string ch, double gain = 0.75) => new(Band.Harp, Score.Broken(ch, 3, 3, 0.5, 0, -1, 4, 5, 6, 5), gain, -0.3);
        Seat Pad(string ch, double gain = 0.55) => new(Band.Pad, Score.Held(ch, 3, 3), gain);
        Seat Low(string ch) => new(Band.Bass, Score.Low(ch, 3, 0), 0.5);
        // One sign for each beat; the first stays empty, as the bass plays there.
        Seat Brush() => new(Band.Brush, Score.Beat(16, 3, ".xo"), 0.4, 0.3);
        return new("Haymoor", 112, 3,
        [
            new(16, new(Band.Reed, Score.Tune(tune, 3), 0.7, 0.2), Strum(a), Low(a)),
            new(16, new(Band.Fiddle, Score.Tune(song, 3), 0.8, -0.1), Strum(b), Low(b), Pad(b), Brush()),
            new(16, new(Band.Box, Score.Tune(sky, 3), 0.8, 0.3), Strum(c, 0.6), Pad(c, 0.8)),
            new(16, new(Band.Reed, Score.Tune(tune, 3), 0.65, 0.25), new(Band.Fiddle, Score.Tune(tune, 3, -12), 0.5, -0.25), Strum(a), Low(a), Pad(a), Brush()),
        ]);
    }

    /// <summary>Two voices that contradict each other across a quarry, and sing together once.</summary>
    static Piece Quarrel()
    {
        const string a = "Em | Em | D | Em | G | D | A | Em", b = "C | G | D | Em | C | G | A | Em", c = "Em | D | A | Em | Em | G | A | Em";
        // The call speaks in the odd bars and the reply in the even ones. Only in bar seven do
        // they cut into each other, and in bar eight both begin and stop together.
        const string call = "E4:.5 G4 A4 B4 A4:1 E4 | -:4 | A4:.5 B4 D5 B4 A4:1 F#4 | -:4 | D4:.5 G4 A4 B4 D5:1 B4 | -:4 | C#5:.5 B4 A4 G4 E4:1 A4 | E4:3 -:1";
        const string reply = "-:4 | G4:.5 B4 D5 E5 B4:2 | -:4 | B4:.5 D5 E5 D5 B4:1 G4 | -:4 | D5:.5 E5 F#5 E5 D5:1 A4 | -:2 E5:1 C#5 | B4:3 -:1";
        // Both lines have the same lengths in every bar, so the voices move as one. Score checks
        // each line only by itself, so a new rhythm in one has to be copied to the other by hand.
        const string one = "E4:2 G4 | B4:3 A4:1 | F#4:2 A4 | G4:3 -:1 | E4:2 G4 | D5 B4 | C#5 A4 | B4:4", two = "G4:2 C5 | D5:3 C5:1 | A4:2 D5 | B4:3 -:1 | G4:2 C5 | G5 D5 | E5 C#5 | G4:4";
        const string stars = "B5:4 | A5 | E5:2 C#5 | E5:4 | B5 | D6 | C#6:2 A5 | B5:4";
        Seat Steps(string ch) => new(Band.Harp, Score.Broken(ch, 4, 2, 0.5, 1, -1, 3, 4, -1, 3, 4, 5), 0.75, -0.2);
        // Bass for 1.5 beats, its fifth for 1, then the bass again for 1.5.
        Seat Low(string ch) => new(Band.Bass, Score.Low(ch, 4, 0, 1.5, 2.5), 0.5);
        Seat Feet(int bars) => new(Band.Drum, Score.Beat(bars, 4, "x.....o.x......."), 0.5);
        Seat Hands(int bars) => new(Band.Brush, Score.Beat(bars, 4, "..o.x..o..o.x.oo"), 0.35, 0.3);
        Seat Pad(string ch, double gain = 0.6) => new(Band.Pad, Score.Held(ch, 4, 3), gain);
        // The bars given to Feet and Hands have to match the section: Render doesn't trim notes
        // that go past it, and they would sound over the next one.
        return new("Quarrel", 92, 4,
        [
            new(8, new(Band.Wood, Score.Tune(call, 4, 12), 0.85, -0.5), new(Band.Reed, Score.Tune(reply, 4), 0.65, 0.5), Steps(a), Feet(8)),
            new(8, new(Band.Wood, Score.Tune(call, 4, 12), 0.85, -0.5), new(Band.Reed, Score.Tune(reply, 4), 0.65, 0.5), Steps(a), Low(a), Feet(8), Hands(8)),
            new(8, new(Band.Fiddle, Score.Tune(one, 4), 0.75, -0.3), new(Band.Flute, Score.Tune(two, 4), 0.65, 0.3), Steps(b), Low(b), Pad(b, 0.9)),
            new(8, new(Band.Box, Score.Tune(stars, 4), 0.7, 0.2), new(Band.Wood, Score.Broken(c, 4, 4, 0.5, 1, 3, 2, 3, 1, 3, 2, 3), 0.4, -0.4), Low(c), Pad(c), Hands(8)),
            new(8, new(Band.Fiddle, Score.Tune(call, 4, 12), 0.6, -0.5), new(Band.Reed, Score.Tune(reply, 4), 0.65, 0.5), Steps(a), Low(a), Feet(8), Hands(8), Pad(a, 0.5)),
        ]);
    }

    /// <summary>Steam over warm stones: slow chords, drops, and a tune that is in no hurry to arrive.</summary>
    static Piece Warmwater()
    {
        const string a = "Fmaj7 | G/F | Em7 | Am7 | Fmaj7 | G | C | Cadd9", b = "Dm7 | G | Cmaj7 | Am7 | Dm7 | G | Fmaj7 | Fmaj7";
        const string tune = "E5:2 C5:1 A4 | D5:3 B4:1 | G5:2 E5:1 B4 | C5:4 | A5:2 G5:1 E5 | D5:2 G5 | E5:4 | -:4", song = "F5:1.5 E5:.5 D5:2 | B4:1 D5 G5:2 | E5:3 D5:1 | C5:4 | F5:1.5 G5:.5 A5:2 | B5:1 A5 G5:2 | E5 C5 | A4:4";
        // Tone 7 exists only in chords of four notes, which have nine tones with the bass. A plain
        // G has seven, so Score takes its highest, 6, instead, and the steps 7, 6, 7 repeat one
        // tone.
        Seat Drops(string ch, double gain = 0.95) => new(Band.Harp, Score.Broken(ch, 4, 3, 0.5, 1, 3, 5, 7, 6, 7, 5, 3), gain, -0.4);
        Seat Pad(string ch) => new(Band.Pad, Score.Held(ch, 4, 3), 0.95);
        Seat Low(string ch) => new(Band.Bass, Score.Low(ch, 4, 0, 3), 0.5);
        // In the last section 0.9 is the force, not the shift: the first note of a bar gets 0.9 *
        // 1.08 = 0.972, the others 0.855.
        return new("Warmwater", 72, 4,
        [
            new(8, new(Band.Vibes, Score.Tune(tune, 4), 0.8, 0.2), Pad(a), Low(a)),
            new(8, new(Band.Flute, Score.Tune(song, 4), 0.6, 0.1), Drops(b), Pad(b), Low(b)),
            new(8, new(Band.Vibes, Score.Tune(tune, 4), 0.8, 0.2), new(Band.Fiddle, Score.Tune("A4:4 | B4 | B4 | C5 | C5 | B4 | G4 | G4", 4), 0.4, -0.3), Drops(a, 1.1),
                Pad(a), Low(a), new(Band.Shaker, Score.Beat(8, 4, "....o.......o..o"), 0.4, 0.4)),
            new(8, new(Band.Vibes, Score.Tune(song, 4, 0, 0.9), 0.75, 0.25), Drops(b), Pad(b), Low(b)),
        ]);
    }

    /// <summary>The road in the dark, then a light.</summary>
    static Piece Intro()
    {
        // The light is in the last two bars of end: D instead of Dm, with F#5 in the tune where F5
        // stood before.
        const string dark = "Dm | Bb | F | C", a = "Dm | Bb | F | C | Dm | Bb | Gm | A", b = "F | C | Dm | Bb | F | C | Gm | A", end = "Dm | Bb | F | C | Gm | Bb | D | D";
        const string tune = "D5:2 F5:1 A5 | F5:3 D5:1 | C5:2 A4:1 C5 | E5:4 | D5:2 F5:1 A5 | Bb5:2 A5:1 F5 | G5:2 F5:1 D5 | E5:2 C#5", song = "A5:2 C6 | G5:3 E5:1 | F5:2 A5 | D5:4 | A5:1 C6 A5:2 | G5:1 A5 G5 E5 | D5:2 G5 | A5:4", last = "D5:2 F5:1 A5 | F5:3 D5:1 | C5:2 A4:1 C5 | E5:4 | G5:2 Bb5:1 A5 | F5:2 D5 | F#5:4 | A5";
        Seat Pad(string ch, double gain = 0.9) => new(Band.Pad, Score.Held(ch, 4, 3), gain);
        Seat Harp(string ch, double gain) => new(Band.Harp, Score.Broken(ch, 4, 3, 1, 0, 3, 5, 4), gain, -0.3);
        Seat Low(string ch) => new(Band.Bass, Score.Low(ch, 4, 0), 0.5);
        // Each gust covers two bars, so the number of bars should be even; half of an odd one is
        // rounded down and the last bar would stay still.
        Seat Wind(int bars) => new(Band.Gust, from n in Enumerable.Range(0, bars / 2) select new Note(n * 8, 8, 60), 0.8, 0.1);
        return new("Intro", 66, 4,
        [
            new(4, Pad(dark, 0.7), Wind(4)),
            new(8, new(Band.Box, Score.Tune(tune, 4), 0.85, 0.2), Pad(a), Wind(8)),
            new(8, new(Band.Fiddle, Score.Tune(song, 4, -12), 0.8, -0.1), Harp(b, 0.7), Pad(b), Low(b)),
            new(8, new(Band.Flute, Score.Tune(last, 4), 0.6, 0.1), new(Band.Box, Score.Tune(last, 4, 12), 0.35, 0.3), Harp(end, 0.75), Pad(end), Low(end),
                new(Band.Sleigh, Score.Beat(8, 4, "x.......o......."), 0.8, 0.4)),
        ]);
    }

    /// <summary>Two channels, ear after ear, of one loudness with all other pieces.</summary>
    public static float[] Render(Piece piece)
    {
        // One beat in seconds, while start counts beats from the beginning of the piece; both are
        // needed to place a note.
        double beat = 60 / piece.Tempo, start = 0;
        var tape = new Tape((int)(piece.Seconds * Sounds.Rate));
        // A fixed seed, so a piece comes out the same each time. The draws go note by note through
        // all seats, so an added note changes the small shifts of all that follow it.
        var hands = new Random(7);
        foreach (var section in piece.Sections)
        {
            foreach (var seat in section.Seats)
            {
                tape.Gain = seat.Gain;
                foreach (var n in seat.Notes)
                {
                    // nobody plays like a clock
                    double at = (start + n.At) * beat + (hands.NextDouble() - 0.3) * 0.012, force = n.Force * (0.92 + 0.16 * hands.NextDouble());
                    // The shift in time lies between 3.6 ms early and 8.4 ms late, and the force
                    // varies by up to 8 percent either way. Pitch 69 is 440 Hz, and twelve more
                    // double it.
                    seat.Player(tape, (int)(at * Sounds.Rate), n.Beats * beat, 440 * Math.Pow(2, (n.Pitch - 69) / 12), force, seat.Pan);
                }
            }
            // Moves on by the written bars and not by the last note, so a long note may ring into
            // the next section.
            start += section.Bars * piece.Bar;
        }
        tape.Gain = 1;
        // Comes before Level, so that what the room does to the sound is measured too.
        tape.Room(0.5);
        return Level(tape);
    }

    static float[] Level(Tape tape)
    {
        // The first is the average loudness (root mean square) of the whole piece over both
        // channels, the second a ceiling that no sample passes.
        const double loudness = 0.11, peak = 0.88;
        double sum = 0;
        for (int i = 0; i < tape.Left.Length; i++) sum += tape.Left[i] * tape.Left[i] + tape.Right[i] * tape.Right[i];
        double gain = loudness / Math.Sqrt(sum / tape.Left.Length / 2);
        var both = new float[tape.Left.Length * 2];
        // Left and right alternate: i = 5 is Right[2]. Quiet samples pass almost unchanged, 0.11
        // becoming about 0.109, while one scaled to 0.88 is bent to about 0.67.
        for (int i = 0; i < both.Length; i++) both[i] = (float)(peak * Math.Tanh((i % 2 == 0 ? tape.Left : tape.Right)[i / 2] * gain / peak));
        return both;
    }
}
