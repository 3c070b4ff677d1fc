using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>How one guesses who comes. Each way suits somebody.</summary>
enum Riddle
{
    /// <summary>A door opens, and there he stands before the light.</summary>
    Door,
    /// <summary>First one only sees what he has in his hand.</summary>
    Held,
    /// <summary>Head first, from behind the edge, to see whether anybody sees him.</summary>
    Leans,
    /// <summary>He comes nearer, and the ground trembles.</summary>
    Steps,
    /// <summary>A shadow on the snow, and it grows.</summary>
    Falls,
    /// <summary>He leaps in from where he was, and lands here.</summary>
    Leaps,
    /// <summary>Lights that are gone before one has seen enough.</summary>
    Flashes,
    /// <summary>It is served.</summary>
    Lid,
    /// <summary>Antlers, and no deer.</summary>
    Peeps,
    /// <summary>Dark, but for the sparks of each blow.</summary>
    Sparks,
    /// <summary>Somebody else decides how fast he comes, and how far.</summary>
    Skids,
    /// <summary>So large, and no sound.</summary>
    Sneaks,
}

/// <summary>One looks at a part of it before one sees all.</summary>
partial class RevealSet
{
    /// <summary>Those whom everybody meets early differ from each other, whatever they do in fights.</summary>
    static readonly IReadOnlyDictionary<int, Riddle> Asked = new Dictionary<int, Riddle>
    {
        [0] = Riddle.Door, [2] = Riddle.Leans, [3] = Riddle.Steps, [4] = Riddle.Falls, [7] = Riddle.Lid, [8] = Riddle.Peeps, [9] = Riddle.Flashes, [18] = Riddle.Sparks, [34] = Riddle.Flashes, [39] = Riddle.Sneaks, [OutOfTheWhale.Sailor] = Riddle.Leaps, [44] = Riddle.Skids,
        // a smith, a miner with his candle, a bucket, a mole, an ear that is too long, a thief, and who whispers
        [20] = Riddle.Sparks, [16] = Riddle.Sparks, [21] = Riddle.Lid, [41] = Riddle.Peeps, [46] = Riddle.Peeps, [45] = Riddle.Sneaks, [14] = Riddle.Sneaks, [107] = Riddle.Lid,
    };

    /// <summary>What he is in fights.</summary>
    internal HeroBattleRole Role { get; set; } = HeroBattleRole.None;

    Riddle Way => Asked.TryGetValue(Hero, out var own) ? own : Role switch
    {
        HeroBattleRole.Tank => Hero % 2 == 0 ? Riddle.Falls : Riddle.Steps,
        HeroBattleRole.Support => Hero % 2 == 0 ? Riddle.Door : Riddle.Held,
        HeroBattleRole.Damage => Hero % 2 == 0 ? Riddle.Flashes : Riddle.Leans,
        _ => Riddle.Door,
    };

    void Ask(Sequence show, float at, float ends)
    {
        var seconds = ends - at;
        switch (Way)
        {
            case Riddle.Door: OpenDoor(show, at, seconds); break;
            case Riddle.Held: Show(show, at, seconds); break;
            case Riddle.Leans: Lean(show, at, seconds); break;
            case Riddle.Steps: Come(show, at, seconds); break;
            case Riddle.Leaps: Leap(show, at, seconds); break;
            case Riddle.Falls: Fall(show, at, seconds); break;
            case Riddle.Lid: Serve(show, at, seconds); break;
            case Riddle.Peeps: Peep(show, at, seconds); break;
            case Riddle.Sparks: Hammer(show, at, seconds); break;
            case Riddle.Skids: Skid(show, at, seconds); break;
            case Riddle.Sneaks: Sneak(show, at, seconds); break;
            default: Flicker(show, at, seconds); break;
        }
    }

    /// <summary>It is held up into the picture from below, once more, and he comes after it.</summary>
    void Show(Sequence show, float at, float seconds)
    {
        var (hidden, held) = (-Figure.Skeleton.Height * Size * 1.3f, -HandAt.Y - 120);
        show.InsertCall(at, () => Actor.Rect.AnchoredPosition = new(0, hidden))
            .Insert(at + 0.05f, Actor.Rect.TweenAnchoredY(held, 0.3f * seconds).SetEase(Ease.OutBack))
            .Insert(at + 0.42f * seconds, Actor.Transform.TweenTurn(6, 0.1f)).Insert(at + 0.52f * seconds, Actor.Transform.TweenTurn(-6, 0.1f)).Insert(at + 0.62f * seconds, Actor.Transform.TweenTurn(0, 0.08f))
            .Insert(at + 0.7f * seconds, Actor.Rect.TweenAnchoredY(0, 0.3f * seconds).SetEase(Ease.OutBack))
            .InsertCall(at + 0.05f, () => Hear("Chirp")).InsertCall(at + 0.7f * seconds, () => Hear("Spin"));
    }

