/*
 * Builds the popup with the jar, its level bar and the two claim buttons, and sets the height of
 * the elixir. Build hands the parts that change into the view's fields, and Refresh writes to them
 * later. Refresh also calls Rise, which moves fill, surface and bubble mask together from one
 * share of the jar's height. ClaimAds builds the second button with a component of its own, which
 * keeps itself up to date.
 */
using Brindlemoor.Game;

partial class UIIdleElixir
{
    /// <summary>
    /// Two such buttons and a gap of 20 make 828, the width of the heading and the bar.
    /// </summary>
    const float Half = 404;

    [Template("Views/UIIdleElixir")]
    static SceneObject Build()
    {
        var view = new UIIdleElixir { _spriteActiveButton = Sprites.Find("Kit/Button_Green"), _spriteInActiveButton = Sprites.Find("Kit/Button_Disabled") };
        // Later children lie over earlier ones, so inside the jar the order is back glass, elixir,
        // bubbles, surface, drops and front glass. The offsets count down from the top: the
        // heading takes 570, the bar starts at 586 and ends at 646, and the advert follows at 650.
        // A change to one height moves the rest.
        return Kit.Popup(view, "Elixir/Title", 900, 1000,
            Vignette.Heading(828, 570,
                Ui.Picture("Effect/Glow").Size(1000, 900).Set<Image>(static glow => glow.Color = Color.Hex("#2FD0B0FF")).At(Align.MiddleCenter, 0, -60),
                Ui.Picture("Kit/Shine").Size(900, 900).Set<Image>(static rays => rays.Color = Color.Hex("#8CF5D870")).With(new Turning { DegreesPerSecond = 8 }).At(Align.MiddleCenter, 0, -60),
                Drinker(1, "Toast", -1), Drinker(2, "Cheer", 1),
                Ui.Box("Jar").Size(Jar.X, Jar.Y).At(Align.UpperCenter, 0, -12).With(
                    Ui.Still("Shop/BigGlass").At(Align.LowerCenter),
                    ElixirJar.Fill("Shop/BigElixir", out view._imgFill).At(Align.LowerCenter),
                    Ui.Box("Inside", new Mask()).Keep(out view._inside).With(new SceneObject("Bubbles").Size(10, 10).With(new ParticleGraphic { Emitter = Bubbles }).At(Align.LowerCenter, 0, 40)),
                    Ui.Still("Shop/ElixirTop").Keep(out view._surface), new SceneObject("Drops").Size(10, 10).With(new ParticleGraphic { Emitter = Drops })
                        .At(Align.UpperCenter, 0, -140),
                    Ui.Still("Shop/BigJar").At(Align.LowerCenter)),
                Ui.IconButton("Kit/Info", view.Info).Keep(out view._info).At(Align.UpperRight, -16, -16)).At(Align.UpperCenter),
            Level(view).At(Align.UpperCenter, 0, -586),
            // The advert of VIP days lies over it while there is one.
            Ui.Text("", 34, ink: true).Keep(out view._txtAbout).Set<Label>(static text => text.MinSize = 26).At(Align.UpperCenter, 0, -662).Size(800, 50),
            UIVip.Build(new UIVipIdleElixir(), 828).At(Align.UpperCenter, 0, -650),
            Ui.Button("Green", "Reward/Claim", view.Claim, Half).Set<Image>(image => view._imageButton = image).At(Align.LowerLeft),
            ClaimAds().At(Align.LowerRight))
            // What is claimed is seen to arrive.
            .With(new ViewCounters { _types = [FixType.YellowStar] });
    }

    /// <summary>One of those whom it makes stronger. They look at the jar.</summary>
    static SceneObject Drinker(int hero, string does, int side) => Vignette.Figure(new FigureGraphic($"Stage/{hero}") { Animation = does, Skeleton = { Scale = new(side * 1.8f, 1.8f) } }, side * 304);

    /// <summary>
    /// Rise turns a share into a height with Y, while FillAmount cuts the elixir picture by the
    /// same share. The two meet only if that picture is as high as this, and the heights in Glass
    /// are measured on the same scale.
    /// </summary>
    static readonly Vector2 Jar = new(440, 500);
    /// <summary>How wide the glass is inside, by the height above the jar's lower edge.</summary>
    [OutlivesRuns("Nobody bends it.")]
    static readonly Curve Glass = new((34, 168), (102, 316), (226, 316), (376, 132));

