/// <summary>The player's line-up.</summary>
public class BattleLocationSave : BaseDataSave
{
    public List<LocationItemSave> Location = [];
    /// <summary>Battles begun, less one.</summary>
    public int Id = -1;

    public bool IsMaxSlot => Location.All(slot => slot.HasHero);
    public bool IsEmptyAllSlot => !Location.Any(slot => slot.HasHero);
    public List<LocationItemSave> GetAllSelect => [.. Location.Where(slot => slot.HasHero)];

    /// <summary>What everybody of a full line-up has reached; nothing while a place is free.</summary>
    public int LevelOfAll
    {
        get
        {
            var level = Location.Count > 0 ? int.MaxValue : 0;
            foreach (var slot in Location) level = Math.Min(level, slot.HasHero ? DataManager.Save.HeroNormal.Dictionary[slot.HeroId].Level : 0);
            return level;
        }
    }

    public override void Fix()
    {
        base.Fix();
        Location ??= [];
        while (Location.Count < DataManager.Live.Config.Max_Slot_Battle)
        {
            Location.Add(new LocationItemSave { Id = Location.Count });
            Dirty();
        }
        foreach (var place in Location)
        {
            if (!place.HasHero || DataManager.Base.HeroBattle.Dictionary.ContainsKey(place.HeroId)) continue;
            Log.Warning($"[BattleLocationSave] Fix: Nobody knows hero {place.HeroId}. His place in the line-up is free.");
            place.HeroId = -1;
            Dirty();
        }
    }

    /// <summary>Asked with each level that a hero rises: a search with a condition of its own would allocate.</summary>
    public int GetLocation(int heroId)
    {
        foreach (var slot in Location)
            if (slot.HeroId == heroId) return slot.Id;
        return -1;
    }

    public bool IsSelectHero(int heroId) => GetLocation(heroId) != -1;

    public bool IsSameFormation(IReadOnlyList<int> fullTeam)
    {
        for (var i = 0; i < fullTeam.Count; i++)
            if (Location[i].HeroId != fullTeam[i]) return false;
        return true;
    }

    /// <summary>These stand there from now on, in the order of the places.</summary>
    public void Send(IReadOnlyList<int> team)
    {
        foreach (var place in Location) place.UnsetHero();
        foreach (var (place, hero) in Location.Zip(team)) place.SetHero(hero);
        Dirty();
    }

    public void Start()
    {
        Id++;
        Dirty();
    }
}

/// <summary>One place of the line-up.</summary>
public sealed class LocationItemSave
{
    public int Id;
    public int HeroId = -1;

    public bool HasHero => HeroId != -1;

    public void SetHero(int heroId)
    {
        if (HeroId == heroId) return;
        HeroId = heroId;
        this.PostEvent(EventID.AddHeroLocation, new ChangeHeroLocationData(true, Id, heroId));
    }

    public void UnsetHero()
    {
        if (!HasHero) return;
        var left = HeroId;
        HeroId = -1;
        this.PostEvent(EventID.RemoveHeroLocation, new ChangeHeroLocationData(false, Id, left));
    }
}
