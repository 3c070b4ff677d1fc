using Brindlemoor.Game;

namespace game.tutorial;

/// <summary>
/// What lessons are drawn on: a lock over the screen, people who talk, hints, a hand, and a way through the lock to the one
/// thing that the player shall touch. All calls can be chained.
/// </summary>
public sealed partial class UITutorial : UIView<UITutorial>, IOverlay
{
    /// <summary>How dark it is while something is to be found, while there is a fight to be seen, and over a window that is to be read.</summary>
    const float Dusk = 0.12f, Twilight = 0.22f, Haze = 0.08f, Hush = 0.22f;

    /// <summary>Half of one, in the units of the land.</summary>
    static readonly Vector2 House = new(1.5f, 1.3f);

    SOFirstMorning _firstMorning = null!;
    bool _isExplained;
    UIView? _view;
    SceneObject? _window;
    Rect? _lastSeen;
    LessonRoom _room;

    protected override UITutorial Main => this;

    internal static bool IsFight => Scenes.Active.Name is SceneNames.Battle or SceneNames.BossRaid or SceneNames.Arena or SceneNames.Adventure;

    /// <summary>The lock that lies over the screen now.</summary>
    public LockType LockType => Part<UILockTutorial>().Active;
    bool IOverlay.IsLocked => LockType != LockType.None && !TutorialManager.Instance.IsOffering;
    bool IOverlay.IsLeading => DataManager.HasSave && TutorialManager.Instance.Save.CurTut != 0;

    /// <summary>The text of a lesson's key.</summary>
    public static string Text(string key, params ReadOnlySpan<object?> prs) => Localisation.Get("Tutorial/" + key, prs);

    public UITutorial ShowLock(LockType type)
    {
        Part<UILockTutorial>().Set(type);
        return this;
    }

    public UITutorial HideLock() => Clear<UILockTutorial>();

    public UITutorial ShowSuggest(string key, params ReadOnlySpan<object?> prs)
    {
        Part<UISuggestTutorial>().Set(Text(key, prs));
        return this;
    }

    /// <summary>Unless something else is said there by now.</summary>
    public void HideHint(string key)
    {
        if (IsSaid(key)) HideSuggest();
    }

    public bool IsSaid(string key) => Part<UISuggestTutorial>() is { IsShown: true } said && said._txtContent.Text == Text(key);

    public UITutorial HideSuggest()
    {
        _isExplained = false;
        return Clear<UISuggestTutorial>();
    }

    public UITutorial ShowBubble(BubbleChatData data, params ReadOnlySpan<object?> prs)
    {
        Part<UIBubbleTutorial>().Set(data with { Message = Text(data.Message, prs) });
        return this;
    }

    public UITutorial HideBubble() => Clear<UIBubbleTutorial>();

    /// <summary>Adds what a hero says to what was said before.</summary>
    public UITutorial ShowDialog(int hero, string key, Direction direction = Direction.Left, int skin = -1, params ReadOnlySpan<object?> prs)
    {
        Part<UIDialogTutorial>().Set(hero, Text(key, prs), direction, skin);
        return this;
    }

    public UITutorial HideDialog() => Clear<UIDialogTutorial>();

    /// <summary>Lets a tap anywhere finish the step.</summary>
    public UITutorial ShowNextStep() => With<UINextStepTutorial>(static part => part.Set());
    public UITutorial HideNextStep() => Clear<UINextStepTutorial>();

    public SceneObject ShowEffClick(SceneObject target) => Part<UIEffClickTutorial>().Set(target);
    public UITutorial HideEffClick() => Clear<UIEffClickTutorial>();

    /// <summary>Lifts one thing above the lock. Things of the world come nearer by zPosition, so that their taps win.</summary>
    public UITutorial ShowRaycast(SceneObject obj, int start = 0, float zPosition = -1, bool isRaycast = true) => With<UIRaycastTutorial>(part => part.Set(obj, start, zPosition, isRaycast));
    public UITutorial HideRaycast() => Clear<UIRaycastTutorial>();

