using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>Tells before a raid whether those who stand there are strong enough for it.</summary>
sealed class RaidAdvice : MonoEntity
{
    /// <summary>With a smaller share of what is needed they win one raid of five at most.</summary>
    const float Hard = 0.85f;
    const float Hand = 150, Best = 270;

    Label _verdict = null!, _strength = null!;
    /// <summary>While nobody is sent: what there is to do, and the tap that does it.</summary>
    SceneObject _empty = null!;
    Event<AgentSpawnArgs> _evtAgentSpawn = null!;
    Event<int> _eventUnselectHero = null!;
    Event _evtNextDay = null!;
    bool _hasChanged;
    /// <summary>Hears whether anybody is sent.</summary>
    readonly Action<bool> _ready;

    RaidAdvice(Action<bool> ready) => _ready = ready;

    /// <param name="sendBest">Fills the field.</param>
    public static SceneObject Build(Action<bool> ready, Action sendBest)
    {
        var advice = new RaidAdvice(ready);
        var (verdict, strength) = (Line(44, 30).Keep(out advice._verdict), Line(30, 24).Keep(out advice._strength));
        var empty = Ui.Box("Empty").Keep(out advice._empty).With(
            Ui.Term("BossRaid/NobodySent", 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align) = (true, 26, TextAlign.Start)).Fill(0, 4, Best + 16, 4),
            Ui.Button("Green_Small", "Battle/Best", sendBest, Best).Named("Battle/Best").At(Align.MiddleRight));
        return Ui.Box("Advice", advice, new WhenWide(isWide =>
        {
            // Beside the hand that points at the button below.
            var left = isWide ? Hand : 0;
            verdict.Fill(left, 40, 0, 0);
            strength.Fill(left, 0, 0, 56);
        })).With(verdict, strength, empty);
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
        var (ours, needed) = (raid.Strength, RaidStrength.NeededFor(RaidRules.Shown));
        _ready(ours > 0);
        (_empty.Active, _verdict.Object.Active, _strength.Object.Active) = (ours <= 0, ours > 0, ours > 0);
        (_verdict.Text, _verdict.Color) = (Tell(ours, needed), ColorOf(ours, needed));
        _strength.Text = Localisation.Get("BossRaid/Strength", MathF.Floor(100 * ours / needed));
    }

    public static string Tell(float ours, float needed) => Localisation.Get(ours >= needed ? "Battle/WeAreStronger" : ours < Hard * needed ? "Battle/TheyAreStronger" : "BossRaid/Even");
    public static Color ColorOf(float ours, float needed) => ours >= needed ? RaidRules.Help : ours < Hard * needed ? RaidRules.Harm : Ui.Ink;
}
