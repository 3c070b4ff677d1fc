namespace Brindlemoor.Game.Battle;

/// <summary>
/// Draws a fight wider than it is: leaders who stand in one another apart, each on his side's own side, and all of them over the
/// whole free picture, so that one sees who fights whom. Only the pictures step aside; the fight goes on as if nobody looked.
/// </summary>
sealed partial class ElbowRoom : MonoEntity
{
    /// <summary>How wide a place is for one of a width of 1, and how deep; nobody is drawn further than that from where he is.</summary>
    const float Wide = 1.42f, Deep = 1.6f, Furthest = 5.5f;
    /// <summary>Friends leave one another more room than enemies, who have to reach each other.</summary>
    const float Friendly = 1.02f;
    /// <summary>In a narrow window there is room above and below them.</summary>
    const float Deeper = 1.22f;
    /// <summary>The part of a picture that others keep clear of; what he holds may reach over.</summary>
    const float Body = 0.73f;
    /// <summary>How near the feet of a giant others stand.</summary>
    const float GiantWide = 1.1f, Step = 0.35f;
    /// <summary>The boss of a raid is so large that he would hide even those who stand this much further behind him.</summary>
    const float Hiding = 2.1f;
    /// <summary>From where to where a face and the bar above it reach, in heights, and half of what a number needs beside them.</summary>
    const float Chest = 0.35f, Crown = 1.3f, Number = 0.3f;
    [OutlivesRuns("Places don't change.")]
    static readonly float[] Asides = [0, -0.7f, 0.7f];
    /// <summary>How hard they push one another, and how much they long for their own place.</summary>
    const float Push = 20, Longing = 1.8f, Reaching = 3, Arm = 0.6f, Loose = 0.3f;
    /// <summary>How much higher than the last one the next one stands who strikes the same enemy. A wide window is low.</summary>
    const float Higher = 2.2f, WideHigher = 1.1f;
    /// <summary>Each side keeps to its own side of a line between those who strike one another, so far from it and so firmly.</summary>
    const float Shy = 0.35f, Firm = 9;
    /// <summary>Whose skill takes him so far behind his enemy has run past him, and stays there.</summary>
    const float Past = -0.25f, Near = 2;
    /// <summary>How soon he is seen where he waits for a fight.</summary>
    const float Return = 7;
    /// <summary>How far a blow throws the picture back, and how soon it is back.</summary>
    const float Jolt = 0.7f, Recovery = 7, Lean = 13;
    /// <summary>It presses him flat for a moment; then he swings back to his height.</summary>
    const float Press = 0.22f, PressOfSkill = 0.3f, Swing = 26, Rest = 9;
    /// <summary>So long light runs around him, so broad.</summary>
    const float Lit = 0.12f, Glow = 5.5f, Gleam = 4.5f;
    /// <summary>Around whoever is struck. White would be lost on snow, and red would be taken for a side or a wound that stays.</summary>
    static readonly Color Pain = Color.Hex("#FFE27A");
    /// <summary>The last one throws him so far away, so high and for so long.</summary>
    const float Thrown = 1.5f, High = 0.9f, Flight = 0.42f;

    /// <summary>
    /// Whoever strikes draws back, leaps at his enemy and returns: the parts of his movement, in the middle of which the blow lands.
    /// Who shoots is thrown back a little.
    /// </summary>
    const string Blow = "Attack";
    const float Drawn = 0.34f, Lands = 0.49f, Stays = 0.64f;
    const float DrawBack = -0.5f, LeastLeap = 0.12f, MostLeap = 1.5f, Recoil = -0.14f, Hand = 1, Touch = 1.12f, Shooting = 2.6f;
    /// <summary>How much of the way up or down to his enemy he leaps: several who strike the same one would meet there.</summary>
    const float Upwards = 0.3f;

    /// <summary>Between two blows nobody stands like a post: he hops from foot to foot, so far, so high and so quickly.</summary>
    const float Sidestep = 0.15f, Hop = 0.1f, Pace = 5.2f, Settling = 6;
    /// <summary>Whoever stands right above another keeps looking where he looked.</summary>
    const float Beside = 0.4f;

    static readonly RunStatic<List<ElbowRoom>> Leaders = new(() => []);
    static readonly RunStatic<Field> Wider = new(() => new());

