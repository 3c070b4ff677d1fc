/*
 * Composes eight pieces of music as plain data, one method for each, and gives them out through
 * All. Constant strings hold the tunes and chords; small helpers pass them to Score and wrap the
 * notes that come back in a Seat with a player, a gain and a pan. Seats that sound together make a
 * Section, and the sections of a Piece follow one another. Nothing sounds yet: Music gathers the
 * pieces and its Render walks the notes. Chords are read while a piece is built, but tunes only
 * when their notes are walked, so a mistake in a tune shows up during rendering.
 */
namespace Brindlemoor.Art;

/// <summary>The Court's side of the road: a piece for each land of the campaign, and in the last one all of them again.</summary>
static class LandMusic
{
    /// <summary>
    /// Score measures each bar of a tune against this, and Music.Render moves on by the same number
    /// of beats through Piece.Bar, so the two have to agree.
    /// </summary>
    const double Bar = 4;

    // The first four bars of each come back on the stairs.
    const string March = "G4:1 B4 D5 B4 | A4:1 -:.5 A4:.5 C5:1 A4 | B4:.5 D5 G5:1 F#5:.5 E5 D5:1 | -:1.5 D5:.5 B4:1 A4", Trot = "D5:1 F5:.5 E5 D5:1 A4 | C5:1 E5:.5 D5 C5:1 G4 | D5:.5 E5 F5 G5 A5:1 F5 | E5:2 C5:1 E5",
        Round = "A4:2 C5:1 E5 | D5:2 B4 | C5:1 A4 E5:2 | D5:1.5 C5:.5 B4:2", Line = "C5:1 Eb5 G5:2 | Ab5:1 G5 Eb5:2 | F5:1 Ab5 C6 Ab5 | G5:3 -:1",
        Glass = "E5:1 B5 -:2 | -:4 | G5:1 D6 -:2 | -:4", Wide = "D4:4 | F4:3 E4:1 | A4:4 | G4:3 E4:1", Clock = "G4:1 Bb4 D5 -:1 | F4:1 A4 C5 -:1 | Eb4:1 G4 Bb4 -:1 | D4:1 F#4 A4 -:1";

    /// <summary>
    /// Each read builds the pieces anew; Music.All reads it once and keeps the result.
    /// </summary>
    public static IEnumerable<Piece> All => [Path(), Bridge(), Wood(), Files(), Row(), Pass(), House(), Stairs()];

    /// <summary>
    /// The shift is in semitones: 12 lifts the tune by an octave, -12 lowers it by one.
    /// </summary>
    static Seat Tune(Band.Player who, string text, double gain, double pan, int shift = 0) => new(who, Score.Tune(text, Bar, shift), gain, pan);
    static Seat Pad(string chords, double gain = 0.6) => new(Band.Pad, Score.Held(chords, Bar, 3), gain);
    /// <summary>
    /// The beats count from the start of a bar, and each tone lasts until the next or the bar's
    /// end. Bass and the fifth above it take turns, so 0, 2 gives two beats of each.
    /// </summary>
    static Seat Low(string chords, params double[] at) => new(Band.Bass, Score.Low(chords, Bar, at), 0.5);
    static Seat Beat(Band.Player who, int bars, string steps, double gain, double pan = 0) => new(who, Score.Beat(bars, Bar, steps), gain, pan);
    /// <summary>
    /// The steps times their length should fill the bar, since nothing checks it: 4 steps of 1, 8
    /// of 0.5 or 16 of 0.25 make 4 beats.
    /// </summary>
    static Seat Broken(Band.Player who, string chords, double step, double gain, double pan, params int[] steps) => new(who, Score.Broken(chords, Bar, 3, step, steps), gain, pan);

