using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>Draws whole fights of the campaign and the raids as a player sees them, from the line-up to the result.</summary>
static class FightFilm
{
    const int Columns = 5, Rows = 2, Width = 540, Height = 960;
    /// <summary>Guards first, then those who help and shoot.</summary>
    static readonly int[] Team = [2, 9, 1, 14, 29];

    public static int Run(string[] args)
    {
        if (args.Length < 2 || !args.Skip(1).All(static arg => int.TryParse(arg.TrimStart('r'), out var number) && number > 0))
        {
            Console.Error.WriteLine("film needs a folder for the pictures and the numbers of fights from 1 on, those of raids with an r before them.");
            return 2;
        }
        Directory.CreateDirectory(args[0]);
        foreach (var wanted in args.Skip(1))
        {
            // The first time one learns how long it takes.
            var seconds = Play(wanted, null, 0);
            using var strip = new FilmStrip(Columns, Rows, Width, Height);
            Play(wanted, strip, seconds / (Columns * Rows - 2));
            strip.Save(Path.Combine(args[0], $"{wanted}.png"));
            Console.WriteLine($"{wanted}: {seconds:0} s");
        }
        return 0;
    }

    /// <summary>Answers how long it took until the result was shown.</summary>
    static double Play(string fight, FilmStrip? strip, double pause)
    {
        var folder = Directory.CreateTempSubdirectory("brindlemoor-").FullName;
        try
        {
            using var loop = new GameLoop();
            App.DataFolder = folder;
            var isRaid = fight[0] == 'r';
            Start.Run(isRaid ? SceneNames.BossRaid : SceneNames.Battle);
            GameHost.Run(loop, 0.5);
            Prepare(isRaid, int.Parse(fight.TrimStart('r')) - 1);
            // Some draw as soon as they come.
            Chance.Seed(5);
            // The right land and the right enemies stand there from the beginning.
            Scenes.Load(isRaid ? SceneNames.BossRaid : SceneNames.Battle);
            GameHost.Run(loop, 0.5);
            foreach (var hero in Team) Assets.Get<Event<int>>("eventSelectHero").Raise(hero);
            GameHost.Run(loop, 1.5);
            var taken = 0;
            void Take()
            {
                strip?.Take(taken % Columns, taken / Columns);
                taken++;
            }
            Take();
            Scenes.FindAll<Button>().FindLast(static button => button.Name == "Fight")!.Click();
            var passed = 0.0;
            for (var next = pause; !IsOver && passed < 200; passed += GameHost.OffscreenFrame)
            {
                loop.Frame(GameHost.OffscreenFrame);
                if (strip is null || passed < next || taken >= Columns * Rows - 1) continue;
                Take();
                next += pause;
            }
            GameHost.Run(loop, 1.5);
            taken = Columns * Rows - 1;
            Take();
            return passed;
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    static bool IsOver => GameScene.Instance is { } scene && (scene.IsShow<UIBattleWin>() || scene.IsShow<UIBattleLose>() || scene.IsShow<UIBossRaidWin>() || scene.IsShow<UIBossRaidLose>());

    /// <summary>Heroes as strong as those who wait for them.</summary>
    static void Prepare(bool isRaid, int number)
    {
        var (save, data) = (DataManager.Save, DataManager.Base);
        int level;
        if (isRaid)
        {
            save.BossRaid.Map = number;
            level = data.BossRaid.Dictionary[number].BossRaidMapDictionary.Values.Max(static wave => wave.ListCompetitor.Max(static enemy => enemy.EnemyLevel));
        }
        else
        {
            var perLand = data.BattleMap.Dictionary[0].List.Count;
            (save.BattleMap.Map, save.BattleMap.Level, save.BattleMap.IsAutoActiveSkill) = (number / perLand, number % perLand, true);
            level = data.BattleMap.Level.ListCompetitor.Max(static enemy => enemy.EnemyLevel);
        }
        foreach (var hero in Team)
        {
            var row = save.HeroNormal.Dictionary[hero];
            (row.IsUnlocked, row.IsCollected, row.Fragment, row.Level) = (true, true, 0, level);
        }
    }
}
