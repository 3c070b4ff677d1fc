/*
 * Lays out the raid popup: the boss's picture, what the raid pays with its rules, and a row of
 * buttons. Build makes the view first and keeps each changing label, row and button in its fields,
 * so that Show and SetButton can fill them later; those texts start empty. A WhenWide callback
 * puts picture and terms side by side when there is width for it, and one above the other
 * otherwise.
 */
using Brindlemoor.Game;

partial class UIBossRaidGameModeInfo
{
    const float Width = 960, Inner = Width - 72, Sight = 500, Terms = 410;
    /// <summary>How large the smallest boss stands there, and the room for the tallest.</summary>
    const float Largest = 2.1f, Tall = Sight - 20 - Vignette.Ground - 16;

    [Template("Views/UIBossRaidGameModeInfo")]
    static SceneObject Build()
    {
        // Show asks for one rule for each of these rows, so a third rule stays unseen until a row
        // is added here, and that one needs more height in Terms.
        var view = new UIBossRaidGameModeInfo { _buffNerf = [RaidRules.Row(Inner, 64), RaidRules.Row(Inner, 64)] };
        view._boss = new FigureGraphic();
        var sight = Vignette.Late(Inner, Sight, Vignette.Figure(view._boss, 220),
            Ui.Text("", 44).Keep(out view._txtLevel).At(Align.UpperLeft, 30, -18).Size(300, 58),
            Ui.Text("", 52).Keep(out view._txtBoss).Set<Label>(static name => (name.Wrap, name.MinSize, name.Vertical) = (true, 34, TextVertical.Top)).At(Align.UpperLeft, 30, -84).Size(380, 130),
            Ui.Text("", 34).Keep(out view._txtWaves)
                .Set<Label>(static waves => (waves.Wrap, waves.MinSize, waves.Align, waves.Vertical) = (true, 28, TextAlign.Start, TextVertical.Top))
                .At(Align.UpperLeft, 34, -222).Size(320, 140),
            TicketCounter.Build(BattleType.BossRaid, ink: false, isAbove: true).At(Align.LowerLeft, 30, 16));
        var pays = Ui.Picture("Kit/Well_Deep", "Pays").With(LootRow.Build(out view._reward, look: LootIcons.Named).At(Align.MiddleCenter));
        var rules = Ui.Column(10, view._buffNerf);
        var terms = new SceneObject("Terms").Size(Inner, Terms).With(
            Ui.Text("", 36, ink: true).Keep(out view._txtPays).At(Align.UpperCenter).Size(Inner, 50),
            pays.At(Align.UpperCenter, 0, -54), rules);
        // SetButton decides which of the four stand in the row. The widest pair is sweep and
        // fight: 420 + 20 + 440 = 880, just within the 888 of Inner.
        return Kit.Popup(view, "Menu/BOSSRAID", Width, 1270, sight, terms,
            Ui.Text("", 32, ink: true).Set<Label>(static text => text.MinSize = 26).Keep(out view._txtLimit).At(Align.LowerCenter, 0, 150).Size(Inner, 44),
            Ui.Row(20,
                Wide(Ui.Button("Blue", ForATicket(Ui.Text("", 36).Keep(out view._txtSweep), 36), view.OnSweep, 420), 420).Named("Sweep").Keep(out view._btnSweep),
                Wide(Ui.Button("Green_Large", ForATicket(Ui.Term("Battle/Fight", 46), 46), view.OnBattle, 440), 440).Named("Fight").Keep(out view._btnBattle),
                Wide(Ui.Button("Blue_Large", Ui.Row(12, Ui.Picture("Sign/Ad").Room(56).Keep(out view._iconAds), Ui.Term("BossRaid/Ticket", 40))
                    .At(Align.MiddleCenter, 0, 6),
                    view.OnAds, 460), 460).Named("Ticket").Keep(out view._btnAds),
                Wide(Ui.Picture("Kit/Button_Disabled_Large").Size(300, 124).With(Ui.Picture("Sign/Lock").Size(60, 60).At(Align.MiddleCenter, 0, 4)), 300).Named("Closed").Keep(out view._btnLock))
                .At(Align.LowerCenter, 0, 8),
            // Who waits there stands beside what it pays, or above it.
            new SceneObject("Shape").With(new WhenWide(isWide =>
            {
                sight.At(isWide ? Align.UpperLeft : Align.UpperCenter);
                terms.At(isWide ? Align.UpperRight : Align.UpperCenter, 0, isWide ? 0 : -Sight - 14);
                pays.Size(Inner, isWide ? 240 : 204);
                // Narrow, the rules fill Terms to its end: 272 + 64 + 10 + 64 = 410. Wide, they
                // reach 322 + 64 + 26 + 64 = 476, still above the foot of the picture at 500.
                rules.At(Align.UpperCenter, 0, isWide ? -322 : -272).Get<ColumnLayout>()!.Spacing = isWide ? 26 : 10;
            }))).SizedWhenWide(2 * Width - 48, 144 + Sight + 210);
    }

    /// <summary>
    /// The ticket lies on the button, so it lets taps through to it. Its "1" is plain text and has
    /// to agree with the Value of Ticket.
    /// </summary>
    static SceneObject ForATicket(SceneObject words, float size) =>
        Ui.Row(20, words, Kit.Amount("BattleTicket/BossRaid", "1", size - 6).Set<Image>(static ticket => ticket.TakesTaps = false)).At(Align.MiddleCenter, 0, 6);

    static SceneObject Wide(SceneObject button, float width) => button.Room(width, button.Rect.Size.Y);
}
