/*
 * Lets a hero arrive on the spout of a whale that breaks through the ice. Begin sets the stage,
 * Swim, Build and Blow add pictures and timed steps to one sequence, and Burst and Brighten change
 * the scene when their moment comes. Build has to run before the steps that move _whale, since
 * these take its Rect at once. The whale's parts are its children and follow it, while the hero is
 * placed separately, from the whale's position and the height of the water.
 */
namespace Brindlemoor.Game;

/// <summary>Something large swims below the ice. It only wants to give back whom it has found, through the hole on its head.</summary>
sealed class OutOfTheWhale : RevealPlay
{
    /// <summary>
    /// After the spout at 4.05 he is up at 4.55, rides the water until 5.75 and lands at 6.15. The
    /// whale must have settled before it draws breath: 2.6 + 0.18 + 0.45 = 3.23, just short of
    /// Fills.
    /// </summary>
    const float Passes = 1.1f, Turns = 1.25f, Cracks = 1.75f, Bursts = 2.6f, Settles = 0.45f, Fills = 3.25f, Spouts = 4.05f, Rises = 0.5f, Rests = 1.2f, Leaps = 0.4f, Greets = 0.3f;
    /// <summary>How high the hole on its head is, and what it blows up there.</summary>
    const float Head = 215, Deep = -900, High = 190, Size = 10 / 3f, Full = 0.86f, Small = 0.8f;
    static readonly Color Storm = Color.Hex("#86A6D2"), Dark = Color.Hex("#0A2348");

    static readonly Emitter Ice = new()
    {
        Pictures = ["Effect/IceShard", "Place/Clump"], Burst = 46, Life = new(0.8f, 1.5f), Area = new(900, 160), Direction = new(40, 140), Speed = new(700, 2000),
        Pull = new(0, -2600), Size = new(50, 170), Spin = new(-400, 400), Most = 60,
    };

    static readonly Emitter Spray = new()
    {
        Pictures = ["Effect/Drop", "Effect/Glow"], Burst = 30, Rate = 40, Life = new(0.9f, 1.6f), Area = new(300, 60), Direction = new(30, 150), Speed = new(300, 1000),
        Pull = new(0, -1300), Size = new(16, 46), Most = 90,
        Colors = new((0, Color.White), (0.8f, Color.Hex("#C8F4FF")), (1, Color.Clear)),
    };

    /// <summary>Who isn't lost.</summary>
    internal const int Sailor = 43;

    RevealSet _set = null!;
    SceneObject _whale = null!;
    Image _face = null!, _spout = null!, _foam = null!;

    internal override string Land => "Place/Sea";
    internal override (string First, string Then) Tale => ("Arrival/Ice", "Arrival/IceThen");
    internal override float? Turned => Bursts;
    internal override bool IsToldAbove => true;
    /// <summary>She is in the air until she lands on the quay, whether one knows her or not.</summary>
    internal override bool Unveils => true;
    /// <summary>
    /// Makes 1.3 seconds. Added to the 4.55 that Begin returns, this ends at 5.85, 0.3 before he
    /// lands.
    /// </summary>
    internal override float Lasts(Battle.SkillShape? trick) => Rests + Leaps - Greets;

    internal override float Begin(RevealSet set, Sequence show)
    {
        _set = set;
        set.Open(Land);
        (set.Land.Color, set.Gloom.Color) = (Storm, Dark.WithAlpha(0.36f));
        set.Gather(4, 320, isHere: true);
        set.Actor.Transform.LocalScale = Vector3.Zero;
        set.Act("Hang");
        Swim(show);
        Build();
        // Shoots from -900 to 345, which is 130 too high, then drops to 215 with a bounce.
        show.InsertCall(Bursts, Burst).Insert(Bursts, _whale.Rect.TweenAnchoredY(Head + 130, 0.18f).SetEase(Ease.OutQuad))
            .Insert(Bursts + 0.18f, _whale.Rect.TweenAnchoredY(Head, Settles).SetEase(Ease.OutBounce));
        set.Shake(show, Bursts, 60, 0.5f);
        set.Blaze(show, Bursts, Color.White, 0.5f, 0.2f);
        // It has something in its mouth and holds its breath.
        show.InsertCall(Fills, () =>
        {
            Look("Full");
            Sound.Play("Breath");
        }).Insert(Fills, _whale.Transform.TweenScale(new Vector3(Full * 1.06f, Full * 0.93f, 1), Spouts - Fills));
        set.Shake(show, Spouts - 0.35f, 10, 0.35f);
        Blow(show);
        // When he has reached the top of the water; the waves, the fish and the leap come after
        // it.
        return Spouts + Rises;
    }

