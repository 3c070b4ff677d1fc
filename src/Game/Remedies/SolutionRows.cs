/*
 * Shows ways out of a shortage as rows taken from a shared pool. A window makes an empty list with
 * Build and fills it with Set, which spawns a row for each Solution and lets Setup write the way
 * into it. A press on a row's button runs Go, which tells the tutorial first and then runs the
 * way's own action. Size depends on the rows of the last Set, so a window reads it afterwards, and
 * calls Clear when it hides.
 */
namespace Brindlemoor.Game;

/// <summary>A row of a popup about a shortage: one way out of it, with the button that leads there.</summary>
public sealed class UISolutionSurvivorItemBase : MonoEntity
{
    internal Image _icon = null!, _iconStatus = null!;
    internal UIReward _uiReward = null!;
    internal Label description = null!, _gain = null!;
    internal SceneObject _btnGo = null!;
    internal LocalisedLabel _txtGo = null!;
    Action? _action;

    public SceneObject BtnGo => _btnGo;

    /// <summary>
    /// A row from the pool may still show an earlier way, so the optional parts are switched off
    /// here as well as on.
    /// </summary>
    public void Setup(Solution way)
    {
        (_icon.Sprite, description.Text, _action) = (Sprites.Find(way.Icon), way.Text, way.Go);
        _gain.Text = way.Gain;
        // With a gain the text gives up 54 units on that side and keeps 124 - 54 - 8 = 62 in
        // height; without one it has 108.
        description.Object.Fill(SolutionList.TextLeft, way.Gain == "" ? 8 : 54, SolutionList.TextRight, 8);
        _icon.Object.Active = way.Loot is null;
        _uiReward.Set(way.Loot is null ? [] : [way.Loot]);
        _iconStatus.Object.Active = way.Status.Length > 0;
        if (way.Status.Length > 0) _iconStatus.Sprite = Sprites.Find(way.Status);
        _btnGo.Active = _action is not null;
        _txtGo.Key = way.Button;
    }

    /// <summary>Whether it is the way with this picture.</summary>
    public bool Leads(string icon) => _icon.Sprite == Sprites.Find(icon);

    public void Go()
    {
        // This comes before the action, which may close the window and give this very row back to
        // the pool.
        TutorialManager.Instance.Next(Lesson.GetMore, 2);
        _action?.Invoke();
    }
}

/// <summary>A list of ways out, one below the other.</summary>
public sealed class SolutionList : MonoEntity
{
    const float Width = 860, Height = 124, Button = 190, Spacing = 12;
    /// <summary>
    /// These are 134 and 226, so a row 860 wide leaves 500 for the text between picture and button.
    /// </summary>
    internal const float TextLeft = Height + 10, TextRight = Button + 36;

    static readonly Template<UISolutionSurvivorItemBase> Row = new("UI/Solution", static () =>
    {
        var row = new UISolutionSurvivorItemBase();
        return Ui.Picture("Kit/Well", "Solution").Size(Width, Height).Room().With(row).With(
            Kit.Framed(Ui.Picture("ConstructionIcon/Furnace").Keep(out row._icon), Height - 24).At(Align.MiddleLeft, 12)
                .With(LootRow.Build(out row._uiReward, 0.62f).At(Align.MiddleCenter),
                    Ui.Picture("ExtraIcon/Upgrade", "Status").Set<Image>(static image => image.KeepsAspect = true).Size(44, 44).Keep(out row._iconStatus)
                        .At(Align.LowerRight, 10, -8)),
            Ui.Text("", 40, ink: true).Keep(out row.description).Set<Label>(static text => (text.Align, text.Vertical, text.Wrap, text.MinSize) = (TextAlign.Start, TextVertical.Middle, true, 28)),
            Ui.Text("", 32, ink: true).Keep(out row._gain).Set<Label>(static text => (text.Align, text.MinSize, text.Color) = (TextAlign.Start, 28, Color.Hex("#36854A")))
                .Fill(TextLeft, 14, TextRight, Height - 62),
            Ui.Button("Green", "Go", row.Go, Button).Keep(out row._btnGo).Keep(out row._txtGo).At(Align.MiddleRight, -18));
    });

    readonly List<UISolutionSurvivorItemBase> _rows = [];
    float _width;

    public IReadOnlyList<UISolutionSurvivorItemBase> Rows => _rows;
    /// <summary>How much room the rows take.</summary>
    public float Size => _rows.Count * (Height + Spacing);

    public static SceneObject Build(out SolutionList list, float width = Width)
    {
        list = new SolutionList { _width = width };
        return Ui.Column(Spacing).Named("Solutions").With(list);
    }

    public void Set(IEnumerable<Solution> ways)
    {
        // Without this the old rows would stay in the list and count in Size.
        Clear();
        var isBest = true;
        foreach (var way in ways)
        {
            var row = Pool.Shared.Spawn(Row, Object).Get<UISolutionSurvivorItemBase>()!;
            row.Setup(way);
            // One of them is the first to try.
            row.BtnGo.Repaint(isBest ? "Green" : "Blue");
            row.Object.Get<Image>()!.Sprite = Sprites.Find(isBest ? "Kit/Well_Gift" : "Kit/Well");
            row.Object.Size(_width, Height).Get<LayoutElement>()!.PreferredWidth = _width;
            // A way without an action passes the mark on: for null, A, B the first two rows are
            // painted as best and B is not.
            isBest &= way.Go is null;
            _rows.Add(row);
        }
    }

    /// <summary>
    /// The rows are despawned before the list forgets them; a second call finds it empty and does
    /// nothing.
    /// </summary>
    public void Clear()
    {
        foreach (var row in _rows) Pool.Shared.Despawn(row.Object);
        _rows.Clear();
    }
}
