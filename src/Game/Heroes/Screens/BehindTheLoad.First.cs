/*
 * Builds staged scenes by inserting tweens and calls into the shared sequence _show, each at its
 * second from the start, so the methods mostly prepare what happens later. Feed, Count, Strike,
 * Charge and Rise each stage one scene around _load and the actor, and Hurl and Squash are moves
 * that several of them use. Entrances maps a number to a method that replaces walking in. Skid
 * must run before Charge, which needs _pig, and Lie before Rise, which puts a hill over the actor
 * whom Lie has flattened at _x.
 */
namespace Brindlemoor.Game;

/// <summary>Those whom everybody meets early come as nobody else does, and what follows hangs on one moment.</summary>
sealed partial class BehindTheLoad
{
    const int Smith = 18, Sleeper = 39, Swineherd = 44;
    static readonly Color Forge = Color.Hex("#7C6478"), Moss = Color.Hex("#7FC86A");

    /// <summary>Who doesn't just walk in.</summary>
    static readonly IReadOnlyDictionary<int, Action<BehindTheLoad>> Entrances = new Dictionary<int, Action<BehindTheLoad>>
    {
        [Sleeper] = static play => play.Lie(), [Swineherd] = static play => play.Skid(),
    };

    static Emitter Clods => Crumbs with
    {
        Burst = 60, Life = new(0.6f, 1.2f), Area = new(900, 120), Direction = new(30, 150), Speed = new(700, 2000), Size = new(40, 130),
        Most = 80,
        Colors = new((0, Moss), (0.5f, Color.White), (0.9f, Color.White), (1, Color.Clear)),
    };

    static Emitter Spray => Crumbs with { Burst = 14, Life = new(0.3f, 0.6f), Area = new(80, 20), Direction = new(20, 80),
        Speed = new(400, 1200), Most = 60, StaysBehind = true };

    /// <summary>Through the air, head over heels, without a shadow below his feet.</summary>
    void Hurl(FigureGraphic one, float at, float seconds, Vector2 from, Vector2 to, float high, float turns = 1)
    {
        // The shadow is a part of the figure and would rise and turn with it, so it is taken off
        // for the flight and put back on landing.
        _show.InsertCall(at, () => one.Skeleton.ShowAttachment("Shadow", null))
            .InsertCall(at + seconds, () => one.Skeleton.ShowAttachment("Shadow", "Shadow"));
        Jump(one.Object, at, seconds, from, to, high);
        // Only whole turns leave the figure upright at the end; a negative number turns it the
        // other way, as Charge does for every second villager.
        _show.Insert(at, Tweens.Value(0f, 360 * turns, seconds, turn => one.Transform.LocalAngle = turn).SetEase(Ease.Linear));
    }

    /// <summary>It lands, and is itself again.</summary>
    void Squash(SceneObject thing, float at, Vector2 flat, float size = 1) =>
        _show.Insert(at, thing.Transform.TweenScale(new Vector3(flat.X, flat.Y, 1) * size, 0.08f))
            .Insert(at + 0.08f, thing.Transform.TweenScale(size, 0.4f).SetEase(Ease.OutElastic));

