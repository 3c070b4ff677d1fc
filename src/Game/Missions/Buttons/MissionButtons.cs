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
        Dot(Kit.Side(button, "FeatureUnlockIcon/TASK", "Mission/Title", "Yellow"));
        var behind = new SceneObject("Behind").Size(10, 10).At(Align.UpperCenter, 0, -52);
        button.Object.With(behind);
        behind.SiblingIndex = 0;
        button._posTutorialSmall = behind;
        return button;
    }

    public static UIButtonItem Universe()
    {
        var button = new UIButtonMissionUniverse();
        Dot(Kit.Side(button, "FeatureUnlockIcon/TASK", "Mission/Title", "Yellow"));
        return button;
    }

    public static UIButtonItem Road() => Kit.Side(new UIButtonMapProgress(), "FeatureUnlockIcon/MAP", "Road/Button");

    static void Dot(UIButtonItem button)
    {
        var noti = new UINotiMissionComplete();
        button.Object.With(noti).With(noti.content = Kit.Badge());
    }
}

/// <summary>Shows the whole road.</summary>
public sealed class UIButtonMapProgress : UIButtonItem
{
    public override void OnClick() => GameScene.Instance?.Show<UIMapProgress>();
}
