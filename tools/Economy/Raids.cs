using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>
/// A raid: who leads its last wave, who comes in each, and the help and the hindrance under which it is fought.
/// The level is one at which the heroes of that day win in time, as "raids" reckons it.
/// </summary>
record Raid(string Boss, int Level, (Gift Gift, HeroBattleFaction Folk) Help, (Gift Gift, HeroBattleFaction Folk) Hindrance, string[] Waves);

/// <summary>What a raid does to a folk, in the order of its rows.</summary>
enum Gift
{
    Damage, Health, Recovery, Softness, Wounds,
}

/// <summary>Twenty raids. No boss comes before the player stands in his land, no enemy before he has been met.</summary>
static class Raids
{
    const HeroBattleFaction Wood = HeroBattleFaction.Jungle, Hill = HeroBattleFaction.Mountain, Sea = HeroBattleFaction.Sea;
    const int Folks = 3;
    /// <summary>The raids that players come to when they stand before this fight.</summary>
    public static IEnumerable<int> At(int step) => Enumerable.Range(0, All.Length).Where(raid => Math.Min(Open + Pace * raid, Campaign.Fights * Land.All.Length - 1) == step);

    /// <summary>They open in the third village, when players stand at the end of the fourth land. Whoever raids each day wins five fights from one to the next.</summary>
    const int Open = 80, Pace = 5;
    /// <summary>What they bring is worth as much as the fights from here on.</summary>
    const int First = 23, Apart = 7;
    /// <summary>There are few tickets: a raid brings the elixir of so many fights.</summary>
    const double Worth = 5;

    /// <summary>The first raid can be known from fight 24 on, each further one seven fights later.</summary>
    static double Progress(int raid) => 0.15 + 0.85 * raid / (All.Length - 1);

    public static readonly Raid[] All =
    [
        new("Ulm", 40, (Gift.Damage, Hill), (Gift.Softness, Wood), ["bailiff clerk", "goose bailiff clerk", "2 clerk"]),
        new("Toll Agatha", 43, (Gift.Recovery, Sea), (Gift.Wounds, Hill), ["2 goose", "seal goose draught", "seal draught"]),
        new("Ulm", 57, (Gift.Health, Wood), (Gift.Softness, Sea), ["2 rat", "2 rat thrower", "rat thrower"]),
        new("Old Antlers", 60, (Gift.Recovery, Hill), (Gift.Wounds, Sea), ["bailiff archer", "seal owl archer", "bailiff archer"]),
        new("Toll Agatha", 54, (Gift.Damage, Wood), (Gift.Softness, Hill), ["seal thrower", "bailiff 2 thrower", "goose thrower"]),
        new("Ulm", 51, (Gift.Health, Sea), (Gift.Wounds, Wood), ["2 rat owl", "bailiff 2 witch", "2 rat fiddler archer", "bailiff fiddler"]),
        new("The Archivist", 51, (Gift.Health, Hill), (Gift.Softness, Sea), ["bailiff 2 clerk", "2 porter clerk", "bailiff 2 clerk collector", "porter clerk collector"]),
        new("Old Antlers", 56, (Gift.Recovery, Wood), (Gift.Wounds, Hill), ["2 seal", "2 bailiff collector", "seal bailiff collector thrower", "bailiff collector"]),
        new("Miss Icicle", 55, (Gift.Damage, Sea), (Gift.Softness, Wood), ["goose 2 ice", "seal ice thrower", "2 goose ice archer", "seal ice thrower"]),
        new("The Archivist", 51, (Gift.Health, Wood), (Gift.Softness, Hill), ["porter 2 clerk", "bailiff 2 archer collector", "2 porter 2 clerk", "bailiff porter clerk"]),
        new("Toll Agatha", 52, (Gift.Damage, Hill), (Gift.Wounds, Sea), ["2 goose draught", "seal thrower ice", "2 goose draught imp", "2 seal ice thrower", "seal draught ice"]),
        new("Mother Avalanche", 52, (Gift.Recovery, Sea), (Gift.Wounds, Wood), ["ox thrower", "ox collector archer", "bailiff ox thrower", "2 ox collector", "ox collector thrower"]),
        new("Miss Icicle", 63, (Gift.Recovery, Hill), (Gift.Softness, Wood), ["2 usher ice", "3 imp", "usher 2 ice thrower", "goose usher imp ice", "usher imp ice"]),
        new("Old Antlers", 55, (Gift.Damage, Wood), (Gift.Softness, Sea), ["rat usher owl", "2 witch archer", "knight fiddler archer", "usher rat fiddler owl", "knight fiddler owl"]),
        new("The Auditor", 53, (Gift.Damage, Sea), (Gift.Wounds, Hill), ["mole 2 clerk", "knight 2 witch", "2 mole owl", "knight clerk witch owl", "mole witch clerk"]),
        new("Mother Avalanche", 58, (Gift.Health, Hill), (Gift.Wounds, Wood), ["2 ox", "knight nurse thrower", "ox mole thrower", "2 knight nurse", "knight nurse collector"]),
        new("The Archivist", 45, (Gift.Health, Sea), (Gift.Softness, Hill),
            ["3 porter", "bailiff 2 clerk collector", "porter mole 2 clerk", "bailiff porter 2 clerk collector", "porter mole collector clerk"]),
        new("Miss Icicle", 50, (Gift.Recovery, Wood), (Gift.Wounds, Sea), ["twins ice", "2 usher ice imp", "seal 2 ice thrower", "twins usher imp ice", "seal twins ice imp"]),
        new("The Auditor", 45, (Gift.Health, Wood), (Gift.Wounds, Hill), ["mole twins snuffer", "cook poet snuffer", "knight mole snuffer poet", "twins 2 snuffer clerk", "knight twins snuffer poet"]),
        new("The Landlord", 48, (Gift.Damage, Hill), (Gift.Softness, Sea), ["bailiff goose 2 clerk", "2 rat draught thrower", "knight ox nurse", "mole usher snuffer poet", "twins poet nurse"]),
    ];

    public static void Write(Sheets sheets)
    {
        foreach (var (number, raid) in All.Index())
        {
            var progress = Progress(number);
            foreach (var (wave, who) in raid.Waves.Index())
            {
                List<Foe> foes = [.. Land.Read(who)];
                if (wave == raid.Waves.Length - 1) foes.Insert(0, Roster.Foes.First(foe => foe.Name == raid.Boss));
                foreach (var (foe, slot) in Formation.Place(foes))
                    sheets.Add("BossRaidEnemyWave", number, wave, slot, foe.Id, raid.Level, 0, Campaign.SkillAt(progress), (int[])[Row(raid.Help), Row(raid.Hindrance)], Campaign.StarAt(progress));
            }
            var fight = First + Apart * number;
            sheets.Add("BossRaidReward", number, (string[])[$"GearBox;{(number % 5 == 4 ? "Epic" : "Rare")};1", $"Material;YellowStar;{Text.Nice(Worth * Campaign.Elixir(fight + Apart))}",
                $"Material;RedStar;{Heroes.ForStars(10 + 3 * number)}", $"Material;GearCoin;{40 + 15 * number}", "HeroFragment;Epic;2"]);
        }
    }

    static int Row((Gift Gift, HeroBattleFaction Folk) what) => Folks * (int)what.Gift + Array.IndexOf([Wood, Hill, Sea], what.Folk);
}
