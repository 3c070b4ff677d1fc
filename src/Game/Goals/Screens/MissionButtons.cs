namespace Brindlemoor.Game;

/// <summary>The buttons of the village's screen that lead to the tasks and to the map of the road.</summary>
static class MissionButtons
{
    /// <summary>A light behind the button that pulses until the player looks.</summary>
    static readonly Template Beckon = new("UI/Mission/Beckon", static () => Ui.Picture("Kit/Glow").Size(132, 132)
        .Set<Image>(static light => (light.Color, light.TakesTaps) = (Color.Hex("#FFD24A"), false)).At(Align.MiddleCenter)
        .With(new ScaleMotion { check = CheckType.Forever, start = new(0.9f, 0.9f, 1), duration = 0.7f }));

    public static UIButtonItem Normal()
    {
        var button = new UIButtonMissionNormal { _effTutorialSmall = Beckon };
        // What is done in the village calls in the line below; side tasks only wait in the list.
        Kit.Side(button, "FeatureUnlockIcon/TASK", "Mission/Title", "Yellow").Object.Badged(Badges.SideQuests);
        var behind = new SceneObject("Behind").Size(10, 10).At(Align.UpperCenter, 0, -52);
        button.Object.With(behind);
        behind.SiblingIndex = 0;
        button._posTutorialSmall = behind;
        return button;
    }

    public static UIButtonItem Universe()
    {
        var button = new UIButtonMissionUniverse();
        Kit.Side(button, "FeatureUnlockIcon/TASK", "Mission/Title", "Yellow").Object.Badged(Badges.Missions);
        return button;
    }

    public static UIButtonItem Road() => Kit.Side(new UIButtonMapProgress(), "FeatureUnlockIcon/MAP", "Road/Button");

    /// <summary>The line of the next task, and how far its dark upper edge rises above the paper.</summary>
    const float LineWidth = 1032, LineHeight = 134, AheadHeight = 64;
    /// <summary>What the upper edge keeps free at its ends, and how large the next village and each gift stand there.</summary>
    const float AheadMargin = 18, VillageWidth = 150, GiftScale = 0.72f, GiftWidth = 132 * GiftScale + 6;

    /// <summary>A line at the lower edge: a picture, what to do and how far it is, what it brings, and one button.</summary>
    public static UIButtonItem Next()
    {
        const float picture = 100, way = 200, right = way + 28, gain = 98, words = picture + 34;
        const int most = 3;
        var row = new UIMissionItemNext { _gains = most };
        var button = new UIButtonNextMission { _row = row, _size = new(LineWidth, LineHeight) };
        var go = Ui.Button("Blue", "Go", button.OnClick, way);
        var name = Ui.Text("", 37, ink: true)
            .Set<Label>(static text => (text.Wrap, text.MinSize, text.Align, text.Vertical) = (true, 26, TextAlign.Start, TextVertical.Middle)).Keep(out row.txtMission);
        var progress = Ui.Bar("Green", 0).Keep(out row._progress)
            .With(Ui.Text("", 29).Set<Label>(static text => text.MinSize = 26).Keep(out row.txtProcess).Fill(12, 4, 12, 2)).At(Align.LowerLeft, words, 12);
        row._placeWords = gains =>
        {
            var taken = right + gain * Math.Min(gains, most) + 14;
            name.Fill(words, 58, taken, 6);
            progress.Size(LineWidth - words - taken, progress.Rect.Size.Y);
        };
        new SceneObject("NextMission").Size(LineWidth, LineHeight).With(button).With(
            Ahead(button),
            Ui.Picture("Kit/Panel", "Task").Fill().With(row, new NightPaper(), new Button { Clicked = button.OnClick }).With(
                Kit.Framed(Ui.Picture("Material/Wood", "Goal").Keep(out row.imgMission), picture).At(Align.MiddleLeft, 14).Keep(out row._posHint)
                    .With(Ui.Picture("ExtraIcon/Build", "Kind").Size(40, 40).Keep(out row.imgTypeMission).At(Align.LowerRight, 8, -8),
                        MissionRows.Tick(62).Keep(out row._done).At(Align.LowerRight, 16, -12)),
                name, progress,
                MissionRows.Prize(out row.uiReward, gain * most, 100, 0.68f, Align.MiddleRight).At(Align.MiddleRight, -right),
                go.Named("Go").Keep(out row.btnGo).At(Align.MiddleRight, -16),
                Ui.Button("Green", "Reward/Claim", button.OnClick, way).Named("Claim").Keep(out row.btnClaim).At(Align.MiddleRight, -16)),
            Call(button),
            button._fight = Ui.Button("Green", "Mission/NextFight", ToFights, 520).Named("NextFight").At(Align.MiddleCenter));
        return button;
    }

    static void ToFights() => UISelectMap.Open();

