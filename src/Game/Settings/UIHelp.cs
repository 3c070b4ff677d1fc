/// <summary>Questions that players ask. One of them is open and shows its answer.</summary>
public sealed class UIHelp : UIView
{
    const float Width = 860, Head = 124, Answer = 128, Gap = 12, Picture = 100, Scene = 190;
    /// <summary>What a way out of the trouble takes below its answer.</summary>
    const float Foot = 84;
    const int None = -1;

    static readonly IReadOnlyList<string> Pictures = ["Construction/Furnace/Lv1", "CommonIcon/Sick", "CommonIcon/Goods", "Chest/Wood", "Offer/FirstPurchase"];

    readonly List<(SceneObject Entry, SceneObject Answer, Image Way, SceneObject? Help)> _entries = [];
    RectTransform _window = null!;
    int _open;

    static BaseConstruction? Furnace => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace);

    [Template("Views/UIHelp")]
    static SceneObject Build()
    {
        var view = new UIHelp();
        var popup = Kit.Popup(view, "Setting/Help", Width + 72, 0, Ui.Column(Gap, [
            Vignette.Outside("Eat", Width, Scene, Vignette.Villager("1.1", "Wave", 2.1f, 0).At(Align.LowerCenter, -270, -100),
                Ui.Still("Kit/Speech", "Says").Size(500, 100).With(Ui.Term("Help/Ask", 40, ink: true).Fill(28, 14, 28, 12), Kit.Tail(-90, Align.MiddleLeft, 4)).At(Align.MiddleCenter, 110, 4)).Room(),
            .. Pictures.Select(view.Entry)]).At(Align.UpperCenter));
        view._window = view._content.Find("Window")!.Rect;
        return popup;
    }

    public override void Show(object? data)
    {
        base.Show(data);
        Open(0);
    }

    /// <summary>A second tap closes it again.</summary>
    void Open(int number)
    {
        _open = number;
        var height = 144 + Scene + Gap;
        foreach (var (i, (entry, answer, way, help)) in _entries.Index())
        {
            var isOpen = i == number;
            if (help != null) help.Active = isOpen && (i > 0 || Furnace != null);
            entry.Size(Width, Head + (isOpen ? Answer : 0) + (help is { Active: true } ? Foot : 0)).Set<LayoutElement>(element => element.PreferredHeight = entry.Rect.Size.Y);
            answer.Active = isOpen;
            way.Sprite = Sprites.Find(isOpen ? "Sign/Up" : "Sign/Down");
            height += entry.Rect.Size.Y + Gap;
        }
        _window.Size = new(Width + 72, height);
    }

    SceneObject Entry(string picture, int number)
    {
        const float left = Picture + 40;
        var answer = Words($"Help/Answer_{number}", 34).Set<Label>(static text => text.Wrap = true).At(Align.UpperLeft, left, 18 - Head).Size(Width - left - 28, Answer);
        var entry = Ui.Picture("Kit/Well", "Entry").Size(Width, Head).Room().With(new Button { Clicked = () => Open(_open == number ? None : number), Feedback = Feedback.None }).With(
            Ui.Picture("Frame/Common").Size(Picture, Picture).At(Align.UpperLeft, 14, -12).With(PanelParts.Icon(picture, Picture - 18).At(Align.MiddleCenter, 0, 2)),
            Words($"Help/Question_{number}", 40).Set<Label>(static text => text.Vertical = TextVertical.Middle).At(Align.UpperLeft, left, -12).Size(Width - left - 70, Head - 24), answer,
            Ui.Still("Sign/Down", "Way").Set<Image>(static sign => sign.Color = Ui.Ink).Size(40, 40).Keep(out Image way).At(Align.UpperRight, -22, (40 - Head) / 2));
        Action? leads = number switch
        {
            0 => static () => Way.To(new(RequireType.Construction, Furnace!.Entity.Id))(),
            4 => static () => GameScene.Instance?.Show<UIMailReward>(),
            _ => null,
        };
        SceneObject? help = null;
        if (leads is not null) entry.With(help = Ui.Button("Blue_Small", $"Help/Way_{number}", leads, 330).At(Align.LowerLeft, left, 18));
        _entries.Add((entry, answer, way, help));
        return entry;
    }

    static SceneObject Words(string term, float size) => Ui.Term(term, size, ink: true).Set<Label>(static text => (text.Align, text.Vertical, text.MinSize) = (TextAlign.Start, TextVertical.Top, 26));
}
