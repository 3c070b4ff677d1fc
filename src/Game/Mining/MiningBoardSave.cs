/// <summary>The mine: what is dug and how deep.</summary>
public sealed class MiningBoardSave : BaseDataSave, INextWeek
{
    public List<List<MiningCellItemSave>> Board = [];
    public int Depth;
    public bool IsActivePack;

    public override void Fix()
    {
        base.Fix();
        Board ??= [];
    }

    public void IncreaseDepth()
    {
        Depth++;
        Dirty();
    }

    public void ActivePack()
    {
        IsActivePack = true;
        Dirty();
        this.PostEvent(EventID.MiningPackActive);
    }

    /// <summary>The mine's offer can be had again.</summary>
    public void NextWeek()
    {
        if (DataManager.Save.PackageNormal.Dictionary.TryGetValue(PackageType.Mining, out var offer)) offer.Count = 0;
        DataManager.Save.PackageNormal.Dirty();
        Dirty();
    }
}

/// <summary>One cell of the mine.</summary>
public sealed class MiningCellItemSave
{
    public int Pool;
    public Coordinate Coordinate;
    public int Health;
    public MiningCellStatus Status;

    public MiningCellEntity Entity => DataManager.Base.Mining.Pool[Pool][Coordinate.Row][Coordinate.Column];
    public MiningCellTypeEntity CellTypeEntity => DataManager.Base.Mining.Cell[Entity.Type];

    public void Attack(int value)
    {
        Health = Math.Max(Health - value, 0);
        DataManager.Save.MiningBoard.Dirty();
    }

    public void SetStatus(MiningCellStatus status)
    {
        Status = status;
        DataManager.Save.MiningBoard.Dirty();
    }
}

/// <summary>A cell's place in its template.</summary>
public struct Coordinate
{
    public int Row;
    public int Column;
}

/// <summary>What the player sees of a cell.</summary>
public enum MiningCellStatus
{
    None = 0, Empty = 1, Detect = 2, UnDetect = 3,
}
