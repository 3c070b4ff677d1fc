namespace Brindlemoor.Game;

/// <summary>Above the canteen: what the kitchen has left to cook.</summary>
public sealed partial class UICanteenConstruction : MonoEngine<BaseConstruction>
{
    Event<int> evtBuildDoneConstruction = null!;
    Event evtTimeChange = null!;
    SOConstruction _buildings = null!;
    internal SceneObject content = null!;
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

    /// <summary>Stores matter when they don't last for one more meal of everybody, and nobody brings enough for it; while people queue there, the picture is theirs.</summary>
    void Show() => content.Active = !_canteen.Save.Lock && _canteen.WaitLine.Count == 0 && supply.Save.GetMaterial(_canteen.Supply).Value + Coming < DataManager.Save.Worker.Dictionary.Count;

    /// <summary>What hunters who are out come home with.</summary>
    double Coming => _buildings.Get(ConstructionType.Hunting).Where(lodge => lodge.Entity.Product?.Type == _canteen.Supply)
        .Sum(static lodge => lodge.Data.GetProduct(lodge.Actors.Count(static hunter => hunter.State.Type == StateType.Work))?.Value ?? 0);
}
