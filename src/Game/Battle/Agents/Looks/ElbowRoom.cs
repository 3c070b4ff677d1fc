namespace Brindlemoor.Game.Battle;

/// <summary>
/// Draws leaders who stand in one another apart, each on his side's own side, and followers a step away from them, so that one
/// sees who fights whom. Only the picture steps aside; the fight goes on as if nobody looked.
/// </summary>
sealed class ElbowRoom : MonoEntity
{
    /// <summary>How wide a place is for one of a width of 1, and how deep; nobody is drawn further than that from where he is.</summary>
    const float Wide = 1.15f, Deep = 0.95f, Furthest = 1.9f;
    /// <summary>Between two who fight each other one sees the ground.</summary>
    const float Opposite = 1.3f;
    /// <summary>How near the feet of a giant others stand.</summary>
    const float GiantWide = 1.1f, Step = 0.35f;
    const float Quick = 7;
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
        var wanted = _agent.AI ? Crowding() : default;
        _aside += (wanted - _aside) * Math.Min(1, Quick * Time.Delta);
        _jolt -= _jolt * Math.Min(1, Recovery * Time.Delta);
        // Whoever looks to the left is mirrored with all that hangs on him.
        Transform.LocalPosition = new Vector3(_aside.X * _agent.MovementEngine.Direction - _jolt, _aside.Y, 0);
    }

    Vector2 Crowding()
    {
        Vector2 aside = default;
        foreach (var room in Leaders.Value)
            if (room._agent is var leader && leader != _agent) aside += FighterLooks.IsGiant(leader) && !FighterLooks.IsGiant(_agent) ? Before(leader) : Aside(leader);
        return aside.Length() is var far && far > Furthest ? aside * (Furthest / far) : aside;
    }

    /// <summary>Nobody is seen behind a giant: whoever fights him is drawn before his feet.</summary>
    Vector2 Before(Agent giant)
    {
        var apart = (_agent.Transform.Position - giant.Transform.Position).XY();
        var (wide, side) = (giant.Width * GiantWide, apart.X == 0 ? -_agent.MovementEngine.Direction : MathF.Sign(apart.X));
        if (Math.Abs(apart.X) >= wide || Math.Abs(apart.Y) >= giant.Width) return default;
        return new Vector2(side * (wide - Math.Abs(apart.X)) * 0.5f, Math.Min(0, -Step - apart.Y));
    }

    /// <summary>Two leaders each go half the way.</summary>
    Vector2 Aside(Agent leader)
    {
        var (ours, theirs) = (_agent.Identifier.TeamId, leader.Identifier.TeamId);
        var room = (_agent.Width + leader.Width) * new Vector2(Wide, Deep);
        var apart = (_agent.Transform.Position - leader.Transform.Position).XY() / room;
        if (_isLeader && ours != theirs) return Opposing(apart * (ours == 0 ? 1 : -1)) * room * (ours == 0 ? 1 : -1);
        var near = 1 - apart.Length();
        if (near <= 0) return default;
        // Whoever stands in somebody exactly goes back to his own side.
        var way = apart == default ? new Vector2(-_agent.MovementEngine.Direction, 0) : Vector2.Normalize(apart);
        return way * room * near * (_isLeader ? 0.5f : 1);
    }

    /// <summary>Ours stand to the left of whom they fight, also when they have run a little past him.</summary>
    static Vector2 Opposing(Vector2 apart)
    {
        var row = 1 - Math.Abs(apart.Y);
        var missing = Opposite + apart.X;
        return row <= 0 || missing <= 0 || apart.X > Opposite / 2 ? default : new Vector2(-missing * 0.5f * Math.Min(1, 2 * row), 0);
    }
}
