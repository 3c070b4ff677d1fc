/*
 * Checks who stands where before a campaign fight, and that followers and strength keep up with
 * it. CampaignFight opens the game with the wanted heroes; the tests then choose, drag and tap as
 * a player would and read the places back from the save through Sent. Followers may still be on
 * their way after a change, so tests that count or measure them wait until the field is ready.
 */
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game.Tests;

/// <summary>Who is sent into a fight, and where they stand.</summary>
[Collection("Game")]
public sealed class FormationTests
{
    const int Wim = 2, Kavi = 5, Gusta = 7;

    /// <summary>
    /// Hero numbers in the order of the places, with -1 for a free one. It reads the save and not
    /// the field, so a change that is only drawn doesn't pass.
    /// </summary>
    static List<int> Sent => CampaignFight.Save.BattleLocation.Location.ConvertAll(static place => place.HeroId);

    /// <summary>Of the ten strongest those five who do most together.</summary>
    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void Quick_deploy_sends_the_group_that_is_strongest_by_its_folks_near_fighters_first(int luck)
    {
        using var fight = new CampaignFight(0, [.. Enumerable.Range(0, 14)]);
        // A fixed seed gives the same levels and gear in each run, so a failing case can be
        // repeated.
        var random = new Random(luck);
        foreach (var hero in CampaignFight.Save.HeroNormal.Dictionary.Values) hero.Level = random.Next(40);
        foreach (var piece in Enumerable.Range(0, 14).Where(_ => random.Next(2) == 0)
            .SelectMany(static hero => DataManager.Base.Gear.Gear.Values.Where(piece => piece.Role == Row(hero).Role).Select(piece => (hero, piece.GearId))))
        {
            CampaignFight.Save.Gear.CollectGear(new GearData { Id = piece.GearId, Rarity = GearRarity.Epic, Value = 1 });
            Assets.Get<SOWardrobe>().PutOnBest(Assets.Get<SOHero>().Get(piece.hero)!);
        }
        CampaignFight.Field.QuickDeploy();

        // The expected group is found by trying them all: the ten strongest, each measured alone,
        // give 252 groups of five. QuickDeploy must come to the same one.
        int[] ten = [.. Enumerable.Range(0, 14).OrderByDescending(static hero => Power(hero)).Take(10)];
        var best = Groups(ten, 5).MaxBy(static group => Together(group))!;
        // First only who is sent, whatever the order; the places are checked separately below.
        Assert.Equal(best.Order(), Sent.Order());
        // At most two melee fighters or tanks go to the front, by their power within the group.
        // All others follow by the power they have alone.
        int[] front = [.. best.Where(static hero => Row(hero) is { AttackType: AttackType.Melee } or { Role: HeroBattleRole.Tank }).OrderByDescending(hero => Power(hero, best)).Take(2)];
        Assert.Equal([.. front, .. best.Except(front).OrderByDescending(static hero => Power(hero))], Sent);
        // Asked again they stay, and it is told all the same.
        var told = 0;
        // Added after the first deployment, so it counts only the second. That one must still
        // raise its event once, while the same agent keeps his place.
        Assets.Get<Event>("eventQuickDeploySuccess").AddListener(() => told++);
        var first = CampaignFight.Field.Players[0].PlayerAgent;
        CampaignFight.Field.QuickDeploy();
        Assert.Equal((1, first), (told, CampaignFight.Field.Players[0].PlayerAgent));
    }

    static HeroBattleEntity Row(int hero) => DataManager.Base.HeroBattle.Dictionary[hero];

    /// <summary>
    /// Alone, a hero gets no bonus. With a group beside him, the bonuses that its factions give to
    /// damage and health are counted in, so his power depends on the company.
    /// </summary>
    static float Power(int hero, int[]? beside = null)
    {
        var save = CampaignFight.Save.HeroNormal.Dictionary[hero];
        float Bonus(string stat) => beside is null ? 0 : CampaignFight.Get<SOBattleBonusStat>().GetStatBonusFactionBuff([.. beside], stat, true);
        return CampaignFight.Get<SOBattlePlayerStat>().GetPower(new(save), Bonus(Stat.Damage), Bonus(Stat.MaxHp));
    }

    static float Together(int[] group) => group.Sum(hero => Power(hero, group) * FightOdds.Worth(hero));

