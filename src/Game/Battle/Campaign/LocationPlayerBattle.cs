/*
 * Ties a player's place to the campaign's saved line-up: hero ids come from it, changes mark it
 * dirty.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>A place of the campaign's formation.</summary>
public sealed class LocationPlayerBattle : LocationPlayer
{
    static BattleLocationSave Save => DataManager.Save.BattleLocation;

    public override List<int> GetListSaveHero() => [.. Save.Location.Select(place => place.HeroId)];
    protected override void Dirty() => Save.Dirty();
}
