using Brindlemoor.Game;

partial class UIIdleElixir
{
    const float Narrow = 344, Wide = 468;

    [Template("Views/UIIdleElixir")]
    static SceneObject Build()
    {
        var view = new UIIdleElixir { _spriteActiveButton = Sprites.Find("Kit/Button_Green"), _spriteInActiveButton = Sprites.Find("Kit/Button_Disabled") };
        return Kit.Popup(view, "Elixir/Title", 900, 1090,
            Vignette.Build(828, 570,
                Ui.Picture("Effect/Glow").Size(900, 900).Set<Image>(static glow => glow.Color = Color.Hex("#C8F58A90")).At(Align.MiddleCenter, 0, 0),
                Ui.Picture("Kit/Shine").Size(800, 800).With(new Turning { DegreesPerSecond = 8 }).At(Align.MiddleCenter, 0, 20),
                Admirer("0", 1), Admirer("1", -1),
                Ui.Picture("Shop/BigJar").At(Align.UpperCenter, 0, -12), ElixirJar.Fill("Shop/BigElixir", out view._imgFill).At(Align.UpperCenter, 0, -12),
                new SceneObject("Drops").Size(10, 10).With(new ParticleGraphic { Emitter = Drops }).At(Align.MiddleCenter, 0, 150),
                Ui.Text("", 120).Keep(out view._product).At(Align.MiddleCenter, 0, -24),
                Ui.IconButton("Kit/Info", view.Info).Keep(out view._info).At(Align.UpperRight, -16, -16)).At(Align.UpperCenter),
            Ui.Text("", 46, ink: true).Keep(out view._txtDrop).At(Align.UpperCenter, 0, -586).Size(800, 64),
            UIProgressOffline.Build(out view._progress, "Elixir/Brewed").At(Align.UpperCenter, 0, -658),
            // The advert of VIP days lies over it while there is one.
            Ui.Text("", 32, ink: true).Keep(out view._txtAbout).At(Align.UpperCenter, 0, -722).Size(800, 100),
            UIVip.Build(new UIVipIdleElixir(), 828).At(Align.UpperCenter, 0, -716),
            Ui.Button("Green", "Reward/Claim", view.Claim, Narrow).Set<Image>(image => view._imageButton = image).At(Align.LowerLeft),
            ClaimAds().At(Align.LowerRight));
    }

    /// <summary>Somebody who would like a sip.</summary>
    static SceneObject Admirer(string who, int side) => Vignette.Villager(who, "Wave", side * 1.5f, -side * 290);

    /// <summary>One after the other, from the neck of the jar down.</summary>
    static readonly Emitter Drops = new()
    {
        Pictures = ["Effect/Star"], Rate = 1.1f, Life = new(0.8f, 0.9f), Direction = new(268, 272), Speed = new(60, 80), Pull = new(0, -360), Size = new(24, 34), Most = 4,
        Colors = new((0, Color.Clear), (0.1f, Color.White), (0.85f, Color.White), (1, Color.Clear)),
    };

    static SceneObject ClaimAds()
    {
        var claim = new UIIdleElixirClaimAds { _spriteActiveButton = Sprites.Find("Kit/Button_Blue"), _spriteInActiveButton = Sprites.Find("Kit/Button_Disabled") };
        var gain = Ui.Row(20, Ui.Row(14, Ui.Picture("Sign/Ad").Room(44), Ui.Term("Shop/Watch", 34)).Named("Ad").Keep(out claim._objAds),
            Kit.Amount("Material/YellowStar", "", 34).Keep(out claim._textReward));
        return Ui.Button("Blue", Ui.Box("Words").With(gain.At(Align.MiddleCenter, 0, 15), Ui.Text("", 26).Keep(out claim._textLimit).At(Align.LowerCenter, 0, 12).Size(420, 32)), claim.ClaimAds, Wide)
            .Named("ClaimAds").Set<Image>(image => claim._imageButton = image).With(claim);
    }
}
