namespace Brindlemoor.Game;

/// <summary>
/// Plays a scene over everything. After five seconds it is earned and can be closed, and one that the player knows as soon as the
/// curtain parts; who stays sees how it ends. Meanwhile the game stands still, as when the player is away.
/// </summary>
public sealed partial class AdScreen : MonoEntity, IOverlay
{
    /// <summary>Seconds until it is earned.</summary>
    public const float Earned = 5;
    /// <summary>Seconds that the curtain stays closed, and takes to part or to meet.</summary>
    const float Closed = 0.6f, Parting = 0.8f;
    /// <summary>Seconds for which the last picture is held, and the gift before the curtain. Then it closes by itself.</summary>
    const float Held = 1.2f, Handed = 1.9f;
    /// <summary>Seconds after that in which a tap was still meant for its button.</summary>
    const double Late = 0.6;

    PuppetShow _show = null!;
    Action _earn = null!, _close = null!;
    internal SceneObject _closeButton = null!, _tick = null!, _bubble = null!, _tail = null!, _gift = null!, _hook = null!, _reward = null!, _snow = null!;
    internal RectTransform _board = null!;
    internal Label _txtSays = null!, _txtWare = null!;
    internal Image _imgTime = null!;
    StageCurtain _curtain = null!;
    float _speed, _earnedAt;
    bool _isEarned, _isClosed;

    bool IOverlay.IsLocked => !_isClosed;
    public bool CanClose => _isEarned;

    /// <summary>Opens one. Both calls come once, closing last; a scene that can't be played is earned at once.</summary>
    internal static void Play(AdScene scene, string reward, Action earn, Action close, bool isKnown = false)
    {
        SceneObject? screen = null;
        try
        {
            screen = Build(scene, reward, out var player);
            (player._earn, player._close, player._speed, player._earnedAt) = (earn, close, Time.Scale, isKnown ? Closed : Earned);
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
        _imgTime.FillAmount = Math.Clamp(_show.Now / _earnedAt, 0, 1);
        SwingBoard();
        if (_bubble.Active) PlaceBubble();
        if (_show.Now >= _earnedAt) Earn();
        var over = _show.Now - _show.End - Held;
        _curtain.Open(over < 0 ? (_show.Now - Closed) / Parting : 1 - over / Parting);
        if (over < Parting) return;
        HandDown(over - Parting);
        if (over < Parting + Handed) return;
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

    /// <summary>Applause, and before the closed curtain the gift comes down from above.</summary>
    void HandDown(float since)
    {
        if (!_gift.Active)
        {
            (_gift.Active, _reward.Active) = (true, false);
            Sound.Play("Applause");
        }
        var left = MathF.Max(0, 1 - since / 0.7f);
        _gift.Rect.AnchoredPosition = new(0, 1300 * left * left);
        _gift.Rect.LocalAngle = 7 * MathF.Max(0, 1 - since / 1.6f) * MathF.Sin(since * 7);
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

    void Say(string? key)
    {
        _bubble.Active = key is not null;
        if (key is null) return;
        _txtSays.Text = Localisation.Get(key);
        PlaceBubble();
    }

    /// <summary>Its tail points at whoever speaks, also where the bubble has no room above him.</summary>
    void PlaceBubble()
    {
        var (said, size) = (_show.Said, _bubble.Rect.LocalScale.X);
        var room = Screen.Window.Width * 0.46f - BubbleWide / 2 * size;
        var x = Math.Clamp(said.X, -room, room);
        _bubble.Rect.AnchoredPosition = new(x, said.Y + BubbleHigh / 2 * size);
        _tail.Rect.AnchoredPosition = new(Math.Clamp((said.X - x) / size, 60 - BubbleWide / 2, BubbleWide / 2 - 60), -22);
    }
}
