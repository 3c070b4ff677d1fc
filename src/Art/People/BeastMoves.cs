/*
 * Makes the animations of an animal from its measurements. Of yields them one by one: hovering or
 * walking movements depending on Flies, then those that both kinds share. Gait samples steps with
 * Movement.Foot, Flap and Hover supply the wings, and Eyes switches the face. Bone takes moments
 * as parts of the whole and turns them into seconds, while the keys for eyes and events are given
 * in seconds directly. Keys may name bones that an animal lacks; Beasts.Rig, which calls Of,
 * removes those.
 */
using Brindlemoor.Engine;

namespace Brindlemoor.Art;

/// <summary>How animals stand, graze, run, charge and lie down; one set of movements for all, measured by their legs.</summary>
static class BeastMoves
{
    /// <summary>Keys of one bone: turn, place and size at moments of the movement.</summary>
    static RigBoneKeys Bone(string name, double seconds, (double At, double Turn)[]? turn = null, (double At, double X, double Y)[]? move = null,
        (double At, double X, double Y)[]? scale = null, RigCurve curve = RigCurve.Smooth) => new(name)
    {
        Turn = [.. (turn ?? []).Select(k => new RigKey((float)Math.Round(k.At * seconds, 3), Movement.Short(k.Turn), curve))],
        Move = [.. (move ?? []).Select(k => new RigKey2((float)Math.Round(k.At * seconds, 3), Movement.Short(k.X), Movement.Short(k.Y), curve))],
        Scale = [.. (scale ?? []).Select(k => new RigKey2((float)Math.Round(k.At * seconds, 3), Movement.Short(k.X), Movement.Short(k.Y), curve))],
    };

    /// <summary>
    /// The indexes match the phases handed to Gait, and the names match the parts made in
    /// Beasts.Rig.
    /// </summary>
    static readonly string[] Feet = ["Front", "Rear", "FrontFar", "RearFar"];

    /// <summary>Legs on the ground move back evenly; the phases say which goes when.</summary>
    static RigAnimation Gait(Beast b, string name, double seconds, double stride, double ground, double lift, double bob, double pitch, double[] phases)
    {
        // Gives seventeen moments, both ends included. As each phase is taken modulo 1, the last
        // key repeats the first and the loop closes without a jerk.
        const int steps = 16;
        // The lift of the body, between -bob and 0. A pitch of 3 or less bobs twice per cycle, a
        // stronger one once: the walk with bob 2.5 and pitch 1.2 stands at -2.5 for t = 0 and at 0
        // for t = 0.25.
        double Hip(double t) => -bob * (0.5 + 0.5 * Math.Cos(Math.Tau * (pitch > 3 ? t : 2 * t)));
        var times = Enumerable.Range(0, steps + 1).Select(i => (double)i / steps).ToArray();
        List<RigBoneKeys> keys = [];
        for (int leg = 0; leg < 4; leg++)
        {
            // Leaves Front and RearFar, the two legs that Rig builds for such an animal.
            if (b.TwoLegs && leg is 1 or 2) continue;
            // Four-legged animals bob at the Hip, which carries the legs, so the foot is told the
            // shift. With two legs the Hip stays still, the Body bobs instead and the foot gets 0.
            var foot = times.Select(t => Movement.Foot((t + phases[leg]) % 1, b.Legs, stride, ground, lift, b.TwoLegs ? 0 : Hip(t), b.Legs > 40 ? 0.95 : 0.7)).ToArray();
            keys.Add(Bone(Feet[leg], seconds, [.. times.Select((t, i) => (t, foot[i].Turn))], [.. times.Select((t, i) => (t, foot[i].Step.X, foot[i].Step.Y))], curve: RigCurve.Linear));
        }
        keys.Add(Bone("Hip", seconds, move: [.. times.Select(t => (t, 0.0, b.TwoLegs ? 0 : Hip(t)))], curve: RigCurve.Linear));
        keys.Add(Bone("Body", seconds, [.. times.Select(t => (t, pitch * Math.Sin(Math.Tau * t)))], b.TwoLegs ? [.. times.Select(t => (t, 0.0, Hip(t)))] : null, curve: RigCurve.Linear));
        // The head turns against the body, 1.4 times as far, and adds a nod of its own twice per
        // cycle.
        keys.Add(Bone("Head", seconds, [.. times.Select(t => (t, -pitch * 1.4 * Math.Sin(Math.Tau * t) + 3 * Math.Cos(2 * Math.Tau * t)))],
            b.TwoLegs ? [.. times.Select(t => (t, 3 * Math.Sin(2 * Math.Tau * t), 0.0))] : null, curve: RigCurve.Linear));
        if (b.Tail != null) keys.Add(Bone("Tail", seconds, [(0, -8), (0.5, 8), (1, -8)]));
        keys.AddRange(Flap(b, seconds, b.TwoLegs ? 6 : 14, 1));
        return new(name, (float)Math.Round(seconds, 3), keys);
    }

