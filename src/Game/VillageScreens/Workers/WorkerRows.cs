namespace Brindlemoor.Game;

/// <summary>Rows about the people of a building, for every screen that shows them.</summary>
static class WorkerRows
{
    internal const float Side = 80;
    /// <summary>The button that shows who will leave.</summary>
    internal const float Leaving = 116;
    /// <summary>From one villager to the next, and what all of a building have on its sheet.</summary>
    internal const float Step = 104, Crew = 524, Ways = Crew - 16;
    /// <summary>The same without the switch for work at night.</summary>
    internal const float WaysByDay = Leaving + Side + 84;
    /// <summary>How high such a place is.</summary>
    internal const float High = 190;
    /// <summary>Between two of them, so that nobody's tools lie over his neighbour.</summary>
    internal const float Apart = 18;
    /// <summary>How wide the plate is that says how many could be sent, and how far from the places.</summary>
    internal const float Free = 156, BesideFree = 10;
    /// <summary>How wide it is what somebody says.</summary>
    internal const float Words = 178;
    public const float Width = 930;

    static readonly Emitter Snores = Crafts.Snores with { Size = new(26, 36), Life = new(0.9f, 1.3f) };

    /// <summary>One place to work, with whoever does it there and says what keeps him from it. His name is on the board before him.</summary>
    public static readonly Template<UIActorPickWorker> Person = new("UI/Workers/Person", static () => Stand(54, 1.04f));

    static SceneObject Stand(float feet, float near)
    {
        const float width = Step;
        var slot = new UIActorPickWorker();
        var place = new SceneObject("Place").Size(width, High).Room().With(new Image { Color = Color.Clear }, new Button { Clicked = slot.OnClick, Feedback = Feedback.None }).With(slot).With(
            Vacant(out slot._plus).At(Align.LowerCenter, 0, feet - 16).Keep(out slot.targetImg),
            Ui.Still("Kit/Seat").Size(108, 48).At(Align.LowerCenter, 0, feet - 11).Keep(out slot._seat),
            UIVillager.Build(out slot._person, near).At(Align.LowerCenter, 0, feet),
            Ui.Still("Act/Pot").Set<SceneObject>(static pot => pot.Transform.LocalScale = new(0.52f)).At(Align.LowerCenter, 90, feet - 10).Keep(out slot._pot),
            Bed(out slot._head).At(Align.LowerCenter, 0, feet + 2).Keep(out slot._bed),
            Ui.Text("", 30).Set<Label>(static text => text.MinSize = 22).Keep(out slot._txtName).At(Align.LowerCenter, 0, -4).Size(width - 4, 40),
            Ui.Picture("CommonIcon/Hungry", "Status").Size(46, 46).At(Align.UpperRight, 32, -34).Keep(out slot.targetStatusImg).Keep(out slot.targetStatus),
            Ui.Picture("Kit/Badge_Blue", "Level").Size(104, 40).With(PanelParts.Icon("Sign/Lock", 26).At(Align.MiddleLeft, 9, 1), Ui.Text("", 26).Fill(36, 2, 6, 0).Keep(out slot.txtRequireAmount))
                .At(Align.LowerCenter, 0, feet - 34).Keep(out slot.objRequire),
            Ui.Picture("Kit/Speech", "Says").Size(Words, 66).With(new Button { Clicked = slot.Explain, Feedback = Feedback.Scale })
                .With(Ui.Text("", 34, ink: true).Set<Label>(static text => text.MinSize = 22).Keep(out slot._txtSays).Fill(14, 8, 14, 6))
                .At(Align.UpperLeft, 82, 0).Keep(out slot._says));
        return place;
    }

    /// <summary>The outline of whoever could work there.</summary>
    internal static SceneObject Vacant(out SceneObject plus) => Ui.Still("Kit/Vacant", "Free").Set<Image>(static sign => sign.KeepsAspect = true).Size(106, 148)
        .With(Ui.Still("Kit/Plus").Size(56, 56).Keep(out plus).At(Align.MiddleCenter, 0, -34));

    /// <summary>Somebody sleeps in it.</summary>
    internal static SceneObject Bed(out Image head) => Ui.Still("Kit/Bed").Size(Step - 4, 118).With(
        PanelParts.Icon("CommonIcon/Worker_On", 92).Keep(out head).At(Align.LowerCenter, 0, 32),
        new SceneObject("Snores").Size(10, 10).With(new ParticleGraphic { Emitter = Snores }).At(Align.UpperCenter, 26, -20),
        Ui.Still("Kit/Blanket").Size(Step + 4, 62).At(Align.LowerCenter, 0, -6));

    /// <summary>The same on a card, which places his words and name.</summary>
    internal static readonly Template<UIActorPickWorker> Listed = new("UI/Workers/Listed", static () => Stand(38, 1.1f));

    /// <summary>How many work here, beside a button that calls somebody back.</summary>
    static SceneObject Count(UIPickWorker row) => new SceneObject("Count").Size(Leaving + Side + 20, 76).With(
        Remove(row).At(Align.MiddleLeft), Ui.Text("", 36, ink: true).Set<Label>(number => row.numberWorkers = number).At(Align.MiddleRight, 0, 2).Size(Side, 50));

    static SceneObject Remove(UIPickWorker row) =>
        Change(Ui.Row(0, PanelParts.Icon("Sign/Minus", 30), PanelParts.Icon("CommonIcon/Worker_On", 66).Keep(out row._leaver)), "Remove", row.RemoveWorker, "Blue_Small",
            Leaving).Keep(out row.imgRemove);

