/*
 * Shortcuts for cameras, scene objects and layer masks, with no state of their own. The calls on a
 * component go on to those on its object. The walks through the tree read Children at the moment
 * of the call and return new lists.
 */
using System.Numerics;

namespace Brindlemoor.Foundation;

public static class CameraExtensions
{
    public static Vector2 GUIPositionToWorldPosition(this Camera self, Vector2 guiPosition) => self.ScreenToWorld(guiPosition);
    /// <summary>
    /// Taking away the world position of the screen's zero point removes where the camera stands
    /// and leaves only the way moved.
    /// </summary>
    public static Vector2 GUIDeltaToWorldDelta(this Camera self, Vector2 guiDelta) => self.ScreenToWorld(guiDelta) - self.ScreenToWorld(Vector2.Zero);
    public static bool IsPointVisible(this Camera self, Vector2 point) => self.WorldToViewport(point) is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };
    public static Rect OrthographicVisibleRect(this Camera self) => self.VisibleArea;
}

public static class SceneObjectExtension
{
    public static T GetOrAddComponent<T>(this SceneObject self) where T : Component, new() => self.Get<T>() is { } found ? found : self.AddComponent<T>();
    public static T GetOrAddComponent<T>(this Component self) where T : Component, new() => self.Object.GetOrAddComponent<T>();

    public static bool TryGetOrAddComponent<T>(this SceneObject self, out T component) where T : Component, new()
    {
        component = self.GetOrAddComponent<T>();
        return component != null;
    }

    /// <summary>
    /// The search starts at the parent, so a match on the object itself doesn't count. An object at
    /// the root throws.
    /// </summary>
    public static T? GetComponentInParentIgnoreSelf<T>(this SceneObject self) where T : class =>
        (self.Parent ?? throw new InvalidOperationException($"\"{self.Name}\" has no parent.")).GetInParent<T>();

    /// <summary>Everything active below an object, each before its own children.</summary>
    public static List<SceneObject> GetAllChildren(this SceneObject self)
    {
        var all = self.GetAllChildrenAndSelf();
        // The object itself is put in first, so it stands at index 0.
        all.RemoveAt(0);
        return all;
    }

    public static List<SceneObject> GetAllChildrenAndSelf(this SceneObject self)
    {
        var all = new List<SceneObject> { self };
        // An inactive child is left out with all below it; the starting object is not tested.
        foreach (var child in self.Children)
            if (child.Active) all.AddRange(child.GetAllChildrenAndSelf());
        return all;
    }

    public static void DestroyAllChildren(this SceneObject self)
    {
        // Backwards, so that a child leaving the list shifts none still to come.
        for (var i = self.Children.Count - 1; i >= 0; i--) self.Children[i].Destroy();
    }
}

public static class TransformExtensions
{
    /// <summary>
    /// A copy, with inactive children too.
    /// </summary>
    public static List<SceneObject> GetChildren(this SceneObject self) => [.. self.Children];
}

public static class LayerMaskExtensions
{
    public static bool CheckLayerMask(this int self, SceneObject other) => self.CheckLayerMask(other.Layer);
    public static bool CheckLayerMask(this int self, int layer) => layer.IsInLayerMask(self);
}
