using System.Collections.Frozen;

namespace Brindlemoor.Game;

/// <summary>His poster goes on living for as long as anybody looks at it.</summary>
partial class RevealSet
{
    /// <summary>Where sparks fly instead of snow.</summary>
    static readonly FrozenSet<int> Hot = FrozenSet.Create(9, 17, 18, 20, 27, 29, 34);

    static readonly Emitter Snowfall = new()
    {
        Pictures = ["Effect/Snow", "Effect/Snowflake"], Burst = 0, Rate = 11, Life = new(5, 7), Area = new(2600, 60), Direction = new(255, 275), Speed = new(150, 270),
        Sway = 34, Size = new(16, 40), Spin = new(-60, 60), Most = 80,
        Colors = new((0, Color.Clear), (0.1f, Color.White), (0.85f, Color.White), (1, Color.Clear)),
    };

    static readonly Emitter Embers = new()
    {
        Pictures = ["Effect/Ember", "Effect/Glow"], Rate = 14, Life = new(2, 4), Area = new(2400, 100), Direction = new(75, 105), Speed = new(180, 420), Sway = 40, Size = new(12, 34), Most = 70,
        Colors = new((0, Color.Clear), (0.1f, Color.Hex("#FFE08A")), (0.6f, Color.Hex("#FF8F2B")), (1, Color.Clear)),
    };

    /// <summary>Out of what is just cooked.</summary>
    static readonly Emitter Vapour = new()
    {
        Pictures = ["Effect/Billow0", "Effect/Billow1", "Effect/Billow2"], Rate = 8, Life = new(1.6f, 2.2f), Area = new(26, 8), Direction = new(80, 100), Speed = new(110, 180), Sway = 16,
        Size = new(40, 62), Growth = 2.2f, Most = 20, StaysBehind = true, Colors = new((0, Color.Clear), (0.2f, Color.White.WithAlpha(0.85f)), (1, Color.Clear)),
    };

    /// <summary>What is always in the air of his place.</summary>
    void FillAir()
    {
        var isHot = Hot.Contains(Hero);
        _around.Children.Add(Point("Air").With(new ParticleGraphic { Emitter = isHot ? Embers : Snowfall, IsRealTime = true }).At(Align.MiddleCenter, 0, isHot ? 0 : 1100 / Told.Scale));
    }

    /// <summary>He is glad to be seen, shows once more how he does it, and goes on with it.</summary>
    internal void Greet()
    {
        if (Figure.Skeleton.Rig.HasAnimation("Flourish")) Act("Flourish", Feat);
        Feel("Glad");
    }

    /// <summary>What he has for whoever comes by, if it isn't what he brought.</summary>
    static readonly FrozenDictionary<int, string> Treats = new Dictionary<int, string>
    {
        [AtTheHungryFurnace.Stoker] = "Place/Meal", [OutOfTheWhale.Sailor] = "Place/Fish", [BehindTheLoad.Cook] = "Skill/7",
        // Past his sister's face nothing flies that looks like a crossbow.
        [30] = "Place/Heart",
    }.ToFrozenDictionary();

    /// <summary>It flies from his hand, as soon as that is held out, to whoever is there, who takes it at once and says so. A furnace says it with a flame.</summary>
    internal void Treat(SceneObject friend, float tall)
    {
        const float flies = 0.4f, high = 260, large = 170;
        var treat = PutJoint(Fore, Treats.GetValueOrDefault(Hero) ?? (Sprites.Has($"Load/{Hero}") ? $"Load/{Hero}" : "Place/Heart"));
        (treat.Rect.Pivot, treat.Color) = (new(0.5f), Color.Clear);
        var (from, to) = (Vector2.Zero, friend.Rect.AnchoredPosition + new Vector2(0, tall * 0.45f));
        var (drawn, isFire) = (treat.Sprite?.Size ?? Vector2.One, Hero == AtTheHungryFurnace.Stoker);
        treat.Transform.LocalScale = new Vector3(large / MathF.Max(drawn.X, drawn.Y));
        Tweens.Sequence(treat).InsertCall(Winds, () => (from, treat.Color) = (HandOnScreen, Color.White)).Insert(Winds, Tweens.Value(0f, 1f, flies, way =>
            {
                treat.Rect.AnchoredPosition = Vector2.Lerp(from, to, way) + new Vector2(0, high * 4 * way * (1 - way));
                treat.Transform.LocalAngle = -360 * way;
            }).SetEase(Ease.Linear)).InsertCall(Winds + flies, () =>
            {
                treat.Color = Color.Clear;
                Hear(isFire ? "Fire_On" : "Eat");
                var thanks = Put(friend, isFire ? "Place/Fire" : "Place/Heart", 0, tall * (isFire ? 0.9f : 1.05f), 0);
                var size = tall * (isFire ? 0.7f : 0.3f) / (thanks.Sprite?.Size.Y ?? 1);
                Tweens.Sequence(thanks).Insert(0, thanks.Transform.TweenScale(size, 0.2f).SetEase(Ease.OutBack)).Insert(isFire ? 0.5f : 1.1f, thanks.Transform.TweenScale(0, 0.2f)).SetRealTime();
            }).SetRealTime();
    }

