namespace Brindlemoor.Game.Battle;

/// <summary>What one sees while a fight loads: its land and its name, and the team on the way to whoever waits there.</summary>
static class WayToFight
{
    /// <summary>How far down the land lies, so that what it is named after stands whole below the name.</summary>
    const float Down = -195;
    /// <summary>How much of somebody his neighbour hides, at least and at most.</summary>
    const float Shoulder = 0, Hidden = 0.1f;
    const int Copies = 2;
    /// <summary>The second of a row stands so much higher than the first, and looks so much smaller.</summary>
    const float Behind = 46, Second = 0.9f;

    /// <summary>Who stands side by side: how many, how high, how large, and the room they have from the middle outwards.</summary>
    readonly record struct Row(int Count, float Ground, float Size, float Free, float Broad);
    /// <summary>A tall window lets one lead his team, with the others above him; in a wide one they have room beside each other.</summary>
    static readonly Row[] Tall = [new(1, -480, 2.6f, 20, 480), new(2, -238, 2.1f, 15, 515), new(2, 20, 1.75f, 30, 490)];
    static readonly Row[] Wide = [new(2, -360, 2.4f, 235, 600), new(3, -20, 1.97f, 235, 600)];

    [Template("Ways/" + SceneNames.Battle)]
    static SceneObject ToCampaign()
    {
        var level = DataManager.Base.BattleMap.Level;
        return Build(level.MapId, Localisation.Get("Battle/Number", $"{level.MapId + 1}-{level.Level + 1}"), Localisation.Get($"Name_Map_Battle/{level.MapId}"),
            DataManager.Save.BattleLocation.GetAllSelect.Select(static place => place.HeroId), level.ListCompetitor.ConvertAll(static enemy => enemy.EnemyId));
    }

    [Template("Ways/" + SceneNames.BossRaid)]
    static SceneObject ToRaid()
    {
        var boss = RaidRules.BossOf(RaidRules.Shown);
        return Build(RaidField.FindLand(), Localisation.Get("BossRaid/Number", RaidRules.Shown.MapId + 1), Localisation.Get($"Enemy_Name/{boss}"), DataManager.Save.BossRaid.HeroSelecting.Keys, [boss]);
    }

    static SceneObject Build(int land, string number, string name, IEnumerable<int> sent, IReadOnlyList<int> enemies)
    {
        // Whoever has sent nobody yet sees those whom he could send.
        var team = sent.Any() ? sent : DataManager.Base.HeroBattle.Dictionary.Keys.Where(static id => DataManager.Save.HeroNormal.Dictionary[id].IsCollected)
            .OrderByDescending(static id => DataManager.Save.HeroNormal.Dictionary[id].Level);
        SceneObject[] heroes = [.. team.Take(DataManager.Live.Config.Max_Slot_Battle).Select(static hero => Figure($"Stage/{hero}", "Run", -1))];
        SceneObject[] foes = [.. enemies.Index().Select(foe => Foe(foe.Item, enemies.Take(foe.Index).Count(before => before == foe.Item)))];
        var stage = Ui.Still($"BattleLand/Stage{land}", "Stage");
        var (warm, cold) = (Light("#FFB45A"), Light("#FF4D6A"));
        return Ui.Box("Way").With([.. Enumerable.Range(-Copies, 2 * Copies + 1).Select(place => Land(land, place))]).With(WidePage.Build(isWide =>
            {
                Place(heroes, -1, isWide);
                Place(foes, 1, isWide);
                PlaceGround(stage, warm, cold, isWide);
            }, [stage, warm, cold, .. foes.Reverse(), .. heroes.Reverse()]), UILoading.Snowfall(), WidePage.Build(static _ => { },
            Ui.Picture("Kit/Ribbon_Yellow", "Name").Size(860, 150).With(Ui.Text(name, 68).Set<Label>(static text => text.MinSize = 44).Fill(100, 38, 100, 14))
                .With(Ui.Picture("Kit/Counter", "Number").Size(320, 70).With(Ui.Text(number, 42).Fill(16, 4, 16, 4)).At(Align.UpperCenter, 0, 54)).At(Align.UpperCenter, 0, -78)));
    }

    /// <summary>Both teams fill the same room above the hint. Between them the ground stays free.</summary>
    static void Place(SceneObject[] team, int side, bool isWide)
    {
        var placed = 0;
        foreach (var row in isWide ? Wide : Tall)
        {
            PlaceRow([.. team.Skip(placed).Take(row.Count)], side, row);
            placed += row.Count;
        }
    }

    /// <summary>From the middle outwards, shoulder to shoulder. Only whoever is too broad for the room is drawn smaller, with all beside him.</summary>
    static void PlaceRow(SceneObject[] team, int side, Row row)
    {
        var areas = Array.ConvertAll(team, static figure => figure.Get<FigureGraphic>()!.Skeleton.AreaIn(figure.Get<FigureGraphic>()!.Animation));
        var all = areas.Select(static (area, place) => area.Width * SizeOf(place)).Sum();
        var (usual, hiding) = (all / Math.Max(1, team.Length), Math.Max(1, team.Length - 1));
        var hidden = Math.Clamp((all - row.Broad / row.Size) / hiding, usual * Shoulder, usual * Hidden);
        all -= hidden * (team.Length - 1);
        var size = Math.Min(row.Size, row.Broad / all);
        var gap = (row.Broad - all * size) / (team.Length + 1);
        var at = row.Free + gap;
        foreach (var (place, (figure, area)) in team.Zip(areas).Index())
        {
            var own = size * SizeOf(place);
            figure.At(Align.MiddleCenter, side * (at - area.X * own), row.Ground + (place % 2 == 0 ? 0 : Behind)).Transform.LocalScale = new Vector3(own);
            at += area.Width * own - hidden * size + gap;
        }
    }

    static float SizeOf(int place) => place % 2 == 0 ? 1 : Second;

    static void PlaceGround(SceneObject stage, SceneObject warm, SceneObject cold, bool isWide)
    {
        var (aside, middle) = isWide ? (580, -230) : (285, -250);
        stage.At(Align.MiddleCenter, 0, middle);
        warm.At(Align.MiddleCenter, -aside, middle).Size(3 * aside, 2 * aside);
        cold.At(Align.MiddleCenter, aside, middle).Size(3 * aside, 2 * aside);
    }

    /// <summary>Every other one is mirrored, so that it goes on where its neighbour ends.</summary>
    static SceneObject Land(int land, int place)
    {
        var picture = Ui.Still($"BattleLand/{land}", "Land").With(new WholeWindow { Fills = false });
        picture.At(Align.MiddleCenter, place * (picture.Rect.Size.X - 4), Down).Transform.LocalScale = new(place % 2 == 0 ? 1 : -1, 1, 1);
        return picture;
    }

    /// <summary>On the ground below a team.</summary>
    static SceneObject Light(string color) => Ui.Still("Effect/Glow", "Light").Set<Image>(light => light.Color = Color.Hex(color).WithAlpha(0.55f));

    /// <param name="before">How many of his kind come with him and have their place already.</param>
    static SceneObject Foe(int enemy, int before)
    {
        var foe = Figure($"Enemy/{enemy}", "Idle", 1);
        if (before % 2 == 1) foe.Get<FigureGraphic>()!.Skin = FighterLooks.Colleague;
        return foe;
    }

    static SceneObject Figure(string rig, string does, float way)
    {
        var figure = new FigureGraphic(rig) { TakesTaps = false, IsRealTime = true, Animation = does };
        figure.Skeleton.Scale = new(way, 1);
        return new SceneObject("Figure").Size(10, 10).With(figure);
    }
}
