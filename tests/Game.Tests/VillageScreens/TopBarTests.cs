/*
 * Checks the strip of counters at the top of the village screen: which of them stand in it, how a
 * popup's page replaces them and gives way again, and whether their texts follow the save. xUnit
 * makes a new instance for each test, so each one gets its own scene and disposes it at the end.
 * The tests act through Show and Clear and read the result back through Shown and TextOf.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class TopBarTests : IDisposable
{
    readonly OpenScene _scene = new(true, UIMainFix.Build);
    readonly UIMainFix _bar;

    public TopBarTests() => _bar = _scene.Root.View<UIMainFix>()!;

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void A_popup_shows_its_own_counters_until_it_closes()
    {
        Assert.Equal("Temperature Time Worker Gem", Shown);
        _bar.Show(101, FixType.Gem, FixType.GearCoin);
        _bar.Show(101);
        Assert.Equal("Empty Empty Empty Empty", Shown);

        _bar.Clear();
        Assert.Equal("Empty Empty Gem GearCoin", Shown);
        Assert.True(_bar.Items[FixType.Gem].IsSorting);

        // Two pages were shown but this makes three calls of Clear: the last one finds no page
        // left and must leave the village's own strip standing.
        _bar.Clear();
        _bar.Clear();
        Assert.Equal("Temperature Time Worker Gem", Shown);
        Assert.False(_bar.Items[FixType.Gem].IsSorting);
    }

    [Fact]
    public void A_counter_that_leaves_while_it_pulses_comes_back_in_its_size()
    {
        _bar.HighLight(FixType.Gem);
        _scene.Run(0.2);
        // The gem counter has to leave while its pulse is still running, or a leftover scale could
        // not show up below.
        _bar.Show(101, FixType.GearCoin);
        _bar.Clear();
        Assert.Equal(Vector3.One, _bar.Items[FixType.Gem].Content.Transform.LocalScale);
    }

    [Fact]
    public void In_a_wide_window_the_counters_of_a_page_stand_evenly()
    {
        Screen.Window = new PlayArea(1280, 720).Window;
        FixType[] types = [FixType.HeroFragment, FixType.RedStar, FixType.YellowStar, FixType.Gem];
        _bar.Show(101, types);
        var places = types.Select(type => _bar.Items[type].Object.Rect.AnchoredPosition.X).ToArray();
        Assert.True(places[1] > places[0]);
        Assert.Equal(places[1] - places[0], places[2] - places[1], 0.01f);
        Assert.Equal(places[1] - places[0], places[3] - places[2], 0.01f);
        Assert.Single(types.Select(type => _bar.Items[type].Transform.LocalScale).Distinct());
        // The village's own strip is as it was.
        _bar.Clear();
        Assert.NotEqual(_bar.Items[FixType.Time].Transform.LocalScale, _bar.Items[FixType.Gem].Transform.LocalScale);
    }

    [Fact]
    public void Counters_follow_what_they_count()
    {
        var save = DataManager.Save;
        save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.Gem, Value = 12345 });
        Assert.Equal("12.3k", TextOf(FixType.Gem));

        save.Worker.Dictionary.Clear();
        this.PostEvent(EventID.WorkerDead);
        Assert.Equal("0/0", TextOf(FixType.Worker));

        save.Temperature.TempMeasureUnit = TempMeasureUnit.Fahrenheit;
        Assets.Get<SOTemperature>().Add(StatType.Temperature, 10.0);
        Assets.Get<Event>("evtTempMeasureUnitChanged").Raise();
        // 10 degrees Celsius are 10 × 9 / 5 + 32 = 50 Fahrenheit.
        Assert.StartsWith("50 ", TextOf(FixType.Temperature));
    }

    /// <summary>
    /// Counters that were taken out of "Bar" are left out, and the words follow the order of the
    /// children.
    /// </summary>
    string Shown => string.Join(' ', _bar.GetAllInChildren<UIFixItem>().Where(item => item.Object.Parent!.Name == "Bar").Select(item => item.Type));

    string TextOf(FixType type) => _bar.Items[type].GetInChildren<Label>()!.Text;
}
