/*
 * Whole campaign fights are played here on a saved game, from choosing the heroes to the reward. A
 * test opens a CampaignFight, selects heroes, starts the battle through SOBattleSettingStart and
 * lets simulated time run until something happens. It then compares tickets, progress and Elixir
 * in the save, or what the cards show. Several tests break off in between with Restart or Reopen,
 * which load the same folder again, so only what was really saved counts afterwards. The fight's
 * helpers are static and look up the current game each time, while objects taken from it before a
 * restart belong to the old one.
 */
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game.Tests;

/// <summary>
/// The save, the scene and Time.Scale are static. Tests of one xUnit collection don't run at the
/// same time, which keeps two games from sharing them.
/// </summary>
[Collection("Game")]
public sealed class CampaignFightTests
{
    [Fact]
    public void A_fight_costs_one_ticket_and_is_decided_when_a_side_has_fallen()
    {
        // The first number is the level of all the heroes, the others are their ids: here 2 and 5
        // at level 20.
        using var fight = new CampaignFight(20, 2, 5);
        fight.Select(2, 5);
        // Null means undecided, which a plain bool couldn't tell from a defeat.
        bool? won = null;
        Assets.Get<Event<bool>>("evtBattleEnd").AddListener(result => won = result);
        Assert.True(CampaignFight.Get<SOBattleSettingStart>().Action());
        // A new save has ten tickets, and the price is taken at the start and not at the end.
        Assert.Equal(9, CampaignFight.Tickets);
        // The limit is a generous bound; the wait stops as soon as the event has come.
        fight.Run.RunUntil(() => won is not null, 120);
        Assert.True(won);
        // The last blow goes by slowly.
        fight.Run.Run(1);
        // Nobody is left in the enemy team, and the slow motion has given the normal speed back.
        Assert.Equal((0, 1f), (CampaignFight.Count(1), Time.Scale));
        Assert.Empty(fight.Run.Errors);
    }

    [Fact]
    public void Who_is_struck_down_together_with_the_last_enemy_falls_as_well()
    {
        using var fight = new CampaignFight(20, 2, 5);
        fight.Select(2, 5);
        CampaignFight.Get<SOBattleSettingStart>().Action();
        fight.Run.Run(0.5);
        var hero = CampaignFight.Field.Players[1].PlayerAgent!;
        // Health and IsDead are set directly, for all the enemies and one hero in the same frame.
        // The battle is then decided while his own fall is still to come.
        foreach (var struck in CampaignFight.Scene.TeamManager.GetTeam(1).Allies.Append(hero))
        {
            struck.HealthEngine.CurrentHealth = 0;
            struck.IsDead = true;
        }
        fight.Run.RunUntil(() => !CampaignFight.Scene.IsBattle, 1);
        // He must still be put away although the battle is over by then.
        fight.Run.RunUntil(() => !hero.Object.IsActive, 10);
    }

    [Fact]
    public void Only_a_fight_goes_faster_when_the_speed_changes()
    {
        using var fight = new CampaignFight(20, 2);
        fight.Select(2);
        var speed = CampaignFight.Get<SOBattleSettingSpeedUp>();
        // Outside a fight the choice must leave time alone. Once the battle runs, a change acts at
        // once.
        speed.SetSpeed(2);
        Assert.Equal(1, Time.Scale);
        Assert.True(CampaignFight.Get<SOBattleSettingStart>().Action());
        speed.SetSpeed(4);
        Assert.Equal(4, Time.Scale);
    }

    /// <summary>The player is at home, or away, when they end.</summary>
    [Theory]
    [InlineData(1, 4), InlineData(3, 2)]
    public void The_highest_speed_ends_with_the_VIP_days(int days, float speed)
    {
        using var fight = new CampaignFight(20, 2);
        (CampaignFight.Save.BattleMap.Map, CampaignFight.Save.BattleMap.Level) = DataManager.Live.Config.Battle_RequireSpeedUp;
        // Two days of VIP: after one day away speed 4 still holds, after three it falls to 2. The
        // map is set to the configured requirement first, so that progress doesn't stand in the
        // way.
        CampaignFight.Save.Vip.SetLastTimeVip(2);
        CampaignFight.Get<SOBattleSettingSpeedUp>().SetSpeed(4);
        // The new game starts with a clock that is so many days ahead and has to judge the saved
        // speed by it.
        fight.Reopen(TimeSpan.FromDays(days));
        fight.Select(2);
        Assert.True(CampaignFight.Get<SOBattleSettingStart>().Action());
        Assert.Equal(speed, Time.Scale);
    }

