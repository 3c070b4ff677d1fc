/*
 * Opens the sheets, tasks, rewards, heroes and windows of a large village and collects texts that
 * are cut off or too small to read. One theory drives it for four maps and picture sizes: it opens
 * something, lets time run so that the layout is done, and has the active labels examined.
 * Findings go into a shared set and fail nothing at first, so a single run reports all of them
 * when the set and the run's errors are checked at the end.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Looks for errors and for texts that end in three points, in villages with the largest numbers and the longest names.</summary>
[Collection("Game")]
public sealed class CutTextTests
{
    /// <summary>
    /// Picks the windows out of the template paths and is then cut off, because GameScene.Show is
    /// given the bare name.
    /// </summary>
    const string Views = "Views/";

    /// <summary>They show a thing that they have to be told, or end the game.</summary>
    static readonly HashSet<string> About =
    [
        "UIAchievementsInfo", "UIBattleSpeedUpRequire", "UIBossRaidWin", "UIFoodMenu", "UIGearEvolveEffect", "UIHeroGear", "UIHeroGearEvolve", "UIHeroGearInfo", "UIHeroGearList",
        "UIHeroInfoDetailItemNormal", "UIHeroSkinNormal", "UIInfoMailReward", "UIOpenChest", "UIOpenChestAutomate", "UIOpenGearBox", "UIOpenPuzzleBox", "UIOpenSkinBox",
        "UIFeature", "UIFeatureEffect", "UIDeleteAccount", "UIDeleteAccountConfirm", "UIDeleteAccountWait", "UILock", "UIPopupFake",
    ];

    /// <summary>
    /// Being a set, it reports a text once per place, however often it's looked at. xUnit builds a
    /// new instance for each case, so it starts empty.
    /// </summary>
    readonly HashSet<string> _cut = [];

    sealed class Asker : MonoEntity;

    [Theory]
    [InlineData(0, 1080, 1920), InlineData(1, 1080, 1920), InlineData(2, 3440, 1440), InlineData(3, 1080, 1920)]
    public void Every_window_opens_without_an_error_and_its_texts_fit(int map, int width, int height)
    {
        // Set before the village is built, so that its interface is laid out for this size from
        // the start.
        Screen.Window = new PlayArea(width, height).Window;
        using var village = new LivingVillage(30, map);
        // Goes before Raise, because it writes the furnace's tier itself, from 0 upwards.
        LookAtTiers(village.Run, LivingVillage.Buildings.GetOnly(ConstructionType.Furnace)!);
        SettledVillage.Raise(int.MaxValue);
        SettledVillage.Staff();
        village.Run.Run(1);
        for (var greeting = 0; greeting < WorkerActor.Greetings; greeting++) Speech.Spawn(Vector2.Zero, Localisation.Get($"Villager/Hello_{greeting}"));
        village.Run.Run(0.1);
        Look("village");

        var next = village.Run.Find<UIMissionItemNext>()!;
        var ahead = village.Run.Find<UIButtonNextMission>()!;
        for (var task = 0; task < DataManager.Base.Map.Data.Mission!.Data.Count; task++)
        {
            // Init and the Exit below belong together: the item is released before the next task
            // is put into it.
            next.Init(new MissionItemData(null, task));
            ahead.ShowLast(1);
            // The names find their places before the next picture.
            village.Run.Run(0.02);
            Look($"task {task}");
            next.Exit();
        }
        foreach (var building in LivingVillage.Buildings.All)
        {
            building.Press!.Click();
            village.Run.Run(0.5);
            Look($"{building.Entity.Type}");
            LookForTinyFigures(building.Entity.Type);
        }
        // Shows the heroes in fives, with the rest in a last, smaller group: 12 heroes would make
        // windows of 5, 5 and 2.
        foreach (var heroes in DataManager.Save.HeroNormal.Dictionary.Where(static hero => hero.Value.IsCollected).Select(static hero => hero.Key).Chunk(5))
        {
            GameScene.Instance!.Show<UILoot>(heroes.Select(static hero => new HeroFragmentData { Hero = hero, Value = 1 }.ToLootData()).ToList());
            village.Run.Run(1.5);
            Look("rewards");
            GameScene.Instance.Hide<UILoot>();
            village.Run.Run(0.5);
        }
        foreach (var hero in DataManager.Save.HeroNormal.Dictionary.Keys)
        {
            // A hero in the save for whom the asset has no entry can't be shown and is passed
            // over.
            if (Assets.Get<SOHero>().Get(hero) is not { } shown) continue;
            GameScene.Instance!.Show<UIHeroDetailNormal>(shown);
            village.Run.Run(0.1);
            Look($"hero {hero}");
        }
        GameScene.Instance!.Hide<UIHeroDetailNormal>();
        // There every window can be opened.
        if (map >= 2) LookIntoWindows(village.Run);
        Assert.Empty(_cut);
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>What a building makes and uses is read at a glance.</summary>
    void LookForTinyFigures(ConstructionType building)
    {
        const float least = 25.9f;
        // A building whose sheet has no active panel is passed over without a finding.
        if (GameScene.Instance!.View<UIUpgradeConstruction>()?.GetEngine<UIUpgradeConstructionMain>()?.Panel is not { Object.IsActive: true } panel) return;
        // The size counts as it's seen, that is, times the scale of the panel: letters of 30 at a
        // scale of 0.8 are 24 and get reported, while 26 at full scale passes.
        foreach (var label in panel.GetAllInChildren<Label>())
            if (label.Object.IsActive && label.Text.Length > 0 && label.Layout.Size * panel.Transform.LocalScale.X is < least and var size)
                _cut.Add($"{building}: {label.Text} in letters of {size:0}");
    }

    /// <summary>Each names its price and other buildings.</summary>
    void LookAtTiers(GameRun run, BaseConstruction furnace)
    {
        // The saved tier is itself the counter, so the furnace is left at the count of tiers, one
        // past the last index: with 3 tiers it shows 0, 1 and 2 and stays at 3.
        for (furnace.Save.Tier = 0; furnace.Save.Tier < furnace.Entity.Tier.Count; furnace.Save.Tier++)
        {
            GameScene.Instance!.Show<UIUpgradeConstruction>(furnace)!.GetEngine<UIUpgradeConstructionMain>()!.UpgradeTier(false);
            run.Run(0.2);
            Look($"furnace {furnace.Save.Tier}");
        }
    }

    void LookIntoWindows(GameRun run)
    {
        // The names are sorted and copied before the first window opens, so the order is the same
        // in each run and later changes to the templates don't disturb the loop.
        foreach (var name in Templates.Paths.Where(static path => path.StartsWith(Views, StringComparison.Ordinal)).Select(static path => path[Views.Length..])
            .Where(static name => !About.Contains(name) && !name.Contains("Main") && !name.Contains("Loading")).Order().ToArray())
        {
            // A name for which no view comes back is skipped, so it gives no finding either.
            if (GameScene.Instance!.Show(name) is not { } view) continue;
            run.Run(0.5);
            Look(name);
            foreach (var tab in view.GetAllInChildren<TabDirection>())
            {
                tab.OnClick();
                run.Run(0.2);
                Look(name);
            }
            view.Hide();
        }
    }

    void Look(string where)
    {
        // Inactive labels and those without width or height are left out, since nobody can see
        // them whatever their layout says.
        foreach (var label in Scenes.FindAll<Label>())
            if (label.Object.IsActive && label.Layout.IsCut && label.Rect.Size is { X: > 0, Y: > 0 }) _cut.Add($"{where}: {label.Text}");
    }
}
