namespace Brindlemoor.Game.Battle;

/// <summary>Base of the numbers that jump off a leader and fade.</summary>
public abstract class HitNumber : MonoEntity
{
    /// <summary>Above his face, and a little behind him: before him his enemies are seen.</summary>
    const float High = 0.3f, Behind = 0.3f;
    /// <summary>From the middle of his bar to a number that rises above it, or beside it where the picture ends above him.</summary>
    const float AboveBar = 0.5f, BesideBar = 1.5f;

    internal Agent _agent = null!;
    internal Transform _bar = null!;
    /// <summary>All that is told of him.</summary>
    internal HitTold _told = null!;
    internal Color _color = Color.White, _rim = HitText.Rim;
    /// <summary>In pixels.</summary>
    internal float _size = 44;

    private protected HitText Leap(string text, Color color, Vector2 aside = default)
    {
        var (bar, behind) = (_bar.Position.XY(), _agent.Identifier.TeamId == 0 ? -1 : 1);
        var at = HitText.Within(bar + new Vector2(behind * Behind, AboveBar));
        if (at.Y < bar.Y + AboveBar)
        {
            // At the picture's edge there is only room before him.
            (at, aside) = (bar + new Vector2(behind * BesideBar, 0), default);
            if (HitText.Within(at).X != at.X) at.X = bar.X - behind * BesideBar;
        }
        var leaping = HitText.Leap(text, new(color, _size) { Rim = _rim }, at, aside, _agent);
        _told.Add(leaping);
        return leaping;
    }

    internal static Vector2 PlaceAbove(Agent agent, Transform body) =>
        body.Position.XY() + new Vector2(agent.Identifier.TeamId == 0 ? -Behind : Behind, agent.Height * Math.Abs(body.LocalScale.Y) + High);

    protected static string Whole(float amount) => MathF.Floor(amount).Show();
}

/// <summary>The numbers above one fighter. Each new one sends away all that aren't larger, or one could read none of them.</summary>
sealed class HitTold
{
    readonly List<HitText> _texts = [];

    public void Add(HitText text)
    {
        // Some have left him meanwhile and tell of others.
        _texts.RemoveAll(older => older.Teller != this);
        foreach (var older in _texts)
        {
            if (older.Size <= text.Size) older.Hurry();
        }
        text.Teller = this;
        _texts.Add(text);
    }
}

/// <summary>What a blow took from him. Of a crowd that strikes at once one blow is told.</summary>
public sealed class NormalHit : HitNumber
{
    const float Pause = 0.1f;
    /// <summary>Where they leap to, so that the next one doesn't cover the last.</summary>
    [OutlivesRuns("Places don't change.")]
    static readonly Vector2[] Ends = [new(-0.4f, 0), new(0, 0.15f), new(0.4f, 0)];

    readonly InvokeKey _pause = new();
    bool _canShow;

    public void ShowNormalHitEffect(float damage)
    {
        if (!_canShow) return;
        _canShow = false;
        _pause.Register(ResetShow, Pause);
        Leap(Whole(damage), _color, Ends[RandomSource.Range(0, Ends.Length)]);
    }

    public void ResetShow() => _canShow = true;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ResetShow();
    }
}

/// <summary>What a blow with luck took from him. It grows as it flies.</summary>
public sealed class CritDamageHit : HitNumber
{
    const float Growth = 1.1f, Seconds = 0.5f;

    public void ShowHitEffect(float damage) => Leap(Whole(damage), _color).Transform.TweenScale(Growth, Seconds);
}

/// <summary>A blow that he dodged.</summary>
public sealed class DodgeHit : HitNumber
{
    public void ShowHitEffect() => Leap(Localisation.Get("Battle/Miss"), _color);
}

/// <summary>What somebody gave back to him, or drained.</summary>
public sealed class HealthHit : HitNumber
{
    static readonly Color Drained = Color.Hex("#FF8C6B");

    public void ShowHitEffect(float health) => Leap(health >= 0 ? $"+{Whole(health)}" : Whole(health), health >= 0 ? _color : Drained);
}

/// <summary>Words above a fighter: why he does nothing.</summary>
public sealed class HitTexts : MonoEntity
{
    const double OfWord = 0.5;
    static readonly HitText.Style Blocked = new(Color.Hex("#7FD0FF"), 52) { Stay = 0.8f };

    internal Agent _agent = null!;
    double _saidUntil;

    /// <summary>Somebody stopped him before his blow landed.</summary>
    public void ShowStopped() => Say("Battle/IsStopped");
    /// <summary>The sign over his head alone doesn't say what he can't do.</summary>
    public void ShowSilenced() => Say("Battle/IsSilent");
    /// <summary>Somebody tried to, but the blow comes all the same.</summary>
    public void ShowLate() => Say("Battle/IsLate");
    /// <summary>He is held, while another one raises his weapon.</summary>
    public void ShowOther() => Say("Battle/IsOther");

