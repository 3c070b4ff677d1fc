using Brindlemoor.Game;

partial class UIMainPreBattle
{
    const float Height = 640, Foot = 160, Head = 70;
    const int Columns = 5;

    [Template("Views/UIMainPreBattle")]
    internal static SceneObject Build()
    {
        var view = new UIMainPreBattle { IsPopup = false, IsBack = false, Mask = MaskType.None };
        var bar = new UIMainPreBattleBar();
        var cards = new UIInfoHeroCard();
        var grid = new SceneObject("Cards").With(cards._grid = new GridLayout { Cell = new(FighterCard.Width, FighterCard.Height), Spacing = new(16, 16), Columns = Columns, Padding = new Edges(14, 20), Align = Align.UpperCenter },
            new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).Keep(out cards._contentCard);
        var screen = Kit.View(view, Ui.Picture("Kit/Panel", "Heroes").With(cards, bar).Stretch(Align.LowerCenter, Height, 8).With(
            Ui.Box("List").Fill(8, Foot, 8, Head).With(Ui.Scroll(grid).Keep(out cards._scrollRect)),
            Ui.Box("Head").Stretch(Align.UpperCenter, Head, 24).With(
                TicketCounter.Build(BattleType.Campaign).At(Align.MiddleLeft),
                Ui.Button("Blue_Small", "Battle/Compare", static () => GameScene.Instance?.Toggle<UITeamBattle>(), 260).At(Align.MiddleRight, 0, -4)),
            Ui.Box("Foot").Stretch(Align.LowerCenter, Foot, 20).With(
                Ui.IconButton("Kit/Back", bar.OnBack).Size(92, 92).Named("Home").At(Align.MiddleLeft, 0, 4),
                Ui.Button("Blue", "Menu/HEROES", bar.OnCollection, 210).At(Align.MiddleLeft, 110, 4),
                Ui.Button("Blue", "Battle/Best", bar.OnQuickDeploy, 250).At(Align.MiddleLeft, 336, 4),
                Ui.Button("Green_Large", "Battle/Fight", bar.OnBattle, 400).Named("Fight").Keep(out bar._battleBtn).Keep(out view._posEff).At(Align.MiddleRight, 0, 4))));
        view._content.Active = true;
        return screen;
    }
}
