using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>Eight lands of twenty fights. What is written down is who comes; how strong they are follows from the line.</summary>
static class Campaign
{
    public const int Fights = 20;
    /// <summary>A boss stands above those whom he brings.</summary>
    public const int BossAhead = 3;

    /// <summary>
    /// Whoever sees the Court for the first time has Wim, and soon a second hero. The first fights are theirs; by this one the others
    /// have come, and the line begins.
    /// </summary>
    const double Alone = 1, Gently = 1.5;
    /// <summary>
    /// Levels that are left to those who had less luck with their heroes than the middle one, and the most that a fight stands above
    /// its line: three of a kind lose for long, and then suddenly win against everybody.
    /// </summary>
    const int Spare = 1, Most = 3;
    public const int Together = 9;

    public static void Write(Sheets sheets)
    {
        var (folk, measured) = (new FolkBonus(sheets), Measured.Read());
        for (var land = 0; land < Land.All.Length; land++)
        {
            sheets.Add("MapReward", land, $"0;{-PictureHeight * land}");
            for (var fight = 0; fight < Fights; fight++)
            {
                AddFight(sheets, land, fight);
                AddEnemies(sheets, folk, land, fight, measured[land * Fights + fight]);
            }
        }
    }

    /// <summary>Where the campaign stands: from 0 at the first fight to 1 at the last.</summary>
    public static double Progress(double step) => step / (Land.All.Length * Fights - 1);

    /// <summary>The level of an average enemy on other ways.</summary>
    public static double LevelAt(double progress) => progress * 95;

    /// <summary>How well the Court knows its skills by then.</summary>
    public static int SkillAt(double progress) => (int)(progress * (Battles.SkillLevels - 1));

    public static int StarAt(double progress) => (int)(progress * Land.All.Length);

    /// <summary>The pictures of all lands hang in one strip, of which the map shows one.</summary>
    const int PictureHeight = 1600;

    static bool IsBoss(int fight) => fight == Fights - 1;
    static bool IsElite(int fight) => fight % 5 == 4 && !IsBoss(fight);

    static void AddFight(Sheets sheets, int land, int fight)
    {
        var step = land * Fights + fight;
        var gold = Text.Nice(20 * Math.Pow(1.03, step));
        string[] reward = [.. Joins(land, fight), .. Friends(land, fight), $"Material;YellowStar;{gold}", IsBoss(fight) ? "Material;Gem;30" : "Material;Gem;5",
            .. Gear(land, fight), IsBoss(fight) ? "Chest;Rare;1" : IsElite(fight) ? $"Material;RedStar;{3 + land}" : $"HeroFragment;{(step % 3 == 2 ? "Epic" : "Common")};1"];
        sheets.Add("BattleMap", land, fight, reward, Math.Round(0.3 * Math.Pow(1.041, step), 2), Place(fight), IsBoss(fight) ? "Boss" : IsElite(fight) ? "Elite" : "Normal");
    }

    /// <summary>Elites and bosses bring somebody. He stands first, so that no hint cuts him off.</summary>
    static IEnumerable<string> Joins(int land, int fight)
    {
        if (fight % 5 != 4) yield break;
        var hero = Roster.Joining[land][fight / 5];
        // Whoever has her already gets seven stars for the letter.
        yield return $"HeroFragment;{hero};{(hero == Roster.MissParcel ? 245 : 10)}";
    }

    /// <summary>
    /// Before each elite lie fragments of a friend of the garden, few at first: he is a promise for some weeks. The last fight but one
    /// has the last of the eleven.
    /// </summary>
    static IEnumerable<string> Friends(int land, int fight)
    {
        if (fight % 5 != 3) yield break;
        var place = land * 4 + fight / 5;
        var (friend, places) = (FriendAt(place), Enumerable.Range(0, 4 * Land.All.Length).Where(other => FriendAt(other) == FriendAt(place)).ToList());
        int Until(int part) => part * Garden.Fragments / places.Count;
        yield return $"HeroFragment;{Roster.Waking[friend]};{Until(place - places[0] + 1) - Until(place - places[0])}";
    }

    /// <summary>Whose fragments lie there. The first of them takes five places, the last ones two each.</summary>
    static int FriendAt(int place)
    {
        var way = (place + 0.5) / (4 * Land.All.Length);
        return (int)(way * (0.45 + 0.55 * way) * Roster.Waking.Length);
    }

    /// <summary>Elites carry gear and what merging costs; a boss carries the better box.</summary>
    static IEnumerable<string> Gear(int land, int fight) =>
        IsBoss(fight) ? ["GearBox;Rare;1"] : IsElite(fight) ? ["GearBox;Common;1", $"Material;GearCoin;{40 + 20 * land}"] : [];

    /// <summary>The road climbs the picture of a land in four rows, with elites and the boss at the bends.</summary>
    static string Place(int fight)
    {
        var (row, place) = (fight / 5, fight % 5);
        return $"{(195 * place - 390) * (row % 2 == 0 ? 1 : -1)};{370 * row + 25 * place - 620}";
    }

