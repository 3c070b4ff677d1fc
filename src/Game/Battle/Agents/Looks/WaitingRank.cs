namespace Brindlemoor.Game.Battle;

/// <summary>One sees at once who leads: until the fight begins he stands large before his followers. Only his picture does.</summary>
sealed class WaitingRank(FighterParts parts) : MonoEntity
{
    const float Large = 1.24f, LargeWide = 1.3f, Quick = 5;

    readonly Transform _figure = parts.Figure.Transform;
    Vector3 _size;
    /// <summary>1 while he waits, 0 when he fights.</summary>
    float _waits = 1;

    protected override void OnStarted()
    {
        base.OnStarted();
        // By now he has the build that tells him from his colleagues.
        _size = _figure.LocalScale;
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

    void Stand() => _figure.LocalScale = _size * float.Lerp(1, WidePage.IsWide ? LargeWide : Large, _waits);
}
