namespace Brindlemoor.Game;

/// <summary>Names for rivals whom the game makes up.</summary>
public sealed class RandomNameTable : BaseDataBase
{
    public List<string> Name { get; } = [];

    public override void InitDatabase() => DB_RandomName.ForEachEntity(row => Name.Add(row.RandomName));
}