    /// <summary>A country march on a reed pipe. It keeps stumbling, as whoever walks here looks at the bills.</summary>
    static Piece Path()
    {
        const string a = "G | D | G | D | G | C | D | G", b = "Em | C | G | D | Em | C | D | G";
        // The bar line at the start of the added half is needed: without it the last bar of March
        // and the next one would run together into 8 beats, and Score.Tune would throw.
        const string tune = March + " | G4:1 B4 D5 G5 | E5:1 -:.5 E5:.5 D5:1 C5 | B4:.5 C5 D5:1 A4:.5 B4 C5:1 | G4:2 -:1 D5:1";
        const string song = "E5:1 G5 B5 G5 | E5:1 -:.5 E5:.5 C5:2 | D5:1 G5 B4 D5 | A4:2.5 -:.5 D5:1 | E5:1 G5 B5:.5 A5 G5:1 | E5:1 C5 E5:2 | F#5:.5 E5 D5:1 A4:.5 B4 C5:1 | G4:3 -:1";
        // Sixteen signs share 4 beats, a quarter each: loud on 0 and 2, soft on 1, 3 and 3.5.
        Seat Feet(int bars) => Beat(Band.Drum, bars, "x...o...x...o.o.", 0.5);
        return new("UnpaidPath", 104, Bar,
        [
            new(8, Tune(Band.Reed, tune, 0.75, 0.2), Low(a, 0, 2), Feet(8)),
            new(8, Tune(Band.Fiddle, song, 0.7, -0.2), Low(b, 0, 2), Broken(Band.Harp, b, 1, 0.7, -0.3, 0, 4, 0, 5), Beat(Band.Brush, 8, "..x...x...x...xo", 0.35, 0.3)),
            new(8, Tune(Band.Reed, tune, 0.7, 0.25), Tune(Band.Flute, tune, 0.35, -0.3, 12), Low(a, 0, 2), Broken(Band.Harp, a, 1, 0.6, -0.3, 0, 4, 0, 5), Feet(8)),
        ]);
    }

    /// <summary>A fiddle over a trotting bass that never rests.</summary>
    static Piece Bridge()
    {
        const string a = "Dm | C | Dm | Am | Dm | C | Bb | A", b = "F | C | Gm | Dm | F | C | A | Dm";
        const string tune = Trot + " | D5:1 F5:.5 E5 D5:1 A4 | C5:.5 D5 E5 G5 E5:1 C5 | D5:.5 F5 Bb5:1 A5:.5 G5 F5:1 | E5:2 C#5";
        const string song = "F5:1 A5 C6 A5 | G5:1 E5 G5:2 | Bb5:.5 A5 G5:1 D5 G5 | F5:1.5 E5:.5 D5:2 | F5:1 A5 C6:.5 Bb5 A5:1 | G5:.5 A5 G5 E5 C5:2 | E5:1 C#5 E5:.5 G5 A5:1 | D5:3 -:1";
        // Eight tones of half a beat leave no gap; the even ones are the bass, the odd ones its
        // fifth.
        Seat Hooves(string chords) => Low(chords, 0, 0.5, 1, 1.5, 2, 2.5, 3, 3.5);
        // Four gusts of 8 beats, end to end, cover the 32 beats of an eight-bar section.
        Seat Wind() => new(Band.Gust, from n in Enumerable.Range(0, 4) select new Note(n * 8, 8, 60), 0.7, 0.2);
        return new("BailiffsBridge", 132, Bar,
        [
            new(8, Tune(Band.Fiddle, tune, 0.8, -0.15), Hooves(a), Wind()),
            new(8, Tune(Band.Fiddle, song, 0.75, -0.15), Hooves(b), Broken(Band.Wood, b, 0.5, 0.3, 0.35, -1, 4, -1, 5, -1, 4, -1, 6), Wind()),
            new(8, Tune(Band.Fiddle, tune, 0.75, -0.15), Tune(Band.Fiddle, tune, 0.4, 0.35, -12), Hooves(a), Beat(Band.Shaker, 8, "x.o.x.o.x.o.x.oo", 0.4, 0.4)),
            new(8, Tune(Band.Reed, song, 0.5, 0.3), Hooves(b), Pad(b), Beat(Band.Shaker, 8, "x.o.x.o.x.o.x.oo", 0.4, 0.4)),
        ]);
    }