    internal Agent _agent = null!;
    internal Figure _figure = null!;
    /// <summary>As he stands in a fight.</summary>
    internal Vector3 _size;
    /// <summary>Half of what his picture takes up.</summary>
    float _side;
    Vector2 _aside;
    float _jolt, _press, _pressed, _thrown, _flown, _hopping;
    /// <summary>-1 while he looks another way than in the fight, where others stand elsewhere.</summary>
    float _turned = 1;
    bool _isNew;
    /// <summary>Behind whom he has run.</summary>
    ElbowRoom? _passed;

    /// <summary>Where one sees the feet of somebody.</summary>
    public static Vector3 PlaceOf(Agent agent)
    {
        if (Follower.RankOf(agent) is { } rank) return rank.Transform.Position;
        foreach (var room in Leaders.Value)
            if (room._agent == agent) return agent.Transform.Position + room._aside.At(0);
        return agent.Transform.Position + Wider.Value.Shift(agent.Transform.Position.XY()).At(0);
    }

    /// <summary>Whoever has just come is seen in his place at once, and not for a moment on top of another.</summary>
    public static void Settle(Agent agent)
    {
        foreach (var room in Leaders.Value)
            if (room._agent == agent) room.OnFrame();
    }

    /// <summary>The middle of his picture.</summary>
    public static Vector3 CenterOf(Agent agent) => PlaceOf(agent) + agent.CenterPosition - agent.Transform.Position;

    /// <summary>Where one sees something that happens there: with the leader who stands there, if one does.</summary>
    public static Vector3 PlaceOf(Vector3 there)
    {
        const float near = 0.9f;
        var (best, least) = (Wider.Value.Shift(there.XY()), near);
        foreach (var room in Leaders.Value)
        {
            // It may be meant for his feet or for his chest.
            var (feet, chest) = (room._agent.Transform.Position.XY(), room._agent.CenterPosition.XY());
            var far = Math.Min(Vector2.Distance(feet, there.XY()), Vector2.Distance(chest, there.XY()));
            if (far < least) (best, least) = (room._aside, far);
        }
        return there + best.At(0);
    }

    /// <summary>A number that would lie on the face of somebody else is seen beside him, where there is room.</summary>
    public static Vector2 BesideFaces(Vector2 at, Agent teller)
    {
        foreach (var aside in Asides)
            if (!IsOnFace(at + new Vector2(aside, 0), teller)) return at + new Vector2(aside, 0);
        return at;
    }

    static bool IsOnFace(Vector2 at, Agent teller)
    {
        foreach (var room in Leaders.Value)
        {
            if (room._agent == teller || room._agent.IsDead) continue;
            var apart = at - PlaceOf(room._agent).XY();
            if (apart.Y / room._agent.Height is > Chest and < Crown && Math.Abs(apart.X) < room._side + Number) return true;
        }
        return false;
    }

    /// <summary>Where one sees who stands there alone: never behind a bar or the cards.</summary>
    public static Vector2 Spread(Vector2 place) => Wider.Value.Keep(place + Wider.Value.Shift(place), top: 0, side: 0);

    /// <summary>So much broader and taller he is than others of his kind.</summary>
    public void Build(Vector2 build) => _figure.Transform.LocalScale = _size *= build.At(1);

    /// <summary>He was struck from there.</summary>
    public void Shake(Agent? striker, bool isSkill)
    {
        _jolt = AwayFrom(striker) * Jolt * Weight;
        (_press, _pressed) = ((isSkill ? PressOfSkill : Press) * Weight, 0);
    }

    /// <summary>The blow was his last.</summary>
    public void Fall(Agent? striker) => (_thrown, _flown) = (AwayFrom(striker) * Thrown, 0);

    /// <summary>Giants hardly give way.</summary>
    float Weight => FighterLooks.IsGiant(_agent) ? 0.35f : 1;

