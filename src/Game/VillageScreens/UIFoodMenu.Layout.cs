partial class UIFoodMenu
{
    const float Card = 240;

    [Template("Views/UIFoodMenu")]
    static SceneObject Build()
    {
        var view = new UIFoodMenu();
        var cards = new[] { MealType.SimpleMeal, MealType.StandardMeal, MealType.NutritiousMeal }.Select(Meal).ToArray();
        view._meals = [.. cards.Select(card => card.Get<UIMeal>()!)];
        return Kit.Popup(view, "UIFoodMenu/Title", 860, 820,
            Ui.Row(20, cards).At(Align.UpperCenter, 0, -10),
            UIUpgradeHeroInMain.Build(out view._uiUpgradeHeroInMain).At(Align.LowerCenter, 0, 94),
            Ui.Bar("Green", 700).Keep(out view._slider).At(Align.LowerCenter, 0, 24));
    }

    static SceneObject Meal(MealType type)
    {
        var meal = new UIMeal { _type = type };
        meal._heroLvRequirement = Ui.Box("Requirement").With(Ui.Text("", 26, ink: true).Keep(out meal._txtHeroLvRequirement).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 18)).Fill(10, 0, 10));
        return Ui.Picture("Kit/Well", type.ToString()).Size(Card, 410).With(new LayoutElement { PreferredWidth = Card, PreferredHeight = 410 }, meal).With(
            Ui.Picture("Food/0").Keep(out meal._mealIcon).Size(150, 150).At(Align.UpperCenter, 0, -22),
            Ui.Picture("MealServedStatus/0").Keep(out meal._servedStatus).Size(56, 56).At(Align.UpperRight, -8, -8),
            Ui.Term(type.ToString(), 34, ink: true).Set<Label>(text => text.MinSize = 20).At(Align.UpperCenter, 0, -186).Size(Card - 20, 44),
            Ui.Row(8, Ui.Picture("Stat/Hungry").Size(44, 44), Ui.Text("", 36, ink: true).Keep(out meal._mealFilling)).At(Align.UpperCenter, 0, -238),
            meal._heroLvRequirement.Stretch(Align.LowerCenter, 84, 0));
    }
}
