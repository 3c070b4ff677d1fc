namespace Brindlemoor.Game;

/// <summary>Says below the boxes what gear coins are for, and leads there. It is away while a sign beside the boxes does.</summary>
public sealed class UIShopGearCoins : UIShopItem
{
    internal Label _txtOwned = null!;
    internal SceneObject _merge = null!;

    internal bool HasSign
    {
        private get;
        set
        {
            field = value;
            Object.Active = IsValid && !value;
        }
    }

    internal static bool CanMerge => !DataManager.Live.Config.Lock_Gear && SOWardrobe.Wearers().Any();

    static MaterialData Owned => new MaterialData { Type = MaterialType.GearCoin }.Save;

    /// <summary>The shop has no hero of its own: merging begins with one for whom something can be merged, or who at least has much to choose from.</summary>
    static Hero? Wearer => SOWardrobe.Wearers()
        .MaxBy(static hero => SOWardrobe.Spare(hero) is var spare ? (spare.Exists(Assets.Get<SOGearUpgrade>().CanMerge), spare.Count, hero.HeroSave!.Star) : default);

    public override void Init() => IsValid = !DataManager.Live.Config.Lock_Gear;

    public override void Enter()
    {
        base.Enter();
        Object.Active = !HasSign;
        _merge.Active = CanMerge;
        Count(MaterialType.GearCoin);
        Hear<MaterialType>(EventID.MaterialChange, Count);
    }

    public override void Exit()
    {
        StopHearing(EventID.MaterialChange, Count);
        base.Exit();
    }

    void Count(MaterialType changed)
    {
        if (changed == MaterialType.GearCoin) _txtOwned.Text = Owned.Value.Show();
    }

    internal static void Merge()
    {
        if (Wearer is { } hero) GameScene.Instance?.Show<UIHeroGearEvolve>(hero);
    }

    internal static SceneObject Build()
    {
        var shelf = new UIShopGearCoins();
        var paper = ShopLayout.Paper(160);
        return ShopLayout.Shelf(shelf, ShopStatus.GearCoins, paper.With(
            Ui.Picture("Material/GearCoin").Size(110, 110).At(Align.MiddleLeft, 30),
            Ui.Text("", 48, ink: true).Keep(out shelf._txtOwned).Set<Label>(static text => text.MinSize = 28).At(Align.MiddleLeft, 150).Size(150, 60),
            Ui.Term("Shop/GearCoins", 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align) = (true, 26, TextAlign.Start)).Fill(316, 14, 304, 14),
            Ui.Button("Blue", "Gear/Merge", Merge, 256).Keep(out shelf._merge).At(Align.MiddleRight, -28))
            .With(new WhenWide(isWide =>
            {
                paper.Size(isWide ? 1860 : 960, paper.Rect.Size.Y);
                paper.Get<LayoutElement>()!.PreferredWidth = paper.Rect.Size.X;
            })));
    }
}