    void Lean(Sequence show, float at, float seconds)
    {
        // As far as his nose, and further with each look.
        var edge = (-Screen.Window.Width / 2 - Told.At.X) / Told.Scale;
        var (hidden, looks) = (new Vector2(edge - 900, 0), new Vector2(edge + 90, 0));
        show.InsertCall(at, () => (Actor.Rect.AnchoredPosition, Actor.Transform.LocalAngle) = (hidden, -24))
            .Insert(at + 0.05f, Actor.Rect.TweenAnchored(looks, 0.22f * seconds).SetEase(Ease.OutBack))
            .Insert(at + 0.4f * seconds, Actor.Rect.TweenAnchored(hidden, 0.12f * seconds).SetEase(Ease.InQuad))
            .InsertCall(at + 0.05f, () => Hear("Chirp")).InsertCall(at + 0.6f * seconds, () => Hear("Miss"))
            .Insert(at + 0.6f * seconds, Actor.Transform.TweenTurn(0, 0.3f * seconds))
            .Insert(at + 0.6f * seconds, Tweens.Value(0f, 1f, 0.4f * seconds, way => Actor.Rect.AnchoredPosition = hidden * (1 - way) + new Vector2(0, 500 * way * (1 - way))).SetEase(Ease.OutQuad));
    }

    Vector2 HandAt => Figure.Skeleton.BoneMatrix(Figure.Skeleton.FindBone("Hand")).Translation;

    /// <summary>So many times as near to a spot, which stays where it is in the window.</summary>
    void Approach(View all, Vector2 spot, float near) =>
        (_camera.Rect.AnchoredPosition, _camera.Transform.LocalScale) = (all.At - spot * (all.Scale * (near - 1)), new Vector3(all.Scale * near));

    /// <summary>One comes nearer to a spot of what happens before he is named, or leaves it.</summary>
    internal void Look(Sequence show, float at, float seconds, Vector2 spot, float from, float to, Ease ease = Ease.InOutCubic) =>
        show.Insert(at, Tweens.Value(from, to, seconds, near => Approach(Alone, spot, near)).SetEase(ease));

    /// <summary>He pushes it open and steps in, over all who lie there.</summary>
    void OpenDoor(Sequence show, float at, float seconds)
    {
        const float size = 5.2f, wide = 124 * size, high = 196 * size, far = 0.62f, deep = 150, pushes = 0.4f;
        var (enters, steps) = (at + pushes * seconds, 2);
        var pace = (at + seconds - enters) / steps;
        show.InsertCall(at, () =>
        {
            (_place.Color, Rays.Color, _glow.Color) = (Unlit, Color.Clear, Color.Clear);
            var light = PutLight(_around, 0, high / 2, 2600, Color.Clear);
            PutJoint(_around, "Place/Doorway", scale: size);
            var door = Put(_around, "Kit/White", -wide / 2);
            (door.Color, door.Rect.Pivot, door.Rect.SizeDelta, door.Transform.LocalScale) = (Lamplight, Vector2.Zero, new(wide, high), new(0, 1, 1));
            Tweens.Sequence(door).Insert(0.1f, door.Transform.TweenScaleX(1, seconds * pushes).SetEase(Ease.OutQuad)).Insert(0.1f, light.TweenColor(Lamplight.WithAlpha(0.7f), seconds * pushes)).SetRealTime();
            for (var i = 0; i < 3; i++)
            {
                var one = new FigureGraphic("Show/Villager") { TakesTaps = false, IsRealTime = true, Skin = $"{i + 3}", Animation = "Nap" };
                one.Skeleton.Scale = new Vector2(2.5f);
                _around.Children.Add(Point("Sleeper").With(one).At(Align.MiddleCenter, 300 * (i - 1) + 60, i % 2 * -40 - 20));
            }
            (Actor.Rect.AnchoredPosition, Actor.Transform.LocalScale) = (new(wide / 4, deep), new Vector3(far));
            Act("Brace");
            Hear("Chest_Open");
        }).InsertCall(enters, () => Act("Run"));
        for (var i = 0; i < steps; i++)
        {
            var (from, begins) = ((float)i / steps, enters + i * pace);
            show.Insert(begins, Tweens.Value(0f, 1f, pace * 0.9f, step =>
                {
                    var way = from + step / steps;
                    Actor.Rect.AnchoredPosition = new(wide / 4 * (1 - way), deep * (1 - way) + 420 * step * (1 - step));
                    Actor.Transform.LocalScale = new Vector3(float.Lerp(far, 1, way));
                }).SetEase(Ease.Linear))
                .InsertCall(begins + pace * 0.9f, () => Hear("Footstep"));
        }
        show.InsertCall(at + seconds - 0.05f, () => Act(Feat));
    }

