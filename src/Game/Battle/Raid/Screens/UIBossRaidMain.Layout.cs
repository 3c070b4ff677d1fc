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
        send.With(new WhenWide(isWide => send.At(Align.LowerCenter, isWide ? -40 : 0, 535).Transform.LocalScale = new(isWide ? 1.3f : 1))).Active = false;
        return Kit.View(view, send, LineupPanel.Build(new UIBossRaidMainHeroCards { _card = UIBossRaidMainPreSelectHeroItem.Prefab }, BattleType.BossRaid,
            Ui.IconButton("Kit/Back", bar.BackToMain).Size(92, 92).Named("Home").At(Align.UpperLeft, 0, -4),
            LineupPanel.Tool("Sign/Info", "BossRaid/Team", static () => GameScene.Instance?.Toggle<UIBossRaidInfoTeamBattle>()).Keep(out bar._buttonTeam).At(Align.UpperLeft, 116),
            LineupPanel.Tool("Sign/People", "Battle/Best", bar.OnQuickDeploy).Keep(out bar._buttonBest).At(Align.UpperLeft, 262),
            Ui.Button("Green_Large", "Battle/Fight", bar.StartBattleClicked, 560).Named("Fight").Keep(out bar._buttonStart).At(Align.MiddleRight, 0, -10)).With(bar));
    }
}

partial class UIBossRaidInfoTeamBattle
{
    [Template("Views/UIBossRaidInfoTeamBattle")]
    static SceneObject Build()
    {
        var view = new UIBossRaidInfoTeamBattle();
        return Kit.Popup(view, "BossRaid/Team", 620, 1130, Ui.Column(12).Keep(out view._rows).At(Align.UpperCenter),
            Ui.Term("BossRaid/TeamHow", 28, ink: true).Set<Label>(static text => text.Wrap = true).At(Align.LowerCenter, 0, -6).Size(540, 80));
    }
}
