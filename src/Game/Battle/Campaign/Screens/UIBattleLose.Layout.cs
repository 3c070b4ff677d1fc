using Brindlemoor.Game;

partial class UIBattleLose
{
    [Template("Views/UIBattleLose")]
    static SceneObject Build()
    {
        var view = new UIBattleLose();
        // Above the heroes in an upright window, and above who gives advice beside them.
        var near = HowNear.Build(out view._near);
        near.With(new WhenWide(isWide => near.At(Align.UpperCenter, 0, isWide ? -236 : -420)));
        return BattleResultLayout.Build(view, BattleResultLayout.Lost, "Battle/Defeat", 180, -60, Ui.Button("Green_Large", "Battle/TryAgain", view.OnTryAgain, 560), [],
            [near, .. DefeatTip.Build(out view._tip)]);
    }
}
