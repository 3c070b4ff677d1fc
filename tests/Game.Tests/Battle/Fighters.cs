/*
 * Builds an agent in the active scene with only the given stats, for tests that need somebody
 * without a brain or a fight.
 */
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game.Tests;

/// <summary>Somebody who stands there, can be struck, and has just these stats.</summary>
static class Fighters
{
    public static Agent Stand(params (string Stat, float Value)[] stats)
    {
        var agent = new Agent();
        Scenes.Active.Add(new SceneObject("Fighter") { Components = { agent, new Identifier(), new Stats(), new Health(), new DamageCalculator(), new Status() } });
        foreach (var (stat, value) in stats) agent.StatEngine.AddStat(stat, value);
        // Given MaxHp he starts with full health; this has to precede Initialize.
        if (agent.StatEngine.HasStat(Stat.MaxHp)) agent.StatEngine.AddStat(Stat.Hp, agent.StatEngine.GetValue(Stat.MaxHp));
        agent.Initialize();
        return agent;
    }
}
