using Brindlemoor.Game;

partial class UIBattleLose
{
    [Template("Views/UIBattleLose")]
    static SceneObject Build()
    {
        var view = new UIBattleLose();
        return BattleResultLayout.Build(view, BattleResultLayout.Lost, "Battle/Defeat", 560, Ui.Button("Green_Large", "Battle/TryAgain", view.OnTryAgain, 560), []);
    }
}
