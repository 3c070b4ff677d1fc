/// <summary>How far the raid on the big beasts has come.</summary>
public sealed class BossRaidSave : BaseDataSave, INextDay
{
    /// <summary>Today's line-up.</summary>
    public Dictionary<int, AdventureHeroSave> HeroSelecting = [];
    /// <summary>
    /// Key of the current raid in BossRaidTable.Dictionary. NextMap can take it past the highest
    /// key, and OnBattleStart then starts no fight.
    /// </summary>
    public int Map;
    /// <summary>Tickets got for advertisements today.</summary>
    public int NumberAdsTicketShow;
    /// <summary>The last map that was cleared.</summary>
    public int MapSuccess = -1;
    /// <summary>Which of the raid's speeds.</summary>
    public int Speed;
    public int Ticket = 2;

    /// <summary>
    /// Waves won in this run, and so the number of the wave to fight. With three waves it goes 0,
    /// 1, 2; the third win makes it 3, where IsLastWave turns true.
    /// </summary>
    int _wave;

    public int Wave => _wave;
    public bool FullSlot => HeroSelecting.Count >= DataManager.Live.Config.Max_Slot_Battle;

    public override void Fix()
    {
        base.Fix();
        HeroSelecting ??= [];
        // ToArray gathers the unknown keys first, because RemoveHeroSave changes the dictionary
        // while the loop runs.
        foreach (var unknown in HeroSelecting.Keys.Where(static hero => !DataManager.Base.HeroBattle.Dictionary.ContainsKey(hero)).ToArray())
        {
            Log.Warning($"[BossRaidSave] Fix: Nobody knows hero {unknown}. His place in the raid is free.");
            RemoveHeroSave(unknown);
        }
    }

    public void NextDay()
    {
        HeroSelecting.Clear();
        NumberAdsTicketShow = 0;
        Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        HeroSelecting.Clear();
        Map = 0;
        _wave = 0;
        NumberAdsTicketShow = 0;
        MapSuccess = -1;
    }

    /// <summary>A hero who stands in the line-up already keeps place and looks.</summary>
    public void AddHeroSave(AdventureHeroSave hero)
    {
        HeroSelecting.TryAdd(hero.Id, hero);
        Dirty();
    }

    public void RemoveHeroSave(int heroId)
    {
        HeroSelecting.Remove(heroId);
        Dirty();
    }

    public bool TryGetHeroSave(int heroId, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out AdventureHeroSave? hero) => HeroSelecting.TryGetValue(heroId, out hero);
    public bool ContainHeroSave(int heroId) => HeroSelecting.ContainsKey(heroId);

    public bool TryGetHero(int id, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out AdventureHeroSave? hero)
    {
        // Goes by the hero's own Id among the values, not by key; AddHeroSave keeps the two equal.
        hero = HeroSelecting.Values.FirstOrDefault(h => h.Id == id);
        return hero is not null;
    }

    public void SetSlotHero(int id, int slot)
    {
        if (!TryGetHero(id, out var hero)) return;
        hero.Slot = slot;
        Dirty();
    }

    public void NextWave() => _wave++;
    public void ResetWave() => _wave = 0;

    public void NextMap()
    {
        Map++;
        Dirty();
    }

    /// <summary>
    /// Has to run before NextMap, as in OnRebuild: with Map at 4 this stores 4, then NextMap moves
    /// on to 5. The other way round, a raid not yet fought would count as cleared.
    /// </summary>
    public void MapDone()
    {
        MapSuccess = Map;
        Dirty();
    }

    public void ShowAdsTicket()
    {
        NumberAdsTicketShow++;
        Dirty();
    }

    /// <summary>
    /// Takes an index into the list of speeds, not a factor. GetSpeed sets it back to 0 when it
    /// lies outside that list.
    /// </summary>
    public void SetSpeed(int speedId)
    {
        Speed = speedId;
        Dirty();
    }

    /// <summary>The next speed; after the last comes the first.</summary>
    public void SpeedUp(int maxSpeed) => SetSpeed(Speed + 1 >= maxSpeed ? 0 : Speed + 1);
}
