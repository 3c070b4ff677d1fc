/*
 * Builds the strip on a building's sheet that shows its level, output, progress and bonuses, with
 * a button to raise it. One calculator is made first and handed to each view as it is created, so
 * they work from the same level and price. Labels, icons and bars are then laid out, and each is
 * stored in the field of the view that later fills it. The views are attached to the objects they
 * describe, so a view that switches its own object off takes that part of the layout with it.
 */
namespace Brindlemoor.Game;

/// <summary>How a building looks that is raised by its level alone.</summary>
static class LevelLayout
{
    const float Height = 352;

    public static SceneObject Build()
    {
        var calculator = new UIUpgradeConstructionCalculator();
        var (level, time, progress) = (Of<UIUpgradeConstructionLevel>(), Of<UIUpgradeConstructionTimeWork>(), Of<UIUpgradeConstructionProgress>());
        var (product, next, reward) = (Of<UIUpgradeConstructionProduct>(), Of<UIUpgradeConstructionNextBonus>(), Of<UIUpgradeConstructionRewardBonus>());
        // Needed before the strip is put together, since the figure below is built around this
        // same item.
        product._product = new UIMaterialItem { type = LootType.Material };
        // The view sits on the row itself, so when it finds no multiplier worth showing, the
        // level, icon and factor vanish together.
        var bonus = Ui.Row(16, Ui.Text("", 32, ink: true).Keep(out next._txtNextLevel), PanelParts.Icon("Stat/Dragon", 52), Ui.Text("", 40, ink: true).Keep(out next._txtNextBonus)).With(next);
        // The calculator is found first: the others read it.
        return PanelParts.Strip("Level", Height).With(new UIUpgradeConstructionBaseConstruction(), calculator).With(
            Ui.Text("", 44, ink: true).Keep(out level.txtLevel).With(level).At(Align.UpperLeft, 30, -16).Size(400, 60),
            Ui.Row(34, PanelParts.Figure(product._product, "Material"), Ui.Row(8, PanelParts.Icon("Stat/TimeWork", 52), Ui.Text("", 36, ink: true).Keep(out time._time))
                .With(time)).With(product).At(Align.UpperRight, -30, -16),
            Ui.Bar("Green", 920).Keep(out progress._imgFill).With(progress).At(Align.UpperCenter, 0, -92),
            bonus.At(Align.UpperLeft, 30, -148), LootRow.Build(out reward._bonus, 0.5f).With(reward).At(Align.UpperRight, -30, -144),
            Hold(Of<UIUpgradeConstructionLevelUp>()).At(Align.LowerCenter, 0, 14));

        T Of<T>() where T : MachineLevelView, new() => new() { _calculator = calculator };
    }

    static SceneObject Hold(UIUpgradeConstructionLevelUp up)
    {
        // Shared by the view and the button: the view sets its callbacks, while its image and name
        // are filled in below as the button is built.
        var hold = up.btnUpgrade = new ButtonLongPressListener { spActive = Sprites.Find("Kit/Button_Green_Large"), spInActive = Sprites.Find("Kit/Button_Disabled_Large") };
        up._materialItem = new UIMaterialItem { type = LootType.Material };
        var price = Ui.Row(8, PanelParts.Icon("Material/Cash", 48).Set<Image>(icon => up._materialItem.imgIcon = icon),
            Ui.Text("", 36).Set<Label>(text => up._materialItem.txtValue = text)).With(up._materialItem);
        var button = Ui.Picture("Kit/Button_Green_Large", "Upgrade").Size(460, 118).Set<Image>(face => hold.image = face).With(hold, new Button())
            .With(Ui.Row(18, Ui.Text("", 40).Set<Label>(name => hold._nameButton = name), price).At(Align.MiddleCenter, 0, 6));
        up._highLightFx = PanelParts.Pulsing(button);
        // The view belongs to the outer object and not to the button, because it hides the button
        // at the maximum and shows the other text in its place.
        return new SceneObject("Raise").Size(460, 118).With(up).With(button, Ui.Term("MAX", 44, ink: true).Keep(out up.objMax).At(Align.MiddleCenter));
    }
}
