using Brindlemoor.Game;

partial class UIMainPreBattle
{
    [Template("Views/UIMainPreBattle")]
    internal static SceneObject Build()
    {
        var view = new UIMainPreBattle { IsPopup = false, IsBack = false, Mask = MaskType.None };
        var bar = new UIMainPreBattleBar();
        var screen = Kit.View(view, LineupPanel.Build(new UIInfoHeroCard { _card = FighterCard.Hero }, BattleType.Campaign,
            Ui.Button("Blue_Small", "Battle/Compare", static () => GameScene.Instance?.Toggle<UITeamBattle>(), 260), LineupAdvice.Build(),
            Ui.IconButton("Kit/Back", bar.OnBack).Size(92, 92).Named("Home").At(Align.MiddleLeft, 0, 4),
            Ui.Button("Blue", "Menu/HEROES", bar.OnCollection, 210).At(Align.MiddleLeft, 110, 4),
            Ui.Button("Blue", "Battle/Best", bar.OnQuickDeploy, 250).At(Align.MiddleLeft, 336, 4),
            Ui.Button("Green_Large", "Battle/Fight", bar.OnBattle, 400).Named("Fight").Keep(out bar._battleBtn).Keep(out view._posEff).At(Align.MiddleRight, 0, 4)).With(bar));
        view._content.Active = true;
        return screen;
    }
}
