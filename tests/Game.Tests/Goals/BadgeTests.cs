namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class BadgeTests
{
    static bool IsLit(Badge kind)
    {
        var badge = Scenes.FindAll<UIBadge>().First(badge => badge.Object.IsActive && badge.Kind == kind);
        Assert.Equal(badge.HasNoti(), badge.content!.Active);
        return badge.IsNoti;
    }

    [Fact]
    public void New_outfits_have_a_dot_until_the_player_has_looked_at_them()
    {
        using var village = new Village(map: 3);
        DataManager.Save.UnlockFeature.Unlock(FeatureUnlockType.Villager);
        DataManager.Save.SkinVillager.See();
        Assert.False(Badges.VillagerOutfits.Question(null));
        SOLootSaveFactory.Instance!.Loot([new LootData("SkinVillager;4;1")], Location.Reward, "", true);
        GameScene.Instance!.Show<UIWorkerManagement>();
        village.Run.Run(0.2);
        Assert.True(IsLit(Badges.VillagerOutfits));
        GameScene.Instance.Show<UICollectSkinVillage>();
        village.Run.Run(0.2);
        GameScene.Instance.Hide<UICollectSkinVillage>();
        Assert.False(IsLit(Badges.VillagerOutfits));
    }

    [Fact]
    public void A_dot_lights_up_when_something_waits_and_goes_out_once_it_was_taken()
    {
        using var village = new Village();
        Assert.True(IsLit(Badges.Missions));
        var next = village.Run.Find<UIMissionItemNext>()!;
        while (next.MissionSave.State == MissionState.Complete) next.Claim();
        Assert.False(IsLit(Badges.Missions));
    }
}
