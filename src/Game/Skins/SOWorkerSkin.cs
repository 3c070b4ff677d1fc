namespace Brindlemoor.Game;

/// <summary>
/// Dresses the villagers: newcomers so that all chosen outfits are worn alike, everybody anew when the player chooses others. In
/// some side villages they wear what suits the place.
/// </summary>
public sealed class SOWorkerSkin : SOEntity
{
    const string Plain = "0";

    Event _evtChangeWorkerSkin = null!;
    SOWorker _data = null!;
    readonly Dictionary<Gender, Queue<int>> _skinEvent = [];

    static SkinVillagerSave Owned => DataManager.Save.SkinVillager;
    static SkinVillagerTable Table => DataManager.Base.SkinVillager;

    public override void Init()
    {
        base.Init();
        _skinEvent.Clear();
    }

    /// <summary>The outfits that the player has chosen for men or women.</summary>
    public List<string> GetListKeySkinEquip(Gender gender) => [.. Equipped(gender).Select(item => Table.GetKeySkin(item.SkinID)).Distinct()];

    /// <summary>What a newcomer puts on: the outfit that fewer wear than would be fair.</summary>
    public string AnimNewWorker(int gender)
    {
        var worn = new OrderedDictionary<string, int>();
        foreach (var key in GetListKeySkinEquip((Gender)gender)) worn.Add(key, 0);
        var fallback = worn.Count > 0 ? worn.GetAt(0).Key : Plain;
        var people = 0;
        foreach (var worker in _data.All)
        {
            if (worker.Save.Skin != gender) continue;
            people++;
            if (worn.TryGetValue(worker.Save.Clothes, out var count)) worn[worker.Save.Clothes] = count + 1;
            else worn.Add(fallback = worker.Save.Clothes, 1);
        }
        foreach (var (key, count) in worn)
            if (count * worn.Count < people) return key;
        return fallback;
    }

    /// <summary>Chooses an outfit, or gives it up. False when it is the last one.</summary>
    public bool EquipSkin(SkinVillagerItemSave item)
    {
        if (item.Equip && !Owned.CanUnEquipSkin(item.SkinID)) return false;
        item.SetEquip();
        ChangeSkinVillage(Table.GetGender(item.SkinID));
        return true;
    }

    /// <summary>Hands the chosen outfits round, first on the road, then in the side village.</summary>
    public void ChangeSkinVillage(Gender gender)
    {
        if (gender == Gender.None) return;
        var keys = Equipped(gender).Select(item => Table.GetKeySkin(item.SkinID)).ToArray();
        var next = 0;
        WorkersSave[] villages = [DataManager.Save.WorkerNormal, DataManager.Save.WorkerUniverse];
        foreach (var village in villages)
        {
            foreach (var worker in village.Dictionary.Values)
                if (worker.Skin == (int)gender) worker.SetClothes(keys[next++ % keys.Length]);
        }
        _evtChangeWorkerSkin.Raise();
    }

    /// <summary>What to show a villager in.</summary>
    public string GetSkin(WorkerActor worker) => GetSkin(worker.Save.Skin, worker.Save.Clothes);

    public string GetSkin(int skinId, string clothes)
    {
        // Clothes that are no longer made give way to plain ones.
        if (!Table.HasKey(clothes)) clothes = Table.GetKeySkin(skinId);
        if (!DataManager.Base.SkinEvent.SkinUniverse.TryGetValue(DataManager.Live.Local.Event, out var theme) || theme.SkinType != SkinEventType.Default) return clothes;
        var gender = Table.GetGender(skinId);
        if (theme.SkinsVillage.Length == 0) return gender switch { Gender.Female => Table.GetKeySkin(1), Gender.Male => Table.GetKeySkin(0), _ => Plain };
        if (!_skinEvent.TryGetValue(gender, out var left) || left.Count == 0)
            _skinEvent[gender] = left = new(theme.SkinsVillage.Where(skin => gender != Gender.None && Table.GetGender(skin) == gender));
        return left.TryDequeue(out var next) ? Table.GetKeySkin(next) : clothes;
    }

    static IEnumerable<SkinVillagerItemSave> Equipped(Gender gender) =>
        Owned.ListSkin.Values.Where(item => item.Equip && Table.GetGender(item.SkinID) == gender);
}
