namespace Brindlemoor.Game;

/// <summary>How tasks look in lists.</summary>
static class MissionRows
{
    const float Width = 928, Height = 272;
    /// <summary>The columns of all lists of tasks.</summary>
    internal const float Picture = 228, Gain = 316;
    /// <summary>So much longer they are in a wide window: there most of them say all in one line.</summary>
    internal const float Wider = 360;

    public static readonly Template<UIMissionItem> Normal = new("UI/Mission/Normal", () => Build(new UIMissionItemNormal()));
    public static readonly Template<UIMissionItem> Universe = new("UI/Mission/Universe", () => Build(new UIMissionItemUniverse()));

    public static readonly Template Hand = new("UI/Mission/Hand", static () => new SceneObject("Hand").With(
        // It points at the edge of a tile: the number stays free.
        new SceneObject("Finger") { Transform = { LocalPosition = new(0, -34, 0) } }.With(new FigureGraphic("Kit/Hand") { TakesTaps = false, IsRealTime = true })));

    /// <summary>The fire's last greeting to who moves on.</summary>
    public static readonly Template Farewell = new("Effect/Farewell", static () => new SceneObject("Farewell")
    {
        Components = { new AutoDestroyObject { _isEnableDestroy = true, _isPooling = true, _existTime = 4 } },
        Children =
        {
            new SceneObject("Sparks")
            {
                Transform = { LocalPosition = new(0, 1.5f, 0) },
                Components =
                {
                    new Particles
                    {
                        Glows = true,
                        Emitter = new Emitter
                        {
                            Pictures = ["Effect/Star", "Effect/Spark"], Rate = 60, Life = new(1, 2.2f), Area = new(180, 40), Direction = new(60, 120), Speed = new(200, 520), Pull = new(0, -120),
                            Size = new(20, 52), Spin = new(-180, 180), Colors = new((0, Color.White), (0.7f, Color.White), (1, Color.Clear)), Most = 140,
                        },
                    },
                },
            },
        },
    });

    /// <summary>
    /// A picture of its own: what it is about stands out in the snow, in a wide window with somebody who waits for it. The words
    /// are in the sky, and what it brings hangs on the right, over the button that leads there.
    /// </summary>
    static SceneObject Build(UIMissionItem row)
    {
        (row._gains, row._showsBuilding) = (2, true);
        var claim = Ui.Button("Green", "Reward/Claim", row.Claim, 220).Named("Claim").Keep(out row.btnClaim)
            .With(new ScaleMotion { check = CheckType.Forever, start = Vector3.One, finish = new(1.05f, 1.05f, 1), duration = 0.5f });
        var who = new SceneObject("Who").Size(10, 10).With(row._who = new FigureGraphic("Worker/0") { TakesTaps = false, IsRealTime = true, Skeleton = { Scale = new(1.4f) } }).At(Align.LowerLeft, 322, 34);
        var title = Ui.Text("", 45).Keep(out row.txtMission).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align, text.Vertical) = (true, 28, TextAlign.Start, TextVertical.Bottom));
        var bar = Ui.Bar("Green", 300).Keep(out row._progress).With(Ui.Text("", 29).Set<Label>(static text => text.MinSize = 20).Keep(out row.txtProcess).Fill(12, 4, 12, 2));
        var why = Ui.Text("", 32, ink: true).Set<Label>(text => (row._txtWhy, text.Align, text.MinSize, text.Wrap, text.Vertical) = (text, TextAlign.Start, 26, true, TextVertical.Top));
        return Ui.Picture("Kit/Yard_Wide0", "Task").Set<Image>(land => row._land = land).Size(Width, Height).With(new LayoutElement { PreferredWidth = Width, PreferredHeight = Height }).Widens(Wider).With(row, new WhenWide(isWide =>
        {
            var left = isWide ? 400 : Picture + 36;
            var room = Width + (isWide ? Wider : 0) - left - Gain - 30;
            who.Active = isWide;
            title.At(Align.UpperLeft, left, -12).Size(room, 128);
            bar.At(Align.LowerLeft, left, 68).Size(room, bar.Rect.Size.Y);
            why.At(Align.LowerLeft, left, 30).Size(room, 74);
        })).With(
            Sight(row).Keep(out row._posHint).At(Align.MiddleLeft, 14)
                .With(Ui.Picture("ExtraIcon/Build", "Kind").Size(64, 64).Keep(out row.imgTypeMission).At(Align.LowerRight, 8, -4), Tick(96).Keep(out row._done).At(Align.LowerRight, 16, -4)),
            who, title, bar, why,
            Ui.Picture("Kit/Well_Gift", "Gain").Size(Gain, Height - 28).At(Align.MiddleRight, -14).With(
                Prize(out row.uiReward, Gain, 124, 0.86f).At(Align.UpperCenter, 0, -12),
                Ui.Button("Blue", "Go", row.Go, 220).Named("Go").Keep(out row.btnGo).At(Align.LowerCenter, 0, 8), claim.At(Align.LowerCenter, 0, 8)));
    }

    /// <summary>What a task brings: pictures with their numbers, in the middle of their place.</summary>
    public static SceneObject Prize(out UIReward reward, float width, float height, float scale)
    {
        var tiles = new SceneObject("Tiles") { Transform = { LocalScale = new(scale, scale, 1) } }.With(LootRow.Build(out reward).At(Align.MiddleCenter)).At(Align.MiddleCenter);
        reward._isGain = true;
        return new SceneObject("Prize").Size(width, height).With(tiles);
    }

    /// <summary>What it is about.</summary>
    static SceneObject Sight(UIMissionItem row) => new SceneObject("Sight").Size(Picture, Height - 24).With(new Image { Color = Color.Clear }, new Button { Clicked = row.Hint }).With(
        Ui.Picture("Material/Wood", "Goal").Set<Image>(static image => (image.KeepsAspect, image.TakesTaps) = (true, false)).Keep(out row.imgMission).Fill(4, 12, 4, 6));

    /// <summary>Lies over the picture of what is done.</summary>
    public static SceneObject Tick(float size) => Ui.Still("Kit/Done", "Done").Size(size, size);
}
