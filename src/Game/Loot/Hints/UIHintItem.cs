namespace Brindlemoor.Game;

/// <summary>A small box with a pointer at what it explains. It stands above that, or below where there is no room above.</summary>
public sealed class UIHintItem : MonoEntity
{
    /// <summary>Least distance from the edges of the screen, and from the thing it points at.</summary>
    const float Margin = 20, Distance = 26;
    internal const int Columns = 4;

    internal RectTransform _box = null!;
    internal Image _ground = null!;
    internal ColumnLayout _lines = null!;
    /// <summary>That of letters on a dark ground.</summary>
    internal (Color Color, float Outline, float Drop) _titleLook;
    internal SceneObject _pointer = null!, _pointerBelow = null!, _head = null!, _go = null!;
    internal Image _icon = null!;
    internal Label _title = null!, _value = null!, _description = null!, _specialTitle = null!, _next = null!, _need = null!;
    internal LayoutElement _width = null!;
    internal UIReward _reward = null!, _rewardSpecial = null!;
    Action? _action;

    public RectTransform Box => _box;
    internal Func<SceneObject, bool>? Spares { get; private set; }

    public void Set(HintContent content, Vector3 position)
    {
        (_width.MaxWidth, Spares) = (content.Width, content.Spares);
        Dress(content.IsPlate);
        Show(_title, content.Title);
        Show(_value, content.Value);
        Show(_description, content.Description);
        Show(_specialTitle, content.SpecialTitle);
        _icon.Object.Active = content.Icon is not null;
        _icon.Sprite = content.Icon;
        _head.Active = content.Title.Length > 0 || content.Value.Length > 0 || content.Icon is not null;
        Show(_next, content.Next);
        Show(_need, content.Need);
        Fill(_reward, content.Rewards, content.Columns);
        Fill(_rewardSpecial, content.Special, content.Columns);
        _action = content.Go;
        _go.Active = _action is not null;
        Place(position, content.IsBelow, content.Reach);
    }

    void Dress(bool isPlate)
    {
        _ground.Sprite = Sprites.Find(isPlate ? "Kit/Well_Gift" : "Kit/Tooltip");
        (_title.Color, _title.Outline, _title.Drop) = isPlate ? (Ui.Ink, 0, 0) : _titleLook;
        _lines.Padding = isPlate ? new Edges(20, 16) : new Edges(34, 26);
    }

    public void Direction()
    {
        var go = _action;
        GameScene.Instance?.View<UIHint>()?.Clear();
        go?.Invoke();
    }

    /// <summary>Whether a finger there means the button and not the end of the hint.</summary>
    public bool IsGo(Vector2 point) => _go.IsActive && _go.Rect.Rect.Contains(_go.Transform.ToLocal(point));

    /// <summary>The pointer stays at the thing; only the box moves to keep inside the screen.</summary>
    void Place(Vector3 position, bool isBelow, float reach)
    {
        var scale = WidePage.WordScale;
        (Transform.Position, Transform.LocalScale) = (position, new(scale, scale, 1));
        _box.LayOut();
        var (size, at) = (_box.Size * scale, Transform.Position.XY());
        var isAbove = !isBelow && at.Y + reach + Distance * scale + size.Y + Margin <= Painter.Height;
        Transform.Position += new Vector3(0, isAbove ? reach : -reach, 0);
        var aside = Math.Max(0, size.X / 2 + Margin);
        var window = Screen.Window;
        _box.Pivot = new Vector2(0.5f, isAbove ? 0 : 1);
        _box.AnchoredPosition = new Vector2((Math.Clamp(at.X, window.X + aside, Math.Max(window.X + aside, window.Right - aside)) - at.X) / scale, isAbove ? Distance : -Distance);
        (_pointer.Active, _pointerBelow.Active) = (isAbove, !isAbove);
    }

    static void Fill(UIReward row, IEnumerable<LootData> loots, int columns)
    {
        row.Set(loots);
        // No wider than what it holds.
        row.Get<GridLayout>()!.Columns = Math.Clamp(row.ListItems.Count, 1, columns);
        row.Object.Active = row.ListItems.Count > 0;
    }

    static void Show(Label label, string text)
    {
        label.Text = text;
        label.Object.Active = text.Length > 0;
    }
}
