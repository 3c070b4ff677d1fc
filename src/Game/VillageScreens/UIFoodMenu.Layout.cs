using Brindlemoor.Game;

partial class UIFoodMenu
{
    /// <summary>The kitchen, and where the dishes stand on its table; below it hangs what is told of each.</summary>
    const float Kitchen = 560, Table = 150, Stand = 124, Dish = 184;
    const float Card = 300, Told = 190, Brief = 124, Gap = 18, Below = 78, Leader = 116;
    /// <summary>How much nearer the cook stands without a way below the meals, and once there is nothing more to tell of those.</summary>
    const float Lone = (Below - Gap) / 2, Near = Told - Brief + Below - Gap, Aside = (3 * Card + 2 * Gap - UIUpgradeHeroInMain.Wide) / 2;

    /// <summary>How large the dishes are, from the simplest to the feast.</summary>
    static readonly float[] Grander = [0.8f, 0.94f, 1.1f];

    const float Height = Kitchen + Gap + Told + Below + Leader + 144;

    [Template("Views/UIFoodMenu")]
    static SceneObject Build()
    {
        var view = new UIFoodMenu();
        var cards = new[] { MealType.SimpleMeal, MealType.StandardMeal, MealType.NutritiousMeal }.Select(Meal).ToArray();
        view._meals = [.. cards.Select(card => card.Get<UIMeal>()!)];
        var hero = UIUpgradeHeroInMain.Build(out view._uiUpgradeHeroInMain);
        const float width = 3 * Card + 2 * Gap, rest = width - UIUpgradeHeroInMain.Wide - Gap, foot = Kitchen + Gap + Told;
        return Kit.Popup(view, "UIFoodMenu/Title", width + 72, Height,
            Vignette.Framed(width, Kitchen,
                Ui.Still("Room/Kitchen").Fill(),
                UIHero.Build(out view._cook, 1).At(Align.LowerCenter, 0, 108),
                Ui.Still("Room/Table").Stretch(Align.LowerCenter, Table),
                Ui.Picture("Kit/Speech", "Says").Size(290, 120).Keep(out view._says)
                    .With(Ui.Text("", 38, ink: true).Keep(out view._txtSays).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 24)).Fill(20, 12, 20, 12),
                    Ui.Picture("Kit/Speech_Tail").At(Align.LowerLeft, 30, -22)).At(Align.UpperRight, -14, -14)).At(Align.UpperCenter),
            Ui.Row(Gap, cards).At(Align.UpperCenter, 0, Stand + Dish - Kitchen),
            // The cook's way runs along below the meals.
            Ui.Bar("Green", width, small: true).Keep(out view._slider).At(Align.UpperCenter, 0, -foot - 20),
            Ui.Box("Cook").Keep(out view._foot).With(hero.At(Align.UpperLeft, 0, -foot - Below),
            Ui.Text("", 34, ink: true).Keep(out view._txtBest).Set<Label>(static text => (text.MinSize, text.Wrap) = (26, true)).At(Align.UpperRight, -12, -foot - Below)
                .Size(rest - 24, Leader).Set<Label>(static text => text.Align = TextAlign.Center),
            Ui.Button("Green", Ui.Text("", 38).Set<Label>(static text => text.MinSize = 24).Keep(out view._txtRise).Fill(16, 14, 16, 6),
                view._uiUpgradeHeroInMain.OnClick, rest).Keep(out view._rise).Named("Rise").At(Align.UpperRight, 0, -foot - Below - 8)));
    }

    /// <summary>The dish on the table, and below it for how long it fills. Today's lies before a ribbon.</summary>
    static SceneObject Meal(MealType type)
    {
        const float height = Dish + Stand + Gap + Told;
        var meal = new UIMeal { _type = type };
        meal._shape = isBrief =>
        {
            var size = Grander[(int)type];
            meal._mealIcon.Object.Size((Card - 50) * size, Dish * size).At(Align.UpperCenter, 0, (size - 1) * Dish);
            var told = isBrief ? Brief : Told;
            meal._ground.Object.Stretch(Align.LowerCenter, told).Rect.AnchoredPosition = new(0, Told - told);
        };
        return new SceneObject(type.ToString()).Size(Card, height)
            .With(new Image { Color = Color.Clear }, new LayoutElement { PreferredWidth = Card, PreferredHeight = height }, meal,
                new Button { Clicked = meal.OnClick, Feedback = Feedback.Scale }).With(
            Ui.Picture("Food/0").Set<Image>(static dish => dish.KeepsAspect = true).Keep(out meal._mealIcon).Size(Card - 50, Dish).At(Align.UpperCenter),
            Ui.Picture("MealServedStatus/0").Keep(out meal._servedStatus).Size(68, 68).At(Align.UpperRight, -22, 30 - Dish),
            Ui.Still("Kit/Ribbon_Yellow", "Served").Keep(out meal._ribbon).Size(Card - 30, 92).At(Align.LowerCenter, 0, Told + Gap + 10)
                .With(Ui.Text("", 32).Set<Label>(static text => text.MinSize = 20).Keep(out meal._txtServed).Fill(44, 22, 44, 8)),
            Ui.Still("Kit/Well_On", "Told").Keep(out meal._ground).Stretch(Align.LowerCenter, Told).With(
                Ui.Term(type.ToString(), 42, ink: true).Set<Label>(static text => text.MinSize = 26).At(Align.UpperCenter, 0, -12).Size(Card - 24, 52),
                Ui.Text("", 34, ink: true).Keep(out meal._mealFilling).Set<Label>(static text => (text.MinSize, text.Color) = (24, PanelParts.Better))
                    .At(Align.UpperCenter, 0, -64).Size(Card - 30, 44),
                Ui.Text("", 30, ink: true).Set<Label>(static text => (text.MinSize, text.Wrap) = (22, true)).Keep(out meal._txtHeroLvRequirement).At(Align.LowerCenter, 0, 12).Size(Card - 30, 70),
                Ui.Still("Kit/Next").Size(28, 34).At(Align.MiddleLeft, -23).Set<SceneObject>(next => next.Active = type > MealType.SimpleMeal)));
    }
}
