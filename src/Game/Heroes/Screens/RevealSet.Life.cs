using System.Collections.Frozen;

namespace Brindlemoor.Game;

/// <summary>His poster goes on living for as long as anybody looks at it.</summary>
partial class RevealSet
{
    /// <summary>Where sparks fly instead of snow.</summary>
    static readonly FrozenSet<int> Hot = FrozenSet.Create(9, 17, 18, 20, 27, 29, 34);

    static readonly Emitter Snowfall = new()
    {
        Pictures = ["Effect/Snow", "Effect/Snowflake"], Burst = 0, Rate = 11, Life = new(5, 7), Area = new(2600, 60), Direction = new(255, 275), Speed = new(150, 270), Sway = 34, Size = new(16, 40), Spin = new(-60, 60), Most = 80,
        Colors = new((0, Color.Clear), (0.1f, Color.White), (0.85f, Color.White), (1, Color.Clear)),
    };

    static readonly Emitter Embers = new()
    {
        Pictures = ["Effect/Ember", "Effect/Glow"], Rate = 14, Life = new(2, 4), Area = new(2400, 100), Direction = new(75, 105), Speed = new(180, 420), Sway = 40, Size = new(12, 34), Most = 70,
        Colors = new((0, Color.Clear), (0.1f, Color.Hex("#FFE08A")), (0.6f, Color.Hex("#FF8F2B")), (1, Color.Clear)),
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

    /// <summary>Who was there when he came, if it wasn't the goat: she mostly is.</summary>
    static readonly FrozenDictionary<int, string> Friends = new (string Who, int[] Heroes)[]
    {
        // She has had a plan, and is still at it.
        ("FullGoat", [BehindTheLoad.Farmer]), ("Bison", [BehindTheLoad.Cook]), ("Duchess", [44]), ("Galewing", [BeforeTheMoon.Friend, 104]),
        ("Villager", [AtTheGreatFever.Doctor, 6, 18, 23, 25, 26, 27, 29, 30, 31, 32, 33, 36, 38, 45, 48, 49, 101, 102, 103, 107, 109, 110]),
    }.SelectMany(static friend => friend.Heroes.Select(hero => (hero, friend.Who))).ToFrozenDictionary(static friend => friend.hero, static friend => friend.Who);

    /// <summary>Those who have no legs: what they are put together from, and how far up.</summary>
    static readonly FrozenDictionary<int, (string Part, float Up)[]> Legless = new Dictionary<int, (string, float)[]>
    {
        [AtTheHungryFurnace.Stoker] = [("Furnace", 0), ("Furnace_Blaze", 19), ("Furnace_Lips", 0), ("Furnace_Glad", 0)], [OutOfTheWhale.Sailor] = [("Whale", 100), ("Whale_Glad", 100)],
        [InTheWatchfulWood.Forester] = [("Owl", 0)], [16] = [("Mole", 0)], [41] = [("Mole", 0)],
    }.ToFrozenDictionary();

    /// <summary>Whoever was there when he came wants to see him once more.</summary>
    internal void Welcome()
    {
        var (friend, one, tall) = (Point("Neighbour"), default(FigureGraphic), IsWide ? 360f : 250);
        if (Legless.TryGetValue(Hero, out var parts))
        {
            var size = tall / (Sprites.Find("Place/" + parts[0].Part)?.Size.Y ?? tall);
            foreach (var (part, up) in parts) PutJoint(friend, "Place/" + part, 0, up * size, size);
        }
        else
        {
            var who = Friends.GetValueOrDefault(Hero, "Goat");
            one = new FigureGraphic("Show/" + who) { TakesTaps = false, IsRealTime = true, Animation = "Idle" };
            if (who == "Villager") one.Skin = $"{Hero % 10}";
            one.Skeleton.Scale = new Vector2(tall / one.Skeleton.Height);
            friend.With(one);
        }
        var edge = -Screen.Window.Width / 2;
        // Beside his feet nobody stands in what he holds.
        var there = IsWide ? new Vector2(310 * Squeeze, Ground - 40) : new(edge + 190, Ground - 20);
        var home = IsWide ? there - new Vector2(0, 620) : new(edge - 300, there.Y);
        Fore.Children.Add(friend.With(new Neighbour(this, one, home, there, Hero == BehindTheLoad.Farmer)).At(Align.MiddleCenter, home.X, home.Y));
    }
}

/// <summary>Comes by, or up from below, is glad and goes home, and after a while comes again.</summary>
sealed class Neighbour(RevealSet set, FigureGraphic? figure, Vector2 home, Vector2 there, bool chews) : MonoEntity
{
    const float Waits = 0.8f, Walks = 1.5f, Looks = 0.7f, Cheers = 1.6f, Leaves = Waits + Walks + Looks + Cheers, Again = Leaves + Walks + 0.6f;

    float _time;
    int _does = -1;

    protected override void OnFrame()
    {
        base.OnFrame();
        _time = (_time + Time.RealDelta) % Again;
        var does = _time < Waits ? 0 : _time < Waits + Walks ? 1 : _time < Leaves - Cheers ? 2 : _time < Leaves ? 3 : 4;
        if (does is 1 or 4) Object.Rect.AnchoredPosition = Vector2.Lerp(home, there, Math.Clamp((does == 1 ? _time - Waits : Leaves + Walks - _time) / Walks, 0, 1));
        if (does == 3) Object.Transform.LocalScale = new Vector3(1, 1 + 0.09f * MathF.Abs(MathF.Sin((_time - Leaves) * 9)), 1);
        if (does == _does) return;
        _does = does;
        Object.Transform.LocalScale = Vector3.One;
        if (figure != null)
        {
            // Whoever came up beside him looks at him.
            figure.Skeleton.FlipX = does < 4 && home.X != there.X;
            figure.Animation = does is 1 or 4 ? "Walk" : does == 3 && figure.Skeleton.Rig.HasAnimation("Cheer") ? "Cheer" : chews ? "Eat" : "Idle";
        }
        // He has seen who is there.
        if (does == 3) set.Greet();
    }
}
