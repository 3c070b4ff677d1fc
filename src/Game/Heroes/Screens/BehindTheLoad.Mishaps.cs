/*
 * Plays the small scenes that go with what he brings, one method to a scene, picked by number from
 * the Mishaps table. A scene method runs through once and mostly just writes calls and tweens into
 * _show at fixed times; the callbacks run later, as the show reaches them. Scenes share _load, the
 * thing itself, which rests at _at with the scale _size, and the stage _set. Positions read in a
 * method's body are therefore those before the show, while positions read in a callback are those
 * of that moment. Throw, Hold and Give are steps that scenes build on, and the Wonders table uses
 * several of these scenes too.
 */
namespace Brindlemoor.Game;

/// <summary>What goes wrong with what he brings.</summary>
sealed partial class BehindTheLoad
{
    /// <summary>What happens to whom.</summary>
    static readonly IReadOnlyDictionary<int, Action<BehindTheLoad>> Mishaps = new Dictionary<int, Action<BehindTheLoad>>
    {
        [2] = static play => play.Eat(), [3] = static play => play.Carry(), [4] = static play => play.Fall(), [6] = static play => play.Break(),
        [7] = static play => play.Feed(), [8] = static play => play.Count(),
        [10] = static play => play.Overtake(), [12] = static play => play.Sit(), [16] = static play => play.Dig(), [Smith] = static play => play.Strike(),
        [19] = static play => play.Bump(), [26] = static play => play.Stray(),
        [29] = static play => play.Break(), [31] = static play => play.StepBack(), [32] = static play => play.Watch(), [35] = static play => play.Unroll(),
        [37] = static play => play.Snow(), [40] = static play => play.Attract(),
        [Swineherd] = static play => play.Charge(), [46] = static play => play.Sit(), [47] = static play => play.Flatten(),
    };

    /// <summary>The goat eats it from her side, and gets what he throws on top.</summary>
    void Eat()
    {
        // She is there at 0.45 + 0.65 = 1.1, just after her first Attack starts at 1.07 and before
        // the first bite at 1.27. A slower entrance needs later bites.
        var mouth = Brink - 130;
        var goat = Enter("Show/Goat", Outside, mouth, 0.45f, 0.65f);
        // Filled from the right, the picture loses its left side first when FillAmount falls, and
        // that is the side she stands on.
        _load.FillFrom = Edge.Right;
        for (var bite = 1; bite <= 3; bite++)
        {
            // The bites come at 1.27, 1.59 and 1.91 and leave 2/3, 1/3 and nothing. Both values
            // are declared inside the loop, so that each callback keeps its own pair.
            var (at, left) = (0.95f + bite * 0.32f, 1 - bite / 3f);
            _show.InsertCall(at - 0.2f, () => goat.Skeleton.SetAnimation("Attack", false, force: true)).InsertCall(at, () =>
            {
                _load.FillAmount = left;
                // The crumbs fly from the edge just bitten: with 2/3 left that is _at - Size.X /
                // 6, with nothing left it is _at + Size.X / 2.
                _set.Throw(Crumbs, y: Size.Y * 0.4f, x: _at + Size.X * (0.5f - left));
                Sound.Play("Eat");
            }).Insert(at, goat.Object.Rect.TweenAnchoredX(mouth + bite * 25, 0.15f));
        }
        // The order matters: the last bite is at 1.91, she is full at 2, the thrown thing takes
        // off at 2.1 and lands at 2.55, and she turns to it at 3.2.
        const float full = 2f, throws = 2.1f, swallows = 2.45f, turns = 3.2f;
        // The mouthful hangs on the goat and moves with her. Its scale of 0 keeps it unseen until
        // the callback at full sets a size.
        var (width, mouthful) = (Size.X * 0.8f, _set.Put(goat.Object, $"Load/{_set.Hero}", 0, 0, 0));
        // Its left edge is between her teeth.
        (mouthful.FillFrom, mouthful.FillAmount, mouthful.Rect.AnchoredPosition) = (Edge.Left, 0.3f, new Vector2(120, 90) * Scale + new Vector2(width / 2, 0));
        _show.InsertCall(full, () =>
            {
                // The same figure takes on another look, so she stays where she is. Scale, facing
                // and animation are set in the same callback, so that the new look doesn't show
                // without them.
                goat.Load("Show/FullGoat");
                (goat.Skeleton.Scale, goat.Skeleton.FlipX, goat.Animation) = (new Vector2(Goat) * Scale, true, "Idle");
                mouthful.Transform.LocalScale = new Vector3(_size * 0.8f);
                Sound.Play("Squeal");
            })
            .Insert(swallows, mouthful.Transform.TweenScale(0, 0.12f)).InsertCall(turns, () => (goat.Skeleton.FlipX, goat.Animation) = (false, "Eat"));
        Hear(swallows, "Eat");
        // There is enough for all, if she leaves any.
        Throw(throws, new(MathF.Max(mouth - 430 * Scale, 200 * Scale - _set.Side), Near));
    }

