/*
 * Films skills in staged fights without a player and saves one sheet of pictures for each id. Run
 * prepares a passing data folder and a single game loop that all ids share; Draw then lays out the
 * sheet and has Film play the cast twice, with FilmEntrance before it for bosses. Each film opens
 * its own fight, steps the loop to the listed moments and takes a picture at each. Film also
 * measures health before and after, and the result against the lone dummy is printed.
 */
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>Draws what each skill looks like: moment after moment, above against a lone dummy, below in the middle of a fight.</summary>
static class SkillStrips
{
    /// <summary>
    /// Eight moments in four columns fill two rows per film. All three lists of moments need the
    /// same length, because rows are counted from Moments alone, and rising order, because time
    /// only runs forward.
    /// </summary>
    const int Columns = 4, Width = 480, Height = 340;
    /// <summary>Seconds after he has begun. A blow lands at 0.62.</summary>
    static readonly float[] Moments = [0.4f, 0.6f, 0.7f, 0.82f, 1, 1.3f, 1.7f, 2.4f];
    /// <summary>That of a boss lands at 2, and he walks in for three seconds.</summary>
    static readonly float[] BossMoments = [0.1f, 0.6f, 1.3f, 1.95f, 2.1f, 2.4f, 2.8f, 3.3f], Entrance = [0.15f, 0.6f, 1.1f, 1.6f, 2.2f, 2.8f, 3.2f, 3.8f];

    public static int Run(string[] args)
    {
        // With only a folder given, the check on numbers passes and every key of HeroBattle is
        // drawn. Anything that is no whole number ends the run before a folder is made.
        if (args.Length == 0 || !args.Skip(1).All(arg => int.TryParse(arg, out _)))
        {
            Console.Error.WriteLine("skills needs a folder for the pictures; after it may stand the numbers of heroes and enemies.");
            return 2;
        }
        Directory.CreateDirectory(args[0]);
        using var folder = new PassingFolder();
        // Declared after the folder and therefore disposed before it, so the loop has ended when
        // the folder is deleted.
        using var loop = new GameLoop();
        App.DataFolder = folder.Path;
        DataManager.Init();
        var wanted = args.Length > 1 ? args.Skip(1).Select(int.Parse) : DataManager.Base.HeroBattle.Dictionary.Keys;
        foreach (var id in wanted) Draw(loop, id, Path.Combine(args[0], $"{id}.png"));
        return 0;
    }

    static void Draw(GameLoop loop, int id, string file)
    {
        var isBoss = DataManager.Base.SkillShape.Get(id) is { IsBoss: true };
        // 2 * 8 / 4 = 4 rows, or 6 for a boss: the lone dummy in rows 0 and 1, the crowd in 2 and
        // 3, the entrance in 4 and 5, though that is filmed first.
        using var strip = new FilmStrip(Columns, (isBoss ? 3 : 2) * Moments.Length / Columns, Width, Height);
        if (isBoss) FilmEntrance(loop, strip, 2 * Moments.Length / Columns, id);
        var alone = Film(loop, strip, 0, id, [(1.8f, 0)]);
        Film(loop, strip, Moments.Length / Columns, id, [(1.6f, 0), (2.7f, 1.6f), (2.7f, -1.6f), (4.4f, 0.8f), (4.4f, -0.8f)]);
        strip.Save(file);
        Console.WriteLine($"{id}: {alone}");
    }

    /// <summary>A boss comes out of the gate and walks to his place.</summary>
    static void FilmEntrance(GameLoop loop, FilmStrip strip, int row, int id)
    {
        const float pace = 3;
        var fight = TrialFight.Open();
        (Camera.Main!.Size, Camera.Main.Transform.Position) = (10, new Vector3(0, 2, 0));
        var boss = TrialLineup.Add(fight, TrialFight.Theirs, id, new(6, 0));
        boss.MovementEngine.FlipFacingDirection();
        boss.AnimationEngine.Play("Run", loop: true);
        var passed = 0f;
        foreach (var (i, moment) in Entrance.Index())
        {
            // The time passed carries over from picture to picture, so only the frames up to the
            // next moment are run.
            for (; passed < moment; passed += (float)GameHost.OffscreenFrame)
            {
                // Three seconds at pace 3 bring him about 9 units to the left, from x = 6 to
                // around -3. The last two moments, 3.2 and 3.8, show him standing.
                if (passed < 3) boss.Transform.Position -= new Vector3(pace * (float)GameHost.OffscreenFrame, 0, 0);
                else boss.AnimationEngine.Play("Idle", loop: true);
                loop.Frame(GameHost.OffscreenFrame);
            }
            strip.Take(i % Columns, row + i / Columns);
        }
    }

