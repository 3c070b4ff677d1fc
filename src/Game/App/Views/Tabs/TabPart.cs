namespace Brindlemoor.Game;

/// <summary>A part of a screen with tabs. It is prepared once, however often somebody asks for it.</summary>
public abstract class TabPart : MonoEntity, IEntity
{
    bool _isInit;

    public virtual void Init()
    {
        if (_isInit) return;
        _isInit = true;
        InitSuccess();
    }

    protected virtual void InitSuccess() { }
    public virtual void Enter() { }
    public virtual void Exit() { }
}
