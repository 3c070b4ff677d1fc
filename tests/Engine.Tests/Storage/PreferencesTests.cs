/*
 * Checks the store of preferences: what it keeps, when it reaches the disk, and what it saves from
 * a damaged file. Most tests open a store on a folder of their own, close it and open it again,
 * since only a second store shows what was really written. Commit marks a set of changes as
 * belonging together, and Flush also reports whether they were written. The tests of damage let
 * Fill write a file and Damage change its bytes while no store is open. The last ones go through
 * GameLoop and Preferences.Shared, which store at the end of a frame.
 */
using Microsoft.Data.Sqlite;

namespace Brindlemoor.Engine.Tests.Storage;

[Collection("Game")]
public sealed class PreferencesTests : IDisposable
{
    readonly TempFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    Preferences Open() => new(_folder.Path);

    [Fact]
    public void Values_outlive_the_store()
    {
        using (var store = Open())
        {
            store.SetInt("int", int.MinValue);
            // A float without a fraction must still be read back as a float.
            store.SetFloat("whole float", 3);
            store.SetFloat("float", 0.1f);
            // The zero character would end the text early, and the quote would end a command, if
            // the value were handled carelessly on its way.
            store.SetText("text", "Åse\0 雪 '; drop table entries; --");
            store.SetText("late", () => "made later");
            store.SetText("gone", "x");
            // Set and deleted before any commit, so it must leave no trace.
            store.Delete("gone");
            store.Commit();
        }

        using var again = Open();
        Assert.Equal(int.MinValue, again.GetInt("int"));
        Assert.Equal(3f, again.GetFloat("whole float"));
        Assert.Equal(0.1f, again.GetFloat("float"));
        Assert.Equal("Åse\0 雪 '; drop table entries; --", again.GetText("text"));
        Assert.Equal("made later", again.GetText("late"));
        Assert.False(again.Has("gone"));
    }

    /// <summary>The file without its log is all that is certain to be on the disk.</summary>
    [Fact]
    public void A_power_cut_takes_back_a_few_seconds_at_most()
    {
        using var store = Open();
        store.SetInt("gems", 7);
        Assert.True(store.Flush());
        // The first Flush may leave its data in the log alone. More than two seconds later the
        // next one must have brought it into the main file.
        Thread.Sleep(2100);
        store.SetInt("time", 1);
        Assert.True(store.Flush());

        using var disk = new TempFolder();
        // Only the main file is taken along, as after a power cut that costs the log. "time" isn't
        // asked for, since it may have stood only there.
        File.Copy(Path.Combine(_folder.Path, "preferences.db"), Path.Combine(disk.Path, "preferences.db"));
        using var after = new Preferences(disk.Path);
        Assert.Equal(7, after.GetInt("gems"));
    }

    [Fact]
    public void Missing_entries_and_other_kinds_read_as_the_fallback()
    {
        using var store = Open();
        store.SetText("text", "7");
        // A text isn't turned into a number, even where it looks like one: the fallback 5 comes
        // back, not 7.
        Assert.Equal(5, store.GetInt("text", 5));
        Assert.Equal(5f, store.GetFloat("missing", 5));
        Assert.Equal("", store.GetText("missing"));
    }

    [Fact]
    public void Keys_are_listed_by_their_beginning()
    {
        using var store = Open();
        foreach (var key in new[] { "Save/b", "save/c", "Save/a", "Other" }) store.SetInt(key, 1);
        // Capitals count, so "save/c" is left out, and the keys come sorted though b was set
        // before a.
        Assert.Equal(["Save/a", "Save/b"], store.Keys("Save/"));
    }

    [Fact]
    public void Deleting_all_spares_what_is_set_afterwards()
    {
        using (var store = Open())
        {
            store.SetInt("old", 1);
            store.Commit();
            store.SetInt("never written", 1);
            // Takes away both what is stored and what was only set. The order of calls must hold
            // until the commit, or "new" would go too.
            store.DeleteAll();
            store.SetInt("new", 1);
            store.Commit();
        }
        using var again = Open();
        Assert.Equal(["new"], again.Keys());
    }

