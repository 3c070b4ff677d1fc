using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>
/// Strength in battle. Heroes and enemies grow by the same share with each level, so a fight between equals takes as long
/// on the last map as on the first.
/// </summary>
static class Battles
{
    public const double Growth = 1.035;
    /// <summary>Who follows a hero grows more slowly, as there are more and more of them and his power doesn't count them.</summary>
    const double Following = 1.015;
    public const int FoeLevels = 120;
    public const int SkillLevels = 10;
    /// <summary>What a star adds, as a part of what one begins with.</summary>
    public const double StarShare = 0.25;

    public static void Write(Sheets sheets)
    {
        foreach (var hero in Roster.Fighters) AddHero(sheets, hero);
        foreach (var foe in Roster.Foes) AddFoe(sheets, foe);
        foreach (var hero in Roster.Fighters) AddSkill(sheets, hero);
        foreach (var troop in Troops) AddTroop(sheets, troop);
        foreach (var (difficulty, from, to) in Runs)
            for (var stage = 0; stage < Stages; stage++) AddStage(sheets, difficulty, stage, from + (to - from) * stage / (Stages - 1));
    }

    /// <summary>Blows, health, walking speed, reach and the pause between two blows.</summary>
    public record Build(double Damage, double MaxHp, double MoveSpeed, double Range, double Pause)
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

        /// <summary>Blows a second.</summary>
        public double Dps => Damage / Pause;

        public double Power => 12 * Damage + MaxHp;

        public Build Times(double factor) => this with { Damage = Damage * factor, MaxHp = MaxHp * factor };

        public IEnumerable<string> Stats => [$"Damage;{Damage:0.##}", $"MaxHp;{MaxHp:0.##}", $"MoveSpeed;{MoveSpeed:0.##}",
            $"AttackRange;{Range:0.##}", $"AttackSpeed;{Pause:0.##}"];

        /// <summary>What the step from this level to the next adds.</summary>
        public string[] Step(int level, double growth = Growth)
        {
            var rise = Math.Pow(growth, level) * (growth - 1);
            return [$"Damage;{Damage * rise:0.##}", $"MaxHp;{MaxHp * rise:0.##}"];
        }

