/*
 * Holds the second table of scenes, Wonders, and the methods that only it names, beside some it
 * shares with Mishaps. A scene is built in one go: figures are put on the stage, and what they do
 * is written into _show, much of it counted from Starts. Where several figures act, their index in
 * the crowd delays them, so that one follows another. Launch is the one scene made of several
 * parts: it may call Ride, which calls Shine and returns the time at which Launch lets the goat
 * come down.
 */
namespace Brindlemoor.Game;

/// <summary>What happens when those come whom one seldom meets.</summary>
sealed partial class BehindTheLoad
{
    /// <summary>
    /// In the scenes that use it, the time at which the first thing happens to those who wait.
    /// Entrances and the walk that come earlier have to fit in before it.
    /// </summary>
    const float Starts = 1.2f;
    static readonly Color Gold = Color.Hex("#FFD46B"), Dim = Color.Hex("#4A4E86"), Night = Color.Hex("#121A48");

    /// <summary>
    /// Several numbers may lead to one scene, and Launch and Share differ by what they are given.
    /// In this form of initializer a key named twice keeps its last entry without an exception, so
    /// a new number must not be one that Guide or Sleeper already stands for.
    /// </summary>
    static readonly IReadOnlyDictionary<int, Action<BehindTheLoad>> Wonders = new Dictionary<int, Action<BehindTheLoad>>
    {
        [RevealSet.Guide] = static play => play.Lead(), [11] = static play => play.Sleep(), [13] = static play => play.Float(),
        [14] = static play => play.Colour(), [15] = static play => play.Curse(), [17] = static play => play.Launch(false),
        [20] = static play => play.Hammer(), [21] = static play => play.Bump(), [23] = static play => play.Calm(),
        [28] = static play => play.Sleep(), [30] = static play => play.Break(), [33] = static play => play.Stray(),
        [34] = static play => play.Launch(true), [36] = static play => play.Bowl(), [38] = static play => play.Turn(),
        [Sleeper] = static play => play.Rise(), [41] = static play => play.Dig(), [42] = static play => play.Wake(),
        [45] = static play => play.Share("Look"), [49] = static play => play.Dress(), [100] = static play => play.Sleep(),
        [101] = static play => play.Grow(), [102] = static play => play.Straighten(), [103] = static play => play.Rain(),
        [104] = static play => play.Frighten(), [105] = static play => play.Wake(), [106] = static play => play.Bump(),
        [107] = static play => play.Share("Dread"), [108] = static play => play.Sleep(), [109] = static play => play.Dress(),
        [110] = static play => play.Break(),
    };

    /// <summary>
    /// Reads the position at the moment of the call, so for somebody who moves it belongs inside a
    /// callback.
    /// </summary>
    void Puff(FigureGraphic one) => _set.Throw(RevealSet.Puff, y: 160, x: one.Object.Rect.AnchoredPosition.X);

