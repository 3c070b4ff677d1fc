namespace Brindlemoor.Game.Battle;

/// <summary>
/// A place of the player's formation: a hero as strong as he is now, with his outfit, his gear and his followers. It is bound to
/// an entry of a saved line-up; each way of fighting says to which.
/// </summary>
public abstract class LocationPlayer : HeroLocation
{
    SOBattleBonusStat _soBattleBonusStat = null!;
    [Asset("eventUnselectHero")] Event<int> _eventUnselectLocation = null!;
    Event _eventInvinsibaleHero = null!, _eventRemoveHeroAgent = null!;
    Event<int> _evtLevelUpHero = null!, _evtStarUpHero = null!, _evtLevelUpGear = null!, _evtChangeEquipGearHero = null!;
    [Asset("evtChangeSkin")] Event<int> _evtEquipSkin = null!;
    Event<UIView> _evtHideView = null!;
    Event<StatData> _evtChangeStatGarden = null!;
    bool _isUpgradeStatHero;

    public LocationItemSave LocationItemSave { get; private set; } = new();
    public bool IsEmpty => !LocationItemSave.HasHero;

    /// <summary>Everybody of the line-up, by place; -1 where nobody stands.</summary>
    public abstract List<int> GetListSaveHero();
    public List<int> GetListSaveHasHero() => [.. GetListSaveHero().Where(hero => hero != -1)];
    protected abstract void Dirty();

    public override void Enter()
    {
        base.Enter();
        Hear<int>(_eventUnselectLocation, UnselectHero);
        Hear(_eventInvinsibaleHero, InvisibleHero);
        foreach (var change in new[] { _evtLevelUpHero, _evtStarUpHero, _evtLevelUpGear, _evtChangeEquipGearHero, _evtEquipSkin }) Hear(change, OnChangeStatHero);
        Hear(_evtHideView, OnHideView);
        Hear(_evtChangeStatGarden, OnChangeStatGarden);
    }

    public void InitLocationSave(LocationItemSave locationItem)
    {
        LocationItemSave = locationItem;
        // Whom no row knows can't be sent for.
        if (!IsEmpty && !CanFight(locationItem.HeroId)) Release();
        ReBuild();
    }

    public override void ReBuild()
    {
        Clear();
        SetupStatusLocationSprite();
        if (!IsEmpty) Call();
    }

    public void SelectHero(int heroID)
    {
        if (heroID == LocationItemSave.HeroId || !CanFight(heroID)) return;
        UnselectHero();
        LocationItemSave.SetHero(heroID);
        Dirty();
        SetupStatusLocationSprite();
        Call();
    }

    public void UnselectHero() => UnselectHero(LocationItemSave.HeroId);

    public void UnselectHero(int id)
    {
        if (IsEmpty || id != LocationItemSave.HeroId) return;
        Clear();
        Release();
        SetupStatusLocationSprite();
        _eventRemoveHeroAgent.Raise();
    }

    /// <summary>As many followers as the hero has, and those whom the line-up's folks bring besides.</summary>
    public void MatchTroops()
    {
        if (IsEmpty) return;
        var hero = LocationItemSave.HeroId;
        var own = BattleStatUtils.GetHeroTroopNumber(hero);
        var everybody = GetListSaveHasHero();
        var bonus = BattleStatUtils.GetHeroTroopFactionBuff(everybody, BattleStatUtils.GetCurrentHeroFactionBuff(everybody));
        MatchTroops(Math.Min(own + bonus, DataManager.Live.Config.Battle_MaxSlotTroop), own, $"Battle/Troop/TroopHero/Troop_Hero_{hero}",
            hero + DataManager.Base.HeroBattle.Dictionary[hero].TroopId, agent => SetStatTroop(agent, hero));
    }

    public void SetupStatusLocationSprite() => SetupStatusLocationSprite(IsEmpty);
    public void SetupStatusLocationSprite(bool isActive) => _background.Enabled = isActive;

    public override void StartBattle()
    {
        var heroes = GetListSaveHasHero();
        if (HumanAgent is { } hero)
            foreach (var stat in new[] { Stat.Damage, Stat.MaxHp }) AddFactionBuff(hero, stat, _soBattleBonusStat.GetStatBonusFactionBuff(heroes, stat, true));
        base.StartBattle();
        if (HumanAgent is { } healthy) Heal(healthy);
        foreach (var troop in TroopAgents) Heal(troop);
    }

    /// <summary>Whether he, or one of his, is touched.</summary>
    public bool IsDragDrop(Agent? agent) => agent is not null && (ReferenceEquals(agent, HumanAgent) || TroopAgents.Contains(agent));

    /// <summary>His followers go where he is carried.</summary>
    public virtual void DragHero()
    {
        foreach (var troop in TroopAgents) troop.Object.SetParent(HumanAgent?.Object);
    }

    public virtual void DropHero()
    {
        foreach (var troop in TroopAgents) troop.Object.SetParent(null);
    }

    public void ResetPositionHero() => Arrange();

    /// <summary>Changes heroes with another place, which may be empty.</summary>
    public void Swap(LocationPlayer other)
    {
        var (mine, theirs) = (LocationItemSave.HeroId, other.LocationItemSave.HeroId);
        Take(theirs);
        other.Take(mine);
        SwapFighters(other);
    }

    void Take(int hero)
    {
        if (hero == -1) LocationItemSave.UnsetHero();
        else LocationItemSave.SetHero(hero);
        Dirty();
        SetupStatusLocationSprite();
    }

    void Release()
    {
        LocationItemSave.UnsetHero();
        Dirty();
    }

    void Call()
    {
        var hero = LocationItemSave.HeroId;
        Send($"Battle/Hero/Hero_{hero}", hero, Tagger.Hero, Heroes.Dictionary[hero].Level, SetStatHero);
        MatchTroops();
    }

    static void SetStatTroop(Agent troop, int hero)
    {
        troop.StatEngine.ClearModifiers();
        troop.StatEngine.Clear();
        foreach (var stat in Grown) SetStat(troop, stat, BattleStatUtils.GetTroopStatValue(stat, hero, 0, 0));
        SetBaseStats(troop);
    }

    void InvisibleHero()
    {
        if (HumanAgent is { } hero) hero.HealthEngine.Invincible = true;
    }

    void OnChangeStatHero(int hero) => _isUpgradeStatHero |= HumanAgent is not null && hero == LocationItemSave.HeroId;

    void OnChangeStatGarden(StatData stat)
    {
        if (DataManager.Live.Local.Mode == GameMode.Normal) _isUpgradeStatHero |= stat.Type == StatType.ProfitSkin;
    }

    /// <summary>Whoever was raised is stronger when the page closes on which that was done, and his followers with him.</summary>
    void OnHideView(UIView view)
    {
        if (view is UIHeroDetailNormal) RenewStats();
    }

    void RenewStats()
    {
        // Who has fallen comes anew for the next try.
        if (!_isUpgradeStatHero || HumanAgent is not { IsDead: false } hero) return;
        _isUpgradeStatHero = false;
        SetStatHero(hero);
        Ready(hero);
        foreach (var troop in TroopAgents)
        {
            SetStatTroop(troop, LocationItemSave.HeroId);
            Ready(troop);
        }
        MatchTroops();
    }
}
