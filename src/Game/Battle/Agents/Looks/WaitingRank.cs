namespace Brindlemoor.Game.Battle;

/// <summary>One sees at once who leads: until the fight begins he stands large before his followers. Only his picture does. In a low, wide window he would hide whoever stands behind him.</summary>
sealed class WaitingRank(FighterParts parts) : MonoEntity
{
    const float Large = 1.16f, Quick = 5;

    readonly Transform _figure = parts.Figure.Transform;
    readonly Vector3 _size = parts.Figure.Transform.LocalScale;
    /// <summary>1 while he waits, 0 when he fights.</summary>
    float _waits = 1;

    protected override void OnStarted()
    {
        base.OnStarted();
        Hear(Screen.WindowChanged, Stand);
        Stand();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!parts.Agent.AI && _waits == 1) return;
        _waits = Math.Max(0, _waits - Quick * Time.Delta);
        Stand();
        // Whoever comes back for another fight is made anew.
        if (_waits == 0) Enabled = false;
    }

    void Stand() => _figure.LocalScale = _size * (WidePage.IsWide ? 1 : float.Lerp(1, Large, _waits));
}
