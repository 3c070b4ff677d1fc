using System.Collections.Frozen;
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>How somebody comes before one's eyes, after what he works with.</summary>
enum Entrance
{
    /// <summary>First his tool comes out of the snow, then his head.</summary>
    Drift,
    /// <summary>A door opens, and there he stands before the light.</summary>
    Door,
    /// <summary>He leaps in from where he was, and lands here.</summary>
    Leap,
    /// <summary>It is served.</summary>
    Lid,
    /// <summary>It shakes until it flies apart.</summary>
    Haystack,
    /// <summary>Three blows from inside, and it gives way.</summary>
    Forge,
    /// <summary>It falls.</summary>
    Sail,
    /// <summary>Nothing else is seen until it burns.</summary>
    Lantern,
}

/// <summary>Each newcomer is asked about once more before he is named.</summary>
partial class RevealSet
{
    /// <summary>All others have come through the snow.</summary>
    static readonly FrozenDictionary<int, Entrance> Ways = new (Entrance Way, int[] Heroes)[]
    {
        (Entrance.Door, [0, 3, 14]), (Entrance.Leap, [5, 13, 33, 34, 36, OutOfTheWhale.Sailor]), (Entrance.Lid, [BehindTheLoad.Cook]),
        (Entrance.Haystack, [BehindTheLoad.Farmer, 11, 15, 22, 35, 44, 46]),
        (Entrance.Forge, [6, 9, 17, 18, 20, 21, 29, 38, 47]), (Entrance.Sail, [12, 25, 26, 30, 31, 32, 37, 49]), (Entrance.Lantern, [Guide, 23, 27, 28, 39, 42, 45]),
    }.SelectMany(static way => way.Heroes.Select(hero => (hero, way.Way))).ToFrozenDictionary(static way => way.hero, static way => way.Way);

    /// <summary>How long there is only his shape to be seen in his own place.</summary>
    internal float Hidden => Breath + MathF.Max(Grade.Pause, Hush);

    /// <summary>What he is in fights.</summary>
    internal HeroBattleRole Role { get; set; } = HeroBattleRole.None;

    void Enter(Sequence show, float at, float named)
    {
        var gathers = named - Hush - Winds;
        switch (Ways.GetValueOrDefault(Hero))
        {
            case Entrance.Door: OpenDoor(show, at, gathers - at); break;
            case Entrance.Leap: Leap(show, at, gathers - at); break;
            case Entrance.Lid: Serve(show, at, gathers - at); break;
            case Entrance.Haystack: Burst(show, at, named); break;
            case Entrance.Forge: BreakOut(show, at, named); break;
            case Entrance.Sail: Unveil(show, at, named); break;
            case Entrance.Lantern: Kindle(show, at, named); break;
            default: DigOut(show, at, named); break;
        }
    }

    /// <summary>So many times as near to a spot, which stays where it is in the window.</summary>
    void Approach(View all, Vector2 spot, float near) =>
        (_camera.Rect.AnchoredPosition, _camera.Transform.LocalScale) = (all.At - spot * (all.Scale * (near - 1)), new Vector3(all.Scale * near));

    /// <summary>One comes nearer to a spot of what happens before he is named, or leaves it.</summary>
    internal void Look(Sequence show, float at, float seconds, Vector2 spot, float from, float to, Ease ease = Ease.InOutCubic) =>
        show.Insert(at, Tweens.Value(from, to, seconds, near => Approach(Alone, spot, near)).SetEase(ease));

