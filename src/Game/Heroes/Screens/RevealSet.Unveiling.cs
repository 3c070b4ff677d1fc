namespace Brindlemoor.Game;

/// <summary>The light comes, and from among all who waited for him one goes on to his poster.</summary>
partial class RevealSet
{
    /// <summary>The light has come, and there he is.</summary>
    internal void Unveil()
    {
        IsSecret = false;
        (Figure.Color, _kept.Active) = (Color.White, true);
        // Nobody is met with his eyes shut.
        Wake();
        Shade(Grade.Dark, 0);
        Draw(Grade.Light);
    }

    /// <summary>So long all are glad of him, and so long it takes from there to his poster.</summary>
    const float Joy = 0.48f;
    internal const float Nears = 0.4f;

    /// <summary>What hides him comes down among those who were there. As soon as it gives way one goes past them to him, until he is alone in his own place. Answers when.</summary>
    /// <param name="seen">When the light comes. Some stand in it already.</param>
    internal float StepAside(Sequence show, float at, float seen, Vector2 spot = default, float? backdrop = null)
    {
        var isCovered = seen > at;
        // All of it is inside the window.
        var (free, aside) = (MathF.Max(0, Side - Room.Size.X / 2 / Alone.Scale), (Room.At.X - First.At.X) / Alone.Scale);
        _spot = spot with { X = Math.Clamp(spot.X, -free - aside, free - aside) };
        show.InsertCall(at, () =>
        {
            foreach (var cloud in new[] { _motes, _burst, _far }) cloud.Stop();
            _sleeve.IsOut = false;
            (IsArmed, Pace, _kept.Active) = (true, 1, !isCovered);
            Wake();
            Bare();
            if (isCovered) Center(spot, First.Scale / Alone.Scale);
            else Center(Actor.Rect.AnchoredPosition, Actor.Transform.LocalScale.Y);
            (_glow.Rect.AnchoredPosition, _glow.Color) = (new(0, Chin), Color.Clear);
        });
        var nears = seen;
        if (isCovered)
        {
            Amaze(show, at, seen);
            Cover(show, at, seen);
            show.InsertCall(at, static () => Sound.Play("Hero_Secret"))
                .InsertCall(seen, () =>
                {
                    _place.Color = Color.White;
                    Shine();
                    Act("Cheer");
                    Throw(Hot.Contains(Hero) ? Chips with { Area = new(420, 20) } : Dust, y: 10);
                    Sound.Play("Hero_Lands");
                });
            Blaze(show, seen, Color.White, 0.7f, 0.16f);
            Shake(show, seen, 70, 0.4f);
            Punch(show, seen, First, Grade.Rank > 2 ? [(20, 0.2f), (Chin, 1), (Chin, 1.6f)] : [(20, 0.2f), (Chin, 1)]);
            nears += Joy;
        }
        ComeNearer(show, nears, backdrop);
        var named = nears + Nears;
        show.InsertCall(named, () =>
        {
            foreach (var cloud in new[] { _motes, _far })
            {
                cloud.Clear();
                cloud.Transform.LocalScale = Vector3.One;
            }
            Rays.Transform.LocalScale = Vector3.One;
            (Behind.Active, Beside.Active, Front.Active) = (backdrop != null, false, false);
            Aim();
            Shine();
            Surround();
            // The seldomer one meets his kind, the more light goes out from him, and doesn't end.
            var glory = Grade.Rank - 1;
            if (glory > 0) Throw(Glory with { Rate = 16 * glory, Colors = new((0, Color.Clear), (0.2f, Grade.Light), (0.7f, Grade.Spark), (1, Color.Clear)) }, isLasting: true, 300);
            Sound.Play(glory > 0 ? "Hero_" + Grade.Name : "Hero_New");
        });
        Shake(show, named + Stops, 40, 0.3f);
        return named;
    }

    /// <summary>All that is in the picture is measured from his feet from now on, and looks as before.</summary>
    void Center(Vector2 feet, float size)
    {
        foreach (var thing in new[] { Land.Object, _place.Object, Rays.Object, Behind, Beside, Front, _motes.Object, _far.Object })
            (thing.Rect.AnchoredPosition, thing.Transform.LocalScale) = ((thing.Rect.AnchoredPosition - feet) / size, thing.Transform.LocalScale / size);
        (_camera.Rect.AnchoredPosition, _camera.Transform.LocalScale) = (_camera.Rect.AnchoredPosition + feet * _camera.Transform.LocalScale.Y, _camera.Transform.LocalScale * size);
        (Actor.Rect.AnchoredPosition, Actor.Transform.LocalAngle, Actor.Transform.LocalScale) = (Vector2.Zero, 0, Vector3.One);
    }

