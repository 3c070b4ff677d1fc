using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>Eight lands of twenty fights. What is written down is who comes; how much power they show follows that of the players who get there.</summary>
static class Campaign
{
    public const int Fights = 20;
    /// <summary>Fights up to an elite or a boss.</summary>
    public const int Stretch = 5;
    /// <summary>A boss stands above those whom he brings.</summary>
    const int BossAhead = 3;
    /// <summary>
    /// Whoever sees the Court for the first time may have nobody but Wim, and soon has five whom he hasn't raised yet. So many fights are
    /// theirs: three against a single one, then several come at once, so that each hero has the time to show his skill, and strike so softly
    /// that a sensible team wins. Then the others have come, and the Court is as strong as they can bear.
    /// </summary>
    public const int Together = 10;
    /// <summary>Fights until the jar grows slowly.</summary>
    const int Steep = 4 * Fights;

    public static void Write(Sheets sheets)
    {
        var (reached, practised, even) = (Measured.Reached.Read(), Measured.Practised.Read(), Measured.Even.Read());
        for (var land = 0; land < Land.All.Length; land++)
        {
            sheets.Add("MapReward", land, $"0;{-PictureHeight * land}");
            for (var fight = 0; fight < Fights; fight++)
            {
                AddFight(sheets, land, fight, even[land * Fights + fight] / 100.0);
                AddEnemies(sheets, land, fight, PowerAt(land * Fights + fight, reached), practised[land * Fights + fight]);
            }
        }
    }

    /// <summary>The levels of all fights as the tables have them; a boss stands above those whom he brings.</summary>
    public static int[] Written(Sheets sheets) =>
        [.. sheets.Column("BattleMapSetup", "MapId").Zip(sheets.Column("BattleMapSetup", "Level"), sheets.Column("BattleMapSetup", "EnemyLevel"))
            .GroupBy(row => (row.First, row.Second)).Select(fight => fight.Min(row => int.Parse(row.Third)))];

    /// <summary>Where the campaign stands: from 0 at the first fight to 1 at the last.</summary>
    public static double Progress(double step) => step / (Land.All.Length * Fights - 1);

    /// <summary>The level of an average enemy on other ways.</summary>
    public static double LevelAt(double progress) => progress * 95;

    /// <summary>How well the Court knows its skills by then.</summary>
    public static int SkillAt(double progress) => (int)(progress * (Battles.SkillLevels - 1));

    public static int StarAt(double progress) => (int)(progress * Land.All.Length);

    /// <summary>The pictures of all lands hang in one strip, of which the map shows one.</summary>
    const int PictureHeight = 1600;

    internal static bool IsBoss(int fight) => fight == Fights - 1;
    /// <summary>An elite or a boss.</summary>
    public static bool IsGreat(int step) => step % Stretch == Stretch - 1;
    static bool IsElite(int fight) => fight % 5 == 4 && !IsBoss(fight);

    static void AddFight(Sheets sheets, int land, int fight, double even)
    {
        var step = land * Fights + fight;
        string[] reward = [.. Loot(step), .. Joins(land, fight), .. Friends(land, fight), $"Material;YellowStar;{Bounty(fight) * Elixir(step)}", .. Gems(fight), .. Gear(land, fight),
            Prize(land, fight), .. Tickets(land, fight)];
        sheets.Add("BattleMap", land, fight, reward, Jar(step), Place(fight), IsBoss(fight) ? "Boss" : IsElite(fight) ? "Elite" : "Normal", even);
    }

    /// <summary>Until so many are won, somebody new sees at home what he has fought for, and nobody else joins him.</summary>
    const int Homecomings = 3;

    /// <summary>The first bailiffs have carried off wood.</summary>
    static string[] Loot(int step) => step < Homecomings ? [$"Material;Wood;{400 * (step + 1)}"] : [];

    /// <summary>Who stands in the way pays for the levels that he asked for.</summary>
    static int Bounty(int fight) => IsBoss(fight) ? 5 : IsElite(fight) ? 2 : 1;

    static string Prize(int land, int fight)
    {
        if (IsBoss(fight)) return "Chest;Epic;1";
        if (IsElite(fight)) return $"Material;RedStar;{StarElixir(land, fight)}";
        if (land == 0 && fight < Homecomings) return $"HeroFragment;{Roster.Wim};1";
        if (land > 0 && fight % Stretch == Stretch - 2) return Roster.NextStar(Roster.OldFriends[land][fight / Stretch]);
        return Practised(land, fight) ?? $"HeroFragment;{((land * Fights + fight) % 3 == 2 ? "Epic" : "Common")};1";
    }

    /// <summary>Whoever has an evening and wins goes on for half an hour: ten tickets, and one more each five minutes, were gone after half of that. With four from each elite, nine were left after fourteen fights.</summary>
    static string[] Tickets(int land, int fight) => land > 0 && (IsBoss(fight) || IsElite(fight)) ? [$"BattleTicket;Campaign;{(IsBoss(fight) ? 4 : 2)}"] : [];

    /// <summary>With the pieces of the fights before him, an elite brings what the same two stars cost: neither lies about without the other. For those of the boss tasks pay.</summary>
    static int StarElixir(int land, int fight)
    {
        if (land == 0) return 10;
        var rarity = Roster.Fighters[Roster.Joining[land - 1][fight / 5]].Rarity;
        return Heroes.StarElixir(rarity, land - 1) + Heroes.StarElixir(rarity, land);
    }

