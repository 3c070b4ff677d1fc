/*
 * Plays through the raising of heroes on their own page: holding the level button, giving stars,
 * advice about the team, and the way from one screen to the next. A test opens a Village, sets up
 * heroes and goods in the global save, opens the page, lets game time run and then taps or holds
 * buttons by name. Goods and levels have to be set before the page is opened, or the page must be
 * told of them. Restart reloads the village from what was stored, which shows whether a payment
 * and its gain stay together. Levels are stored from zero, while the screens count from one.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class HeroUpgradeTests
{
    const int Farmer = 2, Friend = 100;

    static Hero Of(int id) => Assets.Get<SOHero>().Get(id)!;
    static HeroSave SaveOf(int id) => DataManager.Save.HeroNormal.Dictionary[id];
    static void Collect(int id, int fragments = 1) => SOCollectHero.Instance!.Collect(id, fragments, Location.Reward, "Test");
    /// <summary>
    /// Sets the stock to this value instead of adding to it. A MaterialData only names the good;
    /// Save leads to the shared inventory. The value is written directly, so a test with a page
    /// already open redraws it by hand or uses MaterialInventory.Increase.
    /// </summary>
    static void Have(MaterialType type, double value) => new MaterialData { Type = type }.Save.Value = value;
    static double Elixir => new MaterialData { Type = MaterialType.YellowStar }.Save.Value;

    /// <summary>
    /// Also works for heroes who haven't been won: their page then shows how to get them. The
    /// returned foot of the page holds the panels for levelling, summoning and the way to a fight.
    /// </summary>
    static UIHeroUpgradeRenderer Open(int hero)
    {
        GameScene.Instance!.Show<UIHeroDetailNormal>(Of(hero));
        return Scenes.Find<UIHeroUpgradeRenderer>()!;
    }

    [Fact]
    public void A_held_button_raises_as_far_as_the_elixir_goes_and_a_kill_loses_nothing()
    {
        using var village = new Village();
        Collect(Farmer);
        // The exact price of the first five levels, from 0 to 4. Holding has to end at level 5
        // with nothing left, and one level too many or too few would show in either number.
        Have(MaterialType.YellowStar, Enumerable.Range(0, 5).Sum(level => Of(Farmer).GetLevelUpMatsReq(level)[0].Value));
        Open(Farmer);
        village.Run.Run(0.8);
        village.Run.Hold("LevelUp", 2);
        Assert.Equal((5, 0), (SaveOf(Farmer).Level, Elixir));
        // Gives the game time to store the levels. The kill without this time has its own test
        // further down.
        village.Run.Run(0.5);
        village.Restart();
        Assert.Equal((5, 0), (SaveOf(Farmer).Level, Elixir));
    }

    /// <summary>On his page, with elixir for all his levels.</summary>
    static Village AtRichFarmer()
    {
        // The caller owns the village and has to dispose it. It can't be disposed here, as the
        // page and the save live on in it.
        var village = new Village(map: 1);
        Collect(Farmer);
        Have(MaterialType.YellowStar, 1e6);
        Open(Farmer);
        village.Run.Run(0.8);
        return village;
    }

    [Fact]
    public void What_a_held_button_gave_is_added_up_and_stays_until_it_was_read()
    {
        using var village = AtRichFarmer();
        double Power() => HeroRise.Power(SaveOf(Farmer));
        // Both values are taken before the hold, because the plates show the sum since it began
        // and not just the last level.
        var (power, help) = (Power(), Assets.Get<SOHeroStatData>().GetStat(Of(Farmer)));
        Assert.False(Scenes.Find<UIHeroPower>()!._gain.IsShown);
        village.Run.Hold("LevelUp", 1);
        Assert.True(SaveOf(Farmer).Level > 2);
        // As one reads them before and after.
        Assert.Equal($"+{(Math.Floor(Power()) - Math.Floor(power)).Show()}", Scenes.Find<UIHeroPower>()!._gain._text.Text);
        // The difference is taken between the rounded numbers. From 4.04 to 4.26 one reads 4 and
        // then 4.3, so the plate has to say 0.3, although the exact gain would round to 0.2.
        Assert.Equal($"+{Math.Round(Assets.Get<SOHeroStatData>().GetStat(Of(Farmer)), 1) - Math.Round(help, 1):0.#}%", Scenes.Find<UIHeroManagerStat>()!._gain._text.Text);
        // The plates have to outlast the hold by two seconds and be gone after five.
        village.Run.Run(2);
        Assert.True(Scenes.Find<UIHeroPower>()!._gain.IsShown);
        village.Run.Run(3);
        Assert.False(Scenes.Find<UIHeroPower>()!._gain.IsShown);
    }

    [Fact]
    public void Levels_and_stars_bring_what_their_buttons_promise()
    {
        using var village = new Village(map: 1);
        Collect(Farmer, 1000);
        // Enough for one level and no more, so the tap can't give a second one that the promise
        // didn't speak of.
        Have(MaterialType.YellowStar, Of(Farmer).GetLevelUpMatsReq()[0].Value);
        Open(Farmer);
        village.Run.Run(0.8);
        var panel = Scenes.Find<UILevelUpHero>()!;
        double Power() => Math.Floor(HeroRise.Power(SaveOf(Farmer)));
        double Help() => Math.Round(Assets.Get<SOHeroStatData>().GetStat(Of(Farmer)), 1);
        // Read before the tap, since the panel then goes on to promise the following level.
        var (promised, power) = (panel._gain.Text, Power());
        village.Run.Tap("LevelUp");
        village.Run.Run(0.5);
        Assert.Equal((1, $"+{(Power() - power).Show()} strength"), (SaveOf(Farmer).Level, promised));

        Have(MaterialType.RedStar, 1e6);
        // The red elixir was put straight into the save, so the open panel has to be drawn again
        // before its promise for the star is read.
        panel.GenerateUI(Of(Farmer));
        (promised, var help) = (panel._pieces.Text, Help());
        Assert.Equal("", Assets.Get<SOStarUpHero>().StarUp(Farmer));
        Assert.Equal($"+{Help() - help:0.#}% Grass", promised);
    }

    /// <summary>What he does against a folk is the same at every level.</summary>
    [Fact]
    public void Who_runs_no_building_gains_nothing_but_strength()
    {
        const int smith = 18;
        using var village = new Village(map: 1);
        Collect(smith);
        Have(MaterialType.YellowStar, 1e6);
        Open(smith);
        village.Run.Run(0.8);
        village.Run.Hold("LevelUp", 1);
        // The gain in strength has to be there, or the missing gain in help could simply mean that
        // the hold gave no level.
        Assert.True(Scenes.Find<UIHeroPower>()!._gain.IsShown);
        Assert.False(Scenes.Find<UIHeroManagerStat>()!._gain.IsShown);
    }

    /// <summary>Five seconds took all from a team that needed it.</summary>
    [Theory]
    [InlineData(40, 750, "needs")]
    [InlineData(25, 1e6, "beats")]
    public void A_button_held_too_long_leaves_elixir_for_those_who_fight(int teamLevel, double elixir, string ends)
    {
        // Two ways for a hold to end. With 750 elixir against a team at level 40 the newcomer gets
        // nowhere near, and the hold stops by its cost. With plenty of elixir against level 25 it
        // stops as soon as he is worth a place.
        int[] team = [18, 47, 9, 5, 44];
        using var village = new Village(map: 1);
        foreach (var id in team.Append(Farmer))
        {
            Collect(id);
            (SaveOf(id).Star, SaveOf(id).Level) = (5, id == Farmer ? 0 : teamLevel);
        }
        DataManager.Save.BattleLocation.Send(team);
        Have(MaterialType.YellowStar, elixir);
        Open(Farmer);
        village.Run.Run(0.8);
        var plate = Scenes.Find<UIHeroInTeam>()!._text;
        // Kept from before the hold, because afterwards the plate no longer names a level but whom
        // he would replace.
        var promised = plate.Text;
        village.Run.Hold("LevelUp", 5);
        var reached = SaveOf(Farmer).Level;
        Assert.InRange(reached, 2, 30);
        // The plate counts from one: whoever stops at a stored level of 19 was promised his place
        // at level 20. The first eleven letters are enough, as a name follows them.
        if (ends == "beats") Assert.Equal(("Makes your team stronger at level " + (reached + 1), "Instead of "), (promised, plate.Text[..11]));
        else Assert.InRange(Elixir, elixir / 2, elixir * 0.75);
        // Whoever means it goes on, by half of the rest each time.
        bool IsDone() => SaveOf(Farmer).IsReachedLevelCapacity || !Of(Farmer).GetLevelUpMatsReq().IsEnough()
            || ends == "needs" && plate.Text.StartsWith("Instead of ", StringComparison.Ordinal);
        // Nine presses are the limit, so that a hold which gives nothing fails the test instead of
        // running on. If each one halves 750, less than 2 would be left after nine, too little to
        // go on with.
        for (var press = 0; press < 9 && !IsDone(); press++) village.Run.Hold("LevelUp", 6);
        Assert.True(IsDone(), $"{plate.Text}, {Elixir} elixir, level {SaveOf(Farmer).Level + 1}");
    }

    [Theory]
    [InlineData(6), InlineData(40)]
    public void Each_hold_ends_with_half_of_the_elixir_and_whoever_presses_again_goes_on(int levels)
    {
        using var village = new Village(map: 1);
        Collect(Farmer);
        // Raises the level capacity, so that the elixir ends the hold and not a missing star.
        SaveOf(Farmer).Star = 5;
        // What exactly this many levels cost, so the half at which a hold has to stop is known
        // beforehand.
        var elixir = Enumerable.Range(0, levels).Sum(level => Of(Farmer).GetLevelUpMatsReq(level)[0].Value);
        Have(MaterialType.YellowStar, elixir);
        Open(Farmer);
        village.Run.Run(0.8);
        var panel = Scenes.Find<UILevelUpHero>()!;
        // null stands for a label that is hidden, which is different from one with another text.
        var promised = panel._hold.Object.IsActive ? panel._hold.Text : null;
        village.Run.Hold("LevelUp", 6);
        var (reached, left) = (SaveOf(Farmer).Level, Elixir);
        // A hold doesn't go below half. Levels are bought whole, so it may stop somewhat above: of
        // 1000 elixir, 500 to 650 may be left.
        Assert.InRange(left, elixir * 0.5, elixir * 0.65);
        // A few levels are as quickly tapped for.
        Assert.Equal(reached > 5 ? $"Hold: {reached} levels" : null, promised);
        // The plate has to name the cost of the whole hold, not that of its last level.
        Assert.Equal($"-{(elixir - left).Show()}", panel._spent._text.Text);
        village.Run.Run(10);
        Assert.Equal(("Stopped at half your elixir", "Press to go on"), (panel._gain.Text, panel._hold.Text));
        village.Run.Hold("LevelUp", 8);
        // Another press starts from what is left, so 500 may fall to 250. With five levels or
        // fewer to go it buys them all instead of stopping at half again.
        if (levels - reached > 5) Assert.InRange(Elixir, left * 0.5, left * 0.75);
        else Assert.Equal(levels, SaveOf(Farmer).Level);
        // Goes through Increase and not Have because the open panel has to hear of it: with new
        // elixir, the notice about the half is out of date.
        DataManager.Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = 1e6 });
        Assert.NotEqual("Stopped at half your elixir", panel._gain.Text);
    }

    /// <summary>"Cheap to level 40: team he...": just the advice that one needs.</summary>
    [Fact]
    public void No_advice_on_a_heros_page_is_cut_short()
    {
        using var village = AtRichFarmer();
        var (panel, team) = (Scenes.Find<UILevelUpHero>()!, Scenes.Find<UIHeroInTeam>()!);
        // Texts that don't fit are gathered first and checked at the end, so one run names them
        // all.
        List<string> cut = [];
        var friends = DataManager.Save.HeroNormal.Dictionary.Keys.Select(Of).Where(static hero => hero.HeroEntity!.Job == Job.Garden);
        // The numbers are chosen to be wide, such as 100 and "99.9k", since a text that fits with
        // a small number may be cut with a large one.
        string[] gains = [Localisation.Get("Hero/Taught", 100), Localisation.Get("Hero/StrongEnough"), Localisation.Get("Hero/HalfLeft"),
            Localisation.Get("Hero/NotInTeam"), Localisation.Get("Hero/Stronger", "99.9k"), .. friends.Select(GardenGift.OfLevel)];
        foreach (var gain in gains)
        {
            // Written into the page's own label, so that its real width and font decide.
            panel._gain.Text = gain;
            if (panel._gain.Layout.IsCut) cut.Add(gain);
        }
        string[] names = [.. DataManager.Base.HeroBattle.Dictionary.Keys.Select(static id => Localisation.Get($"Hero_Name/{id}"))];
        string[] folks = [.. DataManager.Base.HeroBattle.Dictionary.Values.Select(static row => Localisation.Get($"Name_Faction/{row.Faction}")).Distinct()];
        string[] needs = [Localisation.Get("Hero/TeamLevel", 100)];
        // Each name is paired with each folk and also gets two texts without one: n names and f
        // folks make n × (f + 2) texts.
        string[] joins = [.. names.SelectMany(name => folks.Select(folk => Localisation.Get("Hero/BeatsFolk", name, "99.9k", folk))
            .Append(Localisation.Get("Hero/BeatsTeam", name, "99.9k")).Append(Localisation.Get("Hero/BeatsOdds", name)))];
        foreach (var (text, canJoin) in needs.Select(static need => (need, false)).Concat(joins.Select(static join => (join, true))))
        {
            // The flag goes along as in play, because a plate that also offers to join has to hold
            // its text under that condition.
            team.Say(text, canJoin);
            if (team._text.Layout.IsCut) cut.Add(text);
        }
        Assert.Empty(cut);
    }

    /// <summary>
    /// Somebody a little stronger than the weakest of five from one folk cost thousands of elixir, and made the team weaker. But who had just
    /// fought in a raid was "not in your team yet".
    /// </summary>
    [Theory]
    [InlineData(50, "Makes your team stronger at level ", "Not in your team yet")]
    [InlineData(50, "Makes your team stronger at level ", "+", true)]
    [InlineData(69, "Instead of ", "+")]
    public void What_folks_lose_counts_before_elixir_is_spent_on_a_newcomer(int level, string plate, string gain, bool isInRaid = false)
    {
        // The newcomer isn't from the folk that the five share. At level 50 he is stronger than
        // the weakest of them, but the team would lose by the exchange; at 69 he makes up for it.
        const int newcomer = 44;
        int[] hillfolk = [10, 16, 18, 21, 40];
        using var village = new Village(map: 1);
        foreach (var id in hillfolk.Append(newcomer))
        {
            Collect(id);
            (SaveOf(id).Star, SaveOf(id).Level) = (7, id == newcomer ? level : 47);
        }
        var weakest = hillfolk.MinBy(static id => HeroRise.Power(SaveOf(id)));
        // Secures the case itself: if he weren't stronger by his own power, being refused would
        // say nothing about folks.
        Assert.True(HeroRise.Power(SaveOf(newcomer)) > HeroRise.Power(SaveOf(weakest)));
        DataManager.Save.BattleLocation.Send(hillfolk);
        // Having fought in a raid counts as being of use, so the gain is shown as a number
        // although he isn't in the team.
        if (isInRaid) DataManager.Save.BossRaid.AddHeroSave(new AdventureHeroSave { Id = newcomer });
        Have(MaterialType.YellowStar, 1e6);
        Open(newcomer);
        village.Run.Run(0.1);
        Assert.StartsWith(plate, Scenes.Find<UIHeroInTeam>()!._text.Text, StringComparison.Ordinal);
        Assert.False(Scenes.Find<UIHeroInTeam>()!._text.Layout.IsCut);
        Assert.StartsWith(gain, Scenes.Find<UILevelUpHero>()!._gain.Text, StringComparison.Ordinal);
    }

    /// <summary>For level 65 somebody spent 9,000 elixir, and at level 61 read that the team gains more from others.</summary>
    [Fact]
    public void Whoever_is_promised_a_place_at_a_level_has_it_there()
    {
        int[] team = [10, 16, 18, 21, 40];
        using var village = new Village(map: 1);
        // Leaves out garden friends, who don't fight for a place. The pattern also drops an id
        // without a hero or without a row.
        var fighters = DataManager.Base.HeroBattle.Dictionary.Keys.Where(static id => Of(id) is { HeroEntity.Job: not Job.Garden }).ToArray();
        foreach (var id in fighters)
        {
            Collect(id);
            (SaveOf(id).Star, SaveOf(id).Level) = (7, team.Contains(id) ? 47 : 0);
        }
        DataManager.Save.BattleLocation.Send(team);
        var (broken, promises) = (new List<string>(), 0);
        foreach (var id in fighters.Except(team))
        {
            // Just those who need levels alone can be followed here; who also needs stars, or has
            // no such promise, is passed over.
            if (HeroRise.NeedOf(Of(id)) is not { Stars: 0, Level: var promised }) continue;
            promises++;
            // For a promised level 65 the stored level runs from 56 to 63, and the loop leaves it
            // at 64, which is shown as 65. On the way, the promise has to stay the same as long as
            // he has no place yet.
            for (SaveOf(id).Level = promised - 9; SaveOf(id).Level < promised - 1; SaveOf(id).Level++)
                if (HeroRise.OverTeam(Of(id))?.Goes is null && HeroRise.NeedOf(Of(id)) is var need && need != (0, promised))
                    broken.Add($"{id}: {promised}, at {SaveOf(id).Level + 1} {need}");
            // The stored level is now the promised one, so somebody has to make way for him here.
            if (HeroRise.OverTeam(Of(id))?.Goes is null) broken.Add($"{id}: not at {promised}");
            // Put back, so that the next one is weighed against the same heroes at home and not
            // against somebody raised before.
            SaveOf(id).Level = 0;
        }
        // Without this the test would also pass if nobody were promised anything.
        Assert.True(promises > 10);
        Assert.Empty(broken);
    }

    [Fact]
    public void Who_would_make_the_team_stronger_joins_it_with_a_tap()
    {
        int[] team = [18, 47, 9, 5, 44];
        using var village = new Village(map: 1);
        foreach (var id in team.Append(Farmer))
        {
            Collect(id);
            (SaveOf(id).Star, SaveOf(id).Level) = (5, id == Farmer ? 50 : 20);
        }
        DataManager.Save.BattleLocation.Send(team);
        Open(Farmer);
        village.Run.Run(0.8);
        // Asked before the tap, because afterwards he is in the team himself and nobody has to go.
        var goes = HeroRise.OverTeam(Of(Farmer))!.Value.Goes;
        village.Run.Tap("Join");
        // He takes the very place of the one who goes, and the order of the others stays.
        Assert.Equal(team.Select(id => id == goes ? Farmer : id), DataManager.Save.BattleLocation.GetAllSelect.Select(static place => place.HeroId));
        Assert.Equal("In your team", Scenes.Find<UIHeroInTeam>()!._text.Text);
    }

    /// <summary>He had just got 550 elixir when "Strongest" sent him home for her.</summary>
    [Fact]
    public void Nobody_is_raised_for_a_place_that_belongs_to_somebody_stronger_at_home()
    {
        int[] team = [18, 47, 9, 5, 44];
        const int newcomer = 10;
        using var village = new Village(map: 1);
        foreach (var id in team.Append(Farmer).Append(newcomer))
        {
            // The last of the team is far behind, the Farmer at home is the strongest candidate,
            // and the newcomer stands between them. She would beat that last one, too, but there
            // is one place to win.
            Collect(id);
            (SaveOf(id).Star, SaveOf(id).Level) = (5, id == team[^1] ? 10 : id == newcomer ? 30 : 50);
        }
        DataManager.Save.BattleLocation.Send(team);
        Assert.NotNull(HeroRise.OverTeam(Of(Farmer))!.Value.Goes);
        // Nobody goes for her, yet her lead is above zero: she is better than somebody in the
        // team, but the place is the Farmer's.
        var (goes, lead) = HeroRise.OverTeam(Of(newcomer))!.Value;
        Assert.Equal((null, true), (goes, lead > 0));
    }

    /// <summary>For 600 elixir somebody had come in her place, and at once the next elixir was to bring her back.</summary>
    [Fact]
    public void Elixir_is_for_the_team_unless_somebody_at_home_does_far_more_with_it()
    {
        const int hedda = 4;
        using var village = new Village(map: 1);
        foreach (var (id, star, level) in new[] { (Farmer, 5, 42), (44, 3, 28), (8, 2, 28), (5, 3, 20), (9, 3, 20), (hedda, 2, 5) })
        {
            Collect(id);
            (SaveOf(id).Star, SaveOf(id).Level) = (star, level);
        }
        int[] team = [Farmer, 44, 8, 5, 9];
        DataManager.Save.BattleLocation.Send(team);
        // So much that she would do a little more with it than anybody of the team.
        Assert.Contains(Enumerable.Range(1, 120), step =>
        {
            // Runs through the stars 3, 4 and 2 again and again, while the elixir grows by 25 a
            // step up to 3000.
            SaveOf(hedda).Star = 2 + step % 3;
            Have(MaterialType.YellowStar, step * 25);
            var most = team.Max(static id => HeroRise.Of(SaveOf(id), Of(id).CountLevelsWithinReach()));
            var levels = Of(hedda).CountLevelsWithinReach();
            // Raised just for this one reading and then put back, since the advice has to be asked
            // of her as she is now.
            SaveOf(hedda).Level += levels;
            var lead = HeroRise.OverTeam(Of(hedda))!.Value.Lead;
            SaveOf(hedda).Level -= levels;
            return lead > most && lead < most * 1.9;
        });
        Assert.Contains(HeroRise.BestForTeam([Of(hedda), .. team.Select(Of)])!.HeroEntity!.Id, team);
    }

    /// <summary>Two minutes after 600 elixir were spent on him, twins of the others' folk sent him home for one percent.</summary>
    [Fact]
    public void For_a_little_more_nobody_makes_way_for_somebody_weaker()
    {
        const int oru = 9, twins = 30;
        // The one who may have to go stands last, so that the rival team can be made by swapping
        // the end of the array.
        int[] team = [Farmer, 44, 8, 5, oru];
        using var village = new Village(map: 1);
        foreach (var (id, star, level) in new[] { (Farmer, 5, 42), (44, 3, 28), (8, 2, 28), (5, 3, 20), (oru, 3, 20), (twins, 3, 0) })
        {
            Collect(id);
            (SaveOf(id).Star, SaveOf(id).Level) = (star, level);
        }
        DataManager.Save.BattleLocation.Send(team);
        while (HeroRise.OverTeam(Of(twins))!.Value.Goes is null) SaveOf(twins).Level++;
        // The loop before this raised the twins level by level, so this is the first level at
        // which anybody would make way for them.
        Assert.Equal(oru, HeroRise.OverTeam(Of(twins))!.Value.Goes);
        var (now, then) = (HeroRise.Weigh([.. team]), HeroRise.Weigh([.. team[..^1], twins]));
        // One of two reasons has to hold: they are at least as strong as he is, or the team as a
        // whole gains at least two per cent, such as 1020 for 1000.
        Assert.True(HeroRise.Power(SaveOf(twins)) >= HeroRise.Power(SaveOf(oru)) || then >= now * 1.02, $"{then} for {now}");
    }

    [Fact]
    public void Nobody_takes_the_place_of_the_only_guard()
    {
        using var village = new Village(map: 1);
        var fighters = DataManager.Base.HeroBattle.Dictionary.Values.Where(static hero => hero.Role == HeroBattleRole.Damage).Select(static hero => hero.HeroId).Take(5).ToArray();
        const int guard = 10;
        foreach (var id in fighters.Append(guard))
        {
            // The guard is by far the weakest, so by strength alone he would be the first to go.
            Collect(id);
            (SaveOf(id).Star, SaveOf(id).Level) = (5, id == guard ? 1 : id == fighters[0] ? 45 : 30);
        }
        // The strongest fighter stays at home and is the one who asks for a place; the guard and
        // the four others are the team.
        DataManager.Save.BattleLocation.Send([guard, .. fighters[1..]]);
        Assert.Contains(HeroRise.OverTeam(Of(fighters[0]))!.Value.Goes!.Value, fighters[1..]);
    }

    [Fact]
    public void The_jar_is_offered_where_its_elixir_is_wanted()
    {
        using var village = new Village(map: 1);
        Collect(Farmer);
        // Set as done beforehand, so that the missing jar below is due to its being empty and not
        // to this lesson.
        DataManager.Save.Tutorial.Complete.Add(Lesson.LampSweats);
        Open(Farmer);
        village.Run.Run(0.8);
        Assert.False(Scenes.Find<UIHeroJar>()!._way.Active);
        // Puts 90 elixir into the jar. The page is opened again afterwards, so that it decides
        // anew whether to offer it.
        DataManager.Save.IdleElixir.CacheProduct(3600, 90);
        Open(Farmer);
        village.Run.Run(0.8);
        village.Run.Tap("ElixirJar");
        village.Run.Run(5);
        // It goes on dripping.
        Assert.InRange(Elixir, 90, 95);
        Assert.False(Scenes.Find<UIHeroJar>()!._way.Active);
    }

    /// <summary>One had given 19 of them three minutes before a task wanted three, which stood at none.</summary>
    [Fact]
    public void Levels_that_no_task_has_asked_for_count_for_the_next_one_that_does()
    {
        using var village = new Village(map: 1);
        var tasks = DataManager.Save.Mission;
        // Looks through the tasks on top for one that wants levels, and gives null while none
        // does.
        MissionSave? Asked() => tasks.Top.Select(index => tasks.List[index]).FirstOrDefault(task => tasks.Table!.Data[task.Index].Mission.Type == RequireType.LevelUpAnyHero);
        Assert.Null(Asked());
        // These levels are gained while no task asks for them. The tasks before it are then taken
        // one by one until one does.
        for (var level = 0; level < 2; level++) SaveOf(Farmer).LevelUp();
        while (Asked() is null) tasks.Received(tasks.Top[0]);
        Assert.Equal(2, Asked()!.Process);
        var first = Asked()!;
        // Once the first such task is done, the next one starts at 0: the early levels are
        // credited once and not to each task.
        tasks.Received(first.Index);
        while (Asked() is null) tasks.Received(tasks.Top[0]);
        Assert.Equal(0, Asked()!.Process);
    }

    /// <summary>Two of the team had stars ready, and nothing in the village said so.</summary>
    [Fact]
    public void A_star_for_somebody_of_the_team_is_worth_a_mark_whatever_it_takes()
    {
        using var village = new Village(map: 1);
        Collect(Farmer);
        SaveOf(Farmer).Star = 4;
        SaveOf(Farmer).Fragment = Of(Farmer).PriceOfStars(1).Pieces;
        // Pieces and red elixir are just enough for one star, so the answer turns on the team
        // alone.
        Have(MaterialType.RedStar, Of(Farmer).PriceOfStars(1).Goods[0].Value);
        Assert.True(HeroQuestions.StarUp(Of(Farmer)));
        DataManager.Save.BattleLocation.Send([18]);
        // He can have the star, as the line before the lineup shows, but while another one fights
        // it isn't worth a mark.
        Assert.False(HeroQuestions.NeedsStar(Of(Farmer)));
        DataManager.Save.BattleLocation.Send([Farmer]);
        Assert.True(HeroQuestions.NeedsStar(Of(Farmer)));
    }

    /// <summary>Seven stars were seven shows, and each led to another hero.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_can_have_several_stars_gets_them_in_a_row_and_celebrates_once(bool isClosedEarly)
    {
        using var village = new Village(map: 1);
        Collect(Farmer);
        SaveOf(Farmer).Star = 4;
        Have(MaterialType.RedStar, 1e6);
        // PriceOfStars adds up the price of that many stars in a row, so these pieces last for
        // exactly three.
        SaveOf(Farmer).Fragment = Of(Farmer).PriceOfStars(3).Pieces;
        Open(Farmer);
        // The capacity has to be read before the first star, as the celebration at the end starts
        // its count from there.
        var (lowest, given) = (SaveOf(Farmer).LevelCapacity(0), isClosedEarly ? 2 : 3);
        GameScene.Instance!.Show<UIStarUpHero>(Of(Farmer));
        for (var star = 0; star < given; star++)
        {
            // As long as another star can be given, no celebration may come in between.
            Assert.False(GameScene.Instance.IsShow<UINewStar>());
            village.Run.Run(1);
            village.Run.Tap("GiveStar");
        }
        // Closing the window ends the row early. The two stars given so far still have to be
        // celebrated.
        if (isClosedEarly) GameScene.Instance.Hide<UIStarUpHero>();
        village.Run.Run(5);
        var changed = GameScene.Instance.View<UINewStar>()!._changes[0];
        Assert.Equal((4 + given, true), (SaveOf(Farmer).Star, GameScene.Instance.IsShow<UINewStar>()));
        // The one celebration spans all the stars: from the capacity before the first to that
        // after the last.
        Assert.Equal(($"{lowest}", $"{SaveOf(Farmer).LevelCapacity(0)}"), (changed._txtCurrentValue.Text, changed._txtNextValue.Text));
    }

    /// <summary>One player had spent 246 elixir before she saw how little it added; two others held the button and got a single level.</summary>
    [Fact]
    public void A_held_button_gives_a_new_garden_friend_few_levels_for_little_of_the_elixir_and_promises_none()
    {
        const double elixir = 1000;
        using var village = new Village(map: 1);
        Collect(Friend, Of(Friend).HeroEntity!.Craft);
        Assets.Get<SOSummonHeroNormal>().CraftHero(Friend);
        Have(MaterialType.YellowStar, elixir);
        Open(Friend);
        village.Run.Run(0.8);
        // No number of levels is promised for a hold, as it would end long before the elixir does.
        Assert.False(Scenes.Find<UILevelUpHero>()!._hold.Object.IsActive);
        village.Run.Hold("LevelUp", 2);
        // The first hold stops after four levels, although there is far more elixir than that
        // takes.
        Assert.Equal(4, SaveOf(Friend).Level);
        Assert.InRange(new MaterialData { Type = MaterialType.YellowStar }.Save.Value, 0.9 * elixir, elixir);
        // Now she knows.
        village.Run.Hold("LevelUp", 2);
        // A second press counts as a decision and goes on from there, but again by a few levels.
        Assert.InRange(SaveOf(Friend).Level, 6, 9);
    }

    /// <summary>The power goes while the finger is still down.</summary>
    [Theory]
    [InlineData(0.2)]
    [InlineData(0.6)]
    [InlineData(1.3)]
    public void A_kill_in_the_middle_of_a_held_level_leaves_nothing_paid_twice_or_for_nothing(double seconds)
    {
        using var village = new Village();
        Collect(Farmer);
        double Paid(int levels) => Enumerable.Range(0, levels).Sum(level => Of(Farmer).GetLevelUpMatsReq(level)[0].Value);
        var all = Paid(9);
        Have(MaterialType.YellowStar, all);
        // The elixir was written directly, so the inventory has to be marked for storing.
        // Otherwise the restart might not find the amount that the last check starts from.
        DataManager.Save.MaterialInventory.Dirty();
        Open(Farmer);
        village.Run.Run(0.8);
        // A press without a release: the finger stays down until the restart.
        Input.Push(InputEvent.Down(Brindlemoor.Harness.GameRun.PlaceOf(Scenes.Find<UILevelUpHero>()!.btnLevelUp.Object)!.Value));
        village.Run.Run(seconds);
        var reached = SaveOf(Farmer).Level;
        Assert.InRange(reached, 1, 9);
        village.Restart();
        // Levels that weren't stored yet may be lost, but none may appear that hadn't been
        // reached.
        Assert.InRange(SaveOf(Farmer).Level, 0, reached);
        // What counts is that both sides agree. If all was 100 and the levels found cost 30, there
        // have to be 70 left, whichever moment the restart fell on.
        Assert.Equal(all - Paid(SaveOf(Farmer).Level), Elixir, 1e-6);
    }

    [Fact]
    public void After_the_last_star_it_is_the_next_one_s_turn()
    {
        const int smith = 18;
        using var village = new Village();
        Collect(Farmer);
        Collect(smith, 1000);
        Have(MaterialType.RedStar, 1e6);
        var (save, hero) = (SaveOf(Farmer), Of(Farmer));
        save.Star = 1;
        // One piece more than the star takes. The 1 that is left shows that just the price was
        // taken.
        save.Fragment = hero.PriceOfStars(1).Pieces + 1;
        Open(Farmer);
        // Calls the button's handler directly, so no time has to pass before the star is given.
        GameScene.Instance!.Show<UIStarUpHero>(hero)!.OnUpgradeButtonClick();
        Assert.Equal((2, 1), (save.Star, save.Fragment));
        village.Run.Run(5);
        var next = Localisation.Get($"Hero_Name/{smith}");
        var view = GameScene.Instance.View<UINewStar>()!;
        Assert.True(view._txtOnwards.Transform.Position.X < view._txtLater.Transform.Position.X, "The next one stands on the left, as where levels come first");
        village.Run.Tap($"Star for {next}");
        village.Run.Run(0.5);
        Assert.Equal(next, GameScene.Instance.View<UIStarUpHero>()!._txtName.Text);
        // Whoever closes it is with the same one.
        Assert.Equal(Of(smith), GameScene.Instance.View<UIHeroDetailNormal>()!.Hero);
    }

    [Theory, InlineData(14, false), InlineData(29, true)]
    public void A_star_speaks_of_new_levels_only_to_who_soon_needs_them(int level, bool isTold)
    {
        const int smith = 18;
        using var village = new Village(map: 1);
        Collect(smith);
        (SaveOf(smith).Star, SaveOf(smith).Level) = (3, level);
        var title = GameScene.Instance!.Show<UINewStar>(new NewStar(Of(smith), [], 1))!._title.Text;
        // Stored level 39 is level 40 on the screen. From 14 that is 25 levels more and from 29 it
        // is 10; the text names this strength only in the second case, where he has used up what
        // he had.
        var more = HeroRise.Of(SaveOf(smith), 39 - level);
        Assert.True(more > 0);
        Assert.Equal(isTold, title == Localisation.Get("Hero/StarOpensStrength", 31, 40, more.Show()));
    }

    [Fact]
    public void The_levels_that_a_star_opens_come_before_another_one_s_star()
    {
        const int smith = 18, potter = 47;
        using var village = new Village(map: 1);
        Collect(smith);
        Collect(potter, 1000);
        Have(MaterialType.RedStar, 1e6);
        Have(MaterialType.YellowStar, 1e6);
        // Both have to be in the team, so that the other one's star counts as worth offering and
        // the order of the two offers is really put to the test.
        DataManager.Save.BattleLocation.Send([smith, potter]);
        SaveOf(smith).Star = 3;
        Open(potter);
        // The window is shown directly, as if the star had just been given; nothing is paid and no
        // star is added here.
        var view = GameScene.Instance!.Show<UINewStar>(new NewStar(Of(smith), [], 1))!;
        village.Run.Run(5);
        Assert.Equal(Localisation.Get("Hero/StarNextHero", Localisation.Get($"Hero_Name/{potter}")), view._txtLater.Text);
        village.Run.Tap(Localisation.Get("Hero/CanRise", Localisation.Get($"Hero_Name/{smith}")));
        village.Run.Run(0.5);
        Assert.Equal((Of(smith), false), (GameScene.Instance.View<UIHeroDetailNormal>()!.Hero, GameScene.Instance.IsShow<UIStarUpHero>()));
        // It does what it says: he may have stood on his page before.
        Assert.Equal(1, SaveOf(smith).Level);
    }

    /// <summary>The window behind the button said that somebody else needs the elixir.</summary>
    [Fact]
    public void From_one_star_nobody_is_led_to_another_that_would_not_be_felt()
    {
        const int smith = 18, potter = 47;
        using var village = new Village(map: 1);
        Collect(smith);
        Collect(potter, 1000);
        Have(MaterialType.RedStar, 1e6);
        DataManager.Save.BattleLocation.Send([smith]);
        // Shows the window anew for each question, because the offer is chosen as it opens and the
        // lineup changes in between.
        string Onwards() => GameScene.Instance!.ShowAgain<UINewStar>(new NewStar(Of(smith), [], 1))!._txtOnwards.Text;
        var next = Localisation.Get("Hero/StarNextHero", Localisation.Get($"Hero_Name/{potter}"));
        Assert.NotEqual(next, Onwards());
        DataManager.Save.BattleLocation.Send([smith, potter]);
        Assert.Equal(next, Onwards());
    }

    [Fact]
    public void Pieces_are_sold_for_a_whole_star()
    {
        const int has = 3;
        using var village = new Village();
        // Just heroes who fight are asked, as garden friends have no star to buy.
        foreach (var hero in DataManager.Save.HeroNormal.Dictionary.Keys.Where(DataManager.Base.HeroBattle.Dictionary.ContainsKey))
        {
            Collect(hero);
            SaveOf(hero).Fragment = has;
            // Filled up for each one, so that nothing but pieces is missing and the price holds
            // nothing else.
            Have(MaterialType.RedStar, 1e6);
            UIStarUpHero.TellMissing(Of(hero));
            var view = GameScene.Instance!.View<UINotEnoughResource>()!;
            var (row, takes) = (Of(hero).HeroEntity!, Of(hero).StarUpEntity.FragmentRequirement);
            // The whole star is charged, not just the missing pieces: if it takes 10 and he has 3,
            // the price is that of 10.
            Assert.Equal(takes * DataManager.Base.RarityHero.Dictionary[row.Rarity].BuyWithGems, view.btnMaterial.Data!.Value, 1e-6);
            Assert.Equal($"{has}/{takes}", view._txtPieces.Text);
            view.Hide();
        }
    }

    [Fact]
    public void The_star_that_opens_gear_leads_to_the_gear_of_whose_it_is_also_when_another_one_s_page_lies_open()
    {
        const int smith = 18;
        using var village = new Village();
        Collect(Farmer);
        Collect(smith);
        SaveOf(smith).Star = 1;
        var role = Of(smith).HeroBattleEntity!.Role;
        // The piece fits the smith's role, so that there is something for him to put on and the
        // window has a reason to lead to his gear.
        DataManager.Save.Gear.CollectGear(new GearData { Id = DataManager.Base.Gear.Gear.Values.First(kind => kind.Role == role).GearId, Value = 1 });
        Open(Farmer);
        GameScene.Instance!.Show<UINewStar>(new NewStar(Of(smith), [], 1));
        village.Run.Run(5);
        village.Run.Tap(Localisation.Get("Hero/ToGear"));
        village.Run.Run(0.5);
        Assert.True(GameScene.Instance.IsShow<UIHeroGear>());
        // The Farmer's page was open before, so a window that merely went back would end at the
        // wrong hero.
        Assert.Equal(Of(smith), GameScene.Instance.View<UIHeroDetailNormal>()!.Hero);
    }

    [Fact]
    public void The_star_that_opens_gear_leads_nobody_to_what_the_team_lacks()
    {
        const int smith = 18;
        using var village = new Village();
        var role = Of(smith).HeroBattleEntity!.Role;
        // Somebody else of the same role, so that both could wear the same gear and the team's
        // need comes first.
        var fighter = DataManager.Base.HeroBattle.Dictionary.Values.First(row => row.Role == role && row.HeroId != smith).HeroId;
        foreach (var id in new[] { smith, fighter })
        {
            Collect(id);
            SaveOf(id).Star = 1;
        }
        DataManager.Save.BattleLocation.Send([fighter]);
        // Two of the same piece: one for the fighter in the team, and one that is left for the
        // smith afterwards.
        DataManager.Save.Gear.CollectGear(new GearData { Id = DataManager.Base.Gear.Gear.Values.First(kind => kind.Role == role).GearId, Value = 2 });
        string Offer() => GameScene.Instance!.ShowAgain<UINewStar>(new NewStar(Of(smith), [], 1))!._txtOnwards.Text;
        Assert.NotEqual(Localisation.Get("Hero/ToGear"), Offer());
        Assets.Get<SOWardrobe>().PutOnBest(Of(fighter));
        Assert.Equal(Localisation.Get("Hero/ToGear"), Offer());
    }

    [Fact]
    public void After_the_levels_of_a_star_comes_the_next_star()
    {
        using var village = new Village();
        Collect(Farmer);
        // One piece is left over after the star, so the fragments show whether the exact price was
        // taken.
        SaveOf(Farmer).Fragment = Of(Farmer).StarUpEntity.FragmentRequirement + 1;
        Have(MaterialType.YellowStar, 1e6);
        Have(MaterialType.RedStar, 1e6);
        Open(Farmer);
        village.Run.Run(0.5);
        village.Run.Hold("LevelUp", 5);
        var save = SaveOf(Farmer);
        // The hold stops at the last level of this star, since the stored level is one less than
        // the capacity, and it doesn't open the star window by itself. That takes a tap of its
        // own.
        Assert.Equal(save.LevelCapacityPerStar - 1, save.Level);
        Assert.False(GameScene.Instance!.IsShow<UIStarUpHero>());
        village.Run.Tap("LevelUp");
        village.Run.Run(0.5);
        var screen = village.Run.Find<UIStarUpHero>()!;
        Assert.True(screen.IsShow);
        // What refused another level doesn't lie over the window that tells why.
        Assert.DoesNotContain(Scenes.FindAll<UIToastItem>(), static told => told.Object.IsActive && told.txtContent.Text == Localisation.Get("StarUpRequired"));
        // Star, fragments and price are kept from before the star, as afterwards StarUpEntity
        // would speak of the next one.
        var (stars, fragments) = (save.Star, save.Fragment);
        var price = Of(Farmer).StarUpEntity;
        DataManager.Save.Gear.CollectGear(new GearData { Id = DataManager.Base.Gear.Gear.Values.First(static kind => kind.Role == Of(Farmer).HeroBattleEntity!.Role).GearId, Value = 1 });
        screen.OnUpgradeButtonClick();
        Assert.Equal((stars + 1, fragments - price.FragmentRequirement), (save.Star, save.Fragment));
        Assert.True(screen.IsShow);
        var moment = village.Run.Find<UINewStar>()!;
        Assert.True(moment.IsShow);
        Assert.Equal(($"{save.LevelCapacity(-1)}", $"{save.LevelCapacity(0)}"), (moment._changes[0]._txtCurrentValue.Text, moment._changes[0]._txtNextValue.Text));
        // His second star opens gear, too. It stays until it was read.
        Assert.Contains("can wear gear now", moment._title.Text, StringComparison.Ordinal);
        village.Run.Run(10);
        Assert.True(moment.IsShow);
        village.Run.Tap("See the gear");
        village.Run.Run(0.5);
        Assert.Equal((false, false, true), (moment.IsShow, screen.IsShow, GameScene.Instance.IsShow<UIHeroGear>()));
        GameScene.Instance.Show<UIStarUpHero>(Of(Farmer));
        // At the highest star there is nothing left to show.
        (save.Star, save.Fragment) = (save.MaxStar - 1, 1e6);
        // The star before was not the last, and the window stayed open beneath the celebration.
        // This one reaches MaxStar, so it has to close.
        screen.OnUpgradeButtonClick();
        village.Run.Run(1);
        Assert.False(screen.IsShow);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1280, 800)]
    [InlineData(1024, 768)]
    [InlineData(720, 1280)]
    public void What_a_star_gives_can_be_read_in_every_window(int width, int height)
    {
        using var village = new Village();
        // Has to be set before anything is opened, so that the views are laid out for this window.
        Screen.Window = new PlayArea(width, height).Window;
        Collect(Farmer);
        SaveOf(Farmer).Fragment = Of(Farmer).PriceOfStars(1).Pieces;
        Have(MaterialType.RedStar, 1e6);
        Open(Farmer);
        GameScene.Instance!.Show<UIStarUpHero>(Of(Farmer))!.OnUpgradeButtonClick();
        village.Run.Run(5);
        var moment = village.Run.Find<UINewStar>()!;
        foreach (var shown in new[] { moment._txtName.Object, moment._opens, moment._stars.Object, moment._changes[0].Object })
        {
            // The rectangle is carried through its matrix into the window's coordinates before it
            // is compared. Just the left and right edges are checked.
            var place = shown.Rect.Rect.Through(shown.Rect.Matrix);
            Assert.True(place.X >= Screen.Window.X && place.X + place.Width <= Screen.Window.X + Screen.Window.Width, $"{shown.Name} at {place} in {Screen.Window}");
        }
    }

    [Fact]
    public void The_star_that_opens_gear_leads_to_the_next_battle_while_the_bag_is_empty()
    {
        using var village = new Village();
        Collect(Farmer);
        SaveOf(Farmer).Fragment = Of(Farmer).PriceOfStars(1).Pieces;
        Have(MaterialType.RedStar, 1e6);
        // With no gear collected, a battle is the next place to get some, and it can be offered
        // once the campaign is open.
        DataManager.Save.UnlockFeature.Unlock(FeatureUnlockType.Campaign);
        Open(Farmer);
        GameScene.Instance!.Show<UIStarUpHero>(Of(Farmer))!.OnUpgradeButtonClick();
        village.Run.Run(5);
        village.Run.Tap("Go to battle 1-1");
        village.Run.Run(0.5);
        Assert.Equal((false, false, true), (GameScene.Instance.IsShow<UINewStar>(), GameScene.Instance.IsShow<UIStarUpHero>(), GameScene.Instance.IsShow<UISelectMap>()));
    }

    [Fact]
    public void A_hero_who_lacks_fragments_for_his_star_leads_to_them()
    {
        using var village = new Village();
        Collect(Farmer);
        // The last level that this star allows, with too few fragments for the next one. So the
        // first tap leads to the star and the second to what is missing.
        SaveOf(Farmer).Level = SaveOf(Farmer).LevelCapacityPerStar - 1;
        Open(Farmer);
        village.Run.Run(0.5);
        village.Run.Tap("LevelUp");
        village.Run.Run(0.5);
        Assert.True(GameScene.Instance!.IsShow<UIStarUpHero>());
        village.Run.Tap("GiveStar");
        village.Run.Run(0.5);
        Assert.True(GameScene.Instance.IsShow<UINotEnoughResource>());
    }

    /// <summary>The map only shows the land that the team is in.</summary>
    [Theory]
    [InlineData(true, 1, true)]
    [InlineData(true, 0, false)]
    [InlineData(false, 1, false)]
    public void Whoever_waits_in_a_fight_of_this_land_leads_to_the_map(bool isOpen, int land, bool leads)
    {
        const int captain = 43;
        using var village = new Village();
        DataManager.Save.UnlockFeature.UnlockData = isOpen ? [FeatureUnlockType.Campaign] : [];
        (DataManager.Save.BattleMap.Map, DataManager.Save.BattleMap.Level) = (land, 0);
        var foot = Open(captain);
        village.Run.Run(0.5);
        Assert.Equal("You haven't met yet.\nWhere to look: Battle 2-5", foot._notMet.Text);
        // The button needs both: the campaign must be open, and the team must be in the land of
        // that battle. Lands are stored from zero, so the 2 in "Battle 2-5" is stored as 1.
        Assert.Equal(leads, foot._toFight.Active);
        if (!leads) return;
        village.Run.Tap("ToFight");
        Assert.True(GameScene.Instance!.IsShow<UISelectMap>());
        // And back to where he came from.
        GameScene.Instance.View<UISelectMap>()!.Hide();
        Assert.Equal((true, false), (GameScene.Instance.IsShow<UIHeroDetailNormal>(), GameScene.Instance.IsShow<UIGameMode>()));
    }

    [Fact]
    public void What_a_hero_holds_has_room_beside_what_is_told_about_him()
    {
        const int nurse = 3;
        using var village = new Village();
        Open(nurse);
        var figure = Scenes.Find<UISkinHero>()!._figure.Figure.Skeleton;
        // Measured before the tool is put into her hand, as the next reading has to be compared
        // with it.
        var bare = figure.AreaIn(RevealSet.Feat);
        figure.ShowAttachment("ToolFar", "WornLadle");
        // If the area left the tool out, it would reach into the text beside her.
        Assert.True(figure.AreaIn(RevealSet.Feat).Right > bare.Right);
    }

    [Fact]
    public void The_way_to_the_next_star_only_shines_when_it_can_be_had()
    {
        using var village = new Village();
        Collect(Farmer);
        Open(Farmer);
        var way = Scenes.Find<UILevelUpHero>()!;
        Assert.Equal("Kit/Button_Blue_Large", way.btnStarUp.Sprite!.Name);
        // All the pieces are there now, but no red elixir, so the button must not change its
        // colour yet.
        Collect(Farmer, Of(Farmer).StarUpEntity.FragmentRequirement);
        Assert.Equal(("Kit/Button_Blue_Large", "<sprite name=Material/RedStar>0/5"), (way.btnStarUp.Sprite!.Name, way._pieces.Text));
        Assert.Equal($"{SaveOf(Farmer).Fragment}", Scenes.Find<UIFixHeroFragment>()!._fragmentItem.txtAmount!.Text);
        // Given through Increase, so the open panel follows without being opened again.
        foreach (var elixir in new[] { MaterialType.YellowStar, MaterialType.RedStar }) DataManager.Save.MaterialInventory.Increase(new MaterialData { Type = elixir, Value = 1e6 });
        Assert.Equal(("Kit/Button_Green_Large", "New star"), (way.btnStarUp.Sprite!.Name, way._star.Text));
        // There is plenty of elixir for levels as well, but while a star can be had just one of
        // the two buttons shines.
        Assert.Equal("Kit/Button_Blue_Large", way.btnLevelUp.image!.Sprite!.Name);
    }

    [Fact]
    public void Whoever_lacks_something_for_a_star_is_offered_exactly_that()
    {
        using var village = new Village();
        Collect(Farmer);
        var price = Of(Farmer).StarUpEntity;
        // One of the goods is there, so the offer has to subtract it. If 5 are needed, 4 are to be
        // bought.
        Have(price.MaterialRequirement[0].Type, 1);
        GameScene.Instance!.Show<UIStarUpHero>(Of(Farmer))!.OnUpgradeButtonClick();
        var missing = village.Run.Find<UINotEnoughResource>()!;
        Assert.True(missing.IsShow);
        var good = price.MaterialRequirement[0];
        // The pieces are charged for the whole star, as in the window for pieces alone, and the
        // elixir just for what is missing.
        Assert.Equal(DataManager.Base.RarityHero.Dictionary[Rarity.Common].BuyWithGems * price.FragmentRequirement + DataManager.Base.Material.Get(good.Type).BuyWithGems * (good.Value - 1),
            missing.btnMaterial.Data!.Value);
        Assert.Equal(0, SaveOf(Farmer).Star);
    }

    [Fact]
    public void A_friend_of_the_garden_is_invited_with_all_his_fragments()
    {
        using var village = new Village();
        var craft = Of(Friend).HeroEntity!.Craft;
        var foot = Open(Friend);
        Assert.True(foot._summonPanel.Object.Active);
        Assert.False(foot._summonPanel._btnSummon.Active);
        Collect(Friend, craft);
        // The page was open before the fragments came, so the button has to follow them by itself.
        Assert.True(foot._summonPanel._btnSummon.Active);
        foot._summonPanel.OnClickSummon();
        Assert.True(SaveOf(Friend).IsCollected);
        Assert.True(foot.levelUpPanel.Object.Active);
    }

    /// <summary>The power goes at once, a frame later, or when all is stored.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.02)]
    [InlineData(1)]
    public void A_star_and_a_friend_are_paid_for_once_or_not_at_all(double seconds)
    {
        using var village = new Village();
        var craft = Of(Friend).HeroEntity!.Craft;
        Collect(Farmer, 11);
        Collect(Friend, craft);
        // Pieces and elixir are just enough for both purchases, so afterwards every stock has to
        // stand at 0.
        Have(MaterialType.RedStar, 5);
        DataManager.Save.MaterialInventory.Dirty();
        // The state before is stored by now, so a restart has something definite to fall back on.
        village.Run.Run(1);
        (int, double, double, bool, double) State() =>
            (SaveOf(Farmer).Star, SaveOf(Farmer).Fragment, new MaterialData { Type = MaterialType.RedStar }.Save.Value, SaveOf(Friend).IsCollected, SaveOf(Friend).Fragment);
        var before = State();
        Assert.Equal("", Assets.Get<SOStarUpHero>().StarUp(Farmer));
        Assets.Get<SOSummonHeroNormal>().CraftHero(Friend);
        var after = State();
        Assert.Equal((1, 0, 0, true, 0), after);
        if (seconds > 0) village.Run.Run(seconds);
        village.Restart();
        // Shortly after the purchases either state may be found, but as a whole: a star without
        // its price, or a price without its friend, matches neither. After a second just the new
        // state will do.
        Assert.Contains(State(), seconds < 1 ? [before, after] : new[] { after });
    }

    [Fact]
    public void Whoever_leaves_the_page_of_a_building_s_leader_is_back_at_the_building()
    {
        using var village = new LivingVillage(6, map: 1);
        SOCollectHero.Instance!.Collect(2, 1);
        village.Run.Run(3);
        // Kept from the start, so that the end can be compared with the very same building and not
        // just with any open window.
        var (scene, place) = (GameScene.Instance!, SOConstruction.Instance!.GetConstructionManagedBy(Assets.Get<SOHero>().Get(2)!)!);
        place.UpgradeTier!.Show();
        village.Run.Run(1);
        village.Run.Find<UIUpgradeHeroInMain>()!.OnClick();
        village.Run.Run(1);
        // The building's window makes way for the hero's page. Going back therefore has to open it
        // again, and for the right building.
        Assert.False(scene.IsShow<UIUpgradeConstruction>());
        village.Run.Press(Key.Back);
        village.Run.Run(1.5);
        Assert.False(scene.IsShow<UIHeroDetailNormal>());
        Assert.Same(place, scene.Get<UIUpgradeConstruction>()?.Construction);
    }
}