    /// <summary>Somebody fell while her card looked ready, and a tap on it seemed to do nothing.</summary>
    [Fact]
    public void A_card_that_casts_by_itself_answers_a_tap_with_its_seconds()
    {
        using var fight = new CampaignFight(0, 3);
        fight.Select(3);
        CampaignFight.Save.BattleMap.IsAutoActiveSkill = true;
        CampaignFight.Get<SOBattleSettingStart>().Action();
        fight.Run.Run(1);
        // Looked up after the start, so that it is the card in use during the fight.
        var card = Scenes.Find<UIBattleCardItem>()!;
        // Kept from before the tap, because the answer must be a change of the text and not merely
        // a number that stood there already.
        var does = card._textCdTime.Text;
        card.ActiveSkill();
        fight.Run.Run(0.1);
        Assert.NotEqual(does, card._textCdTime.Text);
        // Digits and an s, such as 4.2s.
        Assert.Matches("^[0-9.]+s$", card._textCdTime.Text);
    }

    [Fact]
    public void A_hero_casts_when_his_card_has_waited()
    {
        using var fight = new CampaignFight(0, 3);
        fight.Select(3);
        CampaignFight.Save.BattleMap.IsAutoActiveSkill = true;
        // Zero stands for nobody yet, which works because the only hero here has id 3.
        var cast = 0;
        Assets.Get<Event<int>>("evtActiveSkill").AddListener(hero => cast = hero);
        CampaignFight.Get<SOBattleSettingStart>().Action();
        // Neither he nor his opponent can fall, so the fight can't end before the card has waited.
        CampaignFight.Field.Players[0].PlayerAgent!.HealthEngine.Invincible = true;
        CampaignFight.Field.Enemies.First(place => place.HumanAgent is not null).HumanAgent!.HealthEngine.Invincible = true;
        fight.Run.RunUntil(() => cast == 3, 20);
        // The event only announces the cast. The caster itself must take up skill 0 within two
        // seconds.
        fight.Run.RunUntil(() => CampaignFight.Field.Players[0].PlayerAgent!.SkillCaster.CurrentSkill is { Id: 0 }, 2);
    }

    /// <summary>His page says how often his skill is ready, and that a raised one is so sooner.</summary>
    [Theory]
    [InlineData(0), InlineData(59)]
    public void A_skill_is_ready_as_often_as_its_level_promises(int level)
    {
        using var fight = new CampaignFight(level, 3);
        fight.Select(3);
        // The very first fights have a shorter first wait.
        (CampaignFight.Save.BattleMap.Level, CampaignFight.Save.BattleMap.IsAutoActiveSkill) = (3, true);
        var casts = 0;
        Assets.Get<Event<int>>("evtActiveSkill").AddListener(_ => casts++);
        CampaignFight.Get<SOBattleSettingStart>().Action();
        // With everybody on both sides invincible the fight lasts for two casts, however long a
        // low level has to wait.
        foreach (var agent in (Agent[])[CampaignFight.Field.Players[0].PlayerAgent!, .. CampaignFight.Scene.TeamManager.GetTeam(1).Allies]) agent.HealthEngine.Invincible = true;
        // Measured from the first cast to the second, so the different first wait doesn't come
        // into it.
        fight.Run.RunUntil(() => casts == 1, 30);
        var first = Time.FixedNow;
        fight.Run.RunUntil(() => casts == 2, 30);
        // The same source that the hero's page reads, for his saved level.
        var promised = Assets.Get<SOHeroFightStat>().GetSkill(CampaignFight.Save.HeroNormal.Dictionary[3], Stat.CoolDownSkill, 0);
        // It is on its way for a second.
        Assert.InRange(Time.FixedNow - first, promised + 0.9, promised + 1.3);
    }

