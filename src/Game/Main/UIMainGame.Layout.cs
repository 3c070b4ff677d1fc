partial class UIMainGame
{
    // Every part of the game adds its button here, in the order in which they stand:
    // () => Kit.Side(new UIButtonSetting(), "Sign/Settings", "Settings")
    static IEnumerable<Func<UIButtonItem>> LeftButtons => DataManager.Live.Local.Mode == GameMode.Universe ? [MissionButtons.Universe, UIButtonWorkerManagement.Build] :
    [
        MissionButtons.Normal, MissionButtons.Road, UIButtonSideQuest.Build,
        HeroButtons.Normal, BattleButtons.Modes, UIButtonIdleElixir.Build, UIButtonWorkerManagement.Build,
        UIButtonAchievements.Build,
    ];

    static IEnumerable<Func<UIButtonItem>> RightButtons =>
    [
        UIButtonSetting.Build, UIButtonMailReward.Build,
        .. DataManager.Live.Local.Mode == GameMode.Universe ? Array.Empty<Func<UIButtonItem>>() : [UIButtonShop.Build, UIButtonStranger.Build, UIButtonBoost.Build, UIButtonAds.Build],
    ];

    /// <summary>These come and go.</summary>
    static IEnumerable<Func<UIButtonItem>> OfferButtons => DataManager.Live.Local.Mode == GameMode.Universe ? [] : [.. UIButtonPackage.All, UIButtonRemoveAdsInter.Build];

    static IEnumerable<Func<UIButtonItem>> BottomButtons => DataManager.Live.Local.Mode == GameMode.Universe ? [] : [MissionButtons.Next];

    [Template("Views/UIMainGame")]
    internal static SceneObject Build()
    {
        var view = new UIMainGame { IsPopup = false, IsBack = false, Mask = MaskType.None };
        var screen = Kit.View(view, Ui.Box("Direction").With(view.cgDirection = new CanvasGroup()).With(
            Panel(LeftButtons, new ColumnLayout { Spacing = 18 }).At(Align.UpperLeft, 16, -272),
            Panel(RightButtons, new ColumnLayout { Spacing = 18 }).At(Align.UpperRight, -16, -272),
            Panel(OfferButtons, new ColumnLayout { Spacing = 18 }).At(Align.UpperRight, -160, -272),
            UISideToast.Build().At(Align.UpperLeft, 156, -400),
            FireAlert.Build().At(Align.UpperCenter, 0, -262),
            NightOffer.Build().At(Align.LowerCenter, 0, 222),
            Panel(BottomButtons, new RowLayout { Spacing = 24 }).At(Align.LowerCenter, 0, 30)));
        view._content.Active = true;
        return screen;
    }

    static SceneObject Panel(IEnumerable<Func<UIButtonItem>> buttons, LayoutGroup layout)
    {
        var items = buttons.Select(build => build()).ToArray();
        return new SceneObject("Panel").With(layout, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }, new UIDirectionItem { _items = items })
            .With([.. items.Select(item => item.Object)]);
    }
}
