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
    /// <summary>How much larger the first is than those beside him.</summary>
    internal const float First = 1.2f;

    /// <summary>A whole line-up on a stage. Its middle is so far above that of the screen.</summary>
    /// <param name="team">Those beside the first: the outer ones, then the inner ones.</param>
    /// <param name="inRow">Also in a wide window: something stands above them.</param>
    internal static SceneObject Stage(out UIHero first, out UIHero[] team, float y, bool inRow = false)
    {
        var others = team = new UIHero[5];
        SceneObject[] ice = [Ice(), Ice()];
        SceneObject[] figures = [.. Enumerable.Range(0, others.Length).Select(place => UIHero.Build(out others[place], 1)), UIHero.Build(out first, 1)];
        // Nobody's hat hides his neighbour's name.
        SceneObject[] names = [.. figures.Select(static _ => Ui.Text("", 36).Set<Label>(static name => name.MinSize = 20))];
        return Ui.Box("Team").With(ice).With(figures).With(names).With(new ResultTeam(first, others, names, ice, y, inRow));
    }

    static SceneObject Ice() => Ui.Still("Kit/Stage").Size(1050, 190);

    /// <summary>These heroes are there, as they were in the fight.</summary>
    internal static void Gather(UIHero first, UIHero[] team, IReadOnlyList<int> heroes, string does)
    {
        foreach (var (place, figure) in team.Append(first).Reverse().Index())
        {
            figure.Object.Active = place < heroes.Count;
            if (figure.Object.Active) figure.LoadDressed(heroes[place]);
        }
        first.Object.Parent!.Get<ResultTeam>()!.Pose(does);
    }

    /// <param name="ribbon">Colour and words of the headline.</param>
    /// <param name="height">Where it hangs, from the top.</param>
    /// <param name="stage">How far above the middle the heroes stand.</param>
    /// <param name="forward">The button that leads to a fight.</param>
    public static SceneObject Build(UIBattleResult view, string ribbon, string title, float height, float stage, SceneObject forward, SceneObject[] show, params ReadOnlySpan<SceneObject> items)
    {
        view.Mask = MaskType.None;
        return Page(view, ribbon, [.. show, Stage(out view._hero, out view._team, stage)],
        [
            Headline(ribbon, title, height, 74).Set<SceneObject>(headline => view._headline = (LocalisedLabel)headline.GetInChildren<Label>()!), .. items,
            Ui.Box("Ways", new CanvasGroup(), new AfterTheTalk()).With(
                Ui.Button("Blue", "Battle/Home", view.OnHome, 260).Named("Home").At(Align.LowerCenter, -320, 170),
                forward.Named("Forward").Keep(out view._btnForward).At(Align.LowerCenter, 130, 156)
                    .With(Ui.Text("", 32).Keep(out view._txtTicket).Size(780, 44).At(Align.LowerCenter, 0, -46))),
        ]);
    }

    /// <param name="height">Where it hangs in an upright window, from the top.</param>
    /// <param name="wide">And in a wide one, where nobody stands above it.</param>
    internal static SceneObject Headline(string ribbon, string title, float height, float wide)
    {
        var headline = Ui.Picture(ribbon, "Headline").Size(720, 136).Hung(ribbon).With(new PopIn()).With(Ui.Term(title, 66).Set<Label>(static text => text.MinSize = 40).Fill(80, 34, 80, 12));
        return headline.With(new WhenWide(isWide => headline.At(Align.UpperCenter, 0, isWide ? -wide : -height)));
    }

    /// <summary>What the victory has brought, between the headline and the buttons.</summary>
    /// <param name="low">Where its room begins, from below.</param>
    /// <param name="high">How high that is below the people of an upright window.</param>
    /// <param name="top">Where it ends in a wide one, from above.</param>
    /// <param name="under">What stands between them and the buttons there.</param>
    internal static SceneObject Prizes(out UIReward reward, float low, float high, float top, float under = 0)
    {
        const float side = 60, hem = 84;
        var places = new RewardRoom();
        var room = Ui.Box("Prizes").With(LootRow.Rows(out reward, 0.22f, LootIcons.NamedOnDark)).With([.. places.Places]);
        return room.With(new WhenWide(isWide =>
        {
            if (isWide) room.Fill(hem, low + under, hem, top);
            else room.Stretch(Align.LowerCenter, high, side).Rect.AnchoredPosition = new(0, low);
        }), places);
    }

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

