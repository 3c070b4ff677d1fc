namespace Brindlemoor.Game;

/// <summary>What is said below a card: its name and, where the player collects such things, how many he has now.</summary>
static class CardTexts
{
    /// <summary>How high all of it is, and its name.</summary>
    public const float Height = 164, Name = 100;

    public static readonly LootIcons All = new(
        Collected(LootType.Material, () => new UIMaterialItemChest(), item => item.Count),
        Pieces(),
        Collected(LootType.AutoHeroFragment, () => new UIAutoHeroFragmentItemChest(), item => item.Count, "Purple"),
        Collected(LootType.ConstructionFragment, () => new UIConstructionFragmentChestItem(), item => item.Count, "Blue"),
        Named(LootType.SkinHero, () => new UISkinHeroItem()),
        Named(LootType.SkinVillager, () => new UISkinVillagerItem()),
        Named(LootType.Gear, () => new UIGearLootItem()),
        Puzzle());

    /// <summary>Goods have a counter, fragments a bar that fills up to the next step.</summary>
    static Template<UILootItem> Collected<T>(LootType type, Func<T> make, Func<T, CountUp> count, string? bar = null) where T : UILootItem =>
        new($"UI/CardText/{type}", () =>
        {
            var item = make();
            item.type = type;
            var line = bar is null ? Ui.Picture("Kit/Counter").Size(260, 56) : Ui.Bar(bar, 460).Set<ProgressBar>(progress => count(item)._progress = progress);
            // So much is in the store now.
            if (bar is null) line.With(Ui.Picture("Sign/Box").Size(38, 38).At(Align.MiddleLeft, 20, 1));
            line.With(Ui.Text("", 34).Fill(10, 3, 10, 1).Keep(out count(item)._txtCount)).At(Align.LowerCenter);
            count(item)._objMove = line.Rect;
            return Plate(item).With(count(item)).With(line);
        });

    /// <summary>The bar fills up to the next star.</summary>
    static Template<UILootItem> Pieces()
    {
        var made = Collected(LootType.HeroFragment, () => new UIHeroFragmentItemChest(), item => item.Count, "Purple");
        return new(made.Path, () =>
        {
            var plate = made.Build();
            var count = plate.Get<UIHeroFragmentItemChest>()!.Count;
            count._objMove.Object.With(Ui.Picture("HeroStar/Tier0").Size(74, 74).At(Align.MiddleLeft, -24, 2));
            count._txtCount.Object.Fill(54, 3, 10, 1);
            count._term = "Hero/Pieces";
            return plate;
        });
    }

    static Template<UILootItem> Named(LootType type, Func<UILootItem> make) => new($"UI/CardText/{type}", () =>
    {
        var item = make();
        item.type = type;
        return Plate(item);
    });

    static Template<UILootItem> Puzzle() => new($"UI/CardText/{LootType.PuzzleFragment}", () =>
    {
        var item = new UIPuzzleFragmentItem { type = LootType.PuzzleFragment };
        var plate = Plate(item);
        item._namePuzzle = item.txtName;
        return plate;
    });

    static SceneObject Plate(UILootItem item) => new SceneObject("Text").Size(700, Height).With(item).With(
        Ui.Text("", 54).Set<Label>(label => item.txtName = label).Set<Label>(name => name.MinSize = 30).At(Align.UpperCenter, 0, -10).Size(560, 72));
}
