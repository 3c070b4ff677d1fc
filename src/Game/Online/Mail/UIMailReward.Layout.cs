partial class UIMailReward
{
    /// <summary>
    /// RowWidth leaves 36 on either side of Width. Foot is the strip below the list for the two
    /// buttons: 2 * 420 plus 40 at each edge is 920 of 1032, so 112 stay between them. Button is a
    /// width here, yet new Button below still means the type, since only types are looked up there.
    /// </summary>
    const float RowWidth = 960, RowHeight = 214, Gap = 14, Width = 1032, Foot = 130, Button = 420;
    /// <summary>The window is as high as its letters, between these.</summary>
    const float Lowest = 750, Highest = 1560;

    /// <summary>The only letter there is lies open.</summary>
    const float Open = 640;

    /// <summary>
    /// The measures hang together: the sealed letter ends at 120 + 84 = 204, so the texts begin at
    /// 222. Downwards sender, title and first words take 16 to 66, 66 to 108 and 112 to 202, within
    /// the row's 214. A larger font or box in one of them pushes into the next.
    /// </summary>
    static readonly Template Row = new("UI/Mail/Row", static () =>
    {
        // Made inside the lambda, so each row built has its own item. Keep fills its fields as the
        // pieces are made. Row and Letter don't fill the same ones: a row gets no _code and no
        // _traveller, the open letter no _icon, and whatever uses these has to allow for that.
        var row = new UIMailRewardItem();
        return Ui.Picture("Kit/Well_Gift", "Mail").Keep(out row._ground).Size(RowWidth, RowHeight).With(row, new Button { Clicked = row.OnClick }).With(
            // Who writes, with the letter before him.
            Ui.Still("Frame/Common").Size(166, 166).At(Align.MiddleLeft, 18)
                .With(Ui.Still("Head/0", "Sender").Set<Image>(static head => head.KeepsAspect = true).Keep(out row._sender).Fill(8, 10, 8, 8)),
            Ui.Picture("Mail/Sealed", "Letter").Set<Image>(static letter => (letter.KeepsAspect, letter.TakesTaps) = (true, false)).Keep(out row._icon).Size(84, 84).At(Align.LowerLeft, 120, 10),
            Ui.Text("", 38, ink: true).Set<Label>(static text => (text.MinSize, text.Align) = (26, TextAlign.Start)).Keep(out row._txtFrom).At(Align.UpperLeft, 222, -16).Size(440, 50),
            Ui.Text("", 32, ink: true).Set<Label>(static text => (text.MinSize, text.Align) = (26, TextAlign.Start)).Keep(out row._txtTitle).At(Align.UpperLeft, 222, -66).Size(540, 42),
            Ui.Text("", 30, ink: true)
                .Set<Label>(static text => (text.Wrap, text.MinSize, text.Vertical, text.Align, text.Color) = (true, 26, TextVertical.Top, TextAlign.Start,
                    PanelParts.Soft)).Keep(out row._txtLine).At(Align.UpperLeft, 222, -112).Size(550, 90),
            Ui.Text("", 28, ink: true).Set<Label>(static text => (text.Align, text.Color) = (TextAlign.End, PanelParts.Soft)).Keep(out row._txtDate).At(Align.UpperRight, -30, -20).Size(170, 40),
            Ui.Picture("Kit/Badge_Blue").Size(84, 44).With(Ui.Text("", 24).Keep(out row._txtTag).Fill(4, 4, 4, 2)).At(Align.UpperLeft, 14, -14).Keep(out row._objTag),
            LootRow.Build(out row._uiReward, 0.9f, 8).With(row._gift).At(Align.LowerRight, -34, 18),
            Ui.Still("Kit/Check_On").Size(56, 56).At(Align.LowerRight, -18, 96).Keep(out row._objReceived));
    });

    /// <summary>All of a letter on a sheet of paper, with whoever wrote it beside his words, and his seal below.</summary>
    static SceneObject Letter(out UIMailRewardItem letter)
    {
        // The left column is edge 36 plus photo 270, and 30 more give left = 336, where title,
        // date, words and gift code begin. The figure is 640 - 2 * 36 - 110 = 458 high; name keeps
        // the strip below it free for the seal and the sender's name. Change edge or photo and
        // left has to be changed by hand.
        const float left = 336, edge = 36, photo = 270, name = 110, foot = 44;
        // A lambda can't use an out parameter, and the one that sets _txtFrom below needs the
        // item, so it goes through this local. _isOpen tells the item that it is the sheet and not
        // a row.
        var made = letter = new UIMailRewardItem { _isOpen = true };
        // The whole sheet is a button like a row, but without feedback.
        return Ui.Picture("Mail/Sheet", "Letter").Keep(out made._ground).Size(RowWidth, Open).With(made, new Button { Clicked = made.OnClick, Feedback = Feedback.None }).With(
            Vignette.Outside("Eat", photo, Open - 2 * edge - name,
                Vignette.Figure(new FigureGraphic("Stranger/2") { Animation = "Wave", Skeleton = { Scale = new(2.2f, 2.2f) } }, 22).Keep(out made._traveller),
                Ui.Picture("HeroBust/0", "Sender").Set<Image>(static head => (head.KeepsAspect, head.TakesTaps) = (true, false)).Keep(out made._sender).Size(300, 300)
                    .At(Align.LowerCenter)).At(Align.UpperLeft, edge, -edge),
            Ui.Still("Mail/Seal").Size(92, 92).At(Align.LowerLeft, edge, edge),
            Ui.Text("", 36, ink: true).At(Align.LowerLeft, edge + 98, edge + 18).Size(photo - 98, 52).Set<Label>(from => (made._txtFrom, from.Align, from.MinSize) = (from, TextAlign.Start, 22)),
            Ui.Text("", 46, ink: true).Set<Label>(static text => (text.MinSize, text.Align) = (28, TextAlign.Start)).Keep(out made._txtTitle).At(Align.UpperLeft, left, -44).Size(400, 62),
            Ui.Text("", 30, ink: true).Set<Label>(static text => (text.Align, text.Color) = (TextAlign.Start, PanelParts.Soft)).Keep(out made._txtDate).At(Align.UpperLeft, left, -106).Size(300, 40),
            Ui.Still("Mail/Stamp").Set<Image>(static stamp => stamp.KeepsAspect = true).Size(190, 150).At(Align.UpperRight, -32, -28),
            Ui.Text("", 38, ink: true)
                .Set<Label>(static text => (text.Wrap, text.MinSize, text.Vertical, text.Align, text.Color) =
                    (true, 26, TextVertical.Top, TextAlign.Start, PanelParts.Soft))
                .Keep(out made._txtLine).At(Align.UpperLeft, left, -186).Size(RowWidth - left - 44, 280),
            UIGiftWord.Build(out made._code, "Green", 412).At(Align.LowerLeft, left, foot),
            Ui.Picture("Kit/Badge_Blue").Size(84, 44).With(Ui.Text("", 24).Keep(out made._txtTag).Fill(4, 4, 4, 2)).At(Align.UpperLeft, 14, -14).Keep(out made._objTag),
            LootRow.Build(out made._uiReward, 1, 8).With(made._gift).At(Align.LowerRight, -50, foot - 8),
            Ui.Still("Kit/Check_On").Size(60, 60).At(Align.LowerRight, -30, foot + 76).Keep(out made._objReceived));
    }

    [Template("Views/UIMailReward")]
    static SceneObject Build()
    {
        // Made before the tree, because the pieces are kept in its fields and the two buttons at
        // the foot call its methods.
        var view = new UIMailReward();
        // List, open letter and empty note are laid over the same space, so no more than one of
        // them should be active at a time. The popup starts at the lowest height; the list fills
        // what is above the foot and so grows along with the window, while the letter keeps its
        // fixed size.
        var screen = Kit.Popup(view, "Mail/Title", Width, Lowest,
            Ui.List(Row, Gap).Keep(out view._scrollView).Fill(0, Foot, 0, 0),
            Letter(out view._letter).At(Align.UpperCenter),
            Ui.Box("Empty").With(Vignette.Outside("Eat", Width - 72, Lowest - 144 - Foot, Ui.Picture("Mail/Opened").Size(220, 220).At(Align.MiddleCenter, -250),
                Ui.Picture("Kit/Speech", "Says").Size(470, 180)
                    .With(Ui.Term("Mail/Empty", 36, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Fill(26, 20, 26, 16))
                    .At(Align.MiddleRight, -60)).At(Align.UpperCenter)).Keep(out view._objEmpty),
            Ui.Button("Blue", "Mail/DeleteAll", view.DeleteAll, Button).Keep(out view._deleteAll).At(Align.LowerLeft, 40, 14),
            Ui.Button("Green", "Mail/ClaimAll", view.ClaimAll, Button).Keep(out view._claimAll).At(Align.LowerRight, -40, 14));
        // Found by name once the popup stands, and kept so that the height can be changed later.
        // The exclamation mark only quiets the compiler: if the child were named otherwise, this
        // would fail here.
        view._window = view._content.Find("Window")!.Rect;
        return screen;
    }
}