    /// <summary>Something large chases everybody as far as her ladle. When it sits down for joy, there is soup for whoever hid behind her.</summary>
    void Feed()
    {
        // The beast runs until meets, where the ladle stops it. The soup flies from throws to
        // eats, 0.32 seconds, and the beast is in the air from leaps to sits, 0.35 seconds. Tweens
        // take their length from these differences, so the order must hold.
        const float meets = 1.25f, throws = 1.8f, eats = 2.12f, leaps = 2.5f, sits = 2.85f, flies = 0.35f;
        var large = _set.IsWide ? 4.5f : 2.7f;
        // Points on the unscaled figure, multiplied by the same factor as its skeleton, so that
        // they stay on muzzle and brow. At 4.5 the muzzle lies 391.5 to the right of the beast's
        // place and 238.5 above it.
        var (muzzle, brow) = (new Vector2(87, 53) * large, new Vector2(60, 150) * large);
        // In a narrow window it looks over the bowl.
        var place = _set.IsWide ? new Vector2(Brink - 30 - muzzle.X, 30) : new(-330, 150);
        var beast = Stand("Show/Bison", Outside + 100, "Run", place.Y);
        (beast.Skeleton.Scale, beast.Skeleton.FlipX, beast.Object.SiblingIndex) = (new Vector2(large), true, 0);
        _show.Insert(0, beast.Object.Rect.TweenAnchoredX(place.X, meets).SetEase(Ease.OutSine));
        for (var beat = 0.25f; beat < meets; beat += 0.2f)
        {
            Hear(beat, "Stomp");
            _set.Shake(_show, beat, 16 + 30 * beat, 0.18f);
        }
        Hear(0.1f, "Roar");
        // ToArray makes the guests here and once. Left lazy, they would only be made when the last
        // loop asks for them.
        var guests = Enumerable.Range(0, _set.IsWide ? 3 : 2).Select(i =>
        {
            var safe = _set.IsWide ? new Vector2(620 + i * 135, -50) : new(170 + i * 180, Near);
            // They start at least 800 ahead of the beast and arrive after 1 to 1.12 seconds,
            // before it stops at 1.25. Just after arriving they turn round.
            var one = Enter("Show/Villager", Outside + 900 + i * 150, safe.X, 0, 1 + 0.06f * i, "Dread", safe.Y);
            one.Skin = $"{i + 1}";
            _show.InsertCall(1.01f + 0.06f * i, () => one.Skeleton.FlipX = false);
            return (One: one, Place: safe);
        }).ToArray();
        // No further.
        Work(meets);
        Hear(meets, "Clong");
        _show.InsertCall(meets, () =>
        {
            beast.Animation = "Hit";
            _set.Throw(Crumbs with { Burst = 34, Area = new(600, 30) }, y: 30, x: place.X);
        });
        Squash(beast.Object, meets, new(0.84f, 1.1f));
        _set.Shake(_show, meets, 60, 0.3f);
        _show.InsertCall(meets + 0.4f, () => beast.Animation = "Idle");
        var mouth = place + muzzle;
        Work(throws);
        // A ladle full, from what stands before her.
        var soup = _set.Put(_set.Front, "Skill/7", _at, 0, 0);
        soup.Rect.Pivot = new(0.5f);
        // Dividing by the picture's width makes the soup 560 times Scale wide, whatever the
        // picture's size; without a picture the divisor is 1. It starts at nothing, so it isn't
        // seen before the throw.
        _show.Insert(throws, soup.Transform.TweenScale(560 * Scale / (soup.Sprite?.Size.X ?? 1), 0.12f).SetEase(Ease.OutBack)).Insert(eats, soup.Transform.TweenScale(0, 0.12f));
        Jump(soup.Object, throws, eats - throws, new(_at, Size.Y * 0.9f), mouth, 200);
        // The load springs back to 0.85 only, and at sits it shrinks to 0.4, so that one sees how
        // much has been taken out.
        _show.Insert(throws, _load.Transform.TweenScale(new Vector3(1.08f, 0.9f, 1) * _size, 0.08f)).Insert(throws + 0.08f, _load.Transform.TweenScale(_size * 0.85f, 0.2f).SetEase(Ease.OutBack))
            .InsertCall(throws, () => _set.Throw(Crumbs with { Colors = new((0, Soup), (0.8f, Soup), (1, Color.Clear)) }, y: Size.Y * 0.8f, x: _at));
        _show.InsertCall(eats, () =>
        {
            beast.Skeleton.Play(1, "Glad", true, 0);
            _set.Throw(Crumbs, y: mouth.Y, x: mouth.X);
            Sound.Play("Eat");
        });
        _show.InsertCall(leaps, () => _set.Love(place.X + brow.X, place.Y + brow.Y + 130 * Scale));
        Jump(beast.Object, leaps, sits - leaps, place, place, 260 * Scale);
        Squash(beast.Object, sits, new(1.16f, 0.8f));
        Hear(sits, "Stomp");
        Hear(sits + 0.1f, "Heal");
        _set.Shake(_show, sits, 80, 0.35f);
        _show.Insert(sits, _load.Transform.TweenScale(_size * 0.4f, 0.2f));
        foreach (var (i, (one, safe)) in guests.Index())
        {
            // Out from under the ladle, which makes room for her.
            var free = _set.IsWide ? new Vector2(850 + i * 140, 40) : safe;
            Jump(one.Object, sits, 0.3f, safe, free, 120);
            Give(one, sits + 0.07f * i, 0.32f, free, isWorking: false, flies, 420);
        }
    }

