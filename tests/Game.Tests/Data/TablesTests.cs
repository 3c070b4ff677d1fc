/*
 * Checks the objects behind DataManager.Base against the DB_ rows they are built from, and the
 * rules by which rewards, races and prizes are picked. Each test gets its own SavedGame, which is
 * disposed after it. The tables and Base are static and shared, so tests that need special values
 * write them into a real row and put the old ones back. The "Game" collection keeps these classes
 * from running at the same time, which such edits depend on.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>What the game makes of its tables, and how it draws from them.</summary>
[Collection("Game")]
public sealed class TablesTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for every test, so this is set up before each test body and
    /// Dispose ends it afterwards.
    /// </summary>
    readonly SavedGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Looked up at each use instead of being kept, so the tests work with whatever DataManager
    /// holds at that moment.
    /// </summary>
    static DatabaseManager Base => DataManager.Base;

    [Fact]
    public void Maps_hold_what_belongs_to_them()
    {
        // The keys are compared in order too, so the maps must come in ascending order and not
        // merely exist.
        Assert.Equal([0, 1, 2, 3], Base.Map.NormalMaps.Keys);
        Assert.Equal([100, 200, 300, 400, 500, 600, 700], Base.Map.UniverseMaps.Keys);
        // Asks for the very same object, not for an equal one.
        Assert.Same(Base.Map.Dictionary[0], Base.Map.DataUniverse);

        // Each kind of workshop is news on one village only, and what every village has is none.
        var news = Base.Map.NormalMaps.Values.SelectMany(map => map.WorkConstructionUnlock).ToList();
        // Distinct keeps the first of each kind in its place, so the two lists are equal only if
        // nothing repeats: A, B, A would shrink to A, B.
        Assert.Equal(news.Distinct(), news);
        Assert.DoesNotContain(ConstructionType.Furnace, news);
        Assert.All(Base.Map.UniverseMaps.Values, map => Assert.Empty(map.WorkConstructionUnlock));
    }

    /// <summary>Else its sheet promises a place that never comes. Nobody is sent to where the prey lives.</summary>
    [Fact]
    public void Each_place_to_work_or_sleep_is_opened_by_a_level() => Assert.All(
        from map in Base.Map.NormalMaps.Values from building in map.Construction.Values where building.Type != ConstructionType.HuntingGround select building,
        static building => Assert.Equal(building.Build.Slot, building.Build.StartSlot + building.Machine.Values.Sum(static levels => levels.Count(static level => level.HasRoom))));

    /// <summary>The bar beside a machine fills level by level, and starts anew where its length changes.</summary>
    [Fact]
    public void Levels_of_machines_are_counted_in_groups()
    {
        // The construction is a fresh one, so the added levels do not pile up in the one that Base
        // holds.
        var construction = new ConstructionEntity(DB_Construction.GetEntity(0));
        // This row belongs to the shared table, which is why its Progress is kept and written back
        // below.
        var row = DB_MachineConstruction.GetEntity(0);
        var progress = row.Progress;
        foreach (var length in new[] { 3, 3, 3, 3, 2, 2, 2 })
        {
            row.Progress = length;
            construction.AddMachine(row);
        }
        // Put back before the assertion, so that a failed comparison does not leave the changed
        // length to other tests.
        row.Progress = progress;
        // With length 3 the first four levels fill 0, 1, 2 and wrap to 0. The change to length 2
        // starts a new group at 0, then comes 1, and the seventh level wraps to 0 again.
        Assert.Equal([0, 1, 2, 0, 0, 1, 0], construction.Machine[row.Machine].Select(level => level.Fill));
    }

    /// <summary>
    /// Places count from 0. The bracket -1 is this test's own sign for the last one: place 100000
    /// lies beyond the listed brackets and still gets a reward.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(100000, -1)]
    public void A_place_gets_the_reward_of_its_bracket(int place, int bracket)
    {
        var map = Base.Map.Dictionary[100];
        IReadOnlyList<LeaderboardMilestoneEntity> brackets = map.LeaderboardMilestone.Values;
        Assert.Same(bracket < 0 ? brackets[^1] : brackets[bracket], map.GetLeaderboardMilestone(place));
    }

    [Fact]
    public void A_material_without_a_row_of_its_map_is_as_on_map_0()
    {
        // The materials with a row of their own on map 3. The test needs one outside this set, to
        // see it shared, and those inside it, to see them kept apart.
        var own = DB_Material.FindEntities(row => row.Map == 3).Select(row => row.Result).ToHashSet();
        var shared = Read.Member<MaterialType>(DB_Material.FindEntity(row => row.Map == 0 && !own.Contains(row.Result))!.Result);
        // Sharing means the same object for both maps, whereas a material with its own row must
        // give two different ones.
        Assert.Same(Base.Material.Get(shared, 0), Base.Material.Get(shared, 3));
        Assert.All(own.Select(Read.Member<MaterialType>), material => Assert.NotSame(Base.Material.Get(material, 0), Base.Material.Get(material, 3)));
        var made = Base.Material.Get(MaterialType.Plank).Source;
        // The huge amount tests the upper limit. A source part of 2 would come to 2e308, which a
        // double turns into infinity, and the result has to stop at 1e308. Parts below 1 are
        // simply multiplied.
        var parts = Base.Material.Convert(new MaterialData { Type = MaterialType.Plank, Value = 1e308 });
        Assert.Equal(made.Select(part => (part.Type, Math.Min(part.Value * 1e308, 1e308))), parts.Select(part => (part.Type, part.Value)));
        // Nothing to convert gives an empty list instead of an exception.
        Assert.Empty(Base.Material.Convert(null));
    }

    /// <summary>Who balances the game changes a table and sees it at once. Tiers go by their order, not by their names.</summary>
    [Fact]
    public void New_prices_reach_the_running_game()
    {
        // Looks for a construction with at least two priced tiers and takes the second, so that a
        // mix-up of tiers would show.
        var row = DB_TierConstruction.FindEntities(row => row.MaterialRequire.Length > 0).GroupBy(row => (row.MapId, row.ConstructionId)).First(tiers => tiers.Count() > 1).ElementAt(1);
        // Fetched before the update on purpose: the object that the game already holds has to
        // change, not only a newly built one.
        var tier = Base.Map.Dictionary[row.MapId].Construction[row.ConstructionId].Tier[1];
        var before = row.MaterialRequire;
        row.MaterialRequire = ["Wood;123"];
        Base.LiveUpdate();
        // The row gets its old price back, but the tier has read the new one during LiveUpdate, so
        // the assertion below still finds 123.
        row.MaterialRequire = before;
        Assert.Equal(123, Assert.Single(tier.Material).Value);
    }

    /// <summary>First those who ask for the least, then by rank and orbs; players outside all rules still get a race.</summary>
    [Theory]
    [InlineData(0, 99, 0, 0)]
    [InlineData(5, 2, 10, 1)]
    [InlineData(5, 99, 100, 1)]
    [InlineData(5, 0, 0, 1)]
    [InlineData(5, 99, -1, 2)]
    public void Races_suit_the_player(int index, int top, int orbs, int expected)
    {
        // An empty map of its own, so the expected numbers depend only on the three pairs below
        // and not on the real races.
        var map = new RacingMap();
        var row = DB_RacingConfig.GetEntity(0);
        var before = (row.Top, row.MagicOrb);
        foreach (var (rank, price) in new[] { (3, 0), (1, 50), (10, 0) })
        {
            (row.Top, row.MagicOrb) = (rank, price);
            // The same row is passed three times with different limits, so each pair has to be
            // taken over during this call.
            map.AddConfig(row);
        }
        (row.Top, row.MagicOrb) = before;
        // In the last case rank 99 and -1 orbs meet none of the three pairs, and yet race 2 comes
        // back.
        Assert.Equal(expected, map.CalculatorId(index, top, orbs));
    }

    [Fact]
    public void Line_ups_of_one_folk_gain_the_last_entry_that_fits()
    {
        // Groups the hero ids by folk, from which Of builds a line-up: Of(3, 2) takes the first
        // three of Jungle and the first two of Sea.
        var folk = Base.HeroBattle.Dictionary.Values.ToLookup(hero => hero.Faction, hero => hero.HeroId);
        List<int> Of(int jungle, int sea) => [.. folk[HeroBattleFaction.Jungle].Take(jungle), .. folk[HeroBattleFaction.Sea].Take(sea)];

        // Two pairs are not enough for a buff. From three of a folk on there is one, and two
        // others beside them turn [3] into [3, 2].
        Assert.Null(Base.FactionBuff.GetFactionBuff(Of(2, 2), true));
        Assert.Equal([3], Base.FactionBuff.GetFactionBuff(Of(3, 1), true)!.ConditionSameNumberOfHeroes);
        Assert.Equal([3, 2], Base.FactionBuff.GetFactionBuff(Of(3, 2), true)!.ConditionSameNumberOfHeroes);
        // Four of a folk would satisfy [3] as well, but the later entry [4] wins.
        Assert.Equal([4], Base.FactionBuff.GetFactionBuff(Of(4, 1), true)!.ConditionSameNumberOfHeroes);
        // Ids without a known hero give no buff and do not throw.
        Assert.Null(Base.FactionBuff.GetFactionBuff([-5, -6, -7], true));
    }

    [Fact]
    public void The_campaign_ends_on_its_last_battle()
    {
        var save = DataManager.Save.BattleMap;
        var campaign = Base.BattleMap;
        var all = campaign.Dictionary.Values.Sum(map => map.List.Count);
        // A new save has the whole campaign before it, so what remains equals the number of
        // battles on all maps.
        Assert.Equal(all, campaign.GetRemain());
        Assert.False(campaign.IsCanAutoBattle);

        (save.Map, save.Level) = (campaign.FinalMap, campaign.Dictionary[campaign.FinalMap].List.Count - 1);
        // On the last battle nothing follows, but the battle itself still counts as remaining,
        // hence 1 and not 0.
        Assert.Null(campaign.NextLevel);
        Assert.Equal(1, campaign.GetRemain());
        Assert.True(campaign.IsCanAutoBattle);

        (save.Map, save.Level) = (campaign.FinalMap + 1, 0);
        // One map past the final one, Level keeps pointing at the last battle instead of running
        // out of the list, while the remaining count drops to 0.
        Assert.True(campaign.IsComingSoon);
        Assert.Same(campaign.Dictionary[campaign.FinalMap].List[^1], campaign.Level);
        Assert.Equal(0, campaign.GetRemain());
    }

    /// <summary>A wheel never pays a certificate when there is none left, and pays its guaranteed prize in time.</summary>
    [Fact]
    public void A_wheel_keeps_its_promises()
    {
        // The cast holds only for a map whose wheel is of the forge kind, as that of map 200 is.
        var wheel = (SlotMachineForgeEntity)Base.Map.Dictionary[200].SlotMachine!;
        var (prize, turns) = (wheel.Guarantee!.ItemId, wheel.Guarantee.NumberSpinToGuarantee);
        // Counts the turns since the guaranteed prize last came up, starting from a wheel that has
        // not been turned in this test.
        var since = 0;
        for (var i = 0; i < 2000; i++)
        {
            // The 0 says that no certificate is left, and the same 0 goes into the check of the
            // drawn reward.
            var result = wheel.Gacha(0);
            Assert.True(SlotMachineForgeEntity.IsValidReward(wheel.Entity.Reward[result.Index], 0));
            since = result.Index == prize ? 0 : since + 1;
            // With a guarantee of 10, ten misses in a row would pass and the eleventh would fail.
            // Any win of the prize starts the count anew, whether by luck or by guarantee.
            Assert.True(since <= turns, $"{since} turns without the prize");
        }
    }

    [Fact]
    public void Signs_that_hide_an_outcome_all_differ()
    {
        var wheel = Base.Map.Dictionary[100].SlotMachine!;
        for (var i = 0; i < 300; i++)
        {
            // The outcome is random, so one turn proves little and the loop takes 300.
            var result = wheel.Gacha(-1);
            var own = wheel.Entity.Reward[result.Index].Combination.Count;
            // The signs of the reward come first, and what follows only fills the row up to Fill.
            var fillers = result.Combination.Skip(own).ToList();
            Assert.Equal(wheel.Entity.Fill, result.Combination.Count);
            // Each filler is searched for in the whole row and may match only itself. A second
            // match would mean that it repeats another filler or a sign of the reward.
            Assert.All(fillers, filler => Assert.Single(result.Combination, filler.Same));
        }
    }

    /// <summary>
    /// The key drops the amount but may keep a second part: "Material;Gem;100" gives
    /// "Material;Gem", while a hero skin is sorted by its type alone.
    /// </summary>
    [Theory]
    [InlineData("Material;Gem;100", "Material;Gem")]
    [InlineData("SkinHero;3;1;1", "SkinHero")]
    [InlineData("SkinBox;Gacha;4;2;3_SkinHero", "SkinBox;Gacha")]
    [InlineData("", "")]
    public void Rewards_are_ordered_by_their_kind(string text, string key) => Assert.Equal(key, Base.RewardPriority.GetKey(new LootData(text)));

    /// <summary>A drawn star class that a collection lacks gives the next lower one.</summary>
    [Fact]
    public void Fragments_lean_towards_new_ones()
    {
        var collection = Base.Puzzle.Collect.Values.First();
        // No fragment is of class 99, so this draw has to step down, and it still yields one
        // piece.
        Assert.True(collection.Gacha(99, 0).Value == 1);
        Assert.False(collection.IsRemainNew(99));
        Assert.True(collection.IsRemainNew(1));

        var save = DataManager.Save.RemotePuzzleEvent.Collect = new PuzzleCollectSave { Id = collection.Id };
        // Marks everything as collected except the last fragment of the last picture, which leaves
        // a single new piece to be drawn.
        foreach (var image in collection.Image)
            save.Image[image.Index] = new() { Fragment = [.. image.Fragment.Select(f => new PuzzleFragmentSave { Index = f.Index, IsCollect = f != collection.Image[^1].Fragment[^1] })] };
        var last = collection.Image[^1].Fragment[^1];
        // Asks for the star class of the missing piece, so the draw must give exactly that one and
        // none of the collected ones.
        var drawn = collection.Gacha(last.Star, 1);
        Assert.Equal((collection.Image.Count - 1, last.Index), (drawn.Image, drawn.Index));
    }

    [Fact]
    public void Opponents_of_the_arena_lead_heroes_who_fight()
    {
        // A team is a text of places parted by "|", each beginning with a hero id before the first
        // ";". Negative ids are left out, as they name no hero to look up.
        var heroes = Constant.FakeTarget.SelectMany(rival => rival.Team.Split('|')).Select(place => int.Parse(place.Split(';')[0])).Where(hero => hero >= 0);
        Assert.All(heroes, hero => Assert.NotNull(Base.HeroBattle.GetHeroById(hero)));
    }

    [Fact]
    public void Rivals_wear_only_frames_that_players_can_have()
    {
        // The frame is drawn at random, hence the repetition.
        for (var i = 0; i < 200; i++) Assert.True(Base.FrameAvatar.Dictionary.ContainsKey(Constant.RandomFrameAvatarUser()));
    }
}
