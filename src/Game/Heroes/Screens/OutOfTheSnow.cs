namespace Brindlemoor.Game;

/// <summary>One heap after another comes up in the snow. The mole who makes them has no idea who else digs here.</summary>
sealed class OutOfTheSnow : FineMorning
{
    const float Pops = 0.95f, Feels = 1.5f, Bursts = 1.95f, Rises = 0.26f, Falls = 0.24f, Lands = Bursts + Rises + Falls, Leaves = Lands + 1.35f, Sits = 1.3f;
    /// <summary>They come nearer, and somebody is in the last.</summary>
    static readonly (float X, float Y, float Size)[] Heaps = [(-330, 165, 0.2f), (-120, 150, 0.26f), (130, 140, 0.32f), (330, 80, 0.42f), (0, -10, 1)];
    /// <summary>How large the mole is, what he holds, and how high above his chin.</summary>
    const float Mole = 10 / 3f, OnTop = 2.1f, Load = 2.7f, Full = 0.85f, Above = 455, Half = 120, High = 110;
    const float Sign = 1.9f, Beside = 0.62f, End = 300, Edge = 372, Deep = -190, Peeks = 56;

    static readonly Emitter Snow = new()
    {
        Pictures = ["Place/Clump", "Effect/Snow"], Burst = 60, Life = new(0.7f, 1.3f), Area = new(420, 120), Direction = new(30, 150), Speed = new(500, 1900), Pull = new(0, -2600), Size = new(40, 150), Spin = new(-300, 300), Most = 70,
    };

    /// <summary>Who is used to digging, or to what comes out of the ground.</summary>
    internal static readonly int[] Diggers = [4, 6, 10, 12, 16, 18, 19, 26, 40, 44, 47];

    RevealSet _set = null!;
    Image _mole = null!, _load = null!;

    internal override (string First, string Then) Tale => ("Arrival/Snow", "Arrival/SnowThen");
    internal override float? Turned => Bursts;

    internal override float Begin(RevealSet set, Sequence show)
    {
        _set = set;
        OpenMorning(set);
        set.Actor.Transform.LocalScale = Vector3.Zero;
        set.IsArmed = false;
        set.Act("Lift");
        _mole = set.PutJoint(set.Behind, "Place/Mole", 0, -300, Mole);
        _mole.Object.Active = false;
        Dig(show);
        set.Gather(2, 360, isHere: true);
        show.InsertCall(Pops, () =>
            {
                _mole.Object.Active = true;
                Sound.Play("Chirp");
            })
            .Insert(Pops, _mole.Rect.TweenAnchoredY(40, 0.22f).SetEase(Ease.OutBack)).InsertCall(Feels, () =>
            {
                _mole.Sprite = Sprites.Find("Place/Mole_Gasp");
                set.Crowd("Dread");
            });
        set.Shake(show, Feels, 14, Bursts - Feels);
        show.InsertCall(Bursts, () =>
        {
            _mole.Object.Active = false;
            set.Crowd("Cheer");
            set.ThrowFar(Snow, 0);
            Sound.Play("Stomp");
            Sound.Play("Hero_New");
        });
        Rise(show);
        return Leaves;
    }

    void Dig(Sequence show)
    {
        var seconds = Pops / Heaps.Length;
        foreach (var (i, (x, y, size)) in Heaps.Index())
        {
            var heap = _set.PutJoint(_set.Behind, "Place/Heap", x, y, 0);
            show.Insert(i * seconds, heap.Transform.TweenScale(size * Mole, 0.2f).SetEase(Ease.OutBack)).InsertCall(i * seconds, static () => Sound.Play("Footstep")).InsertCall(Bursts, () => heap.Object.Active = false);
            // It swells before it bursts.
            if (i == Heaps.Length - 1) show.Insert(Feels, heap.Transform.TweenScale(new Vector3(1.15f, 1.75f, 1) * Mole, Bursts - Feels).SetEase(Ease.InQuad)).Insert(Feels, _mole.Rect.TweenAnchoredY(190, Bursts - Feels).SetEase(Ease.InQuad));
        }
    }

    /// <summary>With what he brings in his hands, and with the mole on it.</summary>
    void Rise(Sequence show)
    {
        var (actor, hands, half) = (_set.Actor, (_set.Chin + Above) * Full, Half * Full);
        _load = _set.Put(_set.Beside, $"Load/{_set.Hero}", 0, hands, Load * Full);
        _load.Rect.Pivot = new(0.5f);
        var rider = _set.PutJoint(_set.Beside, "Place/Mole_Gasp", 0, hands + half, OnTop * Full);
        _load.Object.Active = rider.Object.Active = false;
        void Stand(float high)
        {
            actor.Rect.AnchoredPosition = new(0, high);
            _load.Rect.AnchoredPosition = new(0, hands + high);
            rider.Rect.AnchoredPosition = new(0, hands + half + high * 1.15f);
        }
        show.InsertCall(Bursts, () =>
            {
                actor.Transform.LocalScale = new Vector3(Full);
                _load.Object.Active = rider.Object.Active = true;
                _set.Feel("Glad", lasts: true);
            })
            .Insert(Bursts, Tweens.Value(-420f, High, Rises, Stand).SetEase(Ease.OutQuad)).Insert(Bursts + Rises, Tweens.Value(High, 0f, Falls, Stand).SetEase(Ease.InQuad))
            .InsertCall(Lands, () =>
            {
                _set.ThrowFar(RevealSet.Puff, 40);
                Sound.Play("Hit_Heavy");
            })
            .InsertCall(Lands + 0.5f, () => rider.Sprite = Sprites.Find("Place/Mole"));
        _set.Shake(show, Bursts, 50, 0.35f);
        // It takes a liking to what it sits on, and takes it along.
        var off = new Vector2(-_set.Side - 400, 0);
        show.InsertCall(Leaves - 0.3f, static () => Sound.Play("Squeal"));
        foreach (var (thing, up) in new[] { (_load, 0f), (rider, half) })
            show.Insert(Leaves - 0.3f, Tweens.Value(0f, 1f, 0.5f, way => thing.Rect.AnchoredPosition = Vector2.Lerp(new(0, hands + up), off + new Vector2(0, up), way) + new Vector2(0, 900 * way * (1 - way))));
        show.InsertCall(Leaves, () => _set.IsArmed = true);
    }

    internal override void Calm() => _set.StepForth(0.5f);

    /// <summary>Below a sign it is dry, and one hears everything.</summary>
    internal override void Finish(SceneObject sign, Sequence show, float named)
    {
        var (at, hidden) = (named + Sits, new Vector2(_set.IsWide ? Edge : End, Deep));
        var both = RevealSet.Point(Guest);
        sign.Children.Add(both);
        both.SiblingIndex = 0;
        both.Rect.AnchoredPosition = hidden;
        both.Active = false;
        both.Transform.LocalScale = new Vector3(_set.IsWide ? Beside : 1);
        var load = _set.Put(both, $"Load/{_set.Hero}", 0, 290, 1.3f);
        load.Rect.Pivot = new(0.5f);
        _set.PutJoint(both, "Place/Mole", 0, 0, Sign);
        show.InsertCall(at, () =>
            {
                both.Active = true;
                Sound.Play("Chirp");
            })
            .Insert(at, both.Rect.TweenAnchoredY(Peeks, 0.3f).SetEase(Ease.OutBack));
    }
}
