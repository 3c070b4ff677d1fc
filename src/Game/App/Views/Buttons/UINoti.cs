namespace Brindlemoor.Game;

/// <summary>
/// The dot that says that something waits. It asks when it appears; what can change the answer later is for the subclass to
/// listen to while it is enabled.
/// </summary>
[CallbackBase]
public abstract class UINoti : MonoEntity
{
    /// <summary>The dot. Without one only links hear the answer.</summary>
    internal SceneObject? content;
    /// <summary>Told each answer.</summary>
    internal Action<bool>? OnChange;
    bool _isInit;

    /// <summary>Off, it leaves asking to its link.</summary>
    public bool IsEnable { get; set; } = true;
    public bool IsNoti { get; private set; }

    public abstract bool HasNoti();

    public void Init()
    {
        if (!_isInit) InitSuccess();
    }

    /// <summary>Asks again.</summary>
    public void UpdateNoti() => UpdateNoti(HasNoti());

    /// <summary>The answer is known.</summary>
    public void UpdateNoti(bool isNoti)
    {
        IsNoti = isNoti;
        OnChange?.Invoke(isNoti);
        if (content != null) content.Active = isNoti;
    }

    /// <summary>Once, before the first question.</summary>
    protected virtual void InitSuccess() => _isInit = true;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!IsEnable) return;
        Init();
        UpdateNoti();
    }
}

/// <summary>Sums up the dots behind a button. It asks them too while they can't be seen.</summary>
public sealed class UINotiLink : MonoEntity
{
    internal SceneObject content = null!;
    internal List<UINoti> child = [];

    public bool IsNoti => content.Active;

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var noti in child) noti.OnChange += UpdateNoti;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        foreach (var noti in child)
        {
            noti.Init();
            noti.UpdateNoti();
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var noti in child) noti.OnChange -= UpdateNoti;
    }

    void UpdateNoti(bool isNoti)
    {
        if (isNoti || !child.Exists(static noti => noti.IsNoti)) content.Active = isNoti;
    }
}
