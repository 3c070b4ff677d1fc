namespace Brindlemoor.Game;

partial class Proposal
{
    /// <summary>All pieces of a friend are there, but he sleeps at the edge of the village, where nobody would look. It is said once, until there is another.</summary>
    Idea? WakeFriend()
    {
        if (!HeroQuestions.IsAnyoneToWake || _buildings.GetOnly(ConstructionType.Garden) is not { } garden) return null;
        var heroes = Assets.Get<SOHero>();
        int[] friends = [.. heroes.ToBeCollectedHeroes.Where(id => HeroQuestions.CanWake(heroes.Get(id)!))];
        if (friends is not [var friend, ..]) return null;
        var what = $"Garden/{string.Join(' ', friends)}";
        return WasTold(what) ? null : new(Localisation.Get("Garden/CanWake", Localisation.Get($"Hero_Name/{friend}")), "Builders/Show", "Fire/Stay", $"BattleHeroAvatar/{friend}", () =>
        {
            Pass(what);
            garden.Click();
            GameScene.Instance?.View<UIMysticGarden>()?.GetEngine<UIMysticGardenCollection>()?.PointOut(friend);
        }) { What = what };
    }
}