    /// <summary>
    /// Takes each hero as the first and joins him with the smaller groups of those behind him, so
    /// no group comes twice: 1, 2, 3 by twos gives 1 2, 1 3 and 2 3. Size 0 gives one empty group,
    /// which ends the recursion; too few heroes give none.
    /// </summary>
    static IEnumerable<int[]> Groups(int[] from, int size) => size == 0 ? [[]]
        : from.Index().SelectMany(first => Groups(from[(first.Index + 1)..], size - 1).Select(others => (int[])[first.Item, .. others]));

    [Fact]
    public void Fewer_heroes_leave_places_free_and_a_sixth_stays_at_home()
    {
        using var fight = new CampaignFight(0, 0, 1, Wim, 3, 4, Kavi);
        fight.Select(Wim, Kavi);
        Assert.Equal([Wim, Kavi, -1, -1, -1], Sent);
        // Wim already stands there and keeps his place. 0, 1 and 3 fill the free ones, and 4 finds
        // none left.
        fight.Select(0, 1, 3, 4, Wim);
        Assert.Equal([Wim, Kavi, 0, 1, 3], Sent);
        // Kavi's place becomes free and the next hero takes it; those behind don't move up.
        Assets.Get<Event<int>>("eventUnselectHero").Raise(Kavi);
        fight.Select(4);
        Assert.Equal([Wim, 4, 0, 1, 3], Sent);
    }

    [Theory]
    [InlineData(1080, 1920), InlineData(1280, 720)]
    public void A_hero_is_carried_with_his_followers_and_changes_with_who_stands_there(int width, int height)
    {
        Screen.Window = new PlayArea(width, height).Window;
        using var fight = new CampaignFight(0, Wim, Kavi, Gusta);
        fight.Select(Wim, Kavi, Gusta);
        var places = CampaignFight.Field.Players;
        // These are kept as objects, to see later that the same hero and the same follower have
        // moved and weren't made anew.
        Agent hero = places[0].PlayerAgent!, follower = places[0].TroopAgents[^1], other = places[1].TroopAgents[0];
        // By a follower, onto a follower.
        fight.Run.Drag(On(follower), On(other));
        Assert.Equal([Kavi, Wim, Gusta, -1, -1], Sent);
        Assert.Equal((hero, places[1].HumanSpawnPoint.Position), (places[1].PlayerAgent, hero.Transform.Position));
        Assert.Contains(follower, places[1].TroopAgents);
        // Onto a free place, and to where no place is.
        fight.Run.Drag(On(hero), At(places[4]));
        Assert.Equal([Kavi, -1, Gusta, -1, Wim], Sent);
        // Let go where no place is, he returns to the place he was carried from.
        fight.Run.Drag(On(hero), OnScreen(new(0, 0.5f)));
        Assert.Equal((Wim, places[4].HumanSpawnPoint.Position), (Sent[4], hero.Transform.Position));
        // Nobody is carried out of a fight.
        Assert.True(CampaignFight.Get<SOBattleSettingStart>().Action());
        fight.Run.Drag(On(hero), At(places[1]));
        Assert.Equal([Kavi, -1, Gusta, -1, Wim], Sent);
        Assert.Empty(fight.Run.Errors);
    }

    [Fact]
    public void Whoever_is_sent_home_while_he_is_carried_changes_places_with_nobody()
    {
        using var fight = new CampaignFight(0, Wim, Kavi);
        fight.Select(Wim, Kavi);
        var places = CampaignFight.Field.Players;
        // Down without Up keeps him in the hand over the next frame, so he is sent home in the
        // middle of being carried. When the finger lifts over Kavi, Kavi must stay where he is.
        Input.Push(InputEvent.Down(On(places[0].PlayerAgent!)));
        fight.Run.Frame();
        Assets.Get<Event<int>>("eventUnselectHero").Raise(Wim);
        Input.Push(InputEvent.Up(On(places[1].PlayerAgent!)));
        fight.Run.Frame();
        Assert.Equal([-1, Kavi, -1, -1, -1], Sent);
        Assert.Empty(fight.Run.Errors);
    }

    [Fact]
    public void A_tap_sends_a_hero_home()
    {
        using var fight = new CampaignFight(0, 0, 1, Wim, 3, 4);
        fight.Select(0, 1, Wim, 3, 4);
        fight.Run.Tap(On(CampaignFight.Field.Players[1].PlayerAgent!));
        // Only the tapped place becomes free; the others don't close the gap.
        Assert.Equal([0, -1, Wim, 3, 4], Sent);
        Assert.Empty(fight.Run.Errors);
    }

