namespace Brindlemoor.Game;

/// <summary>Watches for the moment at which an offer fits.</summary>
public abstract class SOPackageOpenCondition : SOEntity
{
    SOPackageOpen open = null!;
    SOPackageShow _soPackageShow = null!;

    public PackageEntity Entity { get; private set; } = null!;
    public PackageSave Save { get; private set; } = null!;
    /// <summary>The requirement that it serves.</summary>
    public abstract RequireType RequireType { get; }
    /// <summary>It had its time, or has it now.</summary>
    public bool IsNotOpen => Save.IsOpen || Save.IsCancel;

    protected static DatasaveManager Saves => DataManager.Save;
    protected static int Map => Saves.Map.Id;

    /// <summary>Whose trigger it is. What it needs to know of the game it reads when it starts.</summary>
    public void Init(PackageEntity row) => (Entity, Save) = (row, row.Save!);

    /// <summary>Opens the offer once; with a popup where the player has just done something for it.</summary>
    public void CheckOpen(bool isShow)
    {
        if (IsNotOpen) return;
        open.Open(Entity.Type);
        if (isShow && !Entity.OnlyNoti && !Save.IsFinish) Show();
        OpenSuccess();
    }

    public void Open() => Save.Open(Entity.Time == -1 ? Math.Max(0, Saves.RemoteEvent.Data.Time.TotalSeconds) : Entity.Time, Entity.OnlyNoti);
    public void Finish() => Save.SetFinish(true);
    public void Show() => _soPackageShow.Show(GetShowPackage());

    public void Cancel()
    {
        Save.Cancel();
        Exit();
    }

    protected virtual void OpenSuccess() { }
    protected virtual UIPackageData GetShowPackage() => new(PackageType.OnlyOne, Entity.Pool, Entity.Type);
}

/// <summary>The same for a requirement that says more.</summary>
public abstract class SOPackageOpenCondition<T> : SOPackageOpenCondition
{
    protected T Require => (T)Entity.Require!.Data!;

    /// <summary>What happens once needs no second look.</summary>
    protected override void OpenSuccess() => Exit();
}

/// <summary>Opens only after another offer of its pool.</summary>
public sealed class SOPackageOpenNone : SOPackageOpenCondition
{
    public override RequireType RequireType => RequireType.None;
}

/// <summary>Is there from the beginning.</summary>
public sealed class SOPackageOpenStart : SOPackageOpenCondition
{
    public override RequireType RequireType => RequireType.Start;

    public override void Init()
    {
        base.Init();
        CheckOpen(false);
    }
}
