namespace Brindlemoor.Game;

/// <summary>How somebody comes into the village. The seldomer one meets his kind, the greater it is; each kind has its own place and its own story.</summary>
public abstract class RevealPlay
{
    public static RevealPlay Of(Rarity rarity) => rarity switch { Rarity.Common => new FromTheSnow(), Rarity.Legend => new AlongTheLamps(), _ => new OutOfTheIce() };

    /// <summary>The last part of the names of what his name and his gifts stand on.</summary>
    internal abstract string Style { get; }
    /// <summary>The picture of his place.</summary>
    internal abstract string Land { get; }
    internal abstract Color Light { get; }
    /// <summary>Of the quiet place on which his name is read.</summary>
    internal virtual Color Shade => Color.Hex("#101A4A");
    internal virtual Color Name => Color.White;
    internal virtual int Letters => 96;
    /// <summary>How he shows what he can do, and when the blow of it lands.</summary>
    internal virtual (string Name, float Blow) Deed => ("Skill", 0.62f);
    /// <summary>His name is written with light, letter after letter.</summary>
    internal virtual bool IsCarved => false;

    /// <summary>From the blow until one reads his name.</summary>
    internal virtual float Named => 1.5f;

    /// <summary>What his blow does to the place.</summary>
    internal virtual void Strike(RevealSet set) { }

    /// <summary>Lets him come. Answers when he is there and shows what he can do.</summary>
    internal abstract float Begin(RevealSet set, Sequence show);
}

/// <summary>He walks in from the night, white with snow, and shakes it off under the village's lantern.</summary>
sealed class FromTheSnow : RevealPlay
{
    const float Walk = 1.15f, Start = -820, Pause = 0.35f, Shake = 0.5f, LanternX = -540;
    static readonly Color Night = Color.Hex("#141C4E"), Dusk = Color.Hex("#6F7CC4"), Unlit = Color.Hex("#39458F"), Warm = Color.Hex("#FFCB6B");

    static readonly Emitter Clumps = new()
    {
        Pictures = ["Place/Clump", "Effect/Snow"], Burst = 34, Life = new(0.5f, 1), Area = new(260, 560), Direction = new(0, 360), Speed = new(380, 1100), Pull = new(0, -1900), Size = new(14, 58), Spin = new(-300, 300),
        Colors = new((0, Color.White), (0.8f, Color.White), (1, Color.Clear)), Most = 40,
    };
    static readonly Emitter Drifting = new()
    {
        Pictures = ["Effect/Snow"], Burst = 60, Rate = 26, Life = new(3, 5), Area = new(3600, 1900), Direction = new(282, 320), Speed = new(130, 340), Sway = 26, Size = new(8, 26), Most = 150,
        Colors = new((0, Color.Clear), (0.15f, Color.White), (0.85f, Color.White), (1, Color.Clear)),
    };

    internal override string Style => "Common";
    internal override string Land => "Place/Village";
    internal override Color Light => Color.Hex("#7CC4FF");

    internal override float Begin(RevealSet set, Sequence show)
    {
        set.Open(Land);
        (set.Land.Color, set.Gloom.Color) = (Dusk, Night.WithAlpha(0.75f));
        set.PutLight(set.Behind, LanternX + 150, 760, 1500, Warm.WithAlpha(0.8f));
        // it hangs towards the newcomer
        set.PutTall(set.Behind, "Place/Lantern", LanternX, 30).Transform.LocalScale = new(-1, 1, 1);
        set.Throw(Drifting, isLasting: true, 500);
        var cap = set.PutOnHead("Place/SnowCap").Object;
        set.Actor.Rect.AnchoredPosition = new(Start, 0);
        set.LooksRight = true;
        set.Act("Walk");
        var (there, shakes, free) = (Walk, Walk + Pause, Walk + Pause + Shake);
        show.Insert(0, set.Actor.Rect.TweenAnchoredX(0, Walk).SetEase(Ease.Linear))
            .Insert(0, Tweens.Value(1f, 0f, Walk, left => set.Figure.Color = Color.Lerp(Color.White, Unlit, Math.Min(1, 1.6f * left))))
            .InsertCall(there, () =>
            {
                set.LooksRight = false;
                set.Act("Idle");
            })
            .InsertCall(shakes, () =>
            {
                set.Pace = 6;
                set.Act("Look");
                Sound.Play("Shiver");
            })
            .Insert(shakes, set.Actor.Transform.TweenShake(new(26, 4), Shake, 26))
            .InsertCall(shakes + Shake * 0.6f, () =>
            {
                cap.Active = false;
                set.Throw(Clumps, y: 480);
                Sound.Play("Hero_New");
            })
            .InsertCall(free, () =>
            {
                set.Pace = 1;
                set.Cheer(3, 700);
            })
            .Insert(shakes, Tweens.Value(0f, 1f, Shake, light => (set.Land.Color, set.Gloom.Color) = (Color.Lerp(Dusk, Color.White, light), Night.WithAlpha(0.75f - 0.5f * light))));
        for (var step = 0.1f; step < Walk; step += 0.25f) show.InsertCall(step, static () => Sound.Play("Footstep"));
        return free;
    }
}

