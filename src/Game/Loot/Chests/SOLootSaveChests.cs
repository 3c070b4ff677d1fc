/*
 * Turns loot that holds other loot, such as chests, gear boxes, outfit boxes and side village
 * chests, into the entries the player receives. Each LootSuccess chooses the contents and mostly
 * passes a drawing function to OpenAll, which runs it once for each unit of data.Value. Every
 * result goes through Give to the shared loot factory with isDirty: false. The side village chest
 * also rewrites amounts from rows that Init reads, so Init has to run before it can give
 * fragments.
 */
namespace Brindlemoor.Game;

/// <summary>What is in a chest when it opens.</summary>
static class ChestContents
{
    /// <summary>
    /// Certain rewards come first, then what the possible ones yield. The rows belong to the game
    /// tables, so a clone goes into the result.
    /// </summary>
    public static List<LootData> Draw(List<LootData> sure, List<PossibleLootData> perhaps) => [.. sure.Clone(), .. perhaps.ToLootData()];
}

/// <summary>Whatever holds something else. The player gets the contents.</summary>
public abstract class SOLootSaveContainer<T> : SOLootSaveBase<T> where T : BaseLootData, new()
{
    SOLootSaveFactory _soLootSaveFactory = null!;

    /// <summary>Opens one after another; the last may be a fraction.</summary>
    protected List<LootData> OpenAll(T data, Func<IEnumerable<LootData>> open, Location location, string source)
    {
        var received = new List<LootData>();
        // The index is whole, so a value of 2.5 passes for 0, 1 and 2 and opens three times, and 0
        // opens nothing. The function is called anew on each pass, which gives each one its own
        // draw.
        for (var i = 0; i < data.Value; i++) received.AddRange(Give(open(), location, source));
        return received;
    }

    protected List<LootData> Give(IEnumerable<LootData> contents, Location location, string source) =>
        _soLootSaveFactory.Loot(contents, location, source, isDirty: false);
}

/// <summary>Chests.</summary>
public sealed class SOLootSaveChest : SOLootSaveContainer<ChestData>
{
    protected override List<LootData> LootSuccess(ChestData data, Location location, string source)
    {
        // Counted once with the whole value, outside the loop of OpenAll; moving it into the
        // drawing function would count it again on each pass.
        Goals.Done(RequireType.OpenChest, data, data.Value);
        // Who was drawn twice has one card with all his pieces.
        return OpenAll(data, () => Contents(data), location, source).Merge();
    }

    static List<LootData> Contents(ChestData data)
    {
        // Contents fixed in advance win over the table. This runs on each pass, so several chests
        // get a clone each.
        if (data.Loot is not null) return data.Loot.Clone();
        var row = DataManager.Base.Chest.DictionaryNormal[data.Type];
        return ChestContents.Draw(row.GuaranteedReward, row.PossibleReward);
    }
}

/// <summary>Boxes of gear.</summary>
public sealed class SOLootSaveGearBox : SOLootSaveContainer<GearBoxData>
{
    protected override List<LootData> LootSuccess(GearBoxData data, Location location, string source)
    {
        // The row is looked up once, but the draw stays inside the lambda so that each box rolls
        // for itself.
        var row = DataManager.Base.Gear.Box[data.Rarity];
        return OpenAll(data, () => ChestContents.Draw(row.GuaranteedReward, row.PossibleReward), location, source);
    }
}

/// <summary>Boxes of outfits.</summary>
public sealed class SOLootSaveSkinBox : SOLootSaveContainer<SkinBoxData>
{
    protected override List<LootData> LootSuccess(SkinBoxData data, Location location, string source) => OpenAll(data, data.Gacha, location, source);
}

/// <summary>Chests of the side village that works by itself. How much they hold is told by rows of their own.</summary>
public sealed class SOLootSaveChestAutomate : SOLootSaveContainer<ChestAutomateData>
{
    /// <summary>
    /// Empty until Init, and then no fragment finds a row and all of them are dropped.
    /// </summary>
    List<ChestAutomateHeroConfigEntity> _chestConfigs = [];

    public override void Init()
    {
        base.Init();
        // Rows are stored under the event number times 100, so event 3 reads 300. No rows become
        // an empty list, which keeps Find working.
        _chestConfigs = DataManager.Base.Chest.GetAutomateConfig((int)DataManager.Live.Local.Event * 100) ?? [];
    }

    /// <summary>
    /// Contents that come with the chest are converted by the Mission rows and given in one pass;
    /// drawn contents use the Shop rows, once per chest.
    /// </summary>
    protected override List<LootData> LootSuccess(ChestAutomateData data, Location location, string source) => data.Loot is { } contents
        ? Give(ConvertData(contents, ChestAutomateLocation.Mission, data.Type, isPossible: true), location, source)
        : OpenAll(data, () => Contents(data.Type), location, source);

    List<LootData> Contents(ChestType type)
    {
        var row = DataManager.Base.Chest.Dictionary[type];
        var sure = ConvertData(row.GuaranteedReward, ChestAutomateLocation.Shop, type, isPossible: false);
        var possible = ConvertData(row.PossibleReward.ToLootData(), ChestAutomateLocation.Shop, type, isPossible: true);
        // Merges within one chest only; OpenAll puts the chests' lists one behind the other.
        return sure.Concat(possible).Merge();
    }

    List<LootData> ConvertData(IEnumerable<LootData> loots, ChestAutomateLocation chestLocation, ChestType chestType, bool isPossible)
    {
        var converted = new List<LootData>();
        foreach (var loot in loots)
            if (Convert(loot, chestLocation, chestType, isPossible) is { } item) converted.Add(item);
        return converted;
    }

    /// <summary>The amount that the rows say; none when they say none.</summary>
    LootData? Convert(LootData loot, ChestAutomateLocation chestLocation, ChestType chestType, bool isPossible)
    {
        switch (loot.Data)
        {
            case MaterialData { Type: MaterialType.OrangeElixir } when isPossible:
                var elixir = loot.Clone();
                // Multiply changes the entry itself, hence the clone before it. An amount of 5
                // with a row that says 3 becomes 15; without a row it stays 5. A certain elixir
                // skips this case and keeps its amount.
                if (Find<MaterialData>(m => m.Type == MaterialType.OrangeElixir) is { } row) elixir.Multiply(Constant.NumberGachaAutomate(row));
                return elixir;
            case MaterialMinuteData minutes:
                return SOLootSaveMaterialMinute.Worth(minutes).ToLootData();
            case AutoHeroFragmentData hero:
                // The row is chosen by rarity, not by hero.
                return Counted(hero, Find<AutoHeroFragmentData>(f => f.GetRarity() == hero.GetRarity()));
            case ConstructionFragmentData:
                return Counted(new ConstructionFragmentData(), Find<ConstructionFragmentData>(_ => true));
            default:
                return loot.Clone();
        }

        // The first row that fits place, chest, kind of reward and condition wins, so the order of
        // the rows matters.
        ChestAutomateHeroConfigEntity? Find<D>(Predicate<D> matches) where D : BaseLootData =>
            _chestConfigs.Find(row => row.Location == chestLocation && row.ChestType == chestType && row.Reward.Data is D reward && matches(reward));
    }

    static LootData? Counted(BaseLootData fragment, ChestAutomateHeroConfigEntity? row)
    {
        // A missing row counts as 0, and ConvertData leaves the resulting null out. Otherwise the
        // row's number replaces the amount that the loot came with.
        var count = row is null ? 0 : Constant.NumberGachaAutomate(row);
        if (count == 0) return null;
        var loot = fragment.ToLootData();
        loot.SetValue(count);
        return loot;
    }
}