    static void AddEnemies(Sheets sheets, FolkBonus folk, int land, int fight, int measured)
    {
        var step = land * Fights + fight;
        var progress = Progress(step);
        var (troops, star) = (TroopsAt(land, fight), StarAt(progress));
        List<Foe> foes = [.. Land.Read(Land.All[land].Fights[fight])];
        if (IsBoss(fight)) foes.Insert(0, Roster.Boss(land));
        var (from, to) = Land.All[land].Line;
        var line = from + (to - from) * fight / (Fights - 1);
        var level = Strength.LevelOf(foes, troops, star, folk, Tension(fight) * Math.Clamp(Math.Pow(Math.Max(0, step - Alone) / (Together - Alone), Gently), 0.02, 1) * Strength.OfLine(line, star));
        if (step >= Together) level = Math.Max(0, level + Math.Min(measured - Spare, Most));
        foreach (var (foe, slot) in Formation.Place(foes))
            sheets.Add("BattleMapSetup", land, fight, slot, foe.Id, level + (Roster.IsBoss(foe) ? BossAhead : 0), troops,
                Math.Min(Battles.SkillLevels - 1, SkillAt(progress) + Land.All[land].Practice), star, star);
    }

    /// <summary>Who comes alone to the very first fights brings nobody.</summary>
    static int TroopsAt(int land, int fight) => land == 0 && fight > 5 ? 1 : Land.All[land].Troops;

    /// <summary>
    /// Each elite is harder than the one before, and after it one breathes out. In real fights a little strength decides much: by the
    /// whole of these numbers a player would stand before an elite for two days and then run to the next.
    /// </summary>
    static double Tension(int fight) => Math.Pow((fight / 5, fight % 5) switch
    {
        (3, 4) => 1.18,
        (var part, 4) => 1.08 + 0.02 * part,
        (_, var place) => 0.8 + 0.2 / 3 * place,
    }, 0.35);
}

/// <summary>Near fighters and guards fill the two places in front, all others stand behind them.</summary>
static class Formation
{
    static readonly int[] Front = [0, 1, 2, 3, 4], Back = [2, 3, 4, 0, 1];

    public static IEnumerable<(Foe Foe, int Slot)> Place(IEnumerable<Foe> foes)
    {
        var taken = new HashSet<int>();
        return [.. foes.Select(foe => (foe, (foe.Shoots ? Back : Front).First(taken.Add)))];
    }
}

/// <summary>What enemies gain by their folk; the rows are written by hand.</summary>
sealed class FolkBonus(Sheets sheets)
{
    readonly List<(int[] Groups, double Share, double Troops)> _rows =
    [
        .. sheets.Column("FactionBuff", "Condition").Zip(sheets.Column("FactionBuff", "BonusStatsHero"), sheets.Column("FactionBuff", "BonusTroop"))
            .Select(row => (row.First.Split('|').Select(int.Parse).ToArray(), double.Parse(row.Second.Split('|')[0].Split(';')[1]), double.Parse(row.Third))),
    ];

    public (double Share, double Troops) Of(IEnumerable<Foe> foes)
    {
        int[] groups = [.. foes.CountBy(foe => foe.Folk).Select(group => group.Value).OrderDescending()];
        var row = _rows.FindLast(row => groups.AsSpan().StartsWith(row.Groups));
        return (row.Share, row.Troops);
    }
}

/// <summary>
/// What a side is worth by a rough sum: the root of all blows a second times all health, folk and followers included. Skills
/// don't count; so real fights may move the whole line, but no single fight.
/// </summary>
static class Strength
{
    const int Team = 5;

    /// <summary>Five average enemies of the line's level with a follower each.</summary>
    public static double OfLine(double level, int star)
    {
        var (foes, troops) = (Roster.Foes.Where(foe => !Roster.IsBoss(foe)).Select(Battles.Body).ToList(), Battles.Troops.Select(Battles.EnemyTroop).ToList());
        return Team * Growth(level, star) * Math.Sqrt((foes.Average(foe => foe.Dps) + troops.Average(troop => troop.Dps)) * (foes.Average(foe => foe.MaxHp) + troops.Average(troop => troop.MaxHp)));
    }

    /// <summary>The level at which these enemies come closest to a strength.</summary>
    public static int LevelOf(List<Foe> foes, int troops, int star, FolkBonus folk, double wanted) =>
        Enumerable.Range(0, Battles.FoeLevels).MinBy(level => Math.Abs(Of(foes, level, troops, star, folk) - wanted));

    static double Of(List<Foe> foes, int level, int troops, int star, FolkBonus folk)
    {
        var (share, more) = folk.Of(foes);
        // Everybody gets the whole of what the folk adds.
        troops += (int)(more * troops * foes.Count);
        var (blows, health) = (0.0, 0.0);
        foreach (var foe in foes)
        {
            var (body, troop) = (Battles.Body(foe), Battles.EnemyTroop(Battles.TroopOf(foe)));
            var (own, theirs) = (Growth(Roster.IsBoss(foe) ? level + Campaign.BossAhead : level, star) * (1 + share) * Battles.GreatBlow(foe), Growth(level, star) * troops);
            blows += body.Dps * own + troop.Dps * theirs;
            health += body.MaxHp * own + troop.MaxHp * theirs;
        }
        return Math.Sqrt(blows * health);
    }

    static double Growth(double level, int star) => Math.Pow(Battles.Growth, level) + Battles.StarShare * star;
}
