using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

partial class UIFactionBuff
{
    const float Width = 1000, Inside = Width - 72, RowHeight = 190, Gap = 14, Above = 70;
    /// <summary>In a wide window they stand side by side.</summary>
    const float Wider = Inside + Gap;

    [Template("Views/UIFactionBuff")]
    static SceneObject Build()
    {
        var (view, grid) = (new UIFactionBuff(), new GridLayout { Spacing = new(Gap, Gap), Cell = new(Inside, RowHeight), Align = Align.UpperCenter });
        var rows = DataManager.Base.FactionBuff.List.Select(Row).ToArray();
        view._listItemsBuff = [.. rows.Select(static row => row.Get<UIFactionBuffItem>()!)];
        float High(int columns) => 84 + 60 + Above + MathF.Ceiling(rows.Length / (float)columns) * (RowHeight + Gap);
        return Kit.Popup(view, "Battle/Folks", Width, High(1),
            Ui.Term("Battle/FolksHow", 38, ink: true).Set<Label>(static how => how.MinSize = 28).Stretch(Align.UpperCenter, 56),
            new SceneObject("Bonuses").With(grid, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }, new WhenWide(isWide => grid.Columns = isWide ? 2 : 1))
                .With(rows).At(Align.UpperCenter, 0, -Above)).SizedWhenWide(Width + Wider, High(2));
    }

    static SceneObject Row(FactionBuffEntity row)
    {
        var item = new UIFactionBuffItem { _factionBuffEntity = row };
        var badge = FolkBadge.Build(out var icon, out var glow, 108);
        FolkBadge.Show(icon, glow, row);
        // Only what is earned shines.
        glow.Object.Active = false;
        return Ui.Picture("Kit/Well", "Bonus").Keep(out item._background).With(item).With(
            badge.At(Align.MiddleLeft, 30),
            Ui.Text(Localisation.Get(row.ConditionSameNumberOfHeroes is [_, _] ? "Heroes of two factions" : "Heroes same faction", [.. row.ConditionSameNumberOfHeroes]), 42, ink: true).Keep(out item._descriptionConditionHero)
                .Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 30)).At(Align.UpperLeft, 180, -24).Size(Inside - 210, 54),
            Ui.Row(30, [.. row.BonusStatsHero.Values.Select(Stat), Ui.Text(Localisation.Get("Bonus number troops", Percent(row.BonusTroop)), 38, ink: true)
                .Keep(out item._descriptionTroopBonus)]).At(Align.LowerLeft, 180, 22));
    }

    static SceneObject Stat(StatBattleData stat)
    {
        var name = Constant.StatTypeToStatString.FirstOrDefault(known => known.Value == stat.StatType).Key;
        return Kit.Amount($"HeroStat/{name}", $"+{Percent(stat.Value)}%", 38, ink: true);
    }

    static float Percent(float share) => MathF.Round(share * 100, 1);
}
