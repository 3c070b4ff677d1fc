namespace Brindlemoor.Game;

/// <summary>A hospital comes with its doctor and its nurse: without them nobody is ever carried to a bed.</summary>
public sealed class SOHospitalStaff : SOEntity
{
    const int FirstHospital = 1;
    /// <summary>Carries the sick to their beds.</summary>
    internal const int Nurse = 3;
    static readonly int[] Staff = [0, Nurse];

    SOCollectHero _collectHero = null!;
    SOConstruction _soConstruction = null!;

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

    internal static bool Has(int hero) => Staff.Contains(hero);

    /// <summary>Nobody is presented before there is something for him to do.</summary>
    public bool CanArrive(int hero) => !Has(hero) || IsTime;
}
