/*
 * Checks what a player sees of a fight, as opposed to where the agents really stand: bodies drawn
 * apart, two figures for a whole troop, numbers, streaks and warnings. A typical test opens a bare
 * GameRun, loads the data, adds fighters to a TrialFight, calls Begin and runs the game for a
 * while before it looks. Where nobody may act by himself, the brains are locked after Begin and
 * skills are forced by hand. Drawn places come from ElbowRoom or from the child "Body", not from
 * the agent's own transform.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>
/// Tests of one xUnit collection don't run beside each other. They have to share one, because
/// DataManager, Scenes, Time and Assets are static and a second game would change them under the
/// first.
/// </summary>
[Collection("Game")]
public sealed class FightPictureTests
{
    [Fact]
    public void Who_stands_in_somebody_is_drawn_beside_him()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        Agent[] crowd = [TrialLineup.Add(fight, TrialFight.Ours, 2, new(0, 0)), TrialLineup.Add(fight, TrialFight.Theirs, 4003, new(0.1f, 0))];
        fight.Begin();
        // With locked brains nobody walks, so a distance between the bodies can only come from the
        // drawing.
        foreach (var agent in crowd) agent.BrainEngine.SetLock(true);
        game.Run(1);
        // The fight's own places must stay 0 and 0.1: only the picture may part them.
        Assert.Equal([0, 0.1f], crowd.Select(agent => agent.Transform.Position.X));
        var drawn = crowd.Select(agent => agent.Object.Find("Body")!.Transform.Position.X).ToArray();
        Assert.True(drawn[1] - drawn[0] > 1, $"They are drawn {drawn[1] - drawn[0]} apart.");
    }

    /// <summary>Two pairs that have run through one another.</summary>
    [Fact]
    public void Each_side_is_seen_on_its_own_ground()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        Agent[] ours = [TrialLineup.Add(fight, TrialFight.Ours, 2, new(0.5f, 2)), TrialLineup.Add(fight, TrialFight.Ours, 7, new(1, -2))];
        Agent[] theirs = [TrialLineup.Add(fight, TrialFight.Theirs, 4003, new(0, 2)), TrialLineup.Add(fight, TrialFight.Theirs, 4003, new(-0.5f, -2))];
        fight.Begin();
        foreach (var agent in fight.Agents) agent.BrainEngine.SetLock(true);
        game.Run(2);
        // Ours stand at 0.5 and 1, theirs at 0 and -0.5, so each has passed his enemy. Drawn, even
        // the foremost of ours must be left of the foremost of theirs, across both pairs.
        Assert.True(ours.Max(static agent => ElbowRoom.PlaceOf(agent).X) < theirs.Min(static agent => ElbowRoom.PlaceOf(agent).X));
    }

    /// <summary>
    /// Ours stand only 0.6 apart in height but must be drawn more than 1.5 apart. The brains stay
    /// unlocked here, since the three have to find their common target by themselves.
    /// </summary>
    [Fact]
    public void Those_who_strike_the_same_enemy_come_at_him_from_different_heights()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        Agent[] ours =
        [
            TrialLineup.Add(fight, TrialFight.Ours, 2, new(0, 0.6f)), TrialLineup.Add(fight, TrialFight.Ours, 7, new(-1, 0)), TrialLineup.Add(fight, TrialFight.Ours, 3, new(0, -0.6f)),
        ];
        var enemy = TrialLineup.Add(fight, TrialFight.Theirs, 4003, new(1, 0));
        // Nobody may die within the three seconds, or the shared target would be lost before it is
        // checked.
        foreach (var agent in fight.Agents) agent.HealthEngine.DenyDeath = true;
        fight.Begin();
        game.Run(3);
        Assert.All(ours, agent => Assert.Equal(enemy, agent.TargetFinder.AgentTarget));
        var heights = ours.Select(static agent => ElbowRoom.PlaceOf(agent).Y).Order().ToArray();
        // Sorted heights are paired with their next neighbour: three fighters give two gaps, and
        // both must be wide enough.
        Assert.All(heights.Zip(heights.Skip(1)), static pair => Assert.True(pair.Second - pair.First > 1.5, $"They are drawn {pair.Second - pair.First} apart."));
    }

    [Fact]
    public void Two_at_a_leaders_feet_stand_for_all_who_follow_him_until_they_have_fallen()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        var hero = TrialLineup.Add(fight, TrialFight.Ours, 2, new(0, 0));
        TrialLineup.AddTroop(fight, TrialFight.Ours, 2, new(-3, 0), 6);
        var enemy = TrialLineup.Add(fight, TrialFight.Theirs, 4003, new(6, 0));
        // The array keeps the same six followers for the whole test, also after some have fallen
        // or lost their leader.
        var troop = fight.Agents.Where(static agent => agent.HasTag(Tagger.Troop)).ToArray();
        foreach (var agent in troop) agent.Leader = hero;
        fight.Begin();
        foreach (var agent in fight.Agents) agent.BrainEngine.SetLock(true);
        game.Run(1);
        Assert.Equal(2, Seen());
        // The followers were set down around -3, yet they are drawn within 0.1 of the hero's own
        // X.
        Assert.All(troop, agent => Assert.Equal(ElbowRoom.PlaceOf(hero).X, ElbowRoom.PlaceOf(agent).X, 0.1));
        // Who follows nobody any more is seen by himself.
        troop[0].Leader = null;
        game.Frame();
        // Two still stand for the five who follow, and the one without a leader makes three.
        Assert.Equal(3, Seen());
        troop[0].Leader = hero;
        game.Frame();
        // Three of six are left, and one figure stands for them; after the next three there is
        // none.
        Fall(3);
        Assert.Equal(1, Seen());
        Fall(3);
        Assert.Equal(0, Seen());
        Assert.Empty(game.Errors);

        // Those who lead aren't among them.
        int Seen() => Scenes.FindAll<Figure>().Count(figure => !figure.IsHidden && figure.GetInParent<Agent>() != hero && figure.GetInParent<Agent>() != enemy);
        // Marks the first living followers as dead and runs one frame so that the picture can
        // catch up. Those who fell before are passed over, so two calls with 3 empty the troop of
        // six.
        void Fall(int count)
        {
            foreach (var agent in troop.Where(static agent => !agent.IsDead).Take(count).ToArray()) agent.IsDead = true;
            game.Frame();
        }
    }

    /// <summary>Many strike at once: one number each tenth of a second can be read. Luck, a miss and a gift are always told.</summary>
    [Fact]
    public void Blows_and_gifts_leap_off_a_leader_as_numbers()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        var enemy = TrialLineup.Add(fight, TrialFight.Theirs, 4003, new(1, 0));
        game.Frame();
        var (blows, health) = (enemy.GetInChildren<NormalHit>()!, enemy.GetInChildren<HealthHit>()!);
        // Ten blows in the same instant leave one number, and 12.7 is told as 12.
        for (var i = 0; i < 10; i++) blows.ShowNormalHitEffect(12.7f);
        Assert.Equal(["12"], Told());
        // 0.15 s is longer than the tenth of a second that one number blocks, so the next blow is
        // told while the first can still be read.
        game.Run(0.15);
        blows.ShowNormalHitEffect(30);
        Assert.Equal(["12", "30"], Told());
        game.Run(1);
        Assert.Empty(Told());

        // These four come in one instant and are all told, unlike plain blows. Numbers are rounded
        // down, not towards zero: 99.9 gives 99 and 12.7 gives "+12", but -3.2 gives "-4".
        enemy.GetInChildren<CritDamageHit>()!.ShowHitEffect(99.9f);
        enemy.GetInChildren<DodgeHit>()!.ShowHitEffect();
        health.ShowHitEffect(12.7f);
        health.ShowHitEffect(-3.2f);
        Assert.Equal(["+12", "-4", "99", Localisation.Get("Battle/Miss")], Told());
        Assert.Empty(game.Errors);

        // Reads only labels that lie under a HitText. Ordinal order puts "+" before "-" and both
        // before digits, so the expected list doesn't hang on the order in which the labels were
        // made or on the culture.
        static string[] Told() => [.. Scenes.FindAll<Label>().Where(static text => text.GetInParent<HitText>() != null).Select(static text => text.Text).Order(StringComparer.Ordinal)];
    }

    /// <summary>An arrow at an enemy, and a house call at the friend who is worst off.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void A_streak_leads_from_him_who_casts_to_whom_it_reaches(int caster, bool isHelp)
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        var (hero, friend, enemy) = (TrialLineup.Add(fight, TrialFight.Ours, caster, new(-2, 0)), TrialLineup.Add(fight, TrialFight.Ours, 2, new(-3, 2)),
            TrialLineup.Add(fight, TrialFight.Theirs, 4003, new(1, 0)));
        fight.Begin();
        foreach (var agent in fight.Agents) agent.BrainEngine.SetLock(true);
        // Half his health makes the friend the one who is worst off, so help has to reach him and
        // not the caster, who is unhurt.
        friend.HealthEngine.CurrentHealth *= 0.5f;
        game.Run(0.3);
        // The locked brain asks for no skill, so the test resets the cooldown and forces the cast
        // itself.
        hero.SkillCaster.GetSkillById(0)!.ResetCooldown();
        hero.SkillCaster.ForceCastSkillById(0);
        game.RunUntil(() => Met() != null, 5);
        Assert.Equal(isHelp ? friend : enemy, Met());
        // The light of a gift must appear at the friend when he is helped, and must be missing
        // when an arrow flies at the enemy.
        Assert.Equal(isHelp, Scenes.FindAll<GiftLight>().Exists(light => light._agent == friend));
        game.Run(3);
        Assert.Null(Met());
        Assert.Empty(game.Errors);

        // Counts a streak only once it has met its victim, and only if this hero cast it.
        // Followers are passed over, as they may be struck too. Null means that no such streak is
        // there, either not yet or no longer.
        Agent? Met() => Scenes.FindAll<SkillStreak>().FirstOrDefault(streak => streak._hasMet && streak._caster == hero && !streak._victim.HasTag(Tagger.Troop))?._victim;
    }

    [Fact]
    public void Whoever_pops_up_behind_his_enemy_is_seen_there()
    {
        const int kettil = 16;
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        var (hero, enemy) = (TrialLineup.Add(fight, TrialFight.Ours, kettil, new(-2, 0)), TrialLineup.Add(fight, TrialFight.Theirs, 4001, new(1, 0)));
        fight.Begin();
        foreach (var agent in fight.Agents) agent.BrainEngine.SetLock(true);
        game.Run(0.3);
        // The side is checked before the skill as well. Since the brains are locked, only the
        // skill can bring him from the left of his enemy to the right.
        Assert.True(ElbowRoom.PlaceOf(hero).X < ElbowRoom.PlaceOf(enemy).X);
        hero.SkillCaster.GetSkillById(0)!.ResetCooldown();
        hero.SkillCaster.ForceCastSkillById(0);
        game.Run(1);
        Assert.True(ElbowRoom.PlaceOf(hero).X > ElbowRoom.PlaceOf(enemy).X);
    }

    /// <summary>Only a skill that costs him much of what he has left is worth a warning.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_is_in_danger_of_a_skill_is_warned_while_there_is_time_for_an_answer(bool isGrave)
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        // Both get a million health, so that plain blows hardly count. In the grave case the hero
        // has 1 point left, and DenyDeath keeps him standing until the skill comes.
        var (hero, enemy) = (TrialLineup.Add(fight, TrialFight.Ours, 2, new(-1, 0)), TrialLineup.Add(fight, TrialFight.Theirs, 4003, new(1, 0)));
        (hero.HealthEngine.MaxHealth, hero.HealthEngine.CurrentHealth, hero.HealthEngine.DenyDeath) = (1e6f, isGrave ? 1 : 1e6f, true);
        (enemy.HealthEngine.MaxHealth, enemy.HealthEngine.CurrentHealth) = (1e6f, 1e6f);
        // MaxValue stands for "not yet", here and for the warning, so that Math.Min can keep the
        // earliest time of each.
        var cast = double.MaxValue;
        // The hero's own skills raise the same event and must not be taken for the enemy's.
        Assets.Get<Event<SkillSeen>>("evtSkillSeen").AddListener(skill => cast = skill.Caster == enemy ? Math.Min(cast, Time.Now) : cast);
        fight.Begin();
        var warned = double.MaxValue;
        // The condition also does the watching: it looks for the sign "Coming" whenever it is
        // asked, and ends the run once the enemy's skill is seen, or after 40 seconds.
        game.RunUntil(() =>
        {
            if (Scenes.FindAll<Image>().Exists(static sign => sign.Name == "Coming")) warned = Math.Min(warned, Time.Now);
            return cast < double.MaxValue;
        }, 40);
        // A warning that never came leaves MaxValue, which makes the difference hugely negative
        // and fails the grave case. In the other case MaxValue is just what is wanted.
        if (isGrave) Assert.True(cast - warned > 1, $"He is warned {cast - warned:0.0} s before.");
        else Assert.Equal(double.MaxValue, warned);
        Assert.Empty(game.Errors);
    }

    /// <summary>Nobody waits for his turn.</summary>
    [Fact]
    public void Skills_that_are_asked_for_together_begin_together()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        Agent[] casters = [TrialLineup.Add(fight, TrialFight.Ours, 1, new(-2, 1)), TrialLineup.Add(fight, TrialFight.Ours, 29, new(-2, -1))];
        TrialLineup.Add(fight, TrialFight.Theirs, 4003, new(1, 0));
        fight.Begin();
        var begun = new List<double>();
        Assets.Get<Event<SkillSeen>>("evtSkillSeen").AddListener(_ => begun.Add(Time.FixedNow));
        // The enemy is locked too, so that the two forced skills are the only ones that the
        // listener counts.
        foreach (var agent in fight.Agents) agent.BrainEngine.SetLock(true);
        game.Run(0.3);
        foreach (var caster in casters)
        {
            caster.SkillCaster.GetSkillById(0)!.ResetCooldown();
            caster.SkillCaster.ForceCastSkillById(0);
        }
        game.Run(2);
        Assert.Equal(2, begun.Count);
        // The last number is a tolerance: the second skill may begin at most 0.15 s after the
        // first.
        Assert.Equal(0, begun[1] - begun[0], 0.15);
        Assert.Empty(game.Errors);
    }
}