    float AwayFrom(Agent? striker) => striker == null ? -_agent.MovementEngine.Direction : MathF.Sign(PlaceOf(_agent).X - PlaceOf(striker).X);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        (_aside, _jolt, _press, _thrown, _hopping, _turned, _isNew, _passed) = (default, 0, 0, 0, 0, 1, true, null);
        _side = Math.Max(_agent.Width, _figure.Skeleton.Side * _figure.Transform.LocalScale.Y / Sprite.PixelsPerUnit * Body * FighterRing.Fighting);
        Leaders.Value.Add(this);
    }

    protected override void OnDisabled()
    {
        Leaders.Value.Remove(this);
        base.OnDisabled();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        Move(Math.Min(Time.Delta, Time.LongestFrame));
        _jolt -= _jolt * Math.Min(1, Recovery * Time.Delta);
        // Whoever looks to the left is mirrored with all that hangs on him.
        // He leans away from the blow.
        Transform.LocalAngle = -_jolt * Lean * _agent.MovementEngine.Direction;
        var leap = Leap() + Fly() + Shuffle();
        Transform.LocalPosition = new Vector3((_aside.X + _jolt + leap.X) * _agent.MovementEngine.Direction, _aside.Y + leap.Y, 0);
        Bend();
        Shine();
        LookAtEnemy();
    }

    /// <summary>Light runs around whoever strikes and whoever is struck.</summary>
    void Shine()
    {
        if (_agent.IsDead) return;
        var isStruck = _press > 0 && _pressed < Lit;
        var isStriking = _agent.AnimationEngine is SkeletalAnimation { Skeleton.Current: { Name: Blow } blow } && blow.Time / blow.Seconds is > Drawn and < Stays;
        _figure.Rim = isStruck ? (Pain, Glow) : isStriking ? (Color.White, Gleam) : FighterLooks.RimOf(_agent.Identifier.TeamId == 0);
    }

    /// <summary>Which way one sees him look: 1 to the right.</summary>
    public static float WayOf(Agent agent)
    {
        foreach (var room in Leaders.Value)
            if (room._agent == agent) return agent.MovementEngine.Direction * room._turned;
        return agent.MovementEngine.Direction;
    }

    void LookAtEnemy()
    {
        // Whoever falls doesn't turn round.
        if (_agent.IsDead) return;
        if (!_agent.AI || _agent.TargetFinder.AgentTarget is not { } enemy || enemy == null) _turned = 1;
        else if (PlaceOf(enemy).X - PlaceOf(_agent).X is var way && Math.Abs(way) > Beside) _turned = MathF.Sign(way) * _agent.MovementEngine.Direction;
        var size = _figure.Transform.LocalScale;
        if (MathF.CopySign(size.X, _size.X * _turned) is var turned && turned != size.X) _figure.Transform.LocalScale = size with { X = turned };
    }

    Vector2 Shuffle()
    {
        var isReady = IsStriking(out _) && _agent.AnimationEngine.CurrentAnimationName == "Idle" && !_agent.StateMachine.IsCurrentState<StatusIdleState>() && !FighterLooks.IsGiant(_agent);
        _hopping += ((isReady ? 1 : 0) - _hopping) * Math.Min(1, Settling * Time.Delta);
        if (_hopping < 0.01f) return default;
        // Nobody keeps step with his neighbour.
        var (sin, cos) = Math.SinCos(Time.Now * Pace + _agent.Identifier.Id);
        return new Vector2(Sidestep * (float)sin, Hop * Math.Abs((float)cos)) * _hopping;
    }

    /// <summary>Whoever falls flies in a bow and lies where he came down.</summary>
    Vector2 Fly()
    {
        if (_thrown == 0) return default;
        var (before, share) = (_flown / Flight, Math.Min(1, (_flown += Time.Delta) / Flight));
        if (before < 1 && share == 1) FightEffects.Show(FighterMoods.Puff, PlaceOf(_agent) + new Vector3(_thrown, 0, 0));
        return new(_thrown * share * (2 - share), 4 * High * share * (1 - share));
    }

    void Bend()
    {
        if (_press == 0) return;
        _pressed += Time.Delta;
        var bent = _press * MathF.Exp(-Rest * _pressed);
        if (bent < 0.005f) _press = bent = 0;
        bent *= MathF.Cos(Swing * _pressed);
        _figure.Transform.LocalScale = new(_size.X * (1 + bent), _size.Y * (1 - bent), 1);
    }

    /// <summary>One sees whom he strikes.</summary>
    Vector2 Leap()
    {
        if (!_agent.AI || _agent.AnimationEngine is not SkeletalAnimation { Skeleton.Current: { Name: Blow, IsComplete: false } blow }
            || _agent.TargetFinder.AgentTarget is not { } enemy || enemy == null) return default;
        var way = (PlaceOf(enemy) - PlaceOf(_agent)).XY();
        if (way == default) return default;
        var toHim = Vector2.Normalize(way);
        var isShooting = way.Length() - (_side + SideOf(enemy)) * Touch > Shooting;
        var (back, ahead) = isShooting ? (default, toHim * Recoil) : (toHim * DrawBack, Lunge(way, (_side / Body + SideOf(enemy)) * Touch));
        var share = blow.Time / blow.Seconds;
        return share < Drawn ? back * Smooth(share / Drawn)
            : share < Lands ? Vector2.Lerp(back, ahead, Smooth((share - Drawn) / (Lands - Drawn)))
            : ahead * (1 - Smooth((share - Stays) / (1 - Stays)));
    }

    /// <summary>His weapon meets the other's side: from above or below he would hide the face of one of them.</summary>
    static Vector2 Lunge(Vector2 way, float apart)
    {
        var beside = Math.Abs(way.X);
        var lunge = new Vector2(MathF.CopySign(Math.Max(LeastLeap, beside - apart), way.X), way.Y * Upwards * Math.Min(1, beside / apart));
        return lunge.Length() is var far && far > MostLeap ? lunge * (MostLeap / far) : lunge;
    }

    static float SideOf(Agent agent)
    {
        foreach (var room in Leaders.Value)
            if (room._agent == agent) return room._side;
        return agent.Width;
    }

    static float Smooth(float share)
    {
        share = Math.Clamp(share, 0, 1);
        return share * share * (3 - 2 * share);
    }

    void Move(float seconds)
    {
        var here = _agent.Transform.Position.XY();
        // Those who cheer don't fall into one another either.
        if (!_agent.AI && !_agent.StateMachine.IsCurrentState<AgentEndState>())
        {
            _aside += (BesideGiant(WaitingField.Seen(here)) - here - _aside) * (_isNew ? 1 : Math.Min(1, Return * seconds));
            _isNew = false;
            // Between two waves of a raid ours walk to their places, but not through one another.
            if (Home > 0 || BaseGameScene.Instance is not BossRaidGameScene { IsUnderWay: true }) return;
            foreach (var room in Leaders.Value)
                if (room != this && room.Home == Home) _aside += Aside(room) * Push * seconds;
            _aside = Wider.Value.Keep(here + _aside, FighterLooks.TopOf(_agent), _side) - here;
            return;
        }
        Wider.Value.Look(Leaders.Value);
        PopUp(here);
        var (place, push) = (Wider.Value.Shift(here), Vector2.Zero);
        foreach (var room in Leaders.Value)
        {
            if (room == this) continue;
            if (FighterLooks.IsGiant(room._agent) && !FighterLooks.IsGiant(_agent)) place += Before(room._agent);
            push += Aside(room);
        }
        _aside += (push * Push + (place - _aside) * Longing + Closer() * Reaching) * seconds;
        _aside.X += OwnGround(here.X + _aside.X) * Math.Min(1, Firm * seconds);
        // Whoever has waited further away comes nearer step by step.
        if (_aside.Length() is var far && far > Furthest) _aside *= Math.Max(Furthest / far, 1 - Return * seconds);
        if (_agent.AI) _aside = Wider.Value.Keep(here + _aside, FighterLooks.TopOf(_agent), _side) - here;
    }

    /// <summary>In a low, wide window nobody waits behind the back of a boss: he steps out towards the middle of the field.</summary>
    Vector2 BesideGiant(Vector2 seen)
    {
        if (!WidePage.IsWide) return seen;
        foreach (var room in Leaders.Value)
        {
            if (room.Home != Home || !FighterLooks.IsGiant(room._agent) || FighterLooks.IsGiant(_agent)) continue;
            var giant = WaitingField.Seen(room._agent.Transform.Position.XY());
            var apart = _side + room._side;
            if (seen.Y > giant.Y && seen.Y < giant.Y + room._agent.Height && Math.Abs(seen.X - giant.X) < apart) return seen with { X = giant.X - Home * apart };
        }
        return seen;
    }

    /// <summary>Whoever runs through somebody is behind him at once.</summary>
    void PopUp(Vector2 here)
    {
        ElbowRoom? passed = null;
        foreach (var room in Leaders.Value)
            if (room.Home != Home && HasPassed(room._agent.Transform.Position.X, Past) && Math.Abs(room._agent.Transform.Position.X - here.X) < Near) passed = room;
        if (passed != null && passed != _passed) _aside = PlaceOf(passed._agent).XY() + new Vector2(-Home * (_side + passed._side), 0) - here;
        _passed = passed;
    }

    float Home => _agent.Identifier.TeamId == 0 ? -1 : 1;

    /// <summary>How far he has to step back to stand on his side's ground.</summary>
    float OwnGround(float seen)
    {
        if (!_agent.AI || HasPassed(Wider.Value.Between, Past / 2)) return 0;
        // Whoever has somebody behind him stands between both.
        foreach (var room in Leaders.Value)
            if (room.Home != Home && room.HasPassed(_agent.Transform.Position.X, Past)) return 0;
        var over = _side + Shy - (seen - Wider.Value.Line) * Home;
        return over > 0 ? over * Home : 0;
    }

    /// <summary>He has run through the line of the others, as only some can.</summary>
    bool HasPassed(float there, float past) =>
        DataManager.Base.SkillShape.Get(_agent.Identifier.Id) is { Archetype: SkillArchetype.Dash } && (_agent.Transform.Position.X - there) * Home < past;

    /// <summary>Whoever strikes with his hand is seen beside whom he strikes, as deep in the picture unless others do so, too.</summary>
    Vector2 Closer()
    {
        if (!IsStriking(out var enemy)) return default;
        var way = (PlaceOf(enemy!) - PlaceOf(_agent)).XY();
        var side = Math.Abs(way.X) > Beside ? MathF.Sign(way.X) : -Home;
        way.X -= side * Math.Max(ReachOf(enemy!) * Wide, _side + SideOf(enemy!));
        way.Y += RowAt(enemy!) - RowFor(enemy!);
        return way.Length() < Loose ? default : way;
    }

    /// <summary>How much higher than his enemy he stands, as one of all who strike him.</summary>
    float RowAt(Agent enemy)
    {
        var (below, all) = (0, 0);
        foreach (var room in Leaders.Value)
        {
            if (room.Home != Home || !room.IsStriking(out var other) || other != enemy) continue;
            all++;
            if (room.IsBelow(this)) below++;
        }
        return (below - (all - 1) / 2f) * (WidePage.IsWide ? WideHigher : Higher);
    }

    /// <summary>The same for whom he strikes, if that one strikes back.</summary>
    float RowFor(Agent enemy)
    {
        foreach (var room in Leaders.Value)
            if (room._agent == enemy && room.IsStriking(out var other) && other == _agent) return room.RowAt(_agent);
        return 0;
    }

    bool IsBelow(ElbowRoom other) =>
        (_agent.Transform.Position.Y, _agent.Identifier.Id).CompareTo((other._agent.Transform.Position.Y, other._agent.Identifier.Id)) < 0;

    /// <summary>With his hand.</summary>
    bool IsStriking(out Agent? enemy)
    {
        enemy = _agent.AI ? _agent.TargetFinder.AgentTarget : null;
        return enemy != null && !enemy.IsDead && (enemy.Transform.Position - _agent.Transform.Position).XY().Length() <= ReachOf(enemy) + Arm;
    }

    float ReachOf(Agent enemy) => (_agent.Width + enemy.Width) * Hand;

    /// <summary>Nobody is seen behind a giant: whoever fights him is drawn before his feet.</summary>
    Vector2 Before(Agent giant)
    {
        var apart = (_agent.Transform.Position - giant.Transform.Position).XY();
        var width = giant.Width * (FighterLooks.GrowthOf(giant) > 1 ? Hiding : 1);
        var (wide, side) = (width * GiantWide, apart.X == 0 ? -_agent.MovementEngine.Direction : MathF.Sign(apart.X));
        if (Math.Abs(apart.X) >= wide || Math.Abs(apart.Y) >= width) return default;
        return new Vector2(side * (wide - Math.Abs(apart.X)) * 0.5f, Math.Min(0, -Step - apart.Y));
    }

    /// <summary>Away from where somebody is drawn. Ours stand to the left of whom they fight, unless they have run past him.</summary>
    Vector2 Aside(ElbowRoom other)
    {
        var leader = other._agent;
        var isFriend = _agent.Identifier.TeamId == leader.Identifier.TeamId;
        var room = (_side + other._side) * new Vector2(isFriend ? Wide * Friendly : Wide, WidePage.IsWide ? Deep : Deep * Deeper);
        var apart = ((_agent.Transform.Position - leader.Transform.Position).XY() + _aside - other._aside) / room;
        // Figures are boxes rather than discs.
        var near = 1 - MathF.Sqrt((apart * apart).Length());
        if (near <= 0) return default;
        var home = Home;
        if (!isFriend && (HasPassed(leader.Transform.Position.X, Past) || other.HasPassed(_agent.Transform.Position.X, Past))) home = -home;
        if (!isFriend && apart.X * home > -0.5f) return Vector2.Normalize(new(home, (WidePage.IsWide ? 1.5f : 3) * apart.Y)) * room * near;
        return (apart == default ? new Vector2(home, 0) : Vector2.Normalize(apart)) * room * near;
    }
}
