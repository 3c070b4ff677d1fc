namespace Brindlemoor.Game;

/// <summary>
/// One word between the strengths of both sides, below the fight's name on the same plate, until they fight: whether the player should. Where the strengths
/// promise something else, a line below it says what they leave out; and before all else what the player could do better at once.
/// </summary>
public sealed class FightOdds : MonoEntity
{
    /// <summary>
    /// Of 8,500 fights, half of them with teams as players have, those who weigh so many times what it takes for an even fight lost none, those between the first
    /// two numbers one in twenty, those between the last two every other one, and all others won one in fifteen.
    /// </summary>
    const float Easy = 1.2f, Good = 1.07f, Even = 0.93f;
    /// <summary>What the number on a hero's card leaves out. Guards hit softly, whoever shoots strikes before he is struck, and helpers keep the others alive.</summary>
    const float Guard = 0.9f, Near = 1.1f, Shooter = 1.5f, Helper = 1.3f;
    /// <summary>Guards and near fighters who stand behind come late.</summary>
    const float Late = 0.85f;
    /// <summary>How much heroes count, and all who follow them. The number over a line-up knows nothing of followers, and some teams have twice as many.</summary>
    const float Heroes = 0.84f, Followers = 0.6f;

    /// <summary>The line below the plate.</summary>
    const float Widest = 800;

    static readonly Color Fair = Color.Hex("#FFC161"), Promising = Color.Hex("#B8F07A");

    readonly UIMainBattleBaseInfo _ours, _theirs;
    readonly SceneObject _plate, _reason;
    readonly LocalisedLabel _word;
    (float Ours, float Theirs) _told;
    Event _evtBattleStart = null!, _evtBattleRetry = null!, _evtBattleNextSuccess = null!;

    FightOdds(UIMainBattleBaseInfo ours, UIMainBattleBaseInfo theirs, SceneObject plate, LocalisedLabel word, SceneObject reason) =>
        (_ours, _theirs, _plate, _word, _reason) = (ours, theirs, plate, word, reason);

