namespace Brindlemoor.Game;

/// <summary>Holds the tables, built once at the start.</summary>
public sealed partial class DatabaseManager
{
    public void Init() => DataManager.Base = this;
}