    /// <summary>His wait doesn't begin anew for nothing. Only an order that silence swallowed has to be given again.</summary>
    [Theory]
    [InlineData("Silent;99", true), InlineData("Stun;99", true), InlineData("Silent;99", false), InlineData("Stun;99", false)]
    public void Who_is_ready_but_can_not_cast_does_so_as_soon_as_he_can(string status, bool isAuto)
    {
        using var fight = new CampaignFight(0, 3);
        fight.Select(3);
        CampaignFight.Save.BattleMap.IsAutoActiveSkill = isAuto;
        CampaignFight.Get<SOBattleSettingStart>().Action();
        var (hero, enemy) = (CampaignFight.Field.Players[0].PlayerAgent!, CampaignFight.Field.Enemies.First(place => place.HumanAgent is not null).HumanAgent!);
        // Nobody may die during the long wait, or the test would end for another reason.
        hero.HealthEngine.Invincible = enemy.HealthEngine.Invincible = true;
        // Ninety-nine seconds outlast every wait below, so the status ends only when it is
        // cleared.
        hero.StatusEngine.AddStatus(enemy, SkillStatuses.Find(23, status));
        var card = GameScene.Instance!.View<UIBattle>()!.Content.GetAllInChildren<UIBattleCardItem>()[0];
        // A tap that would be lost isn't asked for.
        fight.Run.RunUntil(() => status.StartsWith("Stun") ? card._ready.Active : card._textCdTime.Text == Localisation.Get("Battle/IsSilent"), 20);
        // A tap that can't be carried out yet. Stun keeps the order for later; silence loses it.
        card.ActiveSkill();
        fight.Run.Run(0.5);
        if (status.StartsWith("Silent")) Assert.False(card._ready.Active);
        // Nothing may be cast while the status lasts, with or without a tap.
        Assert.False(hero.SkillCaster.GetSkillById(0)!.IsExecuting);
        hero.StatusEngine.ClearAllStatus(true);
        fight.Run.Run(0.1);
        // Once free, he uses the skill by himself if it is automatic or if the stun kept the
        // order. Only silence without automatic casting leaves the card ready.
        Assert.Equal(isAuto || status.StartsWith("Stun"), !card._ready.Active);
        // The one case that needs a second tap.
        if (card._ready.Active) card.ActiveSkill();
        fight.Run.RunUntil(() => hero.SkillCaster.GetSkillById(0)!.IsExecuting, 1);
    }

    /// <summary>However long it has waited for his finger.</summary>
    [Theory]
    [InlineData(0), InlineData(2)]
    public void From_one_use_of_a_skill_to_the_next_it_waits_in_full(double late)
    {
        using var fight = new CampaignFight(0, 3);
        fight.Select(3);
        CampaignFight.Save.BattleMap.IsAutoActiveSkill = false;
        CampaignFight.Get<SOBattleSettingStart>().Action();
        // Keeps the fight going through two full waits and the extra delay.
        foreach (var agent in (Agent[])[CampaignFight.Field.Players[0].PlayerAgent!, .. CampaignFight.Scene.TeamManager.GetTeam(1).Allies]) agent.HealthEngine.Invincible = true;
        // Nobody stops him meanwhile.
        foreach (var enemy in CampaignFight.Scene.TeamManager.GetTeam(1).Allies)
            if (enemy.SkillCaster.GetSkillById(0) is { } skill) skill.Ignore = true;
        var card = GameScene.Instance!.View<UIBattle>()!.Content.GetAllInChildren<UIBattleCardItem>()[0];
        fight.Run.RunUntil(() => card._ready.Active, 40);
        // The player's hesitation, none or two seconds. It must not shorten the next wait.
        fight.Run.Run(late);
        // The condition itself taps, so the tap is repeated until the card has accepted it. The
        // time is taken only after that.
        fight.Run.RunUntil(() =>
        {
            card.ActiveSkill();
            return !card._ready.Active;
        }, 5);
        var used = Time.FixedNow;
        fight.Run.RunUntil(() => card._ready.Active, 40);
        // One second for the cast plus the promised cooldown, the same for both delays.
        Assert.Equal(1 + Assets.Get<SOHeroFightStat>().GetSkill(CampaignFight.Save.HeroNormal.Dictionary[3], Stat.CoolDownSkill, 0), Time.FixedNow - used, 0.1);
    }

