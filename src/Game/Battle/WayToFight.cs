namespace Brindlemoor.Game.Battle;

/// <summary>What one sees while a fight loads: its land and its name, and the team on the way to whoever waits there.</summary>
static class WayToFight
{
    /// <summary>How far down the land lies, so that what it is named after stands whole below the name.</summary>
    const float Down = -195;
    /// <summary>So many stand in front, and the others behind them.</summary>
    const int Front = 2;
    /// <summary>How much smaller those look, and how much of somebody his neighbour hides, at least and at most.</summary>
    const float Farther = 0.82f, Shoulder = 0, Hidden = 0.1f;
    const int Copies = 2;
    /// <summary>Of those in front one leads; his neighbour stands so much higher behind him, and looks so much smaller.</summary>
    const float Behind = 46, Second = 0.86f;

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

    /// <summary>Both teams stand in two rows and fill the same room above the hint. Between them the ground stays free.</summary>
    static void Place(SceneObject[] team, int side, bool isWide)
    {
        var (free, broad, near, far, size) = isWide ? (235, 600, -360, -20, 2.4f) : (30, 500, -400, -45, 2.12f);
        PlaceRow([.. team.Take(Front)], side, free, broad, near, size, Second, Behind);
        PlaceRow([.. team.Skip(Front)], side, free, broad, far, size * Farther);
    }

    /// <summary>From the middle outwards, shoulder to shoulder. Only whoever is too broad for the room is drawn smaller, with all beside him.</summary>
    /// <param name="second">How large those beside the first look.</param>
    /// <param name="behind">How much higher they stand.</param>
    static void PlaceRow(SceneObject[] row, int side, float free, float broad, float ground, float size, float second = 1, float behind = 0)
    {
        var areas = Array.ConvertAll(row, static figure => figure.Get<FigureGraphic>()!.Skeleton.AreaIn(figure.Get<FigureGraphic>()!.Animation));
        var all = areas.Select((area, place) => area.Width * (place == 0 ? 1 : second)).Sum();
        var (usual, hiding) = (all / Math.Max(1, row.Length), Math.Max(1, row.Length - 1));
        var hidden = Math.Clamp((all - broad / size) / hiding, usual * Shoulder, usual * Hidden);
        all -= hidden * (row.Length - 1);
        size = Math.Min(size, broad / all);
        var gap = (broad - all * size) / (row.Length + 1);
        var at = free + gap;
        foreach (var (place, (figure, area)) in row.Zip(areas).Index())
        {
            var own = place == 0 ? size : size * second;
            figure.At(Align.MiddleCenter, side * (at - area.X * own), place == 0 ? ground : ground + behind).Transform.LocalScale = new Vector3(own);
            at += area.Width * own - hidden * size + gap;
        }
    }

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
