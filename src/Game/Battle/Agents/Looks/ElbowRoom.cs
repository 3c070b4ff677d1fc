namespace Brindlemoor.Game.Battle;

/// <summary>
/// Draws leaders who stand in one another apart, each on his side's own side, and followers a step away from them, so that one
/// sees who fights whom. Only the picture steps aside; the fight goes on as if nobody looked.
/// </summary>
sealed class ElbowRoom : MonoEntity
{
    /// <summary>How wide a place is for one of a width of 1, and how deep; nobody is drawn further than that from where he is.</summary>
    const float Wide = 1.2f, Deep = 1.05f, Furthest = 2.6f;
    /// <summary>How near the feet of a giant others stand.</summary>
    const float GiantWide = 1.1f, Step = 0.35f;
    /// <summary>How hard they push one another, and how much they long for their own place.</summary>
    const float Push = 14, Longing = 2.5f;
    /// <summary>How far a blow throws the picture back, and how soon it is back.</summary>
    const float Jolt = 0.22f, Recovery = 14;

    static readonly RunStatic<List<ElbowRoom>> Leaders = new(() => []);

    internal Agent _agent = null!;
    internal bool _isLeader;
    Vector2 _aside;
    float _jolt;

    /// <summary>Where one sees the feet of somebody.</summary>
    public static Vector3 PlaceOf(Agent agent)
    {
        foreach (var room in Leaders.Value)
            if (room._agent == agent) return agent.Transform.Position + room._aside.At(0);
        return agent.Transform.Position;
    }

    /// <summary>He was struck from before.</summary>
    public void Shake() => _jolt = Jolt;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        (_aside, _jolt) = (default, 0);
        if (_isLeader) Leaders.Value.Add(this);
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
        Transform.LocalPosition = new Vector3(_aside.X * _agent.MovementEngine.Direction - _jolt, _aside.Y, 0);
    }

    void Move(float seconds)
    {
        Vector2 place = default, push = default;
        if (_agent.AI)
            foreach (var room in Leaders.Value)
            {
                if (room == this) continue;
                if (FighterLooks.IsGiant(room._agent) && !FighterLooks.IsGiant(_agent)) place += Before(room._agent);
                else push += Aside(room);
            }
        _aside += (push * Push + (place - _aside) * Longing) * seconds;
        if (_aside.Length() is var far && far > Furthest) _aside *= Furthest / far;
    }

    /// <summary>Nobody is seen behind a giant: whoever fights him is drawn before his feet.</summary>
    Vector2 Before(Agent giant)
    {
        var apart = (_agent.Transform.Position - giant.Transform.Position).XY();
        var (wide, side) = (giant.Width * GiantWide, apart.X == 0 ? -_agent.MovementEngine.Direction : MathF.Sign(apart.X));
        if (Math.Abs(apart.X) >= wide || Math.Abs(apart.Y) >= giant.Width) return default;
        return new Vector2(side * (wide - Math.Abs(apart.X)) * 0.5f, Math.Min(0, -Step - apart.Y));
    }

    /// <summary>Away from where somebody is drawn. Ours stand to the left of whom they fight, unless they have run past him.</summary>
    Vector2 Aside(ElbowRoom other)
    {
        var leader = other._agent;
        var room = (_agent.Width + leader.Width) * new Vector2(Wide, Deep);
        var apart = ((_agent.Transform.Position - leader.Transform.Position).XY() + _aside - other._aside) / room;
        var near = 1 - apart.Length();
        if (near <= 0) return default;
        var home = _agent.Identifier.TeamId == 0 ? -1 : 1;
        if (_agent.Identifier.TeamId != leader.Identifier.TeamId && apart.X * home > -0.5f) return new Vector2(home, 0) * room * near;
        return (apart == default ? new Vector2(home, 0) : Vector2.Normalize(apart)) * room * near;
    }
}
