namespace Brindlemoor.Game;

/// <summary>Counts how often offers were taken.</summary>
public sealed class SOPackageBuy : SOEntity
{
    static readonly RunStatic<SOPackageBuy?> Current = new();

    SOPackageOpen _soPackageOpen = null!;
    Event<PackageType> evtBuyPackage = null!;

    public static SOPackageBuy? Instance => Current.Value;

    public override void Init()
    {
        base.Init();
        Current.Value = this;
    }

    public override void Exit()
    {
        base.Exit();
        Current.Value = null;
    }

    /// <summary>How often the offer can still be had.</summary>
    public static int Turn(PackageType type) => DataManager.Base.Package.Dictionary.GetValueOrDefault(type)?.Turn ?? 0;

    /// <summary>Those of the other village are only counted.</summary>
    public void Buy(PackageType type)
    {
        DataManager.Base.Package.Dictionary[type].Save?.Buy();
        if (_soPackageOpen.Packs.ContainsKey(type)) evtBuyPackage.Raise(type);
    }
}
