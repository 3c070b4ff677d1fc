/*
 * Stages a hero's arrival on a road where lamps go out step by step and a colossus comes closer.
 * Begin builds the picture, puts the timed steps on the given sequence and returns the moment he
 * jumps up; Toss adds the flight of his cup. Strike then turns the scene: the foe falls, the lamps
 * burn again and the sun rises. It works on _lamps, _fires, _sun and _foe, which Begin fills, so
 * Begin has to come first.
 */
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>The Landlord's toll keeper puts out the lamps of the road. Somebody in its way has just sat down to tea, and there is no need to spill any.</summary>
sealed class AlongTheLamps : RevealPlay
{
    /// <summary>
    /// Waits, Blow, Caught and Shines are times, Small is a scale, Aside and Lands are places along
    /// x. Shines is as long as the sun's climb in Strike, so the two belong together.
    /// </summary>
    const float Waits = 2.4f, Blow = 1.19f, Small = 0.7f, Aside = 480, Caught = 0.9f, Lands = -800, Shines = 1.3f;
    static readonly float[] Steps = [0.3f, 0.75f, 1.2f];
    /// <summary>Where the lamps stand to both sides, and how large they are; the farthest first.</summary>
    static readonly (float X, float Y, float Size)[] Lamps = [(395, 250, 0.86f), (760, 150, 1.35f), (1620, -60, 2.2f)];
    const float Bowl = 424;
    static readonly Color Dusk = Color.Hex("#9A7CC0"), Night = Color.Hex("#2B2A70"), Ink = Color.Hex("#0C0820"), Dawn = Color.Hex("#4A0F62"), Gold = Color.Hex("#FFD46B"), Fire = Color.Hex("#FFA94D");

    static readonly Emitter Sparks = new()
    {
        Pictures = ["Effect/Star", "Effect/Glow"], Burst = 40, Rate = 30, Life = new(2, 3.6f), Area = new(3000, 500), Direction = new(78, 102), Speed = new(110, 330),
        Sway = 30, Size = new(12, 34), Growth = 0.4f, Spin = new(-90, 90), Most = 130,
        Colors = new((0, Color.Clear), (0.15f, Color.Hex("#FFF0A8")), (0.7f, Color.Hex("#FFC94D")), (1, Color.Clear)),
    };

    readonly List<SceneObject> _fires = [];
    readonly List<(SceneObject Place, Image Post)> _lamps = [];
    Image _sun = null!;
    Colossus _foe = null!;

    internal override string Land => "Place/Road";
    internal override (string First, string Then) Tale => ("Arrival/Lamps", "Arrival/LampsThen");
    internal override float? Turned => Waits + Blow;
    internal override bool IsCarved => true;
    internal override (string Name, float Blow)? Deed => ("Soar", Blow);
    internal override Vector2? Victim => new(0, 270);
    internal override bool Unveils => true;
    internal override float Lasts(SkillShape? trick) => RevealTrick.Breaks(trick) + Shines;

    internal override float Begin(RevealSet set, Sequence show)
    {
        set.Open(Land, 90);
        set.Gloom.Color = Ink.WithAlpha(0.6f);
        _sun = set.Put(set.Behind, "Place/Sun");
        (_sun.Color, _sun.Transform.LocalScale) = (Color.Clear, new Vector3(0.3f));
        _sun.Object.At(Align.MiddleCenter, 0, 130);
        // Emptied first, so that a second Begin doesn't find old lamps at the front, where Skip(4
        // * i) counts from.
        _fires.Clear();
        _lamps.Clear();
        foreach (var (x, y, size) in Lamps)
            foreach (var side in new[] { -1, 1 })
            {
                var place = new SceneObject("Lamp").Size(10, 10).At(Align.MiddleCenter, side * x, y);
                set.Behind.Children.Add(place);
                var post = set.Put(place, "Place/GreatLamp", scale: size);
                post.Rect.Pivot = post.Sprite?.Pivot ?? Vector2.Zero;
                _lamps.Add((place, post));
                // Light and flame hang at the bowl, whose height grows with the lamp: the light of
                // the farthest is at 484 * 0.86, about 416, that of the nearest at about 1065.
                _fires.Add(set.PutLight(place, 0, (Bowl + 60) * size, 900 * size, Fire.WithAlpha(0.75f)).Object);
                _fires.Add(set.Put(place, "Place/Fire", 0, (Bowl - 16) * size, size).Object);
            }
        Paint(set, Dusk);
        _foe = new Colossus(set);
        // Each step takes 0.2 and covers a third of the foe's way and of the change from Dusk to
        // Night: the second goes from 1/3 to 2/3. They start 0.45 apart, so none cuts into the
        // next.
        foreach (var (i, at) in Steps.Index())
        {
            show.InsertCall(at, () =>
            {
                // Each row of Lamps left four entries, light and flame on the left, then on the
                // right: step 1 puts out entries 4 to 7. Steps and Lamps therefore need the same
                // length.
                foreach (var fire in _fires.Skip(4 * i).Take(4)) fire.Active = false;
                Sound.Play("Stomp");
                Sound.Play("Fire_Off");
            })
                .Insert(at, Tweens.Value(0f, 1f, 0.2f, near => _foe.Near((i + near) / Steps.Length)))
                .Insert(at, Tweens.Value(i, i + 1f, 0.2f, dark => Paint(set, Color.Lerp(Dusk, Night, dark / Steps.Length))));
            set.Shake(show, at, 22 + 18 * i, 0.32f);
        }
        // Where there is no room beside it he lands at its feet, and stays small.
        var (low, large) = set.IsWide ? (0, 1) : (-220, Small);
        // Both places give way to a narrow screen. With a Side of 540 and the small size he stands
        // at 310 and lands at 294 - 540 = -246; on a very wide one the limits 480 and -800 keep
        // him near the middle.
        var (stands, lands) = (MathF.Min(Aside, set.Side - 230), new Vector2(MathF.Max(Lands, 420 * large - set.Side), low));
        (set.Actor.Rect.AnchoredPosition, set.Actor.Transform.LocalScale) = (new(stands, 20), new Vector3(Small));
        show.Insert(Waits, set.PutLight(set.Behind, stands - 150, 300, 620, Fire.WithAlpha(0.8f)).TweenAlpha(0, 0.4f));
        set.IsArmed = false;
        set.Act("Sip");
        var sword = set.Plant(stands + 190, Small);
        var cup = set.PutOn("Hand", "Place/Cup", RevealSet.Size * Small);
        // up to its face, through it, and down before it
        var (up, down) = (Waits + 0.14f, Waits + Blow);
        var over = down + RevealTrick.Breaks(set.Trick);
        show.InsertCall(Waits, () =>
        {
            set.IsArmed = true;
            if (sword != null) sword.Object.Active = false;
        })
            .Insert(up, set.Actor.Rect.TweenAnchored(new(stands * 0.6f, 350), 0.4f).SetEase(Ease.OutQuad))
            .Insert(down - 0.16f, set.Actor.Rect.TweenAnchored(lands, 0.16f).SetEase(Ease.InQuad)).Insert(down - 0.16f, set.Actor.Transform.TweenScale(large, 0.16f));
        Toss(set, show, cup, new(stands - 130, 330), lands, large, Waits, over);
        _foe.Strike(show, up + 0.14f);
        // The slow pace begins just after the landing, and nothing in this method ends it: Toss
        // sets Pace back to 1, 0.2 before over.
        show.InsertCall(down + 0.04f, () => set.Pace = 0.05f).InsertCall(over - 0.5f, _foe.Crack);
        set.Swing(show, down - 0.06f, new(60, 480));
        set.Shake(show, down, 60, 0.5f);
        set.Blaze(show, down, Gold, 0.3f, 0.12f);
        return Waits;
    }

