namespace Brindlemoor.Game;

/// <summary>The sheet from which heroes are sent into any fight: tickets and a look at the line-up above them, the ways out and in below.</summary>
static class LineupPanel
{
    const float Height = 632, Foot = 160, Head = 78, Advice = 90;
    /// <summary>Below an advice there is room for one row, and a sign for the next.</summary>
    const float Apart = 74;
    const int Columns = 5;

    /// <param name="advice">A line above the heroes.</param>
    public static SceneObject Build(UIMainPreSelectHero cards, BattleType tickets, SceneObject look, SceneObject? advice, params ReadOnlySpan<SceneObject> foot)
    {
        var grid = new SceneObject("Cards").With(cards._grid = new GridLayout { Cell = new(FighterCard.Width, FighterCard.Height), Spacing = new(16, advice is null ? 16 : Apart), Columns = Columns, Padding = new Edges(14, 20), Align = Align.UpperCenter },
            new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).Keep(out cards._contentCard);
        var panel = Ui.Picture("Kit/Panel", "Heroes").With(cards).Stretch(Align.LowerCenter, Height, 8).With(
            Ui.Box("List").Fill(8, Foot, 8, Head + (advice is null ? 0 : Advice)).With(Ui.Scroll(grid).Keep(out cards._scrollRect),
                Ui.Picture("Sign/Down", "More").Size(52, 30).Set<Image>(static sign => (sign.Color, sign.TakesTaps) = (Ui.Ink, false)).Keep(out cards._more).At(Align.LowerCenter, 0, 6)),
            Ui.Box("Head").Stretch(Align.UpperCenter, Head, 24).With(TicketCounter.Build(tickets).At(Align.MiddleLeft), look.At(Align.MiddleRight, 0, -4)),
            Ui.Box("Foot").Stretch(Align.LowerCenter, Foot, 20).With(foot));
        return advice is null ? panel : panel.With(advice.Stretch(Align.UpperCenter, Advice, 24).Set<SceneObject>(static line => line.Rect.AnchoredPosition = new(0, -Head)));
    }
}
