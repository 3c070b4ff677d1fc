namespace Brindlemoor.Game.Tests;

/// <summary>What the shop has against a shortage.</summary>
[Collection("Game")]
public sealed class ShopWaysTests : IDisposable
{
    readonly Village _village = new(map: 1);

    public ShopWaysTests() => DataManager.Save.FirstPurchase.SetSuccess(true);

    public void Dispose() => _village.Dispose();

    static string[] Ways(DataGetMore lack) => [.. Solutions.For(lack).Select(way => way.Icon)];
    static DataGetMore Lack(MaterialType good) => new(TypeGetMore.NotBuildConstruction, new List<LootData> { new MaterialData { Type = good, Value = 1e30 }.ToLootData() });

    [Fact]
    public void Missing_gems_come_from_a_pack_with_one_tap()
    {
        var gems = new MaterialData { Type = MaterialType.Gem, Value = 25 };
        GetMore.Tell(gems);
        _village.Run.Run(1);
        _village.Run.Tap("Free");
        _village.Run.Run(1);
        Assert.True(gems.IsEnough());
        Assert.False(GameScene.Instance!.IsShow<UIGetMoreGem>());
        // The next one isn't ripe.
        Assert.DoesNotContain("GemPack/0", Ways(new DataGetMore(TypeGetMore.NotEnoughGem, new MaterialData { Type = MaterialType.Gem, Value = 1000 })));
    }

    [Fact]
    public void Tasks_promise_gems_until_the_last_of_them_is_taken()
    {
        var lack = new DataGetMore(TypeGetMore.NotEnoughGem, new MaterialData { Type = MaterialType.Gem, Value = 1e6 });
        var tasks = DataManager.Save.MissionNormal;
        while (tasks.Top.Count > 0) tasks.Received(tasks.Top[0]);
        Assert.Contains("GetMore/Task", Ways(lack));
        DataManager.Save.MapNormal.ReceivedRewardEndMap();
        Assert.DoesNotContain("GetMore/Task", Ways(lack));
    }

    [Fact]
    public void A_missing_good_comes_from_a_neighbour_or_from_a_time_machine_that_shows_it_first()
    {
        // Wood that a task has earned already would come first.
        while (DataManager.Save.Mission.FirstComplete is >= 0 and var done) DataManager.Save.Mission.Received(done);
        Assert.DoesNotContain("Offer/Map11P1", Ways(Lack(MaterialType.Firewood)));
        Assets.Get<SOPackageOpen>().Open(PackageType.Map11P1);
        Assert.Equal("Offer/Map11P1", Ways(Lack(MaterialType.Firewood))[0]);
        // Skipped time brings nothing from a sawmill that isn't there.
        var sawmill = SOConstruction.Instance!.GetOnly(ConstructionType.WoodCutter)!;
        if (sawmill.Save.Lock)
        {
            Assert.DoesNotContain("TimeMachine/0", Ways(Lack(MaterialType.Wood)));
            sawmill.Build!.BuildSuccess();
        }
        Solutions.For(Lack(MaterialType.Wood)).Single(way => way.Icon == "TimeMachine/0").Go!();
        _village.Run.Run(2);
        var shelf = (UITimeMachine)GameScene.Instance!.View<UIMarket>()!.Navigation.GetView<UIMarketTabView>(MarketStatus.Chest)!.DicItem[ShopStatus.TimeMachine];
        Assert.Equal(MaterialType.Wood, ((MaterialData)shelf.Items[0]._reward.ListItems[0].Shown!).Type);
    }
}
