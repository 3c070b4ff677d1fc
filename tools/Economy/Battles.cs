using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>
/// Strength in battle. Heroes and enemies grow by the same share with each level, so a fight between equals takes as long
/// on the last map as on the first.
/// </summary>
static class Battles
{
    const double Growth = 1.035;
    const int FoeLevels = 120;
    const int SkillLevels = 10;
    const int Lands = 8;
    const int Fights = 20;

    public static void Write(Sheets sheets)
    {
        foreach (var hero in Roster.Fighters) AddHero(sheets, hero);
        foreach (var foe in Roster.Foes) AddFoe(sheets, foe);
        foreach (var hero in Roster.Fighters) AddSkill(sheets, hero);
        foreach (var troop in Troops) AddTroop(sheets, troop);
        for (var land = 0; land < Lands; land++) AddLand(sheets, land);
        for (var raid = 0; raid < Raids; raid++) AddRaid(sheets, raid);
        foreach (var (difficulty, from, to) in Runs)
            for (var stage = 0; stage < Stages; stage++) AddStage(sheets, difficulty, stage, from + (to - from) * stage / (Stages - 1));
    }

    /// <summary>Blows, health, walking speed, reach and the pause between two blows.</summary>
    record Build(double Damage, double MaxHp, double MoveSpeed, double Range, double Pause)
    {
        /// <summary>How often everybody has the health written below: the first leader shall fall after 15 s, the last after 40.</summary>
        const double Stamina = 1.2;

        public static Build Of(HeroBattleRole role, bool shoots) => Plain(role, shoots).Lasting;

        static Build Plain(HeroBattleRole role, bool shoots) => (role, shoots) switch
        {
            (HeroBattleRole.Tank, _) => new(14, 620, 2.2, 1.8, 1.4),
            (HeroBattleRole.Support, true) => new(22, 350, 2, 5, 1.5),
            (HeroBattleRole.Support, _) => new(24, 450, 2.2, 1.8, 1.4),
            (_, true) => new(28, 270, 2, 5.5, 1.3),
            _ => new(32, 380, 2.5, 1.8, 1.1),
        };

        Build Lasting => this with { MaxHp = MaxHp * Stamina };

        public Build Times(double factor) => this with { Damage = Damage * factor, MaxHp = MaxHp * factor };

        public IEnumerable<string> Stats => [$"Damage;{Damage:0.##}", $"MaxHp;{MaxHp:0.##}", $"MoveSpeed;{MoveSpeed:0.##}",
            $"AttackRange;{Range:0.##}", $"AttackSpeed;{Pause:0.##}"];

        /// <summary>What the step from this level to the next adds.</summary>
        public string[] Step(int level)
        {
            var rise = Math.Pow(Growth, level) * (Growth - 1);
            return [$"Damage;{Damage * rise:0.##}", $"MaxHp;{MaxHp * rise:0.##}"];
        }

        public string[] Star => [$"Damage;{Damage * 0.25:0.##}", $"MaxHp;{MaxHp * 0.25:0.##}"];
    }

    static double Worth(Rarity rarity) => rarity switch { Rarity.Epic => 1.15, Rarity.Legend => 1.3, _ => 1 };

    /// <summary>
    /// Bodies make up for skills that can't be changed further: heals that keep up with blows end no fight, and a skill that
    /// strikes less than half a blow isn't felt.
    /// </summary>
    static readonly Dictionary<int, double> Bodies = new() { [3] = 1.04, [11] = 1.2, [13] = 0.95, [15] = 1.08, [27] = 0.92, [35] = 1.05, [37] = 0.89, [43] = 0.86, [47] = 1.06, [49] = 0.95 };

    static void AddHero(Sheets sheets, Fighter hero)
    {
        var build = Build.Of(hero.Role, hero.Attack == "Range").Times(Worth(hero.Rarity) * Bodies.GetValueOrDefault(hero.Id, 1));
        sheets.Add("HeroBattle", hero.Id, hero.Rarity, hero.Folk, hero.Role, hero.Attack, build.Stats, hero.Troop,
            hero.Role == HeroBattleRole.Tank ? 3 : 2,
            "9|29|49|69|89", hero.Id, Enumerable.Range(1, SkillLevels - 1).Select(step => step * 10 - 1), 2 + 0.5 * (hero.Id % 5));
        for (var level = 0; level < Heroes.Levels - 1; level++) sheets.Add("HeroBattleUpgrade", hero.Id, build.Step(level));
        for (var star = 0; star < Heroes.Stars - 1; star++) sheets.Add("HeroBattleStarUp", hero.Id, build.Star);
    }

    static bool IsBoss(Foe foe) => Array.IndexOf(Roster.Foes, foe) >= Roster.Foes.Length - Roster.Bosses;