    /// <summary>Something large with horns comes out of the night, and all go behind her. She sends it some light to be seen by.</summary>
    void Lead()
    {
        const float hides = 1f, shoots = 1.85f, hits = 2.1f, joins = 2.75f, great = 3.3f;
        _load.Object.Active = false;
        _set._place.Color = Dim;
        // All that one sees of her.
        var lamp = _set.Keep("Head");
        // Both lights hang on what is kept at his head, so they go where his head goes. The place
        // itself has been dimmed above, or they would hardly count.
        _set.PutLight(lamp, RevealSet.Lamp.X, RevealSet.Lamp.Y, 620, Gold.WithAlpha(0.7f));
        _set.Put(lamp, "Effect/Glow", RevealSet.Lamp.X, RevealSet.Lamp.Y - 60, 1.6f).Color = Gold;
        var (place, count) = (new Vector2(_set.IsWide ? -700 : -240, Near), _set.IsWide ? 3 : 2);
        // She starts 700 further out than others do, because at 3.3 times her size she would
        // otherwise show too early. A flash of full strength in the night's colour leaves nothing
        // of her but an outline.
        var goat = Stand("Show/Goat", Outside - 700, "Idle");
        (goat.Effect, goat.Object.Transform.LocalScale, goat.Object.SiblingIndex) = (Effect.None with { Flash = Night, FlashAmount = 1 }, new Vector3(great), 0);
        // The eye is her child and so grows and shrinks with her; its own scale is kept small for
        // that reason.
        var eye = _set.Put(goat.Object, "Effect/Glow", 96 * Scale, 186 * Scale, 0.3f * Scale);
        eye.Color = Gold;
        _show.Insert(0.2f, goat.Object.Rect.TweenAnchoredX(place.X, shoots - 0.5f).SetEase(Ease.OutSine));
        // Five steps, from 0.3 to 1.62, that shake harder as she comes nearer: 20 for the first,
        // about 46 for the last. She stands still from 0.2 + 1.35 = 1.55.
        for (var beat = 0.3f; beat < shoots - 0.2f; beat += 0.33f)
        {
            Hear(beat, "Stomp");
            _set.Shake(_show, beat, 14 + 20 * beat, 0.2f);
        }
        Hear(hides, "Roar");
        for (var i = 0; i < count; i++)
        {
            var (one, at) = (Stand("Show/Villager", (_set.IsWide ? Brink - 60 : 0) - 170 * i * Scale, "Look", null, $"{i}"), hides + 0.08f * i);
            // They end up to the right of _x with him between them and her, spaced by their index
            // so that they don't stand in one place.
            var behind = _x + (_set.IsWide ? 150 + 150 * i : 150 + 90 * i);
            one.Object.SiblingIndex = 0;
            _show.InsertCall(at, () => (one.Animation, one.Skeleton.FlipX) = ("Run", true))
                .Insert(at, one.Object.Rect.TweenAnchoredX(behind, 0.6f)).InsertCall(at + 0.6f, () => (one.Animation, one.Skeleton.FlipX) = ("Dread", false))
                .InsertCall(hits + 0.2f, () => one.Animation = "Look").InsertCall(joins, () => one.Animation = "Cheer");
        }
        Work(shoots);
        var (hand, to) = (_set.Hand, place + new Vector2(330, 60) * Scale);
        var arrow = _set.Put(_set.Front, "Skill/1", hand.X, hand.Y, 0);
        // The arrow is brought to a width of 330 * Scale, and the negative x mirrors it, since it
        // flies to the left. Without a sprite the width counts as 1, which avoids a null.
        var large = new Vector3(-1, 1, 1) * (330 * Scale / (arrow.Sprite?.Size.X ?? 1));
        // Put in place now but without colour. The hit gives it one, in the same callback that
        // takes away the goat's outline, so that the light seems to reveal her.
        var light = _set.PutLight(_set.Beside, to.X, to.Y + 60, 1500 * Scale, Color.Clear);
        _show.InsertCall(shoots, () => arrow.Transform.LocalScale = large);
        Jump(arrow.Object, shoots, hits - shoots, hand, to, 60);
        Hear(shoots, "Arrow");
        Hear(hits, "Fire_On");
        _show.InsertCall(hits, () =>
            {
                (light.Color, goat.Effect, eye.Color) = (Ember.WithAlpha(0.6f), Effect.None, Color.Clear);
                goat.Animation = "Hit";
                _set.Throw(Sparks, y: to.Y + 40, x: to.X);
            })
            // That was all of it.
            .Insert(hits, goat.Object.Transform.TweenScale(1, 0.3f).SetEase(Ease.OutBack)).InsertCall(hits + 0.35f, () => goat.Animation = "Idle");
        _set.Shake(_show, hits, 40, 0.25f);
        Hear(hits + 0.25f, "Squeal");
        // She may only run once she has shrunk, which is done at 2.4, and has come to herself at
        // 2.45. She passes everybody and leaves on the right.
        _show.InsertCall(joins, () => goat.Animation = "Run").Insert(joins, goat.Object.Rect.TweenAnchoredX(_set.Side + 300, 0.9f).SetEase(Ease.InSine));
    }

