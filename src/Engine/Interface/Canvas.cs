using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// Draws the graphics below its object and finds what a tap hits. The topmost one fills the play area. One inside another
/// belongs to it, unless it overrides the order: then it is drawn and tapped at a place of its own.
/// </summary>
public sealed class Canvas : Component, IDrawItem
{
    /// <summary>One graphic, or a group or mask with all that follows up to End.</summary>
    readonly record struct Step(Component Subject, int End);

    readonly List<Step> _steps = [];
    bool _overridesOrder, _inWorld, _stale = true;

    /// <summary>Higher lies above. It counts for the topmost canvas and where the order is overridden.</summary>
    public int Order { get; set; }

    /// <summary>Leaves the canvas above and stands in the common order by itself.</summary>
    public bool OverridesOrder
    {
        get => _overridesOrder;
        set
        {
            if (_overridesOrder == value) return;
            _overridesOrder = value;
            if (IsLive) Enter();
        }
    }

    /// <summary>
    /// Stands in the world, where its object is, as a label above a building does. One interface unit is as large as there.
    /// </summary>
    public bool InWorld
    {
        get => _inWorld;
        set
        {
            _inWorld = value;
            if (IsLive) Enter();
        }
    }

    /// <summary>When off, taps go through all of it.</summary>
    public bool TakesTaps { get; set; } = true;

    public RectTransform Rect => Object.Rect;
    protected internal override bool NeedsRect => true;
    public DrawBand Band => IsInWorld ? DrawBand.WorldLabels : DrawBand.Interface;
    /// <summary>How much further back than it stands it lies among the labels of the world.</summary>
    public float Behind { get; set; }
    public float Depth => IsInWorld ? Transform.Position.Y + Behind : -Canvases.Shared.RankOf(this);

    /// <summary>Its place among canvases of equal order, from the bottom.</summary>
    internal int Rank;

    /// <summary>True when it is drawn by itself and not as a part of the canvas above.</summary>
    internal bool IsOwn { get; private set; }

    bool IsInWorld => _inWorld || Above is { IsInWorld: true };

    /// <summary>A button that is lifted out of a panel beside the play area stays where it is.</summary>
    bool IsInWhole
    {
        get
        {
            for (var at = Rect.Parent as RectTransform; at is not null; at = at.Parent as RectTransform)
                if (at.Whole is not null) return true;
            return false;
        }
    }

    Canvas? Above
    {
        get
        {
            for (var at = Rect.Parent as RectTransform; at is not null; at = at.Parent as RectTransform)
                if (at.Canvas is { } canvas) return canvas;
            return null;
        }
    }

    protected internal override void OnEnabled()
    {
        Rect.Canvas = this;
        Enter();
        foreach (var child in Object.Children) EnterAnew(child);
    }

    protected internal override void OnDisabled()
    {
        if (ReferenceEquals(Rect.Canvas, this)) Rect.Canvas = null;
        Leave();
        ContentChanged(Rect);
    }

    /// <summary>Something below this rectangle came, went or changed its place: its canvas looks again before it draws.</summary>
    internal static void ContentChanged(RectTransform? at)
    {
        for (; at is not null; at = at.Parent as RectTransform)
        {
            if (at.Canvas is not { IsOwn: true } canvas) continue;
            canvas._stale = true;
            break;
        }
        Canvases.Shared.RanksChanged();
    }

    /// <summary>Lets the canvases at and below an object find their places again, as those above them are others.</summary>
    internal static void EnterAnew(SceneObject o)
    {
        if (o.KnownTransform is RectTransform { Canvas: { } canvas }) canvas.Enter();
        foreach (var child in o.Children) EnterAnew(child);
    }

    void Enter()
    {
        Leave();
        // One that wakes in the same call, a moment later, counts already.
        var above = Above ?? (Object.Parent?.GetInParent<Canvas>() is { Enabled: true } waking ? waking : null);
        IsOwn = above is null || _overridesOrder;
        if (IsOwn)
        {
            if (above is null) FitScreen();
            Canvases.Shared.Add(this);
            DrawList.Shared.Add(this);
            _stale = true;
        }
        ContentChanged(Rect.Parent as RectTransform);
    }

    void Leave()
    {
        if (!IsOwn) return;
        IsOwn = false;
        Canvases.Shared.Remove(this);
        DrawList.Shared.Remove(this);
    }

    void FitScreen()
    {
        if (_inWorld)
        {
            if (Transform.LocalScale == Vector3.One) Transform.LocalScale = new Vector3(1 / Sprite.PixelsPerUnit, 1 / Sprite.PixelsPerUnit, 1);
            return;
        }
        Rect.Anchor = Vector2.Zero;
        Rect.Pivot = Vector2.Zero;
        Rect.AnchoredPosition = Vector2.Zero;
        Rect.SizeDelta = new Vector2(Painter.Width, Painter.Height);
    }

