namespace Brindlemoor.Game;

/// <summary>Lets a message pop up where it covers nothing that is to be read, rise a little and fade.</summary>
sealed class ToastMotion : MonoEntity
{
    internal const float FadeSeconds = 0.4f;
    const float Pop = 0.18f, Way = 30;
    /// <summary>Above what a dialog says, and above the sign of the building that a ribbon praises.</summary>
    const float Usual = 670, Higher = 722;
    const float FromLeft = 330, AsideHeight = 720;
    /// <summary>More seconds than a finished building is looked at.</summary>
    const float Longest = 10;
    /// <summary>What opens or moves meanwhile may need the place.</summary>
    const double LookSeconds = 0.2;

    static readonly RunStatic<double> Praise = new();
    static readonly RunStatic<Rect?> Celebrated = new();

    internal AutoDestroyObject _life = null!;
    /// <summary>Ribbons praise a building, whose sign stands where other messages are.</summary>
    internal bool _isHigh;
    internal RectTransform _ground = null!;
    readonly FreePlace _place = new();
    CanvasGroup _group = null!;
    bool _isAside, _waits;
    Func<bool>? _isNews;
    float _seconds;
    double _looksAt;
    Vector2 _at;
    Tween? _rise, _fade;

    /// <summary>Until then a finished building is looked at, and ribbons that praise something else wait.</summary>
    internal static double PraiseFrom
    {
        get => Praise.Value;
        set => Praise.Value = value;
    }

    /// <summary>Where a finished building is being celebrated.</summary>
    internal static Rect? Feast
    {
        get => Celebrated.Value;
        set => Celebrated.Value = value;
    }

    Vector2 Wish => _isAside && WidePage.IsWide ? new(FromLeft * WidePage.WordScale - Screen.Window.Width / 2, AsideHeight) : new(0, _isHigh ? Higher : Usual);

    public void Last(float seconds)
    {
        _seconds = seconds;
        _life.SetExistTime(seconds).AutoDestroy();
        _fade?.Kill();
        _fade = _group.TweenAlpha(0, FadeSeconds).SetDelay(seconds - FadeSeconds).SetRealTime();
    }

    /// <summary>In a wide window it would rather stand beside the village's buttons, where nothing is to be read, and until those are seen it waits.</summary>
    /// <param name="isNews">Asked after such a wait: the player may have seen to it meanwhile.</param>
    public void StandAside(Func<bool> isNews)
    {
        (_isAside, _isNews) = (true, isNews);
        Stand();
    }

    /// <summary>Its words are known now.</summary>
    public void Stand()
    {
        if (MustWait)
        {
            Wait();
            return;
        }
        Look();
        Object.Rect.AnchoredPosition = _at - new Vector2(0, Way);
        Rise();
        // Those that were there make room at once.
        foreach (var other in Object.Parent!.Children)
            if (other != Object && other.Get<ToastMotion>() is { } earlier) earlier._looksAt = 0;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _group = Object.AddComponent<CanvasGroup>();
        _group.BlocksTaps = false;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        (_isAside, _waits, _isNews) = (false, false, null);
        Appear();
    }

    void Appear()
    {
        _group.Alpha = 1;
        Transform.LocalScale = new Vector3(0.6f * WidePage.WordScale);
        Transform.TweenScale(WidePage.WordScale, Pop).SetEase(Ease.OutBack).SetRealTime();
    }

    protected override void OnFrame()
    {
        if (MustWait)
        {
            Wait();
            return;
        }
        if (_waits)
        {
            _waits = false;
            if (_isNews?.Invoke() == false)
            {
                Last(FadeSeconds);
                return;
            }
            Appear();
            Last(_seconds - Longest);
            // It was out of sight, and doesn't come from where it would have stood then.
            Stand();
        }
        if (Time.RealNow < _looksAt) return;
        var before = _at;
        Look();
        if (_at != before) Rise();
    }

    bool MustWait => _isHigh && (Time.Now < PraiseFrom || IsBehind) || _isAside && GameScene.Instance is { IsVillageBehind: true };

    /// <summary>One thing is praised at a time.</summary>
    bool IsBehind
    {
        get
        {
            foreach (var other in Object.Parent!.Children)
            {
                if (other == Object) return false;
                if (other.Active && other.Get<ToastMotion>() is { _isHigh: true, _waits: false }) return true;
            }
            return false;
        }
    }

    void Wait()
    {
        if (!_waits) Last(_seconds + Longest);
        (_group.Alpha, _waits) = (0, true);
    }

    /// <summary>The last message has the first choice, and those before it make room.</summary>
    void Look()
    {
        _looksAt = Time.RealNow + LookSeconds;
        _ground.LayOut();
        var later = Object.Parent!.Children.Where(other => other.Active && other.SiblingIndex > Object.SiblingIndex).Select(static other => other.Get<ToastMotion>())
            .OfType<ToastMotion>().Where(static toast => !toast._waits);
        _at = _place.Find(_ground.Size * WidePage.WordScale, Wish, later.Select(static toast => toast._ground), Feast);
    }

    void Rise()
    {
        _rise?.Kill();
        _rise = Object.Rect.TweenAnchored(_at, Pop).SetEase(Ease.OutCubic).SetRealTime();
    }
}
