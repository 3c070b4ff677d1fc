/*
 * Sells the end of advertisements that come by themselves and warns before the next one.
 * UIRemoveAdsInter is the popup with the bonus and the button to obtain it, and UIWarningAdsInter
 * is the banner that leads there by a click. SOAdInterAutoOcean shows and hides the banner and
 * keeps its seconds in Time; the banner reads them and decides nothing. Both views close on
 * RemoveAdInterstitial.
 */
using Brindlemoor.Game;

/// <summary>Offers to switch off what comes by itself, once and for good.</summary>
public sealed class UIRemoveAdsInter : UIView
{
    SOAdRemoveInterReward _bonus = null!;
    internal UIReward _reward = null!;
    internal UIButtonObtain _obtain = null!;

    [Template("Views/UIRemoveAdsInter")]
    static SceneObject Build()
    {
        var view = new UIRemoveAdsInter();
        return Kit.Popup(view, "AdsInter/Title", 860, 720,
            Ui.Picture("Shop/QuietWeek").Size(200, 200).At(Align.UpperLeft, 16),
            Ui.Term("AdsInter/Desc", 36, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align) = (true, 26, TextAlign.Start)).At(Align.UpperLeft, 244).Size(530, 200),
            Ui.Picture("Kit/Well", "Bonus").Size(788, 200).At(Align.UpperCenter, 0, -220).With(LootRow.Build(out view._reward, 1.1f).At(Align.MiddleCenter)),
            Kit.Obtain(out view._obtain, 360, "Green_Large").At(Align.LowerCenter, 0, 4));
    }

    public override void Show(object? data)
    {
        base.Show(data);
        Hear(EventID.RemoveAdInterstitial, HideAnimated);
        _reward.Set(_bonus.LootRewards.Clone());
        // The saved flag picks between the two products. SOAdRemoveInterReward pays the bonus for
        // either id, so a further product would have to be added there too.
        _obtain.Set(DataManager.Save.Ad.IsShowDiscountInter ? Products.RemoveAdInterDiscount : Products.RemoveAdInter);
    }
}

/// <summary>Says that a scene begins in a moment, and leads to the way out.</summary>
public sealed class UIWarningAdsInter : UIView
{
    const float Outside = 260, Seconds = 0.5f;

    SOAdInterAutoOcean _scheduler = null!;
    internal SceneObject _panel = null!;
    internal Label _txtTime = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 0.2f);

    [Template("Views/UIWarningAdsInter")]
    static SceneObject Build()
    {
        var view = new UIWarningAdsInter { IsPopup = false, IsBack = false, Mask = MaskType.None };
        return Kit.View(view, Ui.Picture("Kit/Panel_Dark", "Warning").Size(640, 110).Keep(out view._panel).At(Align.UpperCenter, 0, Outside).With(new Button { Clicked = view.Click }).With(
            Ui.Picture("Sign/Ad", "Icon").Size(64, 64).At(Align.MiddleLeft, 28), Ui.Text("", 34).Set<Label>(static text => text.MinSize = 22).Keep(out view._txtTime).Fill(110, 10, 28, 10)));
    }

    public void Click() => GameScene.Instance?.Show<UIRemoveAdsInter>();

    public override void Show(object? data)
    {
        base.Show(data);
        Hear(EventID.RemoveAdInterstitial, Hide);
        // Put back above the upper edge at each showing, so that the slide to -270 starts outside
        // again and not where the last one ended.
        _panel.Rect.AnchoredPosition = new(0, Outside);
        _panel.Rect.TweenAnchoredY(-270, Seconds).SetEase(Ease.OutBack);
        _tick.Action = Count;
        _tick.Register();
    }

    public override void Hide()
    {
        _tick.UnRegister();
        base.Hide();
    }

    void Count()
    {
        // Read five times a second, though Time moves once a second, so the number follows soon. A
        // timer of 5 with Time at 2 shows 3, and Max stops it at 0. Without rules the last text
        // stays.
        if (SOAdInterAutoOcean.Rules is { } rules) _txtTime.Text = Localisation.Get("AdsInter/Force ads show in: x", Math.Max(0, rules.interstitial_timer - _scheduler.Time));
    }
}