    /// <summary>Up it goes, one shot, and it rains. He counts whom it feeds, and the last of them has four legs.</summary>
    void Count()
    {
        // Guest i gets his share at first plus next times i: with three guests that is 2.4, 2.58
        // and 2.76, then the goat at 2.94, and the last count comes at 3.14.
        const float tosses = 1.15f, shoots = 2f, bursts = 2.2f, first = 2.4f, next = 0.18f, share = 0.5f;
        var (left, apart) = _set.IsWide ? (-260f, 250f) : (60f, 150f);
        var crowd = Enumerable.Range(0, _set.IsWide ? 3 : 2)
            .Select(i => Stand("Show/Villager", left - i * apart, "Look", Near + i % 2 * 40, $"{i}")).ToArray();
        var place = new Vector2(left - crowd.Length * apart - 70 * Scale, Near);
        var goat = Stand("Show/Goat", place.X, "Idle");
        var high = new Vector2(_set.IsWide ? -330 : -60, MathF.Min(940, _set.Top - 260));
        _show.InsertCall(tosses, () =>
            {
                // Turning about the middle needs the pivot there. Moving the pivot alone would
                // drop the picture by half its height, so the position goes up by as much in the
                // same step.
                _load.Rect.Pivot = new(0.5f);
                _load.Rect.AnchoredPosition += new Vector2(0, Size.Y / 2);
            }).Insert(tosses, _load.Rect.TweenAnchored(high, 0.7f).SetEase(Ease.OutQuad))
            .Insert(tosses, _load.Transform.TweenTurn(-170, bursts - tosses));
        Hear(tosses, "Spin");
        // Up with it, and then one sees where the shot went.
        Work(tosses);
        var hand = _set.Hand;
        var (way, shot) = (high - hand, _set.Put(_set.Front, "Skill/8", hand.X, hand.Y, 0));
        shot.Rect.Pivot = new(0.5f);
        // The picture points left at angle zero, hence the 180. Straight up, for example, gives 90
        // less 180, a quarter turn clockwise, which brings the tip from left to up.
        shot.Transform.LocalAngle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI - 180;
        _show.InsertCall(shoots, () => shot.Transform.LocalScale = new Vector3(360 * Scale / (shot.Sprite?.Size.X ?? 1)))
            .Insert(shoots, shot.Rect.TweenAnchored(high, bursts - shoots).SetEase(Ease.Linear)).InsertCall(bursts, () => shot.Object.Active = false);
        Hear(shoots, "Arrow");
        _show.InsertCall(bursts, () =>
        {
            _load.Object.Active = false;
            _set.Throw(RevealSet.Puff, y: high.Y, x: high.X);
            Sound.Play("Hit_Heavy");
        });
        _set.Shake(_show, bursts, 50, 0.25f);
        _set.Blaze(_show, bursts, Sun, 0.35f, 0.2f);
        var mouth = new Vector2(110, 190) * Scale;
        for (var i = 0; i <= crowd.Length; i++)
        {
            var (lands, isGoat) = (first + next * i, i == crowd.Length);
            var (leg, to) = (_set.Put(_set.Front, $"Load/{_set.Hero}", high.X, high.Y, 0),
                isGoat ? place + mouth + new Vector2(0, 200 * Scale) : crowd[i].Object.Rect.AnchoredPosition + new Vector2(0, 290 * Scale));
            // Each leg stays at scale zero until the burst. They set out together, and each flies
            // 0.18 seconds longer and 60 higher than the one before.
            _show.InsertCall(bursts, () => leg.Transform.LocalScale = new Vector3(_size * share))
                .Insert(bursts, Tweens.Value(0f, -720f, lands - bursts, turn => leg.Transform.LocalAngle = turn).SetEase(Ease.Linear));
            Jump(leg.Object, bursts, lands - bursts, high, to, 120 + 60 * i);
            if (isGoat)
            {
                Snap(goat, leg, place, mouth, lands);
                continue;
            }
            var one = crowd[i];
            _show.InsertCall(lands, () => one.Animation = "Cheer");
            _set.Number(_show, _set.Front, $"{i + 1}", lands, one.Object.Rect.AnchoredPosition + new Vector2(0, 640 * Scale), Scale);
        }
        var caught = first + next * crowd.Length;
        _set.Number(_show, goat.Object, $"{crowd.Length + 1}", caught, new(0, 500 * Scale), Scale);
        // Then he comes to himself, with nothing in his hands, and she chews.
        var counts = caught + 0.2f;
        _set.Number(_show, _set.Front, $"{crowd.Length + 2}?", counts, _set.Hand + new Vector2(0, 190) * Scale, Scale);
        _show.InsertCall(counts, () =>
        {
            goat.Animation = "Eat";
            foreach (var one in crowd) one.Animation = "Look";
        });
        Hear(counts, "Surprised");
    }

