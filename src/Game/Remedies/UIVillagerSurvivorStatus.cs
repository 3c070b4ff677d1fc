/*
 * Builds and fills the popup that lists the villagers' troubles, each with a picture of those who
 * suffer, a spoken text and a list of solutions. Build creates four trouble items and one cheerful
 * item and stacks them in a scrolling column. Show asks each item through SetupSolution whether it
 * applies, adds up the heights of those that do, and turns to the cheerful item when none does.
 * The base item holds that shared flow, while its subclasses supply need, warning test, texts and
 * ways. Build has to run before Show, because it fills the fields that Show writes to.
 */
using Brindlemoor.Game;

/// <summary>What ails the villagers at this moment, and what helps.</summary>
public sealed class UIVillagerSurvivorStatus : UIView
{
    const float Width = 1030, MaxHeight = 1360, Frame = 84 + 24 + 36, Gap = 16;

    internal UISurvivorStatusItemBase[] _items = [];
    /// <summary>Seen while nobody lacks anything.</summary>
    readonly UISurvivorStatusItemWell _well = new();
    internal ScrollView _scroll = null!;
    internal SceneObject _window = null!;

    public IReadOnlyList<UISurvivorStatusItemBase> Items => _items;

    [Template("Views/UIVillagerSurvivorStatus")]
    static SceneObject Build()
    {
        // The order here is the order in the column, with the cheerful item appended last.
        var view = new UIVillagerSurvivorStatus { _items = [new UISurvivorStatusItemSick(), new UISurvivorStatusItemFood(), new UISurvivorStatusItemRest(), new UISurvivorStatusItemCool()] };
        var popup = Kit.Popup(view, "SurvivorStatus/Title", Width, MaxHeight,
            Ui.Scroll(Ui.Column(Gap, [.. view._items.Append(view._well).Select(static item => item.Build())])).Fill().Keep(out view._scroll));
        // The window can be looked up only now, after Kit.Popup has built the view's content.
        view._window = view._content.Find("Window")!;
        return popup;
    }

    /// <summary>The data may name a need, or somebody who has one: then it tells of that alone, and the one way that helps most.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        var villager = data as WorkerActor;
        // A villager's trouble is turned back into a need by its enum name. A text that names no
        // StatType leaves this null, and the items then go by their own warnings.
        var asked = villager == null ? data as StatType? : Enum.TryParse<StatType>(villager.UI.Trouble, out var need) ? need : null;
        // The filter does work: SetupSolution switches each item on or off and fills it. Sum runs
        // it once for every item, and reads Size only afterwards, when the solutions that decide
        // the height are in place.
        var high = _items.Where(item => item.SetupSolution(asked, villager)).Sum(static item => item.Size + Gap);
        // The sum is exactly 0 when no item was shown, which also happens if the asked need
        // belongs to none of them.
        _well.IsSeen = high == 0;
        // Called even when the cheerful item isn't wanted, because the call is also what hides it.
        if (_well.SetupSolution()) high = _well.Size + Gap;
        // Each item brought a Gap, but n items have only n - 1 between them, so one is taken off.
        // Two items of 542 give high = 1116 and a window of 144 - 16 + 1116 = 1244; a third would
        // make 1802, which is cut to 1360, and the rest is scrolled.
        _window.Rect.Size = new(Width, Math.Min(Frame - Gap + high, MaxHeight));
        _scroll.VerticalPosition = 1;
    }

    public override void Hide()
    {
        // Hidden items are cleared as well, since they may hold solutions from an earlier showing.
        foreach (var item in _items.Append(_well)) item.Clear();
        base.Hide();
    }
}

/// <summary>One trouble: seen only while there is reason, with how many suffer and what can be done.</summary>
[CallbackBase]
public abstract class UISurvivorStatusItemBase : MonoEntity
{
    const float Width = 958, Scene = 330, Says = 500, Gap = 12, Person = 1.62f, Tag = 44;
    /// <summary>
    /// Offsets from the centre, 124 apart, so that name plates 118 wide leave 6 between them. The
    /// arrays below take their length from here, but Show's rule for a single person counts on
    /// three places.
    /// </summary>
    static readonly float[] Places = [-384, -260, -136];

    SOWorker _people = null!;
    Label _detail = null!, _description = null!;
    readonly UIVillager[] _sufferers = new UIVillager[Places.Length];
    readonly Label[] _names = new Label[Places.Length];
    SolutionList _ways = null!;

    public Label Details => _detail;
    /// <summary>
    /// Depends on the solutions set last, so it is right only after SetupSolution has answered
    /// true.
    /// </summary>
    internal float Size => Scene + Gap + _ways.Size;
    public IReadOnlyList<UISolutionSurvivorItemBase> LstSolutionBase => _ways.Rows;

