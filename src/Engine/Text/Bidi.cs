/*
 * Gives each UTF-16 unit of a paragraph a level, which tells in what order it is shown. IsNeeded
 * tells whether there is anything to reorder, and IsRightToLeft finds the direction that Levels
 * has to be given. Levels sorts the characters into classes, then passes one array through
 * numbers, brackets and neutrals, where each step overwrites classes in place for the next.
 * Nothing is kept between calls.
 */
using System.Globalization;

namespace Brindlemoor.Engine;

/// <summary>
/// Puts text of both directions in order, as the Unicode Bidirectional Algorithm does: each character gets a level, odd ones
/// run from right to left. Explicit embeddings are ignored; nobody types them.
/// </summary>
static class Bidi
{
    /// <summary>
    /// Once the three resolving steps are done, only L, R, EN and AN are left.
    /// </summary>
    enum Class : byte { L, R, AL, EN, ES, ET, AN, CS, NSM, BN, S, WS, ON }

    /// <summary>True when something in the text runs from right to left, so that levels are needed at all.</summary>
    public static bool IsNeeded(ReadOnlySpan<char> text)
    {
        // The digits from U+0660 count too, as they get level 2 even in a paragraph from left to
        // right.
        foreach (var c in text)
            if (c >= 0x0590 && (c <= 0x08FF || c == 0x200F || c is >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFE')) return true;
        return false;
    }

    /// <summary>The direction of the first letter decides; without letters the given one stays.</summary>
    public static bool IsRightToLeft(ReadOnlySpan<char> paragraph, bool otherwise)
    {
        // Digits, signs and spaces decide nothing: "12" before a Hebrew letter still gives true.
        foreach (var c in paragraph)
            switch (Of(c))
            {
                case Class.L: return false;
                case Class.R or Class.AL: return true;
            }
        return otherwise;
    }

    /// <summary>Finds the level of each character of one paragraph.</summary>
    public static void Levels(ReadOnlySpan<char> paragraph, bool rightToLeft, Span<byte> levels)
    {
        // The span for the levels must be at least as long as the paragraph.
        var classes = new Class[paragraph.Length];
        for (var i = 0; i < classes.Length; i++) classes[i] = Of(paragraph[i]);
        // A surrogate pair is one character.
        for (var i = 1; i < classes.Length; i++)
            if (char.IsLowSurrogate(paragraph[i])) classes[i] = Class.NSM;

        var outer = rightToLeft ? Class.R : Class.L;
        // The order matters: numbers turn leftover signs into ON, brackets are only looked at
        // while they are ON, and neutrals leave no ON behind.
        ResolveNumbers(classes, outer);
        ResolveBrackets(paragraph, classes, outer);
        ResolveNeutrals(classes, outer);
        // From left to right, a Hebrew letter, a space and "12" get 1, 1, 2, 2: the digits keep
        // their own order within the run that is turned round.
        for (var i = 0; i < classes.Length; i++)
            levels[i] = (rightToLeft, classes[i]) switch
            {
                (true, Class.R) => 1,
                (true, _) => 2,
                (false, Class.R) => 1,
                (false, Class.AN or Class.EN) => 2,
                _ => 0,
            };
    }

    /// <summary>Marks follow their letter; digits follow the letters before them, signs the digits beside them.</summary>
    static void ResolveNumbers(Class[] c, Class outer)
    {
        // A mark at the very start has no letter and takes the direction of the paragraph.
        var previous = outer;
        for (var i = 0; i < c.Length; i++)
        {
            if (c[i] is Class.NSM or Class.BN) c[i] = previous;
            previous = c[i];
        }
        // Spaces and signs between letter and digits don't matter here. This must come before AL
        // becomes R, which wipes out the difference.
        var strong = outer;
        for (var i = 0; i < c.Length; i++)
        {
            if (c[i] is Class.L or Class.R or Class.AL) strong = c[i];
            else if (c[i] == Class.EN && strong == Class.AL) c[i] = Class.AN;
        }
        for (var i = 0; i < c.Length; i++)
            if (c[i] == Class.AL) c[i] = Class.R;
        // Only a single sign joins numbers: "1,5" becomes EN throughout, "1,,5" doesn't. Plus and
        // minus join EN alone, CS joins AN as well.
        for (var i = 1; i < c.Length - 1; i++)
        {
            if (c[i - 1] != c[i + 1]) continue;
            if (c[i] == Class.ES && c[i - 1] == Class.EN || c[i] == Class.CS && c[i - 1] is Class.EN or Class.AN) c[i] = c[i - 1];
        }
        for (var i = 0; i < c.Length; i++)
        {
            // A whole run goes with a number on either side, as in "$5" or "5%". Digits that
            // became AN above don't count.
            if (c[i] != Class.ET) continue;
            var end = i;
            while (end < c.Length && c[end] == Class.ET) end++;
            var besideNumber = i > 0 && c[i - 1] == Class.EN || end < c.Length && c[end] == Class.EN;
            Array.Fill(c, besideNumber ? Class.EN : Class.ON, i, end - i);
            i = end - 1;
        }
        // Comes last, since the steps above must still see these digits as EN. Without any letter
        // before them, digits in a left-to-right paragraph become L, thus level 0.
        strong = outer;
        for (var i = 0; i < c.Length; i++)
        {
            if (c[i] is Class.ES or Class.CS) c[i] = Class.ON;
            if (c[i] is Class.L or Class.R) strong = c[i];
            else if (c[i] == Class.EN && strong == Class.L) c[i] = Class.L;
        }
    }

    /// <summary>
    /// A bracket's kind is its position here, so both strings must keep the same order.
    /// </summary>
    const string Opening = "([{<«（［｛「『【〈《〔", Closing = ")]}>»）］｝」』】〉》〕";

    /// <summary>Both brackets of a pair point the same way.</summary>
    static void ResolveBrackets(ReadOnlySpan<char> text, Class[] c, Class outer)
    {
        var open = new Stack<(int At, int Kind)>();
        var pairs = new List<(int Open, int Close)>();
        for (var i = 0; i < c.Length; i++)
        {
            if (c[i] != Class.ON) continue;
            // A closing bracket drops openings left unclosed inside its pair: "([)" pairs the
            // round ones. Without a matching opening it is passed over.
            if (Opening.IndexOf(text[i]) is >= 0 and var kind) open.Push((i, kind));
            else if (Closing.IndexOf(text[i]) is >= 0 and var closed && open.Any(o => o.Kind == closed))
            {
                while (open.Peek().Kind != closed) open.Pop();
                pairs.Add((open.Pop().At, i));
            }
        }
        // Pairs were found inner first. Sorted by their opening, outer ones are settled first, and
        // inner ones can look back at them.
        pairs.Sort();
        foreach (var (from, to) in pairs)
        {
            bool same = false, other = false;
            for (var i = from + 1; i < to; i++)
                if (Direction(c[i]) is { } inside)
                    if (inside == outer) same = true; else other = true;
            // One direction inside that equals the paragraph's is enough. If only the opposite
            // occurs, the text before the pair decides; if there is none, the brackets stay
            // neutral.
            if (same) c[from] = c[to] = outer;
            else if (other)
            {
                var before = outer;
                for (var i = from - 1; i >= 0; i--)
                    if (Direction(c[i]) is { } found) { before = found; break; }
                c[from] = c[to] = before;
            }
        }
    }

    /// <summary>Spaces and signs between two equal directions take it, else that of the paragraph.</summary>
    static void ResolveNeutrals(Class[] c, Class outer)
    {
        for (var i = 0; i < c.Length; i++)
        {
            if (Direction(c[i]) is not null) continue;
            var end = i;
            while (end < c.Length && Direction(c[end]) is null) end++;
            // Everything left of i is already resolved, so neither side can be null here.
            var before = i > 0 ? Direction(c[i - 1]) : outer;
            var after = end < c.Length ? Direction(c[end]) : outer;
            Array.Fill(c, before == after ? before!.Value : outer, i, end - i);
            i = end - 1;
        }
    }

    /// <summary>
    /// Numbers count as R, so a space between a Hebrew letter and a number that is still EN becomes
    /// R.
    /// </summary>
    static Class? Direction(Class c) => c switch
    {
        Class.L => Class.L,
        Class.R or Class.EN or Class.AN => Class.R,
        _ => null,
    };

    /// <summary>
    /// Exceptions come before the category: by that, a tab or U+200F would be BN and vanish into
    /// its neighbour.
    /// </summary>
    static Class Of(char c) => c switch
    {
        >= '0' and <= '9' or >= '\u06F0' and <= '\u06F9' or >= '\uFF10' and <= '\uFF19' or '²' or '³' or '¹' => Class.EN,
        '+' or '-' or '\u2212' => Class.ES,
        '#' or '$' or '%' or >= '¢' and <= '¥' or '°' or '±' or '\u066A' or '‰' or >= '\u20A0' and <= '\u20CF' => Class.ET,
        ',' or '.' or '/' or ':' or '\u00A0' or '\u060C' or '\u202F' => Class.CS,
        >= '\u0660' and <= '\u0669' or '\u066B' or '\u066C' => Class.AN,
        '\t' => Class.S,
        '\u200E' => Class.L,
        '\u200F' => Class.R,
        _ => ByCategory(c),
    };

    static Class ByCategory(char c) => char.GetUnicodeCategory(c) switch
    {
        UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark => Class.NSM,
        UnicodeCategory.Format or UnicodeCategory.Control => Class.BN,
        UnicodeCategory.SpaceSeparator => Class.WS,
        UnicodeCategory.UppercaseLetter or UnicodeCategory.LowercaseLetter or UnicodeCategory.TitlecaseLetter or UnicodeCategory.ModifierLetter
            or UnicodeCategory.OtherLetter or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.DecimalDigitNumber or UnicodeCategory.LetterNumber => Letter(c),
        _ => Class.ON,
    };

    /// <summary>
    /// AL differs from R only in turning the digits after it into AN.
    /// </summary>
    static Class Letter(char c) => c switch
    {
        >= '\u0590' and <= '\u05FF' or >= '\u07C0' and <= '\u085F' or >= '\uFB1D' and <= '\uFB4F' => Class.R,
        >= '\u0600' and <= '\u08FF' or >= '\uFB50' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFF' => Class.AL,
        _ => Class.L,
    };
}
