namespace Brindlemoor.Game.Battle;

/// <summary>
/// Those who follow one leader, drawn as a few at his feet who stand for all; with each part of them that falls there is one
/// less. The fight itself knows each of them and nothing of the rank.
/// </summary>
sealed class Rank : MonoEntity
{
    const int Most = 2;
    /// <summary>They look out from behind his back: nothing of him is hidden, and between the two sides one sees only who strikes whom.</summary>
    static readonly Vector2[] Places = [new(-0.74f, 0.22f), new(-1.02f, 0.58f)];
    /// <summary>Those who join another leader leave his own their places.</summary>
    static readonly Vector2 BehindOthers = new(0, 0.55f);
    /// <summary>So much larger than in the village they are: one sees who they are, and still that the field belongs to those who lead.</summary>
    const float Size = 0.98f;
    /// <summary>So small, their outlines and dark coats would melt into one dark spot.</summary>
    const float Lighter = 0.1f;
    /// <summary>Units a second from which they run.</summary>
    const float Quick = 9, Running = 1.2f;

    static readonly Template<Rank> Template = new("Battle/Rank", static () =>
    {
        var rank = new Rank();
        return new SceneObject("Rank") { Components = { rank }, Children = { rank._figures.Select(static figure => new SceneObject("Follower") { Components = { figure } }) } };
    });
    static readonly RunStatic<List<Rank>> All = new(() => []);

    readonly Figure[] _figures = [new(), new()];
    readonly List<Follower> _members = [];
    Agent _leader = null!;
    Vector3 _size;
    int _full, _seen, _way;
    bool _isPlaced, _hasFought;

    /// <summary>The rank of whoever follows him, which comes with the first of them.</summary>
    public static Rank Of(Agent leader, Follower first)
    {
        foreach (var rank in All.Value)
            if (rank._leader == leader) return rank;
        var made = Pool.Shared.Spawn(Template).Get<Rank>()!;
        made.Begin(leader, first);
        return made;
    }

    public void Join(Follower member)
    {
        _members.Add(member);
        _full = Math.Max(_full, _members.Count);
    }

    public void Leave(Follower member)
    {
        _members.Remove(member);
        if (_members.Count == 0) Pool.Shared.Despawn(Object);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        All.Value.Add(this);
    }

    protected override void OnDisabled()
    {
        All.Value.Remove(this);
        base.OnDisabled();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        var (standing, isFighting, isStriking, isCheering, middle) = (0, false, false, false, Vector2.Zero);
        foreach (var member in _members)
        {
            var agent = member._agent;
            if (agent.IsDead) continue;
            standing++;
            isFighting |= agent.AI;
            isStriking |= agent.AnimationEngine.CurrentAnimationName == "Attack";
            isCheering |= agent.StateMachine.IsCurrentState<AgentEndState>();
            middle += agent.Transform.Position.XY();
        }
        // A line-up may still change, and until they fight one chooses among those who lead.
        if (!(_hasFought |= isFighting)) _full = _members.Count;
        Show(_hasFought ? (standing * Most + _full - 1) / Math.Max(1, _full) : 0, isFighting);
        if (standing == 0) return;
        middle /= standing;
        var isLed = _leader != null && !_leader.IsDead;
        var leader = isLed ? _leader : FindNext(middle);
        var place = leader == null ? ElbowRoom.Spread(middle) : ElbowRoom.PlaceOf(leader).XY() + (isLed ? default : BehindOthers);
        var before = Transform.Position.XY();
        var now = _isPlaced && (isFighting || isCheering) ? Vector2.Lerp(before, place, Math.Min(1, Quick * Time.Delta)) : place;
        Transform.Position = now.At(0);
        var isRunning = _isPlaced && isFighting && Vector2.Distance(before, now) > Running * Time.Delta;
        _isPlaced = true;
        if (leader != null) _way = leader.MovementEngine.Direction < 0 ? -1 : 1;
        for (var i = 0; i < _seen; i++)
        {
            var stand = Within(now, Places[i] * new Vector2(_way, 1));
            _figures[i].Transform.LocalPosition = Vector3.Lerp(_figures[i].Transform.LocalPosition, stand.At(0), Math.Min(1, Quick * Time.Delta));
            Move(_figures[i], isCheering && _figures[i].Skeleton.Rig.HasAnimation("Cheer") ? "Cheer" : isRunning ? "Run" : isStriking ? "Attack" : "Idle");
        }
    }

