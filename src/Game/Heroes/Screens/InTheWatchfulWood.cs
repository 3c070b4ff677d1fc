/*
 * Lets a hero arrive out of a dark wood, as timed steps on one sequence. Begin builds the scene at
 * once, with owls tinted dark, eyes shut and blooms at scale zero; callbacks change it later
 * through the lists that Grow, Watch and Reveal have filled. Watch must run before Reveal, which
 * takes the great eyes from the end of _glares. At the blow Flower turns the wood to spring, then
 * Reveal swaps the great eyes for two birds that fly to the hero's hand.
 */
namespace Brindlemoor.Game;

/// <summary>Eyes open in a dark wood, the largest ones above a mouth. Somebody steps out of it who knows them all by name.</summary>
sealed class InTheWatchfulWood : RevealPlay
{
    /// <summary>
    /// Steps, Blow and FlySeconds are lengths, the others moments of the show. The blow falls at
    /// 2.55 + 0.95 + 0.62 = 4.12, the great eyes turn around 5.17, and the birds fly from 5.67 to
    /// 6.07. A longer Steps or Blow shifts what follows.
    /// </summary>
    const float Stares = 1.45f, Glows = 2.55f, Steps = 0.95f, Blow = 0.62f, Turns = Glows + Steps + Blow + 1.05f, Flies = Turns + 0.5f, FlySeconds = 0.4f;
    const float Size = 10 / 3f, Foot = 55, Full = 0.86f, Inside = 130;
    static readonly Color Dark = Color.Hex("#1B3A4A"), Night = Color.Hex("#03101C"), Hidden = Color.Hex("#0E2230"), Bark = Color.Hex("#34586A"), Spring = Color.Hex("#FFF3B0"), Petal = Color.Hex("#FF9FC0"), Hollow = Color.Hex("#FFE9A0");

    /// <summary>Who sits in the trees, and when one sees his eyes.</summary>
    static readonly (float X, float Y, float Size, float At)[] Owls =
    [
        (-385, 640, 0.75f, 0.3f), (395, 470, 0.8f, 0.6f), (-400, 210, 0.7f, 0.8f), (410, 860, 0.6f, 0.92f), (-345, 950, 0.55f, 1), (-900, 560, 0.9f, 0.7f),
        (880, 700, 0.9f, 0.85f), (-1150, 260, 1, 1.02f), (1120, 300, 1, 0.95f),
    ];

    /// <summary>Where the wood flowers; the nearest first.</summary>
    static readonly (float X, float Y, float Size)[] Twigs =
    [
        (-250, 1080, 0.75f), (250, 1090, 0.8f), (0, 1160, 0.9f), (-450, 1010, 0.8f), (455, 1030, 0.85f), (-440, 1200, 0.9f), (430, 1210, 0.9f), (-760, 930, 1.1f),
        (760, 960, 1.1f), (-1010, 1090, 1.2f), (1020, 1080, 1.2f),
    ];

    /// <summary>
    /// The right great eye; the left one mirrors its X. Watch and Reveal both add 95 to Y, so a
    /// bird appears just where the eye was.
    /// </summary>
    static readonly (float X, float Y) Eye = (150, 760);

    static readonly Emitter Petals = new()
    {
        Pictures = ["Place/Petal"], Burst = 60, Rate = 22, Life = new(2.2f, 4), Area = new(2200, 1100), Direction = new(230, 310), Speed = new(80, 320), Sway = 60,
        Size = new(20, 48), Spin = new(-160, 160), Most = 130,
        Colors = new((0, Color.Hex("#FFC4D6")), (0.8f, Color.Hex("#FF9FC0")), (1, Color.Clear)),
    };

    /// <summary>Who is on good terms with trees and whatever sits in them.</summary>
    internal const int Forester = 22;

    RevealSet _set = null!;
    /// <summary>
    /// Their order counts: _shades begins with the tree, _glares ends with the great eyes, left
    /// then right, and _blooms runs parallel to Twigs.
    /// </summary>
    readonly List<Image> _shades = [], _glares = [], _chicks = [], _blooms = [];

