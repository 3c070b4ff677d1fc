using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class CampaignFightTests
{
    [Fact]
    public void A_fight_costs_one_ticket_and_is_decided_when_a_side_has_fallen()
    {
        using var fight = new CampaignFight(20, 2, 5);
        fight.Select(2, 5);
        bool? won = null;
        Assets.Get<Event<bool>>("evtBattleEnd").AddListener(result => won = result);
        Assert.True(CampaignFight.Get<SOBattleSettingStart>().Action());
        Assert.Equal(9, CampaignFight.Tickets);
        fight.Run.RunUntil(() => won is not null, 120);
        Assert.True(won);
        // The last blow goes by slowly.
        fight.Run.Run(1);
        Assert.Equal((0, 1f), (CampaignFight.Count(1), Time.Scale));
        Assert.Empty(fight.Run.Errors);
    }

    [Fact]
    public void A_hero_casts_when_his_card_has_waited()
    {
        using var fight = new CampaignFight(0, 3);
        fight.Select(3);
        CampaignFight.Save.BattleMap.IsAutoActiveSkill = true;
        var cast = 0;
        Assets.Get<Event<int>>("evtActiveSkill").AddListener(hero => cast = hero);
        CampaignFight.Get<SOBattleSettingStart>().Action();
        CampaignFight.Field.Players[0].PlayerAgent!.HealthEngine.Invincible = true;
        CampaignFight.Field.Enemies.First(place => place.HumanAgent is not null).HumanAgent!.HealthEngine.Invincible = true;
        fight.Run.RunUntil(() => cast == 3, 20);
        fight.Run.RunUntil(() => CampaignFight.Field.Players[0].PlayerAgent!.SkillCaster.CurrentSkill is { Id: 0 }, 2);
    }

    [Fact]
    public void Without_a_hero_or_a_ticket_no_fight_begins()
    {
        using var fight = new CampaignFight(0, 2);
        var start = CampaignFight.Get<SOBattleSettingStart>();
        Assert.False(start.Action());
        fight.Select(2);
        CampaignFight.Save.BattleCollect.Ticket[BattleType.Campaign].Value = 0;
        Assert.False(start.Action());
        Assert.False(CampaignFight.Scene.IsBattle);
    }

    [Theory]
    [InlineData(-1, 3, 0, 3), InlineData(0, 99, 0, 19), InlineData(99, 5, 8, 0), InlineData(8, 0, 8, 0), InlineData(7, 19, 7, 19)]
    public void A_save_that_stands_beside_the_road_is_brought_back_to_it(int map, int level, int rightMap, int rightLevel)
    {
        using var game = new SavedGame();
        var save = DataManager.Save.BattleMap;
        (save.Map, save.Level) = (map, level);
        save.Fix();
        Assert.Equal((rightMap, rightLevel), (save.Map, save.Level));
    }

    [Fact]
    public void After_the_last_land_nothing_is_paid_for()
    {
        using var fight = new CampaignFight(0, 2);
        fight.Select(2);
        CampaignFight.Save.BattleMap.Map = 8;
        Assert.False(CampaignFight.Get<SOBattleSettingStart>().Action());
        Assert.Equal(10, CampaignFight.Tickets);
    }
}
