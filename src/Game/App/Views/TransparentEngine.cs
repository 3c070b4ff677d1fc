namespace Brindlemoor.Game;

/// <summary>Layers of a scene's interface: all of it, what belongs to the scene, and what opens above that.</summary>
public enum TransparentType { All = 0, Normal = 1, Popup = 2 }

/// <summary>Part of the scene root that hides whole layers. Taps go through what is hidden.</summary>
public sealed class TransparentEngine : MonoEngine<GameScene>
{
    internal CanvasGroup _canvasGroup = null!, _cgNormal = null!, _cgPopup = null!;

    /// <param name="value">True hides the layer.</param>
    public void SetTransparent(TransparentType type, bool value)
    {
        var group = type switch { TransparentType.Normal => _cgNormal, TransparentType.Popup => _cgPopup, _ => _canvasGroup };
        (group.Alpha, group.BlocksTaps) = (value ? 0 : 1, !value);
    }
}
