namespace Brindlemoor.Game;

/// <summary>Presents whoever joined while the player was looking elsewhere, or away: nobody comes to live here in silence.</summary>
public sealed class SOArrivals : SOEntity
{
    /// <summary>Seconds for which one sees him at his work and reads what he brings before anything else is told.</summary>
    const float Look = 5;
    /// <summary>The same for a villager who has just moved in.</summary>
    const float Greeting = 6;

    SOCameraFocusActor _camera = null!;
    SOHospitalStaff _soHospitalStaff = null!;
    Event<int> _evtBuildDoneConstruction = null!, _evtCollectHero = null!;
    Event<UIView> _evtHideView = null!;
    readonly InvokeKey _look = new();
    PriorityAction? _arrival;
    /// <summary>Who came while the player was here, and whose work he hasn't seen yet.</summary>
    readonly List<int> _newcomers = [];
    bool _isPresenting;
    double _greetsUntil;

    IEnumerable<int> Heroes => DataManager.Save.HeroNormal.Unseen.Where(_soHospitalStaff.CanArrive);

    public override void Enter()
    {
        base.Enter();
        (_arrival, _isPresenting, _greetsUntil) = (null, false, 0);
        _newcomers.Clear();
        Hear(_evtBuildDoneConstruction, _ => Announce());
        Hear(_evtCollectHero, hero =>
        {
            _newcomers.Add(hero);
            Announce();
        });
        Hear(_evtHideView, OnHideView);
        Hear(EventID.WorkerSpawn, () => _greetsUntil = Time.Now + Greeting);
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

    /// <summary>Most have been seen by now, where they were won: they have gone to work meanwhile.</summary>
    void Present()
    {
        if (_greetsUntil - Time.Now is > 0 and var left)
        {
            _look.Register(Present, (float)left);
            return;
        }
        List<int> heroes = [.. Heroes];
        _newcomers.AddRange(heroes.Except(_newcomers).ToList());
        _isPresenting = heroes.Count > 0 && GameScene.Instance?.Show<UINewHero>(heroes) is { IsShow: true };
        if (!_isPresenting && (heroes.Count > 0 || !LeadToWork())) _arrival?.Done();
    }

    void OnHideView(UIView view)
    {
        if (_isPresenting && view is UINewHero)
        {
            _isPresenting = false;
            if (_newcomers.Contains(SOHospitalStaff.Nurse) && SOHospitalLessons.TryBegin() || !LeadToWork()) _arrival?.Done();
        }
        Announce();
    }

    /// <summary>Whoever has welcomed somebody wants to know where he is now.</summary>
    bool LeadToWork()
    {
        List<int> heroes = [.. _newcomers];
        _newcomers.Clear();
        // Who is about to tell of himself leads there, too.
        if (TutorialManager.AreTaught && !TutorialManager.Instance.Save.Has(Lesson.FirstHeroCard)) heroes.Remove(DataManager.Live.Config.Tutorial_HeroIdHero);
        // Of several the last one is remembered best.
        if (Scenes.FindAll<HeroActor>().Where(actor => heroes.Contains(actor.Id) && actor.Construction.Entity.Hero == actor.Id)
            .MaxBy(actor => heroes.IndexOf(actor.Id)) is not { } worker) return false;
        _camera.Focus(worker.Object, Look, cache: true, cdt: false);
        _look.Register(() => _arrival?.Done(), Look);
        return true;
    }
}
