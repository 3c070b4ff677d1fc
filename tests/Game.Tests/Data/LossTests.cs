/*
 * Plays saves through restarts, sudden kills, failed writes and damaged entries, and checks what
 * is there afterwards. Every test begins with a game on an empty temporary folder; Restart ends it
 * in order, Kill breaks it off, and Start loads whatever the folder then holds. The data is
 * reached through the static DataManager, which Start fills anew, so objects taken from it before
 * a restart must not be used after it. Random steps come from a fixed seed, which makes a failure
 * repeatable.
 */
using System.Numerics;
using System.Reflection;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Whatever happens to the machine, a player keeps a save that belongs together.</summary>
[Collection("Game")]
public sealed class LossTests : IDisposable
{
    static readonly DateTime Begin = new(2030, 5, 8, 10, 0, 0, DateTimeKind.Utc);

    readonly TempFolder _folder = new();
    readonly Random _random = new(11);
    GameRun _game = null!;
    bool _hasTables;

    public LossTests() => Start();

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    /// <summary>Loads the sections as they were stored; repairs them only for tests that need the tables.</summary>
    void Start()
    {
        // The clock goes on from where the last game stopped, and the field still holds that game
        // here. Only the very first start uses Begin.
        _game = GameRun.Bare(_folder.Path, _game?.UtcNow ?? Begin);
        if (_hasTables)
        {
            DataManager.Init();
            return;
        }
        new DataliveManager().Init();
        new DatasaveManager().Init();
    }

    void Restart()
    {
        // Ends the game in order, unlike Kill, so what is pending may still be stored.
        _game.Dispose();
        Start();
    }

    void KillSometimes(double chance)
    {
        // NextDouble stays below 1, so a chance of 0 never kills and a chance of 1 would do so at
        // every call.
        if (_random.NextDouble() >= chance) return;
        _game.Kill();
        Start();
    }

    [Fact]
    public void Every_section_comes_back_as_it_was()
    {
        var fresh = GrownSave.Texts();
        GrownSave.Fill(3);
        var grown = GrownSave.Texts();
        Restart();

        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        // A section added to the manager but missing from the texts would fail here instead of
        // going untested.
        Assert.Equal(typeof(DatasaveManager).GetFields(own).Count(static field => field.IsDefined(typeof(SectionAttribute))), fresh.Count);
        // If filling left a section as it was, its comparison after the restart would prove
        // nothing.
        Assert.All(fresh.Keys, key => Assert.NotEqual(fresh[key], grown[key]));
        Assert.Equal(grown, GrownSave.Texts());
    }

    /// <summary>
    /// Holds values whose form is easily lost on the way: NaN, a whole number in a double, a large
    /// amount, a vector, a date and a property beside fields.
    /// </summary>
    sealed class Plain
    {
        public int Count = -3;
        public double Amount = 2.5e20, Nothing = double.NaN, Whole = 4;
        public float Share = 0.1f;
        public bool IsOpen = true;
        public DateTime Until = Begin;
        public Vector3 Place = new(1, 2.5f, -3);
        public Dictionary<int, int> Levels = new() { [0] = 12, [7] = 1 };
        public int Own { get; set; } = 8;
    }

    /// <summary>After some hundred times the values are read in another way.</summary>
    [Fact]
    public void What_is_written_often_is_written_alike()
    {
        var (serializer, plain) = (new JsonSerializer(), new Plain());
        var first = serializer.Serialize(plain);
        // Repeats often enough to run past the change in how values are read, and compares with
        // the text from before it.
        for (var i = 0; i < 300; i++) Assert.Equal(first, serializer.Serialize(plain));
        // Sets the property and the dictionary entry to 9, so that the faster way must also notice
        // changed values and not repeat old ones.
        plain.Own = plain.Levels[7] = 9;
        var read = serializer.Deserialize<Plain>(serializer.Serialize(plain))!;
        Assert.Equal((9, 9, plain.Place, plain.Amount, plain.Until), (read.Own, read.Levels[7], read.Place, read.Amount, read.Until));
    }

