/*
 * Builds from table rows the names of texts, pictures, figures and templates that the game will
 * look up, and asks whether each exists. The five groups describe, table by table, which feature a
 * row belongs to and which names it needs. All of them end in Ask, which reports a missing name if
 * the feature is built and otherwise adds it to the counts in _later. Check makes a new instance
 * for each run and returns those counts when all groups are done.
 */
namespace Brindlemoor.Game;

/// <summary>
/// Asks for every text, picture, figure and template whose name is formed from a row. What is missing for features still to come
/// is counted.
/// </summary>
sealed class NameRules
{
    /// <summary>
    /// How many names are missing for each feature that isn't built yet. Ask fills it, and features
    /// with nothing missing have no entry.
    /// </summary>
    readonly SortedDictionary<Feature, int> _later = [];

    /// <summary>
    /// The result holds the counts alone; faults of built features go out through Rows.Each on the
    /// way.
    /// </summary>
    public static SortedDictionary<Feature, int> Check()
    {
        var names = new NameRules();
        names.CheckVillages();
        names.CheckHeroes();
        names.CheckFights();
        names.CheckShops();
        names.CheckSideVillages();
        return names._later;
    }

    /// <summary>
    /// Rows that carry a map take their feature from it through Of; the others name a fixed
    /// feature.
    /// </summary>
    void CheckVillages()
    {
        Texts((DB_Construction row) => Of(row.MapId), row => ["Name_Construction/" + row.Type, "Desc_Construction/" + row.Type]);
        Pictures((DB_Construction row) => Of(row.MapId), row => ["ConstructionIcon/" + row.Type]);
        Texts((DB_MachineConstruction row) => Of(row.MapId), row => ["Name_Machine/" + Machine(row)]);
        Pictures((DB_MachineConstruction row) => Of(row.MapId), row => ["Upgrade/" + Machine(row)]);
        // An icon is optional: an empty one asks for nothing.
        Pictures((DB_MachineConstruction row) => Of(row.MapId), row => row.Icon == "" ? [] : ["ExtraIcon/" + row.Icon]);
        // Some are called differently in each village.
        Texts((DB_Material row) => Of(row.Map),
            row => [.. new[] { "Name_Material/", "Desc_Material/" }.Select(family => Localisation.Has($"{family}{row.Result}None")
                ? $"{family}{row.Result}None" : family + row.Result)]);
        Pictures((DB_Material row) => Of(row.Map), row => ["Material/" + row.Result]);
        Texts((DB_Stat _) => Feature.Village, row => ["Name_Stat/" + row.Stat, "Desc_Stat/" + row.Stat]);
        // Each meal is itself a key and has a second one with "Desc" behind it, so a row with 3
        // meals asks for 6 texts.
        Texts((DB_FoodOffer _) => Feature.Village, row => [.. row.MealType, .. row.MealType.Select(meal => meal + "Desc")]);
        Texts((DB_ChestConfig _) => Feature.Village, row => [row.Type + "Chest"]);
        Pictures((DB_Stat _) => Feature.Village, row => ["Stat/" + row.Stat]);
        Figures((DB_Monster _) => Feature.Village, row => ["Monster/" + row.MonsterId]);
        Figures((DB_ConfigBuyer row) => Of(row.MapId), row => ["Buyer/" + row.Source]);
        // Ordinary villages are named by number and side villages by event: map 2 asks for
        // "Name_Village/2", while 300 asks for the name of event 3.
        Texts((DB_Map row) => Of(row.MapId), row => ["Name_Village/" + (row.MapId < 100 ? row.MapId : (RemoteEventType)(row.MapId / 100))]);
        // Of would put maps below 100 under Village, but their building templates belong to
        // Construction.
        Templates((DB_BuildConstruction row) => row.MapId < 100 ? Feature.Construction : Of(row.MapId), row => ["Construction/" + row.Source]);
        // Rows of DB_SourceConstruction carry no map, so the maps are found through the buildings
        // that use the source.
        var homes = DataManager.Base.Map.Dictionary.Values.SelectMany(map => map.Construction.Values.Select(building => (building.Source, map.MapId)))
            .ToLookup(home => home.Source, home => home.MapId);
        // The lowest map decides. A source used on maps 2 and 301 counts as Construction, one used
        // on 301 alone belongs to that side village, and one used nowhere gets 0 and so
        // Construction.
        Templates((DB_SourceConstruction row) => homes[row.Source].DefaultIfEmpty().Min() is var map and >= 100 ? Of(map) : Feature.Construction,
            row => ["UI/UpgradePanel/" + row.UpgradePanel, "UI/UpgradeItem/" + row.UpgradeItem, "UI/UpgradeTier/" + row.UpgradeTier]);
        // A TipId that is the name of a feature belongs to that feature, any other to Village.
        // Size 3 asks for the tips _0, _1 and _2 and for the plain key without a number.
        Texts((DB_LoadingTips row) => Enum.TryParse<Feature>(row.TipId, out var theme) ? theme : Feature.Village,
            row => [.. Enumerable.Range(0, row.Size).Select(i => $"LoadingTips/{row.TipId}_{i}"), "LoadingTips/" + row.TipId]);
        Texts((DB_Mission _) => Feature.Missions, row => ["Mission/" + new RequireData(row.Mission).Type]);
        Pictures((DB_MissionType _) => Feature.Missions, row => row.Icon == "" ? [] : ["ExtraIcon/" + row.Icon]);
    }

