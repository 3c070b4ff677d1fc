/*
 * Shows one of two boxes made in Build, picked by the number given to Show, until the timer, a
 * retry or the step to the next fight hides it. For Vip the fight is paused meanwhile, and Hide
 * lets it go on. GetVip hides the panel, pauses again and opens the offer; OnHideView resumes the
 * fight when that view has closed.
 */
using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

/// <summary>Says beside the button for the speed what opens the next one. It goes by itself.</summary>
public sealed partial class UIBattleSpeedUpRequire : UIView
{
    /// <summary>What it is about: a fight to be won, or the player's standing.</summary>
    public const int Level = 0, Vip = 1;
    /// <summary>
    /// One name in three uses: the end of the template's path, the view to show and the type name
    /// compared in OnHideView. They have to agree, or the fight stays paused after the offer.
    /// </summary>
    const string VipView = "UIBuyVip";

    internal SceneObject[] _objRequires = [];
    internal Label _textSpeedUp0 = null!, _textRequire0 = null!, _textSpeedUp1 = null!;
    SOBattleSettingPause _battleSettingPause = null!;
    Event _evtBattleRetry = null!, _evtBattleNextSuccess = null!;
    Event<UIView> _evtHideView = null!;
    readonly InvokeKey _invokeAutoHide = new();

    public static bool CanBuyVip => Templates.Has("Views/" + VipView);

    /// <summary>The data say what it is about. The fight waits for whoever reads an offer.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        var config = DataManager.Live.Config;
        var (map, level) = config.Battle_RequireSpeedUp;
        _textSpeedUp0.Text = $"X{config.Battle_SpeedUp[0]} {Localisation.Get("Speed")}";
        // Map and level are told one higher than the config holds them: (0, 4) becomes 1 and 5.
        _textRequire0.Text = Localisation.Get("LockSpeedUpBattle", map + 1, level + 1);
        _textSpeedUp1.Text = $"{Localisation.Get("Unlock")} X{config.Battle_SpeedUp[1]} {Localisation.Get("Speed")}";
        // The data must be a boxed int, since the cast throws on null. With 1 the second box is
        // turned on and the first off.
        foreach (var (place, panel) in _objRequires.Index()) panel.Active = place == (int)data!;
        _invokeAutoHide.Register(Hide, config.Battle_SpeedUpDurationTooltip, Segment.RealtimeUpdate);
        if (data is Vip) _battleSettingPause.Pause();
        Hear(_evtBattleRetry, Hide);
        Hear(_evtBattleNextSuccess, Hide);
    }

    public override void Hide()
    {
        if (!IsShow) return;
        _invokeAutoHide.UnRegister();
        base.Hide();
        // Resumes only while a fight is running and paused; elsewhere the pause is left alone.
        if (BaseGameScene.Instance is BattleGameScene { IsBattle: true } && _battleSettingPause.IsPause) _battleSettingPause.Continue();
    }

    /// <summary>The fight waits as long as the player looks at the offer.</summary>
    public void GetVip()
    {
        // Hide has to come first: it resumes a paused fight, and would undo a Pause made before
        // it.
        Hide();
        _battleSettingPause.Pause();
        Lasting.Hear(_evtHideView, OnHideView);
        GameScene.Instance?.Show(VipView);
    }

    void OnHideView(UIView view)
    {
        // Other views that hide are passed over, so the listening goes on until the offer itself
        // closes.
        if (view.GetType().Name != VipView) return;
        Lasting.End(_evtHideView, OnHideView);
        _battleSettingPause.Continue();
    }

    [Template("Views/UIBattleSpeedUpRequire")]
    static SceneObject Build()
    {
        var view = new UIBattleSpeedUpRequire { IsPopup = false, IsBack = false, Mask = MaskType.None };
        // The order carries the meaning: place 0 is shown for Level, place 1 for Vip.
        view._objRequires =
        [
            Ui.Box("Fight").With(Ui.Text("", 36).Keep(out view._textSpeedUp0).At(Align.UpperCenter, 0, -20).Size(400, 50),
                Ui.Text("", 30).Keep(out view._textRequire0).At(Align.LowerCenter, 0, 24).Size(400, 44)),
            Ui.Box("Standing").With(Ui.Text("", 34).Keep(out view._textSpeedUp1).At(Align.UpperCenter, 0, -14).Size(400, 50),
                Ui.Button("Yellow_Small", "Unlock", view.GetVip, 220).At(Align.LowerCenter, 0, 12)),
        ];
        return Kit.View(view, Ui.Picture("Kit/Panel_Dark", "Says").Size(440, 150).With(view._objRequires).At(Align.LowerRight, -24, 412));
    }
}
