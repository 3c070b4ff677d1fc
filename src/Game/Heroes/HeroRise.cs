using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>How much stronger in battle levels and stars make a hero, and he the team. In whole numbers: the one before and the gain add up to the one after.</summary>
static class HeroRise
{
    /// <summary>So many times as much as for one of the team elixir has to do for somebody at home: else the two would soon change places again.</summary>
    const double Loyal = 2;
    /// <summary>For less, as a share of what the team has, nobody changes places, and nobody spends his elixir.</summary>
    const double Worth = 0.01;
    /// <summary>So much it has to be before somebody goes who is stronger himself: he may have been raised a minute ago.</summary>
    const double Much = 0.03;

    public static double Of(HeroSave save, int levels = 0, int stars = 0) => Math.Floor(Power(save, levels, stars)) - Math.Floor(Power(save));

    /// <summary>The number on his card before a fight.</summary>
    internal static float Power(HeroSave save, int levels = 0, int stars = 0, (float Damage, float Health) folks = default) =>
        Assets.Get<SOBattlePlayerStat>().GetPower(new PlayerStatData(save) { Level = save.Level + levels, Star = save.Star + stars }, folks.Damage, folks.Health);

    /// <summary>The number over the player's line-up, with what its folks give each other.</summary>
    internal static double OfTeam() => new Team(Sent).Power;
    internal static float WeightOfTeam(Hero? raised = null, int levels = 0) => Weigh(DataManager.Save.BattleLocation.Location.ConvertAll(static place => place.HeroId), raised, levels);

    /// <summary>What heroes can do together in these places, of which some may be free, when one of them has been raised so far.</summary>
    internal static float Weigh(List<int> places, Hero? raised = null, int levels = 0)
    {
        var (saves, team) = (DataManager.Save.HeroNormal.Dictionary, places.FindAll(static hero => hero != -1));
        var folks = Assets.Get<SOBattleBonusStat>().OfLineup(team, true);
        var bonus = BattleStatUtils.GetHeroTroopFactionBuff(team, BattleStatUtils.GetCurrentHeroFactionBuff(team));
        int More(int hero) => hero == raised?.HeroEntity!.Id ? levels : 0;
        return FightOdds.Weigh(
            places.Index().Where(static place => place.Item != -1)
                .Sum(place => Power(saves[place.Item], More(place.Item), folks: folks) * FightOdds.Worth(place.Item, place.Index)),
            team.Sum(hero => BattleStatUtils.GetPowerTroop(hero, saves[hero].Level + More(hero), saves[hero].Star, bonus)));
    }

    /// <summary>
    /// In whose place somebody at home would help a full team, if he would, and by how much more power it would show with him, with what folks give each
    /// other. It may be less, and the team win more often: power leaves out much of what a shooter or a helper does.
    /// </summary>
    public static (int? Goes, double Lead)? OverTeam(Hero hero)
    {
        if (!CanJoin(hero)) return null;
        var over = Compare(new Team(Sent), hero);
        // Where others at home would do more he would soon be sent back.
        return over.Goes is null || Strongest.Contains(hero.HeroEntity!.Id) ? over : (null, over.Lead);
    }

    /// <summary>What he still lacks to be one of the strongest team there is: so many stars, and the level that he can reach with them.</summary>
    internal static (int Stars, int Level)? NeedOf(Hero hero)
    {
        if (!CanJoin(hero)) return null;
        var (save, best) = (hero.HeroSave!, Strongest);
        var team = new Team(best.Contains(hero.HeroEntity!.Id) ? Sent : best);
        for (var stars = 0; save.Star + stars <= save.MaxStar; stars++)
            if (LevelsFor(team, hero, stars) is { } levels) return (stars, save.Level + levels + 1);
        return null;
    }

