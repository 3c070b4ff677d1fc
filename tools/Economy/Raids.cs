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
    /// <summary>The raid that expects the heroes of this fight, if one does.</summary>
    public static int? At(int step) => (step - First) % Apart == 0 && (step - First) / Apart is >= 0 and var raid && raid < All.Length ? raid : null;

    const int First = 23, Apart = 7;

    /// <summary>The first raid expects the heroes of fight 24, each further one those of seven fights later.</summary>
    static double Progress(int raid) => 0.15 + 0.85 * raid / (All.Length - 1);

    static readonly Raid[] All =
    [
        new("Ulm", 4, (Gift.Damage, Hill), (Gift.Softness, Wood), ["bailiff clerk", "goose bailiff clerk", "clerk clerk"]),
        new("Toll Agatha", 13, (Gift.Recovery, Sea), (Gift.Wounds, Hill), ["goose goose", "seal goose draught", "seal draught"]),
        new("Ulm", 12, (Gift.Health, Wood), (Gift.Softness, Sea), ["rat rat", "rat rat thrower", "rat thrower"]),
        new("Old Antlers", 15, (Gift.Recovery, Hill), (Gift.Wounds, Sea), ["bailiff archer", "seal owl archer", "bailiff archer"]),
        new("Toll Agatha", 16, (Gift.Damage, Wood), (Gift.Softness, Hill), ["seal thrower", "bailiff thrower thrower", "goose thrower"]),
        new("Old Antlers", 18, (Gift.Health, Sea), (Gift.Wounds, Wood), ["rat rat owl", "bailiff witch witch", "rat rat fiddler archer", "bailiff fiddler"]),
        new("The Archivist", 12, (Gift.Health, Hill), (Gift.Softness, Sea), ["bailiff clerk clerk", "porter porter clerk", "bailiff clerk clerk collector", "porter clerk collector"]),
        new("Ulm", 21, (Gift.Recovery, Wood), (Gift.Wounds, Hill), ["seal seal", "bailiff bailiff collector", "seal bailiff collector thrower", "bailiff collector"]),
        new("Miss Icicle", 17, (Gift.Damage, Sea), (Gift.Softness, Wood), ["goose ice ice", "seal ice thrower", "goose goose ice archer", "seal ice thrower"]),
        new("The Archivist", 20, (Gift.Health, Wood), (Gift.Softness, Hill), ["porter clerk clerk", "bailiff archer archer collector", "porter porter clerk clerk", "bailiff porter clerk"]),
        new("Toll Agatha", 21, (Gift.Damage, Hill), (Gift.Wounds, Sea), ["goose goose draught", "seal thrower ice", "goose goose draught imp", "seal seal ice thrower", "seal draught ice"]),
        new("Mother Avalanche", 24, (Gift.Recovery, Sea), (Gift.Wounds, Wood), ["ox thrower", "ox collector archer", "bailiff ox thrower", "ox ox collector", "ox collector thrower"]),
        new("Miss Icicle", 30, (Gift.Recovery, Hill), (Gift.Softness, Wood), ["usher usher ice", "imp imp imp", "usher ice ice thrower", "goose usher imp ice", "usher imp ice"]),
        new("Old Antlers", 33, (Gift.Damage, Wood), (Gift.Softness, Sea), ["rat usher owl", "witch witch archer", "knight fiddler archer", "usher rat fiddler owl", "knight fiddler owl"]),
        new("The Auditor", 32, (Gift.Damage, Sea), (Gift.Wounds, Hill), ["mole clerk clerk", "knight witch witch", "mole mole owl", "knight clerk witch owl", "mole witch clerk"]),
        new("Mother Avalanche", 45, (Gift.Health, Hill), (Gift.Wounds, Wood), ["ox ox", "knight nurse thrower", "ox mole thrower", "knight knight nurse", "knight nurse collector"]),
        new("The Archivist", 31, (Gift.Health, Sea), (Gift.Softness, Hill), ["porter porter porter", "bailiff clerk clerk collector", "porter mole clerk clerk", "bailiff porter clerk collector clerk", "porter mole collector clerk"]),
        new("Miss Icicle", 39, (Gift.Recovery, Wood), (Gift.Wounds, Sea), ["twins ice", "usher usher ice imp", "seal ice ice thrower", "twins usher imp ice", "seal twins ice imp"]),
        new("The Auditor", 39, (Gift.Health, Wood), (Gift.Wounds, Hill), ["mole twins snuffer", "cook poet snuffer", "knight mole snuffer poet", "twins snuffer snuffer clerk", "knight twins snuffer poet"]),
        new("The Landlord", 44, (Gift.Damage, Hill), (Gift.Softness, Sea), ["bailiff goose clerk clerk", "rat rat draught thrower", "knight ox nurse", "mole usher snuffer poet", "twins poet nurse"]),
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
            sheets.Add("BossRaidReward", number, (string[])[$"Material;YellowStar;{Text.Nice(100 * Math.Pow(1.25, number))}",
                $"Material;RedStar;{5 + number}", $"Material;GearCoin;{40 + 15 * number}", number % 5 == 4 ? "Chest;Epic;1" : "HeroFragment;Epic;2"]);
        }
    }

    static int Row((Gift Gift, HeroBattleFaction Folk) what) => Folks * (int)what.Gift + Array.IndexOf([Wood, Hill, Sea], what.Folk);
}
