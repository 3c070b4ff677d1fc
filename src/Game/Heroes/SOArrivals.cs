namespace Brindlemoor.Game;

/// <summary>Presents whoever joined while the player was looking elsewhere, or away: nobody comes to live here in silence.</summary>
public sealed class SOArrivals : SOEntity
{
    SOHospitalStaff _soHospitalStaff = null!;
    Event<int> _evtBuildDoneConstruction = null!, _evtCollectHero = null!;
    Event<UIView> _evtHideView = null!;
    PriorityAction? _arrival;

    IEnumerable<int> Heroes => DataManager.Save.HeroNormal.Unseen.Where(_soHospitalStaff.CanArrive);

    public override void Enter()
    {
        base.Enter();
        _arrival = null;
        Hear(_evtBuildDoneConstruction, _ => Announce());
        Hear(_evtCollectHero, _ => Announce());
        Hear(_evtHideView, OnHideView);
        Announce();
    }

    /// <summary>Before the offers and lessons that speak of them.</summary>
    void Announce()
    {
        if (GameScene.Instance is { } scene && !scene.IsWaiting(_arrival) && Heroes.Any()) _arrival = scene.AddAction(Present, Priority.Reward);
    }

    /// <summary>Most have been seen by now, where they were won.</summary>
    void Present()
    {
        List<int> heroes = [.. Heroes];
        if (heroes.Count == 0 || GameScene.Instance?.Show<UINewHero>(heroes) is not { IsShow: true }) _arrival?.Done();
    }

    void OnHideView(UIView view)
    {
        if (view is UINewHero) _arrival?.Done();
        Announce();
    }
}