    /// <summary>It passes once, comes back, and knocks.</summary>
    void Swim(Sequence show)
    {
        var shadow = _set.PutJoint(_set.Behind, "Place/Whale_Shadow", -_set.Side - 500, -60, Size * 0.7f);
        // The negative width mirrors the shadow for its way to the right. At Turns it becomes
        // positive and larger, and the shadow comes back to reach the middle at 1.75, with the
        // first crack.
        shadow.Transform.LocalScale = new(-Size * 0.7f, Size * 0.7f, 1);
        var cracks = _set.PutJoint(_set.Behind, "Place/Cracks", 0, -50, Size);
        cracks.Transform.LocalScale = Vector3.Zero;
        show.InsertCall(0.1f, static () => Sound.Play("Hum")).Insert(0, shadow.Rect.TweenAnchoredX(_set.Side + 500, Passes).SetEase(Ease.Linear)).InsertCall(0.5f, () => _set.Crowd("Dread"))
            .InsertCall(Turns, () => shadow.Transform.LocalScale = new Vector3(Size * 1.1f)).Insert(Turns, shadow.Rect.TweenAnchoredX(0, Cracks - Turns).SetEase(Ease.OutQuad));
        // Three knocks, at 1.75, 1.92 and 2.09, widen the same picture and shake harder each time,
        // by 12, 20 and 28.
        foreach (var (i, way) in new[] { 0.4f, 0.7f, 1 }.Index())
        {
            var at = Cracks + i * 0.17f;
            show.InsertCall(at, static () => Sound.Play("Ice")).Insert(at, cracks.Transform.TweenScale(Size * way, 0.07f));
            _set.Shake(show, at, 12 + 8 * i, 0.15f);
        }
        // Then there is nothing to be heard or seen.
        show.InsertCall(Cracks + 0.4f, _set.Flee).Insert(Cracks + 0.45f, shadow.TweenAlpha(0, 0.2f)).InsertCall(Bursts, () => (shadow.Object.Active, cracks.Object.Active) = (false, false));
    }

    void Build()
    {
        _whale = RevealSet.Point("Whale").At(Align.MiddleCenter, 0, Deep);
        _whale.Transform.LocalScale = new Vector3(Full);
        _set.Behind.Children.Add(_whale);
        // Its water comes out of its head, so it begins behind it.
        (_spout, _foam) = (Part("Spout", -20), Part("Foam"));
        Part("Whale");
        _face = Part("Whale_Sly");
        _spout.Transform.LocalScale = new(Size, 0, 1);
        _foam.Object.Active = false;
    }

    Image Part(string name, float y = 0) => _set.PutJoint(_whale, "Place/" + name, 0, y, Size);

    void Look(string mood) => _face.Sprite = Sprites.Find("Place/Whale_" + mood);

    void Burst()
    {
        // Not a child of the whale, so the whale's scale has to be multiplied in here.
        var floes = _set.PutJoint(_set.Beside, "Place/Whale_Floes", 0, Head, Size * Full);
        floes.Object.Active = true;
        _set.ThrowFar(Ice, 60);
        Sound.Play("Stomp");
        Sound.Play("Ice");
        Sound.Play("Pour");
    }

