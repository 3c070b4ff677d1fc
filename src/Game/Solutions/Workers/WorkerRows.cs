/*
 * Builds the rows about workers, hours and pictures that other screens put into their layouts.
 * Each builder with an out parameter hands back the component beside the object, so that the
 * screen can drive it. Pick is the base for PickUpgrade, and Overtime wraps Night, which can also
 * stand alone. All strips share one shape through Strip.
 */
namespace Brindlemoor.Game;

/// <summary>Rows about the people of a building, for every screen that shows them.</summary>
static class WorkerRows
{
    const float Height = 92, SlotSize = 66;

    /// <summary>One place to work.</summary>
    public static readonly Template<UIActorPickWorker> Slot = new("UI/Workers/Slot", BuildSlot);

    /// <summary>Who works here, with the buttons that change it.</summary>
    public static SceneObject Pick<T>(out T row) where T : UIPickWorker, new()
    {
        // Any kind of UIPickWorker fits this row. It is made first, as the two buttons below call
        // its methods, and it holds both looks of a button for switching between them.
        var pick = row = new T { spActive = Sprites.Find("Kit/Button_Green_Small"), spInActive = Sprites.Find("Kit/Button_Disabled_Small") };
        return Strip("Workers", Height).With(pick).With(
            Ui.Row(6).Named("Places").Keep(out pick.content).At(Align.MiddleLeft, 20),
            Ui.Row(12, Change("Sign/Minus", "Remove", pick.RemoveWorker).Keep(out pick.imgRemove), Change("Sign/Plus", "Add", pick.AddWorker).Keep(out pick.imgAdd)).At(Align.MiddleRight, -16));
    }

    /// <summary>The same on the upgrade screen.</summary>
    public static SceneObject PickUpgrade(out UIPickWorkerUpgrade row)
    {
        // The type of row makes Pick create a UIPickWorkerUpgrade, so places and buttons are the
        // same as in the plain row.
        var strip = Pick(out row);
        // Starts switched off. The effect and the strip must hold this same object, or the effect
        // would steer a motion that moves nothing.
        var motion = new ScaleMotion { enable = false, start = new(0.94f, 0.94f, 1), duration = 0.18f, count = 3 };
        row._highLightFx = new UIHighLightFx { _posEff = strip, _motion = motion };
        return strip.With(motion, row._highLightFx);
    }

    /// <summary>The switch for work at night.</summary>
    public static SceneObject Overtime(out UIOTWorker row)
    {
        // Has to exist before Night is called, which binds its Toggle and fills in the text and
        // both halves of the switch.
        row = new UIOTWorker();
        return Strip("Overtime", Height).With(row).With(
            Ui.Row(14, Icon("Stat/ProfitOt", 56), Ui.Term("OT", 34, ink: true)).At(Align.MiddleLeft, 20),
            Night(row).At(Align.MiddleRight, -16));
    }

    /// <summary>The hours, and whether they are worked.</summary>
    public static SceneObject Night(UIOTWorker row) => Ui.Row(20,
        Ui.Text("", 34, ink: true).Keep(out row.txtTime),
        new SceneObject("Toggle").Size(124, 64).With(new LayoutElement { PreferredWidth = 124, PreferredHeight = 64 }, new Button { Clicked = row.Toggle })
            .With(Half("Kit/Switch_On", 1).Keep(out row.objOn), Half("Kit/Switch_Off", -1).Keep(out row.objOff)).Keep(out row.objToggle));

    /// <summary>
    /// Minimum and preferred height are equal, so a crowded column can't squeeze the strip, while
    /// its width may grow.
    /// </summary>
    public static SceneObject Strip(string name, float height) =>
        Ui.Picture("Kit/Well", name).Size(980, height).With(new LayoutElement { PreferredHeight = height, MinHeight = height, FlexibleWidth = 1 });

    public static SceneObject Icon(string picture, float size) =>
        Ui.Picture(picture, "Icon").Size(size, size).Set<Image>(static image => image.KeepsAspect = true).With(new LayoutElement { PreferredWidth = size, PreferredHeight = size });

    /// <summary>
    /// The side turns both the edge and the offset: 1 puts the knob at the right with -4, -1 at the
    /// left with 4, each time 4 inwards.
    /// </summary>
    static SceneObject Half(string look, int side) => Ui.Picture(look).Fill().With(Ui.Picture("Kit/Knob").At(side > 0 ? Align.MiddleRight : Align.MiddleLeft, -4 * side));

    static SceneObject Change(string sign, string name, Action clicked) =>
        Ui.Button("Green_Small", Ui.Picture(sign).Size(44, 44).At(Align.MiddleCenter, 0, 4), clicked, 96).Set<Button>(static button => button.Feedback = Feedback.Scale).Named(name);

    static SceneObject BuildSlot()
    {
        var slot = new UIActorPickWorker();
        // The status picture is kept twice, as an image whose picture can be changed and as an
        // object that can be hidden.
        return Ui.Picture("CommonIcon/Worker_On", "Place").Size(SlotSize, SlotSize).Keep(out slot.targetImg)
            .With(new LayoutElement { PreferredWidth = SlotSize, PreferredHeight = SlotSize }, new Button { Clicked = slot.OnClick }).With(slot).With(
                Ui.Picture("CommonIcon/Hungry", "Status").Size(34, 34).At(Align.UpperRight, 8, 8).Keep(out slot.targetStatusImg).Keep(out slot.targetStatus),
                Ui.Picture("Kit/Badge", "Level").Size(64, 28).With(Ui.Text("", 20).Fill(2, 2, 2, 0).Keep(out slot.txtRequireAmount)).At(Align.LowerCenter, 0, -8).Keep(out slot.objRequire));
    }
}
