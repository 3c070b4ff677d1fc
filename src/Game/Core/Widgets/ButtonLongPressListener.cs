namespace Brindlemoor.Game;

/// <summary>A button that goes on acting while it is held, faster and faster, as long as that is possible.</summary>
public sealed class ButtonLongPressListener : MonoEntity, IPressable
{
    internal Image? image;
    internal Sprite? spActive, spInActive;
    internal Label? _nameButton;
    /// <summary>Seconds between two actions: the fewest, and those after the first.</summary>
    internal Vector2 delay = new(0.05f, 0.15f);
    /// <summary>Seconds by which each wait is shorter than the one before.</summary>
    internal float decrease = 0.005f;
    internal string _nameButtonKey = "Upgrade";

    TaskHandle? _handle;
    float _second;
    bool _active = true, _isOver;
    Func<bool>? _condition;
    Action? _action, _actionEnter, _actionExit;

    /// <summary>What it does and whether it may; what happens when a finger comes down, and once when the hold is over.</summary>
    public void Set(Action action, Func<bool> condition, Action? actionEnter = null, Action? actionExit = null)
    {
        (_action, _condition, _actionEnter, _actionExit) = (action, condition, actionEnter, actionExit);
        SetNameButton();
    }

    public void SetKeyButton(string keyName)
    {
        _nameButtonKey = keyName;
        SetNameButton();
    }

    public void SetNameButton()
    {
        if (_nameButton != null) _nameButton.Text = Localisation.Get(_nameButtonKey);
    }

    public void SetActive(bool value)
    {
        if (value == _active) return;
        _active = value;
        if (image != null && spActive != spInActive) image.Sprite = value ? spActive : spInActive;
    }

    public bool IsPressed { get; private set; }

    public void ActionSuccess() => _action?.Invoke();

    /// <summary>Ends the hold.</summary>
    public void Kill()
    {
        _isOver = true;
        if (_handle is not { } handle) return;
        _handle = null;
        handle.Stop();
        _actionExit?.Invoke();
    }

    void IPressable.OnPress(Pointer pointer)
    {
        Kill();
        IsPressed = true;
        _actionEnter?.Invoke();
        (_second, _isOver) = (delay.Y, false);
        // The first step runs at once, when there is nothing to stop yet. It may have ended the hold or taken the button away.
        _handle = Scheduler.Shared.Start(Repeat());
        if (_isOver || !IsActiveAndEnabled) Kill();
    }

    void IPressable.OnRelease(Pointer pointer) => LetGo();

    void IPressable.OnCross(Pointer pointer, bool inside)
    {
        if (!inside) LetGo();
    }

    void LetGo()
    {
        IsPressed = false;
        Kill();
    }

    protected override void OnDisabled()
    {
        LetGo();
        base.OnDisabled();
    }

    /// <summary>Who lets go over another window isn't heard here.</summary>
    protected override void OnFocus(bool focused)
    {
        base.OnFocus(focused);
        if (!focused) LetGo();
    }

    IEnumerator<Wait> Repeat()
    {
        while (_condition is not null && _action is not null)
        {
            var possible = _condition();
            SetActive(possible);
            if (!possible)
            {
                Kill();
                yield break;
            }
            _action();
            _second = Math.Max(delay.X, _second - decrease);
            yield return Wait.For(_second);
        }
    }
}
