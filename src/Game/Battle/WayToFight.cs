namespace Brindlemoor.Game.Battle;

/// <summary>What one sees while a fight loads: its land and its name, and the team on the way to whoever waits there.</summary>
static class WayToFight
{
    /// <summary>How near the land is.</summary>
    const float Near = 1.25f;
    /// <summary>Like the five on a die, those farthest away first: nobody's fork reaches anybody else.</summary>
    static readonly (int Aside, int Up)[] Places = [(-1, 1), (1, 1), (0, 0), (-1, -1), (1, -1)];
    const int Copies = 2;

    [Template("Ways/" + SceneNames.Battle)]
    static SceneObject ToCampaign()
    {
        var level = DataManager.Base.BattleMap.Level;
        return Build(level.MapId, Localisation.Get("Battle/Number", $"{level.MapId + 1}-{level.Level + 1}"), Localisation.Get($"Name_Map_Battle/{level.MapId}"),
            DataManager.Save.BattleLocation.GetAllSelect.Select(static place => place.HeroId), level.ListCompetitor.Select(static enemy => enemy.EnemyId));
    }

    [Template("Ways/" + SceneNames.BossRaid)]
    static SceneObject ToRaid()
    {
        var boss = RaidRules.BossOf(RaidRules.Shown);
        return Build(RaidField.FindLand(), Localisation.Get("BossRaid/Number", RaidRules.Shown.MapId + 1), Localisation.Get($"Enemy_Name/{boss}"), DataManager.Save.BossRaid.HeroSelecting.Keys, [boss]);
    }

    static SceneObject Build(int land, string number, string name, IEnumerable<int> sent, IEnumerable<int> enemies)
    {
        // Whoever has sent nobody yet sees those whom he could send.
        var team = sent.Any() ? sent : DataManager.Base.HeroBattle.Dictionary.Keys.Where(static id => DataManager.Save.HeroNormal.Dictionary[id].IsCollected)
            .OrderByDescending(static id => DataManager.Save.HeroNormal.Dictionary[id].Level);
        SceneObject[] heroes = [.. team.Take(DataManager.Live.Config.Max_Slot_Battle).Select(static hero => Figure($"Stage/{hero}", "Run", -1))];
        SceneObject[] foes = [.. enemies.Select(static enemy => Figure($"Enemy/{enemy}", "Idle", 1))];
        return Ui.Box("Way").With([.. Enumerable.Range(-Copies, 2 * Copies + 1).Select(place => Land(land, place))]).With(WidePage.Build(isWide =>
            {
                Place(heroes, -1, isWide);
                Place(foes, 1, isWide);
            }, [.. foes, .. heroes]), UILoading.Snowfall(), WidePage.Build(static _ => { },
            Ui.Picture("Kit/Ribbon_Yellow", "Name").Size(860, 150).With(Ui.Text(name, 68).Set<Label>(static text => text.MinSize = 44).Fill(100, 38, 100, 14))
                .With(Ui.Picture("Kit/Counter", "Number").Size(320, 70).With(Ui.Text(number, 42).Fill(16, 4, 16, 4)).At(Align.UpperCenter, 0, 60)).At(Align.UpperCenter, 0, -150)));
    }

    /// <summary>Whoever comes alone is as large as he thinks he is.</summary>
    static void Place(SceneObject[] team, int side, bool isWide)
    {
        // Above the hint.
        var (middle, ground, apart, high, size) = isWide ? (560, -175, 250, 165, 2.1f) : (264, -230, 132, 250, 1.8f);
        foreach (var (place, figure) in team.Index())
        {
            var (aside, up) = team.Length == 1 ? (0, 0) : Places[place];
            figure.At(Align.MiddleCenter, side * middle + aside * apart, ground + up * high).Transform.LocalScale = new Vector3(team.Length == 1 ? size * 1.4f : size);
        }
    }

    /// <summary>Every other one is mirrored, so that it goes on where its neighbour ends.</summary>
    static SceneObject Land(int land, int place)
    {
        var picture = Ui.Still($"BattleLand/{land}", "Land").With(new WholeWindow { Fills = false });
        picture.At(Align.MiddleCenter, place * (picture.Rect.Size.X - 4) * Near, -160).Transform.LocalScale = new(place % 2 == 0 ? Near : -Near, Near, 1);
        return picture;
    }

    static SceneObject Figure(string rig, string does, float way)
    {
        var figure = new FigureGraphic(rig) { TakesTaps = false, IsRealTime = true, Animation = does };
        figure.Skeleton.Scale = new(way, 1);
        return new SceneObject("Figure").Size(10, 10).With(figure);
    }
}
