/// <summary>Questions that players ask. One of them is open and shows its answer.</summary>
public sealed class UIHelp : UIView
{
    const float Width = 860, Head = 124, Answer = 128, Gap = 12, Picture = 100;

    static readonly IReadOnlyList<string> Pictures = ["Construction/Furnace/Lv1", "CommonIcon/Sick", "CommonIcon/Goods", "Chest/Wood", "Offer/FirstPurchase"];

    readonly List<(SceneObject Entry, SceneObject Answer, SceneObject Way)> _entries = [];

    [Template("Views/UIHelp")]
    static SceneObject Build()
    {
        var view = new UIHelp();
        return Kit.Popup(view, "Setting/Help", Width + 72, 144 + Pictures.Count * (Head + Gap) + Answer, Ui.Column(Gap, [.. Pictures.Select(view.Entry)]).At(Align.UpperCenter));
    }

    public override void Show(object? data)
    {
        base.Show(data);
        Open(0);
    }

    void Open(int number)
    {
        foreach (var (i, (entry, answer, way)) in _entries.Index())
        {
            var isOpen = i == number;
            entry.Size(Width, isOpen ? Head + Answer : Head).Set<LayoutElement>(element => element.PreferredHeight = entry.Rect.Size.Y);
            (answer.Active, way.Active) = (isOpen, !isOpen);
        }
    }

    SceneObject Entry(string picture, int number)
    {
        const float left = Picture + 40;
        var (answer, way) = (Words($"Help/Answer_{number}", 34).Set<Label>(static text => text.Wrap = true).Fill(left, 12, 28, Head - 18), Ui.Picture("Sign/Right").Set<Image>(static sign => sign.Color = Ui.Ink).Size(40, 40).At(Align.MiddleRight, -22));
        var entry = Ui.Picture("Kit/Well", "Entry").Size(Width, Head).Room().With(new Button { Clicked = () => Open(number), Feedback = Feedback.None }).With(
            Ui.Picture("Frame/Common").Size(Picture, Picture).At(Align.UpperLeft, 14, -12).With(PanelParts.Icon(picture, Picture - 18).At(Align.MiddleCenter, 0, 2)),
            Words($"Help/Question_{number}", 40).Set<Label>(static text => text.Vertical = TextVertical.Middle).At(Align.UpperLeft, left, -12).Size(Width - left - 70, Head - 24), answer, way);
        _entries.Add((entry, answer, way));
        return entry;
    }

    static SceneObject Words(string term, float size) => Ui.Term(term, size, ink: true).Set<Label>(static text => (text.Align, text.Vertical, text.MinSize) = (TextAlign.Start, TextVertical.Top, 26));
}
