namespace Brindlemoor.Game;

/// <summary>Heroes who rise, their collection, and what all of them do for the village.</summary>
static class HeroesBench
{
    /// <summary>Other programs disturb and code is compiled on its way: of each frame the best round counts.</summary>
    const int Rounds = 6, Opening = 30, Asked = 1000, Farmer = 2;

    static SOHero Heroes => Assets.Get<SOHero>();
    static GameScene Scene => GameScene.Instance!;

    public static IEnumerable<Measured> Measure()
    {
        DrawingBench.SkipPixels();
        var folder = Directory.CreateTempSubdirectory("brindlemoor-").FullName;
        using (var loop = new GameLoop())
        using (var window = new GameWindow("Bench", (720, 1280)))
        {
            loop.Present += window.Show;
            (App.DataFolder, App.IsOnline) = (folder, false);
            Start.Run(SceneNames.Normal);
            GameHost.Run(loop, 1);
            foreach (var hero in Heroes.Values) Win(hero);
            GameHost.Run(loop, 5);
            yield return new Measured("heroes: bytes for all they do for the village", BytesAsked(), 0);
            yield return new Measured("heroes: longest frame of the collection's opening", Opens(loop, () => Scene.Show<UIHeroCollectionNormal>(), () => Scene.Hide<UIHeroCollectionNormal>()), 2);
            yield return new Measured("heroes: longest frame of the gear's opening with 2,000 pieces", Gear(loop), 2);
            var raised = Enumerable.Range(0, Rounds).Select(_ => Raise(loop)).ToList();
            yield return new Measured("heroes: longest frame of a hero's whole rise", Best(raised.ConvertAll(round => round.Frames)), 2);
            yield return new Measured("heroes: KB a level", raised.Min(round => round.Bytes) / 1024, 16);
        }
        Directory.Delete(folder, true);
    }

    static void Win(Hero hero)
    {
        var id = hero.HeroData.HeroId;
        SOCollectHero.Instance!.Collect(id, 1);
        if (hero.HeroEntity!.Craft > 0) hero.HeroSave!.CraftHero();
        foreach (var skin in DataManager.Base.SkinHero.SkinDictionary[id]) DataManager.Save.SkinHero.UnlockSkin(id, skin.SkinId);
        if (hero.HeroBattleEntity is null) return;
        foreach (var kind in DataManager.Base.Gear.Gear.Values.Where(kind => kind.Role == hero.HeroBattleEntity.Role))
            DataManager.Save.Gear.CollectGear(new GearData { Id = kind.GearId, Rarity = GearRarity.Ultimate, Value = 1 });
        Assets.Get<SOWardrobe>().PutOnBest(hero);
    }

    static double BytesAsked()
    {
        var heroes = Heroes.Values;
        var best = double.MaxValue;
        for (var round = 0; round < Rounds; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < Asked; i++)
                foreach (var hero in heroes) hero.GetStatHero(StatType.Profit);
            best = Math.Min(best, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return best;
    }

    static double Gear(GameLoop loop)
    {
        for (var i = DataManager.Save.Gear.GearCollect.Count; i < 2000; i++)
            DataManager.Save.Gear.CollectGear(new GearData { Id = i % 12, Rarity = (GearRarity)(i / 12 % 6), Tier = i / 72 % 3, Value = 1 });
        var hero = Heroes.Get(Farmer)!;
        hero.HeroSave!.Star = 1;
        var page = Scene.Show<UIHeroDetailNormal>(hero)!;
        var longest = Opens(loop, () => page.ShowView<UIHeroGear>(), () => page.ShowView<UIHeroInfoDetailItemNormal>());
        page.Hide();
        GameHost.Run(loop, 1);
        return longest;
    }

    static double Opens(GameLoop loop, Action open, Action close)
    {
        var rounds = new List<double[]>();
        for (var round = 0; round <= Rounds; round++)
        {
            rounds.Add([.. Enumerable.Range(0, Opening).Select(i => DrawingBench.Seconds(() =>
            {
                if (i == 0) open();
                loop.Frame(GameHost.OffscreenFrame);
            }))]);
            close();
            GameHost.Run(loop, 1);
        }
        return Best(rounds);
    }

    /// <summary>From the first level to the last with a finger on the button, which only leaves it for the stars.</summary>
    static (double[] Frames, double Bytes) Raise(GameLoop loop)
    {
        var hero = Heroes.Get(Farmer)!;
        var save = hero.HeroSave!;
        (save.Level, save.Star, save.Fragment) = (0, 0, 1e6);
        foreach (var type in new[] { MaterialType.YellowStar, MaterialType.RedStar }) new MaterialData { Type = type }.Save.Value = 1e9;
        Scene.Show<UIHeroDetailNormal>(hero);
        GameHost.Run(loop, 1);
        var button = Scenes.Find<UILevelUpHero>()!.btnLevelUp.Object.Rect;
        var at = button.ToWorld(button.Rect.Center);
        var (frames, bytes) = (new List<double>(), 0L);
        while (true)
        {
            Input.Push(InputEvent.Down(at));
            while (!save.IsReachedLevelCapacity)
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                frames.Add(DrawingBench.Seconds(() => loop.Frame(GameHost.OffscreenFrame)));
                bytes += GC.GetAllocatedBytesForCurrentThread() - before;
            }
            Input.Push(InputEvent.Up(at));
            if (save.IsReachedStarCapacity) break;
            Assets.Get<SOStarUpHero>().StarUp(Farmer);
            frames.Add(DrawingBench.Seconds(() => loop.Frame(GameHost.OffscreenFrame)));
        }
        Scene.Hide<UIHeroDetailNormal>();
        GameHost.Run(loop, 1);
        return ([.. frames], bytes / (double)save.Level);
    }

    /// <summary>The longest frame as a ratio to the median.</summary>
    static double Best(List<double[]> rounds)
    {
        double[] best = [.. Enumerable.Range(0, rounds.Min(round => round.Length)).Select(i => rounds.Min(round => round[i]))];
        return best.Max() / DrawingBench.Median([.. best]);
    }
}
