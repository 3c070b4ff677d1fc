using Brindlemoor.Game;

/// <summary>The side quests of the second village: chains in which one quest follows the other, a star for each.</summary>
public sealed partial class UISideQuest : UIView
{
    internal Label _txtMap = null!;
    /// <summary>How many rewards wait, in the words of the button that leads here; without any, what the tasks bring.</summary>
    internal Label _txtNews = null!;
    internal Image _village = null!;
    internal SceneObject container = null!, _shop = null!;
    internal Template<UISideQuestMissionItem> missionPrb = null!;
    readonly List<UISideQuestMissionItem> _items = [];

    public IReadOnlyList<UISideQuestMissionItem> Items => _items;
    /// <summary>It is closing because a row leads the player away.</summary>
    internal bool IsLeaving { get; private set; }

    protected override void Init()
    {
        base.Init();
        _txtMap.Text = Localisation.Get($"Name_Village/{DataManager.Save.Map.Id}");
        _village.Sprite = Sprites.Find("MapVisual", $"Place{DataManager.Save.Map.Id}");
    }

    public override void Show(object? data)
    {
        if (DataManager.Save.SideQuest.Table is not { } table) return;
        base.Show(data);
        IsLeaving = false;
        _shop.Active = ShopQuestions.IsOpen;
        Clear();
        foreach (var pool in table.Pool.Keys)
        {
            var row = Pool.Shared.Spawn(missionPrb, container).Get<UISideQuestMissionItem>()!;
            row.Main = this;
            row.Set(pool);
            _items.Add(row);
        }
        foreach (var row in _items) row.Place();
        Count();
    }

    public override void Hide()
    {
        base.Hide();
        Clear();
    }

    /// <summary>Whoever goes where a row leads doesn't want the list of tasks either, from which he may have come.</summary>
    internal Task Leave()
    {
        IsLeaving = true;
        GameScene.Instance?.Hide<UIMissionNormal>();
        return HideAnimatedTask();
    }

    /// <summary>Tells how many rewards wait. While none does, the quest that is nearest to its own stands out.</summary>
    internal void Count()
    {
        var ready = DataManager.Save.SideQuest.Count(static state => state == MissionState.Complete);
        _txtNews.Text = ready > 0 ? Localisation.Get("SideQuest/ToClaim", ready) : Localisation.Get("SideQuest/Why");
        var nearest = ready > 0 ? null : _items.MaxBy(static row => row.Share);
        foreach (var row in _items) row.Lead(row == nearest);
    }

    /// <summary>Where the gems of the quests are worth something.</summary>
    public static void OpenShop() => UIMarket.Open(MarketStatus.Chest);

    void Clear()
    {
        foreach (var row in _items) Pool.Shared.Despawn(row.Object);
        _items.Clear();
    }
}