    /// <summary>So many levels more he needs with so many stars more, if they let him get there.</summary>
    static int? LevelsFor(Team team, Hero hero, int stars)
    {
        var (low, high) = (1, hero.HeroSave!.LevelCapacity(stars) - 1 - hero.HeroSave.Level);
        if (high < low || Compare(team, hero, high, stars).Goes is null) return null;
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (Compare(team, hero, middle, stars).Goes is null) low = middle + 1;
            else high = middle;
        }
        return low;
    }

    /// <summary>The elixir for it is there, and none of the team needs it more.</summary>
    internal static bool IsWithinReach(Hero hero, (int Stars, int Level) need) => IsPayable(hero, need) && BestForTeam([.. Sent.Select(Hero.Own), hero]) == hero;

    static bool IsPayable(Hero hero, (int Stars, int Level) need) => need.Stars == 0 && hero.CountLevelsWithinReach() + hero.HeroSave!.Level + 1 >= need.Level;

    /// <summary>Somebody at home could join now, or with the elixir that there is: his page says the same.</summary>
    static bool Helps(Hero hero) => OverTeam(hero)?.Goes is not null || NeedOf(hero) is { } need && IsPayable(hero, need);

    /// <summary>He comes to others of his folk, who are all stronger for it.</summary>
    internal static bool JoinsFolk(Hero hero, int goes)
    {
        float Bonus(List<int> team) => Assets.Get<SOBattleBonusStat>().OfLineup(team, true).Damage;
        return Bonus(Sent.ConvertAll(id => id == goes ? hero.HeroEntity!.Id : id)) > Bonus(Sent);
    }

    /// <summary>Whoever makes a full team strongest with all the elixir that there is, one of it or somebody from home.</summary>
    internal static Hero? BestForTeam(IEnumerable<Hero> heroes)
    {
        if (!DataManager.Save.BattleLocation.IsMaxSlot) return null;
        var (team, best, most) = (new Team(Sent), (Hero?)null, 0.0);
        foreach (var hero in heroes)
        {
            var (levels, isSent) = (HeroQuestions.LevelUp(hero) ? hero.CountLevelsWithinReach() : 0, HeroQuestions.Fights(hero));
            var gain = isSent ? Of(hero.HeroSave!, levels) : CanJoin(hero) ? team.With(hero, levels).Lead / (levels > 0 ? Loyal : 1) : 0;
            if (gain > most && (isSent || Helps(hero))) (best, most) = (hero, gain);
        }
        return best;
    }

    static HeroBattleRole RoleOf(int hero) => DataManager.Base.HeroBattle.Dictionary[hero].Role;

    static List<int> Sent => DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId);

    static List<int> Strongest => Assets.Get<SOBattleQuickDeploy>().GetFiveListHeroBattleSortByRole();

    static bool CanJoin(Hero hero) => hero is { Fighter: not null, HeroSave.IsCollected: true } && !HeroQuestions.Fights(hero) && DataManager.Save.BattleLocation.IsMaxSlot;

    static (int? Goes, double Lead) Compare(Team team, Hero hero, int levels = 0, int stars = 0)
    {
        var (goes, lead, gain) = team.With(hero, levels, stars);
        return (gain > (Power(DataManager.Save.HeroNormal.Dictionary[goes]) > Power(hero.HeroSave!, levels, stars) ? Much : Worth) ? goes : null, lead);
    }

    /// <summary>A team, and what it would be with somebody else.</summary>
    sealed class Team
    {
        readonly List<int> _heroes;
        /// <summary>What each of them is worth: many line-ups share a few bonuses.</summary>
        readonly Dictionary<(float, float), float[]> _powers = [];

        readonly int[] _spare;
        readonly double _weight;

        public Team(List<int> heroes)
        {
            _heroes = heroes;
            _spare = FindSpare();
            (Power, _weight) = Sum(Folks);
        }

        public double Power { get; }

        (float Damage, float Health) Folks => Assets.Get<SOBattleBonusStat>().OfLineup(_heroes, true);

        /// <summary>With him, so much higher, in the place of whoever can best be spared: how much more power the team shows, and by which share it gains in a fight.</summary>
        public (int Goes, double Lead, double Gain) With(Hero hero, int levels = 0, int stars = 0)
        {
            var (goes, best) = (-1, (Power: 0.0, Weight: double.NegativeInfinity));
            foreach (var place in _spare)
            {
                var stays = _heroes[place];
                _heroes[place] = hero.HeroEntity!.Id;
                var folks = Folks;
                _heroes[place] = stays;
                if (Sum(folks, hero, levels, stars, place) is var sum && sum.Weight > best.Weight) (goes, best) = (stays, sum);
            }
            return (goes, Math.Floor(best.Power) - Math.Floor(Power), best.Weight / _weight - 1);
        }

        /// <summary>Places can be changed, so all count as if they stood where they are best.</summary>
        (double Power, double Weight) Sum((float, float) folks, Hero? comes = null, int levels = 0, int stars = 0, int at = -1)
        {
            var (each, power, weight) = (Each(folks), 0.0, 0.0);
            for (var i = 0; i < each.Length; i++)
            {
                var (hero, one) = i == at ? (comes!.HeroEntity!.Id, HeroRise.Power(comes.HeroSave!, levels, stars, folks)) : (_heroes[i], each[i]);
                (power, weight) = (power + one, weight + one * FightOdds.Worth(hero));
            }
            return (power, weight);
        }

        /// <summary>What a single helper does for the others, or a single guard before them, is in no number.</summary>
        int[] FindSpare()
        {
            bool IsOnly(int hero) => RoleOf(hero) is HeroBattleRole.Support or HeroBattleRole.Tank && _heroes.Count(other => RoleOf(other) == RoleOf(hero)) == 1;
            int[] places = [.. Enumerable.Range(0, _heroes.Count)], spare = Array.FindAll(places, place => !IsOnly(_heroes[place]));
            return spare.Length > 0 ? spare : places;
        }

        float[] Each((float Damage, float Health) folks)
        {
            if (!_powers.TryGetValue(folks, out var each))
                _powers[folks] = each = [.. _heroes.Select(id => HeroRise.Power(DataManager.Save.HeroNormal.Dictionary[id], folks: folks))];
            return each;
        }
    }
}