    static void AddFoe(Sheets sheets, Foe foe)
    {
        var shoots = Roster.Fighters.First(hero => hero.Id == foe.Skill).Attack == "Range";
        var build = Build.Of(foe.Role, shoots).Times(IsBoss(foe) ? 2.2 : 0.8);
        sheets.Add("EnemyBattle", foe.Id, build.Stats, foe.Skill, TroopOf(foe), foe.Role, foe.Folk, IsBoss(foe) ? Rarity.Legend : Rarity.Common, FirstCast(foe));
        for (var level = 0; level < FoeLevels; level++) sheets.Add("EnemyBattleUpgrade", foe.Id, build.Step(level));
        for (var star = 0; star < Heroes.Stars; star++) sheets.Add("EnemyBattleStarUp", build.Star, foe.Id);
    }

    /// <summary>Seconds until the first skill. They differ, so that not the whole Court casts at once.</summary>
    static double FirstCast(Foe foe) => IsBoss(foe) ? 6 : 4 + 0.8 * (foe.Id % 5);

    static int TroopOf(Foe foe) => Troops[foe.Id % Troops.Length].Id;

    /// <summary>
    /// The strength of each hero's skill at its first level, in plain blows. Who strikes many strikes each of them less, and
    /// heals stay below the healer's own blows, or two rows of healers would fight for ever. "fights" of the game's program
    /// tells who became too strong.
    /// </summary>
    static readonly double[] Skills =
    [
        6.1, 6.2, 3.5, 4.7, 0.85, 2.4, 0.95, 3.2, 0.95, 1.6, // 0 to 9
        10, 1.7, 4.3, 0.5, 4.6, 6.5, 3.2, 2.5, 3.6, 2.1,
        2.5, 16, 2.1, 4, 2.6, 0.74, 0.6, 3, 0.65, 1.8,
        3.8, 0.73, 3.6, 2.3, 1.2, 4.3, 1.1, 0.6, 0.85, 3.7,
        0.68, 3.4, 1.2, 1, 1.4, 2.5, 2, 5.4, 6.5, 0.45,
    ];

    /// <summary>Every level adds to the blow, every third shortens the wait.</summary>
    static void AddSkill(Sheets sheets, Fighter hero)
    {
        var wait = hero.Role switch { HeroBattleRole.Tank => 14, HeroBattleRole.Support => 12, _ => 10 };
        var factor = Skills[hero.Id];
        sheets.Add("Skill", hero.Id, $"SkillDamage;{factor:0.##}|CoolDownSkill;{wait}");
        for (var level = 1; level <= SkillLevels; level++)
            sheets.Add("SkillUpgrade", hero.Id, level % 3 == 0 ? $"SkillDamage;{factor * 0.07:0.###}|CoolDownSkill;-0.5" : $"SkillDamage;{factor * 0.1:0.###}");
    }

    static readonly (int Id, HeroBattleRole Role, bool Shoots)[] Troops =
    [
        (10001, HeroBattleRole.Damage, true), (10002, HeroBattleRole.Tank, false), (10003, HeroBattleRole.Damage, false),
        (10004, HeroBattleRole.Damage, false),
        (10005, HeroBattleRole.Damage, true), (10006, HeroBattleRole.Tank, false), (10007, HeroBattleRole.Support, true),
        (10008, HeroBattleRole.Damage, true),
        (10009, HeroBattleRole.Tank, false), (10010, HeroBattleRole.Support, true), (10011, HeroBattleRole.Support, false),
        (10012, HeroBattleRole.Damage, true),
    ];

    static void AddTroop(Sheets sheets, (int Id, HeroBattleRole Role, bool Shoots) troop)
    {
        var plain = Build.Of(troop.Role, troop.Shoots).Times(0.2);
        // They are half as wide as leaders, and so is their reach.
        if (!troop.Shoots) plain = plain with { Range = 1.3 };
        var better = plain.Times(1.3);
        sheets.Add("TroopBattle", troop.Id, plain.Stats, better.Stats);
        sheets.Add("TroopEnemyBattle", troop.Id, plain.Times(0.8).Stats, better.Times(0.8).Stats);
        for (var level = 0; level < FoeLevels; level++)
        {
            sheets.Add("TroopBattleUpgrade", troop.Id, plain.Step(level), better.Step(level));
            sheets.Add("TroopEnemyBattleUpgrade", troop.Id, plain.Times(0.8).Step(level), better.Times(0.8).Step(level));
        }
        for (var star = 0; star <= Heroes.Stars; star++) sheets.Add("TroopBattleStarUp", troop.Id, plain.Star);
    }

    /// <summary>Where the campaign stands: from 0 at the first fight to 1 at the last.</summary>
    static double Progress(int land, int fight) => (land * Fights + fight) / (double)(Lands * Fights - 1);

