namespace Brindlemoor.Game.Battle;

/// <summary>What one hears of a fight. Plain blows are soft and never two at once, so that skills are heard above them.</summary>
static class FightSounds
{
    const float Soft = 0.3f;
    const double Pause = 0.08;
    static readonly RunStatic<double> QuietUntil = new();

    public static void Skill(string name) => Play(name, 1);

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