    [Fact]
    public void What_was_not_committed_is_lost_whole()
    {
        using (var store = Open())
        {
            store.SetInt("price", 1);
            store.Commit();
            store.SetInt("price", 2);
            store.SetInt("goods", 2);
        }
        using var again = Open();
        // Closing the store doesn't commit. Price and goods belong to the same unfinished change,
        // so neither may appear.
        Assert.Equal(1, again.GetInt("price"));
        Assert.False(again.Has("goods"));
    }

    [Fact]
    public void A_text_that_cannot_be_made_keeps_its_old_value_and_holds_up_nobody()
    {
        using (var store = Open())
        {
            store.SetText("bad", "old");
            Assert.True(store.Flush());
            // The function isn't run within SetText, which therefore doesn't throw. Its failure
            // costs this entry its new value, but Flush still succeeds and writes the others.
            store.SetText("bad", () => throw new InvalidOperationException("no"));
            store.SetText("good", "new");
            Assert.True(store.Flush());
        }
        using var again = Open();
        Assert.Equal("old", again.GetText("bad"));
        Assert.Equal("new", again.GetText("good"));
    }

    /// <summary>
    /// Closes the store again, so that the file is complete and free to be damaged.
    /// </summary>
    void Fill(int entries = 500)
    {
        using var store = Open();
        for (var i = 0; i < entries; i++) store.SetText($"key {i:D3}", TextOf(i));
        store.SetFloat("-0", -0f);
        store.SetFloat("infinite", float.PositiveInfinity);
        store.Commit();
    }

    /// <summary>Some lie in the pages of the keys, some have pages of their own.</summary>
    static string TextOf(int number) => string.Join(' ', Enumerable.Repeat(number, number % 10 == 0 ? 3000 : 30));

