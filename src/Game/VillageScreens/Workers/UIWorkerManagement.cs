using Brindlemoor.Game;

/// <summary>All villagers: how many have work, who works where, and who does so at night.</summary>
public sealed partial class UIWorkerManagement : UIView<UIWorkerManagement>, IMainWindow
{
    protected override UIWorkerManagement Main => this;

    public override void Hide()
    {
        if (IsShow) Assets.Get<SOWorker>().Leave(SOConstruction.Instance!.FreePlaces);
        base.Hide();
    }
}
