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
        foreach (var item in _listItemsBuff)
        {
            item.CheckCondition(active);
            item.ShowTroops(heroes);
        }
    }
}

/// <summary>One bonus: what it takes, and what it gives to heroes and troops.</summary>
public sealed class UIFactionBuffItem : MonoEntity
{
    internal Image _background = null!;
    internal Label _txtTroops = null!;
    internal SceneObject _whose = null!;
    internal FactionBuffEntity _factionBuffEntity = null!;

    public void CheckCondition(FactionBuffEntity? active)
    {
        _whose.Active = active?.Id == _factionBuffEntity.Id;
        _background.Sprite = Sprites.Find(_whose.Active ? "Kit/Well_On" : "Kit/Well");
    }

    /// <summary>A share of all of them comes to each hero, as far as he has room. Few bring nobody besides.</summary>
    public void ShowTroops(List<int> heroes)
    {
        var room = DataManager.Live.Config.Battle_MaxSlotTroop - heroes.Select(BattleStatUtils.GetHeroTroopNumber).DefaultIfEmpty().Max();
        var more = Math.Min(BattleStatUtils.GetHeroTroopFactionBuff(heroes, _factionBuffEntity), room);
        _txtTroops.Text = more > 0 ? Localisation.Get("Bonus number troops", more) : "";
    }
}
