/*
 * Builds the screen on which heroes are picked for a raid, and the popup that lists them by place.
 * The bar is made beside its view and linked both ways: its methods answer the buttons, and
 * view._bar lets Back lead home through it.
 */
using Brindlemoor.Game;

partial class UIBossRaidMain
{
    [Template("Views/UIBossRaidMain")]
    internal static SceneObject Build()
    {
        var (view, bar) = (new UIBossRaidMain { IsPopup = false, IsBack = false, Mask = MaskType.None }, new UIBossRaidMainPreBattleBar());
        view._bar = bar;
        // Before the field that it fills: nobody of the enemies stands there.
        var send = Ui.Button("Green_Large", "BossRaid/Send", bar.OnQuickDeploy, 600).Named("Send").Keep(out bar._buttonSend);
        // Has to start inactive: the bar's OnFrame changes the buttons only when the grey of the
        // fight button disagrees with the line-up. If heroes are already picked and that button is
        // not grey, nothing would hide this one.
        send.With(new WhenWide(isWide => send.At(Align.LowerCenter, isWide ? -40 : 0, isWide ? 535 : 590).Transform.LocalScale = new(isWide ? 1.3f : 1))).Active = false;
        return Kit.View(view, send, LineupPanel.Build(new UIBossRaidMainHeroCards { _card = UIBossRaidMainPreSelectHeroItem.Prefab }, BattleType.BossRaid,
            LineupPanel.Home(bar.BackToMain),
            LineupPanel.Tool("Sign/Info", "BossRaid/Team", static () => GameScene.Instance?.Toggle<UIBossRaidInfoTeamBattle>(), 1).Keep(out bar._buttonTeam),
            LineupPanel.Tool("Sign/People", "Battle/Best", bar.OnQuickDeploy, 2).Keep(out bar._buttonBest),
            Ui.Button("Green_Large", "Battle/Fight", bar.StartBattleClicked, 560).Named("Fight").Keep(out bar._buttonStart).InLine()).With(bar));
    }
}

partial class UIBossRaidInfoTeamBattle
{
    [Template("Views/UIBossRaidInfoTeamBattle")]
    static SceneObject Build()
    {
        // The column stays empty here; Show spawns five items into _rows.
        var view = new UIBossRaidInfoTeamBattle();
        return Kit.Popup(view, "BossRaid/Team", 620, 1130, Ui.Column(12).Keep(out view._rows).At(Align.UpperCenter),
            Ui.Term("BossRaid/TeamHow", 28, ink: true).Set<Label>(static text => text.Wrap = true).At(Align.LowerCenter, 0, -6).Size(540, 80));
    }
}
