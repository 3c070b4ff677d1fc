namespace Brindlemoor.Game.Battle;

/// <summary>What one hears of a fight. Plain blows are soft and never two at once, so that skills are heard above them.</summary>
static class FightSounds
{
    const float Soft = 0.3f;
    const float Loud = 1.5f;
    const double Pause = 0.08, Hush = 0.6;
    static readonly RunStatic<double> QuietUntil = new();

    public static void Skill(string name) => Play(name, 1);

    /// <summary>One of the great ones. For a moment nothing else is heard.</summary>
    public static void Great(string name)
    {
        QuietUntil.Value = Time.RealNow + Hush;
        Play(name, Loud);
    }

    public static void Plain(string name)
    {
        if (Time.RealNow < QuietUntil.Value) return;
        QuietUntil.Value = Time.RealNow + Pause;
        Play(name, Soft);
    }

    static void Play(string name, float strength)
    {
        if (BaseGameScene.IsSeen && AudioManager.Instance is { } audio) audio.SoundSource.PlayOnce(ResourceManager.Instance.LoadSound(name), strength);
    }
}
