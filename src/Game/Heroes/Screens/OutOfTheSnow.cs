namespace Brindlemoor.Game;

/// <summary>One heap after another comes up in the snow. The mole who makes them has no idea who else digs here.</summary>
sealed class OutOfTheSnow : FineMorning
{
    const float Pops = 0.75f, Feels = 1.35f, Bursts = 1.8f, Rises = 0.26f, Falls = 0.24f, Lands = Bursts + Rises + Falls, Leaves = Lands + 1.35f;
    /// <summary>They come nearer, and somebody is in the last.</summary>
    static readonly (float X, float Y, float Size)[] Heaps = [(-330, 165, 0.2f), (-120, 150, 0.26f), (130, 140, 0.32f), (330, 80, 0.42f), (0, -10, 1)];
    /// <summary>How large the mole is, what he holds, and how high above his chin.</summary>
    const float Mole = 10 / 3f, OnTop = 2.7f, Load = 2.7f, Full = 0.85f, Above = 455, Half = 120;

    static readonly Emitter Snow = new()
    {
        Pictures = ["Place/Clump", "Effect/Snow"], Burst = 60, Life = new(0.7f, 1.3f), Area = new(420, 120), Direction = new(30, 150), Speed = new(500, 1900), Pull = new(0, -2600), Size = new(40, 150), Spin = new(-300, 300), Most = 70,
    };

    /// <summary>Who is used to digging, or to what comes out of the ground.</summary>
    internal static readonly int[] Diggers = [4, 6, 10, 12, 16, 18, 19, 26, 40, 44, 47];

    RevealSet _set = null!;
    Image _mole = null!, _load = null!, _hole = null!, _rider = null!;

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
        set.Gather(2, 330, isHere: true);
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
        _rider = _set.PutJoint(_set.Beside, "Place/Mole_Gasp", 0, hands + half, OnTop * Full);
        _load.Object.Active = _rider.Object.Active = false;
        _hole = _set.PutJoint(_set.Front, "Place/Heap", 0, -64, Mole * 1.1f);
        _hole.Object.Active = false;
        // As long as he shoots up he is long and thin.
        void Stand(float grown, float wide)
        {
            actor.Transform.LocalScale = new(Full * wide, Full * grown, 1);
            _load.Rect.AnchoredPosition = new(0, hands * grown);
            _rider.Rect.AnchoredPosition = new(0, hands * grown + half);
        }
        show.InsertCall(Bursts, () =>
            {
                _load.Object.Active = _rider.Object.Active = _hole.Object.Active = true;
                _set.Feel("Glad", lasts: true);
            })
            .Insert(Bursts, Tweens.Value(0f, 1f, Rises, way => Stand(1.18f * way, 1.1f - 0.25f * way)).SetEase(Ease.OutQuad))
            .Insert(Bursts + Rises, Tweens.Value(0f, 1f, Falls, way => Stand(1.18f - 0.3f * way, 0.85f + 0.23f * way)).SetEase(Ease.InQuad))
            .Insert(Lands, Tweens.Value(0f, 1f, 0.2f, way => Stand(0.88f + 0.12f * way, 1.08f - 0.08f * way)).SetEase(Ease.OutBack))
            .InsertCall(Lands, static () => Sound.Play("Hit_Heavy"))
            .InsertCall(Lands + 0.5f, () => _rider.Sprite = Sprites.Find("Place/Mole"));
        _set.Shake(show, Bursts, 50, 0.35f);
        // Only now he feels that there is more on his hands than there was.
        show.InsertCall(Lands + 0.6f, () => _set.Feel("Gasp", lasts: true)).InsertCall(Leaves, () => _set.Feel("Glad", lasts: true));
        show.InsertCall(Leaves, () => _set.IsArmed = true);
    }
}
