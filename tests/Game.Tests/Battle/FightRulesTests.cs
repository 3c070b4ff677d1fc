/*
 * Checks that FightRules.FindFaults names what is wrong with a fighter. Each case builds Hero_4,
 * which must be faultless at first, spoils it with one action from Spoilt and looks for the text
 * that goes with that action.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class FightRulesTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new object for each case, so each has its own game. The field is set before
    /// the constructor's body runs, so the game is open when the data is loaded.
    /// </summary>
    readonly GameRun _game = GameRun.Bare();

    public FightRulesTests() => DataManager.Init();
    public void Dispose() => _game.Dispose();

    /// <summary>What a careless hand could do to a good fighter.</summary>
    public static TheoryData<string, Action<SceneObject>> Spoilt => new()
    {
        { "never ends its step MoveToTargetTask", fighter => fighter.GetInChildren<MoveToTargetTask>()!._follow = true },
        { "which figure Hero/4 doesn't have", fighter => fighter.GetInChildren<AnimationTask>()!._animationName = "Somersault" },
        { "has no moment \"attack\"", fighter => fighter.GetInChildren<AnimationTask>()!._animationName = "Idle" },
        { "who is dead must fall", fighter => fighter.GetInChildren<Brain>()!._globalTransitions = [.. BrainTables.OneBattle.Skip(1)] },
        { "which he doesn't have", fighter => fighter.GetInChildren<Brain>()!._globalTransitions = [.. BrainTables.OneBattle, new(new AI_BoundReached(), typeof(AgentMoveState))] },
        { "does nothing", fighter => fighter.Find("Skills/Skill")!.Children.ToList().ForEach(step => step.Destroy()) },
    };

    [Theory]
    [MemberData(nameof(Spoilt))]
    public void A_spoilt_fighter_is_found(string fault, Action<SceneObject> spoil)
    {
        var fighter = Templates.Find("Battle/Hero/Hero_4")!.Build();
        Assert.Empty(FightRules.FindFaults(fighter));
        spoil(fighter);
        // A part of the text is enough, and further faults may be found beside it, since one
        // change can break several rules.
        Assert.Contains(FightRules.FindFaults(fighter), found => found.Contains(fault));
    }
}