    /// <summary>How much is in it, of how much, and when it will be full.</summary>
    static SceneObject Level(UIIdleElixir view) => Ui.Bar("Green", 828).Size(828, 60).Keep(out view._bar).With(
        Ui.Row(14, Kit.Amount("Material/YellowStar", "", 42).Keep(out view._product), Ui.Text("", 34).Keep(out view._txtMost)).At(Align.MiddleLeft, 24, 1),
        Ui.Row(10, PanelParts.Icon("Sign/Clock", 34), Ui.Text("", 34).Keep(out view._txtFull)).Keep(out view._wait).At(Align.MiddleRight, -24, 1));

    /// <summary>The elixir's upper side rises with it, and bubbles go no higher.</summary>
    void Rise(float share)
    {
        // A share of 0.452 is 226 high, where the glass is 316 wide. At 0 the surface is switched
        // off, as its depth would come out below zero.
        var (high, wide) = (share * Jar.Y, Glass.At(share * Jar.Y));
        (_imgFill.FillAmount, _surface.Active) = (share, share > 0);
        // On a puddle it is flat.
        var deep = Math.Min(wide / 6, 2 * (high - Bottom * Jar.Y));
        // The surface is a sixth as deep as it is wide, but no deeper than twice its height above
        // the glass bottom at 35: at 40 high that is 10. It is set half its depth lower, so that
        // its middle lies at the elixir's height.
        _surface.Size(wide, deep).At(Align.LowerCenter, 0, high - deep / 2);
        // The mask stands on the jar's lower edge and grows upwards, so the bubbles inside keep
        // their place while the cut moves.
        _inside.Size(Jar.X, high).At(Align.LowerCenter);
    }

    /// <summary>
    /// Five a second, living 2.4 to 4 seconds, would make 12 to 20 at once; Most stops them at 18.
    /// They keep their white to the end of their life, and a fast one could climb 520, more than
    /// the jar's 500, so it is the mask that ends them at the surface.
    /// </summary>
    static readonly Emitter Bubbles = new()
    {
        Pictures = ["Effect/Bubble"], Rate = 5, Life = new(2.4f, 4), Area = new(110, 10), Direction = new(86, 94), Speed = new(60, 130), Size = new(14, 38), Growth = 1.3f, Sway = 10, Most = 18,
        Colors = new((0, Color.Clear), (0.15f, Color.White), (1, Color.White)),
    };

    /// <summary>One after the other, from the neck of the jar down.</summary>
    static readonly Emitter Drops = new()
    {
        Pictures = ["Effect/Star"], Rate = 1.1f, Life = new(0.8f, 0.9f), Direction = new(268, 272), Speed = new(60, 80), Pull = new(0, -360), Size = new(24, 34), Most = 4,
        Colors = new((0, Color.Clear), (0.1f, Color.White), (0.85f, Color.White), (1, Color.Clear)),
    };

    static SceneObject ClaimAds()
    {
        var claim = new UIIdleElixirClaimAds { _spriteActiveButton = Sprites.Find("Kit/Button_Blue"), _spriteInActiveButton = Sprites.Find("Kit/Button_Disabled") };
        // The reward stays in the row, and Refresh shows the advert sign or the clock beside it,
        // never both.
        var gain = Ui.Row(16, Ui.Row(14, Ui.Picture("Sign/Ad").Room(44), Ui.Term("Shop/Watch", 34)).Named("Ad").Keep(out claim._objAds),
            Kit.Amount("Material/YellowStar", "", 34).Keep(out claim._textReward),
            Ui.Row(8, PanelParts.Icon("Sign/Clock", 34), Ui.Text("", 32).Keep(out claim._textCounter)).Keep(out claim._wait)).Keep(out claim._gain);
        // The component is put on last, when its fields already hold the sprites and parts that
        // its Refresh writes to. The limit has its own line at the lower edge, outside the row, so
        // the row can move up for it.
        return Ui.Button("Blue", Ui.Box("Words").With(gain.At(Align.MiddleCenter), Ui.Text("", 28).Keep(out claim._textLimit).At(Align.LowerCenter, 0, 12).Size(360, 32)), claim.ClaimAds, Half)
            .Named("ClaimAds").Set<Image>(image => claim._imageButton = image).With(claim);
    }
}
