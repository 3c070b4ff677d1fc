using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The campaign as its player taps through it, and as somebody does who taps what he shouldn't.</summary>
[Collection("Game")]
public sealed class CampaignScreenTests : IDisposable
{
    const int Haymoor = 1, Osko = 3, Mirren = 0, Gusta = 7, Hob = 44;

    readonly TempFolder _folder = new();
    GameRun _run = null!;

    static GameScene Scene => GameScene.Instance!;
    static DatasaveManager Save => DataManager.Save;
    static double Tickets => Save.BattleCollect.Ticket[BattleType.Campaign].Value;
    static double Elixir => Save.MaterialCollect(MaterialType.YellowStar).GetMaterial(MaterialType.YellowStar).Value;

    public void Dispose()
    {
        _run.Dispose();
        _folder.Dispose();
    }

    void Open(string scene)
    {
        _run = GameRun.Start(_folder.Path, scene: scene);
        _run.Run(0.5);
    }

    /// <summary>At the line-up, with two heroes who are no match for anybody below this level.</summary>
    void OpenLineup(int level = 10)
    {
        Open(SceneNames.Battle);
        Save.Tutorial.Complete.AddRange([Lesson.FirstBattle, Lesson.BailiffsHat, Lesson.SwapHeroes, Lesson.AutoSkill, Lesson.FolkTogether, Lesson.BattleSpeed]);
        foreach (var id in (ReadOnlySpan<int>)[Osko, Mirren])
        {
            var hero = Save.HeroNormal.Dictionary[id];
            (hero.IsUnlocked, hero.IsCollected, hero.Fragment, hero.Level) = (true, true, 0, level);
        }
        Again();
    }

    void Again()
    {
        GameManager.Instance.KillAll();
        MonoScene.Instance.Load(SceneNames.Battle);
        _run.Run(2);
    }

    void Pick()
    {
        _run.Tap("Strongest");
        _run.Run(1);
    }

    void Fight()
    {
        Pick();
        _run.Tap("Fight");
        _run.RunUntil(static () => Scene.IsShow<UIBattleWin>() || Scene.IsShow<UIBattleLose>(), 200);
    }

    /// <summary>Beside the way into the fight there is little room for a name.</summary>
    [Theory]
    [InlineData(1456, 819), InlineData(1080, 1920)]
    public void Advice_before_a_fight_is_read_to_its_end_whoever_it_is_about(int width, int height)
    {
        OpenLineup();
        Screen.Window = new PlayArea(width, height).Window;
        _run.Run(0.5);
        var advice = Scenes.Find<LineupAdvice>()!;
        foreach (var hero in DataManager.Base.HeroBattle.Dictionary.Keys)
            foreach (var call in new[] { "Battle/Raise", "Battle/Dress" }) Check(advice._smallOffer, Localisation.Get(call, Localisation.Get($"Hero_Name/{hero}")));
        advice._text.Object.Fill(62, 0, LineupAdvice.Offer, 0);
        advice._text.Wrap = false;
        foreach (var news in new[] { "Battle/Surer", "Battle/Ready" }) Check(advice._text, Localisation.Get(news));

        static void Check(Label label, string text)
        {
            label.Text = text;
            Assert.False(label.Layout.IsCut, text);
        }
    }

    [Fact]
    public void From_the_village_a_fight_is_found_won_and_followed_by_the_next()
    {
        using (var village = new Village(map: Haymoor))
        {
            _run = village.Run;
            _run.Run(4);
            // Whatever the village has to say comes first.
            for (var i = 0; i < 10 && Scene.CountPopup > 0; i++)
            {
                _run.Press(Key.Back);
                _run.Run(2);
            }
            _run.Tap("UIButtonBattleMode");
            _run.Run(0.5);
            _run.Tap("Menu/CAMPAIGN");
            _run.Run(0.5);
            // A second tap on the way does nothing.
            _run.TapTogether("Fight", "Fight");
            _run.RunUntil(Arrived<BattleScene>);
            _run.Run(1);
            var (tickets, elixir) = (Tickets, Elixir);
            // Whoever is drawn for it is somebody new.
            Save.HeroNormal.HeroFragmentGuaranteeCounter[Rarity.Common] = 99;
            Fight();
            Assert.True(Scene.IsShow<UIBattleWin>());
            Assert.Equal((0, 1, tickets - 1), (Save.BattleMap.Map, Save.BattleMap.Level, Tickets));
            Assert.True(Elixir > elixir);
            Assert.Throws<InvalidOperationException>(() => _run.Tap("Home"));
            _run.Run(1);
            Assert.Contains(Scenes.FindAll<UIHeroFragmentItem>(), static tile => tile.txtName!.Text.EndsWith(" joins you", StringComparison.Ordinal));
            // Whoever joins comes first.
            _run.Tap("Forward");
            _run.Run(0.1);
            while (Scene.IsShow<UINewHero>())
            {
                _run.Run(2);
                Scene.Hide<UINewHero>();
            }
            _run.Run(1);
            _run.Tap("Forward");
            _run.Run(1);
            Assert.True(Scene.IsShow<UIMainPreBattle>());
            Assert.Equal("1-2", Scene.View<UIMainBattleFix>()!._nameBattleNormal.Text);
            _run.Tap("Home");
            _run.RunUntil(Arrived<NormalScene>);
            _run.RunUntil(static () => Scene.IsShow<UIGameMode>());
        }
    }

    static bool Arrived<S>() where S : GameScene => Scene is S;

    [Fact]
    public void Hasty_fingers_pay_once_and_are_paid_once()
    {
        OpenLineup();
        _run.Tap("Fight");
        Assert.True(Scene.IsShow<UIMainPreBattle>(), "nobody was picked");
        Pick();
        _run.TapTogether("Fight", "Fight", "Strongest", "Home");
        _run.Run(0.5);
        Assert.Equal((9, true), (Tickets, Scene.IsShow<UIBattle>()));

        _run.RunUntil(static () => Scene.IsShow<UIBattleWin>(), 200);
        _run.Run(1);
        var elixir = Elixir;
        foreach (var back in new[] { 1, 2 }) _run.Press(Key.Back);
        Assert.True(Scene.IsShow<UIBattleWin>(), "whoever pressed that early meant the fight");
        _run.TapTogether("Forward", "Forward");
        _run.Run(1);
        Assert.Equal((1, elixir, 9, true), (Save.BattleMap.Level, Elixir, Tickets, Scene.IsShow<UIMainPreBattle>()));
    }

    [Fact]
    public void Back_leads_home_from_a_result_that_has_been_seen()
    {
        OpenLineup();
        Pick();
        _run.Tap("Fight");
        _run.Run(1);
        foreach (var hero in BaseGameScene.Instance!.TeamManager.GetTeam(0).Allies.ToArray()) hero.HealthEngine.Damage(float.MaxValue, DamageType.Raw);
        _run.RunUntil(static () => Scene.IsShow<UIBattleLose>());
        _run.Run(3);
        _run.Press(Key.Back);
        _run.RunUntil(Arrived<NormalScene>);
    }