    /// <summary>One after another they lie down, and the goat on top.</summary>
    void Sleep()
    {
        var crowd = Crowd(4, "Look");
        foreach (var (i, one) in crowd.Index())
        {
            _show.InsertCall(Starts + i * 0.3f, () => one.Animation = "Nap");
            Hear(Starts + i * 0.3f, "Breath");
        }
        // She sets out at 1.8 and is there at 2.6. The last of four lies down at 2.1, so she finds
        // them asleep.
        Enter("Show/Goat", Outside, crowd[^1].Object.Rect.AnchoredPosition.X, Starts + 0.6f, 0.8f, "Dead", Near - 60);
    }

    /// <summary>Nobody has his feet on the ground any longer, whatever he weighs.</summary>
    void Float()
    {
        var goat = Stand("Show/Goat", Brink - (_set.IsWide ? 900 : 130), "Idle");
        var all = Crowd(4, "Look");
        foreach (var (i, one) in all.Append(goat).Index())
        {
            // The ground height is kept as the base of the rise. The callbacks add to this value
            // and not to the current height, or the rise would add up from step to step.
            var (from, at) = (one.Object.Rect.AnchoredPosition.Y, Starts + i * 0.2f);
            _show.InsertCall(at, () =>
                {
                    one.Skeleton.ShowAttachment("Shadow", null);
                    // Only the crowd changes its animation; the goat stays as she was put and
                    // merely rises with them.
                    if (one != goat) one.Animation = "Float";
                    Sound.Play("Harvest");
                })
                .Insert(at, Tweens.Value(0f, 1f, Leaves - at,
                    way => one.Object.Rect.AnchoredPosition = new(one.Object.Rect.AnchoredPosition.X,
                    from + (300 + 70 * (i % 3)) * MathF.Min(1, 2 * way) + 30 * MathF.Sin(way * 9 + i))).SetEase(Ease.OutQuad));
        }
        _show.Insert(Starts, _load.Rect.TweenAnchoredY(260, 1).SetEase(Ease.OutBack));
    }

    /// <summary>The goat takes more than a spoon.</summary>
    void Colour()
    {
        var goat = Enter("Show/Goat", Outside, Brink - 130, 0.5f, 0.6f, "Eat");
        // The load shrinks from 1.2 to 2, and the first colour follows at 1.7, while she is still
        // at it.
        _show.Insert(Starts, _load.Transform.TweenScale(_size * 0.6f, 0.8f));
        foreach (var (i, color) in new[] { "#5FE08A", "#6FB4FF", "#FF7BD0", "#FFE04A", "#B07BFF", "#5FE08A" }.Index())
            _show.InsertCall(Starts + 0.5f + i * 0.3f, () =>
            {
                // Built from Effect.None, so a colour replaces the one before instead of mixing
                // with it. At 0.65 her own drawing still shows through. The colours change at 1.7,
                // 2, 2.3 and so on up to 3.2.
                goat.Effect = Effect.None with { Flash = Color.Hex(color), FlashAmount = 0.65f };
                goat.Animation = "Idle";
                Puff(goat);
                Sound.Play("Chirp");
            });
    }

    /// <summary>Whoever takes one without asking has horns from then on.</summary>
    void Curse()
    {
        // The load tips at 1.6, while the thief, there since 1.3, reaches for it. The change comes
        // at 2.2, after the tipping has ended at 1.9.
        const float takes = Starts + 0.4f, turns = 2.2f;
        var thief = Enter("Show/Villager", Outside, Brink - 90, 0.6f, 0.7f, "Reach");
        Work(turns);
        _show.Insert(takes, _load.Transform.TweenTurn(9, 0.3f)).InsertCall(turns, () =>
        {
            // Only the look is exchanged and the figure stays, so the goat stands exactly where
            // the thief did. The puff in the same callback covers the change.
            thief.Load("Show/Goat");
            (thief.Skeleton.Scale, thief.Skeleton.FlipX, thief.Animation) = (new Vector2(Goat) * Scale, true, "Idle");
            Puff(thief);
            Sound.Play("Squeal");
        });
        _set.Blaze(_show, turns, Color.Hex("#A8F07A"), 0.5f, 0.25f);
    }

