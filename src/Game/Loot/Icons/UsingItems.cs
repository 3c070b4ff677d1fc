/*
 * Keeps prices and stocks on icons in step with what the player owns. For a price, Set hands the
 * data to the parent class, whose Set calls the overridden SetValue or SetAmount; that override
 * stores the number in the data, compares it with the stock and lets OwnedText build the coloured
 * text. Set then registers OnChange, which runs the same override again when the stock changes.
 * The production chain icon listens from OnEnabled instead and keeps the needed number in a field
 * of its own.
 */
namespace Brindlemoor.Game;

/// <summary>Writes what the player has over what is needed; red while it is too little.</summary>
static class OwnedText
{
    /// <summary>
    /// With 3 owned of 5 needed this gives a red 3 followed by /5. Without the inventory only the 5
    /// is written, and it takes the colour itself.
    /// </summary>
    public static string Of(string owned, string needed, bool isEnough, bool isInventory, Color enough, Color notEnough) =>
        isInventory ? $"<color={(isEnough ? enough : notEnough)}>{owned}</color>/{needed}" : $"<color={(isEnough ? enough : notEnough)}>{needed}</color>";
}

/// <summary>A price in a good that follows the stock.</summary>
public class UIMaterialUsingItem : UIMaterialItem
{
    internal bool _isShowInventory = true;

    public override void Set(MaterialData data)
    {
        base.Set(data);
        // Asked only after base.Set, because a subclass decides by the type in _data.
        if (Follows) Hear<MaterialType>(EventID.MaterialChange, OnChange);
    }

    public override void SetValue(double value)
    {
        if (_data is not { } data || txtValue is not { } text) return;
        // Stored before the comparison, since IsEnough and later OnChange calls read the need from
        // the data. This changes the very object that was passed to Set.
        data.SetValue(value);
        base.SetValue(value);
        // The base call has tinted the whole label; white is put back so that only the part inside
        // the colour tag differs.
        text.Color = Color.White;
        text.Text = OwnedText.Of(Owned(data), data.Value.ShowCount(), IsEnough(data), _isShowInventory, positiveValueColor, negativeValueColor);
    }

    public override void Disable()
    {
        base.Disable();
        // Otherwise the next change of stock would write the price over the dash.
        StopHearing(EventID.MaterialChange, OnChange);
    }

    protected virtual bool Follows => true;
    protected virtual bool IsEnough(MaterialData data) => data.IsEnough();
    protected virtual string Owned(MaterialData data) => data.Save.Value.ShowCount();

    void OnChange(MaterialType type)
    {
        // The event tells of any good, so others are skipped. The need stays the same; only the
        // stock is read anew.
        if (_data is { } data && type == data.Type) SetValue(data.Value);
    }
}

/// <summary>In the sky village coins lie with the workshop that grows by itself.</summary>
public sealed class UIMaterialUsingItemGetMore : UIMaterialUsingItem
{
    /// <summary>
    /// Coins kept apart are not redrawn on MaterialChange; their figure is renewed when Set or
    /// SetValue is called.
    /// </summary>
    protected override bool Follows => !IsApart;
    /// <summary>
    /// Having exactly the price is enough.
    /// </summary>
    protected override bool IsEnough(MaterialData data) => IsApart ? data.Value <= DataManager.Save.BaseDuring.Data.Value : base.IsEnough(data);
    protected override string Owned(MaterialData data) => IsApart ? DataManager.Save.BaseDuring.Data.Value.Show() : base.Owned(data);

    bool IsApart => _data?.Type == MaterialType.Cash && DataManager.Live.Local is { Mode: GameMode.Universe, Event: RemoteEventType.SkyIsland };
}

/// <summary>Tools that something costs.</summary>
public sealed class UIMiningToolUsingItem : UIMiningToolItem
{
    internal bool _isShowInventory = true;

    public override void Set(MiningToolData data)
    {
        base.Set(data);
        // Gains and losses of tools come as separate events, and both change the figure.
        Hear<MiningToolType>(EventID.IncreaseMining, OnChange);
        Hear<MiningToolType>(EventID.SubtractMining, OnChange);
    }

    /// <summary>
    /// The price stands in txtAmount here, while the parent's Set writes the plain stock into
    /// txtValue if there is one. The base method is not called, so befAmount and aftAmount are left
    /// out.
    /// </summary>
    public override void SetAmount(double value)
    {
        if (_data is not { } data || txtAmount is not { } text) return;
        data.SetValue(value);
        text.Text = OwnedText.Of(data.Save.Value.Show(), data.Value.Show(), data.IsEnough(), _isShowInventory, positiveAmountColor, negativeAmountColor);
    }

