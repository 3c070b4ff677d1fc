/*
 * Lets a cold furnace wake, swallow a meal and catch fire. Begin stacks her pictures, lays the
 * time line with the help of Feed, Chew and Lick, and returns Roars, the moment she burns; Blaze
 * makes the change itself from a call at that moment, and Lick plays after it. The later calls
 * move or switch _lid, _face, _frost and _blaze, so these parts are made before the steps are
 * added. Aside, Full and Tall read _set, which has to be set first.
 */
namespace Brindlemoor.Game;

/// <summary>A furnace as large as a house has gone cold, and growls. Whoever knows about fire hears that she is only hungry.</summary>
sealed class AtTheHungryFurnace : RevealPlay
{
    /// <summary>
    /// Chews, Waits, Licks, LickSeconds and Smiles are lengths, the others moments from the start.
    /// Chews is the gap between two bites, Waits the dark before the roar, which starts at 3.5 -
    /// 0.4 = 3.1.
    /// </summary>
    const float Wakes = 0.5f, Opens = 1, Comes = 1.1f, Stands = 1.5f, Throws = 1.95f, Swallows = 2.5f, Chews = 0.26f, Waits = 0.4f, Roars = 3.5f, Licks = 1, LickSeconds = 0.5f, Smiles = 0.5f;
    /// <summary>
    /// Shut and Open are shares of Size for the height of the lid: open, it is scaled to 0.05 * 3 =
    /// 0.15.
    /// </summary>
    const float Size = 3, Foot = 40, Lip = 765, Shut = 1, Open = 0.05f;
    static readonly Color Cold = Color.Hex("#6474CC"), Night = Color.Hex("#0A0B2C"), Fire = Color.Hex("#FFA94D"), Unlit = Color.Hex("#A9B1F2"), Warm = Color.Hex("#FFD9B8");

    static readonly Emitter Sparks = new()
    {
        Pictures = ["Effect/Glow", "Effect/Ember"], Burst = 50, Rate = 26, Life = new(1.2f, 2.6f), Area = new(900, 500), Direction = new(50, 130), Speed = new(240, 900),
        Sway = 40, Size = new(14, 46), Growth = 0.3f, Most = 110,
        Colors = new((0, Color.White), (0.3f, Color.Hex("#FFE373")), (0.7f, Color.Hex("#FF8F2B")), (1, Color.Clear)),
    };

    static readonly Emitter Drips = new()
    {
        Pictures = ["Effect/IceShard", "Place/Clump"], Burst = 26, Life = new(0.7f, 1.1f), Area = new(900, 120), Direction = new(200, 340), Speed = new(100, 700),
        Pull = new(0, -2200), Size = new(40, 110), Spin = new(-300, 300), Most = 30,
    };

    /// <summary>Who knows about fire.</summary>
    internal const int Stoker = 9;

    RevealSet _set = null!;
    Image _lid = null!, _face = null!, _frost = null!;
    SceneObject _blaze = null!;
    /// <summary>Where he stands beside her mouth, and how large he is there.</summary>
    float Aside => _set.IsWide ? 640 : 235;
    float Full => _set.IsWide ? 1 : 0.6f;
    float Tall => _set.IsWide ? 0.98f : 0.84f;

    internal override string Land => "Place/Hall";
    internal override (string First, string Then) Tale => ("Arrival/Furnace", "Arrival/FurnaceThen");
    internal override bool Unveils => true;
    internal override float? Backdrop => _set.IsWide ? 1.5f : 1;
    /// <summary>
    /// Adds up to 2. Counted from the roar, the tongue is gone at 1.66, which leaves 0.34 to smile.
    /// </summary>
    internal override float Lasts(Battle.SkillShape? trick) => Licks + LickSeconds + Smiles;

