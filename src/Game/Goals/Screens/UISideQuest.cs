using Brindlemoor.Game;

/// <summary>The side quests of the second village: chains in which one quest follows the other, a star for each.</summary>
public sealed partial class UISideQuest : UIView
{
    internal Label _txtMap = null!;
    internal SceneObject container = null!;
    internal Template<UISideQuestMissionItem> missionPrb = null!;
    readonly List<UISideQuestMissionItem> _items = [];

    public IReadOnlyList<UISideQuestMissionItem> Items => _items;

    protected override void Init()
    {
        base.Init();
        _txtMap.Text = Localisation.Get($"Name_Village/{DataManager.Save.Map.Id}");
    }

    public override void Show(object? data)
    {
        if (DataManager.Save.SideQuest.Table is not { } table) return;
        base.Show(data);
        Clear();
        foreach (var pool in table.Pool.Keys)
        {
            var row = Pool.Shared.Spawn(missionPrb, container).Get<UISideQuestMissionItem>()!;
            row.Main = this;
            row.Set(pool);
            _items.Add(row);
        }
        // Rewards come first, what is over comes last.
        foreach (var row in _items)
            if (row.IsFinish) row.Object.SiblingIndex = _items.Count - 1;
            else if (row.IsClaim) row.Object.SiblingIndex = 0;
    }

    public override void Hide()
    {
        base.Hide();
        Clear();
    }

    void Clear()
    {
        foreach (var row in _items) Pool.Shared.Despawn(row.Object);
        _items.Clear();
    }
}
