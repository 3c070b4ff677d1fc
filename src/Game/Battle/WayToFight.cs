namespace Brindlemoor.Game.Battle;

/// <summary>What one sees while a fight loads: its land and its name, and the team on the way to whoever waits there.</summary>
static class WayToFight
{
    /// <summary>How far down the land lies, so that what it is named after stands whole below the name.</summary>
    const float Down = -195;
    const int Copies = 2;
    /// <summary>How far they lean into their run, and by how much of a step each is ahead of the one before him.</summary>
    const float Lean = 5, Stride = 0.23f;

    /// <summary>Where somebody runs, from the middle outwards, how large and how broad he may be. Nobody's hat hides the feet of another.</summary>
    readonly record struct Spot(float X, float Y, float Size, float Broad = 350);
    static readonly Spot[] Tall = [new(190, -545, 2.7f), new(400, -340, 2.45f), new(165, -115, 2.2f), new(405, 50, 2.05f), new(165, 215, 1.85f)];
    static readonly Spot[] Wide = [new(340, -360, 2.6f), new(690, -265, 2.5f), new(970, -60, 2.25f), new(330, 45, 2), new(670, 125, 1.95f)];
    /// <summary>Whoever has nobody beside him has all the room.</summary>
    static readonly Spot TallAlone = new(275, -470, 3.6f, 500), WideAlone = new(520, -330, 3.4f, 700);
    static readonly Emitter Dust = new()
    {
        Pictures = ["Effect/Steam"], Rate = 7, Life = new(0.4f, 0.8f), Area = new(50, 6), Direction = new(30, 150), Speed = new(20, 90), Size = new(24, 66), Most = 8,
        Colors = new((0, Color.White.WithAlpha(0.9f)), (1, Color.Clear)),
    };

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
        SceneObject[] heroes = [.. team.Take(DataManager.Live.Config.Max_Slot_Battle).Select(static (hero, place) => Figure($"Stage/{hero}", -1, place))];
        SceneObject[] foes = [.. enemies.Index().Select(foe => Foe(foe.Item, foe.Index, enemies.Take(foe.Index).Count(before => before == foe.Item)))];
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

    /// <summary>Between both teams the ground stays free.</summary>
    static void Place(SceneObject[] team, int side, bool isWide)
    {
        foreach (var (figure, spot) in team.Zip(team.Length == 1 ? [isWide ? WideAlone : TallAlone] : isWide ? Wide : Tall))
        {
            var skeleton = figure.GetInChildren<FigureGraphic>()!.Skeleton;
            var area = skeleton.AreaIn(skeleton.CurrentAnimation);
            var size = Math.Min(spot.Size, spot.Broad / area.Width);
            figure.At(Align.MiddleCenter, side * (spot.X - (area.X + area.Width / 2) * size), spot.Y).Transform.LocalScale = new Vector3(size);
            figure.Transform.LocalAngle = side * Lean;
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
    static SceneObject Foe(int enemy, int place, int before)
    {
        var foe = Figure($"Enemy/{enemy}", 1, place);
        if (before % 2 == 1) foe.GetInChildren<FigureGraphic>()!.Skin = FighterLooks.Colleague;
        return foe;
    }

    static SceneObject Figure(string rig, float way, int place)
    {
        var figure = new FigureGraphic(rig) { TakesTaps = false, IsRealTime = true, Animation = "Run" };
        figure.Skeleton.Scale = new(way, 1);
        figure.Skeleton.Advance(place * Stride);
        return new SceneObject("Runner").Size(10, 10).With(new SceneObject("Dust").Size(10, 10).With(new ParticleGraphic { Emitter = Dust, IsRealTime = true }), new SceneObject("Figure").Size(10, 10).With(figure));
    }
}
