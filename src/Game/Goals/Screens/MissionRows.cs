namespace Brindlemoor.Game;

/// <summary>How tasks look in lists.</summary>
static class MissionRows
{
    const float Width = 928;
    internal const float Height = 272;
    /// <summary>The columns of all lists of tasks.</summary>
    internal const float Picture = 228, Gain = 264;
    /// <summary>So much longer rows are in a wide window: there most of them say all in one line.</summary>
    internal const float Wider = 360;
    /// <summary>How large a card is where three stand side by side.</summary>
    internal static readonly Vector2 Poster = new(628, 676);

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

    /// <summary>The open tasks: below one another, or side by side where the window is wide.</summary>
    public static SceneObject List()
    {
        var grid = new GridLayout { Spacing = new(16, 16), Align = Align.UpperCenter };
        return new SceneObject("Tasks").With(grid, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            new WhenWide(isWide => (grid.Cell, grid.Columns) = isWide ? (Poster, 3) : (new(Width, Height), 1)));
    }

    /// <summary>A card: what it is about stands in the snow, where there is room with somebody who waits for it. The words are on paper, and so is what it brings, beside the button that leads there.</summary>
    static SceneObject Build(UIMissionItem row)
    {
        row._showsBuilding = true;
        var claim = Ui.Button("Green", "Reward/Claim", row.Claim, 220).Named("Claim").Keep(out row.btnClaim)
            .With(new ScaleMotion { check = CheckType.Forever, start = Vector3.One, finish = new(1.05f, 1.05f, 1), duration = 0.5f });
        var go = Ui.Button("Blue", "Go", row.Go, 220).Named("Go").Keep(out row.btnGo);
        var who = new SceneObject("Who").Size(10, 10)
            .With(row._who = new FigureGraphic("Worker/0") { TakesTaps = false, IsRealTime = true, Skeleton = { Scale = new(1.4f) } }).At(Align.LowerCenter, 178, 4);
        var words = Ui.Text("", 29, ink: true).Set<Label>(text => row._txtSays = text);
        var says = Kit.Speech(296, 102, words, 96).At(Align.UpperRight, -6, -6);
        var title = Ui.Text("", 46, ink: true).Keep(out row.txtMission).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 28));
        var bar = Ui.Bar("Green", 300).Keep(out row._progress).With(Ui.Text("", 31).Set<Label>(static text => text.MinSize = 20).Keep(out row.txtProcess).Fill(20, 4, 20, 2));
        words.Fill(14, 12, 14, 10);
        var sight = Sight(row).Keep(out row._posHint).With(Ui.Picture("ExtraIcon/Build", "Kind").Size(64, 64).Keep(out row.imgTypeMission).At(Align.LowerRight, 8, -4),
            Tick(96).Keep(out row._done).At(Align.LowerRight, 16, -4));
        var scene = Vignette.Framed(Picture, Height - 24, Ui.Picture("Kit/Yard_Wide0", "Land").Set<Image>(land => (row._land, land.TakesTaps) = (land, false))
            .Size(700, 340).At(Align.LowerCenter, 0, -8),
            Ui.Still("Kit/Shine", "Light").Keep(out row._light).Size(480, 480).At(Align.MiddleCenter), who, says);
        var prize = Prize(out row.uiReward, Gain, 124, 0.86f);
        var gain = Ui.Picture("Kit/Well_Gift", "Gain").With(prize, go, claim);
        return Ui.Picture("Kit/Recipe", "Task").Size(Width, Height).With(row, new WhenWide(isWide =>
        {
            var (left, room) = isWide ? (24, Poster.X - 48) : (Picture + 36, Width - Picture - Gain - 66);
            who.Active = says.Active = isWide;
            row._gains = 2;
            prize.Find("Tiles")!.Transform.LocalScale = new Vector3(isWide ? 1.12f : 0.86f);
            scene.At(isWide ? Align.UpperCenter : Align.MiddleLeft, isWide ? 0 : 12, isWide ? -12 : 0).Size(isWide ? Poster.X - 24 : Picture, isWide ? 310 : Height - 24);
            sight.At(isWide ? Align.UpperLeft : Align.MiddleLeft, isWide ? 26 : 14, isWide ? -28 : 0).Size(isWide ? 300 : Picture - 4, isWide ? 286 : Height - 34);
            title.At(Align.UpperLeft, left, isWide ? -324 : -14).Size(room, isWide ? 112 : 128);
            bar.At(Align.LowerLeft, left, isWide ? 192 : 58).Size(room, bar.Rect.Size.Y);
            var text = title.Get<Label>()!;
            (text.Size, text.Align, text.Vertical) = isWide ? (46, TextAlign.Center, TextVertical.Middle) : (36, TextAlign.Start, TextVertical.Bottom);
            gain.At(isWide ? Align.LowerCenter : Align.MiddleRight, isWide ? 0 : -12, isWide ? 14 : 0).Size(isWide ? Poster.X - 28 : Gain, isWide ? 166 : Height - 24);
            // Where there is only to wait, it has the whole place.
            row._placePrize = isAlone => prize.At(isAlone ? Align.MiddleCenter : isWide ? Align.MiddleLeft : Align.UpperCenter, isWide && !isAlone ? 42 : 0, isWide || isAlone ? 0 : -12);
            row._placePrize(!go.Active && !claim.Active);
            foreach (var button in new[] { go, claim }) button.At(isWide ? Align.MiddleRight : Align.LowerCenter, isWide ? -30 : 0, isWide ? 0 : 10);
        })).With(scene, sight, title, bar, gain);
    }

    /// <summary>What a task brings: pictures with their numbers.</summary>
    public static SceneObject Prize(out UIReward reward, float width, float height, float scale, Align side = Align.MiddleCenter)
    {
        var tiles = new SceneObject("Tiles") { Transform = { LocalScale = new(scale, scale, 1) } }.With(LootRow.Build(out reward).At(side)).At(side);
        reward._isGain = true;
        return new SceneObject("Prize").Size(width, height).With(tiles);
    }

    /// <summary>What it is about.</summary>
    static SceneObject Sight(UIMissionItem row) => new SceneObject("Sight").Size(Picture, Height - 24).With(new Image { Color = Color.Clear }, new Button { Clicked = row.Hint }).With(
        Ui.Picture("Material/Wood", "Goal").Set<Image>(static image => (image.KeepsAspect, image.TakesTaps) = (true, false)).Keep(out row.imgMission).Fill(4, 12, 4, 6));

    /// <summary>Lies over the picture of what is done.</summary>
    public static SceneObject Tick(float size) => Ui.Still("Kit/Done", "Done").Size(size, size);
}
