namespace Brindlemoor.Game;

/// <summary>Shows one entry of a reward or a price. Whatever the layout leaves out is not shown.</summary>
[CallbackBase]
public abstract class UILootItem : MonoEntity
{
    internal LootType type;
    internal Label? txtValue, txtAmount, txtName;
    internal Image? imgIcon, _background;
    /// <summary>The same again, where it lies in heaps.</summary>
    internal Image[] _more = [];
    /// <summary>The families of pictures that icon and ground come from.</summary>
    internal string rsIcon = "Material", _rsBackground = "Frame";
    internal string befValue = "", aftValue = "", befAmount = "", aftAmount = "";
    internal List<SceneObject> objLocks = [], objTicks = [], objClaimed = [];
    internal Action<bool>? evtLock, evtTick, evtClaimed;
    internal Color positiveValueColor = Color.White, positiveAmountColor = Color.White;
    internal Color negativeValueColor = new(1, 0.35f, 0.3f), negativeAmountColor = new(1, 0.35f, 0.3f);
    /// <summary>Figures are written without a fraction, unless that is all there is.</summary>
    internal bool _isShowInt;
    (Sprite? Sprite, Color Color) _unknown;

    public LootType Type => type;
    public Image? ImgIcon => imgIcon;
    public Label? TxtValue => txtValue;
    public Label? TxtAmount => txtAmount;

    /// <summary>The amount that it shows now.</summary>
    public abstract BaseLootData? Shown { get; }

    public abstract void Set(LootData data);

    public virtual void SetValue(double value) => SetValue(Figure(value));
    public void SetValue(string content) => Write(txtValue, befValue, content, aftValue, positiveValueColor, negativeValueColor);
    public virtual void SetAmount(double value) => SetAmount(Figure(value));
    public void SetAmount(string content) => Write(txtAmount, befAmount, content, aftAmount, positiveAmountColor, negativeAmountColor);

    public void SetPositiveValue() => Tint(txtValue, positiveValueColor);
    public void SetNegativeValue() => Tint(txtValue, negativeValueColor);
    public void SetPositiveAmount() => Tint(txtAmount, positiveAmountColor);
    public void SetNegativeAmount() => Tint(txtAmount, negativeAmountColor);

    public virtual void SetIcon(string nameIcon)
    {
        Load(imgIcon, rsIcon, nameIcon);
        foreach (var more in _more) Load(more, rsIcon, nameIcon);
    }

    public virtual void SetBackground(string nameBackground) => Load(_background, _rsBackground, nameBackground);

    public virtual void SetLock(bool isLock) => Mark(objLocks, evtLock, isLock);
    /// <summary>Most rewards never have one.</summary>
    public virtual void SetTick(bool isTick)
    {
        if (isTick && objTicks.Count == 0)
        {
            objTicks.Add(Ui.Still("Kit/Done", "Tick").Size(56, 56).At(Align.UpperRight, 8, 8));
            Object.With(objTicks[0]);
        }
        Mark(objTicks, evtTick, isTick);
    }
    public virtual void SetClaimed(bool isClaim) => Mark(objClaimed, evtClaimed, isClaim);

    /// <summary>Shows that there is nothing to have now.</summary>
    public virtual void Disable()
    {
        SetValue("-");
        SetAmount("-");
    }

    protected string Figure(double value) => _isShowInt && Math.Abs(value) >= 1 ? value.ShowInt() : value.ShowCount();

    /// <summary>Nobody knows yet what exactly it is: the layout's own picture stands for it.</summary>
    protected void ShowUnknown()
    {
        if (imgIcon is { } icon) (icon.Sprite, icon.Color) = _unknown;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (imgIcon is { } icon) _unknown = (icon.Sprite, icon.Color);
    }

    /// <summary>Names have places for what they are about.</summary>
    protected void SetName(string key, params object[] args)
    {
        if (txtName is { } name) name.Text = Localisation.Get(key, args);
    }

    static void Write(Label? label, string before, string content, string after, Color positive, Color negative)
    {
        if (label is not { } text) return;
        var isNegative = content.StartsWith('-');
        if (isNegative && before.EndsWith('+')) before = before[..^1];
        text.Text = before + content + after;
        text.Color = isNegative ? negative : positive;
    }

    static void Tint(Label? label, Color color)
    {
        if (label is { } text) text.Color = color;
    }

    /// <summary>Without such a picture the former one stays.</summary>
    static void Load(Image? image, string atlas, string name)
    {
        if (image is not { } shown || string.IsNullOrWhiteSpace(atlas)) return;
        if (Sprites.Find(atlas, name) is { } sprite) (shown.Sprite, shown.Color) = (sprite, Color.White);
    }

    static void Mark(List<SceneObject> marks, Action<bool>? tell, bool isOn)
    {
        foreach (var mark in marks) mark.Active = isOn;
        tell?.Invoke(isOn);
    }
}

/// <summary>The same for one typed amount.</summary>
[CallbackBase]
public abstract class UILootItem<T> : UILootItem where T : BaseLootData
{
    /// <summary>Icons below this one that show the same kind get the amount too.</summary>
    internal bool _setSubItem;
    protected T? _data;

    public T? Data => _data;
    public sealed override BaseLootData? Shown => _data;

    public sealed override void Set(LootData data)
    {
        if (data.Data is not T typed)
        {
            Log.Error($"[UILootItem] Set: {GetType().Name} can't show {data.Type}.");
            return;
        }
        Set(typed);
        if (!_setSubItem) return;
        foreach (var item in GetAllInChildren<UILootItem<T>>())
            if (item != this) item.Set(typed);
    }

    public virtual void Set(T data) => _data = data;
}
