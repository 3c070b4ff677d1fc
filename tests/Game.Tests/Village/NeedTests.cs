/*
 * Follows villagers through tiredness, cold and collapse, and checks how doctor and nurse answer.
 * Most hospital tests begin with Collapse, which chills one villager and reports him exhausted,
 * and then wait on states of patient, nurse or doctor. Seen samples animations over a while,
 * because a single moment would miss most of them. Conditions are polled while the clock runs, so
 * the order of the waits is the order of events being tested.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>Villagers who are down, and those who help them.</summary>
[Collection("Game")]
public class NeedTests
{
    [Fact]
    public void Who_is_tired_looks_it_also_with_a_full_stomach_and_in_new_clothes()
    {
        using var village = new LivingVillage(6);
        var worker = LivingVillage.Villagers[0];
        worker.Stat.SetStat(StatType.Physical, 0.2);
        // The face is set up before the meal and the change of clothes, as either could draw it
        // anew and lose the tired look.
        worker.Rig.SetAnimation("Idle", true, clear: true);
        var tired = Constant.AttachmentFace[Attachment.Tired];
        worker.Stat.SetStat(StatType.Hungry, 1);
        Assert.Equal(tired, worker.Rig.Shown(Constant.AttachmentFaceWorker));
        Assets.Get<SOWorkerSkin>().ChangeSkinVillage((Gender)worker.Save.Skin);
        Assert.Equal(tired, worker.Rig.Shown(Constant.AttachmentFaceWorker));
    }

    [Fact]
    public void The_nurse_fetches_who_collapsed_from_the_cold_and_the_doctor_gets_him_well()
    {
        using var village = Collapse(out var hospital, out var patient);
        village.Run.RunUntil(() => patient.GetWorkConstruction() == hospital);
        // He belongs to the hospital from the moment he is assigned, while he still lies where he
        // fell. Taking the spot now lets the test prove later that he was moved.
        var fell = patient.Position;
        village.Run.RunUntil(() => hospital.IsCured(patient));
        Assert.Equal(hospital.Positions[patient.Save.WorkPosition].TranWork.Position.XY(), patient.Position);
        Assert.NotEqual(fell, patient.Position);

        village.Run.Run(1);
        village.Restart();
        hospital = LivingVillage.Get<HospitalConstruction>(ConstructionType.Hospital);
        // Objects of the ended run are of no use after a restart, so he is found again by his id.
        // The right side still reads the old patient, as the assignment comes last.
        patient = LivingVillage.Villagers.Single(villager => villager.Save.Id == patient.Save.Id);
        Assert.Equal(hospital.Positions[patient.Save.WorkPosition].TranWork.Position.XY(), patient.Position);

        village.Run.RunUntil(() => patient.GetWorkConstruction() != hospital, 200);
        // Just long enough for the cheer to begin; the 3 seconds further down let it end, and only
        // then is he free.
        village.Run.Run(0.1);
        Assert.Equal("Cheer", patient.Rig.Current?.Name);
        village.Run.Run(3);
        Assert.Equal(StateType.Free, patient.State.Type);
        Assert.True(patient.Save.GetStat(StatType.Temperature) > 0.8);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void Doctor_and_nurse_are_found_at_the_hospital()
    {
        using var village = new LivingVillage(2, map: 1);
        GameScene.Instance!.Show<UIHeroCollectionNormal>();
        village.Run.Run(1);
        var page = GameScene.Instance.View<UIHeroCollectionNormal>()!.Navigation.GetView<UIHeroCollectMainNormal>(HeroCollectMainStatus.HeroNormal)!;
        var name = BuildText.Name(LivingVillage.Get<HospitalConstruction>(ConstructionType.Hospital).Entity);
        // The hero's number stands on both sides so that a failure says which of the two cards is
        // wrong.
        foreach (var hero in new[] { 0, SOHospitalStaff.Nurse })
            Assert.Equal((hero, true, name), (hero, page.GetCardByHeroId(hero)!._post.Object.Active, page.GetCardByHeroId(hero)!._txtPost.Text));
    }

    [Fact]
    public void Doctor_and_nurse_hide_nothing_of_each_other()
    {
        using var village = new LivingVillage(2, map: 3);
        var hospital = LivingVillage.Get<HospitalConstruction>(ConstructionType.Hospital);
        for (var i = 0; i < 60; i++)
        {
            village.Run.Run(5);
            var apart = Vector2.Abs(hospital.Doctor!.Lookout - hospital.Nurse!.Lookout);
            // Being clear in one direction is enough: 1.0 across and 2.0 up passes, 1.0 and 1.5
            // fails. Sixty looks, 5 seconds apart, cover their rounds over 300 seconds.
            Assert.True(apart.X > 1.2f || apart.Y > 1.9f, $"{apart}");
        }
    }

    [Fact]
    public void A_doctor_who_comes_too_late_goes_back_to_his_rounds()
    {
        using var village = Collapse(out var hospital, out var patient);
        village.Run.RunUntil(() => hospital.Doctor!.State.Type == StateType.Work);

        // The patient is finished with while the doctor is already at work on the case, so he has
        // to find his own way back to idle.
        hospital.CuredDone(patient);

        village.Run.RunUntil(() => hospital.Doctor!.State.Type == StateType.Idle);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void Without_a_fire_people_shiver()
    {
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        village.RunTo(8);
        // Nobody shivers while the fire burns, which ties the shivering below to the furnace.
        Assert.DoesNotContain("Shiver", Seen(village));

        LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace).SetState(FurnaceType.Off);

        var seen = Seen(village);
        Assert.Contains("Shiver", seen);
        // The cold must not stop all work: somebody still chops within the same stretch of time.
        Assert.Contains("Chop", seen);
    }

    [Fact]
    public void Whoever_has_fallen_lies_there_until_the_nurse_may_go()
    {
        using var village = Collapse(out var hospital, out var patient);
        hospital.IsNurseHeld = true;
        village.Run.RunUntil(() => patient.GetWorkConstruction() == hospital);
        village.Run.Run(3);
        // The patient is already assigned to the hospital, yet the nurse stays idle for as long as
        // she is held.
        Assert.Equal(StateType.Idle, hospital.Nurse!.State.Type);
        hospital.IsNurseHeld = false;
        // No time passes between the two lines, so clearing the flag has to send her off at once.
        Assert.Equal(StateType.Work, hospital.Nurse.State.Type);
        village.Run.RunUntil(() => hospital.IsCured(patient));
    }

    /// <summary>Somebody goes down in the cold of the morning.</summary>
    static LivingVillage Collapse(out HospitalConstruction hospital, out WorkerActor patient)
    {
        var village = new LivingVillage(8, map: 1);
        // RunTo needs the hour to match, so it stops between 7:30 and 7:59; from 8:00 on it would
        // wait for the next day.
        village.RunTo(7, 30);
        hospital = LivingVillage.Get<HospitalConstruction>(ConstructionType.Hospital);
        patient = LivingVillage.Villagers[0];
        patient.Save.SetStat(StatType.Temperature, 0.05);
        // The low temperature alone isn't relied on to make him fall; he is also entered among the
        // exhausted.
        LivingVillage.Save.Worker.AddExhaustedTemperature(patient.Save.Id);
        return village;
    }

    /// <summary>How everybody moves within some seconds.</summary>
    static HashSet<string> Seen(LivingVillage village)
    {
        // A set, as it matters which animations occurred within the 20 seconds and not how often
        // or when.
        var seen = new HashSet<string>();
        for (var i = 0; i < 40; i++)
        {
            village.Run.Run(0.5, 0.05);
            seen.UnionWith(LivingVillage.Villagers.Select(worker => worker.Rig.CurrentAnimation));
        }
        return seen;
    }
}
