namespace Brindlemoor.Game;

/// <summary>A table object: what the game makes of the rows of one or several tables.</summary>
public interface IDataBase
{
    /// <summary>Fills the object from the tables.</summary>
    void InitDatabase();
}

/// <summary>A table object that can read a part of its rows again.</summary>
public interface ILiveUpdate : IDataBase
{
    void LiveUpdate();
}

/// <summary>Base of every table object. They are made empty and filled once, at the start.</summary>
public abstract class BaseDataBase : IDataBase
{
    public abstract void InitDatabase();
}
