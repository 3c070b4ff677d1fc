using System.Collections.Frozen;
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>What hides somebody in his own place, after what he works with.</summary>
enum Entrance
{
    Drift,
    /// <summary>All who are ill lie before it.</summary>
    Door,
    /// <summary>He is served.</summary>
    Lid,
    Haystack,
    Forge,
    Sail,
    Cloud,
    Parcel,
    /// <summary>What grows in the garden.</summary>
    Mound,
    /// <summary>Nothing is seen until it burns.</summary>
    Lantern,
}

/// <summary>Each newcomer is behind something that is shut. Twice it shakes, then nothing moves, and then nothing holds it.</summary>
partial class RevealSet
{
    /// <summary>All others have come through the snow.</summary>
    static readonly FrozenDictionary<int, Entrance> Ways = new (Entrance Way, int[] Heroes)[]
    {
        (Entrance.Door, [0, 3, 14]), (Entrance.Cloud, [13]), (Entrance.Parcel, [33, 34]), (Entrance.Lid, [BehindTheLoad.Cook]), (Entrance.Haystack, [BehindTheLoad.Farmer, 11, 15, 35, 44, 46]),
        (Entrance.Forge, [6, 17, 18, 20, 21, 29, 38, 47]), (Entrance.Sail, [12, 26, 30, 31, 32, 37, 49]), (Entrance.Lantern, [Guide, 23, 28, 42, 45]), (Entrance.Mound, [.. Enumerable.Range(100, 11)]),
    }.SelectMany(static way => way.Heroes.Select(hero => (hero, way.Way))).ToFrozenDictionary(static way => way.hero, static way => way.Way);

    /// <summary>How long one wonders who is in there.</summary>
    internal float Hidden => Breath + Grade.Pause;

    /// <summary>What he is in fights.</summary>
    internal HeroBattleRole Role { get; set; } = HeroBattleRole.None;

    void Cover(Sequence show, float at, float named)
    {
        switch (Ways.GetValueOrDefault(Hero))
        {
            case Entrance.Door: Open(show, at, named, "Place/HouseDoor", Snow, "Dig"); Heal(show, at, named); break;
            case Entrance.Forge: Open(show, at, named, "Place/ForgeDoor", Chips, "Clong"); break;
            case Entrance.Lid: Serve(show, at, named); break;
            case Entrance.Sail: Untie(show, at, named); break;
            case Entrance.Lantern: Kindle(show, at, named); break;
            case Entrance.Haystack: Burst(show, at, named, "Place/Haystack", Straw, "Harvest"); break;
            case Entrance.Cloud: Burst(show, at, named, "Place/Cloud", Steam with { Area = new(700, 500), Direction = new(0, 360) }, "Storm"); break;
            case Entrance.Parcel: Burst(show, at, named, "Place/Parcel", Snow with { Pictures = ["Place/Confetti_0", "Place/Confetti_1", "Place/Confetti_2"] }, "Chest_Open"); break;
            case Entrance.Mound: Burst(show, at, named, "Place/Mound", Snow with { Pictures = ["Place/Petal", "Place/Clump"] }, "Dig"); break;
            default: Burst(show, at, named, "Place/Drift", Snow, "Dig"); break;
        }
    }

    /// <summary>So many times as near to a spot, which stays where it is in the window.</summary>
    void Approach(View all, Vector2 spot, float near) =>
        (_camera.Rect.AnchoredPosition, _camera.Transform.LocalScale) = (all.At - spot * (all.Scale * (near - 1)), new Vector3(all.Scale * near));

    /// <summary>One comes nearer to a spot of what happens before he is named, or leaves it.</summary>
    internal void Look(Sequence show, float at, float seconds, Vector2 spot, float from, float to, Ease ease = Ease.InOutCubic) =>
        show.Insert(at, Tweens.Value(from, to, seconds, near => Approach(Alone, spot, near)).SetEase(ease));

    /// <summary>Where the middle of him is when he is first seen and how much room he takes there.</summary>
    (Vector2 At, Vector2 Size) Room
    {
        get
        {
            var first = First;
            return (new(first.At.X + (_feat.X + _feat.Width / 2) * Size * first.Scale, first.At.Y), new Vector2(_feat.Width, _feat.Top) * Size * first.Scale);
        }
    }

