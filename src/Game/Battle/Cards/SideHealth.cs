using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>What a side has left of the health with which it began: who is winning is seen at a glance.</summary>
public sealed class SideHealth : MonoEntity
{
    /// <summary>It is better read when it glides.</summary>
    const float Quick = 6;
    /// <summary>Whoever still stands has something left that one can see.</summary>
    const float Sliver = 0.04f;

    internal int _team;
    internal Image _fill = null!;
    /// <summary>Shown in its place until they fight, where there is such a thing.</summary>
    internal SceneObject? _before;
    /// <summary>Tells how many still fight. Followers can win when their leaders have fallen, and are told of only then.</summary>
    internal Label? _standing;
    (int Leaders, int Followers) _told;
    Event _evtBattleStart = null!, _evtBattleRetry = null!, _evtBattleNextSuccess = null!;
    readonly List<Agent> _fighters = [];
    float _most;

    /// <summary>Each side's bar shrinks towards its own edge of the screen.</summary>
    public static SceneObject Build(int team, float width, bool isSmall = false, SceneObject? before = null, Label? standing = null)
    {
        var side = new SideHealth { _team = team, _before = before, _standing = standing };
        var bar = Ui.Bar(team == 0 ? "Green" : "Red", width, isSmall).Keep(out ProgressBar track).With(side).Named(team == 0 ? "OurHealth" : "TheirHealth");
        (side._fill = track.Fill!).FillFrom = team == 0 ? Edge.Left : Edge.Right;
        return bar;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear(_evtBattleStart, Begin);
        Hear(_evtBattleRetry, () => Show(false));
        Hear(_evtBattleNextSuccess, () => Show(false));
        Show(false);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        _fill.FillAmount = 1;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_most <= 0) return;
        // Whoever is given more health on the way has a longer bar, too.
        var (left, most, leaders) = (0f, 0f, 0);
        foreach (var fighter in _fighters)
        {
            if (fighter == null) continue;
            left += fighter.HealthEngine.CurrentHealth;
            most += fighter.HealthEngine.MaxHealth;
            if (!fighter.IsDead) leaders++;
        }
        var followers = _standing is null || leaders > 0 ? 0 : BaseGameScene.Instance?.TeamManager.GetTeam(_team).Allies.Count(static one => !one.IsDead) ?? 0;
        if (_standing is { } count && _told != (leaders, followers))
        {
            _told = (leaders, followers);
            count.Text = followers == 0 ? $"{leaders}" : Localisation.Get("Battle/Standing", leaders, followers);
        }
        _fill.FillAmount += ((left > 0 || followers > 0 ? Math.Max(Sliver, left / Math.Max(most, _most)) : 0) - _fill.FillAmount) * Math.Min(1, Quick * Time.Delta);
    }

    void Begin()
    {
        Show(true);
        if (BaseGameScene.Instance is not { } scene) return;
        var now = scene.TeamManager.GetTeam(_team).Allies.FindAll(static fighter => !fighter.HasTag(Tagger.Troop));
        _fighters.Clear();
        _fighters.AddRange(now);
        _most = _fighters.Sum(static fighter => fighter.HealthEngine.MaxHealth);
        _fill.FillAmount = 1;
    }

    void Show(bool isFight)
    {
        if (_standing is { } count) count.Object.Parent!.Transform.LocalScale = isFight ? Vector3.One : Vector3.Zero;
        if (_before is not { } before) return;
        (Transform.LocalScale, before.Transform.LocalScale) = isFight ? (Vector3.One, Vector3.Zero) : (Vector3.Zero, Vector3.One);
    }
}
