namespace Brindlemoor.Game;

/// <summary>A hospital comes with its doctor and its nurse: without them nobody is ever carried to a bed.</summary>
public sealed class SOHospitalStaff : SOEntity
{
    const int FirstHospital = 1;
    static readonly int[] Staff = [0, 3];

    SOCollectHero _collectHero = null!;
    SOConstruction _soConstruction = null!;
    Event<int> _evtBuildDoneConstruction = null!;
    Event<UIView> _evtHideView = null!;
    PriorityAction? _arrival;

    static IEnumerable<HeroSave> Heroes => Staff.Select(static hero => DataManager.Save.HeroNormal.Dictionary.GetValueOrDefault(hero)).OfType<HeroSave>();

    /// <summary>They have a house, or are about to be seen among the heroes.</summary>
    bool IsTime => _soConstruction.GetOnly(ConstructionType.Hospital) is { Save.Lock: false } || DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.Heroes);

    public override void Init()
    {
        base.Init();
        if (DataManager.Save.Map.Id < FirstHospital) return;
        foreach (var hero in Heroes.Where(static hero => !hero.IsCollected))
        {
            _collectHero.Collect(hero.Id, 1);
            hero.SetAwaited(TutorialManager.AreTaught && DataManager.Save.Map.Id == FirstHospital);
        }
    }

    public override void Enter()
    {
        base.Enter();
        _arrival = null;
        if (!Heroes.Any(static hero => hero.IsAwaited)) return;
        Hear(_evtBuildDoneConstruction, _ => Announce());
        Hear(_evtHideView, _ => Announce());
        Announce();
    }

    /// <summary>Before the offers and lessons that speak of them.</summary>
    void Announce()
    {
        if (_arrival is not null || !IsTime || GameScene.Instance is not { } scene) return;
        List<HeroSave> awaited = [.. Heroes.Where(static hero => hero.IsAwaited)];
        _arrival = scene.AddViewAction<UINewHero>(Priority.Reward, data: awaited.ConvertAll(static hero => hero.Id));
        _arrival.Action += () => awaited.ForEach(static hero => hero.SetAwaited(false));
    }
}
