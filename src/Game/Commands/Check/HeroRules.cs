/*
 * Holds the tables of heroes, outfits, gear, fighters, raids, adventure and arena against one
 * another. Check runs seven groups in turn, and they share no state. A group hands its rules to
 * Rows: a rule for single rows answers null when the row is right and otherwise the text of the
 * fault, while a rule for a whole table passes a condition and a text. Many rules set a raw row
 * beside the objects built in DataManager.Base, so those must be loaded before Check is called.
 * The small helpers at the end turn ids, events and stats into what the rules compare.
 */
namespace Brindlemoor.Game;

/// <summary>What heroes, their outfits, their gear and their fights rely on.</summary>
static class HeroRules
{
    /// <summary>
    /// Hero ids from 100 up are garden heroes and troop ids begin at 1000. Places and MostWaves are
    /// counts of things numbered from 0, so 5 allows the numbers 0 to 4.
    /// </summary>
    const int FirstGarden = 100, FirstTroop = 1000, Places = 5, MostWaves = 5, AdventureStages = 15, FightsBeforeAuto = 6;

    /// <summary>
    /// Read anew at each use, so the rules see whatever DataManager holds at that moment.
    /// </summary>
    static DatabaseManager Base => DataManager.Base;

    public static void Check()
    {
        CheckHeroes();
        CheckOutfits();
        CheckGear();
        CheckFighters();
        CheckBattles();
        CheckAdventure();
        CheckArena();
    }

    /// <summary>
    /// Many rules here begin with "Event is not None or ...": that lets heroes of side villages
    /// pass and asks the rest of the village heroes alone.
    /// </summary>
    static void CheckHeroes()
    {
        Rows.Counted((DB_HeroStarUpConsumption row) => (row.Event, row.Rarity), row => row.Star);
        Rows.Counted((DB_HeroLevelUpConsumption row) => (row.Event, row.Rarity), row => row.Level);
        Rows.Each((DB_Hero row) => Base.Map.Dictionary.ContainsKey(row.MapUnlock) ? null : $"there is no map {row.MapUnlock}");
        Rows.Each((DB_Hero row) => row.Event != nameof(RemoteEventType.None) || row.Rarity != nameof(Rarity.Rare) ? null : "no frame has a colour for rare heroes");
        // The kind is parsed from the text of each skill, so two skills with different values but
        // the same kind are still a fault.
        Rows.Each((DB_Hero row) => new StatData(row.Skill).Type != new StatData(row.PassiveSkill).Type ? null : "both skills are of the same kind");
        // The comparison with 0 binds first, so the rule works both ways: hero 100 with Craft 0
        // fails, and so does hero 99 with Craft 5.
        Rows.Each((DB_Hero row) => row.Event != nameof(RemoteEventType.None) || IsGarden(row.HeroId) == row.Craft > 0 ? null : "only garden heroes are made of fragments");
        // "is var" matches whatever it gets and merely names the two values. With MaxLevel 49 and
        // MaxStar 4 there are 50 levels for 5 stars, 10 each; MaxLevel 50 leaves a remainder of 1
        // and fails.
        Rows.Each((DB_Hero row) => Levels(row) is var levels && Stars(row) is var stars && levels % stars == 0 ? null : $"{levels} levels can't be shared among {stars} stars");
        Rows.Each((DB_Hero row) => row.Event == nameof(RemoteEventType.None) || Stars(row) == 1 ? null : "no screen raises stars in a side village");
        Rows.Each((DB_Hero row) => !IsGarden(row.HeroId) || row.Rarity == nameof(Rarity.Legend) && row.Job == nameof(Job.Garden) ? null : "garden heroes are legends");
        Rows.Each((DB_Hero row) => row.Event != nameof(RemoteEventType.None) || HasArrival(row) ? null : "nothing is drawn for the day the hero joins");
        Rows.Each((DB_Hero row) => row.Event != nameof(RemoteEventType.None) || Sprites.Has(PosterGrade.PlaceOf(row.HeroId)) ? null : "the hero's poster shows no place");
        // Gathered once before the rule runs, since the rule asks it again for each hero.
        var met = Met();
        Rows.Each((DB_Hero row) => row.Event != nameof(RemoteEventType.None) || met.Contains(row.HeroId) ? null : "nothing leads to the hero: neither a building nor fragments in his name");
        // A hero can be named in many fights, so the lookup keeps each amount and the rule adds
        // them up: 30 and 20 make 50, too few for a Craft of 60. A hero without any gets an empty
        // group and the sum 0.
        var won = NamedInFights().ToLookup(part => part.Hero, part => part.Value);
        Rows.Each((DB_Hero row) => !IsGarden(row.HeroId) || won[row.HeroId].Sum() >= row.Craft ? null : "the fights of the campaign have too few of the friend's fragments to call him");
        // The pattern allows no material or exactly one. Two materials fail even if both are of
        // the allowed kinds.
        Rows.Each((DB_HeroLevelUpConsumption row) => row.MaterialRequirement.Materials() is [] or [{ Type: MaterialType.YellowStar or MaterialType.OrangeElixir }]
            ? null : "levels cost yellow stars or orange elixir alone");
        Rows.Each((DB_HeroStarUpConsumption row) => row.MaterialRequirement.Materials() is [] or [{ Type: MaterialType.RedStar }] ? null : "stars cost red stars alone");
        // The hundreds of the map id are the number of the event: 203 / 100 gives 2. If the event
        // has no heroes, the lookup gives null, which is not true, and the row is reported.
        Rows.Each((DB_HeroGachaAutomate row) => Base.Hero.Data.GetValueOrDefault((RemoteEventType)(row.MapId / 100))?.ContainsKey(row.IdHero) == true
            ? null : $"the side village has no hero {row.IdHero}");
        // Asked for each map by itself: one row without a condition on one map does not help
        // another map.
        Rows.Whole<DB_HeroGachaAutomate>(DB_HeroGachaAutomate.FindEntities().GroupBy(row => row.MapId).All(map => map.Any(row => row.GachaCondition == "")),
            "someone can be drawn from the start, or fragments come to nothing");
        // The same demand as for heroes, made of the buildings on each map.
        Rows.Whole<DB_ConstructionAutomate>(DB_ConstructionAutomate.FindEntities().GroupBy(row => row.MapId).All(map => map.Any(row => row.GachaCondition == "")),
            "a building can be drawn from the start, or fragments come to nothing");
        Rows.Each((DB_ChestConfigSuperManager row) => Base.Hero.Data[RemoteEventType.None].ContainsKey(row.HeroId) ? null : $"there is no hero {row.HeroId}");
    }

