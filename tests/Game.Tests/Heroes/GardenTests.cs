/*
 * Covers the garden's friends, the heroes with ids from 100 on: how they are announced, the guided
 * first visit, waking them, and the daily gifts they bring. Tests about lessons first call Arrive,
 * which prepares a save in the temporary folder with a game of its own, and then Open, which
 * starts a game with lessons on that same folder. The other tests use a Village and change its
 * clock or restart it. The static shortcuts read DataManager at each use, so they follow the save
 * of whichever game is running.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The Hidden Garden: its friends, its first visit and its gifts.</summary>
[Collection("Game")]
public sealed class GardenTests : IDisposable
{
    /// <summary>
    /// The lessons that make up the first visit. Arrive takes them out of what the player knows,
    /// and the tests look for them among those that were cut or had.
    /// </summary>
    static readonly int[] Visit = [Lesson.WarmSmell, Lesson.OldFriends, Lesson.TheyRest, Lesson.MeetAFriend, Lesson.WhatSheDoes];

    readonly TempFolder _folder = new();
    GameRun? _game;

    public void Dispose()
    {
        // The game goes first, as its save lies in the folder that is deleted next.
        _game?.Dispose();
        _folder.Dispose();
    }

    /// <summary>The player hears that before he wakes somebody.</summary>
    [Fact]
    public void A_friend_whom_no_building_needs_yet_says_what_is_missing()
    {
        using var village = new Village(map: 1);
        // A farmer's building fits because the gift asked about raises the farmers' profit.
        var meadow = SOConstruction.Instance!.All.First(static place => place.Data.Hero.HeroEntity?.Job == Job.Farmer);
        var (helps, gift) = (Localisation.Get("Desc_Stat/IncreaseProfitFarmer"), StatType.IncreaseProfitFarmer);
        // The text moves on with what is missing: first the building, then the hero who works in
        // it, and at last, with both there, what the gift does.
        Assert.Contains(BuildText.Name(meadow.Entity), GardenGift.Tell(gift));
        meadow.Build!.BuildSuccess();
        Assert.Contains(Localisation.Get($"Hero_Name/{meadow.Data.Hero.HeroEntity!.Id}"), GardenGift.Tell(gift));
        SOCollectHero.Instance!.Collect(meadow.Data.Hero.HeroEntity!.Id, 1, Location.Reward, "Test");
        Assert.Equal(helps, GardenGift.Tell(gift));
        // This gift depends on no such building, so its plain description comes at once.
        Assert.Equal(Localisation.Get("Desc_Stat/ProfitOffline"), GardenGift.Tell(StatType.ProfitOffline));
    }

    /// <summary>A few points more of what is rare read like nothing.</summary>
    [Fact]
    public void Who_makes_strangers_bring_gems_twice_as_often_says_so()
    {
        using var village = new Village(map: 1);
        var friend = Hero.Own(Assets.Get<SOHero>().Values.Single(static hero => hero.HeroEntity!.Skill.Type == StatType.RatioStrangeGem).HeroEntity!.Id);
        Assert.Equal("+100%", friend.HeroData.GetSkill(false).ShowGain());
        // A level is as much as with his neighbours.
        Assert.StartsWith("+1.5% ", GardenGift.OfLevel(friend), StringComparison.Ordinal);
    }

    /// <summary>Whoever sees eleven sleepers wants to know with whom to begin.</summary>
    [Fact]
    public void The_friend_whose_pieces_are_won_next_stands_out_until_he_can_be_woken()
    {
        using var village = new Village(map: 1);
        GameScene.Instance!.Show<UIMysticGarden>();
        village.Run.Run(1.5);
        var first = Next();
        // Thirty pieces are enough to wake the first friend, which makes the mark move to another
        // one.
        SOLootSaveFactory.Instance!.Loot([new LootData($"HeroFragment;{first};30")], Location.Reward, "", true);
        GameScene.Instance.Hide<UIMysticGarden>();
        village.Run.Run(1);
        GameScene.Instance.Show<UIMysticGarden>();
        village.Run.Run(1.5);
        Assert.NotEqual(first, Next());

        int Next()
        {
            var rows = village.Run.Find<UIMysticGardenCollection>()!.Items;
            // Single also checks that no two rows are marked at once.
            var next = rows.Single(static row => row._next[0].Active);
            // The expected friend is worked out from the table: the first fight, in the order of
            // the lands, that gives pieces of a garden hero who cannot be woken yet.
            var fight = DataManager.Base.BattleMap.Dictionary.Values.SelectMany(static land => land.List).First(fight => fight.Rewards.Exists(static loot =>
                loot.Data is HeroFragmentData { Hero: >= 100 } pieces && !HeroQuestions.CanWake(Hero.Own(pieces.Hero))));
            // Maps and levels count from 0 in the table and from 1 in the text, so map 1 with
            // level 3 reads as 2 and 4.
            Assert.Equal(Localisation.Get("Hero/InFight", fight.MapId + 1, fight.Level + 1), next._txtNext.Text);
            Assert.Contains(fight.Rewards, loot => loot.Data is HeroFragmentData pieces && pieces.Hero == next.Hero.HeroEntity!.Id);
            return next.Hero.HeroEntity!.Id;
        }
    }

    static TutorialSave Had => DataManager.Save.Tutorial;
    static GardenConstruction Garden => (GardenConstruction)SOConstruction.Instance!.GetOnly(ConstructionType.Garden)!;

    /// <summary>The power goes in each of the lessons, as late as it can, and the village goes on.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_visit_shows_four_friends_and_who_is_interrupted_goes_on(bool isCut)
    {
        Arrive();
        var player = Open();
        var (cut, awake) = (new HashSet<int>(), 0);
        while (!Had.Has(Lesson.FindFragments))
        {
            // Play must be stopped by Pause within its 60 seconds. If it is not, the diary of what
            // the player did becomes the message.
            Assert.True(player.Play(60, Pause), string.Join('\n', player.Diary));
            if (!isCut || Had.CurTut == 0) continue;
            cut.Add(Had.CurTut);
            // The lesson runs on for up to 1.5 seconds, or until it ends, so that the power goes
            // late in it.
            player.Play(1.5, static () => Had.CurTut == 0);
            _game!.Kill();
            player = Open();
        }
        Assert.Equal(4, awake);
        // Each lesson of the visit must have been cut once, or the test would pass without having
        // tried them all.
        if (isCut) Assert.Empty(Visit.Except(cut));
        _game!.Run(2);
        // The friends were there for the visit alone, so the stands must be empty after it.
        Assert.Equal(0, Garden._hero.Count);
        Assert.Empty(player.GivenUp);
        Assert.Empty(_game.Errors);

        bool Pause()
        {
            awake = Math.Max(awake, Garden._hero.Count);
            // Without cuts the play stops at the end of the visit. With them it also stops in a
            // lesson that was not cut yet; one that was cut may run through, so the loop gets on.
            return Had.Has(Lesson.FindFragments) || isCut && Had.CurTut != 0 && !cut.Contains(Had.CurTut);
        }
    }

    [Fact]
    public void Who_skips_the_talk_is_let_go_and_never_asked_again()
    {
        Arrive();
        var player = Open();
        Assert.True(player.Play(60, static () => Had.CurTut == Lesson.TheyRest));
        Assert.Equal(4, Garden._hero.Count);
        TutorialManager.Instance.Skip();
        // Skipping must clear the friends and the current lesson at once, before another frame
        // runs.
        Assert.Equal((0, 0), (Garden._hero.Count, Had.CurTut));
        _game!.Run(1);
        _game.Kill();
        player = Open();
        // Fifteen seconds in a new game give the lessons time to come back if they were still due.
        player.Play(15);
        Assert.DoesNotContain(player.Had, static had => Visit.Contains(had.Lesson));
    }

    /// <summary>In the second village it takes a warm furnace and a fight; until then its page and its list say what is missing.</summary>
    [Fact]
    public void The_garden_is_announced_when_the_village_is_warm_and_its_heroes_have_fought()
    {
        Arrive(1);
        Open();
        var unlock = Assets.Get<SOHeroGardenTutorialFeatureUnlock>();
        var furnace = SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!;
        // Arrive marks this lesson as known, so it is taken out again to leave the second
        // condition open.
        Had.Complete.Remove(Lesson.SwapHeroes);
        Assert.Equal("Raise Furnace to tier 4", unlock.ConditionUnlock());
        // Three upgrades meet the furnace condition, and the text then changes to the general one,
        // as the lesson is still missing.
        for (var tier = 0; tier < 3; tier++) furnace.UpgradeTier!.UpgradeSuccess();
        Assert.Equal(Localisation.Get("Coming Soon"), unlock.ConditionUnlock());
        _game!.Run(8);
        // A warm furnace alone must not unlock the garden, even after 8 seconds.
        Assert.DoesNotContain(FeatureUnlockType.HeroGarden, DataManager.Save.UnlockFeature.UnlockData);

        Had.Know(Lesson.SwapHeroes);
        _game.Run(0.5);
        _game.Kill();
        Open();
        _game.RunUntil(static () => DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.HeroGarden));
        Assert.True(GameScene.Instance!.IsShow<UIFeature>());
    }

    /// <summary>However long he was away, one gift waits. It is his once, whatever the clock or the power does.</summary>
    [Fact]
    public void A_friend_brings_one_gift_a_day_also_to_a_closed_game()
    {
        using var village = new Village(map: 2);
        Win(Jigsaw);
        village.Run.RunUntil(static () => Save.Offline.Count > 0);
        village.Run.Run(1);
        // The wait starts at a full day and a little of it has run already, hence the range just
        // below 24 hours.
        Assert.InRange(Wait.TotalHours, 23.9, 24);
        village.Restart(TimeSpan.FromHours(12));
        village.Run.Run(3);
        // The 12 hours away count, so half of the wait is left and no gift is there yet.
        Assert.InRange(Wait.TotalHours, 11.9, 12);
        Assert.Empty(Save.Reward);

        // Nine days are far more than one wait, but a single gift may come of them.
        village.Restart(TimeSpan.FromDays(9));
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UIGardenReward>());
        village.Run.Run(0.5);
        village.Run.Tap("Take gift");
        var gift = Boxes;
        Assert.NotEqual(0, gift);
        village.Restart();
        village.Run.Run(5);
        // After another restart the gift must not be offered again, the gear must be the same, and
        // a new wait of a day must be running.
        Assert.Empty(Save.Reward);
        Assert.Equal(gift, Boxes);
        Assert.InRange(Wait.TotalHours, 23.9, 24);

        // Somebody puts the clock forward and back again: he waits for as long as before.
        village.Restart(TimeSpan.FromDays(3));
        village.Run.Run(5);
        village.Restart(TimeSpan.FromDays(-3));
        village.Run.Run(5);
        // Either the gift is ready or its wait is running, never both and never neither.
        Assert.True(Save.Reward.Count + Save.Offline.Count == 1);
        // There is no wait when the gift is ready, and Max throws on an empty sequence, so 0
        // stands in for it.
        Assert.InRange(Save.Offline.Values.Select(static wait => wait.Time.TotalHours).DefaultIfEmpty(0).Max(), 0, 24);
    }

    [Fact]
    public void New_clothes_are_presented_to_whoever_comes_home()
    {
        const int velvet = 109;
        using var village = new Village(map: 2);
        Win(velvet);
        // The gift is granted directly, so no day has to pass before the restart presents it.
        Save.RewardOffline(StatType.OfflineSkinBox);
        village.Run.Run(0.3);
        village.Restart();
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UIGardenReward>());
        village.Run.Run(0.5);
        village.Run.Tap("Take gift");
        village.Run.Run(2);
        village.Run.Find<UIOpenSkinBox>()!.OnClick();
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UINewSkinVillager>(), 20);
        village.Run.Run(4);
        village.Run.Find<UINewSkinVillager>()!.Hide();
        village.Run.Run(0.5);
        // Their card would only show them once more.
        Assert.Equal((false, false), (GameScene.Instance!.IsShow<UINewSkinVillager>(), GameScene.Instance.IsShow<UIOpenSkinBox>()));
    }

    [Fact]
    public void A_gift_that_was_not_taken_waits_until_it_is_and_is_taken_once()
    {
        using var village = new Village(map: 2);
        Win(Jigsaw);
        village.Run.RunUntil(static () => Save.Offline.Count > 0);
        village.Run.Run(1);
        village.Restart(TimeSpan.FromDays(1.5));
        village.Run.RunUntil(() => GameScene.Instance!.IsShow<UIGardenReward>());
        // The window is closed without taking the gift, which must bring it back after the next
        // restart.
        GameScene.Instance!.View<UIGardenReward>()!.Hide();
        village.Restart(TimeSpan.FromDays(1.5));
        village.Run.RunUntil(() => GameScene.Instance!.IsShow<UIGardenReward>());
        var view = GameScene.Instance!.View<UIGardenReward>()!;
        // The claim action is kept and called twice, past any button that might be locked after
        // the first tap.
        var (claim, before) = (view.Data!.Claim, Boxes);
        claim();
        var once = Boxes;
        claim();
        Assert.NotEqual(before, once);
        Assert.Equal(once, Boxes);

        // The next one comes to a game that stays open.
        view.Hide();
        village.Run.Run(8);
        // The clock moves while the game is running, so the gift has to come without a restart.
        village.Run.UtcNow = village.Run.UtcNow.AddDays(1);
        village.Run.RunUntil(static () => Save.Reward.Count > 0, 5);
    }

    /// <summary>A village from the time before friends left anything at the fights.</summary>
    [Fact]
    public void What_friends_left_at_fights_that_are_won_already_is_found()
    {
        using var village = new Village(map: 1);
        (DataManager.Save.BattleMap.Map, DataManager.Save.BattleMap.Level, Save.version) = (1, 0, 0);
        // The fields above were set directly, so both parts of the save are marked as changed and
        // get a second to be written before the restart.
        DataManager.Save.BattleMap.Dirty();
        Save.Dirty();
        village.Run.Run(1);
        // The second round shows that the pieces are handed out once: a repeat would raise the 24.
        for (var i = 0; i < 2; i++)
        {
            village.Restart();
            Assert.Equal((24, 0), (Of(100).Fragment, Of(103).Fragment));
            Assert.Equal("Battle 2-4", HeroSource.Of(100).Where);
        }
    }

    [Fact]
    public void Who_was_won_wakes_and_stays_awake()
    {
        using var village = new Village(map: 1);
        // Four friends are shown as a preview when hero 101 is won. Ending the preview must leave
        // her in place and take the others away.
        Garden.PreviewHero();
        Assert.Equal(4, Garden._hero.Count);
        Win(101);
        Garden.DisablePreviewHero();
        Win(110);
        // Hero 2 is no friend of the garden, so winning him must not fill a stand.
        Win(2);
        Assert.Equal([101, 110], Awake);
        village.Run.Run(1);
        village.Restart();
        village.Run.Run(1);
        Assert.Equal([101, 110], Awake);
        Garden.PreviewHero();
        // Opening the collection from the garden has to end the preview as well, for just the two
        // who were won count as awake below.
        Garden.Press!.Click();
        village.Run.Run(2);
        var rows = village.Run.Find<UIMysticGardenCollection>()!.Items;
        // Those who were won come first, by id, and the first sleeper, 100, follows them.
        Assert.Equal([101, 110, 100], rows.OrderBy(static row => row.Object.SiblingIndex).Take(3).Select(static row => row.Hero.HeroEntity!.Id));
        Assert.Equal([101, 110], Awake);

        // A new star makes his gift larger before the player's eyes.
        var row = rows.First(static row => row.Hero.HeroEntity!.Id == 101);
        var gift = row._txtMuch.Text;
        // Pieces and red stars are given in plenty, so that the star cannot fail for want of
        // either.
        Of(101).Collect(1000);
        new MaterialData { Type = MaterialType.RedStar }.Save.Value = 1e6;
        Assert.Empty(Assets.Get<SOStarUpHero>().StarUp(101));
        // The window was not opened again, so the row has to refresh itself.
        Assert.NotEqual(gift, row._txtMuch.Text);
    }

    const int Jigsaw = 110;

    static GardenSave Save => DataManager.Save.Garden;
    /// <summary>
    /// Reads the entry of Jigsaw's gift, so tests wait until a wait is running before they ask for
    /// it.
    /// </summary>
    static TimeSpan Wait => Save.Offline[StatType.OfflinePuzzleBox].Time;
    /// <summary>Jigsaw's boxes hold gear as long as there is no picture to be put together.</summary>
    static int Boxes => DataManager.Save.Gear.GearCollect.Count;
    /// <summary>
    /// Stands 0 to 10 belong to heroes 100 to 110. A friend counts as awake when there is an actor
    /// on the stand and the sleeping figure is off.
    /// </summary>
    static IEnumerable<int> Awake => Enumerable.Range(0, 11).Where(stand => Garden._hero.Actors(stand) != null && !Garden._sleepers[stand].Active).Select(static stand => stand + 100);

    static HeroSave Of(int hero) => DataManager.Save.HeroNormal.Dictionary[hero];

    static void Win(int hero)
    {
        // Forty pieces are given first, as crafting uses them; a hero whose Craft is 0 is not
        // crafted. The window that presents a new hero is closed so that it does not cover what
        // the test does next.
        Of(hero).Collect(40);
        if (Of(hero).Entity.Craft > 0) Assets.Get<SOSummonHeroNormal>().CraftHero(hero);
        GameScene.Instance!.View<UINewHero>()?.Hide();
    }

    /// <summary>
    /// Leaves a save at the start of the given map in the folder. Its game is disposed on return,
    /// so that Open can start another on the same files.
    /// </summary>
    void Arrive(int map = 2)
    {
        using var game = GameRun.Start(_folder.Path, scene: SceneNames.Normal);
        game.Run(0.5);
        DataManager.Save.ChangeMap(map);
        DataManager.Save.MapNormal.OnCheckin();
        DataManager.Save.MapNormal.ReceiveRewardStartMap();
        Had.Know([.. LessonOrder.Rules.Keys]);
        // All lessons were marked as known just above. Those of the visit and the one that ends it
        // are taken out, so they are what is left to be taught.
        Had.Complete.RemoveAll(lesson => Visit.Contains(lesson) || lesson == Lesson.FindFragments);
        // All else is old news.
        DataManager.Save.BattleMap.Map = 2;
        DataManager.Save.BattleMap.Dirty();
        // Every feature but the garden is open already, so no other announcement comes in between.
        DataManager.Save.UnlockFeature.UnlockData = [.. Enum.GetValues<FeatureUnlockType>().Where(static feature => feature != FeatureUnlockType.HeroGarden)];
        DataManager.Save.UnlockFeature.Dirty();
        // The changes get a second to be written before the game ends.
        game.Run(1);
    }

    LedPlayer Open()
    {
        // The field is overwritten here, so whoever has a game running must kill it before calling
        // this again.
        _game = GameRun.Start(_folder.Path, scene: SceneNames.Normal, withLessons: true);
        _game.Run(0.5);
        return new LedPlayer(_game);
    }
}
