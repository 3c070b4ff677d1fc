namespace Brindlemoor.Game;

/// <summary>One word between the strengths of both sides, until they fight: whether the player should.</summary>
public sealed class FightOdds : MonoEntity
{
    /// <summary>
    /// So many times as strong one loses no more than one hero in 97 of 100 fights, and so many times one still wins nine of ten. A little weaker or
    /// stronger one wins half of them, and with less than that one in six.
    /// </summary>
    const float Easy = 1.35f, Good = 1.1f;
    internal const float Even = 0.95f;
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

    /// <summary>It goes by what both numbers say now.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (!_ground.Object.Active) return;
        var (ours, theirs) = (_ours.Shown, _theirs.Shown);
        var (word, color) = ours > Good * theirs ? (ours > Easy * theirs ? "Battle/Easy" : "Battle/Good", SideLeaders.ColorOf(0)) : ours < Even * theirs
            ? ("Battle/Hard", SideLeaders.ColorOf(1)) : ("Battle/Even", Middle);
        if (_word.Key != word) (_word.Key, _ground.Color) = (word, color);
    }
}
