using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

/// <summary>What both results are made of.</summary>
static class BattleResultLayout
{
    /// <summary>That of a defeat, in the colour of those who won. It hangs askew: nobody takes it for a victory.</summary>
    public const string Lost = "Kit/Ribbon_Red";
    const float Askew = -3.5f;

    public static SceneObject Hung(this SceneObject made, string ribbon)
    {
        if (ribbon == Lost) made.Transform.LocalAngle = Askew;
        return made;
    }

    /// <summary>Nothing stands below the team in a wide window, and those behind them have to be seen.</summary>
    const float Raised = -20;
    /// <summary>The room on the stage, and how large those beside the first may be.</summary>
    const float Room = 1050, Largest = 2.5f;
    /// <summary>How much larger he is, and whoever has just joined.</summary>
    internal const float First = 1.2f, New = 1.6f;
    /// <summary>From a hero's middle to the side of his face, in his own size.</summary>
    const float Cheek = 30;

    /// <summary>A whole line-up on a stage. Its middle is so far above that of the screen.</summary>
    /// <param name="team">Those beside the first: the outer ones, then the inner ones. One more than are sent: somebody may join.</param>
    internal static SceneObject Stage(out UIHero first, out UIHero[] team, float y)
    {
        var others = team = new UIHero[5];
        return Ui.Box("Team").With(Ui.Still("Kit/Stage").Size(1040, 160).At(Align.MiddleCenter, 0, y))
            .With([.. Enumerable.Range(0, others.Length).Select(place => Named(out others[place], y, place < 3 ? 24 : 10))])
            .With(Named(out first, y, -4));
    }

    /// <summary>All names stand on one line, however far back somebody stands.</summary>
    static SceneObject Named(out UIHero hero, float y, float back) => UIHero.Build(out hero, Largest).At(Align.MiddleCenter, 0, y + back).With(
        Ui.Text("", 36).Named("Name").Set<Label>(static name => name.MinSize = 20).At(Align.MiddleCenter, 0, -back - 52).Size(190, 50));

    /// <summary>Stands them side by side, as large as they can be while nothing that one holds reaches his neighbour's face.</summary>
    internal static void Pose(UIHero first, UIHero[] team, string does, float larger = First)
    {
        var row = new[] { team[1], team[3], first, team[4], team[2], team[0] }.Where(static hero => hero.Object.Active)
            .Select(hero => (Hero: hero, Area: hero.Figure.Skeleton.AreaIn(does), Size: hero == first ? larger : 1)).ToArray();
        if (row.Length == 0) return;
        var places = new float[row.Length];
        places[0] = -row[0].Area.X * row[0].Size;
        for (var i = 1; i < row.Length; i++)
        {
            var (left, right) = (row[i - 1], row[i]);
            places[i] = places[i - 1] + Math.Max(left.Area.Right * left.Size + Cheek * right.Size, Cheek * left.Size - right.Area.X * right.Size);
        }
        var width = places[^1] + row[^1].Area.Right * row[^1].Size;
        var scale = Math.Min(Largest, Room / width);
        foreach (var (place, (hero, _, size)) in row.Index())
        {
            (hero.Figure.Skeleton.Scale, hero.Figure.Animation) = (new Vector2(scale * size), does);
            hero.Object.Rect.AnchoredPosition = hero.Object.Rect.AnchoredPosition with { X = (places[place] - width / 2) * scale };
            // Each has as much room for his name as there is to the nearest neighbour.
            var room = Math.Min(place > 0 ? places[place] - places[place - 1] : Room, place < row.Length - 1 ? places[place + 1] - places[place] : Room) * scale;
            hero.Object.Find("Name")!.Size(Math.Min(190, room - 20), 50).Get<Label>()!.Text = Localisation.Get($"Hero_Name/{hero.Id}");
        }
    }

    /// <param name="ribbon">Colour and words of the headline.</param>
    /// <param name="height">Where it hangs, from the top.</param>
    /// <param name="home">Where the way back stands, from the middle of the lower edge.</param>
    /// <param name="forward">The button that leads to a fight.</param>
    public static SceneObject Build(UIBattleResult view, string ribbon, string title, float height, Vector2 home, SceneObject forward, SceneObject[] show, params ReadOnlySpan<SceneObject> items)
    {
        view.Mask = MaskType.None;
        return Page(view, ribbon, show,
        [
            Headline(ribbon, title, height), .. items,
            Ui.Box("Ways", new CanvasGroup(), new AfterTheTalk()).With(
                Ui.Button("Blue", "Battle/Home", view.OnHome, 260).Named("Home").Keep(out view._btnHome).At(Align.LowerCenter, home.X, home.Y),
                forward.Named("Forward").Keep(out view._imgForward).Keep(out view._btnForward)),
        ]);
    }

    internal static SceneObject Headline(string ribbon, string title, float height) =>
        Ui.Picture(ribbon, "Headline").Size(720, 136).Hung(ribbon).With(new PopIn()).With(Ui.Term(title, 66).Fill(80, 34, 80, 12)).At(Align.UpperCenter, 0, -height);

    /// <summary>Those who fought in their light, and all that is told about it. In a wide window that stands beside them, and everybody who has looked on behind.</summary>
    internal static SceneObject Page(UIView view, string ribbon, SceneObject[] show, SceneObject[] tell)
    {
        var board = Ui.Still("Room/Banner", "Board").Fill(12, 8, 20, 8);
        var (seen, told) = (Ui.Box("Seen").With(show), Ui.Box("Told").With(board).With(tell));
        return Kit.View(view, Kit.Night().With(new SceneObject("Arena").With(new ResultArena(ribbon != Lost) { TakesTaps = false }).At(Align.MiddleCenter)), WidePage.Build(isWide =>
        {
            var half = isWide ? seen.Parent!.Rect.Size.X / 2 : 0;
            // They keep together in the widest.
            var margin = isWide ? half - WidePage.Width / 2 : 0;
            seen.Fill(margin + (isWide ? 40 : 0), isWide ? Raised : 0, half, 0);
            told.Fill(half, 0, margin, 0);
            board.Active = isWide;
        }, seen, told));
    }
}
