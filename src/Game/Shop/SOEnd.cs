namespace Brindlemoor.Game;

/// <summary>Tells once more of something that lasts some days when these are over, however far away that is.</summary>
public abstract class SOEnd(EventID change) : SOEntity
{
    static readonly TimeSpan Margin = TimeSpan.FromSeconds(2);

    Calendar.Appointment? _end;

    protected abstract DateTime Last { get; }

    public override void Init()
    {
        base.Init();
        Hear(change, Watch);
    }

    public override void Enter()
    {
        base.Enter();
        Watch();
    }

    public override void Exit()
    {
        _end?.Cancel();
        base.Exit();
    }

    void Watch()
    {
        _end?.Cancel();
        if (Last > DateTimeManager.NowUtc) _end = Calendar.AtMoment(Last + Margin, () => this.PostEvent(change));
    }
}
