namespace Brindlemoor.Game;

/// <summary>Keeps counters and buttons out of sight until the player has had a lesson.</summary>
public sealed class SOSceneTransparent : SOEntity
{
    SOScene data = null!;
    /// <summary>The lesson; -1: everything is there from the beginning.</summary>
    internal int lesson = -1;

    public override void Enter()
    {
        base.Enter();
        if (lesson == -1 || DataManager.Save.Tutorial.Has(lesson)) return;
        Hide(true);
        TutorialManager.Instance.RegisterComplete(lesson, () => Hide(false));
    }

    void Hide(bool value)
    {
        if (data.Scene != null) data.Scene.GetEngine<TransparentEngine>()?.SetTransparent(TransparentType.Normal, value);
    }
}

static partial class SceneList
{
    /// <summary>Shows the scene's counters and buttons only after that lesson; it stands after the root.</summary>
    public static SOSceneTransparent HiddenUntil(int lesson)
    {
        var layer = Of<SOSceneTransparent>();
        layer.lesson = lesson;
        return layer;
    }
}