    static void AddLand(Sheets sheets, int land)
    {
        sheets.Add("MapReward", land, "0;0");
        for (var fight = 0; fight < Fights; fight++)
        {
            var boss = fight == Fights - 1;
            var elite = fight % 5 == 4;
            var step = land * Fights + fight;
            var gold = Text.Nice(20 * Math.Pow(1.03, step));
            string[] reward = [.. Joins(land, fight), $"Material;YellowStar;{gold}", boss ? "Material;Gem;30" : "Material;Gem;5",
                boss ? "Chest;Rare;1" : elite ? $"Material;RedStar;{3 + land}" : $"HeroFragment;{(step % 3 == 2 ? "Epic" : "Common")};1"];
            sheets.Add("BattleMap", land, fight, reward, Math.Round(2 * Math.Pow(1.03, step), 2), Path(fight),
                boss ? "Boss" : elite ? "Elite" : "Normal");
            AddEnemies(sheets, land, fight, boss);
        }
    }

    /// <summary>Elites and bosses bring somebody. He stands first, so that no hint cuts him off.</summary>
    static IEnumerable<string> Joins(int land, int fight)
    {
        if (fight % 5 != 4) yield break;
        var hero = Roster.Joining[land][fight / 5];
        // Whoever has her already gets seven stars for the letter.
        yield return $"HeroFragment;{hero};{(hero == Roster.MissParcel ? 245 : 10)}";
    }

    /// <summary>The buttons wind their way up the picture of a land.</summary>
    static string Path(int fight) => $"{320 * Math.Sin(fight * 0.9):0};{-760 + fight * 80}";

    static void AddEnemies(Sheets sheets, int land, int fight, bool boss)
    {
        var progress = Progress(land, fight);
        var count = Math.Min(5, 1 + (land * Fights + fight) / 3);
        for (var slot = 0; slot < count; slot++)
        {
            var leads = boss && slot == 0;
            var foe = leads ? Boss(land) : Crowd(land * Fights + fight + slot * 7, progress);
            sheets.Add("BattleMapSetup", land, fight, slot, foe.Id, LevelAt(progress), land == 0 && fight < 5 ? 0 : Math.Min(4, 1 + land / 2),
                (int)(progress * (SkillLevels - 1)), (int)(progress * 8), (int)(progress * 8));
        }
    }

    const int Raids = 20;
    const int Faces = 3; // folks, which take turns in being helped and hindered

    /// <summary>A raid is some waves of the Court's worst, with a boss in the last.</summary>
    static void AddRaid(Sheets sheets, int raid)
    {
        var progress = 0.15 + 0.85 * raid / (Raids - 1);
        var waves = Math.Min(5, 3 + raid / 5);
        int[] help = [raid % Faces, Faces + (raid + 1) % Faces, 3 * Faces + (raid + 2) % Faces];
        for (var wave = 0; wave < waves; wave++)
            for (var slot = 0; slot < Math.Min(5, 2 + wave + raid / 6); slot++)
            {
                var foe = wave == waves - 1 && slot == 0 ? Boss(raid) : Crowd(raid * 5 + wave * 3 + slot, progress);
                sheets.Add("BossRaidEnemyWave", raid, wave, slot, foe.Id, LevelAt(progress), 0, 0, help, (int)(progress * 8));
            }
        sheets.Add("BossRaidReward", raid, (string[])[$"Material;YellowStar;{Text.Nice(100 * Math.Pow(1.25, raid))}",
            $"Material;RedStar;{5 + raid}", $"Material;GearCoin;{40 + 15 * raid}", raid % 5 == 4 ? "Chest;Epic;1" : "HeroFragment;Epic;2"]);
    }

    const int Stages = 15;
    static readonly (string Difficulty, double From, double To)[] Runs = [("Easy", 0.03, 0.3), ("Normal", 0.25, 0.6), ("Hard", 0.5, 1)];

    static void AddStage(Sheets sheets, string difficulty, int stage, double progress)
    {
        for (var slot = 0; slot < Math.Min(5, 2 + stage / 3); slot++)
        {
            var foe = stage % 5 == 4 && slot == 0 ? Boss(stage / 5) : Crowd(stage * 4 + slot, progress);
            sheets.Add("AdventureSpawnEnemy", stage, slot, foe.Id, difficulty, LevelAt(progress), (int)(progress * (SkillLevels - 1)),
                (int)(progress * 8));
        }
    }

    static int LevelAt(double progress) => (int)(progress * 95);

    static Foe Boss(int land) => Roster.Foes[^(Roster.Bosses - land % Roster.Bosses)];

    /// <summary>New faces join the Court's columns all along the road.</summary>
    static Foe Crowd(int number, double progress)
    {
        var known = Math.Min(Roster.Foes.Length - Roster.Bosses, 4 + (int)(progress * 24));
        return Roster.Foes[number % known];
    }
}