    void OnChange(MiningToolType type)
    {
        if (_data is { } data && type == data.Type) SetAmount(data.Value);
    }
}

/// <summary>Crystals that something costs.</summary>
public sealed class UIMoonPriestessUsingItem : UIMoonPriestessItem
{
    public override void Set(MoonPriestessSlotData data)
    {
        base.Set(data);
        Hear(EventID.MoonPriestessCrystalChange, OnChange);
    }

    public override void SetValue(double value)
    {
        if (_data is not { } data || txtValue is not { } text) return;
        data.SetValue(value);
        text.Text = OwnedText.Of(data.Save.Value.ShowInt(), data.Value.ShowInt(), data.IsEnough(), true, positiveValueColor, negativeValueColor);
    }

    /// <summary>
    /// The event names no slot, so any change of crystals redraws this one.
    /// </summary>
    void OnChange()
    {
        if (_data is { } data) SetValue(data.Value);
    }
}

/// <summary>Time tickets that something costs.</summary>
public sealed class UITimeTicketUsingItem : UITimeTicketItem
{
    public override void Set(TimeTicketData data)
    {
        base.Set(data);
        Hear(EventID.TimeTicketChange, OnChange);
    }

    /// <summary>
    /// Reached first from the parent's Set, when _data is already stored. Stock and need are both
    /// shown, without a switch to hide the stock.
    /// </summary>
    public override void SetValue(double value)
    {
        if (_data is not { } data || txtValue is not { } text) return;
        data.SetValue(value);
        text.Text = OwnedText.Of(data.Save.Value.Show(), data.Value.Show(), data.IsEnough(), true, positiveValueColor, negativeValueColor);
    }

    void OnChange()
    {
        if (_data is { } data) SetValue(data.Value);
    }
}

/// <summary>A good of the production chain: it throbs while there is too little of it.</summary>
public sealed class UIMaterialItem_ProductChain : UIMaterialItem
{
    internal Vector3 _endScale = new(1.12f, 1.12f, 1);
    internal float _timeEffTextValue = 1;
    internal Color _notEnoughColor = new(1, 0, 0);
    bool _isNotEnough;
    /// <summary>
    /// The need last written, kept apart from the data because SetValue may be given another number
    /// than data.Value.
    /// </summary>
    double _valueMaterial;
    Tween? _pulse;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Listening starts with enabling, perhaps before any data is set, so the handler checks
        // for it.
        Hear<MaterialType>(EventID.MaterialChange, OnChange);
    }

    public override void SetValue(double value)
    {
        // Must come first: it gives the label its usual colour, which would wipe out the red set
        // by the status.
        base.SetValue(value);
        _valueMaterial = value;
        SetStatusTextValue();
    }

    public void SetStatusTextValue()
    {
        if (txtValue is not { } text || _data is not { } data) return;
        // Needing 10 with 10 in stock is enough; with 9 the throbbing starts.
        var isNotEnough = _valueMaterial > data.Save.Value;
        text.Color = isNotEnough ? _notEnoughColor : positiveValueColor;
        // The colour is renewed on each call, but the pulse only when the state flips; otherwise
        // every change of stock would start it over.
        if (isNotEnough == _isNotEnough) return;
        _isNotEnough = isNotEnough;
        ResetTextValue();
        if (isNotEnough) EffectScale();
    }

    /// <summary>
    /// Grows to _endScale and back without end, each way taking _timeEffTextValue seconds. It
    /// replaces _pulse without ending the former one, so ResetTextValue has to run before it.
    /// </summary>
    public void EffectScale() => _pulse = Transform.TweenScale(_endScale, _timeEffTextValue).SetEase(Ease.Linear).SetLoops(-1, yoyo: true);

    public void ResetTextValue()
    {
        KillTweenEffect();
        // The pulse may be ended at any size, so the scale is put back by hand. The text itself is
        // not touched.
        Transform.LocalScale = Vector3.One;
    }

    public void KillTweenEffect() => _pulse?.Kill();

    void OnChange(MaterialType type)
    {
        if (_data is { } data && type == data.Type) SetStatusTextValue();
    }
}

/// <summary>Follows the fragments that the player has of the hero.</summary>
public sealed class UIHeroFragmentItemOwn : UIHeroFragmentItem
{
    public override void Set(HeroFragmentData data)
    {
        base.Set(data);
        Hear<int>(EventID.ChangeHeroFragment, OnChange);
    }

    public override void Disable()
    {
        base.Disable();
        StopHearing(EventID.ChangeHeroFragment, OnChange);
    }

    void OnChange(int id)
    {
        // The event carries an id, which is matched against the hero's save; without a save
        // nothing is written.
        if (Save is { } save && id == save.Id) SetAmount(save.Fragment);
    }
}
