namespace Brindlemoor.Game;

/// <summary>The end of a chapter is called out over the fire, with its name. Whoever looks elsewhere reads it there.</summary>
static class ChapterEnd
{
    public static void Celebrate()
    {
        var done = DataManager.Save.MissionNormal.CurrentMilestone;
        var name = UITitleMission.NameOf(done - 1);
        Sound.Play("Win");
        if (SOConstructionScreens.IsVillageSeen && SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is { } fire) SOConstructionScreens.Celebrate(fire, Localisation.Get("Mission/ChapterDone", done), name);
        else GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get("Mission/ChapterNamed", done, name), ToastType.MissionComplete);
    }
}
