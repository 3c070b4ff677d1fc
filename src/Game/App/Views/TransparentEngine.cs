namespace Brindlemoor.Game;

/// <summary>Layers of a scene's interface: all of it, what belongs to the scene, and what opens above that.</summary>
public enum TransparentType { All = 0, Normal = 1, Popup = 2 }

/// <summary>Part of the scene root that hides whole layers. Taps go through what is hidden.</summary>
public sealed class TransparentEngine : MonoEntity, IEntity<GameScene>
{
    internal CanvasGroup _canvasGroup = null!, _cgNormal = null!, _cgPopup = null!;

    public void Init(GameScene data) { }
    public void Enter() { }
    public void Exit() { }

    /// <param name="value">True hides the layer.</param>
    public void SetTransparent(TransparentType type, bool value)
    {
        var group = type switch { TransparentType.Normal => _cgNormal, TransparentType.Popup => _cgPopup, _ => _canvasGroup };
        (group.Alpha, group.BlocksTaps) = (value ? 0 : 1, !value);
    }
}

/// <summary>Keeps counters and buttons out of sight until the player has had a lesson.</summary>
public sealed class SOSceneTransparent : SOEntity
{
    SOScene data = null!;
    /// <summary>The lesson; -1: everything is there from the beginning.</summary>
    internal int tutorial = -1;

    public override void Enter()
    {
        base.Enter();
        if (tutorial == -1 || DataManager.Save.Tutorial.Complete.Contains(tutorial)) return;
        Hide(true);
        TutorialManager.Instance.RegisterComplete(tutorial, () => Hide(false));
    }

    void Hide(bool value)
    {
        if (data.Scene != null) data.Scene.GetEngine<TransparentEngine>()?.SetTransparent(TransparentType.Normal, value);
    }
}
