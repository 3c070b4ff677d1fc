namespace Brindlemoor.Game;

/// <summary>
/// Until the scripted lessons exist: whoever arrives on a map has had those of the map, and knows the two heroes of its first
/// hospital. Take it out of the scene's list when they do.
/// </summary>
public sealed class SOLessonsHad : SOEntity
{
    const int FirstHospital = 1;
    static readonly int[] Staff = [0, 3];

    SOCollectHero _collectHero = null!;

    public override void Init()
    {
        base.Init();
        var (map, had) = (DataManager.Save.Map.Id, DataManager.Save.Tutorial);
        var lessons = Constant.TutorialMap.GetValueOrDefault(map, []).Except(had.Complete).ToArray();
        if (lessons.Length == 0) return;
        had.Complete.AddRange(lessons);
        had.Dirty();
        if (map == FirstHospital)
            foreach (var hero in Staff) _collectHero.Collect(hero, 1);
    }
}