    /// <param name="size">Of the plate.</param>
    /// <param name="reason">The line below it.</param>
    public static SceneObject Build(UIMainBattleBaseInfo ours, UIMainBattleBaseInfo theirs, Vector2 size, out SceneObject reason)
    {
        var word = Ui.Term("Battle/Even", 42).Set<LocalisedLabel>(static word => word.MinSize = 26);
        var plate = Ui.Still("Kit/Panel_Dark", "Plate").Size(size.X, size.Y).With(word.Size(size.X - 46, 56).At(Align.LowerCenter, 0, 9));
        reason = Ui.Still("Kit/Counter", "Reason").Room(Widest, 60).With(Ui.Term("Battle/Odds_Tough", 34).Set<Label>(static text => text.MinSize = 24).Fill(24, 4, 24, 6));
        reason.Active = false;
        return new SceneObject("FightOdds").Size(size.X, size.Y).With(new FightOdds(ours, theirs, plate, word.Get<LocalisedLabel>()!, reason))
            .With(plate.At(Align.MiddleCenter));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBattleStart, () => _plate.Active = _reason.Active = false);
        foreach (var waiting in new[] { _evtBattleRetry, _evtBattleNextSuccess }) Hear(waiting, () => (_plate.Active, _told) = (true, default));
    }

    /// <summary>How much of a hero's power counts in that place.</summary>
    internal static float Worth(int hero, int place = 0)
    {
        var (row, isNear) = (DataManager.Base.HeroBattle.Dictionary[hero], IsNear(hero));
        return row.Role switch { HeroBattleRole.Tank => Guard, HeroBattleRole.Support => Helper, _ => isNear ? Near : Shooter } * (isNear && place >= SOBattleQuickDeploy.Front ? Late : 1);
    }

    /// <summary>What a team can do.</summary>
    /// <param name="heroes">Their powers, as far as they count in their places.</param>
    /// <param name="followers">The same of those who come with them.</param>
    internal static float Weigh(float heroes, float followers) => Heroes * heroes + Followers * followers;

    internal static bool IsNear(int hero) =>
        DataManager.Base.HeroBattle.Dictionary[hero] is { Role: HeroBattleRole.Tank } or { Role: HeroBattleRole.Damage, AttackType: AttackType.Melee };

    /// <param name="ours">What our team weighs.</param>
    /// <param name="even">What it would weigh in an even fight.</param>
    internal static string WordFor(float ours, float even) => (ours / even) switch { >= Easy => "Battle/Easy", >= Good => "Battle/Good", >= Even => "Battle/Even", _ => "Battle/Hard" };

    /// <summary>What tips the scales most where the strengths promise something else than the word; none where they don't.</summary>
    /// <param name="even">How many times their strength ours would have to weigh in an even fight.</param>
    /// <param name="places">Who stands where; -1 is nobody.</param>
    internal static string? FindReason(string word, float ours, float theirs, float even, List<int> places)
    {
        static int Rank(string word) => word switch { "Battle/Hard" => 0, "Battle/Even" => 1, _ => 2 };
        var better = Rank(word) - Rank(WordFor(ours, theirs));
        if (better == 0) return null;
        var (roles, late, all) = (0f, 0f, 0f);
        foreach (var (place, hero) in places.Index())
        {
            if (hero == -1) continue;
            var power = HeroRise.Power(DataManager.Save.HeroNormal.Dictionary[hero]);
            (roles, late, all) = (roles + power * (Worth(hero) - 1), late + power * (Worth(hero) - Worth(hero, place)), all + power);
        }
        if (all == 0) return null;
        var tough = (even - 1) * all;
        if (better > 0) return tough < 0 && roles <= -tough ? "Battle/Odds_Weak" : "Battle/Odds_Strong";
        return late >= Math.Max(tough, -roles) ? "Battle/Odds_Late" : tough >= -roles ? "Battle/Odds_Tough" : "Battle/Odds_Guards";
    }

    /// <summary>Of whom it is truest.</summary>
    internal static int FindWho(string reason, List<int> places) => places.Index().Where(static place => place.Item != -1).MaxBy(place =>
    {
        var (_, hero) = place;
        var more = reason == "Battle/Odds_Late" ? Worth(hero) - Worth(hero, place.Index) : 1 - Worth(hero);
        return more * HeroRise.Power(DataManager.Save.HeroNormal.Dictionary[hero]);
    }).Item;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!_plate.Active || _told == (_ours.Weight, _theirs.Weight)) return;
        _told = (_ours.Weight, _theirs.Weight);
        var word = WordFor(_ours.Weight, _theirs.Weight);
        (_word.Key, _word.Color) = (word, word switch { "Battle/Hard" => PanelParts.Alarming, "Battle/Even" => Fair, _ => Promising });
        var places = DataManager.Save.BattleLocation.Location.ConvertAll(static place => place.HeroId);
        if (word is "Battle/Hard" or "Battle/Even" && DefeatTip.Before([.. places.Where(static hero => hero != -1)]) is var (advice, names))
        {
            Tell(advice, names);
            return;
        }
        var reason = FindReason(word, _ours.CalculatePower(), _theirs.CalculatePower(), DataManager.Base.BattleMap.Level.Even, places);
        if (reason == null) _reason.Active = false;
        else Tell(reason, Localisation.Get($"Hero_Name/{FindWho(reason, places)}"));
    }

    void Tell(string term, params object[] names)
    {
        _reason.Active = true;
        var told = _reason.GetInChildren<LocalisedLabel>(true)!;
        (told.Arguments, told.Key) = (names, term);
        _reason.Get<LayoutElement>()!.PreferredWidth = MathF.Min(Widest, MathF.Ceiling(told.Measure().X) + 60);
    }
}
