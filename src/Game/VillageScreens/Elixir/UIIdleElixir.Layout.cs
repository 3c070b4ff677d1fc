using Brindlemoor.Game;

partial class UIIdleElixir
{
    [Template("Views/UIIdleElixir")]
    static SceneObject Build()
    {
        var view = new UIIdleElixir { _spriteActiveButton = Sprites.Find("Kit/Button_Green_Large"), _spriteInActiveButton = Sprites.Find("Kit/Button_Disabled_Large") };
        return Kit.Popup(view, "Elixir/Title", 900, 1080,
            Ui.Picture("Kit/Well_Deep", "Jar").At(Align.UpperCenter).Size(828, 372).With(
                Ui.Picture("Kit/Shine").Size(360, 360).With(new Turning { DegreesPerSecond = 8 }).At(Align.MiddleLeft, 24),
                Ui.Picture("Shop/Jar").Set<Image>(static image => image.KeepsAspect = true).At(Align.MiddleLeft, 74).Size(260, 300),
                ElixirJar.Fill(out view._imgFill).At(Align.MiddleLeft, 74).Size(260, 300),
                Kit.Amount("Material/YellowStar", "", 60).Keep(out view._product).At(Align.UpperRight, -70, -56),
                Speed("Elixir/Now", out view._txtCurrentSpeed).At(Align.LowerRight, -24, 112),
                Speed("Elixir/Next", out view._txtNextSpeed).At(Align.LowerRight, -24, 30)),
            UIProgressOffline.Build(out view._progress).At(Align.UpperCenter, 0, -396),
            // The advert of VIP days lies over it while there is one.
            Ui.Term("Elixir/Desc", 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 22)).At(Align.UpperCenter, 0, -494).Size(760, 112),
            UIVip.Build(new UIVipIdleElixir(), 828).At(Align.UpperCenter, 0, -494),
            ClaimAds().At(Align.LowerCenter),
            Ui.Button("Green_Large", "Reward/Claim", view.Claim, 828).Set<Image>(image => view._imageButton = image).At(Align.LowerCenter, 0, 150));
    }

    static SceneObject Speed(string term, out Label speed) => Ui.Picture("Kit/Well").Size(440, 70).With(
        Ui.Term(term, 30, ink: true).Set<Label>(static text => (text.MinSize, text.Align) = (18, TextAlign.Start)).Fill(22, 6, 190, 6),
        Ui.Text("", 32, ink: true).Keep(out speed).Set<Label>(static text => (text.MinSize, text.Align) = (20, TextAlign.End)).Fill(250, 6, 22, 6));

    static SceneObject ClaimAds()
    {
        var claim = new UIIdleElixirClaimAds { _spriteActiveButton = Sprites.Find("Kit/Button_Purple_Large"), _spriteInActiveButton = Sprites.Find("Kit/Button_Disabled_Large") };
        var gain = Ui.Row(20, Ui.Row(14, Ui.Picture("Sign/Ad").With(new LayoutElement { PreferredWidth = 60, PreferredHeight = 60 }), Ui.Term("Shop/Watch", 44)).Named("Ad").Keep(out claim._objAds),
            Kit.Amount("Material/YellowStar", "", 44).Keep(out claim._textReward));
        return Ui.Button("Purple_Large", Ui.Box("Words").With(gain.At(Align.MiddleCenter, 0, 18), Ui.Text("", 26).Keep(out claim._textLimit).At(Align.LowerCenter, 0, 16).Size(700, 34)), claim.ClaimAds, 828)
            .Named("ClaimAds").Set<Image>(image => claim._imageButton = image).With(claim);
    }
}
