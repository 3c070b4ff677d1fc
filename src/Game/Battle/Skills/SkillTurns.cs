namespace Brindlemoor.Game.Battle;

/// <summary>
/// Lets great skills begin one after another, so that one sees what each of them does. Who asks first is first; whom the player
/// sends himself waits for nobody.
/// </summary>
public sealed class SkillTurns
{
    /// <summary>Steps of the fight between two beginnings.</summary>
    const int Pause = 40;

    long _free;
    Agent? _hurried;

    /// <summary>Whom the player sent himself, as long as nobody else has had his turn.</summary>
    public Agent? Sent { get; private set; }

    public void Hurry(Agent agent) => _hurried = agent;

    /// <summary>Seconds until it is his turn.</summary>
    public float Take(Agent agent)
    {
        var now = (long)Math.Round(Time.FixedNow / Time.FixedDelta);
        var isHurried = ReferenceEquals(agent, _hurried);
        (Sent, _hurried) = (isHurried ? agent : null, null);
        var turn = isHurried ? now : Math.Max(now, _free);
        _free = Math.Max(_free, turn + Pause);
        return (turn - now) * Time.FixedDelta;
    }
}
