using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>A field full of fighters against their bare figures, and a reckoned fight against the same one seen.</summary>
static class FightsBench
{
    const int Rounds = 4, WarmUp = 600, Frames = 300;
    /// <summary>Five leaders with twelve followers each, on both sides.</summary>
    static readonly TrialSide Ours = new([2, 4, 8, 31, 0], Troops: 12), Theirs = new([4002, 4003, 4005, 4012, 4014], Troops: 12);
    /// <summary>Nobody falls while the field is measured.</summary>
    const float Endless = 1e9f;

    public static IEnumerable<Measured> Measure()
    {
        DrawingBench.SkipPixels();
        using var folder = new PassingFolder();
        // The first rounds only warm up the runtime, which makes better code of what runs often.
        var crowds = Enumerable.Range(0, Rounds).Select(_ => Crowd(folder.Path)).ToArray();
        yield return new Measured($"fights: {crowds[0].Agents} fighters against their figures", crowds.Min(crowd => crowd.Fight) / crowds.Min(crowd => crowd.Figures), 1.5);
        yield return new Measured("fights: bytes allocated in a usual frame without a hit", crowds.Min(crowd => crowd.Bytes), 0);
        yield return new Measured("fights: reckoned, % of the time of one seen", 100 * Enumerable.Range(0, Rounds).Min(_ => Reckoned(folder.Path)) / Seen(folder.Path), 20);
    }

    /// <summary>The time of a frame of a fight and of the same figures alone, what a frame without a hit allocates, and how many fight.</summary>
    static (double Fight, double Figures, double Bytes, int Agents) Crowd(string folder)
    {
        using var loop = Open(folder);
        using var window = new GameWindow("Bench", (720, 1280));
        loop.Present += window.Show;
        var field = Place();
        foreach (var agent in field.Agents) (agent.HealthEngine.MaxHealth, agent.HealthEngine.CurrentHealth) = (Endless, Endless);
        field.Begin();
        var events = 0;
        Assets.Get<Event<DamageBeforeHit>>("eventDamageBeforeHit").AddListener(() => events++);
        for (var i = 0; i < WarmUp; i++) loop.Frame(GameHost.OffscreenFrame);

        var frame = () => loop.Frame(GameHost.OffscreenFrame);
        var (fight, figures, quiet) = (new double[Frames], new double[Frames], new List<double>());
        for (var i = 0; i < Frames; i++)
        {
            var (hits, before) = (events, GC.GetAllocatedBytesForCurrentThread());
            fight[i] = DrawingBench.Seconds(frame);
            if (events == hits) quiet.Add(GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Freeze(field);
        GameHost.Run(loop, 1);
        for (var i = 0; i < Frames; i++) figures[i] = DrawingBench.Seconds(frame);
        return (DrawingBench.Median(fight), DrawingBench.Median(figures), DrawingBench.Median([.. quiet]), field.Agents.Count);
    }

    /// <summary>Leaves of everybody only what is seen of him.</summary>
    static void Freeze(TrialFight field)
    {
        foreach (var agent in field.Agents)
        {
            agent.AnimationEngine.Play("Run", loop: true);
            foreach (var part in agent.Object.Components)
                if (part is Agent or StateMachine) part.Enabled = false;
        }
    }

    static double Reckoned(string folder)
    {
        using var loop = Open(folder);
        TrialRound.Play(1, Ours, Theirs);
        return DrawingBench.Seconds(() => TrialRound.Play(2, Ours, Theirs));
    }

    static double Seen(string folder)
    {
        using var loop = Open(folder);
        using var window = new GameWindow("Bench", (720, 1280));
        loop.Present += window.Show;
        Chance.Seed(2);
        var fight = Place();
        fight.Begin();
        return DrawingBench.Seconds(() =>
        {
            while (fight.HasWon is null) loop.Frame(GameHost.OffscreenFrame);
        });
    }

    static GameLoop Open(string folder)
    {
        var loop = new GameLoop();
        App.DataFolder = folder;
        DataManager.Init();
        return loop;
    }

    static TrialFight Place()
    {
        var fight = TrialFight.Open();
        TrialRound.Place(fight, TrialFight.Ours, Ours);
        TrialRound.Place(fight, TrialFight.Theirs, Theirs);
        return fight;
    }
}
