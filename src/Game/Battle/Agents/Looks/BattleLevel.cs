namespace Brindlemoor.Game.Battle;

/// <summary>
/// Base of what stands above a hero while the player chooses. It shows itself when he has come onto the field, the right way
/// round, and goes when the fight begins.
/// </summary>
public abstract class LineupSign : MonoEntity
{
    /// <summary>From his head to what tells of him.</summary>
    const float Above = 0.28f;
    /// <summary>Before all who fight, behind every window.</summary>
    const int Order = 1;

    internal Agent _agent = null!;
    internal Figure _figure = null!;

    Event<AgentSpawnArgs> _evtAgentSpawn = null!;
    Event _evtBattleStart = null!;

    protected static SceneObject Build(LineupSign sign, SceneObject content) => new SceneObject(sign.GetType().Name)
    {
        Transform = { LocalScale = Vector3.Zero }, Components = { sign },
    }.With(new SceneObject("Canvas") { Rect = { Size = new Vector2(176, 60) } }.With(new Canvas { InWorld = true, Order = Order }).With(content));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtAgentSpawn, OnAgentSpawn);
        Hear(_evtBattleStart, () => Object.Active = false);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // He stands larger where there is room.
        Transform.LocalPosition = new(0, _figure.Skeleton.Height * _figure.Transform.LocalScale.Y / Sprite.PixelsPerUnit + Above, 0);
    }

    protected abstract void Show(AgentSpawnArgs args);

    void OnAgentSpawn(AgentSpawnArgs? args)
    {
        // A line-up that changed tells it without saying who came.
        if (args?.Agent is not { } agent || agent != _agent) return;
        Transform.LocalScale = new Vector3(agent.MovementEngine.Direction < 0 ? -1 : 1, 1, 1);
        Show(args);
    }
}

/// <summary>His level, seen for a moment when he has risen: his card tells it all the time.</summary>
public sealed class BattleLevel : LineupSign
{
    /// <summary>It goes quickly: half faded, nobody could read it.</summary>
    const float Seconds = 2.5f, Fading = 0.2f;

    internal Label _level = null!;
    Tween? _fading;

    Event<int> _evtLevelUpHero = null!;

    public static SceneObject Build(Agent agent, Figure figure)
    {
        var sign = new BattleLevel { _agent = agent, _figure = figure };
        return Build(sign, Ui.Text("", 34).Set<Label>(static text => text.Color = Color.Clear).Keep(out sign._level).At(Align.MiddleLeft).Size(112, 50));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtLevelUpHero, OnLevelUpHero);
    }

    protected override void Show(AgentSpawnArgs args) => Write(args.Level);

    void OnLevelUpHero(int hero)
    {
        var who = _agent.Identifier;
        if (who.Id != hero || who.TeamId != 0 || !_agent.HasTag(Tagger.Hero)) return;
        Write(DataManager.Save.HeroNormal.Dictionary[hero].Level);
        _fading?.Kill();
        _fading = Tweens.Value(Seconds, 0f, Seconds, left => _level.Color = Color.White.WithAlpha(Math.Min(1, left / Fading))).SetOwner(this);
    }

    /// <summary>Levels are counted from 0 and read from 1.</summary>
    void Write(int level) => _level.Text = $"Lv.{level + 1}";
}

/// <summary>
/// A button that leads to his page, so that one can raise him before the fight. It is green while that can be done at once.
/// Only one has it: who was touched or has come last, unless another can be raised.
/// </summary>
public sealed class BattleUpgrade : LineupSign
{
    SOHero _soHero = null!;
    Event<int> _evtLevelUpHero = null!, _evtStarUpHero = null!;
    static readonly RunStatic<BattleUpgrade?> Chosen = new();
    Hero? _hero;
    bool _canRise;
    Image _ground = null!, _sign = null!;

    public static SceneObject Build(Agent agent, Figure figure)
    {
        var sign = new BattleUpgrade { _agent = agent, _figure = figure };
        return Build(sign, Ui.IconButton("Kit/Badge_Blue", sign.OnClick).Keep(out sign._ground).Named("Upgrade").At(Align.MiddleRight).Size(60, 60)
            .With(Ui.Still("Sign/Info").Keep(out sign._sign).Fill(12, 13, 12, 13)));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtLevelUpHero, _ => Refresh());
        Hear(_evtStarUpHero, _ => Refresh());
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
    }

    protected override void Show(AgentSpawnArgs args)
    {
        _hero = _soHero.Get(_agent.Identifier.Id);
        Refresh();
        if (_canRise || Chosen.Value == null || !Chosen.Value._canRise) Choose();
    }

    public void Choose() => Chosen.Value = this;

    protected override void OnDisabled()
    {
        if (Chosen.Value == this) Chosen.Value = null;
        base.OnDisabled();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Chosen.Value == null) Choose();
        _ground.Object.Active = Chosen.Value == this;
    }

    void OnMaterialChange(MaterialType type)
    {
        if (type is MaterialType.YellowStar or MaterialType.RedStar) Refresh();
    }

    void Refresh()
    {
        if (_hero is null) return;
        _canRise = HeroQuestions.Any(_hero);
        (_ground.Sprite, _sign.Sprite) = _canRise
                ? (Sprites.Find("Kit/Badge_Green"), Sprites.Find("Sign/Up")) : (Sprites.Find("Kit/Badge_Blue"), Sprites.Find("Sign/Info"));
    }

    void OnClick()
    {
        if (_hero is not null) GameScene.Instance?.Show<UIHeroDetailNormal>(_hero);
    }
}
