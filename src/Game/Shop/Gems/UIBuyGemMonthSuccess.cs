/*
 * Fills a popup that sums up the gem card from the live config: the gems paid at once, those paid
 * by daily visits, and the number of days. Build creates the labels empty and hands them to the
 * view's fields through Keep, and Init writes the figures into them, so a new label needs a change
 * in both.
 */
using Brindlemoor.Game;

/// <summary>Says what the gem card will bring.</summary>
public sealed class UIBuyGemMonthSuccess : UIView
{
    internal Label _txtOnce = null!, _txtDaily = null!, _txtDuration = null!;

    protected override void Init()
    {
        base.Init();
        var config = DataManager.Live.Config;
        _txtOnce.Text = config.MonthGem_OneTime.ToString("n0");
        // The daily share only, as the sum paid at once has its own label: 20 gems on each of 30
        // days are shown as 600.
        _txtDaily.Text = string.Format(Localisation.Get("Login daily to claim up to"), (config.MonthGem_EveryTime * config.MonthGem_DurationDay).ToString("n0"));
        _txtDuration.Text = string.Format(Localisation.Get("Duration"), config.MonthGem_DurationDay);
    }

    [Template("Views/UIBuyGemMonthSuccess")]
    static SceneObject Build()
    {
        var view = new UIBuyGemMonthSuccess();
        return Kit.Popup(view, "Shop/Month", 800, 880,
            Kit.Shining("Shop/MonthGem", 230).At(Align.UpperCenter, 0, -70),
            Kit.Amount("Material/Gem", "", 54, ink: true).Keep(out view._txtOnce).At(Align.UpperCenter, 0, -330),
            Ui.Text("", 34, ink: true).Keep(out view._txtDaily).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 22)).At(Align.UpperCenter, 0, -420).Size(680, 90),
            Ui.Text("", 34, ink: true).Keep(out view._txtDuration).At(Align.UpperCenter, 0, -510).Size(680, 46),
            Ui.Button("Green", "Continue", view.HideAnimated).At(Align.LowerCenter, 0, 10));
    }
}
