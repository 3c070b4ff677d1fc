namespace Brindlemoor.Game.Battle;

/// <summary>What one sees while a fight loads: its land and its name, and the team on the way to whoever waits there.</summary>
static class WayToFight
{
    /// <summary>How near the land is.</summary>
    const float Near = 1.25f;
    /// <summary>From the one who leads on: how far behind him, and how far from the player. Three ranks, in the gaps of one another.</summary>
    static readonly (float Behind, float Away)[] Places = [(0, 0), (0.1f, 1), (1, 0.06f), (1, 1.06f), (0.55f, 0.5f)];
    /// <summary>How much smaller the last rank looks, and how much larger their leader is.</summary>
    const float Farther = 0.24f, Leader = 1.2f;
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
        var (warm, cold) = (Light("#FFB45A"), Light("#FF4D6A"));
        return Ui.Box("Way").With([.. Enumerable.Range(-Copies, 2 * Copies + 1).Select(place => Land(land, place))]).With(WidePage.Build(isWide =>
            {
                Place(heroes, warm, -1, isWide);
                Place(foes, cold, 1, isWide);
            }, [warm, cold, .. FromAfar(foes), .. FromAfar(heroes)]), UILoading.Snowfall(), WidePage.Build(static _ => { },
            Ui.Picture("Kit/Ribbon_Yellow", "Name").Size(860, 150).With(Ui.Text(name, 68).Set<Label>(static text => text.MinSize = 44).Fill(100, 38, 100, 14))
                .With(Ui.Picture("Kit/Counter", "Number").Size(320, 70).With(Ui.Text(number, 42).Fill(16, 4, 16, 4)).At(Align.UpperCenter, 0, 60)).At(Align.UpperCenter, 0, -150)));
    }

    /// <summary>Whoever is nearer hides those behind him.</summary>
    static IEnumerable<SceneObject> FromAfar(SceneObject[] team) => team.Index().OrderByDescending(static one => Places[one.Index].Away).Select(static one => one.Item);

    /// <summary>Between both teams the ground stays free. Theirs is led by somebody large, and whoever comes alone is as large as he thinks he is.</summary>
    static void Place(SceneObject[] team, SceneObject light, int side, bool isWide)
    {
        // Above the hint.
        var (free, broad, ground, deep, size) = isWide ? (320, 430, -350, 330, 2.3f) : (222, 200, -480, 490, 1.95f);
        light.At(Align.MiddleCenter, side * (free + broad / 2), ground + deep / 2).Size(broad * 4, deep * 2);
        foreach (var (place, figure) in team.Index())
        {
            var (behind, away) = team.Length == 1 ? (0.4f, 0.45f) : Places[place];
            figure.At(Align.MiddleCenter, side * (free + behind * broad), ground + away * deep);
            figure.Transform.LocalScale = new Vector3(size * (1 - Farther * away) * (team.Length == 1 ? 1.5f : place == 0 && side > 0 ? Leader : 1));
        }
    }

    /// <summary>Every other one is mirrored, so that it goes on where its neighbour ends.</summary>
    static SceneObject Land(int land, int place)
    {
        var picture = Ui.Still($"BattleLand/{land}", "Land").With(new WholeWindow { Fills = false });
        picture.At(Align.MiddleCenter, place * (picture.Rect.Size.X - 4) * Near, -160).Transform.LocalScale = new(place % 2 == 0 ? Near : -Near, Near, 1);
        return picture;
    }

    /// <summary>On the ground below a team.</summary>
    static SceneObject Light(string color) => Ui.Still("Effect/Glow", "Light").Set<Image>(light => light.Color = Color.Hex(color).WithAlpha(0.55f));

    static SceneObject Figure(string rig, string does, float way)
    {
        var figure = new FigureGraphic(rig) { TakesTaps = false, IsRealTime = true, Animation = does };
        figure.Skeleton.Scale = new(way, 1);
        return new SceneObject("Figure").Size(10, 10).With(figure);
    }
}
