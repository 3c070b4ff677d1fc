namespace Brindlemoor.Game;

/// <summary>What lies over the village and would cut its signs in half.</summary>
public sealed class CoversSigns : MonoEntity
{
    SOSignsClearOfBars _all = null!;

    /// <summary>How far above it, in interface units, signs go already: what rises would reach them while they fade.</summary>
    internal float Ahead { get; init; }
    /// <summary>It stands in the village itself, and moves with it.</summary>
    internal bool InWorld { get; init; }

    /// <summary>False while it is hidden with all that belongs to it, as the buttons are beside an open sheet.</summary>
    internal bool IsSeen
    {
        get
        {
            for (var part = Object; part != null; part = part.Parent)
                if (part.Get<CanvasGroup>() is { Alpha: 0 }) return false;
            return true;
        }
    }

    /// <summary>What it covers, or none while it has no size.</summary>
    internal Rect? Area
    {
        get
        {
            if (Object.Rect.Rect is not { Width: > 0, Height: > 0 } rect) return null;
            var area = rect.Through(Object.Rect.Matrix);
            if (InWorld && Camera.Main is { } camera)
            {
                var (min, max) = (camera.WorldToScreen(new(area.X, area.Y)), camera.WorldToScreen(new(area.Right, area.Top)));
                area = new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
            }
            return area with { Height = area.Height + Ahead };
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _all.Bars.Add(this);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _all.Bars.Remove(this);
    }
}

/// <summary>While it is open, no sign calls the player elsewhere or covers what he looks at.</summary>
public sealed class HushesSigns : MonoEntity
{
    SOSignsClearOfBars _all = null!;

    /// <summary>What only tells something goes on: the talk may be about it.</summary>
    internal bool OnlyButtons { get; init; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Count(1);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Count(-1);
    }

    void Count(int one)
    {
        if (OnlyButtons) _all.HushedButtons += one;
        else _all.Hushed += one;
    }
}

/// <summary>
/// A sign in the village that fades where a bar or the edge of the window would cut it, or where it would cover a button. While it carries
/// a button itself, it steps out from under a bar instead.
/// </summary>
public sealed class SignClearOfBars : MonoEntity
{
    /// <summary>So far under a bar nothing is left of it, in interface units.</summary>
    const float Depth = 30;
    const float FadeTime = 0.15f;
    /// <summary>So near the end of its plate the point of a sign can be, in the plate's units.</summary>
    const float Corner = 34;
    /// <summary>The room that a sign takes around its place.</summary>
    static readonly Vector2 Least = new(-1.3f, 0), Most = new(1.3f, 1);

    SOSignsClearOfBars _all = null!;
    internal CanvasGroup _group = null!;
    /// <summary>What steps aside; its place belongs to the building.</summary>
    internal SceneObject? _moved;
    /// <summary>What may be wider than that room, and how large it is drawn.</summary>
    internal RectTransform? _plate;
    internal float _size = 1;
    /// <summary>The button that it carries, if any: signs that only tell something make room for it.</summary>
    internal CanvasGroup? _button;
    /// <summary>Told whether the button stands above the bar behind which its building lies.</summary>
    internal Action<bool>? _nameBuilding;
    internal bool _yields;
    /// <summary>Figures that hang below it.</summary>
    internal readonly List<RectTransform> Figures = [];
    /// <summary>What hides it from afar: then nothing has to make room for it.</summary>
    internal CanvasGroup? _near;
    /// <summary>It only names a building, and makes room for what is wrong with somebody before it.</summary>
    internal bool IsName
    {
        get;
        set
        {
            if (field != value) _all.HaveChanged = true;
            field = value;
        }
    }
    /// <summary>The building that it names, and the label with its name.</summary>
    internal (BaseConstruction Building, SceneObject Label)? _named;
    Rect _room;
    /// <summary>As it was when names were last compared.</summary>
    Vector2 _wide;
    bool _isTooMuch;

    internal Rect Room => _room;

    /// <summary>No bar and no button lies over it.</summary>
    internal bool IsClear { get; private set; } = true;
    internal bool IsButton => _button is { BlocksTaps: true } && IsClear;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        IsClear = true;
        // Behind a bar or an open sheet nothing may flash up.
        _group.Alpha = 0;
        _all.Signs.Add(this);
        _all.HaveChanged = true;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _all.Signs.Remove(this);
        _all.HaveChanged = true;
    }

