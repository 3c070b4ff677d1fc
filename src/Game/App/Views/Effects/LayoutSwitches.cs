namespace Brindlemoor.Game;

/// <summary>Gives a graphic one colour while something is active and another while it isn't.</summary>
public class ColorSwitch<T> : MonoEntity where T : Graphic
{
    internal T _image = null!;
    internal Color _colorNormal = Color.White, _colorActive = Color.White;

    public void ActiveColor(bool isActive) => _image.Color = isActive ? _colorActive : _colorNormal;
}

/// <summary>Colours a picture.</summary>
public sealed class ActiveColorImage : ColorSwitch<Image>;

/// <summary>Colours a figure.</summary>
public sealed class ActiveColorSkeletonUI : ColorSwitch<FigureGraphic>;

/// <summary>Removes flying particles at once, so that an effect that comes back begins anew.</summary>
public sealed class ClearParticleSystem : MonoEntity
{
    internal Particles ps = null!;
    internal bool enable, disable;

    public void Clear() => ps.Clear();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (enable) Clear();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (disable) Clear();
    }
}

/// <summary>Switches something on and off.</summary>
public sealed class ToggleObject : MonoEntity
{
    internal SceneObject _object = null!;

    public void Toggle() => _object.Active = !_object.Active;
}

/// <summary>Calls something each time its object becomes active.</summary>
public sealed class OnEnableObject : MonoEntity
{
    public Action? Action { get; set; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Action?.Invoke();
    }
}

/// <summary>Hides its object once everything has started.</summary>
public sealed class DeactiveObjectOnStart : MonoEntity
{
    protected override void OnStarted()
    {
        base.OnStarted();
        Object.Active = false;
    }
}