    /// <summary>The goat sits down on it, and gets up sooner than it thought.</summary>
    /// <param name="together">It takes along what it sat on.</param>
    void Launch(bool together)
    {
        const float sits = 1.35f, flies = 1.6f, away = 0.6f;
        var goat = Enter("Show/Goat", Outside, Brink - 150, 0.4f, 0.6f);
        var top = Size.Y * 0.8f;
        // The jump begins at 1, just as the entrance ends (0.4 + 0.6), and she sits at 1.35, a
        // quarter before it goes off.
        Jump(goat.Object, sits - 0.35f, 0.35f, new(Brink - 150, Near), new(_at, top), 160);
        _show.InsertCall(flies, () =>
        {
            goat.Animation = "Run";
            _set.Throw(RevealSet.Puff, y: 60, x: _at);
            Sound.Play("Squeal");
            Sound.Play("Fire_On");
        });
        _set.Shake(_show, flies, 40, 0.3f);
        // The time of the landing: with the load it is 1.6 + 0.7 + 0.85 = 3.15, alone it is 1.6 +
        // 0.6 + 0.55 = 2.75.
        var lands = together ? Ride(goat, flies, top) : flies + away + 0.55f;
        if (!together) _show.Insert(flies, goat.Object.Rect.TweenAnchoredY(_set.Top + 300, away).SetEase(Ease.InQuad));
        // The fall takes the last 0.3 before the landing. Alone she has been above the top since
        // 2.2, so she is out of sight until it starts.
        _show.Insert(lands - 0.3f, goat.Object.Rect.TweenAnchoredY(Near, 0.3f).SetEase(Ease.InQuad)).InsertCall(lands, () => goat.Animation = "Dead");
        Hear(lands, "Hit_Heavy");
    }

    /// <summary>All see it fly, and what becomes of it. Answers when the goat is back.</summary>
    float Ride(FigureGraphic goat, float at, float seat)
    {
        const float flies = 0.7f, shines = 0.85f;
        // The way is an offset and not a place: the load starts from the ground at _at and the
        // goat from her seat, and adding the same offset to both keeps her sitting on it.
        var (bursts, way) = (at + flies, new Vector2(_set.IsWide ? -420 : -120, 320));
        _show.Insert(at, Tweens.Value(0f, 1f, flies, done =>
            {
                (_load.Rect.AnchoredPosition, goat.Object.Rect.AnchoredPosition) = (new Vector2(_at, 0) + way * done, new Vector2(_at, seat) + way * done);
                _load.Transform.LocalAngle = 50 * done;
            }).SetEase(Ease.InQuad))
            .InsertCall(bursts, () =>
            {
                // Both vanish in the burst. The goat is made active again, in the colour of soot,
                // 0.3 before the end of the shine, which is exactly when Launch lets her fall.
                _load.Object.Active = goat.Object.Active = false;
                // Nothing else shines as long as it does.
                _set._place.Color = Dim;
                Sound.Play("Cannon");
            })
            .InsertCall(bursts + shines - 0.3f, () => (goat.Object.Active, goat.Color) = (true, Soot));
        for (var trail = 0.1f; trail < flies; trail += 0.1f)
        {
            // The flight is eased by InQuad, so the part done is the square of the part of time
            // gone by. After 0.3 of 0.7 that is 0.09 / 0.49, about 0.18, and the trail is thrown
            // there. Another easing of the flight needs another formula here.
            var done = trail * trail / (flies * flies);
            _show.InsertCall(at + trail, () => _set.Throw(Trail, y: way.Y * done, x: _at + way.X * done));
        }
        _set.Blaze(_show, bursts, Gold, 0.3f, 0.2f);
        Shine(new Vector2(_at + way.X, 730), bursts, shines);
        // Launch counts the fall and the landing from this value, so it has to stay in step with
        // the time at which the goat is shown again.
        return bursts + shines;
    }

