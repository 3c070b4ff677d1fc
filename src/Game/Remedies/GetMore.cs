namespace Brindlemoor.Game;

/// <summary>What somebody lacks who wants to know where to get it.</summary>
public enum TypeGetMore
{
    NotEnoughElixir = 0, NotEnoughVillager = 1, NotBuildConstruction = 2, NotEnoughGem = 3, NotEnoughMiningTool = 4,
    NotEnoughResourceUniverse = 5, NotEnoughTimeTicket = 6, NotEnoughHeroFragment = 7,
}

/// <summary>A lack and how much of what.</summary>
public sealed record DataGetMore(TypeGetMore TypeGetMore, object? Data);

/// <summary>Says what is missing to a price, and leads to it where there is a way.</summary>
public static class GetMore
{
    internal const string PopupGem = "UIGetMoreGem";
    const string Popup = "UIGetMore";

    /// <summary>Gems and the money of side villages have a popup of their own. Everything else is named.</summary>
    public static void Tell(MaterialData price, bool isGetMore = true, bool isToast = true)
    {
        if (isGetMore && price.Type == MaterialType.Gem && Open(PopupGem, new DataGetMore(TypeGetMore.NotEnoughGem, price.Clone()))) return;
        if (isGetMore && price.Type is MaterialType.Dollar or MaterialType.Cash && Open(Popup, new DataGetMore(TypeGetMore.NotEnoughResourceUniverse, price))) return;
        if (isToast) Toast(price.Type.ToNameText());
    }

    public static void Toast(string missing) => GameScene.Instance?.View<UIToast>()?.Show($"{Localisation.Get("Not Enough")} {missing}", ToastType.Normal);

    /// <summary>False where there is no such popup: then the player at least reads what is missing.</summary>
    public static bool Open(DataGetMore data) => Open(data.TypeGetMore == TypeGetMore.NotEnoughGem ? PopupGem : Popup, data);

    /// <summary>Where the good that a price is short of is made, unless the player looks at that building already.</summary>
    public static BaseConstruction? MakerFor(IEnumerable<LootData> price)
    {
        if (price.FirstOrDefault(static loot => !loot.IsEnough())?.Data is not MaterialData good) return null;
        if (SOConstruction.Instance?.GetConstructionProduce(good.Type) is not { } maker) return null;
        return GameScene.Instance is { } scene && scene.IsShow<UIUpgradeConstruction>() && scene.View<UIUpgradeConstruction>()!.Construction == maker ? null : maker;
    }

    /// <summary>Whether there is a popup that knows all ways.</summary>
    internal static bool HasPopup => Templates.Has("Views/" + Popup);

    static bool Open(string view, DataGetMore data) => Templates.Has("Views/" + view) && GameScene.Instance?.Show(view, data) is not null;
}
