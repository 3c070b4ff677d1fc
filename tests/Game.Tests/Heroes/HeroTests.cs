/*
 * Checks how heroes are won, levelled, starred and drawn, and what their screens say about them. A
 * test opens a Village first and disposes it at the end, because the helpers here read and write
 * the global save and assets that belong to that village. Tests either go through the game's own
 * services or write the save directly; after a direct write they call UpdateStat or raise the
 * matching event themselves, so that derived values follow. Results are read back as stats, save
 * fields or the texts of the views. Numbers are mostly taken from the game's tables, so a change
 * of balance need not break a test.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class HeroTests
{
    const int Farmer = 2, Woodcutter = 4, Cook = 7, Stoker = 9, Nurse = 3, Knight = 21, Friend = 100;

    static SOHero Heroes => Assets.Get<SOHero>();
    static HeroSave Of(int id) => DataManager.Save.HeroNormal.Dictionary[id];
    /// <summary>
    /// One call both adds fragments and, for a hero like the Farmer, wins him. A garden friend only
    /// gathers fragments this way and stays uncollected until CraftHero is called.
    /// </summary>
    static void Collect(int id, int fragments = 1) => SOCollectHero.Instance!.Collect(id, fragments, Location.Reward, "Test");
    static void Give(List<MaterialData> goods)
    {
        // Adds the required amount on top of whatever is in stock, so the price is covered
        // whatever the village started with.
        foreach (var good in goods) good.Saves.Increase(good);
    }

    [Fact]
    public void A_hero_helps_from_the_moment_he_is_won_and_more_with_each_level_and_star()
    {
        using var village = new Village();
        var hero = Heroes.Get(Farmer)!;
        // A local function, not a value, because the stat has to be read anew after each step. 100
        // is the neutral percentage that stands while he isn't won.
        double Profit() => hero.GetStatHero(StatType.Profit);
        Assert.Equal(100, Profit());
        Collect(Farmer, 500);
        Assert.Contains(Farmer, Heroes.CollectedHeroes);
        var won = Profit();
        Assert.True(won > 100);
        var levels = Assets.Get<SOLevelUpHeroNormal>();
        // Every round pays for one level before asking for it. Without the goods LevelUp would
        // leave the level as it is, and the loop would not end.
        while (!hero.HeroSave!.IsReachedLevelCapacity)
        {
            Give(hero.GetLevelUpMatsReq());
            levels.LevelUp(Farmer);
        }
        var raised = Profit();
        Assert.True(raised > won);
        Assert.Equal(Localisation.Get("StarUpRequired"), levels.CanLevelUp(Farmer));
        Give(hero.GetStarUpMatsReq());
        Assert.Equal("", Assets.Get<SOStarUpHero>().StarUp(Farmer));
        Assert.True(Profit() > raised);
    }

    [Fact]
    public void Whoever_can_not_pay_keeps_his_goods_and_his_level()
    {
        using var village = new Village();
        Collect(Farmer);
        var price = Heroes.Get(Farmer)!.GetLevelUpMatsReq()[0];
        // Half the price is more than nothing but too little, so a partial payment would show up
        // as a smaller stock in the last check.
        price.Save.Value = price.Value / 2;
        Assets.Get<SOLevelUpHeroNormal>().LevelUp(Farmer);
        Assert.Equal(Localisation.Get("Not Enough Materials"), Assets.Get<SOStarUpHero>().StarUp(Farmer));
        Assert.Equal((0, price.Value / 2), (Of(Farmer).Level, price.Save.Value));
    }

    [Fact]
    public void Who_joins_late_learns_for_little_elixir_what_the_whole_team_knows_and_no_more()
    {
        // Price(level) is what the step from that level to the next one costs. With the team at 9,
        // Price(8) is the last step the whole team has taken and Price(9) the first that it
        // hasn't.
        const int known = 9;
        using var village = new Village();
        var fighters = DataManager.Base.HeroBattle.Dictionary.Keys.Take(6).ToArray();
        foreach (var id in fighters) Collect(id);
        var (newcomer, lineup) = (Heroes.Get(fighters[5])!, DataManager.Save.BattleLocation);
        double Price(int level) => newcomer.GetLevelUpMatsReq(level)[0].Value;
        // Has to be read before the lineup is sent and raised, since it is the full price that the
        // later ones are measured against.
        var usual = Price(known - 1);
        lineup.Send(fighters[..5]);
        foreach (var id in fighters[..5]) Of(id).Level = known;
        Assert.InRange(Price(known - 1), 1, usual / 2);
        // Later steps cost more than earlier ones, so a price above the full one for step 8 shows
        // that step 9 got no such discount.
        Assert.True(Price(known) > usual);
        // The discount is worked out in GetLevelUpMatsReq. The table row behind it has to keep the
        // full price, as other heroes are reckoned from it too.
        Assert.Equal(usual, Heroes.Get(fighters[0])!.HeroData.LevelUpEntities[known - 1].MaterialRequirement[0].Value);
        // One member of the five who falls behind is enough to end the discount, as it follows
        // what all of them know.
        Of(fighters[0]).Level = 0;
        Assert.Equal(usual, Price(known - 1));
    }

    [Fact]
    public void Long_bad_luck_brings_a_new_hero()
    {
        using var village = new Village();
        var common = DataManager.Base.Hero.Data[RemoteEventType.None].Values.Where(hero => hero.Rarity == Rarity.Common).Select(hero => hero.Id).ToArray();
        // One hero is owned, and the three at indexes 1 to 3 are unlocked but not owned. So a draw
        // can either repeat the first or bring one of exactly three new ones.
        Collect(common[0]);
        foreach (var id in common[1..4]) Assets.Get<SOUnlockHeroNormal>().Unlock(id);
        var wait = DataManager.Base.RarityHero.Dictionary[Rarity.Common].GuaranteedNewHero;
        var draw = SORandomHero.Instance!;
        // With a wait of 10, ten draws give the owned hero again and the eleventh has to be
        // somebody new.
        for (var i = 0; i < wait; i++) Assert.Equal(common[0], draw.GetRandomHero(Rarity.Common, false, true).HeroData.HeroId);
        var first = draw.GetRandomHero(Rarity.Common, false, true).HeroData.HeroId;
        // The test collects nobody between the two draws, so the draw itself must keep from giving
        // the same new hero twice.
        var second = draw.GetRandomHero(Rarity.Common, false, false).HeroData.HeroId;
        Assert.Contains(first, common[1..4]);
        Assert.Contains(second, common[1..4]);
        Assert.NotEqual(first, second);
    }

    [Fact]
    public void A_friend_in_the_garden_helps_the_whole_village()
    {
        using var village = new Village();
        var garden = Assets.Get<SOGardenStat>();
        var hero = Heroes.Get(Friend)!;
        var stat = hero.HeroEntity!.Skill.Type;
        var alone = garden.GetStatValue(stat);
        var told = new List<StatType>();
        Assets.Get<Event<StatData>>("evtChangeStatGarden").AddListener(changed => told.Add(changed.Type));
        Of(Friend).CraftHero();
        // The save was changed directly, so the event is raised by hand to let the garden take
        // note and announce the changed stat.
        Assets.Get<Event<int>>("evtCollectHero").Raise(Friend);
        Assert.NotEqual(alone, garden.GetStatValue(stat));
        Assert.Contains(stat, told);
        // Emptied so that the last check sees just what the Farmer's event causes: he is no garden
        // friend, and no garden stat may be announced for him.
        told.Clear();
        Assets.Get<Event<int>>("evtCollectHero").Raise(Farmer);
        Assert.Empty(told);
    }

    /// <summary>Two of them make battles pay more, each from his own eleventh level on.</summary>
    [Fact]
    public void A_friend_s_second_gift_counts_from_his_own_level_on()
    {
        using var village = new Village();
        double Pay() => Assets.Get<SOGardenStat>().GetStatValue(StatType.ProfitBattle);
        void Raise(int friend, int level)
        {
            // The level is kept both in the save and in HeroData, and the stats are derived from
            // it. All of it has to be in step before the event lets listeners read it.
            Of(friend).Level = Heroes.Get(friend)!.HeroData.CurrentLevel = level;
            Heroes.Get(friend)!.HeroData.UpdateStat();
            Assets.Get<Event<int>>("evtLevelUpHero").Raise(friend);
        }
        foreach (var friend in new[] { 101, 110 }) Of(friend).CraftHero();
        Raise(110, 10);
        var one = Pay();
        // The hero's stat is a percentage and the garden's a factor, so 105 there is 1.05 here.
        Assert.Equal(Heroes.Get(110)!.GetStatHero(StatType.ProfitBattle) / 100, one, 1e-9);
        Raise(101, 9);
        // Levels are stored from zero: 9 is his tenth level, one short of the gift.
        Assert.Equal(one, Pay());
        Raise(101, 10);
        // Equal gifts are added, not multiplied: two factors of 1.05 make 1.10 and not 1.1025.
        Assert.Equal(2 * one - 1, Pay(), 1e-9);
    }

    [Fact]
    public void A_friend_comes_for_all_his_fragments_and_only_once()
    {
        using var village = new Village();
        var summon = Assets.Get<SOSummonHeroNormal>();
        var price = Heroes.Get(Friend)!.HeroEntity!.Craft;
        Collect(Friend, price - 1);
        summon.CraftHero(Friend);
        Assert.Equal((false, price - 1), (Of(Friend).IsCollected, Of(Friend).Fragment));
        // Now he has two fragments more than his price. The first call takes the price and leaves
        // 2; a second one that paid again or cleared the rest would show in the count.
        Collect(Friend, 3);
        summon.CraftHero(Friend);
        summon.CraftHero(Friend);
        Assert.Equal((true, 2), (Of(Friend).IsCollected, Of(Friend).Fragment));
        Assert.Contains(Friend, Heroes.CollectedHeroes);
        Assert.True(GameScene.Instance!.IsShow<UINewHero>());
    }

    /// <summary>Whoever is needed here says at once what his building has from him.</summary>
    [Fact]
    public void Whoever_joins_names_his_gain_with_its_number()
    {
        using var village = new Village(map: 1);
        GameScene.Instance!.Show<UINewHero>(new List<int> { Cook, Woodcutter });
        var reveal = GameScene.Instance.View<UINewHero>()!;
        Assert.Equal(("Makes Hot Meals 4% faster", "Starts work in the Canteen now", "Cook · Guard"), (reveal._txtDeed.Text, reveal._txtWhere.Text, reveal._txtRole.Text));
        village.Run.Run(1.5);
        // With two heroes in the list, hiding the first reveal moves on to the second in the same
        // view instead of closing it.
        reveal.Hide();
        Assert.Equal("5% more Logs", reveal._txtDeed.Text);
    }

    [Theory]
    [InlineData(Nurse, Location.None, "Came for your Hospital")]
    [InlineData(Cook, Location.Battle, "Known from Kindle, now fights, too")]
    [InlineData(Farmer, Location.Battle, "Joins after your victory")]
    [InlineData(Farmer, Location.Chest, "Came out of your chest")]
    [InlineData(Farmer, Location.Mission, "Heard of your Hay Meadow")]
    [InlineData(Knight, Location.Mission, "Saw your fire from afar")]
    public void Whoever_joins_says_what_brought_him(int id, Location from, string says)
    {
        using var village = new Village(map: 1);
        // The view is given nothing but the id, so where he came from must be remembered by the
        // loot step. Without that step the title speaks of the hero himself.
        if (from != Location.None) SOLootSaveFactory.Instance!.Loot([new LootData($"HeroFragment;{id};1")], from, "Test", true);
        GameScene.Instance!.Show<UINewHero>(new List<int> { id });
        Assert.Equal(says, GameScene.Instance.View<UINewHero>()!._title.Text);
    }

    /// <summary>Whatever a hero's page says must be what his building and his fighter have.</summary>
    [Fact]
    public void The_numbers_of_a_hero_are_those_of_his_building_and_of_his_fighter()
    {
        using var village = new Village(map: 1);
        Collect(Farmer, 100);
        var hero = Heroes.Get(Farmer)!;
        (Of(Farmer).Level, Of(Farmer).Star, hero.HeroData.CurrentLevel) = (14, 1, 14);
        // Level and star were written straight into the save and HeroData, so the stats have to be
        // worked out again before anything is compared.
        hero.HeroData.UpdateStat();
        foreach (var skin in DataManager.Base.SkinHero.SkinDictionary[Farmer]) DataManager.Save.SkinHero.UnlockSkin(Farmer, skin.SkinId);

        var meadow = SOConstruction.Instance!.All.First(building => building.Entity.Hero == Farmer);
        var shown = Assets.Get<SOHeroStatData>().GetStat(hero);
        Assert.Equal(hero.GetStatHero(StatType.Profit), shown, 1e-6);
        // Being the same object and not an equal one, the building can't hold an outdated copy of
        // him.
        Assert.Same(hero, meadow.Data.Hero);

        var stats = Assets.Get<SOHeroFightStat>();
        // 0 stands for no skin with a battle bonus; the last check is then skipped.
        var worn = DataManager.Base.SkinHero.SkinHaveBonusBattleDictionary.GetValueOrDefault(Farmer)?.Keys.First() ?? 0;
        var fight = Battle.TrialFight.Open();
        var agent = Battle.TrialLineup.Add(fight, Battle.TrialFight.Ours, Farmer, default, 14, 1);
        Assert.Equal(agent.StatEngine.GetValue(Battle.Stat.Damage), stats.Get(Of(Farmer), "Damage", 0), 0.01);
        Assert.Equal(agent.StatEngine.GetValue(Battle.Stat.MaxHp), stats.Get(Of(Farmer), "MaxHp", 0), 0.01);
        Assert.Equal(agent.StatEngine.GetValue(Battle.Stat.SkillDamage), stats.GetSkill(Of(Farmer), "SkillDamage", 0), 0.01);
        // Damage and health are added up because a skin may raise either of them.
        if (worn != 0) Assert.NotEqual(stats.Get(Of(Farmer), "Damage", 0) + stats.Get(Of(Farmer), "MaxHp", 0), stats.Get(Of(Farmer), "Damage", worn) + stats.Get(Of(Farmer), "MaxHp", worn));
    }

    /// <summary>His poster, his page and the next star name what the village and the fights reckon with, now and after that star.</summary>
    [Theory]
    [InlineData(Farmer, 0, 0)]
    [InlineData(Farmer, 14, 1)]
    [InlineData(Woodcutter, 9, 0)]
    [InlineData(Cook, 5, 0)]
    [InlineData(Stoker, 12, 1)]
    public void Each_number_on_a_hero_s_screens_counts_in_the_village_and_in_fights(int id, int level, int star)
    {
        using var village = new Village(map: 1);
        Collect(id, 100);
        var (hero, scene) = (Heroes.Get(id)!, GameScene.Instance!);
        var (type, building) = (hero.HeroEntity!.Skill.Type, SOConstruction.Instance!.All.First(building => building.Entity.Hero == id));
        void Raise(int stars)
        {
            (Of(id).Level, Of(id).Star, hero.HeroData.CurrentLevel) = (level, stars, level);
            hero.HeroData.UpdateStat();
        }
        // What is left of the building's sum without him is not his.
        string InVillage()
        {
            // Takes him out of the save for one reading and puts him back, then compares. 120 with
            // him and 100 without give "20%"; 96 and 100 give "4%", as a saving counts by its
            // size.
            var with = building.Data.GetStat(type);
            Of(id).IsCollected = false;
            var without = building.Data.GetStat(type);
            Of(id).IsCollected = true;
            return $"{Math.Abs(with / without * 100 - 100):0.#}%";
        }
        static string Percent(string text) => System.Text.RegularExpressions.Regex.Match(text, @"[\d.]+%").Value;

        Raise(star);
        var now = InVillage();
        scene.Show<UINewHero>(new List<int> { id });
        Assert.Equal(now, Percent(scene.View<UINewHero>()!._txtDeed.Text));
        scene.View<UINewHero>()!.ForceHide();
        scene.View<UINewHero>()!.Hide();

        scene.Show<UIHeroDetailNormal>(hero);
        village.Run.Run(0.5);
        Assert.Equal(now, Percent(Scenes.Find<UIHeroManagerStat>()!.txtBonusTitle.Text));
        List<string> OnPage() => [.. scene.View<UIHeroInfoDetailItemNormal>()!.GetAllInChildren<UIPhysicalStatHeroDetail>(inactive: true)
            .Single()._stats.Select(static stat => stat._txtCurrentValue!.Text)];
        var strength = OnPage();

        scene.Show<UIStarUpHero>(hero);
        // The texts are copied into a list here because the star is really given afterwards, and
        // the promise has to be compared with what came of it. The first line is the level
        // capacity, the second the help in the village, and the rest are fight values.
        var gains = scene.View<UIStarUpHero>()!.GetAllInChildren<UIStatChangeStarUp>().Select(static line => (Before: line._txtCurrentValue.Text, After: line._txtNextValue.Text)).ToList();
        Raise(star + 1);
        Assert.Equal((now, InVillage()), (Percent(gains[1].Before), Percent(gains[1].After)));
        Assert.Equal($"{Of(id).LevelCapacity(0)}", gains[0].After);

        var fight = Battle.TrialFight.Open();
        (double Damage, double Health) Fighter(int stars)
        {
            var agent = Battle.TrialLineup.Add(fight, Battle.TrialFight.Ours, id, default, level, stars);
            return (agent.StatEngine.GetValue(Battle.Stat.Damage), agent.StatEngine.GetValue(Battle.Stat.MaxHp));
        }
        // The pattern just names the two parts of the tuple and matches every time, so the empty
        // list isn't reached.
        List<string> InFight(int stars) => Fighter(stars) is var (damage, health) ? [damage.ShowCount(), health.ShowCount()] : [];
        Assert.Equal(InFight(star), strength);
        Assert.Equal([.. strength, .. InFight(star + 1)], [.. gains.Skip(2).Select(static gain => gain.Before), .. gains.Skip(2).Select(static gain => gain.After)]);
    }

    /// <summary>A share of something that nobody makes would be an empty promise.</summary>
    [Theory]
    [InlineData(Nurse, "Carries the sick to bed", "Nurse · Helper")]
    [InlineData(Knight, "Good at protecting others", "Knight · Guard")]
    public void Whoever_leads_no_building_promises_none_more(int id, string says, string called)
    {
        using var village = new Village(map: 1);
        GameScene.Instance!.Show<UINewHero>(new List<int> { id });
        Assert.Equal((says, called), (GameScene.Instance.View<UINewHero>()!._txtDeed.Text, GameScene.Instance.View<UINewHero>()!._txtRole.Text));
        GameScene.Instance.Show<UIHeroDetailNormal>(Heroes.Get(id));
        Assert.Equal(says, Scenes.Find<UIHeroManagerStat>()!.txtBonusTitle.Text);
        GameScene.Instance.Show<UIStarUpHero>(Heroes.Get(id));
        // The page of the next star may still name levels and strength, but no share in per cent,
        // since no building gains from these two.
        Assert.DoesNotContain(GameScene.Instance.View<UIStarUpHero>()!.GetAllInChildren<UIStatChangeStarUp>(), static line => line._txtNextValue.Text.EndsWith('%'));
    }
}
