/*
 * Makes mistakes on purpose and expects them to be named: wrong cells by CheckCommand and by the
 * start of the game, wrong names by CodeRules and bare lesson numbers by LessonRules. The tables
 * are static and shared with other tests, so each change made through Set returns an action that
 * undoes it, called in a finally. Wishes and Numbers are never run; their types are handed over
 * and the code in them is examined.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The check finds nothing in the rows that ship, and finds each kind of mistake once somebody makes it.</summary>
[Collection("Game")]
public sealed class CheckTests : IDisposable
{
    readonly TempFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void The_game_is_in_order() => Assert.Empty(CheckCommand.FindFaults(_folder.Path).Faults);

    /// <summary>Changes a cell, and how the line about it reads. Everything is put back at once.</summary>
    static readonly (Func<Action> Break, string Fault)[] Mistakes =
    [
        (() => Set(DB_Mission._Pool, 59, 9), "Mission.csv, line 61, Pool: there is no 8"),
        (() => Set(DB_Mission._Mission, 3, "Login;5"), "Mission.csv, line 5, Mission: Login is never counted"),
        (() => Set(DB_Mission._Mission, 3, "UpgradeTier;0;99"), "Mission.csv, line 5, Mission: it can never be done"),
        (() => Set(DB_Construction._Type, 2, "Sawmil"), "Construction.csv, line 4, Type: \"Sawmil\" is no ConstructionType"),
        (() => Set(DB_Construction._MapId, 2, 77), "Construction.csv, line 4, MapId: there is no map 77"),
        (() => Set(DB_PuzzleExchange._Reward, 3, "HeroFragment;977;1"), "PuzzleExchange.csv, line 5, Reward: there is no main village hero HeroFragment;977;"),
        (() => Set(DB_LeaderboardMilestone._Position, 0, 1), "LeaderboardMilestone.csv, line 2, Position: the first must be 0"),
        (() => Set(DB_AdventureBuffChoice._BuffId, 0, 999), "AdventureBuffChoice.csv, line 2, BuffId: there is no card 999"),
        (() => Set(DB_Package._Require, 1, "WinBattle;5"), "Package.csv, line 3, Require: nothing opens it"),
        (() => Set(DB_Package._Require, 1, "UpgradeConstructionDone;0;99;2"), "Package.csv, line 3, Require: there is no building UpgradeConstructionDone;0;99"),
        (() => Set(DB_BattleMapSetup._SlotId, 0, 5), "BattleMapSetup.csv, line 2, SlotId: fighters stand on places 0 to 4"),
        (() => Set(DB_Material._Result, 0, "Gold"), "Material.csv, line 2, Result: \"Gold\" is no MaterialType"),
    ];

    /// <summary>
    /// The theory gets an index and not the entry, which holds a delegate; a new entry in Mistakes
    /// becomes a case by itself.
    /// </summary>
    public static TheoryData<int> Places => [.. Enumerable.Range(0, Mistakes.Length)];

    [Theory, MemberData(nameof(Places))]
    public void A_mistake_is_named_with_its_place(int mistake)
    {
        var (make, fault) = Mistakes[mistake];
        var undo = make();
        try
        {
            // One wrong cell may lead to further faults, so the list only has to contain this one.
            Assert.Contains(fault, CheckCommand.FindFaults(_folder.Path, onlyRows: true).Faults);
        }
        finally
        {
            undo();
        }
    }

    /// <summary>Asks for what nobody has made, and for what there is.</summary>
    static class Wishes
    {
        public static void Wish(Skeleton rig, string rest)
        {
            Sound.Play("Chop");
            Sound.Play("Trumpet");
            // Both outcomes of the choice have to be looked at: Walk exists and Fly is to be
            // reported, whatever rest would be.
            rig.SetAnimation(rest == "" ? "Walk" : "Fly", true);
            Sprites.Find("Material/Wood");
            // The end of this name is known only when the code runs, so it must not be reported.
            Sprites.Find("Kit/Button_" + rest);
            Sprites.Find("Material/Unobtainium");
        }
    }

    [Fact]
    public void Code_that_asks_for_what_the_studio_lacks_is_named()
    {
        using var run = GameRun.Start(_folder.Path, scene: SceneNames.Normal);
        // The list is compared whole and in the order of the calls, so a report about Chop, Walk
        // or Material/Wood would fail it as surely as a missing one.
        Assert.Equal(["Wishes: there is no sound Trumpet", "Wishes: no figure has the movement Fly", "Wishes: there is no picture Material/Unobtainium"], CodeRules.FindFaults(typeof(Wishes), new()));
    }

    /// <summary>Calls lessons by their numbers, and some as one should.</summary>
    static class Numbers
    {
        /// <summary>
        /// A constant of one's own is no name for a lesson: Next(Own, 1, 2) is reported as 24,
        /// while the 1 and 2 behind it are left alone.
        /// </summary>
        const int Own = 24;

        public static bool Teach(TutorialManager lessons, bool isLate)
        {
            lessons.RegisterNext(Lesson.FirstFire, 2, () => lessons.Init(isLate ? Lesson.ZoomIn : Lesson.ZoomOut)).Next(Own, 1, 2);
            lessons.Save.Complete.Add(1000001);
            // 5 and 44 are to be reported. The comparison with 0, the 3 given to IsAt and the
            // names from Lesson are not.
            return lessons.Save.Has(5) || lessons.Save.CurTut == 44 || lessons.Save.CurTut == 0 || lessons.Save.IsAt(Lesson.HayMakers, 3) || lessons.Save.CurTut == Lesson.GetMore;
        }
    }

    /// <summary>
    /// The four numbers stand in the order in which Teach uses them, and nothing else may be
    /// reported.
    /// </summary>
    [Fact]
    public void A_lesson_that_is_called_by_its_number_is_named() =>
        Assert.Equal(new[] { 24, 1000001, 5, 44 }.Select(number => $"Numbers: lesson {number} has to be called by its name"), LessonRules.FindFaults(typeof(Numbers)));

    /// <summary>A workshop whose only supplier needs its goods: neither can ever be built.</summary>
    [Fact]
    public void A_circle_of_requirements_is_found()
    {
        // Takes two buildings of map 0 that need time to build and makes each require the other.
        // ToArray settles which two they are before their cells change.
        var rows = DB_BuildConstruction.FindEntities(row => row is { MapId: 0, Time: > 0 }).Take(2).ToArray();
        Action[] undo =
        [
            Set(DB_BuildConstruction._BuildRequire, rows[0].RowIndex, $"{rows[1].ConstructionId};0"),
            Set(DB_BuildConstruction._BuildRequire, rows[1].RowIndex, $"{rows[0].ConstructionId};0"),
        ];
        try
        {
            var faults = CheckCommand.FindFaults(_folder.Path, onlyRows: true).Faults;
            // Only the end of the line is compared, and both buildings must be named, not just the
            // one at which the circle is noticed.
            Assert.All(rows, row => Assert.Contains(faults, fault => fault.EndsWith($"building {row.ConstructionId} of map 0 can never be built")));
        }
        finally
        {
            foreach (var step in undo) step();
        }
    }

    /// <summary>Without the check, the start of the game ends at the broken row and says where it is.</summary>
    [Fact]
    public void A_broken_row_ends_the_start_and_names_its_place()
    {
        // Walks through the table while it is still right, so that the mistake is made in rows
        // that have been read once before.
        DB_Stat.ForEachEntity(_ => { });
        var undo = Set(DB_Stat._Stat, 1, "Hunger");
        try
        {
            using var loop = new GameLoop();
            App.DataFolder = _folder.Path;
            var fault = Assert.Single(Assert.Throws<TableException>(DataManager.Init).Faults);
            Assert.Equal(("Stat", 3, "Stat"), (fault.Table, fault.Line, fault.Column));
            Assert.False(DataManager.IsInitialized);
        }
        finally
        {
            undo();
        }
    }

    /// <summary>Players read what is wrong, and can close the game.</summary>
    [Fact]
    public void A_broken_row_is_shown_in_place_of_the_village()
    {
        var undo = Set(DB_Stat._Stat, 1, "Hunger");
        try
        {
            using var game = GameRun.Start();
            // Here the start doesn't throw: the fault has to appear in some label, and the button
            // that closes the game must be there to tap.
            game.RunUntil(() => Texts().Any(text => text.Contains("Stat.csv, line 3, Stat")));
            game.Tap("Close Game");
        }
        finally
        {
            undo();
        }
    }

    static IEnumerable<string> Texts() => Scenes.FindAll<Label>().Select(label => label.Text);

    static Action Set<T>(TableColumn<T> column, int row, T value)
    {
        // The count is thrown away; asking for it first makes sure that the tables are loaded
        // before the cell is read and changed.
        _ = DB_Map.CountEntities;
        var before = column[row];
        column[row] = value;
        // Puts back what the cell held when Set was called, so two changes to the same cell would
        // have to be undone in reverse order.
        return () => column[row] = before;
    }
}