    /// <summary>Both wings beat together; the far one a little behind.</summary>
    static IEnumerable<RigBoneKeys> Flap(Beast b, double seconds, double wide, int beats)
    {
        // Without wings there are no keys. Otherwise an even count of steps brings the wing back
        // to where it began: two beats give five keys at 0, 0.25, 0.5, 0.75 and 1, the outer ones
        // at -wide.
        if (b.Wing == null) yield break;
        foreach (var (bone, late) in new[] { ("Wing", 0.0), ("WingFar", 8.0) })
            yield return Bone(bone, seconds, [.. Enumerable.Range(0, beats * 2 + 1).Select(i => ((double)i / (beats * 2), (i % 2 == 0 ? -wide : wide) + late))]);
    }

    static IEnumerable<RigBoneKeys> Hover(Beast b, double seconds, int beats, double turn = 0)
    {
        // The body sinks to 5 when the wings stand at -22 and rises to -7 when they reach 46, so
        // that the beats seem to carry it.
        yield return Bone("Hip", seconds, [(0, turn), (1, turn)], [.. Enumerable.Range(0, beats * 2 + 1).Select(i => ((double)i / (beats * 2), 0.0, i % 2 == 0 ? 5.0 : -7.0))]);
        foreach (string wing in new[] { "Wing", "WingFar" })
            yield return Bone(wing, seconds, [.. Enumerable.Range(0, beats * 2 + 1).Select(i => ((double)i / (beats * 2), i % 2 == 0 ? -22.0 : 46.0))],
                scale: [.. Enumerable.Range(0, beats * 2 + 1).Select(i => ((double)i / (beats * 2), 1.0, i % 2 == 0 ? 1.05 : 0.8))]);
        yield return Bone("Front", seconds, [(0, -50), (0.5, -44), (1, -50)]);
        yield return Bone("RearFar", seconds, [(0, -56), (0.5, -50), (1, -56)]);
    }

    /// <summary>
    /// Times here are seconds: in "Idle" the eyes shut at 1.9 and open at 2.02 of 2.4. Without eyes
    /// the list is empty, because Rig then makes no slot "Face".
    /// </summary>
    static List<RigSlotKeys> Eyes(Beast b, params (double At, string Name)[] keys) => b.Eyes.Length == 0
        ? [] : [new("Face") { Attachments = [.. keys.Select(k => new RigAttachmentKey((float)k.At, k.Name))] }];