    /// <summary>What he is known for in fights comes out of his hands, and stays where it lands.</summary>
    void Throw(float at, Vector2 to)
    {
        const float flies = 0.45f;
        // Without a trick, or without a picture for it, nothing is thrown and the scene goes on
        // without movement, sound or shake.
        if (_set.Trick is not { } trick || Sprites.Find(trick.Picture) is not { } picture) return;
        // The longer side of the picture is brought to 520 * Scale, whatever its own size: one of
        // 260 by 130 gets the scale 2 * Scale. It is put with scale 0 and grows in flight.
        var (thing, large) = (_set.Put(_set.Front, trick.Picture, _x, 0, 0), 520 * Scale / MathF.Max(picture.Size.X, picture.Size.Y));
        Work(at);
        _show.Insert(at, thing.Transform.TweenScale(large, flies).SetEase(Ease.OutBack));
        Jump(thing.Object, at, flies, _set.Hand, to, 320);
        // On landing it is pressed flat for 0.07 and then springs back. The second tween starts
        // where the first ends, so that they don't both pull at the scale.
        _show.Insert(at + flies, thing.Transform.TweenScale(new Vector3(1.15f, 0.8f, 1) * large, 0.07f)).Insert(at + flies + 0.07f, thing.Transform.TweenScale(large, 0.3f).SetEase(Ease.OutBack));
        foreach (var sound in trick.Sound) Hear(at + flies, sound);
        _set.Shake(_show, at + flies, 30, 0.25f);
    }

    /// <summary>The goat runs somebody over. He takes care of both, and has his hands free for it.</summary>
    void Carry()
    {
        _load.Object.Active = false;
        var meet = _set.IsWide ? Brink - 170 : -100;
        var villager = Stand("Show/Villager", meet, "Wave");
        villager.Skeleton.FlipX = false;
        // 0.35 + 0.6 = 0.95 is the moment of the collision. The villager's fall, the blow and the
        // shake below use that same 0.95 and have to move along with it.
        var goat = Enter("Show/Goat", Outside, meet - 330 * Scale, 0.35f, 0.6f, "Dead");
        // Upright his hand is near the picture's edge.
        if (!_set.IsWide) goat.Skeleton.Scale *= 0.62f;
        _show.InsertCall(0.95f, () => villager.Animation = "Nap");
        Hear(0.95f, "Hit_Heavy");
        _set.Shake(_show, 0.95f, 30, 0.3f);
        // Both leave for where he stands, and are with him when one sees him.
        const float lifts = 1.9f, next = 0.5f;
        _show.InsertCall(Comes, () => _set.Actor.Rect.AnchoredPosition = new(_set.Side + 500, 0));
        _set.Reach(_set.Side + 500);
        // The villager is lifted at 1.9 and the goat at 2.4. With a flight of 0.4 both sit by 2.8,
        // just before they are livened up at 2.9. The sign of aside puts them on different sides
        // of their hands.
        foreach (var (one, hand, aside, at) in new[] { (villager, "HandFar", 40f, lifts), (goat, "Hand", -40, lifts + next) })
        {
            Work(at);
            Hear(at, "Breath");
            Hold(one, hand, aside, at);
        }
        _show.InsertCall(2.9f, () => goat.Animation = "Idle").InsertCall(2.9f, () => villager.Animation = "Wave");
    }

