namespace Brindlemoor.Game;

/// <summary>
/// The end of a chapter is called out over the fire, with its name. Whoever looks elsewhere reads it there; the village celebrates for
/// who came back before he could.
/// </summary>
static class ChapterEnd
{
    /// <summary>Seconds in which the ribbon is read: nobody is told twice.</summary>
    const double Read = 2.5;

    public static void Celebrate()
    {
        var done = DataManager.Save.MissionNormal.CurrentMilestone;
        var name = UITitleMission.NameOf(done - 1);
        Sound.Play("Win");
        if (SOConstructionScreens.IsVillageSeen) CallOut(done, name);
        else if (GameScene.Instance is { } scene)
        {
            scene.View<UIToast>()?.Show(Localisation.Get("Mission/ChapterNamed", done, name), ToastType.MissionComplete);
            var told = Time.RealNow;
            scene.AddAction(() =>
            {
                if (Time.RealNow - told < Read) CallOut(done, name);
            }, isDoneContinue: true);
        }
    }

    static void CallOut(int chapter, string name)
    {
        if (SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is { } fire) SOConstructionScreens.Celebrate(fire, Localisation.Get("Mission/ChapterDone", chapter), name);
    }
}
