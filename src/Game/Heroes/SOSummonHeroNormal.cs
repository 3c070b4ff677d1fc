/*
 * Trades fragments for a hero: an unknown id, a hero already collected or too few fragments are
 * logged and change nothing, and otherwise he is crafted, saved, handed to the collection and
 * shown.
 */
namespace Brindlemoor.Game;

/// <summary>Calls friends of the garden, who only come for a fixed number of fragments.</summary>
public sealed class SOSummonHeroNormal : SOEntity
{
    SOHero _data = null!;
    Event<int> _evtCollectHero = null!;

    public void CraftHero(int heroId)
    {
        var saves = DataManager.Save;
        if (!saves.HeroNormal.Dictionary.TryGetValue(heroId, out var hero))
        {
            Log.Error($"[CraftHero] Hero with ID {heroId} not found in HeroesNormalSave.");
            return;
        }
        if (hero.IsCollected)
        {
            Log.Error($"[CraftHero] Hero with ID {heroId} is already collected.");
            return;
        }
        // Exactly the price is enough: 30 of 30 goes on, 29 of 30 stops here.
        if (hero.Fragment < hero.Entity.Craft)
        {
            Log.Error($"[CraftHero] Hero with ID {heroId} has {hero.Fragment} of {hero.Entity.Craft} fragments.");
            return;
        }
        saves.HeroNormal.CraftHero(heroId);
        saves.Setting.UnlockHeroAvatar(heroId);
        Goals.Done(RequireType.NewHero);
        saves.HeroNormal.Save();
        _data.AddHeroCollected(heroId);
        _evtCollectHero.Raise(heroId);
        // Without a scene instance only the screen is skipped; the hero is kept.
        GameScene.Instance?.Show<UINewHero>(new List<int> { heroId });
    }
}