    /// <summary>She doesn't wait until it is down.</summary>
    void Snap(FigureGraphic goat, Image leg, Vector2 place, Vector2 mouth, float at)
    {
        const float leaps = 0.2f;
        // A second leg hangs on the goat, so that it moves with her after the catch. Its scale is
        // zero until then, and the 0.5 it gets must match share in Count, or the leg changes size
        // in her mouth.
        var held = _set.Put(goat.Object, $"Load/{_set.Hero}", mouth.X, mouth.Y - 60 * Scale, 0);
        // The jump has its middle at the catch and rises 200 times Scale, the same height that
        // Count adds above the mouth for the leg's goal, so mouth and leg meet there.
        Jump(goat.Object, at - leaps, 2 * leaps, place, place, 200 * Scale);
        _show.InsertCall(at, () =>
        {
            (leg.Object.Active, held.Transform.LocalScale) = (false, new Vector3(_size * 0.5f));
            Sound.Play("Eat");
        });
        Squash(goat.Object, at + leaps, new(1.15f, 0.85f));
    }

    /// <summary>Two blows, and one from high above. What it has become comes down later, before the feet of those who thought that they stood far enough away.</summary>
    void Strike()
    {
        const float lands = 2.45f, falls = 3.05f, steps = 3.45f;
        var anvil = _set.Put(_set.Beside, "Place/Anvil", _at);
        anvil.Transform.LocalScale = new Vector3(AnvilHigh * 1.16f * Scale / (anvil.Sprite?.Size.Y ?? 1));
        anvil.Object.SiblingIndex = 0;
        var top = AnvilHigh * Scale;
        var light = _set.PutLight(_set.Beside, _at, top, 1700, Ember.WithAlpha(0.15f));
        // Put at index 0 after the anvil was, so the light comes before it in the order and the
        // anvil stands in front of it.
        light.Object.SiblingIndex = 0;
        _set._place.Color = Forge;
        var crowd = Crowd(3, "Look");
        // The last of the crowd has to stay 190 times Scale inside the edge after four steps back,
        // so the room he has is shared by four, with 150 as the most. With Side 960, Scale 1 and
        // him at -500 that is 270 / 4 = 67.5, and he ends at -770.
        var step = MathF.Min(150, (_set.Side - 190 * Scale + crowd[^1].Object.Rect.AnchoredPosition.X) / 4);
        // back counts steps: 1 and 2 after the first two blows, 3 where the third throws them, 4
        // when the blade has come down.
        float Place(int i, int back) => (_set.IsWide ? Brink - 110 - i * 190 : 20 - i * 150) - back * step;
        foreach (var (i, at) in new[] { 1.2f, 1.7f, lands }.Index())
        {
            var (heat, isLast) = ((i + 1) / 3f, i == 2);
            Work(at);
            Hear(at, "Clong");
            _set.Shake(_show, at, isLast ? 110 : 26 + 14 * i, isLast ? 0.5f : 0.2f);
            _show.InsertCall(at, () =>
                {
                    (_load.Color, _load.Effect) = (Orange, Effect.None with { Flash = Orange, FlashAmount = 0.5f * heat });
                    _set.Throw(Sparks with { Burst = isLast ? 90 : 16 + 14 * i }, y: top + 40, x: _at);
                })
                // For a moment there is light to see by.
                .Insert(at, Tweens.Value(1f, 0f, 0.4f, left =>
                {
                    // left falls from 1 to 0, so the place flares up and goes dark again. The
                    // limit matters from the second blow on, where the sum begins at about 1.17.
                    // After the last blow 0.3 of the brightness remains.
                    _set._place.Color = Color.Lerp(Forge, Color.White, MathF.Min(1, left * (0.5f + heat) + (isLast ? 0.3f : 0)));
                    light.Color = Ember.WithAlpha(0.3f * heat + 0.6f * left);
                }))
                .Insert(at, _load.Transform.TweenScale(new Vector3(1 + 0.2f * heat, 1 - 0.3f * heat, 1) * _size, 0.06f));
            // After the last blow the load stays flat, because the blade takes its place 0.05
            // seconds later.
            if (!isLast) _show.Insert(at + 0.06f, _load.Transform.TweenScale(_size, 0.25f).SetEase(Ease.OutBack));
            foreach (var (k, one) in crowd.Index())
            {
                // They begin where the second blow left them, two steps back. The last one lands
                // at 2.45 + 0.08 + 0.5 = 3.03, just before the blade comes down at 3.05.
                if (isLast) Hurl(one, at + 0.04f * k, 0.5f, new(Place(k, 2), Near + k % 2 * 50), new(Place(k, 3), Near + k % 2 * 50),
                    420 + 80 * k);
                else _show.InsertCall(at, () => one.Animation = "Gasp")
                    .Insert(at + 0.04f * k, one.Object.Rect.TweenAnchoredX(Place(k, i + 1), 0.25f).SetEase(Ease.OutQuad));
            }
        }
        _set.Blaze(_show, lands, Sun, 0.6f, 0.25f);
        Hear(lands, "Cannon");

        var (blade, to) = (_set.PutJoint(_set.Front, "Place/Blade", _at, top, 0), new Vector2(Place(0, 3) + 190 * Scale, Near + 10));
        var large = 620 * Scale / (blade.Sprite?.Size.Y ?? 1);
        // The blade has finished its way up at 2.8. At 2.89 it is set upright, 1700 above its
        // goal, so that it falls straight. The quiver then dies away to an angle of zero.
        _show.InsertCall(lands + 0.05f, () => (_load.Object.Active, blade.Transform.LocalScale) = (false, new Vector3(large)))
            .Insert(lands + 0.05f, blade.Rect.TweenAnchored(new(to.X + 200 * Scale, _set.Top + 900), 0.3f).SetEase(Ease.OutQuad))
            .Insert(lands + 0.05f, Tweens.Value(0f, 720f, 0.3f, turn => blade.Transform.LocalAngle = turn))
            .InsertCall(falls - 0.16f, () => (blade.Rect.AnchoredPosition, blade.Transform.LocalAngle) = (to + new Vector2(0, 1700), 0))
            .Insert(falls - 0.16f, blade.Rect.TweenAnchored(to, 0.16f).SetEase(Ease.Linear))
            .Insert(falls, Tweens.Value(1f, 0f, 0.5f, left => blade.Transform.LocalAngle = 9 * left * MathF.Sin(left * 40)));
        Hear(falls, "Stone");
        _set.Shake(_show, falls, 46, 0.25f);
        foreach (var (k, one) in crowd.Index())
            _show.InsertCall(lands + 0.04f * k, () => (one.Animation, one.Color) = ("Dread", Soot))
                .InsertCall(lands + 0.55f, () => one.Animation = "Look").InsertCall(falls, () => one.Animation = "Gasp")
                .Insert(steps, one.Object.Rect.TweenAnchoredX(Place(k, 4), 0.2f).SetEase(Ease.OutQuad));
        Hear(steps, "Footstep");
    }

