/*
 * Checks the furnace's sheet by where its buttons lie and what taps on them do, so that no tap
 * meant for one thing sets off another. The tests share one village per test object and open the
 * sheet through a click on the furnace. They keep the places of the switches and the button for
 * the next tier by name, change the tier or the fire, and compare these places with the new ones.
 * One test instead reads how long the fuel lasts.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class FurnaceSheetTests : IDisposable
{
    /// <summary>
    /// xUnit builds the class anew for each test, so each gets its own village, and Dispose ends
    /// it.
    /// </summary>
    readonly Village _village = new();

    static FurnaceConstruction Furnace => (FurnaceConstruction)SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!;

    public void Dispose() => _village.Dispose();

    /// <summary>Whoever clicks where the way to the next tier has been must not put out the fire.</summary>
    [Fact]
    public void Each_button_stays_where_it_has_been()
    {
        // Plenty of goods and every building finished, so that neither price nor a missing
        // building keeps the way to the next tier shut.
        foreach (var good in Enum.GetValues<MaterialType>()) DataManager.Save.MaterialProduct.GetMaterial(good).Value = 1e9;
        foreach (var building in SOConstruction.Instance!.All)
            if (building.Save.Lock) building.Build!.BuildSuccess();
        // Without this lesson the sheet has no switch for the hot fire. The first look finds two
        // buttons, the second three, and the two old ones may not have moved.
        DataManager.Save.Tutorial.Complete.Remove(Lesson.ColdEvening);
        Furnace.SetState(FurnaceType.Normal);
        var first = Look();
        Assert.Equal(["Fire", "NextTier"], first.Keys.Order());
        DataManager.Save.Tutorial.Complete.Add(Lesson.ColdEvening);
        var second = Look();
        Assert.Equal(["Fire", "HotFire", "NextTier"], second.Keys.Order());
        Compare(first, second);
        _village.Run.Find<UIUpgradeConstructionMain>()!.UpgradeTier(false);
        _village.Run.Run(0.3);
        // Kept before the work begins: where this button was, no button that takes goods may lie
        // afterwards, or a second click would pay for something.
        var begun = LessonRoom.Seen(Scenes.FindAll<Button>().Find(static button => button.Object.IsActive && button.Name == "UpgradeTier")!.Object);
        Furnace.UpgradeTier!.Upgrade();
        Compare(second, Look());
        Assert.DoesNotContain(Scenes.FindAll<UIButtonConsumeMaterial>(), pay => pay.Object.IsActive && LessonRoom.Seen(pay.Object).Overlaps(begun));
        // The sheet is open as the work ends.
        Furnace.UpgradeTier.UpgradeSuccess();
        _village.Run.Run(0.6);
        // Looked at first as the open sheet has changed by itself, then once more after closing
        // and opening it, since the two ways may lay it out differently.
        Compare(second, Places());
        Compare(second, Look());
        Furnace.SetState(FurnaceType.Boost);
        Compare(second, Look());
        // One past the last tier, so there may be no next one to show; Compare then just passes
        // over its name.
        Furnace.Save.Tier = Furnace.Entity.Tier.Count;
        Compare(second, Look());
    }

    /// <summary>He had to tap twice: the first tap only closed what he had read.</summary>
    [Fact]
    public void A_tap_beside_a_tip_ends_it_and_does_what_it_was_meant_for()
    {
        Furnace.SetState(FurnaceType.Normal);
        Look();
        _village.Run.Find<UIUpgradePanelFurnace>()!.Explain();
        _village.Run.Run(0.2);
        _village.Run.Tap("Tier");
        _village.Run.Run(0.6);
        // One tap has to do both: the hint is gone, and the sheet has turned to the tier.
        Assert.Null(GameScene.Instance!.View<UIHint>()!.Item);
        Assert.NotNull(_village.Run.Find<UIUpgradeConstructionMain>()!.Tier);
    }

    /// <summary>He began the next tier, and his next click put out the hot fire.</summary>
    [Fact]
    public void No_switch_comes_to_lie_under_the_hand_that_has_begun_a_tier()
    {
        foreach (var good in Enum.GetValues<MaterialType>()) DataManager.Save.MaterialProduct.GetMaterial(good).Value = 1e9;
        foreach (var building in SOConstruction.Instance!.All)
            if (building.Save.Lock) building.Build!.BuildSuccess();
        DataManager.Save.Tutorial.Complete.Add(Lesson.ColdEvening);
        Furnace.SetState(FurnaceType.Boost);
        Look();
        var sheet = _village.Run.Find<UIUpgradeConstructionMain>()!;
        // Kept while the switch is still to be seen, because the tap below goes to this spot after
        // the sheet has changed.
        var hot = GameRun.PlaceOf(((UIUpgradeItemFurnace)sheet.Items[1])._objToggle.Object)!.Value;
        sheet.UpgradeTier(false);
        _village.Run.Run(0.6);
        _village.Run.Tap("UpgradeTier");
        _village.Run.Run(1);
        Assert.True(Furnace.Save.IsInUpgrade);
        _village.Run.Tap(hot);
        Assert.Equal(FurnaceType.Boost, Furnace.FurnaceSave.State);
    }

    /// <summary>
    /// Tells the same store in two ways: as time that is running while the fire burns, and as mere
    /// fuel when it's out.
    /// </summary>
    [Fact]
    public void Nothing_lasts_in_a_cold_furnace()
    {
        Village.Light();
        // The half minute to spare covers what burns while the sheet is opened, so that 30 whole
        // minutes are still told.
        DataManager.Save.MaterialProduct.GetMaterial(Furnace.Supply().Type).Value = 30.5 * Furnace.BurntInAMinute(FurnaceType.Normal).Value;
        DataManager.Save.Tutorial.Complete.Add(Lesson.FirstFire);
        Assert.Equal("Lasts 30 min", Told());
        Furnace.SetState(FurnaceType.Off);
        Assert.Equal("Fuel: 30 min", Told());

        string Told()
        {
            Look();
            return _village.Run.Find<UIUpgradePanelFurnace>()!._txtLeft.Text;
        }
    }

    /// <summary>
    /// Names that are missing from the earlier look are passed over, so it's the callers who check
    /// which buttons there are. A shift of less than 1 is allowed.
    /// </summary>
    static void Compare(Dictionary<string, Vector2> before, Dictionary<string, Vector2> now)
    {
        foreach (var (name, place) in now)
            if (before.TryGetValue(name, out var had)) Assert.True((had - place).Length() < 1, $"{name}: {had} > {place}");
    }

    /// <summary>
    /// Closes the sheet and opens it again, with time for both movements, so that the places are
    /// those of a sheet at rest.
    /// </summary>
    Dictionary<string, Vector2> Look()
    {
        GameScene.Instance!.Hide<UIUpgradeConstruction>();
        _village.Run.Run(0.6);
        Furnace.Press!.Click();
        _village.Run.Run(0.6);
        return Places();
    }

    /// <summary>
    /// Reads the sheet as it stands, without opening it. The first item is the plain fire and the
    /// one after it the hot one; the next tier is entered only if its button is active.
    /// </summary>
    Dictionary<string, Vector2> Places()
    {
        var sheet = _village.Run.Find<UIUpgradeConstructionMain>()!;
        var places = new Dictionary<string, Vector2>();
        foreach (var (i, fire) in sheet.Items.Cast<UIUpgradeItemFurnace>().Index()) places[i == 0 ? "Fire" : "HotFire"] = LessonRoom.Seen(fire._objToggle.Object).Center;
        if (Scenes.FindAll<UIButtonUpgradeConstruction>().Find(static way => way.Object.IsActive) is { } next) places["NextTier"] = LessonRoom.Seen(next.Object).Center;
        return places;
    }
}
