/*
 * Keeps the price on a button in step with the player's stock and decides at a tap which way to
 * go. A price enters through a Set overload, is narrowed to the typed record and stored, gets its
 * icon, and ends in Set(double), which writes the amount into the record, has Set() work out
 * IsEnough and choose the sprite, then writes the text. Stock events run the last stretch again,
 * and a tap repeats Set() alone. UIButtonMax stands apart and only shows a toast.
 */
namespace Brindlemoor.Game;

/// <summary>A button that shows a price and greys out when it can't be paid. The screen's own action pays, through <see cref="Consume"/>.</summary>
[CallbackBase]
public abstract class UIButtonLoot : MonoEntity
{
    internal Label txtValue = null!;
    internal Image? imgIcon, imgButton;
    internal Sprite? spInActive;
    internal string beforeValue = "", afterValue = "";
    protected Sprite? _spActive;
    Action? _action;

    /// <summary>Runs instead of the button's own answer when the price can't be paid.</summary>
    public Action? FallbackAction { get; protected set; }
    public bool IsEnough { get; protected set; }
    public Label TxtValue => txtValue;

    public abstract void Set(LootData data);
    public abstract void Consume(Location location, string source);

    public void Set(LootData data, Action? action, Action? fallback = null)
    {
        (_action, FallbackAction) = (action, fallback);
        Set(data);
    }

    /// <summary>
    /// The value is ignored here; a kind that shows an amount overrides this to store and write it.
    /// </summary>
    public virtual void Set(double value) => Set();

    /// <summary>Looks again whether the price can be paid.</summary>
    public virtual void Set()
    {
        // Without a greyed sprite the picture is left alone. Overrides must set IsEnough before
        // they call this, or the sprite follows the previous answer.
        if (spInActive is not null && imgButton is { } image) image.Sprite = IsEnough ? _spActive : spInActive;
    }

    /// <summary>
    /// Only remembers the sprite for a payable price; the picture changes at the next Set().
    /// </summary>
    public void Set(Sprite sprite) => _spActive = sprite;
    public void SetAction(Action? action) => _action = action;
    public void SetFallback(Action? fallback) => FallbackAction = fallback;
    /// <summary>
    /// Runs the action without looking at the price, unlike OnClick.
    /// </summary>
    public void HandleSuccess() => _action?.Invoke();

    public void OnClick()
    {
        // Without an action a tap does nothing at all, not even the fallback.
        if (_action is null) return;
        // Somebody else may have spent it a moment ago.
        Set();
        if (IsEnough) _action();
        else HandleFallback();
    }

    public virtual void Disable()
    {
        (_action, FallbackAction) = (null, null);
        txtValue.Text = "-";
        if (spInActive is not null && imgButton is { } image) image.Sprite = spInActive;
    }

    protected abstract void HandleFallback();

    protected override void OnCreated()
    {
        base.OnCreated();
        _spActive = imgButton is { } image ? image.Sprite : null;
        if (Get<Button>() is { } button) button.Clicked += OnClick;
    }
}

/// <summary>The same for a price of one kind.</summary>
[CallbackBase]
public abstract class UIButtonLoot<T> : UIButtonLoot where T : BaseLootData
{
    protected T? data;

    public T? Data => data;

    public sealed override void Set(LootData loot)
    {
        // A loot of another kind is passed over, and the price shown so far stays.
        if (loot.Data is T typed) Set(typed);
    }

    public void Set(T data, Action? action, Action? fallback = null)
    {
        SetAction(action);
        SetFallback(fallback);
        Set(data);
    }

    public void Set(T data)
    {
        // The record has to be stored first, because SetIcon and Set(double) read it from the
        // field. It is kept by reference, so later price changes write into the caller's object.
        InitData(data);
        SetIcon();
        Set(data.Value);
    }

    protected virtual void InitData(T value) => data = value;
    protected abstract void SetIcon();
}

/// <summary>A price in a good or currency.</summary>
public class UIButtonMaterial : UIButtonLoot<MaterialData>
{
    /// <summary>Half a gem can't be paid.</summary>
    public override void Set(double value)
    {
        if (data is not { } price) return;
        // A price of 2.1 gems becomes 3 in the record itself, so check, text and payment agree;
        // other materials keep their fraction.
        price.SetValue(price.Type == MaterialType.Gem ? Math.Ceiling(value) : value);
        Set();
        ShowPrice();
    }

    public override void Set()
    {
        // No price yet counts as not enough.
        IsEnough = data?.IsEnough() == true;
        base.Set();
    }

    public override void Consume(Location location, string source) => data?.Consume(location, source);

    public override void Disable()
    {
        // Otherwise the next change of stock would write the price over the dash.
        StopHearing(EventID.MaterialChange, OnChange);
        base.Disable();
    }

    protected virtual void ShowPrice() => txtValue.Text = beforeValue + data!.Value.Show() + afterValue;

    protected override void SetIcon()
    {
        if (imgIcon is { } icon && data is { } price) icon.Sprite = Sprites.Find("Material", price.Type.ToIcon());
    }

    protected override void HandleFallback()
    {
        if (data is { } price) GetMore.Tell(price);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear<MaterialType>(EventID.MaterialChange, OnChange);
    }

    void OnChange(MaterialType type)
    {
        // Goes through Set(double) with the unchanged price, so that a text showing the stock is
        // rewritten too, not only the sprite.
        if (data is { } price && type == price.Type) Set(price.Value);
    }
}

/// <summary>The price with what the player has.</summary>
public class UIButtonMaterialUsed : UIButtonMaterial
{
    internal bool isShowInventory = true;
    Color _originColor;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Taken before a price is written, as ShowPrice hands it on as the label's normal colour.
        _originColor = txtValue.Color;
    }

    protected override void ShowPrice() =>
        txtValue.Text = OwnedText.Of(data!.Save.Value.Show(), data.Value.Show(), data.IsEnough(), isShowInventory, _originColor, Constant.NotEnough);
}

/// <summary>A price in fragments of a skill.</summary>
public sealed class UIButtonSkillFragment : UIButtonLoot<SkillFragmentData>
{
    Color _originColor;

    public override void Set(double value)
    {
        if (data is not { } price) return;
        price.SetValue(value);
        // Has to come before the text, which takes IsEnough from it.
        Set();
        txtValue.Text = OwnedText.Of(DataManager.Save.SkillFragment.GetSkillFragment(price.Id).Show(), value.Show(), IsEnough, true, _originColor, Constant.NotEnough);
    }

    public override void Set()
    {
        IsEnough = data?.IsEnough() == true;
        base.Set();
    }

    public override void Consume(Location location, string source) => data?.Consume(location, source);

    protected override void SetIcon()
    {
        if (imgIcon is { } icon && data is { } price) icon.Sprite = Sprites.Find("SkillUniverse", DataManager.Base.Map.Data.SkillUniverse[price.Id].Icon);
    }

    /// <summary>
    /// The screen's fallback is the only answer here; without one, a tap on a price that can't be
    /// paid does nothing.
    /// </summary>
    protected override void HandleFallback() => FallbackAction?.Invoke();

    protected override void OnCreated()
    {
        base.OnCreated();
        _originColor = txtValue.Color;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear<int>(EventID.SkillFragmentChange, OnChange);
    }

    void OnChange(int id)
    {
        if (data is { } price && id == price.Id) Set(price.Value);
    }
}

/// <summary>Stands where nothing is left to buy, and says so.</summary>
public sealed class UIButtonMax : Component
{
    internal string key = "Maximum upgrade";

    public void OnClick() => GameScene.Instance?.View<UIToast>()?.ShowI2(key);
}
