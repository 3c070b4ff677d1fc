/*
 * Runs the small controls of a fight: the settings group, the auto and speed buttons, and pause.
 * The two setting buttons share a base that, on enabling, first calls their Refresh and then
 * registers a hint with the tutorial, unless another button's hint is showing. A tap that changes
 * a setting redraws the button and ends its hint. Pause and speed also look at the current lesson
 * before they obey a tap.
 */
namespace Brindlemoor.Game;

/// <summary>How a fight goes by. A player learns it after his first one.</summary>
public sealed class UIBattleSetting : MonoEntity
{
    protected override void OnStarted()
    {
        base.OnStarted();
        // Whoever has won without the lesson needs them too.
        var isFirst = !TutorialManager.Instance.Save.Has(Lesson.FirstBattle) && DataManager.Save.BattleMap is { Map: 0, Level: 0 };
        // Only the scale changes, so the object stays active while it can't be seen; the callback
        // below restores it.
        Transform.LocalScale = isFirst ? Vector3.Zero : Vector3.One;
        TutorialManager.Instance.RegisterComplete(Lesson.FirstBattle, () => Transform.LocalScale = Vector3.One);
    }
}

/// <summary>A button that a hand shows for a moment when it first appears.</summary>
public abstract class UIButtonShownOnce : MonoEntity
{
    PassingHint? _hint;

    protected abstract int HintLesson { get; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Comes before the early return, so the button shows its true state even when it gets no
        // hint.
        Refresh();
        // There is one hand. Whoever finds it busy is shown in the next fight.
        if (GetInParent<UIBattle>()?.Object.GetAllInChildren<UIButtonShownOnce>().Exists(static button => button._hint is { IsShown: true }) == true) return;
        // Must exist before ShowHand is registered, which uses it without a null check. Later
        // enablings keep the same one.
        _hint ??= new(HintLesson);
        TutorialManager.Instance.RegisterComplete(HintLesson, ShowHand).Init(HintLesson).Next(HintLesson, 1);
    }

    protected override void OnDisabled()
    {
        ClearHand();
        base.OnDisabled();
    }

    protected abstract void Refresh();

    /// <summary>
    /// The hint is still null if the hand has been busy each time so far.
    /// </summary>
    protected void ClearHand() => _hint?.End();
    void ShowHand() => _hint!.Show(Object);
}

/// <summary>Lets heroes use their skills by themselves.</summary>
public sealed class UIButtonAutoBattle : UIButtonShownOnce
{
    internal SceneObject _objActive = null!;
    SOBattleSettingAuto _soBattleSettingAuto = null!;

    protected override int HintLesson => Lesson.AutoSkill;

    public void OnClick()
    {
        _soBattleSettingAuto.Toggle();
        Refresh();
        ClearHand();
    }

    protected override void Refresh() => _objActive.Active = _soBattleSettingAuto.IsAuto;
}

/// <summary>Lets the fight go by faster, as far as the player has opened that.</summary>
public sealed class UIButtonSpeedUpBattle : UIButtonShownOnce
{
    internal Label _textSpeed = null!;
    internal SceneObject _lock = null!;
    SOBattleSettingSpeedUp _battleSettingSpeedUp = null!;
    Event _evtAutoActiveSkill = null!;
    /// <summary>
    /// True while the next tap at the fast speed may bring up the VIP offer instead of a change.
    /// </summary>
    bool _isTooltip = true;

    protected override int HintLesson => Lesson.BattleSpeed;

    static BattleMapSave Save => DataManager.Save.BattleMap;
    static int Fast => DataManager.Live.Config.Battle_SpeedUp[0];

    public void OnClick()
    {
        if (GameScene.Instance is not { } scene || TutorialManager.Instance.Save.CurTut == Lesson.AutoSkill) return;
        if (!_battleSettingSpeedUp.IsUnlock()) scene.Toggle<UIBattleSpeedUpRequire>(UIBattleSpeedUpRequire.Level);
        else if (_isTooltip && Save.Speed == Fast && !DataManager.Save.Vip.IsVip && UIBattleSpeedUpRequire.CanBuyVip)
        {
            // Cleared so that the next tap reaches ChangeSpeed, which sets it again: at the fast
            // speed one tap offers, the following one changes.
            _isTooltip = false;
            scene.Show<UIBattleSpeedUpRequire>(UIBattleSpeedUpRequire.Vip);
        }
        else ChangeSpeed(scene);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(EventID.GameChangeVip, Refresh);
        Hear(_evtAutoActiveSkill, Refresh);
    }

    protected override void Refresh()
    {
        var isOpen = _battleSettingSpeedUp.IsUnlock();
        // With Fast at 2, a saved speed of 0 reads as 1, and so does any speed while this is
        // locked.
        _textSpeed.Text = Localisation.Get("Battle/Speed", isOpen && Save.Speed >= Fast ? Save.Speed : 1);
        _lock.Active = !isOpen;
    }

    void ChangeSpeed(GameScene scene)
    {
        _isTooltip = true;
        scene.Hide<UIBattleSpeedUpRequire>();
        _battleSettingSpeedUp.SetSpeed();
        Refresh();
        ClearHand();
    }
}

/// <summary>Holds the fight.</summary>
public sealed class UIButtonPauseBattle : MonoEntity
{
    public void OnClick()
    {
        // Taps do nothing during the two lessons about the other buttons.
        if (TutorialManager.Instance.Save.CurTut is var lesson && lesson != Lesson.AutoSkill && lesson != Lesson.BattleSpeed) GetInParent<UIBattle>()!.Back();
    }
}
