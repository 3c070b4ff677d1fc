/*
 * Checks the small hints that open beside a thing: where they stand, what ends them, what they say
 * and where they lead. UIHint is the host and keeps the open hint in Item, which is null when
 * there is none; ShowReward3 hands out a hint that its caller owns. Simple cases run in an
 * OpenScene with icons made by Icon, while those that lead to other screens need a LivingVillage.
 * Taps and frames drive the host as a player would.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class HintTests
{
    const string Long = "Nobody in the village remembers who planted the first tree, but everybody remembers who cut it down.";

    /// <summary>
    /// The four corners, the middle and a point near a corner. At a corner a hint that is merely
    /// centred on its point would hang over two edges.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1080, 0)]
    [InlineData(0, 1920)]
    [InlineData(1080, 1920)]
    [InlineData(540, 960)]
    [InlineData(900, 1800)]
    public void Hints_stay_on_the_screen(float x, float y)
    {
        using var scene = new OpenScene(withData: true);
        var host = scene.Root.View<UIHint>()!;
        scene.Run(0.1);
        AssertInside(host.ShowText(new Vector3(x, y, 0), Long, 400));
        // The second form is the larger one: seven rewards, a title and a long text have to fit as
        // well.
        AssertInside(host.ShowReward(new Vector3(x, y, 0), Enumerable.Range(1, 7).Select(i => new LootData($"Material;Wood;{i}")), "A title that is rather long", Long));
    }

    [Fact]
    public void The_next_touch_ends_a_hint_and_may_open_another()
    {
        using var scene = new OpenScene(true, () => Ui.Box("Icons", new Canvas()).With(Icon(300), Icon(800)));
        scene.Run(0.1);
        scene.Tap(new Vector2(300, 900));
        var host = scene.Root.View<UIHint>()!;
        var first = host.Item;
        Assert.NotNull(first);

        // One tap does two things here. The position tells the new hint from the old one, which
        // stood near 300.
        scene.Tap(new Vector2(800, 900));
        Assert.NotNull(host.Item);
        Assert.InRange(host.Item!.Transform.Position.X, 790, 810);

        // There is no icon at this place, so the tap only closes.
        scene.Tap(new Vector2(540, 300));
        Assert.Null(host.Item);
    }

    [Fact]
    public void A_popup_ends_a_hint_but_not_one_that_has_an_owner()
    {
        using var scene = new OpenScene(withData: true);
        var host = scene.Root.View<UIHint>()!;
        // This hint is held by the caller. The popup empties host.Item but leaves this one active
        // until ClearHintAlways is called.
        var owned = host.ShowReward3(new Vector3(540, 900, 0), [new LootData("Material;Wood;1")], "Next", "");
        host.ShowText(new Vector3(540, 300, 0), Long);
        scene.Root.Show<UIConfirm>();
        Assert.Null(host.Item);
        Assert.True(owned.Object.IsActive);
        host.ClearHintAlways();
        Assert.False(owned.Object.IsActive);
    }

    [Fact]
    public void Back_closes_a_hint_before_the_window_below_it()
    {
        using var scene = new OpenScene(withData: true);
        // The window has to come first, since a popup that opens ends the hint.
        var window = scene.Root.Show<UIConfirm>()!;
        var host = scene.Root.View<UIHint>()!;
        host.ShowText(new Vector3(540, 300, 0), Long);
        scene.Run(0.1);
        scene.Press(Key.Back);
        Assert.Null(host.Item);
        Assert.True(window.IsShow);
        scene.Press(Key.Back);
        scene.Run(1);
        Assert.False(window.IsShow);
    }

    /// <summary>
    /// The first value is the map, as the same kind of page has other names and goods elsewhere.
    /// The texts must all be found among the labels, but the hint may say more.
    /// </summary>
    [Theory]
    [InlineData(0, "RandomMaterialMinute;15", "Surprise Goods")]
    [InlineData(0, "GearBox;Rare;1", "Fine Gear Box", "Up to:", "50")]
    [InlineData(100, "RandomSkillFragment;4", "Skill Pages")]
    [InlineData(100, "SkillFragment;0;3", "First Harvest", "x3", "Wheat, Corn, Flour, Sunflowers: output x1")]
    [InlineData(100, "SkillFragment;3;3", "Good Prices", "x3", "All goods: price x1")]
    public void Drawn_goods_boxes_and_skill_pages_explain_themselves(int map, string reward, params string[] texts)
    {
        using var scene = new OpenScene(true, () => Ui.Box("Icons", new Canvas()).With(Icon(540, reward)));
        // The map is set before the first frames run, because the icon takes its reward only when
        // it starts.
        DataManager.Save.MapNormal.Id = map;
        scene.Run(0.1);

        scene.Tap(new Vector2(540, 900));

        var said = scene.Root.View<UIHint>()!.Item!.Object.GetAllInChildren<Label>(false).Select(label => label.Text).ToList();
        Assert.All(texts, text => Assert.Contains(text, said));
    }

    [Theory]
    [InlineData("Material;YellowStar;5", nameof(UIGameMode))]
    [InlineData("HeroFragment;103;1", nameof(UIHeroDetailNormal))]
    [InlineData("Material;Wood;5", nameof(UIUpgradeConstruction))]
    public void A_hint_leads_to_where_a_thing_comes_from_but_not_out_of_a_fight(string reward, string screen)
    {
        using var village = new LivingVillage(2, 1);
        var scene = GameScene.Instance!;
        // Hiding may change the list of views, so it is copied first. An open popup or a running
        // lesson could keep the hint from leading anywhere.
        foreach (var view in scene.Views.Where(static view => view.IsShow && view.IsPopup).ToArray()) view.Hide();
        DataManager.Save.Tutorial.CurTut = 0;
        var icon = LootIcons.Tiles.Find(new LootData(reward).Type)!.Build();
        scene.Object.With(icon);
        // The icon gets one frame to start before its reward is set.
        village.Run.Frame();
        icon.Get<UILootItem>()!.Set(new LootData(reward));
        // Clicks the icon again for each question, so that the hint is built for the state of the
        // game at that moment.
        UIHintItem Ask()
        {
            icon.Get<LootItemHint>()!.OnClick();
            return scene.View<UIHint>()!.Item!;
        }

        Ask().Direction();
        village.Run.Run(0.5);
        Assert.Contains(scene.Views, view => view.IsShow && view.GetType().Name == screen);
        // For the first two rows _go must be inactive while their own screen is open. The row with
        // the construction window passes either way.
        Assert.False(Ask()._go.IsActive && screen != nameof(UIUpgradeConstruction));

        // The screen is closed first, so that the next check depends on the battle alone.
        scene.Views.First(view => view.GetType().Name == screen).Hide();
        MonoScene.Instance.LoadAsync(SceneNames.Battle);
        Assert.False(Ask()._go.IsActive);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void A_building_that_explains_itself_leads_to_itself()
    {
        using var village = new LivingVillage(2, 1);
        DataManager.Save.Tutorial.CurTut = 0;
        var yard = SOConstruction.Instance!.GetOnly(ConstructionType.WoodCutter)!;
        GameScene.Instance!.View<UIHint>()!.ShowConstruction(new(540, 900, 0), yard).Direction();
        village.Run.Run(0.5);
        // It must be the very same yard, not just a building of its type.
        Assert.Same(yard, GameScene.Instance.View<UIUpgradeConstruction>()!.Construction);
    }

    /// <summary>
    /// Places an icon at height 900, measured from the corner of the screen, so that a tap at the
    /// same numbers hits it.
    /// </summary>
    static SceneObject Icon(float x, string reward = "Material;Wood;5")
    {
        var icon = LootIcons.Tiles.Find(new LootData(reward).Type)!.Build();
        icon.With(new Sets(reward));
        (icon.Rect.Anchor, icon.Rect.AnchoredPosition) = (Vector2.Zero, new Vector2(x, 900));
        return icon;
    }

    static void AssertInside(UIHintItem item)
    {
        // The corners are turned into screen positions before they are compared, as the box
        // measures itself in its own space.
        var box = item.Box;
        var (min, max) = (box.ToWorld(box.Rect.Min), box.ToWorld(box.Rect.Max));
        Assert.True(min is { X: >= 0, Y: >= 0 } && max.X <= Painter.Width && max.Y <= Painter.Height, $"from {min} to {max}");
        // A box that had shrunk to nothing would also lie inside the screen.
        Assert.True(box.Size.X > 100);
    }

    /// <summary>
    /// Sets the reward once the icon has started. Icon runs while the scene is still being built,
    /// which is too early for it.
    /// </summary>
    sealed class Sets(string reward) : Component
    {
        protected override void OnStarted() => Get<UILootItem>()!.Set(new LootData(reward));
    }
}