    [Theory]
    [InlineData(0.8f, true), InlineData(3, false)]
    public void A_tap_on_a_skill_that_is_nearly_ready_is_kept(float early, bool isKept)
    {
        using var fight = new CampaignFight(0, 3);
        fight.Select(3);
        CampaignFight.Save.BattleMap.IsAutoActiveSkill = false;
        CampaignFight.Get<SOBattleSettingStart>().Action();
        var (hero, enemy) = (CampaignFight.Field.Players[0].PlayerAgent!, CampaignFight.Field.Enemies.First(place => place.HumanAgent is not null).HumanAgent!);
        // Invincible, so that both live until the card is nearly ready.
        hero.HealthEngine.Invincible = enemy.HealthEngine.Invincible = true;
        var card = GameScene.Instance!.View<UIBattle>()!.Content.GetAllInChildren<UIBattleCardItem>()[0];
        // Reads the seconds off the card, with a point as the decimal sign in any culture. They
        // are compared with early times the speed, because the card counts game time.
        fight.Run.RunUntil(() => float.Parse(card._textCdTime.Text.TrimEnd('s'), System.Globalization.CultureInfo.InvariantCulture) <= early * Time.Scale, 20);
        card.ActiveSkill();
        // Half a second beyond the moment at which the card becomes ready. A kept tap has used the
        // skill by then; a forgotten one leaves the card ready, as nothing casts by itself.
        fight.Run.Run(early + 0.5);
        Assert.Equal(isKept, !card._ready.Active);
    }

    /// <summary>One heals, the other shields: both are seen doing so at once, whatever the player taps first.</summary>
    [Theory]
    [InlineData(0, 3, 0), InlineData(3, 0, 0), InlineData(0, 3, 0.25)]
    public void Two_taps_in_a_row_both_count(int first, int second, double apart)
    {
        // The first 0 is the level and the second is a hero's id, so heroes 0 and 3 come along.
        using var fight = new CampaignFight(0, 0, 3);
        fight.Select(0, 3);
        CampaignFight.Save.BattleMap.IsAutoActiveSkill = false;
        CampaignFight.Get<SOBattleSettingStart>().Action();
        foreach (var agent in CampaignFight.Scene.TeamManager.GetTeam(0).Allies.Concat(CampaignFight.Scene.TeamManager.GetTeam(1).Allies)) agent.HealthEngine.Invincible = true;
        var cards = GameScene.Instance!.View<UIBattle>()!.Content.GetAllInChildren<UIBattleCardItem>();
        // Both must be ready before the first tap, or a missing cast could simply be a card that
        // still waits.
        fight.Run.RunUntil(() => cards.TrueForAll(static card => card._ready.Active), 30);
        var seen = new List<int>();
        // Filled when a skill is seen, not when a card is tapped, so a swallowed cast shows up as
        // a missing id.
        Assets.Get<Event<SkillSeen>>("evtSkillSeen").AddListener(skill => seen.Add(skill.Caster.Identifier.Id));
        foreach (var hero in new[] { first, second })
        {
            cards.Find(card => card.HeroId == hero)!.ActiveSkill();
            // With no time apart, both taps come without a pause between them.
            fight.Run.Run(apart);
        }
        fight.Run.Run(0.5);
        // Sorted, because it doesn't matter who is seen first. Each must be there exactly once.
        Assert.Equal([0, 3], seen.Order());
    }

    [Fact]
    public void Without_a_hero_or_a_ticket_no_fight_begins()
    {
        using var fight = new CampaignFight(0, 2);
        var start = CampaignFight.Get<SOBattleSettingStart>();
        // The hero is unlocked but hasn't been chosen, so the field is still empty.
        Assert.False(start.Action());
        fight.Select(2);
        // Now a hero stands ready and only the ticket is missing, so this refusal has a different
        // cause from the first.
        CampaignFight.Save.BattleCollect.Ticket[BattleType.Campaign].Value = 0;
        Assert.False(start.Action());
        Assert.False(CampaignFight.Scene.IsBattle);
    }

