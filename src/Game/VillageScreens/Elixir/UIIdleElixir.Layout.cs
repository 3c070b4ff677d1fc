using Brindlemoor.Game;

partial class UIIdleElixir
{
    [Template("Views/UIIdleElixir")]
    static SceneObject Build()
    {
        var view = new UIIdleElixir { _spriteActiveButton = Sprites.Find("Kit/Button_Green_Large"), _spriteInActiveButton = Sprites.Find("Kit/Button_Disabled_Large") };
        return Kit.Popup(view, "Elixir/Title", 900, 1270,
            Ui.Picture("Kit/Well_Deep", "Jar").At(Align.UpperCenter).Size(828, 640).With(
                Ui.Picture("Kit/Shine").Size(800, 800).With(new Turning { DegreesPerSecond = 8 }).At(Align.MiddleCenter, 0, 20),
                Ui.Picture("Kit/Shelf").Stretch(Align.UpperCenter, 76, 3).Set<SceneObject>(static shelf => shelf.Rect.AnchoredPosition = new(0, -486)),
                Ui.Picture("Shop/BigJar").At(Align.UpperCenter, 0, -12), ElixirJar.Fill("Shop/BigElixir", out view._imgFill).At(Align.UpperCenter, 0, -12),
                new SceneObject("Drops").Size(10, 10).With(new ParticleGraphic { Emitter = Drops }).At(Align.MiddleCenter, 0, 150),
                Kit.Amount("Material/YellowStar", "", 100).Keep(out view._product).At(Align.MiddleCenter, 0, 0),
                Ui.Text("", 30).Keep(out view._txtDrop).At(Align.MiddleCenter, 0, -92).Size(370, 44),
                Ui.Row(22, Speed("Elixir/Now", out view._txtCurrentSpeed), PanelParts.Icon("Kit/Next", 34), Speed("Elixir/Next", out view._txtNextSpeed)).At(Align.LowerCenter, 0, 20)),
            UIProgressOffline.Build(out view._progress).At(Align.UpperCenter, 0, -660),
            // The advert of VIP days lies over it while there is one.
            Ui.Term("Elixir/Desc", 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 22)).At(Align.UpperCenter, 0, -738).Size(760, 100),
            UIVip.Build(new UIVipIdleElixir(), 828).At(Align.UpperCenter, 0, -738),
            ClaimAds().At(Align.LowerCenter),
            Ui.Text("", 44, ink: true).Keep(out view._txtFull).At(Align.LowerCenter, 0, 146).Size(700, 60),
            Ui.Button("Green_Large", "Reward/Claim", view.Claim, 560).Set<Image>(image => view._imageButton = image).At(Align.LowerCenter, 0, 124));
    }

    /// <summary>One after the other, from the neck of the jar down.</summary>
    static readonly Emitter Drops = new()
    {
        Pictures = ["Effect/Star"], Rate = 1.1f, Life = new(0.8f, 0.9f), Direction = new(268, 272), Speed = new(60, 80), Pull = new(0, -360), Size = new(24, 34), Most = 4,
        Colors = new((0, Color.Clear), (0.1f, Color.White), (0.85f, Color.White), (1, Color.Clear)),
    };

    static SceneObject Speed(string term, out Label speed) => Ui.Row(12, Ui.Term(term, 28, ink: true), Ui.Text("", 32, ink: true).Keep(out speed));

    static SceneObject ClaimAds()
    {
        var claim = new UIIdleElixirClaimAds { _spriteActiveButton = Sprites.Find("Kit/Button_Purple"), _spriteInActiveButton = Sprites.Find("Kit/Button_Disabled") };
        var gain = Ui.Row(20, Ui.Row(14, Ui.Picture("Sign/Ad").With(new LayoutElement { PreferredWidth = 44, PreferredHeight = 44 }), Ui.Term("Shop/Watch", 34)).Named("Ad").Keep(out claim._objAds),
            Kit.Amount("Material/YellowStar", "", 34).Keep(out claim._textReward));
        return Ui.Button("Purple", Ui.Box("Words").With(gain.At(Align.MiddleCenter, 0, 15), Ui.Text("", 26).Keep(out claim._textLimit).At(Align.LowerCenter, 0, 12).Size(420, 32)), claim.ClaimAds, 460)
            .Named("ClaimAds").Set<Image>(image => claim._imageButton = image).With(claim);
    }
}
