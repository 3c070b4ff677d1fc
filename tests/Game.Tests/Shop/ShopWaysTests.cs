/*
 * Checks which remedies the game offers when something is lacking, by asking Solutions for a
 * shortage and comparing the icons of its answers. xUnit makes a new instance, and so a new
 * village, for each test, and Dispose ends it.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>What the shop has against a shortage.</summary>
[Collection("Game")]
public sealed class ShopWaysTests : IDisposable
{
    readonly Village _village = new(map: 1);

    /// <summary>
    /// The field has already built the village when this runs, so its save exists. Marking the
    /// welcome basket as given keeps its gems out of the tests.
    /// </summary>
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
        // All listed tasks are taken, yet the reward for finishing the map still promises gems.
        Assert.Contains("GetMore/Task", Ways(lack));
        DataManager.Save.MapNormal.ReceivedRewardEndMap();
        Assert.DoesNotContain("GetMore/Task", Ways(lack));
    }
}