    /// <summary>Points at something, and says what it is good for.</summary>
    public SceneObject ShowHand(SceneObject parent, Vector3 offset)
    {
        if (_isExplained) HideSuggest();
        return Part<UIHandTutorial>().Set(parent, offset, () => Explain(parent));
    }
    /// <summary>Shows a way to drag, again and again: towards start, then anew from end.</summary>
    public SceneObject ShowHand(SceneObject parent, Vector3 start, Vector3 end)
    {
        var hand = Part<UIHandTutorial>().Set(parent, start, end);
        Explain(parent);
        return hand;
    }
    public void SetHandMoveSpeed(float speed) => Part<UIHandTutorial>().SetSpeed(speed);

    /// <summary>A finger alone says little. Each step of a lesson can have a text for it.</summary>
    void Explain(SceneObject target)
    {
        var had = TutorialManager.Instance.Save;
        if (had.CurTut != 0 && TutorialManager.Instance.CanSkipAll && !IsFight) Part<UIDialogTutorial>().OfferSkip();
        var key = $"Do_{had.CurTut}_{had.CurStep}";
        if (had.CurTut == 0 || !Localisation.Has("Tutorial/" + key) || Part<UISuggestTutorial>().IsShown || Part<UIBubbleTutorial>().IsShown) return;
        Part<UISuggestTutorial>().Set(Text(key), target);
        _isExplained = true;
    }

    /// <summary>Darkens everything but one thing, and shows that it is to be tapped. What lies in a closed drawer comes after the drawer.</summary>
    /// <param name="button">What of it looks like a button.</param>
    public void PointAt(SceneObject target, SceneObject? button = null)
    {
        var seen = UIDrawer.InSight(target);
        if (UIDrawer.Hiding(target) is { } drawer) drawer.Opened = () => Follow(seen, target);
        ShowLock(LockType.Black).ShowRaycast(seen);
        if (button != null && seen == target) ShowHand(button, default);
        else ShowHand(seen, seen.IsRect ? new(0, -30, 0) : new(0, 0.3f, 0));
    }

    /// <summary>Goes on to what lay in the drawer, unless the lesson has ended since.</summary>
    void Follow(SceneObject from, SceneObject to)
    {
        if (Target != from) return;
        HideHand();
        PointAt(to);
    }

    /// <summary>Whether the player can do something: nothing is locked, a tap anywhere goes on, or what is lifted is there.</summary>
    public bool CanGoOn => LockType == LockType.None || IsTalking || Target != null;
    /// <summary>Nothing is drawn on it.</summary>
    public bool IsEmpty => LockType == LockType.None && !IsTalking && !Part<UIHandTutorial>().IsShown && !Part<UISuggestTutorial>().IsShown;
    /// <summary>A tap anywhere goes on.</summary>
    public bool IsTalking => Part<UINextStepTutorial>().IsShown;
    /// <summary>Who talks stands in the snow along the lower edge.</summary>
    internal bool IsOnBank => Part<UILockTutorial>()._talk.IsActive;
    /// <summary>What is lifted above the lock.</summary>
    public SceneObject? Target => Part<UIRaycastTutorial>().Target;

    /// <summary>Whoever taps elsewhere sees where to. What is only offered he can decline: then his tap does what it was meant for.</summary>
    internal void OnTapElsewhere(Pointer pointer)
    {
        if (TutorialManager.Instance.MayDecline && (Taps.At(pointer.Position, Object) ?? Taps.Shared.WorldAt(pointer.Position))?.GetInParent<IClickable>() is { } meant)
        {
            TutorialManager.Instance.Skip();
            // What goes on while it is held acts once.
            if (meant is Component { Object: var button } && button.Get<ButtonLongPressListener>() is IPressable held)
            {
                held.OnPress(pointer);
                held.OnRelease(pointer);
            }
            meant.OnClick(pointer);
        }
        else Part<UIHandTutorial>().Jump();
    }

    public UITutorial HideHand()
    {
        if (_isExplained) HideSuggest();
        Clear<UIHandTutorial>();
        return Clear<UIRaycastTutorial>();
    }