    /// <summary>What he had in his hand flies up, and into it again when there is nothing more to be done.</summary>
    static void Toss(RevealSet set, Sequence show, Image cup, Vector2 from, Vector2 lands, float large, float at, float caught)
    {
        // The cup rises for 0.5, makes one turn high up and falls for the last 0.3, so caught has
        // to lie more than 0.8 after at. Here Blow alone gives 1.19.
        const float rises = 0.5f, falls = 0.3f;
        var air = set.Put(set.Front, "Place/Cup", from.X, from.Y, RevealSet.Size * Small);
        air.Rect.Pivot = new(0.5f);
        air.Object.Active = false;
        show.InsertCall(at, () => (cup.Object.Active, air.Object.Active) = (false, true))
            .Insert(at, air.Rect.TweenAnchored(new(lands.X - 190 * large, 900), rises).SetEase(Ease.OutQuad)).Insert(at, air.Transform.TweenScale(RevealSet.Size * large, rises))
            .Insert(at + rises, air.Transform.TweenTurnBy(-360, caught - at - rises).SetEase(Ease.Linear))
            .Insert(caught - falls, air.Rect.TweenAnchored(lands + new Vector2(-230, 420) * large, falls).SetEase(Ease.InQuad))
            .InsertCall(caught - 0.2f, () =>
            {
                set.Pace = 1;
                set.Act("Toast");
                set.IsArmed = false;
            })
            .InsertCall(caught, () =>
            {
                (cup.Object.Active, air.Object.Active) = (true, false);
                // He may have grown from Small to large on the way down, and the cup in his hand
                // has to match.
                cup.Transform.LocalScale = new Vector3(RevealSet.Size * large);
                Sound.Play("Clong");
            })
            // there is time for a sip until it notices
            .InsertCall(caught + 0.15f, () => set.Act("Sip")).InsertCall(caught + Caught + 0.5f, () => set.Act("Toast"));
    }

    void Paint(RevealSet set, Color light)
    {
        set.Land.Color = light;
        foreach (var (_, post) in _lamps) post.Color = light;
    }

    internal override void Strike(RevealSet set)
    {
        _foe.Fall();
        // There she is, and has spilled nothing.
        set.Light(Gold, 0.9f, 0.3f);
        set.Unveil();
        set.Act("Toast");
        foreach (var fire in _fires) fire.Active = true;
        (set.Gloom.Color, set.Rays.Color) = (Dawn.WithAlpha(0.2f), Gold.WithAlpha(0.9f));
        set.Throw(Sparks, isLasting: true, -100);
        Sound.Play("Hero_Legend");
        Tweens.Sequence(_sun).Insert(0, Tweens.Value(0f, 1f, 0.6f, light =>
            {
                Paint(set, Color.Lerp(Night, Color.White, light));
                // The sun is fully visible when light is 0.5, while the land is still halfway from
                // Night to white.
                _sun.Color = Color.White.WithAlpha(Math.Min(1, light * 2));
            }))
            .Insert(0, _sun.Transform.TweenScale(1.15f, 1.3f).SetEase(Ease.OutBack)).Insert(0, _sun.Rect.TweenAnchoredY(470, 1.3f).SetEase(Ease.OutCubic)).SetRealTime();
    }
}