    /// <summary>The load or the rival with which somebody is met, and what is said about it.</summary>
    static bool HasArrival(DB_Hero row) => RevealPlay.Of(Enum.Parse<Rarity>(row.Rarity), row.HeroId) switch
    {
        BehindTheLoad => Sprites.Has($"Load/{row.HeroId}") && BehindTheLoad.Knows(row.HeroId) && Localisation.Has($"Arrival_First/{row.HeroId}") && Localisation.Has($"Arrival_Hero/{row.HeroId}"),
        BeforeTheMoon => row.HeroId == BeforeTheMoon.Friend || Rigs.Has($"Rival/{row.HeroId}"),
        _ => true,
    };

    /// <summary>Heroes who lead a building, or whose own fragments are in a chest or won in a fight. Any others never come: random fragments are of known faces.</summary>
    static HashSet<int> Met() =>
    [
        .. Base.Map.NormalMaps.Values.SelectMany(map => map.Construction.Values).Select(building => building.Hero),
        .. DB_ChestConfigSuperManager.FindEntities().Select(row => row.HeroId),
        .. NamedInFights().Select(part => part.Hero),
    ];

    /// <summary>
    /// Gives one entry for each reward, so a hero can come up repeatedly. The sum of fragments in
    /// CheckHeroes needs these repeats; the set in Met drops them.
    /// </summary>
    static IEnumerable<HeroFragmentData> NamedInFights() =>
        Base.BattleMap.Dictionary.Values.SelectMany(land => land.List).SelectMany(fight => fight.Rewards).Select(reward => reward.Data).OfType<HeroFragmentData>().Where(hero => !hero.IsRandom);

