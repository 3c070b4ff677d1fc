/*
 * Shows after a victory how much of the road is won, with marks where gear lies and the face of
 * the last level's enemy at the end. Build makes the pieces once, with a fixed stock of marks, and
 * hands out the component. Show needs those pieces and only fills them from the level that was
 * won.
 */
namespace Brindlemoor.Game;

/// <summary>How far a victory has brought the player on this road: where gear lies on it, and who waits at its end.</summary>
public sealed class RoadProgress : MonoEntity
{
    const float Width = 780, Mark = 62, Boss = 116;
    const int Most = 5;

    internal Label _txtWhere = null!;
    ProgressBar _bar = null!;
    Image _boss = null!;
    readonly List<(Image Ground, Image Sign)> _marks = [];

    /// <summary>From the end of one road the player sees all of the next.</summary>
    public void Show(BattleLevelEntity won)
    {
        // Only a boss leads on, and only if a map with the next number exists; otherwise next is
        // null and the road just fought stays.
        var next = won.EnemyType == EnemyType.Boss ? DataManager.Base.BattleMap.Dictionary.GetValueOrDefault(won.MapId + 1) : null;
        var road = (next ?? DataManager.Base.BattleMap.Dictionary[won.MapId]).List;
        // Levels count from 0, so winning level 3 makes 4 fought. A new road begins with 0.
        var fought = next is null ? won.Level + 1 : 0;
        _txtWhere.Text = next is null ? Localisation.Get("Battle/OnRoad", fought, road.Count) : Localisation.Get("Battle/NewRoad", Localisation.Get($"Name_Map_Battle/{next.MapId}"));
        // The bar starts from the state before this win: with 4 of 10 fought it is set to 0.3,
        // then given 0.4. Max keeps a new road from starting below 0.
        _bar.SetValue(Math.Max(0, fought - 1f) / road.Count, instant: true);
        _bar.Value = (float)fought / road.Count;
        _boss.Sprite = SideLeaders.FaceOf(road[^1].ListCompetitor[0].EnemyId);
        // The last level gets no mark, as the enemy's face already stands there.
        var gear = road.SkipLast(1).Where(static level => level.Rewards.Exists(static reward => reward.Type == LootType.GearBox)).ToList();
        foreach (var (i, (ground, sign)) in _marks.Index())
        {
            // Marks are reused by index, so those beyond the gear found are hidden.
            ground.Object.Active = i < gear.Count;
            if (i >= gear.Count) continue;
            var isHad = gear[i].Level < fought;
            (ground.Sprite, sign.Sprite) = (Sprites.Find(isHad ? "Kit/Badge_Green" : "Kit/Badge_Blue"), Sprites.Find(isHad ? "Sign/Check" : "Sign/Box"));
            // Centres the mark where the bar ends once that level is won: level 4 of 20 gives 780
            // * 5 / 20 = 195, less half a mark, so its left edge is at 164.
            ground.Object.At(Align.MiddleLeft, Width * (gear[i].Level + 1) / road.Count - Mark / 2);
        }
    }

    public static SceneObject Build(out RoadProgress made)
    {
        var road = made = new RoadProgress();
        var bar = Ui.Bar("Yellow", Width, small: true).Keep(out road._bar);
        for (var i = 0; i < Most; i++)
        {
            bar.With(Ui.Still("Kit/Badge_Blue").Size(Mark, Mark).Keep(out Image ground).With(Ui.Still("Sign/Box").Keep(out Image sign).Fill(13, 12, 13, 14)));
            road._marks.Add((ground, sign));
        }
        return new SceneObject("Road").Size(Width + Boss, 130).With(road).With(
            Ui.Text("", 36).Set<Label>(static text => text.MinSize = 26).Keep(out road._txtWhere).Size(Width, 50).At(Align.UpperLeft),
            bar.At(Align.LowerLeft, 0, 24), Ui.Still("BattleHeroAvatar/0").Keep(out road._boss).Size(Boss, Boss).At(Align.LowerRight, 20, -8));
    }
}