    static SceneObject Add(UIPickWorkerManagement row)
    {
        (row.spActive, row.spInActive) = (Sprites.Find("Kit/Button_Green_Small"), Sprites.Find("Kit/Button_Pale_Small"));
        return Change(Ui.Picture("Sign/Plus").Size(40, 40), "Add", row.AddWorker).Keep(out row.imgAdd).Set<SceneObject>(add => row._addSign = add.Children[0].Get<Image>()!);
    }

    /// <summary>Who works here, for the upgrade screen, and behind a tap on them the button that calls somebody back and the switch for work at night.</summary>
    public static SceneObject People(out UIPickWorkerUpgrade row, out UIOTWorker nights)
    {
        var words = Ui.Text("", 32).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 24));
        var free = Ui.Picture("Kit/Counter", "Free").Room(Free, 130).With(words.Fill(10, 8, 10, 8));
        row = new UIPickWorkerUpgrade { _txtFree = words.Get<Label>(), _free = free, _places = new LayoutElement() };
        free.With(new Button { Clicked = row.AddWorker, Feedback = Feedback.None });
        var people = Ui.Picture("Kit/Glow", "Workers").Set<Image>(static ground => ground.Color = Color.Clear)
            .With(row, new LayoutElement { MinWidth = Crew, PreferredWidth = Crew }, new Button { Clicked = row.Click, Feedback = Feedback.None }).With(
            Ui.Row(BesideFree, Ui.Row(Apart).Named("Places").With(row._places).Keep(out row.content), free).Keep(out row._faces),
            Ui.Picture("Kit/Well", "Ways").Keep(out row._ways).With(Ui.Row(18, Overtime(out nights), Count(row)).Keep(out row._buttons)),
            // What somebody says above it is not meant by who taps here.
            Ui.Picture("Kit/Counter", "Unfold").With(new Button { Clicked = row.Turn, Feedback = Feedback.None }).Size(58, 58).Keep(out row._sign).At(Align.LowerRight, -2, 4).With(
                Ui.Still("Sign/Down").Size(26, 18).Keep(out row._more).At(Align.MiddleCenter, 0, -1),
                Ui.Row(8, PanelParts.Icon("Stat/ProfitOt", 38), Ui.Term("OT/Night", 28), Quick(nights)).Keep(out row._moon).At(Align.MiddleCenter)));
        row._nights = nights;
        row._highLightFx = PanelParts.Pulsing(people);
        return people;
    }

    /// <summary>The same switch where nothing has been unfolded yet: one sees whether they work tonight.</summary>
    static SceneObject Quick(UIOTWorker nights)
    {
        const float size = 0.68f;
        var choice = Ui.Switch(false, _ => nights.Toggle()).Set<Toggle>(toggle => nights._quick = toggle);
        choice.Transform.LocalScale = new(size, size, 1);
        return new SceneObject("Quick").Room(choice.Rect.Size.X * size, 44).With(choice.At(Align.MiddleCenter));
    }

    /// <summary>The switch for work at night; the moon and the word beside it say what it is.</summary>
    static SceneObject Overtime(out UIOTWorker row)
    {
        row = new UIOTWorker();
        var moon = Ui.Row(4, PanelParts.Icon("Stat/ProfitOt", 40), PanelParts.Caption("OT/Word", 22)).With(new Image { Color = Color.Clear }, new Button { Clicked = row.Explain });
        return Ui.Row(8, moon, Choice(row)).Named("Overtime").With(row);
    }

    /// <summary>A building in the window of all villagers, with who works there and the buttons that change it.</summary>
    public static readonly Template<UIPickWorkerManagement> PickLine = new("UI/Workers/Line", static () =>
    {
        var row = new UIPickWorkerManagement { _most = WorkCard.Most, slotTemplate = Listed };
        var card = WorkCard.Build(out row._card).With(row);
        (row.content, row.numberWorkers) = (row._card.People, row._card.CountPlaces());
        row._card.Leave(Leaving + 6, Side);
        return card.With(Remove(row).At(Align.LowerLeft, 18, 18), Add(row).At(Align.LowerRight, -18, 18),
            Ui.Still("Kit/Glow").Fill(-14, -14, -14, -14).Keep(out row._glow));
    });

    /// <summary>The same by night, with who works and who sleeps.</summary>
    public static readonly Template<UIOTWorkerInManagement> NightLine = new("UI/Workers/Night", static () =>
    {
        var row = new UIOTWorkerInManagement();
        var card = WorkCard.Build(out row._card).With(row);
        row._card.Leave(0, 132);
        return card.With(Choice(row).At(Align.LowerRight, -22, 20));
    });

    static SceneObject Choice(UIOTWorker row) => new SceneObject("Toggle").Size(124, 64).Room().With(new Button { Clicked = row.Toggle })
            .With(Half("Kit/Switch_On", 1).Keep(out row.objOn), Half("Kit/Switch_Off", -1).Keep(out row.objOff)).Keep(out row.objToggle);

    static SceneObject Half(string look, int side) => Ui.Picture(look).Fill().With(Ui.Picture("Kit/Knob").At(side > 0 ? Align.MiddleRight : Align.MiddleLeft, -4 * side));

    static SceneObject Change(SceneObject face, string name, Action clicked, string color = "Green_Small", float width = Side) =>
        Ui.Button(color, face.At(Align.MiddleCenter, 0, 4), clicked, width).Room(width, 68).Set<Button>(static button => button.Feedback = Feedback.Scale).Named(name);
}
