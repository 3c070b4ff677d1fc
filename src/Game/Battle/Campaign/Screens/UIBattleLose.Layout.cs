using Brindlemoor.Game;

partial class UIBattleLose
{
    const float Tall = 2.2f;
    /// <summary>From his feet to the headline.</summary>
    const float High = 530;

    [Template("Views/UIBattleLose")]
    static SceneObject Build()
    {
        var view = new UIBattleLose { _winner = new FigureGraphic { TakesTaps = false, IsRealTime = true } };
        // In a narrow window the heroes stand there.
        var winner = Ui.Box("Winner").With(Ui.Still("Kit/Stage").Size(700, 150).At(Align.MiddleCenter, 0, -144), new SceneObject("Figure").Size(10, 10).With(view._winner).At(Align.MiddleCenter, 0, -130));
        return BattleResultLayout.Build(view, BattleResultLayout.Lost, "Battle/Defeat", 240, Ui.Button("Green_Large", "Battle/TryAgain", view.OnTryAgain, 560), [],
            winner.With(new WhenWide(isWide => winner.Active = isWide)), DefeatTip.Build(out view._tip).Size(780, 204).At(Align.LowerCenter, 0, 282));
    }
}
