/*
 * Builds the cell for one member of a collection, with every part it can need in either state. The
 * check and the search sign share the upper right corner, because the item's Show turns on at most
 * one of them. Likewise the name and the place both start at the lower edge, and Show lifts the
 * name when a place is written below it.
 */
namespace Brindlemoor.Game;

partial class UIAchievementsInfoItem
{
    /// <summary>
    /// The grid of UIAchievementsInfo reckons its cell size and columns from these, so a change
    /// here moves that layout too.
    /// </summary>
    internal const float Width = 304, Height = 292;
    /// <summary>Of who is missing it leaves room for the place where he is.</summary>
    const float Portrait = 210, Small = 150;

    internal static readonly Template<UIAchievementsInfoItem> Prefab = new("UI/Achievements/Thing", Build);

    static SceneObject Build()
    {
        var item = new UIAchievementsInfoItem();
        return Ui.Picture("Kit/Well", "Thing").Size(Width, Height).Keep(out item._ground).With(item, new Button { Clicked = item.OnClick, Feedback = Feedback.Scale }).With(
            Ui.Still("Kit/Shine", "Light").Size(420, 420).With(new Turning { DegreesPerSecond = 40 }).Keep(out item._light).At(Align.UpperCenter, 0, 90),
            Ui.Picture("Hero/0", "Picture").Set<Image>(static picture => (picture.KeepsAspect, picture.TakesTaps) = (true, false)).Size(Portrait, Portrait)
                .Keep(out item._picture).At(Align.UpperCenter, 0, -14),
            Ui.Still("Kit/Check_On").Size(52, 52).Keep(out item._check).At(Align.UpperRight, -12, -12),
            Ui.Picture("Sign/Search").Set<Image>(static sign => (sign.TakesTaps, sign.Color) = (false, Ui.Ink)).Size(44, 44).Keep(out item._find).At(Align.UpperRight, -14, -14),
            Ui.Text("", 34, ink: true).Keep(out item._txtName).Set<Label>(static name => name.MinSize = 24).At(Align.LowerCenter, 0, 16).Size(Width - 24, 44),
            Ui.Text("", 28, ink: true).Keep(out item._txtWhere).Set<Label>(static text => (text.Wrap, text.MinSize, text.Vertical) = (true, 22, TextVertical.Top))
                .At(Align.LowerCenter, 0, 10).Size(Width - 24, 76));
    }
}