    internal void Look(Camera camera, List<Rect> bars)
    {
        var (at, scale) = (Transform.Position.XY(), Transform.LocalScale.X);
        var aside = new Vector2(_plate is { } plate ? MathF.Max(0, plate.Size.X * _size / (2 * Sprite.PixelsPerUnit) - Most.X) : 0, 0);
        var (min, max) = (camera.WorldToScreen(at + (Least - aside) * scale), camera.WorldToScreen(at + (Most + aside) * scale));
        var window = Screen.Window;
        if (_moved is { } moved)
        {
            var unit = (max.Y - min.Y) / (Most.Y - Least.Y);
            var reach = _plate is { } wide ? MathF.Max(0, wide.Size.X / 2 - Corner) / Sprite.PixelsPerUnit * unit : 0;
            var step = _button is { BlocksTaps: true } && window.Contains((min + max) / 2) ? SignBesideBars.Aside(bars, min, max, window, reach) : default;
            _nameBuilding?.Invoke(step.Y > 0);
            // At the window's edge it is read whole as long as its point reaches the building.
            if (step == default) step.X = Math.Clamp(MathF.Max(0, window.X - min.X) - MathF.Max(0, max.X - window.Right), -reach, reach);
            (min, max) = (min + step, max + step);
            // The plate steps aside first, and its point stays at the building as far as it reaches.
            var slide = Math.Clamp(step.X, -reach, reach);
            moved.Transform.LocalPosition = ((step - new Vector2(slide, 0)) / unit).At(0);
            if (_plate is { } own) own.AnchoredPosition = own.AnchoredPosition with { X = slide / unit * Sprite.PixelsPerUnit };
        }
        foreach (var figures in Figures)
            if (figures.Object.IsActive) KeepInside(figures, camera, window);
        var free = MathF.Min(1, 1 + MathF.Min(MathF.Min(min.X - window.X, window.Right - max.X), MathF.Min(min.Y - window.Y, window.Top - max.Y)) / Depth);
        _room = new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
        foreach (var bar in bars) free = MathF.Min(free, FreeOf(bar));
        if (_yields)
            foreach (var other in _all.Signs)
                if (other.IsButton) free = MathF.Min(free, FreeOf(other._room));
        if (IsName)
        {
            // It hangs half below its place.
            var label = _room with { Y = _room.Y - _room.Height / 2, Height = _room.Height * 1.5f };
            foreach (var other in _all.Signs)
                if (other._yields && other.IsClear && other._near is not { Alpha: 0 }) free = MathF.Min(free, FreeOf(label, other._room));
        }
        if (IsName && IsTooMuch()) free = 0;
        if (_all.Hushed > 0 || _all.HushedButtons > 0 && _button is { BlocksTaps: true }) free = 0;
        // Half a sign that stays would look like dirt on the bar.
        var fade = Time.Delta / FadeTime;
        if (IsClear != free > 0.5f) (IsClear, _all.HaveChanged) = (!IsClear, true);
        _group.Alpha = Math.Clamp(_group.Alpha + (IsClear ? fade : -fade), 0, 1);
        _group.BlocksTaps = IsClear;
    }

    /// <summary>At the window's edge figures are read whole as long as some of them still hang below their sign.</summary>
    static void KeepInside(RectTransform figures, Camera camera, Rect window)
    {
        var area = LabelArea(figures.Object);
        var (left, right) = (camera.WorldToScreen(area.Min).X, camera.WorldToScreen(area.Max).X);
        var unit = (right - left) / figures.Size.X;
        if (!(unit > 0)) return;
        var moved = figures.AnchoredPosition.X * unit;
        var (most, step) = ((right - left) / 2, MathF.Max(0, window.X - left + moved) - MathF.Max(0, right - moved - window.Right));
        figures.AnchoredPosition = figures.AnchoredPosition with { X = Math.Clamp(step, -most, most) / unit };
    }

    /// <summary>Names are compared again only after something has moved.</summary>
    bool IsTooMuch()
    {
        // Whoever points at a building wants to know.
        if (_named is not { } own || own.Building.Ui is { level.IsPointed: true }) return false;
        if (_wide != own.Label.Rect.Size) (_wide, _all.HaveChanged) = (own.Label.Rect.Size, true);
        if (_all.AreNew) _isTooMuch = Crowds(own);
        return _isTooMuch;
    }

    /// <summary>No name lies on another one or on a neighbour's house.</summary>
    bool Crowds((BaseConstruction Building, SceneObject Label) own)
    {
        var label = LabelArea(own.Label);
        foreach (var other in _all.Signs)
        {
            if (other == this || other._named is not { } neighbour || neighbour.Building.Save.Lock) continue;
            if (neighbour.Building.Get<BoxCollider>()!.Bounds.Overlaps(label)) return true;
            // Of two the one that was there first stays.
            if (other.IsName && other.IsClear && LabelArea(neighbour.Label).Overlaps(label)) return true;
        }
        return false;
    }

    static Rect LabelArea(SceneObject label) => label.Rect.Rect.Through(label.Rect.Matrix);

