partial class UIFoodMenu
{
    const float Card = 270, Height = 440, Gap = 18, Tag = 116, Below = 40;

    [Template("Views/UIFoodMenu")]
    static SceneObject Build()
    {
        var view = new UIFoodMenu();
        var cards = new[] { MealType.SimpleMeal, MealType.StandardMeal, MealType.NutritiousMeal }.Select(Meal).ToArray();
        view._meals = [.. cards.Select(card => card.Get<UIMeal>()!)];
        var cook = UIUpgradeHeroInMain.Build(out view._uiUpgradeHeroInMain);
        return Kit.Popup(view, "UIFoodMenu/Title", 3 * Card + 2 * Gap + 72, 850,
            Ui.Row(Gap, cards).At(Align.UpperCenter),
            cook.At(Align.UpperLeft, 0, -Height - Below),
            // Beside the cook stands what he is on the way to.
            Ui.Bar("Green", Card + 10).Keep(out view._slider).With(Ui.Text("", 28).Set<Label>(static text => text.MinSize = 20).Keep(out view._txtCook).Fill(12, 3)).At(Align.UpperRight, 0, -Height - Below - (Tag - 44) / 2),
            Ui.Text("", 30, ink: true).Keep(out view._txtBest).Set<Label>(static text => (text.MinSize, text.Color, text.Wrap) = (22, PanelParts.Soft, true)).At(Align.UpperRight, 0, -Height - Below).Size(Card + 10, Tag),
            Ui.Button("Green", Ui.Text("", 38).Keep(out view._txtRise).At(Align.MiddleCenter, 0, 4), view._uiUpgradeHeroInMain.OnClick, 420).Keep(out view._rise).Named("Rise").At(Align.LowerCenter));
    }

    static SceneObject Meal(MealType type)
    {
        var meal = new UIMeal { _type = type };
        return Ui.Picture("Kit/Well", type.ToString()).Size(Card, Height).Keep(out meal._ground)
            .With(new LayoutElement { PreferredWidth = Card, PreferredHeight = Height }, meal, new Button { Clicked = meal.OnClick, Feedback = Feedback.Scale }).With(
            Ui.Picture("Food/0").Keep(out meal._mealIcon).Size(180, 180).At(Align.UpperCenter, 0, -16),
            Ui.Picture("MealServedStatus/0").Keep(out meal._servedStatus).Size(64, 64).At(Align.UpperRight, -8, -8),
            Ui.Term(type.ToString(), 36, ink: true).At(Align.UpperCenter, 0, -200).Size(Card - 20, 46),
            Ui.Row(8, Ui.Picture("Stat/Hungry").Size(56, 56), Ui.Text("", 50, ink: true).Keep(out meal._mealFilling), PanelParts.Caption("Name_Stat/Hungry", 32)).At(Align.UpperCenter, 0, -252),
            Ui.Text("", 30, ink: true).Set<Label>(static text => (text.Wrap, text.Color) = (true, PanelParts.Soft)).Keep(out meal._txtHeroLvRequirement).At(Align.LowerCenter, 0, 18).Size(Card - 30, 84));
    }
}
