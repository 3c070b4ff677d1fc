namespace Brindlemoor.Game;

/// <summary>Rows about the people of a building, for every screen that shows them.</summary>
static class WorkerRows
{
    const float Height = 96, SlotSize = 78, LineWidth = 930, LineHeight = 156;

    /// <summary>One place to work.</summary>
    public static readonly Template<UIActorPickWorker> Slot = new("UI/Workers/Slot", BuildSlot);

    static SceneObject Places(UIPickWorker row)
    {
        // To send somebody is what the player is here for; to call somebody back stays in the background.
        (row.spActive, row.spInActive, row.spRemove) = (Sprites.Find("Kit/Button_Green_Small"), Sprites.Find("Kit/Button_Disabled_Small"), Sprites.Find("Kit/Button_Pale_Small"));
        return Ui.Row(6).Named("Places").Keep(out row.content);
    }

    static SceneObject Buttons(UIPickWorker row)
    {
        var add = Change("Sign/Plus", "Add", row.AddWorker, 112).Keep(out row.imgAdd);
        row._addSign = add.Children[0].Get<Image>()!;
        add.With(Ui.Picture("Sign/Check", "Full").Set<Image>(static sign => (sign.TakesTaps, sign.Color) = (false, Color.Hex("#5FB548"))).Size(50, 50).Keep(out row._full).At(Align.MiddleCenter));
        var remove = Change("Sign/Minus", "Remove", row.RemoveWorker, 76).Keep(out row.imgRemove);
        row.imgRemove.Color = Color.White.WithAlpha(0.6f);
        remove.Children[0].Size(30, 30).Set<Image>(static sign => sign.Color = PanelParts.Soft.WithAlpha(0.7f));
        return Ui.Row(12, remove, add);
    }

    /// <summary>How many of the places are taken.</summary>
    static SceneObject Count(UIPickWorker row) => Ui.Text("", 30, ink: true).Set<Label>(static text => text.Color = PanelParts.Soft).Keep(out row.numberWorkers).Size(110, 44);

    /// <summary>Who works here, with the buttons that change it, for the upgrade screen.</summary>
    public static SceneObject PickUpgrade(out UIPickWorkerUpgrade row)
    {
        row = new UIPickWorkerUpgrade();
        var strip = PanelParts.Strip("Workers", Height).With(row).With(Places(row).At(Align.MiddleLeft, 20), Count(row).At(Align.MiddleRight, -236), Buttons(row).At(Align.MiddleRight, -16));
        row._highLightFx = PanelParts.Pulsing(strip);
        return strip;
    }

    /// <summary>The switch for work at night.</summary>
    public static SceneObject Overtime(out UIOTWorker row)
    {
        row = new UIOTWorker();
        return PanelParts.Strip("Overtime", Height).With(row).With(
            Ui.Row(14, PanelParts.Icon("Stat/ProfitOt", 56), Ui.Term("OT", 34, ink: true)).At(Align.MiddleLeft, 20),
            Night(row).At(Align.MiddleRight, -16));
    }

    /// <summary>A building in the window of all villagers, with who works there.</summary>
    public static readonly Template<UIPickWorkerManagement> PickLine = new("UI/Workers/Line", static () =>
    {
        var row = new UIPickWorkerManagement();
        return Line(row, out row._uiIconConstruction, out row.constructionMainTitle).With(
            Count(row).At(Align.UpperRight, -250, -14),
            Places(row).At(Align.LowerLeft, LineHeight + 4, 12), Buttons(row).At(Align.MiddleRight, -16));
    });

    /// <summary>The same with its nights.</summary>
    public static readonly Template<UIOTWorkerInManagement> NightLine = new("UI/Workers/Night", static () =>
    {
        var row = new UIOTWorkerInManagement();
        return Line(row, out row._uiIconConstruction, out row.constructionName).With(Night(row).At(Align.MiddleRight, -16));
    });

    static SceneObject Line(Component row, out UIIconConstruction icon, out Label name) => Ui.Picture("Kit/Well", "Line").Size(LineWidth, LineHeight)
        .With(new LayoutElement { PreferredWidth = LineWidth, PreferredHeight = LineHeight }).With(row).With(
            PanelParts.Building(out icon, LineHeight - 24).At(Align.MiddleLeft, 12),
            Ui.Text("", 36, ink: true).Keep(out name).At(Align.UpperLeft, LineHeight + 6, -10).Size(380, 48));

    /// <summary>The hours, and whether they are worked.</summary>
    public static SceneObject Night(UIOTWorker row) => Ui.Row(20,
        Ui.Text("", 30, ink: true).Set<Label>(static hours => hours.Color = PanelParts.Soft).Keep(out row.txtTime),
        new SceneObject("Toggle").Size(124, 64).With(new LayoutElement { PreferredWidth = 124, PreferredHeight = 64 }, new Button { Clicked = row.Toggle })
            .With(Half("Kit/Switch_On", 1).Keep(out row.objOn), Half("Kit/Switch_Off", -1).Keep(out row.objOff)).Keep(out row.objToggle));

    static SceneObject Half(string look, int side) => Ui.Picture(look).Fill().With(Ui.Picture("Kit/Knob").At(side > 0 ? Align.MiddleRight : Align.MiddleLeft, -4 * side));

    static SceneObject Change(string sign, string name, Action clicked, float width) =>
        Ui.Button("Green_Small", Ui.Picture(sign).Size(44, 44).At(Align.MiddleCenter, 0, 4), clicked, width).Set<Button>(static button => button.Feedback = Feedback.Scale).Named(name);

    static SceneObject BuildSlot()
    {
        var slot = new UIActorPickWorker();
        return Ui.Picture("CommonIcon/Worker_On", "Place").Size(SlotSize, SlotSize).Keep(out slot.targetImg)
            .With(new LayoutElement { PreferredWidth = SlotSize, PreferredHeight = SlotSize }, new Button { Clicked = slot.OnClick }).With(slot).With(
                Ui.Picture("CommonIcon/Hungry", "Status").Size(34, 34).At(Align.UpperRight, 8, 8).Keep(out slot.targetStatusImg).Keep(out slot.targetStatus),
                Ui.Picture("Kit/Badge", "Level").Size(76, 36).With(Ui.Text("", 26).Fill(2, 2, 2, 0).Keep(out slot.txtRequireAmount)).At(Align.LowerCenter, 0, -8).Keep(out slot.objRequire));
    }
}