    internal override string Land => "Place/Grove";
    internal override (string First, string Then) Tale => ("Arrival/Wood", "Arrival/WoodThen");
    internal override (string Name, float Blow)? Deed => ("Skill", Blow);
    /// <summary>
    /// Equals what Begin returns plus the Blow in Deed, 3.5 + 0.62 = 4.12, when Flower is called
    /// too.
    /// </summary>
    internal override float? Turned => Glows + Steps + Blow;
    internal override bool Unveils => true;
    /// <summary>
    /// Counted from the blow, whatever the trick: 5.67 + 0.4 - 4.12 + 0.1 = 2.05 seconds, a tenth
    /// more than the birds need.
    /// </summary>
    internal override float Lasts(Battle.SkillShape? trick) => Flies + FlySeconds - Glows - Steps - Blow + 0.1f;

    internal override float Begin(RevealSet set, Sequence show)
    {
        _set = set;
        set.Open(Land);
        (set.Land.Color, set.Gloom.Color) = (Dark, Night.WithAlpha(0.45f));
        Grow();
        var torch = set.PutLight(set.Behind, 0, 90, 900, Color.Hex("#FFCB6B").WithAlpha(0.45f));
        set.Gather(2, 250, isHere: true, 2.6f);
        Watch(show);
        show.InsertCall(0.75f, () => set.Crowd("Dread")).InsertCall(Stares + 0.35f, set.Flee).Insert(Stares + 0.4f, torch.TweenAlpha(0, 0.5f));

        var actor = set.Actor;
        actor.Transform.LocalScale = Vector3.Zero;
        actor.Rect.AnchoredPosition = new(0, Inside);
        var hollow = set.PutLight(set.Behind, 0, 340, 1000, Color.Clear);
        show.InsertCall(Glows, () =>
            {
                actor.Transform.LocalScale = new Vector3(Full);
                actor.Rect.AnchoredPosition = Vector2.Zero;
            });
        // Twice there is light in there.
        foreach (var (i, at) in new[] { Glows + 0.1f, Glows + 0.6f }.Index())
        {
            // The value runs evenly from 0 to pi, so its sine lets the light swell and die. The
            // flashes peak at alpha 0.6 and 1, and the first is over at 3.05, before the second
            // starts at 3.15 on the same picture.
            show.InsertCall(at, static () => Sound.Play("Fire_On"))
                .Insert(at, Tweens.Value(0f, MathF.PI, 0.4f, way => hollow.Color = Hollow.WithAlpha((0.6f + 0.4f * i) * MathF.Sin(way))).SetEase(Ease.Linear));
            set.Shake(show, at, 16 + 16 * i, 0.3f);
        }
        var blow = Glows + Steps + Blow;
        show.InsertCall(blow, Flower);
        set.Blaze(show, blow, Spring, 0.6f, 0.25f);
        set.Light(show, blow, Spring, 0.9f, 0.25f);
        set.Shake(show, blow, 30, 0.4f);
        Reveal(show);
        return Glows + Steps;
    }

    void Grow()
    {
        _shades.Add(_set.PutJoint(_set.Behind, "Place/OldTree", 0, Foot, Size * 0.96f));
        foreach (var (x, y, size, _) in Owls) _shades.Add(_set.PutJoint(_set.Behind, "Place/Owl", x, y, Size * size));
        foreach (var (x, y, size) in Twigs)
        {
            var bloom = _set.PutJoint(_set.Behind, "Place/Bloom", x, y, 0);
            _blooms.Add(bloom);
        }
        foreach (var shade in _shades) shade.Color = Hidden;
        _shades[0].Color = Bark;
    }

