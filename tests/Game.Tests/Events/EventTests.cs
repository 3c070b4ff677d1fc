/*
 * Checks the rules of timed events on the save itself: puzzles, offers, races, season tasks,
 * currency milestones and the bazaar. A test first opens its event, through OpenPuzzle, GoTo or
 * SetData with the matching Init call, then acts on the save and compares its state. Many
 * comparisons use tuples, so that a failure shows all the values together.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class EventTests : SectionTests
{
    /// <summary>
    /// Looked up at each use, because the royal puzzle takes the place of the first one during a
    /// test. It needs OpenPuzzle to have run.
    /// </summary>
    static PuzzleCollectSave Puzzle => Save.RemotePuzzleEvent.Collect!;

    /// <summary>
    /// The event starts now and is running. Its data is set before InitPuzzleEvent, which starts
    /// the puzzle from it.
    /// </summary>
    static void OpenPuzzle()
    {
        Save.RemotePuzzleEvent.SetData(new PuzzleEventData { Id = 5, Status = RemotePuzzleEventStatus.Go, Start = DateTimeManager.NowUtc, Duration = 200 });
        Save.InitPuzzleEvent();
    }

    /// <summary>
    /// Hands in one piece of the given fragment, addressed by collection, picture and index.
    /// </summary>
    static void Find(PuzzleFragmentSave fragment) =>
        Puzzle.IncreaseFragment(new PuzzleFragmentData { Collect = fragment.Collect, Image = fragment.Image, Index = fragment.Index, Value = 1 });

    [Fact]
    public void A_finished_picture_pays_once()
    {
        OpenPuzzle();
        var picture = Puzzle.Image.Values.First();
        foreach (var fragment in picture.NotCollect) Find(fragment);
        Assert.Equal((true, false), (picture.HasReward, picture.AnyNew));
        picture.ClaimReward();
        // A spare piece of a paid picture must bring back neither the reward nor the sign of
        // something new.
        Find(picture.Fragment[0]);
        Assert.Equal((false, false), (picture.HasReward, picture.AnyNew));
    }

    [Fact]
    public void After_all_pictures_comes_a_royal_puzzle_and_nothing_after_it()
    {
        OpenPuzzle();
        var puzzle = Save.RemotePuzzleEvent;
        // With the puzzle unfinished this call must change nothing, as the next line checks.
        puzzle.ShowNewPuzzle();
        Assert.False(puzzle.IsRoyal);
        // These 40 are expected again after the change of puzzle, while the progress starts over
        // at 0.
        Puzzle.IncreasePice(40);
        // One puzzle offer is bought, so that the reset of its count to 0 by the new puzzle can be
        // seen.
        Save.Package.Dictionary[Save.Package.Dictionary.Keys.First(type => type.IsPuzzle())].Buy();
        foreach (var fragment in Puzzle.NotCollect) Find(fragment);
        puzzle.SetCompleteAllPicture();
        Assert.True(puzzle.IsShowNewPuzzle);
        puzzle.ShowNewPuzzle();

        Assert.Equal((true, true, 40.0, 0.0), (puzzle.IsRoyal, puzzle.IsReward, Puzzle.Pice.Value, Puzzle.Process));
        Assert.All(Save.Package.Dictionary.Where(offer => offer.Key.IsPuzzle()), offer => Assert.Equal(0, offer.Value.Count));
        foreach (var fragment in Puzzle.NotCollect) Find(fragment);
        puzzle.SetCompleteAllPicture();
        // The royal puzzle is complete as well, and no third one is announced.
        Assert.Equal((false, false), (puzzle.IsShowNewPuzzle, puzzle.IsReward));
    }

    [Fact]
    public void Offers_end_when_they_are_declined()
    {
        var offer = Save.PackageNormal.Dictionary.Values.First();
        offer.Open(3600, true);
        // Opening an open offer again changes nothing: the sign stays on, and the time is still
        // the one hour of the first 3600 seconds, not two.
        offer.Open(3600, false);
        Assert.Equal((true, 1.0), (offer.IsNoti, offer.Time.TotalHours));
        offer.Cancel();
        // A declined offer still counts as open, but it is finished and no longer calls for
        // attention.
        Assert.Equal((true, true, false), (offer.IsOpen, offer.IsFinish, offer.IsNoti));
    }

    [Fact]
    public void Weeks_offer_another_choice_each_time()
    {
        // The highest tier is included, so with 2 there are three choices, and the fourth week
        // begins again at 0.
        DataManager.Live.Config.PickOne_MaxTier = 2;
        var tiers = Enumerable.Range(0, 4).Select(_ =>
        {
            Save.PickOne.OpenPackage();
            return Save.PickOne.CurrentTier;
        });
        // The query opens a package for every element it yields, so ToArray runs it just once,
        // before the comparison.
        Assert.Equal([0, 1, 2, 0], tiers.ToArray());
    }

    [Fact]
    public void Who_joined_a_race_gets_a_place()
    {
        GoTo(RemoteEventType.Autumn);
        Save.Racing.Open();
        // Without a check-in the result is ignored, and End stays at -1. The same call counts
        // after Checkin.
        Save.Racing.SetEnd(2);
        Assert.Equal((0, RacingStatus.Doing, -1), (Save.Racing.Index, Save.Racing.Status, Save.Racing.End));
        Save.Racing.Checkin();
        Save.Racing.SetEnd(2);
        Assert.Equal(2, Save.Racing.End);
    }

    /// <summary>
    /// Places go by the rounded score, with halves going to the even number: 50.5 and 49.5 both
    /// show 50, so all three share place 0, whereas 51 stays ahead of 50.5. In the last case the
    /// users keep their order in the list, and only Rank tells the place.
    /// </summary>
    [Theory]
    [InlineData(new[] { 50, 50.5, 49.5 }, new[] { 0, 0, 0 })]
    [InlineData(new[] { 51, 50.5 }, new[] { 0, 1 })]
    [InlineData(new[] { 10.0, 30, 20 }, new[] { 2, 0, 1 })]
    public void Runners_who_show_the_same_score_share_a_place(double[] scores, int[] places)
    {
        var board = Save.RacingArena;
        board.Users = [.. scores.Select(score => new RacingArenaUserData { Score = score })];
        board.Sort();
        Assert.Equal(places, board.Users.Select(user => user.Rank));
    }

    [Fact]
    public void Tasks_of_the_season_wait_for_the_garden_and_for_a_pass()
    {
        Save.RemoteBattlePass.SetData(new BattlePassEventData { Id = 7, Status = RemoteBattlePassEventStatus.Go, Start = DateTimeManager.NowUtc.AddDays(-50), Duration = 5000 });
        Save.InitBattlePassEvent();
        var tasks = Save.BattlePassModel;
        // Adds up the progress of daily and weekly tasks, so the test need not know which of them
        // asks for a won battle.
        double Done() => tasks.Daily.List.Concat(tasks.Weekly.List).Sum(task => task.Process);
        var before = Done();
        Goals.Done(RequireType.WinBattle);
        Assert.Equal(before, Done());
        // The same victory counts for nothing before this unlock and moves the tasks after it.
        Save.UnlockFeature.Unlock(FeatureUnlockType.HeroGarden);
        Goals.Done(RequireType.WinBattle);
        Assert.NotEqual(before, Done());
    }

    [Fact]
    public void Currency_counts_towards_milestones_and_nothing_else_does()
    {
        GoTo(RemoteEventType.Autumn);
        Save.MaterialProduct.Increase([Goods(MaterialType.Cash, 500), Goods(MaterialType.Wood, 500)]);
        Save.MaterialProduct.Subtract(Goods(MaterialType.Cash, 200));
        // Only the cash gained counts: wood adds nothing, and spending 200 does not lower the 500.
        Assert.Equal(500, Save.CurrencyMilestone.Data.Value);
    }

    [Fact]
    public void The_shop_of_a_side_village_has_its_daily_share()
    {
        GoTo(RemoteEventType.Autumn);
        var shop = Save.ShopBazaar;
        Assert.True(shop.IsValid);
        var orbs = shop.BazaarPurchaseTimeRemain.Keys.First();
        // Takes the whole free share of the day, after which no further claim is allowed.
        for (var i = 0; i < shop.MaxNumberFreeMagicOrb; i++) shop.OnClaimFreeMagicOrb(orbs);
        Assert.Equal((true, false), (shop.IsClaimedAllFreeMagicOrb, shop.CanGetFreeMagicOrb));
        Save.NextDay();
        // The new share is there once the day has changed and Fix has run, in this order.
        shop.Fix();
        Assert.True(shop.CanGetFreeMagicOrb);
    }
}