    public UITutorial Clear()
    {
        HideLock().HideSuggest().HideBubble().HideDialog().HideNextStep().HideEffClick().HideRaycast();
        return Clear<UIHandTutorial>();
    }

    /// <summary>What those who talk explain, as long as it is in sight: it stays bright.</summary>
    internal SceneObject? Told { private get; set; }

    void LightUp(SceneObject? target)
    {
        var isTold = target == null && Told != null && Told.IsActive;
        Part<UILockTutorial>().Light(Seen(isTold ? Told : target), gleams: !isTold);
    }

    /// <summary>Windows come, grow and go under a lesson, and the screen may change its shape.</summary>
    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        var (dialog, suggest, hand) = (Part<UIDialogTutorial>(), Part<UISuggestTutorial>(), Part<UIHandTutorial>());
        if (IsEmpty && !dialog.IsShown && !dialog.objSkip.Active)
        {
            if (TutorialManager.Instance.Save.CurTut == 0) LeaveRoom(false);
            return;
        }
        FindRoom();
        Darken(dialog.IsShown);
        if (LockType == LockType.Black) LightUp(hand.Pointed ?? Target);
        hand.Follow(isCovered: LockType == LockType.None && _view != null && hand.Pointed != null && hand.Pointed.GetInParent<UIView>() != _view);
        var talk = _view == null && LessonRoom.SheetOnGround is { } sheet ? new(LessonRoom.Seen(sheet)) : _room;
        if (dialog.IsShown || IsTalking) dialog.Arrange(talk);
        // Of a card the hand points at the button, and words leave all of it free.
        var pointed = hand.Pointed != null && hand.Pointed.Parent is { } card && card == Target ? card : hand.Pointed;
        if (suggest.IsShown) suggest.Arrange(_room, pointed, hand.Area);
        if (dialog.objSkip.Active) dialog.ArrangeSkip(talk, suggest.IsShown ? suggest.Place : null, Seen(pointed));
    }

    /// <summary>Words don't spring with a window that is on its way.</summary>
    void FindRoom()
    {
        var view = LessonRoom.TopView;
        if (view != _view || _window != null && !_window.IsActive) (_view, _window) = (view, LessonRoom.WindowOf(view));
        LeaveRoom(true);
        var seen = _window != null && _window.IsActive ? LessonRoom.Seen(_window) : (Rect?)null;
        if (seen is null || seen == _lastSeen) _room = new(seen);
        _lastSeen = seen;
    }

    /// <summary>Between a lesson's lines the window stays as it is.</summary>
    void LeaveRoom(bool isTaught)
    {
        if (_window != null && _window.IsActive && _window.Get<LargeWhenWide>() is { } popup) popup.Aside = isTaught ? LessonRoom.Narrowest + LessonRoom.Margin : 0;
    }

    /// <summary>Where something stands on the screen; a house by its size.</summary>
    static Rect? Seen(SceneObject? thing)
    {
        if (thing == null) return null;
        if (thing.IsRect) return LessonRoom.Seen(thing);
        var at = thing.Transform.Position.XY();
        return Camera.Main is { } camera ? Rect.Between(camera.WorldToScreen(at - House), camera.WorldToScreen(at + House)) : null;
    }

    /// <summary>What lies in an open window is what the lesson is about. While somebody talks, none of its buttons looks as if it answered.</summary>
    void Darken(bool isTalk)
    {
        var veil = Part<UILockTutorial>();
        if (_lastSeen is not null || isTalk && (_view != null || LessonRoom.SheetOnGround is not null)) veil.Darkness = isTalk ? Hush : Haze;
        else if (IsFight) veil.Darkness = Twilight;
        else if (isTalk) veil.ShowBank();
        else veil.Darkness = _firstMorning.IsNight ? 0 : Dusk;
    }

    T Part<T>() where T : TutorialPart
    {
        Initialize();
        return GetEngine<T>() ?? throw new InvalidOperationException($"The overlay has no {typeof(T).Name}.");
    }

    UITutorial With<T>(Action<T> call) where T : TutorialPart
    {
        call(Part<T>());
        return this;
    }

    UITutorial Clear<T>() where T : TutorialPart => With<T>(static part => part.Clear());
}
