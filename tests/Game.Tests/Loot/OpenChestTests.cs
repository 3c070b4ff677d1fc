/*
 * Checks how a chest is opened card by card. The tests hand UIOpenChest a finished list of
 * rewards, then tap and let time pass, because the same tap does different things while the chest
 * falls, while a card turns and after the last one. The counter of gifts left and the list of
 * cards tell how far the view has come.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class OpenChestTests
{
    static readonly Vector2 Middle = new(540, 1200);

    [Fact]
    public void Each_tap_opens_a_card_and_the_last_one_closes()
    {
        using var scene = new OpenScene(withData: true);
        var view = scene.Root.Show<UIOpenChest>(new ChestOpenData(new ChestData("Epic;1"), [new("Material;Wood;5"), new("Material;Gem;2"), new("TimeTicket;1")]))!;
        // While it falls a tap only makes it hurry.
        scene.Tap(Middle);
        scene.Run(1);
        Assert.Equal("2 gifts left", view._txtRewardRemaining.Text);

        scene.Tap(Middle);
        Assert.Equal("1 gift left", view._txtRewardRemaining.Text);
        // This tap comes in the same moment as the one before. It must not draw another card, so
        // the counter stays at 1.
        scene.Tap(Middle);
        Assert.Equal("1 gift left", view._txtRewardRemaining.Text);
        scene.Run(1);
        Assert.Single(view._rewardDesc.ListItems);

        scene.Tap(Middle);
        scene.Run(0.2);
        // A second tap shortly after the last card must not close the view before the player has
        // seen it.
        scene.Tap(Middle);
        Assert.True(view.IsShow);
        scene.Run(1);
        Assert.False(view._objRemaining.Active);
        scene.Tap(Middle);
        Assert.False(view.IsShow);
    }

    /// <summary>"Wim, 10" and "9/10" below his picture: ten of what, and where was the tenth?</summary>
    [Theory]
    [InlineData(9, "One piece woke Wim, 9 pieces left", "9/10 pieces")]
    [InlineData(19, "Pieces for Wim", "19/10 pieces")]
    public void A_card_says_what_is_counted_below_a_hero(int has, string name, string count)
    {
        using var scene = new OpenScene(withData: true);
        // The view only shows and does not give, so the save is set as it would be after the gift.
        // With 10 pieces drawn and 9 in stock one was spent on waking him; with 19 none was.
        var wim = DataManager.Save.HeroNormal.Dictionary[2];
        (wim.IsCollected, wim.Fragment) = (true, has);
        var view = scene.Root.Show<UIOpenChest>(new ChestOpenData(new ChestData("Common;1"), [new("HeroFragment;2;10"), new("Material;Gem;2")]))!;
        scene.Tap(Middle);
        scene.Run(1);
        scene.Tap(Middle);
        scene.Run(2.2);
        var card = (UIHeroFragmentItemChest)view._rewardDesc.ListItems.Single();
        Assert.Equal((name, count), (card.txtName!.Text, card.Count._txtCount.Text));
    }

    /// <summary>Nobody taps for each single piece.</summary>
    [Theory]
    [InlineData("Material;Wood;5", false)]
    [InlineData("HeroFragment;100;1", true)]
    public void After_the_first_card_the_others_follow_by_themselves_but_a_great_one_stays(string last, bool isGreat)
    {
        using var scene = new OpenScene(withData: true);
        var view = scene.Root.Show<UIOpenChest>(new ChestOpenData(new ChestData("Epic;1"), [new("Material;Gem;2"), new("Material;Stone;2"), new(last)]))!;
        // However long it waits, the chest opens no card before the first tap.
        scene.Run(6);
        Assert.Equal("3 gifts left", view._txtRewardRemaining.Text);
        scene.Tap(Middle);
        scene.Run(10);
        // With wood at the end the view closes by itself. The hero's fragment keeps it open,
        // though no gifts are left in either case.
        Assert.Equal(isGreat, view.IsShow);
        Assert.False(view._objRemaining.Active);
    }
}
