/*
 * Lets 60 generated players follow the game's advice until it has none left, then compares their
 * first team with their last. Begin writes each player into the shared save from one seeded
 * Random, so the players depend on the order of its draws. Each step of the loop takes the first
 * advice that applies: a better lineup, gear for a bare place, or a hero to raise. The teams are
 * kept as TrialHero copies and fight only after the last player, when the save has long moved on.
 */
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game.Tests;

/// <summary>Players of the third week who have lost, and do one after the other what they are told.</summary>
[Collection("Game")]
public sealed class TeamSearchTests
{
    const int Players = 60, MostSteps = 30, Known = 25;

    static DatasaveManager Save => DataManager.Save;
    /// <summary>
    /// Read from the save at each use, so it follows every change of the lineup; whoever needs an
    /// earlier state has to keep it first, as the loop does with chances.
    /// </summary>
    static List<int> Sent => Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId);
    static float Chances => Odds.Of(Sent, 0);
    static SOBattleQuickDeploy Heroes => Assets.Get<SOBattleQuickDeploy>();

    [Fact]
    public void Whoever_is_raised_on_advice_fights_and_the_team_becomes_as_strong_as_was_promised()
    {
        using var fight = new CampaignFight(0);
        var (random, wardrobe, several, all, vain) = (new Random(1), CampaignFight.Get<SOWardrobe>(), 0, 0, 0);
        List<(BattleLevelEntity Fight, TrialHero[] Before, TrialHero[] After)> fights = [];
        for (var player = 0; player < Players; player++)
        {
            Begin(random);
            var first = Team();
            var (raised, promised, steps) = (new HashSet<int>(), 0f, 0);
            // Leaving by break keeps steps below MostSteps, while advice that goes round in
            // circles runs the loop out and fails the check behind it.
            for (; steps < MostSteps; steps++)
            {
                var chances = Chances;
                if (BetterLineup.Find(Heroes, hasLost: true) is { } better)
                {
                    LineupGear.Send(better.Team, wardrobe);
                    // The chances must really grow, not just stay equal, or two lineups could
                    // replace each other for ever.
                    Assert.True(Chances > chances, $"{player}: \"{better.Why}\" makes {chances} {Chances}");
                }
                else if (LineupGear.FindBare() is not null) LineupGear.Dress(wardrobe);
                else
                {
                    // Reached only when neither lineup nor gear can be improved, so the promise is
                    // measured on a settled team. It starts at 0 and passes the first time; with
                    // Ours at 200 and a gain of 20 it is 220, and 217.8 is enough.
                    Assert.True(Odds.Ours >= 0.99f * promised, $"{player}: {Odds.Ours} in place of {promised}");
                    if (Heroes.FindRiser(isBehind: true) is not { } riser) break;
                    raised.Add(riser.Hero.HeroEntity!.Id);
                    // While others have to be raised as well, no new promise is made and the
                    // former one stays in force.
                    if (riser.Others > 0) several++;
                    else promised = Odds.Ours + riser.Gain;
                    GameScene.Instance!.Show<UIRaiseHero>(riser)!.OnRaise();
                }
            }
            Assert.True(steps < MostSteps, $"{player}: it never ends");
            all += raised.Count;
            vain += raised.Except(Sent).Count();
            fights.Add((DataManager.Base.BattleMap.Level, first, Team()));
        }
        // Guards the test itself: without such players the case of several heroes would go
        // unchecked.
        Assert.True(several > 3, "Nobody needed more than one.");
        // Before the last of several is raised, another team may have overtaken theirs.
        Assert.True(vain <= all / 30, $"{vain} of {all} were raised in vain.");
        // The index goes in as the seed, so a player's two teams meet the same level with the same
        // seed and differ only in the heroes.
        int Wins(Func<(BattleLevelEntity Fight, TrialHero[] Before, TrialHero[] After), TrialHero[]> team) => fights.Index().Count(one => TrialCampaign.Fight(one.Index, one.Item.Fight, team(one.Item)).HasWon == true);
        var (before, after) = (Wins(static one => one.Before), Wins(static one => one.After));
        // With 60 players the advice must bring at least 15 more wins, so 20 have to become 35.
        Assert.True(after >= before + Players / 4, $"{before} wins became {after}");
    }

    static TrialHero[] Team() => [.. Sent.Select(static id => Save.HeroNormal.Dictionary[id]).Select(static hero => new TrialHero(hero.Id, hero.Level, hero.Star))];

    /// <summary>The strongest are sent, and wear the best that there is for them.</summary>
    static void Begin(Random random)
    {
        // Gear is taken off before the collection is emptied, so that no slot goes on holding a
        // piece that is gone.
        foreach (var slots in Save.HeroGear.HeroGear.Values)
            foreach (var slot in slots.Values) slot.UnEquipGear();
        Save.Gear.GearCollect.Clear();
        int[] all = [.. DataManager.Base.HeroBattle.Dictionary.Keys];
        random.Shuffle(all);
        foreach (var (place, id) in all.Index())
        {
            // The order is shuffled, so the first 25 places are a random choice of known heroes;
            // the others get no stars and level 0.
            var (hero, isKnown) = (Save.HeroNormal.Dictionary[id], place < Known);
            (hero.IsUnlocked, hero.IsCollected, hero.Fragment, hero.Star) = (isKnown, isKnown, 0, isKnown ? random.Next(1, 6) : 0);
            // Some have reached what their stars allow.
            hero.Level = !isKnown ? 0 : place < Known / 3 ? hero.LevelCapacity(0) - 1 : random.Next(hero.LevelCapacity(0));
        }
        var gear = DataManager.Base.Gear.Gear.Values.ToArray();
        for (var i = 0; i < 40; i++) Save.Gear.CollectGear(new GearData { Id = gear[random.Next(gear.Length)].GearId, Rarity = (GearRarity)random.Next(3), Value = 1 });
        Save.MaterialInventory.GetMaterial(MaterialType.YellowStar).Value = random.Next(3) switch { 0 => 500, 1 => 5000, _ => 50000 };
        Save.BattleMap.Defeats = 1;
        // Who wins or loses anyway shows nothing.
        do
        {
            (Save.BattleMap.Map, Save.BattleMap.Level) = (random.Next(2, 8), random.Next(20));
            // The team is deployed anew for each level drawn, as Chances judges the two together;
            // the draw is repeated until they lie from 0.85 to 1.
            LocationManager.Instance!.QuickDeploy();
        }
        while (Chances is < 0.85f or > 1);
        LineupGear.Dress(CampaignFight.Get<SOWardrobe>());
    }
}