    /// <summary>Who was there when he came, if it wasn't the goat: she mostly is.</summary>
    static readonly FrozenDictionary<int, string> Friends = new (string Who, int[] Heroes)[]
    {
        // She has had a plan, and is still at it.
        ("FullGoat", [BehindTheLoad.Farmer]), ("Duchess", [44]), ("Galewing", [BeforeTheMoon.Friend, 104]),
        ("Villager", [AtTheGreatFever.Doctor, BehindTheLoad.Cook, 3, 6, 18, 23, 25, 26, 27, 29, 30, 31, 32, 33, 36, 38, 45, 48, 49, 101, 102, 103, 107, 109, 110]),
    }.SelectMany(static friend => friend.Heroes.Select(hero => (hero, friend.Who))).ToFrozenDictionary(static friend => friend.hero, static friend => friend.Who);

    /// <summary>Those who have no legs: what they are put together from, and how far up.</summary>
    static readonly FrozenDictionary<int, (string Part, float Up)[]> Legless = new Dictionary<int, (string, float)[]>
    {
        [AtTheHungryFurnace.Stoker] = [("Furnace", 0), ("Furnace_Blaze", 19), ("Furnace_Lips", 0), ("Furnace_Glad", 0)], [OutOfTheWhale.Sailor] = [("Whale", 100), ("Whale_Glad", 100)],
        [InTheWatchfulWood.Forester] = [("Owl", 0)], [16] = [("Mole", 0)], [41] = [("Mole", 0)],
    }.ToFrozenDictionary();

    /// <summary>In a wide window there is room for a friend as far as here: then the words begin.</summary>
    const float Words = 260;

    /// <summary>Whoever was there when he came wants to see him once more. In a narrow window there is no room for two.</summary>
    internal void Welcome()
    {
        var (friend, one, tall, aside) = (Point("Neighbour"), default(FigureGraphic), 360f, 0f);
        if (Legless.TryGetValue(Hero, out var parts))
        {
            var size = tall / (Sprites.Find("Place/" + parts[0].Part)?.Size.Y ?? tall);
            foreach (var (part, up) in parts) aside = MathF.Max(aside, PutJoint(friend, "Place/" + part, 0, up * size, size).Sprite?.Rect.Right * size ?? 0);
        }
        else
        {
            var who = Friends.GetValueOrDefault(Hero, "Goat");
            one = new FigureGraphic("Show/" + who) { TakesTaps = false, IsRealTime = true, Animation = "Idle" };
            if (who == "Villager") one.Skin = $"{Hero % 10}";
            one.Skeleton.Scale = new Vector2(tall / one.Skeleton.Height);
            aside = one.Skeleton.AreaIn("Idle").Right * one.Skeleton.Scale.X;
            friend.With(one);
        }
        // On the other side than what he holds out, and never behind the words.
        var there = new Vector2(Words * Squeeze - aside, Ground - 40);
        var home = there - new Vector2(0, 620);
        Fore.Children.Add(friend.With(new Neighbour(this, one, home, there, tall)).At(Align.MiddleCenter, home.X, home.Y));
    }
}

/// <summary>Comes by, or up from below, is glad, gets something for it and stays.</summary>
sealed class Neighbour(RevealSet set, FigureGraphic? figure, Vector2 home, Vector2 there, float tall) : MonoEntity
{
    const float Waits = 0.8f, Walks = 1.1f, Looks = 0.5f, Cheers = 2;

    float _time;
    int _does = -1;

    protected override void OnFrame()
    {
        base.OnFrame();
        _time += Time.RealDelta;
        var does = _time < Waits ? 0 : _time < Waits + Walks ? 1 : _time < Waits + Walks + Looks ? 2 : _time < Waits + Walks + Looks + Cheers ? 3 : 4;
        if (does is 1 or 2) Object.Rect.AnchoredPosition = Vector2.Lerp(home, there, MathF.Min(1, (_time - Waits) / Walks));
        if (does == 3) Object.Transform.LocalScale = new Vector3(1, 1 + 0.09f * MathF.Abs(MathF.Sin((_time - Waits - Walks - Looks) * 9)), 1);
        if (does == _does) return;
        _does = does;
        Object.Transform.LocalScale = Vector3.One;
        if (figure != null)
            figure.Animation = does == 1 ? "Walk" : does == 3 && figure.Skeleton.Rig.HasAnimation("Cheer") ? "Cheer" : does == 4 && figure.Skeleton.Rig.HasAnimation("Eat") ? "Eat" : "Idle";
        if (does != 3) return;
        // He has seen who is there.
        set.Greet();
        set.Treat(Object, tall);
    }
}