    /// <summary>Whose leader has fallen joins the nearest who still stands: alone they would look forgotten.</summary>
    Agent? FindNext(Vector2 from) => BaseGameScene.Instance?.TeamManager.GetTeam(_members[0]._agent.Identifier.TeamId).Allies
        .Where(static one => !one.IsDead && !one.HasTag(Tagger.Troop)).MinBy(one => Vector2.DistanceSquared(one.Transform.Position.XY(), from));

    /// <summary>Whose back is at the edge of the picture has them nearer.</summary>
    static Vector2 Within(Vector2 feet, Vector2 place)
    {
        const float beside = 0.5f;
        if (Camera.Main is not { } camera || camera.VisibleArea is not { Width: > 2 * beside } seen) return place;
        return place with { X = Math.Clamp(feet.X + place.X, seen.X + beside, seen.Right - beside) - feet.X };
    }

    void Begin(Agent leader, Follower first)
    {
        (_leader, _size, _full, _seen, _isPlaced, _hasFought, _way) = (leader, first._size, 0, 0, false, false, 1);
        foreach (var (figure, place) in _figures.Zip(Places))
        {
            figure.Load(first._rig);
            (figure.Rim, figure.Effect, figure.IsHidden) = (first._rim, Effect.None with { Flash = Color.White, FlashAmount = Lighter }, true);
            figure.Transform.LocalPosition = place.At(0);
        }
    }

    void Show(int seen, bool isFighting)
    {
        seen = Math.Min(seen, Most);
        for (var i = seen; i < _seen; i++)
            if (isFighting) FightEffects.Show(FighterMoods.Puff, _figures[i].Transform.Position);
        if (seen == _seen) return;
        _seen = seen;
        foreach (var (i, figure) in _figures.Index()) figure.IsHidden = i >= seen;
    }

    void Move(Figure figure, string movement)
    {
        figure.Transform.LocalScale = (_size with { X = _size.X * _way }) * Size;
        // A blow is brought to its end.
        if (figure.Skeleton.Current is { Name: "Attack", IsComplete: false } && movement is "Idle" or "Attack") return;
        if (figure.Skeleton.CurrentAnimation != movement || movement == "Attack") figure.Skeleton.SetAnimation(movement, movement != "Attack", force: true);
    }
}

/// <summary>One who is seen in the rank of his leader, not by himself.</summary>
sealed class Follower : MonoEntity
{
    static readonly RunStatic<Dictionary<Agent, Rank>> Ranks = new(() => []);

    internal Agent _agent = null!;
    internal string _rig = "";
    internal Vector3 _size;
    internal (Color Color, float Width) _rim;
    internal Figure _figure = null!;
    Agent? _leader;

    /// <summary>None for a leader, and for who follows nobody.</summary>
    public static Rank? RankOf(Agent agent) => Ranks.Value.GetValueOrDefault(agent);

    protected override void OnDisabled()
    {
        Leave();
        base.OnDisabled();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_agent.Leader == _leader) return;
        Leave();
        if ((_leader = _agent.Leader) == null) return;
        var rank = Rank.Of(_leader, this);
        rank.Join(this);
        Ranks.Value[_agent] = rank;
        _figure.IsHidden = true;
    }

    void Leave()
    {
        if (Ranks.Value.Remove(_agent, out var rank) && rank != null) rank.Leave(this);
        _leader = null;
        _figure.IsHidden = false;
    }
}