    public static IEnumerable<RigAnimation> Of(Beast b)
    {
        // In the walk and the four-legged run, stride and time both grow with s, so their quotient
        // does not depend on the legs: 30 gives s = 1, 62 about 1.44. `down` is how far the Hip
        // sinks in "Dead": 24 for legs of 30, and 112.8 for a flier with legs of 26 at height 92.
        double s = Math.Sqrt(b.Legs / 30), down = b.Legs * 0.8 + b.Flies;
        bool flies = b.Flies > 0;
        RigAnimation A(string name, double seconds, params RigBoneKeys[] keys) => new(name, (float)Math.Round(seconds, 3), [.. keys]);

        if (flies)
        {
            yield return A("Idle", 1.2, [.. Hover(b, 1.2, 2), Bone("Head", 1.2, [(0, 0), (0.5, 5), (1, 0)])]);
            yield return A("Walk", 1.2, [.. Hover(b, 1.2, 2, -5), Bone("Head", 1.2, [(0, 4), (0.5, 7), (1, 4)])]);
            yield return A("Run", 0.8, [.. Hover(b, 0.8, 2, -12), Bone("Head", 0.8, [(0, 10), (0.5, 13), (1, 10)])]);
        }
        else
        {
            yield return A("Idle", 2.4, [Bone("Body", 2.4, scale: [(0, 1, 1), (0.5, 0.99, 1.03), (1, 1, 1)]),
                Bone("Head", 2.4, [(0, 0), (0.3, 3), (0.6, -3), (1, 0)], [(0, 0, 0), (0.5, 0, -2), (1, 0, 0)]),
                .. b.Tail == null ? Array.Empty<RigBoneKeys>() : [Bone("Tail", 2.4, [(0, -6), (0.2, 14), (0.4, -8), (0.6, 10), (1, -6)])], .. Flap(b, 2.4, 5, 2)])
                with { Slots = Eyes(b, (0, "Open"), (1.9, "Shut"), (2.02, "Open")) };
            yield return Gait(b, "Walk", 0.7 * s, 32 * b.Step * s, 0.6, 7 * s, 2.5, 1.2, [0, 0.25, 0.5, 0.75]);
            // A two-legged animal runs with its legs half a cycle apart. With four, the front pair
            // has the phases 0 and 0.1 and the rear pair 0.42 and 0.52, a gallop; 7 / s makes
            // short-legged ones rock more.
            yield return b.TwoLegs ? Gait(b, "Run", 0.34, 24 * b.Step, 0.5, 8, 5, 4, [0, 0, 0, 0.5]) : Gait(b, "Run", 0.42 * s, 46 * b.Step * s, 0.34, 15, 15, 7 / s, [0, 0.42, 0.1, 0.52]);
            yield return A("Eat", 1.6, Bone("Body", 1.6, [(0, -b.Legs / 4), (1, -b.Legs / 4)]),
                Bone("Head", 1.6, [(0, -34), (0.25, -28), (0.5, -35), (0.75, -28), (1, -34)], [(0, -4, b.Legs * 0.4), (1, -4, b.Legs * 0.4)]));
            // legs folded below the body, half asleep
            yield return A("Rest", 3.2, Bone("Hip", 3.2, move: [(0, 0, b.Legs - 13), (1, 0, b.Legs - 13)]),
                Bone("Body", 3.2, scale: [(0, 1, 1), (0.5, 0.99, 1.03), (1, 1, 1)]), Bone("Head", 3.2, [(0, -5), (0.5, -9), (1, -5)]),
                Bone("Front", 3.2, [(0, -84), (1, -84)]), Bone("Rear", 3.2, [(0, 80), (1, 80)]), Bone("FrontFar", 3.2, [(0, 84), (1, 84)]),
                Bone("RearFar", 3.2, [(0, 76), (1, 76)])) with { Slots = Eyes(b, (0, "Shut"), (2.2, "Open"), (2.9, "Shut")) };
        }

        // Hip is left out since "Attack" and "Hit" bring their own keys for that bone. The event
        // of "Attack" at 0.45 seconds belongs to the lunge, the key at 0.5 of 0.9.
        var hover = flies ? Hover(b, 0.9, 2).Where(k => k.Bone != "Hip").ToArray() : [];
        // back on the hind legs, then forward with the head down
        yield return A("Attack", 0.9,
            [.. hover, Bone("Hip", 0.9, [(0, 0), (0.35, 15), (0.5, -9), (0.7, -6), (1, 0)],
                [(0, 0, 0), (0.35, 14, -4), (0.5, -26, flies ? 34 : 2), (0.7, -20, flies ? 26 : 2), (1, 0, 0)]),
                Bone("Head", 0.9, [(0, 0), (0.35, 14), (0.5, -22), (0.7, -16), (1, 0)]), .. flies ? Array.Empty<RigBoneKeys>() : [Bone("Front", 0.9, [(0, 0), (0.35, 38), (0.5, 14), (1, 0)])]])
            with { Events = [new(0.45f, "attack")] };
        // The hover keys were made for 0.9 seconds, so turns after 0.4 are cut: of a wing's keys
        // at 0, 0.225, 0.45 and on, two remain.
        yield return A("Hit", 0.4, [.. hover.Select(k => k with { Turn = [.. k.Turn.Where(q => q.Time <= 0.4f)], Scale = [] }),
            Bone("Hip", 0.4, [(0, 0), (0.25, 9), (1, 0)], [(0, 0, 0), (0.25, 12, -5), (1, 0, 0)]),
            Bone("Head", 0.4, [(0, 0), (0.25, 16), (1, 0)])]) with { Slots = Eyes(b, (0, "Shut"), (0.34, "Open")) };
        // legs give way, one soft bounce
        yield return A("Dead", 1.0, Bone("Hip", 1, [(0, 0), (0.2, 8), (0.55, -3), (1, 0)], [(0, 0, 0), (0.2, 4, -12), (0.55, 0, down), (0.7, 0, down - 7), (0.85, 0, down), (1, 0, down)]),
            Bone("Head", 1, [(0, 0), (0.2, 16), (0.6, -22), (1, -18)], [(0, 0, 0), (0.6, -5, b.Legs * 0.2), (1, -5, b.Legs * 0.2)]),
            Bone("Front", 1, [(0, 0), (0.5, 74), (1, 78)]), Bone("Rear", 1, [(0, 0), (0.5, -70), (1, -74)]), Bone("FrontFar", 1, [(0, 0), (0.5, 66), (1, 70)]),
            Bone("RearFar", 1, [(0, 0), (0.5, -64), (1, -68)]),
            Bone("Wing", 1, [(0, 0), (0.55, 50), (1, 64)]), Bone("WingFar", 1, [(0, 0), (0.55, 54), (1, 70)])) with { Slots = Eyes(b, (0, "Shut")) };
        // closed eyes, whatever else it does
        yield return A("Glad", 1) with { Slots = Eyes(b, (0, "Shut")) };
        // Grows from a tenth, overshoots and settles at 1. It works on Root, so the shadow grows
        // along.
        yield return A("Spawn", 0.6, Bone("Root", 0.6, scale: [(0, 0.1, 0.1), (0.6, 0.94, 1.12), (0.8, 1.05, 0.95), (1, 1, 1)]));
    }
}