    /// <summary>Where the lights of a goat are: horns, back, tail, legs, beard and an eye.</summary>
    static readonly Vector2[] Lights =
    [
        new(-152, 62), new(-138, 84), new(-122, 104), new(-104, 118), new(-98, 142), new(-82, 162), new(-58, 168), new(-38, 156), new(-32, 134), new(-76, 112), new(-56, 96), new(-34, 82),
        new(-10, 74), new(16, 71), new(42, 70), new(68, 71), new(94, 72), new(114, 88), new(130, 104), new(122, 58), new(126, 32), new(122, 6), new(118, -22),
        new(116, -50), new(112, -76), new(90, -76),
        new(88, -48), new(82, -20), new(58, -12), new(32, -15), new(6, -15), new(-20, -12), new(-30, -40), new(-32, -76), new(-54, -76), new(-56, -46), new(-60, -16), new(-70, 8), new(-84, 28),
        new(-104, 38), new(-118, 14), new(-128, 38), new(-146, 44), new(-112, 82),
    ];

    void Shine(Vector2 middle, float at, float seconds)
    {
        // Large is the width of a star before Scale. As it also stands in for the width of a
        // missing sprite, the scale is then simply Scale.
        const float spreads = 0.22f, large = 100;
        Color[] colors = [Gold, Color.Hex("#FF8FC8"), Color.Hex("#8FE9FF")];
        foreach (var (i, light) in Lights.Index())
        {
            // The stars start on one spot with scale 0 and spread from there. Neighbours in Lights
            // get different colours, as the three take turns by index.
            var star = _set.Put(_set.Front, "Effect/Star", middle.X, middle.Y, 0);
            (star.Rect.Pivot, star.Color) = (new(0.5f), colors[i % colors.Length]);
            // The points of Lights are offsets from the middle and are stretched here: (-152, 62)
            // comes to about (-410, 167) on a wide stage. Each star begins to fade 0.4 before the
            // end and is gone 0.2 before it.
            _show.Insert(at, star.Rect.TweenAnchored(middle + light * (_set.IsWide ? 2.7f : 1.9f), spreads).SetEase(Ease.OutCubic))
                .Insert(at, star.Transform.TweenScale(large * Scale / (star.Sprite?.Size.X ?? large), spreads))
                .Insert(at + seconds - 0.4f, star.TweenAlpha(0, 0.2f));
        }
    }

    /// <summary>Somebody looks at him over what he beats, until there is no over any longer.</summary>
    void Hammer()
    {
        var goat = Stand("Show/Goat", _at - 30, "Idle", 0);
        // Drawn beneath the load, she is covered by it at first and comes into view as the blows
        // make it lower.
        goat.Object.SiblingIndex = 0;
        foreach (var (i, high) in new[] { 0.7f, 0.42f, 0.18f }.Index())
        {
            var at = Starts + 0.1f + i * 0.7f;
            Work(at);
            // It gets wider as it gets lower: 1.15 by 0.7, 1.3 by 0.42 and 1.45 by 0.18 of its
            // size. The blows fall at 1.3, 2 and 2.7, so the last is done before she flees at 3.1.
            _show.Insert(at, _load.Transform.TweenScale(new Vector3(1 + 0.15f * (i + 1), high, 1) * _size, 0.09f))
                .InsertCall(at, () => _set.Throw(Crumbs, y: 120, x: _at));
            Hear(at, "Clong");
            _set.Shake(_show, at, 30 + 12 * i, 0.25f);
        }
        _show.InsertCall(3.1f, () => (goat.Animation, goat.Skeleton.FlipX) = ("Run", false))
            .Insert(3.1f, goat.Object.Rect.TweenAnchoredX(Outside, 0.6f));
    }

    /// <summary>A storm, until he has crossed it out.</summary>
    void Calm()
    {
        const float cuts = 2.4f;
        var crowd = Crowd(4, "Shiver");
        Work(cuts);
        _show.InsertCall(0.3f, () => _set.Throw(Flakes, isLasting: true, y: _set.Top, x: Brink - 300))
            .InsertCall(cuts, () =>
        {
            // The with makes a changed copy, so Flakes itself keeps its Rate for Snow and for the
            // next storm.
            _set.Throw(Flakes with { Rate = 3 }, isLasting: true, y: _set.Top, x: Brink - 300);
            foreach (var one in crowd) one.Animation = "Cheer";
            Sound.Play("Miss");
        });
        Hear(0.3f, "Storm");
        _set.Swing(_show, cuts, new(Brink - 200, 500));
    }

