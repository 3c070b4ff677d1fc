/*
 * Wins every hero with skins and gear, then measures what their bonuses allocate, how smoothly the
 * collection and the gear open, and a hero's rise from level 0 to the last star. All of it shares
 * one running game and its save, so the order counts: the heroes are won first, and Raise comes
 * last because it resets the hero that Gear shows. Opens repeats an opening for both pages, and
 * MeasuredGame supplies the frames.
 */
namespace Brindlemoor.Game;

/// <summary>Heroes who rise, their collection, and what all of them do for the village.</summary>
static class HeroesBench
{
    /// <summary>The runtime makes better code only of what has run some thirty times.</summary>
    const int Openings = 90;
    const int Rounds = 12, Opening = 30, Asked = 1000, Farmer = 2;

    static SOHero Heroes => Assets.Get<SOHero>();
    static GameScene Scene => GameScene.Instance!;

    public static IEnumerable<Measured> Measure()
    {
        using var game = new MeasuredGame(SceneNames.Normal);
        foreach (var hero in Heroes.Values) Win(hero);
        game.Run(5);
        yield return new Measured("heroes: bytes for all they do for the village", BytesAsked(), 0);
        yield return new Measured("heroes: longest frame of the collection's opening", Opens(game, () => Scene.Show<UIHeroCollectionNormal>(), () => Scene.Hide<UIHeroCollectionNormal>()), 2);
        yield return new Measured("heroes: longest frame of the gear's opening with 2,000 pieces", Gear(game), 2);
        // The list keeps the rounds, because two measures read them; a lazy query would raise the
        // hero anew for each.
        var raised = Enumerable.Range(0, Rounds).Select(_ => Raise(game)).ToList();
        yield return new Measured("heroes: longest frame of a hero's whole rise", MeasuredGame.Longest(raised.ConvertAll(round => round.Frames)), 2);
        yield return new Measured("heroes: KB a level", raised.Min(round => round.Bytes) / 1024, 10);
    }

    static void Win(Hero hero)
    {
        var id = hero.HeroData.HeroId;
        SOCollectHero.Instance!.Collect(id, 1);
        if (hero.HeroEntity!.Craft > 0) hero.HeroSave!.CraftHero();
        foreach (var skin in DataManager.Base.SkinHero.SkinDictionary[id]) DataManager.Save.SkinHero.UnlockSkin(id, skin.SkinId);
        // Gear goes by the role in battle, so a hero without a battle entity gets none.
        if (hero.HeroBattleEntity is null) return;
        foreach (var kind in DataManager.Base.Gear.Gear.Values.Where(kind => kind.Role == hero.HeroBattleEntity.Role))
            DataManager.Save.Gear.CollectGear(new GearData { Id = kind.GearId, Rarity = GearRarity.Ultimate, Value = 1 });
        // Only after the gear is collected is there something to choose from.
        Assets.Get<SOWardrobe>().PutOnBest(hero);
    }

    /// <summary>
    /// Gives the bytes of a whole round, 1,000 questions to every hero, and not of one question.
    /// The least round counts, so what only the first ones allocate falls away.
    /// </summary>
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

    static double Gear(MeasuredGame game)
    {
        // Goes on from what the heroes have won already. The divisors run through 12 * 6 * 3 = 216
        // different pieces before they repeat: i = 100 gives id 4, rarity 2 and tier 1.
        for (var i = DataManager.Save.Gear.GearCollect.Count; i < 2000; i++)
            DataManager.Save.Gear.CollectGear(new GearData { Id = i % 12, Rarity = (GearRarity)(i / 12 % 6), Tier = i / 72 % 3, Value = 1 });
        var hero = Heroes.Get(Farmer)!;
        hero.HeroSave!.Star = 1;
        var page = Scene.Show<UIHeroDetailNormal>(hero)!;
        // The page stays open and only its view changes, so the page's own opening isn't in the
        // frames.
        var longest = Opens(game, () => page.ShowView<UIHeroGear>(), () => page.ShowView<UIHeroInfoDetailItemNormal>());
        page.Hide();
        game.Run(1);
        return longest;
    }

    static double Opens(MeasuredGame game, Action open, Action close)
    {
        var rounds = new List<double[]>();
        for (var round = 0; round < Openings; round++)
        {
            // Only the opening and the frames after it are kept; closing and the second of rest go
            // unmeasured.
            rounds.Add(game.Frames(Opening, open));
            close();
            game.Run(1);
        }
        return MeasuredGame.Longest(rounds);
    }

    /// <summary>From the first level to the last with a finger on the button, which only leaves it for the stars.</summary>
    static (double[] Frames, double Bytes) Raise(MeasuredGame game)
    {
        // Each round starts again from level 0 with plenty of fragments and stars, so that all
        // rounds climb the same way and none stops for want of material.
        var hero = Heroes.Get(Farmer)!;
        var save = hero.HeroSave!;
        (save.Level, save.Star, save.Fragment) = (0, 0, 1e6);
        foreach (var type in new[] { MaterialType.YellowStar, MaterialType.RedStar }) new MaterialData { Type = type }.Save.Value = 1e9;
        Scene.Show<UIHeroDetailNormal>(hero);
        game.Run(1);
        // The place is read after the page has run for a second, since the press below goes to a
        // point and not to the button itself.
        var button = Scenes.Find<UILevelUpHero>()!.btnLevelUp.Object.Rect;
        var at = button.ToWorld(button.Rect.Center);
        var (frames, bytes) = (new List<double>(), 0L);
        while (true)
        {
            Input.Push(InputEvent.Down(at));
            // The held button has to raise the level on its own: nothing else in this loop does,
            // and it ends only at the level capacity of the present star.
            while (!save.IsReachedLevelCapacity)
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                frames.Add(game.Frame());
                bytes += GC.GetAllocatedBytesForCurrentThread() - before;
            }
            Input.Push(InputEvent.Up(at));
            // Asked after the finger is lifted, so that the last round doesn't leave the button
            // pressed for the next one.
            if (save.IsReachedStarCapacity) break;
            Assets.Get<SOStarUpHero>().StarUp(Farmer);
            // The frame after a new star counts for the longest frame, but its bytes aren't added
            // to those of the levels.
            frames.Add(game.Frame());
        }
        Scene.Hide<UIHeroDetailNormal>();
        game.Run(1);
        // The rise began at level 0, so the level reached is also the number of levels gained.
        return ([.. frames], bytes / (double)save.Level);
    }
}
