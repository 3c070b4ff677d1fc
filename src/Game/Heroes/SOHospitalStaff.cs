namespace Brindlemoor.Game;

/// <summary>A hospital comes with its doctor and its nurse: without them nobody is ever carried to a bed. Before it stands they have nothing to do here.</summary>
public sealed class SOHospitalStaff : SOEntity
{
    const int FirstHospital = 1;
    /// <summary>Carries the sick to their beds.</summary>
    internal const int Nurse = 3;
    static readonly int[] Staff = [0, Nurse];

    SOCollectHero _collectHero = null!;
    SOConstruction _soConstruction = null!;
    Event<int> _evtBuildDoneConstruction = null!;

    static IEnumerable<HeroSave> Heroes => Staff.Select(static hero => DataManager.Save.HeroNormal.Dictionary.GetValueOrDefault(hero)).OfType<HeroSave>();

    /// <summary>Whoever is taught meets them when their first house stands.</summary>
    static bool IsFirstMeeting => TutorialManager.AreTaught && DataManager.Save.Map.Id == FirstHospital;

    bool HasHouse => _soConstruction.GetOnly(ConstructionType.Hospital) is { Save.Lock: false };

    public override void Init()
    {
        base.Init();
        if (DataManager.Save.Map.Id >= FirstHospital && !IsFirstMeeting) Join();
    }

    public override void Enter()
    {
        base.Enter();
        if (!IsFirstMeeting) return;
        Hear(_evtBuildDoneConstruction, _ => JoinAtHouse());
        JoinAtHouse();
    }

    void JoinAtHouse()
    {
        if (HasHouse) Join();
    }

    void Join()
    {
        foreach (var hero in Heroes.Where(static hero => !hero.IsCollected))
        {
            _collectHero.Collect(hero.Id, 1);
            hero.SetAwaited(IsFirstMeeting);
        }
    }

    internal static bool Has(int hero) => Staff.Contains(hero);

    /// <summary>Nobody is presented before there is something for him to do.</summary>
    public bool CanArrive(int hero) => !Has(hero) || HasHouse;
}