    /// <summary>The power goes, or the window is closed, so many seconds after the first blow. Once a day his ticket comes back.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(0.05, true)]
    [InlineData(4, true)]
    [InlineData(4, false)]
    public void Whoever_is_gone_in_the_middle_of_a_fight_has_won_nothing_and_has_his_ticket_back_once(double seconds, bool isPower)
    {
        using var fight = new CampaignFight(0, 2);
        fight.Select(2);
        fight.Run.Run(1);
        // Taken before any fight, so that a reward from either break would show.
        var elixir = Elixir;
        // Starts a fight and loses it in one of two ways: Restart kills the run, Reopen disposes
        // of it in an orderly way. At 0 seconds this comes right after the start, before a single
        // frame.
        void Break()
        {
            // The field may need a moment after the last restart; before that a start could be
            // refused.
            fight.Run.RunUntil(static () => CampaignFight.Field.IsReady);
            Assert.True(CampaignFight.Get<SOBattleSettingStart>().Action());
            if (seconds > 0) fight.Run.Run(seconds);
            if (isPower) fight.Restart();
            else fight.Reopen();
        }
        Break();
        // The ticket was paid and has come back.
        Assert.Equal(10, CampaignFight.Tickets);
        Assert.Equal((0, 0, elixir), (CampaignFight.Save.BattleMap.Map, CampaignFight.Save.BattleMap.Level, Elixir));
        Assert.False(CampaignFight.Scene.IsBattle);
        Break();
        // The day's return is used up, so after four seconds the second ticket is lost for good.
        // For the shortest fights both results are accepted.
        Assert.InRange(CampaignFight.Tickets, 9, seconds > 1 ? 9 : 10);
    }

    /// <summary>He sees his last hero fall, or runs away, and pulls the plug.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_defeat_is_not_undone_by_closing_the_game(bool isLost)
    {
        using var fight = new CampaignFight(0, 2);
        fight.Select(2);
        Assert.True(CampaignFight.Get<SOBattleSettingStart>().Action());
        fight.Run.Run(0.5);
        if (isLost)
        {
            // A copy, so that a list that changes as the heroes die doesn't disturb the loop.
            foreach (var hero in CampaignFight.Scene.TeamManager.GetTeam(0).Allies.ToArray()) hero.HealthEngine.Kill();
            fight.Run.RunUntil(static () => !CampaignFight.Scene.IsBattle, 10);
            // One more frame after the decision and no longer: the defeat must be saved by then.
            fight.Run.Frame();
        }
        else
        {
            // The other way to lose: leaving through the pause window and confirming it.
            GameScene.Instance!.Show<UIBattlePause>()!.Exit();
            fight.Run.Tap("Yes");
            fight.Run.Run(0.5);
        }
        fight.Restart();
        // The ticket stays spent in both cases, unlike after an interrupted fight. Only a real
        // defeat is counted as one; running away isn't.
        Assert.Equal((9, isLost ? 1 : 0), (CampaignFight.Tickets, CampaignFight.Save.BattleMap.Defeats));
    }

    /// <summary>The power goes at any moment of a fight that is won, also in the frame that pays.</summary>
    [Fact]
    public void Ticket_reward_and_way_are_kept_together_or_not_at_all()
    {
        using var fight = new CampaignFight(40, 2);
        fight.Select(2);
        // Nine moments from the very start to half a second after the victory window opens. They
        // share one save, so each fight continues from what the last one left.
        Action[] moments =
        [
            static () => { }, () => fight.Run.Frame(), () => fight.Run.Run(0.3), () => fight.Run.Run(2), Decide, Win, () => { Win(); fight.Run.Frame(); },
            () => { Win(); fight.Run.Run(0.1); }, () => { Win(); fight.Run.Run(0.5); },
        ];
        // The battle is decided but the window isn't necessarily up, which separates it from Win.
        void Decide() => fight.Run.RunUntil(static () => !CampaignFight.Scene.IsBattle, 60);
        void Win() => fight.Run.RunUntil(static () => GameScene.Instance!.IsShow<UIBattleWin>(), 60);
        var won = 0;
        foreach (var (moment, play) in moments.Index())
        {
            fight.Run.RunUntil(static () => CampaignFight.Field.IsReady);
            // Read anew in each round, since the rounds before may have moved the player on or
            // cost him tickets.
            var (level, tickets, elixir) = (CampaignFight.Save.BattleMap.Level, CampaignFight.Tickets, Elixir);
            Assert.True(CampaignFight.Get<SOBattleSettingStart>().Action());
            play();
            fight.Restart();
            var (steps, spent) = (CampaignFight.Save.BattleMap.Level - level, tickets - CampaignFight.Tickets);
            // Either no progress and no reward, with the ticket returned or not, or one step, one
            // ticket and more Elixir. Any other mix means that only part of it was saved.
            Assert.True((steps, spent, Elixir > elixir) is (0, 0 or 1, false) or (1, 1, true), $"moment {moment}: {spent} tickets, {steps} steps, {Elixir - elixir} elixir");
            won += steps;
        }
        // At least one victory must have been kept. Only the four moments that wait for the
        // victory window may count as won.
        Assert.InRange(won, 1, 4);
    }

