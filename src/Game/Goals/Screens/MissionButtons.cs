namespace Brindlemoor.Game;

/// <summary>The buttons of the village's screen that lead to the tasks and to the map of the road.</summary>
static class MissionButtons
{
    /// <summary>A light behind the button that pulses until the player looks.</summary>
    static readonly Template Beckon = new("UI/Mission/Beckon", static () => Ui.Picture("Kit/Glow").Size(132, 132)
        .Set<Image>(static light => (light.Color, light.TakesTaps) = (Color.Hex("#FFD24A"), false)).At(Align.MiddleCenter).With(new ScaleMotion { check = CheckType.Forever, start = new(0.9f, 0.9f, 1), duration = 0.7f }));

    public static UIButtonItem Normal()
    {
        var button = new UIButtonMissionNormal { _effTutorialSmall = Beckon };
        Kit.Side(button, "FeatureUnlockIcon/TASK", "Mission/Title", "Yellow").Object.Badged(Badges.Missions);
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

    /// <summary>A line at the lower edge: what it is about, how far it is, what it brings, and the way.</summary>
    public static UIButtonItem Next()
    {
        const float width = 984, height = 128, picture = 100, rewards = 456;
        var row = new UIMissionItemNext();
        var button = new UIButtonNextMission { _row = row, _size = new(width, height) };
        new SceneObject("NextMission").Size(width, height).With(button).With(Ui.Picture("Kit/Panel", "Task").Fill().With(row, new Button { Clicked = button.OnClick }).With(
            Kit.Framed(Ui.Picture("Material/Wood", "Goal").Keep(out row.imgMission), picture).At(Align.MiddleLeft, 14).Keep(out row._posHint)
                .With(Ui.Picture("ExtraIcon/Build", "Kind").Size(40, 40).Keep(out row.imgTypeMission).At(Align.LowerRight, 8, -8)),
            Ui.Text("", 32, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align, text.Vertical) = (true, 22, TextAlign.Start, TextVertical.Middle)).Keep(out row.txtMission).Fill(picture + 32, 58, width - rewards, 8),
            Ui.Bar("Green", rewards - picture - 32).Keep(out row._progress).With(Ui.Text("", 26).Set<Label>(static text => text.MinSize = 20).Keep(out row.txtProcess).Fill(12, 4, 12, 2)).At(Align.LowerLeft, picture + 32, 12),
            LootRow.Build(out row.uiReward, 0.52f, 4).At(Align.MiddleRight, -176),
            Ui.Button("Blue_Small", "Go", button.OnClick, 150).Named("Go").Keep(out row.btnGo).At(Align.MiddleRight, -16),
            Ui.Button("Green_Small", "Reward/Claim", button.OnClick, 150).Named("Claim").Keep(out row.btnClaim).At(Align.MiddleRight, -16)),
            button._reward = Ui.Button("Green", "Mission/LastReward", UIButtonNextMission.OpenList, 520).Named("LastReward").At(Align.MiddleCenter),
            button._road = Ui.Button("Green", "Mission/NextVillage", UIButtonNextMission.AskToLeave, 520).Named("NextVillage").At(Align.MiddleCenter),
            button._pause = UIConstruction.Label(Ui.Text("", 28).Keep(out button._txtPause)).At(Align.UpperCenter, 0, 52));
        return button;
    }
}

/// <summary>Shows the whole road.</summary>
public sealed class UIButtonMapProgress : UIButtonItem
{
    public override void OnClick()
    {
        GameScene.Instance?.Show<UIMapProgress>();
        TutorialManager.Instance.Init(Lesson.RoadButton).Next(Lesson.RoadButton, 1);
    }
}