    /// <summary>
    /// Outfit 0 is the plain one of a hero, while villagers have two plain ones, 0 and 1, whose ids
    /// are also the values of Gender.
    /// </summary>
    static void CheckOutfits()
    {
        Rows.Counted<DB_SkinVillager>(Rows.All, row => row.SkinId);
        // "And" binds before "or": ids above 1 pass at once, while 0 and 1 must be owned and carry
        // the gender whose number equals the id.
        Rows.Each((DB_SkinVillager row) => row.SkinId > 1 || row.Owned && row.Gender == ((Gender)row.SkinId).ToString()
            ? null : "outfits 0 and 1 are the plain ones of men and women, and everybody has them");
        Rows.Each((DB_Hero row) => Base.SkinHero.GetSkinHero(row.HeroId, 0, out var plain) && plain!.Owned ? null : "the hero needs an outfit 0 from the start");
        Rows.Unique((DB_SkinHero row) => (row.HeroId, row.SkinId));
        Rows.Each((DB_AchievementsSkin row) => row.Collect.Length > 0 ? null : "an empty collection could be claimed for ever");
        // The hero may belong to any event, so outfits for heroes of side villages pass too.
        Rows.Each((DB_SkinHero row) => Base.Hero.Data.Values.Any(heroes => heroes.ContainsKey(row.HeroId)) ? null : $"there is no hero {row.HeroId}");
        // Several maps may share an event and then share its row: 200 and 201 both lead to event
        // 2.
        Rows.Whole<DB_SkinEvent>(
            Base.Map.UniverseMaps.Keys.All(map => DB_SkinEvent.FindEntity(row => row.EventType == ((RemoteEventType)(map / 100)).ToString()) is not null),
            "each side village dresses its people");
        Rows.Each((DB_SkinEvent row) => row.SkinsVillage.All(Base.SkinVillager.HaveSkin) ? null : "there is no such outfit");
        Rows.Unique((DB_FrameAvatar row) => row.FrameId);
    }

    /// <summary>
    /// Rows of several gear tables are matched by GearId, and lists within one row by their length.
    /// </summary>
    static void CheckGear()
    {
        // Counts all values of the enum, so a new rarity makes each gear row need one more chance.
        var rarities = Enum.GetValues<GearRarity>().Length;
        Rows.Each((DB_Gear row) => row.Chance.Length == rarities ? null : $"there is a chance for each of the {rarities} rarities");
        var improved = DB_GearBonus.FindEntities().Select(row => row.GearId).ToHashSet();
        Rows.Each((DB_Gear row) => improved.Contains(row.GearId) ? null : "it has no row in GearBonus");
        Rows.Each((DB_GearBonus row) => row.BuffId.All(Base.Gear.BuffData.ContainsKey) ? null : "there is no such buff");
        // The two lists belong together by position, so a longer or shorter one would leave a buff
        // or a rarity without its partner.
        Rows.Each((DB_GearBonus row) => row.BuffId.Length == row.RarityUnlock.Length ? null : "each buff needs a rarity");
        // Goes by the order of MaterialType: Gem and whatever has a higher number passes. Moving
        // members of that enum changes what this rule allows.
        Rows.Each((DB_GearUpgradeTier row) => new LootData(row.Cost).Data is MaterialData { Type: >= MaterialType.Gem } ? null : "tiers cost a currency of the player");
        // For each rarity that can be upgraded, the gear needs at least as many stats as there are
        // tiers: 4 stats for 5 tiers fail. A missing rarity gives null, and a comparison with null
        // is false, so it is reported as well.
        Rows.Each((DB_Gear row) => Base.Gear.GearUpgradeTier.All(rarity => Base.Gear.GearTierStat[row.GearId].GetValueOrDefault(rarity.Key)?.Count >= rarity.Value.Count)
            ? null
            : "GearTierStat has no row for each rarity and tier");
        Rows.Each((DB_RewardGarden row) => row.Stat is nameof(StatType.OfflinePuzzleBox) or nameof(StatType.OfflineSkinBox) ? null : "every player would get it all the time");
    }

