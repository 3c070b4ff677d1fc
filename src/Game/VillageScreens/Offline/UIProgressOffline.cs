namespace Brindlemoor.Game;

/// <summary>How much of the time that counts has passed. For players with VIP more of it does.</summary>
public sealed class UIProgressOffline : MonoEngine
{
    internal Label txtProcess = null!;
    internal ProgressBar _bar = null!;
    internal Image imgProcess = null!;
    internal SceneObject? iconNormal, iconVip;
    internal bool isIgnoreVipDisplay;
    string _about = "";
    internal Color colorProcessNormal = Color.White, colorProcessVip = Color.Hex("#FFC93C");

    /// <summary>Of less than that only the rim of the fill is seen, as a line beside the bar.</summary>
    const float Least = 0.015f;

    /// <summary>From that hour on the village's day is called an evening.</summary>
    const int Evening = 18;

    public override void Enter()
    {
        Hear(EventID.GameChangeVip, OnChangeVip);
        ShowVip();
    }

    public void Set(TimeSpan timeMax, TimeSpan time)
    {
        // The village's clock has waited: whoever left in the evening or by night comes back to the same one.
        txtProcess.Text = Localisation.Get(DataManager.Save.TimeModel.Model switch
        {
            { State: StateType.Sleep } => "Offline/SameNight",
            { Hour: >= Evening } => "Offline/SameEvening",
            _ => _about,
        }, time.Show());
        var share = timeMax <= TimeSpan.Zero ? 0 : (float)(time / timeMax);
        _bar.Value = share < Least ? 0 : share;
    }

    /// <param name="about">What was done in that time.</param>
    public static SceneObject Build(out UIProgressOffline progress, string about)
    {
        progress = new UIProgressOffline { _about = about };
        var bar = Ui.Bar("Green", 780).Keep(out progress._bar).With(progress);
        progress.imgProcess = progress._bar.Fill!;
        return bar.With(Ui.Text("", 34).Keep(out progress.txtProcess).At(Align.MiddleCenter).Size(700, 44));
    }

    void OnChangeVip() => ShowVip();

    void ShowVip()
    {
        if (isIgnoreVipDisplay) return;
        var isVip = DataManager.Save.Vip.IsVip;
        if (iconVip is { } vip) vip.Active = isVip;
        if (iconNormal is { } normal) normal.Active = !isVip;
        imgProcess.Color = isVip ? colorProcessVip : colorProcessNormal;
    }
}
