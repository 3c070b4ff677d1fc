namespace Brindlemoor.Game;

/// <summary>Makes a window as high as the list in it, up to the height that it was built with.</summary>
public sealed class FitsList : MonoEntity
{
    /// <summary>What the list consists of, one below the other.</summary>
    internal SceneObject _list = null!;
    /// <summary>What the window holds besides, and its height without any row.</summary>
    internal float _around, _least, _most;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (_most == 0) _most = Object.Rect.Size.Y;
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        var height = Math.Clamp(_list.Rect.Size.Y + _around, _least, _most);
        if (Object.Rect.Size.Y != height) Object.Rect.Size = new(Object.Rect.Size.X, height);
    }
}