    /// <summary>
    /// Moves points between two sections whose sum is always 1000. If a kill could fall between
    /// their writes, the sum after loading would be off by the amount on its way.
    /// </summary>
    [Fact]
    public void What_goes_from_one_section_to_another_is_never_lost_or_doubled()
    {
        const int transfers = 10000, kills = 100;
        DataManager.Save.TimeTicket.Data.Value = 1000;
        DataManager.Save.TimeTicket.Save();
        // Stores the 1000 before the first possible kill; otherwise the game could come back
        // without it.
        _game.Frame();
        for (var i = 0; i < transfers; i++)
        {
            // From -5 to 5, as the upper bound is left out; negative amounts move points back.
            var amount = _random.Next(-5, 6);
            DataManager.Save.TimeTicket.Data.Value -= amount;
            // The two sections ask for different delays, 0.2 and 3 seconds, and must still reach
            // the disk together.
            DataManager.Save.TimeTicket.StackSave(0.2f);
            DataManager.Save.Cloud.Point += amount;
            DataManager.Save.Cloud.StackSave(3);
            // About one round in four runs a frame, so several transfers can gather before
            // anything is written. With a chance of 0.01, some hundred kills are spread over the
            // 10000 rounds.
            if (_random.Next(4) == 0) _game.Frame(_random.NextDouble());
            KillSometimes((double)kills / transfers);
            Assert.Equal(1000, DataManager.Save.TimeTicket.Data.Value + DataManager.Save.Cloud.Point);
        }
    }

    /// <summary>
    /// Wood and machine level are in different sections, and their writes are put off while the
    /// finger rests. After a kill, the wood must still be the starting stock less 3 for each level:
    /// at level 4, 30000 - 12 = 29988.
    /// </summary>
    [Fact]
    public void A_machine_that_is_upgraded_while_the_finger_rests_costs_what_it_should()
    {
        const int goods = 30000, price = 3;
        // The constructor has already started a game without tables, so it has to be started
        // again.
        _hasTables = true;
        Restart();
        var (building, machine) = DataManager.Save.Construction.Dictionary.Values.Where(b => b.Machines.Count > 0).Select(b => (b.Id, b.Machines.Keys.First())).First();
        var levels = DataManager.Base.Map.Data.Construction[building].Machine[machine].Count;
        var complete = 0;
        Renew();
        for (var i = 0; i < 2000; i++)
        {
            // At the end of the table no upgrade is left, so the round is counted as complete and
            // the machine begins at 0 again.
            if (DataManager.Save.Construction.Dictionary[building].Machines[machine] == levels)
            {
                complete++;
                Renew();
            }
            // Asked for again at every step, as a resting finger would do, so the waiting is
            // extended over and over.
            DataManager.Save.Postpone(0.5f);
            DataManager.Save.MaterialProduct.Subtract(new MaterialData { Type = MaterialType.Wood, Value = price });
            DataManager.Save.Construction.Dictionary[building].UpgradeMachine(machine);
            if (_random.Next(20) == 0)
            {
                // The finger lets go.
                DataManager.Save.Postpone(0);
                DataManager.Save.Construction.SaveDirty();
                DataManager.Save.MaterialProduct.SaveDirty();
            }
            if (_random.Next(3) == 0) _game.Frame(0.05);
            KillSometimes(0.02);
            // Read from the save again, because a kill may have replaced all its objects and taken
            // back both level and wood.
            var level = DataManager.Save.Construction.Dictionary[building].Machines[machine];
            Assert.Equal(goods - level * price, DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value);
        }
        // Counts the upgrades that survived. 2000 steps can't give more than 2000, and fewer than
        // 1000 would mean that kills cost far too much, even if wood and level agree.
        Assert.InRange(complete * levels + DataManager.Save.Construction.Dictionary[building].Machines[machine], 1000, 2000);

        // The table ends somewhere, and then the machine is new again.
        void Renew()
        {
            // Ends the waiting first, so that the frame below stores both sections; the next kill
            // then finds level 0 and full stock together.
            DataManager.Save.Postpone(0);
            DataManager.Save.Construction.Dictionary[building].Machines[machine] = 0;
            DataManager.Save.Construction.Save();
            DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = goods;
            DataManager.Save.MaterialProduct.Save();
            _game.Frame();
        }
    }

