namespace Brindlemoor.Game;

/// <summary>A button that opens a tab and shows whether it is open.</summary>
public abstract class TabDirection : TabPart
{
    /// <summary>What is seen only while the tab is open.</summary>
    internal SceneObject[] _objActives = [];
    /// <summary>Told each change of state.</summary>
    internal Action<bool>? _eventActive;

    public bool IsActive { get; private set; }

    public override void Enter() => Active(true);
    public override void Exit() => Active(false);
    public abstract void OnClick();

    public void Active(bool value)
    {
        if (!Object.Active || value == IsActive) return;
        IsActive = value;
        foreach (var part in _objActives) part.Active = value;
        _eventActive?.Invoke(value);
        OnActive();
    }

    protected virtual void OnActive() { }

    /// <summary>Here a button shows or hides itself, before the screen opens.</summary>
    public virtual void CheckEnable() { }
}

/// <summary>The button of a status.</summary>
public abstract class TabDirection<S> : TabDirection
{
    internal S _status = default!;
    IStatus<S> _navigation = null!;

    public S Status => _status;

    public override void OnClick() => _navigation.SetStatus(_status);

    protected override void InitSuccess()
    {
        base.InitSuccess();
        _navigation = GetInParent<IStatus<S>>(inactive: true)!;
    }
}