    /// <summary>
    /// Changes the file in place and returns its new bytes for comparison. No store may have it
    /// open.
    /// </summary>
    byte[] Damage(Action<byte[]> change)
    {
        var file = _folder.File("preferences.db");
        var bytes = File.ReadAllBytes(file);
        change(bytes);
        File.WriteAllBytes(file, bytes);
        return bytes;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5000)]
    public void A_damaged_file_is_set_aside(int damagedFrom)
    {
        Fill();
        var bytes = Damage(all => all.AsSpan(damagedFrom).Fill(0xAB));

        var lines = new List<string>();
        // The log is listened to before the store opens, because the damage is found and reported
        // while opening.
        using (Log.Listen(line => lines.Add(line.Text)))
        using (var store = Open())
        {
            Assert.Equal([Preferences.DamagedEntry], store.Keys());
            // The entry holds the path of the file set aside, which must be the damaged one byte
            // for byte, so that nothing is lost for good.
            Assert.Equal(bytes, File.ReadAllBytes(store.GetText(Preferences.DamagedEntry)));
            store.SetInt("new", 1);
            Assert.True(store.Flush());
        }
        Assert.Contains(lines, line => line.Contains("preferences.db.damaged-"));
        using var again = Open();
        Assert.Equal(1, again.GetInt("new"));
    }

    [Fact]
    public void One_bad_page_costs_what_stands_on_it()
    {
        Fill();
        // A fixed seed, so that a failure can be repeated.
        var random = new Random(3);
        var file = _folder.File("preferences.db");
        var whole = File.ReadAllBytes(file);
        var saved = new List<int>();
        for (var round = 0; round < 30; round++)
        {
            // Also removes the files that the round before set aside, and whatever else the store
            // left beside its own.
            foreach (var old in Directory.GetFiles(_folder.Path)) File.Delete(old);
            File.WriteAllBytes(file, whole);
            // The first two pages lead to all others.
            Damage(bytes => random.NextBytes(bytes.AsSpan(4096 * random.Next(2, bytes.Length / 4096), 4096)));
            using var store = Open();
            Assert.True(store.Has(Preferences.DamagedEntry));
            // A lost entry reads as the fallback, which equals none of the texts.
            saved.Add(Enumerable.Range(0, 500).Count(i => store.GetText($"key {i:D3}") == TextOf(i)));
        }
        // A page of a long text costs that one entry, a page of short ones costs dozens. Even the
        // worst round must save 400 of the 500, and the average round 480.
        Assert.InRange(saved.Min(), 400, 499);
        Assert.InRange(saved.Average(), 480, 499);
    }

    [Fact]
    public void A_damaged_file_that_holds_everything_costs_nothing()
    {
        Fill();
        // Nobody needs the list of free pages to read the others.
        Damage(bytes => bytes.AsSpan(32, 8).Fill(0x7F));
        using var store = Open();
        // The entry is only for damage that may have cost something, and here all 500 could be
        // read.
        Assert.False(store.Has(Preferences.DamagedEntry));
        Assert.All(Enumerable.Range(0, 500), i => Assert.Equal(TextOf(i), store.GetText($"key {i:D3}")));
        Assert.Equal(float.PositiveInfinity, store.GetFloat("infinite"));
    }

    [Fact]
    public void An_entry_that_changed_by_itself_is_noticed()
    {
        Fill();
        // One changed digit leaves the structure of the file intact, so only a check of the
        // contents can notice it.
        Damage(bytes => bytes[bytes.AsSpan().IndexOf("123 123 123"u8)] = (byte)'7');
        using var store = Open();
        // The changed text is still returned, and the file is set aside all the same.
        Assert.StartsWith("723 123", store.GetText("key 123"));
        Assert.Single(Directory.GetFiles(_folder.Path, "*.damaged-*"), store.GetText(Preferences.DamagedEntry));
    }

    /// <summary>
    /// Make works in the background, so this waits for it. A copy that isGood turns down also ends
    /// without an error; it just isn't kept.
    /// </summary>
    static void Copy(Preferences store, Predicate<IReadOnlyDictionary<string, object>> isGood) => Assert.True(store.Copies.Make(isGood).Wait(TimeSpan.FromMinutes(1)));

    [Fact]
    public void The_last_three_copies_are_kept_and_one_of_another_day()
    {
        using var game = new GameLoop();
        using var store = Open();
        var now = new DateTime(2030, 5, 8, 12, 0, 0, DateTimeKind.Utc);
        // Reads the variable anew at each call, so changing now moves the clock.
        Clock.Source.Value = () => now;
        for (var i = 0; i < 9; i++)
        {
            store.SetInt("number", i);
            store.Commit();
            Copy(store, entries => (int)entries["number"] != 7);
            // Copy 3 is made at 12:30. Then the clock goes back by a day, and the copies from 4 on
            // are made at 12:30, 12:40 and so forth of the day before.
            now = now.AddMinutes(i == 3 ? -24 * 60 : 10);
        }
        // Copy 7 was turned down, so the last three are 8, 6 and 5, and 3 is the last one of the
        // other day. The order follows the making, not the clock, by which 3 would be the newest.
        Assert.Equal([8, 6, 5, 3], store.Copies.All().Select(copy => copy.Read()!["number"]));
        Assert.Equal(new DateTime(2030, 5, 8, 12, 30, 0), store.Copies.All()[^1].Moment);
    }

    [Fact]
    public void A_lost_store_and_a_damaged_copy_are_known_as_such()
    {
        using (var store = Open())
        {
            store.SetText("text", "whole");
            store.Commit();
            Copy(store, _ => true);
            // Two copies of the same contents, so that one is left when the other is damaged.
            Copy(store, _ => true);
        }
        File.Delete(_folder.File("preferences.db"));
        using var next = Open();
        // The store notices that its file has vanished while copies remain: the entry is there, so
        // the fallback isn't returned.
        Assert.Equal("", next.GetText(Preferences.DamagedEntry, "none"));
        var copies = next.Copies.All();
        var bytes = File.ReadAllBytes(copies[0].File);
        // Turns "whole" into "xhole", which still reads as a text. Read must check the contents
        // and return null.
        bytes[bytes.AsSpan().IndexOf("whole"u8)]++;
        File.WriteAllBytes(copies[0].File, bytes);
        Assert.Null(copies[0].Read());
        next.Replace(copies[1].Read()!);
        // Replacing the contents also takes away the mark of damage.
        Assert.Equal(("whole", false), (next.GetText("text"), next.Has(Preferences.DamagedEntry)));
    }

    [Fact]
    public void Of_a_copy_that_fails_nothing_is_left()
    {
        using var store = Open();
        // More than the store remembers of its file.
        for (var i = 0; i < 40; i++) store.SetText($"text{i}", new string((char)('a' + i % 26), 200_000));
        store.Flush();
        Assert.True(store.CopyTo(_folder.File("good.db")));
        // The store still has the file open, so sharing must be allowed for both reading and
        // writing.
        using (var file = new FileStream(_folder.File("preferences.db"), FileMode.Open, FileAccess.Write, FileShare.ReadWrite))
        {
            file.Seek(file.Length / 2, SeekOrigin.Begin);
            // Zeros from the half to five sixths of the file, behind the back of the store.
            file.Write(new byte[file.Length / 3]);
        }
        Assert.False(store.CopyTo(_folder.File("half.db")));
        // A failed copy must neither leave half a file nor spoil the good one that already has
        // this name.
        Assert.False(store.CopyTo(_folder.File("good.db")));
        Assert.Equal((true, false), (File.Exists(_folder.File("good.db")), File.Exists(_folder.File("half.db"))));
    }

    [Fact]
    public void What_cannot_be_written_waits_until_it_can()
    {
        // Creates the file with its table, which the trigger below needs.
        using (var store = Open()) { }
        // Without pooling the connection lets go of the file when disposed; otherwise it could
        // still be open when the store comes.
        using (var file = new SqliteConnection($"Data Source={_folder.File("preferences.db")};Pooling=False"))
        {
            file.Open();
            using var command = file.CreateCommand();
            command.CommandText = "create trigger refuse before insert on entries when new.key = 'refused' begin select raise(abort, 'no'); end;";
            command.ExecuteNonQuery();
        }
        using (var store = Open())
        {
            store.SetInt("refused", 1);
            store.SetInt("waits", 1);
            // One refused entry holds up the whole write, so "waits" isn't stored yet either. Once
            // the refused one is deleted, the rest goes through without being set again.
            Assert.False(store.Flush());
            Assert.True(store.IsStuck);
            store.Delete("refused");
            Assert.True(store.Flush());
            Assert.False(store.IsStuck);
        }
        using var again = Open();
        Assert.Equal(["waits"], again.Keys());
    }

    [Fact]
    public void A_folder_that_cant_be_used_is_named_to_the_player()
    {
        // A file stands where the folder should be.
        File.WriteAllText(_folder.File("taken"), "");
        var error = Assert.Throws<IOException>(() => new Preferences(_folder.File("taken")));
        Assert.StartsWith($"The data in {_folder.File("taken")} can't be opened", error.Message);
    }

    [Fact]
    public void A_second_game_on_the_same_data_is_refused()
    {
        using var store = Open();
        store.SetInt("a", 1);
        Assert.True(store.Flush());
        var error = Assert.Throws<IOException>(Open);
        Assert.Contains("Another game", error.Message);
        // The refused attempt must not disturb the store that is already open.
        Assert.Equal(1, store.GetInt("a"));
    }

    [Fact]
    public void The_end_of_a_frame_stores_what_the_frame_changed()
    {
        using (var game = new GameLoop())
        {
            // Set before Preferences.Shared is first used, so that the shared store opens in this
            // folder.
            App.DataFolder = _folder.Path;
            // Set at the very end of the frame, and still stored by that same frame.
            game.FrameEnded += () => Preferences.Shared.SetInt("frames", (int)Time.Frame);
            game.Frame(0.01);
            Preferences.Shared.SetInt("half a frame", 1);
            // Ends the game like a crash: what was set after the last frame is lost, though
            // Dispose follows. Without Abandon, Dispose stores it, as "last words" shows.
            game.Abandon();
        }
        using (var game = new GameLoop())
        {
            App.DataFolder = _folder.Path;
            Assert.Equal(1, Preferences.Shared.GetInt("frames"));
            Assert.False(Preferences.Shared.Has("half a frame"));
            Preferences.Shared.SetInt("last words", 1);
        }
        using var store = Open();
        Assert.True(store.Has("last words"));
    }

    [Fact]
    public void The_device_keeps_its_id()
    {
        string Ask()
        {
            using var game = new GameLoop();
            App.DataFolder = _folder.Path;
            // The id must outlast this, so it can't live among the preferences.
            Preferences.Shared.DeleteAll();
            return App.DeviceId;
        }
        var first = Ask();
        Assert.Equal(first, Ask());
        // The id hangs on this file alone: once its contents are gone, a new id is made.
        File.WriteAllText(_folder.File("device-id"), "");
        Assert.NotEqual(first, Ask());
    }
}
