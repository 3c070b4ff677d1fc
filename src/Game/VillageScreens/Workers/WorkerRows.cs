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
        var remove = Change("Sign/Minus", "Remove", row.RemoveWorker, 60).Keep(out row.imgRemove);
        remove.Children[0].Size(32, 32);
        return Ui.Row(12, Ui.Row(6).Named("Places").Keep(out row.content), remove);
    }

    /// <summary>Sends somebody. Where all places are taken stands how many there are.</summary>
    static SceneObject Send(UIPickWorker row)
    {
        var add = Change("Sign/Plus", "Add", row.AddWorker, 112).Keep(out row.imgAdd);
        row._addSign = add.Children[0].Get<Image>()!;
        add.With(Ui.Text("", 34, ink: true).Keep(out row.numberWorkers).Fill().Keep(out row._full));
        return add;
    }

    /// <summary>Who works here and whether they do at night, for the upgrade screen.</summary>
    public static SceneObject People(out UIPickWorkerUpgrade row, out UIOTWorker nights) =>
        new SceneObject("People").With(new RowLayout { Spacing = 14, ExpandsHeight = true }).With(PickUpgrade(out row), Overtime(out nights));

    static SceneObject PickUpgrade(out UIPickWorkerUpgrade row)
    {
        row = new UIPickWorkerUpgrade { _most = 4 };
        var strip = PanelParts.Strip("Workers", Height).Set<LayoutElement>(static place => place.PreferredWidth = 590).With(row).With(Places(row).At(Align.MiddleLeft, 16), Send(row).At(Align.MiddleRight, -14));
        row._highLightFx = PanelParts.Pulsing(strip);
        return strip;
    }

    /// <summary>The switch for work at night.</summary>
    static SceneObject Overtime(out UIOTWorker row)
    {
        row = new UIOTWorker();
        return PanelParts.Strip("Overtime", Height).Set<LayoutElement>(static place => (place.PreferredWidth, place.FlexibleWidth) = (370, 0)).With(row).With(
            PanelParts.Icon("Stat/ProfitOt", 56).At(Align.MiddleLeft, 14), Ui.Term("OT", 29, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 20)).At(Align.UpperLeft, 80, -10).Size(146, 38),
            Hours(row).Set<Label>(static text => (text.Align, text.Size, text.MinSize) = (TextAlign.Start, 26, 18)).At(Align.LowerLeft, 80, 12).Size(146, 34), Choice(row).At(Align.MiddleRight, -14));
    }

    /// <summary>A building in the window of all villagers, with who works there.</summary>
    public static readonly Template<UIPickWorkerManagement> PickLine = new("UI/Workers/Line", static () =>
    {
        var row = new UIPickWorkerManagement();
        return Line(row, out row._uiIconConstruction, out row.constructionMainTitle).With(
            Places(row).At(Align.LowerLeft, LineHeight + 4, 12), Send(row).At(Align.MiddleRight, -16));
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
    public static SceneObject Night(UIOTWorker row) => Ui.Row(20, Hours(row), Choice(row));

    static SceneObject Hours(UIOTWorker row) => Ui.Text("", 30, ink: true).Set<Label>(static hours => hours.Color = PanelParts.Soft).Keep(out row.txtTime);

    static SceneObject Choice(UIOTWorker row) => new SceneObject("Toggle").Size(124, 64).With(new LayoutElement { PreferredWidth = 124, PreferredHeight = 64 }, new Button { Clicked = row.Toggle })
            .With(Half("Kit/Switch_On", 1).Keep(out row.objOn), Half("Kit/Switch_Off", -1).Keep(out row.objOff)).Keep(out row.objToggle);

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