    /// <summary>Somebody comes to sit on his hand, likes it there and stays.</summary>
    void Hold(FigureGraphic one, string hand, float aside, float at)
    {
        const float flies = 0.4f;
        // This first value of from is replaced when the flight starts, since whoever is carried
        // may have moved between the building of the scene and then.
        var (from, seat) = (one.Object.Rect.AnchoredPosition, new Vector2(aside, 40));
        // Worked out anew for every step of the flight, because he and his hand may move
        // meanwhile. Bone and seat are in the figure's own measure, so their sum is multiplied by
        // _full to get to the stage's.
        Vector2 Place() => _set.Actor.Rect.AnchoredPosition + (_set.Figure.Skeleton.BoneMatrix(_set.Figure.Skeleton.FindBone(hand)).Translation + seat) * _full;
        _show.InsertCall(at, () =>
            {
                from = one.Object.Rect.AnchoredPosition;
                // Whoever is lifted no longer touches the ground and must not carry a shadow
                // along.
                one.Skeleton.ShowAttachment("Shadow", null);
            })
            .Insert(at, Tweens.Value(0f, 1f, flies, way => one.Object.Rect.AnchoredPosition = Vector2.Lerp(from, Place(), way) + new Vector2(0, 700 * way * (1 - way))).SetEase(Ease.Linear))
            .InsertCall(at + flies, () =>
            {
                // From here on the hand carries them. Under it the figure's own measure holds, so
                // the position is just the seat, and the scale is divided by _full to keep the
                // size they had on stage.
                one.Object.SetParent(_set.Keep(hand), keepWorld: false);
                (one.Object.Rect.AnchoredPosition, one.Skeleton.Scale) = (seat, one.Skeleton.Scale / _full);
            })
            .InsertCall(at + flies + 0.3f, static () => Sound.Play("Heal"));
    }

    /// <summary>One blow, and each tree fells the next, up to where the goat is. What comes of it is firewood.</summary>
    void Fall()
    {
        // The next tree starts after 0.25 although a fall takes 0.34, so it is already tipping
        // when the one before comes to lie.
        const float blow = 1.2f, falls = 0.34f, next = 0.25f, splits = 2.8f, rises = 3.3f;
        var (count, apart) = _set.IsWide ? (3, 330f) : (3, 120f);
        // The last tree stands two gaps to the left of the load: 660 on a wide stage, 240 on a
        // narrow one. The goat's place and the camera's aim are measured from it.
        var last = _at - (count - 1) * apart;
        var goat = Enter("Show/Goat", Outside, last - (_set.IsWide ? 300 : 120), 0.3f, 0.6f, "Eat");
        Work(blow);
        Work(splits);
        Hear(blow, "Chop");
        _set.Shake(_show, blow, 30, 0.15f);
        for (var i = 0; i < count; i++)
        {
            // The first tree is the load itself, the others are copies of it, each 6 % smaller
            // than the one before. They start to fall at 1.3, 1.55 and 1.8.
            var (tree, x, at) = (i == 0 ? _load : _set.Put(_set.Front, $"Load/{_set.Hero}", _at - i * apart, 0, _size * (1 - 0.06f * i)), _at - i * apart, blow + 0.1f + i * next);
            // Whoever falls first lies on top.
            if (i > 0) tree.Object.SiblingIndex = 0;
            // It lies on the snow, not in it.
            _show.Insert(at, tree.Transform.TweenTurn(84, falls).SetEase(Ease.InQuad)).Insert(at, tree.Rect.TweenAnchoredY(0.36f * Size.X, falls)).InsertCall(splits, () => tree.Object.Active = false)
                .InsertCall(at + falls, () =>
                {
                    _set.Throw(RevealSet.Puff, y: 60, x: x - 300 * Scale);
                    Sound.Play(i == count - 1 ? "Stomp" : "Chop");
                });
            _set.Shake(_show, at + falls, 16 + 14 * i, 0.2f);
            // The firewood is put now with scale 0 and grows from splits on, the moment the trees
            // are hidden, so that one seems to turn into the other.
            var wood = _set.Put(_set.Front, "Place/Meal", x - 90 * Scale, -30, 0);
            _show.Insert(splits + i * 0.08f, wood.Transform.TweenScale(_set.IsWide ? 4 : 2.4f, 0.25f).SetEase(Ease.OutBack));
            Hear(splits + i * 0.08f, "Stone");
        }
        // When the last tree lies: 1.2 + 0.1 + 2 * 0.25 + 0.34 = 2.14. The camera's way in ends
        // then, its way out begins, and the goat goes down, so these follow if the times above
        // change.
        var flat = blow + 0.1f + (count - 1) * next + falls;
        // One goes with them until it is too late for the goat.
        _set.Look(_show, Turns + 0.2f, flat - Turns - 0.2f, new(last - 100, 100), 1, 1.5f, Ease.InQuad);
        _set.Look(_show, flat, 0.5f, new(last - 100, 100), 1.5f, 1);
        _show.InsertCall(blow + 0.2f, () => goat.Animation = "Idle").InsertCall(flat, () => goat.Animation = "Dead");
        Hear(flat, "Squeal");
        // Nothing keeps her down for long.
        _show.InsertCall(rises, () => (goat.Animation, goat.Object.SiblingIndex) = ("Idle", _set.Front.Children.Count - 1));
        var place = new Vector2(last - (_set.IsWide ? 300 : 120), Near);
        // From and to are the same place, which makes the jump a hop on the spot.
        Jump(goat.Object, rises, 0.3f, place, place, 130);
        Hear(rises, "Chirp");
    }

