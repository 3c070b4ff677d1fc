/*
 * Tests the rating of primary goods and the resource statistic that shows them. The rating is
 * checked as a pure function; the view is checked inside a running village, where stock and
 * buildings are changed through the game's data and then read back from the rows.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class StatisticTests
{
    /// <summary>
    /// More than the need is good, exactly the need is only normal, and the step from poor to
    /// normal lies between 6 and 7 of 10. Without any need, 0 of 0 is good although the two are
    /// equal.
    /// </summary>
    [Theory]
    [InlineData(0, 0, PrimaryGoodsStatus.Good)]
    [InlineData(3, 10, PrimaryGoodsStatus.VeryPoor)]
    [InlineData(6, 10, PrimaryGoodsStatus.Poor)]
    [InlineData(7, 10, PrimaryGoodsStatus.Normal)]
    [InlineData(10, 10, PrimaryGoodsStatus.Normal)]
    [InlineData(11, 10, PrimaryGoodsStatus.Good)]
    public void Food_is_rated_by_its_share_of_the_need(double have, double need, PrimaryGoodsStatus status) =>
        Assert.Equal(status, UIPrimaryGoodsStatisticItem.Rate(have, need));

    [Fact]
    public void The_books_follow_the_village_while_they_are_open()
    {
        using var village = new Village();
        var wood = DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood);
        GameScene.Instance!.Show<UIResourceStatistic>();
        var view = GameScene.Instance.View<UIResourceStatistic>()!;
        var row = view.GetAllInChildren<UIProductionChainItem>().First();
        Assert.True(row.objLock.Active);

        SOConstruction.Instance!.Get(2)!.Build!.BuildSuccess();
        wood.Value = 1234;
        // The row is read only after the village has run a little, so the open view must have
        // refreshed itself.
        village.Run.Run(1.2);
        Assert.False(row.objLock.Active);
        Assert.Equal("1234", row.txtInstock.Text);
        Assert.Equal(PrimaryGoodsStatus.Good, Fuel().GetGoodsStatus());
        wood.Value = 0;
        Assert.Equal(PrimaryGoodsStatus.VeryPoor, Fuel().GetGoodsStatus());

        // Hiding and showing again must not add a second set of rows.
        var goods = view.GetAllInChildren<UIProductionChainItem>().Count();
        view.Hide();
        GameScene.Instance.Show<UIResourceStatistic>();
        Assert.Equal(goods, view.GetAllInChildren<UIProductionChainItem>().Count());
        Assert.Empty(village.Run.Errors);

        UIPrimaryGoodsStatisticItem Fuel() => view.GetAllInChildren<UIPrimaryGoodsStatisticItem>().Last();
    }
}
