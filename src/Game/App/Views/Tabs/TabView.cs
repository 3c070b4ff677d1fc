namespace Brindlemoor.Game;

/// <summary>A page of a screen with tabs. It is prepared when its tab is first opened.</summary>
public abstract class TabView : MonoEntity, IEntity
{
    bool _isInit;

    public virtual void Init()
    {
        if (_isInit) return;
        _isInit = true;
        InitSuccess();
    }

    protected virtual void InitSuccess() { }
    public virtual void Enter() => Object.Active = true;
    public virtual void Exit() => Object.Active = false;
}

/// <summary>The page that belongs to a status.</summary>
public abstract class TabView<S> : TabView
{
    internal S _status = default!;

    public S Status => _status;
}