    /// <summary>He doesn't stop where they stand.</summary>
    void Bowl()
    {
        const float slides = 0.75f;
        var crowd = Crowd(4, "Wave");
        Walk(Comes + 0.02f, slides, _x, Outside - 200);
        _show.InsertCall(Comes + 0.01f, () => _set.Act("Brace"));
        foreach (var one in crowd)
        {
            var from = one.Object.Rect.AnchoredPosition;
            // Each is hit when he gets to them, at even pace. With _x 400 and Outside -1000 his
            // way is 1600 long; whoever stands at -400 is halfway and flies at Comes + 0.375. The
            // clamp keeps the time within the slide.
            var at = Comes + slides * Math.Clamp((_x - from.X) / (_x - Outside + 200), 0, 1);
            // Flight and turn both take 0.8, and -720 is two full turns, so they land upright
            // before they lie down.
            Jump(one.Object, at, 0.8f, from, from + new Vector2(60, 0), 420);
            _show.Insert(at, one.Object.Transform.TweenTurnBy(-720, 0.8f)).InsertCall(at, () => one.Animation = "Dread")
                .InsertCall(at + 0.8f, () => one.Animation = "Nap");
            Hear(at, "Hit_Heavy");
        }
        _show.InsertCall(2.6f, () => _set.Actor.Transform.LocalScale = new(-_full, _full, 1));
        // He comes back only when the slide has long ended, and stops a little short of where he
        // had stood, at 0.8 of _x.
        Walk(2.65f, 0.9f, Outside - 200, _x * 0.8f);
    }

    /// <summary>Somebody touches what turns, and turns.</summary>
    void Turn()
    {
        // Turned about its middle instead of its foot. The position has to follow, or the load
        // would sink by half its height, and the call at Comes + 0.15 raises it by just that.
        _load.Rect.Pivot = new(0.5f);
        var crowd = Crowd(4, "Reach");
        _show.InsertCall(Comes + 0.15f, () => _load.Rect.AnchoredPosition = new(_at, Size.Y / 2))
            .Insert(Starts, _load.Transform.TweenTurnBy(-1080, 2.4f).SetEase(Ease.InQuad));
        // They are caught one after another from 1.5 on, every other one turning the opposite way.
        // Two full turns bring them back to the angle they had.
        foreach (var (i, one) in crowd.Index())
            _show.InsertCall(Starts + 0.3f + 0.25f * i, () => one.Animation = "Dread")
                .Insert(Starts + 0.3f + 0.25f * i, one.Object.Transform.TweenTurnBy(i % 2 == 0 ? 720 : -720, 1.6f))
                .InsertCall(Starts + 1.9f + 0.15f * i, () => one.Animation = "Nap");
        Hear(Starts, "Clong");
        Hear(Starts + 0.4f, "Squeal");
    }

    /// <summary>Whoever slept doesn't.</summary>
    void Wake()
    {
        const float blows = 1.9f;
        var crowd = Crowd(4, "Nap");
        Work(blows);
        _show.InsertCall(blows, () =>
        {
            foreach (var one in crowd) one.Animation = "Ears";
        });
        // Start and target are read now, while they still lie in their places, and the hop takes
        // them 60 away from him.
        foreach (var one in crowd)
            Jump(one.Object, blows, 0.5f, one.Object.Rect.AnchoredPosition, one.Object.Rect.AnchoredPosition - new Vector2(60, 0), 260);
        // Three shakes of 0.35 that follow each other without a gap, from 1.9 to 2.95, and so feel
        // like one long roar.
        for (var i = 0; i < 3; i++) _set.Shake(_show, blows + i * 0.35f, 46, 0.35f);
        Hear(blows, "Roar");
        Enter("Show/Goat", _set.Side + 260, Outside, blows + 0.2f, 1.1f, y: Near - 60);
    }