    void Refresh()
    {
        if (!_stale) return;
        _stale = false;
        _steps.Clear();
        Collect(Object);
    }

    void Collect(SceneObject o)
    {
        // The groups of the canvas's own object and those above count for it as a whole.
        var group = ReferenceEquals(o, Object) ? -1 : Open(o.Rect.Opacity);
        var curtain = Open(o.Rect.Curtain);
        var whole = Open(o.Rect.Whole);
        Mask? found = null;
        foreach (var component in o.Components)
        {
            if (!component.IsLive) continue;
            if (component is Graphic) _steps.Add(new Step(component, _steps.Count + 1));
            else found = component as Mask ?? found;
        }
        var mask = Open(found);
        foreach (var child in o.Children)
            if (child.Active && child.Transform is RectTransform && child.Rect.Canvas is not { IsOwn: true }) Collect(child);
        Close(mask);
        Close(whole);
        Close(curtain);
        Close(group);
    }

    int Open(Component? subject)
    {
        if (subject is null) return -1;
        _steps.Add(new Step(subject, 0));
        return _steps.Count - 1;
    }

    void Close(int at)
    {
        if (at >= 0) _steps[at] = _steps[at] with { End = _steps.Count };
    }

    public void Draw(Painter painter)
    {
        Refresh();
        var (alpha, _) = CanvasGroup.Above(Rect);
        if (alpha <= 0) return;
        var pass = new Pass(painter, painter.Transform, painter.Tint);
        var isBeside = IsInWhole;
        if (isBeside) painter.BeginWindow();
        DrawSteps(pass, 0, _steps.Count, alpha, pass.View);
        if (isBeside) painter.EndClip();
        (painter.Transform, painter.Tint) = (pass.Outer, pass.Tint);
    }

    void DrawSteps(in Pass pass, int from, int to, float alpha, Rect view)
    {
        var painter = pass.Painter;
        painter.Tint = pass.Tint with { A = pass.Tint.A * alpha };
        for (var i = from; i < to; i = _steps[i].End)
        {
            switch (_steps[i].Subject)
            {
                case Graphic graphic:
                    if (graphic.Color.A > 0) Draw(pass, graphic, view);
                    break;
                case CanvasGroup group:
                    var inner = group.Alpha * (group.IgnoresParents ? 1 : alpha);
                    if (inner > 0 || HasFreeGroup(i)) DrawSteps(pass, i + 1, _steps[i].End, inner, view);
                    painter.Tint = pass.Tint with { A = pass.Tint.A * alpha };
                    break;
                case Mask mask:
                    painter.Transform = mask.Transform.Matrix * pass.Outer;
                    painter.BeginClip(mask.Area);
                    var inside = pass.View;
                    if (inside.Width > 0 && inside.Height > 0) DrawSteps(pass, i + 1, _steps[i].End, alpha, inside);
                    painter.EndClip();
                    break;
                case Curtain curtain:
                    while (curtain.Choose(painter) is { } chosen)
                    {
                        DrawSteps(pass with { Painter = chosen }, i + 1, _steps[i].End, alpha, view);
                        if (ReferenceEquals(chosen, painter)) break;
                    }
                    break;
                case WholeWindow:
                    painter.BeginWindow();
                    DrawSteps(pass, i + 1, _steps[i].End, alpha, pass.View);
                    painter.EndClip();
                    break;
            }
        }
    }

    static void Draw(in Pass pass, Graphic graphic, Rect view)
    {
        var painter = pass.Painter;
        try
        {
            if (!graphic.WorldReach.Overlaps(view)) return;
            painter.Transform = pass.IsPlain ? graphic.Transform.Matrix : graphic.Transform.Matrix * pass.Outer;
            // A shine crosses the graphic as a whole, not each of its parts.
            if (graphic.HasEffect) painter.Effect = graphic.Effect with { ShineOver = graphic.Rect.Rect };
            graphic.Draw(painter);
        }
        catch (Exception error)
        {
            Canvases.Shared.Report(graphic, error);
        }
        if (graphic.HasEffect) painter.Effect = Effect.None;
    }

    bool HasFreeGroup(int group)
    {
        for (var i = group + 1; i < _steps[group].End; i++)
            if (_steps[i].Subject is CanvasGroup { IgnoresParents: true }) return true;
        return false;
    }

    /// <summary>The topmost graphic that takes a tap at this point of the play area.</summary>
    internal Graphic? Hit(Vector2 point)
    {
        if (!TakesTaps) return null;
        if (IsInWorld)
        {
            if (!Matrix3x2.Invert(Camera.MainView, out var back)) return null;
            point = Vector2.Transform(point, back);
        }
        Refresh();
        return HitSteps(0, _steps.Count, point, CanvasGroup.Above(Rect).BlocksTaps, IsInWorld || IsInWhole || Painter.Area.Contains(point));
    }

