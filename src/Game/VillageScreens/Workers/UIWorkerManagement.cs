using Brindlemoor.Game;

/// <summary>All villagers: how many have work, who works where, and who does so at night.</summary>
public sealed partial class UIWorkerManagement : UIView<UIWorkerManagement>, IMainWindow
{
    protected override UIWorkerManagement Main => this;

    /// <summary>The data can be a building: there somebody is to be sent.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        if (data is BaseConstruction lacking) GetEngine<UIConstructionWorkerManagement>()!.PointOut(lacking);
    }
}
