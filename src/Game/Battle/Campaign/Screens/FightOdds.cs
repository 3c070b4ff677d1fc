namespace Brindlemoor.Game;

/// <summary>One word between the strengths of both sides, until they fight: whether the player should.</summary>
public sealed class FightOdds : MonoEntity
{
    /// <summary>
    /// So many times as strong one loses no more than one hero in 97 of 100 fights, and so many times one still wins nine of ten. A little weaker or
    /// stronger one wins half of them, and with less than that one in ten.
    /// </summary>
    const float Easy = 1.35f, Good = 1.1f;
    internal const float Even = 0.98f;
    /// <summary>
    /// Whoever is far ahead of his team still strikes when the others lie there, so with him it wins as often with a tenth less power: so much of his lead
    /// counts once more. In the Court the skills of such a leader make up for it.
    /// </summary>
    const float Lead = 0.6f;
    static readonly Color Middle = Color.Hex("#B0660F");

    readonly UIMainBattleBaseInfo _ours, _theirs;
    readonly Image _ground;
    readonly LocalisedLabel _word;
    Event _evtBattleStart = null!, _evtBattleRetry = null!, _evtBattleNextSuccess = null!;

    FightOdds(UIMainBattleBaseInfo ours, UIMainBattleBaseInfo theirs, Image ground, LocalisedLabel word) => (_ours, _theirs, _ground, _word) = (ours, theirs, ground, word);

    public static SceneObject Build(UIMainBattleBaseInfo ours, UIMainBattleBaseInfo theirs)
    {
        var plate = Ui.Still("Kit/Round", "Odds").Set<Image>(static ground => ground.Color = Middle).Size(180, 50)
            .With(Ui.Term("Battle/Even", 34).Set<LocalisedLabel>(static word => word.MinSize = 24).Fill(16, 4, 16, 4));
        return new SceneObject("FightOdds").Size(10, 10).With(new FightOdds(ours, theirs, plate.Get<Image>()!, plate.GetInChildren<LocalisedLabel>()!)).With(plate.At(Align.MiddleCenter));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBattleStart, () => _ground.Object.Active = false);
        Hear(_evtBattleRetry, () => _ground.Object.Active = true);
        Hear(_evtBattleNextSuccess, () => _ground.Object.Active = true);
    }

    /// <summary>What a team of such powers can do.</summary>
    internal static float Weigh(IReadOnlyCollection<float> heroes) => heroes.Count == 0 ? 0 : heroes.Sum() + Lead * (heroes.Max() - heroes.Average());

    internal static string WordFor(float ours, float theirs) =>
        ours < Even * theirs ? "Battle/Hard" : ours <= Good * theirs ? "Battle/Even" : ours <= Easy * theirs ? "Battle/Good" : "Battle/Easy";

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!_ground.Object.Active) return;
        var word = WordFor(_ours.Weight, _theirs.Weight);
        if (_word.Key == word) return;
        (_word.Key, _ground.Color) = (word, word switch { "Battle/Hard" => SideLeaders.ColorOf(1), "Battle/Even" => Middle, _ => SideLeaders.ColorOf(0) });
    }
}
