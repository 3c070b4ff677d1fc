/*
 * Checks villager and hero outfits through a running game: a test builds a village, changes the
 * save or taps a card, then reads back saved clothes, rig skin names, card counts or texts. The
 * village has to be created first, since the helpers read global game state on each access. The
 * outfit screen must also be shown before a card can be looked up. Restarting the village shows
 * what survives a reload.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>What villagers wear.</summary>
[Collection("Game")]
public class OutfitTests
{
    static SkinVillagerSave Owned => DataManager.Save.SkinVillager;
    /// <summary>
    /// Null when no toast is found, so a comparison with expected text fails instead of throwing.
    /// </summary>
    static string? Toast => Scenes.FindAll<UIToastItem>().LastOrDefault()?.txtContent.Text;

    [Fact]
    public void An_outfit_that_is_put_on_is_seen_in_the_village_at_once_and_the_last_one_stays_on()
    {
        using var village = new LivingVillage(12);
        Owned.UnLockSkin(DataManager.Base.SkinVillager.SkinDictionary[4]);
        GameScene.Instance!.Show<UICollectSkinVillage>();
        // Outfit 0 is the only one equipped here, so tapping it is refused with a toast.
        Card(0).OnEquip();
        Assert.Equal(Localisation.Get("Must equip at least 1 skin"), Toast);

        // Now 0 and 4 are both equipped, and the men must be split between them.
        Card(4).OnEquip();
        Assert.Contains(Men, static man => man.Save.Clothes == "4" && man.Rig.SkinName.StartsWith('4'));
        Assert.Contains(Men, static man => man.Save.Clothes == "0");
        // The same tap succeeds this time because 4 stays equipped, and those wearing 0 must
        // change at once.
        Card(0).OnEquip();
        Assert.All(Men, static man => Assert.Equal("4", man.Save.Clothes));

        // Outfit 6 is not owned: the tap only shows a text and must not grant it.
        Card(6).OnEquip();
        Assert.Contains("Warmwater", GameScene.Instance.View<UICollectSkinVillage>()!._txtTold.Text);
        Assert.False(Owned.HaveSkin(6));
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>Above the sailor's sky was a dark stripe.</summary>
    [Theory, InlineData(1080, 1920), InlineData(1080, 2400), InlineData(1920, 1080)]
    public void Behind_new_clothes_the_sky_reaches_every_edge(int width, int height)
    {
        using var village = new Village();
        Screen.Window = new PlayArea(width, height).Window;
        var view = GameScene.Instance!.Show<UINewSkinVillager>(new List<SkinVillagerData> { new() { SkinId = 4 } })!;
        village.Run.Run(10);
        // Y grows upwards, so a sky covering the top has a Top no lower than the window's.
        var (sky, window) = (LessonRoom.Seen(view._set._place.Object), LessonRoom.Seen(view._set.Whole));
        Assert.True(sky.Top >= window.Top && sky.X <= window.X && sky.Right >= window.Right, $"{sky} in {window}");
    }

    [Fact]
    public void Clothes_that_are_no_longer_made_are_set_aside_and_nobody_is_naked()
    {
        using var village = new LivingVillage(6);
        // Id 999 is in the save but not among the base outfits. With 0 unequipped and all the men
        // in 999, only a repair on restart can dress them.
        Owned.ListSkin[999] = new(999, true, false);
        Owned.ListSkin[0].Equip = false;
        foreach (var man in Men) man.Save.SetClothes("999");
        village.Run.Run(0.5);
        village.Restart();
        Assert.True(Owned.ListSkin[0].Equip);
        Assert.All(Men, static man => Assert.StartsWith("0", man.Rig.SkinName));
        GameScene.Instance!.Show<UICollectSkinVillage>();
        Assert.Equal(DataManager.Base.SkinVillager.SkinDictionary.Count, GameScene.Instance.View<UICollectSkinVillage>()!.Cards.Count);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void The_fourth_village_pays_outfits_for_its_tasks()
    {
        using var village = new Village(map: 3);
        var before = Owned.ListSkin.Count;
        SOLootSaveFactory.Instance!.Loot(DataManager.Base.Map.Data.MissionMilestone[0].Reward, Location.Reward, "Test", isDirty: true);
        Assert.Equal(before + 1, Owned.ListSkin.Count);
    }

    [Fact]
    public void A_hero_at_his_building_wears_what_the_player_chose()
    {
        const int hero = 2, outfit = 1;
        using var village = new LivingVillage(2, 2);
        SOCollectHero.Instance!.Collect(hero, 1);
        village.Run.Run(0.5);
        // Looked up anew on each call, so the check after the restart does not use an old actor.
        HeroActor AtWork() => Scenes.FindAll<HeroActor>().First(static actor => actor.Id == hero);
        Assert.Equal("0", AtWork().Rig.SkinName);

        Assets.Get<SOSkinHeroData>().UnlockSkin(hero, outfit);
        DataManager.Save.SkinHero.OnSelectSkin(hero, outfit);
        Assets.Get<Event<int>>("evtChangeSkin").Raise(hero);
        // No game time runs after the event, so the rig must change while it is being raised.
        Assert.Equal("1", AtWork().Rig.SkinName);

        village.Run.Run(0.5);
        village.Restart();
        Assert.Equal("1", AtWork().Rig.SkinName);
    }

    /// <summary>A friend of the garden makes a tenth more of them.</summary>
    [Fact]
    public void What_an_outfit_brings_is_told_in_short_numbers()
    {
        const int friend = 109;
        using var village = new Village();
        SOCollectHero.Instance!.Collect(friend, 40, Location.Reward, "Test");
        Assets.Get<SOSummonHeroNormal>().CraftHero(friend);
        var outfits = DataManager.Base.SkinHero.SkinDictionary.Values.SelectMany(static skins => skins).ToArray();
        // Product bonuses are stored in percent, battle bonuses as fractions: 5 × 1.1 = 5.5%, and
        // 0.08 × 1.1 = 0.088, shown as 8.8%.
        Assert.EndsWith(" +5.5%", SkinBonusText.Product(outfits.First(static outfit => outfit.BonusProduct is { Value: 5 })));
        Assert.EndsWith(" +8.8%", SkinBonusText.Battle(outfits.First(static outfit => outfit.BonusBattle is { Value: 0.08f })));
    }

    /// <summary>
    /// Filters on Skin, which is separate from the Clothes that the tests change.
    /// </summary>
    static IEnumerable<WorkerActor> Men => LivingVillage.Villagers.Where(static villager => villager.Save.Skin == 0);
    static ItemCollectSkinVillage Card(int skin) => GameScene.Instance!.View<UICollectSkinVillage>()!.Cards.First(card => card.Skin.SkinId == skin);
}