    /// <summary>Between the last blow and the result he minimises the window for that long, or closes it.</summary>
    [Theory]
    [InlineData(10), InlineData(200), InlineData(0)]
    public void Whoever_goes_away_after_the_last_blow_has_won_once(int seconds)
    {
        using var fight = new CampaignFight(40, 2);
        fight.Select(2);
        // Taken after the selection and before the start, so the differences are those of this one
        // fight.
        var (tickets, elixir) = (CampaignFight.Tickets, Elixir);
        Assert.True(CampaignFight.Get<SOBattleSettingStart>().Action());
        fight.Run.RunUntil(static () => !CampaignFight.Scene.IsBattle, 60);
        // Makes sure that he leaves in the gap, before the result is shown.
        Assert.False(GameScene.Instance!.IsShow<UIBattleWin>());
        if (seconds == 0) fight.Reopen();
        else
        {
            fight.Run.Pause(true);
            // The clock moves on while the game is paused, so on its return the game sees an
            // absence without having run a frame of it.
            fight.Run.UtcNow += TimeSpan.FromSeconds(seconds);
            fight.Run.Pause(false);
            fight.Run.Run(1);
            // The picture of the last blow is over as well.
            if (seconds < 60) Assert.Equal((true, true), (GameScene.Instance.IsShow<UIBattleWin>(), Camera.Main!.Transform.Position.XY().Length() < 0.1f));
            // Leaves time for a second payment to show itself, should the result be handled twice.
            fight.Run.Run(5);
        }
        // One step and one ticket, whether the game went on, began anew or was closed.
        Assert.Equal((1, tickets - 1), (CampaignFight.Save.BattleMap.Level, CampaignFight.Tickets));
        Assert.True(Elixir > elixir);
        Assert.Empty(fight.Run.Errors);
    }

    /// <summary>After a minute the game begins anew, and the fight is gone.</summary>
    [Theory]
    [InlineData(59, false), InlineData(200, true)]
    public void A_fight_that_is_lost_to_an_absence_costs_no_ticket(int seconds, bool isGone)
    {
        using var fight = new CampaignFight(1, 2);
        fight.Select(2);
        var tickets = CampaignFight.Tickets;
        Assert.True(CampaignFight.Get<SOBattleSettingStart>().Action());
        fight.Run.Run(1);
        // The fight must still be undecided, or the absence would have nothing to interrupt.
        Assert.True(CampaignFight.Scene.IsBattle);
        fight.Run.Pause(true);
        fight.Run.UtcNow += TimeSpan.FromSeconds(seconds);
        fight.Run.Pause(false);
        fight.Run.Run(0.5);
        // After 59 seconds the scene is still there and the ticket is spent. After 200 the scene
        // is gone and the ticket is back.
        Assert.Equal((isGone, tickets - (isGone ? 0 : 1)), (BaseGameScene.Instance == null, CampaignFight.Tickets));
        Assert.Empty(fight.Run.Errors);
    }

    /// <summary>
    /// Read from the current save at every use, so it gives the stored amount again after a
    /// restart.
    /// </summary>
    static double Elixir => CampaignFight.Save.MaterialCollect(MaterialType.YellowStar).GetMaterial(MaterialType.YellowStar).Value;