    /// <summary>Lets him cast once among people who only stand there. Answers what the first of them lost.</summary>
    static string Film(GameLoop loop, FilmStrip strip, int row, int id, (float X, float Y)[] enemies)
    {
        var fight = TrialFight.Open();
        var isBoss = DataManager.Base.SkillShape.Get(id) is { IsBoss: true };
        // Both films of an id begin with the same seed.
        Chance.Seed(id);
        (Camera.Main!.Size, Camera.Main.Transform.Position) = (11.5f, new Vector3(0.8f, 1, 0));
        var caster = TrialLineup.Add(fight, TrialFight.Ours, id, new(-1.6f, 0));
        Agent[] friends = [TrialLineup.Add(fight, TrialFight.Ours, 2, new(-3.2f, 1.3f)), TrialLineup.Add(fight, TrialFight.Ours, 9, new(-3.2f, -1.3f))];
        Agent[] dummies = [.. enemies.Select((at, i) => TrialLineup.Add(fight, TrialFight.Theirs, 4001 + i, new(at.X, at.Y)))];
        // Bosses look for heroes.
        if (isBoss) foreach (var dummy in dummies) dummy.Identifier.Tagger!.AddTag(Tagger.Hero);
        fight.Begin();
        // With every brain locked nobody acts by his own choice, so what is measured comes from
        // the forced cast.
        foreach (var agent in fight.Agents) agent.BrainEngine.SetLock(true);
        // Friends go down to 40% of their health, say from 1000 to 400, to leave room for a
        // healing skill to show.
        foreach (var friend in friends) friend.HealthEngine.CurrentHealth *= 0.4f;
        // A boss comes in his own way first.
        GameHost.Run(loop, isBoss ? 7 : 0.3);
        // Read only after the run-in, so nothing lost before the cast is counted.
        var before = dummies[0].HealthEngine.CurrentHealth;
        float[] hurt = [.. friends.Select(friend => friend.HealthEngine.CurrentHealth)];
        var skill = caster.SkillCaster.GetSkillById(0)!;
        skill.ResetCooldown();
        caster.SkillCaster.ForceCastSkillById(0);
        // The pictures begin when he has walked up to his enemy.
        for (var i = 0; i < 200 && skill is { IsExecuting: false } or TreeSkill { CurrentTask: MoveToTargetTask }; i++) loop.Frame(GameHost.OffscreenFrame);
        // Time counts from the end of the wait above. That wait gives up after 200 frames, so a
        // skill that never starts still gets its pictures.
        var passed = 0f;
        foreach (var (i, moment) in (isBoss ? BossMoments : Moments).Index())
        {
            GameHost.Run(loop, moment - passed);
            passed = moment;
            strip.Take(i % Columns, row + i / Columns);
        }
        // Eight more seconds let late effects enter the numbers, though no picture shows them.
        GameHost.Run(loop, 8);
        // The gain is that of whichever friend gained more. One strike is given as a measure: a
        // loss of 300 beside a strike of 100 is worth three strikes.
        return $"the dummy lost {before - dummies[0].HealthEngine.CurrentHealth:0.#}, a friend gained {friends.Zip(hurt,
            (friend, was) => friend.HealthEngine.CurrentHealth - was)
            .Max():0.#}, one strike is {caster.StatEngine.GetValue(Stat.Damage) * caster.StatEngine.GetValue(Stat.SkillDamage):0.#}";
    }
}