    /// <summary>A round for flutes and a low horn; each voice joins later, as trees do.</summary>
    static Piece Wood()
    {
        // The chords change back and forth bar by bar, so a voice that is late by an even number
        // of bars still meets the chord it was written for. An odd delay would lay the Am bars
        // over G.
        const string chords = "Am | G | Am | G | Am | G | Am | G", tune = Round + " | E5:2 A5:1 G5 | G5:1 D5 B4:2 | A5:1 E5 C5 E5 | B4:4";
        // The delay wraps round the 32 beats of the section: 2 bars late, a note at beat 28 moves
        // to 36 % 32 = 4. So the end of the tune is already heard at the start, as if the round
        // had long been going. The notes are then out of order, which does no harm, because Render
        // places each by its own At.
        static Seat Voice(Band.Player who, int later, int shift, double gain, double pan) =>
            new(who, Score.Tune(tune, Bar, shift).Select(note => note with { At = (note.At + later * Bar) % 32 }), gain, pan);
        // The order counts: the sections below take the first one, two, three and then all of
        // these.
        Seat[] voices = [Voice(Band.Flute, 0, 0, 0.7, -0.5), Voice(Band.Flute, 2, 0, 0.6, 0.5), Voice(Band.Reed, 4, -24, 0.9, 0), Pad(chords, 0.5)];
        return new("TollgateWood", 84, Bar,
        [
            new(8, voices[0], Low(chords, 0)), new(8, [.. voices[..2], Low(chords, 0)]), new(8, [.. voices[..3], Low(chords, 0)]),
            new(8, [.. voices, Broken(Band.Harp, chords, 1, 0.6, 0.2, 0, 3, 5, 4)]),
        ]);
    }

    /// <summary>Plucked notes like typing, with a bell at the end of each line.</summary>
    static Piece Files()
    {
        const string chords = "Cm | Ab | Fm | G | Cm | Eb | Fm | G", bell = "-:4 | -:3.5 G6:.5 | -:4 | -:3.5 G6:.5 | -:4 | -:3.5 G6:.5 | -:4 | -:3.5 G6:.5";
        const string tune = Line + " | G5:1 Eb5 C5:2 | Bb4:1 Eb5 G5:2 | F5:1 Eb5 D5 C5 | B4:3 -:1";
        // Sixteen steps of a quarter beat. With three-note chords 4 to 6 are the upper octave, so
        // the typing stays above the bass and the held chords.
        Seat Typing(double gain) => Broken(Band.Harp, chords, 0.25, gain, -0.3, 4, 6, -1, 5, 4, -1, 6, 5, -1, 4, 5, 6, -1, 5, -1, -1);
        Seat Bell() => Tune(Band.Box, bell, 0.9, 0.5);
        return new("FrozenFiles", 112, Bar,
        [
            new(8, Typing(0.9), Bell(), Low(chords, 0, 2)),
            new(8, Typing(0.75), Bell(), Tune(Band.Vibes, tune, 0.6, 0.2), Low(chords, 0, 2), Pad(chords, 0.5)),
            new(8, Typing(0.75), Bell(), Tune(Band.Reed, tune, 0.45, 0.2, -12), Low(chords, 0, 1.5, 2), Beat(Band.Brush, 8, "..o..o.x..o..oox", 0.35, 0.3)),
        ]);
    }

    /// <summary>Glass bells and long rests.</summary>
    static Piece Row()
    {
        // The bells strike in the odd bars and the answer in the even ones, so a note added to one
        // should fall where the other is silent.
        const string chords = "Em | Em | G | G | C | C | Am | B", bells = Glass + " | C6:1 B5 E5 -:1 | -:4 | A5:1.5 F#5:.5 -:2 | -:4", answer = "-:4 | -:2 E6:1 B5 | -:4 | -:1 B5 G5 -:1 | -:4 | -:2 G5 | -:4 | -:1 D#6:3";
        return new("IcicleRow", 66, Bar,
        [
            new(8, Tune(Band.Box, bells, 0.9, 0.3)),
            new(8, Tune(Band.Box, bells, 0.8, 0.3), Tune(Band.Vibes, answer, 0.6, -0.4), Pad(chords, 0.45)),
            new(8, Tune(Band.Vibes, bells, 0.7, -0.2), Tune(Band.Box, answer, 0.6, 0.4), Pad(chords, 0.6), Low(chords, 0)),
        ]);
    }

    /// <summary>Slow drums under held strings, and a storm that doesn't listen.</summary>
    static Piece Pass()
    {
        const string chords = "Dm | Bb | F | C | Dm | Gm | Bb | A", tune = Wide + " | F4:2 A4 | Bb4:3 A4:1 | F4:2 D4 | E4:4";
        // Strokes on beats 0, 2 and 2.75, the middle one soft.
        Seat Drums() => Beat(Band.Drum, 8, "x.......o..x....", 0.85);
        // A gust starts every 4 beats but lasts 6, so neighbours overlap by 2. The last runs from
        // 28 to 34 and blows into the next section, even one without a storm of its own.
        Seat Storm() => new(Band.Gust, from n in Enumerable.Range(0, 8) select new Note(n * 4, 6, 60), 0.9, 0.2);
        return new("OverduePass", 64, Bar,
        [
            new(8, Drums(), Pad(chords, 1), Storm()),
            new(8, Drums(), Pad(chords, 0.9), Tune(Band.Fiddle, tune, 0.8, -0.2), Low(chords, 0), Storm()),
            new(8, Drums(), Pad(chords, 0.9), Tune(Band.Fiddle, tune, 0.6, -0.4, 12), Tune(Band.Reed, tune, 0.5, 0.4), Low(chords, 0, 2)),
        ]);
    }

