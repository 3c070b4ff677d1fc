namespace Brindlemoor.Game;

/// <summary>What somebody says aloud, above his head: short enough to be read in passing.</summary>
sealed class Speech : MonoEntity
{
    internal const float Seconds = 2.7f;
    const float Pop = 0.2f;
    /// <summary>In units of the interface: the front of a house behind him stays in sight.</summary>
    static readonly Vector2 Size = new(380, 104);
    /// <summary>The counters at the upper edge of the window, with a line of news below.</summary>
    const float Counters = 280;
    /// <summary>Of the window's width, at each side: woods stand there, and he would speak from behind them.</summary>
    const float Woods = 0.1f;

    static readonly Template<Speech> Template = new("Actor/Speech", static () =>
    {
        var speech = new Speech { _group = new CanvasGroup { BlocksTaps = false } };
        return new SceneObject("Speech") { Components = { speech } }.With(new SceneObject("Canvas") { Rect = { Size = new Vector2(10) } }.With(new Canvas { InWorld = true, TakesTaps = false }, speech._group).With(
            Ui.Picture("Kit/Speech", "Bubble").Size(Size.X, Size.Y).At(Align.LowerCenter, 0, 30).With(
                Ui.Text("", 32, ink: true).Keep(out speech._words).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Fill(18, 10, 18, 10),
                Ui.Picture("Kit/Speech_Tail").At(Align.LowerCenter, 0, -22))));
    });

    Label _words = null!;
    CanvasGroup _group = null!;
    bool _isLeaving;

    /// <summary>Neither a bar nor the edge of the window would cut it.</summary>
    public static bool HasRoom(Vector2 at)
    {
        if (Camera.Main is not { } camera) return false;
        var (window, words) = (Screen.Window, Seen(camera, at - Vector2.UnitY, at));
        return words.X > window.X + Woods * window.Width && words.Right < window.Right - Woods * window.Width && words.Y > window.Y && words.Top < window.Top - Counters
            && !WorkToast.IsCovered(at - Aside + Up) && !WorkToast.IsCovered(at + Aside + Up) && !IsBehindBar(words);
    }

    static Vector2 Aside => new(Size.X / 2 / Sprite.PixelsPerUnit, 0);
    static Vector2 Up => new(0, Size.Y / Sprite.PixelsPerUnit + 0.4f);

    static Rect Seen(Camera camera, Vector2 from, Vector2 to) => Rect.Between(camera.WorldToScreen(from - Aside), camera.WorldToScreen(to + Aside + Up));

    /// <summary>Kept: newcomers look for room in every frame.</summary>
    static readonly RunStatic<SOSignsClearOfBars> Signs = new(static () => Assets.Get<SOSignsClearOfBars>());

    static bool IsBehindBar(Rect words)
    {
        foreach (var bar in Signs.Value.Bars)
            if (bar.IsSeen && bar.Area is { } area && area.Overlaps(words)) return true;
        return false;
    }

    public static void Spawn(Vector2 at, string words)
    {
        var speech = Pool.Shared.Spawn(Template).Get<Speech>()!;
        (speech._words.Text, speech._group.Alpha, speech._isLeaving) = (words, 1, false);
        speech.Transform.Position = at.At(0);
        speech.Transform.LocalScale = new(0.6f, 0.6f, 1);
        speech.Transform.TweenScale(1, Pop).SetEase(Ease.OutBack);
        speech._group.TweenAlpha(0, Pop).SetDelay(Seconds - Pop).OnComplete(speech.Leave);
    }

    /// <summary>The player has moved on, and half a sentence would look out from behind a button.</summary>
    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (_isLeaving || Camera.Main is not { } camera) return;
        var (window, at) = (Screen.Window, Transform.Position.XY());
        var words = Seen(camera, at, at);
        if (words.X >= window.X && words.Right <= window.Right && words.Y >= window.Y && words.Top <= window.Top && !IsBehindBar(words)) return;
        _isLeaving = true;
        Tweens.Kill(_group);
        _group.TweenAlpha(0, Pop).OnComplete(Leave);
    }

    void Leave() => Pool.Shared.Despawn(Object);
}
