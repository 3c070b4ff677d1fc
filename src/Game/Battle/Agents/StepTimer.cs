namespace Brindlemoor.Game.Battle;

/// <summary>Counts the fight's own time, one fixed step a call. A hair of tolerance, so that ten steps of 0.02 s are 0.2 s.</summary>
struct StepTimer
{
    const float Hair = 0.001f;
    float _seconds;

    /// <summary>Lets a step pass. True, and it begins anew, when so many seconds have gone by.</summary>
    public bool Passes(float seconds)
    {
        _seconds += Time.FixedDelta;
        if (_seconds < seconds - Hair) return false;
        _seconds = 0;
        return true;
    }
}
