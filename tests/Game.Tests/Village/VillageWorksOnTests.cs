/*
 * Checks that the village goes on working while the player is in a battle or raid scene, and that
 * only real absence counts as offline time. A test opens a LivingVillage, staffs it where
 * production matters, changes scene through GoTo, lets time run and compares the stock or the
 * saved state on return. The scene change takes several frames, so expected amounts are given as
 * ranges. LivingVillage.Save is static, so Goods and the tests look at the same saved village.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class VillageWorksOnTests
{
    static MaterialProductSave Goods => LivingVillage.Save.MaterialProduct;

    /// <summary>
    /// The fight lasts 300 seconds, which is 5 minutes. A boost of 60 minutes covers all of it and
    /// doubles the output; one of 2.5 minutes covers half, so (2.5 * 2 + 2.5 * 1) / 5 gives 1.5.
    /// </summary>
    [Theory, InlineData(0, 1), InlineData(60, 2), InlineData(2.5, 1.5)]
    public void While_the_player_fights_his_village_works_as_if_he_were_there(double boostMinutes, double times)
    {
        using var village = new LivingVillage(20);
        SettledVillage.Staff();
        village.Run.Run(1);
        var made = Assets.Get<SOConstructionTrackingProduction>().GetProduction(MaterialType.Arrow);
        var before = Goods.GetMaterial(MaterialType.Arrow).Value;
        GoTo(village, SceneNames.Battle);
        LivingVillage.Save.Boost.AddDuration(boostMinutes);
        village.Run.Run(300, 0.05);
        GoTo(village, SceneNames.Normal);
        // GetProduction is taken as the output of one minute, so five minutes should give about 5
        // times made; the room up to 5.3 is for the time the scene changes take.
        Assert.InRange(Goods.GetMaterial(MaterialType.Arrow).Value - before, made * 4.9 * times, made * 5.3 * times);
        // Work done during the fight must not be paid a second time as an offline reward.
        Assert.False(LivingVillage.Save.OfflineNormal.IsReward);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void A_storm_passes_while_the_player_fights()
    {
        using var village = new LivingVillage(20);
        LivingVillage.Save.Temperature.OpenSnowStorm(150);
        GoTo(village, SceneNames.Battle);
        village.Run.Run(100, 0.05);
        GoTo(village, SceneNames.Normal);
        // 150 seconds less 100 of fighting leave about 50, and the scene changes use up a little
        // more. A storm that stood still would be near 150.
        Assert.InRange(LivingVillage.Save.Temperature.ExecuteSecondsSnowStorm, 40, 52);
    }

    [Theory, InlineData(SceneNames.Battle), InlineData(SceneNames.BossRaid)]
    public void Minutes_of_work_that_are_won_in_a_fight_are_worth_as_much_as_at_home(string scene)
    {
        using var village = new LivingVillage(20);
        SettledVillage.Staff();
        village.Run.Run(1);
        var atHome = Win();
        GoTo(village, scene);
        // Without this check a win of nothing in both places would count as equal.
        Assert.True(atHome > 0);
        Assert.Equal(atHome, Win(), 0.001);

        static double Win() => ((MaterialData)SOLootSaveFactory.Instance!.Loot([new LootData("MaterialMinute;Arrow;60")], Location.Battle, "", true)[0].Data!).Value;
    }

    [Fact]
    public void Nothing_is_made_of_goods_that_are_not_there()
    {
        using var village = new LivingVillage(20);
        // One round makes 10 arrows of 20 stones. With 10 stones in stock the first Go makes half,
        // 5 arrows, and the second finds no stone and makes none.
        var work = new MinuteOfWork(new MaterialData { Type = MaterialType.Arrow, Value = 10 }, [new MaterialData { Type = MaterialType.Stone, Value = 20 }]);
        (Goods.GetMaterial(MaterialType.Stone).Value, Goods.GetMaterial(MaterialType.Arrow).Value) = (10, 0);
        work.Go(1);
        work.Go(1);
        Assert.Equal((0, 5), (Goods.GetMaterial(MaterialType.Stone).Value, Goods.GetMaterial(MaterialType.Arrow).Value));
    }

    [Fact]
    public void Who_sleeps_before_a_fight_is_away()
    {
        using var village = new LivingVillage(20);
        GoTo(village, SceneNames.Battle);
        village.Run.Run(10);
        // One single frame of an hour plays the sleeping device; it has to show up as 60 minutes
        // offline, unlike the short frames of a fight.
        village.Run.Frame(TimeSpan.FromHours(1).TotalSeconds);
        MonoScene.Instance.Leave(SceneNames.Normal);
        village.Run.RunUntil(static () => Scenes.Active.Name == SceneNames.Normal);
        Assert.Equal(60, LivingVillage.Save.OfflineNormal.TimeOffline.TotalMinutes, 0.5);
    }

    /// <summary>
    /// Leave only starts the change, so frames run until the wanted scene is active, and a tenth of
    /// a second more before the test goes on.
    /// </summary>
    static void GoTo(LivingVillage village, string scene)
    {
        App.IsOnline = true;
        MonoScene.Instance.Leave(scene);
        village.Run.RunUntil(() => Scenes.Active.Name == scene);
        village.Run.Run(0.1);
    }
}