    /// <summary>They clap until it is two.</summary>
    void Break()
    {
        const float cracks = 1.9f;
        var crowd = Crowd(4, "Cheer");
        _load.FillFrom = Edge.Left;
        // The second half is a copy with scale 0. Until the crack one sees _load whole; then _load
        // keeps its left half and the copy shows the right one in the same place, so nothing
        // jumps.
        var half = _set.Put(_set.Front, $"Load/{_set.Hero}", _at, 0, 0);
        (half.FillFrom, half.FillAmount) = (Edge.Right, 0.5f);
        Work(cracks);
        _show.InsertCall(cracks, () =>
        {
            _load.FillAmount = 0.5f;
            half.Transform.LocalScale = new Vector3(_size);
            _set.Throw(Crumbs, y: Size.Y / 2, x: _at);
            Sound.Play("Ice");
            foreach (var one in crowd) one.Animation = "Gasp";
        });
        _set.Shake(_show, cracks, 24, 0.2f);
        // Side gives both the turn and the way: _load tips by 62 and goes 130 to the left, the
        // copy does the opposite.
        foreach (var (part, side) in new[] { (_load, 1), (half, -1) })
            _show.Insert(cracks + 0.15f, part.Transform.TweenTurn(side * 62, 0.45f).SetEase(Ease.InQuad))
                .Insert(cracks + 0.15f, part.Rect.TweenAnchored(new(_at - side * 130, 0), 0.45f).SetEase(Ease.InQuad));
        // 0.15 of waiting and 0.45 of falling: the sound comes as the halves touch the ground.
        Hear(cracks + 0.6f, "Clong");
    }

    /// <summary>Everybody gets some of it, but one.</summary>
    void Share(string without)
    {
        // They start with the animation given by without. Give sets those who are served to Cheer,
        // so the last in line, who is skipped, is the one left with it.
        var crowd = Crowd(5, without);
        foreach (var (i, one) in crowd.SkipLast(1).Index())
        {
            // With five in the crowd the load shrinks to 3/4, 1/2, 1/4 and 0 of _size, so it is
            // gone with the last portion. The share is taken from crowd.Length and fits other
            // counts as well.
            Give(one, 1.1f + i * 0.3f, 0.3f);
            // There is less and less of it.
            _show.Insert(1.1f + i * 0.3f, _load.Transform.TweenScale(_size * (1 - (i + 1f) / (crowd.Length - 1)), 0.2f));
        }
    }

    /// <summary>So large a part of what he brings.</summary>
    /// <param name="stands">Where he is by then, if he comes first.</param>
    /// <param name="isWorking">He hands it out himself.</param>
    void Give(FigureGraphic one, float at, float large, Vector2? stands = null, bool isWorking = true, float flies = 0.3f, float high = 130)
    {
        var part = _set.Put(_set.Front, $"Load/{_set.Hero}", _at, Size.Y / 2, 0);
        if (isWorking) Work(at);
        _show.InsertCall(at, () => part.Transform.LocalScale = new Vector3(_size * large)).InsertCall(at + flies, () =>
        {
            one.Animation = "Cheer";
            Sound.Play("Eat");
        });
        // The target is fixed now, while the scene is built. Whoever will have moved by the time
        // at needs stands, or the portion flies to where they were.
        Jump(part.Object, at, flies, new(_at, Size.Y / 2), (stands ?? one.Object.Rect.AnchoredPosition) + new Vector2(0, 300 * Scale), high);
    }