    /// <summary>The blow that did it has its number below the word. Of two words at once the first says more.</summary>
    void Say(string term)
    {
        if (Time.Now < _saidUntil) return;
        _saidUntil = Time.Now + OfWord;
        HitText.Show(Localisation.Get(term), Blocked, HitNumber.PlaceAbove(_agent, Transform), higher: HitText.Line);
    }
}

/// <summary>One text that jumps up and is gone.</summary>
sealed class HitText : MonoEntity
{
    /// <summary>The size is in pixels.</summary>
    public readonly record struct Style(Color Color, float Size)
    {
        public Color Rim { get; init; } = HitText.Rim;
        /// <summary>Seconds until it goes.</summary>
        public float Stay { get; init; } = Jump;
    }

    const float Way = 0.2f, Jump = 0.25f, Fade = 0.2f, Height = 0.35f;
    /// <summary>From its middle to the edge of the picture.</summary>
    const float Beside = 1.3f;
    /// <summary>Above bars and the plates of skills.</summary>
    const int Front = 30;
    /// <summary>From one text to another above it.</summary>
    public const float Line = 0.9f;
    internal static readonly Color Rim = Color.Hex("#2B2448");

    static readonly Template<HitText> Template = new("Battle/HitText", () =>
    {
        var made = new HitText { _label = new Label { Bold = true, Align = TextAlign.Center, Outline = 7, OutlineColor = Rim } };
        return new SceneObject("HitText") { Components = { made } }
            .With(new SceneObject("Canvas") { Rect = { Size = new Vector2(300, 110) } }.With(new Canvas { InWorld = true, TakesTaps = false, Order = Front })
                .With(new SceneObject("Number").With(made._label).Fill()));
    });

    Label _label = null!;
    Tween? _fade;
    float _stay;

    public float Size => _label.Size;
    /// <summary>Whose number it is; none's once it has left.</summary>
    public HitTold? Teller { get; set; }

    public static void Show(string text, Style style, Vector2 at, float higher = 0)
    {
        at = Within(at) + new Vector2(0, higher);
        Spawn(text, style, at).Transform.TweenPosition(at + new Vector2(0, Way), Jump).SetEase(Ease.OutCubic);
    }

    /// <summary>In a bow to a place beside and above.</summary>
    public static HitText Leap(string text, Style style, Vector2 at, Vector2 aside, Agent teller)
    {
        at = Within(at);
        var made = Spawn(text, style, at);
        var end = ElbowRoom.BesideFaces(at + aside + new Vector2(0, Way), teller);
        made.Transform.TweenWorldJump(end.At(0), Height, 1, Jump);
        return made;
    }

    /// <summary>Where a sign, which doesn't jump, can be seen. A wide window has more room above.</summary>
    public static Vector3 WithinSign(Vector3 at, float beside = Beside) => Within(at.XY(), WidePage.IsWide ? 0.15f : 0.5f, beside).At(0);

    /// <summary>Whoever is struck at the edge of the picture has a number that one can read, below the plates of the skills.</summary>
    internal static Vector2 Within(Vector2 at, float below = 1.1f, float beside = Beside)
    {
        const float free = 0.74f;
        if (Camera.Main is not { } camera) return at;
        var (left, right) = (camera.VisibleArea.X + beside, camera.VisibleArea.Right - beside);
        at.Y = Math.Min(at.Y, camera.Transform.Position.Y + camera.Size * free - below);
        return left < right ? at with { X = Math.Clamp(at.X, left, right) } : at;
    }

    static HitText Spawn(string text, Style style, Vector2 at)
    {
        var made = Pool.Shared.Spawn(Template).Get<HitText>()!;
        (made.Transform.Position, made.Transform.LocalScale) = (at.At(0), Vector3.One);
        (made._label.Text, made._label.Color, made._label.OutlineColor, made._label.Size) = (text, style.Color, style.Rim, style.Size);
        made._label.Transform.LocalScale = Vector3.One;
        // It shrinks: half transparent, it would be a grey number of nobody's.
        (made._stay, made._fade) = (style.Stay, made._label.Transform.TweenScale(0, Fade).SetEase(Ease.InQuad).SetDelay(style.Stay).OnComplete(made.Leave));
        return made;
    }

    /// <summary>It is half gone already.</summary>
    public void Hurry() => _fade?.SkipTo(_stay + Fade / 2);

    void Leave()
    {
        Teller = null;
        Pool.Shared.Despawn(Object);
    }
}
