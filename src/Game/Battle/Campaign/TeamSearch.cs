namespace Brindlemoor.Game.Battle;

/// <summary>Others who do better than those who are sent, in the best gear that there is.</summary>
/// <param name="Risers">Who has to be raised before he comes, one after the other, each as far as he can.</param>
/// <param name="Strength">The number that stands above the field then.</param>
/// <param name="Chances">The same, with what they have the better of in the next fight.</param>
sealed record TeamPlan(List<int> Heroes, List<Hero> Risers, float Strength, float Chances);

/// <summary>
/// Looks for the best team that the player can have with what he owns: who is at home, what the others wear, and his elixir. Where nobody alone would make a team
/// better, several may who are of one folk.
/// </summary>
sealed class TeamSearch
{
    /// <summary>Of more heroes only the strongest come into question, and the strongest of each folk.</summary>
    const int Strongest = 8, OfFolk = 4;
    /// <summary>Of two teams that do as well, that one is better for which fewer have to be raised: before the last of them is, another might overtake them.</summary>
    const float Trouble = 0.015f;
    /// <summary>So many teams are weighed at once.</summary>
    const int AtOnce = 15;

    readonly bool _isRaid;
    readonly double _elixir, _more, _starElixir;
    readonly Dictionary<HeroBattleRole, List<GearData>[]> _gear = [];
    readonly Recruit[] _recruits, _sent;
    int _weighed;

    /// <summary>Who could be sent, how far he can rise if the others leave it to him, and what that costs.</summary>
    sealed record Recruit(Hero Hero, bool IsSent, int Stars, double StarElixir, int Levels, double Elixir)
    {
        public HeroBattleFaction Folk => Hero.HeroBattleEntity!.Faction;
    }

    static int Slots => DataManager.Live.Config.Max_Slot_Battle;

    /// <param name="isRaised">With the player's elixir; else as they are.</param>
    /// <param name="more">Elixir that is still to come.</param>
    /// <param name="isRaid">They don't go into the campaign's next fight.</param>
    public TeamSearch(List<int> sent, bool isRaised, double more = 0, bool isRaid = false)
    {
        (_more, _isRaid) = (more, isRaid);
        if (isRaised) (_elixir, _starElixir) = (OwnedOf(MaterialType.YellowStar) + more, OwnedOf(MaterialType.RedStar));
        foreach (var role in Enum.GetValues<HeroBattleRole>()) _gear[role] = SOWardrobe.FindBestSets(role, Slots);
        var heroes = Assets.Get<SOBattleQuickDeploy>().GetListHeroBattleSortByPower(true).Select(static row => Assets.Get<SOHero>().Get(row.HeroId)).OfType<Hero>();
        var recruits = heroes.Select(hero => Count(hero, sent.Contains(hero.HeroSave!.Id))).OrderByDescending(one => Weigh([one]).Strength).ToArray();
        var folks = recruits.GroupBy(static one => one.Folk).SelectMany(static folk => folk.Take(OfFolk)).ToHashSet();
        _recruits = [.. recruits.Where((one, place) => place < Strongest || folks.Contains(one) || one.IsSent)];
        _sent = [.. _recruits.Where(static one => one.IsSent)];
    }

    static double OwnedOf(MaterialType type) => new MaterialData { Type = type }.Save.Value;

