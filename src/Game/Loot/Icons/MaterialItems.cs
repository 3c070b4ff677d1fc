namespace Brindlemoor.Game;

/// <summary>A good or currency: how much is given and how much the player has.</summary>
public class UIMaterialItem : UILootItem<MaterialData>
{
    const float SourceSeconds = 1;

    static readonly Vector2 PlainSize = new(100, 100), GemSize = new(113, 80);

    /// <summary>Gems have a picture of their own here.</summary>
    internal bool _isGem2;
    internal bool _isNativeSize;
    /// <summary>Plays where minutes of work turn into an amount.</summary>
    internal Template? _effSource;
    readonly InvokeKey _invokeKey = new();

    public override void Set(MaterialData data)
    {
        base.Set(data);
        SetIcon(data.Type.ToIcon());
        SetBackground($"{RarityOf(data.Type)}");
        SetValue(data.Value);
        if (txtAmount is { }) SetAmount(data.Save.Value);
        SetName();
        _invokeKey.UnRegister();
        if (data.Source > 0) ShowSource(data);
    }

    public override void SetIcon(string nameIcon)
    {
        if (imgIcon is not { } icon) return;
        var isGem = _isGem2 && _data?.Type == MaterialType.Gem;
        base.SetIcon(isGem ? "Gem2" : nameIcon);
        if (_isGem2) icon.Rect.Size = isGem ? GemSize : PlainSize;
        if (_isNativeSize) icon.SetNativeSize();
    }

    public void SetName()
    {
        if (_data is { } data) SetName("Name_Material/" + data.Type.ToIcon());
    }

    /// <summary>What is rarer has the colour of rarer heroes.</summary>
    internal static Rarity RarityOf(MaterialType type) => type switch { MaterialType.Gem or MaterialType.RedStar => Rarity.Epic,
        MaterialType.YellowStar or MaterialType.GearCoin => Rarity.Rare, _ => Rarity.Common };

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _invokeKey.UnRegister();
    }

    /// <summary>First the minutes of work, then what they were worth.</summary>
    void ShowSource(MaterialData data)
    {
        if (txtValue is not { } value) return;
        value.Text = data.Source.Show() + "min";
        _invokeKey.Register(() =>
        {
            SetValue(data.Value);
            if (_effSource is { } effect) Pool.Shared.Spawn(effect, Object).Transform.Position = value.Transform.Position;
        }, SourceSeconds);
    }
}

/// <summary>A good told in a sentence.</summary>
public sealed class UIMaterialItemGoldenBoostDes : UIMaterialItem
{
    internal string _keyDescription = "Desc_GoldenBoost/Resource output Xy";

    public override void Set(MaterialData data)
    {
        base.Set(data);
        SetValue(Localisation.Get(_keyDescription, data.Type.ToNameText(), data.Value.Show()));
    }
}

/// <summary>What a new map has without end is marked so.</summary>
public sealed class UIMaterialItemNewCity : UIMaterialItem
{
    public override void SetValue(double value)
    {
        if (_data is { } data && txtValue is { } text && DataManager.Base.Map.DataNormal.Infinity.Contains(data.Type)) SetValue($"+<sprite=0 color={text.Color}>");
        else base.SetValue(value);
    }
}

/// <summary>A good whose amount grows with the side village.</summary>
public sealed class UIMaterialFixItem : UILootItem<MaterialFixData>
{
    MaterialData? _materialData;

    public MaterialData? MaterialData => _materialData;

    public override void Set(MaterialFixData data)
    {
        base.Set(data);
        _materialData = data.ToMaterialData();
        SetIcon(data.Type.ToIcon());
        SetAmount(_materialData.Value);
        SetValue(_materialData.Value);
        SetName("Name_Material/" + data.Type.ToIcon());
    }
}

/// <summary>Minutes of work on a good.</summary>
public class UIMaterialMinuteItem : UILootItem<MaterialMinuteData>
{
    public override void Set(MaterialMinuteData data)
    {
        base.Set(data);
        SetIcon(data.Type.ToIcon());
        SetValue(data.Value);
        SetName("Name_Material/" + data.Type.ToIcon());
    }
}

/// <summary>The same, with what they are worth now.</summary>
public sealed class UIMaterialMinuteItemToMaterial : UIMaterialMinuteItem
{
    internal Label? _txtValueMaterial;

    public override void Set(MaterialMinuteData data)
    {
        base.Set(data);
        if (_txtValueMaterial is { } text) text.Text = SOLootSaveMaterialMinute.Worth(data).Value.ShowCount();
    }
}

/// <summary>Minutes of work on a good that is drawn.</summary>
public sealed class UIRandomMaterialMinuteItem : UILootItem<RandomMaterialMinuteData>
{
    public override void Set(RandomMaterialMinuteData data)
    {
        base.Set(data);
        SetIcon(DataManager.Base.Map.Data.MapId.ToString());
        SetName("Loot/OfOneGood");
        SetValue(data.Value);
    }
}

/// <summary>A boost of all work in the side village.</summary>
public class UIProductBoostItem : UILootItem<ProductBoostData>
{
    public override void Set(ProductBoostData data)
    {
        base.Set(data);
        SetIcon(((int)DataManager.Live.Local.Event * 100).ToString());
        SetValue(data.Value);
        SetName("Name_Stat/Profit");
    }
}

/// <summary>The boost told in a sentence.</summary>
public sealed class UIProductBoostItemDes : UIProductBoostItem
{
    internal string _keyDescription = "Desc_GoldenBoost/Production output Xy";

    public override void Set(ProductBoostData data)
    {
        base.Set(data);
        SetValue(Localisation.Get(_keyDescription, data.Value));
    }
}

/// <summary>Minutes during which the wheel costs less.</summary>
public sealed class UIReduceCostSMMinuteItem : UILootItem<ReduceCostSMMinuteData>
{
    internal BonusHint? _hint;

    public override void Set(ReduceCostSMMinuteData data)
    {
        base.Set(data);
        SetIcon($"ReduceCostSlotMachine{DataManager.Live.Local.Event}");
        SetValue(data.Value);
        if (_hint is { } hint) hint.SetNameIcon($"ReduceCostSlotMachine{DataManager.Save.RemoteEvent.Data.Type}");
    }
}