    internal override float Begin(RevealSet set, Sequence show)
    {
        _set = set;
        set.Open(Land);
        (set.Land.Color, set.Gloom.Color) = (Cold, Night.WithAlpha(0.35f));
        // The order of making is the order of drawing: the blaze lies over the body but under lips
        // and lid, so the fire is seen inside her mouth.
        var body = Part("");
        _blaze = RevealSet.Point("Blaze").At(Align.MiddleCenter, 0, Foot + 58).With(new FlameLight());
        set.Behind.Children.Add(_blaze);
        set.PutJoint(_blaze, "Place/Furnace_Blaze", scale: Size);
        _blaze.Active = false;
        var lips = Part("_Lips");
        _lid = Part("_Lid", Lip);
        _face = Part("_Sleep");
        _frost = Part("_Frost");
        // The face is left out and keeps its own colours. The frost is not recoloured at the roar
        // like the other three, but hidden by Blaze.
        foreach (var part in new[] { body, lips, _lid, _frost }) part.Color = Unlit;
        set.Gather(4, 300, isHere: true);
        var actor = set.Actor;
        (actor.Rect.AnchoredPosition, actor.Transform.LocalScale) = (new(set.Side + 350, 0), new Vector3(Tall));
        set.Reach(Aside);

        show.InsertCall(Wakes, () =>
            {
                Look("Angry");
                Sound.Play("Roar");
                set.Crowd("Dread");
            })
            .Insert(Opens, _lid.Transform.TweenScaleY(Open * Size, 0.25f).SetEase(Ease.OutBack)).InsertCall(Opens, static () => Sound.Play("Clong")).InsertCall(Opens + 0.1f, set.Flee)
            .Insert(Comes, actor.Rect.TweenAnchoredX(Aside, Stands - Comes).SetEase(Ease.OutQuad)).Insert(Swallows + 0.1f, actor.Rect.TweenAnchoredX(set.Side + 350, 0.3f))
            // Nobody sees where he goes in the dark.
            .InsertCall(Roars - Waits, () =>
            {
                // His way out ends at 2.9 and this comes at 3.1, so that tween no longer pulls at
                // him when he is put back at Aside, ready for the light.
                set.Withdraw();
                actor.Rect.AnchoredPosition = new(Aside, 0);
            });
        set.Shake(show, Wakes, 22, 0.5f);
        set.Shake(show, Opens, 34, 0.4f);
        Feed(show);
        Chew(show);
        // body and lips are locals of this method, so their warm colours are set here and not in
        // Blaze.
        show.InsertCall(Roars, () =>
        {
            (body.Color, _lid.Color, lips.Color) = (Warm, Warm, Color.White);
            Blaze();
        })
            .Insert(Roars, _lid.Transform.TweenScaleY(Open * Size, 0.12f).SetEase(Ease.OutBack));
        // Nothing moves, and it gets dark. Then there is light enough for everything.
        show.Insert(Roars - Waits, Tweens.Value(0.35f, 0.92f, 0.12f, dark => set.Gloom.Color = Night.WithAlpha(dark)))
            .Insert(Roars, set.Behind.Transform.TweenScale(new Vector3(1.07f, 1.04f, 1), 0.07f)).Insert(Roars + 0.07f, set.Behind.Transform.TweenScale(1, 0.35f).SetEase(Ease.OutBack));
        set.Blaze(show, Roars, Fire, 0.75f, 0.25f);
        set.Light(show, Roars, Night, 1, 0.45f);
        set.Shake(show, Roars, 60, 0.5f);
        // Of the two it is she whom one sees first.
        set.Look(show, Roars, Licks - 0.1f, new(Aside + 60, 330), 1.4f, 1);
        Lick(show, Roars + Licks);
        return Roars;
    }

    /// <summary>
    /// The parts share x, Foot and Size so that they fit over each other; up moves one alone, as
    /// the lid to 40 + 765 = 805. An empty name gives the body.
    /// </summary>
    Image Part(string name, float up = 0) => _set.PutJoint(_set.Behind, "Place/Furnace" + name, 0, Foot + up, Size);

    void Look(string mood) => _face.Sprite = Sprites.Find("Place/Furnace_" + mood);

    /// <summary>He has brought something along and throws it over his shoulder, into her mouth.</summary>
    void Feed(Sequence show)
    {
        const float high = 230;
        var large = 4 * Full;
        var meal = _set.Put(_set.Front, "Place/Meal", 0, 0, large);
        meal.Rect.Pivot = new(0.5f);
        meal.Object.Active = false;
        // The meal has to follow him by numbers: it slides in by Side + 350 - Aside, with the time
        // and ease of his own entrance in Begin. Change one without the other and the meal leaves
        // his shoulder.
        var (from, to) = (_set.Hand + new Vector2(-230, 60) * Full, new Vector2(0, 330));
        _set.Strike(show, Throws);
        // One sees it before he throws it.
        show.InsertCall(Comes, () => meal.Object.Active = true)
            .Insert(Comes, Tweens.Value(_set.Side + 350 - Aside, 0f, Stands - Comes, left => meal.Rect.AnchoredPosition = from + new Vector2(left, 0))
                .SetEase(Ease.OutQuad))
            .InsertCall(Throws, static () => Sound.Play("Miss"))
            .Insert(Throws, Tweens.Value(0f, 1f, Swallows - Throws, way =>
            {
                // The arc is highest halfway, where 4 * 0.5 * 0.5 is 1 and it lies the full 230
                // above the straight line.
                meal.Rect.AnchoredPosition = Vector2.Lerp(from, to, way) + new Vector2(0, high * 4 * way * (1 - way));
                meal.Transform.LocalScale = new Vector3(float.Lerp(large, large * 0.62f, way));
                meal.Transform.LocalAngle = 400 * way;
            }))
            .InsertCall(Swallows, () => meal.Object.Active = false);
    }

