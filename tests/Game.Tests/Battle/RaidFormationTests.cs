/*
 * Checks three parts of a raid: the wave that walks in, the conditions that change the damage of
 * certain heroes, and the walk back to the places after a fight. Each test builds its places and
 * the component under test by hand, adds them to the active scene and lets the game run until a
 * flag falls. Place, Spot and Come make the enemy places, the bare points and the heroes for this.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class RaidFormationTests : IDisposable
{
    readonly GameRun _game = GameRun.Bare();
    readonly TrialFight _fight;

    public RaidFormationTests()
    {
        // The game already runs by now, as its field is initialised before the constructor. The
        // data is loaded before the fight opens.
        DataManager.Init();
        _fight = TrialFight.Open();
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_wave_comes_in_at_the_gate_and_counts_as_walking_until_everybody_stands()
    {
        // The places lie at x 2 and 4 by turns and at y -3, -1.5, 0, 1.5 and 3, well to the left
        // of the gate at x 11.
        LocationEnemyBossRaid[] places = [.. Enumerable.Range(0, 5).Select(i => Place(new(2 + i % 2 * 2, i * 1.5f - 3)))];
        var formation = new BREnemyAgentTeamPlacement { _locationEnemyBossRaids = places, _defaultSpawnPosition = Spot(new(11, 0)) };
        Scenes.Active.Add(new SceneObject("Formation") { Components = { formation } });

        formation.SpawnWave();
        Assert.True(formation.MoveToDefaultPosition);
        _game.Run(1);
        var wave = DataManager.Base.BossRaid.GetCurrentLevel().ListCompetitor;
        Agent[] enemies = [.. wave.Select(enemy => places[enemy.SlotId].HumanAgent!)];
        // After one second nobody may have reached his place, at x 4 or 2, but nobody may have
        // left the way from the gate either.
        Assert.All(enemies, enemy => Assert.InRange(enemy.Transform.Position.X, 6, 11));
        Assert.True(formation.MoveToDefaultPosition);

        _game.RunUntil(() => !formation.MoveToDefaultPosition, 5);
        // Compared without tolerance: when the flag falls, each one has to stand exactly on his
        // point.
        Assert.Equal(wave.Select(enemy => places[enemy.SlotId].HumanSpawnPoint.Position), enemies.Select(enemy => enemy.Transform.Position));
        formation.StartBattle();
        Assert.All(enemies, enemy => Assert.False(enemy.HealthEngine.Invincible));
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void Conditions_of_a_raid_act_on_the_folk_that_they_name_and_end_with_it()
    {
        var conditions = new BossRaidBuffManager();
        Scenes.Active.Add(new SceneObject("Conditions") { Components = { conditions } });
        // Hillfolk hit harder, Woodfolk softer.
        conditions.InitMapBuff();
        Agent[] heroes = [.. new[] { 10, 2, 7 }.Select((hero, i) => Come(hero, new(-3, i)))];
        // Taken from the base data and not from the heroes, whose damage the conditions have
        // already changed when they came in.
        float[] plain = [.. heroes.Select(hero => DataManager.Base.HeroBattle.Dictionary[hero.Identifier.Id].BaseStats[Stat.Damage].Value)];
        float[] Blows() => [.. heroes.Select(hero => hero.StatEngine.GetValue(Stat.Damage))];
        // Hero 10 gains a fifth, hero 2 loses 15 percent, and hero 7 stays as he was.
        Assert.Equal([plain[0] * 1.2f, plain[1] * 0.85f, plain[2]], Blows(), (one, other) => Math.Abs(one - other) < 0.01f);

        conditions.Exit();
        // No tolerance here: the conditions have to be taken away without a trace of rounding.
        Assert.Equal(plain, Blows());
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void Whoever_still_stands_walks_back_to_the_place_that_he_has_now()
    {
        // Slot 0 lies at y 2 and slot 1 at y -2.
        LocationPlayerBossRaid[] places = [.. new[] { 2, -2 }.Select((y, slot) => new LocationPlayerBossRaid { _slot = slot, _humanSpawnPoint = Spot(new(-4, y)), _background = new() })];
        var navigation = new BRAgentTeamNavigation { _placement = new() { _agentLocations = places } };
        Scenes.Active.Add(new SceneObject("Navigation") { Components = { navigation } }.With([.. places.Select(static place => new SceneObject("Place").With(place, place._background))]));
        foreach (var (place, hero) in places.Zip([10, 2])) place.Place(hero);
        // The agents are not there at once after Place, so the game runs until both places have
        // theirs.
        _game.RunUntil(() => places.All(static place => place.HumanAgent is not null));
        Assert.True(places[0].Swap(places[1]));
        // Read after the swap: hero 10 now belongs to place 1 and hero 2 to place 0.
        var (hero10, hero2) = (places[1].HumanAgent!, places[0].HumanAgent!);
        // The dead one must not hold up the walk, or the flag awaited below would never fall.
        hero2.HealthEngine.Kill();
        hero10.Transform.Position = new(3, 0, 0);

        navigation.Rebuild();
        Assert.True(navigation.RebuidingNavigation);
        _game.RunUntil(() => !navigation.RebuidingNavigation, 5);
        // Hero 10 was set down at (3, 0) and has to end at y -2, the place he got by the swap, not
        // at y 2 where he began.
        Assert.Equal((10, new(-4, -2, 0)), (places[1].HeroId, hero10.Transform.Position));
        Assert.Empty(_game.Errors);
    }

    /// <summary>
    /// Raises the spawn event by hand after adding the hero, which is how the conditions set up
    /// before hear of him.
    /// </summary>
    Agent Come(int hero, Vector2 at)
    {
        var agent = TrialLineup.Add(_fight, TrialFight.Ours, hero, at);
        Assets.Get<Event<AgentSpawnArgs>>("evtAgentSpawn").Raise(new AgentSpawnArgs(agent));
        return agent;
    }

    static LocationEnemyBossRaid Place(Vector2 at)
    {
        var place = new LocationEnemyBossRaid { _humanSpawnPoint = Spot(at) };
        Scenes.Active.Add(new SceneObject("Place") { Components = { place } });
        return place;
    }

    static Transform Spot(Vector2 at)
    {
        var spot = new SceneObject("Spot") { Transform = { LocalPosition = at.At(0) } };
        Scenes.Active.Add(spot);
        return spot.Transform;
    }
}
