using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>How one guesses who comes. Each way suits somebody.</summary>
enum Riddle
{
    /// <summary>A door opens, and there he stands before the light.</summary>
    Door,
    /// <summary>First one only sees what he has in his hand.</summary>
    Held,
    /// <summary>From his shoes up to his hat.</summary>
    Feet,
    /// <summary>He comes nearer, and the ground trembles.</summary>
    Steps,
    /// <summary>A shadow on the snow, and it grows.</summary>
    Falls,
    /// <summary>Lights that are gone before one has seen enough.</summary>
    Flashes,
}

/// <summary>One looks at a part of it before one sees all.</summary>
partial class RevealSet
{
    /// <summary>Those whom everybody meets early differ from each other, whatever they do in fights.</summary>
    static readonly IReadOnlyDictionary<int, Riddle> Asked = new Dictionary<int, Riddle>
    {
        [0] = Riddle.Door, [2] = Riddle.Feet, [3] = Riddle.Steps, [4] = Riddle.Falls, [7] = Riddle.Held, [8] = Riddle.Held, [9] = Riddle.Flashes, [18] = Riddle.Steps, [34] = Riddle.Flashes,
    };

    /// <summary>What he is in fights.</summary>
    internal HeroBattleRole Role { get; set; } = HeroBattleRole.None;

    Riddle Way => Asked.TryGetValue(Hero, out var own) ? own : Role switch
    {
        HeroBattleRole.Tank => Hero % 2 == 0 ? Riddle.Falls : Riddle.Steps,
        HeroBattleRole.Support => Hero % 2 == 0 ? Riddle.Door : Riddle.Held,
        HeroBattleRole.Damage => Hero % 2 == 0 ? Riddle.Flashes : Riddle.Feet,
        _ => Riddle.Door,
    };

    void Ask(Sequence show, float at, float ends)
    {
        var seconds = ends - at;
        switch (Way)
        {
            case Riddle.Door: OpenDoor(show, at, seconds); break;
            case Riddle.Held: show.Insert(at, Tweens.Value(2.1f, 1, seconds, near => Approach(Told, HandAt, near)).SetEase(Ease.InOutCubic)); break;
            case Riddle.Feet:
                show.Insert(at, Tweens.Value(0f, 1f, seconds * 0.8f, way => Approach(Told, new(0, Chin * 1.1f * way), 1.75f)).SetEase(Ease.InOutSine))
                    .Insert(at + seconds * 0.8f, Tweens.Value(1.75f, 1f, seconds * 0.2f, near => Approach(Told, new(0, Chin * 1.1f), near)).SetEase(Ease.InCubic));
                break;
            case Riddle.Steps: Come(show, at, seconds); break;
            case Riddle.Falls: Fall(show, at, seconds); break;
            default: Flicker(show, at, seconds); break;
        }
    }

    Vector2 HandAt => Figure.Skeleton.BoneMatrix(Figure.Skeleton.FindBone("Hand")).Translation;

    /// <summary>So many times as near to a spot, which stays where it is in the window.</summary>
    void Approach(View all, Vector2 spot, float near) =>
        (_camera.Rect.AnchoredPosition, _camera.Transform.LocalScale) = (all.At - spot * (all.Scale * (near - 1)), new Vector3(all.Scale * near));

    /// <summary>One comes nearer to a spot of what happens before he is named, or leaves it.</summary>
    internal void Look(Sequence show, float at, float seconds, Vector2 spot, float from, float to, Ease ease = Ease.InOutCubic) =>
        show.Insert(at, Tweens.Value(from, to, seconds, near => Approach(Alone, spot, near)).SetEase(ease));

    void OpenDoor(Sequence show, float at, float seconds)
    {
        const float size = 5.2f, wide = 124 * size, high = 196 * size;
        show.InsertCall(at, () =>
        {
            (_place.Color, Rays.Color, _glow.Color) = (Unlit, Color.Clear, Color.Clear);
            var light = PutLight(_around, 0, high / 2, 2600, Color.Clear);
            PutJoint(_around, "Place/Doorway", scale: size);
            var door = Put(_around, "Kit/White", -wide / 2);
            (door.Color, door.Rect.Pivot, door.Rect.SizeDelta, door.Transform.LocalScale) = (Lamplight, Vector2.Zero, new(wide, high), new(0, 1, 1));
            Tweens.Sequence(door).Insert(0.1f, door.Transform.TweenScaleX(1, seconds * 0.5f).SetEase(Ease.OutQuad)).Insert(0.1f, light.TweenColor(Lamplight.WithAlpha(0.7f), seconds * 0.5f)).SetRealTime();
            Hear("Chest_Open");
        });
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
        const float falls = 0.2f, high = 2200;
        show.InsertCall(at, () =>
            {
                Actor.Rect.AnchoredPosition = new(0, high);
                var shadow = Put(_around, "Kit/Disc");
                (shadow.Color, shadow.Transform.LocalScale) = (Grade.Dark.WithAlpha(0.55f), Vector3.Zero);
                (shadow.Rect.SizeDelta, shadow.Rect.Pivot) = (new(760, 130), new(0.5f));
                Tweens.Sequence(shadow).Insert(0, shadow.Transform.TweenScale(1, seconds).SetEase(Ease.InQuad)).SetRealTime();
                // Whoever stands below it gets up on his hind legs to see what it is.
                var goat = new FigureGraphic("Show/Goat") { TakesTaps = false, IsRealTime = true, Animation = "Attack" };
                (goat.Skeleton.Scale, goat.Skeleton.TimeScale) = (new Vector2(3.4f), 0.3f / seconds);
                _around.Children.Add(Point("Goat").With(goat).At(Align.MiddleCenter, 40, 0));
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
