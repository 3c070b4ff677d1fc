namespace Brindlemoor.Game;

/// <summary>A hero who helps at a building. Those of the hospital carry the sick and tend them.</summary>
public sealed class HeroActor : Actor
{
    SOSkinHeroData _skinHero = null!;
    Event<int> _evtChangeSkin = null!;

    public override ActorType Type => ActorType.Hero;
    public BaseConstruction Construction { get; private set; } = null!;
    public int Id { get; private set; }

    internal override double Haste => Construction.Data.GetStat(StatType.SpeedMove);

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var state in HeroTrees.States()) State.Add(state);
        Hear(_evtChangeSkin, OnChangeSkin);
    }

    /// <summary>Becomes that hero; by default the one who leads the building.</summary>
    public void Set(BaseConstruction construction, int id = -1)
    {
        (Construction, Id) = (construction, id == -1 ? construction.Entity.Hero : id);
        Name = $"Hero {Id}";
        Load($"Hero/Skin/{Id}");
        Init();
        Shared.SetShared(SharedKey.Construction, construction);
    }

    public override void Enter()
    {
        Dress();
        base.Enter();
        State.Set(StateType.Idle);
    }

    void OnChangeSkin(int hero)
    {
        if (hero == Id) Dress();
    }

    void Dress()
    {
        if (_skinHero.GetAnimNameCurrentSkinHero(Id, out var skin)) Rig.SetSkin(skin);
    }

    internal static readonly Template<HeroActor> Template = new("Actor/Hero", () => new SceneObject("Hero") { Layer = Layers.Actor, Components = { new HeroActor(), new Figure() } });
}