    /// <summary>New clothes for everybody, until one suits.</summary>
    void Dress()
    {
        foreach (var (i, one) in Crowd(4, "Stretched").Index())
            for (var fitting = 0; fitting < 3; fitting++)
            {
                // For the first figure the skins are 3, 6 and 9, for the fourth 6, 9 and 2: nobody
                // gets the same twice, and no two wear the same in one round. Both values are
                // locals of the loop's body, so that the callback keeps its own.
                var (at, skin) = (Starts + fitting * 0.65f + i * 0.12f, $"{(i + 3 * (fitting + 1)) % 10}");
                _show.InsertCall(at, () =>
                {
                    one.Skin = skin;
                    Puff(one);
                    Sound.Play("Sew");
                });
                // Tested while the scene is built, and not in the callback: by then the loop's one
                // fitting variable has moved on to 3.
                if (fitting == 2) _show.InsertCall(at, () => one.Animation = "Cheer");
            }
    }

    /// <summary>Drop by drop.</summary>
    void Grow()
    {
        foreach (var (i, one) in Crowd(4, "Look").Index())
        {
            var at = Starts + i * 0.4f;
            _show.InsertCall(at, () => one.Animation = "Cheer").Insert(at, one.Object.Transform.TweenScale(1.75f, 0.4f)
                .SetEase(Ease.OutBack));
            Hear(at, "Gem");
        }
    }

    /// <summary>They stand anyhow, and then they don't.</summary>
    void Straighten()
    {
        foreach (var (i, one) in Crowd(5, "Shrug").Index())
        {
            // The proper x has to be read before the line below moves them, as it is what they
            // snap back to.
            var (x, at) = (one.Object.Rect.AnchoredPosition.X, Starts + 0.2f + i * 0.25f);
            // Sine and cosine of the index give a disorder that looks like chance but is the same
            // each time. The first is moved by 0 and 120 and tilted by about 13 degrees.
            one.Object.Rect.AnchoredPosition += new Vector2(70 * MathF.Sin(9 * i), 120 * MathF.Cos(5 * i));
            one.Object.Transform.LocalAngle = 16 * MathF.Sin(4 * i + 1);
            _show.Insert(at, one.Object.Rect.TweenAnchored(new(x, Near), 0.12f)).Insert(at, one.Object.Transform.TweenTurn(0, 0.12f))
                .InsertCall(at, () => one.Animation = "Idle");
            Hear(at, "Clong");
        }
    }

    /// <summary>It comes down on those who stand there by chance.</summary>
    void Rain()
    {
        foreach (var (i, one) in Crowd(5, "Shrug").Index())
        {
            var (at, on) = (Starts + i * 0.3f, one.Object.Rect.AnchoredPosition);
            var thing = _set.Put(_set.Front, $"Load/{_set.Hero}", on.X, _set.Top, _size * 0.45f);
            // It stops 290 * Scale above the feet and so comes to rest at the head. The cheer
            // starts at 0.2 of the 0.3, while it still bounces.
            _show.Insert(at, thing.Rect.TweenAnchoredY(on.Y + 290 * Scale, 0.3f).SetEase(Ease.OutBounce))
                .InsertCall(at + 0.2f, () => one.Animation = "Cheer");
            Hear(at + 0.2f, "Gem");
        }
    }

    /// <summary>It didn't ask.</summary>
    void Frighten()
    {
        var bird = Enter("Show/Galewing", Outside, Brink - 160, 0.5f, 0.8f);
        Work(2.1f);
        // The bird has been there since 1.3, and he acts at 2.1, so that its flight at 2.2 reads
        // as an answer. It leaves upwards, to a height of 700, as well as to the side.
        _show.InsertCall(2.2f, () => (bird.Animation, bird.Skeleton.FlipX) = ("Run", false))
            .Insert(2.2f, bird.Object.Rect.TweenAnchored(new(Outside, 700), 0.8f).SetEase(Ease.InQuad));
        Hear(2.2f, "Squeal");
    }
}
