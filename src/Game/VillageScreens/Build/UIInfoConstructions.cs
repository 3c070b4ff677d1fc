/*
 * Keeps one pooled row for each building under construction or being raised, and follows changes
 * while the list is open. The base class fills itself from Source on Enter, then adds or removes
 * single rows as Changed reports them, with a dictionary from building id to row as its only
 * record. The two subclasses differ just in the asset, the event and the row template they supply.
 * Each row gets its building by id through Set, which fills in the picture, name, tiers and
 * progress.
 */
namespace Brindlemoor.Game;

/// <summary>A row for each building at which one kind of work goes on.</summary>
[CallbackBase]
public abstract class UIInfoConstructions : MonoEngine
{
    readonly Dictionary<int, SceneObject> items = [];

    /// <summary>Told when rows have come or gone.</summary>
    internal Action? Arranged { get; set; }

    protected abstract ListAsset<int> Source { get; }
    protected abstract Event<ChangeIntData> Changed { get; }
    protected abstract Template Row { get; }

    public override void Enter()
    {
        // A second Enter without an Exit between would otherwise keep rows whose work has ended.
        Clear();
        foreach (var id in Source) Add(id);
        MakeRoom();
        Hear(Changed, OnChange);
    }

    public override void Exit()
    {
        base.Exit();
        Clear();
    }

    void OnChange(ChangeIntData change)
    {
        // An id that already has a row, or a removal of one that has none, changes no row.
        if (change.Add) Add(change.Id);
        else if (items.Remove(change.Id, out var row)) Pool.Shared.Despawn(row);
        MakeRoom();
    }

    /// <summary>Without rows it leaves no gap between its neighbours.</summary>
    void MakeRoom()
    {
        // Needs a LayoutElement on the same object, which the popup's Section supplies.
        Object.Get<LayoutElement>()!.Ignored = items.Count == 0;
        // Lets the popup share out the height again.
        Arranged?.Invoke();
    }

    void Add(int id)
    {
        if (items.ContainsKey(id)) return;
        items[id] = Pool.Shared.Spawn(Row, Object);
        // Set runs on each spawn, because a row from the pool may still show another building.
        items[id].Get<UIInfoProgressConstructionItem>()!.Set(id);
    }

    void Clear()
    {
        foreach (var row in items.Values) Pool.Shared.Despawn(row);
        items.Clear();
    }
}

/// <summary>What is being built.</summary>
public sealed class UIInfoBuildConstruction : UIInfoConstructions
{
    ListAsset<int> soBuild = null!;
    Event<ChangeIntData> evtChangeBuild = null!;

    protected override ListAsset<int> Source => soBuild;
    protected override Event<ChangeIntData> Changed => evtChangeBuild;
    protected override Template Row => UIInfoProgressConstructionItem.Build;
}

/// <summary>What is being raised to its next tier.</summary>
public sealed class UIInfoUpgradeConstruction : UIInfoConstructions
{
    ListAsset<int> soUpgrade = null!;
    Event<ChangeIntData> evtChangeUpgrade = null!;

    protected override ListAsset<int> Source => soUpgrade;
    protected override Event<ChangeIntData> Changed => evtChangeUpgrade;
    protected override Template Row => UIInfoProgressConstructionItem.Upgrade;
}

/// <summary>A building at which work goes on.</summary>
[CallbackBase]
public sealed class UIInfoProgressConstructionItem : MonoEntity
{
    /// <summary>
    /// Two templates, so that a row made for building never comes back with the progress of an
    /// upgrade. Each row gets a progress object of its own.
    /// </summary>
    internal static readonly Template Build = new("UI/InfoConstruction/Build", static () => Row(new UIProgressBuild())),
        Upgrade = new("UI/InfoConstruction/Upgrade", static () => Row(new UIProgressUpgradeTier()));

    SOConstruction soConstruction = null!;
    internal Label txtName = null!, txtBefLevel = null!, txtAftLevel = null!;
    internal UIIconConstruction _iconConstruction = null!;
    internal UIProgressTimeFinishNow progress = null!;

    public void Set(int id)
    {
        if (soConstruction.GetConstructionById(id) is not { } construction) return;
        _iconConstruction.Set(construction);
        // Comes after the icon's own Set, so that this sprite is the one that stays. It shows what
        // the work leads to: look 0 for a new building, otherwise the next tier.
        _iconConstruction._imgIcon!.Sprite = ConstructionLayout.LookOf(construction, construction.Save.Lock ? 0 : construction.Save.Tier + 1);
        txtName.Text = BuildText.Name(construction.Entity);
        // What is new has no tier to leave.
        txtBefLevel.Object.Parent!.Active = !construction.Save.Lock;
        // Tiers are stored from 0 and shown from 1. A stored tier of 2 gives level 3, so the row
        // reads 3 and then 4; a new building shows only 1.
        var level = construction.Save.Lock ? 0 : construction.Save.Tier + 1;
        (txtBefLevel.Text, txtAftLevel.Text) = (Localisation.Get("Tier/Name", level), $"{level + 1}");
        // Row is only called with these two kinds of progress, so the cast below holds. A third
        // kind would need its own branch.
        if (progress is UIProgressBuild build) build.Set(construction);
        else ((UIProgressUpgradeTier)progress).Set(construction);
    }

    static SceneObject Row(UIProgressTimeFinishNow progress)
    {
        var row = new UIInfoProgressConstructionItem { progress = progress };
        return SiteRow.Build(out row._iconConstruction,
            Ui.Text("", 40, ink: true).Set<Label>(static text => text.MinSize = 26).Keep(out row.txtName).At(Align.UpperLeft, 0, -12).Size(430, 50),
            Ui.Row(12, Ui.Text("", 34, ink: true).Keep(out row.txtBefLevel), Ui.Picture("Kit/Next").Size(26, 30), Ui.Text("", 34, ink: true).Keep(out row.txtAftLevel)).At(Align.UpperRight, 0, -14),
            TierParts.Progress(progress).Fill(0, 10, 0, 64)).With(row);
    }
}
