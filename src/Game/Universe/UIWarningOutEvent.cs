/// <summary>Before leaving a side village. The way back ends the scene and this view with it.</summary>
public sealed class UIWarningOutEvent : UIWarning
{
    protected override string Description => Localisation.Get("Desc Warning Out Event");

    protected override bool IsSilenced
    {
        get => DataManager.Save.MapUniverse.DontShowWarningAgain;
        set
        {
            DataManager.Save.MapUniverse.DontShowWarningAgain = value;
            DataManager.Save.MapUniverse.Dirty();
        }
    }

    [Template("Views/UIWarningOutEvent")]
    static SceneObject Build() => Build(new UIWarningOutEvent(), "Warning");
}
