namespace Brindlemoor.Engine;

/// <summary>Goes on and off with each tap.</summary>
public class Toggle : Control, IClickable
{
    const float KnobSeconds = 0.12f;

    bool _isOn;
    ToggleGroup? _group;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value || !value && _group is { AllowsNone: false } && ReferenceEquals(_group.Chosen, this)) return;
            SetSilently(value);
            if (value) _group?.Choose(this);
            else _group?.Forget(this);
            Changed?.Invoke(value);
        }
    }

    public Action<bool>? Changed { get; set; }

    /// <summary>Of the toggles of a group only one is on.</summary>
    public ToggleGroup? Group
    {
        get => _group;
        set
        {
            _group = value;
            if (_isOn) value?.Choose(this);
        }
    }

    /// <summary>Pictures of the target for both states.</summary>
    public Sprite? OnSprite { get; set; }
    public Sprite? OffSprite { get; set; }
    /// <summary>Slides to the right while it is on, to the left while it is off, so far from the middle.</summary>
    public RectTransform? Knob { get; set; }
    public float KnobWay { get; set; } = 26;
    /// <summary>Shown only while it is on, or only while it is off.</summary>
    public SceneObject? OnObject { get; set; }
    public SceneObject? OffObject { get; set; }

    /// <summary>Sets the state and its look without telling anybody.</summary>
    public void SetSilently(bool on)
    {
        _isOn = on;
        if (IsCreated) ShowState();
    }

    public virtual void OnClick(Pointer pointer)
    {
        if (!IsInteractable) return;
        Tapped.Value.Raise(this);
        IsOn = !IsOn;
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        ShowState();
    }

    void ShowState()
    {
        if ((_isOn ? OnSprite : OffSprite) is { } sprite && Target is Image image) image.Sprite = sprite;
        if (Knob is { } knob)
        {
            var to = _isOn ? KnobWay : -KnobWay;
            if (IsLive) knob.TweenAnchoredX(to, KnobSeconds).SetRealTime();
            else knob.AnchoredPosition = knob.AnchoredPosition with { X = to };
        }
        if (OnObject is { } on) on.Active = _isOn;
        if (OffObject is { } off) off.Active = !_isOn;
    }
}

/// <summary>Toggles of which one at a time is on.</summary>
public sealed class ToggleGroup
{
    /// <summary>A tap on the chosen one switches it off; otherwise one is always on.</summary>
    public bool AllowsNone { get; set; }
    public Toggle? Chosen { get; private set; }

    internal void Choose(Toggle toggle)
    {
        var former = Chosen;
        if (ReferenceEquals(former, toggle)) return;
        Chosen = toggle;
        if (former != null) former.IsOn = false;
    }

    internal void Forget(Toggle toggle)
    {
        if (ReferenceEquals(Chosen, toggle)) Chosen = null;
    }
}
