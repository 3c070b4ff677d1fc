/*
 * Follows gains from the moment they are granted until the player has seen them. A test opens a
 * Village, gives loot through SOLootShow, lets time pass with village.Run.Run and then looks at
 * the scene. Depending on the loot and its Location, the gains fly as UILootEffectItem objects,
 * open box windows, present a hero or end in a UILoot list. Tests that grant through
 * SOLootSaveFactory instead put loot into the save without that show. Listen has to be called
 * before the loot is given, since it records events as they are raised.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class ShowTests
{
    /// <summary>
    /// Read from the save at each use, so a test that wants a difference must keep the earlier
    /// number itself.
    /// </summary>
    static double Gems => DataManager.Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value;
    static SOLootShow Show => SOLootShow.Instance!;

    /// <summary>
    /// Adds one word for each event raised, so comparing the whole list checks the order, the
    /// number and the absence of events at once. The last event carries a flag: true is told as
    /// "list", false as "flown".
    /// </summary>
    static List<string> Listen()
    {
        var told = new List<string>();
        Assets.Get<Event<EventLootData>>("evtBeforeLoot").AddListener(_ => told.Add("before"));
        Assets.Get<Event<EventLootData>>("evtAfterLoot").AddListener(_ => told.Add("after"));
        Assets.Get<Event<bool>>("evtLootSuccess").AddListener(isList => told.Add(isList ? "list" : "flown"));
        return told;
    }

    [Fact]
    public void Gains_fly_to_their_counter_and_leave_nothing_behind()
    {
        using var village = new Village();
        var told = Listen();
        Show.Loot([new LootData("Material;Gem;5"), new LootData("Material;Wood;5")], Location.Reward, "Test", new Vector3(540, 900, 0));
        // No time has passed yet: the gems are in the save as soon as Loot returns, and the flight
        // merely shows it.
        Assert.Equal(5, Gems);
        Assert.Equal(["before", "after", "flown"], told);
        Assert.Equal(2, Scenes.FindAll<UILootEffectItem>().Count);
        village.Run.Run(3);
        // Three seconds are enough for both items to land. They must be gone from the scene, and
        // the effect must no longer count itself as running.
        Assert.Empty(Scenes.FindAll<UILootEffectItem>());
        Assert.False(village.Run.Find<UILootEffect>()!.IsEffRunning);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Rest_and_food_fly_to_the_villagers_who_get_them(bool isInStream)
    {
        using var village = new Village(map: 1);
        var gift = new LootData("Stat;Physical;30");
        if (isInStream) Show.LootCumulative([gift], Location.Stranger, "Test");
        else Show.Loot([gift], Location.Reward, "Test");
        // Assert.Single checks that one gift makes one flying item and hands it over. Its parent
        // shows the target: the loot anchor of the worker counter, whichever of the two calls gave
        // the gift.
        Assert.Equal(UIMainFix.Current!.Items[FixType.Worker].TranLoot, Assert.Single(Scenes.FindAll<UILootEffectItem>()).Object.Parent);
    }

    [Fact]
    public void Pieces_of_heroes_fly_to_the_heroes()
    {
        using var village = new LivingVillage(6, map: 1);
        village.Run.Run(2);
        Show.Loot([new LootData("HeroFragment;2;5")], Location.Reward, "Test");
        // Compares places and not objects, so the item may hang on something else that stands
        // exactly where the button does.
        Assert.Equal(Scenes.Find<UIButtonHeroNormal>()!.Transform.Position, Assert.Single(Scenes.FindAll<UILootEffectItem>()).Object.Parent!.Transform.Position);
    }

    [Fact]
    public void What_a_surprise_was_is_told_and_waits_until_it_was_read()
    {
        using var village = new Village(map: 1);
        Show.Loot([new LootData("RandomMaterialMinute;15")], Location.Purchase, "Test");
        village.Run.Run(4);
        Assert.True(GameScene.Instance!.IsShow<UILoot>());
        // The loot was given as RandomMaterialMinute, but the tile has to show what it turned
        // into, a Material. The list is still open after four seconds in which nobody touched it.
        Assert.Equal(LootType.Material, GameScene.Instance.View<UILoot>()!.GetInChildren<UIReward>()!.ListItems.Single().Type);
    }

    /// <summary>A task and the stage that it fills pay at the same moment.</summary>
    [Fact]
    public void Gains_that_come_while_others_still_stand_there_dont_cover_them()
    {
        using var village = new Village();
        // The three gifts start at 0, 0.2 and 0.3 seconds. At 0.7 their items, 1 + 2 + 2 = 5, must
        // still be there together, or the distances below would say nothing about overlap.
        Show.Loot([new LootData("Material;Wood;1600")], Location.Mission, "Test");
        village.Run.Run(0.2);
        Show.Loot([new LootData("Material;Gem;30"), new LootData("TimeTicket;3")], Location.Map, "Test");
        village.Run.Run(0.1);
        Show.LootCumulative([new LootData("Material;Stone;5"), new LootData("Material;Rope;5")], Location.Stranger, "Test");
        village.Run.Run(0.4);
        var places = Scenes.FindAll<UILootEffectItem>().Select(static item => item.Transform.Position).ToArray();
        Assert.Equal(5, places.Length);
        // 180 is the least distance between two different places, measured across all three gifts
        // and not just within one.
        Assert.All(places, place => Assert.DoesNotContain(places, other => other != place && Vector3.Distance(other, place) < 180));
    }

    [Fact]
    public void Gains_stand_between_the_buttons_and_say_that_they_come_on_top()
    {
        using var village = new Village(map: 2);
        Show.Loot(SomeGoods, Location.Offline, "Test");
        village.Run.Run(0.5);
        // Keeps the buttons that really stand at the sides: directly under a Panel, not a toast,
        // not hidden by a drawer, and with X below 200 or above 880. Buttons nearer the middle
        // aren't held against the gains.
        var buttons = Scenes.FindAll<UIButtonItem>().Where(static button => button is not UISideToast && button.Object.Parent?.Name == "Panel" && UIDrawer.Hiding(button.Object) is null)
            .Select(static button => button.Transform.Position.X).Where(static x => x is < 200 or > 880).ToArray();
        // Without this the check of distances would pass when no button was found at all.
        Assert.NotEmpty(buttons);
        var gains = Scenes.FindAll<UILootEffectItem>();
        Assert.Equal(10, gains.Count);
        Assert.All(gains, gain => Assert.DoesNotContain(buttons, button => Math.Abs(button - gain.Transform.Position.X) < 130));
        Assert.All(gains, static gain => Assert.StartsWith("+", gain._item.TxtValue!.Text));
    }

    /// <summary>
    /// The amounts are multiples of 137, from 137 for Wood to 1370 for Chicken, so the row mixes
    /// texts of three digits (up to 959 for Chisel) with texts of four.
    /// </summary>
    static IEnumerable<LootData> SomeGoods =>
        new[] { "Wood", "Stone", "Meat", "Rope", "Bow", "Honey", "Chisel", "Leather", "Gem", "Chicken" }.Select(static (good, i) => new LootData($"Material;{good};{(i + 1) * 137}"));

    [Fact]
    public void The_reward_of_a_task_leaves_from_where_it_was_shown()
    {
        using var village = new Village();
        var next = village.Run.Find<UIMissionItemNext>()!;
        village.Run.RunUntil(() => next.MissionSave.State == MissionState.Complete);
        // Kept before the claim, so that nothing the claim does to the row can change the place
        // expected below.
        var place = next.uiReward.Places[0];
        next.Claim();
        var gain = Scenes.FindAll<UILootEffectItem>()[0];
        Assert.Equal(place, gain.Transform.Position);
        village.Run.Run(1.9);
        // Measures the same item again: after 1.9 seconds it must be more than 200 away, so a gain
        // that stays where it began fails.
        Assert.True(Vector3.Distance(place, gain.Transform.Position) > 200);
    }

    /// <summary>Popups change the counters when they open and when they close.</summary>
    [Fact]
    public void Gains_arrive_also_when_their_counter_goes_meanwhile()
    {
        using var village = new Village();
        var bar = GameScene.Instance!.View<UIMainFix>()!;
        Show.Loot([new LootData("Material;Gem;5")], Location.Reward, "Test", new Vector3(540, 900, 0));
        village.Run.Run(0.5);
        // The gems have been under way for half a second when the bar is told to show another
        // counter, and half a second later it is cleared. The flight must still come to its end
        // and remove its item, though its target has changed twice.
        bar.Show(0, FixType.Time);
        village.Run.Run(0.5);
        bar.Clear();
        village.Run.Run(3);
        Assert.Empty(Scenes.FindAll<UILootEffectItem>());
    }

    [Fact]
    public void Chests_are_opened_before_the_list_and_what_comes_meanwhile_is_given_in_silence()
    {
        using var village = new Village();
        var told = Listen();
        // What follows the # is what the chest holds. The wooden chest names no contents.
        Show.Loot([new LootData("Chest;Wood;1"), new LootData("Chest;Rare;1#Material;Gem;10")], Location.Reward, "Test");
        var chest = village.Run.Find<UIOpenChest>()!;
        Assert.True(chest.IsShow);
        // Two chests share one window, which starts with the rare one although the wooden one was
        // given first.
        Assert.Equal("Rare", chest._rig.Skin);
        Assert.Equal(["before"], told);

        // Taken after the first loot, so the check doesn't depend on whether the chest's own ten
        // gems are in the save by now.
        var gems = Gems;
        Show.Loot([new LootData("Material;Gem;5")], Location.Reward, "Test");
        Assert.Equal(gems + 5, Gems);
        // The second gift is in the save at once but raises no event, because the first show is
        // still waiting for its chest.
        Assert.Equal(["before"], told);

        chest.OnSkip();
        // Skipping the chest raises "after" and opens the list. The last event isn't told before
        // the list itself is done with.
        Assert.Equal(["before", "after"], told);
        var list = village.Run.Find<UILoot>()!;
        Assert.True(list.IsShow);
        list.OnSkip();
        list.Hide();
        Assert.Equal(["before", "after", "list"], told);
        // Counts the windows that a show still waits for: two while a chest and a gear box are
        // open, as in the test of both sorts, and none once everything is closed.
        Assert.Equal(0, Show.RequireUI);
    }

    /// <summary>Whoever has seen two skips the others.</summary>
    [Theory, InlineData(1, true), InlineData(2, false)]
    public void Later_large_chests_only_spring_open(int seen, bool waits)
    {
        using var village = new Village();
        DataManager.Save.Tutorial.Know(Lesson.HeroesOpen);
        DataManager.Save.ChestNormal.LargeSeen = seen;
        GameScene.Instance!.Show<UIOpenChest>(new ChestOpenData(new ChestData("Rare;1"), [new("Material;Gem;10")]));
        village.Run.Run(5);
        // Nobody taps during the five seconds, so a chest that is gone has closed by itself. With
        // one seen it still waits, with two it doesn't.
        Assert.Equal(waits, GameScene.Instance.IsShow<UIOpenChest>());
    }

    [Fact]
    public void Each_sort_of_box_is_opened_before_one_list_tells_of_all()
    {
        using var village = new Village();
        var told = Listen();
        Show.Loot([new LootData("Chest;Rare;1#Material;Gem;10"), new LootData("GearBox;Common;1")], Location.Reward, "Test");
        var (chest, gear) = (village.Run.Find<UIOpenChest>()!, village.Run.Find<UIOpenGearBox>()!);
        // Both windows are open at the same time with the gear box in front, which is why it is
        // skipped first.
        Assert.Equal((2, true), (Show.RequireUI, gear.Canvas.Order > chest.Canvas.Order));
        gear.OnSkip();
        // One box is still closed, so the chest stays and no list may appear yet.
        Assert.Equal((true, false), (chest.IsShow, GameScene.Instance!.IsShow<UILoot>()));
        Assert.Equal(["before"], told);
        chest.OnSkip();
        Assert.Equal(["before", "after"], told);
        var list = village.Run.Find<UILoot>()!;
        list.OnSkip();
        // Distinct keeps the order of first appearance, so this also checks that the chest's gems
        // stand before the gear.
        Assert.Equal([LootType.Material, LootType.Gear], list._reward.ListItems.Select(static icon => icon.Type).Distinct());
    }

    /// <summary>Ten chests one after the other are too much to look at.</summary>
    [Theory]
    [InlineData("Chest;Common;1#Material;Gem;10", true)]
    [InlineData("Chest;Common;1#HeroFragment;100;1", false)]
    [InlineData("Chest;Rare;1#Material;Gem;10", false)]
    [InlineData("GearBox;Common;1", true)]
    [InlineData("GearBox;Rare;1", false)]
    public void A_small_box_opens_by_itself_unless_it_holds_something_great(string box, bool isBrief)
    {
        using var village = new Village();
        DataManager.Save.Tutorial.Complete.Add(Lesson.HeroesOpen);
        DataManager.Save.Gear.CollectGear(new GearData { Id = DataManager.Base.Gear.Gear.Keys.First(), Value = 1 });
        Show.Loot([new LootData(box)], Location.Reward, "Test");
        village.Run.Run(4);
        // Brief means that neither window is left after four seconds without a tap. A common chest
        // with ten gems is gone by then; the same chest with a piece of hero 100 stays, as rare
        // boxes do.
        Assert.Equal(isBrief, !GameScene.Instance!.IsShow<UIOpenChest>() && !GameScene.Instance.IsShow<UIOpenGearBox>());
    }

    /// <summary>After the sixth list in seven minutes somebody read none any more.</summary>
    [Theory]
    [InlineData(Location.Mission, false)]
    [InlineData(Location.Chest, true)]
    [InlineData(Location.Mission, true, "Material;Wood;10", "Material;Stone;10", "TimeTicket;1")]
    public void What_a_task_s_small_chest_holds_flies_and_a_list_tells_of_more(Location from, bool isListed, params string[] others)
    {
        using var village = new Village();
        DataManager.Save.Tutorial.Complete.Add(Lesson.HeroesOpen);
        var told = Listen();
        // The chest alone from a mission flies. It is listed when it comes from Location.Chest, or
        // when three more gains bring the mission's loot to four.
        Show.Loot([new LootData("Chest;Common;1#Material;Gem;10"), .. others.Select(static loot => new LootData(loot))], from, "Test");
        village.Run.Run(4);
        Assert.Equal(isListed, GameScene.Instance!.IsShow<UILoot>());
        // A list that is still open hasn't raised its last event, so the listed cases end with
        // "after".
        Assert.Equal(isListed ? ["before", "after"] : ["before", "after", "flown"], told);
    }

    /// <summary>A card that was turned has told of him already.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_hero_out_of_a_chest_is_presented_once(bool isCardTurned)
    {
        using var village = new Village();
        // A Fragment below zero marks a hero whom the player doesn't have yet.
        var stranger = DataManager.Save.HeroNormal.Dictionary.Values.First(static hero => hero.Fragment < 0 && hero.Entity.Craft == 0).Id;
        Show.Loot([new LootData($"Chest;Epic;1#HeroFragment;{stranger};3")], Location.Reward, "Test");
        var chest = village.Run.Find<UIOpenChest>()!;
        village.Run.Run(2);
        if (isCardTurned)
        {
            chest.OnClick();
            village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UINewHero>());
            village.Run.Run(2);
            village.Run.Find<UINewHero>()!.Hide();
        }
        Assert.True(chest.IsShow);
        chest.OnSkip();
        // The list is open either way. The hero's window comes on skipping just when the card
        // wasn't turned; otherwise it was shown and hidden above and must not return.
        Assert.Equal((!isCardTurned, true), (GameScene.Instance!.IsShow<UINewHero>(), GameScene.Instance.IsShow<UILoot>()));
    }

    [Fact]
    public void A_hero_who_joins_is_presented_once()
    {
        using var village = new Village();
        var heroes = DataManager.Save.HeroNormal.Dictionary;
        var stranger = heroes.Values.First(hero => hero.Fragment < 0 && hero.Entity.Craft == 0).Id;
        Show.Loot([new LootData($"HeroFragment;{stranger};3")], Location.Reward, "Test");
        var reveal = village.Run.Find<UINewHero>()!;
        Assert.True(reveal.IsShow);
        // His pieces fly behind it, or he would be known before the light comes on.
        Assert.True(reveal.Canvas.Order > UILootEffect.Order);
        village.Run.Run(2);
        reveal.Hide();
        Assert.False(reveal.IsShow);

        // He has joined by now, so the same loot merely adds pieces and his window stays closed.
        Show.Loot([new LootData($"HeroFragment;{stranger};3")], Location.Reward, "Test");
        Assert.False(reveal.IsShow);
    }

    /// <summary>Chests that are being opened, and what waited for the start of a game, are granted unseen.</summary>
    [Fact]
    public void A_hero_who_joins_unseen_is_presented_as_soon_as_nothing_is_open()
    {
        using var village = new Village();
        var window = GameScene.Instance!.Show<UISetting>()!;
        var stranger = DataManager.Save.HeroNormal.Dictionary.Values.Last(hero => hero.Fragment < 0 && hero.Entity.Craft == 0).Id;
        // Grants without a show, so the presentation has to be caught up later. The open settings
        // window holds it back.
        SOLootSaveFactory.Instance!.Loot([new LootData($"HeroFragment;{stranger};3")], Location.Reward, "Test", isDirty: true);
        village.Run.Run(1);
        Assert.False(GameScene.Instance.IsShow<UINewHero>());

        window.Hide();
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UINewHero>(), atMost: 10);
        village.Run.Run(1.1);
        var reveal = village.Run.Find<UINewHero>()!;
        reveal.Hide();
        // Restart kills the run and starts again from the same folder, so that he was presented
        // must already be saved, or he would appear a second time.
        village.Restart();
        village.Run.Run(5);
        Assert.False(GameScene.Instance!.IsShow<UINewHero>());
    }

    [Theory]
    [InlineData(1, "Wim joins you", false)]
    [InlineData(2, "Piece for Wim", true)]
    public void The_list_tells_a_hero_who_joins_from_a_piece_of_him(int times, string name, bool isPiece)
    {
        using var village = new Village();
        List<LootData> wim = [new LootData("HeroFragment;2;1")];
        // The tile's text depends on the save and not on the loot: after one grant he has just
        // joined, after two the same loot is a piece for him.
        for (var i = 0; i < times; i++) SOLootSaveFactory.Instance!.Loot(wim, Location.Reward, "Test", isDirty: true);
        var list = GameScene.Instance!.Show<UILoot>(wim)!;
        village.Run.Run(1);
        var tile = (UIHeroFragmentItem)list._reward.ListItems.Single();
        Assert.Equal((name, isPiece), (tile.txtName!.Text, tile._piece!.Active));
    }

    /// <summary>It became gems, and the list says so.</summary>
    [Theory]
    [InlineData("SkinVillager;22;1")]
    [InlineData("SkinHero;2;1;1")]
    public void An_outfit_that_the_player_had_turns_into_its_gems_in_the_middle_of_the_screen(string outfit)
    {
        using var village = new Village();
        // This first grant makes the player own the outfit, so the one shown below is a duplicate.
        SOLootSaveFactory.Instance!.Loot([new LootData(outfit)], Location.Reward, "Test", isDirty: true);
        var gems = new MaterialData { Type = MaterialType.Gem }.Save;
        // The number is copied here, while gems goes on giving the current value. The difference
        // is therefore what the second grant paid.
        var before = gems.Value;
        SOLootShow.Instance!.Loot([new LootData(outfit)], Location.Reward, "Test", isMask: true);
        village.Run.Run(3);
        var list = village.Run.Find<UILoot>()!;
        Assert.True(list.IsShow);
        // The tile may hold inactive material icons too; exactly one must be visible.
        var shown = list._reward.ListItems.Single().GetAllInChildren<UIMaterialItem>().Single(static icon => icon.Object.IsActive);
        Assert.Equal((MaterialType.Gem, gems.Value - before), (((MaterialData)shown.Shown!).Type, shown.Shown!.Value));
        Assert.Equal(list.Object.Transform.Position.X, shown.Transform.Position.X, 1f);
    }

    [Theory]
    [InlineData("SkinVillager;22;1", "SkinVillager;22;1")]
    [InlineData("SkinHero;2;1;2")]
    public void Of_two_equal_outfits_one_is_worn_and_the_other_is_gems(params string[] outfits)
    {
        using var village = new Village();
        var before = Gems;
        Show.Loot(outfits.Select(static outfit => new LootData(outfit)), Location.Reward, "Test");
        village.Run.Run(3);
        var list = village.Run.Find<UILoot>()!._reward.ListItems;
        // Two entries of one outfit and one entry with a count of two must give the same list:
        // first the gems, then a single outfit. Its type is taken from the tile, as the cases
        // differ in it.
        Assert.Equal([(LootType.Material, Gems - before), (list[^1].Type, 1)], list.Select(static icon => (icon.Type, icon.Shown!.Value)));
        // One duplicate is worth 100 gems in both cases.
        Assert.Equal(before + 100, Gems);
    }
}
