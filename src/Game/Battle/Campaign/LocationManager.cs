namespace Brindlemoor.Game.Battle;

/// <summary>Both formations of the campaign's fights: who stands where, who comes and goes while the player chooses, and who comes back for another try.</summary>
public sealed class LocationManager : MonoEntity
{
    static readonly RunStatic<LocationManager?> Current = new();

    /// <summary>Place i belongs to entry i of the saved line-up.</summary>
    internal LocationPlayerBattle[] _locationItemsPlayer = [];
    /// <summary>Place i has whom the fight's rows put there.</summary>
    internal LocationEnemy[] _locationItemsEnemy = [];
    /// <summary>Where everybody fights.</summary>
    internal Collider _boundMapCollider = null!;

    SOBattleQuickDeploy _soBattleQuickDeploy = null!;
    Event<int> _eventSelectHero = null!;
    Event _eventQuickDeploy = null!, _eventQuickDeploySuccess = null!, _eventRemoveHeroAgent = null!, _evtBattleNextSuccess = null!, _evtBattleRetry = null!;
    Event<AgentSpawnArgs> _evtAgentSpawn = null!;

    /// <summary>Somebody came or went, so the others may have more or fewer followers. They are counted once a frame.</summary>
    bool _hasChanged;

    public static LocationManager? Instance => Current.Value != null ? Current.Value : null;

    public IReadOnlyList<LocationPlayerBattle> Players => _locationItemsPlayer;
    public IReadOnlyList<LocationEnemy> Enemies => _locationItemsEnemy;

    /// <summary>Everybody stands in his place.</summary>
    public bool IsReady => !_hasChanged && BaseGameScene.Instance is { Arrivals.AreOver: true };

    static BattleLocationSave Save => DataManager.Save.BattleLocation;
    IEnumerable<BaseLocation> Places => [.. _locationItemsPlayer, .. _locationItemsEnemy];

    protected override void OnCreated()
    {
        base.OnCreated();
        Current.Value = this;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Listen();
        foreach (var place in Places) place.Init();
        foreach (var place in Places) place.Enter();
        for (var i = 0; i < Math.Min(Save.Location.Count, _locationItemsPlayer.Length); i++) _locationItemsPlayer[i].InitLocationSave(Save.Location[i]);
        GetLevelEnemyFormation();
        BaseGameScene.Instance!.Arrivals.BringAll();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!_hasChanged) return;
        _hasChanged = false;
        foreach (var place in _locationItemsPlayer) place.MatchTroops();
    }

    protected override void OnDestroyed()
    {
        foreach (var place in Places) place.Exit();
        base.OnDestroyed();
    }

    /// <summary>The first free place is his.</summary>
    public void SelectHeroLocation(int heroId)
    {
        if (!Save.IsSelectHero(heroId)) Array.Find(_locationItemsPlayer, place => place.IsEmpty)?.SelectHero(heroId);
    }

    /// <summary>Lets the strongest stand, as one change.</summary>
    /// <returns>False when they stand there already.</returns>
    public bool QuickDeploy()
    {
        _eventQuickDeploy.Raise();
        var hasChanged = Deploy(_soBattleQuickDeploy.GetFiveListHeroBattleSortByRole());
        _eventQuickDeploySuccess.Raise();
        return hasChanged;
    }

    /// <summary>Lets these stand, in the order of the places; with -1 a place stays free.</summary>
    public bool Deploy(List<int> heroes)
    {
        if (Save.IsSameFormation(heroes)) return false;
        foreach (var place in _locationItemsPlayer) place.UnselectHero();
        foreach (var (place, hero) in _locationItemsPlayer.Zip(heroes).Where(static pair => pair.Second >= 0)) place.SelectHero(hero);
        return true;
    }

    /// <summary>Somebody from home takes the place of one who stands there.</summary>
    public void Change(int goes, int comes) => Array.Find(_locationItemsPlayer, place => place.LocationItemSave.HeroId == goes)?.SelectHero(comes);

    public void GetLevelEnemyFormation()
    {
        var level = DataManager.Base.BattleMap.Level.DictionaryCompetitor;
        for (var i = 0; i < _locationItemsEnemy.Length; i++) _locationItemsEnemy[i].Build(level.GetValueOrDefault(i));
    }

    public void HeroPlayerStartBattle()
    {
        foreach (var place in _locationItemsPlayer)
        {
            place.StartBattle();
            place.SetupStatusLocationSprite(false);
        }
    }

    public void EnemyStartBattle()
    {
        foreach (var place in _locationItemsEnemy) place.StartBattle();
    }

    /// <param name="isClearEnemy">The enemies are beaten for good.</param>
    public void EndBattle(bool isClearEnemy)
    {
        foreach (var place in Places) place.EndBattle();
        if (!isClearEnemy) return;
        foreach (var place in _locationItemsEnemy) place.Forget();
    }

    void Listen()
    {
        Hear(_eventSelectHero, SelectHeroLocation);
        Hear(_evtBattleNextSuccess, BattleNextSuccess);
        Hear(_evtBattleRetry, BattleRetry);
        Hear(_eventRemoveHeroAgent, () => _hasChanged = true);
        Hear(_evtAgentSpawn, OnAgentSpawned);
    }

    void OnAgentSpawned(AgentSpawnArgs? args)
    {
        if (args?.Agent is not { } agent) return;
        agent.MovementEngine.MovementBound?.SetCollider2D(_boundMapCollider);
        _hasChanged |= agent.HasTag(Tagger.Hero);
    }

    void BattleRetry()
    {
        foreach (var place in Places) place.ReBuild();
    }

    void BattleNextSuccess()
    {
        foreach (var place in _locationItemsPlayer) place.ReBuild();
        GetLevelEnemyFormation();
    }
}
