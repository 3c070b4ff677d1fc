namespace Brindlemoor.Game;

/// <summary>Is told when the player moves on to another map of the main village.</summary>
public interface IChangeMap { void ChangeMap(int from, int to); }

/// <summary>After all sections were repaired by themselves: makes several agree that must, should one of them have been lost.</summary>
public interface IAgree { void Agree(); }

/// <summary>Is told when a day of the real clock has passed.</summary>
public interface INextDay { void NextDay(); }

/// <summary>Is told when a week of the real clock has passed.</summary>
public interface INextWeek { void NextWeek(); }

/// <summary>Is told of each midnight of the village's own clock.</summary>
public interface INextDayInGame { void NextDayInGame(); }

/// <summary>The same, while the player is in the main village.</summary>
public interface INextDayInGameNormal : INextDayInGame;

/// <summary>The same, while the player is in a side village.</summary>
public interface INextDayInGameUniverse : INextDayInGame;

/// <summary>Belongs to the side village and goes with it.</summary>
public interface IUniverse { void UniverseClear(); }

/// <summary>Is repaired only when the player enters the side village, as its tables belong to that.</summary>
public interface IFixUniverse;

/// <summary>Belongs to the event of special offers.</summary>
public interface ISpecialEvent { void SpecialClear(); }

/// <summary>Belongs to the season.</summary>
public interface IBattlePass
{
    void BattlePassInit();
    void BattlePassClear();
}

/// <summary>Belongs to the calendar of daily rewards.</summary>
public interface IDailyReward
{
    void DailyRewardInit();
    void DailyRewardClear();
}

/// <summary>Belongs to the picture puzzle.</summary>
public interface IPuzzle
{
    void PuzzleInit();
    void PuzzleClear();
}

/// <summary>Begins anew with each race.</summary>
public interface IRacing { void RacingClear(); }

/// <summary>Belongs to the weekly contest.</summary>
public interface IWeekly
{
    void WeeklyOpen();
    void WeeklyClear();
}

/// <summary>Belongs to the seven-day rush.</summary>
public interface ISevenDay { void SevenDayOpen(); }

/// <summary>Holds only how the player likes the game. Damaged, it begins anew and nothing else has to go back.</summary>
public interface ISettings;
