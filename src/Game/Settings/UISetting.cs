/// <summary>The settings: a list of rows, each of which knows its own affair.</summary>
public sealed partial class UISetting : UIView
{
    internal List<UISettingItem> _settingItems = [];

    protected override void Init()
    {
        base.Init();
        foreach (var item in _settingItems) item.Init();
    }

    public override void Show(object? data)
    {
        base.Show(data);
        foreach (var item in _settingItems) item.Enter();
        AuthManager.Instance.OnProviderLinked += Refresh;
        AuthManager.Instance.OnProviderUnlinked += Refresh;
    }

    public override void Hide()
    {
        base.Hide();
        foreach (var item in _settingItems) item.Exit();
        StopHearing();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopHearing();
    }

    /// <summary>The player's account is another one now.</summary>
    void Refresh(AuthProvider provider)
    {
        foreach (var item in _settingItems) item.Exit();
        foreach (var item in _settingItems) item.Enter();
    }

    void StopHearing()
    {
        if (!AuthManager.HasInstance) return;
        AuthManager.Instance.OnProviderLinked -= Refresh;
        AuthManager.Instance.OnProviderUnlinked -= Refresh;
    }
}

/// <summary>A row of the settings. It looks up what it needs once and shows it anew each time.</summary>
public class UISettingItem : MonoEntity, IEntity
{
    public virtual void Init() { }
    public virtual void Enter() { }
    public virtual void Exit() { }
}
