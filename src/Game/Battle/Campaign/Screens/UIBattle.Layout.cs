/*
 * Builds the view seen during a fight: the skill banner, the verdict, the row of cards and the
 * buttons for pause, auto and speed. Each button's component is made first, so that its OnClick
 * can be bound and its fields filled while the button is built. The objects exist once; the
 * callback given to WidePage only places them for a wide or an upright window.
 */
using Brindlemoor.Game;

partial class UIBattle
{
    [Template("Views/UIBattle")]
    static SceneObject Build()
    {
        // The strip of cards is made here and attached to the row below, which is also its
        // container: UIBattleCard.Spawn puts the cards there.
        var view = new UIBattle { IsPopup = false, Mask = MaskType.None, _uiBattleCard = new UIBattleCard() };
        var (auto, speed, pause) = (new UIButtonAutoBattle(), new UIButtonSpeedUpBattle(), new UIButtonPauseBattle());
        var hold = PauseButton(pause.OnClick).With(pause);
        var skills = Setting("Auto", auto.OnClick, 270, Ui.Term("Battle/AutoOff", 34).Set<Label>(static text => text.MinSize = 26)).With(auto).With(On(auto).Keep(out auto._objActive));
        var pace = Setting("Speed", speed.OnClick, 190, Ui.Text("", 34).Set<Label>(static text => text.MinSize = 26).Keep(out speed._textSpeed)).With(speed)
            .With(Ui.Picture("Sign/Lock").Size(38, 38).Keep(out speed._lock).At(Align.UpperRight, 8, 8));
        var banner = SkillBanner.Build();
        return Kit.View(view, WidePage.Build(isWide =>
            {
                banner.Fill(24, 0, 24, isWide ? 148 : 160);
                // Above the cards, or at the ends of their row.
                var up = isWide ? 24 : 346;
                // Cards reach 24 + 248 = 272 from below, and 302 when one rises, so 346 keeps the
                // buttons clear of them in an upright window.
                hold.At(Align.LowerLeft, 24, up);
                // The speed button takes 24 + 190 = 214 from the right edge; 226 leaves a gap of
                // 12.
                skills.At(Align.LowerRight, -226, up);
                pace.At(Align.LowerRight, -24, up);
            },
            banner, FightVerdict.Build(), Ui.Row(12).Named("Cards").With(view._uiBattleCard).Keep(out view._uiBattleCard._container).At(Align.LowerCenter, 0, 24),
            Ui.Box("Settings", new UIBattleSetting()).With(hold, skills, pace)));
    }

    static SceneObject Setting(string name, Action clicked, float width, SceneObject text) => Ui.Button("Blue", text.Fill(10, 14, 10, 6), clicked, width).Named(name);
    /// <summary>Every fight is held with the same button.</summary>
    internal static SceneObject PauseButton(Action clicked) => Ui.Button("Blue", Ui.Row(10, Bar(), Bar()).At(Align.MiddleCenter, 0, 4), clicked, 104).Named("Pause");
    /// <summary>
    /// The bars let taps through, or the middle of the pause button wouldn't answer.
    /// </summary>
    static SceneObject Bar() => Ui.Picture("Kit/White").Size(14, 44).Room().Set<Image>(static bar => bar.TakesTaps = false);

    /// <summary>Lies over the button as long as it is on.</summary>
    static SceneObject On(UIButtonAutoBattle auto) => Ui.Still("Kit/Button_Green", "On").Fill().With(Ui.Term("Battle/AutoOn", 34).Set<Label>(static text => text.MinSize = 26).Fill(16, 14, 16, 6));
}