    /// <summary>The village is done: the next one shows itself as large as news can be, with the one thing to do for it.</summary>
    static SceneObject Call(UIButtonNextMission button)
    {
        const float width = 1032, height = 330, picture = 400, left = picture + 46, right = 28;
        var call = Ui.Box("Call").Size(width, height).Keep(out button._call).With(new PopIn { From = 0.6f }).At(Align.LowerCenter).With(
            Ui.Picture("Effect/Glow", "Light").Size(width + 500, height + 420).Set<Image>(static light => (light.Color, light.TakesTaps) = (Color.Hex("#FFD24A"), false)).At(Align.MiddleCenter),
            Ui.Picture("Kit/Panel", "Paper").Fill().With(
                Ui.Picture("Kit/Window", "Frame").Size(picture, height - 36).At(Align.MiddleLeft, 18).With(Ui.Picture("MapVisual/0", "Village").Keep(out button._calling).Fill(20, 20, 20, 20)),
                Ui.Text("", 54, ink: true).Set<Label>(static text => text.MinSize = 36).Keep(out button._txtCall).Fill(left, 234, right, 22),
                Ui.Text("", 32, ink: true).Set<Label>(static text => (text.MinSize, text.Color) = (24, PanelParts.Soft)).Keep(out button._txtNews).Fill(left, 176, right, 98),
                button._reward = Ui.Button("Green_Large", "Mission/LastReward", UIButtonNextMission.OpenList, width - left - right).Named("LastReward").At(Align.LowerRight, -right, 26),
                button._road = Ui.Button("Green_Large", "Mission/NextVillage", UIButtonNextMission.AskToLeave, width - left - right).Named("NextVillage").At(Align.LowerRight, -right, 26)));
        call.Active = false;
        return call;
    }

    /// <summary>The upper edge of the same card: what the tasks lead to, with a bar that fills with every one of them. It leads to the map, where one sees what waits in the next village.</summary>
    static SceneObject Ahead(UIButtonNextMission button)
    {
        // So much of it lies behind the paper, with its round corners.
        const float behind = 60;
        // What the bar leads to stands at its end, and looks out above it.
        return Ui.Picture("Kit/Panel_Dark", "Ahead").Size(LineWidth, AheadHeight + behind).Keep(out button._ahead).At(Align.UpperLeft, 0, AheadHeight)
            .With(new CoversSigns { Ahead = 44 }, new Button { Clicked = UIButtonMapProgress.Open, Feedback = Feedback.None }).With(
                // White letters stand half on it.
                Ui.Bar("Yellow", WayTo(1)).Set<ProgressBar>(static bar => bar.Fill!.Color = Color.Hex("#D9A27A")).Keep(out button._way)
                    .With(Ui.Text("", 31).Set<Label>(static text => text.MinSize = 26).Keep(out button._txtWay).Fill(12, 2, 12, 2)).At(Align.UpperLeft, AheadMargin, -12),
                Ui.Picture("MapVisual/Hidden", "Village").Size(VillageWidth, 96).Keep(out button._village)
                    .Set<Image>(static image => (image.TakesTaps, image.KeepsAspect) = (false, true)).At(Align.UpperRight, -AheadMargin, 36),
                LootRow.Build(out button._gift, GiftScale, 6 / GiftScale).With(new CanvasGroup { BlocksTaps = false }).At(Align.UpperRight, -AheadMargin, 36));
    }

    /// <summary>How long the bar is before so many gifts; without any it leads to the next village.</summary>
    internal static float WayTo(int gifts) => LineWidth - 2 * AheadMargin - (gifts == 0 ? VillageWidth : gifts * GiftWidth) - 6;
}

/// <summary>Shows the whole road, once the first village saws its wood.</summary>
public sealed class UIButtonMapProgress : UIButtonItem
{
    Event<int> evtBuildDoneConstruction = null!;
    SOConstruction _sOConstruction = null!;
    readonly Announcement _news;

    public UIButtonMapProgress() => _news = new(this, "MAP");

    bool IsActive => DataManager.Save.Map.Id > 0 || _sOConstruction.GetOnly(ConstructionType.ChopWood) is not { Save.Lock: true };

    protected override void OnStarted()
    {
        base.OnStarted();
        Show(IsActive);
        Lasting.Hear(evtBuildDoneConstruction, _ =>
        {
            // The first night has enough that is new.
            if (IsShow != true && IsActive && DataManager.Save.TimeModel.Model is { State: StateType.Work }) _news.Queue(priority: Priority.Feature);
        });
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _news.End();
    }

    public override void OnClick() => Open();

    public static void Open()
    {
        GameScene.Instance?.Show<UIMapProgress>();
        TutorialManager.Instance.Init(Lesson.RoadButton).Next(Lesson.RoadButton, 1);
    }
}
