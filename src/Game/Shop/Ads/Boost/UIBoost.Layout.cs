/*
 * Builds the boost window as a tree of objects and wires its parts while doing so. Each part is
 * created first, then Keep(out ...) puts the labels, images and marks into its fields as they are
 * made, and With hangs the part itself onto an object of the tree. Build sets up the claim button
 * and asks Duration and Gift for the two larger areas. A field that is missed here stays null
 * until its part draws.
 */
using Brindlemoor.Game;

partial class UIBoost
{
    /// <summary>
    /// Picture is the height of the vignette in Duration, and the description is placed by it, so
    /// both follow when it changes.
    /// </summary>
    const float Width = 880, Height = 1130, Picture = 450;

    [Template("Views/UIBoost")]
    static SceneObject Build()
    {
        var view = new UIBoost();
        var claim = new UIBoostClaim { _spInActive = Sprites.Find("Kit/Button_Disabled_Large") };
        var price = Ui.Row(18, PanelParts.Icon("CommonIcon/Goods", 84), Ui.Term("Boost/Ready", 50).Keep(out claim._word), Ui.Text("", 40).Keep(out claim._txtReward).Set<Label>(static text => text.Color = PanelParts.Wanted));
        // The description lies at -450 - 84 = -534. Duration lowers the gain line by the same 84
        // beneath its picture, so the two have to be moved together. The claim part hangs on the
        // button, whose image it keeps to change the sprite at the limit.
        return Kit.Popup(view, "Boost/Title", Width, Height,
            Duration().At(Align.UpperCenter),
            Ui.Text("", 32, ink: true).Set<Label>(static text => text.MinSize = 26).With(new UIBoostDescMulti()).At(Align.UpperCenter, 0, -Picture - 84).Size(790, 44),
            Gift().At(Align.LowerCenter, 0, 4),
            Ui.Text("", 28, ink: true).Keep(out claim._txtLimit).At(Align.LowerCenter, 0, 198).Size(600, 38).Set<Label>(static text => text.Color = PanelParts.Soft),
            Ui.Button("Green_Large", price.At(Align.MiddleCenter, 0, 5), claim.Claim, 640).Named("Claim").With(claim).Set<Image>(image => claim._button = image).At(Align.LowerCenter, 0, 244)
                .With(Ui.Picture("Kit/Badge_Blue", "Ad").Size(54, 54).With(Ui.Picture("Sign/Ad").Fill(10, 10, 10, 10)).Keep(out claim._adIcon).At(Align.UpperRight, 12, 12)));
    }

    /// <summary>What all of it would be in the middle of the village, and for how long.</summary>
    static SceneObject Duration()
    {
        var duration = new UIBoostProgressDuration();
        // Both texts are children of the bar, so they vanish with it when no boost runs.
        var bar = Ui.Bar("Orange", 640).Keep(out duration._bar)
            .With(Ui.Text("", 30).Set<Label>(static text => text.Align = TextAlign.Start).Keep(out duration._txtDuration).Fill(24, 4, 300, 4),
                Ui.Text("", 28).Set<Label>(static text => text.Align = TextAlign.End).Keep(out duration._txtMax).Fill(300, 4, 24, 4));
        // The part hangs on the picture and not on the bar, since it switches the bar off and on.
        // Bar and gain line are added after the scenery.
        return Vignette.Build(808, Picture,
            Ui.Still("Kit/Shine").Size(1100, 1100).Set<Image>(static rays => rays.Color = Color.Hex("#FFE9A848")).With(new Turning { DegreesPerSecond = 4 })
                .At(Align.MiddleCenter, 120, -40),
            Kit.Glow("#FFC45A90", 900, 620).At(Align.LowerCenter, 120, -110),
            Ui.Still("Boost/Mountain").Set<Image>(static goods => goods.KeepsAspect = true).Size(500, 396).At(Align.LowerCenter, 64, 30),
            Vignette.Villager("0", "Cheer", -1.35f, -246), Vignette.Villager("1", "Cheer", 1.35f, 334),
            // Beside the load: one wants to see what there will be twice of.
            Ui.Still("Boost/Burst").Size(190, 190).At(Align.LowerCenter, 286, 230).With(Ui.Text("", 76).Keep(out duration._txtX).At(Align.MiddleCenter, 0, 2).Size(130, 96)))
            .Named("Duration").With(duration).With(
            bar.At(Align.LowerCenter, 0, 22), Ui.Text("", 62, ink: true).Keep(out duration._txtGain).Set<Label>(static text => (text.MinSize, text.Color) = (36, PanelParts.Better)).At(Align.LowerCenter, 0, -84).Size(790, 80));
    }

    /// <summary>So many boosts a day, and then something on top: a bar that fills on the way to it.</summary>
    static SceneObject Gift()
    {
        // In the well of 800 the way ends at 28 + 560 = 588 and the gift begins at 800 - 28 - 136
        // = 636, which leaves 48 between them.
        const float way = 560, edge = 28;
        // As many marks as SOBoostReward wants claims, from the same setting, so the last mark and
        // the gift fall together.
        var reward = new UIBoostReward { _ticks = new SceneObject[DataManager.Live.Config.Boost_Claim2Reward] };
        var bar = Ui.Picture("Kit/Bar", "Way").Size(way, 44);
        for (var i = 0; i < reward._ticks.Length; i++)
        {
            var step = way / reward._ticks.Length;
            // A mark reaches from the left edge to its own step, not just over its slice: three of
            // them are about 187, 373 and 560 wide, and a later one covers those before it.
            bar.With(Ui.Still("Kit/Bar_Orange", "Done").Size(step * (i + 1), 44).Keep(out reward._ticks[i]).At(Align.MiddleLeft));
        }
        // Between the steps there is a notch.
        for (var i = 1; i < reward._ticks.Length; i++) bar.With(Ui.Still("Kit/White", "Notch").Set<Image>(static notch => notch.Color = Color.Hex("#8189C4")).Size(4, 24).At(Align.MiddleLeft, way / reward._ticks.Length * i - 2));
        // The box around the loot lets taps through, so a tap on the goods still reaches the
        // button beneath and calls Press. The deep well is kept as _place because the hint is
        // shown at its position.
        return Ui.Picture("Kit/Well_Gift", "Gifts").Size(800, 178).With(reward).With(
            Ui.Text("", 36, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 26)).Keep(out reward._says)
                .At(Align.UpperLeft, edge, -26).Size(way, 50),
            bar.At(Align.LowerLeft, edge, 40),
            Kit.Glow("#FFC45AC0", 260, 260).At(Align.MiddleRight, 34),
            Ui.Picture("Kit/Well_Deep", "Gift").Size(136, 136).With(new Button { Clicked = reward.Press }).Keep(out reward._place).At(Align.MiddleRight, -edge).With(
                Ui.Box("What", new CanvasGroup { BlocksTaps = false }).With(LootRow.Build(out reward._what, 0.86f).At(Align.MiddleCenter)),
                Ui.Still("Boost/Bow").Size(92, 56).At(Align.UpperCenter, 0, 30), Kit.Badge().Keep(out reward._gift),
                Ui.Picture("Sign/Check", "Received").Size(64, 64).Keep(out reward._received).At(Align.LowerRight, 6, -6)));
    }
}
