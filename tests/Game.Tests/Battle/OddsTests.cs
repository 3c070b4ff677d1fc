/*
 * Holds the odds told before a fight against fights really played, and checks how the strength of
 * the enemies grows along the campaign. Odds reads the save, so a test first writes the place on
 * the map, the levels of the heroes and, where Odds.Ours or Odds.Now is asked, the five who are
 * sent. Stand writes place and heroes from a given team, while Fight raises random heroes until
 * they reach the wished odds. TrialCampaign then plays the fight. Single results hang on chance,
 * so wins are counted over many seeded fights and compared with ranges.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>
/// Tests of one collection do not run side by side. They need that, because DataManager, Assets and
/// Scenes are static and shared by them.
/// </summary>
[Collection("Game")]
public sealed class OddsTests
{
    /// <summary>
    /// Stand and Fight reckon with 20 fights to a land. Known is how many random heroes are
    /// unlocked in Fight, and each 10 levels there bring a star.
    /// </summary>
    const int LandLength = 20, Known = 9, LevelsForStar = 10;

    /// <summary>Random heroes are raised until they have these odds, and fight.</summary>
    [Theory]
    [InlineData(0), InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5)]
    public void What_is_said_before_a_fight_comes_true_in_every_land(int land)
    {
        const int fights = 10;
        using var folder = new TempFolder();
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Normal);
        // The land is the seed, so each case draws the same heroes and places at every run.
        var random = new Random(land);
        int Win(float odds) => Enumerable.Range(0, fights).Count(_ => Fight(random, land, odds));
        Assert.InRange(Win(0.88f), 0, fights / 2);
        const float between = (Odds.Hard + Odds.Good) / 2;
        // Twice 10 fights are played here, and 5 to 15 of these 20 may be won. The line above
        // allows at most 5 of 10, the one below asks for at least 7 of 10.
        Assert.InRange(Win(between) + Win(between), fights / 2, fights * 3 / 2);
        Assert.InRange(Win(Odds.Good + 0.05f), fights * 7 / 10, fights);
    }

    /// <summary>A boss has skills that suit one team better than another. Who reads of good chances still wins nearly always.</summary>
    [Theory]
    [InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5)]
    public void Good_chances_against_a_boss_are_good(int land)
    {
        const int fights = 12;
        using var folder = new TempFolder();
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Normal);
        var random = new Random(land);
        // At least 9 of the 12 have to be won.
        Assert.InRange(Enumerable.Range(0, fights).Count(_ => Fight(random, land, Odds.Good + 0.05f, isBoss: true)), fights * 3 / 4, fights);
    }

    /// <summary>Up to the next elite nobody meets a fight that looks easier than the one before it.</summary>
    [Fact]
    public void Fights_on_the_way_to_an_elite_ask_for_more_and_more()
    {
        const int stretch = 5;
        // Nobody sees less.
        const float seen = 0.99f;
        using var folder = new TempFolder();
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Normal);
        var place = DataManager.Save.BattleMap;
        // Odds.Theirs has no parameter and goes by the place in the save, so that is set for each
        // fight before it is read. ToArray does this once, while the Zip below would otherwise
        // walk the sequence twice.
        var asked = DataManager.Base.BattleMap.Dictionary.Values.SelectMany(static land => land.List).Select(fight =>
        {
            (place.Map, place.Level) = (fight.MapId, fight.Level);
            return (Name: $"{fight.MapId + 1}-{fight.Level + 1}", Strength: Odds.Theirs);
        }).ToArray();
        // Pair 0 is the first and second fight. Pair 4 is the fifth and sixth and is left out, as
        // are pairs 9, 14 and so on: after each fifth fight the strength may drop.
        Assert.Empty(asked.Zip(asked.Skip(1)).Index().Where(static pair => (pair.Index + 1) % stretch != 0 && pair.Item.Second.Strength < seen * pair.Item.First.Strength)
            .Select(static pair => $"{pair.Item.Second.Name} is easier than the fight before it"));
    }

    /// <summary>Who is sent on the evenings of the first two weeks, hero by hero with level and star, and how many fights are won by then.</summary>
    static readonly (int Won, TrialHero[] Team)[] Evenings =
    [
        (16, [new(2, 19, 1), new(44, 19, 1), new(9, 19, 1), new(4, 0, 0), new(5, 0, 1)]),
        (29, [new(44, 19, 2), new(2, 19, 1), new(9, 19, 1), new(5, 0, 1), new(47, 0, 1)]),
        (39, [new(44, 19, 2), new(9, 19, 1), new(24, 0, 2), new(19, 0, 1), new(3, 29, 2)]),
        (54, [new(43, 39, 3), new(19, 39, 3), new(9, 19, 1), new(24, 0, 2), new(3, 29, 2)]),
        (64, [new(40, 39, 3), new(19, 39, 3), new(24, 29, 2), new(9, 19, 1), new(3, 29, 2)]),
        (79, [new(40, 39, 3), new(19, 39, 3), new(15, 49, 4), new(24, 29, 2), new(3, 39, 3)]),
        (94, [new(40, 39, 3), new(19, 39, 3), new(17, 59, 5), new(15, 49, 4), new(3, 39, 3)]),
        (99, [new(16, 59, 5), new(40, 39, 3), new(17, 59, 5), new(19, 39, 3), new(25, 59, 5)]),
    ];

    /// <summary>From word to word they win more often, and half of their victories cost so many heroes at most.</summary>
    static readonly (float From, double Least, double Most, int Fallen)[] Words =
        [(0, 0, 0.2, 5), (Odds.Hard, 0.35, 0.65, 3), (Odds.Good, 0.9, 1, 1), (Odds.Clear, 0.95, 1, 1), (Odds.Easy, 1, 1, 0)];

    [Fact]
    public void Players_of_two_weeks_win_as_they_were_told()
    {
        // Each evening covers the 24 steps from 12 before to 11 after its number of wins. With 8
        // evenings and 2 seeds that makes 384 fights, from step 4 up to step 110.
        const int around = 12, tries = 2;
        using var folder = new TempFolder();
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Normal);
        var fights = new List<(float Odds, TrialRound.Outcome Outcome)>();
        foreach (var (won, team) in Evenings)
            foreach (var step in Enumerable.Range(won - around, 2 * around))
            {
                Stand(step, team);
                // Comes after Stand, since only ids are handed over here and the levels are taken
                // from the save. Both seeds of a step share these odds.
                var odds = Odds.Of([.. team.Select(static hero => hero.Id)], 0);
                for (var seed = 0; seed < tries; seed++) fights.Add((odds, TrialCampaign.Fight(seed, DataManager.Base.BattleMap.Level, team)));
            }
        // A fight belongs to the last word whose From it reaches, which works only while Words is
        // sorted upwards. Its first From is 0, so that odds from 0 on find a word.
        foreach (var (word, told) in fights.GroupBy(static fight => Words.Last(word => fight.Odds >= word.From)).ToDictionary(static told => told.Key, static told => told.ToList()))
        {
            // Only won fights are kept, sorted by their losses, so the length is the number of
            // victories and the middle entry the median. With 4 victories that is the third entry;
            // with none, ElementAtOrDefault gives 0.
            int[] fallen = [.. told.Where(static fight => fight.Outcome.HasWon == true).Select(static fight => fight.Outcome.Fallen).Order()];
            var what = $"from {word.From} on {fallen.Length} of {told.Count} are won, and half of these cost {fallen.ElementAtOrDefault(fallen.Length / 2)} heroes";
            Assert.True((double)fallen.Length / told.Count >= word.Least && (double)fallen.Length / told.Count <= word.Most && fallen.ElementAtOrDefault(fallen.Length / 2) <= word.Fallen, what);
        }
    }

    /// <summary>With his followers, and with what his folk gives him.</summary>
    [Fact]
    public void Raising_somebody_gives_the_number_above_the_field_what_was_promised()
    {
        using var folder = new TempFolder();
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Normal);
        var (won, team) = Evenings[3];
        Stand(won, team);
        // Odds.Ours takes the five from the line-up in the save, so they have to be sent before it
        // is read.
        foreach (var (place, sent) in DataManager.Save.BattleLocation.Location.Index()) sent.HeroId = team[place].Id;
        foreach (var hero in team)
        {
            // Both numbers have to be taken before the save changes. Those raised in earlier
            // rounds stay raised, so each promise is made for the team as it stands by then.
            var (before, gain) = (Odds.Ours, Odds.GainOf((hero.Id, 5, 1), [.. team.Select(static one => one.Id)]));
            var save = DataManager.Save.HeroNormal.Dictionary[hero.Id];
            (save.Level, save.Star) = (save.Level + 5, save.Star + 1);
            Assert.True(gain > 0);
            // Leaves room for rounding: a promised gain of 1000 may turn out as anything from 998
            // to 1002.
            Assert.InRange(Odds.Ours - before, 0.999f * gain - 1, 1.001f * gain + 1);
        }
    }

    [Fact]
    public void The_enemies_are_as_strong_for_whoever_comes()
    {
        const int won = 50;
        using var folder = new TempFolder();
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Normal);
        // Eight different teams stand before the same fight, and Distinct may leave only one
        // strength. The values have to be exactly equal, without tolerance.
        Assert.Single(Evenings.Select(static evening =>
        {
            Stand(won, evening.Team);
            foreach (var (place, sent) in DataManager.Save.BattleLocation.Location.Index()) sent.HeroId = evening.Team[place].Id;
            return Odds.Theirs;
        }).Distinct());
    }

    [Fact]
    public void Whoever_follows_an_advice_wins_more_often()
    {
        // Twice as many as can be sent, so that an advice has somebody to exchange.
        TrialHero[] known = [new(16, 59, 5), new(17, 59, 5), new(25, 59, 5), new(15, 49, 4), new(40, 39, 3), new(19, 39, 3), new(43, 39, 3), new(3, 39, 3), new(24, 39, 3), new(30, 39, 3)];
        using var folder = new TempFolder();
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Normal);
        var (random, save) = (new Random(3), DataManager.Save);
        var (before, after, tips) = (0, 0, 0);
        // Only line-ups with middling odds and an advice count as a tip. The others are skipped
        // and drawn again, so the loop runs until it has 40 comparisons.
        while (tips < 40)
        {
            // Steps 85 to 109, which is from the sixth fight of land 4 to the tenth of land 5,
            // both lands counted from 0.
            Stand(random.Next(85, 110), known);
            // Shuffled in place, so the first five of the new order are sent and the rest wait as
            // a reserve.
            random.Shuffle(known);
            foreach (var (place, sent) in save.BattleLocation.Location.Index()) sent.HeroId = known[place].Id;
            // Who wins or loses anyway shows nothing.
            if (Odds.Now is < 0.85f or > 1.05f || BetterLineup.Find(Assets.Get<SOBattleQuickDeploy>(), hasLost: true) is not { } better) continue;
            tips++;
            // The number of the tip serves as seed for both teams, so the old and the advised
            // line-up meet the same fight under the same seed.
            int Win(IEnumerable<int> team) => TrialCampaign.Fight(tips, DataManager.Base.BattleMap.Level, [.. team.Select(id => Array.Find(known, hero => hero.Id == id))]).HasWon == true ? 1 : 0;
            before += Win(save.BattleLocation.GetAllSelect.Select(static place => place.HeroId));
            after += Win(better.Team);
        }
        // The advice must bring at least 9 more wins in 40 fights, so that a small lead by luck is
        // not enough.
        Assert.True(after > before + 8, $"{before} wins became {after}");
    }

    /// <summary>So many fights are won, with nobody but these.</summary>
    static void Stand(int won, TrialHero[] heroes)
    {
        // With 54 wins, for instance, the next fight is level 14 of land 2, both counted from 0.
        var save = DataManager.Save;
        (save.BattleMap.Map, save.BattleMap.Level) = (won / LandLength, won % LandLength);
        // Everybody is locked first, or heroes unlocked by an earlier call would still be at hand.
        foreach (var hero in save.HeroNormal.Dictionary.Values) hero.IsUnlocked = false;
        foreach (var hero in heroes)
        {
            var known = save.HeroNormal.Dictionary[hero.Id];
            (known.IsUnlocked, known.Fragment, known.Level, known.Star) = (true, 0, hero.Level, hero.Star);
        }
    }

    /// <summary>Each fifth fight is something to beat. Only the very first are for whoever has hardly anybody yet.</summary>
    [Fact]
    public void An_elite_and_a_boss_ask_for_more_than_the_fight_before_them()
    {
        using var folder = new TempFolder();
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Normal);
        // After the skip the list begins with the sixth fight. That one has to be a normal fight,
        // because the check below looks one entry back for any other kind.
        var road = DataManager.Base.BattleMap.Dictionary.Values.SelectMany(static land => land.List).Skip(5).ToList();
        var asked = road.ConvertAll(static fight =>
        {
            (DataManager.Save.BattleMap.Map, DataManager.Save.BattleMap.Level) = (fight.MapId, fight.Level);
            return Odds.Theirs;
        });
        // Equal strength is reported as well: an elite or a boss has to be stronger than the fight
        // before.
        Assert.Empty(road.Index().Where(fight => fight.Item.EnemyType != EnemyType.Normal && asked[fight.Index] <= asked[fight.Index - 1])
            .Select(fight => $"{fight.Item.MapId + 1}-{fight.Item.Level + 1}: {asked[fight.Index]:0} after {asked[fight.Index - 1]:0}"));
    }

    /// <summary>
    /// Plays one fight at about the given odds and tells whether it was won. Place, heroes and the
    /// seed of the fight come from the caller's random numbers, so the order of the calls is part
    /// of the result.
    /// </summary>
    static bool Fight(Random random, int land, float odds, bool isBoss = false)
    {
        // A boss stands at level 19, the last of the land. Otherwise any level may come, but in
        // land 0 only those from 10 on.
        var (save, picks) = (DataManager.Save, Assets.Get<SOBattleQuickDeploy>());
        (save.BattleMap.Map, save.BattleMap.Level) = (land, isBoss ? LandLength - 1 : random.Next(land == 0 ? LandLength / 2 : 0, LandLength));
        // Whoever comes later has stronger skills.
        int[] heroes = [.. DataManager.Base.Hero.Data[RemoteEventType.None].Values.Where(hero => hero.MapUnlock <= Math.Clamp(land, 1, 2)).Select(static hero => hero.Id).Where(DataManager.Base.HeroBattle.Dictionary.ContainsKey)];
        random.Shuffle(heroes);
        foreach (var hero in save.HeroNormal.Dictionary.Values) hero.IsUnlocked = false;
        var last = (Odds: 0f, Team: Array.Empty<TrialHero>());
        // There is no upper level: the loop ends only when the chosen team reaches the wished
        // odds.
        for (var level = 0; ; level++)
        {
            // Nobody rises that far without them.
            var star = level / LevelsForStar;
            // The list was shuffled once before the loop, so the same nine heroes rise together at
            // every level. At level 23, for example, all of them have 2 stars.
            foreach (var id in heroes.Take(Known))
            {
                var hero = save.HeroNormal.Dictionary[id];
                (hero.IsUnlocked, hero.Fragment, hero.Level, hero.Star) = (true, 0, level, star);
            }
            // Chosen anew at each level, after the save has been written, so the five may change
            // on the way.
            var team = picks.GetFiveListHeroForNextFight();
            var now = (Odds: Odds.Of(team, 0), Team: (TrialHero[])[.. team.Select(id => new TrialHero(id, level, star))]);
            if (now.Odds < odds)
            {
                last = now;
                continue;
            }
            // At first a level is a great step.
            var nearest = odds - last.Odds < now.Odds - odds ? last : now;
            // Takes whichever level came closer. If 0.88 is wished and the last two levels gave
            // 0.87 and 0.95, the team of the lower one fights, with the level and star kept in its
            // entry.
            return TrialCampaign.Fight(random.Next(), DataManager.Base.BattleMap.Level, nearest.Team).HasWon == true;
        }
    }
}
