/*
 * Builds the task windows of the main village and of a side village in code. Build makes the view
 * first, and helpers such as Head, Road and Call then create one piece each and hand its parts to
 * the fields of the view or its title through Keep(out ...). Sizes that depend on the window's
 * shape are set in WhenWide callbacks, which place the same objects anew for an upright or a wide
 * window. Sibling order decides what covers what, so the order of the children matters.
 */
using Brindlemoor.Game;

partial class UIMissionNormal
{
    const float Width = 1000, HeadHeight = 196, Gap = 16;
    /// <summary>In an upright window the way to the next village lies below what is told of it.</summary>
    const float RoadHeight = 280, WideRoad = 132;
    /// <summary>In a wide window the tasks stand side by side.</summary>
    const float Wider = 988, Flat = 1170;
    const float SideHeight = 70, SideWidth = 420;

    /// <summary>
    /// The pieces have to exist before Fit runs, because it reads _sideTasks and looks up the child
    /// named "Window"; that is why its WhenWide is attached last.
    /// </summary>
    [Template("Views/UIMissionNormal")]
    static SceneObject Build()
    {
        var view = new UIMissionNormal
        {
            missionPrb = MissionRows.Normal, title = new UITitleMission(), effNextMap = MissionRows.Farewell,
            btnGreen = Sprites.Find("Kit/Button_Green"),
        };
        // Tasks and call both start 212 below the top, the head's 196 and a gap of 16. The clear
        // Block comes last and so lies over all the other pieces, and the title gets its image to
        // switch.
        var list = Kit.Popup(view, "Mission/Title", Width, Flat,
            MissionRows.List().Keep(out view.container).At(Align.UpperCenter, 0, -HeadHeight - Gap),
            Call(view).At(Align.UpperCenter, 0, -HeadHeight - Gap),
            // The hand that points at its gift reaches over what lies below.
            Head(view).At(Align.UpperCenter),
            Road(view).At(Align.LowerCenter),
            SideTasks(view),
            Ui.Box("Block", new Image { Color = Color.Clear }).Keep(out view.blockInteraction).Set<Image>(image => view.title.blockInteraction = image.Object));
        // Behind the window.
        view._content.With(Ui.Box("Feast").With(Feast.Light(), Feast.Crowd(),
            new SceneObject("Confetti").Size(10, 10).With(new ParticleGraphic { Emitter = Emitters.Confetti }).At(Align.MiddleCenter, 0, 500))
            .FillWindow().Keep(out view._feast));
        // It was added after the window, so without this the light and the crowd would cover the
        // tasks.
        view._feast.SiblingIndex = 0;
        // Stays in front of the window, unlike the feast, and doesn't play until it is started
        // through the title's _cheer.
        view._content.With(new SceneObject("Cheer").Size(10, 10).With(new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false })
            .Keep(out view.title._cheer).At(Align.MiddleCenter, 0, 300));
        // The flag is ignored because Fit asks WidePage itself. Upright without tasks the height
        // is 144 + 196 + 16 + 280 = 636, each row adds its own height and a gap, and visible side
        // tasks add 86.
        return list.With(new WhenWide(_ => view.Fit()));
    }

    /// <summary>Upright it is as high as its tasks need.</summary>
    void Fit() => _content.Find("Window")!.Rect.Size = WidePage.IsWide
        ? new(Width + Wider, Flat) : new(Width, 144 + HeadHeight + Gap + _rows * (MissionRows.Height + Gap) + (_sideTasks.Active ? SideHeight + Gap : 0) + RoadHeight);

    /// <summary>Between the tasks and the road, or beside the chapter's name where the window is wide.</summary>
    static SceneObject SideTasks(UIMissionNormal view)
    {
        var way = Ui.Button("Pale_Small", Ui.Row(12, PanelParts.Icon("FeatureUnlockIcon/SIDEQUEST", 48), Ui.Text("", 32, ink: true).Keep(out view._txtSideTasks))
            .At(Align.MiddleCenter, 0, 3),
            view.OpenSideTasks, SideWidth)
            .Named("SideTasks").Badged(Badges.SideQuests).Keep(out view._sideTasks);
        return way.With(new WhenWide(isWide =>
        {
            // In the wide window it keeps left of the gift's column. Upright it stands 280 + 16 =
            // 296 above the lower edge, just over the road, in the 86 that Fit adds for it.
            if (isWide) way.At(Align.UpperRight, -MissionRows.Gain - 40, -20).Size(SideWidth, SideHeight);
            else way.At(Align.LowerCenter, 0, RoadHeight + Gap).Size(SideWidth, SideHeight);
        }));
    }

    /// <summary>The way to the next village: whoever walks there lights a lamp after the other, and when all are lit it is a button.</summary>
    static SceneObject Road(UIMissionNormal view)
    {
        // Room kept free at the right end of the way, extra room for the sleeper in a wide window,
        // and the width of the two village pictures.
        const float end = 226, sleeper = 92, home = 196;
        var text = Ui.Text("", 42).Set<Label>(static text => (text.MinSize, text.Wrap) = (26, true)).Keep(out view.txtNextMap);
        var way = new SceneObject("Way").With(Ui.Still("Kit/Round", "Path").Set<Image>(static path => path.Color = Color.Hex("#EBCFA8")).Stretch(Align.LowerCenter, 16, -72));
        // The anchor is set after At, which would otherwise place every lamp at the centre; LampAt
        // gives the share of the way's width. The rounds of the loop share one i, so this relies
        // on Set running its action at once: after the loop i would lie past the last lamp.
        for (var i = 0; i < view._lamps.Length; i++)
            way.With(Ui.Still("MapVisual/Lamp").Keep(out view._lamps[i]).Size(96, 102).At(Align.LowerCenter, 0, 6)
                .Set<SceneObject>(lamp => lamp.Rect.Anchor = new(view.LampAt(i), 0)));
        // Added after the lamps, so he walks in front of them.
        way.With(Vignette.Villager("7", "Carry_Pack", -0.72f, 0).At(Align.LowerCenter, 0, 8).Keep(out view._walker));
        // Upright one sees where it begins, too.
        var here = Ui.Still("MapVisual/Place0", "Here").Keep(out view._home).Size(home, home * 0.75f).At(Align.LowerLeft, 14, 8);
        var small = Ui.Box("There").With(PanelParts.Icon("MapVisual/Hidden", 170).Keep(out view._nextMap));
        var button = Ui.Button("Green", Ui.Box("Road").With(text, here, way, small,
            PanelParts.Icon($"Hero/{DataManager.Live.Config.Tutorial_HeroIdHero}", 104).Named("Sleeper").Keep(out view._sleeper)), view.AskToLeave, Width - 72)
            .Size(Width - 72, RoadHeight).Widens(Wider).Set<Button>(static button => button.Feedback = Feedback.Scale).Keep(out view.imgBtnNextMap).With(Kit.Badge().Keep(out view.notifiBtnNextMap));
        // The dusk with the far village comes before the button and so lies behind it.
        var road = new SceneObject("Ahead").Size(Width - 72, RoadHeight).Widens(Wider)
            .With(Vignette.Framed(Width - 72, RoadHeight, Ui.Still("Kit/Night").Fill(),
                Ui.Still("MapVisual/Place1", "There").Keep(out view._ahead).Size(home, home * 0.75f).At(Align.LowerRight, -14, 8))
                .Widens(Wider).Keep(out view._dusk).At(Align.MiddleCenter), button.At(Align.MiddleCenter));
        // Each change of shape sets every position and size again, so nothing is left over from
        // the other shape. HasSleeper counts as it is when this runs.
        return road.With(new WhenWide(isWide =>
        {
            // The 118 for the lamps is their height of 102 and the 16 below them. Upright the
            // words therefore end 14 + 148 = 162 from the top, exactly where the way begins.
            const float words = 960, lamps = 118;
            // A flat strip has no room for a village.
            (small.Active, here.Active, view._ahead.Object.Active) = (isWide, !isWide, !isWide);
            // Only the height is replaced, so the width that Widens looks after stays as it is.
            foreach (var part in new[] { road, view._dusk, button }) part.Rect.Size = part.Rect.Size with { Y = isWide ? WideRoad : RoadHeight };
            // Upright with a sleeper the words are 564 wide and end at 598 of 928. He begins 310
            // from the right edge, at 618, so 20 stay free between them.
            text.At(isWide ? Align.MiddleLeft : Align.UpperLeft, 34, isWide ? 2 : -14)
                .Size(isWide ? words : Width - (HasSleeper ? 436 : 140), isWide ? WideRoad - 18 : RoadHeight - lamps - 14);
            view._nextMap.Object.At(isWide ? Align.MiddleRight : Align.LowerRight, -18, isWide ? 2 : -22);
            // Upright he lies beside the words that speak of him.
            view._sleeper.At(isWide ? Align.MiddleRight : Align.LowerRight, isWide ? -196 : -214, isWide ? 2 : 130).Size(isWide ? 104 : 96, isWide ? 104 : 96);
            // Wide, the way starts at 1020, behind words that end at 994. With a sleeper it stops
            // 226 + 92 = 318 from the right, clear of his left edge at 196 + 104 = 300.
            way.Fill(isWide ? words + 60 : home + 34, 16, end + (HasSleeper && isWide ? sleeper : 0), isWide ? 10 : RoadHeight - lamps);
        }));
    }

    /// <summary>
    /// The title gets the green fill to move. The yellow one goes to the first place among the
    /// bar's children, so that it lies beneath the rest.
    /// </summary>
    static SceneObject Way(UITitleMission title, float width)
    {
        var bar = Ui.Bar("Green", width).Set<ProgressBar>(bar => title.rectProcess = bar.Fill!);
        var ready = Ui.Picture("Kit/Bar_Yellow", "Ready").Fill().Set<Image>(static fill => fill.Color = Color.White.WithAlpha(0.75f)).Keep(out title._ready);
        bar.With(ready);
        ready.SiblingIndex = 0;
        return bar;
    }

    /// <summary>The next village, with its news beside it or below.</summary>
    static SceneObject Call(UIMissionNormal view)
    {
        // The picture's inset of 22 on each side leaves the frame's border visible.
        var frame = Ui.Picture("Kit/Window", "Frame").Size(860, 560).With(Ui.Picture("MapVisual/0", "Village").Keep(out view._calling).Fill(22, 22, 22, 22));
        var call = Ui.Text("", 60, ink: true).Set<Label>(static text => (text.MinSize, text.Wrap) = (36, true)).Keep(out view._txtCall);
        var news = Ui.Text("", 36, ink: true).Set<Label>(static text => (text.MinSize, text.Color, text.Wrap) = (24, PanelParts.Soft, true)).Keep(out view._txtNews);
        return new SceneObject("Call").Keep(out view._call).With(frame, call, news).With(new WhenWide(isWide =>
        {
            view._call.Size(Width - 72 + (isWide ? Wider : 0), 760);
            // Wide, picture and words move 480 to either side of the centre. Each is 860 wide, so
            // 100 stay free between them; upright they share the centre, and the words begin at
            // 600, below a picture that ends at 580.
            var side = isWide ? 480 : 0;
            frame.At(Align.UpperCenter, -side, -20);
            call.At(Align.UpperCenter, side, isWide ? -180 : -600).Size(860, isWide ? 160 : 80);
            news.At(Align.UpperCenter, side, isWide ? -350 : -680).Size(860, isWide ? 100 : 50);
        }));
    }

    /// <summary>The village itself, its chapter, the bar to the next milestone and what waits there, on the columns of the tasks below.</summary>
    static SceneObject Head(UIMissionNormal view)
    {
        // The middle column is what picture and gift leave over. Its 30 are the gift's distance of
        // 16 from the edge and 14 between the two, so a change to either side column moves the
        // texts and the bar along.
        const float left = MissionRows.Picture + 36, gift = MissionRows.Gain, middle = Width - 72 - left - gift - 30;
        var title = view.title;
        title.handPrb = MissionRows.Hand;
        // Both lines of text share the column's left edge and width and differ only in size, top
        // and height.
        SceneObject Words(float size, float top, float height) => Ui.Text("", size).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 26))
            .At(Align.UpperLeft, left, top).Size(middle, height).Widens(Wider);
        // A tap anywhere on the gift's well asks for the reward. The tick above it takes no taps,
        // so it can't keep them from the button, and rewardTaps groups the goods so that the title
        // can govern theirs.
        return Vignette.Heading(Width - 72, HeadHeight).Widens(Wider).Named("Milestone").With(title).With(
            Ui.Picture("MapVisual/0", "Village").Set<Image>(static image => image.KeepsAspect = true).Keep(out title._village).Size(MissionRows.Picture, HeadHeight).At(Align.MiddleLeft, 18),
            Words(52, -18, 62).Keep(out title.txtNameMap), Words(32, -82, 42).Set<Label>(static text => text.MinSize = 26).Keep(out title._chapter),
            Way(title, middle).With(Ui.Text("", 30).Keep(out title.txtProcess).Fill(0, 4)).Widens(Wider).At(Align.LowerLeft, left, 22),
            Ui.Picture("Kit/Well_Gift", "Reward").Size(gift, HeadHeight - 32).With(new Button { Clicked = view.GetMapReward }).With(
                Ui.Row(6, Ui.Term("Mission/GiftNumber", 32, ink: true), Ui.Text("", 32, ink: true).Keep(out title.txtCurrentMilestone),
                    Ui.Term("Mission/GiftOf", 32, ink: true), Ui.Text("", 32, ink: true).Keep(out title.txtMaxMilestone)).At(Align.UpperCenter, 0, -8),
                LootRow.Build(out title.reward, UITitleMission.GiftScale, 10).With(title.rewardTaps = new CanvasGroup()).At(Align.LowerCenter, 0, 10),
                Ui.Picture("Kit/Check_On").Keep(out title.taken).Set<Image>(static tick => tick.TakesTaps = false).At(Align.MiddleCenter)).At(Align.MiddleRight, -16));
    }
}

partial class UIMissionUniverse
{
    [Template("Views/UIMissionUniverse")]
    static SceneObject Build()
    {
        var view = new UIMissionUniverse { missionPrb = MissionRows.Universe };
        // The height stays at 1000 however many tasks there are, so the list scrolls instead of
        // stretching the window as Fit does. Wide, it is as broad as the main village's window,
        // 1000 + 988.
        return Kit.Popup(view, "Mission/Title", 1000, 1000, Ui.Scroll(MissionRows.List().Keep(out view.container))).SizedWhenWide(1988, 1000);
    }
}
