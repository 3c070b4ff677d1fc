/*
 * Builds a figure of the fire for each village and furnace tier, and the drawings its parts are
 * made of. Rigs pairs villages with tiers, and Rig hangs mouth, glow, embers and flames on the
 * place the furnace picture gives for its fire. Burn then makes the three animations, which show
 * or hide those parts by name. The "Work/" names must therefore agree between Drawings and Rig,
 * and slot and attachment names between Rig and Burn.
 */
using Brindlemoor.Engine;

namespace Brindlemoor.Art;

/// <summary>
/// What burns in the furnaces, as figures: "Fire/{village}/{tier}", both from 0; they lie over the picture of the furnace. Idle_01 is
/// out, Idle_02 burns, Idle_03 is boosted.
/// </summary>
public static class Fires
{
    /// <summary>
    /// Mouth and Glow share one arch, 52 wide and 60 high, with its origin at the middle of its
    /// foot, so the glow fills the opening exactly.
    /// </summary>
    public static IEnumerable<Drawing> Drawings =>
    [
        new("Work/Mouth", () => new Pic().Fill("M-26 0V-34A26 26 0 0 1 26 -34V0Z", "#5B1A2E").Fill("M-26 0V-34A26 26 0 0 1 26 -34V-28A26 26 0 0 0 -20 -28V0Z", "#3A1024")),
        new("Work/Glow",
            () => new Pic().Fill("M-26 0V-34A26 26 0 0 1 26 -34V0Z",
                Defs.Around(new(0, -2), 34, 56, (0, "#FFC24A", 1), (0.4, "#F4702C", 0.95), (0.75, "#B8302E", 0.6), (1, "#7A1C30", 0)), solid: false)),
        new("Work/Flame", () => Part.Flame()),
        new("Work/Firelight", Buildings.Firelight) { Scale = 0.7f },
        new("Work/Embers", () => new Pic().Fill(G.Blob(new(-23, 0), new(-14, -9), new(0, -12), new(13, -8), new(23, 0)), Pal.Iron.Deep)
            .Fill(G.Ellipse(-9, -5, 5, 3), Pal.FireRed).Fill(G.Ellipse(4, -7, 4, 2.6), Pal.FireOrange).Fill(G.Ellipse(13, -3, 3.4, 2.2), Pal.FireRed)),
    ];

    public static IEnumerable<RigData> Rigs => from village in Buildings.Villages.Index() from tier in Enumerable.Range(0, Buildings.FurnaceTiers) select Rig(village.Index, tier);

    /// <summary>
    /// The village goes only into the name: at the same tier, all villages get the same fire.
    /// </summary>
    static RigData Rig(int village, int tier)
    {
        // Tiers count from 0 here but from 1 in Buildings, so "Fire/0/0" takes its place and size
        // from Furnace(1).
        P mouth = Buildings.Furnace(tier + 1).Points["Fire"];
        float size = (float)Buildings.FurnaceMouth(tier + 1);
        return new($"Fire/{village}/{tier}",
            [new("Root", null, 0, 0), new("Mouth", "Root", (float)mouth.X, (float)mouth.Y, 0, size, size), new("Left", "Mouth", -9, -1), new("Right", "Mouth", 11, -1),
                new("Middle", "Mouth", 1, 1), new("Light", "Mouth", 0, 0)],
            [new("Light", "Light"), new("Mouth", "Mouth", "Mouth"), new("Glow", "Mouth"), new("Embers", "Mouth"), new("Left", "Left", "Flame"),
                new("Right", "Right", "Flame"), new("Middle", "Middle")],
            [new("0",
            [
                new("Light", "Light", "Work/Firelight"), new("Mouth", "Mouth", "Work/Mouth"), new("Glow", "Glow", "Work/Glow"), new("Embers", "Embers", "Work/Embers"),
                new("Left", "Flame", "Work/Flame", ScaleX: 0.9f, ScaleY: 0.9f), new("Right", "Flame", "Work/Flame", ScaleX: 0.75f, ScaleY: 0.75f),
                new("Middle", "Flame", "Work/Flame", ScaleX: 0.8f, ScaleY: 0.8f),
            ])],
            [Burn("Idle_01", 1, 0, false), Burn("Idle_02", 0.9f, 1, false), Burn("Idle_03", 0.5f, 1.28f, true)]);
    }

    /// <summary>Flames lean and stretch out of step with each other; none at height 0, a third one when boosted.</summary>
    static RigAnimation Burn(string name, float seconds, float height, bool boosted)
    {
        // One key at time 0 holds for the whole animation, and null leaves the slot empty.
        static RigSlotKeys Show(string slot, string? what) => new(slot) { Attachments = [new(0, what)] };
        // First and last keys are equal, so the loop closes without a jump. Boosted, Left starts
        // 0.94 * 1.28 = 1.20 high, reaches 1.41 at 0.15 s and is back at 1.20 at 0.5 s.
        RigBoneKeys Flicker(string bone, float lean, float from) => new(bone)
        {
            Turn = [new(0, -lean), new(seconds * 0.4f, lean), new(seconds * 0.7f, -lean * 0.3f), new(seconds, -lean)],
            Scale = [new(0, 1, height * from), new(seconds * 0.3f, 0.94f, height * 1.1f), new(seconds * 0.62f, 1.05f, height * 0.88f), new(seconds, 1, height * from)],
        };
        string? flame = height > 0 ? "Flame" : null;
        return new(name, seconds, height > 0 ? [Flicker("Left", 4, 0.94f), Flicker("Right", -5, 1.04f), Flicker("Middle", 3, 1),
            new("Light") { Scale = [new(0, 1, 1), new(seconds * 0.45f, 1.06f, 1.05f), new(seconds * 0.7f, 0.97f, 0.96f), new(seconds, 1, 1)] }] : [])
        {
            // Mouth has no key here, as it shows in all three; embers show only when the flames
            // are out.
            Slots = [Show("Light", flame == null ? null : "Light"), Show("Glow", flame == null ? null : "Glow"), Show("Embers", flame == null ? "Embers" : null),
                Show("Left", flame), Show("Right", flame), Show("Middle", boosted ? flame : null)],
        };
    }
}
