namespace Brindlemoor.Game;

/// <summary>The way to the friends of the Hidden Garden, wherever the village is looked at.</summary>
public sealed class UIButtonGarden : UIButtonItem
{
    public static UIButtonItem Build()
    {
        var button = new UIButtonGarden();
        Kit.Side(button, "ConstructionIcon/Garden", "Name_Construction/Garden").Object.Badged(Badges.FriendsPage);
        return button;
    }

    public override void OnClick() => Visit();

    /// <summary>Says beside the village who can be woken.</summary>
    internal static SceneObject Remind() => Reminder.Build("GardenAct", Visit, static () => HeroQuestions.ToWake?.HeroEntity is { Id: var id }
        ? (Sprites.Find("Hero", $"{id}"), Localisation.Get("Garden/CanWake", Localisation.Get($"Hero_Name/{id}"))) : null);

    internal static void Visit() => SOConstruction.Instance?.GetOnly(ConstructionType.Garden)?.Click();

    protected override void OnStarted()
    {
        base.OnStarted();
        Lasting.Hear(EventID.UnlockNewFeature, Look);
        Look();
    }

    void Look() => Show(HeroQuestions.HasGarden);
}
