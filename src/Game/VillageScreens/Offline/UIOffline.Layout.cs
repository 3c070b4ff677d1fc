partial class UIOffline
{
    protected static SceneObject Build(UIOffline view) =>
        Kit.Popup(view, "Offline/Title", 900, 1080,
            Ui.Text("", 34, ink: true).Keep(out view.txtTime).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 24)).At(Align.UpperCenter).Size(800, 96),
            UIProgressOffline.Build(out view.progress).At(Align.UpperCenter, 0, -112),
            Ui.Picture("Kit/Well_Deep", "Gains").At(Align.UpperCenter, 0, -220).Size(828, 336).With(Ui.Scroll(LootRow.Grid(out view.reward, 5, 16)).Fill(20, 20, 20, 20)),
            UIOfflineButtonAds.Build(view).At(Align.LowerCenter, 0, 148),
            Ui.Button("Green_Large", "Reward/Claim", view.Claim, 390).At(Align.LowerLeft),
            PriceParts.Button("Yellow_Large", out view._btnX3, out view._claimText, 390).At(Align.LowerRight),
            UIVip.Build(new UIVipOffline()).At(Align.LowerCenter, 0, -170));
}