    protected abstract string Icon { get; }
    /// <summary>What somebody does who suffers from it.</summary>
    protected virtual string Suffers => "Tired";
    /// <summary>What it is about; none for what is no need.</summary>
    protected virtual StatType? Need => null;
    /// <summary>The colour in which it is told how they are.</summary>
    protected virtual Color Mood => Color.Hex("#C9612A");
    /// <summary>
    /// Consulted only when no need was asked for; a need asked by name shows its item even without
    /// a warning.
    /// </summary>
    protected abstract bool IsWarning { get; }
    protected abstract string Description { get; }
    protected abstract string Detail { get; }
    protected abstract List<Solution> Ways { get; }

    /// <summary>
    /// Has to run once before SetupSolution: the Keep and out arguments fill the labels, figures
    /// and solution list used there.
    /// </summary>
    internal SceneObject Build()
    {
        // Spreading into an array runs the lambda at once for each place, which is what fills
        // _sufferers; a lazy query would leave it empty until walked.
        SceneObject[] people = [.. Places.Select((x, place) => UIVillager.Build(out _sufferers[place], Person).At(Align.LowerCenter, x, Vignette.Ground + 26))];
        SceneObject[] names = [.. Places.Select((x, place) => Ui.Picture("Kit/Label").Size(118, Tag).At(Align.LowerCenter, x, 16)
            .With(Ui.Text("", 30).Set<Label>(static text => text.MinSize = 18).Keep(out _names[place]).Fill(8, 2)))];
        // The item attaches itself to the object it builds, named after the concrete subclass. The
        // solutions hang 330 + 12 = 342 below the top, matching the first two terms of Size.
        return new SceneObject(GetType().Name).Size(Width, Scene).Room().With(this).With(
            Vignette.Outside("Sleep", Width, Scene, [.. people, .. names,
                Ui.Still("Kit/Speech", "Says").Size(Says, 236).At(Align.MiddleRight, -24, 4).With(Kit.Tail(-90, Align.MiddleLeft, 4),
                    PanelParts.Icon(Icon, 72).At(Align.UpperLeft, 26, -20),
                    Ui.Text("", 58, ink: true).Keep(out _detail).Set<Label>(text => (text.Align, text.MinSize, text.Color) = (TextAlign.Start, 30, Mood))
                        .At(Align.UpperLeft, 114, -24).Size(Says - 140, 62),
                    Ui.Text("", 34, ink: true).Keep(out _description)
                        .Set<Label>(static text => (text.Wrap, text.MinSize, text.Align, text.Color) = (true, 28, TextAlign.Start, PanelParts.Soft))
                        .Fill(26, 18, 26, 100))]).At(Align.UpperCenter),
            SolutionList.Build(out _ways, Width).At(Align.UpperCenter, 0, -Scene - Gap));
    }

    /// <summary>Answers whether there is anything to say.</summary>
    /// <param name="who">Whom it is about, if only one was asked.</param>
    public bool SetupSolution(StatType? asked = null, WorkerActor? who = null)
    {
        // With Hungry asked, only the item whose Need is Hungry stays. Items without a Need can't
        // match an asked one.
        Object.Active = asked is null ? IsWarning : asked == Need;
        // Leaves the old texts and solutions in a hidden item, so its Size must not be counted.
        if (!Object.Active) return false;
        (_detail.Text, _description.Text) = (Detail, Description);
        // For a single need the first way alone is kept, so the lists from Solutions must put the
        // most helpful one first.
        _ways.Set(asked is null ? Ways : Ways.Take(1));
        // The villager asked about comes first, then those who have this trouble, and if there are
        // none, everybody, so that the scene isn't left empty while there are villagers.
        Show(who != null ? [who] : _people.All.Where(IsSuffering).ToArray() is { Length: > 0 } some ? some : _people.All);
        // Comes after the solutions are set, as Size includes them; the preferred height passes
        // the same value to the layout.
        Object.Size(Width, Size).Get<LayoutElement>()!.PreferredHeight = Size;
        return true;
    }

    /// <summary>
    /// Compares with the enum's name, the same text that the view parses back into a StatType. An
    /// item without a Need looks for the sick.
    /// </summary>
    bool IsSuffering(WorkerActor villager) => villager.UI.Trouble == (Need is { } need ? $"{need}" : UIActor.Sick);

