/*
 * Checks the rules that saved progress keeps when it is changed, repaired or started afresh. The
 * tests write straight into the shared Save, call one of its methods such as Collect, Fix or
 * NextLevel, and read the same entries back. Heard, inherited from SectionTests, yields what an
 * event carried while an action ran.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class HeroSaveTests : SectionTests
{
    [Fact]
    public void Levels_are_bound_to_stars()
    {
        var hero = Save.Hero.Dictionary.Values.First(h => h.MaxStar > 0);
        // Stored levels count from 0, so a star's last level is perStar - 1. With MaxLevel 99 and
        // MaxStar 9, perStar is 10: level 8 has room, 9 is full, and one more star gives room
        // again.
        var perStar = (hero.MaxLevel + 1) / (hero.MaxStar + 1);
        hero.Level = perStar - 2;
        Assert.False(hero.IsReachedLevelCapacity);
        hero.Level++;
        Assert.True(hero.IsReachedLevelCapacity);
        hero.Star++;
        Assert.False(hero.IsReachedLevelCapacity);
    }

    [Fact]
    public void Fragments_count_whole_and_the_first_makes_the_hero()
    {
        var hero = Save.Hero.Dictionary.Values.First(h => h.Fragment < 0 && h.Entity.Craft == 0);
        hero.Collect(5);
        // One of the five pieces goes into making the hero, so 4 remain; 2.9 more leave 6, because
        // the broken part is dropped.
        Assert.Equal((4.0, true), (hero.Fragment, hero.IsCollected));
        hero.Collect(2.9);
        Assert.Equal(6, hero.Fragment);
    }

    [Fact]
    public void What_no_table_knows_is_set_aside_and_nothing_is_lost()
    {
        const int Stranger = 777, Farmer = 2;
        Save.HeroNormal.Dictionary[Stranger] = new HeroSave(Stranger) { Fragment = 12, IsCollected = true, IsUnlocked = true };
        var farmer = Save.HeroNormal.Dictionary[Farmer];
        (farmer.Level, farmer.Star, farmer.Fragment) = (4000, 70, 5);
        Save.SkinHero.ListSkinHeros[Farmer].CurrentSkinID = 99;
        Save.HeroNormal.Fix();
        Save.SkinHero.Fix();
        Assert.DoesNotContain(Stranger, Save.HeroNormal.Dictionary.Keys);
        Assert.Equal(12, Save.HeroNormal.Unknown[Stranger].Fragment);
        // Too high a level or star is cut to its maximum, while the pieces stay as they were.
        Assert.Equal((farmer.MaxLevel, farmer.MaxStar, 5), (farmer.Level, farmer.Star, farmer.Fragment));
        Assert.Equal(0, Save.SkinHero.ListSkinHeros[Farmer].CurrentSkinID);

        // The next version of the game may know him again.
        Save.HeroNormal.Unknown[Farmer] = farmer;
        Save.HeroNormal.Dictionary.Remove(Farmer);
        Save.HeroNormal.Fix();
        Assert.Same(farmer, Save.HeroNormal.Dictionary[Farmer]);
        Assert.DoesNotContain(Farmer, Save.HeroNormal.Unknown.Keys);
    }

    [Fact]
    public void A_first_start_has_clothes_tools_and_tickets()
    {
        Assert.All(Save.SkinHero.ListSkinHeros.Values, hero => Assert.Contains(0, hero.ListSkinOwned));
        Assert.All(DataManager.Base.Mining.Tool, tool => Assert.Equal(tool.Value.Start, Save.MiningCollect.Collection[tool.Key].Item.Value));
        Assert.Equal([10, 1, 2, 5], new[] { BattleType.Campaign, BattleType.Adventure, BattleType.BossRaid, BattleType.Arena }.Select(t => Save.BattleCollect.Ticket[t].Value));
    }

    [Fact]
    public void Somebody_always_wears_the_plain_clothes()
    {
        foreach (var skin in Save.SkinVillager.ListSkin.Values) skin.SetEquip(false);
        // The order of the two events isn't part of the rule, hence the sorting.
        Assert.Equal([0, 1], Heard(EventID.ResetDefaultSkinVillager, Save.SkinVillager.CheckEquipSkin).Order());
        Assert.False(Save.SkinVillager.CanUnEquipSkin(1));
    }

    [Fact]
    public void Avatars_of_heroes_and_their_skins_keep_apart()
    {
        Assert.Equal(1710, SettingSave.GetSkinIndex(7, 3));
        Assert.Equal((7, 3), SettingSave.ExtractHeroAndSkin(1710));
        Assert.Equal([5], Heard(EventID.GetNewAvatar, () => { Save.Setting.UnlockAvatar(5); Save.Setting.UnlockAvatar(5); }));
    }

    [Fact]
    public void The_last_battle_of_the_last_map_ends_the_campaign()
    {
        Save.BattleMap.Map = DataManager.Base.BattleMap.FinalMap - 1;
        Save.BattleMap.Level = DataManager.Base.BattleMap.FinalLevel - 1;
        // Only the end state is checked, so it doesn't matter which of the three calls reaches it.
        for (var i = 0; i < 3; i++) Save.BattleMap.NextLevel();
        Assert.True(Save.BattleMap.IsFinalMap);
    }
}
