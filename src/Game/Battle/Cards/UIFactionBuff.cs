using Brindlemoor.Game;

/// <summary>All that heroes of one folk give one another. What the line-up has earned shines.</summary>
public sealed partial class UIFactionBuff : UIView
{
    internal IReadOnlyList<UIFactionBuffItem> _listItemsBuff = [];

    /// <summary>The data are the heroes of a line-up, -1 for an empty place; without any nothing shines.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        var active = DataManager.Base.FactionBuff.GetFactionBuff([.. (IEnumerable<int>?)data ?? []], true);
        foreach (var item in _listItemsBuff) item.CheckCondition(active);
    }
}

/// <summary>One bonus: what it takes, and what it gives to heroes and troops.</summary>
public sealed class UIFactionBuffItem : MonoEntity
{
    internal Image _background = null!;
    internal FactionBuffEntity _factionBuffEntity = null!;

    public void CheckCondition(FactionBuffEntity? active) => _background.Sprite = Sprites.Find(active?.Id == _factionBuffEntity.Id ? "Kit/Well_On" : "Kit/Well");
}