    /// <summary>He pushes it open and steps in, over all who lie there. At the sight of him they are well again.</summary>
    void OpenDoor(Sequence show, float at, float seconds)
    {
        const float size = 5.2f, wide = 124 * size, high = 196 * size, far = 0.62f, deep = 150, pushes = 0.35f, steps = 2, cures = 0.78f;
        var (enters, lands) = (at + pushes * seconds, at + cures * seconds);
        var pace = (lands - enters) / steps;
        List<(FigureGraphic One, Vector2 Place)> sick = [];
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
                var place = new Vector2(300 * (i - 1) + 60, i % 2 * -40 - 20);
                _around.Children.Add(Point("Sleeper").With(one).At(Align.MiddleCenter, place.X, place.Y));
                sick.Add((one, place));
            }
            (Actor.Rect.AnchoredPosition, Actor.Transform.LocalScale) = (new(wide / 4, deep), new Vector3(far));
            Act("Brace");
            Hear("Chest_Open");
        }).InsertCall(enters, () => Act("Run"));
        for (var i = 0; i < steps; i++)
        {
            var (from, begins) = (i / steps, enters + i * pace);
            show.Insert(begins, Tweens.Value(0f, 1f, pace * 0.9f, step =>
                {
                    var way = from + step / steps;
                    Actor.Rect.AnchoredPosition = new(wide / 4 * (1 - way), deep * (1 - way) + 420 * step * (1 - step));
                    Actor.Transform.LocalScale = new Vector3(float.Lerp(far, 1, way));
                }).SetEase(Ease.Linear))
                .InsertCall(begins + pace * 0.9f, () => Hear("Footstep"));
        }
        show.InsertCall(lands, () =>
            {
                foreach (var (one, _) in sick) one.Animation = "Cheer";
                Hear("Heal");
            })
            .Insert(lands, Tweens.Value(0f, 1f, 0.4f, way =>
            {
                foreach (var (i, (one, place)) in sick.Index())
                    one.Object.Rect.AnchoredPosition = place + new Vector2((i - 1) * 260 * way, 1100 * way * (1 - way));
            }).SetEase(Ease.Linear))
            .InsertCall(at + seconds - 0.05f, () => Act(Feat));
    }

    void Leap(Sequence show, float at, float seconds)
    {
        const float flies = 0.45f, high = 500, surfaces = 0.25f;
        var (leaps, from) = Hero == OutOfTheWhale.Sailor ? (at + surfaces, Surface(show, at, surfaces)) : (at, new Vector2(Side + 500, 900));
        var settles = leaps + flies;
        show.InsertCall(at, () => Actor.Transform.LocalScale = Vector3.Zero).InsertCall(leaps, () => Actor.Transform.LocalScale = Vector3.One)
            .Insert(leaps, Tweens.Value(0f, 1f, flies, way =>
            {
                Actor.Rect.AnchoredPosition = Vector2.Lerp(from, Vector2.Zero, way) + new Vector2(0, high * 4 * way * (1 - way));
                Actor.Transform.LocalAngle = 24 * (1 - way);
            }).SetEase(Ease.Linear))
            .InsertCall(settles, () =>
            {
                ThrowFar(Dust, 10);
                Hear("Stomp");
            })
            .Insert(settles, Actor.Transform.TweenScale(new Vector3(1.14f, 0.82f, 1), 0.08f)).Insert(settles + 0.08f, Actor.Transform.TweenScale(1, MathF.Min(0.5f, at + seconds - settles - 0.1f)).SetEase(Ease.OutElastic));
        Shake(show, settles, 50, 0.3f);
    }

    /// <summary>It brings her as far as it can, and waves to her when she is there. Answers from where she comes.</summary>
    Vector2 Surface(Sequence show, float at, float seconds)
    {
        const float deep = 1300, waves = 0.16f, leaves = 2.1f;
        // In a narrow window there is hardly room beside her.
        var (home, size, told) = IsWide ? (new Vector2(760 * Squeeze, Ground + 380), 2.4f, Told) : (new Vector2(390, Ground + 150), 1.1f, Told);
        var whale = Point("Whale").At(Align.MiddleCenter, home.X, home.Y - deep);
        Fore.Children.Add(whale);
        foreach (var part in new[] { "Place/Whale", "Place/Whale_Glad" }) PutJoint(whale, part, scale: size);
        show.Insert(at, whale.Rect.TweenAnchoredY(home.Y, seconds).SetEase(Ease.OutBack)).InsertCall(at + seconds, () => Hear("Pour"));
        for (var i = 0; i < 6; i++) show.Insert(at + 0.9f + waves * i, whale.Transform.TweenTurn(i == 5 ? 0 : i % 2 == 0 ? 8 : -8, waves));
        show.Insert(at + leaves, whale.Rect.TweenAnchoredY(home.Y - deep, 0.4f).SetEase(Ease.InQuad));
        return (home - told.At) / told.Scale;
    }

    /// <summary>Where the middle of him is on his poster and how much room he takes there.</summary>
    (Vector2 At, Vector2 Size) Room
    {
        get
        {
            var told = Told;
            return (new(told.At.X + (_feat.X + _feat.Width / 2) * Size * told.Scale, told.At.Y), new Vector2(_feat.Width, _feat.Top) * Size * told.Scale);
        }
    }

    /// <summary>Stands before him, so wide, as soon as he is in his own place.</summary>
    Image Cover(Sequence show, float at, string sprite, Vector2 place, float wide)
    {
        var cover = PutJoint(Fore, sprite, place.X, place.Y);
        cover.Color = Color.Clear;
        cover.Transform.LocalScale = new Vector3(wide / (cover.Sprite?.Size.X ?? 1));
        show.InsertCall(at, () => cover.Color = Color.White);
        return cover;
    }

    /// <summary>Three times something moves below it, and each time more.</summary>
    void Rattle(Sequence show, Image cover, float at, float seconds, string sound, Emitter scraps)
    {
        var home = cover.Rect.AnchoredPosition.Y;
        for (var i = 0; i < 3; i++)
        {
            var (rattles, high) = (at + (0.08f + 0.28f * i) * seconds, 24 + 24 * i);
            show.Insert(rattles, cover.Rect.TweenAnchoredY(home + high, 0.06f)).Insert(rattles + 0.06f, cover.Rect.TweenAnchoredY(home, 0.06f))
                .Insert(rattles, cover.Transform.TweenTurn((i % 2 == 0 ? 2 : -2) * (i + 1), 0.06f)).Insert(rattles + 0.06f, cover.Transform.TweenTurn(0, 0.06f))
                .InsertCall(rattles, () =>
                {
                    ThrowFore(scraps, Told.At);
                    Hear(sound);
                });
        }
    }

    /// <summary>A lid that rattles more and more until nothing holds it.</summary>
    void Serve(Sequence show, float at, float seconds)
    {
        const float small = 0.5f;
        var flies = at + 0.62f * seconds;
        var lid = Cover(show, at, "Place/Lid", Told.At - new Vector2(0, 20), Figure.Skeleton.Height * Size * Told.Scale * 0.95f);
        show.InsertCall(at, () => Actor.Transform.LocalScale = new(small * 0.8f, small, 1));
        Rattle(show, lid, at, flies - at, "Clong", Steam);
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

    /// <summary>Nobody knows why it shakes until it is all over the place, and he where it was.</summary>
    void Burst(Sequence show, float at, float named)
    {
        const float small = 0.3f, swells = 0.16f;
        var (place, room) = Room;
        var heap = Cover(show, at, "Place/Haystack", place - new Vector2(0, 40), MathF.Min(room.X, room.Y) * 1.05f);
        var full = heap.Transform.LocalScale;
        show.InsertCall(at, () => Actor.Transform.LocalScale = new Vector3(small));
        Rattle(show, heap, at + 0.1f, named - swells - at, "Harvest", Straw with { Burst = 12 });
        show.Insert(named - swells, heap.Transform.TweenScale(full * new Vector3(1.2f, 0.8f, 1), swells)).InsertCall(named, () =>
        {
            heap.Object.Active = false;
            ThrowFore(Straw, place + new Vector2(0, room.Y * 0.3f));
            Hear("Harvest");
        });
    }

    /// <summary>First one sees what he holds up, then who holds it.</summary>
    void DigOut(Sequence show, float at, float named)
    {
        const float wide = 1.25f, tip = 0.16f, leaps = 0.14f, settles = 0.22f;
        var (place, room) = Room;
        // Whoever holds something out to one side has his head on the other.
        place.X = (place.X + Told.At.X) / 2;
        var heap = Cover(show, at, "Place/Drift", place - new Vector2(0, 105), room.X * wide);
        var (scale, top) = (Told.Scale, (heap.Sprite?.Size.Y ?? 0) * heap.Transform.LocalScale.Y * 0.8f);
        // So far below his ground he stands when so much of him is seen above the snow.
        float Deep(float seen) => MathF.Min(0, (top - (1 - seen) * room.Y) / scale);
        var (first, then) = (at + 0.3f * (named - at), at + 0.62f * (named - at));
        show.InsertCall(at, () => Actor.Transform.LocalScale = Vector3.Zero)
            .InsertCall(first, () => (Actor.Transform.LocalScale, Actor.Rect.AnchoredPosition) = (Vector3.One, new(0, Deep(0))))
            .Insert(first, Actor.Rect.TweenAnchoredY(Deep(tip), settles).SetEase(Ease.OutBack)).Insert(then, Actor.Rect.TweenAnchoredY(Deep(0.5f), settles).SetEase(Ease.OutBack));
        foreach (var digs in new[] { first, then })
        {
            show.InsertCall(digs, () =>
            {
                ThrowFore(Snow with { Burst = 16 }, place + new Vector2(0, top));
                Hear("Dig");
            });
            Shake(show, digs, 24, 0.2f);
        }
        show.Insert(named - leaps, Actor.Rect.TweenAnchoredY(0, leaps).SetEase(Ease.OutQuad)).InsertCall(named, () =>
        {
            heap.Object.Active = false;
            ThrowFore(Snow, place + new Vector2(0, top / 2));
        });
    }

    /// <summary>At each blow from inside one sees the fire between its wings.</summary>
    void BreakOut(Sequence show, float at, float named)
    {
        const float opens = 0.16f, gap = 0.9f, open = 0.1f, falls = 0.35f;
        var (place, room) = Room;
        var (wide, high) = (room.X * 0.56f, room.Y * 1.16f);
        var fire = Put(Fore, "Kit/White", place.X, place.Y - 40);
        (fire.Color, fire.Rect.Pivot, fire.Rect.SizeDelta) = (Color.Clear, new(0.5f, 0), new(wide, high * 0.9f));
        show.InsertCall(at, () => fire.Color = Fire).InsertCall(named - opens, () => fire.Object.Active = false);
        foreach (var side in new[] { -1, 1 })
        {
            var wing = Cover(show, at, "Place/ForgeDoor", place + new Vector2(side * wide, -40), wide);
            var full = new Vector3(-side * wide / (wing.Sprite?.Size.X ?? 1), high / (wing.Sprite?.Size.Y ?? 1), 1);
            wing.Transform.LocalScale = full;
            for (var i = 0; i < 3; i++)
            {
                var blow = at + (0.15f + 0.24f * i) * (named - at);
                show.Insert(blow, wing.Transform.TweenScaleX(full.X * (gap - 0.05f * i), 0.05f)).Insert(blow + 0.05f, wing.Transform.TweenScaleX(full.X, 0.12f));
            }
            show.Insert(named - opens, wing.Transform.TweenScaleX(full.X * open, opens).SetEase(Ease.InQuad))
                .Insert(named + 0.1f, wing.Rect.TweenAnchoredY(place.Y - high * 1.3f, falls).SetEase(Ease.InQuad));
        }
        for (var i = 0; i < 3; i++)
        {
            var blow = at + (0.15f + 0.24f * i) * (named - at);
            show.InsertCall(blow, () =>
            {
                ThrowFore(Chips, place + new Vector2(0, high * 0.4f));
                Hear("Clong");
            });
            Shake(show, blow, 24 + 16 * i, 0.2f);
        }
        show.InsertCall(named - opens, () =>
        {
            ThrowFore(Chips with { Burst = 90, Area = new(500, 600) }, place + new Vector2(0, high * 0.4f));
            Hear("Chest_Open");
        });
    }

    /// <summary>The wind plays with it, and then somebody unties it.</summary>
    void Unveil(Sequence show, float at, float named)
    {
        const float falls = 0.3f, before = 0.12f;
        var (place, room) = Room;
        var wide = room.X * 1.25f;
        var sail = Cover(show, at, "Place/Sail", place + new Vector2(0, room.Y * 1.06f), wide);
        var full = new Vector3(sail.Transform.LocalScale.X, room.Y * 1.1f / (sail.Sprite?.Size.Y ?? 1), 1);
        sail.Transform.LocalScale = full;
        show.Insert(at, Tweens.Value(0f, 1f, named - before - at, way =>
            {
                var wind = MathF.Sin(way * 13) * (0.4f + way);
                sail.Transform.LocalScale = full * new Vector3(1 + 0.03f * wind, 1 - 0.025f * wind, 1);
                sail.Transform.LocalAngle = 1.2f * wind;
            }).SetEase(Ease.Linear))
            .InsertCall(at, () => Hear("Storm"))
            .InsertCall(named - before, () => Hear("Miss"))
            .Insert(named - before, sail.Rect.TweenAnchoredY(place.Y - room.Y * 0.3f, falls).SetEase(Ease.InQuad))
            .Insert(named - before, sail.Transform.TweenScaleY(full.Y * 0.25f, falls).SetEase(Ease.InQuad));
    }

    /// <summary>Whose lantern hangs from her hood, and where.</summary>
    internal const int Guide = 1;
    internal static readonly Vector2 Lamp = new(225, -40);

    /// <summary>It goes out twice. Whoever has none of his own finds one in the snow.</summary>
    void Kindle(Sequence show, float at, float named)
    {
        const float size = 3.6f, flame = 26 * size, edge = 130;
        var aside = MathF.Min(480, (Screen.Window.Width / 2 - edge - Told.At.X) / Told.Scale);
        var (light, lamp) = (default(Image)!, default(Image));
        show.InsertCall(at, () =>
        {
            (_place.Color, Rays.Color, _glow.Color) = (Midnight, Color.Clear, Color.Clear);
            var spot = Hero == Guide ? Lamp + new Vector2(0, Chin) : new(aside, flame);
            light = PutLight(_around, spot.X, spot.Y, 2600, Color.Clear);
            if (Hero != Guide) (lamp = PutJoint(_around, "Place/Lamp", aside, 0, size)).Color = Unlit;
        });
        foreach (var (when, burns) in new[] { (0.16f, 0.45f), (0.27f, 0), (0.46f, 0.6f), (0.56f, 0.08f), (0.72f, 0.9f) })
            show.InsertCall(at + when * (named - at), () =>
            {
                (light.Color, _place.Color) = (Lamplight.WithAlpha(burns), Color.Lerp(Midnight, Unlit, burns));
                if (lamp != null) lamp.Color = Color.Lerp(Unlit, Color.White, burns);
                Hear(burns > 0.3f ? "Fire_On" : "Fire_Off");
            });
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

    /// <summary>What is left of what he was in, all over the place.</summary>
    static readonly Emitter Snow = new()
    {
        Pictures = ["Place/Clump", "Effect/Snow"], Burst = 70, Life = new(0.6f, 1.2f), Area = new(700, 300), Direction = new(10, 170), Speed = new(500, 2100), Pull = new(0, -2600),
        Size = new(40, 170), Spin = new(-300, 300), Most = 100,
    };

    static readonly Emitter Straw = Snow with { Pictures = ["Place/Wisp"], Size = new(110, 260) };

    static readonly Color Lamplight = Color.Hex("#FFE3A0"), Unlit = Color.Hex("#565C98"), Midnight = Color.Hex("#161A44"), Fire = Color.Hex("#FF9A2E");
}