    /// <summary>
    /// Fighters are tied to three other tables: troops, skills and, for heroes, the hero of the
    /// same id.
    /// </summary>
    static void CheckFighters()
    {
        Rows.Unique((DB_HeroBattle row) => row.HeroId);
        Rows.Unique((DB_EnemyBattle row) => row.EnemyId);
        Rows.Each((DB_HeroBattle row) => row.Rarity != nameof(Rarity.Rare) ? null : "no frame has a colour for rare fighters");
        Rows.Each((DB_HeroBattle row) => Base.TroopBattle.Troop.ContainsKey(row.TroopId) ? null : $"there is no troop {row.TroopId}");
        Rows.Each((DB_EnemyBattle row) => Base.TroopBattle.TroopEnemy.ContainsKey(row.TroopId) ? null : $"there is no troop {row.TroopId}");
        Rows.Each((DB_TroopBattle row) => row.TroopId >= FirstTroop ? null : $"troops are numbered from {FirstTroop}, apart from heroes");
        // More levels than the hero's upgrades use are fine; fewer are not.
        Rows.Each((DB_HeroBattle row) => Base.Skill.GetSkillById(row.SkillId) is { } skill && skill.Upgrades.Count >= row.SkillUpgrade.Length
            ? null : $"skill {row.SkillId} is missing or has too few levels");
        Rows.Each((DB_EnemyBattle row) => Base.Skill.GetSkillById(row.SkillId) is not null ? null : $"there is no skill {row.SkillId}");
        // With a cooldown of 10 a delay of 9 just passes, since 10 - 1 >= 9, and 9.5 fails. A
        // skill without the stat gives null, which fails the comparison.
        Rows.Each((DB_HeroBattle row) => Base.Skill.GetSkillById(row.SkillId)!.GetStatData("CoolDownSkill")?.Value - 1 >= row.SkillCooldownDelay
            ? null : "the skill must take at least a second longer to cool down");
        Rows.Each((DB_HeroBattle row) => Range(row.BaseStat) >= 1 ? null : "who reaches less than 1 far never hits: AttackRange");
        Rows.Each((DB_EnemyBattle row) => Range(row.BaseStat) >= 1 ? null : "who reaches less than 1 far never hits: AttackRange");
        // The counts must be equal, not merely enough. Steps equal MaxLevel and MaxStar, one fewer
        // than Levels and Stars count, because those include 0.
        Rows.Each((DB_HeroBattle row) => Base.Hero.Data[RemoteEventType.None].GetValueOrDefault(row.HeroId) is { } hero
            && Base.HeroBattle.Dictionary[row.HeroId] is var fighter && fighter.Upgrade.Count == hero.MaxLevel && fighter.StarUp.Count == hero.MaxStar
            ? null : "there must be as many steps as the hero has levels and stars");
        // Unlike the rule for the hero, this one lets the troop have more steps than the fighter.
        Rows.Each((DB_HeroBattle row) => Base.TroopBattle.Troop[row.TroopId] is var troop && Base.HeroBattle.Dictionary[row.HeroId] is var fighter
            && troop.Upgrade.Count >= fighter.Upgrade.Count && troop.StarUp.Count >= fighter.StarUp.Count ? null : $"troop {row.TroopId} can't keep up with the hero");
        Rows.Each((DB_FactionBuff row) => row.BonusStatsHero.BattleStats() is var bonus && bonus.ContainsKey("Damage") && bonus.ContainsKey("MaxHp") ? null : "the screen shows Damage and MaxHp");
        // Sorts a copy from large to small and compares it with the row: 5, 4, 3 passes and 3, 5
        // fails. Equal neighbours are allowed.
        Rows.Each((DB_FactionBuff row) => row.Condition.OrderDescending().SequenceEqual(row.Condition) ? null : "the largest group stands first");
    }

