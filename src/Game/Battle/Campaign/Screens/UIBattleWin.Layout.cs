using Brindlemoor.Game;

partial class UIBattleWin
{
    [Template("Views/UIBattleWin")]
    static SceneObject Build()
    {
        var view = new UIBattleWin();
        var auto = Ui.Row(14, Ui.Picture("Kit/Check_Off", "Auto").With(new Button { Clicked = view.AutoAttackClicked }).With(Ui.Still("Kit/Check_On").Keep(out view._objectTick).Fill()),
            Ui.Term("Battle/AutoNext", 34));
        // Above those who cheer in an upright window, and below what they have won beside it.
        var road = RoadProgress.Build(out view._road);
        road.With(new WhenWide(isWide => road.At(isWide ? Align.LowerCenter : Align.UpperCenter, 0, isWide ? 440 : -420)));
        var light = Kit.Glow("#FFDC8CD8", 0, 0);
        light.With(new WhenWide(isWide => light.Size(isWide ? 760 : 1250, isWide ? 420 : 720).At(Align.LowerCenter, 0, isWide ? 500 : 300)));
        return BattleResultLayout.Build(view, "Kit/Ribbon_Yellow", "Battle/Victory", 260, 62,
            Ui.Button("Green_Large", Ui.Text("", 50).Keep(out view._textNextBattle).Set<Label>(static text => text.MinSize = 30).Fill(44, 20, 44, 10), view.OnNext, 560),
            [Rays(), new SceneObject("Confetti").Size(10, 10).With(new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false }).Keep(out view._confetti).At(Align.UpperCenter, 0, -420)],
            Ui.Box("Won", view._won).With(light, BattleResultLayout.Prizes(out view._reward, 424, 456, 230, under: 150), road), BeatenBoss.Build(out view._boss), ClosedBox.Build(out view._box).At(Align.LowerCenter, 0, 450),
            Ui.Button("Blue_Small", Ui.Text("", 34).Keep(out view._txtWake).Set<Label>(static text => text.MinSize = 24).Fill(20, 10, 20, 8), view.Wake, 420)
                .Named("Wake").Keep(out view._wake).At(Align.LowerCenter, 0, 360),
            auto.Keep(out view._objectLine).At(Align.LowerCenter, 0, 290));
    }

    /// <summary>Over the people of a wide window they would only be fog.</summary>
    static SceneObject Rays()
    {
        var rays = Ui.Picture("Kit/Shine").Size(1600, 1600).Set<Image>(static light => light.TakesTaps = false).With(new Turning { DegreesPerSecond = 10 }).At(Align.MiddleCenter, 0, -300);
        return rays.With(new WhenWide(isWide => rays.Get<Image>()!.Color = Color.Hex("#FFD98A").WithAlpha(isWide ? 0 : 0.6f)));
    }
}
