namespace Brindlemoor.Game;

/// <summary>Counts down to the end of the work on a building, also while the game stands still.</summary>
[CallbackBase]
public abstract class UIProgressTime : MonoEntity
{
    readonly TickData tick = new(Segment.RealtimeUpdate, 0.02f);
    internal ProgressBar imgValue = null!;
    internal Label txtValue = null!;
    protected ConstructionSave save = null!;
    double _sum;

    public TimeSpan Offset { get; private set; }

    /// <param name="sum">Seconds that the whole work takes.</param>
    public void Set(ConstructionSave save, double sum)
    {
        (this.save, _sum) = (save, sum);
        Prepare();
        tick.Action = Tick;
        tick.Register();
    }

    protected virtual void Prepare() { }
    protected virtual void Done() => tick.UnRegister();

    protected virtual void Tick()
    {
        Offset = save.Time - DateTimeManager.NowUtc;
        if (Offset < TimeSpan.Zero) Done();
        imgValue.SetValue(_sum > 0 ? (float)(1 - Offset.TotalSeconds / _sum) : 1, true);
        ShowTime();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        tick.UnRegister();
    }

    /// <summary>Only a text that changes costs anything.</summary>
    void ShowTime()
    {
        var text = TimeSpan.FromSeconds(Math.Ceiling(Offset.TotalSeconds)).Show();
        if (txtValue.Text != text) txtValue.Text = text;
    }
}