    /// <summary>So much wider than he is what hides him, at most.</summary>
    const float Widest = 1.15f;

    /// <summary>Where on the screen that ends on the right.</summary>
    internal float CoverEnds => Room.At.X + Room.Size.X * Widest / 2;

    /// <summary>When it shakes, as parts of the time until the light comes, and how long. Then it stands ajar.</summary>
    static readonly float[] Shakes = [0.24f, 0.48f];
    const float ShakeSeconds = 0.2f, Falls = 0.18f, Opens = 0.12f;
    static float Ajar(float at, float seen) => float.Lerp(at, seen, Shakes[^1]) + ShakeSeconds;

    /// <summary>Comes down on him, shakes, and is then held open a hand's breadth.</summary>
    Image Shut(Sequence show, float at, float seen, string sprite, Vector2 place, Vector2 size, float gap = 110)
    {
        const float high = 46, turns = 2.4f, above = 2200;
        var cover = PutJoint(Fore, sprite, place.X, place.Y + above);
        var full = new Vector3(size.X / (cover.Sprite?.Size.X ?? 1), size.Y / (cover.Sprite?.Size.Y ?? 1), 1);
        cover.Transform.LocalScale = full;
        show.Insert(at, cover.Rect.TweenAnchoredY(place.Y, Falls).SetEase(Ease.InQuad))
            .Insert(at + Falls, cover.Transform.TweenScale(full * new Vector3(1.06f, 0.88f, 1), 0.05f))
            .Insert(at + Falls + 0.05f, cover.Transform.TweenScale(full, 0.16f).SetEase(Ease.OutBack));
        foreach (var (i, part) in Shakes.Index())
            show.Insert(float.Lerp(at, seen, part), Tweens.Value(0f, 1f, ShakeSeconds, way =>
            {
                cover.Rect.AnchoredPosition = place + new Vector2(0, (i + 1) * high * MathF.Sin(way * MathF.PI));
                cover.Transform.LocalAngle = turns * (i + 1) * MathF.Sin(way * 4 * MathF.PI);
            }).SetEase(Ease.Linear));
        show.Insert(Ajar(at, seen), cover.Rect.TweenAnchoredY(place.Y + gap, Opens).SetEase(Ease.OutBack));
        return cover;
    }

    /// <summary>Something wants out, and there is light in there. Then it has what it wants.</summary>
    void Rattle(Sequence show, float at, float named, string sound, Emitter scraps, string opens)
    {
        var (place, room) = Room;
        var (middle, light) = (place + new Vector2(0, room.Y * 0.4f), Put(Fore, "Place/Halo"));
        (light.Rect.Pivot, light.Rect.AnchoredPosition, light.Rect.SizeDelta, light.Color) = (new(0.5f), middle, new(MathF.Max(room.X, room.Y) * 2), Color.Clear);
        foreach (var (i, part) in Shakes.Index())
        {
            var begins = at + part * (named - at);
            show.Insert(begins, Tweens.Value(0f, MathF.PI, ShakeSeconds, way => light.Color = Lamplight.WithAlpha(0.9f * MathF.Sin(way))).SetEase(Ease.Linear)).InsertCall(begins, () =>
            {
                ThrowFore(scraps with { Burst = 14 + 10 * i }, middle);
                Hear(sound);
            });
            Shake(show, begins, 22 + 20 * i, ShakeSeconds);
        }
        // It runs out over the snow.
        var ajar = Ajar(at, named);
        var gleams = new[] { (2.4f, 760f, Glow), (1.7f, 420f, Lamplight), (1.25f, 260f, Color.White) }.Select(gleam =>
        {
            var gleaming = Put(Fore, "Place/Halo");
            (gleaming.Rect.Pivot, gleaming.Rect.AnchoredPosition, gleaming.Rect.SizeDelta, gleaming.Color) = (new(0.5f), place + new Vector2(0, 20),
                new(room.X * gleam.Item1, gleam.Item2), Color.Clear);
            show.Insert(ajar, gleaming.TweenColor(gleam.Item3, Opens));
            return gleaming;
        }).ToArray();
        Shake(show, at + Falls, 44, 0.25f);
        show.InsertCall(at + Falls, () => Hear("Stomp")).InsertCall(ajar, () => Hear("Fire_On"));
        show.Insert(ajar, Tweens.Value(0f, 1f, Opens, dark =>
        {
            Darken(dark);
            Rays.Color = Glow.WithAlpha(0.8f * dark);
        })).InsertCall(ajar, () => Rays.Rect.AnchoredPosition = Vector2.Zero).InsertCall(named, () =>
        {
            light.Object.Active = false;
            foreach (var gleam in gleams) gleam.Object.Active = false;
            // Nothing hides him for long.
            ThrowFore(scraps with { Burst = 26, Speed = new(1300, 3200), Life = new(0.3f, 0.6f) }, place + new Vector2(0, room.Y * 0.1f));
            Hear(opens);
        });
    }