        public string[] Star => [$"Damage;{Damage * StarShare:0.##}", $"MaxHp;{MaxHp * StarShare:0.##}"];
    }

    static double Worth(Rarity rarity) => rarity switch { Rarity.Epic => 1.15, Rarity.Legend => 1.3, _ => 1 };

    /// <summary>
    /// Bodies make up for skills that can't be changed further: heals that keep up with blows end no fight, and a skill that
    /// strikes less than half a blow isn't felt.
    /// </summary>
    static readonly Dictionary<int, double> Bodies = new()
    {
        [0] = 1.08, [1] = 0.95, [3] = 1.08, [4] = 0.96, [5] = 1.03, [6] = 0.94, [7] = 1.03, [8] = 0.97, [10] = 1.03, [11] = 1.41, [12] = 1.03, [13] = 0.89, [14] = 0.94,
        [15] = 1.1, [20] = 1.03, [21] = 1.03, [22] = 1.03,
        [24] = 0.97, [27] = 0.92, [28] = 0.97, [33] = 1.04, [34] = 0.94, [35] = 1.11, [36] = 1.03, [37] = 0.89, [38] = 1.05, [41] = 1.06, [43] = 0.86, [45] = 1.02,
        [46] = 1.04, [47] = 1.06, [49] = 0.87,
    };

    public static Build Body(Fighter hero) => Build.Of(hero.Role, hero.Attack == "Range").Times(Worth(hero.Rarity) * Bodies.GetValueOrDefault(hero.Id, 1));

    static void AddHero(Sheets sheets, Fighter hero)
    {
        var build = Body(hero);
        sheets.Add("HeroBattle", hero.Id, hero.Rarity, hero.Folk, hero.Role, hero.Attack, build.Stats, hero.Troop,
            hero.Role == HeroBattleRole.Tank ? 3 : 2,
            "9|29|49|69|89", hero.Id, Enumerable.Range(1, SkillLevels - 1).Select(step => step * 10 - 1), 2 + 0.5 * (hero.Id % 5));
        for (var level = 0; level < Heroes.Levels - 1; level++) sheets.Add("HeroBattleUpgrade", hero.Id, build.Step(level));
        for (var star = 0; star < Heroes.Stars - 1; star++) sheets.Add("HeroBattleStarUp", hero.Id, build.Star);
    }

    /// <summary>
    /// Each boss has a body of his own. All live to strike their great blow, most of them twice, and it takes from one hero half to
    /// three quarters of a shooter's life, from many a third to a half.
    /// </summary>
    static readonly Dictionary<string, Build> Bosses = new()
    {
        ["Ulm"] = new(36, 1300, 2.2, 1.3, 1), ["Toll Agatha"] = new(70, 2000, 2.2, 1.3, 1.7), ["Old Antlers"] = new(76, 1200, 2, 5, 1.4),
        ["The Archivist"] = new(105, 1300, 2, 5.5, 2), ["Miss Icicle"] = new(58, 1900, 2, 5.5, 3.5), ["Mother Avalanche"] = new(70, 1900, 2.2, 1.3, 1.2),
        ["The Auditor"] = new(38, 1300, 2, 5, 1.1), ["The Landlord"] = new(70, 1700, 2.2, 1.3, 0.95),
    };

    /// <summary>
    /// The Court strikes quickly rather than hard: nobody shall fall at once because a single blow found him behind his guards.
    /// </summary>
    public static Build Body(Foe foe)
    {
        if (Bosses.TryGetValue(foe.Name, out var boss)) return boss;
        Build body = (foe.Role, foe.Shoots) switch
        {
            (HeroBattleRole.Tank, _) => new(12, 500, 2.2, 1.8, 0.9),
            (HeroBattleRole.Support, _) => new(17.5, 335, 2, 5, 1.2),
            (_, true) => new(18, 270, 2, 5.5, 1),
            _ => new(20.5, 385, 2.5, 1.8, 0.9),
        };
        return Pauses.TryGetValue(foe.Kind, out var pause) ? body with { Pause = pause } : body;
    }

    /// <summary>
    /// Powers count a blow and health, but neither how often somebody strikes nor his skill. So whose skill does much takes his time, and equal powers make
    /// an even fight: "powers" shows whose number lies.
    /// </summary>
    static readonly Dictionary<string, double> Pauses = new()
    {
        ["clerk"] = 1.85, ["witch"] = 1.6, ["thrower"] = 1.65, ["snuffer"] = 3.8, ["archer"] = 1.05, ["goose"] = 1.25, ["rat"] = 1.25, ["bailiff"] = 1.1, ["seal"] = 0.95,
        ["poet"] = 3.5, ["nurse"] = 2.5, ["draught"] = 1.65, ["owl"] = 1.4, ["fiddler"] = 1.8, ["collector"] = 1.25, ["knight"] = 1.4, ["porter"] = 1.3, ["ice"] = 1.35,
        ["mole"] = 1.1, ["usher"] = 0.95, ["cook"] = 1.4,
    };

    /// <summary>What he counts for in the number over his line-up.</summary>
    public static double Power(Foe foe, int level, int star) => Body(foe).Power * (Math.Pow(Growth, level) + StarShare * star);

    static void AddFoe(Sheets sheets, Foe foe)
    {
        var (body, isBoss) = (Body(foe), Roster.IsBoss(foe));
        sheets.Add("EnemyBattle", foe.Id, body.Stats, foe.Skill, TroopOf(foe).Id, foe.Role, foe.Folk, isBoss ? Rarity.Legend : Rarity.Common, FirstCast(foe));
        for (var level = 0; level < FoeLevels; level++) sheets.Add("EnemyBattleUpgrade", foe.Id, body.Step(level));
        for (var star = 0; star < Heroes.Stars; star++) sheets.Add("EnemyBattleStarUp", body.Star, foe.Id);
    }

    /// <summary>
    /// Seconds until the first skill. They differ, so that not the whole Court casts at once. Whoever fights near, or alone in the first fights, falls soon,
    /// and shall have shown what he can do.
    /// </summary>
    static double FirstCast(Foe foe) => Roster.IsBoss(foe) ? 6 : !foe.Shoots || foe.Kind is "clerk" or "collector" ? 2 + 0.3 * (foe.Id % 5) : 4 + 0.8 * (foe.Id % 5);

    /// <summary>Followers of their leader's own role and reach, so that his weakness is theirs.</summary>
    public static Troop TroopOf(Foe foe)
    {
        Troop[] alike = [.. Troops.Where(troop => troop.Role == foe.Role && troop.Shoots == foe.Shoots)];
        return alike[foe.Id % alike.Length];
    }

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

    public record Troop(int Id, HeroBattleRole Role, bool Shoots);

    public static readonly Troop[] Troops =
    [
        new(10001, HeroBattleRole.Damage, true), new(10002, HeroBattleRole.Tank, false), new(10003, HeroBattleRole.Damage, false),
        new(10004, HeroBattleRole.Damage, false),
        new(10005, HeroBattleRole.Damage, true), new(10006, HeroBattleRole.Tank, false), new(10007, HeroBattleRole.Support, true),
        new(10008, HeroBattleRole.Damage, true),
        new(10009, HeroBattleRole.Tank, false), new(10010, HeroBattleRole.Support, true), new(10011, HeroBattleRole.Support, false),
        new(10012, HeroBattleRole.Damage, true),
    ];

    /// <summary>Those of the Court are small copies, and many.</summary>
    public static Build EnemyTroop(Troop troop) => Follower(troop).Times(0.2);

    /// <summary>A power counts leaders only. So who follows them stands in the way, and hardly strikes.</summary>
    static Build Follower(Troop troop)
    {
        var body = Build.Of(troop.Role, troop.Shoots);
        var plain = body with { Damage = body.Damage * 0.06, MaxHp = body.MaxHp * 0.11 };
        // They are half as wide as leaders, and so is their reach.
        return troop.Shoots ? plain : plain with { Range = 1.3 };
    }

    static void AddTroop(Sheets sheets, Troop troop)
    {
        const double Better = 1.3;
        var (ours, theirs) = (Follower(troop), EnemyTroop(troop));
        sheets.Add("TroopBattle", troop.Id, ours.Stats, ours.Times(Better).Stats);
        sheets.Add("TroopEnemyBattle", troop.Id, theirs.Stats, theirs.Times(Better).Stats);
        for (var level = 0; level < FoeLevels; level++)
        {
            sheets.Add("TroopBattleUpgrade", troop.Id, ours.Step(level, Following), ours.Times(Better).Step(level, Following));
            sheets.Add("TroopEnemyBattleUpgrade", troop.Id, theirs.Step(level), theirs.Times(Better).Step(level));
        }
        for (var star = 0; star <= Heroes.Stars; star++) sheets.Add("TroopBattleStarUp", troop.Id, ours.Star);
    }

    const int Stages = 15;
    static readonly (string Difficulty, double From, double To)[] Runs = [("Easy", 0.03, 0.3), ("Normal", 0.25, 0.6), ("Hard", 0.5, 1)];

    static void AddStage(Sheets sheets, string difficulty, int stage, double progress)
    {
        for (var slot = 0; slot < Math.Min(5, 2 + stage / 3); slot++)
        {
            var foe = stage % 5 == 4 && slot == 0 ? Roster.Boss(stage / 5) : Crowd(stage * 4 + slot, progress);
            sheets.Add("AdventureSpawnEnemy", stage, slot, foe.Id, difficulty, (int)Campaign.LevelAt(progress), Campaign.SkillAt(progress), Campaign.StarAt(progress));
        }
    }

    /// <summary>New faces join the Court's columns all along the road.</summary>
    static Foe Crowd(int number, double progress)
    {
        var known = Math.Min(Roster.Foes.Length - Roster.Bosses, 4 + (int)(progress * 24));
        return Roster.Foes[number % known];
    }
}