    /// <summary>A few tries after the others, and the last answer counts: none while those who are sent do as well.</summary>
    /// <param name="times">By so much the chances must be better, whoever gets the elixir.</param>
    public IEnumerable<TeamPlan?> Search(float times)
    {
        if (_recruits.Length <= Slots || _sent.Length < Slots) yield break;
        var now = Weigh(_sent);
        // Nobody is sent home for a weaker team, whoever waits there.
        float ValueOf(TeamPlan plan) => plan.Strength < 0.9999f * now.Strength ? plan.Strength - now.Strength : plan.Chances * (1 - Trouble * plan.Risers.Count);
        var (best, most) = (_sent, ValueOf(now));
        foreach (var first in Beginnings())
        {
            var (team, value) = (first, ValueOf(Weigh(first)));
            for (var last = float.NegativeInfinity; value > last;)
            {
                last = value;
                for (var place = 0; place < team.Length; place++)
                    foreach (var comes in _recruits)
                    {
                        if (team.Contains(comes)) continue;
                        Recruit[] other = [.. team[..place], comes, .. team[(place + 1)..]];
                        if (ValueOf(Weigh(other)) is var then && then > value) (team, value) = (other, then);
                        if (_weighed % AtOnce == 0) yield return null;
                    }
            }
            if (value > most) (best, most) = (team, value);
        }
        // What is promised comes true before anybody else is raised, and with the pieces that they will wear.
        yield return most > times * now.Chances && Weigh(best, isNext: true) is var next && next.Chances > times * Weigh(_sent, isNext: true).Chances ? next : null;
    }

    /// <summary>Those who are sent, and the strongest with as many of one folk as there are.</summary>
    IEnumerable<Recruit[]> Beginnings() => _recruits.GroupBy(static one => one.Folk).Select(folk => folk.Concat(_recruits.Except(folk)).Take(Slots).ToArray()).Prepend(_sent);

    Recruit Count(Hero hero, bool isSent)
    {
        if (_elixir + _starElixir <= 0) return new(hero, isSent, 0, 0, 0, 0);
        var stars = hero.CountStarsWithinReach();
        var (levels, elixir) = hero.GetLevelsWithinReach(stars, _more);
        return new(hero, isSent, stars, PriceOf(hero, stars), levels, elixir);
    }

    static double PriceOf(Hero hero, int stars) => Enumerable.Range(hero.HeroSave!.Star, stars).Sum(star => hero.StarEntity(star).MaterialRequirement.Sum(static good => good.Value));

    /// <summary>Who comes is raised first, and of those who needs least.</summary>
    /// <param name="isNext">Nobody else is raised yet.</param>
    TeamPlan Weigh(IReadOnlyCollection<Recruit> team, bool isNext = false)
    {
        var found = isNext ? SOWardrobe.FindUnused([.. team.Select(static one => one.Hero.HeroSave!.Id)]) : null;
        _weighed++;
        var (elixir, starElixir, isShort, dressed) = (_elixir, _starElixir, false, new Dictionary<HeroBattleRole, int>());
        List<Hero> risers = [];
        List<PlayerStatData> then = [];
        foreach (var one in team.OrderBy(static one => one.IsSent).ThenBy(static one => one.Elixir))
        {
            var (hero, stars, levels, price) = (one.Hero, one.Stars, one.Levels, one.Elixir);
            if (isNext && one.IsSent) (stars, levels, price) = (0, 0, 0);
            else if (one.StarElixir > starElixir || price > elixir)
            {
                isShort = true;
                while (PriceOf(hero, stars) > starElixir) stars--;
                (levels, price) = hero.GetLevelsWithinReach(stars, elixir - _elixir + _more);
            }
            (elixir, starElixir) = (elixir - price, starElixir - (stars == one.Stars ? one.StarElixir : PriceOf(hero, stars)));
            if (!one.IsSent && stars + levels > 0) risers.Add(hero);
            var (save, role) = (hero.HeroSave!, hero.HeroBattleEntity!.Role);
            var number = dressed.GetValueOrDefault(role);
            var gear = found is not null ? SOWardrobe.With(save.Id, found.GetValueOrDefault(save.Id, [])) : UIHeroGear.IsOpenWith(hero, stars) ? _gear[role][number] : null;
            if (gear is not null) dressed[role] = number + 1;
            then.Add(new PlayerStatData { HeroID = save.Id, Level = save.Level + levels, Star = save.Star + stars, GearEquipped = gear });
        }
        // Where there is enough for all, the one first who rises farthest: he helps most.
        if (!isShort) risers.Reverse();
        var strength = Odds.StrengthOf(then, isHere: false);
        return new(then.ConvertAll(static one => one.HeroID), risers, strength, _isRaid ? strength : Odds.StrengthOf(then, isHere: true));
    }
}
