partial class UIOffline
{
    const int Columns = 4, MostRows = 3;
    const float Row = 230, Half = 404, Few = 1.5f, Extra = 0.8f;
    /// <summary>The window without its gains: head and rims, how long it was, and the buttons.</summary>
    const float Above = 226, Below = 286, Around = 36 + 108 + Above + Below;

    protected static SceneObject Build(UIOffline view)
    {
        var screen = Kit.Popup(view, "Offline/Title", 900, Around,
            Ui.Text("", 34, ink: true).Keep(out view.txtTime).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 24)).At(Align.UpperLeft, 190, 0).Size(628, 130),
            Ui.Row(0, [.. Kit.Villagers(1, 150)]).At(Align.UpperLeft, 20, 10),
            UIProgressOffline.Build(out view.progress, "Offline/Worked").At(Align.UpperCenter, 0, -150),
            Ui.Picture("Kit/Well_Deep", "Gains").Fill(0, Below, 0, Above).With(Ui.Scroll(LootRow.Grid(out view.reward, Columns, 16).Set<UIReward>(static gains => gains.lstLootItem = LootIcons.Gains).Set<GridLayout>(static grid => (grid.Cell, grid.CentresLastRow) = (new(176, 214), true))).Fill(20, 20, 20, 20)),
            More(UIOfflineButtonAds.Build(view, Half), PriceParts.Button("Yellow_Large", out view._btnX3, out view._claimText, Half)),
            Ui.Button("Green_Large", "Reward/Claim", view.Claim, 828).At(Align.LowerCenter),
            UIVip.Build(new UIVipOffline()).At(Align.LowerCenter, 0, -170));
        view._window = view._content.Children[0].Rect;
        view._window.Object.Get<LargeWhenWide>()!.Hanging = 110;
        return screen;
    }

    /// <summary>What makes more of it stands back behind the claim; one alone stands in the middle.</summary>
    static SceneObject More(params SceneObject[] buttons)
    {
        foreach (var button in buttons) button.With(new LayoutElement { PreferredWidth = Half, PreferredHeight = 124 });
        var row = Ui.Row(60, buttons).Named("More").At(Align.LowerCenter, 0, 158);
        row.Transform.LocalScale = new(Extra, Extra, 1);
        return row;
    }

    /// <summary>As high as the rows of what there is; a few things are large.</summary>
    void Fit()
    {
        var scale = _loot.Count * Few <= Columns ? Few : 1;
        reward.Transform.LocalScale = new(scale, scale, 1);
        _window.Size = _window.Size with { Y = Around + 24 + scale * Row * Math.Clamp((_loot.Count + Columns - 1) / Columns, 1, MostRows) };
    }
}
