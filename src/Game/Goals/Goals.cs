namespace Brindlemoor.Game;

/// <summary>Tells every list of goals what the player does: missions, side quests, the rush, the weekly contest and the season.</summary>
public static class Goals
{
    /// <summary>One line for each deed, where it happens. Goals that ask how things stand, such as a tier, look anew and need no value.</summary>
    /// <param name="what">What it was done with or to, for goals that ask for that; <see cref="GoalReports"/> says which.</param>
    public static void Done(RequireType type, object? what = null, double value = 1) => DataManager.Save.Count(type, what, value);
}

/// <summary>A section with goals that count what the player does.</summary>
public interface IGoalList { void Count(RequireType type, object? what, double value); }
