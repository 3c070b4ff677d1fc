/*
 * Plays a hero's entrance: he walks in hidden under a load, breaks free, and either drops it at
 * once or lifts it, tires and shares it out. Begin sets the dark scene immediately and hangs all
 * that comes later on the given sequence, at the seconds that the constants name. If the set is
 * twisted, Drop ends the matter at Free; otherwise Lift takes over with a second picture of the
 * load. The halo made in Begin goes on to Lift, which warms it when the load lands.
 */
namespace Brindlemoor.Game;

/// <summary>Something comes out of the night on two legs. Somebody lifts all that he has brought, so that one sees how strong he is, and he nearly is.</summary>
sealed class UnderHisLoad : RevealPlay
{
    /// <summary>
    /// Each moment is counted from the one before, so a longer walk delays all the rest: he is free
    /// at 1.75 s, tires at 2.75, lets the load fall at 3.3 and has shared it at 4.8.
    /// </summary>
    const float Walk = 1.4f, Free = Walk + 0.35f, Rises = 0.3f, Tires = Free + 1, Falls = Tires + 0.55f, Shares = Falls + 1.5f, Start = 1250, LanternX = -560;
    /// <summary>How large his load is while it hides him, how high it sits, and where it stands afterwards.</summary>
    const float Load = 7, Up = 365, Hips = 130, Above = 560, Held = 0.7f, Aside = -345, Less = 0.48f, Near = 640, Grown = 3.2f;
    static readonly Color Night = Color.Hex("#141C4E"), Dusk = Color.Hex("#6F7CC4"), Unlit = Color.Hex("#A9B0E6"), Warm = Color.Hex("#FFCB6B"), Frost = Color.Hex("#9CC8FF"), Chilled = Color.Hex("#8FB4FF");

    /// <summary>
    /// The colours begin and end clear, so that no flake appears or vanishes abruptly.
    /// </summary>
    static readonly Emitter Drifting = new()
    {
        Pictures = ["Effect/Snow"], Burst = 40, Rate = 18, Life = new(3, 5), Area = new(3600, 1900), Direction = new(282, 320), Speed = new(130, 340), Sway = 26, Size = new(8, 22), Most = 110,
        Colors = new((0, Color.Clear), (0.15f, Color.White), (0.85f, Color.White), (1, Color.Clear)),
    };

    /// <summary>
    /// The strong downward pull bends their flight, so clumps thrown upwards come down again.
    /// </summary>
    static readonly Emitter Clumps = new()
    {
        Pictures = ["Place/Clump", "Effect/Snow"], Burst = 30, Life = new(0.5f, 1), Area = new(360, 460), Direction = new(0, 360), Speed = new(380, 1100), Pull = new(0, -1900), Size = new(14, 58), Spin = new(-300, 300),
        Colors = new((0, Color.White), (0.8f, Color.White), (1, Color.Clear)), Most = 40,
    };

    /// <summary>Who brings something to eat.</summary>
    static readonly int[] Cooks = [7, 8, 44];

    internal override string Style => "Common";
    internal override string Land => "Place/Village";
    internal override Color Light => Color.Hex("#7CC4FF");
    internal override float Named(Battle.SkillShape? trick) => 0.7f;
    internal override Color Rim => Color.Hex("#FFE3A0");

