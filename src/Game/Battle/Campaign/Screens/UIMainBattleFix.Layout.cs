/*
 * Builds the bar above a campaign fight: a panel for each side, the fight's name between them, the
 * odds under it and a column of news below. Both side objects are made first, because OneSide
 * fills their labels and buffs, the odds take both, and the view keeps them to initialise when it
 * starts. The texts begin empty and are written from then on.
 */
using Brindlemoor.Game;

partial class UIMainBattleFix
{
    /// <summary>
    /// The odds are 118 + 60 = 178 high and share the name's top, so 60 of them show beneath it;
    /// the column starts 12 further down, at -214.
    /// </summary>
    const float Side = 412, WideSide = 560, Height = 118, Middle = 210, Odds = 60;
    static readonly Color Special = Color.Hex("#FFC161");

    [Template("Views/UIMainBattleFix")]
    internal static SceneObject Build()
    {
        var view = new UIMainBattleFix { IsPopup = false, IsBack = false, Mask = MaskType.None };
        var (player, enemy) = (view._uiMainBattlePlayer = new UIMainBattlePlayer(), view._uiMainBattleEnemy = new UIMainBattleEnemy());
        // ShowFactionBuff casts the buff to UIMainBattleFactionBuffPlayer, so the player's side
        // must get that type.
        SceneObject[] sides = [OneSide(player, new UIMainBattleFactionBuffPlayer(), "Ours", player.ShowFactionBuff).At(Align.UpperLeft, 16, -24),
            OneSide(enemy, new UIMainBattleFactionBuffEnemy(), "Theirs", null).At(Align.UpperRight, -16, -24)];
        var name = Ui.Still("Kit/Panel_Dark", "Fight").Size(Middle, Height).With(new Button { Clicked = static () => GameScene.Instance?.Toggle<UITeamBattle>() }).With(
            Ui.Text("", 52).Keep(out view._nameBattleNormal).Fill(10, 10, 10, 10), Ui.Text("", 46).Keep(out view._nameBattleElite).Set<Label>(static name => name.Color = Special).Fill(10, 8, 10, 44),
            Ui.Box("Title").Keep(out view._titleBattleObject)
                .With(Ui.Text("", 32).Keep(out view._titleBattleText).Set<Label>(static title => (title.MinSize, title.Color) = (20, Special)).Fill(10, 66, 10, 12)));
        // The odds must come before the column in this list, since their call assigns the reason
        // that the column holds.
        var screen = Kit.View(view, WidePage.Build(isWide =>
        {
            foreach (var side in sides) side.Size(isWide ? WideSide : Side, Height);
        }, [.. sides, FightOdds.Build(player, enemy, new(Middle, Height + Odds), out var reason).At(Align.UpperCenter, 0, -24), name.At(Align.UpperCenter, 0, -24),
            Ui.Column(8, reason, FolkNews.Build().Room(10, 10)).At(Align.UpperCenter, 0, -24 - Height - Odds - 12)]));
        view._content.Active = true;
        return screen;
    }

    /// <summary>How strong they are, how many, and what their folks give, which a tap explains.</summary>
    static SceneObject OneSide(UIMainBattleBaseInfo info, UIMainFactionBuff buff, string name, Action? explain)
    {
        // Must be set before OnInit, which calls Init on it.
        info._factionBuff = buff;
        var folks = FolkBadge.Build(out buff._iconFactionBuff, out buff._glow, 56).With(buff, new LayoutElement { PreferredWidth = 56, PreferredHeight = 56 });
        var side = Ui.Picture("Kit/Panel_Dark", name).Size(Side, Height).With(info)
            .With(Ui.Row(8, Ui.Column(-2, folks, Ui.Text("", 22).Set<Label>(text => buff._txtBonus = text)), Ui.Column(0, Told("Sign/Sword", 46, out info._powerText),
                Told("Sign/People", 36, out info._numberCharactor).With(Ui.Term("Battle/Followers", 26)))).At(Align.MiddleCenter));
        // Without an action the side gets no button.
        return explain is null ? side : side.With(new Button { Clicked = explain, Feedback = Feedback.None });
    }

    static SceneObject Told(string sign, float size, out Label text) => Ui.Row(8, Ui.Still(sign).Room(size), Ui.Text("", size).Keep(out text));
}
