using Brindlemoor.Game;

partial class UIMainBattleFix
{
    const float Side = 400, Middle = 218, WideMiddle = 760, Height = 118;

    [Template("Views/UIMainBattleFix")]
    internal static SceneObject Build()
    {
        var view = new UIMainBattleFix { IsPopup = false, IsBack = false, Mask = MaskType.None };
        var (player, enemy) = (view._uiMainBattlePlayer = new UIMainBattlePlayer(), view._uiMainBattleEnemy = new UIMainBattleEnemy());
        var (ours, theirs) = (OneSide(player, true).With(OurFolks(player)).At(Align.UpperLeft, 16, -24), OneSide(enemy, false).With(TheirFolks(enemy)).At(Align.UpperRight, -16, -24));
        var name = Ui.Row(10, Ui.Text("", 32).Keep(out view._kind), Ui.Text("", 32).Keep(out view._nameBattleNormal)).Keep(out view._name);
        // Who wonders about it can look at both sides.
        var verdict = Ui.Picture("Kit/Counter", "Verdict").With(new Button { Clicked = static () => GameScene.Instance?.Toggle<UITeamBattle>() }).With(Ui.Text("", 44).Keep(out player._verdict).Set<Label>(static text => text.MinSize = 26).Fill(16, 2, 16, 4));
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
                player._gain.Object.At(Align.LowerRight, -10, -58);
            },
            board,
            ours, theirs, Ui.Box("Sides").Keep(out view._sides).With(verdict, banter), name).With(view.Deeds));
        view._content.Active = true;
        return screen;
    }

    static SceneObject Board() => Ui.Still("Kit/Panel_Dark", "Board");

    /// <summary>Both sides look towards the middle.</summary>
    static SceneObject OneSide(UIMainBattleBaseInfo info, bool isOurs)
    {
        var (outer, inner) = isOurs ? (Align.MiddleLeft, 128f) : (Align.MiddleRight, -40f);
        // As long as they are strong, both on one scale.
        var strength = Ui.Bar(isOurs ? "Green" : "Red", Side, small: true).Named("Strength").Keep(out ProgressBar length).Fill(isOurs ? 124 : 36, 16, 36, 66);
        (info._strength = length.Fill!).FillFrom = isOurs ? Edge.Left : Edge.Right;
        var power = Ui.Row(12, Ui.Term(isOurs ? "Battle/Ours" : "Battle/Theirs", 32).Named("Whose"), Line("Sign/Sword", 44, out info._powerText));
        var before = new SceneObject("Before").Fill().With(strength, power.At(outer, inner, 22));
        if (info is UIMainBattlePlayer player) before.With(LevelGain.Build(out player._gain, 10));
        var standing = Ui.Row(14, Ui.Term(isOurs ? "Battle/Ours" : "Battle/Theirs", 38).Named("Team"), Ui.Text("", 38).Keep(out Label count));
        return Ui.Box(isOurs ? "Ours" : "Theirs").Size(Side, Height).With(info).With(
            Board().Fill(), before, SideHealth.Build(isOurs ? 0 : 1, 0, before: before, standing: count).Stretch(Align.UpperCenter, 44, 22).Set<SceneObject>(static bar => bar.Rect.AnchoredPosition = new(0, -16)), standing.At(Align.LowerCenter, 0, 8));
    }

    static SceneObject OurFolks(UIMainBattlePlayer player)
    {
        var buff = new UIMainBattleFactionBuffPlayer();
        player._factionBuff = buff;
        return FolkBadge.Build(out buff._iconFactionBuff, out buff._glow, 82).With(buff, new Button { Clicked = player.ShowFactionBuff })
            .With(Ui.Text("", 28).Keep(out buff._bonus).At(Align.LowerCenter, 0, -12).Size(100, 34)).At(Align.MiddleLeft, 22, 4);
    }

    static SceneObject TheirFolks(UIMainBattleEnemy enemy)
    {
        var buff = new UIMainBattleFactionBuffEnemy();
        enemy._factionBuff = buff;
        return Ui.Row(10, FolkBadge.Build(out buff._iconFactionBuff, out buff._glow, 40).With(buff, new LayoutElement { PreferredWidth = 40, PreferredHeight = 40 }), Ui.Text("", 28).Keep(out buff._bonus))
            .At(Align.UpperLeft, 36, -14);
    }

    static SceneObject Line(string sign, float size, out Label text) => Ui.Row(8,
        Ui.Still(sign).Room(size), Ui.Text("", size).Keep(out text));
}
