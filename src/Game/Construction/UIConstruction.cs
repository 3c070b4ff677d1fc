/*
 * Runs the sign above a building, which shows either the name and tier or a countdown. Init hides
 * both and starts listening; ShowLevel and ShowProgress then choose one. ShowProgress registers
 * the tick that redraws the time, and OnDone ends it and goes back to the level. Exit has to undo
 * the tick and both listeners.
 */
namespace Brindlemoor.Game;

/// <summary>The sign above a building: its tier and name, or how long the work on it still takes.</summary>
public sealed partial class UIConstruction : MonoEntity, IEntity<BaseConstruction>
{
    Event<int> evtBuildDoneConstruction = null!, evtUpgradeDoneConstruction = null!;
    internal SceneObject posLevel = null!, posProgress = null!, _sign = null!;
    internal Label txtLevel = null!, txtName = null!, txtTime = null!;
    internal ProgressBar _bar = null!;
    readonly TickData _tick = new(Segment.Update, 0.2f);
    BaseConstruction _construction = null!;
    double _sum;

    public void Init(BaseConstruction data)
    {
        _construction = data;
        _tick.Action = ShowTime;
        posLevel.Active = posProgress.Active = false;
        evtBuildDoneConstruction.AddListener(OnDone);
        evtUpgradeDoneConstruction.AddListener(OnDone);
    }

    public void Enter() { }

    public void Exit()
    {
        _tick.UnRegister();
        evtBuildDoneConstruction.RemoveListener(OnDone);
        evtUpgradeDoneConstruction.RemoveListener(OnDone);
    }

    /// <summary>Puts the sign where the roof ends now.</summary>
    public void Place(Vector2 top) => _sign.Transform.LocalPosition = top.At(0);

    public void ShowLevel()
    {
        var save = _construction.Save;
        txtName.Text = Localisation.Get($"Name_Construction/{_construction.Entity.Type}");
        // Tiers count from 0, so tier 0 reads as 1.
        txtLevel.Text = $"{save.Tier + 1}";
        // Work that is going on keeps the level hidden, even if ShowLevel is called in the middle
        // of it.
        posLevel.Active = !save.Lock && !posProgress.Active;
    }

    /// <param name="sum">Seconds that the whole work takes.</param>
    public void ShowProgress(double sum)
    {
        _sum = sum;
        (posProgress.Active, posLevel.Active) = (true, false);
        _tick.Register();
    }

    void OnDone(int id)
    {
        if (id != _construction.Save.Id) return;
        _tick.UnRegister();
        // Must come before ShowLevel, which keeps the level hidden while the progress is active.
        posProgress.Active = false;
        ShowLevel();
    }

    void ShowTime()
    {
        var left = Math.Max((_construction.Save.Time - DateTimeManager.NowUtc).TotalSeconds, 0);
        // With 60 seconds in all and 15 left the bar stands at 0.75. A sum of 0 gives a full bar
        // instead of a division by zero.
        _bar.Value = _sum > 0 ? (float)(1 - left / _sum) : 1;
        // Rounds up, so 0.4 seconds left reads as 1s and 0s appears only at the end.
        txtTime.Text = Short(TimeSpan.FromSeconds(Math.Ceiling(left)));
    }

    /// <summary>
    /// The first unit above zero picks the form, and only the next smaller one goes with it: 90
    /// seconds read as 1m 30s, and 25 hours as 1d 1h.
    /// </summary>
    static string Short(TimeSpan time) => time switch
    {
        { Days: > 0 } => $"{time.Days}d {time.Hours}h",
        { Hours: > 0 } => $"{time.Hours}h {time.Minutes}m",
        { Minutes: > 0 } => $"{time.Minutes}m {time.Seconds}s",
        _ => $"{time.Seconds}s",
    };
}
