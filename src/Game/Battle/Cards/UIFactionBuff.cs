using Brindlemoor.Game;

/// <summary>All that heroes of one folk give one another. What the line-up has earned shines.</summary>
public sealed partial class UIFactionBuff : UIView
{
    internal IReadOnlyList<UIFactionBuffItem> _listItemsBuff = [];

    /// <summary>The data are the heroes of a line-up, -1 for an empty place; without any nothing shines.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        List<int> heroes = [.. (data as IEnumerable<int> ?? []).Where(static hero => hero != -1)];
        var active = DataManager.Base.FactionBuff.GetFactionBuff(heroes, true);
        foreach (var item in _listItemsBuff) item.CheckCondition(active);
    }
}

/// <summary>One bonus: what it takes, and what it gives to heroes and troops. That of the line-up stands out.</summary>
public sealed class UIFactionBuffItem : MonoEntity
{
    static readonly Color Earned = Color.Hex("#1F7A33");

    internal Image _background = null!;
    internal Label _descriptionConditionHero = null!, _descriptionTroopBonus = null!;
    internal FactionBuffEntity _factionBuffEntity = null!;

    public void CheckCondition(FactionBuffEntity? active)
    {
        var isEarned = active?.Id == _factionBuffEntity.Id;
        _background.Sprite = Sprites.Find(isEarned ? "Kit/Well_On" : "Kit/Well");
        _descriptionConditionHero.Color = _descriptionTroopBonus.Color = isEarned ? Earned : Ui.Ink;
    }

}
