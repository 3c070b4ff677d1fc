using Brindlemoor.Game;

/// <summary>What a row of the task list is about: a mission by its place, and the list that it stands in, if any.</summary>
public sealed record MissionItemData(UIMission? Main, int Index);

/// <summary>The tasks of the map that are open now, a row each.</summary>
public abstract class UIMission : UIView
{
    protected Event<int> evtMissionReceived = null!;
    internal Template<UIMissionItem> missionPrb = null!;
    internal SceneObject container = null!;
    protected readonly List<UIMissionItem> _items = [];
    List<int> _order = [];

    public IReadOnlyList<UIMissionItem> Items => _items;
    /// <summary>It is closing because a row leads the player away.</summary>
    internal bool IsLeaving { get; set; }
    protected MissionsSave MissionsSave { get; private set; } = null!;
    protected MapSave MapSave { get; private set; } = null!;

    protected override void Init()
    {
        base.Init();
        (MissionsSave, MapSave) = (DataManager.Save.Mission, DataManager.Save.Map);
    }

    public override void Show(object? data)
    {
        base.Show(data);
        IsLeaving = false;
        UpdateUI();
        Hear(evtMissionReceived, OnReceivedMission);
    }

    public override void Hide()
    {
        base.Hide();
        ClearItem();
    }

    protected virtual void UpdateUI()
    {
        ClearItem();
        _order = KeepPlaces(MissionsSave.Top);
        foreach (var index in _order)
        {
            var row = Pool.Shared.Spawn(missionPrb, container).Get<UIMissionItem>()!;
            row.Init(new MissionItemData(this, index));
            row.Enter();
            _items.Add(row);
        }
    }

    /// <summary>No row moves away from under a finger, nor from where it was when the list was last open: what is new comes where something was claimed.</summary>
    List<int> KeepPlaces(List<int> open)
    {
        var added = new Queue<int>(open.Except(_order));
        List<int> kept = [];
        foreach (var shown in _order)
            if (open.Contains(shown)) kept.Add(shown);
            else if (added.TryDequeue(out var next)) kept.Add(next);
        return [.. kept, .. added];
    }

    /// <summary>The next task of its chain takes the place.</summary>
    void OnReceivedMission(int index) => UpdateUI();

    void ClearItem()
    {
        foreach (var row in _items)
        {
            row.Exit();
            Pool.Shared.Despawn(row.Object);
        }
        _items.Clear();
    }
}

/// <summary>The tasks of a side village.</summary>
public sealed partial class UIMissionUniverse : UIMission;