    /// <summary>
    /// Covers the campaign and the raids. Both share the rules on places and on the strength of
    /// enemies.
    /// </summary>
    static void CheckBattles()
    {
        Rows.Counted<DB_MapReward>(Rows.All, row => row.MapId);
        Rows.Counted((DB_BattleMap row) => row.MapId, row => row.Level);
        Rows.Each((DB_BattleMap row) => row.Idle > 0 ? null : "no elixir would gather");
        // Counts the competitors in the built fight, since the row itself doesn't hold them: they
        // are found by land and then by level.
        Rows.Each((DB_BattleMap row) => Base.BattleMap.Dictionary[row.MapId].List[row.Level].ListCompetitor.Count is >= 1 and <= 5 ? null : "one to five enemies fight");
        Rows.Whole<DB_BattleMap>(Base.BattleMap.Dictionary[0].List.Count >= FightsBeforeAuto, $"fights run by themselves after {FightsBeforeAuto} of the first land");
        Rows.Unique((DB_BattleMapSetup row) => (row.MapId, row.Level, row.SlotId));
        Rows.Each((DB_BattleMapSetup row) => IsPlace(row.SlotId) ? null : NoPlace);
        Rows.Each((DB_BattleMapSetup row) => CanFight(row.EnemyId, row.EnemyLevel, row.EnemyStar, row.EnemySkillLevel));
        Rows.Gapless<DB_BossRaidEnemyWave>(Rows.All, row => row.MapId);
        Rows.Gapless((DB_BossRaidEnemyWave row) => row.MapId, row => row.Level);
        // A place may be taken once in a wave; the same place in another wave of the raid is free.
        Rows.Unique((DB_BossRaidEnemyWave row) => (row.MapId, row.Level, row.SlotId));
        Rows.Each((DB_BossRaidEnemyWave row) => IsPlace(row.SlotId) ? null : NoPlace);
        // Waves are numbered from 0, so level 4 is the fifth and last one allowed, and 5 fails.
        Rows.Each((DB_BossRaidEnemyWave row) => row.Level < MostWaves ? null : $"a raid has {MostWaves} waves at most");
        Rows.Each((DB_BossRaidEnemyWave row) => CanFight(row.EnemyId, row.EnemyLevel, row.EnemyStar, row.EnemySkillLevel));
        // Asks the built raid and not the row at hand, so a raid with too few conditions is at
        // fault for each of its rows.
        Rows.Each((DB_BossRaidEnemyWave row) => Base.BossRaid.Dictionary[row.MapId].BuffIndexList.Length >= 2 ? null : "the first row of a raid names at least two conditions");
        Rows.Each((DB_BossRaidBuff row) => row.BuffPurpose is nameof(BuffPurpose.BuffStat) or nameof(BuffPurpose.RegenHealthPerSecond) or nameof(BuffPurpose.SubtractHealth) ? null : "no raid can do that");
        // A buff is a position in BuffEntities: with 8 entries 0 to 7 are allowed. Removing or
        // reordering entries shifts what the raids refer to.
        Rows.Each((DB_BossRaidEnemyWave row) => row.Buff.All(buff => buff >= 0 && buff < Base.BossRaid.BuffEntities.Count) ? null : "there is no such buff");
        Rows.Each((DB_BossRaidEnemyWave row) => Base.BossRaid.Dictionary[row.MapId].Rewards.Count > 0 ? null : "the raid pays nothing");
    }

    /// <summary>
    /// A stage is checked for each difficulty there is, so a new DifficultyType needs enemies,
    /// rewards and cards for all stages.
    /// </summary>
    static void CheckAdventure()
    {
        Rows.Counted<DB_AdventureMap>(Rows.All, row => row.MapId);
        Rows.Whole<DB_AdventureMap>(DB_AdventureMap.CountEntities == AdventureStages, $"the bar of the way has {AdventureStages} places");
        Rows.Each((DB_AdventureMap row) => row.Type == "Battle" ? null : "every stage is a battle");
        Rows.Each((DB_AdventureSpawnEnemy row) => CanFight(row.EnemyId, row.Level, row.Star, row.LevelSkill));
        Rows.Unique((DB_AdventureSpawnEnemy row) => (row.MapId, row.Difficulty, row.SlotId));
        Rows.Each((DB_AdventureSpawnEnemy row) => IsPlace(row.SlotId) ? null : NoPlace);
        Rows.Each((DB_AdventureMap row) => Enum.GetValues<DifficultyType>().All(difficulty => IsWhole(row.MapId, difficulty)) ? null : "it needs enemies, rewards and cards for each difficulty");
        // Choices with a chance of 0 can't come up and are not counted: four epic cards of which
        // two have no chance make 2, and the stage fails. Rarity is compared by the order of its
        // enum.
        Rows.Each((DB_AdventureMap row) => Enum.GetValues<DifficultyType>().All(difficulty =>
            Base.Adventure.BuffChoice[difficulty][row.MapId].Count(choice => choice.Chance > 0 && Base.Adventure.Buff[choice.BuffId].Rarity >= Rarity.Epic) >= 3)
            ? null : "three good cards must be possible");
        Rows.Each((DB_AdventureBuffChoice row) => row.BuffId >= 0 && row.BuffId < Base.Adventure.Buff.Count ? null : $"there is no card {row.BuffId}");
    }