    /// <summary>
    /// Four counters ask for writes with different delays. After a kill, each must be at least as
    /// new as the last value asked for 3.5 seconds earlier, and no newer than the last one given
    /// out.
    /// </summary>
    [Fact]
    public void What_was_to_be_written_three_seconds_ago_is_there_after_any_power_cut()
    {
        GrownSave.Fill(5);
        _game.Frame();
        (Action<int> Write, Func<int> Read)[] counters =
        [
            (n => { DataManager.Save.Day.Day = n; DataManager.Save.Day.Save(); }, () => DataManager.Save.Day.Day),
            (n => { DataManager.Save.MiningBoard.Depth = n; DataManager.Save.MiningBoard.StackSave(3); }, () => DataManager.Save.MiningBoard.Depth),
            (n => { DataManager.Save.Tracking.Level = n; DataManager.Save.Tracking.StackSave(0.2f); }, () => DataManager.Save.Tracking.Level),
            (n => { DataManager.Save.SlotMachine.Spin = n; DataManager.Save.SlotMachine.StackSave(1); }, () => DataManager.Save.SlotMachine.Spin),
        ];
        // Keeps for each counter when which value was asked to be written; the first entry stands
        // for what was there at the start of a life.
        var asked = new List<(DateTime At, int Value)>[counters.Length];
        for (var c = 0; c < counters.Length; c++) asked[c] = [(Begin, 0)];
        // One rising number serves all counters, so a larger value is a later one and a range
        // check is enough.
        var next = 10;
        for (var kill = 0; kill < 200; kill++)
        {
            for (var steps = _random.Next(1, 60); steps > 0; steps--)
            {
                var c = _random.Next(counters.Length);
                counters[c].Write(++next);
                asked[c].Add((_game.UtcNow, next));
                // Frames last up to 0.4 seconds, so a life of 1 to 59 steps may end before or well
                // after the three seconds.
                _game.Frame(_random.NextDouble() * 0.4);
            }
            var now = _game.UtcNow;
            _game.Kill();
            Start();
            for (var c = 0; c < counters.Length; c++)
            {
                // The half second on top of the longest delay leaves room for one frame of up to
                // 0.4 seconds. The first entry always matches, so Last finds something even in a
                // very short life.
                var due = asked[c].Last(a => a.At <= now.AddSeconds(-3.5) || a.Value == 0 || a == asked[c][0]);
                Assert.InRange(counters[c].Read(), due.Value, next);
                // What was lost is lost for good, so the next life is measured against what was
                // really loaded.
                asked[c] = [(Begin, counters[c].Read())];
            }
        }
    }

    /// <summary>
    /// Day is only marked and Cloud would wait three seconds, but after 0.3 seconds both must have
    /// been stored, without a further call to save.
    /// </summary>
    [Fact]
    public void What_is_only_marked_is_stored_though_nothing_else_happens()
    {
        _game.Run(1);
        DataManager.Save.Day.Day = 7;
        DataManager.Save.Day.Dirty();
        DataManager.Save.Cloud.Point = 5;
        DataManager.Save.Cloud.StackSave(3);
        _game.Run(0.3);
        _game.Kill();
        Start();
        Assert.Equal((7, 5), (DataManager.Save.Day.Day, DataManager.Save.Cloud.Point));
    }

    /// <summary>
    /// The waiting of 0.5 seconds is renewed every 0.1 seconds and would never run out by itself.
    /// The lower bound of 71 allows 29 lost steps, which is 2.9 seconds.
    /// </summary>
    [Fact]
    public void Whoever_lets_the_saves_wait_risks_less_than_three_seconds()
    {
        for (var i = 1; i <= 100; i++)
        {
            DataManager.Save.Postpone(0.5f);
            DataManager.Save.Day.Day = i;
            DataManager.Save.Day.Save();
            _game.Frame(0.1);
        }
        _game.Kill();
        Start();
        Assert.InRange(DataManager.Save.Day.Day, 71, 100);
    }

