/*
 * Plays a whole cure on one time line: a man swollen with fever warms his neighbours, the doctor
 * throws him a bottle, he sneezes and shrinks, and the neighbours are blown away. Begin builds
 * him, then WarmHands, Cure and Recover each add their part to the same sequence, tied together by
 * the shared time constants. Burn sets size and redness from one number, 1 for full fever and 0
 * for none. Aside, Beside and Scale ask _set, so it is set before anything else.
 */
namespace Brindlemoor.Game;

/// <summary>Somebody has a fever as large as a house, and so is he: the others warm their hands. The doctor has something against it; one sneeze, and he is as small as before.</summary>
sealed class AtTheGreatFever : RevealPlay
{
    /// <summary>
    /// All are moments on the time line but Shrunk, which is a length. Their order matters, for
    /// several tweens last as long as the gap between two of them: the bottle flies for Drinks -
    /// Throws = 0.45.
    /// </summary>
    const float Comes = 0.4f, Stands = 0.95f, Throws = 1.35f, Drinks = 1.8f, Emptied = 2.45f, Itches = 2.6f, Sneezes = 3.25f, Shrunk = 0.4f, Cheers = 3.8f, Ends = 4.5f;
    /// <summary>How large he is with his fever and without, and how high his mouth is then.</summary>
    const float Great = 7.2f, Small = 2.2f, Mouth = 470;
    static readonly Color Glow = Color.Hex("#FF4A3D"), Flush = Color.Hex("#FF2E1F"), Sick = Color.Hex("#8C86C4");

    static readonly Emitter Steam = new()
    {
        Pictures = ["Effect/Billow0", "Effect/Billow1", "Effect/Billow2"], Rate = 16, Life = new(0.7f, 1.3f), Area = new(420, 60), Direction = new(80, 100), Speed = new(180, 420), Sway = 30, Size = new(60, 130), Growth = 1.6f, Most = 30,
        Colors = new((0, Color.Clear), (0.2f, Color.White.WithAlpha(0.75f)), (1, Color.Clear)),
    };

    static readonly Emitter Sneeze = new()
    {
        Pictures = ["Effect/Smoke", "Place/Clump"], Burst = 90, Life = new(0.5f, 1.1f), Area = new(60, 120), Direction = new(160, 205), Speed = new(900, 3200),
        Pull = new(0, -500), Size = new(50, 170), Growth = 1.3f, Spin = new(-300, 300), Most = 100,
        Colors = new((0, Color.White), (0.7f, Color.White), (1, Color.Clear)),
    };

    internal const int Doctor = 0;

    RevealSet _set = null!;
    FigureGraphic _patient = null!;
    Image _heat = null!;

    internal override string Land => "Place/Morning";
    internal override (string First, string Then) Tale => ("Arrival/Fever", "Arrival/FeverThen");
    internal override float? Turned => Sneezes;
    internal override float Lasts(Battle.SkillShape? trick) => -UINewHero.Proud;

    /// <summary>How far from the middle he stands, and she on the other side.</summary>
    float Aside => _set.IsWide ? 430 : 190;
    float Beside => _set.IsWide ? 560 : 270;
    float Scale => _set.IsWide ? 1 : 0.6f;

