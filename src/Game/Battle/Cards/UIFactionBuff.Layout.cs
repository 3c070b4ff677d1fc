/*
 * Builds the popup that lists the bonuses of the FactionBuff table, one panel each. Build turns
 * the table's entries into panels through Row, which draws the portraits with Team and the hero
 * bonuses with Stat. The view keeps the item of each panel, and its Show later has them recolour
 * themselves, so Row must fill their image and label fields first.
 */
using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

partial class UIFactionBuff
{
    const float Width = 1000, Inside = Width - 72, RowHeight = 232, Gap = 14, Above = 70;
    /// <summary>In a wide window they stand side by side.</summary>
    const float Wider = Inside + Gap;

    [Template("Views/UIFactionBuff")]
    static SceneObject Build()
    {
        var (view, grid) = (new UIFactionBuff(), new GridLayout { Spacing = new(Gap, Gap), Cell = new(Inside, RowHeight), Align = Align.UpperCenter });
        // Made into an array so that each panel is built once: a lazy query would run again below,
        // and the view would hold items of other panels than those on screen.
        var rows = DataManager.Base.FactionBuff.List.Select(Row).ToArray();
        view._listItemsBuff = [.. rows.Select(static row => row.Get<UIFactionBuffItem>()!)];
        // Three bonuses need 214 + 3 * 246 = 952 in one column and 214 + 2 * 246 = 706 in two;
        // without the cast, 3 / 2 would drop the last line.
        float High(int columns) => 84 + 60 + Above + MathF.Ceiling(rows.Length / (float)columns) * (RowHeight + Gap);
        return Kit.Popup(view, "Battle/Folks", Width, High(1),
            Ui.Term("Battle/FolksHow", 38, ink: true).Set<Label>(static how => how.MinSize = 28).Stretch(Align.UpperCenter, 56),
            new SceneObject("Bonuses").With(grid, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }, new WhenWide(isWide => grid.Columns = isWide ? 2 : 1))
                .With(rows).At(Align.UpperCenter, 0, -Above)).SizedWhenWide(Width + Wider, High(2));
    }

    static SceneObject Row(FactionBuffEntity row)
    {
        var item = new UIFactionBuffItem { _factionBuffEntity = row };
        return Ui.Picture("Kit/Well", "Bonus").Keep(out item._background).With(item).With(
            Ui.Row(8, [.. Team(row)]).At(Align.UpperLeft, 26, -22),
            Ui.Text(Localisation.Get(row.ConditionSameNumberOfHeroes is [_, _] ? "Heroes of two factions" : "Heroes same faction", [.. row.ConditionSameNumberOfHeroes]), 42, ink: true).Keep(out item._descriptionConditionHero)
                .Set<Label>(static text => (text.Align, text.Wrap, text.MinSize) = (TextAlign.Start, true, 30)).At(Align.UpperLeft, 580, -18).Size(Inside - 600, 108),
            Ui.Row(30, [.. row.BonusStatsHero.Values.Select(Stat), Ui.Text(Localisation.Get("Bonus number troops", Percent(row.BonusTroop)), 38, ink: true)
                .Keep(out item._descriptionTroopBonus)]).At(Align.LowerLeft, 30, 22));
    }

    /// <summary>Five who would get it: those who count bear the sign of their folk, the others stand in the shade.</summary>
    static IEnumerable<SceneObject> Team(FactionBuffEntity row)
    {
        const int all = 5;
        const float face = 100, sign = 46;
        // Grouped by folk, in the order in which the table first names them. With three folks, Id
        // 4 begins at index 4 % 3 = 1.
        var (folks, counts) = (DataManager.Base.HeroBattle.Dictionary.Values.ToLookup(static hero => hero.Faction).ToArray(), row.ConditionSameNumberOfHeroes);
        // Each row begins with another folk.
        HeroBattleEntity[] Of(int folk, int count) => [.. folks[(row.Id + folk) % folks.Length].Take(count)];
        foreach (var (folk, count) in counts.Index())
            foreach (var hero in Of(folk, count))
                yield return Face(hero).With(Ui.Still($"HeroBattleFaction/{hero.Faction}").Size(sign, sign).At(Align.LowerCenter, 0, -14));
        // A condition of [3] leaves two places, filled from the next two folks; [3, 2] leaves
        // none.
        for (var folk = counts.Length; folk < counts.Length + all - counts.Sum(); folk++) yield return Face(Of(folk, 1)[0]).Set<Image>(static other => (other.IsGrey, other.Color) = (true, Color.White.WithAlpha(0.45f)));

        static SceneObject Face(HeroBattleEntity hero) => Ui.Still($"BattleHeroAvatar/{hero.HeroId}").Size(face, face);
    }

    static SceneObject Stat(StatBattleData stat)
    {
        // Looks the table up backwards: "Damage" gives ATK and so the picture HeroStat/ATK. A
        // further stat needs its entry there first.
        var name = Constant.StatTypeToStatString.FirstOrDefault(known => known.Value == stat.StatType).Key;
        return Kit.Amount($"HeroStat/{name}", $"+{Percent(stat.Value)}%", 38, ink: true);
    }

    /// <summary>
    /// 0.125 becomes 12.5.
    /// </summary>
    static float Percent(float share) => MathF.Round(share * 100, 1);
}
