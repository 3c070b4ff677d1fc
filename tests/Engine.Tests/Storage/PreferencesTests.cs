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
            store.SetFloat("whole float", 3);
            store.SetFloat("float", 0.1f);
            store.SetText("text", "Åse\0 雪 '; drop table entries; --");
            store.SetText("late", () => "made later");
            store.SetText("gone", "x");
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

    [Fact]
    public void Missing_entries_and_other_kinds_read_as_the_fallback()
    {
        using var store = Open();
        store.SetText("text", "7");
        Assert.Equal(5, store.GetInt("text", 5));
        Assert.Equal(5f, store.GetFloat("missing", 5));
        Assert.Equal("", store.GetText("missing"));
    }

    [Fact]
    public void Keys_are_listed_by_their_beginning()
    {
        using var store = Open();
        foreach (var key in new[] { "Save/b", "save/c", "Save/a", "Other" }) store.SetInt(key, 1);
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
            store.SetText("bad", () => throw new InvalidOperationException("no"));
            store.SetText("good", "new");
            Assert.True(store.Flush());
        }
        using var again = Open();
        Assert.Equal("old", again.GetText("bad"));
        Assert.Equal("new", again.GetText("good"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5000)]
    public void A_damaged_file_is_set_aside(int damagedFrom)
    {
        using (var store = Open())
        {
            for (var i = 0; i < 500; i++) store.SetText($"key {i}", new string('x', 100));
            store.Commit();
        }
        var file = _folder.File("preferences.db");
        var bytes = File.ReadAllBytes(file);
        bytes.AsSpan(damagedFrom).Fill(0xAB);
        File.WriteAllBytes(file, bytes);

        var lines = new List<string>();
        using (Log.Listen(line => lines.Add(line.Text)))
        using (var store = Open())
        {
            Assert.Empty(store.Keys());
            store.SetInt("new", 1);
            Assert.True(store.Flush());
        }
        Assert.Contains(lines, line => line.Contains("preferences.db.damaged-"));
        Assert.Equal(bytes, File.ReadAllBytes(Assert.Single(Directory.GetFiles(_folder.Path, "*.damaged-*"))));
    }

    [Fact]
    public void A_second_game_on_the_same_data_is_refused()
    {
        using var store = Open();
        store.SetInt("a", 1);
        Assert.True(store.Flush());
        var error = Assert.Throws<IOException>(Open);
        Assert.Contains("Another game", error.Message);
        Assert.Equal(1, store.GetInt("a"));
    }

    [Fact]
    public void The_end_of_a_frame_stores_what_the_frame_changed()
    {
        using (var game = new GameLoop())
        {
            App.DataFolder = _folder.Path;
            game.FrameEnded += () => Preferences.Shared.SetInt("frames", (int)Time.Frame);
            game.Frame(0.01);
            Preferences.Shared.SetInt("half a frame", 1);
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
            Preferences.Shared.DeleteAll();
            return App.DeviceId;
        }
        var first = Ask();
        Assert.Equal(first, Ask());
        File.WriteAllText(_folder.File("device-id"), "");
        Assert.NotEqual(first, Ask());
    }
}
