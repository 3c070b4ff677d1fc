namespace Brindlemoor.Game;

/// <summary>Walks somewhere, round what stands in the way.</summary>
public class MoveToPositionTask(Func<Actor, Vector2> position) : BaseTask
{
    /// <summary>How near is near enough.</summary>
    protected const float Distance = 0.3f;
    /// <summary>How near he comes to a corner before he turns: who cut it would walk through the wall.</summary>
    internal const float Corner = 0.1f;

    Vector2 _target;
    int _next;
    double _hurry;

    public string AnimMove { get; init; } = "Walk";
    public string AnimRun { get; init; } = "Run";
    public string AnimIdle { get; init; } = "Idle";
    /// <summary>Faster than usual, by so many units a second.</summary>
    public Func<Actor, double>? Hurry { get; init; }
    /// <summary>Ends the walk before its end.</summary>
    public Func<Actor, bool>? IsThere { get; init; }

    protected override void OnInit()
    {
        _target = position(Actor);
        _next = 0;
        if (Vector2.Distance(Actor.Position, _target) <= Distance)
        {
            Done();
            return;
        }
        _hurry = HurryOfLessons() + (Hurry?.Invoke(Actor) ?? 0);
        Actor.Movement.IncreaseSpeed(_hurry);
        Actor.Pathfinding.RequestPath(_target);
    }

    protected override void OnExecute()
    {
        if (!Actor.Pathfinding.Search()) return;
        var path = Actor.Pathfinding.Path;
        if (_next < path.Count && Vector2.Distance(Actor.Position, path[_next]) <= (_next + 1 < path.Count ? Corner : 0.02f)) _next++;
        if (_next >= path.Count || IsThere?.Invoke(Actor) == true)
        {
            Done();
            return;
        }
        Actor.Rig.SetAnimation(_hurry > 0 ? AnimRun : AnimMove, true);
        Actor.Movement.Move(path[_next]);
    }

    protected override void OnExit()
    {
        Actor.Movement.IncreaseSpeed(-_hurry);
        _hurry = 0;
        Actor.Pathfinding.Cancel();
    }

    protected virtual void Done()
    {
        IsDone = true;
        Actor.Rig.SetAnimation(AnimIdle, true);
    }

    /// <summary>While the village learns, nobody lets the player wait.</summary>
    static double HurryOfLessons()
    {
        var (config, had) = (DataManager.Live.Config, DataManager.Save.Tutorial);
        var wood = had.Has(Lesson.WatchSawyer) ? 0 : config.Tutorial_WoodMulSpeedUp;
        var meals = had.Has(Lesson.FirstCook) && !had.Has(Lesson.FirstMeal) ? config.Activity_Eat_MulSpeedUpWhenHungry + config.Tutorial_EatMulSpeedUp : 0;
        return wood + meals;
    }
}
