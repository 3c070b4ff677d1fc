namespace Brindlemoor.Game;

/// <summary>When something happens at a place of work.</summary>
enum Moment
{
    Never,
    /// <summary>While the work goes on.</summary>
    Working,
    /// <summary>As long as somebody is there.</summary>
    There,
    /// <summary>Each time who works there strikes.</summary>
    Strike,
}

/// <summary>
/// What a place of work looks like and what happens there. Picture: on the ground or the bench, "{0}" being the look at this
/// tier; several are laid over each other. Movement: what the figure "Work/{type}" does.
/// </summary>
sealed record Craft
{
    public string Picture { get; init; } = "";
    public string Movement { get; init; } = "";
    public Moment Moves { get; init; }
    public Emitter? Effect { get; init; }
    public Moment Shows { get; init; }
}

/// <summary>A place where something is made: a bench, a vat, a heap of stones.</summary>
class CraftPosition : WorkPosition
{
    const string Rest = "Idle", Blow = "attack";

    internal Craft _craft = null!;
    internal SpriteRenderer[] _pictures = [];
    internal Particles? _effect;
    SOVisibleManager _soVisible = null!;
    Skeleton? _worker;

    protected override void OnCreated()
    {
        base.OnCreated();
        Rig.Completed += OnCompleted;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Rig.Completed -= OnCompleted;
        Forget();
    }

    public override void Set(BaseConstruction construction, int id)
    {
        base.Set(construction, id);
        Rig.SetAnimation(Rest, true);
    }

    public override void UpdateUI()
    {
        base.UpdateUI();
        var names = _craft.Picture.Split(' ');
        for (var i = 0; i < _pictures.Length; i++) _pictures[i].Sprite = Sprites.Find(PictureName(names[i]));
        if (Rig.Rig.HasSkin($"Lv{Skin}")) Rig.SetSkin($"Lv{Skin}");
    }

    public override void Enter()
    {
        base.Enter();
        if (_craft.Moves == Moment.There) Rig.SetAnimation(_craft.Movement, true);
        if (_craft.Shows == Moment.There) Play();
        Listen();
    }

    public override void Progress(double value, double time, bool isSave)
    {
        base.Progress(value, time, isSave);
        if (_craft.Moves == Moment.Working) Rig.SetAnimation(_craft.Movement, true);
        if (_craft.Shows == Moment.Working) Play();
    }

    public override void Pause()
    {
        base.Pause();
        Rig.SetAnimation(Rest, true);
        if (_craft.Shows == Moment.Working) Stop();
    }

    public override void Exit()
    {
        base.Exit();
        Rig.SetAnimation(Rest, true);
        Stop();
        Forget();
    }

    /// <summary>Who works here struck.</summary>
    protected virtual void OnStrike(string blow)
    {
        if (blow != Blow && !(Construction.Entity.Type == ConstructionType.GemStoneMining && blow.StartsWith(Blow, StringComparison.Ordinal))) return;
        if (_craft.Moves == Moment.Strike) Rig.SetAnimation(_craft.Movement, false, force: true);
        if (_craft.Shows == Moment.Strike && _effect != null && _soVisible.IsVisible(Transform.Position)) _effect!.Play();
    }

    protected virtual void OnCompleted(Playing ended)
    {
        if (!ended.IsLoop) Rig.SetAnimation(Rest, true);
    }

    /// <summary>Two neighbours are not quite alike: {1} tells left from right.</summary>
    string PictureName(string format) => string.Format(format, Skin, Construction.Entity.Type switch
    {
        ConstructionType.GrowGrape => Save.Id % 2 == 1 ? "L" : "R",
        ConstructionType.CrossbowMaking when Skin == 3 => $"_{Save.Id % 2}",
        ConstructionType.TapperMaking when Skin != 1 => $"_{Save.Id % 2}",
        _ => "",
    });

    void Play()
    {
        if (_effect != null && !_effect!.IsPlaying && _soVisible.IsVisible(Transform.Position)) _effect.Play();
    }

    void Stop()
    {
        if (_effect != null) _effect.Stop();
    }

    void Listen()
    {
        Forget();
        _worker = Actor != null ? Actor!.GetInChildren<IFigure>()?.Skeleton : null;
        if (_worker is not null) _worker.Signalled += OnSignal;
    }

    void Forget()
    {
        if (_worker is not null) _worker.Signalled -= OnSignal;
        _worker = null;
    }

    void OnSignal(Playing playing, string moment) => OnStrike(moment);
}

/// <summary>A block on which logs are split: one is set up, struck, struck apart, and the next one comes.</summary>
sealed class ChopWoodPosition : CraftPosition
{
    bool _isSpawn;

    public override void Enter()
    {
        base.Enter();
        _isSpawn = false;
        Rig.SetAnimation("Spawn", false);
    }

    /// <summary>At rest a whole log stands there, also when the next one was just being set up.</summary>
    public override void Pause()
    {
        base.Pause();
        _isSpawn = true;
    }

    protected override void OnStrike(string blow)
    {
        if (!_isSpawn) return;
        if (blow == "attack") Rig.SetAnimation("Attack_1", false, force: true);
        if (blow != "attackMax") return;
        _isSpawn = false;
        Rig.SetAnimation("Attack_2", false);
        base.OnStrike("attack");
    }

    protected override void OnCompleted(Playing ended)
    {
        if (ended.Name == "Attack_2") Rig.SetAnimation("Spawn", false);
        if (ended.Name == "Spawn") _isSpawn = true;
    }
}

/// <summary>The yard before the coop, where each keeper has a hen.</summary>
sealed class ChickenCopPosition : CraftPosition
{
    static readonly Vector2 Middle = new(0.1f, -0.13f), Half = new(0.75f, 0.12f);
    AnimalActor? _animal;

    public override void SetUp()
    {
        base.SetUp();
        if (Save.Lock || _animal != null) return;
        _animal = Pool.Shared.Spawn(AnimalActor.Template, Construction.Object).Get<AnimalActor>()!;
        _animal.Place(RandomPosition());
        _animal.Init();
        _animal.Set(this);
    }

    public override void Enter()
    {
        base.Enter();
        if (_animal != null) _animal.Register();
    }

    public override void Exit()
    {
        base.Exit();
        if (_animal != null) _animal.Remove();
    }

    internal Vector2 RandomPosition() => Construction.Transform.Position.XY() + Middle + RandomSource.InCircle() * Half;
}

/// <summary>The stove of a cook: cold, warm with the lid on, or boiling.</summary>
sealed class CanteenPosition : CraftPosition
{
    /// <summary>The ground that it takes, once the canteen stands in its place.</summary>
    internal LineModify _stove = null!;

    public override void Set(BaseConstruction construction, int id)
    {
        base.Set(construction, id);
        Rig.SetAnimation("Idle_NoCook", false);
        _stove.Enabled = true;
    }

    public override void Pause()
    {
        base.Pause();
        Rig.SetAnimation("Idle_NoFire", false);
    }

    public override void Exit()
    {
        base.Exit();
        Rig.SetAnimation("Idle_NoCook", false);
    }

    protected override void OnCompleted(Playing ended) { }
}