    internal override float Begin(RevealSet set, Sequence show)
    {
        set.Open(Land);
        (set.Land.Color, set.Gloom.Color) = (Dusk, Night.WithAlpha(0.6f));
        var halo = set.PutLight(set.Behind, 0, 560, 2000, Color.Clear);
        set.PutLight(set.Behind, LanternX + 150, 760, 1500, Warm.WithAlpha(0.8f));
        // it hangs towards the newcomer
        set.PutTall(set.Behind, "Place/Lantern", LanternX, 30).Transform.LocalScale = new(-1, 1, 1);
        set.Throw(Drifting, isLasting: true, 500);
        set.Gather(2, Near, isHere: true, Grown);
        set.Chill(Chilled);
        var load = set.Carry($"Load/{set.Hero}", Load, Up);
        set.Actor.Rect.AnchoredPosition = new(Start, 0);
        // He stays unarmed while the load is with him; the call near the end arms him at the very
        // second that Begin returns.
        set.IsArmed = false;
        set.Act("Walk");
        set.Figure.Color = load.Color = Unlit;
        // He grows lighter from 0.56 s on, for 0.84 s, and so has his full colours just as he
        // stops at 1.4 s.
        show.Insert(0, set.Actor.Rect.TweenAnchoredX(0, Walk).SetEase(Ease.Linear)).InsertCall(Walk, () => set.Act("Idle"))
            .InsertCall(0.4f, () => set.Crowd("Dread"))
            .Insert(Walk * 0.4f, Tweens.Value(0f, 1f, Walk * 0.6f, light => set.Figure.Color = load.Color = Color.Lerp(Unlit, Color.White, light)));
        // Six steps are heard, from 0.1 to 1.35 s; the next, at 1.6, would come after he has
        // stopped.
        for (var step = 0.1f; step < Walk; step += 0.25f) show.InsertCall(step, static () => Sound.Play("Footstep"));
        show.InsertCall(Free, () =>
        {
            set.Throw(Clumps, y: 560);
            (set.Land.Color, set.Gloom.Color, set.Rays.Color) = (Color.White, Night.WithAlpha(0.25f), Frost.WithAlpha(0.6f));
            halo.Color = Frost.WithAlpha(0.9f);
            Sound.Play("Hero_New");
            set.Crowd("Cheer");
            // The crowd, first gathered at 640, is now gathered at 930.
            set.Gather(2, Near + 290, size: Grown);
            if (!set.IsTwisted) set.Chill(Chilled);
        });
        set.Blaze(show, Free, Color.White, 0.4f, 0.3f);
        var there = set.IsTwisted ? Free : Shares;
        if (set.IsTwisted) set.Drop(show, there, load, Up, new(Aside, 0), Less);
        else Lift(set, show, load, halo);
        show.InsertCall(there, () => set.IsArmed = true);
        return there;
    }

    /// <summary>It goes up, and soon it has to come down: there is something in it for everybody.</summary>
    static void Lift(RevealSet set, Sequence show, Image load, Image halo)
    {
        // An OutBounce first touches its end after about 0.36 of its time, here 0.18 s. So the
        // sharing, 0.2 s after the fall begins, starts with the first touch and not after the last
        // bounce.
        const float lands = 0.2f, bounces = 0.5f;
        // Heads are higher or lower.
        var high = set.Chin + Above;
        // A second picture does the flying. It starts at 130 + 365 = 495, because Hips is not in
        // the height given to Carry, and in the end stands at 0.48 * 365, about 175: its height
        // shrinks with its size.
        var air = set.Put(set.Beside, load.Sprite?.Name ?? "", 0, Hips + Up, Load);
        // With the pivot in the middle it shrinks around its centre, and the heights above are
        // those of its centre.
        air.Rect.Pivot = new(0.5f);
        // It is made before the show runs, as the tweens need it, and would be seen beside the
        // carried load if it weren't hidden until Free.
        air.Object.Active = false;
        show.InsertCall(Free, () =>
            {
                (load.Object.Active, air.Object.Active) = (false, true);
                set.Act("Lift");
                set.Feel("Glad", lasts: true);
            })
            .Insert(Free, air.Rect.TweenAnchoredY(high, Rises).SetEase(Ease.OutBack)).Insert(Free, air.Transform.TweenScale(Load * Held, Rises))
            .InsertCall(Tires, () =>
            {
                // The trembling lasts from Tires to Falls, 0.55 s, and ends as the fall begins, so
                // the two don't pull at the load together.
                set.Feel("Gasp", lasts: true);
                Sound.Play("Shiver");
            })
            .Insert(Tires, air.Transform.TweenShake(new(34, 10), Falls - Tires, 18))
            .Insert(Falls, air.Rect.TweenAnchoredX(Aside, lands)).Insert(Falls, air.Rect.TweenAnchoredY(Less * Up, bounces).SetEase(Ease.OutBounce)).Insert(Falls, air.Transform.TweenScale(Load * Less, lands))
            .InsertCall(Falls + lands, () =>
            {
                set.Act("Cheer");
                set.Feel("Glad", lasts: true);
                // Whether he is one of the Cooks decides the last argument, so heroes 7, 8 and 44
                // share in another way than the rest.
                set.Share(air.Sprite?.Name ?? "", new(Aside, Up * Less), Cooks.Contains(set.Hero));
                set.Throw(Clumps, isLasting: true, 60, Aside);
                halo.Color = Warm;
                (set.Gloom.Color, set.Rays.Color) = (Color.Hex("#4A1D5E").WithAlpha(0.15f), Warm.WithAlpha(0.8f));
                // As the first sibling it is drawn before the others there, so this wide glow lies
                // behind the halo and the lantern.
                set.PutLight(set.Behind, 0, 300, 3600, Color.Hex("#FF9F4A").WithAlpha(0.6f)).Object.SiblingIndex = 0;
                Sound.Play("Stomp");
                Sound.Play("Harvest");
            });
        set.Shake(show, Falls + lands, 40, 0.3f);
    }
}
