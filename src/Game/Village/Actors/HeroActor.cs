namespace Brindlemoor.Game;

/// <summary>A hero who helps at a building. Those of the hospital carry the sick and tend them.</summary>
public sealed class HeroActor : Actor
{
    /// <summary>So long the player can read who has come.</summary>
    const float NamedSeconds = 9;
    static readonly Vector3 Head = new(0, 2.1f, 0);

    SOSkinHeroData _skinHero = null!;
    Event<int> _evtChangeSkin = null!;
    HeadSign? _name;
    float _named;
    /// <summary>Has just come, and sets out for his building as soon as the player sees the village.</summary>
    bool _isComing;
    static readonly Vector2 Road = new(4.5f, -1.2f);

    public override ActorType Type => ActorType.Hero;
    public BaseConstruction Construction { get; private set; } = null!;
    public int Id { get; private set; }
    /// <summary>Where he stands at his building, or is about to.</summary>
    internal Vector2 Lookout { get; set; }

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
        HideUntilMet();
        base.Enter();
        State.Set(StateType.Idle);
    }

    /// <summary>Says who has just come, and what the building has from him. It only counts while the player sees the village.</summary>
    internal void Introduce()
    {
        if (_name == null) _name = Pool.Shared.Spawn(HeadSign.Template, Object).Get<HeadSign>()!;
        _name!.Transform.LocalPosition = Head;
        var (news, skill) = (Localisation.Get("New Hero/Runs", Localisation.Get($"Hero_Name/{Id}"), BuildText.Name(Construction.Entity)), Construction.Data.Hero.HeroData.GetSkill(false));
        var gain = Constant.HeroSpecialStats.Contains(skill.Type) ? "" : $"\n{UINewHero.Gives(skill, Construction.Entity)}";
        _name.Set(SignKind.News, Sprites.Find("Hero", _skinHero.GetCurrentIdIconSkin(Id, true)),
            $"<size=50><color=#FFD45E>{news}</color></size>{gain}{(skill.Type == StatType.TimeWork && Construction.Entity.Product is not null
                ? Localisation.Get("New Hero/NoWait") : "")}",
            () => Construction.Press?.Click());
        (_named, _isComing) = (NamedSeconds, true);
    }

    /// <summary>Nobody stands at his work before he has been presented.</summary>
    void HideUntilMet() => Object.Get<Figure>()!.IsHidden = DataManager.Save.HeroNormal.Dictionary.GetValueOrDefault(Id) is { IsAwaited: true };

    void SetOut()
    {
        _isComing = false;
        if (State.Type != StateType.Idle) return;
        State.Exit();
        Place(Position + Road);
        State.Set(StateType.Idle);
        Construction.Visit();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        HideUntilMet();
        if (_isComing && GameScene.Instance is { CountPopup: 0 }) SetOut();
        if (_name == null || GameScene.Instance is not { CountPopup: 0 }) return;
        if ((_named -= Time.Delta) < 0) Hush();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _isComing = false;
        Hush();
    }

    void Hush()
    {
        if (_name != null) Pool.Shared.Despawn(_name!.Object);
        _name = null;
    }

    void OnChangeSkin(int hero)
    {
        if (hero == Id) Dress();
    }

    void Dress()
    {
        if (_skinHero.GetAnimNameCurrentSkinHero(Id, out var skin)) Rig.SetSkin(skin);
    }

    internal static readonly Template<HeroActor> Template = new("Actor/Hero",
        () => new SceneObject("Hero") { Layer = Layers.Actor, Transform = { LocalScale = new(0.9f, 0.9f, 1) }, Components = { new HeroActor(), new Figure() } });
}