    /// <summary>Of another version's save, or of a damaged one.</summary>
    [Fact]
    public void Whom_no_row_knows_leaves_an_empty_place()
    {
        using var fight = new CampaignFight(20, 2);
        fight.Select(2);
        var lineup = CampaignFight.Save.BattleLocation;
        // An id that none of the heroes has, in the second place. Hero 2 keeps the first.
        lineup.Location[1].HeroId = 4711;
        // Nobody repairs a line-up that is open.
        CampaignFight.Field.Players[1].InitLocationSave(lineup.Location[1]);
        Assert.True(CampaignFight.Field.Players[1].IsEmpty);
        // Set once more, so that Fix meets the unknown id whatever opening the place has done to
        // it.
        lineup.Location[1].HeroId = 4711;
        lineup.Fix();
        // Only the bad place is emptied, with -1 as the sign for nobody; the good one is left as
        // it was.
        Assert.Equal([2, -1], lineup.Location.Take(2).Select(static place => place.HeroId));
        // The fight begins with the hero who is left.
        Assert.True(CampaignFight.Get<SOBattleSettingStart>().Action());
        Assert.Empty(fight.Run.Errors);
    }

    /// <summary>What an outfit adds on the hero's page is found again in the fight.</summary>
    [Fact]
    public void An_outfit_makes_the_difference_that_the_heros_page_tells()
    {
        using var fight = new CampaignFight(10, 2);
        // Takes the first hero whose outfits give a bonus in battle and who can fight at all, so
        // the test follows the tables instead of fixed ids.
        var (hero, outfits) = DataManager.Base.SkinHero.SkinHaveBonusBattleDictionary.First(static one => DataManager.Base.HeroBattle.Dictionary.ContainsKey(one.Key));
        var (outfit, stats, save) = (outfits.Keys.First(), CampaignFight.Get<SOHeroFightStat>(), CampaignFight.Save.HeroNormal.Dictionary[hero]);
        fight.Select(hero);
        // Both helpers read the same two values in the same order, one from the living fighter and
        // the other from the page's calculation, so the arrays can be compared pair by pair.
        float[] InFight() => [.. new[] { "Damage", "MaxHp" }.Select(stat => CampaignFight.Field.Players[0].PlayerAgent!.StatEngine.GetValue(stat))];
        float[] OnPage(int skin) => [.. new[] { "Damage", "MaxHp" }.Select(stat => stats.Get(save, stat, skin))];
        // Undressed they must agree already, or a later difference couldn't be put down to the
        // outfit. The tolerance allows for rounding of floats.
        Assert.Equal(OnPage(0), InFight(), static (one, other) => Math.Abs(one - other) < 0.01f);
        // He is dressed on his page, as a player does it before a fight.
        GameScene.Instance!.Show<UIHeroDetailNormal>(Assets.Get<SOHero>().Get(hero));
        // Unlocked first and then put on. The event afterwards tells the fighter already on the
        // field to take over the new values.
        CampaignFight.Save.SkinHero.UnlockSkin(hero, outfit);
        CampaignFight.Save.SkinHero.OnSelectSkin(hero, outfit);
        Assets.Get<Event<int>>("evtChangeSkin").Raise(hero);
        GameScene.Instance.Hide<UIHeroDetailNormal>();
        fight.Run.Run(0.5);
        Assert.Equal(OnPage(outfit), InFight(), static (one, other) => Math.Abs(one - other) < 0.01f);
        // Without a real difference between the two outfits the comparison above would prove
        // nothing.
        Assert.NotEqual(OnPage(0), OnPage(outfit));
    }

    /// <summary>
    /// Lands 0 to 7 have levels 0 to 19, and map 8 with level 0 is the end of the road. So 0/99
    /// becomes 0/19 and 99/5 becomes 8/0, while 8/0 and 7/19 are in range and stay.
    /// </summary>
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
        // One past the last land. Hero and tickets are there, so only the missing land can refuse
        // the start.
        CampaignFight.Save.BattleMap.Map = 8;
        Assert.False(CampaignFight.Get<SOBattleSettingStart>().Action());
        // The refusal has to come before the ticket is taken.
        Assert.Equal(10, CampaignFight.Tickets);
    }
}
