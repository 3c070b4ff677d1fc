namespace Brindlemoor.Game.Battle;

/// <summary>Numbers that jump off a fighter: what he lost, what he got back, what missed him. His engines tell it.</summary>
public sealed class HitTexts : MonoEntity
{
    /// <summary>Seconds between two plain numbers. A hail of blows becomes one number, so that one can read it.</summary>
    const double Pause = 0.5;

    static readonly HitText.Style Gain = new(Color.Hex("#A6DE62"), 36), Drain = new(Color.Hex("#FF8C6B"), 36),
        Miss = new(Color.Hex("#9FE0F7"), 28), Critical = new(Color.Hex("#FFC161"), 52);

    internal Agent _agent = null!;
    /// <summary>Of plain hits.</summary>
    internal Color _color = Color.White;

    double _quietUntil;
    float _untold, _given;

    public void ShowNormalHit(float damage) => _untold += damage;

    public void ShowCriticalHit(float damage) => Show(Whole(damage), Critical);
    public void ShowDodgedHit() => Show(Localisation.Get("Battle/Miss"), Miss);
    public void ShowHealth(float amount) => _given += amount;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_untold == 0 && _given == 0 || Time.Now < _quietUntil) return;
        _quietUntil = Time.Now + Pause;
        if (_untold >= 1) Show(Whole(_untold), new(_color, 38));
        // What he gets back stands on him: above his head it would be read as that of whoever stands behind.
        if (MathF.Abs(_given) >= 1) Show(_given >= 0 ? $"+{Whole(_given)}" : Whole(_given), _given >= 0 ? Gain : Drain, _agent.CenterPosition);
        _untold = _given = 0;
    }

    static string Whole(float amount) => MathF.Floor(amount).Show();

    void Show(string text, HitText.Style style, Vector3? at = null) => HitText.Show(text, style, (at ?? _agent.HeadTransform.Position).XY());
}

/// <summary>One text that jumps up and fades.</summary>
sealed class HitText : MonoEntity
{
    /// <summary>The size is in pixels.</summary>
    public readonly record struct Style(Color Color, float Size);

    const float Way = 1, Spread = 0.4f, Jump = 0.25f, Fade = 0.5f;
    static readonly Color Rim = Color.Hex("#2B2448");

    static readonly Template<HitText> Template = new("Battle/HitText", () =>
    {
        var made = new HitText { _group = new CanvasGroup { BlocksTaps = false }, _label = new Label { Bold = true, Align = TextAlign.Center, Outline = 4, OutlineColor = Rim } };
        return new SceneObject("HitText") { Components = { made } }
            .With(new SceneObject("Canvas") { Rect = { Size = new Vector2(240, 80) } }.With(new Canvas { InWorld = true, TakesTaps = false }, made._group, made._label));
    });

    Label _label = null!;
    CanvasGroup _group = null!;

    public static void Show(string text, Style style, Vector2 at)
    {
        var made = Pool.Shared.Spawn(Template).Get<HitText>()!;
        (made._label.Text, made._label.Color, made._label.Size, made._group.Alpha) = (text, style.Color, style.Size, 1);
        made.Transform.Position = at.At(0);
        made.Transform.TweenPosition(at + new Vector2(RandomSource.Range(-Spread, Spread), Way), Jump).SetEase(Ease.OutCubic);
        made._group.TweenAlpha(0, Fade).SetDelay(Jump).OnComplete(made.Leave);
    }

    void Leave() => Pool.Shared.Despawn(Object);
}