    void Blow(Sequence show)
    {
        var actor = _set.Actor;
        var (up, rests) = (Spouts + Rises, Spouts + Rises + Rests);
        // Takes a height in the whale's own measure, stretches the water to it and puts the hero
        // on top. His place isn't scaled with the whale, hence the factor Full: at 190 he is at
        // 215 + 163.4 = 378.4.
        void Stand(float high)
        {
            _spout.Transform.LocalScale = new(Size, Size * high / 800, 1);
            (_foam.Object.Active, _foam.Rect.AnchoredPosition) = (high > 60, new(0, high));
            actor.Rect.AnchoredPosition = new(0, _whale.Rect.AnchoredPosition.Y + high * Full);
        }
        // He turns over once around his middle.
        void Tumble(float way)
        {
            const float middle = 330, high = 500;
            var (sin, cos) = MathF.SinCos(way * MathF.Tau);
            actor.Transform.LocalAngle = way * 360;
            // Sine and cosine shift him so that the point 330 above his pivot stays still while he
            // turns; the last term adds a hop of at most 125. At the end both are zero. This adds
            // to the position Stand has just written, so Stand has to run first in each frame, or
            // the shifts would pile up.
            actor.Rect.AnchoredPosition += new Vector2(middle * sin, middle * (1 - cos) + high * way * (1 - way));
        }
        show.InsertCall(Spouts, () =>
            {
                Look("Glad");
                // Undoes the squeeze of the held breath.
                _whale.Transform.LocalScale = new Vector3(Full);
                Brighten();
            })
            .Insert(Spouts, actor.Transform.TweenScale(Small, Rises * 0.5f)).Insert(Spouts, Tweens.Value(0f, High, Rises, Stand).SetEase(Ease.OutBack))
            .Insert(Spouts, Tweens.Value(0f, 1f, Rises, Tumble));
        // Each wave takes 0.4 seconds, starts and ends at 190 and dips to 146 half way, so they
        // join without a jump.
        for (var wave = 0; wave < 3; wave++) show.Insert(up + wave * Rests / 3, Tweens.Value(0f, MathF.Tau, Rests / 3, way => Stand(High - 22 * (1 - MathF.Cos(way)))));
        var (from, to) = (Vector2.Zero, new Vector2(_set.IsWide ? -760 : -190, -40));
        show.InsertCall(rests, () =>
            {
                // Only now is it known where the water has carried him, so the zero set before is
                // replaced here.
                from = actor.Rect.AnchoredPosition;
                _set.Act("Cheer");
                Sound.Play("Spin");
            })
            .Insert(rests, Tweens.Value(0f, 1f, Leaps, way =>
            {
                // The arc adds 225 half way and nothing at either end. The lean starts from zero,
                // which looks the same as the full turn Tumble ended with.
                actor.Rect.AnchoredPosition = Vector2.Lerp(from, to, way) + new Vector2(0, 900 * way * (1 - way));
                actor.Transform.LocalAngle = 24 * MathF.Sin(way * MathF.PI);
            }).SetEase(Ease.InQuad));
        _set.Shake(show, Spouts, 40, 0.4f);
        _set.Blaze(show, Spouts, Color.White, 0.35f, 0.15f);
        _set.Light(show, Spouts, Color.White, 0.8f, 0.3f);
        // The fish hits at 5.15, and his face is glad again at 5.45, before he leaps.
        Pay(show, up + 0.6f);
    }

    void Brighten()
    {
        (_set.Land.Color, _set.Gloom.Color, _set.Rays.Color) = (Color.White, Dark.WithAlpha(0.1f), Color.Hex("#FFF6C8").WithAlpha(0.5f));
        var rainbow = _set.Put(_set.Behind, "Place/Rainbow", 0, 60, 1.3f);
        // As the first sibling it is drawn behind the whale and whatever else is there.
        rainbow.Object.SiblingIndex = 0;
        rainbow.Color = Color.Clear;
        rainbow.TweenColor(Color.White, 0.5f).SetRealTime();
        _set.Throw(Spray, isLasting: true, Head + High);
        Sound.Play("Hero_Epic");
    }

    /// <summary>Something else had been in there as well, and finds a better place.</summary>
    void Pay(Sequence show, float at)
    {
        const float falls = 0.3f, size = 3, hat = 330, rests = 0.3f;
        var fish = _set.PutJoint(_set.Keep("Head"), "Place/Fish", 0, 1700, size);
        // It hangs up there from the start, so it stays clear until it falls at 4.85.
        fish.Color = Color.Clear;
        show.InsertCall(at - falls, () => fish.Color = Color.White).Insert(at - falls, fish.Rect.TweenAnchoredY(hat, falls).SetEase(Ease.InQuad)).InsertCall(at, () =>
            {
                _set.Feel("Ouch", lasts: true);
                Sound.Play("Clong");
            })
            .InsertCall(at + rests, () => _set.Feel("Glad", lasts: true));
    }
}
