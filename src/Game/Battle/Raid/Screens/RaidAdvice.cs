using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>Tells before a raid whether those who stand there are strong enough for it.</summary>
sealed class RaidAdvice : MonoEntity
{
    /// <summary>With so many times what is needed they win five raids of six, and below this one of five.</summary>
    const float Good = 1.1f, Hard = 0.92f;
    const float Hand = 150;

    Label _verdict = null!, _strength = null!;
    Event<AgentSpawnArgs> _evtAgentSpawn = null!;
    Event<int> _eventUnselectHero = null!;
    Event _evtNextDay = null!;
    bool _hasChanged;
    /// <summary>Hears whether anybody is sent.</summary>
    readonly Action<bool> _ready;

    RaidAdvice(Action<bool> ready) => _ready = ready;

    public static SceneObject Build(Action<bool> ready)
    {
        var advice = new RaidAdvice(ready);
        var (verdict, strength) = (Line(44, 30).Keep(out advice._verdict), Line(30, 24).Keep(out advice._strength));
        return Ui.Box("Advice", advice, new WhenWide(isWide =>
        {
            // Beside the hand that points at the button below.
            var left = isWide ? Hand : 0;
            verdict.Fill(left, 40, 0, 0);
            strength.Fill(left, 0, 0, 56);
        })).With(verdict, strength);
    }

    static SceneObject Line(float size, float least) => Ui.Text("", size, ink: true).Set<Label>(text => (text.MinSize, text.Align) = (least, TextAlign.Start));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtAgentSpawn, args => _hasChanged |= args.Agent!.HasTag(Tagger.Hero));
        Hear(_eventUnselectHero, _ => _hasChanged = true);
        Hear(_evtNextDay, () => _hasChanged = true);
        _hasChanged = true;
    }

    /// <summary>They come one by one, and their strength follows from what they are by then.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (!_hasChanged || BaseGameScene.Instance is not BossRaidGameScene raid) return;
        _hasChanged = false;
        var (ours, needed) = (raid.Strength, RaidRules.Shown.Strength);
        _ready(ours > 0);
        _verdict.Text = ours <= 0 ? Localisation.Get("Battle/NobodySent") : Tell(ours, needed);
        _verdict.Color = ours <= 0 ? Ui.Ink : ColorOf(ours, needed);
        _strength.Text = ours <= 0 ? Localisation.Get("BossRaid/OrStrongest") : Localisation.Get("BossRaid/Strength", MathF.Round(100 * ours / needed));
    }

    public static string Tell(float ours, float needed) => Localisation.Get(ours >= Good * needed ? "Battle/WeAreStronger" : ours < Hard * needed ? "Battle/TheyAreStronger" : "Battle/Even");
    public static Color ColorOf(float ours, float needed) => ours >= Good * needed ? RaidRules.Help : ours < Hard * needed ? RaidRules.Harm : Ui.Ink;
}