    /// <summary>He is what one looks at.</summary>
    void Shine()
    {
        Unveil();
        (Rays.Color, _glow.Color) = (Grade.Spark.WithAlpha(0.3f * (Grade.Rank - 1)), Grade.Light.WithAlpha(0.3f));
        Rays.Rect.AnchoredPosition = new(0, Chin);
    }

    /// <summary>Past all who are around him, without a cut. The farther away something is, the less it moves, so one never sees an edge.</summary>
    /// <param name="backdrop">How large what was behind him stays there, if it does.</param>
    void ComeNearer(Sequence show, float at, float? backdrop)
    {
        const float further = 0.9f, below = 1100, farther = 0.12f;
        var (from, land, place, isNew, wide) = (default(View), default(View), default(View), false, Vector2.Zero);
        var layers = new[] { Beside, Front, Behind };
        var places = new View[layers.Length];
        static View Of(SceneObject thing) => new(thing.Rect.AnchoredPosition, thing.Transform.LocalScale.Y);
        static void Put(SceneObject thing, View view) => (thing.Rect.AnchoredPosition, thing.Transform.LocalScale) = (view.At, new Vector3(view.Scale));
        show.InsertCall(at, () =>
            {
                (from, places) = (Of(_camera), [.. layers.Select(Of)]);
                // What only lay about stays behind, and whoever would stand before the backdrop.
                foreach (var thing in layers[..2].SelectMany(static layer => layer.Children).Where(static thing => thing.Get<FigureGraphic>() is null))
                    thing.Transform.TweenScale(0, 0.12f).SetRealTime();
                if (backdrop != null) Flee();
                isNew = _place.Color.A == 0;
                if (isNew) (_place.Sprite, _place.Rect.SizeDelta) = (Sprites.Find(Place), PosterSize);
                (land, place, wide) = (from.Show(Of(Land.Object)), isNew ? Told.Show(Poster) : from.Show(Of(_place.Object)), _place.Rect.SizeDelta);
                _place.Effect = Effect.None with { Flash = Grade.Haze, FlashAmount = Far };
            })
            .Insert(at, Tweens.Value(0f, 1f, Nears, way =>
            {
                var now = View.Lerp(from, Told, way);
                Put(_camera, now);
                Put(Land.Object, now.Hide(new(land.At * (1 + farther * way), land.Scale * (1 + farther * way))));
                Put(_place.Object, now.Hide(View.Lerp(place, Told.Show(Poster), way)));
                _place.Rect.SizeDelta = Vector2.Lerp(wide, PosterSize, way);
                if (isNew) _place.Color = Color.White.WithAlpha(way);
                foreach (var (i, layer) in layers.Index())
                    Put(layer, layer == Behind && backdrop is { } stays ? View.Lerp(places[i], new(new((_feat.X + _feat.Width / 2) * Size, 0), stays / Told.Scale), way)
                        : new(places[i].At * (1 + further * way) - new Vector2(0, below * way * way), places[i].Scale * (1 + further * way)));
            }).SetEase(Ease.InOutCubic));
    }

    /// <summary>Whoever was there makes room for what comes down, stares at it, and then is glad.</summary>
    void Amaze(Sequence show, float at, float seen)
    {
        const float aside = 90, leaps = 0.22f;
        var crowd = new List<FigureGraphic>();
        show.InsertCall(at, () =>
            {
                crowd.Clear();
                var half = Room.Size.X / 2 / Alone.Scale;
                var taken = new Dictionary<int, float> { [-1] = half + aside, [1] = half + aside };
                foreach (var thing in new[] { Behind, Beside, Front }.SelectMany(static layer => layer.Children).OrderBy(thing => MathF.Abs(thing.Rect.AnchoredPosition.X - _spot.X)).ToArray())
                {
                    var from = thing.Rect.AnchoredPosition;
                    var away = from.X - _spot.X;
                    if (thing.Get<FigureGraphic>() is not { } one)
                    {
                        // It stands on it.
                        if (MathF.Abs(away) < half) Tweens.Wait(Falls).OnComplete(() => thing.Active = false).SetRealTime();
                        continue;
                    }
                    if (!thing.Active || MathF.Abs(from.X) > Side + 100) continue;
                    var (side, wide) = (away < 0 ? -1 : 1, one.Skeleton.Area.Width * thing.Transform.LocalScale.Y / 2);
                    // Nobody hides anybody, as long as there is room.
                    var far = MathF.Max(MathF.Abs(away), taken[side] + wide * 0.7f);
                    taken[side] = far + wide * 0.5f;
                    var room = Side - side * _spot.X;
                    // Nor him, if there is none.
                    if (far > room) thing.SetParent(Behind, keepWorld: false);
                    var to = _spot.X + side * MathF.Min(far, room);
                    (one.Skeleton.TimeScale, one.Skeleton.FlipX, thing.Transform.LocalAngle) = (1, side < 0, 0);
                    one.Animation = one.Skeleton.Rig.HasAnimation("Gasp") ? "Gasp" : "Idle";
                    thing.Rect.TweenAnchored(new(to, MathF.Min(from.Y, 60)), leaps).SetEase(Ease.OutQuad).SetRealTime();
                    crowd.Add(one);
                }
            })
            .InsertCall(seen, () =>
            {
                foreach (var one in crowd) one.Animation = one.Skeleton.Rig.HasAnimation("Cheer") ? "Cheer" : "Idle";
            });
    }

