/*
 * Damages what a village has saved, starts it again and looks at what the player gets back. Most
 * tests follow one path: change DataManager.Save, let frames run so that it is written, spoil
 * entries or the clock, call Restart, and read DataManager.Save afresh. The game's state is
 * static, so one village must be closed before another is opened. Preferences holds the entries,
 * its Copies the older states a start can go back to, and Recovery.Untold what the player has
 * still to be told.
 */
using Microsoft.Data.Sqlite;

namespace Brindlemoor.Game.Tests;

/// <summary>Whatever is damaged, the player has his village as it was a short while ago, and is told so.</summary>
[Collection("Game")]
public sealed class RecoveryTests : IDisposable
{
    const string Saves = "com.zelbor.brindlemoor/Save/";

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so no test meets the village of
    /// another.
    /// </summary>
    readonly Village _village = new();

    public void Dispose() => _village.Dispose();

    static double Gems
    {
        get => DataManager.Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value;
        set
        {
            DataManager.Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value = value;
            DataManager.Save.MaterialInventory.Save();
        }
    }

    /// <summary>Copies are made on other threads, which have a time of their own.</summary>
    static void WaitForCopies(int count) => Assert.True(SpinWait.SpinUntil(() => Preferences.Shared.Copies.All().Count == count, TimeSpan.FromSeconds(20)));

    /// <summary>Plays with 7 gems until there is a copy, and on with 9.</summary>
    void PlayWithACopy()
    {
        // The amounts tell the states apart: 7 is in the copy, 9 only in the entries saved later.
        // The five minutes must bring no second copy, or the newest would hold 9 and the tests
        // that expect 7 would fail.
        Gems = 7;
        _village.Run.Run(11, 0.05);
        WaitForCopies(1);
        Gems = 9;
        _village.Run.Run(5 * 60, 0.05);
    }

    /// <summary>
    /// Overwrites whole sections with text that can't be decoded. Flush has to succeed, or the next
    /// start would still find the good entries and the test would prove nothing.
    /// </summary>
    static void Damage(params ReadOnlySpan<string> sections)
    {
        foreach (var section in sections) Preferences.Shared.SetText(Saves + section, "damaged");
        Assert.True(Preferences.Shared.Flush());
    }

    /// <summary>
    /// Only the section of the workers is damaged, yet the gems go from 9 back to 7: the whole save
    /// is taken from the copy, so that its sections fit each other.
    /// </summary>
    [Fact]
    public void After_damage_everything_is_as_in_the_last_copy_and_the_player_knows()
    {
        PlayWithACopy();
        Damage("Worker");
        _village.Restart();
        Assert.Equal(7, Gems);
        Assert.NotEmpty(DataManager.Save.Worker.Dictionary);

        // The message has to name the moment of the copy in local time, and how much play was
        // lost: the five minutes that PlayWithACopy goes on for after it.
        var copied = Preferences.Shared.Copies.All()[0].Moment;
        _village.Run.RunUntil(() => GameScene.Instance!.IsShow<UIRecovery>());
        var told = _village.Run.Find<UIRecovery>()!;
        var said = $"{told._text.Text} {told._kept.Text}";
        Assert.Contains(copied.ToLocalTime().ToString("HH:mm"), said);
        Assert.Contains(" 5 minutes ", said);
        // The save as it was found is kept in a file of its own, and isn't thrown away for the
        // copy.
        Assert.True(File.Exists(Recovery.Untold!.File));

        // He hasn't read it yet.
        _village.Restart();
        _village.Run.RunUntil(() => GameScene.Instance!.IsShow<UIRecovery>());
        _village.Run.Run(1);
        // Only this tap settles the message. The restart before it shows the message again; the
        // one after it doesn't, even after ten seconds, and the gems stay at 7.
        _village.Run.Tap("Play on");
        _village.Run.Run(1);
        _village.Restart();
        _village.Run.Run(10);
        Assert.False(GameScene.Instance!.IsShow<UIRecovery>());
        Assert.Equal(7, Gems);
        Assert.Empty(_village.Run.Errors);
    }