    [Theory]
    [InlineData(1, true), InlineData(2, false)]
    public void A_victory_is_cheered_by_all_who_fell_when_only_their_followers_were_left(int fallen, bool doesOneWave)
    {
        OpenLineup();
        Pick();
        _run.Tap("Fight");
        _run.Run(1);
        foreach (var place in LocationManager.Instance!.Players.Where(static place => !place.IsEmpty).Take(fallen)) Assets.Get<Event<AgentDieArgs>>("eventAgentDie").Raise(new(place.PlayerAgent!));
        foreach (var enemy in BaseGameScene.Instance!.TeamManager.GetTeam(1).Allies.ToArray()) enemy.HealthEngine.Damage(float.MaxValue, DamageType.Raw);
        _run.RunUntil(static () => Scene.IsShow<UIBattleWin>());
        var result = Scene.View<UIBattleWin>()!;
        Assert.Equal((doesOneWave, !doesOneWave), (result._team.Append(result._best).Any(static hero => hero.Figure.Animation == "Wave"), result._txtHeadline.Text.Contains("followers won", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_fight_that_is_decided_on_the_way_home_shows_nothing_in_the_village()
    {
        OpenLineup();
        Pick();
        _run.Tap("Fight");
        _run.Run(1);
        foreach (var enemy in BaseGameScene.Instance!.TeamManager.GetTeam(1).Allies.ToArray()) enemy.HealthEngine.Damage(float.MaxValue, DamageType.Raw);
        _run.RunUntil(static () => BaseGameScene.Instance is BattleGameScene { IsBattle: false }, 1);
        Assert.False(Scene.IsShow<UIBattleWin>());
        MonoScene.Instance.Load(SceneNames.Normal);
        _run.RunUntil(Arrived<NormalScene>);
        _run.Run(4);
        Assert.False(Scene.IsShow<UIBattleWin>());
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void A_power_cut_at_the_result_keeps_the_reward_and_the_way_together()
    {
        OpenLineup();
        var before = Elixir;
        Fight();
        _run.Run(0.5);
        var elixir = Elixir;
        _run.Kill();
        Open(SceneNames.Battle);
        Assert.Equal((1, elixir, 9), (Save.BattleMap.Level, Elixir, Tickets));
        Assert.True(elixir > before);
    }

    [Fact]
    public void A_lost_fight_leads_back_to_the_heroes_and_without_a_ticket_nowhere()
    {
        OpenLineup(level: 0);
        Save.BattleMap.Level = 19;
        Again();
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = 1000 });
        Fight();
        Assert.True(Scene.IsShow<UIBattleLose>());
        Assert.Equal(1, Save.BattleMap.Defeats);
        _run.Run(1);
        Save.BattleCollect.Subtract(new BattleTicketData { Type = BattleType.Campaign, Value = Tickets });
        _run.Tap("Forward");
        Assert.True(Scene.IsShow<UIBattleLose>());
        Save.BattleCollect.Increase(new BattleTicketData { Type = BattleType.Campaign, Value = 1 });
        _run.Tap("Forward");
        _run.Run(1);
        Assert.Equal((true, 19, 1), (Scene.IsShow<UIMainPreBattle>(), Save.BattleMap.Level, Tickets));
        Assert.Equal(2, Save.BattleLocation.GetAllSelect.Count);
        _run.Tap("Raise");
        Assert.True(Scene.IsShow<UIRaiseHero>());
    }

    [Fact]
    public void Who_is_far_too_weak_and_can_raise_nobody_is_led_home_from_a_defeat()
    {
        OpenLineup(level: 0);
        Save.BattleMap.Level = 19;
        Again();
        Fight();
        Assert.True(Scene.IsShow<UIBattleLose>());
        _run.Tap("Remedy");
        _run.RunUntil(Arrived<NormalScene>);
    }

    [Theory]
    [InlineData(true, new[] { Osko, Mirren, 1, 6, 8 })] // nobody stands in front
    [InlineData(true, new[] { Osko, Mirren, 1, 6 })] // a place is free
    [InlineData(false, new[] { Osko, Mirren, 1, 6, Gusta })]
    public void Whoever_lost_without_somebody_can_send_for_him(bool isMissed, int[] sent)
    {
        OpenLineup(level: 5);
        foreach (var id in (ReadOnlySpan<int>)[1, 6, 8, Gusta])
        {
            var hero = Save.HeroNormal.Dictionary[id];
            (hero.IsUnlocked, hero.IsCollected, hero.Fragment, hero.Level) = (true, true, 0, id == Gusta ? 30 : 5);
        }
        foreach (var id in sent) Assets.Get<Event<int>>("eventSelectHero").Raise(id);
        _run.Run(1);
        Assert.Equal(sent.Length, Save.BattleLocation.GetAllSelect.Count);
        // Whoever lacks nobody is sent to a hero who can rise.
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = 1000 });
        Scene.Show<UIBattleLose>();
        _run.Run(1);
        _run.Tap("Remedy");
        _run.Run(1);
        Assert.Equal(isMissed, !Scene.IsShow<UIBattleLose>());
        Assert.True(Save.BattleLocation.IsSelectHero(Gusta));
        Assert.Equal(5, Save.BattleLocation.GetAllSelect.Count);
    }

    [Theory]
    [InlineData(0, 1, false)]
    [InlineData(6, 6, true)]
    public void After_a_defeat_only_a_gain_that_shows_is_called_one(int first, int second, bool isTold)
    {
        OpenLineup(level: 60);
        Pick();
        var defeat = Scene.Show<UIBattleLose>()!;
        _run.Run(1);
        foreach (var (sent, levels) in Save.BattleLocation.GetAllSelect.Zip([first, second])) Save.HeroNormal.Dictionary[sent.HeroId].Level += levels;
        Scene.Show<UITeamBattle>()!.Hide();
        _run.Run(1);
        Assert.Equal(isTold, defeat._txtWhy.Text.StartsWith("Your strength rose"));
    }

    [Fact]
    public void The_comparison_shows_those_who_go_with_the_number_that_stands_above_the_field()
    {
        OpenLineup(level: 20);
        Pick();
        var (sent, compared) = (Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId), Scene.Show<UITeamBattle>()!);
        _run.Run(1);
        int Seen() => compared.Heroes.Count(static row => row.IdHero >= 0);
        Assert.Equal(sent.Count, Seen());
        Assert.Equal((Odds.Tell(Odds.Now).Text, Scene.View<UIMainBattleFix>()!._uiMainBattlePlayer._powerText.Text), (compared._txtVerdict.Text, compared._txtOurs.Text));
        Assets.Get<Event<int>>("eventUnselectHero").Raise(sent[0]);
        Assert.Equal(sent.Count - 1, Seen());
    }

    /// <summary>The forecast counts on skills, so nobody should learn in the fight that they wait for him.</summary>
    [Fact]
    public void Before_a_fight_one_reads_who_uses_the_skills_and_can_change_it()
    {
        OpenLineup();
        var habit = Scenes.Find<UISkillHabit>()!;
        Assert.Equal((false, "You tap the skills"), (Save.BattleMap.IsAutoActiveSkill, habit._text.Text));
        _run.Tap("SkillHabit");
        Assert.Equal((true, "Skills: auto"), (Save.BattleMap.IsAutoActiveSkill, habit._text.Text));
    }

