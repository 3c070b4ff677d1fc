namespace Brindlemoor.Game;

/// <summary>A land that fills the window, whatever its shape: there is one picture for tall windows and one for wide ones.</summary>
sealed class Poster : Component
{
    /// <summary>What is drawn for wide windows is so large.</summary>
    static readonly Vector2 Wide = new(4600, 1920);

    /// <summary>Without one it only keeps what moves on it as large as the land.</summary>
    public string Picture { get; init; } = "";
    /// <summary>Its middle fills a tall window, too.</summary>
    public bool IsWideOnly { get; init; }

    protected override bool NeedsRect => true;

    protected override void OnEnabled()
    {
        Hear(Screen.WindowChanged, Fit);
        Fit();
    }

    void Fit()
    {
        var (window, size) = (Screen.Window.Size, Wide);
        if (Picture.Length > 0)
        {
            var land = Sprites.Find(Picture + (IsWideOnly || window.X > Painter.Width ? "/Wide" : ""));
            if (land is null) return;
            size = Object.Rect.SizeDelta = land.Size;
            Object.Get<Image>()!.Sprite = land;
        }
        var scale = Math.Max(1, Math.Max(window.X / size.X, window.Y / size.Y));
        Transform.LocalScale = new(scale, scale, 1);
    }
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
