partial class UIOffline
{
    const int Columns = 5, MostRows = 3;
    const float Row = 148, Half = 404;
    /// <summary>The window without its gains: head and rims, how long it was, and the buttons.</summary>
    const float Above = 196, Below = 290, Around = 36 + 108 + Above + Below;

    protected static SceneObject Build(UIOffline view)
    {
        var screen = Kit.Popup(view, "Offline/Title", 900, Around,
            Ui.Text("", 34, ink: true).Keep(out view.txtTime).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 24)).At(Align.UpperCenter).Size(800, 96),
            UIProgressOffline.Build(out view.progress).At(Align.UpperCenter, 0, -112),
            Ui.Picture("Kit/Well_Deep", "Gains").Fill(0, Below, 0, Above).With(Ui.Scroll(LootRow.Grid(out view.reward, Columns, 16)).Fill(20, 20, 20, 20)),
            UIOfflineButtonAds.Build(view, Half).At(Align.LowerLeft, 0, 148),
            Ui.Button("Green_Large", "Reward/Claim", view.Claim, 828).At(Align.LowerCenter),
            PriceParts.Button("Yellow_Large", out view._btnX3, out view._claimText, Half).At(Align.LowerRight, 0, 148),
            UIVip.Build(new UIVipOffline()).At(Align.LowerCenter, 0, -170));
        view._window = view._content.Children[0].Rect;
        return screen;
    }

    /// <summary>As high as the rows of what there is.</summary>
    void Fit() => _window.Size = _window.Size with { Y = Around + 24 + Row * Math.Clamp((_loot.Count + Columns - 1) / Columns, 1, MostRows) };
}
