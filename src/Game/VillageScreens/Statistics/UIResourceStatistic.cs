using Brindlemoor.Game;

/// <summary>How the village fares with its goods: at a glance, and as the chain in which one good is made of another.</summary>
public sealed partial class UIResourceStatistic : UIView
{
    internal UIResourceStatisticNavigation _navigation = null!;
    internal SceneObject _tickets = null!;

    protected override void Init()
    {
        base.Init();
        _navigation.Init();
    }

    public override void Show(object? data)
    {
        base.Show(data);
        // Who has never had one would only wonder.
        _tickets.Active = TimeTicketData.HasUse || DataManager.Save.TimeTicket.Data.Value > 0;
        _navigation.Enter();
        _navigation.SetStatus(ResourceStatisticStatus.OverviewStatistic);
        // Its lesson needs room below it, and who hears it taps here and there meanwhile.
        _content.Find("Window")!.Get<LargeWhenWide>()!.StaysAside = DataManager.Save.Tutorial.CurTut == Lesson.ProductionChain;
    }

    public override void Hide()
    {
        _navigation.Exit();
        base.Hide();
    }
}

/// <summary>How many time tickets there are; a tap says what they are for and leads there.</summary>
public sealed class UIStockedTickets : MonoEntity
{
    internal Label _text = null!;

    public void Explain() => GameScene.Instance?.View<UIHint>()?.ShowTimeTicket(Transform.Position);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Set();
        Hear(EventID.TimeTicketChange, Set);
    }

    void Set() => _text.Text = Localisation.Get("Goods/Tickets", DataManager.Save.TimeTicket.Data.Value.Show());
}
