namespace Brindlemoor.Game;

/// <summary>Which offers a popup shows.</summary>
public sealed record UIPackageData(PackageType Show = PackageType.Starter, int Pool = -1, PackageType Type = PackageType.None);

/// <summary>Lets the popups of new offers wait for their turn, one for each pool.</summary>
public sealed class SOPackageShow : SOEntity
{
    const int NoPool = -1;

    readonly Dictionary<int, (UIPackageData Data, PriorityAction Action)> _unique = [];

    public override void Init()
    {
        base.Init();
        _unique.Clear();
    }

    /// <summary>A later offer of a pool takes the place of an earlier one that still waits.</summary>
    public void Show(UIPackageData data)
    {
        if (!IsInit || GameScene.Instance is not { } scene) return;
        if (data.Pool == NoPool)
        {
            if (!scene.IsShow<UIPackage>()) Queue(scene, data);
            return;
        }
        Queue(scene, data);
        Sort(scene);
    }

    /// <summary>Nobody is told any more of what has come so far.</summary>
    public void Forget()
    {
        foreach (var (_, action) in _unique.Values) GameScene.Instance?.RemoveAction(action);
        _unique.Clear();
        GameScene.Instance?.Hide<UIPackage>();
    }

    void Queue(GameScene scene, UIPackageData data)
    {
        if (_unique.Remove(data.Pool, out var former)) scene.RemoveAction(former.Action);
        _unique[data.Pool] = (data, scene.AddAction(() => scene.Show<UIPackage>(data), Priority.Package, true, () => _unique.Remove(data.Pool)));
    }

    /// <summary>The highest pool comes first, what has none last.</summary>
    void Sort(GameScene scene)
    {
        if (_unique.Count < 2) return;
        foreach (var (data, _) in _unique.Values.OrderByDescending(waiting => waiting.Data.Pool).ToArray()) Queue(scene, data);
    }
}
