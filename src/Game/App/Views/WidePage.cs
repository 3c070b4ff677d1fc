namespace Brindlemoor.Game;

/// <summary>
/// A page that has the whole of a wide window, with all on it larger and placed anew. In a narrow one it keeps to the play area.
/// </summary>
public sealed class WidePage : Component
{
    /// <summary>It is at least so wide, in its own units, and enlarged no further.</summary>
    public const float Width = 2200;
    const float Narrowest = 2500, Largest = 1.55f;

    readonly Action<bool> _arrange;

    WidePage(Action<bool> arrange) => _arrange = arrange;

    public static bool IsWide => Screen.Window.Width >= Narrowest;
    /// <summary>How much larger all on it is.</summary>
    public static float Scale => IsWide ? Math.Min(Largest, Screen.Window.Width / Width) : 1;
    /// <summary>How much larger words are that stand by themselves.</summary>
    public static float WordScale => IsWide ? 1.4f : 1;

    /// <param name="arrange">Hears whether the window is wide, and puts the parts where they belong then.</param>
    public static SceneObject Build(Action<bool> arrange, params ReadOnlySpan<SceneObject> items) =>
        Ui.Box("Page").With(new WholeWindow { Fills = false }, new WidePage(arrange)).With(items);

    protected override void OnEnabled()
    {
        Hear(Screen.WindowChanged, Fit);
        Fit();
    }

    void Fit()
    {
        Transform.LocalScale = new(Scale, Scale, 1);
        if (IsWide) Object.At(Align.MiddleCenter).Size(Screen.Window.Width / Scale, Screen.Window.Height / Scale);
        else Object.Fill();
        _arrange(IsWide);
    }
}

/// <summary>The window of a page: in a wide one it is larger and has room for more side by side.</summary>
sealed class WideWhenWide(float width = 1990) : Component
{
    const float Scale = 1.3f, Above = Kit.AbovePage, Below = 50;

    protected override void OnEnabled()
    {
        Hear(Screen.WindowChanged, Fit);
        Fit();
    }

    void Fit()
    {
        var isWide = WidePage.IsWide;
        Transform.LocalScale = isWide ? new(Scale, Scale, 1) : Vector3.One;
        if (isWide) Object.At(Align.LowerCenter, 0, Below).Size(width, (Painter.Area.Height - Above - Below) / Scale);
        else Object.Fill(16, 40, 16, Kit.AbovePage);
    }
}

/// <summary>Changes something with the shape of the window: it hears whether that is wide.</summary>
sealed class WhenWide(Action<bool> shape) : Component
{
    protected override void OnEnabled()
    {
        Hear(Screen.WindowChanged, Fit);
        Fit();
    }

    void Fit() => shape(WidePage.IsWide);
}

/// <summary>A window around shelves: as high as they need, and in a wide one with room for two of them side by side.</summary>
/// <param name="beside">What it has at both sides of them, and above and below.</param>
/// <param name="upright">So many stand side by side in an upright one.</param>
sealed class AroundShelves(ShelfLayout shelves, float beside, float around, int upright = 1) : Component
{
    protected override void OnLateFrame()
    {
        var columns = WidePage.IsWide ? upright + 1 : upright;
        var size = new Vector2(columns * (shelves.Column + shelves.Spacing) - shelves.Spacing + beside, around + shelves.Object.Rect.Size.Y);
        if (size != Object.Rect.Size) Object.Rect.Size = size;
    }
}

/// <summary>A popup that is nearer in a wide window, as far as its height allows.</summary>
sealed class LargeWhenWide : Component
{
    /// <summary>What it may have of the window's height, and how small it gets for what hangs below it.</summary>
    const float Share = 0.88f, Smallest = 0.85f;
    const float Edge = 50;
    /// <summary>The village's counters, which it would cut in half, and the snow on its head.</summary>
    const float Counters = 160, Snow = 30;

    /// <summary>One that begins so near to where pages do is as high as they.</summary>
    const float NearPage = 80;

    /// <summary>How far something hangs out below.</summary>
    public float Hanging { get; set; }

    /// <summary>How much larger than others it may be, if the window is broad enough.</summary>
    public float Near { get; set; } = 1;

    /// <summary>A broad one leaves free what is below it instead: there is room for a line that somebody says.</summary>
    const float Broad = 1500, Under = 360;

    /// <summary>Seconds in which it takes back what it left free.</summary>
    const float Grows = 0.3f;

    /// <summary>So much stays free at its right in a wide window for what is said about it; 0 when all is said.</summary>
    public float Aside { get; set; }

    /// <summary>Until it is closed it takes nothing back: what the mouse lies on stays there.</summary>
    public bool StaysAside { get; set; }

    /// <summary>What it leaves free on its way back, and which share of that still.</summary>
    float _aside, _room;
    float _drop;

    protected override void OnDisabled() => (Aside, _room, StaysAside) = (0, 0, false);

    /// <summary>Many a popup learns only from what it shows how high it is.</summary>
    protected override void OnLateFrame()
    {
        var (window, width) = (Screen.Window.Width, Object.Rect.Size.X);
        var most = Math.Clamp((window - 2 * Edge) / width, WidePage.Scale, Near * WidePage.Scale);
        var scale = Math.Clamp(Share * Screen.Window.Height / (Object.Rect.Size.Y + Hanging), Hanging > 0 ? Smallest : 1, most);
        var shift = 0f;
        (_aside, _room) = Aside > 0 ? (Aside, 1) : StaysAside ? (_aside, 1) : (_aside, Math.Max(0, _room - Time.RealDelta / Grows));
        var isAbove = _room > 0 && WidePage.IsWide && width > Broad;
        if (isAbove) scale = Math.Min(scale, (Screen.Window.Height - Counters - _room * Under) / (Object.Rect.Size.Y + Snow));
        else if (_room > 0 && WidePage.IsWide)
        {
            scale = Math.Min(scale, (window - _room * _aside - Edge) / width);
            shift = Math.Min(0, (window - scale * width) / 2 - _room * _aside);
        }
        if (scale != Transform.LocalScale.X) Transform.LocalScale = new(scale, scale, 1);
        Drop(Screen.Window.Height / 2, scale * Object.Rect.Size.Y / 2, isAbove);
        if (shift != Object.Rect.AnchoredPosition.X) Object.Rect.AnchoredPosition = Object.Rect.AnchoredPosition with { X = shift };
    }

    /// <summary>A high one stands a little lower, as far as there is room. Upright it begins where pages do, so that the next cross is where the last one was.</summary>
    void Drop(float window, float half, bool isAbove)
    {
        var drop = half + Snow - (window - Counters);
        if (!WidePage.IsWide) drop = half - (Painter.Area.Height / 2 - Kit.AbovePage) is var fromPage && Math.Abs(fromPage) < NearPage ? fromPage : 0;
        else if (!isAbove) drop = Hanging == 0 ? Math.Clamp(drop, 0, Math.Max(0, window - half - Edge / 2)) : 0;
        if (drop == _drop) return;
        Object.Rect.AnchoredPosition += new Vector2(0, _drop - drop);
        _drop = drop;
    }
}