    /// <summary>The goat has time to come back.</summary>
    void Overtake()
    {
        // Just 50 for the whole time between Comes and Leaves: he walks but hardly gets on, which
        // gives the goat time for three passes.
        Walk(Comes, Leaves - Comes, _x, _x - 50);
        _show.InsertCall(Comes, () => _set.Act("Walk"));
        var goat = Enter("Show/Goat", _set.Side + 300, Outside, 0.7f, 0.9f, "Run", -80);
        // The passes are 0.7 to 1.6, 1.7 to 2.6 and 2.65 to 3.55. They must not overlap, as they
        // move the same goat. FlipX follows the sign of the target, so that she looks where she
        // runs.
        foreach (var (at, to) in new[] { (1.7f, _set.Side + 300), (2.65f, Outside) })
            _show.InsertCall(at, () => goat.Skeleton.FlipX = to > 0).Insert(at, goat.Object.Rect.TweenAnchoredX(to, 0.9f));
    }

    /// <summary>He puts it down, and somebody fits in.</summary>
    void Sit()
    {
        const float smaller = 0.62f;
        var at = new Vector2(_at - 60, Near);
        // The load gets smaller as it is put down. The later squash has to end at this smaller
        // size too, not at _size.
        _show.Insert(1f, _load.Rect.TweenAnchored(at, 0.25f).SetEase(Ease.OutBounce)).Insert(1f, _load.Transform.TweenScale(_size * smaller, 0.25f));
        Hear(1.2f, "Clong");
        var goat = Enter("Show/Goat", Outside, at.X - 260, 0.7f, 0.75f);
        // Drawn beneath the load, she disappears behind its front as she drops in.
        goat.Object.SiblingIndex = 0;
        Jump(goat.Object, 1.6f, 0.4f, new(at.X - 260, Near), new(at.X, Size.Y * smaller * 0.3f), 260);
        // The jump lasts from 1.6 to 2, so the load gives way exactly as she lands, and has its
        // shape back at 2.38.
        _show.Insert(2f, _load.Transform.TweenScale(new Vector3(1.12f, 0.85f, 1) * _size * smaller, 0.08f)).Insert(2.08f, _load.Transform.TweenScale(_size * smaller, 0.3f).SetEase(Ease.OutBack));
        Hear(2f, "Squeal");
        _set.Shake(_show, 2f, 24, 0.2f);
    }

    /// <summary>Somebody who digs himself tells him the way.</summary>
    void Dig()
    {
        foreach (var (i, (x, at)) in new[] { (Brink - 130, 1f), (Brink - 400, 1.75f), (_x + 330, 2.5f) }.Index())
        {
            var mole = _set.PutJoint(_set.Front, i == 2 ? "Place/Mole_Gasp" : "Place/Mole", x, -260, 0);
            // Put after the mole and so drawn over it: the mole comes up from -260 behind its
            // heap.
            var heap = _set.PutJoint(_set.Front, "Place/Heap", x, -20, 0);
            _show.Insert(at, heap.Transform.TweenScale(0.75f * Mole, 0.2f).SetEase(Ease.OutBack)).InsertCall(at + 0.1f, () => mole.Transform.LocalScale = new Vector3(0.75f * Mole))
                .Insert(at + 0.1f, mole.Rect.TweenAnchoredY(0, 0.2f).SetEase(Ease.OutBack)).InsertCall(at + 0.1f, static () => Sound.Play("Chirp"));
            // The first two are gone again at about the time the next heap rises: 1 + 0.65 + 0.12
            // = 1.77 against 1.75. The third, on his other side, stays.
            if (i < 2) _show.Insert(at + 0.65f, mole.Transform.TweenScaleY(0, 0.12f));
            // He turns to whichever mole is up; a positive scale has him look left, a negative one
            // right.
            _show.InsertCall(at + 0.2f, () => _set.Actor.Transform.LocalScale = new(x < _x ? _full : -_full, _full, 1));
        }
    }

