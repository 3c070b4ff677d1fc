/*
 * Builds the victory screen's tree and fills the fields that Show, Arrange and the countdown later
 * switch on, move or write to. The texts of the two large buttons start empty, and are set at run
 * time.
 */
using Brindlemoor.Game;

partial class UIBattleWin
{
    /// <summary>The room of the prizes, which ends higher above whoever is called.</summary>
    const float PrizesLow = 524, AboveCall = 576, PrizesTop = 212;

    [Template("Views/UIBattleWin")]
    static SceneObject Build()
    {
        var view = new UIBattleWin();
        // The tick lies over the empty box, so switching _objectTick alone shows whether the next
        // fight starts by itself.
        var auto = Ui.Row(14, Ui.Picture("Kit/Check_Off", "Auto").With(new Button { Clicked = view.AutoAttackClicked }).With(Ui.Still("Kit/Check_On").Keep(out view._objectTick).Fill()),
            Ui.Term("Battle/AutoNext", 34));
        // Glow, prizes and road share the group _won, so its alpha hides them together while a
        // boss or a closed box is shown. Those two, the wake button and the auto row stand outside
        // it and are switched one by one. The confetti waits for Play.
        return BattleResultLayout.Build(view, "Kit/Ribbon_Yellow", "Battle/Victory",
            Ui.Button("Green_Large", Ui.Text("", 50).Keep(out view._textNextBattle).Set<Label>(static text => text.MinSize = 30).Fill(44, 20, 44, 10), view.OnNext, 560),
            [new SceneObject("Confetti").Size(10, 10).With(new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false }).Keep(out view._confetti).At(Align.UpperCenter, 0, -420)],
            Ui.Box("Won", view._won).With(Kit.Glow("#FFDC8CD8", 760, 420).At(Align.LowerCenter, 0, 500),
                BattleResultLayout.Prizes(out view._reward, PrizesLow, PrizesTop).Keep(out view._prizes),
                RoadProgress.Build(out view._road)),
            BeatenBoss.Build(out view._boss), ClosedBox.Build(out view._box).At(Align.LowerCenter, 0, 450),
            Ui.Button("Blue_Small", Ui.Text("", 34).Keep(out view._txtWake).Set<Label>(static text => text.MinSize = 24).Fill(20, 10, 20, 8), view.Wake, 420)
                .Named("Wake").Keep(out view._wake).At(Align.LowerCenter, 0, 360),
            auto.Keep(out view._objectLine).At(Align.LowerCenter, 0, 293));
    }
}
