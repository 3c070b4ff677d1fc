using Brindlemoor.Game;

partial class UIBattleLose
{
    [Template("Views/UIBattleLose")]
    static SceneObject Build()
    {
        var view = new UIBattleLose();
        // In a narrow window the heroes stand there.
        var friend = Ui.Box("Friend").With(Ui.Still("Kit/Stage").Size(440, 110).At(Align.MiddleCenter, -250, -250), new SceneObject("Figure").Size(10, 10)
            .With(new FigureGraphic("Worker/0") { Animation = "Wave", TakesTaps = false, IsRealTime = true, Skeleton = { Scale = new(-3, 3) } }).At(Align.MiddleCenter, -250, -240));
        var tip = DefeatTip.Build(out view._tip);
        return BattleResultLayout.Build(view, BattleResultLayout.Lost, "Battle/Defeat", 180, Ui.Button("Green_Large", "Battle/TryAgain", view.OnTryAgain, 560), [],
            friend, tip.With(new WhenWide(isWide =>
            {
                friend.Active = isWide;
                view._tip.Turn(isWide);
                tip.At(Align.MiddleCenter, isWide ? 205 : 0, isWide ? 50 : -380);
            })));
    }
}
