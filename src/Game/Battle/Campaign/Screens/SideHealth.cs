using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>What a whole side has left of the strength with which it began: who is winning is seen at a glance.</summary>
public sealed class SideHealth : MonoEntity
{
    /// <summary>Nobody has to see that in the same moment; it is better read when it glides.</summary>
    const float Quick = 6;

    internal int _team;
    internal Image _fill = null!;
    Event _evtBattleStart = null!;
    readonly List<Agent> _fighters = [];
    float _most;

    /// <summary>Below both panels of a fight's upper edge, ours to the left. Each shrinks towards its own edge of the screen.</summary>
    public static SceneObject[] Both(float width, float down) => [Build(0, "Green", Edge.Left, width).At(Align.UpperLeft, 16, down), Build(1, "Red", Edge.Right, width).At(Align.UpperRight, -16, down)];

    static SceneObject Build(int team, string color, Edge edge, float width)
    {
        var side = new SideHealth { _team = team };
        return Ui.Bar(color, width, small: true).Keep(out ProgressBar bar).With(side).Set<SideHealth>(made => (made._fill = bar.Fill!).FillFrom = edge).Named(team == 0 ? "OurHealth" : "TheirHealth");
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBattleStart, Count);
        Count();
        _fill.FillAmount = 1;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_most <= 0) return;
        var left = 0f;
        foreach (var fighter in _fighters)
            if (fighter != null) left += fighter.HealthEngine.CurrentHealth;
        _fill.FillAmount += (left / _most - _fill.FillAmount) * Math.Min(1, Quick * Time.Delta);
    }

    void Count()
    {
        _fighters.Clear();
        if (BaseGameScene.Instance is { } scene) _fighters.AddRange(scene.TeamManager.GetTeam(_team).Allies);
        _most = _fighters.Sum(static fighter => fighter.HealthEngine.MaxHealth);
    }
}