/// <summary>Those who fought, on their ice. In a wide window there is room for two rows, and all are larger.</summary>
/// <param name="names">Those of the team, and that of the first.</param>
sealed class ResultTeam(UIHero first, UIHero[] team, SceneObject[] names, SceneObject[] ice, float middle, bool inRow) : Component
{
    /// <summary>The room on the ice, and how large those beside the first may be.</summary>
    const float Room = 960, Largest = 2.5f;
    const float Ice = 1060;
    /// <summary>Where two rows stand, and how high they may be.</summary>
    const float Behind = 40, Before = -460, High = 440;
    /// <summary>Between two of them at most, and the ice around all.</summary>
    const float Apart = 70, Shore = 200;
    /// <summary>From a hero's middle to the side of his face, in his own size.</summary>
    const float Cheek = 30;

    bool _isPosed;

    protected override void OnEnabled() => Hear(Screen.WindowChanged, Stand);

    public void Pose(string does)
    {
        foreach (var hero in team.Append(first)) hero.Figure.Animation = does;
        _isPosed = true;
        Stand();
    }

    void Stand()
    {
        if (!_isPosed || !first.Object.Active) return;
        foreach (var (hero, name) in team.Append(first).Zip(names)) name.Active = hero.Object.Active;
        var isDeep = !inRow && WidePage.IsWide && team[2].Object.Active;
        ice[0].Active = isDeep;
        Row[] rows = isDeep ? [Measure(Behind, team[1], team[0], team[2]), Measure(Before, team[3], first, team[4])] : [Measure(middle, team[1], team[3], first, team[4], team[2], team[0])];
        var scale = rows.Min(row => Math.Min(Largest, Math.Min(Room / row.Width, isDeep ? High / row.Height : Largest)));
        foreach (var (place, row) in rows.Reverse().Index())
        {
            // Where there is room they don't crowd.
            var (width, gaps) = (row.Width * scale, row.Places.Length - 1);
            var apart = Math.Clamp((Room - Shore - width) / Math.Max(1, gaps), 0, Apart);
            ice[^(place + 1)].Size(Math.Min(Ice, width + gaps * apart + Shore), 190).At(Align.MiddleCenter, 0, row.Y - 14);
            Place(row, scale, apart);
        }
    }

    /// <summary>Side by side, as near as they can be while nothing that one holds reaches his neighbour's face.</summary>
    Row Measure(float y, params UIHero[] heroes)
    {
        var row = heroes.Where(static hero => hero.Object.Active)
            .Select(hero => (Hero: hero, Area: hero.Figure.Skeleton.AreaIn(hero.Figure.Animation), Size: hero == first ? BattleResultLayout.First : 1)).ToArray();
        var places = new float[row.Length];
        places[0] = -row[0].Area.X * row[0].Size;
        for (var i = 1; i < row.Length; i++)
        {
            var (left, right) = (row[i - 1], row[i]);
            places[i] = places[i - 1] + Math.Max(left.Area.Right * left.Size + Cheek * right.Size, Cheek * left.Size - right.Area.X * right.Size);
        }
        return new(y, [.. row.Select(static one => (one.Hero, one.Size))], places, places[^1] + row[^1].Area.Right * row[^1].Size, row.Max(static one => one.Area.Top * one.Size));
    }

    void Place(Row row, float scale, float apart)
    {
        var places = row.Places;
        var middle = (places.Length - 1) / 2f;
        foreach (var (place, (hero, size)) in row.Heroes.Index())
        {
            hero.Figure.Skeleton.Scale = new Vector2(scale * size);
            // The first stands a little before the others, and all names on one line.
            var back = size > 1 ? -4 : 14;
            hero.Object.At(Align.MiddleCenter, (places[place] - row.Width / 2) * scale + (place - middle) * apart, row.Y + back);
            // Each has as much room for his name as there is to the nearest neighbour.
            var room = Math.Min(place > 0 ? places[place] - places[place - 1] : Room, place < places.Length - 1 ? places[place + 1] - places[place] : Room) * scale + apart;
            names[hero == first ? ^1 : Array.IndexOf(team, hero)].At(Align.MiddleCenter, hero.Object.Rect.AnchoredPosition.X, row.Y - 50)
                .Size(Math.Min(190, room - 20), 50).Get<Label>()!.Text = Localisation.Get($"Hero_Name/{hero.Id}");
        }
    }

    readonly record struct Row(float Y, (UIHero Hero, float Size)[] Heroes, float[] Places, float Width, float Height);
}