    /// <summary>
    /// Outfit 0 is the hero's plain look, so the rules on outfits ask for no name or picture of it.
    /// </summary>
    void CheckHeroes()
    {
        Texts((DB_Hero _) => Feature.Heroes, row => ["Hero_Name/" + row.HeroId, "Hero_Desc/" + row.HeroId, "Name_Job/" + row.Job]);
        Pictures((DB_Hero _) => Feature.Heroes, row => ["Hero/" + row.HeroId, "Job/" + row.Job]);
        Texts((DB_SkinHero _) => Feature.Skins, row => row.SkinId == 0 ? [] : ["Skin_Name/" + row.SkinName]);
        Pictures((DB_SkinHero _) => Feature.Skins, row => row.SkinId == 0 ? [] : [$"Hero/{row.HeroId}_{row.SkinId}"]);
        Texts((DB_SkinVillager _) => Feature.Village, row => ["Skin_Name/Villager" + row.SkinId]);
        Pictures((DB_SkinVillager _) => Feature.Village, row => ["SkinVillageAvatar/" + row.SkinId]);
        // The place of receipt may be empty, and then the frame's own text is all that is asked
        // for.
        Texts((DB_FrameAvatar _) => Feature.Skins, row => ["Setting/Frame_Avatar_" + row.FrameId, .. Named("Setting/", row.PlaceOfReceipt)]);
        Pictures((DB_FrameAvatar _) => Feature.Skins, row => ["FrameAvatar/" + row.FrameId]);
        Texts((DB_Gear _) => Feature.Gear, row => ["Name_Gear/" + row.GearId]);
        Pictures((DB_Gear _) => Feature.Gear, row => ["Gear/" + row.GearId]);
    }

    /// <summary>
    /// Pictures of skills are asked for through the heroes that use them, but texts through the
    /// skills themselves, so enemy skills need texts too.
    /// </summary>
    void CheckFights()
    {
        Pictures((DB_HeroBattle _) => Feature.Campaign, row => ["BattleHeroAvatar/" + row.HeroId, "BattleIconSkill/" + row.SkillId]);
        Pictures((DB_EnemyBattle _) => Feature.Campaign, row => ["BattleEnemyAvatar/" + row.EnemyId]);
        Texts((DB_Skill _) => Feature.Campaign, row =>
            ["Name_Skill/" + row.SkillId, "Description_Skill/" + row.SkillId, "Deed_Skill/" + row.SkillId, "Call_Skill/" + row.SkillId]);
        Texts((DB_TroopBattle _) => Feature.Campaign, row => ["Name_Troop/" + row.TroopId, "Description_Troop/" + row.TroopId]);
        Pictures((DB_TroopBattle _) => Feature.Campaign, row => ["TroopFace/" + row.TroopId]);
        Texts((DB_MapReward _) => Feature.Campaign, row => ["Name_Map_Battle/" + row.MapId]);
        Texts((DB_EnemyBattle _) => Feature.Campaign, row => ["Enemy_Name/" + row.EnemyId]);
        // Here the row holds the whole key, so nothing is put before it.
        Texts((DB_BossRaidBuff _) => Feature.BossRaid, row => [row.KeyDescription]);
        Texts((DB_AdventureBuff _) => Feature.Adventure, row => [row.DescKey]);
    }

