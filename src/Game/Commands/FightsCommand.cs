/*
 * Lets random groups of heroes from one rarity fight each other, and prints the share won by role,
 * skill and hero, then folk against folk. Run reads the argument, sets up a passing data folder
 * and a game loop, and hands over to Judge, or to FightAnswers for "-". Fight plays the rounds and
 * counts them in Tally objects, which all three hero tables then sum up in different ways. One
 * Random with a fixed seed passes through every step, so an added or moved draw changes the fights
 * after it. The exit code is 2 for wrong arguments and 1 when a hero's share is out of bounds.
 */
using System.Globalization;
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>
/// Lets random groups of the same rarity, level and stars fight without a picture, and prints how often groups with each hero
/// win. A hero in whose company one wins or loses nearly always spoils the choice of all others.
/// </summary>
static class FightsCommand
{
    /// <summary>With fewer, luck with one's companions alone makes a hero look unfair.</summary>
    const int FewestFights = 500;
    const int GroupSize = 5;
    /// <summary>
    /// Both bounds still count as fair: 200 wins in 500 fights is 0.4 and passes.
    /// </summary>
    const double Least = 0.4, Most = 0.6;
    /// <summary>
    /// Upper bounds for Random.Next, which leaves them out: levels run from 0 to 89, stars from 0
    /// to 5.
    /// </summary>
    const int Levels = 90, Stars = 6;

    sealed record Tally(HeroBattleEntity Hero)
    {
        public int Fights { get; set; }
        public int Won { get; set; }
        public double Share => (double)Won / Fights;
        public bool IsFair => Share is >= Least and <= Most;
        /// <summary>
        /// Judge leaves out heroes whose skill has no shape, so the lookup finds one here.
        /// </summary>
        public SkillArchetype Skill => DataManager.Base.SkillShape.Get(Hero.SkillId)!.Archetype;
    }

    public static int Run(string[] args)
    {
        var fights = FewestFights;
        var isAsked = args is ["-"];
        // With a number, TryParse writes it straight into fights; without arguments the default
        // stays. "-" is checked first because it is no number.
        if (!isAsked && (args.Length > 1 || args is [var count] && (!int.TryParse(count, out fights) || fights < 1)))
        {
            Console.Error.WriteLine($"fights takes one number: how often each hero fights. Without it, {FewestFights}. With \"-\" it reckons the fights that it reads.");
            return 2;
        }
        // The player's own data stay untouched.
        using var folder = new PassingFolder();
        // Declared after the folder and so disposed before it.
        using var loop = new GameLoop();
        App.DataFolder = folder.Path;
        DataManager.Init();
        return isAsked ? FightAnswers.Run() : Judge(fights);
    }

    static int Judge(int fights)
    {
        var (random, outcomes) = (new Random(1), new List<TrialRound.Outcome>());
        // ToList plays the fights once and keeps the tallies. Left lazy, the query would play them
        // anew for each table and for the count below.
        var heroes = DataManager.Base.HeroBattle.Dictionary.Values.Where(hero => DataManager.Base.SkillShape.Get(hero.SkillId) is not null)
            .GroupBy(hero => hero.Rarity).SelectMany(rarity => Fight([.. rarity.Select(hero => new Tally(hero))], fights, random, outcomes)).ToList();
        Print("Role", heroes, tally => $"{tally.Hero.Role} {tally.Hero.AttackType}");
        Print("Skill", heroes, tally => $"{tally.Skill}");
        Print("Hero", heroes, tally => $"{tally.Hero.HeroId} {Localisation.Get($"Hero_Name/{tally.Hero.HeroId}")}, {tally.Hero.Rarity} {tally.Hero.Role} {tally.Skill}");
        CompareFolks(random);
        // Only the fights within a rarity are in outcomes; those of folk against folk are not.
        Console.WriteLine($"\nThe first leader falls after {outcomes.Average(outcome => outcome.FirstFall):0} s, the last after {outcomes.Average(outcome => outcome.Seconds):0} s, at most {outcomes.Max(outcome => outcome.Seconds):0} s.");
        var unfair = heroes.Count(tally => !tally.IsFair);
        Console.WriteLine(unfair == 0 ? $"Groups with any one hero win {Least:0%} to {Most:0%} of their fights." : $"{unfair} heroes decide too much by themselves.");
        return unfair == 0 ? 0 : 1;
    }