    float FreeOf(Rect other) => FreeOf(_room, other);

    static float FreeOf(Rect own, Rect other) => 1 + MathF.Max(MathF.Max(other.X - own.Right, own.X - other.Right), MathF.Max(other.Y - own.Top, own.Y - other.Top)) / Depth;
}

/// <summary>
/// The sign of a building site. There is nothing else to find the site by, so it steps out from under a bar instead of fading. Beside
/// a window, which nobody leaves for it, it goes.
/// </summary>
public sealed class SignBesideBars : MonoEntity
{
    const float Gap = 6;
    /// <summary>How much worse than any other a step is after which a sign would point at something else.</summary>
    const float Astray = 4;
    /// <summary>The room that it takes around its place.</summary>
    static readonly Vector2 Least = new(-0.5f, 0.2f), Most = new(0.5f, 1.45f);
    /// <summary>It is drawn above all buildings, and a tap on it isn't meant for the one behind.</summary>
    const float Nearer = -0.5f;

    SOSignsClearOfBars _all = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Transform.LocalPosition = new(0, 0, Nearer);
        _all.Sites.Add(this);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _all.Sites.Remove(this);
    }

    internal void Look(Camera camera, List<Rect> bars)
    {
        var (home, window) = (Object.Parent!.Transform.Position.XY(), Screen.Window);
        var (min, max) = (camera.WorldToScreen(home + Least), camera.WorldToScreen(home + Most));
        var aside = Vector2.Zero;
        // A site that isn't in sight calls nobody.
        if (window.Contains((min + max) / 2))
            aside = Aside(bars, min, max, window);
        Object.Get<SortingGroup>()!.Color = _all.Hushed > 0 && aside != default ? Color.Clear : Color.White;
        Transform.LocalPosition = (aside * (Most.Y - Least.Y) / (max.Y - min.Y)).At(Nearer);
    }

    /// <summary>How far something has to move to lie under no bar and still in the window; nothing where there is no such place.</summary>
    /// <param name="reach">How far it can go to the side and still point at its place.</param>
    internal static Vector2 Aside(List<Rect> bars, Vector2 min, Vector2 max, Rect window, float reach = float.MaxValue)
    {
        var place = Rect.Between(min, max);
        if (IsFree(bars, place)) return default;
        var (shortest, length) = (Vector2.Zero, float.MaxValue);
        // The next free place lies at the edge of a bar, or where the edges of two meet.
        for (var across = 0; across <= 2 * bars.Count; across++)
            for (var upwards = 0; upwards <= 2 * bars.Count; upwards++)
            {
                var step = new Vector2(
                    across == 0 ? 0 : bars[(across - 1) / 2] is var beside && across % 2 == 0 ? beside.Right - min.X + Gap : beside.X - max.X - Gap,
                    upwards == 0 ? 0 : bars[(upwards - 1) / 2] is var below && upwards % 2 == 0 ? below.Top - min.Y + Gap : below.Y - max.Y - Gap);
                var way = (step with { X = MathF.Abs(step.X) + Astray * MathF.Max(0, MathF.Abs(step.X) - reach) }).LengthSquared();
                if (way >= length || !window.Contains(min + step) || !window.Contains(max + step) || !IsFree(bars, place with { X = min.X + step.X, Y = min.Y + step.Y })) continue;
                (shortest, length) = (step, way);
            }
        return shortest;
    }

    static bool IsFree(List<Rect> bars, Rect place)
    {
        foreach (var bar in bars)
            if (bar.Overlaps(place)) return false;
        return true;
    }
}

/// <summary>Keeps the signs of the village from looking out behind the bars of the interface.</summary>
public sealed class SOSignsClearOfBars : SOEntity, ITick
{
    readonly List<Rect> _seen = [];
    Rect _view;

    internal List<CoversSigns> Bars { get; } = [];
    internal List<SignClearOfBars> Signs { get; } = [];
    internal List<SignBesideBars> Sites { get; } = [];
    internal int Hushed { get; set; }
    internal int HushedButtons { get; set; }
    /// <summary>A name has come, gone or grown since they were last compared.</summary>
    internal bool HaveChanged { get; set; }
    /// <summary>They have to be compared in this frame.</summary>
    internal bool AreNew { get; private set; }

    public void Tick()
    {
        if (Camera.Main is not { } camera) return;
        _seen.Clear();
        foreach (var bar in Bars)
            if (bar.Area is { } area) _seen.Add(area);
        var view = camera.VisibleArea;
        (AreNew, HaveChanged, _view) = (HaveChanged || view != _view, false, view);
        foreach (var sign in Signs) sign.Look(camera, _seen);
        foreach (var site in Sites) site.Look(camera, _seen);
    }
}