/// <summary>The Long Frost has kept somebody in the ice of the lake. What he is known for comes and sets him free.</summary>
sealed class OutOfTheIce : RevealPlay
{
    const float First = 0.95f, Second = 1.35f, Bursts = 1.75f;
    static readonly Color Deep = Color.Hex("#0F1847"), Dusk = Color.Hex("#8C93CF"), Violet = Color.Hex("#D9A8FF"), Frost = Color.Hex("#E9FBFF");

    static readonly Emitter Glitter = new()
    {
        Pictures = ["Effect/Glow"], Burst = 20, Rate = 16, Life = new(2.4f, 4), Area = new(2400, 700), Direction = new(80, 100), Speed = new(50, 160), Sway = 30, Size = new(10, 30), Most = 80,
        Colors = new((0, Color.Clear), (0.2f, Color.Hex("#CFFCEB")), (0.7f, Color.Hex("#E6C8FF")), (1, Color.Clear)),
    };

    internal override string Style => "Epic";
    internal override string Land => "Place/Lake";
    internal override Color Light => Color.Hex("#DDB2FF");
    internal override Color Name => Color.Hex("#FBE9FF");
    internal override int Letters => 102;
    internal override float Named => 1.6f;

    internal override float Begin(RevealSet set, Sequence show)
    {
        set.Open(Land);
        (set.Land.Color, set.Gloom.Color) = (Dusk, Color.Hex("#050824").WithAlpha(0.8f));
        set.PutLight(set.Behind, 0, 430, 2200, Violet.WithAlpha(0.3f));
        var glow = set.PutLight(set.Behind, 0, 430, 1100, Violet.WithAlpha(0.6f));
        set.Act("Idle");
        set.Pace = 0.04f;
        set.IsArmed = false;
        set.Hide(Deep, Violet);
        var ice = set.PutTall(set.Front, "Place/Ice");
        set.Throw(Glitter, isLasting: true, 500);
        set.OpenEyes(show, First - 0.2f, Bursts, Frost);
        set.Approach(show, 0.86f, Bursts);
        // his heart
        foreach (var beat in new[] { 0.3f, 0.48f, 1.05f, 1.2f })
            show.Insert(beat, Tweens.Value(1f, 0f, 0.3f, warm => glow.Color = Violet.WithAlpha(0.6f + 0.4f * warm))).InsertCall(beat, static () => Sound.Play("Heart"));
        if (set.Trick is { } trick) RevealTrick.Free(set, show, trick, First, Second, Bursts);
        foreach (var (at, look, strength) in new[] { (First, "Place/Ice1", 16f), (Second, "Place/Ice2", 26f) })
        {
            show.InsertCall(at, () =>
            {
                ice.Sprite = Sprites.Find(look);
                Sound.Play("Ice");
            });
            set.Shake(show, at, strength, 0.22f);
        }
        show.InsertCall(Bursts, () =>
        {
            ice.Object.Active = false;
            set.PutTall(set.Front, "Place/Ice_Broken", 0, -30);
            set.Pace = 1;
            set.IsArmed = true;
            set.ThrowFar(RevealSet.Shards, 420);
            (set.Land.Color, set.Gloom.Color, set.Rays.Color) = (Color.White, Color.Hex("#050824").WithAlpha(0.25f), Violet.WithAlpha(0.5f));
            Sound.Play("Hero_Epic");
            set.Cheer(5);
        });
        set.Shake(show, Bursts, 46, 0.4f);
        set.Blaze(show, Bursts, Frost, 0.5f, 0.15f);
        set.Light(show, Bursts, Frost, 0.9f, 0.22f);
        return Bursts;
    }
}