    void Watch(Sequence show)
    {
        const float opens = 0.09f;
        void Open(string glare, float x, float y, float size, float at)
        {
            var eyes = _set.PutJoint(_set.Behind, "Place/" + glare, x, y, size);
            // Full width without height is a shut eye, which the tween then opens.
            eyes.Transform.LocalScale = new(size, 0, 1);
            show.Insert(at, eyes.Transform.TweenScaleY(size, opens));
            _glares.Add(eyes);
        }
        foreach (var (x, y, size, at) in Owls)
        {
            // The offset grows with the owl, so the eyes keep their place on it: 640 + 208 * 0.75
            // = 796 for the first.
            Open("Glare", x, y + 208 * size, Size * size, at);
            show.InsertCall(at, static () => Sound.Play("Chirp"));
        }
        foreach (var side in new[] { -1, 1 }) Open("Glare_Great", side * Eye.X, Eye.Y + 95, Size, Stares);
        show.InsertCall(Stares, static () => Sound.Play("Roar"));
        _set.Shake(show, Stares, 30, 0.4f);
    }

    /// <summary>Winter is over, here at least.</summary>
    void Flower()
    {
        (_set.Land.Color, _set.Gloom.Color, _set.Rays.Color) = (Color.White, Petal.WithAlpha(0.08f), Spring.WithAlpha(0.55f));
        foreach (var shade in _shades) shade.Color = Color.White;
        // Spares the two great eyes, which Reveal still has to blink and turn.
        foreach (var eyes in _glares.SkipLast(2)) eyes.Object.Active = false;
        // Each starts 0.05 after the one before, so the eleventh is full grown 0.9 seconds after
        // the blow, at 5.02.
        foreach (var (i, bloom) in _blooms.Index()) bloom.Transform.TweenScale(Size * Twigs[i].Size, 0.4f).SetDelay(0.05f * i).SetEase(Ease.OutBack).SetRealTime();
        _set.Throw(Petals, isLasting: true, 700);
        Sound.Play("Hero_Epic");
        Sound.Play("Harvest");
    }

    /// <summary>The great eyes turn round, and each has two small ones.</summary>
    void Reveal(Sequence show)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var chick = _set.PutJoint(_set.Behind, "Place/Chick", side * Eye.X, Eye.Y + 95, Size);
            chick.Transform.LocalScale = new(0, Size, 1);
            _chicks.Add(chick);
            // With nine owls, side -1 gives index 9 and side 1 gives 10.
            var eye = _glares[Owls.Length + (side + 1) / 2];
            var at = Turns + 0.08f * side;
            // The left eye shuts at 4.54, opens again from 4.64, narrows from 4.99 and gives way
            // to its bird at 5.09. The right one does the same 0.16 later.
            show.Insert(at - 0.55f, eye.Transform.TweenScaleY(0.08f * Size, 0.08f)).Insert(at - 0.45f, eye.Transform.TweenScaleY(Size, 0.08f));
            show.Insert(at - 0.1f, eye.Transform.TweenScaleX(0, 0.1f)).Insert(at, chick.Transform.TweenScaleX(Size, 0.14f).SetEase(Ease.OutBack)).InsertCall(at, static () => Sound.Play("Chirp"));
        }
        var both = _set.PutOn("HandFar", "Place/Chicks", 0);
        foreach (var chick in _chicks)
            show.Insert(Flies, chick.Rect.TweenAnchored(new(170, 640), FlySeconds).SetEase(Ease.InOutSine))
                .Insert(Flies, chick.Transform.TweenScale(Size * 0.7f, FlySeconds));
        // One picture in the hand replaces both birds, at the 0.7 of Size to which they have
        // shrunk, so the size doesn't jump.
        show.InsertCall(Flies + FlySeconds, () =>
        {
            foreach (var chick in _chicks) chick.Object.Active = false;
            both.Transform.LocalScale = new Vector3(Size * 0.7f);
            _set.Feel("Glad", lasts: true);
            _set.Love(300, 960);
            _set.Gather(5, 400);
            Sound.Play("Chirp");
        });
    }
}