    /// <summary>A plucked clock. One beat is missing, and nobody has found it yet.</summary>
    static Piece House()
    {
        const string chords = "Gm | F | Eb | D | Gm | Bb | Cm | D", tune = Clock + " | G4:1 Bb4 D5 -:1 | F5:1 D5 Bb4 -:1 | Eb5:1 C5 G4 -:1 | F#4:1 A4 D5 -:1";
        // Ticks on beats 0, 1 and 2 only. The tune rests on the fourth beat too, and no other seat
        // here starts a note on it; one that did would fill the gap.
        Seat Ticks(double gain) => Beat(Band.Wood, 8, "x...o...x.......", gain, 0.4);
        return new("CountingHouse", 92, Bar,
        [
            new(8, Tune(Band.Harp, tune, 1, -0.1), Ticks(0.3)),
            new(8, Tune(Band.Harp, tune, 0.9, -0.1), Tune(Band.Vibes, tune, 0.45, 0.3, 12), Ticks(0.3), Low(chords, 0)),
            new(8, Tune(Band.Harp, tune, 0.8, -0.1, 12),
                Tune(Band.Fiddle, "D5:3 -:1 | C5:3 -:1 | Bb4:3 -:1 | A4:3 -:1 | Bb4:3 -:1 | D5:3 -:1 | Eb5:3 -:1 | F#4:3 -:1", 0.5, 0.3), Pad(chords, 0.4),
                Ticks(0.3), Low(chords, 0, 2)),
        ]);
    }

    /// <summary>All that was heard on the way, in minor; then, far above, the music box with which everything began.</summary>
    static Piece Stairs()
    {
        // March again with B, F# and E lowered by a semitone; it is a copy, so a change to March
        // has to be repeated here. In home each chord but the last two stays for two bars, to suit
        // the slowed box.
        const string sad = "G4:1 Bb4 D5 Bb4 | A4:1 -:.5 A4:.5 C5:1 A4 | Bb4:.5 D5 G5:1 F5:.5 Eb5 D5:1 | -:1.5 D5:.5 Bb4:1 A4", home = "D | D | A/C# | A/C# | Bm | Bm | G | A";
        // The shift brings each borrowed phrase to D: March and Clock start on G and go down 5,
        // Round goes from A up 5, Line from C up 2, Glass from E down 2.
        static Section Step(Band.Player who, string tune, int shift, string chords, double gain) =>
            new(4, Tune(who, tune, gain, 0.1, shift), Pad(chords, 0.6), Low(chords, 0, 2), Beat(Band.Drum, 4, "x...............", 0.6));
        // twice as slow
        var box = Score.Tune(string.Join('|', Music.KindleTune.Split('|')[..4]), Bar).Select(note => note with { At = note.At * 2, Beats = note.Beats * 2 });
        // Seven steps of 4 bars and a last section of 8 make 36 bars. The box has only four bars
        // of tune, but doubled they fill 32 beats; the doubling comes after Score.Tune, which
        // would refuse bars of 8 beats.
        return new("LandlordsStairs", 78, Bar,
        [
            Step(Band.Reed, sad, -5, "Dm | A | Dm | A", 0.7), Step(Band.Fiddle, Trot, 0, "Dm | C | Dm | Am", 0.7), Step(Band.Flute, Round, 5, "Dm | C | Dm | C", 0.6),
            Step(Band.Harp, Line, 2, "Dm | Bb | Gm | A", 1),
            Step(Band.Vibes, Glass, -2, "Dm | Dm | F | F", 0.8), Step(Band.Fiddle, Wide, 0, "Dm | Bb | F | C", 0.8), Step(Band.Harp, Clock, -5, "Dm | C | Bb | A", 1),
            new(8, new(Band.Box, box, 1, 0.2), Pad(home, 0.4)),
        ]);
    }
}
