/*
 * Builds the page for choosing heroes before a campaign fight; one bar object handles its buttons,
 * and the view keeps that bar so its own Back does what the home button does.
 */
using Brindlemoor.Game;

partial class UIMainPreBattle
{
    [Template("Views/UIMainPreBattle")]
    internal static SceneObject Build()
    {
        var view = new UIMainPreBattle { IsPopup = false, IsBack = false, Mask = MaskType.None };
        var bar = view._bar = new UIMainPreBattleBar();
        var screen = Kit.View(view, LineupPanel.Build(new UIInfoHeroCard { _card = FighterCard.Hero }, BattleType.Campaign,
            LineupPanel.Home(bar.OnBack), LineupPanel.Tool("FeatureUnlockIcon/HEROES", "Menu/HEROES", bar.OnCollection, 1), LineupPanel.Tool("Sign/People", "Battle/Best", bar.OnQuickDeploy, 2),
            Ui.Button("Green_Large", "Battle/FightFor", bar.OnBattle, 570).Named("Fight").Keep(out bar._battleBtn).Keep(out view._posEff).InLine()).With(bar));
        // Has to follow the panel's building, which assigns _battleBtn.
        view._highLightFx = PanelParts.Pulsing(bar._battleBtn);
        view._content.Active = true;
        return screen;
    }
}
