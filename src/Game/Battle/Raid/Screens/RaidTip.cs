using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>The same after a raid, which has a line-up and a clock of its own.</summary>
public sealed class RaidTip : DefeatTip
{
    /// <summary>Who has so many of them is safe, and slow.</summary>
    const int ManyGuards = 2;

    protected override List<int> Team => [.. DataManager.Save.BossRaid.HeroSelecting.Keys];

    protected override (string Why, object[] Words) Why(List<int> team)
    {
        var best = _soBattleQuickDeploy.GetFiveForRaid();
        if (best.Count > team.Count) return ("Free", []);
        if (WorthOf(best) > WorthOf(team) * Better) return ("Best", []);
        if (Undressed(team) is { } undressed) return undressed;
        if (_ready is { } ready) return ("Raise", [NameOf(ready.HeroEntity!.Id)]);
        return (BaseGameScene.Instance is BossRaidGameScene { WasSlow: true } && team.Count(IsGuard) >= ManyGuards ? "Slow" : "ByHand", []);
    }

    double WorthOf(List<int> team) => team.Sum(hero => (double)_soBattleQuickDeploy.WorthInRaid(hero));

    static bool IsGuard(int hero) => DataManager.Base.HeroBattle.Dictionary[hero].Role == HeroBattleRole.Tank;
}
