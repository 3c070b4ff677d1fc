namespace Brindlemoor.Game;

/// <summary>
/// Plays a scene over everything. After five seconds it is earned and can be closed; who stays sees how it ends. Meanwhile the
/// game stands still, as when the player is away.
/// </summary>
public sealed partial class AdScreen : MonoEntity, IOverlay
{
    /// <summary>Seconds until it is earned.</summary>
    public const float Earned = 5;
    /// <summary>Seconds after the last thing happened. Then it closes by itself: a scene in which nothing moves any more looks stuck.</summary>
    const float Rest = 2;
    /// <summary>Seconds after that in which a tap was still meant for its button.</summary>
    const double Late = 0.6;

    PuppetShow _show = null!;
    Action _earn = null!, _close = null!;
    internal SceneObject _closeButton = null!, _tick = null!, _bubble = null!, _hook = null!, _reward = null!, _snow = null!;
    internal RectTransform _board = null!;
    internal Label _txtSays = null!, _txtWare = null!;
    internal Image _imgTime = null!;
    float _speed;
    bool _isEarned, _isClosed;

    bool IOverlay.IsLocked => !_isClosed;
    public bool CanClose => _isEarned;

    /// <summary>Opens one. Both calls come once, closing last; a scene that can't be played is earned at once.</summary>
    internal static void Play(AdScene scene, string reward, Action earn, Action close)
    {
        SceneObject? screen = null;
        try
        {
            screen = Build(scene, reward, out var player);
            (player._earn, player._close, player._speed) = (earn, close, Time.Scale);
            Scenes.Active.Add(screen);
            GameLoop.Current.Cover(true);
            Time.Scale = 0;
        }
        catch (Exception error) when (screen == null || !screen.IsActive)
        {
            Log.Exception(error, $"[AdScreen] the scene \"{scene.Ware}\" can't be played");
            if (screen != null) screen.Destroy();
            // Whoever waits for the end of the pause that was announced hears of one.
            GameLoop.Current.Cover(true);
            GameLoop.Current.Cover(false);
            earn();
            close();
        }
    }

    public void Close()
    {
        if (!_isEarned || _isClosed) return;
        End();
        Object.Destroy();
        _close();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(Screen.WindowChanged, Fit);
        Fit();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_isClosed) return;
        try
        {
            _show.Go(Time.SmoothDelta);
        }
        catch (Exception error)
        {
            Log.Exception(error, "[AdScreen] the scene ends early");
            Earn();
            Close();
            return;
        }
        _imgTime.FillAmount = Math.Clamp(_show.Now / Earned, 0, 1);
        SwingBoard();
        if (_show.Now >= Earned) Earn();
        if (_show.Now < _show.End + Rest) return;
        var button = _closeButton.Rect;
        Taps.Shared.Ignore(Late, button.Rect.Through(button.Matrix));
        Close();
    }

    /// <summary>Late, or the same key would close what lies below too.</summary>
    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (Input.WasPressed(Key.Back)) Close();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (_isClosed) return;
        End();
        // Its village has ended around it, and the next one has scenes too.
        if (!GameLoop.Current.IsQuitting) _close();
    }

    /// <summary>The board swings in from above and comes to rest.</summary>
    void SwingBoard()
    {
        var left = MathF.Max(0, 1 - _show.Now / 1.6f);
        _board.AnchoredPosition = new(0, 420 * left * left * left - BoardBelow);
        _board.LocalAngle = 9 * left * MathF.Sin(_show.Now * 7);
    }

    void Earn()
    {
        if (_isEarned) return;
        _isEarned = true;
        _tick.Active = _closeButton.Active = true;
        // A gift with a tick looks as if one had to take it.
        _reward.With(new Button { Clicked = Close, Feedback = Feedback.Scale });
        Sound.Play("Mission_Done");
        _earn();
    }

    /// <summary>The game goes on, unless somebody has given it another speed meanwhile.</summary>
    void End()
    {
        if (_isClosed) return;
        _isClosed = true;
        if (Time.Scale == 0) Time.Scale = _speed;
        GameLoop.Current.Cover(false);
    }

    void Say(string? key, Vector2 above)
    {
        _bubble.Active = key is not null;
        if (key is null) return;
        _txtSays.Text = Localisation.Get(key);
        _bubble.Rect.AnchoredPosition = new(Math.Clamp(above.X, -260, 260), above.Y + 60 * _bubble.Rect.LocalScale.Y);
    }
}
