namespace Brindlemoor.Game;

/// <summary>A building where villagers make something.</summary>
public class BaseWorkingConstruction : BaseConstruction;
