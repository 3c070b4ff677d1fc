/*
 * Shows a stretch of time against its limit, as a bar with a text at either end. Build makes the
 * labels and the bar, which Set needs before it can fill in the numbers. Icon and colour follow
 * VIP apart from that, on Enter and at each change.
 */
namespace Brindlemoor.Game;

/// <summary>How much of the time that counts has passed. For players with VIP more of it does.</summary>
public sealed class UIProgressOffline : MonoEngine
{
    internal Label txtProcess = null!, txtMax = null!;
    internal ProgressBar _bar = null!;
    internal Image imgProcess = null!;
    internal SceneObject? iconNormal, iconVip;
    internal bool isIgnoreVipDisplay;
    internal Color colorProcessNormal = Color.White, colorProcessVip = Color.Hex("#F6FFC8");

    /// <summary>Of less than that only the rim of the fill is seen, as a line beside the bar.</summary>
    const float Least = 0.015f;

    public override void Enter()
    {
        Hear(EventID.GameChangeVip, OnChangeVip);
        ShowVip();
    }

    public void Set(TimeSpan timeMax, TimeSpan time)
    {
        (txtProcess.Text, txtMax.Text) = (time.Show(), Localisation.Get(time < timeMax ? "Offline/Most" : "Offline/Full", timeMax.Show()));
        // A limit of zero would make the division infinite or NaN, so it counts as an empty bar. 3
        // of 12 hours give 0.25.
        var share = timeMax <= TimeSpan.Zero ? 0 : (float)(time / timeMax);
        // 6 minutes of 12 hours are about 0.008, so the bar stays empty while the text still tells
        // the time.
        _bar.Value = share < Least ? 0 : share;
    }

    public static SceneObject Build(out UIProgressOffline progress)
    {
        progress = new UIProgressOffline();
        var bar = Ui.Bar("Green", 780).Keep(out progress._bar).With(progress);
        progress.imgProcess = progress._bar.Fill!;
        return bar.With(Ui.Text("", 34).Set<Label>(static time => time.Align = TextAlign.Start).Keep(out progress.txtProcess).At(Align.MiddleLeft, 24).Size(360, 44),
            Ui.Text("", 34).Set<Label>(static most => most.Align = TextAlign.Right).Keep(out progress.txtMax).At(Align.MiddleRight, -24).Size(360, 44));
    }

    void OnChangeVip() => ShowVip();

    void ShowVip()
    {
        // Icons and fill then keep what they were given, whatever the save says.
        if (isIgnoreVipDisplay) return;
        var isVip = DataManager.Save.Vip.IsVip;
        if (iconVip is { } vip) vip.Active = isVip;
        if (iconNormal is { } normal) normal.Active = !isVip;
        imgProcess.Color = isVip ? colorProcessVip : colorProcessNormal;
    }
}