    [Fact]
    public void Before_a_fight_a_hero_s_page_counts_whole_elixir_as_it_is_spent()
    {
        OpenLineup(level: 0);
        var hero = Assets.Get<SOHero>().Get(Osko)!;
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = hero.GetLevelUpMatsReq()[0].Value + 1.75 - Elixir });
        var page = Scene.Show<UIHeroDetailNormal>(hero)!;
        _run.Run(1);
        _run.Tap("LevelUp");
        _run.Run(1);
        Assert.Equal("1", page.Object.GetAllInChildren<UIMaterial>().Single(static good => good.Type == MaterialType.YellowStar).TxtValue.Text);
        Assert.Contains(">1</color>/", Scene.View<UIHeroInfoDetailItemNormal>()!.Object.GetInChildren<UIRequireMaterial>()!.TxtContent.Text);
    }

    [Fact]
    public void The_strongest_stands_first_among_the_cards_whoever_is_sent()
    {
        OpenLineup();
        int[] Shown() => [.. Scene.View<UIMainPreBattle>()!.Object.GetAllInChildren<UIInfoHeroCardItem>().Select(static card => card.Row!.HeroId)];
        var before = Shown();
        LocationManager.Instance!.QuickDeploy([before[^1]]);
        Assert.Equal(before, Shown());
        var gusta = Save.HeroNormal.Dictionary[Gusta];
        (gusta.IsUnlocked, gusta.IsCollected, gusta.Fragment, gusta.Level) = (true, true, 0, 90);
        Assets.Get<Event>("evtNewHero").Raise();
        _run.Run(0.5);
        Assert.Equal([Gusta, .. before], Shown());
    }

    /// <summary>Neither a tip nor Strongest lowers the number above the field, whoever is sent and whoever waits there.</summary>
    [Fact]
    public void Whoever_follows_a_tip_for_his_line_up_is_never_weaker_than_before()
    {
        OpenLineup(level: 5);
        var random = new Random(7);
        var heroes = Assets.Get<SOBattleQuickDeploy>();
        int[] all = [.. DataManager.Base.HeroBattle.Dictionary.Keys];
        var tips = 0;
        static HeroBattleFaction FolkOf(int id) => DataManager.Base.HeroBattle.Dictionary[id].Faction;
        for (var team = 0; team < 150; team++)
        {
            random.Shuffle(all);
            // Every second team is of one folk, and the last of them is weaker than many who stay at home.
            var isOneFolk = team % 2 == 0;
            List<int> sent = [.. all.Where(id => !isOneFolk || FolkOf(id) == FolkOf(all[0])).Take(5)];
            foreach (var (place, id) in all.Index())
            {
                var hero = Save.HeroNormal.Dictionary[id];
                var isKnown = sent.Contains(id) || place < 20 && !(isOneFolk && FolkOf(id) == FolkOf(all[0]));
                (hero.IsUnlocked, hero.IsCollected, hero.Fragment) = (isKnown, isKnown, 0);
                hero.Level = !isOneFolk ? random.Next(30) : sent.IndexOf(id) is >= 0 and < 4 ? random.Next(15, 30) : random.Next(8);
            }
            (Save.BattleMap.Map, Save.BattleMap.Level) = (random.Next(4), random.Next(20));
            LocationManager.Instance!.Deploy(sent);
            var (before, tip) = (Odds.Ours, BetterLineup.Find(heroes, hasLost: true));
            LocationManager.Instance.QuickDeploy();
            Assert.True(Odds.Ours >= before * 0.9999f, $"{team}: Strongest makes {before} {Odds.Ours}");
            if (tip is null) continue;
            tips++;
            LocationManager.Instance.Deploy(tip.Team);
            Assert.True(Odds.Ours >= before * 0.9999f, $"{team}: \"{tip.Why}\" makes {before} {Odds.Ours}");
        }
        Assert.InRange(tips, 50, 150);
    }

    [Fact]
    public void Whoever_is_taken_out_of_the_team_leaves_the_enemies_as_strong_as_they_were()
    {
        OpenLineup(level: 5);
        LocationManager.Instance!.QuickDeploy();
        var (ours, theirs) = (Odds.Ours, Odds.Theirs);
        foreach (var sent in LocationManager.Instance.Players.Where(static place => !place.IsEmpty).ToList())
        {
            sent.UnselectHero();
            Assert.Equal(theirs, Odds.Theirs);
            Assert.True(Odds.Ours < ours);
            ours = Odds.Ours;
        }
        Assert.Equal(0, ours);
    }

    [Fact]
    public void The_word_about_the_others_names_somebody_who_is_there()
    {
        OpenLineup(level: 5);
        LocationManager.Instance!.Deploy([Gusta]);
        foreach (var level in DataManager.Base.BattleMap.Dictionary.Values.SelectMany(static land => land.List))
        {
            (Save.BattleMap.Map, Save.BattleMap.Level) = (level.MapId, level.Level);
            Assert.Contains(level.ListCompetitor, enemy => LineupAdvice.HowTheyFight.StartsWith(Localisation.Get($"Enemy_Name/{enemy.EnemyId}"), StringComparison.Ordinal));
        }
    }

    [Theory]
    [InlineData(0, false), InlineData(1, true)]
    public void Without_a_ticket_the_road_stays_closed(int tickets, bool isOpen)
    {
        Open(SceneNames.Normal);
        Save.BattleCollect.Ticket[BattleType.Campaign].Value = tickets;
        Scene.Show<UIGameMode>();
        _run.Run(1);
        _run.Tap("Menu/CAMPAIGN");
        _run.Run(1);
        Assert.Equal((isOpen, tickets), (Scene.IsShow<UISelectMap>(), Tickets));
    }

    /// <summary>One tip must not take back what the other asked for.</summary>
    [Fact]
    public void Whoever_follows_each_tip_for_his_line_up_has_soon_heard_them_all()
    {
        OpenLineup(level: 5);
        var random = new Random(4);
        foreach (var id in Enumerable.Range(0, 20))
        {
            var hero = Save.HeroNormal.Dictionary[id];
            (hero.IsUnlocked, hero.IsCollected, hero.Fragment, hero.Level) = (true, true, 0, random.Next(12, 20));
        }
        var heroes = Assets.Get<SOBattleQuickDeploy>();
        for (var level = 0; level < 80; level++)
        {
            (Save.BattleMap.Map, Save.BattleMap.Level) = (level / 20, level % 20);
            LocationManager.Instance!.Deploy([12, 4, 6, 8, 1]);
            var tips = 0;
            for (; BetterLineup.Find(heroes, hasLost: true) is { } better; tips++)
            {
                Assert.True(tips < 1, $"{level}: {better.Why}");
                LocationManager.Instance.Deploy(better.Team);
            }
        }
    }

    [Fact]
    public void A_defeat_says_how_many_levels_were_missing_and_before_the_next_try_the_same_hero_is_to_be_raised()
    {
        OpenLineup(level: 8);
        Save.BattleMap.Level = 7;
        Again();
        Pick();
        var missing = Odds.LevelsMissing;
        Assert.True(missing > 1);
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = 40 });
        Scene.Show<UIBattleLose>();
        _run.Run(1);
        var defeat = Scene.View<UIBattleLose>()!;
        Assert.StartsWith($"{missing} ", defeat._txtWhy.Text);
        var hero = defeat._txtTake.Text.Split(' ')[^1];
        _run.Tap("Forward");
        _run.Run(1);
        Assert.Contains(hero, string.Concat(Scenes.FindObject("Offer")!.GetAllInChildren<Label>().Select(static label => label.Text)));
        foreach (var sent in Save.BattleLocation.GetAllSelect) Save.HeroNormal.Dictionary[sent.HeroId].Level += missing;
        Assert.Equal(0, Odds.LevelsMissing);
    }

    [Fact]
    public void After_a_defeat_one_tap_raises_a_hero_as_far_as_it_says_and_the_next_fight_waits()
    {
        OpenLineup(level: 8);
        (Save.BattleMap.Level, Save.BattleMap.IsAutoBattle) = (7, true);
        Again();
        Pick();
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = 400 });
        Scene.Show<UIBattleLose>();
        _run.Run(1);
        var defeat = Scene.View<UIBattleLose>()!;
        var promised = defeat._txtLevelThen.Text;
        var before = Save.HeroNormal.Dictionary.ToDictionary(static hero => hero.Key, static hero => hero.Value.Level);
        Assert.StartsWith("Raise", defeat._txtTake.Text);
        _run.Tap("Remedy");
        var raised = Assert.Single(Save.HeroNormal.Dictionary, hero => hero.Value.Level != before[hero.Key]).Value;
        Assert.Equal((promised, true, false), ($"{raised.Level + 1}", Scene.IsShow<UIBattleLose>(), Scene.IsShow<UIBattle>()));
    }

    /// <summary>Those who were sent have reached what their stars allow; somebody at home has fragments for more.</summary>
    [Fact]
    public void After_a_defeat_somebody_from_home_is_raised_who_can_become_stronger_than_the_weakest()
    {
        OpenLineup(level: 9);
        foreach (var id in (ReadOnlySpan<int>)[1, 6, Gusta, Hob])
        {
            var hero = Save.HeroNormal.Dictionary[id];
            (hero.IsUnlocked, hero.IsCollected, hero.Star, hero.Fragment, hero.Level) = (true, true, id == Hob ? 1 : 0, id == Hob ? 60 : 0, id == Hob ? 0 : 9);
        }
        Save.HeroNormal.Dictionary[Mirren].Star = 0;
        foreach (var id in (ReadOnlySpan<int>)[Gusta, Osko, 1, 6, Mirren]) Assets.Get<Event<int>>("eventSelectHero").Raise(id);
        _run.Run(1);
        foreach (var type in (ReadOnlySpan<MaterialType>)[MaterialType.YellowStar, MaterialType.RedStar]) Save.MaterialInventory.Increase(new MaterialData { Type = type, Value = 2000 });
        Scene.Show<UIBattleLose>();
        _run.Run(1);
        _run.Tap("Remedy");
        Assert.Equal(Localisation.Get($"Hero_Name/{Hob}"), Scene.View<UIRaiseHero>()!._txtName.Text);
    }

    /// <summary>Not before his third star does he bring more than one of those who fought, with their followers. They cost 10, 15 and 20 pieces, and 5, 10 and 15 star elixir.</summary>
    [Theory]
    [InlineData(45, 30, 3)]
    [InlineData(44, 30, 2)]
    [InlineData(45, 29, 2)]
    [InlineData(24, 30, 1)]
    [InlineData(9, 30, 0)]
    public void Pieces_for_several_stars_count_together(int pieces, int starElixir, int stars)
    {
        OpenLineup(level: 19);
        foreach (var id in (ReadOnlySpan<int>)[Osko, Mirren, 1, 6, Gusta, Hob])
        {
            var hero = Save.HeroNormal.Dictionary[id];
            (hero.IsUnlocked, hero.IsCollected, hero.Star, hero.Fragment, hero.Level) = (true, true, id == Hob ? 0 : 1, id == Hob ? pieces : 0, id == Hob ? 0 : 19);
        }
        foreach (var id in (ReadOnlySpan<int>)[Gusta, Osko, 1, 6, Mirren]) Assets.Get<Event<int>>("eventSelectHero").Raise(id);
        _run.Run(1);
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = 9000 });
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.RedStar, Value = starElixir - Save.MaterialInventory.GetMaterial(MaterialType.RedStar).Value });
        var hob = Assets.Get<SOHero>().Get(Hob)!;
        Assert.Equal(stars, hob.CountStarsWithinReach());
        var heroes = Assets.Get<SOBattleQuickDeploy>();
        Assert.Null(heroes.FindRiser()); // Those who were sent win without him.
        Save.BattleMap.Defeats = 1;
        Assert.Equal(stars > 2, heroes.FindRiser()?.Hero == hob);
        var (power, _, _) = heroes.GetPowerWithinReach(hob);
        (hob.HeroSave!.Star, hob.HeroSave.Level) = (stars, stars * 10 + 9);
        Assert.Equal(heroes.GetPower([Hob]), power, 1f);
    }

    /// <summary>Somebody from home would help a little. That isn't worth his elixir after one defeat, but after three there is nothing better.</summary>
    [Fact]
    public void Who_loses_again_and_again_is_told_of_help_that_he_was_spared_before()
    {
        OpenLineup(level: 9);
        foreach (var id in (ReadOnlySpan<int>)[1, 6, Gusta, Hob])
        {
            var hero = Save.HeroNormal.Dictionary[id];
            (hero.IsUnlocked, hero.IsCollected, hero.Star, hero.Fragment, hero.Level) = (true, true, id == Hob ? 2 : 0, 0, id == Hob ? 0 : 9);
        }
        Save.HeroNormal.Dictionary[Mirren].Star = 0;
        foreach (var id in (ReadOnlySpan<int>)[Gusta, Osko, 1, 6, Mirren]) Assets.Get<Event<int>>("eventSelectHero").Raise(id);
        _run.Run(1);
        var heroes = Assets.Get<SOBattleQuickDeploy>();
        for (var i = 0; heroes.FindRiser() is null && i < 200; i++)
        {
            Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = 10 });
            Save.BattleMap.Defeats = 3;
            var help = heroes.FindRiser();
            Save.BattleMap.Defeats = 1;
            if (help is null || heroes.FindRiser() is not null) continue;
            Assert.Equal(Hob, help.Hero.HeroEntity!.Id);
            return;
        }
        Assert.Fail("A little help is never told of.");
    }

    /// <summary>It is at home, but who needs it before a fight needn't go there.</summary>
    [Fact]
    public void Elixir_in_the_jar_is_taken_out_and_told_of_when_it_raises_somebody_before_a_fight()
    {
        OpenLineup(level: 1);
        foreach (var id in (ReadOnlySpan<int>)[Osko, Mirren]) Assets.Get<Event<int>>("eventSelectHero").Raise(id);
        Save.Tutorial.Complete.Add(Lesson.LampSweats);
        Assets.Get<Variable<double>>("idleSpeed").Value = 1;
        Save.IdleElixir.CacheProduct(600, 500);
        Save.BattleMap.Defeats = 1;
        _run.Run(1);
        var help = LineupHelp.Search(Assets.Get<SOBattleQuickDeploy>(), isSettled: true).Last()!;
        Assert.Equal("Jar", help.Name);
        help.Take(Assets.Get<SOWardrobe>());
        Assert.True(Scene.IsShow<UIRaiseHero>());
        Assert.True(Elixir >= 500);
        Assert.Empty(_run.Errors);
    }

    /// <summary>A week's elixir lay there until the team had lost.</summary>
    [Fact]
    public void Elixir_that_nobody_of_the_team_can_use_is_for_who_would_join_it_before_any_defeat()
    {
        const int hedda = 4, fenn = 8;
        OpenLineup();
        foreach (var id in (ReadOnlySpan<int>)[Osko, Mirren, 1, fenn, Gusta, hedda])
        {
            var hero = Save.HeroNormal.Dictionary[id];
            (hero.IsUnlocked, hero.IsCollected, hero.Fragment, hero.Star, hero.Level) = (true, true, 0, id == hedda ? 4 : 2, id == hedda ? 0 : 29);
        }
        foreach (var id in (ReadOnlySpan<int>)[Gusta, Osko, 1, fenn, Mirren]) Assets.Get<Event<int>>("eventSelectHero").Raise(id);
        _run.Run(1);
        Assert.False(Odds.AreBad(Odds.Now));
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = 50000 });
        Scene.Show<UIHeroCollectionNormal>();
        _run.Run(1);
        Assert.Contains(Scenes.FindAll<UIHeroSigns>(), static signs => signs._toRise?.HeroEntity!.Id == hedda);
    }

    /// <summary>Nobody who was sent can rise any more but the strongest, who has one level left. She outgrows them, but not for what is there at first.</summary>
    [Fact]
    public void After_a_defeat_elixir_goes_to_somebody_from_home_only_when_it_makes_the_team_stronger()
    {
        const int hedda = 4, fenn = 8;
        OpenLineup();
        foreach (var id in (ReadOnlySpan<int>)[Osko, Mirren, 1, fenn, Gusta, hedda])
        {
            var hero = Save.HeroNormal.Dictionary[id];
            (hero.IsUnlocked, hero.IsCollected, hero.Fragment, hero.Star, hero.Level) = (true, true, 0, id is Osko or hedda ? 4 : 2, id == Osko ? 48 : id == hedda ? 0 : 29);
        }
        foreach (var id in (ReadOnlySpan<int>)[Gusta, Osko, 1, fenn, Mirren]) Assets.Get<Event<int>>("eventSelectHero").Raise(id);
        _run.Run(1);
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = 300 });
        Save.IdleElixir.SetMaximum(2);
        Save.BattleMap.Defeats = 3;
        var heroes = Assets.Get<SOBattleQuickDeploy>();
        Assert.NotEqual(hedda, heroes.FindNext([Gusta, Osko, 1, fenn, Mirren], isBehind: true)?.Hero.HeroEntity!.Id);
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = 3000 });
        Scene.Show<UIBattleLose>();
        _run.Run(1);
        var defeat = Scene.View<UIBattleLose>()!;
        Assert.Equal(Localisation.Get("Battle/Raise", Localisation.Get($"Hero_Name/{hedda}")), defeat._txtTake.Text);
        var before = Odds.Ours;
        _run.Tap("Remedy");
        _run.Run(1);
        // Now that she is stronger, she is sent.
        _run.Tap("Remedy");
        _run.Run(1);
        Assert.True(Save.BattleLocation.IsSelectHero(hedda));
        Assert.True(Odds.Ours > before);
    }

    /// <summary>Nobody at home is better, nothing can be paid: first the bag helps, then the jar in a while, and whoever needs a star is told how many pieces are missing.</summary>
    [Fact]
    public void After_a_defeat_unused_gear_is_put_on_and_then_it_says_what_will_help_and_when()
    {
        OpenLineup(level: 8);
        Pick();
        foreach (var sent in Save.BattleLocation.GetAllSelect) Save.HeroNormal.Dictionary[sent.HeroId].Star = 1;
        var kind = DataManager.Base.Gear.Gear.Values.First(static piece => piece.Role == DataManager.Base.HeroBattle.Dictionary[Osko].Role);
        Save.Gear.CollectGear(new GearData { Id = kind.GearId, Value = 1 });
        Save.IdleElixir.SetMaximum(0.5);
        Scene.Show<UIBattleLose>();
        _run.Run(1);
        var defeat = Scene.View<UIBattleLose>()!;
        Assert.Contains("gear", defeat._txtWhy.Text);
        _run.Tap("Remedy");
        _run.Run(1);
        Assert.Contains(Save.BattleLocation.GetAllSelect, sent => SOWardrobe.On(Assets.Get<SOHero>().Get(sent.HeroId)!, kind.Slot)?.Id == kind.GearId);

        Scene.Hide<UIBattleLose>();
        Scene.Show<UIBattleLose>();
        _run.Run(1);
        Assert.Matches(@"\w+ can level up in \d+m", defeat._txtWhy.Text);

        foreach (var sent in Save.BattleLocation.GetAllSelect)
        {
            var hero = Save.HeroNormal.Dictionary[sent.HeroId];
            (hero.Level, hero.Fragment) = (hero.LevelCapacity(0) - 1, 3);
        }
        Scene.Hide<UIBattleLose>();
        Scene.Show<UIBattleLose>();
        _run.Run(1);
        Assert.Matches(@"needs a star for new levels: \d+ more pieces", defeat._txtWhy.Text);
        // Levels are out of reach before that.
        Assert.DoesNotContain("more levels", defeat._txtWhy.Text);
    }

    [Fact]
    public void A_team_has_the_same_strength_before_every_fight()
    {
        OpenLineup();
        Pick();
        string Ours() => Scene.View<UIMainBattleFix>()!._uiMainBattlePlayer._powerText.Text;
        string Theirs() => Scene.View<UIMainBattleFix>()!._uiMainBattleEnemy._powerText.Text;
        _run.Run(2);
        var (ours, theirs) = (Ours(), Theirs());
        Save.BattleMap.Level += 5;
        Again();
        Pick();
        _run.Run(2);
        Assert.Equal(ours, Ours());
        Assert.NotEqual(theirs, Theirs());
    }

    [Fact]
    public void Unused_gear_is_offered_before_the_fight_and_a_tap_makes_the_team_stronger()
    {
        OpenLineup(level: 8);
        foreach (var id in (ReadOnlySpan<int>)[Osko, Mirren]) Save.HeroNormal.Dictionary[id].Star = 1;
        Save.Gear.CollectGear(new GearData { Id = DataManager.Base.Gear.Gear.Values.First(static piece => piece.Role == DataManager.Base.HeroBattle.Dictionary[Osko].Role && piece.Slot == GearSlot.Weapon).GearId, Value = 1 });
        Pick();
        var ours = Scene.View<UIMainBattleFix>()!._uiMainBattlePlayer;
        static float Blows() => LocationManager.Instance!.Players.Sum(static place => place.PlayerAgent?.StatEngine.GetValue(Stat.Damage) ?? 0);
        _run.Run(1);
        var (shown, blows) = (ours._powerText.Text, Blows());
        _run.Tap("Dress");
        _run.Run(2);
        Assert.NotEqual(shown, ours._powerText.Text);
        Assert.True(Blows() > blows);
        Assert.Null(LineupGear.FindBare());
    }

    [Theory]
    [InlineData(0, false), InlineData(10000, true)]
    public void A_defeat_has_a_way_to_the_jar_when_a_level_waits_in_it(double elixir, bool isOffered)
    {
        OpenLineup(level: 8);
        Pick();
        Save.IdleElixir.SetMaximum(0.5);
        Save.IdleElixir.CacheProduct(60, elixir);
        var defeat = Scene.Show<UIBattleLose>()!;
        Assert.Equal((isOffered, isOffered), (defeat._btnJar.Active, defeat._txtWhy.Text.Contains("jar")));
    }

    /// <summary>There are no more levels that they could need or wait for.</summary>
    [Fact]
    public void After_a_defeat_nobody_is_asked_for_levels_that_do_not_exist()
    {
        OpenLineup();
        foreach (var id in (ReadOnlySpan<int>)[Osko, Mirren])
        {
            var hero = Save.HeroNormal.Dictionary[id];
            hero.Star = hero.MaxStar;
            hero.Level = hero.LevelCapacity(0) - 1;
        }
        (Save.BattleMap.Map, Save.BattleMap.Level) = (7, 19);
        Again();
        Pick();
        Scene.Show<UIBattleLose>();
        _run.Run(1);
        var defeat = Scene.View<UIBattleLose>()!;
        Assert.DoesNotContain("level", defeat._txtWhy.Text);
        _run.Tap("Remedy");
        Assert.True(Scene.IsShow<UIMainPreBattle>());
    }

    /// <summary>Nobody has to lose first, or to go home for it.</summary>
    [Fact]
    public void Before_a_hard_fight_one_tap_empties_the_jar_for_whom_it_helps_most()
    {
        const double waiting = 2000;
        OpenLineup(level: 0);
        Save.BattleMap.Level = 19;
        Save.Tutorial.Complete.Add(Lesson.LampSweats);
        Assets.Get<Variable<double>>("idleSpeed").Value = 5;
        Save.IdleElixir.CacheProduct(3600, waiting);
        Again();
        Pick();
        var before = Elixir;
        _run.Tap("Jar");
        _run.Run(1);
        Assert.True(Scene.View<UIRaiseHero>() is { IsShow: true });
        Assert.Equal(0, Save.IdleElixir.CachedProduction);
        Assert.True(Elixir >= before + waiting);
    }

    /// <summary>The other one needs a star, for which nothing is there.</summary>
    [Fact]
    public void Against_stronger_enemies_a_level_that_can_be_paid_is_offered_and_then_nothing()
    {
        OpenLineup();
        Save.BattleMap.Level = 19;
        var (riser, starless) = (Assets.Get<SOHero>().Get(Osko)!, Assets.Get<SOHero>().Get(Mirren)!);
        (riser.HeroSave!.Level, starless.HeroSave!.Level) = (riser.HeroSave.LevelCapacity(0) - 2, starless.HeroSave.LevelCapacity(0) - 1);
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = riser.GetLevelUpMatsReq()[0].Value - Elixir });
        Again();
        Pick();
        Assert.True(Odds.AreBad(Odds.Now));
        _run.Tap("Raise");
        _run.Run(1);
        _run.Tap("RaiseNow");
        _run.Run(2);
        Assert.True(riser.HeroSave.IsReachedLevelCapacity);
        var advice = Scenes.Find<LineupAdvice>()!;
        Assert.Equal((false, "You can still try."), (advice._smallOffer.Object.IsActive, advice._text.Text));
    }

    [Fact]
    public void Before_a_fight_a_hero_is_raised_in_two_taps_as_far_as_it_says()
    {
        OpenLineup(level: 0);
        Save.BattleMap.Level = 19;
        Again();
        Pick();
        // Only who has what he needs can be raised from here.
        Assert.DoesNotContain(Scenes.FindAll<Button>(), static button => button.Name == "Raise");
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = 1000 });
        Again();
        _run.Tap("Raise");
        _run.Run(1);
        var (levels, strength) = (Save.HeroNormal.Dictionary.Values.Sum(static hero => hero.Level), Odds.Ours);
        var promised = Scene.View<UIRaiseHero>()!._txtButton.Text.Split(' ')[^1];
        _run.Tap("RaiseNow");
        _run.Run(1);
        Assert.False(Scene.IsShow<UIRaiseHero>());
        Assert.True(Save.HeroNormal.Dictionary.Values.Sum(static hero => hero.Level) > levels && Odds.Ours > strength);
        Assert.Contains(Save.HeroNormal.Dictionary.Values, hero => $"{hero.Level + 1}" == promised);
        // Their cards have heard of it.
        Assert.All(Scenes.FindAll<UIInfoHeroCardItem>(), static card => Assert.EndsWith($" {Save.HeroNormal.Dictionary[card.Row!.HeroId].Level + 1}", card._levelTxt.Text));
    }

    [Fact]
    public void The_button_above_a_hero_leads_to_his_page()
    {
        OpenLineup();
        Pick();
        _run.Tap("Upgrade");
        _run.Run(0.5);
        Assert.True(Scene.IsShow<UIHeroDetailNormal>());
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void Back_leads_from_the_line_up_to_the_choice_of_fights()
    {
        OpenLineup();
        _run.Press(Key.Back);
        _run.RunUntil(static () => Scene is NormalScene && Scene.IsShow<UIGameMode>(), 20);
        Assert.False(Scene.IsShow<UIConfirm>());
        // A cross that is seen can be tapped.
        _run.RunUntil(static () => Scene.View<UIGameMode>()!.Content.Get<CanvasGroup>()!.Alpha > 0, 1);
        _run.Tap("Close");
        _run.Run(1);
        Assert.False(Scene.IsShow<UIGameMode>());
    }

    [Fact]
    public void Who_asks_for_the_strongest_again_hears_that_they_stand_there()
    {
        OpenLineup();
        Pick();
        Assert.DoesNotContain(Scenes.FindAll<UIToastItem>(), Says);
        Pick();
        Assert.Contains(Scenes.FindAll<UIToastItem>(), Says);

        static bool Says(UIToastItem toast) => toast.txtContent.Text == "This is your strongest team.";
    }

    /// <summary>They do so by themselves, and sooner for whoever taps.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void Chests_open_when_the_victory_has_been_seen(bool isHasty)
    {
        OpenLineup(level: 60);
        Save.BattleMap.Level = 19;
        Again();
        Fight();
        Assert.Equal((true, false, false), (Scene.IsShow<UIBattleWin>(), Scene.IsShow<UIOpenChest>(), Scene.IsShow<UIOpenGearBox>()));
        _run.Run(1.5);
        if (isHasty) _run.Tap("Forward");
        _run.Run(isHasty ? 1 : UIBattleWin.ReadInPassing);
        Assert.Equal((true, true), (Scene.IsShow<UIBattleWin>(), Scene.IsShow<UIOpenChest>()));
    }

    [Fact]
    public void After_a_boss_the_line_up_stands_in_the_next_land()
    {
        OpenLineup(level: 60);
        Save.BattleMap.Level = 19;
        Again();
        Fight();
        // What the victory brought is looked at first.
        for (var seen = 0; seen < 30 && !Scene.IsShow<UIMainPreBattle>(); seen++)
        {
            _run.Run(1);
            if (Scene.GetEngine<FinalViewEngine>()?.Final is { } above and not UIBattleWin)
            {
                above.ForceHide();
                above.Hide();
            }
            else _run.Tap("Forward");
        }
        Assert.Equal((SceneNames.Battle, 1, 1), (Scenes.Active.Name, Save.BattleMap.Map, Scenes.Find<LandAround>()!.Number));
    }

    [Fact]
    public void A_folk_brings_each_hero_as_many_followers_as_its_list_says()
    {
        OpenLineup(level: 59);
        foreach (var id in (ReadOnlySpan<int>)[1, 6, Gusta])
        {
            var hero = Save.HeroNormal.Dictionary[id];
            (hero.IsUnlocked, hero.IsCollected, hero.Fragment, hero.Level) = (true, true, 0, 59);
        }
        foreach (var id in (ReadOnlySpan<int>)[Osko, Mirren, 1, 6, Gusta]) Assets.Get<Event<int>>("eventSelectHero").Raise(id);
        _run.Run(1);
        Scenes.Find<UIMainBattleFactionBuffPlayer>()!.ShowFactionBuff();
        var earned = DataManager.Base.FactionBuff.GetFactionBuff([Osko, Mirren, 1, 6, Gusta], true);
        var said = Scene.View<UIFactionBuff>()!._listItemsBuff.Single(item => item._factionBuffEntity == earned)._txtTroops.Text;
        Assert.All(LocationManager.Instance!.Players, place => Assert.Equal($"+{place.TroopAgents.Count - BattleStatUtils.GetHeroTroopNumber(place.LocationItemSave.HeroId)} followers each", said));
    }

    [Fact]
    public void What_the_enemies_gain_by_their_folk_is_read_before_the_fight()
    {
        static string Said() => Scenes.Find<UIMainBattleFactionBuffEnemy>()!._bonus.Text;
        Open(SceneNames.Battle);
        Assert.Equal("", Said());
        Save.BattleMap.Level = 5;
        Again();
        Assert.Equal("Same folk: +5%", Said());
    }

    /// <summary>What is open there needn't be waited for any longer.</summary>
    [Fact]
    public void Fights_go_faster_from_the_fight_on_that_the_locked_button_names()
    {
        OpenLineup();
        Scene.Show<UIBattleSpeedUpRequire>(UIBattleSpeedUpRequire.Level);
        (Save.BattleMap.Map, Save.BattleMap.Level) = DataManager.Live.Config.Battle_RequireSpeedUp;
        Assert.True(Assets.Get<SOBattleSettingSpeedUp>().IsUnlock());
        Assert.Equal($"Opens in battle {Save.BattleMap.Map + 1}-{Save.BattleMap.Level + 1}", Scene.View<UIBattleSpeedUpRequire>()!._textRequire0.Text);
    }

    [Fact]
    public void Skills_wait_come_ready_and_are_cast_by_a_tap_or_by_themselves()
    {
        OpenLineup(level: 0);
        Save.BattleMap.Level = 19;
        Again();
        Pick();
        var casts = new List<int>();
        Assets.Get<Event<int>>("evtActiveSkill").AddListener(casts.Add);
        _run.Tap("Fight");
        _run.Run(0.5);
        // They outlast the wait.
        Assets.Get<Event>("eventInvinsibaleHero").Raise();
        var card = Scene.View<UIBattle>()!.Content.GetAllInChildren<UIBattleCardItem>()[0];
        card.ActiveSkill();
        Assert.Empty(casts);
        _run.RunUntil(() => card._ready.Active, 20);
        card.ActiveSkill();
        card.ActiveSkill();
        Assert.Equal([card.HeroId], casts);

        _run.RunUntil(static () => Scenes.Find<HitText>() != null, 20);
        _run.Press(Key.Back);
        Assert.True(Scenes.Find<HitText>()!.Object.GetInChildren<Canvas>()!.Order < Scene.Object.Get<Canvas>()!.Order, "A hit is written on the window");
        Assert.Equal((true, 0f), (Scene.IsShow<UIBattlePause>(), Time.Scale));
        _run.Press(Key.Back);
        _run.Run(0.5);
        Assert.Equal((false, Save.BattleMap.Speed), (Scene.IsShow<UIBattlePause>(), Time.Scale));

        _run.Press(Key.Back);
        _run.Run(0.5);
        _run.Tap("Leave");
        _run.Run(0.5);
        _run.Tap("Yes");
        _run.RunUntil(static () => !Scene.IsShow<UIBattlePause>() && !Scene.IsShow<UIBattle>(), 20);
    }

    /// <summary>Whoever taps in haste meets him sooner, and isn't led past him.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void Whoever_joins_for_a_victory_comes_in_before_the_player_goes_on(bool isHasty)
    {
        OpenLineup(level: 30);
        (Save.HeroNormal.Dictionary[Gusta].IsUnlocked, Save.HeroNormal.HeroFragmentGuaranteeCounter[Rarity.Common]) = (true, 99);
        Fight();
        _run.Run(1);
        Assert.Equal((true, false), (Scene.IsShow<UIBattleWin>(), Scene.IsShow<UINewHero>()));
        Assert.Equal((Gusta, "Meet Gusta"), (Scene.View<UIBattleWin>()!._best.Id, Scene.View<UIBattleWin>()!._btnForward.GetInChildren<Label>(true)!.Text));
        if (isHasty) _run.Tap("Forward");
        _run.Run(isHasty ? 0.1 : UIBattleWin.ReadInPassing);
        Assert.Equal((true, true), (Scene.IsShow<UIBattleWin>(), Scene.IsShow<UINewHero>()));
        _run.Run(2);
        Scene.Hide<UINewHero>();
        _run.Run(2);
        _run.Tap("Forward");
        _run.Run(1);
        Assert.Equal((false, true, false), (Scene.IsShow<UIBattleWin>(), Scene.IsShow<UIMainPreBattle>(), Scene.IsShow<UINewHero>()));
    }

    [Fact]
    public void Whoever_joins_together_with_a_box_arrives_where_he_was_won()
    {
        const int fifth = 4, hob = 44;
        OpenLineup(level: 30);
        Save.BattleMap.Level = fifth;
        Again();
        Fight();
        Assert.Contains(hob, Save.HeroNormal.Unseen);
        for (var i = 0; i < 20 && !Scene.IsShow<UINewHero>(); i++)
        {
            _run.Run(1.5);
            if (!Scene.IsShow<UINewHero>()) _run.Press(Key.Back);
        }
        Assert.Equal((true, true), (Scene.IsShow<UINewHero>(), Scene.IsShow<UIBattleWin>()));
        Assert.DoesNotContain(hob, Save.HeroNormal.Unseen);
    }

    /// <summary>Whoever joined is looked at, then the next fight begins by itself.</summary>
    void WinAndGoOn()
    {
        Again();
        Fight();
        while (Scene.IsShow<UINewHero>())
        {
            _run.Run(2);
            Scene.Hide<UINewHero>();
        }
        _run.RunUntil(static () => !Scene.IsShow<UIBattleWin>(), 20);
    }

    [Fact]
    public void One_victory_follows_the_other_until_the_tickets_are_spent()
    {
        OpenLineup(level: 45);
        (Save.BattleMap.Level, Save.BattleMap.IsAutoBattle) = (6, true);
        Save.BattleCollect.Ticket[BattleType.Campaign].Value = 2;
        WinAndGoOn();
        _run.Press(Key.Back);
        _run.Run(1.5);
        Assert.Equal((true, 0), (Scene.IsShow<UIBattle>(), Scene.CountPopup));
        _run.RunUntil(static () => Scene.IsShow<UIBattleWin>(), 200);
        _run.Run(8);
        Assert.Equal((8, 0, true, true), (Save.BattleMap.Level, Tickets, Scene.IsShow<UIBattleWin>(), Save.BattleMap.IsAutoBattle));
    }

    /// <summary>Whatever comes next, and whatever he has used in the fight.</summary>
    [Fact]
    public void Only_who_goes_on_himself_ends_the_series()
    {
        OpenLineup(level: 95);
        (Save.BattleMap.Level, Save.BattleMap.IsAutoBattle) = (18, true);
        Again();
        Pick();
        _run.Tap("Fight");
        _run.RunUntil(static () => Scene.IsShow<UIBattle>());
        var isAuto = Save.BattleMap.IsAutoActiveSkill;
        _run.Tap("Auto");
        Assert.Equal((!isAuto, true), (Save.BattleMap.IsAutoActiveSkill, Save.BattleMap.IsAutoBattle));
        _run.RunUntil(static () => Scene.IsShow<UIBattleWin>(), 200);
        Seen();
        _run.RunUntil(static () => Scene.IsShow<UIBattle>(), 30);
        Assert.Equal(EnemyType.Boss, DataManager.Base.BattleMap.Level.EnemyType);
        _run.RunUntil(static () => Scene.IsShow<UIBattleWin>(), 200);
        Seen();
        _run.Tap("Forward");
        _run.Run(1);
        Assert.Equal((false, true), (Save.BattleMap.IsAutoBattle, Scene.IsShow<UIMainPreBattle>()));

        void Seen()
        {
            for (var i = 0; i < 20 && !Scene.View<UIBattleWin>()!._btnHome.IsActive; i++)
            {
                _run.Run(1);
                if (Scene.GetEngine<FinalViewEngine>()?.Final is not { } above || above is UIBattleWin) continue;
                above.ForceHide();
                above.Hide();
            }
        }
    }

    /// <summary>Also in a row of fights, which waits for that.</summary>
    [Fact]
    public void Whoever_has_found_a_friend_s_last_piece_is_led_to_him()
    {
        // The fourth fight pays with pieces of her.
        const int dusk = 100, fourth = 3;
        OpenLineup(level: 45);
        (Save.BattleMap.Level, Save.BattleMap.IsAutoBattle) = (fourth, true);
        var friend = Save.HeroNormal.Dictionary[dusk];
        (friend.IsUnlocked, friend.Fragment) = (true, friend.Entity.Craft - 1);
        Again();
        Fight();
        _run.Run(30);
        while (Scene.IsShow<UINewHero>())
        {
            Scene.Hide<UINewHero>();
            _run.Run(1);
        }
        _run.Run(20);
        Assert.Equal("Wake up Granny Dusk", Scene.View<UIBattleWin>()!._btnForward.GetInChildren<Label>(true)!.Text);
        _run.Tap("Forward");
        _run.Run(1);
        _run.Tap("Wake Up");
        _run.Run(2);
        Assert.True(friend.IsCollected);
        Scene.Hide<UINewHero>();
        _run.Run(1);
        Scene.Hide<UIHeroDetailNormal>();
        _run.RunUntil(static () => !Scene.IsShow<UIBattleWin>(), 20);
        Assert.Empty(_run.Errors);
    }

    /// <summary>With fifteen heroes, of whom one sees five in a wide window.</summary>
    [Fact]
    public void Whoever_is_sent_home_makes_room_for_others_who_are_in_sight()
    {
        OpenLineup(level: 9);
        foreach (var id in Enumerable.Range(0, 15))
        {
            var hero = Save.HeroNormal.Dictionary[id];
            (hero.IsUnlocked, hero.IsCollected, hero.Fragment, hero.Level) = (true, true, 0, 19 - id);
        }
        Screen.Window = new PlayArea(1280, 800).Window;
        Again();
        Pick();
        var cards = Scenes.Find<UIInfoHeroCard>()!;
        var sent = Save.BattleLocation.GetAllSelect[0].HeroId;
        Assert.Equal("Battle/TapToGoHome", cards._txtHow.Key);
        cards.Object.GetAllInChildren<UIMainPreSelectHeroItem>().First(card => card.Row?.HeroId == sent).OnClickItem();
        _run.Run(1);
        Assert.Equal("Battle/TapToSend", cards._txtHow.Key);
        Assert.Contains(cards.Object.GetAllInChildren<UIMainPreSelectHeroItem>(), card => card.Row!.HeroId != sent && !card.IsSelectedHero() && LessonRoom.Seen(card.Object).Overlaps(LessonRoom.Seen(cards._scrollRect.Object)));
    }

    [Fact]
    public void Whoever_opens_another_window_on_his_way_to_a_fight_gets_there()
    {
        Open(SceneNames.Normal);
        App.IsOnline = true;
        Scene.Show<UIGameMode>();
        _run.Run(1);
        MonoScene.Instance.Leave(SceneNames.Battle);
        _run.Run(0.2);
        Scene.Show<UISelectMap>();
        _run.RunUntil(static () => Scenes.Active.Name == SceneNames.Battle);
    }

    [Fact]
    public void Whoever_uses_no_skill_is_shown_how_once()
    {
        OpenLineup(level: 14);
        Save.BattleMap.Level = 8;
        Again();
        Screen.Window = new PlayArea(1280, 800).Window;
        Pick();
        _run.Tap("Fight");
        _run.RunUntil(static () => Manager.UI!.IsSaid("Do_Skill"), 60);
        _run.Run(5);
        Assert.False(Manager.UI!.IsSaid("Do_Skill"));
    }

    [Fact]
    public void Whoever_leaves_between_two_fights_finds_his_village()
    {
        OpenLineup(level: 30);
        (Save.BattleMap.Level, Save.BattleMap.IsAutoBattle) = (6, true);
        WinAndGoOn();
        Scenes.Load(SceneNames.Normal);
        _run.Run(3);
        Assert.Equal((false, 0), (Scene.IsShow<UIMainPreBattle>(), Scene.CountPopup));
        Assert.Empty(_run.Errors);
    }

    [Theory]
    [InlineData(8, 0)]
    [InlineData(99, 3)]
    public void After_the_last_land_nothing_is_promised(int map, int level)
    {
        OpenLineup();
        (Save.BattleMap.Map, Save.BattleMap.Level) = (map, level);
        Again();
        Pick();
        _run.Tap("Fight");
        _run.Run(1);
        Assert.Equal((10, false), (Tickets, Scene.IsShow<UIBattle>()));
        Scene.Show<UISelectMap>();
        Assert.Null(Scene.View<UISelectMap>()!._collect.Current);
        Assert.Empty(_run.Errors);
    }

    /// <summary>On the way to what a hero lacks the shop clears the screen; without the defeat below it nothing would lead out of the fight.</summary>
    [Fact]
    public void Whoever_shops_after_a_defeat_comes_back_to_it()
    {
        OpenLineup();
        Scene.Show<UIBattleLose>();
        Scene.Show<UIHeroCollectionNormal>();
        _run.Run(1);
        Scene.GetEngine<HideViewEngine>()!.HideUntil<UIMarket>();
        _run.Run(1);
        Assert.False(Scene.IsShow<UIHeroCollectionNormal>());
        Assert.True(Scene.IsShow<UIBattleLose>());
    }
}
