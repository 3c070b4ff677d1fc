namespace Brindlemoor.Game;

/// <summary>The sheet from which heroes are sent into any fight: the tickets above them, the ways out and in below.</summary>
static class LineupPanel
{
    const float Cards = 270, Foot = 186, Head = 104;
    /// <summary>In a wide window all stands in one row: the ways out, the heroes, the way in.</summary>
    const float Row = 300, Out = 400, In = 700, Way = 570, Raised = 34;
    /// <summary>There is room for one row, and a sign for the next.</summary>
    const float Apart = 60, Between = 12, Edge = 14;
    /// <summary>Beside the row stand the way on and the faces of those who come later; upright one below the other.</summary>
    internal const float FaceSize = 68;
    const float Beside = 166, Upright = 1.6f;
    /// <summary>How large the whole card is that stands there for a single one.</summary>
    const float Whole = 0.76f;
    /// <summary>Upright it ends the row, and all cards are so large that there is room for it.</summary>
    const float InRow = 0.94f;
    const int UprightColumns = 5;
    /// <summary>A row after which nobody comes has the whole sheet: so large are its cards, and so high is the room for them.</summary>
    const float Large = 1.13f, High = 320;
    /// <summary>From the top of the way on to that of the cards.</summary>
    const float Below = 102;
    /// <summary>From the edge of the sheet to the list, whose row has an edge of its own.</summary>
    const float Inset = 20;

    /// <summary>How high the ways out and in are.</summary>
    const float Line = 134;

    public static SceneObject Build(UIMainPreSelectHero cards, BattleType tickets, params ReadOnlySpan<SceneObject> foot)
    {
        var grid = new SceneObject("Cards").With(cards._grid = new GridLayout { Cell = new(FighterCard.Width, FighterCard.Height), Spacing = new(Between, Apart),
            Padding = new Edges(Edge, 20), Align = Align.UpperCenter },
            new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).Keep(out cards._contentCard);
        var list = Ui.Box("List").With(Ui.Scroll(grid).Keep(out cards._scrollRect));
        var (word, sign) = (Ui.Term("Battle/More", 28).Size(84, 36).At(Align.MiddleCenter, -16, 1), Arrow("Sign/Down").At(Align.MiddleCenter, 40));
        cards._below = [Face(), Face()];
        var sent = cards._sent = new GridLayout { Cell = new(FaceSize, FaceSize), Spacing = new(4, 4), Align = Align.LowerCenter };
        var below = new SceneObject("Below").With(sent).With([.. cards._below.Select(static face => face.Object.Parent!)]);
        var whole = new SceneObject("Whole") { Active = false }.Size(FighterCard.Width, FighterCard.Height).Keep(out cards._whole);
        var more = Ui.Picture("Kit/Counter", "More").Size(128, 52).With(new Button { Clicked = cards.OnMore }).With(word, sign, below, whole).Keep(out cards._more);
        var back = Ui.Picture("Kit/Counter", "Back").Size(128, 52).With(new Button { Clicked = cards.OnBack }).With(Arrow("Sign/Up").At(Align.MiddleCenter)).Keep(out cards._back);
        var how = Ui.Still("Kit/Counter", "How").Size(440, 56).With(Ui.Term("Battle/TapToSend", 32).Set<LocalisedLabel>(text => (cards._txtHow, text.MinSize) = (text, 22)).Fill(18, 2, 18, 4));
        var counter = TicketCounter.Build(tickets, isShort: true);
        var ways = Ui.Box("Foot").With(foot);
        var (head, snow) = (Ui.Head(), new[] { Ui.Drift(Align.UpperLeft), Ui.Drift(Align.UpperRight) });
        var panel = Ui.Picture("Kit/Window", "Sheet").With(cards).With(head).With(snow).With(list, Ui.Box("Head").Fill(30, 0, 30, 0).With(counter), ways, back, more, how);
        return WidePage.Build(isWide =>
        {
            panel.Stretch(Align.LowerCenter, isWide ? Row : Foot + Cards + Head, isWide ? 8 : 0);
            ways.Stretch(Align.LowerCenter, Foot, 38).Rect.AnchoredPosition = new(0, isWide ? Raised : -18);
            head.Active = !isWide;
            foreach (var drift in snow) drift.Active = isWide;
            if (isWide)
            {
                list.Fill(Out, 24, In + 30, 14);
                more.At(Align.LowerRight, 82 - In, 18);
                back.At(Align.LowerRight, 82 - In, 78);
                // Above the way in, which costs one of them.
                counter.At(Align.UpperRight, (counter.Rect.Size.X - Way) / 2 + 10, -18);
                how.At(Align.UpperCenter, (Out - In - 30) / 2, 52);
            }
            else
            {
                list.Fill(Inset, Foot, Beside - Inset, Head);
                more.At(Align.LowerRight, -51, Foot + Cards + 32);
                back.At(Align.LowerRight, -51, Foot + Cards - 60);
                counter.At(Align.UpperLeft, 648, -16);
                how.At(Align.UpperLeft, 202, -16);
            }
            sent.Columns = isWide ? 2 : 1;
            below.Size(isWide ? 2 * FaceSize + 4 : FaceSize, isWide ? FaceSize : 2 * FaceSize + 4);
            grid.Transform.LocalScale = new Vector3(isWide ? 1 : InRow);
            Stand(below, isWide ? 1.1f : Upright, isWide, 10);
            Stand(whole, isWide ? Whole : InRow, isWide, 8);
            cards.Alone = isAlone =>
            {
                if (isWide) return;
                panel.Stretch(Align.LowerCenter, Foot + Head + (isAlone ? High : Cards));
                list.Fill(Inset, Foot, isAlone ? -Inset : Beside - Inset, Head);
                grid.Transform.LocalScale = new Vector3(isAlone ? Large : InRow);
            };
            cards.Columns = isWide ? (int)((list.Rect.Size.X - 2 * Edge + Between) / (FighterCard.Width + Between)) : UprightColumns;
        }, panel);
    }

