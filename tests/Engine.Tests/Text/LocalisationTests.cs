/*
 * Checks how texts are looked up by key, how they fall back to English and how faulty files are
 * reported. The constructor writes small tables into a temporary folder, points Localisation at it
 * and gathers logged errors in a list for the tests to read. Some tests add files afterwards,
 * before their first lookup, and these are read as well.
 */
namespace Brindlemoor.Engine.Tests.Text;

[Collection("Game")]
public sealed class LocalisationTests : IDisposable
{
    readonly TempFolder _folder = new();
    readonly GameLoop _game = new();
    readonly List<string> _errors = [];

    public LocalisationTests()
    {
        App.DataFolder = _folder.Path;
        Log.Listen(line => { if (line.Level >= LogLevel.Error) _errors.Add(line.Text); });
        Write("languages.csv", "name,code,script\nEnglish,en,Latn\nGerman,de,Latn\nFrench,fr,Latn\n");
        Write("en/village.csv", "key,text\nFurnace,Furnace\nNeeds,Needs {0} level {1}.\nOnly,Only here\n");
        Write("de/village.csv", "key,text\nFurnace,Ofen\nNeeds,\"Braucht {0}, Stufe {1}.\"\nOnly,\n");
        Localisation.Folder = _folder.Path;
    }

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    void Write(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(_folder.File(file))!);
        File.WriteAllText(_folder.File(file), text);
    }

    [Fact]
    public void Texts_come_in_the_player_s_language_and_else_in_English()
    {
        // French is named in languages.csv but has no texts, so it isn't offered.
        Assert.Equal(["English", "German"], Localisation.Languages.Select(l => l.Name));
        Localisation.Current = Localisation.Find("German")!;

        Assert.Equal("Ofen", Localisation.Get("Furnace"));
        Assert.Equal("Braucht Ofen, Stufe 3.", Localisation.Get("Needs", "Ofen", 3));
        // The German text is empty, which counts as missing and brings the English one.
        Assert.Equal("Only here", Localisation.Get("Only"));
        Assert.Equal("Furnace", Localisation.Get(Localisation.Find("en")!, "Furnace"));
        Assert.Empty(_errors);
    }

    [Fact]
    public void A_missing_text_is_empty_and_logged_once()
    {
        Assert.False(Localisation.Has("Moon"));
        Assert.Equal("", Localisation.Get("Moon"));
        Assert.Equal("", Localisation.Get("Moon", 1));
        // Has logs nothing, and the second Get of the same key adds no further line.
        Assert.Equal(["Localization key not found: Moon"], _errors);
    }

    [Fact]
    public void A_text_that_asks_for_too_many_arguments_is_shown_as_it_stands()
    {
        Assert.Equal("Needs {0} level {1}.", Localisation.Get("Needs", "Wood"));
        Assert.Single(_errors);
    }

    [Fact]
    public void A_fault_in_a_file_costs_its_own_row_only()
    {
        Write("en/broken.csv", "key,text\nA,one\nB,\"two\nC,three, four\nA,again\n,nobody\nD,\"five, \"\"six\"\"\nseven\"\n");

        // The first "A" wins, and the quoted line break in "D" is kept. "B" never closes its quote
        // and is dropped without swallowing the rows after it.
        Assert.Equal(("one", "five, \"six\"\nseven", ""), (Localisation.Get("A"), Localisation.Get("D"), Localisation.Get("B")));
        // The header is row 1. The open quote, the third field, the repeated key and the empty key
        // stand in rows 3 to 6.
        Assert.Equal([3, 4, 5, 6], _errors.Where(e => e.Contains("broken.csv")).Select(e => int.Parse(e.Split("row ")[1].Split(':')[0])));
    }

    [Fact]
    public void Shown_labels_follow_the_language_and_the_choice_is_remembered()
    {
        var label = new LocalisedLabel { Key = "Needs", Arguments = ["Wood", 2] };
        var row = new SceneObject { Components = { label } };
        _ = row.Rect;
        Scenes.Active.Add(row);
        Assert.Equal("Needs Wood level 2.", label.Text);

        Localisation.Current = Localisation.Find("de")!;
        Assert.Equal("Braucht Wood, Stufe 2.", label.Text);

        // Setting the folder again starts the languages over; German is still current because the
        // choice was kept.
        Localisation.Folder = _folder.Path;
        Assert.Equal("German", Localisation.Current.Name);
    }

    [Fact]
    public void All_languages_are_searched_for_faults()
    {
        Write("de/faults.csv", "key,text\nNobody,Niemand\nHot,{0} heiß\n");
        Write("en/letters.csv", "key,text\nStar,A \u2605 star\nHot,Hot\nFurnace,Twice\n");

        // The table in letters.csv is read before village.csv, so the repeated "Furnace" is blamed
        // on the latter. "Star" has no German row, which is no fault.
        Assert.Equal(
            [
                $"{Path.Combine("en", "village.csv")}, row 2: \"Furnace\" is there already.",
                $"{Path.Combine("en", "letters.csv")}, row 2: \"Star\": no font has \u2605 (U+2605).",
                $"{Path.Combine("de", "faults.csv")}, row 2: English has no \"Nobody\".",
                $"{Path.Combine("de", "faults.csv")}, row 3: \"Hot\" has other arguments than in English.",
            ], Localisation.FindFaults());
    }
}
