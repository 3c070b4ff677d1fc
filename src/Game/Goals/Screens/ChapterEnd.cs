namespace Brindlemoor.Game;

/// <summary>
/// The end of a chapter is called out over the fire, with its name. Whoever looks elsewhere, or soon does, reads it there; the village celebrates for
/// who came back before he could.
/// </summary>
static class ChapterEnd
{
    /// <summary>Seconds: it is the end of some hours, and most look at their gift first.</summary>
    const float Stands = 5;

    public static void Celebrate()
    {
        var done = DataManager.Save.MissionNormal.CurrentMilestone;
        var name = UITitleMission.NameOf(done - 1);
        Sound.Play("Win");
        if (SOConstructionScreens.IsVillageSeen && SOConstructionScreens.Read is null) CallOut(done, name);
        else if (GameScene.Instance is { } scene)
        {
            Write(done, name);
            var told = Time.RealNow;
            scene.AddAction(() =>
            {
                // Nobody is told twice.
                if (Time.RealNow - told < GainToast.Reading) CallOut(done, name);
            }, isDoneContinue: true);
        }
    }

    static void CallOut(int chapter, string name)
    {
        if (SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is { } fire)
            SOConstructionScreens.Celebrate(fire, Localisation.Get("Mission/ChapterDone", chapter), name, Stands, () => Write(chapter, name));
    }

    /// <summary>On a ribbon above all windows.</summary>
    static void Write(int chapter, string name) =>
        GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get("Mission/ChapterNamed", chapter, name), ToastType.MissionComplete)?.Stay(Stands);
}
