/*
 * Checks the chest window against the save: what it displays, what a click costs and that repeated
 * clicks pay or open no more than they should. The tests show UIChestDetail, click its buttons
 * directly or through the simulated screen, and compare gems, cards and labels before and after.
 * Runs between the steps let the window catch up where it doesn't change at once.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>What a chest asks for, and that it is paid and opened once.</summary>
[Collection("Game")]
public sealed class ChestDetailTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so each begins with its own village,
    /// which Dispose ends.
    /// </summary>
    readonly Village _village = new(map: 1);

    static DatasaveManager Save => DataManager.Save;
    static double Gems => Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value;

    public void Dispose() => _village.Dispose();

    [Fact]
    public void The_wooden_chest_opens_for_nothing_then_for_a_scene_then_later()
    {
        var before = Gems;
        var view = GameScene.Instance!.Show<UIChestDetail>(ChestType.Wood)!;
        _village.Run.Run(0.5);
        // The 40% belong to the group of common heroes, so the text must name as many as are
        // unlocked with a Craft of 0.
        Assert.Equal(
            ("1", $"40% - Common hero, 1 of {Save.HeroNormal.Dictionary.Values.Count(static hero => hero is { IsUnlocked: true, Entity: { Craft: 0,
                Rarity: Rarity.Common } })}"),
            (view._perhaps.Get(0)!.txtValue!.Text, view._namesPerhaps[0].Text));
        // The second click comes before any frame has run. Only one opening may count: 4 gems
        // more, not 8.
        view._open.OnClick();
        view._open.OnClick();
        Assert.Equal((before + 4, false, true), (Gems, Save.ChestNormal.FreeAvailable, view.IsShow));
        Assert.Equal("See a play", view._open._text.Text);
        // Five hours without advertisements let the clicks below open the chest with no scene to
        // sit through.
        Save.Ad.SetLastTimeRemainRemoveAdHour(5);
        _village.Run.Run(3);
        // Without advertisements the scene is left out.
        var scenes = Save.ChestNormal.AdsAvailable;
        Assert.True(scenes > 0);
        // Two rounds more than there are openings. With 3 available, five clicks must still bring
        // only 4 + 4 * 3 = 16 gems in all.
        for (var i = 0; i < scenes + 2; i++)
        {
            _village.Run.Run(3);
            view._open.OnClick();
        }
        Assert.Equal((before + 4 + 4 * scenes, 0), (Gems, Save.ChestNormal.AdsAvailable));
        Assert.True(view._open._text.Text.Contains('h'));
        // What the last one brought can still be looked at. Then there is nothing left to do here.
        Assert.True(view.IsShow);
        // Back is pressed until no popup is left, for at most 20 seconds, so the chest can then be
        // opened afresh with nothing available.
        _village.Run.RunUntil(() =>
        {
            _village.Run.Press(Key.Back);
            return GameScene.Instance!.CountPopup == 0;
        }, 20);
        view = GameScene.Instance.Show<UIChestDetail>(ChestType.Wood)!;
        _village.Run.Run(3);
        Assert.True(view.IsShow);
    }

    /// <summary>Whoever has seen a play finds the days without any where the next one would begin.</summary>
    [Fact]
    public void Where_a_play_comes_first_there_is_a_way_to_skip_it()
    {
        var view = GameScene.Instance!.Show<UIChestDetail>(ChestType.Wood)!;
        var skip = view._open._skip!;
        Assert.False(skip.Active);
        // Uses up the free opening in the save, without the window, so that a play is what the
        // button asks for next.
        Save.Chest.Open(ChestOpenOption.Free, ChestType.Wood);
        Assert.Equal(("See a play", false), (view._open._text.Text, skip.Active));
        // Counts one rewarded play as seen. Only then, and after some time has run, does the way
        // to skip appear.
        Save.Ad.Tracking(AdType.Reward);
        _village.Run.Run(1.5);
        Assert.True(skip.Active);
        _village.Run.Tap("Skip");
        Assert.True(GameScene.Instance.IsShow<UIInfoRemoveAd>());
        // With days free of advertisements the label changes and the skip goes, without a frame in
        // between.
        Save.Ad.SetLastTimeRemainRemoveAd(7);
        Assert.Equal(("Open for Free", false), (view._open._text.Text, skip.Active));
    }

    [Fact]
    public void A_chest_for_gems_takes_its_price_and_refuses_without()
    {
        var view = GameScene.Instance!.Show<UIChestDetail>(ChestType.Common)!;
        var price = view._price.Data!.Value;
        // One gem short of the price. The exact comparison below also relies on the village
        // starting with no gems.
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.Gem, Value = price - 1 });
        var cards = Cards();
        view._price.OnClick();
        Assert.Equal((price - 1, cards), (Gems, Cards()));
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.Gem, Value = 1 });
        view._price.OnClick();
        Assert.Equal(0, Gems);
        Assert.True(Cards() > cards);
        Assert.True(view.IsShow);
        // What it brought is put away, and behind that lies the shop: whoever clicks on buys no second one.
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.Gem, Value = price });
        // Closes what lies above the chest window, and stops at that window or when nothing is
        // open. The limit of 50 keeps a popup that won't close from hanging the test.
        for (var taps = 0; taps < 50 && GameScene.Instance.TopPopup is { } top && top != view; taps++)
        {
            _village.Run.Press(Key.Back);
            _village.Run.Run(0.1);
        }
        _village.Run.Run(0.5);
        Assert.Equal((false, price), (view.IsShow, Gems));
    }

    /// <summary>Who buys a legend in his first days has nobody left to beat.</summary>
    [Fact]
    public void Chests_with_legends_for_sure_wait_for_the_third_village()
    {
        // Plenty of gems, so that the price can't be what holds the chest back.
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.Gem, Value = 9999 });
        var view = GameScene.Instance!.Show<UIChestDetail>(ChestType.Legendary)!;
        Assert.Equal(("Opens in village 3, Quarrel", false, false), (view._txtLater.Text, view._price.Object.Active, view._open.Object.Active));
        // Villages count from 0 in the save, so 2 is the third one. Show has to be called again
        // for the window to take it in.
        Save.MapNormal.Id = 2;
        view.Show(ChestType.Legendary);
        Assert.Equal(("", true), (view._txtLater.Text, view._price.Object.Active));
    }

    [Fact]
    public void A_chest_shows_whom_its_pieces_bring_and_whom_they_raise()
    {
        var hero = Save.HeroNormal.Dictionary.Values.First(static hero => hero is { IsCollected: false, Entity: { Craft: 0, Rarity: Rarity.Common } });
        // Unlocked by hand, so that the chest may bring this hero, whom nobody has collected yet.
        hero.IsUnlocked = true;
        var name = Localisation.Get($"Hero_Name/{hero.Id}");
        var view = GameScene.Instance!.Show<UIChestDetail>(ChestType.Wood)!;
        Assert.Equal("With luck, I move in", Words());
        SOCollectHero.Instance!.Collect(hero.Id, 1, Location.Chest, "");
        view.Show(ChestType.Wood);
        Assert.Equal("With luck, some are mine", Words());

        // Single also fails when the hero is listed twice or not at all.
        string Words() => view._guests.Single(guest => guest.Object.Active && guest.Name.Text == name).Words.Text;
    }

    /// <summary>
    /// Adds the Craft of collected heroes to their fragments, so a hero with 3 fragments and a
    /// Craft of 10 counts 13. Pieces turned into a hero thus don't make the sum fall.
    /// </summary>
    static double Cards() => Save.HeroNormal.Dictionary.Values.Sum(hero => hero.Fragment + (hero.IsCollected ? hero.Entity.Craft : 0));
}
