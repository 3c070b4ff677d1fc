namespace Brindlemoor.Game;

/// <summary>Lets an effect end by itself after its time: back into the pool, or for good.</summary>
public class AutoDestroyObject : MonoEntity
{
    /// <summary>Its time runs whenever the object becomes active.</summary>
    internal bool _isEnableDestroy;
    internal bool _isPooling;
    internal float _existTime = 10;
    internal Segment _segment = Segment.Update;
    readonly InvokeKey _invokeDestroy = new();

    public float ExistTime => _existTime;
    /// <summary>Who holds an effect asks before using it again.</summary>
    public virtual bool IsExist => this != null && Object.Active;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_isEnableDestroy) AutoDestroy();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _invokeDestroy.UnRegister();
    }

    public AutoDestroyObject SetExistTime(float seconds)
    {
        _existTime = seconds;
        return this;
    }

    public AutoDestroyObject AutoDestroy()
    {
        _invokeDestroy.Register(Destroy, _existTime, _segment);
        return this;
    }

    public AutoDestroyObject ForceDestroy()
    {
        _invokeDestroy.UnRegister();
        Destroy();
        return this;
    }

    /// <summary>Ends the whole effect. One that is switched off has ended already.</summary>
    public new virtual void Destroy()
    {
        if (!IsExist) return;
        if (_isPooling) Pool.Shared.Despawn(Object);
        else Object.Destroy();
    }
}