    /// <summary>To where steel lies on it.</summary>
    const float AnvilHigh = 285;

    /// <summary>He holds on to her tail, and she is in a greater hurry than he is.</summary>
    void Skid()
    {
        const float far = 1500;
        _load.Object.Active = false;
        _pig = Stand("Show/Duchess", _x, "Run", 20);
        _pig.Skeleton.Scale = new Vector2(Pig * Scale);
        // Charge reckons her start with the same 640, so change both together, or she jumps.
        var ahead = 640 * Scale;
        _set.Act("Brace");
        // Moves both from one number, so the distance between them holds: at 0 he is 1500 to the
        // right of _x, at 1 he is on it, and she stays 640 times Scale ahead.
        void Pull(float way)
        {
            var x = _x + far * (1 - way);
            (_set.Actor.Rect.AnchoredPosition, _set.Actor.Transform.LocalAngle) = (new(x, 0), -13);
            _pig!.Object.Rect.AnchoredPosition = new(x - ahead, 20);
        }
        Pull(0);
        _show.Insert(0, Tweens.Value(0f, 1f, Comes, Pull).SetEase(Ease.OutSine)).InsertCall(Comes, () => _set.Act(RevealSet.Feat))
            .Insert(Comes, Tweens.Value(-13f, 0f, 0.4f, lean => _set.Actor.Transform.LocalAngle = lean).SetEase(Ease.OutBack));
        // The call reads his position when it runs, not when it is inserted, so the spray follows
        // him.
        for (var step = 0.1f; step < Comes; step += 0.14f) _show.InsertCall(step, () =>
        {
            _set.Throw(Spray, y: 20, x: _set.Actor.Rect.AnchoredPosition.X);
            Sound.Play("Footstep");
        });
        Hear(0.3f, "Squeal");
        _set.Look(_show, 0, Comes, new(_x, 200), 1.5f, 1);
    }

