/*
 * Works out and shows the lines of the village's books. Set ties a row to one good and has to come
 * before Refresh, which reads the current saves and buildings anew each time and keeps no figures
 * between calls. A primary good is graded by comparing what there is with what the villagers need,
 * or by how long the fuel lasts. A good of the production chain compares what is made with what is
 * used in a minute.
 */
namespace Brindlemoor.Game;

/// <summary>A line of the village's books, which is brought up to date while they are open.</summary>
public interface IStatisticRow
{
    void Refresh();
}

/// <summary>
/// Refresh uses the names themselves, both as the sprite under GoodsStatus and as the key of the
/// text, so renaming a member means renaming those too.
/// </summary>
public enum PrimaryGoodsStatus
{
    None = -1, Good = 0, Normal = 1, Poor = 2, VeryPoor = 3,
}

/// <summary>Whether there is enough of what nobody can live without.</summary>
public sealed class UIPrimaryGoodsStatisticItem : MonoEntity, IStatisticRow
{
    /// <summary>Shares of the need, and minutes that the fuel lasts, below which it gets worse.</summary>
    const float VeryPoorShare = 0.3f, PoorShare = 0.7f, VeryPoorMinutes = 7, PoorMinutes = 12, NormalMinutes = 20;

    SOConstruction _sOConstruction = null!;
    internal Image _goodsIcon = null!, _statusIcon = null!;
    internal Label _name = null!, _statusText = null!;
    internal SceneObject posHint = null!;
    PrimaryGoodsType _type;

    BaseConstruction? Canteen => _sOConstruction.GetOnly(ConstructionType.Canteen);
    BaseConstruction? Furnace => _sOConstruction.GetOnly(ConstructionType.Furnace);
    BaseConstruction? RawFood => _sOConstruction.GetRawFoodConstruction().FirstOrDefault();
    /// <summary>
    /// Whatever isn't raw or cooked food falls to the furnace.
    /// </summary>
    BaseConstruction? Maker => _type switch { PrimaryGoodsType.RawFood => RawFood, PrimaryGoodsType.CookedFood => Canteen, _ => Furnace };

    /// <summary>The others are counted by the minute.</summary>
    public static bool Rates(PrimaryGoodsType type) => type is PrimaryGoodsType.RawFood or PrimaryGoodsType.CookedFood or PrimaryGoodsType.Fuel;

    public void Set(PrimaryGoodsType type)
    {
        _type = type;
        _name.Text = Localisation.Get(type.ToString());
    }

    public void Refresh()
    {
        var goods = _type == PrimaryGoodsType.Fuel ? Furnace?.Data.GetSupply(1)[0].Type : Maker?.Entity.Product?.Type;
        // Without a building or a product the icon stays as it was.
        if (goods is { } good) _goodsIcon.Sprite = Sprites.Find("Material", good.ToIcon());
        var status = GetGoodsStatus().ToString();
        _statusIcon.Sprite = Sprites.Find("GoodsStatus", status);
        _statusText.Text = Localisation.Get(status);
    }

    public void OnClick()
    {
        if (Maker is { } maker) GameScene.Instance?.View<UIHint>()?.ShowConstruction(posHint.Transform.Position, maker);
    }

    public PrimaryGoodsStatus GetGoodsStatus()
    {
        if (_type == PrimaryGoodsType.Fuel) return RateMinutes();
        // The first source of the canteen's meal is taken as the raw food. With no canteen,
        // product or source there is nothing to measure against, and the answer is Good.
        if (Canteen?.Entity.Product is not { } meal || DataManager.Base.Material.Get(meal.Type).Source is not [var raw, ..]) return PrimaryGoodsStatus.Good;
        var eaters = DataManager.Save.Worker.Dictionary.Count;
        // Raw stock counts as the meals it could become, against one meal for each villager. With
        // 10 meals, 40 raw at 2 a meal and 40 villagers, that is 30 / 40 = 0.75, so Normal.
        if (_type == PrimaryGoodsType.CookedFood) return Rate(Stock(meal.Type) + Stock(raw.Type) / raw.Value, eaters);
        // Here output counts rather than stock, worked out from the places that are joined. A
        // missing or locked building gives 0. An output of 8 against 2 × 10 villagers is 0.4, so
        // Poor.
        return Rate(RawFood is { Save.Lock: false } hunt ? hunt.Data.GetProduct(hunt.Save.Positions.Count(static place => place.Join))?.Value ?? 0 : 0, raw.Value * eaters);
    }

