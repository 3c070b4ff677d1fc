/*
 * Puts its sub-statuses on the agent one at a time: each step it looks whether the current one has
 * expired, then adds the next or stops itself.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>Several statuses one after another. The agent decides nothing until the last one is over.</summary>
public sealed class ParallelStatus : StatusBase
{
    internal Template[] _subStatuses = [];

    StatusBase? _currentStatus;
    int _currentIndex;

    public ParallelStatus() => Expirable = false;

    protected override void OnBegin()
    {
        _currentIndex = 0;
        Agent.BrainEngine.Hold(this);
        Next();
    }

    protected override void OnExecute()
    {
        if (_currentStatus != null && !_currentStatus.IsExpired && !Agent.IsDead) return;
        // The index already points past the current one: with two sub-statuses it is 2 while the
        // last runs. A refused sub-status leaves null and ends the chain.
        if (_currentStatus == null || Agent.IsDead || _currentIndex == _subStatuses.Length) Stop();
        else Next();
    }

    protected override void OnEnd()
    {
        _currentStatus = null;
        Agent.BrainEngine.Release(this);
    }

    void Next()
    {
        _currentStatus = _currentIndex < _subStatuses.Length ? Agent.StatusEngine.AddStatus(Source, _subStatuses[_currentIndex]) : null;
        _currentIndex++;
    }
}
