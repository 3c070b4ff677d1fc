namespace Brindlemoor.Game;

/// <summary>Heroes who stand at a building: whoever leads it, once the player owns him, and others for whom there is a spot.</summary>
public sealed class HeroConstruction : MonoEngine<BaseConstruction>
{
    /// <summary>A spot for a hero: that one, or the one who leads the building (-1).</summary>
    internal (Transform Place, int Hero)[] _positions = [];
    SOUnlockHero unlockHero = null!;
    SOHeroWorking _workingHero = null!;
    Event<int> _evtCollectHero = null!, evtBuildDoneConstruction = null!;
    readonly Dictionary<int, HeroActor> _actors = [];
    BaseConstruction _construction = null!;

    /// <summary>Somebody has come.</summary>
    public event Action? Joined;

    public HeroActor? Actors(int index) => _actors.GetValueOrDefault(index);
    /// <summary>How many heroes stand here.</summary>
    public int Count => _actors.Count;

    /// <summary>Lets a hero come to a spot, by default the one for whom it is; none when somebody is there already. Who calls lets him enter.</summary>
    public HeroActor? SpawnHero(int index, int heroId = -1)
    {
        if (_actors.ContainsKey(index)) return null;
        var (place, owner) = _positions[index];
        var hero = Pool.Shared.Spawn(HeroActor.Template, Object).Get<HeroActor>()!;
        hero.Place(hero.Lookout = place.Position.XY());
        hero.Set(_construction, heroId == -1 ? owner : heroId);
        _actors[index] = hero;
        _workingHero.Add(hero.Id);
        return hero;
    }

    /// <summary>Sends away whoever stands on a spot.</summary>
    public void DespawnHero(int index)
    {
        if (!_actors.Remove(index, out var hero) || hero == null) return;
        _workingHero.Remove(hero.Id);
        // He takes leave as he goes.
        Pool.Shared.Despawn(hero.Object);
    }

    public override void Init(BaseConstruction data) => _construction = data;

    public override void Enter()
    {
        Hear(_evtCollectHero, OnCollect);
        Hear(evtBuildDoneConstruction, OnBuilt);
        SpawnHeroes();
    }

    public override void Exit()
    {
        base.Exit();
        foreach (var hero in _actors.Values) _workingHero.Remove(hero.Id);
        _actors.Clear();
    }

    void OnCollect(int id)
    {
        if (id != _construction.Entity.Hero) return;
        SpawnHeroes();
        foreach (var hero in _actors.Values)
            if (hero.Id == id) hero.Introduce();
    }

    void OnBuilt(int id)
    {
        if (id == _construction.Save.Id) SpawnHeroes();
    }

    void SpawnHeroes()
    {
        var leader = _construction.Entity.Hero;
        if (_construction.Save.Lock || leader == -1) return;
        unlockHero.Unlock(leader);
        var isLed = _construction.Data.Hero.HeroSave is { IsCollected: true };
        for (var i = 0; i < _positions.Length; i++)
            if (!_actors.ContainsKey(i) && (isLed || _positions[i].Hero != -1)) SpawnHero(i)?.Enter();
        Joined?.Invoke();
    }
}
