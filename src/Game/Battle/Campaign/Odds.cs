namespace Brindlemoor.Game.Battle;

/// <summary>
/// How the campaign's next fight will go. Followers decide it as much as heroes do, and so do the folk that has the better of the other
/// and skills that fit.
/// </summary>
static class Odds
{
    /// <summary>Each guard after the first makes a team so much weaker than it looks, and each helper after the second: nobody strikes for them.</summary>
    const float Guarding = 0.935f, Helping = 0.95f;
    /// <summary>From here on they win nineteen fights of twenty and mostly lose one hero at most, and below this they hardly ever win. Between them it is a toss of a coin.</summary>
    public const float Good = 1.08f, Hard = 0.95f;
    /// <summary>From here on hardly anybody falls. Between them all is won, and one victory of seven costs two heroes.</summary>
    public const float Easy = 1.35f, Clear = 1.25f;
    /// <summary>Whoever has gained less isn't told that he is stronger now: the number would hardly show it.</summary>
    public const float Felt = 1.02f;
    const int MostLevels = 99;
    /// <summary>Per cent.</summary>
    const float Telling = 5;

    static List<int> Sent => DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId);

    /// <summary>Of those who are sent: with 1 they win every second fight, with less they lose more.</summary>
    public static float Now => Of(Sent, 0);

    /// <summary>How many levels each of them lacks for good odds; 0 if none, or if there are not so many.</summary>
    public static int LevelsMissing
    {
        get
        {
            var (heroes, levels) = (Sent, 0);
            while (levels < MostLevels && Of(heroes, levels) < Good) levels++;
            return levels < MostLevels ? levels : 0;
        }
    }

    /// <summary>Of those who are sent, followers and all. It is the same in every fight, and wherever it is shown.</summary>
    public static float Ours => StrengthOf(Sent);

    /// <summary>By how many per cent that is worth more or less in the next fight, where skills that suit a boss count for more. Nothing where it would hardly be felt.</summary>
    /// <param name="odds">Of the same team.</param>
    public static float Edge(float odds, float ours) => ours > 0 && MathF.Round(100 * (odds * Theirs / ours - 1)) is var more && Math.Abs(more) >= Telling ? more : 0;

    /// <summary>Who of those who are sent makes most of that difference, why, and what it makes of the team. Nothing where it would hardly be felt.</summary>
    public static string TellEdge(float odds, float ours)
    {
        const int most = 2;
        var edge = Edge(odds, ours);
        if (edge == 0) return "";
        var touched = Sent.ConvertAll(static hero => DataManager.Base.HeroBattle.Dictionary[hero]).Where(hero => edge > 0 ? EdgeOf(hero) > 1 : EdgeOf(hero) < 1).OrderByDescending(static hero => Math.Abs(EdgeOf(hero) - 1)).ToList();
        return touched.Count == 0 ? "" : Localisation.Get($"Battle/{(edge > 0 ? "Stronger" : "Weaker")}Here_Boss", string.Join(", ", touched.Take(most).Select(static hero => Localisation.Get($"Hero_Name/{hero.HeroId}"))), Math.Abs(edge));
    }

    /// <summary>What it takes to win every second fight against those who wait in the next one. It is the same whoever comes: who has the better of them finds it in the forecast.</summary>
    public static float Theirs => TheirParts.Sum();

    /// <summary>The same of each one with his followers.</summary>
    public static List<float> TheirParts => PartsOf(Next.ListCompetitor).ConvertAll(static one => one * Next.Needs);

    /// <summary>
    /// How strong a hero is, as every page tells it: what he adds to the team if he is in it, and else what he and his followers are by themselves.
    /// </summary>
    /// <param name="levels">So many more than he has, and so many stars.</param>
    public static float StrengthOf(HeroSave hero, int levels = 0, int stars = 0)
    {
        var raised = new PlayerStatData(hero) { Level = hero.Level + levels, Star = hero.Star + stars };
        return DataManager.Save.BattleLocation.IsSelectHero(hero.Id) ? InTeam(raised) : StrengthOf(raised);
    }

    static float InTeam(PlayerStatData raised)
    {
        var sent = Sent;
        return PartsOf(sent.ConvertAll(one => one == raised.HeroID ? raised : new PlayerStatData(DataManager.Save.HeroNormal.Dictionary[one])), isHere: false)[sent.IndexOf(raised.HeroID)];
    }

    /// <summary>Without a team: no folk helps him. It is asked with each level, so it makes no lists.</summary>
    static float StrengthOf(PlayerStatData one) => WorthOf(DataManager.Base.HeroBattle.Dictionary[one.HeroID], isHere: false)
        * (Assets.Get<SOBattlePlayerStat>().GetPower(one, 0, 0) + FollowersOf(BattleStatUtils.GetHumanTroopNumber(one.HeroID, one.Level)) * WorthOfFollower(one.HeroID, one.Level, one.Star));

    static BattleLevelEntity Next => DataManager.Base.BattleMap.Level;

    public static bool AreBad(float odds) => odds < Hard;
    public static bool CostNobody(float odds) => odds >= Clear;
    public static bool AreEasy(float odds) => odds >= Easy;

    /// <summary>In two words, and in their colour on a dark ground.</summary>
    public static (string Text, Color Color) Tell(float odds)
    {
        var (key, color) = odds switch
        {
            >= Easy => ("Battle/Odds_Easy", "#A6DE62"),
            >= Clear => ("Battle/Odds_Good", "#A6DE62"),
            // Some still lose one, and a victory may cost two heroes: nothing is promised yet.
            >= Good => ("Battle/Odds_Close", "#D3E476"),
            < Hard => ("Battle/Odds_Bad", "#FF8C6B"),
            _ => ("Battle/Odds_Even", "#FFE98A"),
        };
        return (Localisation.Get(key), Color.Hex(color));
    }

    /// <param name="levels">So many more than they have.</param>
    public static float Of(List<int> heroes, int levels) => heroes.Count == 0 || Next.ListCompetitor.Count == 0 ? 0 : StrengthOf(heroes, levels, isHere: true) / Theirs;

    public static float Of(TeamPlan plan) => plan.Chances / Theirs;

    /// <summary>By how much the number above the field grows with him, as he is: in a free place or in that of whom he replaces best.</summary>
    public static float GainOf(int hero) => GainOf((hero, 0, 0), Sent);

    /// <summary>The team with him, as he is: in a free place or in that of whom he replaces best.</summary>
    public static List<int> TeamWith(int hero)
    {
        var sent = Sent;
        if (sent.Contains(hero)) return sent;
        if (sent.Count < DataManager.Live.Config.Max_Slot_Battle) return [.. sent, hero];
        return sent.ConvertAll(left => sent.ConvertAll(one => one == left ? hero : one)).MaxBy(team => StrengthOf(team))!;
    }

    /// <summary>The first level with which he makes the team stronger, and the stars that it takes count too. None if he never would.</summary>
    public static int? LevelToHelp(HeroSave hero)
    {
        var (sent, low, high) = (Sent, hero.Level, hero.LevelCapacity(hero.MaxStar - hero.Star) - 1);
        bool Helps(int level) => MathF.Round(GainOf((hero.Id, level - hero.Level, hero.StarsFor(level)), sent)) > 0;
        if (!Helps(high)) return null;
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (Helps(middle)) high = middle;
            else low = middle;
        }
        return high;
    }

    /// <summary>The same when all of them put on what nobody needs.</summary>
    public static float GainOfGear(List<int> sent)
    {
        var better = SOWardrobe.FindUnused(sent);
        return StrengthOf(sent.ConvertAll(hero => new PlayerStatData(DataManager.Save.HeroNormal.Dictionary[hero]) { GearEquipped = SOWardrobe.With(hero, better.GetValueOrDefault(hero, [])) }), isHere: false) - StrengthOf(sent);
    }

    /// <summary>By how much such a team gains when he is raised now, as far as it goes. Who is in it keeps his place.</summary>
    public static float GainOf(Hero hero, List<int> sent) =>
        GainOf((hero.HeroEntity!.Id, Assets.Get<SOBattleQuickDeploy>().GetPowerWithinReach(hero).Levels, hero.CountStarsWithinReach()), sent);

    public static float GainOf((int Hero, int Levels, int Stars) riser, List<int> sent)
    {
        float With(List<int> team) => StrengthOf(team, riser: riser);
        return (sent.Contains(riser.Hero) ? With(sent) : sent.Count < DataManager.Live.Config.Max_Slot_Battle ? With([.. sent, riser.Hero]) : sent.Max(other => With([.. sent.Where(one => one != other), riser.Hero]))) - StrengthOf(sent);
    }

    public static bool IsGuard(HeroBattleEntity hero) => hero.Role == HeroBattleRole.Tank;

    /// <summary>What is left of a team's strength with so many who don't strike.</summary>
    public static float ShareOf(int guards, int helpers) => MathF.Pow(Guarding, Math.Max(0, guards - 1)) * MathF.Pow(Helping, Math.Max(0, helpers - 2));

    static float ShareOf(List<int> heroes)
    {
        int CountOf(HeroBattleRole role) => heroes.Count(hero => DataManager.Base.HeroBattle.Dictionary[hero].Role == role);
        return ShareOf(CountOf(HeroBattleRole.Tank), CountOf(HeroBattleRole.Support));
    }

    /// <param name="isHere">With what they have the better of in the next fight.</param>
    /// <param name="riser">One of them who has so many more levels and stars.</param>
    public static float StrengthOf(List<int> heroes, int levels = 0, bool isHere = false, (int Hero, int Levels, int Stars)? riser = null) => StrengthOf(heroes.ConvertAll(hero =>
    {
        var (up, stars) = riser is { } one && one.Hero == hero ? (one.Levels, one.Stars) : (levels, 0);
        var save = DataManager.Save.HeroNormal.Dictionary[hero];
        return new PlayerStatData(save) { Level = save.Level + up, Star = save.Star + stars };
    }), isHere);

    /// <summary>The same of heroes as they could be.</summary>
    public static float StrengthOf(List<PlayerStatData> team, bool isHere) => PartsOf(team, isHere).Sum();

    static List<float> PartsOf(List<PlayerStatData> team, bool isHere)
    {
        var heroes = team.ConvertAll(static one => one.HeroID);
        // Who rises may bring another one.
        var followers = team.ConvertAll(static one => BattleStatUtils.GetHumanTroopNumber(one.HeroID, one.Level));
        var (more, powers) = (BattleStatUtils.Bonus(BattleStatUtils.GetCurrentHeroFactionBuff(heroes), followers.Sum()), Assets.Get<SOBattleQuickDeploy>().GetPowers(team));
        var share = ShareOf(heroes);
        return [.. team.Select((one, place) => share * WorthOf(DataManager.Base.HeroBattle.Dictionary[one.HeroID], isHere)
            * (powers[place] + FollowersOf(followers[place] + more) * WorthOfFollower(one.HeroID, one.Level, one.Star)))];
    }

    /// <summary>There is no room for more.</summary>
    public static int FollowersOf(int called) => Math.Min(called, DataManager.Live.Config.Battle_MaxSlotTroop);

    public static float WorthOfFollower(int hero, int level, int star) =>
        BattleStatUtils.GetHumanTroopStatValue(Stat.Damage, hero, level, star) * BattleStatUtils.DamageWorth + BattleStatUtils.GetHumanTroopStatValue(Stat.MaxHp, hero, level, star);

    static List<float> PartsOf(List<CompetitorEntity> enemies)
    {
        var more = BattleStatUtils.GetBonusTroopEnemyFactionBuff();
        var (damage, health) = BonusOf(enemies);
        return enemies.ConvertAll(enemy => BattleStatUtils.GetPowerEnemy(enemy.EnemyId, enemy.EnemyLevel, enemy.EnemyStar, damage, health)
            + (enemy.EnemyTroopCount + more) * Worth(stat => BattleStatUtils.GetTroopEnemyStatValue(stat, enemy.EnemyId, DataManager.Base.EnemyBattle.Enemy[enemy.EnemyId].TroopId, enemy.EnemyLevel, enemy.TroopStar, 0)));
    }

    static (float Damage, float Health) BonusOf(List<CompetitorEntity> enemies)
    {
        var (bonus, folks) = (Assets.Get<SOBattleBonusStat>(), enemies.ConvertAll(static enemy => enemy.EnemyId));
        return (bonus.GetStatBonusFactionBuff(folks, Stat.Damage, false), bonus.GetStatBonusFactionBuff(folks, Stat.MaxHp, false));
    }

    static float WorthOf(HeroBattleEntity hero, bool isHere) => isHere ? hero.Worth * EdgeOf(hero) : hero.Worth;

    /// <summary>What a boss makes of a hero's skill in the next fight.</summary>
    public static float EdgeOf(HeroBattleEntity hero) => Next.EnemyType == EnemyType.Boss ? hero.WorthAgainstBoss / hero.Worth : 1;

    static float Worth(Func<string, float> stat) => stat(Stat.Damage) * BattleStatUtils.DamageWorth + stat(Stat.MaxHp);
}