/// <summary>The Landlord's toll keeper puts out the lamps of the road. One stays in its way, and with one blow it is morning.</summary>
sealed class AlongTheLamps : RevealPlay
{
    const float Comes = 1.5f, Walk = 0.65f, Waits = 2.75f, Small = 0.7f, Aside = 470, Forward = 0.5f;
    static readonly float[] Steps = [0.35f, 0.8f, 1.25f];
    /// <summary>Where the bowls of the lamps are, to both sides, and how large their fires; the farthest first.</summary>
    static readonly (float X, float Y, float Size)[] Bowls = [(395, 614, 0.86f), (760, 724, 1.35f), (1620, 860, 2.2f)];
    static readonly Color Dusk = Color.Hex("#9A7CC0"), Night = Color.Hex("#2B2A70"), Ink = Color.Hex("#0C0820"), Dawn = Color.Hex("#4A0F62"), Gold = Color.Hex("#FFD46B"), Fire = Color.Hex("#FFA94D");

    static readonly Emitter Sparks = new()
    {
        Pictures = ["Effect/Star", "Effect/Glow"], Burst = 40, Rate = 30, Life = new(2, 3.6f), Area = new(3000, 500), Direction = new(78, 102), Speed = new(110, 330), Sway = 30, Size = new(12, 34), Growth = 0.4f, Spin = new(-90, 90), Most = 130,
        Colors = new((0, Color.Clear), (0.15f, Color.Hex("#FFF0A8")), (0.7f, Color.Hex("#FFC94D")), (1, Color.Clear)),
    };

    readonly List<SceneObject> _fires = [];
    Image _sun = null!;
    Colossus _foe = null!;

    internal override string Style => "Legend";
    internal override string Land => "Place/Road";
    internal override Color Light => Color.Hex("#FFD45E");
    internal override Color Name => Color.Hex("#FFE373");
    internal override int Letters => 112;
    internal override bool IsCarved => true;
    internal override Color Shade => Color.Hex("#3A0F52");
    internal override (string Name, float Blow) Deed => ("Soar", 1.19f);
    internal override float Named => 2.7f;

