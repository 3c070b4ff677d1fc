namespace Brindlemoor.Game;

/// <summary>A land that fills the window, whatever its shape: there is one picture for tall windows and one for wide ones.</summary>
sealed class Poster : Component
{
    /// <summary>What is drawn for wide windows is so large.</summary>
    static readonly Vector2 Wide = new(4600, 1920);

    /// <summary>Without one it only keeps what moves on it as large as the land.</summary>
    public string Picture { get; init; } = "";
    /// <summary>It shows the square of the player's village instead.</summary>
    public bool IsHome { get; init; }

    protected override bool NeedsRect => true;

    protected override void OnEnabled()
    {
        Hear(Screen.WindowChanged, Fit);
        Fit();
    }

    void Fit()
    {
        var (window, size) = (Screen.Window.Size, Wide);
        if (IsHome || Picture.Length > 0)
        {
            var land = IsHome ? HomeSquare.Picture : Sprites.Find(Picture + (window.X > Painter.Width ? "/Wide" : ""));
            if (land is null) return;
            size = Object.Rect.SizeDelta = land.Size;
            Object.Get<Image>()!.Sprite = land;
        }
        var scale = Math.Max(1, Math.Max(window.X / size.X, window.Y / size.Y));
        Transform.LocalScale = new(scale, scale, 1);
    }
}

/// <summary>The square of the village in which the player lives, on a winter's evening. Its middle fills a tall window, too.</summary>
static class HomeSquare
{
    const int Last = 3;
    static readonly RunStatic<int> Lived = new();

    /// <summary>So far up to the feet of whoever stands there.</summary>
    public const float Ground = 250;

    public static int Village { set => Lived.Value = Math.Clamp(value, 0, Last); }
    public static Sprite? Picture => Sprites.Find($"Loading/Square{Lived.Value}/Wide");
}

/// <summary>Takes the room that a wide window has.</summary>
sealed class LargeInWideWindow : Component
{
    const float Large = 1.4f;

    protected override void OnEnabled()
    {
        Hear(Screen.WindowChanged, Fit);
        Fit();
    }

    void Fit() => Transform.LocalScale = new(Screen.Window.Width > 2 * Painter.Width ? new Vector2(Large) : Vector2.One, 1);
}
