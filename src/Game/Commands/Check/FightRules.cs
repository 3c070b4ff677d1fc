/*
 * Examines the templates of the heroes and enemies in the battle tables, without playing a fight.
 * The first FindFaults turns ids into template paths and hands each template's sample to the
 * second, which joins what Brain, Tree and Movements find and adds skills without effect. Faults
 * come lazily as texts, and the tables must be loaded beforehand.
 */
using Brindlemoor.Game.Battle;
using Task = Brindlemoor.Game.Battle.Task;

namespace Brindlemoor.Game;

/// <summary>
/// Builds every fighter once and looks for what would spoil a fight without an error: trees and brains that never come to an end,
/// skills that do nothing, and movements that a figure doesn't have.
/// </summary>
static class FightRules
{
    public static IEnumerable<string> FindFaults()
    {
        var (heroes, enemies) = (DataManager.Base.HeroBattle.Dictionary.Keys, DataManager.Base.EnemyBattle.Enemy.Keys);
        // A hero needs three templates and an enemy two: hero 7 asks for Battle/Hero/Hero_7,
        // Adventure/Hero/Hero_7 and Battle/Troop/TroopHero/Troop_Hero_7.
        string[] fighters =
        [
            .. heroes.Select(id => $"Battle/Hero/Hero_{id}"), .. heroes.Select(id => $"Adventure/Hero/Hero_{id}"), .. heroes.Select(id => $"Battle/Troop/TroopHero/Troop_Hero_{id}"),
            .. enemies.Select(id => $"Battle/Enemy/Enemy_{id}"), .. enemies.Select(id => $"Battle/Troop/TroopEnemy/Troop_Enemy_{id}"),
        ];
        return fighters.SelectMany(path => Templates.Find(path) is { } template
            ? FindFaults(template.Sample).Distinct().Select(fault => $"Template {path}: {fault}") : [$"There is no fighter {path}"]);
    }

    /// <summary>What is wrong with one fighter.</summary>
    public static IEnumerable<string> FindFaults(SceneObject fighter)
    {
        var rig = fighter.GetInChildren<Figure>(true)!.Skeleton.Rig;
        return Brain(fighter.GetInChildren<Brain>(true)!, fighter.GetAllInChildren<State>(true))
            .Concat(fighter.GetAllInChildren<TaskExecutor>(true).SelectMany(tree => Tree(tree.Object)))
            .Concat(fighter.GetAllInChildren<TreeSkill>(true).Where(skill => !skill.GetAllInChildren<Task>(true).Exists(DoesSomething)).Select(skill => $"{skill.Name} does nothing"))
            .Concat(fighter.GetAllInChildren<Task>(true).SelectMany(task => Movements(task, rig)));
    }

    static IEnumerable<string> Brain(Brain brain, List<State> states)
    {
        // The place counts, not only the presence: AI_IsDead must be the very first global
        // transition and lead to exactly AgentDieState.
        if (brain.GlobalTransitions is not [{ Decision: AI_IsDead, TrueState: { } death }, ..] || death != typeof(AgentDieState))
            yield return "who is dead must fall before all else, or no fight ends";
        var named = brain.GlobalTransitions.Concat(brain.LocalTransitions.SelectMany(local => local.Transitions)).SelectMany(change => new[] { change.TrueState, change.FalseState });
        // OfType drops outcomes that are null. Types must be equal, so a state derived from the
        // wanted one doesn't count.
        foreach (var state in named.Concat(brain.LocalTransitions.Select(local => local.StateType)).OfType<Type>().Distinct())
            if (!states.Exists(known => known.GetType() == state)) yield return $"the brain wants {state.Name}, which he doesn't have";
        foreach (var group in brain.GlobalTransitions.Select(change => change.Decision).OfType<BrainDecisionGroup>())
            if (group.Operators.Any(part => part.Decision is AI_CastNormalAttack or AI_CastRandomSkill)) yield return "a group of decisions asks all of them, so none may cast";
    }

    static IEnumerable<string> Tree(SceneObject tree)
    {
        // Children without a task are left out, so two ignored steps with only such a child
        // between them count as neighbours below.
        Task[] steps = [.. tree.Children.Select(step => step.Get<Task>()).OfType<Task>()];
        foreach (var step in steps)
            if (step is { Ignore: false, CanEnd: false }) yield return $"{tree.Name} never ends its step {step.GetType().Name}";
        // Zip pairs each step with its follower: A, B, C gives A with B and B with C, and a single
        // step gives no pair.
        if (steps.Zip(steps.Skip(1)).Any(pair => pair.First.Ignore && pair.Second.Ignore)) yield return $"{tree.Name} has two ignored steps in a row";
    }

    /// <summary>
    /// A task of a type not listed counts as doing nothing, so a new kind with an effect must be
    /// added here, or skills built on it alone are reported.
    /// </summary>
    static bool DoesSomething(Task task) => task switch
    {
        RangedTask shot => shot._damageDealer != null,
        StrikeTask or AreaDamageTask => true,
        BuffTask buff => buff._statuses.Length > 0,
        BuffLowerHealthTask buff => buff._statuses.Length > 0,
        _ => false,
    };

    static IEnumerable<string> Movements(Task task, Rig rig)
    {
        // A walk has a movement but no moment to test; tasks of other kinds give two empty texts,
        // which end the method below.
        var (movement, moment) = task switch
        {
            AnimationTask strike => (strike._animationName, strike.EventName),
            FigureTask figure => (figure._animationName, figure._animationEventName),
            MoveToTargetTask walk => (walk._movingAnimation, ""),
            _ => ("", ""),
        };
        if (movement.Length == 0) yield break;
        // The moment is looked up only when the movement exists, so a wrong movement gives one
        // fault, not two.
        if (!rig.HasAnimation(movement)) yield return $"{task.GetType().Name} wants the movement {movement}, which figure {rig.Name} doesn't have";
        else if (moment.Length > 0 && !rig.HasMoment(movement, moment)) yield return $"{movement} of figure {rig.Name} has no moment \"{moment}\"";
    }
}
