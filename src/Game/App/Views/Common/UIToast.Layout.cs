partial class UIToast
{
    [Template("Views/UIToast")]
    internal static SceneObject Build()
    {
        var view = new UIToast { IsPopup = false, IsBack = false, Mask = MaskType.None, _itemPrb = Items };
        var toast = Kit.View(view);
        (view._canvas.OverridesOrder, view._canvas.Order, view._canvas.TakesTaps) = (true, 900, false);
        view._content.Active = true;
        return toast;
    }

    /// <summary>
    /// Each entry holds a function, so a toast's objects are made when it runs and no two toasts
    /// share them.
    /// </summary>
    static readonly Template<UIToastItem>[] Items =
    [
        new("UI/Toast/Normal", () => Item(new() { Type = ToastType.Normal }, "Kit/Panel_Dark")),
        new("UI/Toast/Icon", WithIcon),
        new("UI/Toast/MissionComplete", () => Item(new() { Type = ToastType.MissionComplete }, "Kit/Ribbon_Green", Ui.Picture("Sign/Check"))),
        new("UI/Toast/MissionAutomateComplete", () => Item(new() { Type = ToastType.MissionAutomateComplete }, "Kit/Ribbon_Blue", Ui.Picture("Sign/Check"))),
    ];

    /// <summary>
    /// Built apart from the list because the item must exist before its picture can be kept in
    /// _icon.
    /// </summary>
    static SceneObject WithIcon()
    {
        var item = new UIToastItemIcon { Type = ToastType.Icon };
        return Item(item, "Kit/Panel_Dark", Ui.Picture("Sign/Info").Set<Image>(image => image.KeepsAspect = true).Keep(out item._icon));
    }

    static SceneObject Item(UIToastItem item, string ground, SceneObject? sign = null)
    {
        var row = Ui.Row(16).With(Ui.Text("", UIToastItem.Letters).Keep(out item.txtContent));
        if (sign is not null) row.With(sign.Size(48, 48));
        // It counts in real time like the fade in ToastMotion, so both end together even if game
        // time stands still. Last replaces the time given here.
        var life = new AutoDestroyObject { _isEnableDestroy = true, _isPooling = true, _existTime = UIToastItem.Shortest, _segment = Segment.RealtimeUpdate };
        // The sprite's name decides: with "Ribbon" in it the toast wishes for height 722, not 670,
        // and waits for PraiseFrom and earlier ribbons. Renaming a ground can change that.
        item._motion = new ToastMotion { _life = life, _isHigh = ground.Contains("Ribbon") };
        // The ground takes its size from the words and sign, and ToastMotion measures it to find a
        // free place.
        return new SceneObject("Toast").With(item, new WholeWindow { Fills = false }, life, item._motion)
            .With(Ui.Picture(ground).With(new RowLayout { Padding = new Edges(54, 20), Align = Align.MiddleCenter },
                new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).Keep(out item._motion._ground).With(row));
    }
}
