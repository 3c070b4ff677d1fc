namespace Brindlemoor.Game.Battle;

/// <summary>The player's side of a raid, as he chose it for today.</summary>
public sealed class BRPlayerAgentTeamPlacement : MonoEntity
{
    internal LocationPlayerBossRaid[] _agentLocations = [];

    Event<int> _eventSelectHero = null!, _eventUnselectHero = null!;
    Event _evtNextDay = null!;
    Event<UIView> _evtHideView = null!;

    public IReadOnlyList<LocationPlayerBossRaid> AgentLocations => _agentLocations;

    static BossRaidSave Save => DataManager.Save.BossRaid;

    public void Enter()
    {
        foreach (var place in _agentLocations) place.Enter();
        Hear(_eventSelectHero, SelectHero);
        Hear(_eventUnselectHero, UnselectHero);
        Hear(_evtNextDay, OnNextDay);
        Hear(_evtHideView, OnHideView);
        TakeLineup();
        Rebuild();
    }

    public void Exit()
    {
        foreach (var place in _agentLocations) place.Exit();
    }

    public void SelectHero(int heroId)
    {
        if (Array.Exists(_agentLocations, place => place.ContainsAgent(heroId)) || Array.Find(_agentLocations, static place => place.IsEmpty) is not { } free) return;
        free.Place(heroId);
        if (!free.IsEmpty) Note(heroId, free._slot);
    }

    public void UnselectHero(int heroId)
    {
        if (Array.Find(_agentLocations, place => place.ContainsAgent(heroId)) is not { } place) return;
        place.Place(-1);
        Save.RemoveHeroSave(heroId);
        Save.SaveDirty();
    }

    public void StartBattle()
    {
        foreach (var place in _agentLocations) place.StartBattle();
    }

    public void EndBattle()
    {
        foreach (var place in _agentLocations) place.EndBattle();
    }

    public void Cheer()
    {
        foreach (var place in _agentLocations) place.Cheer();
    }

    /// <summary>Everybody is there again, healthy.</summary>
    public void Rebuild()
    {
        foreach (var place in _agentLocations) place.Place(Save.HeroSelecting.Values.FirstOrDefault(hero => hero.Slot == place._slot)?.Id ?? -1);
    }

    /// <summary>A new day begins with an empty line-up. A raid that is under way goes on to its end.</summary>
    void OnNextDay()
    {
        if (BaseGameScene.Instance is BossRaidGameScene { IsUnderWay: false }) Rebuild();
    }

    /// <summary>Whoever is new to raids begins with those whom he sends along the road. Later each day's line-up is his own choice.</summary>
    void TakeLineup()
    {
        if (Save.HeroSelecting.Count > 0 || TutorialManager.Instance.Save.Has(Lesson.RaidStart)) return;
        foreach (var (slot, sent) in DataManager.Save.BattleLocation.GetAllSelect.Take(_agentLocations.Length).Index()) Note(sent.HeroId, slot);
    }

    /// <summary>Whoever was raised before the fight comes anew, as strong as he is now.</summary>
    void OnHideView(UIView view)
    {
        if (view is UIHeroDetailNormal && BaseGameScene.Instance is BossRaidGameScene { IsUnderWay: false }) Rebuild();
    }

    static void Note(int heroId, int slot)
    {
        if (!DataManager.Save.HeroNormal.TryGetHeroSave(heroId, out var hero)) return;
        DataManager.Save.SkinHero.GetCurrentSkinHero(heroId, out var skin);
        Save.AddHeroSave(new AdventureHeroSave { Id = heroId, Slot = slot, Level = hero.Level, Star = hero.Star, Skin = skin,
            GearDatas = [.. DataManager.Save.HeroGear.GetHeroGear(heroId).Select(static gear => gear.Clone())] });
        Save.SaveDirty();
    }
}