    /// <summary>It is all over the place, and he where it was.</summary>
    void Burst(Sequence show, float at, float named, string sprite, Emitter scraps, string sound)
    {
        Rattle(show, at, named, sound, scraps, sound);
        var ((place, room), drawn) = (Room, Sprites.Find(sprite)?.Size ?? Vector2.One);
        var wide = MathF.Min(room.X * 1.1f, room.Y * 0.95f * drawn.X / drawn.Y);
        var cover = Shut(show, at, named, sprite, place - new Vector2(0, 40), drawn * (wide / drawn.X));
        show.InsertCall(named, () => cover.Object.Active = false);
    }

    /// <summary>A lid that nothing holds any longer.</summary>
    void Serve(Sequence show, float at, float named)
    {
        const float flies = 0.25f;
        Rattle(show, at, named, "Clong", Steam, "Chest_Open");
        var ((place, room), drawn) = (Room, Sprites.Find("Place/Lid")?.Size ?? Vector2.One);
        var lid = Shut(show, at, named, "Place/Lid", place - new Vector2(0, 20), drawn * (room.X * 1.05f / drawn.X));
        show.Insert(named, lid.Rect.TweenAnchored(new(place.X + 700, 2 * Screen.Window.Height), flies).SetEase(Ease.OutQuad)).Insert(named, lid.Transform.TweenTurn(-160, flies));
    }

    /// <summary>Both wings fly open.</summary>
    void Open(Sequence show, float at, float named, string sprite, Emitter scraps, string sound)
    {
        const float opens = 0.12f, laps = 1.07f;
        Rattle(show, at, named, sound, scraps, "Chest_Open");
        var (place, room) = Room;
        var (wide, high) = (MathF.Min(room.X * 0.5f, room.Y * 0.6f), room.Y * 1.05f);
        foreach (var side in new[] { -1, 1 })
        {
            var wing = Shut(show, at, named, sprite, place + new Vector2(side * wide, -40), new(-side * wide * laps, high), 0);
            show.Insert(Ajar(at, named), wing.Transform.TweenScaleX(wing.Transform.LocalScale.X * 0.86f, Opens)).Insert(named, wing.Transform.TweenScaleX(0, opens));
        }
    }

    /// <summary>At the sight of him they are well again.</summary>
    void Heal(Sequence show, float at, float named)
    {
        const float leaves = 0.7f;
        var (middle, room) = Room;
        for (var i = 0; i < 3; i++)
        {
            var one = new FigureGraphic("Show/Villager") { TakesTaps = false, IsRealTime = true, Skin = $"{i + 3}", Animation = "Nap" };
            one.Skeleton.Scale = new Vector2(room.Y / 300);
            var (place, side) = (middle + new Vector2((i - 1) * room.X * 0.36f, -50 - i % 2 * 40), i == 0 ? -1 : 1);
            var sick = Point("Sleeper").With(one).At(Align.MiddleCenter, place.X, place.Y);
            sick.Active = false;
            Fore.Children.Add(sick);
            show.InsertCall(at, () => sick.Active = true).InsertCall(named, () => one.Animation = "Cheer").Insert(named, Tweens.Value(0f, 1f, leaves, way =>
                sick.Rect.AnchoredPosition = place + new Vector2(side * 500 * way, 1500 * way * (1 - way) - 900 * way * way)).SetEase(Ease.Linear));
        }
        show.InsertCall(named, () => Hear("Heal"));
    }