    /// <summary>Five of one folk against five of another, as equal as they come.</summary>
    static void CompareFolks(Random random)
    {
        const int fights = 600;
        // More than five, so that the choice of companions can differ from fight to fight.
        var folks = DataManager.Base.HeroBattle.Dictionary.Values.GroupBy(static hero => hero.Faction).Where(static folk => folk.Count() > GroupSize).ToArray();
        Console.WriteLine($"\n{"Folk against folk",-44} {"won",6} {"fights",8}");
        foreach (var (i, ours) in folks.Index())
            foreach (var theirs in folks.Skip(i + 1))
            {
                // Skip(i + 1) lets each pair meet once: four folks would give six rows.
                var won = 0;
                for (var fight = 0; fight < fights; fight++)
                {
                    var (level, star) = (random.Next(Levels), random.Next(Stars));
                    TrialSide Side(IEnumerable<HeroBattleEntity> folk) => new([.. folk.OrderBy(_ => random.Next()).Take(GroupSize).Select(static hero => hero.HeroId)], level, star);
                    if (TrialRound.Play(random.Next(), Side(ours), Side(theirs)).HasWon == true) won++;
                }
                Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{$"{ours.Key} against {theirs.Key}",-44} {100.0 * won / fights,5:0}% {fights,8}"));
            }
    }

    /// <summary>Deals the heroes out into groups like cards, so that all fight equally often.</summary>
    static Tally[] Fight(Tally[] heroes, int fights, Random random, List<TrialRound.Outcome> outcomes)
    {
        // Seven heroes make two sides of three; from ten on, sides are full.
        var size = Math.Min(GroupSize, heroes.Length / 2);
        var cards = new Queue<Tally>();
        while (heroes.Any(tally => tally.Fights < fights))
        {
            var group = new List<Tally>();
            while (group.Count < 2 * size)
            {
                // A new deal begins only when the last is used up, even in the middle of a group.
                // So after each fight no hero is more than one fight ahead of another.
                if (cards.Count == 0) cards = new(Shuffled(heroes, random));
                var next = cards.Dequeue();
                // After a new deal a hero may come up who is in the group already. He goes to the
                // back and keeps his turn.
                if (group.Contains(next)) cards.Enqueue(next);
                else group.Add(next);
            }
            var (level, star) = (random.Next(Levels), random.Next(Stars));
            TrialSide Side(IEnumerable<Tally> side) => new([.. side.Select(tally => tally.Hero.HeroId)], level, star);
            var outcome = TrialRound.Play(random.Next(), Side(group.Take(size)), Side(group.Skip(size)));
            outcomes.Add(outcome);
            foreach (var (place, tally) in group.Index())
            {
                tally.Fights++;
                // The first places, below size, win when HasWon is true, the others when it is
                // false. If it is null, nobody gets a win.
                if (outcome.HasWon == place < size) tally.Won++;
            }
        }
        return heroes;
    }

    static Tally[] Shuffled(Tally[] heroes, Random random)
    {
        // Shuffle works in place, so it gets a copy.
        Tally[] cards = [.. heroes];
        random.Shuffle(cards);
        return cards;
    }

    static void Print(string title, IEnumerable<Tally> heroes, Func<Tally, string> name)
    {
        Console.WriteLine($"\n{title,-44} {"won",6} {"fights",8}");
        // Sums count heroes, not rounds: two of one role on opposite sides add two fights and one
        // win to its row.
        foreach (var group in heroes.GroupBy(name).Select(group => (Name: group.Key, Fights: group.Sum(tally => tally.Fights), Won: group.Sum(tally => tally.Won)))
            .OrderByDescending(group => (double)group.Won / group.Fights))
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{group.Name,-44} {100.0 * group.Won / group.Fights,5:0}% {group.Fights,8}"));
    }
}
