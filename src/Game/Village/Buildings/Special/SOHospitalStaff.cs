namespace Brindlemoor.Game;

/// <summary>A hospital comes with its doctor and its nurse: without them nobody is ever carried to a bed.</summary>
public sealed class SOHospitalStaff : SOEntity
{
    const int FirstHospital = 1;
    static readonly int[] Staff = [0, 3];

    SOCollectHero _collectHero = null!;

    public override void Init()
    {
        base.Init();
        if (DataManager.Save.Map.Id < FirstHospital) return;
        foreach (var hero in Staff)
            if (DataManager.Save.HeroNormal.TryGetHeroSave(hero, out var save) && !save.IsCollected) _collectHero.Collect(hero, 1);
    }
}
