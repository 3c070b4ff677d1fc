using Brindlemoor.Game;

partial class UIMainPreBattle
{
    [Template("Views/UIMainPreBattle")]
    internal static SceneObject Build()
    {
        var view = new UIMainPreBattle { IsPopup = false, IsBack = false, Mask = MaskType.None };
        var bar = view._bar = new UIMainPreBattleBar();
        var screen = Kit.View(view, LineupPanel.Build(new UIInfoHeroCard { _card = FighterCard.Hero }, BattleType.Campaign,
            Ui.IconButton("Kit/Back", bar.OnBack).Size(92, 92).Named("Home").At(Align.UpperLeft, 0, -4),
            LineupPanel.Tool("FeatureUnlockIcon/HEROES", "Menu/HEROES", bar.OnCollection).At(Align.UpperLeft, 116),
            LineupPanel.Tool("Sign/People", "Battle/Best", bar.OnQuickDeploy).At(Align.UpperLeft, 262),
            Ui.Button("Green_Large", "Battle/FightFor", bar.OnBattle, 570).Named("Fight").Keep(out bar._battleBtn).Keep(out view._posEff).At(Align.MiddleRight, 0, -10)).With(bar));
        view._highLightFx = PanelParts.Pulsing(bar._battleBtn);
        view._content.Active = true;
        return screen;
    }
}