    internal override float Begin(RevealSet set, Sequence show)
    {
        _set = set;
        set.Open(Land, 140);
        set.GoToWork();
        _heat = set.PutLight(set.Behind, -Aside, 480 * Scale, 1700 * Scale, Glow.WithAlpha(0.75f));
        _patient = new FigureGraphic("Show/Villager") { TakesTaps = false, IsRealTime = true, Skin = "2", Animation = "Tired" };
        var place = RevealSet.Point("Patient").With(_patient).At(Align.MiddleCenter, -Aside, 0);
        set.Behind.Children.Add(place);
        // Needs _patient and _heat, so it comes after both are made.
        Burn(1);
        set._place.Color = Sick;
        WarmHands(show);
        set.ThrowFar(Steam, 900 * Scale, -Aside);
        var actor = set.Actor;
        (actor.Rect.AnchoredPosition, actor.Transform.LocalScale) = (new(set.Side + 300, 0), new Vector3(0.8f * Scale));
        set.Reach(Beside);
        show.InsertCall(0, static () => Sound.Play("Hum")).Insert(Comes, actor.Rect.TweenAnchoredX(Beside, Stands - Comes).SetEase(Ease.OutQuad));
        Cure(show);
        Recover(show, place);
        // From his hot face to all of him, near again when it itches, and far away when it comes.
        var face = new Vector2(-Aside, 640 * Scale);
        // Each look starts at the size where the one before ended, 2.3 to 1, 1 to 1.5, 1.5 to 1,
        // so the view doesn't jump.
        set.Look(show, 0, 1, face, 2.3f, 1);
        set.Look(show, Itches, Sneezes - Itches, face, 1, 1.5f, Ease.InQuad);
        set.Look(show, Sneezes, 0.15f, face, 1.5f, 1, Ease.OutQuad);
        return Ends;
    }

    /// <summary>It is the warmest place in the village, until it sneezes.</summary>
    void WarmHands(Sequence show)
    {
        const float size = 2.1f, flies = 0.6f;
        float[] places = _set.IsWide ? [-620, -440, 330, 480] : [-190, 180];
        foreach (var (i, aside) in places.Index())
        {
            // The guests wear skins 3 to 6, so none looks like the patient, who has 2.
            var one = new FigureGraphic("Show/Villager") { TakesTaps = false, IsRealTime = true, Skin = $"{(i + 3) % 10}", Animation = "Warm" };
            (one.Skeleton.Scale, one.Skeleton.FlipX) = (new Vector2(size * Scale), aside < 0);
            // from is measured from the patient, who stands at -Aside: on a wide screen the first
            // is at -620 - 430 = -1050. The guests after the second land 190 further right, so the
            // four come down at -850, -620, -200 and 30.
            var (from, to) = (new Vector2(aside - Aside, -40 - 30 * (i % 2)), new Vector2((_set.IsWide ? 230 * i - 850 : 170 * i - 380) - (i > 1 ? -190 : 0), -60));
            var place = RevealSet.Point("Guest").With(one).At(Align.MiddleCenter, from.X, from.Y);
            _set.Front.Children.Add(place);
            show.InsertCall(Sneezes, () => one.Animation = "Dread")
                .Insert(Sneezes, Tweens.Value(0f, 1f, flies, way =>
                {
                    // way * (1 - way) is 0 at both ends and a quarter halfway, so the first guest
                    // rises 375 above the straight line and the fourth 555.
                    place.Rect.AnchoredPosition = Vector2.Lerp(from, to, way) + new Vector2(0, (1500 + 240 * i) * way * (1 - way));
                    // Two full turns, so he comes down upright.
                    place.Transform.LocalAngle = (aside < 0 ? 720 : -720) * way;
                }).SetEase(Ease.Linear))
                .InsertCall(Sneezes + flies, () => one.Animation = "Shiver");
        }
    }

    /// <summary>The hotter he is, the larger and the redder.</summary>
    void Burn(float fever)
    {
        // At half the fever the scale is 4.7, before Scale. Only the skeleton's scale is touched,
        // which leaves the transform free for the gulps and the swelling.
        _patient.Skeleton.Scale = new Vector2(float.Lerp(Small, Great, fever) * Scale);
        _patient.Effect = Effect.None with { Flash = Flush, FlashAmount = 0.42f * fever };
        _heat.Color = Glow.WithAlpha(0.75f * fever);
    }

