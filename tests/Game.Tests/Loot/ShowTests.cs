namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class ShowTests
{
    static double Gems => DataManager.Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value;
    static SOLootShow Show => SOLootShow.Instance!;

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
        Assert.Equal(5, Gems);
        Assert.Equal(["before", "after", "flown"], told);
        Assert.Equal(2, Scenes.FindAll<UILootEffectItem>().Count);
        village.Run.Run(3);
        Assert.Empty(Scenes.FindAll<UILootEffectItem>());
        Assert.False(village.Run.Find<UILootEffect>()!.IsEffRunning);
    }

    /// <summary>A task and the stage that it fills pay at the same moment.</summary>
    [Fact]
    public void Gains_that_come_while_others_still_stand_there_dont_cover_them()
    {
        using var village = new Village();
        Show.Loot([new LootData("Material;Wood;1600")], Location.Mission, "Test");
        village.Run.Run(0.2);
        Show.Loot([new LootData("Material;Gem;30"), new LootData("TimeTicket;3")], Location.Map, "Test");
        village.Run.Run(0.1);
        Show.LootCumulative([new LootData("Material;Stone;5"), new LootData("Material;Rope;5")], Location.Stranger, "Test");
        village.Run.Run(0.4);
        var places = Scenes.FindAll<UILootEffectItem>().Select(static item => item.Transform.Position).ToArray();
        Assert.Equal(5, places.Length);
        Assert.All(places, place => Assert.DoesNotContain(places, other => other != place && Vector3.Distance(other, place) < 180));
    }

    [Fact]
    public void Gains_stand_between_the_buttons_and_say_that_they_come_on_top()
    {
        using var village = new Village(map: 2);
        Show.Loot(SomeGoods, Location.Offline, "Test");
        village.Run.Run(0.5);
        var buttons = Scenes.FindAll<UIButtonItem>().Where(static button => button is not UISideToast && button.Object.Parent?.Name == "Panel").Select(static button => button.Transform.Position.X).Where(static x => x is < 200 or > 880).ToArray();
        Assert.NotEmpty(buttons);
        var gains = Scenes.FindAll<UILootEffectItem>();
        Assert.Equal(10, gains.Count);
        Assert.All(gains, gain => Assert.DoesNotContain(buttons, button => Math.Abs(button - gain.Transform.Position.X) < 130));
        Assert.All(gains, static gain => Assert.StartsWith("+", gain._item.TxtValue!.Text));
    }

    static IEnumerable<LootData> SomeGoods =>
        new[] { "Wood", "Stone", "Meat", "Rope", "Bow", "Honey", "Chisel", "Leather", "Gem", "Chicken" }.Select(static (good, i) => new LootData($"Material;{good};{(i + 1) * 137}"));

    [Fact]
    public void The_reward_of_a_task_leaves_from_where_it_was_shown()
    {
        using var village = new Village();
        var next = village.Run.Find<UIMissionItemNext>()!;
        village.Run.RunUntil(() => next.MissionSave.State == MissionState.Complete);
        var place = next.uiReward.Places[0];
        next.Claim();
        var gain = Scenes.FindAll<UILootEffectItem>()[0];
        Assert.Equal(place, gain.Transform.Position);
        village.Run.Run(1.9);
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
        Show.Loot([new LootData("Chest;Wood;1"), new LootData("Chest;Rare;1#Material;Gem;10")], Location.Reward, "Test");
        var chest = village.Run.Find<UIOpenChest>()!;
        Assert.True(chest.IsShow);
        Assert.Equal("Rare", chest._rig.Skin);
        Assert.Equal(["before"], told);

        var gems = Gems;
        Show.Loot([new LootData("Material;Gem;5")], Location.Reward, "Test");
        Assert.Equal(gems + 5, Gems);
        Assert.Equal(["before"], told);

        chest.OnSkip();
        Assert.Equal(["before", "after"], told);
        var list = village.Run.Find<UILoot>()!;
        Assert.True(list.IsShow);
        list.OnSkip();
        list.Hide();
        Assert.Equal(["before", "after", "list"], told);
        Assert.Equal(0, Show.RequireUI);
    }

    /// <summary>The last task of a chapter pays a chest, and the chapter more.</summary>
    [Fact]
    public void A_feast_that_comes_while_a_chest_is_open_is_told_with_it()
    {
        using var village = new Village();
        Show.Loot([new LootData("Chest;Wood;1")], Location.Mission, "Test");
        Show.Loot([new LootData("Material;Gem;35")], Location.Map, "Test", feast: "Chapter");
        village.Run.Find<UIOpenChest>()!.OnSkip();
        var list = village.Run.Find<UILoot>()!;
        Assert.Equal((true, "Chapter"), (list.IsShow, list._title.Text));
        village.Run.Run(2);
        Assert.Contains(list._reward.ListItems, static icon => icon.Shown is MaterialData { Type: MaterialType.Gem, Value: >= 35 });
        list.OnSkip();
        list.Hide();
        village.Run.Run(0.5);
        Assert.False(list.IsShow);
    }

    /// <summary>Friends' pieces stand in the list that says what is celebrated; only who joins has a card before.</summary>
    [Fact]
    public void A_chest_of_a_feast_needs_no_taps_of_its_own()
    {
        using var village = new Village();
        DataManager.Save.Tutorial.Know(Lesson.HeroesOpen);
        Show.Loot([new LootData("Chest;Rare;1#Material;Gem;10")], Location.Map, "Test", feast: "Chapter");
        Assert.Equal((false, true), (GameScene.Instance!.IsShow<UIOpenChest>(), GameScene.Instance.IsShow<UILoot>()));
    }

    [Theory]
    [InlineData(null, 2), InlineData("Gifts", 0)]
    public void Several_boxes_take_one_tap_at_most(string? feast, int opened)
    {
        using var village = new Village();
        Show.Loot([new LootData("Chest;Rare;1"), new LootData("GearBox;Common;1")], Location.Reward, "Test", feast: feast);
        Assert.Equal(opened, Show.RequireUI);
        if (opened > 0) village.Run.Find<UIOpenGearBox>()!.OnSkip();
        Assert.Equal((0, true), (Show.RequireUI, GameScene.Instance!.IsShow<UILoot>()));
    }

    /// <summary>Whoever knows how boxes open reads one list; only his first gear, and who joins, has cards.</summary>
    [Theory, InlineData(true, false), InlineData(false, true)]
    public void What_comes_together_is_shown_together(bool hasGear, bool isGearOpened)
    {
        using var village = new Village();
        DataManager.Save.Tutorial.Know(Lesson.HeroesOpen);
        if (hasGear) DataManager.Save.Gear.CollectGear(new GearData { Id = 0, Value = 1 });
        Show.Loot([new LootData("Chest;Common;1#Material;Gem;10"), new LootData("GearBox;Common;1")], Location.Reward, "Test");
        Assert.Equal((false, isGearOpened, !isGearOpened), (GameScene.Instance!.IsShow<UIOpenChest>(), GameScene.Instance.IsShow<UIOpenGearBox>(), GameScene.Instance.IsShow<UILoot>()));
    }

    /// <summary>The list that follows tells the rest.</summary>
    [Fact]
    public void Whoever_has_seen_a_chest_opened_sees_only_what_is_special_in_the_next_ones()
    {
        using var village = new Village();
        // Before that each tap is worth it.
        DataManager.Save.Tutorial.Know(Lesson.HeroesOpen);
        (bool Chest, bool List) Open(string held, ChestType kind = ChestType.Rare)
        {
            Show.Loot([new LootData($"Chest;{kind};1#{held}")], Location.Reward, "Test");
            return (GameScene.Instance!.IsShow<UIOpenChest>(), GameScene.Instance.IsShow<UILoot>());
        }
        void CloseList()
        {
            village.Run.Find<UILoot>()!.OnSkip();
            village.Run.Find<UILoot>()!.Hide();
        }
        // Of small ones there are too many for a feast each.
        Assert.Equal((false, true), Open("Material;Gem;10", ChestType.Common));
        CloseList();
        Assert.Equal((true, false), Open("Material;Gem;10"));
        var chest = village.Run.Find<UIOpenChest>()!;
        chest.OnSkip();
        CloseList();
        Assert.Equal((false, true), Open("Material;Gem;10"));
        CloseList();

        var stranger = DataManager.Save.HeroNormal.Dictionary.Values.First(static hero => hero.Fragment < 0 && hero.Entity.Craft == 0).Id;
        Assert.Equal((true, false), Open($"Material;Gem;10_HeroFragment;{stranger};3"));
        village.Run.Run(1);
        chest.OnClick();
        Assert.False(chest._objRemaining.Active);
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
        // His poster has said who he is.
        Assert.False(GameScene.Instance!.IsShow<UILoot>());

        Show.Loot([new LootData($"HeroFragment;{stranger};3")], Location.Reward, "Test");
        Assert.False(reveal.IsShow);
    }

    [Fact]
    public void Whoever_came_out_of_a_chest_and_was_read_about_needs_no_card_as_well()
    {
        using var village = new Village();
        var stranger = DataManager.Save.HeroNormal.Dictionary.Values.First(hero => hero.Fragment < 0 && hero.Entity.Craft == 0).Id;
        LootData piece = new($"HeroFragment;{stranger};1");
        Assets.Get<Event<EventLootData>>("evtBeforeLoot").Raise(new([], Location.None, ""));
        SOLootSaveFactory.Instance!.Loot([piece], Location.Chest, "Test", true);
        var chest = GameScene.Instance!.Show<UIOpenChest>(new ChestOpenData(new() { Type = ChestType.Epic, Value = 1 }, [piece]))!;
        village.Run.Run(2);
        chest.OnClick();
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UINewHero>());
        village.Run.Run(2);
        Assert.True(chest.IsShow);
        village.Run.Find<UINewHero>()!.Hide();
        Assert.False(chest.IsShow);
    }

    [Fact]
    public void A_hero_who_joins_doesnt_cover_the_list_that_says_for_what()
    {
        using var village = new Village();
        var stranger = DataManager.Save.HeroNormal.Dictionary.Values.First(hero => hero.Fragment < 0 && hero.Entity.Craft == 0).Id;
        Show.Loot([new LootData($"HeroFragment;{stranger};3")], Location.Reward, "Test", feast: "Gifts");
        Assert.Equal((true, false), (GameScene.Instance!.IsShow<UILoot>(), GameScene.Instance.IsShow<UINewHero>()));
        var list = village.Run.Find<UILoot>()!;
        list.OnSkip();
        list.Hide();
        Assert.Equal((false, true), (GameScene.Instance.IsShow<UILoot>(), GameScene.Instance.IsShow<UINewHero>()));
    }

    /// <summary>Chests that are being opened, and what waited for the start of a game, are granted unseen.</summary>
    [Fact]
    public void A_hero_who_joins_unseen_is_presented_as_soon_as_nothing_is_open()
    {
        using var village = new Village();
        var window = GameScene.Instance!.Show<UISetting>()!;
        var stranger = DataManager.Save.HeroNormal.Dictionary.Values.Last(hero => hero.Fragment < 0 && hero.Entity.Craft == 0).Id;
        SOLootSaveFactory.Instance!.Loot([new LootData($"HeroFragment;{stranger};3")], Location.Reward, "Test", isDirty: true);
        village.Run.Run(1);
        Assert.False(GameScene.Instance.IsShow<UINewHero>());

        window.Hide();
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UINewHero>(), atMost: 10);
        village.Run.Run(1.1);
        var reveal = village.Run.Find<UINewHero>()!;
        reveal.Hide();
        village.Restart();
        village.Run.Run(5);
        Assert.False(GameScene.Instance!.IsShow<UINewHero>());
    }

    [Theory]
    [InlineData(1, 1, true, "Who comes?", false)]
    [InlineData(1, 1, false, "Wim joins you", false)]
    [InlineData(1, 10, false, "Wim joins with 9 pieces", false)]
    [InlineData(2, 1, false, "Piece of Wim", true)]
    public void The_list_tells_a_hero_who_joins_from_a_piece_of_him_and_leaves_his_name_to_his_arrival(int times, int pieces, bool isAwaited, string name, bool isPiece)
    {
        using var village = new Village();
        List<LootData> wim = [new LootData($"HeroFragment;2;{pieces}")];
        for (var i = 0; i < times; i++) SOLootSaveFactory.Instance!.Loot(wim, Location.Reward, "Test", isDirty: true);
        DataManager.Save.HeroNormal.Dictionary[2].SetAwaited(isAwaited);
        var list = GameScene.Instance!.Show<UILoot>(wim)!;
        village.Run.Run(1);
        var tile = (UIHeroFragmentItem)list._reward.ListItems.Single();
        Assert.Equal((name, isPiece), (tile.txtName!.Text, tile._piece!.Active));
    }

    /// <summary>Alike things lie together when there are many, and what matters most comes first.</summary>
    [Theory]
    [InlineData("Pieces of Kavi", 4, "Material;Wood;9|Material;Gem;2|HeroFragment;2;1|HeroFragment;3;2|HeroFragment;5;4|HeroFragment;7;2|TimeTicket;3|Chest;Rare;1|Material;Stone;7|Material;Plank;7|Material;Leather;2|Material;Rope;3|Material;Needle;4|Material;Chisel;5|Material;Trough;6|Material;YellowStar;8")]
    [InlineData("Pieces of 12 heroes", 12, "Material;Wood;9|Material;Gem;2|HeroFragment;2;1|HeroFragment;3;1|HeroFragment;5;1|HeroFragment;7;1|HeroFragment;8;1|HeroFragment;10;1|HeroFragment;11;1|HeroFragment;12;1|HeroFragment;13;1|HeroFragment;15;1|HeroFragment;16;1|HeroFragment;17;1|HeroFragment;18;1|HeroFragment;19;1|HeroFragment;20;1")]
    [InlineData("Pieces of Osko", 10, "Material;Wood;9|Material;Gem;2|HeroFragment;3;10")]
    public void A_feast_is_read_at_a_glance(string pieces, double count, string given)
    {
        using var village = new Village();
        var loots = given.Split('|').Select(static loot => new LootData(loot)).ToList();
        for (var times = 0; times < 2; times++) SOLootSaveFactory.Instance!.Loot(loots.Where(static loot => loot.Type == LootType.HeroFragment), Location.Reward, "Test", isDirty: true);
        var list = GameScene.Instance!.Show<UILoot>(loots)!;
        list.OnSkip();
        var shown = list._reward.ListItems;
        Assert.InRange(shown.Count, 3, 14);
        Assert.Equal((MaterialType.Gem, LootType.HeroFragment), (((MaterialData)shown[0].Shown!).Type, shown[1].Type));
        Assert.Contains((pieces, count), shown.Select(static icon => (icon.txtName!.Text, icon.Shown!.Value)));
        Assert.Equal(LootType.Material, shown[^1].Type);
    }

    /// <summary>It became gems, and the list says so.</summary>
    [Theory]
    [InlineData("SkinVillager;22;1")]
    [InlineData("SkinHero;2;1;1")]
    public void An_outfit_that_the_player_had_turns_into_its_gems_in_the_middle_of_the_screen(string outfit)
    {
        using var village = new Village();
        SOLootSaveFactory.Instance!.Loot([new LootData(outfit)], Location.Reward, "Test", isDirty: true);
        var gems = new MaterialData { Type = MaterialType.Gem }.Save;
        var before = gems.Value;
        SOLootShow.Instance!.Loot([new LootData(outfit)], Location.Reward, "Test", isMask: true);
        village.Run.Run(3);
        var list = village.Run.Find<UILoot>()!;
        Assert.True(list.IsShow);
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
        Assert.Equal([(LootType.Material, Gems - before), (list[^1].Type, 1)], list.Select(static icon => (icon.Type, icon.Shown!.Value)));
        Assert.Equal(before + 100, Gems);
    }

    /// <summary>What a chest holds is a surprise, but an offer has named its hero.</summary>
    [Theory, InlineData(Location.Purchase, false), InlineData(Location.Chest, true)]
    public void Whoever_has_been_named_is_no_secret(Location from, bool isSecret)
    {
        using var village = new Village(map: 2);
        var hero = DataManager.Save.HeroNormal.Dictionary.Values.First(static one => one is { IsCollected: false, Entity.Craft: 0 });

        SOLootShow.Instance!.Loot([new HeroFragmentData { Hero = hero.Id, Value = 10 }.ToLootData()], from, "", feast: "Gift");
        village.Run.Run(1.5);

        Assert.Equal(isSecret, Scenes.FindAll<Label>().Any(static label => label.Object.IsActive && label.Text == Localisation.Get("Reward/Newcomer")));
    }
}