    /// <summary>
    /// After the further ten minutes there are two copies, an older one with 7 gems and a newer one
    /// with 9. The 7 at the end shows that the older one was taken.
    /// </summary>
    [Fact]
    public void A_damaged_copy_gives_way_to_the_one_before()
    {
        PlayWithACopy();
        _village.Run.Run(10 * 60, 0.05);
        WaitForCopies(2);
        // Copies are listed from the newest on. Cut to half its length the file is still there and
        // still listed first, so the start has to find out by reading that it is of no use.
        using (var newest = File.OpenWrite(Preferences.Shared.Copies.All()[0].File)) newest.SetLength(newest.Length / 2);
        Damage("Worker");
        _village.Restart();
        Assert.Equal(7, Gems);
    }

    /// <summary>There is no copy yet. Houses tell of people and people of houses; the village is noted twice.</summary>
    [Theory]
    [InlineData("Construction")]
    [InlineData("Worker")]
    [InlineData("Map")]
    [InlineData("Construction", "Worker", "Map")]
    public void Without_a_copy_a_village_that_lost_a_part_goes_on(params string[] parts)
    {
        // The village of the field is closed first, since both would use the same static state.
        _village.Run.Dispose();
        using var village = new Village(map: 2);
        SettledVillage.Settle(12, seconds => village.Run.Run(seconds, 0.05));
        SettledVillage.Staff();
        var people = Village.Save.Worker.Alive.Count;
        village.Run.Run(1);
        // The copy is awaited before the folder is deleted. One that was still being made on its
        // thread could otherwise turn up afterwards and be used by the restart.
        WaitForCopies(1);
        Directory.Delete(Path.Combine(village.Folder, "copies"), true);
        Damage(parts);
        village.Restart();

        Assert.Equal(2, Village.Save.Map.Id);
        // With one part lost at most two people may be missing; with all three lost it is enough
        // that one is left. In neither case may there be more than before.
        Assert.InRange(Village.Save.Worker.Alive.Count, parts.Length > 1 ? 1 : people - 2, people);
        // A villager without a house has -1 here and is passed over. Anyone who has one must have
        // it in a building that isn't locked.
        Assert.All(Village.Save.Worker.Alive.Where(villager => villager.GeneratorConstruction >= 0),
            villager => Assert.False(Village.Save.Construction.Dictionary[villager.GeneratorConstruction].Lock));
        // What is saved and what walks about in the scene must agree: as many people in the one as
        // in the other, and in each building as many actors as places that are joined.
        Assert.Equal(Village.Save.Worker.Alive.Count, Assets.Get<SOWorker>().All.Count);
        Assert.All(SOConstruction.Instance!.Pick, static building => Assert.Equal(building.Actors.Count, building.Save.Positions.Count(static place => place.Join)));
        // This start reads what the mended village has saved, which has to load without errors
        // too.
        village.Restart();
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>
    /// The restart is what loses the newcomer who was due. The dead villager is still dead right
    /// after it, and has to live again under the same id, so the bed is filled without a further
    /// entry: the saved people and those in the scene are equally many at the end.
    /// </summary>
    [Fact]
    public void A_bed_finds_somebody_new_though_the_list_of_newcomers_was_lost()
    {
        _village.Run.Dispose();
        using var village = new LivingVillage(6);
        var gone = LivingVillage.Villagers[2].Save.Id;
        LivingVillage.Save.Worker.Dictionary[gone].Dead();
        village.Run.Run(1);
        village.Restart();
        Assert.False(LivingVillage.Save.Worker.Dictionary[gone].Alive);
        village.Run.RunUntil(() => LivingVillage.Save.Worker.Dictionary[gone].Alive, 30);
        Assert.Equal(LivingVillage.Save.Worker.Dictionary.Count, LivingVillage.Villagers.Count);
    }

    [Fact]
    public void A_new_bed_brings_somebody_though_one_of_the_people_was_lost()
    {
        _village.Run.Dispose();
        using var village = new LivingVillage(6);
        // The entry is taken out altogether, unlike that of someone who died, which stays in the
        // dictionary with Alive false.
        LivingVillage.Save.Worker.Dictionary.Remove(LivingVillage.Villagers[2].Save.Id);
        LivingVillage.Save.Worker.Save();
        village.Run.Run(1);
        village.Restart();
        // Counted after the restart, so that whatever the start makes of the gap is already in the
        // number and the new bed alone accounts for the one more.
        var people = LivingVillage.Save.Worker.Dictionary.Count;
        // AddNewSlot needs a house that still has a locked bed to open.
        var house = LivingVillage.Buildings.Get(ConstructionType.Generator).First(static house => house.Save.Positions.Exists(static bed => bed.Lock));
        house.AddNewSlot();
        village.Run.RunUntil(() => LivingVillage.Save.Worker.Alive.Count == people + 1, 60);
    }

    /// <summary>In an older village something else stood there.</summary>
    [Fact]
    public void Nobody_works_in_a_bed_or_sleeps_at_a_machine()
    {
        _village.Run.Dispose();
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        var (people, houses) = (LivingVillage.Save.Worker, LivingVillage.Buildings.Get(ConstructionType.Generator));
        // Person 2 is given a bed in a building where somebody works, person 1 a job in a building
        // of beds. Both buildings exist, so looking for the id alone wouldn't find the mistake.
        var (confused, homeless) = (people.Dictionary[1], people.Dictionary[2]);
        (homeless.GeneratorConstruction, homeless.GeneratorPosition) = (people.Alive.First(static one => one.Work).WorkConstruction, 0);
        (confused.WorkConstruction, confused.WorkPosition) = (houses[^1].Save.Id, 0);
        // ToArray fixes the two people now. Left as a query it would be walked again at each use,
        // and could pick others once the next line has changed what they are.
        var free = people.Alive.Where(static one => one.Free).Take(2).ToArray();
        (free[0].WorkConstruction, free[1].WorkPosition) = (999, 77);
        people.Save();
        village.Run.Run(1);
        // The second start begins with what the first has left, so what was put right must not go
        // wrong again.
        for (var starts = 0; starts < 2; starts++)
        {
            village.Restart();
            village.Run.Run(5);
            Assert.Empty(village.Run.Errors);
        }
        // The people are looked up again by id, because the restart has loaded the save anew and
        // the variables still hold the old objects. Those with an impossible job end up free with
        // -1 as their workplace; person 2 loses only the bed.
        Assert.All([confused, .. free], one => Assert.True(LivingVillage.Save.Worker.Dictionary[one.Id] is { Free: true, WorkConstruction: -1 }));
        Assert.Equal(-1, LivingVillage.Save.Worker.Dictionary[2].GeneratorConstruction);
    }

    /// <summary>
    /// Puts in a tier and a machine level that are far too high, a building without a row and a map
    /// that doesn't exist, then expects the start to bring each within what the tables hold.
    /// </summary>
    [Fact]
    public void What_no_table_knows_is_brought_into_range()
    {
        var sawmill = DataManager.Save.Construction.Dictionary.Values.First(building => building.Machines.Count > 0);
        sawmill.Tier = 99;
        sawmill.Machines[sawmill.Machines.Keys.First()] = int.MaxValue;
        DataManager.Save.Construction.Dictionary[12345] = new ConstructionSave { Id = 12345 };
        DataManager.Save.MapNormal.Id = 77;
        DataManager.Save.Save();
        _village.Run.Frame();
        _village.Restart();
        Assert.True(DataManager.Base.Map.NormalMaps.ContainsKey(DataManager.Save.Map.Id));
        Assert.All(DataManager.Save.Construction.Dictionary.Values, building =>
        {
            // This lookup also shows that building 12345 is gone, since it has no row to be found.
            var row = DataManager.Base.Map.Data.Construction[building.Id];
            // Both ends are allowed, so the tier may equal the number of rows: with three rows 0
            // to 3 are valid. The same goes for the machines below.
            Assert.InRange(building.Tier, 0, row.Tier.Count);
            Assert.All(building.Machines, machine => Assert.InRange(machine.Value, 0, row.Machine[machine.Key].Count));
        });
        Assert.Empty(_village.Run.Errors);
    }

    /// <summary>Somebody plays with an older game again, or what he had isn't made any more.</summary>
    [Fact]
    public void What_only_another_version_knows_costs_nothing_else_and_is_kept()
    {
        Gems = 7;
        Village.Save.UnlockFeature.Unlock(FeatureUnlockType.Campaign);
        Village.Save.Furnace.SetState(FurnaceType.Boost);
        // Rewrite reads the stored entries, so the changes above have to be saved first.
        _village.Run.Run(1);
        // Each of the four gets a name the game doesn't know, in a different place: a key, an item
        // of a list, the type of an object and the value of a field. Only that piece may be lost,
        // not the section around it.
        Rewrite("MaterialInventory", "\"Materials\":{", "\"Materials\":{\"Moonstone\":{\"Value\":3.0,\"Type\":\"Moonstone\"},");
        Rewrite("UnlockFeature", "\"UnlockData\":[", "\"UnlockData\":[\"Railway\",");
        Rewrite("Loot", "\"Data\":[]", "\"Data\":[{\"Type\":\"Material\",\"Data\":{\"$type\":\"RailwayData\",\"Value\":1.0}}]");
        Rewrite("Furnace", "\"State\":\"Boost\"", "\"State\":\"Blue\"");
        for (var starts = 0; starts < 2; starts++)
        {
            _village.Restart();
            Assert.Equal(7, Gems);
            Assert.Contains(FeatureUnlockType.Campaign, Village.Save.UnlockFeature.UnlockData);
            Assert.True(Village.Save.Furnace.HasBurnt);
            Assert.Empty(_village.Run.Errors);
            // The first start sets the old save aside in one file. The second must not add
            // another, so by then nothing unknown may be left in the entries.
            Assert.Single(Directory.GetFiles(_village.Folder, "replaced-*.db"));
        }

        static void Rewrite(string section, string from, string to)
        {
            var encoder = DataManager.Save.Service.Encoder;
            var text = encoder.Decode(Preferences.Shared.GetText(Saves + section));
            // Replace changes nothing when the text isn't found, and the test would then pass
            // without having tried anything.
            Assert.Contains(from, text);
            Preferences.Shared.SetText(Saves + section, encoder.Encode(text.Replace(from, to)));
            Assert.True(Preferences.Shared.Flush());
        }
    }

    [Fact]
    public void Without_the_password_nothing_is_touched()
    {
        Gems = 7;
        _village.Run.Run(1);
        _village.Run.Dispose();
        using (var broken = Harness.GameRun.Bare(_village.Folder))
        {
            // New settings, without the password the entries were sealed with. The start has to
            // end in the Fatal scene and leave the entries alone, so that the seven gems are there
            // once the usual settings are back.
            SaveSettings.Instance = new SaveSettings();
            Start.Run(SceneNames.Normal);
            broken.Run(3);
            Assert.Equal("Fatal", Scenes.Active.Name);
        }
        _village.Restart();
        Assert.Equal(7, Gems);
    }

    [Fact]
    public void While_nothing_can_be_saved_the_player_is_warned()
    {
        var folder = _village.Folder;
        _village.Run.Dispose();
        // Without pooling the connection is really closed at the end of the block and doesn't hold
        // on to the file when the game opens it.
        using (var file = new SqliteConnection($"Data Source={folder}/preferences.db;Pooling=False"))
        {
            file.Open();
            using var command = file.CreateCommand();
            // The trigger refuses a single key and lets the others through, so the test decides
            // when saving fails, by setting that key, and when it works again, by deleting it.
            command.CommandText = "create trigger refuse before insert on entries when new.key = 'refused' begin select raise(abort, 'no'); end;";
            command.ExecuteNonQuery();
        }
        _village.Restart();
        Preferences.Shared.SetInt("refused", 1);
        _village.Run.Frame();
        // This Flush is meant to fail, so its result isn't asserted, unlike the one after the key
        // is deleted.
        Preferences.Shared.Flush();
        _village.Run.Run(0.5);
        Assert.True(GameScene.Instance!.IsShow<UISavingFails>());
        Preferences.Shared.Delete("refused");
        Assert.True(Preferences.Shared.Flush());
        _village.Run.Run(0.5);
        Assert.False(GameScene.Instance!.IsShow<UISavingFails>());
    }

    /// <summary>The clock ran ahead by so many days, and was put right while the game was closed.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(4000)]
    public void A_clock_that_was_put_right_makes_nobody_wait(int days)
    {
        // Restart moves the clock by the span it is given. The hour of building and the two hours
        // until the next ad thus begin days ahead of the time the village is played at afterwards.
        _village.Restart(TimeSpan.FromDays(days));
        var sawmill = DataManager.Save.Construction.Dictionary.Values.First();
        sawmill.Upgrade(3600);
        DataManager.Save.Offline.Claim(false);
        DataManager.Save.Offline.SetLastTimeAd(2);
        _village.Run.Run(1);
        _village.Restart(TimeSpan.FromDays(-days));

        var now = _village.Run.UtcNow;
        // Left as it was saved, the building would take the days and an hour, with 4000 about
        // eleven years. It has to be at most the hour it was begun with, less the second or so
        // that was played.
        Assert.InRange(DataManager.Save.Construction.Dictionary[sawmill.Id].Time - now, TimeSpan.FromMinutes(59), TimeSpan.FromHours(1));
        Assert.InRange(DataManager.Save.Offline.TimeAd, TimeSpan.FromMinutes(119), TimeSpan.FromHours(2));
        // The ends of day and week are again those of Wednesday the 8th and Sunday the 12th, not
        // those of the days ahead.
        Assert.Equal(new DateTime(2030, 5, 8, 23, 59, 59), DataManager.Save.Day.NextTime);
        Assert.Equal(new DateTime(2030, 5, 12, 23, 59, 59), DataManager.Save.Week.NextTime);
        Assert.False(DataManager.Save.Offline.IsReward);
    }

    /// <summary>Nothing that was taken before the clock ran ahead follows it back.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void A_clock_that_was_put_right_takes_no_VIP_time_away(int daysAway)
    {
        DataManager.Save.Vip.SetLastTimeVip(30);
        var end = DataManager.Save.Vip.LastTimeVip;
        _village.Run.Run(1);
        _village.Restart(TimeSpan.FromDays(400));
        _village.Run.Run(1);
        _village.Restart(TimeSpan.FromDays(daysAway));
        _village.Run.Run(1);
        // The steps add up to nothing, with 3 for example 400 + 3 - 403, so the clock is back
        // where the VIP time was taken and its end must be the very same.
        _village.Restart(TimeSpan.FromDays(-400 - daysAway));
        Assert.Equal(end, DataManager.Save.Vip.LastTimeVip);
    }

    [Fact]
    public void The_game_goes_on_at_the_end_of_all_calendars()
    {
        // Ten seconds before the last moment a DateTime can hold. Six of them are played, so the
        // clock itself stays in range, but adding a day or a week to it throws unless the game
        // limits the sum.
        _village.Run.UtcNow = new DateTime(9999, 12, 31, 23, 59, 50, DateTimeKind.Utc);
        _village.Run.Run(5);
        _village.Restart();
        _village.Run.Run(1);
        Assert.Empty(_village.Run.Errors);
    }
}
