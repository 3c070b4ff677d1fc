/*
 * Plays a row of gained items and the loot list around it, to check when tiles appear, how they
 * are counted and when the list may close. Row puts a bare row on the popup layer with a chosen
 * pace, while the list tests open a whole UILoot. Nothing moves until scene.Run lets time pass, so
 * what is asserted straight after a call is its immediate effect.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class RewardTests
{
    /// <summary>
    /// The potion gets no tile, so these five gains make four items.
    /// </summary>
    static readonly LootData[] Five = [new("Material;Wood;1"), new("Material;Stone;2"), new("Potion;3"), new("Material;Gem;4"), new("TimeTicket;5")];

    static UIReward Row(OpenScene scene, float motion)
    {
        scene.Root.PosPopup.Children.Add(LootRow.Build(out var row, motion: motion));
        return row;
    }

    [Fact]
    public void Rewards_come_one_after_another_and_what_has_no_icon_keeps_nobody_waiting()
    {
        using var scene = new OpenScene(withData: true);
        var row = Row(scene, 0.2f);
        var told = new List<int>();
        row.AddRewardEvent = told.Add;
        row.Set(Five);
        Assert.Empty(row.ListItems);
        // At 0.2 for an item, 0.5 has room for two and not for a third.
        scene.Run(0.5);
        Assert.Equal([1, 2], told);
        row.ForceComplete();
        Assert.Equal([1, 2, 3, 4], told);
        scene.Run(1);
        Assert.Equal(4, row.ListItems.Count);

        // Those that were still to come belong to the former list.
        row.Set(Five);
        // Replaces the list while tiles of the former one are still due; a leftover would raise
        // the count above one.
        row.Set([Five[0]]);
        scene.Run(2);
        Assert.Single(row.ListItems);
    }

    [Theory]
    [InlineData("+", "25", "+25", false)]
    [InlineData("+", "-3", "-3", true)]
    [InlineData("x", "-3", "x-3", true)]
    [InlineData("+", "-", "-", true)]
    public void A_plus_never_stands_before_a_minus(string before, string content, string text, bool isNegative)
    {
        using var scene = new OpenScene(withData: true);
        var item = new UIMaterialItem { befValue = before };
        scene.Root.PosPopup.Children.Add(Ui.Text("").With(item).Set<Label>(label => item.txtValue = label));
        item.SetValue(content);
        Assert.Equal(text, item.TxtValue!.Text);
        Assert.Equal(isNegative ? item.negativeValueColor : item.positiveValueColor, item.TxtValue.Color);
    }

    [Fact]
    public void A_list_of_nothing_to_show_closes_by_itself()
    {
        using var scene = new OpenScene(withData: true);
        Assert.False(scene.Root.Show<UILoot>(new List<LootData> { new("Potion;3") })!.IsShow);
    }

    [Fact]
    public void A_list_closes_when_all_was_seen_or_skipped()
    {
        using var scene = new OpenScene(withData: true);
        var list = scene.Root.Show<UILoot>(Five)!;
        // Going back is refused while tiles are still to come; OnSkip brings all four at once, and
        // then the same call closes the list.
        list.Back();
        scene.Run(0.3);
        Assert.True(list.IsShow);
        list.OnSkip();
        Assert.Equal(4, list._reward.ListItems.Count);
        list.Back();
        scene.Run(0.5);
        Assert.False(list.IsShow);
    }
}
