using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>How whoever has a way of his own comes before one's eyes.</summary>
enum Entrance
{
    /// <summary>He was seen at what he does: the blow that names him follows at once.</summary>
    None,
    /// <summary>A door opens, and there he stands before the light.</summary>
    Door,
    /// <summary>He leaps in from where he was, and lands here.</summary>
    Leap,
    /// <summary>It is served.</summary>
    Lid,
}

/// <summary>Few are asked about once more before they are named.</summary>
partial class RevealSet
{
    Entrance Enters => Hero switch { 0 => Entrance.Door, 7 => Entrance.Lid, OutOfTheWhale.Sailor => Entrance.Leap, _ => Entrance.None };

    /// <summary>How long there is only his shape to be seen in his own place.</summary>
    internal float Hidden => (HasEntrance ? Breath : Turns) + Grade.Pause;

    /// <summary>One has time to wonder who he is.</summary>
    internal bool HasEntrance => Enters != Entrance.None;

    /// <summary>What he is in fights.</summary>
    internal HeroBattleRole Role { get; set; } = HeroBattleRole.None;

    void Enter(Sequence show, float at, float ends)
    {
        var seconds = ends - at;
        switch (Enters)
        {
            case Entrance.Door: OpenDoor(show, at, seconds); break;
            case Entrance.Leap: Leap(show, at, seconds); break;
            case Entrance.Lid: Serve(show, at, seconds); break;
        }
    }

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

    /// <summary>A lid that rattles more and more until nothing holds it.</summary>
    void Serve(Sequence show, float at, float seconds)
    {
        const float small = 0.5f;
        var (flies, wide) = (at + 0.62f * seconds, Figure.Skeleton.Height * Size * Told.Scale * 0.95f);
        var lid = PutJoint(Fore, "Place/Lid", Told.At.X, Told.At.Y - 20);
        lid.Color = Color.Clear;
        lid.Transform.LocalScale = new Vector3(wide / (lid.Sprite?.Size.X ?? 1));
        show.InsertCall(at, () => (lid.Color, Actor.Transform.LocalScale) = (Color.White, new(small * 0.8f, small, 1)));
        for (var i = 0; i < 3; i++)
        {
            var (rattles, high) = (at + (0.08f + 0.18f * i) * seconds, 24 + 24 * i);
            show.Insert(rattles, lid.Rect.TweenAnchoredY(Told.At.Y - 20 + high, 0.06f))
                .Insert(rattles + 0.06f, lid.Rect.TweenAnchoredY(Told.At.Y - 20, 0.06f))
                .Insert(rattles, lid.Transform.TweenTurn((i % 2 == 0 ? 2 : -2) * (i + 1), 0.06f))
                .Insert(rattles + 0.06f, lid.Transform.TweenTurn(0, 0.06f))
                .InsertCall(rattles, () =>
                {
                    ThrowFore(Steam, Told.At);
                    Hear("Clong");
                });
        }
        show.Insert(flies, lid.Rect.TweenAnchoredY(Screen.Window.Height, 0.25f).SetEase(Ease.InQuad))
            .Insert(flies, lid.Transform.TweenTurn(-50, 0.25f))
            .InsertCall(flies, () =>
            {
                ThrowFore(Steam with { Burst = 60 }, Told.At);
                Hear("Chest_Open");
            })
            .Insert(flies, Actor.Transform.TweenScale(1, 0.3f).SetEase(Ease.OutBack));
        Shake(show, flies, 40, 0.25f);
    }

    static readonly Emitter Steam = new()
    {
        Pictures = ["Effect/Snow", "Effect/Glow"], Burst = 26, Life = new(0.4f, 0.9f), Area = new(1100, 60), Direction = new(20, 160),
        Speed = new(300, 1100), Size = new(60, 190), Growth = 1.4f, Most = 90,
        Colors = new((0, Color.White), (0.5f, Color.White.WithAlpha(0.6f)), (1, Color.Clear)),
    };

    static readonly Emitter Chips = new()
    {
        Pictures = ["Effect/Glow", "Effect/Ember", "Effect/Star"], Burst = 50, Life = new(0.4f, 0.9f), Area = new(60, 40),
        Direction = new(20, 160), Speed = new(400, 1500), Pull = new(0, -2200), Size = new(14, 50), Growth = 0.4f, Most = 90,
        Colors = new((0, Color.White), (0.3f, Color.Hex("#FFE373")), (0.7f, Color.Hex("#FF6A1F")), (1, Color.Clear)),
    };

    static readonly Color Lamplight = Color.Hex("#FFE3A0"), Unlit = Color.Hex("#565C98");
}