    /// <summary>Above the way on in a wide window, and below it where that stands above the row.</summary>
    static void Stand(SceneObject shown, float size, bool isWide, float apart) =>
        shown.At(Align.UpperCenter, 0, isWide ? shown.Rect.Size.Y * size + apart : -Below).Transform.LocalScale = new Vector3(size);

    /// <summary>Somebody who stands on the field, and whose card lies further down.</summary>
    static Image Face()
    {
        new SceneObject("Sent").With(Ui.Still("BattleHeroAvatar/0").Keep(out Image face).Fill(),
            Ui.Still("Kit/Badge_Green").Size(30, 30).With(Ui.Still("Sign/Check").Fill(6, 7, 6, 6)).At(Align.UpperRight, 6, 4));
        return face;
    }

    static SceneObject Arrow(string sign) => Ui.Still(sign).Size(40, 26);

    /// <summary>The way out, in line with what is beside it.</summary>
    public static SceneObject Home(Action clicked) => Tool("Kit/Arrow_Left", "Battle/Home", clicked, 0).Named("Home");

    /// <summary>The great button, as high as the small ones with their words.</summary>
    public static SceneObject InLine(this SceneObject fight) => fight.Size(fight.Rect.Size.X, Line - 4).At(Align.UpperRight, 0, -2);

    /// <summary>A small button with its word below, so that the great one stands alone.</summary>
    public static SceneObject Tool(string icon, string term, Action clicked, int place) => Ui.Box(term, new Image { Color = Color.Clear }, new Button { Clicked = clicked }).Size(128, Line).At(Align.UpperLeft, 140 * place - 14).With(
        Ui.Still("Kit/Button_Blue").Size(96, 96).At(Align.UpperCenter, 0, -2)
            .With(Ui.Picture(icon, "Icon").Set<Image>(static image => (image.KeepsAspect, image.TakesTaps) = (true, false)).Size(66, 66).At(Align.MiddleCenter, 0, 4)),
        Ui.Term(term, 27, ink: true).Set<Label>(static word => word.MinSize = 22).At(Align.LowerCenter).Size(134, 38));
}