    [Fact]
    public void What_cannot_be_written_keeps_its_entry_and_goes_with_a_later_write()
    {
        DataManager.Save.Audio.SetMusic(0.25f);
        // Long enough to store 0.25, the value that the entry must keep when the next write fails.
        _game.Run(0.3);
        var refusing = new RefusesAudio();
        DataManager.Save.Service.Serializer = refusing;
        DataManager.Save.Audio.SetMusic(0.5f);
        DataManager.Save.Day.Day = 3;
        DataManager.Save.Day.Save();
        _game.Run(1);
        // Refused once in a whole second, so the failed section is not tried again in every frame,
        // and its entry still holds the old value.
        Assert.Equal((1, 0.25f), (refusing.Refused, DataManager.Save.Service.Load<AudioSave>("Audio")!.Music));

        DataManager.Save.Service.Serializer = new JsonSerializer();
        // Saving an unrelated section is enough to take the refused one along; Audio isn't asked
        // again.
        DataManager.Save.Week.Save();
        _game.Frame();
        _game.Kill();
        Start();
        Assert.Equal((0.5f, 3), (DataManager.Save.Audio.Music, DataManager.Save.Day.Day));
    }

    /// <summary>
    /// Fails for one section and passes the others on, so a test can see whether a failed write
    /// disturbs its neighbours. Reading works for all of them.
    /// </summary>
    sealed class RefusesAudio : ISerializer
    {
        readonly JsonSerializer _json = new();

        public int Refused { get; private set; }

        public string Serialize<T>(T obj)
        {
            if (obj is not AudioSave) return _json.Serialize(obj);
            Refused++;
            throw new InvalidOperationException("not this one");
        }

        public T? Deserialize<T>(string data) => _json.Deserialize<T>(data);
    }

    [Fact]
    public void Without_a_copy_damaged_entries_cost_only_themselves()
    {
        GrownSave.Fill(7, items: 5);
        Restart();
        var whole = GrownSave.Texts();
        // The entries as they lie in the store, taken after a restart so that they belong to the
        // texts in whole.
        var entries = whole.Keys.ToDictionary(key => key, key => Preferences.Shared.GetText(EntryOf(key)));
        for (var start = 0; start < 20; start++)
        {
            _game.Frame(); // what begins anew is stored before the next damage
            // A random order cut off after 50 picks that many different sections; the set is fixed
            // here, or the order would be drawn again at each use.
            var damaged = whole.Keys.OrderBy(_ => _random.Next()).Take(50).ToHashSet();
            // Also writes the undamaged entries back, so that no round inherits losses from the
            // one before.
            foreach (var (key, entry) in entries) Preferences.Shared.SetText(EntryOf(key), damaged.Contains(key) ? Damage(entry) : entry);
            Restart();

            // The error log tells which sections were given up; only damaged ones are looked for.
            var unreadable = damaged.Where(key => _game.Errors.Any(line => line.Contains($" {key} can't be read"))).ToHashSet();
            // A section either has its old text or was reported as unreadable. One that changed
            // without a report fails, as does an undamaged one that suffered with the others.
            Assert.All(GrownSave.Texts(), section => Assert.True(section.Value == whole[section.Key] || unreadable.Contains(section.Key), section.Key));
            // More than 45 of the 50 must be reported, so that damage which happens to change
            // nothing is allowed but stays rare.
            Assert.True(unreadable.Count > 45);
        }
    }

    static string EntryOf(string key) => $"com.zelbor.brindlemoor/Save/{key}";

    /// <summary>
    /// Returns the entry in one of four broken forms: cut short by at least one character, empty,
    /// encoded with another password, or with a single bit turned over.
    /// </summary>
    string Damage(string entry)
    {
        switch (_random.Next(4))
        {
            case 0: return entry[.._random.Next(entry.Length)];
            case 1: return "";
            case 2: return new SimpleEncoder("amber-frost").Encode(new SimpleEncoder(SaveSettings.Instance.Password).Decode(entry));
            default:
                // Works on the decoded bytes, so the result is still proper Base64 and the damage
                // lies in the content alone.
                var bytes = Convert.FromBase64String(entry);
                bytes[_random.Next(bytes.Length)] ^= (byte)(1 << _random.Next(8));
                return Convert.ToBase64String(bytes);
        }
    }
}
