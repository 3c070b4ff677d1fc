namespace Brindlemoor.Game.Battle;

/// <summary>The last blow of a fight goes by slowly and is seen from near by, and then those who are left.</summary>
sealed class LastBlow(BattleCamera camera)
{
    const float Slow = 0.25f, Seconds = 0.7f;
    readonly InvokeKey _end = new();

    public void Show(Vector3 at)
    {
        Time.Scale = Slow;
        camera.LookAt(at.XY());
        _end.Register(() =>
        {
            Time.Scale = 1;
            camera.LookAtWinners();
        }, Seconds, Segment.RealtimeUpdate);
    }

    /// <summary>Somebody has left meanwhile.</summary>
    public void Drop() => _end.UnRegister();
}