    const float Pig = 4.4f;
    /// <summary>
    /// Made by Skid and taken over by Charge, which can't do without it.
    /// </summary>
    FigureGraphic? _pig;

    /// <summary>She goes on where he stops, through all who wait for their dinner. One blow of his, and they have it; she wants some, too.</summary>
    void Charge()
    {
        const float meets = 0.95f, flies = 0.75f, finds = 1.5f, digs = 2.2f, returns = 2.2f, stays = 2.9f;
        var (left, apart, count) = _set.IsWide ? (-130f, 195f, 4) : (90f, 150f, 3);
        var crowd = Enumerable.Range(0, count).Select(i => Stand("Show/Villager", left - i * apart, "Look", Near + i % 2 * 50, $"{i}")).ToArray();
        var (pig, from) = (_pig!, _x - 640 * Scale);
        pig.Object.SiblingIndex = crowd.Length + 1;
        _show.Insert(Comes, pig.Object.Rect.TweenAnchoredX(Outside - 200, 0.75f).SetEase(Ease.Linear));
        foreach (var (i, one) in crowd.Index())
        {
            // She runs at an even speed, so the share of the way is the share of the 0.75 seconds.
            // With Scale 1, from -200, Outside -1200 and a villager at -620, a point 180 ahead of
            // her has 240 of 1200 to go, so he flies 0.15 seconds after Comes. Max keeps anybody
            // already within reach from being hit before she starts. If her run were not linear,
            // the times would no longer fit.
            var (place, at) = (one.Object.Rect.AnchoredPosition,
                Comes + 0.75f * MathF.Max(0, from - 180 * Scale - one.Object.Rect.AnchoredPosition.X) / (from - Outside + 200));
            _show.InsertCall(at, () => one.Animation = "Dread");
            Hurl(one, at, flies, place, place, 560 + 60 * (i % 3), i % 2 == 0 ? 1 : -1);
            Hear(at, i % 2 == 0 ? "Hit_Heavy" : "Surprised");
            _show.InsertCall(at + flies, () => one.Animation = "Look");
            Squash(one.Object, at + flies, new(1.2f, 0.75f));
        }
        _set.Shake(_show, meets, 60, 0.6f);
        // What he digs out is enough for all.
        _load.Rect.AnchoredPosition = new(_at, -40);
        Work(finds);
        _show.InsertCall(finds, () =>
        {
            (_load.Object.Active, _load.Transform.LocalScale) = (true, new Vector3(0.2f * _size));
            _set.Throw(Crumbs with { Burst = 26 }, y: 30, x: _at);
        }).Insert(finds, _load.Transform.TweenScale(_size, 0.35f).SetEase(Ease.OutBack)).Insert(finds, _load.Rect.TweenAnchoredY(0, 0.2f));
        Hear(finds, "Harvest");
        Work(digs);
        Hear(digs, "Chop");
        _show.InsertCall(digs, () =>
        {
            _load.Object.Active = false;
            _set.Throw(Crumbs with { Burst = 30 }, y: Size.Y / 2, x: _at);
        });
        _set.Shake(_show, digs, 40, 0.25f);
        foreach (var (i, one) in crowd.Index()) Give(one, digs + 0.03f * i, 0.34f, null, isWorking: false, 0.36f + 0.06f * i, 260 + 110 * i);
        // She has heard something about dinner.
        var seat = left - (count - 1) * apart - 300 * Scale;
        _show.InsertCall(returns, () => pig.Skeleton.FlipX = true)
            .Insert(returns, pig.Object.Rect.TweenAnchoredX(seat, stays - returns).SetEase(Ease.OutSine))
            .InsertCall(stays, () =>
            {
                pig.Animation = "Idle";
                foreach (var one in crowd) (one.Animation, one.Skeleton.FlipX) = ("Point", false);
                _set.Love(seat, 520 * Scale);
            });
        Hear(stays, "Squeal");
    }

