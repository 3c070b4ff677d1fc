using Brindlemoor.Game;

partial class UIMainBattleFix
{
    const float Side = 400, Middle = 218, Height = 118, BesideNumber = 420;

    [Template("Views/UIMainBattleFix")]
    internal static SceneObject Build()
    {
        var view = new UIMainBattleFix { IsPopup = false, IsBack = false, Mask = MaskType.None };
        var (player, enemy) = (view._uiMainBattlePlayer = new UIMainBattlePlayer(), view._uiMainBattleEnemy = new UIMainBattleEnemy());
        var (ours, theirs) = (OneSide(player, true).With(OurFolks(player)).At(Align.UpperLeft, 16, -24), OneSide(enemy, false).With(TheirFolks(enemy)).At(Align.UpperRight, -16, -24));
        var enemies = Ui.Picture("Kit/Well", "Side").Size(500, 54).Set<Image>(static note => note.TakesTaps = false)
            .With(Ui.Text("", 32, ink: true).Keep(out view._txtEnemies).Set<Label>(static text => (text.Color, text.MinSize) = (Color.Hex("#B23142"), 22)).Fill(62, 4, 16, 4))
            .With(Ui.Picture("HeroBattleFaction/Sea").Size(38, 38).Keep(out view._bestFolk).Set<Image>(static icon => (icon.KeepsAspect, icon.TakesTaps) = (true, false)).At(Align.MiddleLeft, 14)).Keep(out view._best);
        var screen = Kit.View(view, WidePage.Build(isWide =>
            {
                // Below the ribbon of an elite, or beside it.
                enemies.At(Align.UpperRight, -24, isWide ? -154 : -216);
                // The sides have all of the width between them, but for the name of the fight.
                foreach (var side in new[] { ours, theirs }) side.Size(isWide ? (side.Parent!.Rect.Size.X - Middle) / 2 - 16 : Side, Height);
                player._factionBuff._bonus.Object.Size(isWide ? 420 : 250, 40);
                player._parts.Object.Active = isWide;
                player._parts.Object.Size(Math.Max(0, ours.Rect.Size.X - BesideNumber), 40);
                // Where the folks' bonus takes the line, it hangs below the board.
                player._gain.Object.At(Align.LowerRight, -10, isWide ? -3 : -58);
            },
            Ui.Picture("Kit/Panel_Dark", "Board").Set<Image>(static board => board.TakesTaps = false).Stretch(Align.UpperCenter, Height, 16).Set<SceneObject>(static board => board.Rect.AnchoredPosition = new(0, -24)),
            ours, theirs, Ui.Box("Sides").Keep(out view._sides).With(enemies),
            Ui.Box("Name").Size(Middle - 28, Height).At(Align.UpperCenter, 0, -24).With(Ui.Text("", 50).Keep(out view._nameBattleNormal).Fill(10, 6, 10, 40), Ui.Term("Battle", 28).At(Align.UpperCenter, 0, -8).Size(170, 36)),
            Ui.Picture("Kit/Ribbon_Red", "Title").Size(250, 84).Keep(out view._titleBattleObject).At(Align.UpperCenter, 0, -128).With(Ui.Text("", 36).Keep(out view._titleBattleText).Fill(40, 22, 40, 6))).With(view.Deeds));
        view._content.Active = true;
        return screen;
    }

    /// <summary>Both sides look towards the middle.</summary>
    static SceneObject OneSide(UIMainBattleBaseInfo info, bool isOurs)
    {
        var (outer, inner) = isOurs ? (Align.MiddleLeft, 128f) : (Align.MiddleRight, -40f);
        // As long as they are strong, both on one scale.
        var strength = Ui.Bar(isOurs ? "Green" : "Red", Side, small: true).Named("Strength").Keep(out ProgressBar length).Fill(isOurs ? 124 : 98, 45, isOurs ? 10 : 36, 53);
        (info._strength = length.Fill!).FillFrom = isOurs ? Edge.Left : Edge.Right;
        var power = Line("Sign/Sword", 40, out info._powerText);
        if (isOurs) power.With(Ui.Picture("Kit/Info", "Parts").Size(42, 42).With(new LayoutElement { PreferredWidth = 42, PreferredHeight = 42 }, new Button(), new HeroHint { _tell = UIMainBattlePlayer.TellParts }));
        var before = new SceneObject("Before").Fill().With(strength, power.At(outer, inner, 29), Ui.Term(isOurs ? "Battle/Ours" : "Battle/Theirs", 30).Set<Label>(text => text.Align = isOurs ? TextAlign.Start : TextAlign.End).Size(200, 40).At(outer, inner, -31));
        if (info is UIMainBattlePlayer player) before.With(Ui.Text("", 30).Keep(out player._parts).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.End, 20)).At(Align.MiddleRight, -10, 27), LevelGain.Build(out player._gain, 10));
        var standing = Ui.Row(14, Ui.Term(isOurs ? "Battle/Ours" : "Battle/Theirs", 38), Ui.Text("", 38).Keep(out Label count));
        return Ui.Box(isOurs ? "Ours" : "Theirs").Size(Side, Height).With(info).With(
            before, SideHealth.Build(isOurs ? 0 : 1, 0, before: before, standing: count).Stretch(Align.UpperCenter, 44, 22).Set<SceneObject>(static bar => bar.Rect.AnchoredPosition = new(0, -16)), standing.At(Align.LowerCenter, 0, 8));
    }

    static SceneObject OurFolks(UIMainBattlePlayer player)
    {
        var buff = new UIMainBattleFactionBuffPlayer();
        player._factionBuff = buff;
        return FolkBadge.Build(out buff._iconFactionBuff, out buff._glow, 82).With(buff, new Button { Clicked = player.ShowFactionBuff })
            .With(Ui.Text("", 32).Set<Label>(text => (buff._bonus, text.Align, text.MinSize) = (text, TextAlign.Start, 22)).At(Align.LowerLeft, 156, -9).Size(250, 40)).At(Align.MiddleLeft, 22, 0);
    }

    static SceneObject TheirFolks(UIMainBattleEnemy enemy)
    {
        var buff = new UIMainBattleFactionBuffEnemy();
        enemy._factionBuff = buff;
        return Ui.Row(10, FolkBadge.Build(out buff._iconFactionBuff, out buff._glow, 40).With(buff, new LayoutElement { PreferredWidth = 40, PreferredHeight = 40 }), Ui.Text("", 28).Keep(out buff._bonus))
            .At(Align.MiddleRight, -140, -31);
    }

    static SceneObject Line(string sign, float size, out Label text) => Ui.Row(8,
        Ui.Picture(sign).Set<Image>(static icon => icon.TakesTaps = false).With(new LayoutElement { PreferredWidth = size, PreferredHeight = size }), Ui.Text("", size).Keep(out text));
}
