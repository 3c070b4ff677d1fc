/// <summary>How far the player is, to compare cloud copies, and whether there may be any.</summary>
public sealed class CloudSave : BaseDataSave
{
    public double Point;

    bool _isSupport;

    public bool IsSupport => _isSupport;

    public void Trigger(double point = 1)
    {
        Point = Math.Min(Point + point, BaseLootData.Most);
        Dirty();
    }

    public void Login(LoginResponse response)
    {
        KeepSupport();
        if (ApplicationVersionExtension.AppVersionCompare(App.Version, response.AppVersion) < 0) _isSupport = false;
    }

    public void KeepSupport() => _isSupport = !DataManager.Save.Granting.Locked.Contains(Granting.CloudSave);
}
