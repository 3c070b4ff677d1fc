namespace Brindlemoor.Game;

/// <summary>One word between the strengths of both sides, below the fight's name on the same plate, until they fight: whether the player should.</summary>
public sealed class FightOdds : MonoEntity
{
    /// <summary>
    /// Of 3,000 fights with players' teams, those who weigh so many times what it takes for an even fight lost none, those between the first two numbers three in
    /// a hundred, those between the last two every other one, and all others won one in ten. There it often depends on who stands where.
    /// </summary>
    const float Easy = 1.2f, Good = 1.05f, Even = 0.95f;
    /// <summary>What the number on a hero's card leaves out. Guards hit softly, whoever shoots strikes before he is struck, and helpers keep the others alive.</summary>
    const float Guard = 0.9f, Near = 1.1f, Shooter = 1.2f, Helper = 1.3f;
    /// <summary>Guards and near fighters who stand behind come late.</summary>
    const float Late = 0.8f;

    readonly UIMainBattleBaseInfo _ours, _theirs;
    readonly Image _ground;
    readonly SceneObject _plate;
    readonly LocalisedLabel _word;
    Event _evtBattleStart = null!, _evtBattleRetry = null!, _evtBattleNextSuccess = null!;

    FightOdds(UIMainBattleBaseInfo ours, UIMainBattleBaseInfo theirs, SceneObject plate, Image ground, LocalisedLabel word) => (_ours, _theirs, _plate, _ground, _word) = (ours, theirs, plate, ground, word);

    /// <param name="size">Of the plate.</param>
    public static SceneObject Build(UIMainBattleBaseInfo ours, UIMainBattleBaseInfo theirs, Vector2 size)
    {
        var word = Ui.Still("Kit/Badge_Orange", "Odds").Size(size.X - 22, 50).With(Ui.Term("Battle/Even", 32).Set<LocalisedLabel>(static word => word.MinSize = 22).Fill(14, 4, 14, 6));
        var plate = Ui.Still("Kit/Panel_Dark", "Plate").Size(size.X, size.Y).With(word.At(Align.LowerCenter, 0, 12));
        return new SceneObject("FightOdds").Size(size.X, size.Y).With(new FightOdds(ours, theirs, plate, word.Get<Image>()!, word.GetInChildren<LocalisedLabel>()!)).With(plate.At(Align.MiddleCenter));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBattleStart, () => _plate.Active = false);
        Hear(_evtBattleRetry, () => _plate.Active = true);
        Hear(_evtBattleNextSuccess, () => _plate.Active = true);
    }

    /// <summary>How much of a hero's power counts in that place.</summary>
    internal static float Worth(int hero, int place = 0)
    {
        var (row, isNear) = (DataManager.Base.HeroBattle.Dictionary[hero], IsNear(hero));
        return row.Role switch { HeroBattleRole.Tank => Guard, HeroBattleRole.Support => Helper, _ => isNear ? Near : Shooter } * (isNear && place >= SOBattleQuickDeploy.Front ? Late : 1);
    }

    internal static bool IsNear(int hero) =>
        DataManager.Base.HeroBattle.Dictionary[hero] is { Role: HeroBattleRole.Tank } or { Role: HeroBattleRole.Damage, AttackType: AttackType.Melee };

    /// <param name="ours">What our team weighs.</param>
    /// <param name="even">What it would weigh in an even fight.</param>
    internal static string WordFor(float ours, float even) => (ours / even) switch { >= Easy => "Battle/Easy", >= Good => "Battle/Good", >= Even => "Battle/Even", _ => "Battle/Hard" };

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!_plate.Active) return;
        var word = WordFor(_ours.Weight, _theirs.Weight);
        if (_word.Key == word) return;
        (_word.Key, _ground.Sprite) = (word, Sprites.Find(word switch { "Battle/Hard" => "Kit/Badge", "Battle/Even" => "Kit/Badge_Orange", _ => "Kit/Badge_Green" }));
    }
}