    /// <param name="open">No group keeps taps from it.</param>
    /// <param name="seen">What isn't made for the whole window ends with the play area.</param>
    Graphic? HitSteps(int from, int to, Vector2 point, bool open, bool seen)
    {
        Graphic? hit = null;
        for (var i = from; i < to; i = _steps[i].End)
        {
            var found = _steps[i].Subject switch
            {
                Graphic graphic => open && seen && graphic.TakesTaps && Covers(graphic, point) ? graphic : null,
                CanvasGroup group => HitSteps(i + 1, _steps[i].End, point, group.BlocksTaps && (open || group.IgnoresParents), seen),
                Mask mask => mask.Area.Contains(mask.Transform.ToLocal(point)) ? HitSteps(i + 1, _steps[i].End, point, open, seen) : null,
                WholeWindow => HitSteps(i + 1, _steps[i].End, point, open, true),
                Curtain => HitSteps(i + 1, _steps[i].End, point, open, seen),
                _ => null,
            };
            if (found is not null) hit = found;
        }
        return hit;
    }

    static bool Covers(Graphic graphic, Vector2 point) =>
        graphic.WorldReach.Contains(point) && graphic.Transform.WorldScale is { X: > 0, Y: > 0 } && graphic.Covers(graphic.Transform.ToLocal(point));

    /// <summary>One drawing of a canvas: where it leads to and how it is tinted.</summary>
    readonly record struct Pass(Painter Painter, Matrix3x2 Outer, Color Tint)
    {
        /// <summary>A canvas of the screen has the play area's own space.</summary>
        public readonly bool IsPlain = Outer.IsIdentity;

        /// <summary>What can be seen now, in the space of the canvas.</summary>
        public Rect View => IsPlain ? Painter.Clip
            : Matrix3x2.Invert(Outer, out var back) ? Painter.Clip.Through(back) : default;
    }
}

/// <summary>All canvases that stand in the common order, and which of equals lies above.</summary>
sealed class Canvases
{
    static readonly RunStatic<Canvases> Instance = new(() => new Canvases());
    static readonly Comparison<Canvas> ByHierarchy = (a, b) => Compare(a.Object, b.Object);
    static readonly Comparison<Canvas> ByPicture = (a, b) =>
        a.Order != b.Order ? a.Order - b.Order : a.Band != b.Band ? a.Band - b.Band : b.Depth.CompareTo(a.Depth);

    readonly List<Canvas> _all = [], _sorted = [];
    readonly HashSet<(Type, Type)> _reported = [];
    bool _stale;

    public static Canvases Shared => Instance.Value;

    public void Add(Canvas canvas)
    {
        _all.Add(canvas);
        _stale = true;
    }

    public void Remove(Canvas canvas) => _all.Remove(canvas);
    public void RanksChanged() => _stale = true;

    /// <summary>Logs once what a kind of graphic fails with; the rest of the screen is drawn.</summary>
    public void Report(Graphic graphic, Exception error)
    {
        if (_reported.Add((graphic.GetType(), error.GetType()))) Log.Exception(error, $"[{graphic.GetType().Name}] drawing \"{graphic.Name}\"");
    }

    public int RankOf(Canvas canvas)
    {
        Refresh();
        return canvas.Rank;
    }

    /// <summary>From the bottom to the top, as they are seen.</summary>
    public List<Canvas> InOrder()
    {
        Refresh();
        _sorted.Clear();
        _sorted.AddRange(_all);
        _sorted.Sort(ByPicture);
        return _sorted;
    }

    void Refresh()
    {
        if (!_stale) return;
        _stale = false;
        _all.Sort(ByHierarchy);
        for (var i = 0; i < _all.Count; i++) _all[i].Rank = i;
    }

    /// <summary>Whose branch comes later lies above; what outlives its scene lies above the next one.</summary>
    static int Compare(SceneObject a, SceneObject b)
    {
        if (ReferenceEquals(a, b)) return 0;
        if (!ReferenceEquals(a.Scene, b.Scene)) return ReferenceEquals(a.Scene, Scenes.Kept) ? 1 : -1;
        var (deepA, deepB) = (DepthOf(a), DepthOf(b));
        var order = deepA - deepB;
        for (; deepA > deepB; deepA--) a = a.Parent!;
        for (; deepB > deepA; deepB--) b = b.Parent!;
        if (ReferenceEquals(a, b)) return order;
        while (!ReferenceEquals(a.Parent, b.Parent)) (a, b) = (a.Parent!, b.Parent!);
        return a.SiblingIndex - b.SiblingIndex;
    }

    static int DepthOf(SceneObject o)
    {
        var depth = 0;
        for (var at = o.Parent; at is not null; at = at.Parent) depth++;
        return depth;
    }
}
