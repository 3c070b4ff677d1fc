/*
 * Builds three gallery scenes: a grid of sample rewards, a wall of buttons that open reward
 * screens, and a page of prices. Rewards are written as short texts separated by semicolons, which
 * Loots turns into LootData. The scenes add a GameScene through Root, so that screens and toasts
 * have somewhere to appear. Pages with values are built empty and filled later: Fills first sets
 * the stock of four materials and then runs the action it was given.
 */
namespace Brindlemoor.Game;

/// <summary>Every kind of reward, and every way to get one.</summary>
static partial class GalleryWidgets
{
    /// <summary>
    /// The order matters, because the "List" way shows the first fourteen entries; a text put in
    /// among them pushes another one out.
    /// </summary>
    static readonly string[] Samples =
    [
        "Material;Wood;1250", "Material;Gem;50", "Material;Plank;-30", "MaterialMinute;Wood;30", "MaterialFix;Stone;80", "RandomMaterialMinute;45",
        "ProductBoost;2", "Stat;SpeedWork;5", "TimeMachine;1;2", "TimeTicket;3", "BattleTicket;Campaign;5", "MiningTool;Pickaxe;4",
        "HeroFragment;2;12", "HeroFragment;Epic;3", "HeroFragment;8;5", "SkinHero;1;1;1", "SkinVillager;4;1", "FrameAvatar;2", "ConstructionFragment;2;5", "ConstructionFragment;5",
        "RandomSkillFragment;4", "Chest;Wood;1", "Chest;Epic;2", "Chest;Legendary;1", "ChestAutomate;Rare;Chest;1", "SkinBox;Gacha;2;1;0.5_SkinHero;0.5_SkinVillager",
        "Gear;Rare;1;0;1", "GearRandom;Ultimate;1", "GearBox;Epic;1", "PuzzleFragmentRandom;3;1", "PuzzlePice;20", "PuzzleBox;4;1",
        "BattlePassPoint;100", "SoarToNewHeight;0;3", "CityRacePoint;15", "MoonPriestessRandom;2", "MoonPriestessGhost;1",
    ];

    /// <summary>
    /// The grid hands out its row while the page is built, and the elements are evaluated in order,
    /// so the row is known by the time Fills is made. Its contents arrive only when Fills starts.
    /// </summary>
    [Scene("Gallery.Rewards")]
    static IEnumerable<SceneObject> Rewards() =>
    [
        .. Page("Rewards", LootRow.Grid(out var all, 6, 14).At(Align.UpperCenter, 0, -10)),
        Root().With(new Fills { Fill = () => all.Set(Loots(Samples)) }),
    ];

    /// <summary>
    /// Range takes a start and a count, so the hero buttons cover 0 to 49 and 100 to 110.
    /// GameScene.Instance is read on the tap, since Root is built after the buttons. The buttons
    /// carry their names as object names, and the "Hint" way looks up an object by such a name.
    /// </summary>
    [Scene("Gallery.Reveals")]
    static IEnumerable<SceneObject> Reveals() =>
    [
        .. Page("Reveals", new SceneObject("Ways").With(new GridLayout { Cell = new(400, 100), Spacing = new(24, 24), Columns = 2, Align = Align.UpperCenter })
            .With([.. Ways.Concat(Enumerable.Range(0, 50).Concat(Enumerable.Range(100, 11)).Select(Newcomer))
                .Select(way => Ui.Button("Green", Ui.Text(way.Name, 36).Fill(0, 10, 0, 0), () => way.Open(GameScene.Instance!), 400).Named(way.Name))])
            .Fill(0, 0, 0, 20)),
        Root(),
    ];

    /// <summary>Half of it can be paid: the player has 500 of everything.</summary>
    [Scene("Gallery.Prices")]
    static IEnumerable<SceneObject> Prices()
    {
        // Collects what has to be set later. The local functions below add to it while the page is
        // laid out, and Fills runs the entries in that same order.
        var fill = new List<Action>();
        // Returns the line still without a price; the closure keeps this call's own component, so
        // several lines do not mix.
        SceneObject Need(string price)
        {
            var line = PriceParts.Require(out UIRequireMaterial need);
            fill.Add(() => need.Set(new MaterialData(price)));
            return line;
        }
        SceneObject Time()
        {
            var line = PriceParts.Require(out UIRequireTime need);
            fill.Add(() => need.Set(TimeSpan.FromMinutes(90)));
            return line;
        }
        // The button gets its success handler and location before its price, and Enter comes last,
        // when nothing is left to set. The text waits for the same moment.
        SceneObject Buy(string color, string price, string text)
        {
            var made = PriceParts.Button(color, out var button, out var label);
            fill.Add(() =>
            {
                label.Text = text;
                button.Init().OnSuccess(() => Scenes.Find<UIToast>()?.Show("Bought", ToastType.Normal)).SetLocation(Location.Upgrade);
                button.SetData(new MaterialData(price)).Enter();
            });
            return made;
        }
        // With a stock of 500, Wood 240 and Gem 20 can be paid, while Stone 80000, Plank 9000 and
        // Gem 900 cannot, so both looks stand side by side.
        return
        [
            .. Page("Prices", Ui.Column(40,
                Ui.Row(16, Need("Wood;240"), Need("Stone;80000"), Time()),
                Ui.Row(24, Buy("Green_Large", "Wood;240", "Build"), Buy("Green_Large", "Plank;9000", "Build")),
                Ui.Row(24, Buy("Yellow_Large", "Gem;20", "Claim x3"), Buy("Yellow_Large", "Gem;900", "Finish")))),
            Root().With(new Fills { Fill = () => fill.ForEach(one => one()) }),
        ];
    }