    void Leap(Sequence show, float at, float seconds)
    {
        const float flies = 0.45f, high = 500;
        var from = new Vector2(Side + 500, 900);
        show.Insert(at, Tweens.Value(0f, 1f, flies, way =>
            {
                Actor.Rect.AnchoredPosition = Vector2.Lerp(from, Vector2.Zero, way) + new Vector2(0, high * 4 * way * (1 - way));
                Actor.Transform.LocalAngle = 24 * (1 - way);
            }).SetEase(Ease.Linear))
            .InsertCall(at + flies, () =>
            {
                ThrowFar(Dust, 10);
                Hear("Stomp");
            })
            .Insert(at + flies, Actor.Transform.TweenScale(new Vector3(1.14f, 0.82f, 1), 0.08f)).Insert(at + flies + 0.08f, Actor.Transform.TweenScale(1, MathF.Min(0.5f, seconds - flies - 0.1f)).SetEase(Ease.OutElastic));
        Shake(show, at + flies, 50, 0.3f);
    }

    void Come(Sequence show, float at, float seconds)
    {
        const int steps = 4;
        var pace = seconds / steps;
        for (var i = 0; i < steps; i++)
        {
            var (size, begins) = (float.Lerp(0.34f, 1, (i + 1f) / steps), at + i * pace);
            if (i == 0) show.InsertCall(at, () => (Actor.Transform.LocalScale, Actor.Rect.AnchoredPosition) = (new Vector3(0.34f), new(0, 190)));
            show.Insert(begins, Actor.Transform.TweenScale(size, pace * 0.6f).SetEase(Ease.OutBack)).Insert(begins, Actor.Rect.TweenAnchoredY(190 * (1 - (i + 1f) / steps), pace * 0.6f))
                .InsertCall(begins + pace * 0.3f, () => Hear("Stomp"));
            Shake(show, begins + pace * 0.3f, 12 + 12 * i, 0.2f);
        }
    }

    void Fall(Sequence show, float at, float seconds)
    {
        const float falls = 0.2f, high = 2200, flies = 0.55f;
        // Whoever stands below it gets up on his hind legs to see what it is, and learns it.
        var (goat, from) = (new FigureGraphic("Show/Goat") { TakesTaps = false, IsRealTime = true, Animation = "Attack" }, Told.At + new Vector2(40 * Told.Scale, 0));
        (goat.Skeleton.Scale, goat.Skeleton.TimeScale) = (new Vector2(3.4f * Told.Scale), 0.3f / seconds);
        var place = Point("Goat").With(goat).At(Align.MiddleCenter, from.X, from.Y);
        place.Active = false;
        Fore.Children.Add(place);
        show.InsertCall(at, () => place.Active = true)
            .InsertCall(at + seconds, () =>
            {
                goat.Skeleton.ShowAttachment("Shadow", null);
                (goat.Animation, goat.Skeleton.TimeScale) = ("Hit", 1);
                Hear("Squeal");
            })
            .Insert(at + seconds, Tweens.Value(0f, 1f, flies, way =>
            {
                place.Rect.AnchoredPosition = from + new Vector2((-Screen.Window.Width / 2 - 400 - from.X) * way, 3000 * way * (1 - way));
                place.Transform.LocalAngle = 900 * way;
            }).SetEase(Ease.Linear));
        show.InsertCall(at, () =>
            {
                Actor.Rect.AnchoredPosition = new(0, high);
                var shadow = Put(_around, "Kit/Disc");
                (shadow.Color, shadow.Transform.LocalScale) = (Grade.Dark.WithAlpha(0.55f), Vector3.Zero);
                (shadow.Rect.SizeDelta, shadow.Rect.Pivot) = (new(760, 130), new(0.5f));
                Tweens.Sequence(shadow).Insert(0, shadow.Transform.TweenScale(1, seconds).SetEase(Ease.InQuad)).SetRealTime();
                Hear("Spin");
            })
            .Insert(at + seconds - falls, Actor.Rect.TweenAnchoredY(0, falls).SetEase(Ease.InQuad)).InsertCall(at + seconds, () => Hear("Stomp"));
        Shake(show, at + seconds, 60, 0.2f);
    }

    void Flicker(Sequence show, float at, float seconds)
    {
        const float dark = 0.12f;
        show.InsertCall(at, () => (_place.Color, Rays.Color, _glow.Color) = (Unlit, Color.Clear, Color.Clear));
        foreach (var (i, color) in Lights.Index())
        {
            var flash = at + dark + i * (seconds - dark) / Lights.Length;
            show.InsertCall(flash, () => Hear(i == 0 ? "Cannon" : "Fire_On"))
                .Insert(flash, Tweens.Value(1f, 0.12f, (seconds - dark) / Lights.Length * 0.9f, left =>
                {
                    (Rays.Color, _glow.Color) = (color.WithAlpha(left), color.WithAlpha(left));
                    _place.Color = Color.Lerp(Unlit, color, 0.7f * left);
                }));
        }
    }

    static readonly Color Lamplight = Color.Hex("#FFE3A0"), Unlit = Color.Hex("#565C98");
    static readonly Color[] Lights = [Color.Hex("#FF9AD0"), Color.Hex("#9AE6FF"), Color.Hex("#FFE08A")];
}
