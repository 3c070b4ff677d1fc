namespace Brindlemoor.Game;

/// <summary>The sheet from which heroes are sent into any fight: tickets and a look at the line-up above them, the ways out and in below.</summary>
static class LineupPanel
{
    const float Height = 600, Foot = 160, Head = 70;
    const int Columns = 5;

    public static SceneObject Build(UIMainPreSelectHero cards, BattleType tickets, SceneObject look, params ReadOnlySpan<SceneObject> foot)
    {
        var grid = new SceneObject("Cards").With(cards._grid = new GridLayout { Cell = new(FighterCard.Width, FighterCard.Height), Spacing = new(16, 16), Columns = Columns, Padding = new Edges(14, 20), Align = Align.UpperCenter },
            new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).Keep(out cards._contentCard);
        return Ui.Picture("Kit/Panel", "Heroes").With(cards).Stretch(Align.LowerCenter, Height, 8).With(
            Ui.Box("List").Fill(8, Foot, 8, Head).With(Ui.Scroll(grid).Keep(out cards._scrollRect)),
            Ui.Box("Head").Stretch(Align.UpperCenter, Head, 24).With(TicketCounter.Build(tickets).At(Align.MiddleLeft), look.At(Align.MiddleRight, 0, -4)),
            Ui.Box("Foot").Stretch(Align.LowerCenter, Foot, 20).With(foot));
    }
}
