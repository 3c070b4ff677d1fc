/*
 * Keeps the list of heroes who stand at a building, and reckons the skill value shown for a hero.
 * Joining and leaving raise the same event with the hero's id, so a listener has to ask IsWorking
 * which of the two happened. GetStat doesn't consult that list.
 */
namespace Brindlemoor.Game;

/// <summary>Heroes who stand at a building.</summary>
public sealed class SOHeroWorking : SOEntity
{
    readonly List<int> _workingHeroes = [];
    Event<int> _evtHeroJoinConstruction = null!;

    public bool IsWorking(Hero? hero) => hero is not null && IsWorking(hero.HeroData.HeroId);
    public bool IsWorking(int heroId) => _workingHeroes.Contains(heroId);

    public void Add(int heroId)
    {
        // A second entry would survive one Remove, and the hero would still count as working.
        if (IsWorking(heroId)) return;
        _workingHeroes.Add(heroId);
        _evtHeroJoinConstruction.Raise(heroId);
    }

    public void Remove(int heroId)
    {
        if (_workingHeroes.Remove(heroId)) _evtHeroJoinConstruction.Raise(heroId);
    }

    public override void Exit()
    {
        // Empties the list without raising the event, so listeners don't hear of these departures.
        _workingHeroes.Clear();
        base.Exit();
    }
}

/// <summary>What a hero's skill is worth, as screens of buildings show it.</summary>
public sealed class SOHeroStatData : SOEntity
{
    SOGardenStat _soGardenStat = null!;

    /// <param name="stars">So many more than he has.</param>
    /// <param name="levels">The same.</param>
    public double GetStat(Hero hero, int stars = 0, int levels = 0)
    {
        var skill = stars + levels == 0 ? hero.HeroData.GetSkill(false) : hero.HeroData.CalculateStat(hero.HeroEntity!.Skill.Type, hero.HeroSave!.Level + levels, hero.HeroSave.Star + stars);
        var value = skill.Value + hero.GetStatMulValue(skill.Type);
        // The garden's factor applies only outside side villages, and to the sum: 10 + 2 with a
        // factor of 1.5 gives 18.
        if (DataManager.Live.Local.Mode == GameMode.Universe) return value;
        return value * hero.HeroEntity!.Job switch
        {
            Job.Miner => _soGardenStat.GetStatValue(StatType.IncreaseProfitMiner),
            Job.Hunter => _soGardenStat.GetStatValue(StatType.IncreaseProfitHunter),
            Job.Farmer => _soGardenStat.GetStatValue(StatType.IncreaseProfitFarmer),
            _ => 1,
        };
    }
}

/// <summary>Groups what tells about heroes' skills.</summary>
public sealed class SOHeroStatManager : SOManager;
