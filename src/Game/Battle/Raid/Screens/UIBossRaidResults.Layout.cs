/*
 * Lays out the three pages that can come over a raid: the pause popup, the victory and the defeat.
 * Each Build makes its view, ties the buttons to the view's methods and keeps the parts that the
 * view's Show fills later. Both results go through RaidResult.Build, which adds the headline, the
 * ticket counter and the field that covers the page at first, and through RaidResult.Ways, which
 * sets the home button beside the ways forward.
 */
using Brindlemoor.Game;

partial class UIBossRaidBattlePause
{
    [Template("Views/UIBossRaidBattlePause")]
    static SceneObject Build()
    {
        var view = new UIBossRaidBattlePause();
        // Continue only hides the popup, and hiding is what sets the speed again; the other two
        // buttons go through the raid's settings.
        return Kit.Popup(view, "Battle/Pause", 720, 600,
            Ui.Button("Green_Large", "Continue", view.HideAnimated, 480).Named("Continue").At(Align.UpperCenter, 0, -10),
            Ui.Button("Blue", "Battle/TryAgain", view.Retry, 480).Named("Again").At(Align.MiddleCenter, 0, -34),
            Ui.Button("Red", "Battle/Leave", view.Exit, 480).Named("Leave").At(Align.LowerCenter, 0, 20));
    }
}

partial class UIBossRaidWin
{
    [Template("Views/UIBossRaidWin")]
    static SceneObject Build()
    {
        var view = new UIBossRaidWin { Mask = MaskType.None };
        // Who is beaten hangs there like a trophy above those who did it.
        var team = BattleResultLayout.Stage(out view._hero, out view._team, -130);
        // Keep hands the image to the view, whose Show picks the sprite for the raid just cleared.
        // The badge is a child of it and so moves along when the width changes.
        var boss = Ui.Picture("BattleEnemyAvatar/4101", "Boss").Size(400, 400).With(new PopIn()).Keep(out view._boss).At(Align.MiddleCenter)
            .With(Ui.Picture("Kit/Badge_Green").Size(130, 130).With(Ui.Picture("Sign/Check").Fill(24, 26, 24, 22)).At(Align.LowerRight, 24, 20));
        // Boss and team move together with the width: 380 above and 260 below the middle when
        // wide, 250 and 190 when narrow. The two forward buttons and the lock share one spot, and
        // the view's SetButton leaves just one of them active. The limit text lies over that spot
        // too, so it must not take taps or it would keep them from the button.
        return RaidResult.Build(view, "Kit/Ribbon_Yellow", "Battle/Victory", 130,
            [boss, team.With(new WhenWide(isWide => (boss.Rect.AnchoredPosition, team.Rect.AnchoredPosition) = isWide ? (new(0, 380), new(0, -260)) : (new Vector2(0, 250), new Vector2(0, -190))))],
            Ui.Text("", 46).Keep(out view._textLevel).At(Align.UpperCenter, 0, -280).Size(900, 64),
            BattleResultLayout.Prizes(out view._reward, 306, 350),
            RaidResult.Ways(view,
                Ui.Button("Green_Large", "Next", view.OnNext, 560).Named("Forward").Keep(out view._btnNext).At(Align.LowerCenter, 130, 146),
                Ui.Button("Blue_Large", Ui.Row(12, Ui.Picture("Sign/Ad").Room(56).Keep(out view._iconAds), Ui.Term("BossRaid/Ticket", 40)).At(Align.MiddleCenter, 0, 22),
                    view.OnNextAds, 560).Named("Ticket").Keep(out view._btnNextAds).At(Align.LowerCenter, 130, 146),
                Ui.Picture("Kit/Button_Disabled_Large").Size(560, 124).Keep(out view._btnNextLock).With(Ui.Picture("Sign/Lock").Size(52, 52).At(Align.MiddleCenter, 0, 22)).At(Align.LowerCenter, 130, 146),
                Ui.Text("", 28).Set<Label>(static text => text.TakesTaps = false).Keep(out view._textLimit).At(Align.LowerCenter, 130, 162).Size(520, 36)));
    }
}

partial class UIBossRaidLose
{
    [Template("Views/UIBossRaidLose")]
    static SceneObject Build()
    {
        var view = new UIBossRaidLose { Mask = MaskType.None };
        // The boss is only looked at, so he takes no taps.
        view._boss = new FigureGraphic { TakesTaps = false, IsRealTime = true };
        view._boss.Skeleton.Scale = new Vector2(2.6f);
        var near = HowNear.Build(out view._near);
        // The figure hangs in a small box on the stage, so moving the stage for another width
        // takes him along.
        var stage = Ui.Still("Kit/Stage").Size(960, 170).With(new SceneObject("Boss").Size(10, 10).With(view._boss).At(Align.MiddleCenter, 0, 14));
        // The stage alone moves with the width, 110 below the middle when wide and 250 when
        // narrow. There is one way forward here and no lock, as a retry asks for no ticket.
        return RaidResult.Build(view, BattleResultLayout.Lost, "Battle/Defeat", 74,
            [stage.With(new WhenWide(isWide => stage.At(Align.MiddleCenter, 0, isWide ? -110 : -250)))],
            [
                Ui.Text("", 46).Keep(out view._levelText).At(Align.UpperCenter, 0, -216).Size(500, 64), near.At(Align.UpperCenter, 0, -296), .. DefeatTip.Build(out view._tip),
                RaidResult.Ways(view, Ui.Button("Green_Large", "Battle/TryAgain", view.OnTryAgain, 560).Named("Forward").At(Align.LowerCenter, 130, 146)),
            ]);
    }
}

/// <summary>What both results of a raid are made of.</summary>
static class RaidResult
{
    /// <param name="height">Where the headline hangs, from the top.</param>
    /// <param name="show">Whom it was about.</param>
    public static SceneObject Build(UIBossRaidResult view, string ribbon, string title, float height, SceneObject[] show, params ReadOnlySpan<SceneObject> items)
    {
        var tickets = TicketCounter.Build(BattleType.BossRaid, isShort: true);
        // The view and the local name hold the same object: the view switches it on and off, and
        // the callback below places it.
        var verdict = view._verdict = FightVerdict.Ribbon(ribbon, title).Hung(ribbon);
        // The counter hangs below the headline's height: at -284 for the victory's 130 and at -228
        // for the defeat's 74.
        var page = BattleResultLayout.Page(view, ribbon, height, show,
            [BattleResultLayout.Headline(ribbon, title, height), tickets.At(Align.UpperRight, -110, -154 - height), .. items]);
        // The group goes on the content while the field is added to the page itself, so the
        // content can be made invisible and the verdict still be seen.
        view._content.With(view._page);
        // Calm is a clear image over the whole window: it can't be seen, but it catches the taps.
        view._field = Ui.Box("Field").With(Ui.Box("Calm", new Image { Color = Color.Clear }).FillWindow(), verdict.With(new WhenWide(_ => verdict.At(Align.UpperCenter, 0, FightVerdict.Height))));
        // Off until Show turns it on. Back reads this same flag to know whether the page may be
        // left yet.
        view._field.Active = false;
        return page.With(view._field);
    }

    /// <summary>Home, and on to a fight.</summary>
    public static SceneObject Ways(UIBossRaidResult view, params SceneObject[] forward) => Ui.Box("Ways", new CanvasGroup(), new AfterTheTalk()).Keep(out view._ways)
        .With(Ui.Button("Blue", "Battle/Home", view.OnHome, 260).Named("Home").At(Align.LowerCenter, -320, 160)).With(forward);
}