    /// <summary>
    /// Exactly meeting the need is still Normal, and only more than that is Good. A need of 0, as
    /// in a village without villagers, is Good.
    /// </summary>
    internal static PrimaryGoodsStatus Rate(double have, double need) => need == 0 ? PrimaryGoodsStatus.Good : (have / need) switch
    {
        < VeryPoorShare => PrimaryGoodsStatus.VeryPoor,
        < PoorShare => PrimaryGoodsStatus.Poor,
        <= 1 => PrimaryGoodsStatus.Normal,
        _ => PrimaryGoodsStatus.Good,
    };

    /// <summary>
    /// The fuel that runs out first decides: a stock of 90 burnt at 10 lasts 9 minutes, so Poor.
    /// With no furnace or no fuel listed, the default of double.MaxValue leads to Good.
    /// </summary>
    PrimaryGoodsStatus RateMinutes() => (Furnace?.Data.GetSupply(1) ?? []).Select(static fuel => Stock(fuel.Type) / fuel.Value).DefaultIfEmpty(double.MaxValue).Min() switch
    {
        < VeryPoorMinutes => PrimaryGoodsStatus.VeryPoor,
        < PoorMinutes => PrimaryGoodsStatus.Poor,
        < NormalMinutes => PrimaryGoodsStatus.Normal,
        _ => PrimaryGoodsStatus.Good,
    };

    static double Stock(MaterialType type) => DataManager.Save.MaterialProduct.GetMaterial(type).Value;
}

/// <summary>A good: what it is made of, how much is made and used in a minute, and the stock, or how long that lasts.</summary>
public sealed class UIProductionChainItem : MonoEntity, IStatisticRow
{
    static readonly Color Enough = Color.Hex("#2C6A91"), Short = Color.Hex("#FF0102");

    SOConstructionTrackingProduction sOProduction = null!;
    SOConstructionTrackingConsumption sOConsumption = null!;
    internal Image resource = null!, _source = null!;
    internal SceneObject objLock = null!, objContent = null!, objSource = null!, posHint = null!;
    internal Label _name = null!, txtIn = null!, txtOut = null!, txtInstock = null!;
    MaterialType type;

    public void Set(MaterialType good)
    {
        type = good;
        resource.Sprite = Sprites.Find("Material", good.ToIcon());
        _name.Text = good.ToNameText();
        var source = DataManager.Base.Material.Get(good).Source;
        // Only the first source is pictured, and a good without one hides that part.
        objSource.Active = source.Count > 0;
        if (source.Count > 0) _source.Sprite = Sprites.Find("Material", source[0].Type.ToIcon());
    }

    public void Refresh()
    {
        // TrueForAll is true for an empty list, so a good without makers shows as locked too.
        var isLock = sOProduction.Production[type].TrueForAll(static maker => maker.Save.Lock);
        (objLock.Active, objContent.Active) = (isLock, !isLock);
        if (isLock) return;
        var (made, used) = (sOProduction.GetProduction(type), sOConsumption.GetConsumption(type));
        var stock = DataManager.Save.MaterialProduct.GetMaterial(type).Value;
        var isEnough = made >= used;
        var minute = Localisation.Get("PerMinute");
        txtIn.Text = $"+{made.Show()}{minute}";
        txtOut.Text = used > 0 ? $"-{used.Show()}{minute}" : "";
        // A shortage shows how long the stock lasts instead of its size: 30 in stock with 8 used
        // and 5 made gives 30 / 3 × 60 = 600 seconds. The divisor is above zero here because used
        // exceeds made. The cap matters when the gap is tiny, since TimeSpan.FromSeconds throws on
        // values that are too large.
        txtInstock.Text = isEnough ? stock.Show() : TimeSpan.FromSeconds(Math.Min(Math.Round(stock / (used - made) * 60), int.MaxValue)).Show();
        txtOut.Color = txtInstock.Color = isEnough ? Enough : Short;
    }

    public void OnClick() => GameScene.Instance?.View<UIHint>()?.ShowMaterial(posHint.Transform.Position, new MaterialData { Type = type }, true);
}
