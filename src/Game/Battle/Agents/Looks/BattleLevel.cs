namespace Brindlemoor.Game.Battle;

/// <summary>
/// Base of what stands above a leader before the fight begins. It shows itself when he has come onto the field, the right way
/// round, and goes when the fight begins.
/// </summary>
public abstract class LineupSign : MonoEntity
{
    /// <summary>From his head to what tells of him.</summary>
    protected const float Above = 0.3f;

    internal Agent _agent = null!;

    Event<AgentSpawnArgs> _evtAgentSpawn = null!;
    Event _evtBattleStart = null!;

    /// <summary>Hangs a sign above him, from the ground up.</summary>
    public static SceneObject Build(LineupSign sign, float height, SceneObject content) => new SceneObject(sign.GetType().Name)
    {
        Transform = { LocalPosition = new(0, height, 0), LocalScale = Vector3.Zero },
        Components = { sign },
    }.With(new SceneObject("Canvas") { Rect = { Size = new Vector2(160, 60) } }.With(new Canvas { InWorld = true }).With(content));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtAgentSpawn, OnAgentSpawn);
        Hear(_evtBattleStart, () => Object.Active = false);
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

/// <summary>His level.</summary>
public sealed class BattleLevel : LineupSign
{
    internal Label _level = null!;

    Event<int> _evtLevelUpHero = null!;

    public static SceneObject Build(Agent agent)
    {
        var sign = new BattleLevel { _agent = agent };
        return Build(sign, agent.Height + Above, Ui.Text("", 28).Keep(out sign._level).At(Align.MiddleCenter).Size(160, 50));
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
        if (who.Id == hero && who.TeamId == 0 && _agent.HasTag(Tagger.Hero)) Write(DataManager.Save.HeroNormal.Dictionary[hero].Level);
    }

    /// <summary>Levels are counted from 0 and read from 1.</summary>
    void Write(int level) => _level.Text = $"Lv.{level + 1}";
}

/// <summary>A button that leads to his page, so that one can raise him before the fight.</summary>
public sealed class BattleUpgrade : LineupSign
{
    SOHero _soHero = null!;
    Hero? _hero;

    public static SceneObject Build(Agent agent)
    {
        var sign = new BattleUpgrade { _agent = agent };
        return Build(sign, agent.Height + Above, Ui.IconButton("Kit/Badge_Green", sign.OnClick).At(Align.MiddleCenter, 70).Size(52, 52).With(Ui.Picture("Sign/Up").Set<Image>(static up => up.TakesTaps = false).Fill(10, 11, 10, 11)));
    }

    /// <summary>Only who can be raised now has one.</summary>
    protected override void Show(AgentSpawnArgs args)
    {
        _hero = _soHero.Get(_agent.Identifier.Id);
        if (_hero is null || !HeroQuestions.Any(_hero)) Transform.LocalScale = Vector3.Zero;
    }

    void OnClick()
    {
        if (_hero is not null) GameScene.Instance?.Show<UIHeroDetailNormal>(_hero);
    }
}
