/*
 * Turns a tap on a reward icon into the hint that fits the reward. The tap arrives through
 * ItemHint.OnClick, which calls the Show override; this reads what the neighbouring UILootItem
 * holds at that moment and picks a UIHint method by the type of the loot. Chests and boxes take a
 * detour through ChestHint, which first collects what they can hold from their own loot or from
 * the tables and then words it as a certain or a possible content. Loot from chests and tables is
 * cloned on the way, since the tables are shared with the rest of the game.
 */
namespace Brindlemoor.Game;

/// <summary>Explains whatever reward the icon beside it shows.</summary>
public sealed class LootItemHint : ItemHint
{
    /// <summary>The hint may offer the way to where the thing is made.</summary>
    internal bool _isDirection = true;
    /// <summary>
    /// Null until a tap has found it, then kept for later taps.
    /// </summary>
    UILootItem? _uiItem;

    protected override void Show(UIHint host, Vector3 position)
    {
        if (_uiItem == null) _uiItem = Get<UILootItem>();
        // Shown is read at each tap, so an icon that was given another reward explains the new
        // one. An empty icon opens no hint.
        if (_uiItem != null && _uiItem.Shown is { } shown) Show(host, position, shown);
    }

    void Show(UIHint host, Vector3 at, BaseLootData shown)
    {
        // The order matters for gear: the case for a definite piece must stand before the general
        // one. Loot of a type that is not listed gets no hint.
        switch (shown)
        {
            case MaterialData material: host.ShowMaterial(at, material, _isDirection); break;
            // Converted first, so that it reads just like a plain material.
            case MaterialFixData material: host.ShowMaterial(at, material.ToMaterialData(), _isDirection); break;
            case MaterialMinuteData minutes: host.ShowMaterialMinute(at, minutes, _isDirection); break;
            case RandomMaterialMinuteData: host.ShowDrawn(at, shown, "RandomMaterialMinute"); break;
            case SkillFragmentData skill: host.ShowSkillFragment(at, skill); break;
            case RandomSkillFragmentData: host.ShowDrawn(at, shown, "RandomSkillFragment"); break;
            case StatData stat: host.ShowStat(at, stat); break;
            case HeroFragmentData hero: host.ShowHeroFragment(at, hero, _isDirection); break;
            case AutoHeroFragmentData hero: host.ShowRandomHero(at, hero.GetRarity()); break;
            case SkinHeroData skin: host.ShowSkinHeroDesc(at, skin); break;
            case ChestData chest: ChestHint.Show(host, at, chest); break;
            case ChestAutomateData chest: ChestHint.Show(host, at, chest); break;
            case SkinBoxData box: ChestHint.Show(host, at, box); break;
            case GearBoxData box: ChestHint.Show(host, at, box); break;
            // The number in the title is one above the id: the box with id 0 is called 1.
            case PuzzleBoxData box: host.ShowReward(at, [box.Entity.Fragment.ToLootData()], Text("star puzzle pack", box.Id + 1), Text("Includes at least")); break;
            // Only a definite piece has a name to show. A random one fails this pattern and falls
            // to the next case, which speaks of gear in general.
            case GearData { IsRandom: false } gear: host.ShowDesc(at, Text($"Name_Gear/{gear.Id}"), $"{GearText.Kind(gear)}. {Text("Gear/About")}"); break;
            case GearData or GearRandomData: host.ShowDesc(at, Text("Gear/Title"), Text("Gear/About")); break;
            case PuzzleFragmentRandomData: host.ShowPuzzleFragmentRandom(at); break;
            case PuzzlePiceData: host.ShowDesc(at, Text("Crumbs puzzle"), Text("Earned from duplicate puzzle pieces. Used in Exchange shop")); break;
            case TimeMachineData machine: host.ShowDesc(at, $"{machine.Entity.Minutes} {Text("Minutes")}", Text("Tooltip_Description/TimeMachine")); break;
            case TimeTicketData: host.ShowTimeTicket(at); break;
            case BattleTicketData ticket: host.ShowDesc(at, Text($"Tooltip_Description/{ticket.Type}"), Text($"Tooltip_Description/{ticket.Type}Desc")); break;
            case MiningToolData tool: host.ShowMiningTool(at, tool); break;
            case MoonPriestessRandomData: host.ShowDesc(at, Text("Tooltip_Description/MoonPriestessRandom"), Text("Tooltip_Description/MoonPriestessRandomDesc")); break;
            case CityRacePointLootData: host.ShowCityRace(at); break;
            case SoarNewHeightData: host.ShowSoarToNewHeight(at); break;
        }
    }

    static string Text(string key, params ReadOnlySpan<object?> arguments) => Localisation.Get(key, arguments);
}

