namespace Brindlemoor.Game.Battle;

/// <summary>One sees at once who leads: until the fight begins he stands large in front, his followers small and pale behind him, and small and pale they stay. Only the pictures do.</summary>
sealed class WaitingRank : MonoEntity
{
    const float Large = 1.16f, Small = 0.78f, Follower = 0.84f, Behind = 0.85f, Pale = 0.18f, Faint = 0.24f, Quick = 5;
    static readonly Color Haze = Color.Hex("#DCE8E4");

    readonly Figure _figure;
    readonly Agent _agent;
    readonly bool _isLeader;
    readonly Vector3 _size;
    readonly (Color Color, float Width) _rim;
    /// <summary>1 while he waits, 0 when he fights.</summary>
    float _waits = 1;

    public WaitingRank(FighterParts parts, bool isLeader)
    {
        (_figure, _agent, _isLeader, _rim) = (parts.Figure, parts.Agent, isLeader, parts.Figure.Rim);
        _size = _figure.Transform.LocalScale;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Stand();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!_agent.AI && _waits == 1) return;
        _waits = Math.Max(0, _waits - Quick * Time.Delta);
        Stand();
        // Whoever comes back for another fight is made anew.
        if (_waits == 0) Enabled = false;
    }

    void Stand()
    {
        _figure.Transform.LocalScale = _size * (_isLeader ? float.Lerp(1, Large, _waits) : float.Lerp(Follower, Small, _waits));
        if (_isLeader) return;
        _figure.Transform.LocalPosition = new(0, Behind * _waits, 0);
        _figure.Rim = _waits > 0 ? default : _rim;
        _figure.Effect = _figure.Effect with { Flash = Haze, FlashAmount = float.Lerp(Faint, Pale, _waits) };
    }
}
