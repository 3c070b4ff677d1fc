/*
 * Builds the defeat view on the page shared by both results, and fills the two fields that Show
 * needs.
 */
using Brindlemoor.Game;

partial class UIBattleLose
{
    [Template("Views/UIBattleLose")]
    static SceneObject Build()
    {
        var view = new UIBattleLose();
        return BattleResultLayout.Build(view, BattleResultLayout.Lost, "Battle/Defeat", Ui.Button("Green_Large", "Battle/TryAgain", view.OnTryAgain, 560), [],
            [HowNear.Build(out view._near).At(Align.UpperCenter, 0, -236), .. DefeatTip.Build(out view._tip)]);
    }
}