    /// <summary>Whoever changes his mind at once doesn't keep the followers whom a fifth of one folk would have brought.</summary>
    [Fact]
    public void Followers_on_their_way_turn_back_with_whom_they_came_for()
    {
        using var fight = new CampaignFight(20, [.. Enumerable.Range(0, 46)]);
        // Any faction with at least five heroes will do, as the fifth brings the extra followers.
        // The next check makes sure that the first hero does have more than his own number.
        int[] five = [.. DataManager.Base.HeroBattle.Dictionary.Values.GroupBy(static hero => hero.Faction).First(static group => group.Count() >= 5).Take(5).Select(static hero => hero.HeroId)];
        fight.Select(five);
        Assert.True(CampaignFight.Field.Players[0].TroopAgents.Count > BattleStatUtils.GetHeroTroopNumber(five[0]));
        // The fifth hero is sent home 0 to 5 frames after he was chosen, to catch followers at
        // different moments on their way.
        for (var frames = 0; frames < 6; frames++)
        {
            Assets.Get<Event<int>>("eventUnselectHero").Raise(five[4]);
            fight.Run.RunUntil(static () => CampaignFight.Field.IsReady);
            var before = Followers;
            Assets.Get<Event<int>>("eventSelectHero").Raise(five[4]);
            for (var frame = 0; frame < frames; frame++) fight.Run.Run(1 / 60.0);
            Assets.Get<Event<int>>("eventUnselectHero").Raise(five[4]);
            fight.Run.RunUntil(static () => CampaignFight.Field.IsReady);
            // The frames stand on both sides only so that a failure tells which delay it was.
            Assert.Equal((frames, before), (frames, Followers));
            // The next round sends the fifth hero home first, so he has to stand there again.
            fight.Select(five[4]);
        }
    }

    static string Followers => string.Join(' ', CampaignFight.Field.Players.Select(static place => place.TroopAgents.Count));

    /// <summary>He is raised on his page, as a player does it before a fight.</summary>
    [Fact]
    public void Who_is_raised_before_a_fight_has_stronger_followers_too()
    {
        using var fight = new CampaignFight(10, Wim);
        fight.Select(Wim);
        var place = CampaignFight.Field.Players[0];
        // Damage and present health of all his followers in one number, so a rise in either shows.
        float Strength() => place.TroopAgents.Sum(static troop => troop.StatEngine.GetValue(Stat.Damage) + troop.HealthEngine.CurrentHealth);
        var before = Strength();
        GameScene.Instance!.Show<UIHeroDetailNormal>(Assets.Get<SOHero>().Get(Wim));
        // The level is set directly, so the event has to be raised by hand for the field to hear
        // of it. His page is open meanwhile, as it would be for a player.
        CampaignFight.Save.HeroNormal.Dictionary[Wim].Level = 15;
        Assets.Get<Event<int>>("evtLevelUpHero").Raise(Wim);
        GameScene.Instance.Hide<UIHeroDetailNormal>();
        fight.Run.RunUntil(static () => CampaignFight.Field.IsReady);
        var raised = Strength();
        Assert.True(raised > before);
        Assets.Get<Event>("evtBattleRetry").Raise();
        fight.Run.RunUntil(static () => CampaignFight.Field.IsReady);
        // After a retry the followers must be as strong as those who were raised on the spot,
        // within 0.01.
        Assert.Equal(Strength(), raised, 0.01f);
    }

    /// <summary>Somewhere at his body.</summary>
    static Vector2 On(Agent agent) => OnScreen(agent.Object.Find("Body")!.Transform.Position.XY() + new Vector2(0, agent.Height / 3));
    /// <summary>
    /// Aims at the child "Marker", which can be found on a free place too, where there is no body
    /// to aim at.
    /// </summary>
    static Vector2 At(LocationPlayer place) => OnScreen(place.Object.Find("Marker")!.Transform.Position.XY());
    /// <summary>
    /// Taps and drags take points on the screen, so places in the world go through the main camera
    /// as it is at that moment.
    /// </summary>
    static Vector2 OnScreen(Vector2 place) => Camera.Main!.WorldToScreen(place);
}