    void CheckShops()
    {
        Texts((DB_Package _) => Feature.Offers, row => ["Package_Name/" + row.Type, "Package_Desc/" + row.Type]);
        // A package of an event belongs to the feature that has the same name as the event. Either
        // template may be left empty.
        Templates((DB_Package row) => row.Event == nameof(RemoteEventType.None) ? Feature.Offers : Read.Member<Feature>(row.Event),
            row => [.. Named("UI/ShopPack/", row.SourceShop), .. Named("UI/Package/", row.SourceMain)]);
        Pictures((DB_GemPack _) => Feature.Shop, row => ["GemPack/" + row.GemId]);
        Pictures((DB_TimeMachine _) => Feature.Shop, row => ["TimeMachine/" + row.TimeMachineId]);
        Texts((DB_BattlePassTask _) => Feature.BattlePass, row => [.. Named("BattlePass/Tag_", row.Tag)]);
        Texts((DB_BattlePassReward _) => Feature.BattlePass, row => ["BattlePass/Battle_Pass_Name_" + row.BattlePassId]);
        Texts((DB_MiningTool _) => Feature.Mining, row => ["Mining/" + row.Type, $"Tooltip_Description/{row.Type}Desc"]);
        Texts((DB_CityRaceConfig _) => Feature.CityRace, row => ["CityRace/" + row.Race, $"Tooltip_Description/{row.Race}Desc"]);
        Texts((DB_PuzzleCollect _) => Feature.Puzzle, row => ["Puzzle/" + row.PuzzleId]);
    }

    /// <summary>
    /// These tables belong to side villages, and the map of each row tells which feature is asked.
    /// </summary>
    void CheckSideVillages()
    {
        Pictures((DB_BazaarShopItem row) => Of(row.MapId), row => ["BazaarShop/" + row.Icon]);
        Pictures((DB_SkillUniverse row) => Of(row.MapId), row => ["SkillUniverse/" + row.Icon]);
        // The name goes by icon but the description by the kind of skill, so skills of one kind
        // share a description.
        Texts((DB_SkillUniverse row) => Of(row.MapId), row => [$"Name_SkillUniverse/{row.Icon}_0", "Desc_SkillUniverse/" + new SkillUniverseData(row.Skill).Type]);
    }

    /// <summary>
    /// These four differ in the word used in the report and in the place that is searched.
    /// </summary>
    void Texts<T>(Func<T, Feature> feature, Func<T, string[]> keys) where T : TableRow<T>, ITableRow => Ask("text", Localisation.Has, feature, keys);
    void Pictures<T>(Func<T, Feature> feature, Func<T, string[]> names) where T : TableRow<T>, ITableRow => Ask("picture", Sprites.Has, feature, names);
    void Figures<T>(Func<T, Feature> feature, Func<T, string[]> paths) where T : TableRow<T>, ITableRow => Ask("figure", Rigs.Has, feature, paths);
    void Templates<T>(Func<T, Feature> feature, Func<T, string[]> paths) where T : TableRow<T>, ITableRow => Ask("template", Engine.Templates.Has, feature, paths);

    void Ask<T>(string what, Predicate<string> has, Func<T, Feature> feature, Func<T, string[]> names) where T : TableRow<T>, ITableRow
    {
        // Many rows ask for the same.
        var asked = new HashSet<string>();
        // The set lives as long as one call of Ask, so a name asked for by two tables can be
        // reported or counted for both.
        Rows.Each((T row) =>
        {
            var of = feature(row);
            // Add comes first, so a name is marked at its first asking, whether it exists or not.
            // Later rows with the same name pass, and the first row's feature bears what is
            // missing.
            string[] missing = [.. names(row).Where(name => asked.Add(name) && !has(name))];
            if (missing.Length == 0) return null;
            if (Features.IsBuilt(of)) return $"there is no {what} {string.Join(", ", missing)}";
            // Counts names and not rows: a row that lacks 2 texts adds 2.
            _later[of] = _later.GetValueOrDefault(of) + missing.Length;
            return null;
        });
    }

    /// <summary>
    /// Lets an optional name be spread into a list: an empty one adds nothing.
    /// </summary>
    static string[] Named(string family, string name) => name == "" ? [] : [family + name];
    /// <summary>
    /// Maps from 100 up belong to the event in their hundreds: 250 / 100 gives 2, and the feature
    /// is the one named like event 2. So each such event needs a feature of the same name.
    /// </summary>
    internal static Feature Of(int map) => map < 100 ? Feature.Village : Read.Member<Feature>(((RemoteEventType)(map / 100)).ToString());
    /// <summary>
    /// Joins the building's type and the machine: machine 2 in a building of type X gives "X_2".
    /// The building is looked up by map, since the row holds just its key there.
    /// </summary>
    static string Machine(DB_MachineConstruction row) => $"{DataManager.Base.Map.Dictionary[row.MapId].Construction[row.Construction].Type}_{row.Machine}";
}
