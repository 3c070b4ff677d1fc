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
    /// <summary>In an upright one the headline hangs on the pole of the board, so high, and the board ends just below the window.</summary>
    const float Pole = 965, Hem = 40, Ribbon = 136;
    /// <summary>How much larger the first is than those beside him.</summary>
    internal const float First = 1.2f;

    /// <summary>A whole line-up on a stage.</summary>
    /// <param name="team">Those beside the first: the outer ones, then the inner ones.</param>
    /// <param name="middle">Where all stand in one row, as something is above them.</param>
    internal static SceneObject Stage(out UIHero first, out UIHero[] team, float? middle = null)
    {
        var others = team = new UIHero[5];
        SceneObject[] ice = [Ui.Still("Kit/Stage_High"), Ui.Still("Kit/Stage")];
        SceneObject[] figures = [.. Enumerable.Range(0, others.Length).Select(place => UIHero.Build(out others[place], 1)), UIHero.Build(out first, 1)];
        // Nobody's hat hides his neighbour's name.
        SceneObject[] names = [.. figures.Select(static _ => Ui.Text("", 36).Set<Label>(static name => name.MinSize = 20))];
        return Ui.Box("Team").With(ice).With(figures).With(names).With(new ResultTeam(first, others, names, ice, middle));
    }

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
    /// <param name="forward">The button that leads to a fight.</param>
    public static SceneObject Build(UIBattleResult view, string ribbon, string title, SceneObject forward, SceneObject[] show, params ReadOnlySpan<SceneObject> items)
    {
        const float height = 74;
        view.Mask = MaskType.None;
        return Page(view, ribbon, height, [.. show, Stage(out view._hero, out view._team)],
        [
            Headline(ribbon, title, height).Set<SceneObject>(headline => view._headline = (LocalisedLabel)headline.GetInChildren<Label>()!), .. items,
            Ui.Box("Ways", new CanvasGroup(), new AfterTheTalk()).With(
                Ui.Button("Blue", "Battle/Home", view.OnHome, 260).Named("Home").At(Align.LowerCenter, -320, 170),
                forward.Named("Forward").Keep(out view._btnForward).At(Align.LowerCenter, 130, 156)
                    .With(Ui.Text("", 32).Keep(out view._txtTicket).Size(780, 44).At(Align.LowerCenter, 0, -46))),
        ]);
    }

    /// <param name="height">Where it hangs, from the top.</param>
    internal static SceneObject Headline(string ribbon, string title, float height) =>
        Ui.Picture(ribbon, "Headline").Size(720, Ribbon).Hung(ribbon).With(new PopIn()).With(Ui.Term(title, 66).Set<Label>(static text => text.MinSize = 40).Fill(80, 34, 80, 12))
            .At(Align.UpperCenter, 0, -height);

    /// <summary>What the victory has brought, between the headline and the buttons.</summary>
    /// <param name="low">Where its room begins, from below.</param>
    /// <param name="top">Where it ends, from above.</param>
    internal static SceneObject Prizes(out UIReward reward, float low, float top)
    {
        var places = new RewardRoom();
        return Ui.Box("Prizes").With(LootRow.Rows(out reward, 0.22f, LootIcons.NamedOnDark)).With([.. places.Places]).With(places).Between(low, top);
    }

    /// <summary>Gives prizes this room, before there are any: later nothing moves.</summary>
    internal static SceneObject Between(this SceneObject prizes, float low, float top)
    {
        const float hem = 50;
        return prizes.Fill(hem, low, hem, top);
    }

    /// <summary>Those who fought before everybody who has looked on, and a board with all that is told about it: below them, or beside them in a wide window.</summary>
    /// <param name="height">Where the headline hangs on the board, from the top.</param>
    internal static SceneObject Page(UIView view, string ribbon, float height, SceneObject[] show, SceneObject[] tell)
    {
        SceneObject[] boards = [Ui.Still("Room/Banner_Low", "Board").Fill(10, Hem + 6, 10, height + Ribbon / 2 - 30), Ui.Still("Room/Banner", "Board").Fill(12, 8, 20, 8)];
        var (seen, told) = (Ui.Box("Seen").With(show), Ui.Box("Told").With(boards).With(tell));
        return Kit.View(view, Kit.Night().With(new SceneObject("Arena").With(new ResultArena(ribbon != Lost) { TakesTaps = false }).At(Align.MiddleCenter)), WidePage.Build(isWide =>
        {
            (boards[0].Active, boards[1].Active) = (!isWide, isWide);
            if (isWide)
            {
                // They keep together in the widest.
                var half = seen.Parent!.Rect.Size.X / 2;
                var margin = half - WidePage.Width / 2;
                seen.Fill(margin + 40, Raised, half, 0);
                told.Fill(half, 0, margin, 0);
                return;
            }
            seen.Fill(0, Pole, 0, 0);
            told.Stretch(Align.LowerCenter, Pole + Hem + height + Ribbon / 2).Rect.AnchoredPosition = new(0, -Hem);
        }, seen, told));
    }
}

/// <summary>Those who fought, on their ice. More than three stand on two steps of it, and all are larger: there is no room for names between them.</summary>
/// <param name="names">Those of the team, and that of the first.</param>
sealed class ResultTeam(UIHero first, UIHero[] team, SceneObject[] names, SceneObject[] ice, float? middle) : Component
{
    /// <summary>The room on the ice, and how large those beside the first may be: the fewer they are, the larger.</summary>
    const float Room = 1000, Largest = 3, Alone = 3.9f;
    /// <summary>How broad the ice is at most, how high each step, and how much narrower the upper one.</summary>
    const float Ice = 1060, Low = 190, High = 470, Narrower = 110;
    /// <summary>Where two rows stand, and how high they may be; and where a single one does.</summary>
    readonly record struct Depth(float Behind, float Before, float Tall, float Single);
    static readonly Depth Upright = new(62, -300, 400, -240), Wide = new(0, -440, 500, -330);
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
        var isDeep = middle is null && team[2].Object.Active;
        foreach (var (hero, name) in team.Append(first).Zip(names)) name.Active = hero.Object.Active && !isDeep;
        var (behind, before, tall, single) = WidePage.IsWide ? Wide : Upright;
        ice[0].Active = isDeep;
        Row[] rows = isDeep ? [Measure(behind, team[1], team[0], team[2]), Measure(before, team[3], first, team[4])] : [Measure(middle ?? single, team[1], team[3], first, team[4], team[2], team[0])];
        var scale = rows.Min(row => Math.Min(Room / row.Width, isDeep ? Math.Min(Largest, tall / row.Height) : middle is null ? Alone : Largest));
        var broad = Ice;
        foreach (var (place, row) in rows.Reverse().Index())
        {
            // Where there is room they don't crowd.
            var (width, gaps) = (row.Width * scale, row.Places.Length - 1);
            var apart = Math.Clamp((Room - Shore - width) / Math.Max(1, gaps), 0, Apart);
            broad = Math.Min(broad, width + gaps * apart + Shore);
            var high = place == 0 ? Low : High;
            ice[^(place + 1)].Size(broad, high).At(Align.MiddleCenter, 0, row.Y - 14 - (high - Low) / 2);
            broad -= Narrower;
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
        return new(y, [.. row.Select(static one => (one.Hero, one.Size))], places, places[^1] + row[^1].Area.Right * row[^1].Size,
            // Whoever leaps for joy mustn't leap into the name above him.
            row.Max(static one => one.Hero.Figure.Skeleton.TopIn(one.Hero.Figure.Animation) * one.Size));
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
