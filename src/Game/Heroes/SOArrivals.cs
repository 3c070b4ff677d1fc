namespace Brindlemoor.Game;

/// <summary>Presents whoever joined while the player was looking elsewhere, or away: nobody comes to live here in silence.</summary>
public sealed class SOArrivals : SOEntity
{
    /// <summary>Seconds for which his place of work is seen before anything else is told.</summary>
    const float Look = 3.5f;

    SOConstruction _soConstruction = null!;
    SOCameraFocusConstruction _camera = null!;
    SOHospitalStaff _soHospitalStaff = null!;
    Event<int> _evtBuildDoneConstruction = null!, _evtCollectHero = null!;
    Event<UIView> _evtHideView = null!;
    readonly InvokeKey _look = new();
    PriorityAction? _arrival;
    List<int> _presented = [];

    IEnumerable<int> Heroes => DataManager.Save.HeroNormal.Unseen.Where(_soHospitalStaff.CanArrive);

    public override void Enter()
    {
        base.Enter();
        (_arrival, _presented) = (null, []);
        Hear(_evtBuildDoneConstruction, _ => Announce());
        Hear(_evtCollectHero, _ => Announce());
        Hear(_evtHideView, OnHideView);
        Announce();
    }

    public override void Exit()
    {
        base.Exit();
        _look.UnRegister();
    }

    /// <summary>After the news of how the village has been, and before the offers and lessons that speak of them.</summary>
    void Announce()
    {
        if (GameScene.Instance is { } scene && !scene.IsWaiting(_arrival) && Heroes.Any()) _arrival = scene.AddAction(Present, Priority.GoldenBoost);
    }

    /// <summary>Most have been seen by now, where they were won.</summary>
    void Present()
    {
        List<int> heroes = [.. Heroes];
        if (heroes.Count == 0 || GameScene.Instance?.Show<UINewHero>(heroes.ToList()) is not { IsShow: true }) _arrival?.Done();
        else _presented = heroes;
    }

    void OnHideView(UIView view)
    {
        if (view is UINewHero && (_presented.Contains(SOHospitalStaff.Nurse) && SOHospitalLessons.TryBegin() || !LeadToWork())) _arrival?.Done();
        Announce();
    }

    /// <summary>Whoever has welcomed somebody wants to know where he is now.</summary>
    bool LeadToWork()
    {
        var heroes = _presented;
        _presented = [];
        foreach (var hero in heroes)
        {
            if (HeroPlace.Of(hero) is not { IsHere: true } place || _soConstruction.Get(place.Building.Id) is not { Save.Lock: false } building) continue;
            _camera.Focus(building.GetFocusPosition, -1, () => _camera.ReleaseCallback(null));
            GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get("New Hero/Works", Localisation.Get($"Hero_Name/{hero}"), BuildText.Name(place.Building)), ToastType.Normal);
            _look.Register(() => _arrival?.Done(), Look);
            return true;
        }
        return false;
    }
}
