using Brindlemoor.Game;

partial class UIMainBattleFix
{
    const float Side = 400, Middle = 218, WideMiddle = 760, Height = 118;

    [Template("Views/UIMainBattleFix")]
    internal static SceneObject Build()
    {
        var view = new UIMainBattleFix { IsPopup = false, IsBack = false, Mask = MaskType.None };
        var (player, enemy) = (view._uiMainBattlePlayer = new UIMainBattlePlayer(), view._uiMainBattleEnemy = new UIMainBattleEnemy());
        var (ours, theirs) = (OneSide(player, new UIMainBattleFactionBuffPlayer(), true).At(Align.UpperLeft, 16, -24), OneSide(enemy, new UIMainBattleFactionBuffEnemy(), false).At(Align.UpperRight, -16, -24));
        var name = Ui.Row(10, Ui.Text("", 32).Keep(out view._kind), Ui.Text("", 32).Keep(out view._nameBattleNormal)).Keep(out view._name);
        // Who wonders about it can look at both sides.
        var verdict = Ui.Picture("Kit/Counter", "Verdict").With(new Button { Clicked = static () => GameScene.Instance?.Toggle<UITeamBattle>() }).With(Ui.Text("", 44).Keep(out player._verdict).Set<Label>(static text => text.MinSize = 26).Fill(16, 2, 16, 4));
        var habit = new UISkillHabit();
        var skills = Ui.Button("Blue_Small", Ui.Term("Battle/YouTap", 30).Set<LocalisedLabel>(text => (text.MinSize, habit._text) = (22, text)).Fill(14, 8, 14, 8), habit.OnClick, 300).Named("SkillHabit").With(habit);
        var board = Board().Stretch(Align.UpperCenter, Height, 16).Set<SceneObject>(static board => board.Rect.AnchoredPosition = new(0, -24));
        var banter = Ui.Box("Banter").With(Banter.Build());
        var screen = Kit.View(view, WidePage.Build(isWide =>
            {
                banter.Active = isWide;
                // In a wide window one sees the sky between them.
                board.Active = !isWide;
                // The sides have all of the width between them, but for who is stronger.
                foreach (var side in new[] { ours, theirs })
                {
                    side.Size(isWide ? (side.Parent!.Rect.Size.X - WideMiddle) / 2 - 16 : Side, Height);
                    // Upright there is room for the numbers alone.
                    side.Find("Whose")!.Active = side.Find("Team")!.Active = side.Find("Board")!.Active = isWide;
                }
                name.At(Align.UpperCenter, 0, isWide ? -32 : -64);
                verdict.Size(isWide ? 440 : 420, 62).At(Align.UpperCenter, isWide ? 0 : -290, isWide ? -74 : -150);
                // Upright it has the place opposite.
                skills.At(Align.UpperCenter, isWide ? 0 : 330, isWide ? -144 : -148);
                player._gain.Object.At(Align.LowerRight, -10, -58);
            },
            board,
            ours, theirs, Ui.Box("Sides").Keep(out view._sides).With(verdict, skills, banter), name).With(view.Deeds));
        view._content.Active = true;
        return screen;
    }

    static SceneObject Board() => Ui.Still("Kit/Panel_Dark", "Board");

    /// <summary>How strong they are and what their folks give, until they fight; then how they are.</summary>
    static SceneObject OneSide(UIMainBattleBaseInfo info, UIMainFactionBuff buff, bool isOurs)
    {
        info._factionBuff = buff;
        var power = Ui.Row(12, Ui.Term(isOurs ? "Battle/Ours" : "Battle/Theirs", 38).Named("Whose"), Line("Sign/Sword", 50, out info._powerText));
        var folks = FolkBadge.Build(out buff._iconFactionBuff, out buff._glow, 38).With(buff, new LayoutElement { PreferredWidth = 38, PreferredHeight = 38 });
        var before = new SceneObject("Before").Fill().With(power.At(Align.UpperCenter, 0, -12), Ui.Row(10, folks, Ui.Text("", 28).Keep(out buff._bonus)).At(Align.LowerCenter, 0, 10));
        // Who wonders about the small sign needn't hit it.
        before.With(new Image { Color = Color.Clear }, new Button { Clicked = info.ShowFactionBuff, Feedback = Feedback.None });
        if (info is UIMainBattlePlayer player) before.With(LevelGain.Build(out player._gain, 10));
        var standing = Ui.Row(14, Ui.Term(isOurs ? "Battle/Ours" : "Battle/Theirs", 38).Named("Team"), Ui.Text("", 38).Keep(out Label count));
        return Ui.Box(isOurs ? "Ours" : "Theirs").Size(Side, Height).With(info).With(
            Board().Fill(), before, SideHealth.Build(isOurs ? 0 : 1, 0, before: before, standing: count).Stretch(Align.UpperCenter, 44, 22).Set<SceneObject>(static bar => bar.Rect.AnchoredPosition = new(0, -16)), standing.At(Align.LowerCenter, 0, 8));
    }

    static SceneObject Line(string sign, float size, out Label text) => Ui.Row(8,
        Ui.Still(sign).Room(size), Ui.Text("", size).Keep(out text));
}
