/*
 * Plays the village scene as a whole and checks what lies over it: the buttons, the counters and
 * the offer to buy missing goods. The constructor runs the game until GameScene.Instance exists,
 * which is what lets Root promise a value that is not null. The tests then open and close popups
 * or change the save, run the game where something needs time, and compare what is seen with what
 * is stored.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class VillageScreenTests : IDisposable
{
    readonly GameRun _game = GameRun.Start(scene: SceneNames.Normal);

    public VillageScreenTests() => _game.RunUntil(() => GameScene.Instance is not null);

    static GameScene Root => GameScene.Instance!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Buttons_come_when_the_camera_has_arrived_and_make_room_until_the_last_popup_has_closed()
    {
        var buttons = Root.View<UIMainGame>()!.cgDirection;
        Assert.Equal(0, buttons.Alpha);
        _game.RunUntil(static () => SOCameraFirstGame.Instance is { IsMotion: false });
        Assert.Equal(1, buttons.Alpha);
        Root.Show<First>();
        Root.Show<Second>();
        Root.Hide<Second>();
        // Second is closed but First is still open, so closing one popup must not bring the
        // buttons back.
        Assert.Equal(0, buttons.Alpha);

        Root.Hide<First>();
        Assert.Equal((1, true), (buttons.Alpha, buttons.BlocksTaps));
    }

    [Theory]
    [InlineData(1080, 1920), InlineData(1600, 900)]
    public void Whoever_has_just_arrived_reads_three_counters_until_there_is_more_to_count(int width, int height)
    {
        Screen.Window = new PlayArea(width, height).Window;
        MonoEntity[] first = [_game.Find<UIFixTemperature>()!, _game.Find<UIFixFurnace>()!, _game.Find<UIFixWorker>()!],
            later = [_game.Find<UIFixTime>()!, _game.Find<UIFixGem>()!];
        // A counter is put away by scaling it to zero, so its scale tells whether it is seen.
        bool[] Seen(MonoEntity[] counters) => [.. counters.Select(static counter => counter.Transform.LocalScale.X > 0)];
        _game.RunUntil(() => !Seen(later)[0]);
        Assert.Equal([true, true, true], Seen(first));
        Assert.Equal([false, false], Seen(later));

        DataManager.Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.Gem, Value = 25 });
        // Gems alone were added, yet the time counter has to come back along with the gem counter.
        _game.RunUntil(() => Seen(later)[0]);
        Assert.Equal([true, true], Seen(later));
    }

    [Fact]
    public void Counters_and_buttons_come_with_the_end_of_a_lesson()
    {
        var lesson = Lesson.SpareHands;
        var layer = Root.Object.Find("Normal")!.Get<CanvasGroup>()!;
        SceneList.HiddenUntil(lesson).Enter();
        Assert.Equal((0, false), (layer.Alpha, layer.BlocksTaps));

        (DataManager.Save.Tutorial.CurTut, DataManager.Save.Tutorial.CurStep) = (lesson, 1);
        // The save was set to step 1 of this lesson beforehand, so that the lesson being completed
        // is the current one.
        TutorialManager.Instance.Complete(lesson);
        Assert.Equal((1, true), (layer.Alpha, layer.BlocksTaps));

        SceneList.HiddenUntil(lesson).Enter();
        Assert.Equal(1, layer.Alpha);
    }

    [Fact]
    public void What_is_missing_is_bought_once_and_only_for_its_price()
    {
        var save = DataManager.Save;
        var gems = save.MaterialInventory.GetMaterial(MaterialType.Gem);
        var stone = save.MaterialProduct.GetMaterial(MaterialType.Stone);
        var missing = new List<LootData> { new MaterialData { Type = MaterialType.Stone, Value = 500 }.ToLootData() };
        var had = stone.Value;
        var offer = Root.Show<UINotEnoughResource>(missing)!;
        var price = offer.btnMaterial.Data!.Value;
        // A price of zero would make the next step meaningless, as price - 1 would be a negative
        // stock.
        Assert.True(price > 0);
        gems.Value = price - 1;
        offer.btnMaterial.OnClick();
        Assert.Equal((had, price - 1), (stone.Value, gems.Value));

        gems.Value = price;
        offer.btnMaterial.OnClick();
        // The second tap must neither add another 500 stone nor push the gems below 0.
        offer.btnMaterial.OnClick();
        Assert.Equal((had + 500, 0), (stone.Value, gems.Value));
        Assert.False(offer.IsShow);
    }
}
