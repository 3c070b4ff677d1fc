using Brindlemoor.Game;

partial class UIBossRaidMainBattle
{
    internal const float Mark = 64, Way = 560;
    const float RuleWide = 516, RuleLong = 650, RuleHigh = 84;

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
                new SceneObject("Waves").Size(Way, Mark).At(Align.MiddleCenter, -10, 0).With(
                    Ui.Picture("Kit/Bar_Small").Stretch(Align.MiddleCenter, 26, 20).With(Ui.Picture("Kit/Bar_Yellow_Small").Keep(out progress._sliderProgress).Fill())).With(marks),
                Ui.Text("", 46).Keep(out time._timeText).At(Align.MiddleRight, -28).Size(170, 60));
        SceneObject[] sides = [SideHealth.Build(0, 516), SideLeaders.Build(0), SideHealth.Build(1, 516), SideLeaders.Build(1)];
        var isFlat = false;
        // The rules are read before the fight. While it lasts they lie below it, so that one sees who is winning and the gate.
        void Place()
        {
            var isFight = view._settingObject.BlocksTaps;
            // Beside the bar, or below it.
            foreach (var (place, part) in sides.Index())
            {
                part.At(place < 2 ? Align.UpperLeft : Align.UpperRight, place < 2 ? 16 : -16, (place % 2 == 0 ? -152 : -206) + (isFlat ? 128 : 0));
                part.Transform.LocalScale = new(isFight ? 1 : 0);
            }
            foreach (var (place, rule) in rules._rows.Index())
            {
                rule.Size(isFight && !isFlat ? RuleLong : RuleWide, RuleHigh);
                if (!isFight) rule.At(Align.UpperCenter, (place - 0.5f) * (RuleWide + 16), -152);
                else if (isFlat) rule.At(Align.LowerCenter, (place - 0.5f) * (RuleWide + 16), 40);
                else rule.At(Align.LowerCenter, 50, 40 + (1 - place) * (RuleHigh + 12));
            }
        }
        view._place = Place;
        return Kit.View(view, WidePage.Build(isWide =>
            {
                isFlat = isWide;
                Place();
            },
            bar, rules._rows[0], rules._rows[1], sides[0], sides[2], sides[1], sides[3],
            Ui.Box("Settings").With(view._settingObject).With(
                Ui.Button("Blue", "Battle/Pause", view.Pause, 220).Named("Pause").At(Align.LowerLeft, 24, 40),
                Ui.Button("Blue", Ui.Text("X1", 40).Keep(out speed._textSpeed).Fill(10, 14, 10, 6), speed.OnClick, 120).Named("Speed").With(speed).At(Align.LowerRight, -24, 40))));
    }

    static SceneObject MarkOf(int _)
    {
        var item = new UIBossRaidMainProgressItem();
        return Ui.Picture("Kit/Stop_Lock", "Wave").Size(Mark, Mark).Keep(out item._frameImage).With(item)
            .With(Ui.Picture("Sign/Sword").Keep(out item._sign).Fill(14, 16, 14, 12)).At(Align.MiddleLeft);
    }
}
