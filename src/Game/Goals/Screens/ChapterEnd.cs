namespace Brindlemoor.Game;

/// <summary>
/// The end of a chapter is called out over the fire, with what has come to light in the village's story. Whoever looks elsewhere, or soon does, reads it there;
/// the village celebrates for who came back before he could.
/// </summary>
static class ChapterEnd
{
    /// <summary>Seconds: it is the end of some hours, and most look at their gift first.</summary>
    const float Stands = 5;

    public static void Celebrate()
    {
        var done = DataManager.Save.MissionNormal.CurrentMilestone;
        var news = Localisation.Get($"Chapter/{DataManager.Save.MapNormal.Id}/{done}/News");
        Sound.Play("Win");
        if (SOConstructionScreens.IsVillageSeen && SOConstructionScreens.Read is null) CallOut(done, news);
        else if (GameScene.Instance is { } scene)
        {
            var seconds = Write(done, news);
            var told = Time.RealNow;
            scene.AddAction(() =>
            {
                // Nobody is told twice.
                if (Time.RealNow - told < seconds) CallOut(done, news);
            }, isDoneContinue: true);
        }
    }

    static void CallOut(int chapter, string news)
    {
        if (SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is { } fire)
            SOConstructionScreens.Celebrate(fire, Localisation.Get("Mission/ChapterDone", chapter), news, Stands, () => Write(chapter, news));
    }

    /// <summary>On a ribbon above all windows.</summary>
    /// <returns>The seconds in which it is read.</returns>
    static double Write(int chapter, string news)
    {
        var story = $"{Localisation.Get("Mission/ChapterDone", chapter)}\n{news}";
        var seconds = GainToast.SecondsFor(story);
        GameScene.Instance?.View<UIToast>()?.Show(story, ToastType.MissionComplete)?.Stay(MathF.Max(Stands, (float)seconds));
        return seconds;
    }
}
