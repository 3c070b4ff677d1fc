namespace Brindlemoor.Server;

/// <summary>
/// What the server has to give, written by hand or by the game's tools in "content/server": people of the ladder, mails, gift
/// codes. Columns are found by the names in the first line.
/// </summary>
sealed class Rows
{
    readonly string _folder;
    readonly Lazy<IReadOnlyList<Person>> _people;
    readonly Lazy<IReadOnlyList<Letter>> _mails;
    readonly Lazy<IReadOnlyDictionary<string, GiftCode>> _codes;

    public Rows(string folder)
    {
        _folder = folder;
        _people = new(() => [.. Read("people")
            .Select(row => new Person(row("name"), row("Name"), int.Parse(row("Avatar")), int.Parse(row("Frame")), int.Parse(row("Medal")), Number(row("Power")),
                row("Team"), row("Gear")))]);
        _mails = new(() => [.. Read("mails").Select(row => new Letter(row("name"), row("Title"), row("Content"), row("Attachment"), row("Data"), int.Parse(row("AfterDays")), row("For")))]);
        _codes = new(() => Read("codes").Select(row => new GiftCode(row("name"), row("Value"), int.Parse(row("Uses")), row("Until"))).ToDictionary(code => code.Code));
    }

    public IReadOnlyList<Person> People => _people.Value;
    public IReadOnlyList<Letter> Mails => _mails.Value;
    /// <summary>Capitals matter.</summary>
    public IReadOnlyDictionary<string, GiftCode> Codes => _codes.Value;

    static double Number(string text) => double.Parse(text, System.Globalization.CultureInfo.InvariantCulture);

    IEnumerable<Func<string, string>> Read(string name)
    {
        var lines = File.ReadAllLines(Path.Combine(_folder, name + ".csv"));
        var columns = Cells(lines[0]).ConvertAll(column => column.Split(':')[0]);
        foreach (var line in lines.Skip(1).Where(line => line.Length > 0))
        {
            var cells = Cells(line);
            yield return column => cells[columns.IndexOf(column)];
        }
    }

    static List<string> Cells(string line)
    {
        var cells = new List<string>();
        var cell = new System.Text.StringBuilder();
        var isQuoted = false;
        for (var i = 0; i < line.Length; i++)
        {
            if (line[i] == '"' && isQuoted && i + 1 < line.Length && line[i + 1] == '"') cell.Append(line[++i]);
            else if (line[i] == '"') isQuoted = !isQuoted;
            else if (line[i] == ',' && !isQuoted)
            {
                cells.Add(cell.ToString());
                cell.Clear();
            }
            else cell.Append(line[i]);
        }
        cells.Add(cell.ToString());
        return cells;
    }
}

/// <summary>Somebody whom the ladder has so that nobody is alone on it.</summary>
sealed record Person(string Id, string Name, int Avatar, int Frame, int Medal, double Power, string Team, string Gear);

/// <summary>A mail that everybody gets, or one account, so many days after its first login.</summary>
sealed record Letter(string Row, string Title, string Content, string Attachment, string Data, int AfterDays, string For);

/// <summary>What a code pays: rewards, or the name of an offer. Each account has it once; so many in all, 0 for any number.</summary>
sealed record GiftCode(string Code, string Value, int Uses, string Until);
