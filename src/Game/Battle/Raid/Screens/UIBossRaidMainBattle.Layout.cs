/*
 * Builds the raid's main screen: the bar with level, waves and clock, the two rule rows, and the
 * settings box with board, pause and speed. The view and its four components are made first, and
 * Keep then fills their fields while the tree is put together, so Build returns with the controls
 * already wired to the code that writes to them. MarkOf makes one wave mark for each call. The
 * callback given to WidePage holds the places that depend on the screen's width.
 */
using Brindlemoor.Game;

partial class UIBossRaidMainBattle
{
    /// <summary>
    /// A mark's left edge has Way - Mark = 436 to travel. ShowMarks reckons with both numbers, so
    /// the box named Waves must keep this size.
    /// </summary>
    internal const float Mark = 64, Way = 500;
    const float RuleWide = 506, RuleHigh = 54, Face = 126, Up = 56;

    [Template("Views/UIBossRaidMainBattle")]
    internal static SceneObject Build()
    {
        var view = new UIBossRaidMainBattle { IsPopup = false, Mask = MaskType.None, _settingObject = new CanvasGroup() };
        var (speed, rules, time, progress) = (new UIBossRaidMainBattleSpeedUp(),
            new UIBossRaidBattleChangeProperty { _rows = [RaidRules.Row(RuleWide, RuleHigh), RaidRules.Row(RuleWide, RuleHigh)] }, new UIBossRaidMainBattleTimeProgress(),
            new UIBossRaidMainProgress());
        var marks = Enumerable.Range(0, UIBossRaidMainProgress.TotalWave).Select(MarkOf).ToArray();
        // Kept in the order of the marks, because ShowMarks takes an item's index for its wave.
        progress._progressItems = [.. marks.Select(static mark => mark.Get<UIBossRaidMainProgressItem>()!)];
        // The settings start unseen and without taps, and Pause does nothing until
        // SetActiveSetting(true) is called.
        view.SetActiveSetting(false);
        var bar = Ui.Picture("Kit/Panel_Dark", "Bar").Size(1048, 118).At(Align.UpperCenter, 0, -24).With(rules, time, progress).With(
                Ui.Text("", 38).Keep(out rules._bossRaidLevel).At(Align.MiddleLeft, 28).Size(190, 52).Set<Label>(static text => text.MinSize = 26),
                new SceneObject("Waves").Size(Way, Mark).At(Align.MiddleCenter, -40, 0).With(
                    Ui.Picture("Kit/Bar_Small").Stretch(Align.MiddleCenter, 26, 20).With(Ui.Picture("Kit/Bar_Yellow_Small").Keep(out progress._sliderProgress).Fill())).With(marks),
                Ui.Picture("Sign/Clock").Size(52, 52).At(Align.MiddleRight, -204), Ui.Text("", 60).Keep(out time._timeText).At(Align.MiddleRight, -24).Size(174, 72));
        var board = Ui.Still("Kit/Panel_Dark", "Board");
        return Kit.View(view, WidePage.Build(isWide =>
            {
                board.Size(isWide ? 720 : 1064, 220).At(Align.LowerCenter, 0, 8);
                // Place 0 goes left and place 1 right. On a narrow screen (0 - 0.5) * (506 + 16)
                // is -261 and the other +261, which leaves 16 between the rows; on a wide one they
                // stand at -795 and +795.
                foreach (var (place, rule) in rules._rows.Index()) rule.At(Align.UpperCenter, (place - 0.5f) * (isWide ? 1590 : RuleWide + 16), isWide ? -56 : -152);
            },
            bar, rules._rows[0], rules._rows[1],
            Ui.Box("Settings").With(view._settingObject).With(board, SideLeaders.Build(Face).At(Align.LowerCenter, 0, Up),
                UIBattle.PauseButton(view.Pause).At(Align.LowerLeft, 24, Up),
                Ui.Button("Blue", Ui.Text("X1", 40).Keep(out speed._textSpeed).Fill(10, 14, 10, 6), speed.OnClick, 104).Named("Speed").With(speed).At(Align.LowerRight, -24, Up))));
    }

    static SceneObject MarkOf(int _)
    {
        var item = new UIBossRaidMainProgressItem();
        return Ui.Picture("Kit/Stop_Lock", "Wave").Size(Mark, Mark).Keep(out item._frameImage).With(item)
            .With(Ui.Picture("Sign/Sword").Keep(out item._sign).Fill(14, 16, 14, 12)).At(Align.MiddleLeft);
    }
}
