/*
 * Checks how the text of a table becomes typed columns and rows, and how mistakes are reported.
 * The first tests read small tables through TableMeta, which fills the column fields and returns
 * the faults it found. The later ones ask DB_Map, a real table of the game, for rows by place,
 * name or condition.
 */
using System.Numerics;

namespace Brindlemoor.Game.Tests;

public class TableRunTimeTests
{
    const string Header = "name:text,Count:int,Costs:text[],Place:vec2";

    readonly TableColumn<int> _count = new("Count", Cells.Int);
    readonly TableColumn<string[]> _costs = new("Costs", Cells.Texts);
    readonly TableColumn<Vector2> _place = new("Place", Cells.Vec2);

    sealed class SampleRow : TableRow;

    List<TableFault> Read(string rows) =>
        new TableMeta("Sample", Header, () => new SampleRow(), new TableColumn<string>("name", Cells.Text), _count, _costs, _place)
            .Read(Header + "\n" + rows);

    [Fact]
    public void Cells_are_read_by_their_kind()
    {
        // Empty lines are skipped and both kinds of line end are taken. Quotes keep a comma inside
        // its cell, and a doubled quote stands for one. An empty number is 0 and an empty list has
        // no items.
        Assert.Empty(Read("a,-3,Wood;1|Meat;2,1.5;-2\r\n\r\nb,,,\n\"c, \"\"d\"\"\",4,\"x,y\",0;0"));

        Assert.Equal([-3, 0, 4], [_count[0], _count[1], _count[2]]);
        Assert.Equal(["Wood;1", "Meat;2"], _costs[0]);
        Assert.Empty(_costs[1]);
        Assert.Equal(["x,y"], _costs[2]);
        Assert.Equal(new Vector2(1.5f, -2), _place[0]);
    }

    /// <summary>
    /// A cell too many belongs to no column, so the name is empty; a row that is too short names
    /// the first column it lacks. In the last case the open quote swallows the next line, and the
    /// fault still names the line where the row began.
    /// </summary>
    [Theory]
    [InlineData("a,1.5,,", "Count")]
    [InlineData("a,99999999999,,", "Count")]
    [InlineData("a,1,,3", "Place")]
    [InlineData("a,1,,3;4;5", "Place")]
    [InlineData("a,1,,3;x", "Place")]
    [InlineData("a,1,,3;4,5", "")]
    [InlineData("a,1", "Costs")]
    [InlineData("a,1,\"Wood,3;4\nb,2,,", "Costs")]
    public void A_bad_cell_names_its_line_and_column(string row, string column)
    {
        var fault = Assert.Single(Read("good,1,,\n\n" + row));
        Assert.Equal(("Sample", 4, column), (fault.Table, fault.Line, fault.Column));
    }

    [Fact]
    public void A_file_with_other_columns_than_the_game_was_built_with_is_refused()
    {
        var table = new TableMeta("Sample", Header, () => new SampleRow());
        Assert.Contains(Header, Assert.Single(table.Read("name:text,Number:int\na,1\n")).Problem);
    }

    [Fact]
    public void Rows_are_walked_in_the_order_of_the_file()
    {
        var ids = new List<int>();
        DB_Map.ForEachEntity(row => ids.Add(row.MapId));
        Assert.Equal(DB_Map.CountEntities, ids.Count);
        Assert.Equal([0, 1, 2, 3], ids.Take(4));

        ids.Clear();
        // The condition leaves 1 and 3, and the comparison, b minus a, puts the higher one first.
        DB_Map.ForEachEntity(row => ids.Add(row.MapId), row => row.MapId is 1 or 3, (a, b) => b.MapId - a.MapId);
        Assert.Equal([3, 1], ids);
    }

    [Fact]
    public void A_row_is_found_by_name_and_place()
    {
        // The number is the place in the file, counted from 0, and not the MapId. The last valid
        // one is CountEntities - 1. A name that isn't found gives null, while a place out of range
        // throws.
        var row = DB_Map.GetEntity(1);
        Assert.Same(row, DB_Map.GetEntity(row.name));
        Assert.Same(row, DB_Map.GetEntity(row.RowId));
        Assert.Null(DB_Map.GetEntity(""));
        Assert.Throws<ArgumentOutOfRangeException>(() => DB_Map.GetEntity(DB_Map.CountEntities));
    }

    [Fact]
    public void A_given_list_is_emptied_and_filled()
    {
        // The list starts with row 0 in it, which must be gone afterwards: the result replaces
        // what was there.
        var result = new List<DB_Map> { DB_Map.GetEntity(0) };
        Assert.Same(result, DB_Map.FindEntities(row => row.MapId == 2, result));
        Assert.Equal(2, Assert.Single(result).MapId);
    }

    [Fact]
    public void A_reader_that_fails_tells_where_it_looked()
    {
        var error = Assert.Throws<TableException>(() => DB_Map.ForEachEntity(row =>
        {
            if (row.MapId == 1) throw new FormatException("No such scene: " + row.Scene);
        }));
        Assert.Equal(new TableFault("Map", 3, "Scene", "No such scene: Normal"), error.Faults.Single());
    }

    [Fact]
    public void A_cell_is_found_by_its_columns_name_and_type()
    {
        var row = DB_Map.GetEntity(1);
        // The type has to be that of the column: a float isn't turned into an int, and the message
        // names what was asked for.
        Assert.Equal(row.Temperature, row.Get<float>("Temperature"));
        Assert.Contains("\"Warmth\"", Assert.Throws<ArgumentException>(() => row.Get<float>("Warmth")).Message);
        Assert.Contains("Int32", Assert.Throws<ArgumentException>(() => row.Get<int>("Temperature")).Message);
    }
}
