using Brindlemoor.Game;

partial class UIBattleLose
{
    [Template("Views/UIBattleLose")]
    static SceneObject Build()
    {
        var view = new UIBattleLose();
        return BattleResultLayout.Build(view, BattleResultLayout.Lost, "Battle/Defeat", 330, new(-320, 134), Ui.Button("Green_Large", "Battle/TryAgain", view.OnTryAgain, 560).At(Align.LowerCenter, 130, 134),
            [BattleResultLayout.Stage(out view._hero, out view._team, -216)]);
    }
}