    /// <summary>What everybody takes for a hill.</summary>
    void Lie()
    {
        _load.Object.Active = false;
        // Rise puts the hill at the same _x, so it is changed before the actor is placed by it.
        _x = _set.IsWide ? 130 : 60;
        _set.Actor.Rect.AnchoredPosition = new(_x, 0);
        // Pressed to 0.16 of his height so that the hill can cover him; Rise pulls him up from
        // there.
        _set.Actor.Transform.LocalScale = new(_full, 0.16f * _full, 1);
        _set.Act("Idle");
    }

    /// <summary>All go over it on tiptoe but the goat. Then it gets up, and whoever it was asks for silence.</summary>
    void Rise()
    {
        const float leaps = 1.05f, lands = 1.4f, rises = 2.1f, calms = 3f;
        var wide = 1250 * Scale;
        var hill = _set.PutJoint(_set.Front, "Place/Mound", _x, 0);
        var size = wide / (hill.Sprite?.Size.X ?? 1);
        hill.Transform.LocalScale = new Vector3(size);
        var top = wide * 0.27f;
        // It breathes.
        _show.Insert(0, Tweens.Value(0f, 1f, lands,
            way => hill.Transform.LocalScale = new Vector3(1, 1 + 0.05f * MathF.Sin(way * 12), 1) * size));
        Hear(0.1f, "Breath");
        Hear(0.9f, "Breath");
        var crowd = Enumerable.Range(0, _set.IsWide ? 4 : 3)
            .Select(i => Stand("Show/Villager", _x - (520 + i * 200) * Scale, "Tiptoe", Near - 10 + i % 2 * 40, $"{i}")).ToArray();
        foreach (var one in crowd)
        {
            one.Skeleton.FlipX = true;
            // They start at 520 and go 170 nearer, which leaves them at 350, the number from which
            // stands is reckoned below. If one changes, the others must, or they jump when they
            // are hurled.
            _show.Insert(0, one.Object.Rect.TweenAnchoredX(one.Object.Rect.AnchoredPosition.X + 170 * Scale, lands).SetEase(Ease.Linear))
                .InsertCall(lands, () => one.Animation = "Gasp");
        }
        var goat = Enter("Show/Goat", Outside, _x - 700 * Scale, 0.35f, leaps - 0.35f, "Idle", Near - 60);
        Jump(goat.Object, leaps, lands - leaps, new(_x - 700 * Scale, Near - 60), new(_x, top), 420 * Scale);
        Hear(lands, "Stomp");
        _set.Shake(_show, lands, 30, 0.2f);
        // Hill and goat go down to 0.84 in the same 0.08 seconds, so her feet stay on it. The
        // breathing ends at lands because it writes the same scale.
        _show.Insert(lands, hill.Transform.TweenScale(new Vector3(1.06f, 0.84f, 1) * size, 0.08f))
            .Insert(lands + 0.08f, hill.Transform.TweenScale(size, 0.3f).SetEase(Ease.OutElastic))
            .Insert(lands, goat.Object.Rect.TweenAnchoredY(top * 0.84f, 0.08f)).Insert(lands + 0.08f, goat.Object.Rect.TweenAnchoredY(top, 0.2f));
        for (var beat = lands + 0.3f; beat < rises; beat += 0.12f) _set.Shake(_show, beat, 60 * (beat - lands), 0.12f);
        Hear(lands + 0.3f, "Roar");
        _show.InsertCall(lands + 0.35f, () =>
        {
            foreach (var one in crowd) one.Animation = "Dread";
        });
        // All at once.
        _show.InsertCall(rises, () =>
            {
                hill.Object.Active = false;
                _set.Throw(Clods, y: top * 0.6f, x: _x);
                Sound.Play("Stomp");
            })
            .Insert(rises, _set.Actor.Transform.TweenScale(new Vector3(0.9f, 1.12f, 1) * _full, 0.16f).SetEase(Ease.OutQuad))
            .Insert(rises + 0.16f, _set.Actor.Transform.TweenScale(_full, 0.5f).SetEase(Ease.OutElastic));
        _set.Light(_show, rises, Moss, 0.9f, 0.35f);
        _set.Shake(_show, rises, 100, 0.45f);
        _set.Blaze(_show, rises, Moss, 0.35f, 0.3f);
        Hurl(goat, rises, 0.8f, new(_x, top), new(_x - 560 * Scale, Near - 40), 900, 2);
        Hear(rises + 0.1f, "Squeal");
        foreach (var (i, one) in crowd.Index())
        {
            var stands = new Vector2(_x - (350 + i * 200) * Scale, Near - 10 + i % 2 * 40);
            // The last of them is down by 2.79 seconds and the goat by 2.9, both before calms at
            // 3, so nobody naps in the air.
            Hurl(one, rises + 0.03f * i, 0.6f, stands, stands - new Vector2(60, 0) * Scale, 330 + 60 * (i % 2));
        }
        _show.InsertCall(rises + 0.8f, () => goat.Animation = "Dead").InsertCall(calms, () =>
        {
            foreach (var one in crowd) one.Animation = "Nap";
            Sound.Play("Breath");
        });
    }
}
