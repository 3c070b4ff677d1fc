using Brindlemoor.Game;

partial class UIBossRaidMainBattle
{
    internal const float Mark = 64, Way = 500;
    const float RuleWide = 506, RuleHigh = 54, Face = 126, Beside = 540;

    [Template("Views/UIBossRaidMainBattle")]
    internal static SceneObject Build()
    {
        var view = new UIBossRaidMainBattle { IsPopup = false, Mask = MaskType.None, _settingObject = new CanvasGroup() };
        var (speed, rules, time, progress) = (new UIBossRaidMainBattleSpeedUp(), new UIBossRaidBattleChangeProperty { _rows = [RaidRules.Row(RuleWide, RuleHigh), RaidRules.Row(RuleWide, RuleHigh)] }, new UIBossRaidMainBattleTimeProgress(), new UIBossRaidMainProgress());
        var marks = Enumerable.Range(0, UIBossRaidMainProgress.TotalWave).Select(MarkOf).ToArray();
        progress._progressItems = [.. marks.Select(static mark => mark.Get<UIBossRaidMainProgressItem>()!)];
        view.SetActiveSetting(false);
        var bar = Ui.Picture("Kit/Panel_Dark", "Bar").Size(1048, 118).At(Align.UpperCenter, 0, -24).With(rules, time, progress).With(
                Ui.Text("", 38).Keep(out rules._bossRaidLevel).At(Align.MiddleLeft, 28).Size(190, 52).Set<Label>(static text => text.MinSize = 26),
                new SceneObject("Waves").Size(Way, Mark).At(Align.MiddleCenter, -40, 0).With(
                    Ui.Picture("Kit/Bar_Small").Stretch(Align.MiddleCenter, 26, 20).With(Ui.Picture("Kit/Bar_Yellow_Small").Keep(out progress._sliderProgress).Fill())).With(marks),
                Ui.Picture("Sign/Clock").Size(52, 52).At(Align.MiddleRight, -204), Ui.Text("", 60).Keep(out time._timeText).At(Align.MiddleRight, -24).Size(174, 72));
        var (foe, team, banner) = (RaidFoe.Build(), SideLeaders.Build(Face), SkillBanner.Build());
        var board = Ui.Still("Kit/Panel_Dark", "Board").With(
            // Who knows the campaign looks for something to tap.
            Ui.Term("BossRaid/Send", 30).Set<Label>(static text => text.MinSize = 24).At(Align.UpperCenter, 0, -10).Size(680, 40));
        var (hold, pace) = (UIBattle.PauseButton(view.Pause), Ui.Button("Blue", Ui.Text("X1", 40).Keep(out speed._textSpeed).Fill(10, 14, 10, 6), speed.OnClick, 104).Named("Speed").With(speed));
        var isFlat = false;
        // Before the fight one reads its rules; while it lasts they are a line at the edge, below whom one has sent.
        void Place()
        {
            var isFight = view._settingObject.BlocksTaps;
            // A wide window has room for both beside each other.
            bar.At(Align.UpperCenter, isFlat && isFight ? -Beside : 0, -24);
            foe.At(Align.UpperCenter, isFlat ? Beside : 0, isFlat ? -17 : -154);
            var up = isFlat ? 58 : 122;
            board.Size(isFlat ? 720 : 1064, isFlat ? 236 : 300).At(Align.LowerCenter, 0, 8);
            team.At(Align.LowerCenter, 0, up);
            hold.At(Align.LowerLeft, 24, up);
            pace.At(Align.LowerRight, -24, up);
            foreach (var part in new[] { foe, team, board }) part.Transform.LocalScale = new(isFight ? 1 : 0);
            foreach (var (place, rule) in rules._rows.Index())
            {
                var apart = !isFlat ? RuleWide + 16 : isFight ? 1240 : 1590;
                rule.At(isFight ? Align.LowerCenter : Align.UpperCenter, (place - 0.5f) * apart, isFight ? isFlat ? 60 : 22 : isFlat ? -56 : -152);
            }
        }
        view._place = Place;
        return Kit.View(view, WidePage.Build(isWide =>
            {
                isFlat = isWide;
                banner.Fill(24, 0, 24, isWide ? 160 : 300);
                Place();
            },
            board, banner, bar, rules._rows[0], rules._rows[1], foe, team,
            Ui.Box("Settings").With(view._settingObject).With(hold, pace)));
    }

    static SceneObject MarkOf(int _)
    {
        var item = new UIBossRaidMainProgressItem();
        return Ui.Picture("Kit/Stop_Lock", "Wave").Size(Mark, Mark).Keep(out item._frameImage).With(item)
            .With(Ui.Picture("Sign/Sword").Keep(out item._sign).Fill(14, 16, 14, 12)).At(Align.MiddleLeft);
    }
}
