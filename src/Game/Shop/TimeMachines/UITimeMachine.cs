namespace Brindlemoor.Game;

/// <summary>The shelf of time machines.</summary>
public sealed class UITimeMachine : UIShopItem
{
    internal UITimeMachineItem[] _items = [];

    public IReadOnlyList<UITimeMachineItem> Items => _items;

    public override void Init()
    {
        base.Init();
        for (var id = 0; id < _items.Length; id++) _items[id].Init(id);
    }

    public override void Enter()
    {
        base.Enter();
        foreach (var item in _items) item.Enter();
    }

    public override void Exit()
    {
        foreach (var item in _items)
        {
            item.Exit();
            item.Missing = [];
        }
        base.Exit();
    }

    /// <summary>Shows first what the player came for.</summary>
    public void Prefer(IReadOnlyList<LootData> missing)
    {
        foreach (var item in _items)
        {
            item.Missing = missing;
            item.ShowGains();
        }
    }

    public static SceneObject Build()
    {
        var shelf = new UITimeMachine { _items = [.. DataManager.Base.TimeMachine.Dictionary.Keys.Select(static _ => new UITimeMachineItem())] };
        return ShopLayout.Shelf(shelf, ShopStatus.TimeMachine, "Shop/TimeMachines", ShopLayout.Note("Shop/TimeMachinesText"), ShopLayout.Cards(2, new(464, 330), [.. shelf._items.Select(UITimeMachineItem.Build)]));
    }
}

/// <summary>One of them, with some of what it would bring now. A tap opens it.</summary>
public sealed class UITimeMachineItem : MonoEntity
{
    const int Shown = 3;

    internal Label _txtMinutes = null!, _txtOwned = null!, _txtMore = null!;
    internal Image _icon = null!;
    internal SceneObject _price = null!, _owned = null!;
    internal PriceTag _tag = null!;
    internal UIReward _reward = null!;
    TimeMachineEntity _row = null!;

    /// <summary>What the player lacks who came here for that.</summary>
    internal IReadOnlyList<LootData> Missing { get; set; } = [];

    public void Init(int id)
    {
        _row = DataManager.Base.TimeMachine.Dictionary[id];
        _icon.Sprite = Sprites.Find("TimeMachine", id.ToString());
    }

    public void Enter()
    {
        _txtMinutes.Text = $"{_row.Minutes} {Localisation.Get("Minutes")}";
        ShowGains();
        ShowPrice(_row.Gem.Type);
        Hear<MaterialType>(EventID.MaterialChange, ShowPrice);
        ShowOwned(_row.Id);
        Hear<int>(EventID.TimeMachineChange, ShowOwned);
    }

    public void ShowGains()
    {
        var gains = TimeMachineGains.For(Missing, _row, 1);
        _reward.Set(gains.Take(Shown));
        _txtMore.Text = gains.Count > Shown ? $"+{gains.Count - Shown}" : "";
    }

    public void Exit()
    {
        StopHearing(EventID.TimeMachineChange, ShowOwned);
        StopHearing(EventID.MaterialChange, ShowPrice);
        _reward.Clear();
    }

    public void OnClick()
    {
        if (DataManager.Save.Tutorial.CurTut == Lesson.FreeTimeMachine) return;
        TutorialManager.Instance.Next(Lesson.PickTimeMachine, 1);
        GameScene.Instance?.Show<UIInfoTimeMachine>(_row.Id)?.Compare(Missing);
    }

    void ShowPrice(MaterialType changed)
    {
        if (changed != _row.Gem.Type) return;
        _tag.Set(_row.Gem.Value.Show(), _row.Gem.IsEnough());
    }

    void ShowOwned(int id)
    {
        if (id != _row.Id) return;
        var owned = DataManager.Save.TimeMachine.Dictionary[id].Value;
        _txtOwned.Text = $"x{owned.Show()}";
        (_owned.Active, _price.Active) = (owned >= 1, owned < 1);
    }

    internal static SceneObject Build(UITimeMachineItem item) => Ui.Picture("Shop/Niche", "TimeMachine").Size(464, 330).With(item, new Button { Clicked = item.OnClick }).With(
        Ui.Picture("TimeMachine/0", "Icon").Keep(out item._icon).Set<Image>(image => image.KeepsAspect = true).At(Align.UpperLeft, 26, -24).Size(112, 112),
        Ui.Text("", 38, ink: true).Keep(out item._txtMinutes).Set<Label>(text => text.MinSize = 22).At(Align.UpperLeft, 156, -26).Size(280, 52),
        PriceTag.Build(out item._tag, 36, 160, Ui.Picture("Material/Gem").Room(48)).Size(220, 68).Keep(out item._price).At(Align.UpperLeft, 156, -78),
        Ui.Still("Kit/Button_Green_Small", "Owned").Size(270, 68).With(Ui.Row(10, Ui.Term("Shop/Use", 34), Ui.Text("", 34).Keep(out item._txtOwned)).At(Align.MiddleCenter, 0, 5)).Keep(out item._owned).At(Align.UpperLeft, 156, -78),
        Ui.Picture("Kit/Well").Size(420, 142).With(LootRow.Build(out item._reward, 0.84f, 8).At(Align.MiddleLeft, 12), Ui.Text("", 34, ink: true).Keep(out item._txtMore).Set<Label>(static more => more.MinSize = 24).At(Align.MiddleRight, -6).Size(52, 50)).At(Align.LowerCenter, 0, 22));
}
