/*
 * Leads the player to the Hidden Garden by a notice and a side button, which share
 * UIButtonGarden.Visit. The notice looks again on each tick while it is enabled; the button looks
 * at its start and whenever a feature is unlocked.
 */
namespace Brindlemoor.Game;

/// <summary>Says beside the village who can be woken in the Hidden Garden: one tap leads to him.</summary>
public sealed class GardenAlert : MonoEntity
{
    readonly TickData _tick = new(Segment.Update, 1);
    SceneObject _plate = null!;
    Image _icon = null!;
    Label _text = null!, _does = null!;

    internal static SceneObject Build()
    {
        var alert = new GardenAlert();
        return Notice.Build(alert, "Green_Small", "GardenAct", UIButtonGarden.Visit, out alert._plate, out alert._icon, out alert._text, out alert._does, out _, isUrgent: false);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _tick.Action = Look;
        _tick.Register();
        // Sets the plate at once instead of leaving it as it was until the first tick.
        Look();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    void Look()
    {
        // During a lesson, outside normal mode or behind something else, friend is null, which
        // hides the plate just as having nobody to wake does.
        var friend = DataManager.Save.Tutorial.CurTut == 0 && DataManager.Live.Local.Mode == GameMode.Normal && !Notice.IsBehind(Object) ? HeroQuestions.ToWake : null;
        Notice.Show(Object, _plate, friend is not null);
        if (friend is null) return;
        _icon.Sprite = Sprites.Find("Hero", $"{friend.HeroEntity!.Id}");
        _text.Text = Localisation.Get("Garden/CanWake", Localisation.Get($"Hero_Name/{friend.HeroEntity.Id}"));
        _does.Text = Localisation.Get("Go");
    }
}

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

    /// <summary>
    /// Goes through the building's own Click, which focuses the garden and opens its list; without
    /// a garden in the scene nothing happens.
    /// </summary>
    internal static void Visit() => SOConstruction.Instance?.GetOnly(ConstructionType.Garden)?.Click();

    protected override void OnStarted()
    {
        base.OnStarted();
        Lasting.Hear(EventID.UnlockNewFeature, Look);
        Look();
    }

    void Look() => Show(HeroQuestions.HasGarden);
}
