using Brindlemoor.Game;

/// <summary>What the player has collected, and how well he did in side villages.</summary>
public sealed partial class UIAchievements : UIView
{
    internal UIAchievementsNavigation _navigation = null!;

    public UIAchievementsNavigation Navigation => _navigation;

    protected override void Init()
    {
        base.Init();
        _navigation.Init();
    }

    public override void Show(object? data)
    {
        base.Show(data);
        _navigation.Enter();
        _navigation.SetStatus(data as AchievementsStatus? ?? AchievementsStatus.Event);
    }

    /// <summary>Those with news, else the heroes.</summary>
    internal void ShowCollections() => _navigation.SetStatus(!CollectionQuestions.HasNews("Faction") && CollectionQuestions.HasNews("") ? AchievementsStatus.Skin : AchievementsStatus.Hero);

    public override void Hide()
    {
        _navigation.Exit();
        base.Hide();
    }
}
