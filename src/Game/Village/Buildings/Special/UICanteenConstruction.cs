namespace Brindlemoor.Game;

/// <summary>Above the canteen: what the kitchen has left to cook, and the menu as soon as its cook can learn a better meal.</summary>
public sealed partial class UICanteenConstruction : MonoEngine<BaseConstruction>
{
    Event<int> evtBuildDoneConstruction = null!;
    Event evtTimeChange = null!;
    internal SceneObject content = null!, _stores = null!, _menu = null!;
    internal UIMaterial supply = null!;
    CanteenConstruction _canteen = null!;

    public override void Init(BaseConstruction data) => _canteen = (CanteenConstruction)data;

    public override void Enter()
    {
        supply.Set(_canteen.Supply);
        Hear(evtBuildDoneConstruction, OnBuilt);
        Hear(evtTimeChange, Show);
        Show();
    }

    void OnBuilt(int id)
    {
        if (id == _canteen.Save.Id) Show();
    }

    void Show()
    {
        content.Active = !_canteen.Save.Lock;
        _menu.Active = _canteen.HasMenu && _canteen.CanLearn;
        ShowStores();
    }

    /// <summary>Stores matter when they don't last for one more meal of everybody; while people queue there, the picture is theirs.</summary>
    void ShowStores() => _stores.Active = _canteen.WaitLine.Count == 0 && supply.Save.GetMaterial(_canteen.Supply).Value < DataManager.Save.Worker.Dictionary.Count;

    void OpenMenu() => GameScene.Instance?.Show("UIFoodMenu", _canteen);
}