    void Show(IReadOnlyList<WorkerActor> people)
    {
        foreach (var (place, figure) in _sufferers.Index())
        {
            // One alone stands in the middle of their place.
            var i = people.Count == 1 ? place - 1 : place;
            // One person gives i = -1, 0, 1, so only the middle place is on. Two people fill the
            // first two places, and of five only the first three are shown.
            figure.Object.Active = i >= 0 && i < people.Count;
            // Switches the plate around the text, so that no empty plate stays behind.
            _names[place].Object.Parent!.Active = figure.Object.Active;
            if (!figure.Object.Active) continue;
            figure.Show(people[i], Suffers, Direction.Right, place * 0.4f);
            _names[place].Text = Faces.NameOf(people[i].Save);
        }
    }

    public void Clear() => _ways.Clear();
}

/// <summary>The cold. What the fire can do about it comes first.</summary>
public sealed class UISurvivorStatusItemCool : UISurvivorStatusItemBase
{
    SOSatisfactionWorkerTemperature _soSatisfactionWorkerTemperature = null!;

    static bool IsOff => DataManager.Save.Furnace.State == FurnaceType.Off;

    protected override string Icon => "Stat/Temperature";
    protected override string Suffers => "Shiver";
    protected override StatType? Need => StatType.Temperature;
    protected override bool IsWarning => _soSatisfactionWorkerTemperature.CheckWarning();
    protected override string Description => Localisation.Get(IsOff ? "No warmth from the fire can lead to sick villagers" : "Lack of heat will slow down work effieciency");
    protected override List<Solution> Ways => Solutions.ForCold();

    /// <summary>
    /// With the fire off it counts the cold villagers; otherwise it tells the profits from
    /// GetStatus.
    /// </summary>
    protected override string Detail
    {
        get
        {
            if (IsOff) return Localisation.Get("Cold Villagers x", _soSatisfactionWorkerTemperature.GetNumberVillager());
            _soSatisfactionWorkerTemperature.GetStatus(out _, out var profits);
            return ProfitText.Of(profits, ": ");
        }
    }
}

/// <summary>Hunger.</summary>
public sealed class UISurvivorStatusItemFood : UISurvivorStatusItemBase
{
    SOSatisfactionWorkerFoods _soSatisfactionWorkerFoods = null!;

    protected override string Icon => "Stat/Hungry";
    protected override StatType? Need => StatType.Hungry;
    protected override bool IsWarning => _soSatisfactionWorkerFoods.CheckWarning();
    protected override string Description => Localisation.Get("SurvivorStatus/Food");
    protected override List<Solution> Ways => Solutions.ForHunger();

    /// <summary>
    /// Worst may be null, for instance when hunger was asked about by name without a warning.
    /// </summary>
    protected override string Detail => _soSatisfactionWorkerFoods.Worst ?? Localisation.Get("All Good");
}

/// <summary>Tiredness.</summary>
public sealed class UISurvivorStatusItemRest : UISurvivorStatusItemBase
{
    SOSatisfactionWorkerPhysics _soSatisfactionWorkerPhysics = null!;

    protected override string Icon => "Stat/Physical";
    protected override StatType? Need => StatType.Physical;
    protected override bool IsWarning => _soSatisfactionWorkerPhysics.CheckWarning();
    protected override string Description => Localisation.Get("SurvivorStatus/Rest");
    protected override List<Solution> Ways => Solutions.ForRest();

    protected override string Detail => _soSatisfactionWorkerPhysics.Worst ?? Localisation.Get("All Good");
}

/// <summary>Whom the cold has laid down.</summary>
public sealed class UISurvivorStatusItemSick : UISurvivorStatusItemBase
{
    SOAttributesWorkerSick _soAttributesWorkerSick = null!;

    protected override string Icon => "CommonIcon/Sick";
    protected override string Suffers => "Shiver";
    /// <summary>
    /// Need stays null here, so this item appears only when no need is asked for, and its sufferers
    /// are found by UIActor.Sick.
    /// </summary>
    protected override bool IsWarning => _soAttributesWorkerSick.CheckWarning();
    protected override string Description => Localisation.Get("SurvivorStatus/Sick");
    protected override List<Solution> Ways => Solutions.ForSickness();
    protected override string Detail => Localisation.Get("Sick Survivors Detail x", _soAttributesWorkerSick.GetNumberWorkerSick());
}

/// <summary>Nobody lacks anything: that is worth a look, too.</summary>
public sealed class UISurvivorStatusItemWell : UISurvivorStatusItemBase
{
    /// <summary>
    /// Set by the view before each SetupSolution, which reads it through IsWarning.
    /// </summary>
    internal bool IsSeen { get; set; }

    protected override string Icon => "Stat/Smile";
    protected override string Suffers => "Cheer";
    protected override Color Mood => PanelParts.Better;
    protected override bool IsWarning => IsSeen;
    protected override string Description => Localisation.Get("SurvivorStatus/Well");
    protected override List<Solution> Ways => [];
    protected override string Detail => Localisation.Get("All Good");
}
