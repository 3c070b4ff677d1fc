namespace Brindlemoor.Game;

partial class UIActor
{
    /// <summary>A picture in a bubble.</summary>
    internal static readonly Template<SpriteRenderer> Bubble = new("Actor/Bubble", () => new SceneObject("Bubble")
    {
        Components = { new SortingGroup { Glows = true }, new SpriteRenderer { Sprite = Sprites.Find("Kit/Speech"), Size = new(0.62f, 0.6f) } },
        Children = { new SceneObject("Emoji") { Transform = { LocalPosition = new(0, 0.03f, 0) }, Components = { new SpriteRenderer { Size = new(0.42f), Order = 1 } } } },
    });
}

/// <summary>A small bar in the world.</summary>
sealed class WorldBar : MonoEntity
{
    const float Width = 0.8f, Height = 0.1f, Rim = 0.04f;

    public static readonly Template<WorldBar> Template = new("Actor/Bar", () =>
    {
        var bar = new WorldBar { _fill = new SpriteRenderer { Fill = SpriteFill.Sliced, Order = 1 } };
        var ground = new SpriteRenderer { Sprite = Sprites.Find("Kit/Bar_Small"), Fill = SpriteFill.Sliced, Size = new(Width + 2 * Rim, Height + 2 * Rim) };
        return new SceneObject("Bar") { Components = { new SortingGroup { Glows = true }, bar, ground }, Children = { new SceneObject("Fill") { Components = { bar._fill } } } };
    });

    SpriteRenderer _fill = null!;

    public StatType Stat { set => _fill.Sprite = Sprites.Find("ProgressBar", $"Bar_{value}"); }

    public void Set(double share)
    {
        var width = Width * (float)Math.Clamp(share, 0, 1);
        _fill.Size = new(width, Height);
        _fill.Transform.LocalPosition = new((width - Width) / 2, 0, 0);
    }
}

/// <summary>What was gained rises and fades.</summary>
sealed class WorkToast : MonoEntity
{
    const float Seconds = 1.1f, Way = 1.1f;
    /// <summary>The column of buttons at each side of the window; a number that looks out from behind them says nothing.</summary>
    const float Buttons = 230, ButtonsDown = 860;

    static readonly Template<WorkToast> Template = new("Actor/Toast", () =>
    {
        var toast = new WorkToast();
        var row = Ui.Row(4, Ui.Picture("Kit/Speech", "Icon").Size(52, 52).Keep(out toast._icon), Ui.Text("", 40).Keep(out toast._txtAmount).With(new SizeFitter { Width = Fit.Preferred }));
        toast._icon.KeepsAspect = true;
        toast._group = new CanvasGroup { BlocksTaps = false };
        return new SceneObject("Toast") { Components = { toast } }
            .With(new SceneObject("Canvas") { Rect = { Size = new Vector2(200, 60) } }.With(new Canvas { InWorld = true, TakesTaps = false }, toast._group).With(row.At(Align.MiddleCenter)));
    });

    Image _icon = null!;
    Label _txtAmount = null!;
    CanvasGroup _group = null!;

    public static void Spawn(Vector2 at, Sprite? icon, double value)
    {
        if (IsCovered(at)) return;
        var toast = Pool.Shared.Spawn(Template).Get<WorkToast>()!;
        toast.Transform.Position = at.At(0);
        (toast._icon.Sprite, toast._txtAmount.Text, toast._group.Alpha) = (icon, $"+{value.Show()}", 1);
        toast.Transform.TweenPositionY(at.Y + Way, Seconds).SetEase(Ease.OutCubic);
        toast._group.TweenAlpha(0, Seconds / 3).SetDelay(Seconds * 2 / 3).OnComplete(toast.Leave);
    }

    static bool IsCovered(Vector2 at)
    {
        if (Camera.Main is not { } camera) return false;
        var (point, window) = (camera.WorldToScreen(at), Screen.Window);
        return (point.X < window.X + Buttons || point.X > window.Right - Buttons) && point.Y > window.Top - ButtonsDown;
    }

    void Leave() => Pool.Shared.Despawn(Object);
}