    /// <summary>With one blow he is there: as long as it lasts he gathers himself, and then he takes this pose.</summary>
    internal void Flourish(Sequence show, float at, string pose)
    {
        if (!Figure.Skeleton.Rig.HasAnimation("Flourish")) return;
        show.InsertCall(at - Winds, () => Do("Flourish", pose)).InsertCall(at, () => Pace = 0).InsertCall(at + Stops, () => Pace = 1);
    }

    /// <summary>His name stands there, and he does what he does whenever he is pleased with himself.</summary>
    internal void Savour(Sequence show, float at)
    {
        const float blows = 0.3f, beams = 0.56f;
        if (!Figure.Skeleton.Rig.HasAnimation("Habit")) return;
        show.InsertCall(at, () => Do("Habit", Feat)).InsertCall(at + blows, () =>
            {
                if (Hot.Contains(Hero)) Throw(Whiff, y: Hand.Y + 260, x: Hand.X);
                Hear("Breath");
            })
            .InsertCall(at + beams, () =>
            {
                Feel("Glad");
                ThrowFar(Glint, Chin + 200);
                Hear("Star");
            });
    }

    /// <summary>One is thrown nearer to him, and what he does goes out over the snow and through the air.</summary>
    void Punch(Sequence show, float at, View view, (float Y, float Flat)[] rings)
    {
        const float near = 1.08f, leaves = 0.35f, spreads = 0.45f;
        void Come(float nearer) => Approach(view, new(0, Figure.Skeleton.Height * Size), nearer);
        show.Insert(at, Tweens.Value(near, near - 0.03f, Stops, Come)).Insert(at + Stops, Tweens.Value(near - 0.03f, 1f, leaves, Come).SetEase(Ease.OutBack))
            .InsertCall(at, () =>
            {
                foreach (var (y, flat) in rings)
                {
                    var ring = Put(_around, "Place/Shock", 0, y);
                    (ring.Rect.Pivot, ring.Color, ring.Transform.LocalScale) = (new(0.5f), Grade.Light, new Vector3(0.4f, 0.4f * flat, 1));
                    Tweens.Sequence(ring).Insert(0, ring.Transform.TweenScale(new Vector3(4, 4 * flat, 1), spreads).SetEase(Ease.OutQuad))
                        .Insert(spreads * 0.4f, ring.TweenAlpha(0, spreads * 0.6f)).SetRealTime();
                }
            });
    }

    /// <summary>How much of his place is lost in the light behind him as soon as he is seen.</summary>
    const float Far = 0.07f;

    static readonly Emitter Glint = new()
    {
        Pictures = ["Effect/Star"], Burst = 12, Life = new(0.4f, 0.8f), Area = new(520, 420), Direction = new(0, 360), Speed = new(200, 700), Size = new(50, 120), Spin = new(-90, 90), Most = 20,
        Colors = new((0, Color.White), (0.6f, Color.White), (1, Color.Clear)),
    };

    static readonly Emitter Dust = new()
    {
        Pictures = ["Effect/Snow", "Place/Clump"], Burst = 46, Life = new(0.4f, 0.9f), Area = new(420, 20), Direction = new(2, 178), Speed = new(300, 1300), Pull = new(0, -3000),
        Size = new(26, 100), Growth = 0.6f, Spin = new(-200, 200), Colors = new((0, Color.White), (0.6f, Color.White), (1, Color.Clear)), Most = 60,
    };

    static readonly Emitter Glory = new()
    {
        Pictures = ["Effect/Star", "Effect/Glow"], Rate = 16, Life = new(1.6f, 2.8f), Area = new(1800, 700), Direction = new(80, 100), Speed = new(90, 260), Sway = 26,
        Size = new(16, 46), Spin = new(-90, 90), Most = 100,
    };
}