    /// <summary>He is not yet content with where they stand.</summary>
    void StepBack()
    {
        const float edge = 190, pace = 0.7f;
        var steps = Enumerable.Range(0, 3).Select(i => 1.15f + i * pace).ToArray();
        var crowd = Crowd(3, "Look");
        // Three steps must not push the last of them past the left edge. With Side 960, Scale 1
        // and the last at -500 there is room for 960 - 190 - 500 = 270, so a step is 90 instead of
        // 170.
        var step = MathF.Min(170, (_set.Side - edge * Scale + crowd[^1].Object.Rect.AnchoredPosition.X) / steps.Length);
        foreach (var (i, one) in crowd.Index())
        {
            // The place before the first step. The targets are counted from it, x - step, x - 2 *
            // step and x - 3 * step, so no step depends on where the last one ended.
            var x = one.Object.Rect.AnchoredPosition.X;
            foreach (var (times, at) in steps.Index())
                _show.InsertCall(at, () => one.Animation = "Gasp")
                    .Insert(at + 0.04f * i, one.Object.Rect.TweenAnchoredX(x - (times + 1) * step, 0.25f).SetEase(Ease.OutQuad))
                    .InsertCall(at + 0.4f, () => one.Animation = "Look");
        }
        foreach (var at in steps)
        {
            Work(at);
            _show.Insert(at, _load.Transform.TweenScale(new Vector3(1.16f, 0.8f, 1) * _size, 0.06f)).Insert(at + 0.06f, _load.Transform.TweenScale(_size, 0.25f));
            Hear(at, "Footstep");
        }
    }

    /// <summary>The goat finds out what shape it is.</summary>
    void Bump()
    {
        var edge = Brink - 150;
        var goat = Enter("Show/Goat", Outside, edge, 0.55f, 0.6f, "Hit");
        // Thrown back at 1.15, she is up at 1.5, runs again at 1.75 and is at the edge at 2.15,
        // exactly for the second blow. After that one she stays down.
        foreach (var (at, lies) in new[] { (1.15f, false), (2.15f, true) })
        {
            Hear(at, "Clong");
            _set.Shake(_show, at, 36, 0.25f);
            Jump(goat.Object, at, 0.35f, new(edge, Near), new(edge - 230, Near), 60);
            _show.InsertCall(at + 0.35f, () => goat.Animation = lies ? "Dead" : "Run");
            if (!lies) _show.Insert(at + 0.6f, goat.Object.Rect.TweenAnchoredX(edge, 0.4f).SetEase(Ease.InQuad));
        }
    }

    /// <summary>Past them, and past them once more.</summary>
    void Stray()
    {
        var crowd = Crowd(2, "Wave");
        foreach (var one in crowd) one.Object.SiblingIndex = 0;
        // The walking pose is set a moment after Comes and the walk a moment after that, which
        // keeps them behind what happens at Comes itself.
        _show.InsertCall(Comes + 0.01f, () => _set.Act("Walk"));
        Walk(Comes + 0.02f, 0.9f, _x, Outside - 100);
        _show.InsertCall(1.8f, () =>
        {
            _set.Actor.Transform.LocalScale = new(-_full, _full, 1);
            foreach (var one in crowd) one.Animation = "Shrug";
        });
        // The way out has to be over by now, since both walks move him. He has been turned round
        // shortly before, at 1.8.
        Walk(1.85f, 1.5f, Outside - 100, _set.Side * 0.6f);
    }

    /// <summary>All look up, for a cloud.</summary>
    void Watch()
    {
        foreach (var one in Crowd(4, "Point")) _show.InsertCall(2.5f, () => one.Animation = "Shrug");
        var cloud = _set.Put(_set.Behind, "Place/ShipCloud", _set.Side * 0.6f, 860, 2.4f);
        _show.Insert(0.6f, cloud.Rect.TweenAnchoredX(-_set.Side * 0.35f, 2.8f).SetEase(Ease.Linear));
        Hear(1.1f, "Surprised");
    }

