namespace Brindlemoor.Game;

/// <summary>What hens, the balloon and a storm cost a village that works.</summary>
static class WeatherBench
{
    const int Rounds = 15, Frames = 100, Villagers = 30;
    /// <summary>One that has all three.</summary>
    const int Warmwater = 3;
    /// <summary>So many seconds after its begin a storm rages most.</summary>
    const int Worst = 40;
    /// <summary>From a change until everything flies as it does from then on.</summary>
    const double Settling = 2.2;

    static SOTemperatureSnowStorm Storm => Assets.Get<SOTemperatureSnowStorm>();

    public static IEnumerable<Measured> Measure()
    {
        using var game = new MeasuredGame(SceneNames.Normal);
        SettledVillage.MoveTo(Warmwater);
        game.Run(1);
        SettledVillage.Settle(Villagers, game.Run);
        SettledVillage.Staff();
        game.Run(10);
        if (Scenes.Find<BalonActor>() == null) Assets.Get<SOBalonSpawn>().Spawn(default).Enter();
        var hens = Scenes.FindAll<AnimalActor>();
        List<Actor> guests = [.. hens, .. Scenes.FindAll<BalonActor>()];
        // People change what they do: each storm is compared with the calm just before it.
        var ratios = new double[Rounds];
        for (var round = 0; round < Rounds; round++)
        {
            var quiet = Frame(game, () => Calm(guests));
            ratios[round] = Frame(game, () => Rage(guests)) / quiet;
        }
        yield return new Measured("village: with hens, balloon and storm to without", DrawingBench.Median(ratios), 1.1);
    }

    static double Frame(MeasuredGame game, Action change)
    {
        change();
        game.Run(Settling);
        return DrawingBench.Median(game.Frames(Frames));
    }

    static void Calm(List<Actor> guests)
    {
        foreach (var guest in guests) guest.Object.Active = false;
        DataManager.Save.Temperature.ExecuteSecondsSnowStorm = 0;
    }

    static void Rage(List<Actor> guests)
    {
        foreach (var guest in guests)
        {
            guest.Object.Active = true;
            guest.State.Set(guest is BalonActor ? StateType.Work : StateType.Free);
        }
        DataManager.Save.Temperature.OpenSnowStorm(DataManager.Live.Config.Temperature_SnowStorm_TimeDurationSeconds - Worst);
        Storm.Exit();
        Storm.Enter();
    }
}
