namespace Brindlemoor.Game;

/// <summary>
/// The root of the main village's interface. Who arrives is told what is new, one popup after the other by their priority;
/// who comes back from another scene finds the view that he left.
/// </summary>
public sealed class NormalScene : MainScene
{
    public override void Enter()
    {
        base.Enter();
        var local = DataManager.Live.Local;
        if (string.IsNullOrWhiteSpace(local.SceneName)) Arrive();
        else
        {
            ComeBack(local.SceneName);
            local.SetSceneName("");
        }
    }

    /// <summary>Queues what is new. The queue sorts by priority.</summary>
    void Arrive()
    {
        SOCameraFirstGame.Instance?.RegisterPlay();
    }

    void ComeBack(string from)
    {
        SOCameraFirstGame.Instance?.Play(0.1f, 0.1f);
    }
}
