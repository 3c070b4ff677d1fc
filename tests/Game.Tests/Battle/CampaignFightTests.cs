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
        Assert.Equal((0, 1f), (CampaignFight.Count(1), Time.Scale));
        Assert.Empty(fight.Run.Errors);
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
}