    /// <summary>Somebody unties it.</summary>
    void Untie(Sequence show, float at, float named)
    {
        const float falls = 0.22f;
        Rattle(show, at, named, "Storm", Snow, "Miss");
        var (place, room) = Room;
        var sail = Shut(show, at, named, "Place/Sail", place + new Vector2(0, room.Y * 1.04f), new(room.X * Widest, room.Y * 1.08f));
        show.Insert(named, sail.Rect.TweenAnchoredY(place.Y - room.Y * 0.4f, falls).SetEase(Ease.InQuad))
            .Insert(named, sail.Transform.TweenScaleY(sail.Transform.LocalScale.Y * 0.25f, falls).SetEase(Ease.InQuad));
    }

    /// <summary>Whose lantern hangs from her hood, and where.</summary>
    internal const int Guide = 1;
    internal static readonly Vector2 Lamp = new(225, -40);

    /// <summary>Twice it goes out again. Whoever has none of his own finds one in the snow.</summary>
    void Kindle(Sequence show, float at, float named)
    {
        const float size = 3.6f, flame = 26 * size, edge = 130;
        var aside = MathF.Min(480, (Screen.Window.Width / 2 - edge - First.At.X) / First.Scale);
        var (light, lamp) = (default(Image)!, default(Image));
        show.InsertCall(at, () =>
        {
            var spot = Hero == Guide ? Lamp + new Vector2(0, Chin) : new(aside, flame);
            light = PutLight(_around, spot.X, spot.Y, 1100, Color.Clear);
            if (Hero != Guide) (lamp = PutJoint(_around, "Place/Lamp", aside, 0, size)).Color = Unlit;
        });
        foreach (var (when, burns) in new[] { (0f, 0f), (0.17f, 0.6f), (0.3f, 0), (0.45f, 0.9f), (0.62f, 0) })
            show.InsertCall(at + when * (named - at), () =>
            {
                (light.Color, _place.Color) = (Lamplight.WithAlpha(burns), Color.Lerp(Midnight, Unlit, burns * 0.5f));
                if (lamp != null) lamp.Color = Color.Lerp(Unlit, Color.White, burns);
                Hear(burns > 0.3f ? "Fire_On" : "Fire_Off");
            });
    }

    internal static readonly Emitter Steam = new()
    {
        Pictures = ["Effect/Smoke", "Effect/Glow"], Burst = 26, Life = new(0.4f, 0.9f), Area = new(1100, 60), Direction = new(20, 160),
        Speed = new(300, 1100), Size = new(60, 190), Growth = 1.4f, Most = 90,
        Colors = new((0, Color.White), (0.5f, Color.White.WithAlpha(0.6f)), (1, Color.Clear)),
    };

    static readonly Emitter Whiff = Steam with { Burst = 16, Area = new(60, 60), Direction = new(120, 220), Speed = new(200, 900), Size = new(40, 120) };

    internal static readonly Emitter Chips = new()
    {
        Pictures = ["Effect/Glow", "Effect/Ember", "Effect/Star"], Burst = 50, Life = new(0.4f, 0.9f), Area = new(60, 40),
        Direction = new(20, 160), Speed = new(400, 1500), Pull = new(0, -2200), Size = new(14, 50), Growth = 0.4f, Most = 90,
        Colors = new((0, Color.White), (0.3f, Color.Hex("#FFE373")), (0.7f, Color.Hex("#FF6A1F")), (1, Color.Clear)),
    };

    /// <summary>What is left of what he was in, all over the place.</summary>
    static readonly Emitter Snow = new()
    {
        Pictures = ["Place/Clump", "Effect/Smoke"], Burst = 70, Life = new(0.6f, 1.2f), Area = new(700, 300), Direction = new(10, 170), Speed = new(500, 2100), Pull = new(0, -2600),
        Size = new(40, 170), Spin = new(-300, 300), Most = 100,
    };

    static readonly Emitter Straw = Snow with { Pictures = ["Place/Wisp"], Size = new(110, 260) };

    static readonly Color Deep = Color.Hex("#7E4C90"), Glow = Color.Hex("#FFB43C");

    static readonly Color Lamplight = Color.Hex("#FFE3A0"), Unlit = Color.Hex("#565C98"), Midnight = Color.Hex("#161A44");
}
