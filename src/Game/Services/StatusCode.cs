namespace Brindlemoor.Game;

/// <summary>What the server answers where something went wrong.</summary>
public enum StatusCode
{
    None = 0, Login = 100, NotFound = 404, OutOf = 418, Expired = 419, Used = 420, OldVersion = 421, Hack = 999, BlackField = 1000,
    LocationGameMode = 1001, LocationEventMode = 1003, ContainsSpecialCharacters = 1004,
}
