using Brindlemoor.Game;

partial class UIFoodMenu
{
    const float Card = 300, Height = 480, Gap = 18, Below = 86, Leader = 116;

    [Template("Views/UIFoodMenu")]
    static SceneObject Build()
    {
        var view = new UIFoodMenu();
        var cards = new[] { MealType.SimpleMeal, MealType.StandardMeal, MealType.NutritiousMeal }.Select(Meal).ToArray();
        view._meals = [.. cards.Select(card => card.Get<UIMeal>()!)];
        var cook = UIUpgradeHeroInMain.Build(out view._uiUpgradeHeroInMain);
        const float width = 3 * Card + 2 * Gap, rest = width - 540 - Gap;
        return Kit.Popup(view, "UIFoodMenu/Title", width + 72, Height + Below + Leader + 144,
            Ui.Row(Gap, cards).At(Align.UpperCenter),
            // The cook's way runs along below the meals.
            Ui.Bar("Green", width, small: true).Keep(out view._slider).At(Align.UpperCenter, 0, -Height - 24),
            cook.At(Align.UpperLeft, 0, -Height - Below),
            Ui.Text("", 32, ink: true).Keep(out view._txtBest).Set<Label>(static text => (text.MinSize, text.Wrap) = (22, true)).At(Align.UpperRight, 0, -Height - Below).Size(rest, Leader).Set<Label>(static text => text.Align = TextAlign.Center),
            Ui.Button("Green", Ui.Text("", 38).Set<Label>(static text => text.MinSize = 24).Keep(out view._txtRise).Fill(16, 14, 16, 6), view._uiUpgradeHeroInMain.OnClick, rest).Keep(out view._rise).Named("Rise").At(Align.UpperRight, 0, -Height - Below - 8));
    }

    /// <summary>The dish on its table, and for how long it fills.</summary>
    static SceneObject Meal(MealType type)
    {
        var meal = new UIMeal { _type = type };
        return Ui.Picture("Kit/Well", type.ToString()).Size(Card, Height).Keep(out meal._ground)
            .With(new LayoutElement { PreferredWidth = Card, PreferredHeight = Height }, meal, new Button { Clicked = meal.OnClick, Feedback = Feedback.Scale }).With(
            Ui.Box("Table", new Mask()).Fill(12, 236, 12, 12).With(
                Ui.Picture("Kit/Shine").Set<Image>(static light => light.TakesTaps = false).Size(420, 420).At(Align.MiddleCenter),
                Ui.Picture("Kit/Shelf").Set<Image>(static table => table.TakesTaps = false).Stretch(Align.LowerCenter, 76, -4)),
            Ui.Picture("Food/0").Set<Image>(static dish => dish.KeepsAspect = true).Keep(out meal._mealIcon).Size(232, 190).At(Align.UpperCenter, 0, -14),
            Ui.Picture("MealServedStatus/0").Keep(out meal._servedStatus).Size(64, 64).At(Align.UpperRight, -8, -8),
            Ui.Term(type.ToString(), 40, ink: true).Set<Label>(static text => text.MinSize = 26).At(Align.UpperCenter, 0, -254).Size(Card - 24, 50),
            Ui.Text("", 34, ink: true).Keep(out meal._mealFilling).Set<Label>(static text => (text.MinSize, text.Wrap, text.Color) = (24, true, PanelParts.Better)).At(Align.UpperCenter, 0, -304).Size(Card - 30, 84),
            Ui.Text("", 29, ink: true).Set<Label>(static text => (text.MinSize, text.Wrap, text.Color) = (22, true, PanelParts.Soft)).Keep(out meal._txtHeroLvRequirement).At(Align.LowerCenter, 0, 16).Size(Card - 30, 76));
    }
}
