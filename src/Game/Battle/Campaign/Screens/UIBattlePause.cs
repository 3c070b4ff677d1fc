/*
 * Holds the pop-up over a paused fight. UIBattle.Back pauses before it shows this view, and Hide
 * is the counterpart that continues. Leaving goes through a question first, and only a yes reaches
 * RunAway.
 */
using Brindlemoor.Game;

/// <summary>The fight stands still. Whatever closes this lets it go on.</summary>
public sealed partial class UIBattlePause : UIView
{
    SOBattleSettingPause _soBattleSettingPause = null!;
    SOBattleSettingExit _battleSettingExit = null!;
    Event _evtBattleRunAway = null!;

    public override void Hide()
    {
        // Without this, hiding a view that isn't shown would let the fight go on.
        if (!IsShow) return;
        _soBattleSettingPause.Continue();
        base.Hide();
    }

    public void Exit() => GameScene.Instance?.Show<UIConfirm>()?.About(Sprites.Find("BattleTicket/Campaign"))
        .Set(ConfirmType.YesNo, "GameMode/Title Confirm Exit Battle", "GameMode/Desc Confirm Exit Battle", RunAway, null);

    /// <summary>
    /// The saved mark of a running fight is cleared first, so whoever hears the event already finds
    /// it gone; the exit comes last.
    /// </summary>
    void RunAway()
    {
        DataManager.Save.BattleCollect.SetFighting(false);
        _evtBattleRunAway.Raise();
        _battleSettingExit.Action();
    }

    [Template("Views/UIBattlePause")]
    static SceneObject Build()
    {
        var view = new UIBattlePause();
        return Kit.Popup(view, "Battle/Pause", 720, 560,
            Ui.Button("Green_Large", "Continue", view.HideAnimated, 480).Named("Continue").At(Align.UpperCenter, 0, -10),
            Ui.Button("Red", "Battle/Leave", view.Exit, 480).Named("Leave").At(Align.LowerCenter, 0, 116),
            Ui.Term("Battle/VillageWaits", 32, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).At(Align.LowerCenter, 0, 8).Size(600, 90));
    }
}
