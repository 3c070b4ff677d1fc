namespace Brindlemoor.Game.Battle;

/// <summary>
/// Lets great skills begin one after another, so that one sees what each of them does. Who asks first is first; whom the player
/// sends himself waits for nobody.
/// </summary>
public sealed class SkillTurns
{
    /// <summary>Steps of the fight between two beginnings.</summary>
    const int Pause = 40;

    readonly HashSet<Agent> _hurried = [];
    long _free;

    /// <summary>Whom the player sent himself, as long as nobody else has had his turn.</summary>
    public Agent? Sent { get; private set; }

    /// <summary>He is sent now. Others can be sent before he has begun.</summary>
    public void Hurry(Agent agent) => _hurried.Add(agent);

    /// <summary>Seconds until it is his turn.</summary>
    public float Take(Agent agent)
    {
        var now = (long)Math.Round(Time.FixedNow / Time.FixedDelta);
        var isHurried = _hurried.Remove(agent);
        Sent = isHurried ? agent : null;
        var turn = isHurried ? now : Math.Max(now, _free);
        _free = Math.Max(_free, turn + Pause);
        return (turn - now) * Time.FixedDelta;
    }
}
