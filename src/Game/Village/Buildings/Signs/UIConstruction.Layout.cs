/*
 * Build makes the parts of a building's sign and joins them into one tree under _sign, with the
 * badge, the bar and the bubble's place on one canvas. It fills the fields that Init and
 * CheckBubble use later, so it has to run before them. Hang adds a line of figures to the same
 * tree, and Place then moves all of it by moving _sign. Wishes picks the notifications, and their
 * order decides which one the bubble shows.
 */
namespace Brindlemoor.Game;

partial class UIConstruction
{
    static readonly Template Arrow = new("UI/Construction/Open", static () =>
    {
        var arrow = Ui.Still("Kit/Arrow_Down", "Arrow").Size(76, 68).At(Align.LowerCenter);
        // Point spawns this from a pool; the motion plays on enable, so a reused arrow hops again.
        return new SceneObject("Open") { Rect = { Size = new Vector2(120, 130) } }.With(new Canvas { InWorld = true },
            new JumpButtonMotion { _content = arrow.Rect, _isPlayOnEnable = true, _delayPerTurn = 0.7f }).With(arrow);
    });

    /// <summary>The sign grows when the camera goes far away.</summary>
    internal static UIConstruction Build(ConstructionType type)
    {
        var ui = new UIConstruction { level = new UILevelConstruction(), progress = new UIProgressConstruction(), notifications = [.. Wishes(type)] };
        var (group, level) = (new CanvasGroup(), ui.level);
        // Names start unseen: UILevelConstruction fades this group in only while it is pointed at
        // or all names are shown.
        level.canvasGroup = new CanvasGroup { Alpha = 0, BlocksTaps = false };
        // Star and job picture are ignored by the row, so ShowLevel makes room for the star
        // itself, with a left padding of 54 instead of 20.
        var badge = Ui.Picture("Kit/Label", "Level").With(level._strip = new RowLayout { Align = Align.MiddleCenter }, new SizeFitter { Width = Fit.Preferred },
            level.canvasGroup, level, level._boost = new())
            .With(Ui.Text("", 31).Keep(out level.txtName), Ui.Picture("Kit/Level").With(new LayoutElement { Ignored = true }).Keep(out level._complete)
                .With(Ui.Still("Sign/Star").Size(32, 32).At(Align.MiddleCenter)).At(Align.MiddleLeft, -6),
                Ui.Picture("Job/Farmer", "Job").Size(44, 44).With(new LayoutElement { Ignored = true }, ui._heroJob = new UIHeroJob()).Keep(out ui._heroJob._icon).At(Align.MiddleRight, 30));
        var bar = Ui.Bar("Green", 240).Keep(out ui.progress.imgValue).With(ui.progress).With(Ui.Text("", 33).Keep(out ui.progress.txtValue).Fill(26, 2),
            Ui.Picture("StateIcon/Work", "Hammer").Size(72, 72).At(Align.MiddleLeft, -24),
            Ui.Picture("TimeTicket/0", "Ticket").Size(72, 72).Keep(out ui.progress._ticket).At(Align.MiddleRight, 30));
        (ui.posLevel, ui.posBubble) = (badge.At(Align.MiddleCenter), new SceneObject("Wish").Size(120, 130).At(Align.LowerCenter));
        // Badge and bar share the middle; CheckBubble hides the badge while the bar is active, and
        // lifts the bubble by AboveBar.
        var sign = new SceneObject("Sign") { Rect = { Size = new Vector2(300, 60) } }.With(new Canvas { InWorld = true }, group).With(badge, ui.posBubble, bar.At(Align.MiddleCenter));
        // The zoom toggle gets the inner group and SignClearOfBars this outer one, so neither
        // overwrites the other's value.
        var whole = new CanvasGroup();
        ui._sign = new SceneObject("Above") { Rect = { Size = Vector2.Zero },
            Components = { whole, new SignClearOfBars { _group = whole, _moved = sign },
                new UIConstructionToggleByZoomState { state = ZoomState.In | ZoomState.Out, _canvas = group } },
            Children = { sign, new SceneObject("Wishes").With([.. ui.notifications]) } };
        return ui;
    }

    /// <summary>Hangs a line below the sign with the building's name. From afar it goes.</summary>
    internal void Hang(string name, SceneObject line)
    {
        var group = new CanvasGroup();
        // CheckBubble sets the alpha of these groups, while the new one around the line is left to
        // the zoom toggle. Groups added to the line later aren't collected.
        _figures.AddRange(line.GetAllInChildren<CanvasGroup>(true));
        _sign.Get<SignClearOfBars>()!.Figures.Add(line.Rect);
        _sign.Children.Add(new SceneObject(name) { Rect = { Size = Vector2.Zero }, Transform = { LocalPosition = new(0, -0.55f, 0) },
            Components = { new UIToggleByZoomState { _canvas = group } }, Children =
        {
            new SceneObject("Sign") { Rect = { Size = new Vector2(360, 64) } }.With(new Canvas { InWorld = true }, group).With(line.At(Align.MiddleCenter)),
        } });
    }

    /// <summary>Figures on a dark label, as wide as they are.</summary>
    internal static SceneObject Label(params ReadOnlySpan<SceneObject> figures) => Ui.Picture("Kit/Label")
        .With(new RowLayout { Padding = new Edges(14, 2, 16, 2), Spacing = 14, Align = Align.MiddleCenter }, new SizeFitter { Width = Fit.Preferred },
            new CanvasGroup { BlocksTaps = false }).With(figures);

    /// <summary>What a kind of building can want, the most urgent first. The prey wants nothing.</summary>
    static IEnumerable<UINotificationConstruction> Wishes(ConstructionType type)
    {
        // With an empty list CheckBubble finds no wish, so no bubble is spawned.
        if (type == ConstructionType.HuntingGround) yield break;
        if (type == ConstructionType.Furnace) yield return new UINotificationWarningFurnaceConstruction();
        // A canteen that can pick workers gets five wishes here and the four below, nine in all.
        if (!SOConstruction.CantPickWorker.Contains(type))
        {
            yield return new UINotificationSickWorkerConstruction();
            if (type == ConstructionType.Canteen) yield return new UINotificationNoCookConstruction();
            yield return type == ConstructionType.Canteen ? new UINotificationCanteenNotEnoughResourceConstruction() : new UINotificationNotEnoughResourceConstruction();
            // It stands before the wish for a worker, so that Send's news shows first when both
            // apply.
            yield return new UINotificationComesConstruction();
            yield return new UINotificationAssignWorkerConstruction();
        }
        yield return new UINotificationUpgradeConstruction();
        yield return new UINotificationNewConstruction();
        yield return new UINotificationNewWorkerConstruction();
        yield return new UINotificationCheapLevelsConstruction();
    }
}
