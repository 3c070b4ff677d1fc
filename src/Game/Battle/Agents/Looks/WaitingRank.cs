namespace Brindlemoor.Game.Battle;

/// <summary>One sees at once who leads: until the fight begins he stands large before his followers. Only his picture does. The Court only does so where there is room.</summary>
sealed class WaitingRank(FighterParts parts, bool isOurs) : MonoEntity
{
    const float Large = 1.16f, LargeWide = 1.3f, Quick = 5;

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

    void Stand() => _figure.LocalScale = _size * (WidePage.IsWide ? float.Lerp(1, LargeWide, _waits) : isOurs ? float.Lerp(1, Large, _waits) : 1);
}
