/*
 * Fills the four wheel tables of a side village: the wheel with its bets, the prizes for each
 * star, a guarantee where there are certificates, and the upgrades that lead from star to star.
 * Write drives it all and asks Prizes for one star's list at a time. Prizes picks one of two flat
 * lists without symbols, or has Rows build one from matching symbols. The shares of each list add
 * up to 100, so a change to one has to be made up by others.
 */
using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>The lucky wheel of a side village, whatever it looks like there.</summary>
static class Wheels
{
    public static void Write(SideVillage village, SideTown town, Sheets sheets)
    {
        var ring = village.HasCertificates;
        var bets = ring ? "1|3" : village.Theme is RemoteEventType.Autumn or RemoteEventType.Forest ? "1|5" : "1|2|5";
        // The bonus follows the bet's place, not its size: "1|2|5" gives none, 5 and 10 percent,
        // "1|5" none and 5.
        var bonus = bets.Split('|').Select((_, bet) => bet == 0 ? "None;0" : $"Profit;Percent;{5 * bet}");
        sheets.Add("SlotMachine", village.Map, village.Theme, bets, 10, bonus);

        var stars = village.Theme == RemoteEventType.Wish ? 6 : 3;
        for (var star = 0; star < stars; star++)
            foreach (var (symbols, reward, share) in Prizes(village, star))
                sheets.Add("RewardSlotMachine", village.Map, symbols, reward, share, star);
        if (ring) sheets.Add("GuaranteeSlotMachine", village.Map, 0, 30);

        var tiers = stars * (stars == 6 ? 2 : 3);
        for (var tier = 0; tier < tiers; tier++)
        {
            // Stays below the last index, so the last shop's good is never asked for: with 7 shops
            // and 9 tiers the last stage is 8 * 6 / 9 = 5.33, shop 5. Made gets the fraction too.
            var stage = tier * (village.Shops.Length - 1) / (double)tiers;
            var good = village.Shops[(int)stage].Good;
            var needs = village.Theme == RemoteEventType.Wish && tier % 2 == 1 ? $"Build;{SideTown.IdOf((int)stage)}" : "";
            // The first tier is free. Whole division spreads tiers evenly over stars: of 9 tiers,
            // 0 to 2 give star 0 and 6 to 8 give star 2.
            sheets.Add("UpgradeSlotMachine", village.Map, tier == 0 ? "" : $"{good};{Text.Nice(town.Made(good, stage) * 10):0}",
                $"OrangeElixir;{Text.Nice(2 * Math.Pow(1.35, tier))}", needs, tier * stars / tiers);
        }
    }

    static IEnumerable<(string Symbols, string Reward, double Share)> Prizes(SideVillage village, int star)
    {
        // Only amounts that go through Some grow, 2.56 times by star 2; pages, certificates, gems
        // and tickets stay as written.
        var more = Math.Pow(1.6, star);
        string Some(string kind, double amount) => $"{kind};{Text.Nice(amount * more):0}";
        var page = village.HasPages ? "RandomSkillFragment;1" : "Material;Skill;1";

        if (village.HasCertificates)
            return
            [
                // The first is what the wheel owes to whoever has waited long enough.
                ("", page, 4), ("", "Material;Certificate;1", 6), ("", Some("Material;OrangeElixir", 40), 10),
                ("", Some("RandomMaterialMinute", 10), 14),
                ("", Some("Material;MagicOrb", 5), 12), ("", Some("MaterialMinute;Cash", 10), 12), ("", Some("Material;OrangeElixir", 15), 14),
                ("", Some("RandomMaterialMinute", 5), 12),
                ("", "Material;Gem;5", 6), ("", Some("Material;MagicOrb", 20), 4), ("", "TimeTicket;1", 4), ("", Some("RandomMaterialMinute", 40), 2),
            ];

        if (village.Theme == RemoteEventType.SkyIsland)
            return
            [
                ("", page, 12), ("", "Material;Crystal;1", 8), ("", Some("Material;OrangeElixir", 30), 20),
                ("", Some("RandomMaterialMinute", 10), 24),
                ("", Some("MaterialMinute;Dollar", 10), 20), ("", Some("Material;MagicOrb", 8), 10), ("", "Material;Gem;10", 6),
            ];

        return Rows(village, star, page, Some);
    }

    /// <summary>One, two or three of a kind; the reels fill up with what doesn't match.</summary>
    static IEnumerable<(string, string, double)> Rows(SideVillage village, int star, string page, Func<string, double, string> some)
    {
        var money = village.Theme == RemoteEventType.Wish ? some("MaterialFix;Cash", 5) : some("MaterialMinute;Cash", 5);
        (string Symbol, string Prize, double Three, double Two, double One)[] kinds =
        [
            ("Material;Cash;1", money, 6, 14, 12), ("Material;OrangeElixir;1", some("Material;OrangeElixir", 12), 5, 12, 10),
            ("RandomMaterialMinute;1", some("RandomMaterialMinute", 5), 5, 10, 8), ("Material;MagicOrb;1", some("Material;MagicOrb", 4), 3, 6, 0),
            (page, page, 3, 6, 0),
        ];
        foreach (var (symbol, prize, three, two, one) in kinds)
        {
            yield return (Repeat(symbol, 3), Times(prize, 6), three);
            yield return (Repeat(symbol, 2), Times(prize, 2), two);
            // Orbs and pages have a share of 0 here, so a single one gets no row.
            if (one > 0) yield return (symbol, prize, one);
        }
    }

    static string Repeat(string symbol, int count) => string.Join('|', Enumerable.Repeat(symbol, count));

    static string Times(string prize, int factor)
    {
        // Only the number after the last semicolon is multiplied, so "Material;Skill;1" times 6
        // becomes "Material;Skill;6"; a prize must end in a number or parsing throws.
        var amount = prize.LastIndexOf(';') + 1;
        return prize[..amount] + double.Parse(prize[amount..]) * factor;
    }
}