    /// <summary>She shuts it tightly. Twice something wants out.</summary>
    void Chew(Sequence show)
    {
        show.Insert(Swallows, _lid.Transform.TweenScaleY(Shut * Size, 0.08f)).InsertCall(Swallows, () =>
        {
            Look("Chew");
            Sound.Play("Clong");
        });
        _set.Shake(show, Swallows, 26, 0.2f);
        for (var bite = 0; bite < 2; bite++)
        {
            // The bites start at 2.62 and 2.88. Each takes 0.08 + 0.12 = 0.2, less than Chews, so
            // Behind is back at 1 before the next, and before the dark at 3.1.
            var at = Swallows + 0.12f + bite * Chews;
            show.Insert(at, _set.Behind.Transform.TweenScale(new Vector3(1.03f + 0.02f * bite, 0.97f - 0.02f * bite, 1), 0.08f))
                .Insert(at + 0.08f, _set.Behind.Transform.TweenScale(1, 0.12f)).InsertCall(at, static () => Sound.Play("Eat"));
            _set.Shake(show, at, 22 + 22 * bite, 0.2f);
        }
    }

    void Blaze()
    {
        Look("Glad");
        _blaze.Active = true;
        _frost.Object.Active = false;
        (_set.Land.Color, _set.Gloom.Color) = (Color.White, Color.Hex("#4A1030").WithAlpha(0.2f));
        // A new light would lie over the furnace; index 0 puts it behind everything else in
        // Behind.
        _set.PutLight(_set.Behind, 0, 430, 2300, Fire.WithAlpha(0.55f)).Object.SiblingIndex = 0;
        _set.ThrowFar(Drips, 900);
        _set.Throw(Sparks, isLasting: true, 300);
        Sound.Play("Fire_On");
        Sound.Play("Hero_Epic");
    }

    /// <summary>That is how she says thank you.</summary>
    void Lick(Sequence show, float at)
    {
        var (from, to) = _set.IsWide ? (-76f, -47f) : (-80f, -56f);
        var longer = (_set.IsWide ? 1.45f : 1.05f) * Size;
        // The lip is made after the tongue and so covers its root. On a wide screen the tongue is
        // at 150 instead of -150, and the lip is mirrored to suit.
        var tongue = _set.PutJoint(_set.Front, "Place/Furnace_Tongue", _set.IsWide ? 150 : -150, 122, Size);
        var lip = _set.PutJoint(_set.Front, "Place/Furnace_Lip", 0, Foot, Size);
        if (_set.IsWide) lip.Transform.LocalScale = new(-Size, Size, 1);
        lip.Object.Active = false;
        (tongue.Transform.LocalScale, tongue.Transform.LocalAngle) = (new(Size, 0, 1), from);
        show.InsertCall(at - 0.2f, () => lip.Object.Active = true).Insert(at - 0.2f, tongue.Transform.TweenScaleY(longer, 0.2f).SetEase(Ease.OutQuad))
            .Insert(at, tongue.Transform.TweenTurn(to, LickSeconds).SetEase(Ease.InOutSine))
            .InsertCall(at, () =>
            {
                _set.Feel("Ouch", lasts: true);
                Sound.Play("Pour");
            })
            .Insert(at + LickSeconds, tongue.Transform.TweenScaleY(0, 0.16f)).InsertCall(at + LickSeconds + 0.16f, () =>
            {
                tongue.Object.Active = lip.Object.Active = false;
                _set.Feel("Glad", lasts: true);
                _set.Love(Aside + 250, 800);
                _set.Gather(_set.IsWide ? 3 : 5, 900);
            });
    }
}
