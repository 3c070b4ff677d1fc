using Brindlemoor.Game;

partial class UIFoodMenu
{
    /// <summary>What is seen of the kitchen, and how much of it is below that.</summary>
    const float Kitchen = 372, Room = 560, Table = 150, Sunk = 104;
    /// <summary>Each dish stands on a card, above what is told of it.</summary>
    const float Plate = 212, Dish = 184, Card = 300, Told = 190, Brief = 124, Gap = 18, Below = 78, Leader = 116;
    /// <summary>How much nearer the cook stands without a way below the meals, and once there is nothing more to tell of those.</summary>
    const float Lone = (Below - Gap) / 2, Near = Told - Brief + Below - Gap, Aside = (3 * Card + 2 * Gap - UIUpgradeHeroInMain.Wide) / 2;

    /// <summary>How wide each of them is that stands on the table.</summary>
    const float Portion = 150;

    /// <summary>How large the dishes are, from the simplest to the feast.</summary>
    static readonly float[] Grander = [0.8f, 0.94f, 1.1f];

    const float Height = Kitchen + Gap + Plate + Told + Below + Leader + 144;

    [Template("Views/UIFoodMenu")]
    static SceneObject Build()
    {
        var view = new UIFoodMenu();
        var cards = new[] { MealType.SimpleMeal, MealType.StandardMeal, MealType.NutritiousMeal }.Select(Meal).ToArray();
        view._meals = [.. cards.Select(card => card.Get<UIMeal>()!)];
        var hero = UIUpgradeHeroInMain.Build(out view._uiUpgradeHeroInMain);
        const float width = 3 * Card + 2 * Gap, rest = width - UIUpgradeHeroInMain.Wide - Gap, foot = Kitchen + Gap + Plate + Told;
        return Kit.Popup(view, "UIFoodMenu/Title", width + 72, Height,
            Vignette.Framed(width, Kitchen,
                Ui.Still("Room/Kitchen").Keep(out view._kitchen).Size(width - 20, Room).At(Align.LowerCenter, 0, -Sunk),
                UIHero.Build(out view._cook, 1).At(Align.LowerCenter, 0, 108 - Sunk),
                // Somebody always stirs the next pot.
                Vignette.Villager("1", "Cook", 1.9f, 0).At(Align.LowerCenter, -196, 134 - Sunk),
                Ui.Still("Room/Table").Size(width - 20, Table).At(Align.LowerCenter, 0, -Sunk),
                Ui.Still("Act/Pot").Set<SceneObject>(static pot => pot.Transform.LocalScale = new(0.88f)).At(Align.LowerCenter, -326, 4),
                Served(view, 78), Served(view, 222), Served(view, 366),
                Ui.Picture("Kit/Speech", "Says").Size(290, 120).Keep(out view._says)
                    .With(Ui.Text("", 38, ink: true).Keep(out view._txtSays).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 24)).Fill(20, 12, 20, 12),
                    Ui.Picture("Kit/Speech_Tail").At(Align.LowerLeft, 30, -22)).At(Align.UpperRight, -14, -14)).At(Align.UpperCenter),
            Ui.Row(Gap, cards).At(Align.UpperCenter, 0, -Kitchen - Gap),
            // The cook's way runs along below the meals.
            Ui.Bar("Green", width, small: true).Keep(out view._slider).At(Align.UpperCenter, 0, -foot - 20),
            Ui.Box("Cook").Keep(out view._foot).With(hero.At(Align.UpperLeft, 0, -foot - Below),
            Ui.Text("", 34, ink: true).Keep(out view._txtBest).Set<Label>(static text => (text.MinSize, text.Wrap) = (26, true)).At(Align.UpperRight, -12, -foot - Below)
                .Size(rest - 24, Leader).Set<Label>(static text => text.Align = TextAlign.Center),
            Ui.Button("Green", Ui.Text("", 38).Set<Label>(static text => text.MinSize = 24).Keep(out view._txtRise).Fill(16, 14, 16, 6),
                view._uiUpgradeHeroInMain.OnClick, rest).Keep(out view._rise).Named("Rise").At(Align.UpperRight, 0, -foot - Below - 8)));
    }

    /// <summary>Today's dish, ready to be taken from the table.</summary>
    static SceneObject Served(UIFoodMenu view, float x) => new SceneObject("Served").Size(Portion, Portion).With(
        Ui.Still("Kit/Disc", "Shadow").Set<Image>(static shadow => shadow.Color = Color.Hex("#5A1E3C66")).Size(124, 20).At(Align.LowerCenter, 4, -5),
        Ui.Still("Food/0").Set<Image>(dish => view._served = [.. view._served, dish]).At(Align.LowerCenter)).At(Align.LowerCenter, x, 20);

    /// <summary>The dish, and below it for how long it fills. Today's has a ribbon.</summary>
    static SceneObject Meal(MealType type)
    {
        const float height = Plate + Told;
        var meal = new UIMeal { _type = type };
        meal._shape = isBrief =>
        {
            var size = Grander[(int)type];
            meal._mealIcon.Object.Size((Card - 50) * size, Dish * size).At(Align.UpperCenter, 0, Dish * size - Plate);
            meal._ground.Object.Fill(0, isBrief ? Told - Brief : 0);
            // Where others tell what they need there is room for it.
            meal._ribbon.Object.At(isBrief ? Align.UpperCenter : Align.LowerCenter, 0, isBrief ? 40 : -12);
        };
        return new SceneObject(type.ToString()).Size(Card, height)
            .With(new Image { Color = Color.Clear }, new LayoutElement { PreferredWidth = Card, PreferredHeight = height }, meal,
                new Button { Clicked = meal.OnClick, Feedback = Feedback.Scale }).With(
            Ui.Still("Kit/Well", "Told").Keep(out meal._ground).With(
                Ui.Term(type.ToString(), 42, ink: true).Set<Label>(static text => text.MinSize = 26).At(Align.UpperCenter, 0, -Plate - 8).Size(Card - 24, 52),
                Ui.Text("", 34, ink: true).Keep(out meal._mealFilling).Set<Label>(static text => (text.MinSize, text.Color) = (24, PanelParts.Better))
                    .At(Align.UpperCenter, 0, -Plate - 60).Size(Card - 30, 44),
                Ui.Text("", 30, ink: true).Set<Label>(static text => (text.MinSize, text.Wrap) = (22, true)).Keep(out meal._txtHeroLvRequirement).At(Align.LowerCenter, 0, 12).Size(Card - 30, 70),
                Ui.Still("Kit/Next").Size(28, 34).At(Align.MiddleLeft, -23).Set<SceneObject>(next => next.Active = type > MealType.SimpleMeal)),
            Ui.Picture("Food/0").Set<Image>(static dish => dish.KeepsAspect = true).Keep(out meal._mealIcon),
            Ui.Picture("MealServedStatus/0").Keep(out meal._servedStatus).Size(64, 64).At(Align.UpperRight, -14, 60 - Plate),
            Ui.Still("Kit/Ribbon_Yellow", "Served").Keep(out meal._ribbon).Size(Card - 24, 92)
                .With(Ui.Text("", 32).Set<Label>(static text => text.MinSize = 20).Keep(out meal._txtServed).Fill(44, 22, 44, 8)));
    }
}
