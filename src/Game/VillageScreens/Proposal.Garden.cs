namespace Brindlemoor.Game;

partial class Proposal
{
    /// <summary>All pieces of a friend are there, but he sleeps at the edge of the village, where nobody would look. It is said once of each.</summary>
    Idea? WakeFriend()
    {
        if (!HeroQuestions.IsAnyoneToWake || _buildings.GetOnly(ConstructionType.Garden) is not { } garden) return null;
        var heroes = Assets.Get<SOHero>();
        if (heroes.ToBeCollectedHeroes.Select(id => heroes.Get(id)!).FirstOrDefault(HeroQuestions.CanWake) is not { HeroEntity.Id: var friend }) return null;
        var what = $"Garden/{friend}";
        return Passed.Value.ContainsKey(what) ? null : new(Localisation.Get("Garden/CanWake", Localisation.Get($"Hero_Name/{friend}")), "Builders/Show", "Fire/Stay", $"BattleHeroAvatar/{friend}", () =>
        {
            Pass(what);
            garden.Click();
        }) { What = what };
    }
}
