using System.Globalization;
using System.Runtime.CompilerServices;

namespace Brindlemoor.Game;

/// <summary>
/// Writes the made-up people of the game server's ladder: from beginners with one hero to line-ups in full gear, as strong as
/// the game counts them. To be run again when heroes or gear have changed.
/// </summary>
static class PeopleCommand
{
    const int OfEachMedal = 150, Slots = 5, TopLevel = 79, TopStar = 5, MostLetters = 16;
    /// <summary>How many of ten people wear each frame; the first is everybody's.</summary>
    static readonly int[] Frames = [0, 0, 0, 0, 0, 1, 1, 2, 3, 4];

    static string File([CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, "../../../content/server/people.csv");

    public static int Run()
    {
        using var folder = new PassingFolder();
        using var loop = new GameLoop();
        App.DataFolder = folder.Path;
        DataManager.Init();
        System.IO.File.WriteAllLines(File(), Rows().Prepend("name:text,Name:text,Avatar:int,Frame:int,Medal:int,Power:double,Team:text,Gear:text"));
        return 0;
    }

    static IEnumerable<string> Rows()
    {
        var random = new Random(7);
        string[] names = [.. DataManager.Base.RandomName.Name.Where(name => name.Length <= MostLetters && !name.Contains(','))];
        var heroes = DataManager.Base.HeroBattle.Dictionary.Values.Where(hero => DataManager.Base.Hero.Data[RemoteEventType.None].ContainsKey(hero.HeroId)).ToArray();
        for (var medal = RankArena.Silver; medal <= RankArena.Legendary; medal++)
        {
            random.Shuffle(names);
            for (var i = 0; i < OfEachMedal; i++)
            {
                // Each medal begins a little below the end of the one before.
                var strength = ((int)medal + random.NextDouble() * 1.2) / 5.2;
                var number = (int)medal * OfEachMedal + i;
                yield return Row(number, names[i % names.Length], medal, strength, heroes, random);
            }
        }
    }

    static string Row(int number, string name, RankArena medal, double strength, HeroBattleEntity[] heroes, Random random)
    {
        var count = Math.Clamp((int)(1 + strength * 14), 1, Slots);
        random.Shuffle(heroes);
        var team = heroes.Take(count).Select(hero => new PlayerStatData
        {
            HeroID = hero.HeroId,
            Level = Math.Clamp((int)(3 + strength * TopLevel + random.Next(-2, 3)), 1, TopLevel),
            Star = Math.Clamp((int)(strength * (TopStar + 1)), 0, TopStar),
            GearEquipped = Gear(hero, strength, random),
        }).ToArray();
        var ids = team.Select(hero => hero.HeroID).ToList();
        float Bonus(string stat) => Assets.Get<SOBattleBonusStat>().GetStatBonusFactionBuff(ids, stat, true);
        var power = Math.Round(team.Sum(hero => (double)Assets.Get<SOBattlePlayerStat>().GetPower(hero, Bonus("Damage"), Bonus("MaxHp"))));
        var places = Enumerable.Range(0, Slots).Select(i => team.ElementAtOrDefault(i));
        return string.Create(CultureInfo.InvariantCulture, $"person-{number},{name},{SettingSave.GetHeroId(ids[0])},{Frames[random.Next(Frames.Length)]},{(int)medal},{power},")
            + string.Join('|', places.Select(hero => hero is null ? "-1;-1;0;0" : $"{hero.HeroID};0;{hero.Level};{hero.Star}")) + ","
            + string.Join('#', places.Select(hero => string.Join('|', (hero?.GearEquipped ?? Nothing).Select(gear => $"{gear.Rarity};{gear.Id};{gear.Tier}"))));
    }

    static List<GearData> Nothing => [.. Enum.GetValues<GearSlot>().Select(_ => new GearData { Id = -1 })];

    /// <summary>The stronger, the more places are filled, with ever better pieces for that hero's role.</summary>
    static List<GearData> Gear(HeroBattleEntity hero, double strength, Random random) => [.. Enum.GetValues<GearSlot>().Select(slot =>
    {
        var fitting = DataManager.Base.Gear.Gear.Values.FirstOrDefault(gear => gear.Slot == slot && gear.Role == hero.Role);
        if (fitting is null || random.NextDouble() > strength * 1.8 - 0.2) return new GearData { Id = -1 };
        return new GearData { Id = fitting.GearId, Rarity = (GearRarity)Math.Clamp((int)(strength * 6 - random.Next(2)), 0, 5) };
    })];
}
