using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

partial class UIFactionBuff
{
    const float Width = 900, RowHeight = 176, Gap = 14, CircleHeight = 212;

    [Template("Views/UIFactionBuff")]
    static SceneObject Build()
    {
        var view = new UIFactionBuff();
        var rows = DataManager.Base.FactionBuff.List.Select(Row).ToArray();
        view._listItemsBuff = [.. rows.Select(static row => row.Get<UIFactionBuffItem>()!)];
        return Kit.Popup(view, "Battle/Folks", Width, 84 + 60 + 70 + rows.Length * (RowHeight + Gap) + CircleHeight,
            Ui.Term("Battle/FolksHow", 30, ink: true).Set<Label>(static how => how.MinSize = 26).Stretch(Align.UpperCenter, 56), Ui.Column(Gap, [.. rows, Circle()]).At(Align.UpperCenter, 0, -70));
    }

    /// <summary>Each folk has the better of the next one.</summary>
    internal static SceneObject Circle()
    {
        var folks = new List<SceneObject>();
        foreach (var folk in Folks.Circle.Append(Folks.Circle[0]))
        {
            if (folks.Count > 0) folks.Add(Ui.Picture("Kit/Arrow_Right").Set<Image>(static arrow => arrow.KeepsAspect = true).Room(54));
            folks.Add(Ui.Column(0, Ui.Picture($"HeroBattleFaction/{folk}", "Folk").Set<Image>(static icon => icon.KeepsAspect = true).Room(88), Ui.Term($"Battle/Folk_{folk}", 26, ink: true)));
        }
        return Ui.Picture("Kit/Well", "Circle").Size(Width - 72, CircleHeight).Room().With(
            Ui.Text(Localisation.Get("Battle/FolksBeat", Percent(Folks.Edge)), 32, ink: true).Set<Label>(static text => text.MinSize = 26).At(Align.UpperCenter, 0, -14).Size(Width - 110, 46),
            Ui.Row(22, [.. folks]).At(Align.LowerCenter, 0, 12));
    }

    static SceneObject Row(FactionBuffEntity row)
    {
        var item = new UIFactionBuffItem { _factionBuffEntity = row };
        var badge = FolkBadge.Build(out var icon, out var glow, 108);
        FolkBadge.Show(icon, glow, row);
        // Only what is earned shines.
        glow.Object.Active = false;
        return Ui.Picture("Kit/Well", "Bonus").Size(Width - 72, RowHeight).Keep(out item._background).With(item, new LayoutElement { PreferredWidth = Width - 72, PreferredHeight = RowHeight }).With(
            badge.At(Align.MiddleLeft, 30),
            Ui.Text(Localisation.Get("Heroes same faction", string.Join(" + ", row.ConditionSameNumberOfHeroes)), 34, ink: true).At(Align.UpperLeft, 170, -22).Size(600, 46),
            Ui.Text("", 32, ink: true).Keep(out item._txtTroops).At(Align.LowerLeft, 170, 24).Size(260, 44),
            Ui.Row(30, [.. row.BonusStatsHero.Values.Select(Stat)]).At(Align.LowerRight, -30, 18));
    }

    static SceneObject Stat(StatBattleData stat)
    {
        var name = Constant.StatTypeToStatString.FirstOrDefault(known => known.Value == stat.StatType).Key;
        return Kit.Amount($"HeroStat/{name}", $"+{Percent(stat.Value)}%", 34, ink: true);
    }

    static float Percent(float share) => MathF.Round(share * 100, 1);
}
