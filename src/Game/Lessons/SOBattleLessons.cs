using Brindlemoor.Game.Battle;
using game.tutorial;
using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>What a newcomer hears after his first victory, and how heroes change places before the next fight.</summary>
public sealed class SOBattleLessons : SOEntity
{
    const int From = 0, To = 2;
    const float Arriving = 1.5f;

    Event _evtBattleNextSuccess = null!;
    readonly InvokeKey _wait = new();

    static TutorialManager Lessons => TutorialManager.Instance;

    public override void Enter()
    {
        base.Enter();
        Lessons.RegisterInit(SwapHeroes, ShowSwap);
        Hear(_evtBattleNextSuccess, Begin);
        Begin();
    }

    public override void Exit()
    {
        base.Exit();
        _wait.UnRegister();
    }

    /// <summary>Somebody must stand there who can be carried.</summary>
    void Begin() => _wait.Register(static () =>
    {
        if (LocationManager.Instance is { } field && !field.Players[From].IsEmpty) Lessons.Init(SwapHeroes);
    }, Arriving);

    static void ShowSwap()
    {
        var places = LocationManager.Instance!.Players;
        var (from, to) = (places[From].Transform.Position, places[To].Transform.Position);
        Manager.UI?.ShowSuggest("1000009_0").ShowHand(places[From].Object, to, from);
    }
}