    /// <summary>It is a large bottle, for a large patient.</summary>
    void Cure(Sequence show)
    {
        const float large = 5.5f, high = 420;
        // The bottle starts at scale 0, unseen, and from gets the place of her hand only when she
        // throws; the flight below reads the same variable. It ends at his mouth, (-280, 470) on a
        // wide screen and (-40, 282) on a narrow one.
        var (bottle, from, to) = (_set.PutJoint(_set.Front, "Place/Remedy", scale: 0), Vector2.Zero, new Vector2(150 - Aside, Mouth) * new Vector2(1, Scale));
        // She throws it, and knows what comes then: one sees her hand no longer.
        _set.Strike(show, Throws);
        show.Insert(Throws + 0.1f, _set.Actor.Rect.TweenAnchoredX(Beside + 1100, 0.3f).SetEase(Ease.InQuad))
            .InsertCall(Throws, () =>
            {
                (_set.IsArmed, from) = (false, _set.Hand);
                Sound.Play("Spin");
            })
            .Insert(Throws, bottle.Transform.TweenScale(large * Scale, Drinks - Throws))
            .Insert(Throws, Tweens.Value(0f, 1f, Drinks - Throws, way =>
            {
                bottle.Rect.AnchoredPosition = Vector2.Lerp(from, to, way) + new Vector2(0, high * 4 * way * (1 - way));
                bottle.Transform.LocalAngle = 480 * way;
            }).SetEase(Ease.Linear))
            .InsertCall(Drinks, () =>
            {
                _patient.Animation = "Gasp";
                Sound.Play("Pour");
            })
            .Insert(Emptied, bottle.Transform.TweenScale(0, 0.15f)).InsertCall(Emptied, static () => Sound.Play("Eat"));
        // Three gulps at 1.9, 2.1 and 2.3, each 0.1 in and 0.1 out, so one ends where the next
        // begins. The last is over at 2.5, before the itch swells him from 2.6.
        foreach (var at in new[] { Drinks + 0.1f, Drinks + 0.3f, Drinks + 0.5f })
            show.Insert(at, _patient.Transform.TweenScale(new Vector3(1.03f, 0.97f, 1), 0.1f)).Insert(at + 0.1f, _patient.Transform.TweenScale(1, 0.1f));
    }

    /// <summary>He turns away first: that much strength he has left.</summary>
    void Recover(Sequence show, SceneObject place)
    {
        show.InsertCall(Itches, () =>
            {
                (_patient.Skeleton.FlipX, _patient.Animation) = (false, "Dread");
                Sound.Play("Breath");
            })
            .Insert(Itches, place.Transform.TweenScale(new Vector3(1.06f, 1.1f, 1), Sneezes - Itches).SetEase(Ease.InQuad)).InsertCall(Sneezes, () =>
            {
                _patient.Skeleton.SetAnimation("Bow", false, force: true);
                // The cloud starts left of his face because Sneeze flies to the left, between 160
                // and 205 degrees.
                _set.Throw(Sneeze, y: Mouth * Scale, x: -Aside - 160 * Scale);
                _set.ThrowFar(RevealSet.Puff, Mouth * Scale, -Aside);
                Sound.Play("Storm");
                Sound.Play("Hero_Epic");
            })
            .Insert(Sneezes, place.Transform.TweenScale(1, 0.1f)).Insert(Sneezes + 0.08f, Tweens.Value(1f, 0f, Shrunk, Burn).SetEase(Ease.OutBack))
            .Insert(Sneezes, _set._place.TweenColor(Color.White, Shrunk));
        _set.Blaze(show, Sneezes, Color.White, 0.7f, 0.25f);
        _set.Shake(show, Sneezes, 70, 0.5f);
        // He is small again at 3.25 + 0.08 + 0.4 = 3.73, just before he cheers at 3.8; a longer
        // Shrunk needs a later Cheers.
        show.InsertCall(Cheers, () =>
        {
            (_patient.Skeleton.FlipX, _patient.Animation) = (true, "Cheer");
            _set.Love(-Aside, 330 * Scale);
            Sound.Play("Heal");
        });
    }
}
