using Brindlemoor.Game;

/// <summary>What the player has collected, and how well he did in side villages.</summary>
public sealed partial class UIAchievements : UIView
{
    internal UIAchievementsNavigation _navigation = null!;
    internal SceneObject _ofEvents = null!;

    SOAchievementsManager _manager = null!;

    public UIAchievementsNavigation Navigation => _navigation;

    protected override void Init()
    {
        base.Init();
        _navigation.Init();
    }

    public override void Show(object? data)
    {
        // Before that nobody keeps collections.
        if (!_manager.Enable) return;
        base.Show(data);
        _navigation.Enter();
        // Nobody is shown a page on which nothing stands.
        _ofEvents.Active = DataManager.Save.AchievementsEvent.Items.Values.Any(static result => result.IsKnown);
        var wanted = data as AchievementsStatus? ?? AchievementsStatus.Event;
        _navigation.SetStatus(wanted == AchievementsStatus.Event && !_ofEvents.Active ? Collections : wanted);
    }

    /// <summary>Those with news, else the heroes.</summary>
    static AchievementsStatus Collections => !CollectionQuestions.HasNews("Faction") && CollectionQuestions.HasNews("") ? AchievementsStatus.Skin : AchievementsStatus.Hero;

    public override void Hide()
    {
        _navigation.Exit();
        base.Hide();
    }
}