    /// <summary>Only who stands in the way has gems.</summary>
    static string[] Gems(int fight) => IsBoss(fight) ? ["Material;Gem;30"] : IsElite(fight) ? ["Material;Gem;10"] : [];

    /// <summary>Where players fight by a chapter of the villages with heroes: they are a land ahead of the road.</summary>
    public static int FightAt(int chapter) =>
        Math.Min(Land.All.Length * Fights - 1, Fights + Land.All.Length * Fights * chapter / Atlas.Maps.Where(map => map.Id > 0).Sum(map => map.Minutes.Length));

    /// <summary>What a victory brings.</summary>
    public static double Elixir(int step) => Text.Nice(20 * Rise(step, 1.02));

    /// <summary>
    /// Elixir a minute in the jar. It grows more slowly than the prices of levels: most of what heroes need is won. While it kept up with them, players
    /// who came back to a full jar had thousands over, raised everybody, and lost nothing.
    /// </summary>
    static double Jar(int step) => Math.Round(0.3 * Rise(step, 1.0125), 2);

    /// <param name="late">How much more each fight of the long lands brings.</param>
    static double Rise(int step, double late) => Math.Pow(1.03, Math.Min(step, Steep)) * Math.Pow(late, Math.Max(0, step - Steep));

    /// <summary>Elites and bosses bring somebody. He stands first, so that no hint cuts him off.</summary>
    static IEnumerable<string> Joins(int land, int fight)
    {
        if (fight % 5 != 4) yield break;
        var hero = Roster.Joining[land][fight / 5];
        // Whoever has her already gets seven stars for the letter.
        yield return $"HeroFragment;{hero};{(hero == Roster.MissParcel ? 215 : 10)}";
    }

    /// <summary>
    /// The three fights before that bring two stars for one of those who joined in the land before, and the elite what they cost.
    /// Chests have too many heroes to raise anybody in time, and without a star nobody gets beyond his level: then there would be
    /// nothing to do but wait.
    /// </summary>
    static string? Practised(int land, int fight)
    {
        const int parts = 3;
        if (land == 0 || fight % 5 >= parts) return null;
        var hero = Roster.Joining[land - 1][fight / 5];
        var rarity = Roster.Fighters[hero].Rarity;
        return $"HeroFragment;{hero};{Math.Ceiling((double)(Heroes.Fragments(rarity, land - 1) + Heroes.Fragments(rarity, land)) / parts)}";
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

    /// <summary>The road climbs the picture of a land in four rows, with elites and the boss at the bends. Above him there is room for his gate.</summary>
    static string Place(int fight)
    {
        var (row, place) = (fight / 5, fight % 5);
        return $"{(190 * place - 380) * (row % 2 == 0 ? 1 : -1)};{345 * row + 25 * place - 620}";
    }

    static void AddEnemies(Sheets sheets, int land, int fight, double power, int skill)
    {
        var (troops, star) = (TroopsAt(land, fight), StarAt(Progress(land * Fights + fight)));
        List<Foe> foes = [.. Land.All[land].Fights[fight]];
        if (IsBoss(fight)) foes.Insert(0, Roster.Boss(land));
        var folks = 1 + FolkBonus(sheets, foes);
        double Shown(int level) => folks * foes.Sum(foe => Battles.Power(foe, LevelOf(foe, level), star));
        var level = Enumerable.Range(0, Battles.FoeLevels - BossAhead).MinBy(level => Math.Abs(Shown(level) - power));
        foreach (var (foe, slot) in Formation.Place(foes))
            sheets.Add("BattleMapSetup", land, fight, slot, foe.Id, LevelOf(foe, level), troops, skill, star, star);
    }

    static int LevelOf(Foe foe, int level) => level + (Roster.IsBoss(foe) ? BossAhead : 0);

    /// <summary>The share that damage and health gain in a line-up of such folks.</summary>
    static double FolkBonus(Sheets sheets, IEnumerable<Foe> foes)
    {
        int[] groups = [.. foes.CountBy(static foe => foe.Folk).Select(static group => group.Value).OrderDescending()];
        return sheets.Column("FactionBuff", "Condition").Zip(sheets.Column("FactionBuff", "BonusStatsHero"))
            .Where(row => groups.AsSpan().StartsWith(Array.ConvertAll(row.First.Split('|'), int.Parse)))
            .Select(static row => Text.Amount(row.Second.Split('|')[0]).Amount).LastOrDefault();
    }

    /// <summary>In the very first fights one learns to know the leaders alone.</summary>
    static int TroopsAt(int land, int fight) => land == 0 && fight > 5 ? 1 : Land.All[land].Troops;

    /// <summary>The power that the Court shows in a fight.</summary>
    /// <param name="reached">That of the last fight of each line.</param>
    static double PowerAt(int step, int[] reached) =>
        step < Together ? First[step] : reached[step / Stretch] * Wave[step % Stretch] * (IsBoss(step % Fights) ? AboveAll : 1);

    /// <summary>Wim wins three alone, any two the fourth, and the fifth once each has two levels. The tenth is close for five from a first chest.</summary>
    static readonly int[] First = [500, 630, 650, 1300, 1500, 3800, 4000, 4400, 4800, 5800];

    /// <summary>
    /// Each asks for more than the one before: three are won surely, with half of the health left, the fourth is close. The last is lost more often than not
    /// by whoever has raised nobody for it: a few levels turn it, or a hero who suits it better.
    /// </summary>
    static readonly double[] Wave = [0.8, 0.84, 0.88, 0.93, 1];
    /// <summary>A boss is felt.</summary>
    const double AboveAll = 1.05;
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