    /// <summary>
    /// The three tables of medals must name the same medals in the same order as RankArena, without
    /// None.
    /// </summary>
    static void CheckArena()
    {
        // GetValues sorts by number, so the lowest medal comes first if the enum numbers them
        // upwards.
        var medals = Enum.GetValues<RankArena>().Where(medal => medal != RankArena.None).Select(medal => medal.ToString()).ToArray();
        Rows.Whole<DB_ArenaRank>(Names((DB_ArenaRank row) => row.RankType).SequenceEqual(medals), "each medal has its rows, the lowest first");
        Rows.Whole<DB_ArenaRankDaily>(Names((DB_ArenaRankDaily row) => row.RankType).SequenceEqual(medals), "each medal has its rows, the lowest first");
        Rows.Whole<DB_ArenaRewardWinLose>(Names((DB_ArenaRewardWinLose row) => row.RankType).SequenceEqual(medals), "each medal has its row, the lowest first");
        Rows.Each((DB_ArenaRank row) => row.RewardSeason.Length > 0 ? null : "its letter would be empty");
        Rows.Each((DB_ArenaRankDaily row) => row.RewardSeason.Length > 0 ? null : "its letter would be empty");
        // The answer is turned round here: a text that matches is the fault, and no match gives
        // null.
        Rows.Each((DB_ArenaRewardWinLose row) => row.RewardWin.Concat(row.RewardLose).Any(text => text.StartsWith("Chest", StringComparison.Ordinal))
            ? "nobody opens chests after a battle of the arena" : null);
        Rows.Each((DB_ShopArenaDaily row) => row.Cost >= 1 ? null : "it costs at least 1");
    }

    /// <summary>
    /// Repeats are dropped and the first appearance gives the order: rows A, A, B become A, B. A
    /// medal may therefore have several rows.
    /// </summary>
    static IEnumerable<string> Names<T>(Func<T, string> name) where T : TableRow<T>, ITableRow => TableRow<T>.FindEntities().Select(name).Distinct();
    static string NoPlace => $"fighters stand on places 0 to {Places - 1}";
    static bool IsPlace(int slot) => slot is >= 0 and < Places;
    static bool IsGarden(int hero) => hero >= FirstGarden;
    /// <summary>
    /// Levels count from 0, hence one more than the highest: MaxLevel 49 means 50 levels.
    /// </summary>
    static int Levels(DB_Hero row) => Entity(row).MaxLevel + 1;
    static int Stars(DB_Hero row) => Entity(row).MaxStar + 1;
    /// <summary>
    /// Hero ids are looked up within their event, so the event's name is turned into its enum value
    /// first.
    /// </summary>
    static HeroEntity Entity(DB_Hero row) => Base.Hero.Data[Read.Member<RemoteEventType>(row.Event)][row.HeroId];
    /// <summary>
    /// A fighter without AttackRange gets 0 and so fails the rule that asks for at least 1.
    /// </summary>
    static float Range(string[] stats) => stats.BattleStats().GetValueOrDefault("AttackRange")?.Value ?? 0;

    /// <summary>
    /// Enemies, rewards and cards are kept apart, and all three must know the stage. A stage
    /// without a reward entry gives null, and null &gt; 0 is false.
    /// </summary>
    static bool IsWhole(int stage, DifficultyType difficulty) => Base.Adventure.Map[stage].SpawnEnemies.ContainsKey(difficulty)
        && Base.Adventure.Reward[difficulty].GetValueOrDefault(stage)?.Rewards.Count > 0 && Base.Adventure.BuffChoice[difficulty].ContainsKey(stage);

    /// <summary>
    /// Gives null if the enemy can be set up like that, otherwise the first fault found. The enemy
    /// must be found first, since the limits are its own. Limits are included: with 10 upgrades
    /// level 10 passes and 11 fails.
    /// </summary>
    static string? CanFight(int id, int level, int star, int skillLevel)
    {
        if (Base.EnemyBattle.GetEnemyById(id) is not { } enemy) return $"there is no enemy {id}";
        if (level > enemy.Upgrade.Count) return $"enemy {id} has only {enemy.Upgrade.Count} levels";
        if (star > enemy.StarUpgrade.Count) return $"enemy {id} has only {enemy.StarUpgrade.Count} stars";
        // The skill is taken to exist; CheckFighters asks for that in its rule on enemies.
        return skillLevel > Base.Skill.GetSkillById(enemy.SkillId)!.Upgrades.Count ? $"the skill of enemy {id} has no level {skillLevel}" : null;
    }
}