    internal override float Begin(RevealSet set, Sequence show)
    {
        set.Open(Land);
        (set.Land.Color, set.Gloom.Color) = (Dusk, Ink.WithAlpha(0.6f));
        _sun = set.Put(set.Behind, "Place/Sun");
        (_sun.Color, _sun.Transform.LocalScale) = (Color.Clear, new Vector3(0.3f));
        _sun.Object.At(Align.MiddleCenter, 0, 130);
        _fires.Clear();
        foreach (var (x, y, size) in Bowls)
            foreach (var side in new[] { -1, 1 })
            {
                _fires.Add(set.PutLight(set.Behind, side * x, y + 60 * size, 900 * size, Fire.WithAlpha(0.75f)).Object);
                _fires.Add(set.Put(set.Behind, "Place/Fire", side * x, y - 16 * size, size).Object);
            }
        _foe = new Colossus(set);
        foreach (var (i, at) in Steps.Index())
        {
            show.InsertCall(at, () =>
            {
                foreach (var fire in _fires.Skip(4 * i).Take(4)) fire.Active = false;
                Sound.Play("Stomp");
                Sound.Play("Fire_Off");
            })
                .Insert(at, Tweens.Value(0f, 1f, 0.2f, near => _foe.Near((i + near) / Steps.Length)))
                .Insert(at, Tweens.Value(i, i + 1f, 0.2f, dark => set.Land.Color = Color.Lerp(Dusk, Night, dark / Steps.Length)));
            set.Shake(show, at, 22 + 18 * i, 0.32f);
        }
        var stands = MathF.Min(Aside, set.Side - 230);
        (set.Actor.Rect.AnchoredPosition, set.Actor.Transform.LocalScale) = (new(set.Side + 300, 20), new Vector3(Small));
        set.Hide(Ink, Gold);
        set.Act("Walk");
        show.Insert(Comes, set.Actor.Rect.TweenAnchoredX(stands, Walk).SetEase(Ease.Linear)).InsertCall(Comes + Walk, () => set.Act("Idle"));
        set.OpenEyes(show, Comes + Walk + 0.1f, Waits + Deed.Blow, Gold);
        // up to its face, through it, and down on the other side
        var (up, down) = (Waits + 0.14f, Waits + Deed.Blow);
        show.Insert(up, set.Actor.Rect.TweenAnchored(new(stands * 0.6f, 350), 0.4f).SetEase(Ease.OutQuad)).Insert(down - 0.16f, set.Actor.Rect.TweenAnchored(new(-stands, 0), 0.16f).SetEase(Ease.InQuad));
        _foe.Strike(show, up + 0.14f);
        // He stays as he landed until it is over.
        var over = down + RevealTrick.Breaks(set.Trick);
        show.InsertCall(down + 0.04f, () => set.Pace = 0.05f).InsertCall(over - 0.4f, _foe.Crack).InsertCall(over + 0.8f, () => set.Pace = 1);
        set.Swing(show, down - 0.06f, new(60, 480));
        show.Insert(down + Named - Forward, set.Actor.Rect.TweenAnchored(Vector2.Zero, Forward).SetEase(Ease.InOutSine)).Insert(down + Named - Forward, set.Actor.Transform.TweenScale(1, Forward).SetEase(Ease.InOutSine));
        set.Shake(show, down, 60, 0.5f);
        set.Blaze(show, down, Gold, 0.3f, 0.12f);
        set.Light(show, down, Gold, 1, 0.3f);
        return Waits;
    }

    internal override void Strike(RevealSet set)
    {
        _foe.Fall();
        foreach (var fire in _fires) fire.Active = true;
        (set.Gloom.Color, set.Rays.Color) = (Dawn.WithAlpha(0.2f), Gold.WithAlpha(0.9f));
        set.Throw(Sparks, isLasting: true, -100);
        Sound.Play("Hero_Legend");
        Tweens.Sequence(_sun).Insert(0, Tweens.Value(0f, 1f, 0.6f, light => (set.Land.Color, _sun.Color) = (Color.Lerp(Night, Color.White, light), Color.White.WithAlpha(Math.Min(1, light * 2)))))
            .Insert(0, _sun.Transform.TweenScale(1.15f, 1.3f).SetEase(Ease.OutBack)).Insert(0, _sun.Rect.TweenAnchoredY(470, 1.3f).SetEase(Ease.OutCubic)).SetRealTime();
        set.Cheer(8);
    }
}

/// <summary>Somebody whom one knows steps into the lantern's light in something new.</summary>
sealed class FromTheDark : RevealPlay
{
    const float Seen = 0.7f;
    static readonly Color Night = Color.Hex("#141C4E");

    internal override string Style => "Common";
    internal override string Land => "Place/Village";
    internal override Color Light => Color.Hex("#7CC4FF");

    internal override float Begin(RevealSet set, Sequence show)
    {
        set.Open(Land);
        (set.Land.Color, set.Gloom.Color) = (Color.Hex("#6F7CC4"), Night.WithAlpha(0.8f));
        set.PutLight(set.Behind, 250, 760, 1500, Color.Hex("#FFCB6B").WithAlpha(0.8f));
        set.PutTall(set.Behind, "Place/Lantern", 400, 30);
        set.Act("Idle");
        set.Hide(Night, Light);
        show.InsertCall(Seen, () =>
        {
            (set.Land.Color, set.Gloom.Color) = (Color.White, Night.WithAlpha(0.25f));
            Sound.Play("Hero_New");
        });
        set.Blaze(show, Seen, Color.White, 0.7f, 0.4f);
        set.Light(show, Seen, Color.White, 1, 0.4f);
        return Seen;
    }
}
