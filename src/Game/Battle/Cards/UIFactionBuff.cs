using Brindlemoor.Game;

/// <summary>All that heroes of one folk give one another. What the line-up has earned shines.</summary>
public sealed partial class UIFactionBuff : UIView
{
    internal IReadOnlyList<UIFactionBuffItem> _listItemsBuff = [];

    /// <summary>The data are the heroes of a line-up, -1 for an empty place, or what the enemies have; without any nothing shines.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        List<int> heroes = [.. (data as IEnumerable<int> ?? []).Where(static hero => hero != -1)];
        var active = data as FactionBuffEntity ?? DataManager.Base.FactionBuff.GetFactionBuff(heroes, true);
        foreach (var item in _listItemsBuff)
        {
            item.CheckCondition(active, data is FactionBuffEntity ? "Battle/Theirs" : "Battle/Ours");
            item.ShowTroops(heroes);
        }
    }
}

/// <summary>One bonus: what it takes, and what it gives to heroes and troops.</summary>
public sealed class UIFactionBuffItem : MonoEntity
{
    internal Image _background = null!;
    internal Label _txtTroops = null!;
    internal LocalisedLabel _txtWhose = null!;
    internal SceneObject _whose = null!;
    internal FactionBuffEntity _factionBuffEntity = null!;

    /// <param name="whose">Who has it.</param>
    public void CheckCondition(FactionBuffEntity? active, string whose)
    {
        _whose.Active = active?.Id == _factionBuffEntity.Id;
        _background.Sprite = Sprites.Find(_whose.Active ? "Kit/Well_On" : "Kit/Well");
        _txtWhose.Key = whose;
    }

    /// <summary>A share of all of them comes to each hero, as far as he has room. Few bring nobody besides.</summary>
    public void ShowTroops(List<int> heroes)
    {
        var room = DataManager.Live.Config.Battle_MaxSlotTroop - heroes.Select(BattleStatUtils.GetHeroTroopNumber).DefaultIfEmpty().Max();
        var more = Math.Min(BattleStatUtils.GetHeroTroopFactionBuff(heroes, _factionBuffEntity), room);
        _txtTroops.Text = more > 0 ? Localisation.Get("Bonus number troops", more) : "";
    }
}