    /// <summary>
    /// The lambdas run on the tap, so the loot is parsed anew at each opening. "Flight" and
    /// "Shower" ignore the scene because they play their effect from an asset.
    /// </summary>
    internal static readonly (string Name, Action<GameScene> Open)[] Ways =
    [
        ("List", scene => scene.Show<UILoot>(Loots(Samples[..14]))),
        ("Few", scene => scene.Show<UILoot>(Loots("Material;Gem;50", "HeroFragment;2;12", "Material;Wood;250"))),
        ("Chest", scene => scene.Show<UIOpenChest>(new ChestOpenData(new ChestData("Epic;1"), Loots("Material;Wood;250", "HeroFragment;2;3", "HeroFragment;8;2", "Material;Gem;20")))),
        ("Gear box", scene => scene.Show<UIOpenGearBox>(new GearBoxOpenData(new GearBoxData("Epic;1"), Loots("Gear;Rare;1;0;1", "Gear;Ultimate;3;0;1")))),
        ("Outfits", scene => scene.Show<UIOpenSkinBox>(new SkinBoxOpenData(new SkinBoxData("Gacha;201;1"), Loots("SkinVillager;4;1", "SkinHero;1;1;1")))),
        ("Puzzle", scene => scene.Show<UIOpenPuzzleBox>(new PuzzleBoxOpenData(new PuzzleBoxData("3;1"), Loots("PuzzleFragment;0;1;1", "PuzzleFragment;1;2;1")))),
        ("Flight", _ => Assets.Get<SOLootEffect2>().Effect(Loots("Material;Wood;120", "Material;Gem;5", "HeroFragment;2;3"), null, false, 1.2f)),
        ("Shower", _ => Assets.Get<SOLootEffect>().Effect(new LootData("Material;Gem;9"), null, null, 1)),
        ("Hint", scene => scene.View<UIHint>()?.ShowMaterial(Scenes.FindObject("Hint")!.Transform.Position, new MaterialData("Wood;5"))),
        ("Chest hint", scene => ChestHint.Show(scene.View<UIHint>()!, new Vector3(1040, 1850, 0), new ChestData("Epic;1"))),
        ("Gift", scene => scene.Show<UIRewardFullScreen>()?.Set("Reward/Title", "Congrats on you first purchase. Here are your rewards",
            Loots("Material;Gem;500", "HeroFragment;8;5", "Chest;Epic;1"), 24, null)),
        ("Settings", scene => scene.Show<UISetting>()),
        ("Away", scene => scene.Show<UIOfflineNormal>()),
        ("Star", scene => scene.Show<UINewStar>(new NewStar(new Hero(DataManager.Base.Hero.Data[RemoteEventType.None][7], new HeroSave(7) { Star = 2 }),
            [new("ExtraIcon/Upgrade", "Highest level", "20", "30"), new("HeroStat/ReduceCost", "Costs", "-4%", "-6%"), new("HeroStat/ATK", "Attack", "120", "180"),
                new("HeroStat/HP", "Health", "900", "1350")],
            1))),
        ("Outfit", scene => scene.Show<UINewSkinVillager>(new List<SkinVillagerData> { new() { SkinId = 9 } })),
    ];

    /// <summary>
    /// Gives a hero the same shape as an entry of Ways, so that both can be joined into one run of
    /// buttons.
    /// </summary>
    internal static (string Name, Action<GameScene> Open) Newcomer(int hero) => ($"Hero {hero}", scene => scene.Show<UINewHero>(new List<int> { hero }));

    /// <summary>
    /// Takes single texts as well as a whole array, and parses them at once, so a text that
    /// LootData rejects fails in this call.
    /// </summary>
    static List<LootData> Loots(params IEnumerable<string> texts) => [.. texts.Select(text => new LootData(text))];

    /// <summary>
    /// StartsRoot has to be on the same object as the GameScene, because it leads that scene
    /// through Init, Enter and Exit.
    /// </summary>
    static SceneObject Root() => GameScene.Build(new GameScene(), UIToast.Build()).With(new StartsRoot());

    /// <summary>Fills a page as a screen does that opens.</summary>
    sealed class Fills : Component
    {
        internal required Action Fill { get; init; }

        protected override void OnStarted()
        {
            // The stock is written before Fill, so prices are compared with 500 from the start.
            // The MaterialData only serves to reach Save by its type. A price in another material
            // needs that type added to this list.
            foreach (var type in new[] { MaterialType.Wood, MaterialType.Stone, MaterialType.Plank, MaterialType.Gem }) new MaterialData { Type = type }.Save.Value = 500;
            Fill();
        }
    }
}
