/*
 * Checks what the hour does to the village, and what the furnace does to its snow, grass and
 * flowers. The tests set the saved clock to an hour and then either let simulated time run, so
 * that the village reacts by itself, or call Tick on the lights to have the answer at once. Those
 * about the furnace light it or raise its tier, wait for the slow change, and read the sprites and
 * colours that Thaw and its flowers show. Stoked provides fuel first, so that a fire does not die
 * in the middle of a test.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class ClockTests
{
    /// <summary>Lives in the garden and wakes everybody early.</summary>
    const int Friend = 100;

    static TimeModelSave Clock => DataManager.Save.TimeModel;

    [Theory]
    [InlineData(0, 0, StateType.Sleep), InlineData(5, 58, StateType.Sleep), InlineData(6, 0, StateType.Work), InlineData(12, 0, StateType.Eat)]
    [InlineData(15, 0, StateType.Work), InlineData(20, 58, StateType.Work), InlineData(23, 30, StateType.Eat)]
    public void The_hour_decides_what_the_village_does(int hour, int minute, StateType activity)
    {
        using var village = new Village();
        Clock.SetTime(hour, minute);
        // SetTime is followed by a little more than one game minute, so that the clock steps on
        // and settles the activity. At 5:58 this must still leave people asleep.
        village.Run.Run(DataManager.Live.Config.Time_SecondsGameMinutesInGame + 0.1);
        Assert.Equal(activity, Clock.Model!.State);
    }

    [Fact]
    public void The_clock_tells_when_people_get_up_also_when_a_friend_shortens_the_night()
    {
        using var village = new Village();
        var friend = SOHeroSystem.Instance!.Data.Get(Friend)!;
        (friend.HeroSave!.IsUnlocked, friend.HeroSave.IsCollected, friend.HeroSave.Level) = (true, true, 15);
        friend.HeroData.CurrentLevel = 15;
        friend.HeroData.UpdateStat();
        // The bonus is worked out from the heroes' figures, so it has to follow the new level;
        // otherwise the night would keep its length.
        Assets.Get<SOGardenStat>().CalculatorBonus();
        Clock.SetTime(4, 0);
        village.Run.Run(1);
        // Read at four, well before anybody wakes, to be compared with the hour that really comes.
        var told = Scenes.Find<UIFixTime>()!._activity.Text;

        village.Run.RunUntil(static () => Clock.Model!.State != StateType.Sleep, 120);

        // Guards the comparison below: an ordinary night ends at 6:00, so a minute other than 0
        // shows that the friend did shorten it.
        Assert.NotEqual(0, Clock.Model!.Minute);
        Assert.EndsWith($" {Clock.Model}", told);
    }

    [Fact]
    public void Midnight_comes_once()
    {
        using var village = new Village();
        var nights = 0;
        Assets.Get<Event>("evtDayChange").AddListener(() => nights++);
        Clock.SetTime(23, 58);
        // Long enough to pass midnight and a little more, which would reveal a second event in the
        // first minutes of the day.
        village.Run.Run(4);
        Assert.Equal((1, 1, 0), (nights, Clock.Day, Clock.Model!.Hour));
    }

    [Theory]
    [InlineData(0, 0, 1), InlineData(4, 0, 0.5), InlineData(8, 0, 0), InlineData(12, 0, 0), InlineData(16, 0, 0), InlineData(20, 0, 0.5)]
    public void Lamps_burn_by_night(int hour, int minute, float strength)
    {
        using var village = new Village();
        Clock.SetTime(hour, minute);
        var lamps = Assets.Get<SOLightSpot>();
        lamps.Tick();
        Assert.Equal(strength, lamps.Percent, 3);
        Assert.All(Scenes.FindAll<SpotLight2D>(), lamp => Assert.Equal(strength > 0, lamp.Get<Light>()!.Intensity > 0));
    }

    [Fact]
    public void The_night_takes_no_grass_but_the_cold_does()
    {
        using var village = new Village();
        var furnace = Scenes.Find<FurnaceConstruction>()!;
        furnace.SetState(FurnaceType.Normal);
        // The grass needs this time to come out fully; only then can the night be shown to leave
        // it alone.
        village.Run.Run(12);
        Clock.SetTime(22, 0);
        village.Run.Run(2);
        var grass = Scenes.Find<Thaw>()!.Get<SpriteRenderer>()!;
        Assert.Equal(1, grass.Color.A);
        furnace.SetState(FurnaceType.Off);
        village.Run.Run(12);
        Assert.Equal(0, grass.Color.A);
    }

    /// <summary>With enough of whatever the next tiers burn.</summary>
    static FurnaceConstruction Stoked()
    {
        foreach (var fuel in new[] { MaterialType.Wood, MaterialType.Firewood }) DataManager.Save.MaterialProduct.Increase(new MaterialData { Type = fuel, Value = 1e6 });
        return Scenes.Find<FurnaceConstruction>()!;
    }

    [Theory]
    [InlineData(0, null), InlineData(3, "Ground/3/Frost0")]
    public void Snow_draws_back_with_each_tier_of_the_furnace_and_lies_again_without_a_fire(int map, string? cold)
    {
        using var village = new Village(map: map);
        var (furnace, snow) = (Stoked(), Scenes.Find<Thaw>()!._frost!.Value.Shown);
        // The first entry is the look before any fire, null where the map shows no frost sprite;
        // the last one has to equal it.
        List<string?> seen = [snow.Sprite?.Name];
        furnace.SetState(FurnaceType.Normal);
        for (var tier = 0; tier < 3; tier++)
        {
            // The first round measures the tier the furnace already has, so three rounds need only
            // two upgrades.
            if (tier > 0) furnace.UpgradeTier!.UpgradeSuccess();
            village.Run.Run(8);
            seen.Add(snow.Sprite?.Name);
        }
        furnace.SetState(FurnaceType.Off);
        village.Run.Run(14);
        seen.Add(snow.Sprite?.Name);
        Assert.Equal([cold, $"Ground/{map}/Frost1", $"Ground/{map}/Frost2", $"Ground/{map}/Frost3", cold], seen);
    }

    [Fact]
    public void A_hot_fire_lays_more_of_the_market_place_bare()
    {
        using var village = new Village();
        var (furnace, snow) = (Stoked(), Scenes.Find<Thaw>()!._frost!.Value.Shown);
        List<string?> seen = [];
        // Boost counts like one tier more, Frost2 in place of Frost1, and the return to Normal
        // shows that the gain goes with the heat.
        foreach (var state in new[] { FurnaceType.Normal, FurnaceType.Boost, FurnaceType.Normal })
        {
            furnace.SetState(state);
            village.Run.Run(6);
            seen.Add(snow.Sprite?.Name);
        }
        Assert.Equal(["Ground/0/Frost1", "Ground/0/Frost2", "Ground/0/Frost1"], seen);
    }

    [Fact]
    public void Flowers_come_up_around_the_market_place_as_its_furnace_grows()
    {
        using var village = new Village();
        var furnace = Stoked();
        // Counts the flowers that have a sprite, snowdrops first and crocuses second; one without
        // a sprite has not come up.
        int[] Blooming() => [.. new[] { "Snowdrops", "Crocuses" }
            .Select(static kind => Scenes.FindAll<Thaw.Snowy>().Count(flower => flower.Object.Name == kind && flower.Get<SpriteRenderer>()!.Sprite != null))];
        furnace.SetState(FurnaceType.Normal);
        village.Run.Run(8);
        List<int[]> seen = [Blooming()];
        // Goes on until there is no next tier, however many the furnace has.
        while (furnace.UpgradeTier!.Entity != null)
        {
            furnace.UpgradeTier!.UpgradeSuccess();
            village.Run.Run(5);
            seen.Add(Blooming());
        }
        Assert.Equal([0, 0], seen[0]);
        // Both kinds bloom at the last tier, so neither search below can come back with -1 and
        // pass by accident.
        Assert.DoesNotContain(0, seen[^1]);
        // the first of the year come first, and none goes again
        Assert.True(seen.FindIndex(static now => now[0] > 0) <= seen.FindIndex(static now => now[1] > 0));
        // Sets each tier beside the next one: [2, 0] may become [3, 1], but a fall in either
        // number fails.
        Assert.All(seen.Zip(seen.Skip(1)), static tiers => Assert.All(tiers.First.Zip(tiers.Second), static kind => Assert.True(kind.First <= kind.Second)));
    }

    [Fact]
    public void People_light_their_lamps_one_after_another()
    {
        using var village = new Village();
        var lights = Assets.Get<SOLightSpot>();
        (int Lit, int All) At(int hour, int minute)
        {
            Clock.SetTime(hour, minute);
            lights.Tick();
            var lamps = Scenes.FindAll<SpotLight2D>().Where(lamp => lamp._isLamp).Select(lamp => lamp.Get<Light>()!).ToList();
            return (lamps.Count(lamp => lamp.Color.A > 0), lamps.Count);
        }
        Assert.Equal(0, At(16, 30).Lit);
        // Looks every five minutes from 16:30 on. With i = 6 the 60 minutes carry over to 17:00,
        // and with i = 29 it is 18:55.
        var evening = Enumerable.Range(0, 30).Select(i => At(16 + (30 + 5 * i) / 60, (30 + 5 * i) % 60)).ToList();
        var all = evening[^1].All;
        Assert.Equal(all, At(19, 0).Lit);
        // Lamps lit all together would give only two different counts, 0 and all. More than half
        // as many counts as lamps means that they come on in many small steps.
        Assert.True(evening.Select(static at => at.Lit).Distinct().Count() > all / 2, string.Join(' ', evening.Select(static at => at.Lit)));
        Assert.Equal(all, At(5, 0).Lit);
        Assert.Equal(0, At(7, 30).Lit);
    }
}