/// <summary>What can be in chests and boxes.</summary>
static class ChestHint
{
    /// <summary>Legendary chests tell which friends are likelier this season.</summary>
    public static void Show(UIHint host, Vector3 at, ChestData chest)
    {
        // The seasonal list stays empty for all but legendary chests. Its fragments carry the buff
        // as a percentage, so a SeasonalBuff of 0.25 is shown as 25.
        var title = Localisation.Get($"{chest.Type}Chest");
        var season = DataManager.Save.RemoteBattlePass.Data.Season;
        List<LootData> seasonal = chest.Type != ChestType.Legendary ? [] :
        [
            .. DataManager.Base.Chest.HeroSuperManagerConfig.Where(row => row.SeasonActives.Contains(season))
                .Select(row => new HeroFragmentData { Hero = row.HeroId, Rarity = DataManager.Base.Hero.Data[RemoteEventType.None][row.HeroId].Rarity, Value = row.SeasonalBuff * 100 }.ToLootData()),
        ];
        // A legendary chest without a matching hero this season is explained like any other chest.
        if (seasonal.Count > 0) host.ShowRewardSpecial(at, Contents(chest), seasonal, title, Localisation.Get("Tooltip_Description/With Higher chance to get"));
        else host.ShowReward(at, Contents(chest), title, Promise(IsCertain(chest)));
    }

    public static void Show(UIHint host, Vector3 at, GearBoxData box)
    {
        // A single possible reward is enough to change the wording from "at least" to "up to".
        var row = DataManager.Base.Gear.Box[box.Rarity];
        host.ShowReward(at, Contents(row.GuaranteedReward, row.PossibleReward), GearText.Box(box.Rarity), Promise(row.PossibleReward.Count == 0));
    }

    /// <summary>
    /// The wording is fixed, because the contents are built from the highest amounts.
    /// </summary>
    public static void Show(UIHint host, Vector3 at, ChestAutomateData chest) =>
        host.ShowReward(at, Contents(chest), Localisation.Get($"{chest.Type}Chest"), Localisation.Get("Mission/UpTo"));

    public static void Show(UIHint host, Vector3 at, SkinBoxData box)
    {
        // The id of the box picks the village name: below 0 there is none, below 100 the id itself
        // is the key, and from 100 on the hundreds give the event type. So 57 asks for village 57,
        // and 250 for the event type with the value 2.
        List<string> lines = [Localisation.Get("Tooltip_Description/SkinBoxDescription",
            box.IdBox < 0 ? "" : Localisation.Get($"Name_Village/{(box.IdBox < 100 ? box.IdBox : (RemoteEventType)(box.IdBox / 100))}"))];
        // The rules are told apart by position alone, heroes first and villagers second, so the
        // rates are shown only when there are exactly two. A rate of 0.3 reads as 30.
        if (box is { Type: SkinBoxType.Gacha, Rules.Count: 2 })
        {
            lines.Add(Localisation.Get("Tooltip_Description/SkinBoxRatioHero", box.Rules[0].Rate * 100));
            lines.Add(Localisation.Get("Tooltip_Description/SkinBoxRatioVillager", box.Rules[1].Rate * 100));
        }
        host.ShowDesc(at, Localisation.Get("Tooltip_Description/SkinBoxTitle"), string.Join('\n', lines));
    }

    /// <summary>Its own contents, or what the tables put into its kind, certain and possible things alike.</summary>
    public static List<LootData> Contents(ChestData chest)
    {
        // An empty loot list counts as none and leads to the table.
        if (chest.Loot is { Count: > 0 } own) return own.Clone();
        var row = DataManager.Base.Chest.DictionaryNormal[chest.Type];
        return Contents(row.GuaranteedReward, row.PossibleReward);
    }

    /// <summary>
    /// Certain rewards come first. The chances of the possible ones are dropped here; only Promise
    /// hints at them.
    /// </summary>
    static List<LootData> Contents(List<LootData> sure, List<PossibleLootData> perhaps) => [.. sure.Clone(), .. perhaps.Select(static possible => possible.Data.Clone())];

    /// <summary>What comes by chance is no promise.</summary>
    static string Promise(bool isCertain) => Localisation.Get(isCertain ? "Includes at least" : "Mission/UpTo");

    /// <summary>
    /// Must follow the same choice as Contents for this chest: its own loot is certain, and the
    /// table is so only without possible rewards.
    /// </summary>
    static bool IsCertain(ChestData chest) => chest.Loot is { Count: > 0 } || DataManager.Base.Chest.DictionaryNormal[chest.Type].PossibleReward.Count == 0;

    /// <summary>The most that it can hold; fragments of heroes are summed up.</summary>
    static List<LootData> Contents(ChestAutomateData chest)
    {
        // Of its own loot only the materials counted in minutes are taken; the rest comes from the
        // table rows below.
        List<LootData> contents = [.. chest.Loot.Clone().Where(loot => loot.Type == LootType.MaterialMinute)];
        var fragments = new AutoHeroFragmentData();
        // The table is asked for by the current event times 100; where it has nothing, the loop is
        // skipped.
        foreach (var row in DataManager.Base.Chest.GetAutomateConfig((int)DataManager.Live.Local.Event * 100) ?? [])
        {
            if (row.Location != ChestAutomateLocation.Mission || row.ChestType != chest.Type) continue;
            if (row.Reward.Type == LootType.AutoHeroFragment)
            {
                // Rows with a Max of 3 and 5 add 8 to one entry instead of making two.
                fragments.Value += row.Max;
                continue;
            }
            // The clone comes before SetValue, which would otherwise write the maximum into the
            // table's own reward.
            var reward = row.Reward.Clone();
            reward.SetValue(row.Max);
            contents.Add(reward);
        }
        // Added after the loop, when the sum is complete.
        contents.Add(fragments.ToLootData());
        return contents;
    }
}