    /// <summary>The goat has the other end of it.</summary>
    void Unroll()
    {
        const float runs = 1.45f, ends = 3.1f;
        var near = Brink - 140;
        // With the pivot on its right edge the thread stays fixed at _at and grows to the left. It
        // has no size until the goat runs.
        var thread = _set.Put(_set.Front, "Kit/White", _at, 120);
        (thread.Color, thread.Rect.Pivot, thread.Rect.SizeDelta) = (Wool, new(1, 0.5f), Vector2.Zero);
        var goat = Enter("Show/Goat", Outside, near, 0.55f, 0.6f, "Eat");
        _show.InsertCall(runs, () => (goat.Animation, goat.Skeleton.FlipX) = ("Run", false))
            .Insert(runs, Tweens.Value(near, Outside, ends - runs, x =>
            {
                goat.Object.Rect.AnchoredPosition = new(x, Near);
                // The thread reaches from _at to 100 short of her position: with _at 300 and x
                // -500 it is 700 long. The load shrinks over the same time and with the same
                // easing, so it seems to unwind.
                thread.Rect.SizeDelta = new(_at - x - 100, 14);
            }).SetEase(Ease.InQuad))
            .Insert(runs, Tweens.Value(1f, 0.2f, ends - runs, left => _load.Transform.LocalScale = new Vector3(_size * left)).SetEase(Ease.InQuad));
        Hear(runs, "Squeal");
        Hear(runs + 0.2f, "Sew");
    }

    /// <summary>He is the only one who has brought something against it.</summary>
    void Snow()
    {
        var crowd = Crowd(4, "Look");
        _show.Insert(1.15f, _load.Rect.TweenAnchored(new(_x, High * _full), 0.25f).SetEase(Ease.OutQuad)).Insert(1.15f, _load.Transform.TweenScale(_size * 1.25f, 0.25f));
        _show.InsertCall(1.2f, () =>
        {
            _set.Throw(Flakes, isLasting: true, y: _set.Top, x: Brink - 300);
            foreach (var one in crowd) one.Animation = "Shiver";
            Sound.Play("Storm");
        });
        // She arrives at _at at 2.4, beneath the load he has been holding up since 1.4, and she
        // comes just where the stage is wide.
        if (_set.IsWide) Enter("Show/Goat", Outside, _at, 1.6f, 0.8f, y: -90);
    }

    /// <summary>Whatever is of iron comes along, and who holds on to it.</summary>
    void Attract()
    {
        foreach (var (i, thing) in new[] { "Load/18", "Load/6", "Load/16" }.Index())
        {
            var at = 1.05f + i * 0.35f;
            var flies = _set.Put(_set.Front, thing, Outside, 200 + 150 * i, 1.9f);
            // The landing heights 60, 190 and 320 lie 130 apart, so the three things hang above
            // each other instead of on one spot.
            Jump(flies.Object, at, 0.4f, new(Outside, 200 + 150 * i), new(Brink, 60 + i * 130), 60);
            Hear(at + 0.4f, "Clong");
        }
        var goat = Stand("Show/Goat", Brink - 420, "Idle");
        // The last thing hits at 2.15, while she is already being pulled, and the slow start of
        // the easing makes her look unwilling.
        _show.InsertCall(2f, () => (goat.Animation, goat.Skeleton.FlipX) = ("Run", false)).Insert(2f, goat.Object.Rect.TweenAnchoredX(Brink - 90, 0.9f).SetEase(Ease.InQuad));
        Hear(2f, "Squeal");
    }

    /// <summary>The goat lands on it.</summary>
    void Flatten()
    {
        const float lands = 1.75f, flat = 0.32f;
        var goat = Enter("Show/Goat", Outside, Brink - 170, 0.6f, 0.7f);
        Jump(goat.Object, 1.3f, lands - 1.3f, new(Brink - 170, Near), new(_at, Size.Y), 240);
        // The goat sinks in the same 0.12 as the load, down to a little below its new top: with
        // Size.Y 500 she goes from 500 to 500 * 0.32 - 40 = 120.
        _show.Insert(lands, _load.Transform.TweenScale(new Vector3(1.25f, flat, 1) * _size, 0.12f)).Insert(lands, _load.Rect.TweenAnchoredY(-10, 0.12f))
            .Insert(lands, goat.Object.Rect.TweenAnchoredY(Size.Y * flat - 40, 0.12f));
        Hear(lands, "Stomp");
        _show.InsertCall(lands, () => _set.Throw(RevealSet.Puff, y: 60, x: _at));
        _set.Shake(_show, lands, 50, 0.35f);
    }
}
