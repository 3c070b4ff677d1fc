partial class UIOfflineNormal
{
    [Template("Views/UIOfflineNormal")]
    static SceneObject Build()
    {
        // The view must exist before the tree: the out arguments below fill its fields while they
        // are evaluated, before Kit.Popup runs, and the claim button binds view.Claim.
        var view = new UIOfflineNormal();
        return Kit.Popup(view, "Offline/Title", 900, 1130,
            Ui.Text("", 34, ink: true).Keep(out view.txtTime).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 24)).At(Align.UpperCenter).Size(800, 96),
            Progress(out view.progress).At(Align.UpperCenter, 0, -112),
            Ui.Picture("Kit/Well_Deep", "Gains").At(Align.UpperCenter, 0, -220).Size(828, 500).With(Ui.Scroll(LootRow.Grid(out view.reward, 5, 16)).Fill(20, 20, 20, 20)),
            Ui.Button("Green_Large", "Reward/Claim", view.Claim, 390).At(Align.LowerLeft),
            More(view).At(Align.LowerRight));
    }

    static SceneObject Progress(out UIProgressOffline progress)
    {
        // Keep writes into this object, so it has to be created before the bar is built.
        progress = new UIProgressOffline();
        var bar = Ui.Bar("Green", 780).Keep(out progress._bar).With(progress);
        // The fill belongs to the bar, so this can only follow Keep, which sets _bar.
        progress.imgProcess = progress._bar.Fill!;
        return bar.With(
            Ui.Text("", 30).Keep(out progress.txtProcess).At(Align.MiddleLeft, 24).Size(300, 40),
            Ui.Text("", 30).Keep(out progress.txtMax).At(Align.MiddleRight, -24).Size(300, 40));
    }

    /// <summary>The same times some, for gems.</summary>
    static SceneObject More(UIOfflineNormal view)
    {
        view._btnX3 = new UIButtonConsumeMaterial();
        // One item is shared: the row below carries it as a component and gives it its picture and
        // label, and the button holds it as _uiLootItem.
        var icon = new UIMaterialItem { type = LootType.Material };
        var price = Ui.Row(8, Ui.Picture("Material/Gem", "Icon").Set<Image>(image => (image.KeepsAspect, icon.imgIcon) = (true, image)).With(new LayoutElement { PreferredWidth = 50, PreferredHeight = 50 }),
            Ui.Text("", 38).Set<Label>(text => icon.txtValue = text)).With(icon);
        view._btnX3._uiLootItem = icon;
        var face = new SceneObject("Face").Fill().With(Ui.Text("", 40).Keep(out view._claimText).At(Align.UpperCenter, 0, -14).Size(340, 50), price.At(Align.LowerCenter, 0, 18));
        // No tap action is passed here; the UIButtonConsumeMaterial is attached to the button's
        // own object instead.
        return Ui.Button("Yellow_Large", face, null, 390).With(view._btnX3);
    }
}
