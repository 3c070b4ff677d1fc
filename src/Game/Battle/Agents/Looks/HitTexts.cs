namespace Brindlemoor.Game.Battle;

/// <summary>Numbers that jump off a fighter: what he lost, what he got back, what missed him. His engines tell it.</summary>
public sealed class HitTexts : MonoEntity
{
    /// <summary>Seconds between two plain numbers: of a hail of blows one reads the first.</summary>
    const double Pause = 0.1;

    static readonly HitText.Style Gain = new(Color.Hex("#A6DE62"), 40), Drain = new(Color.Hex("#FF8C6B"), 40),
        Miss = new(Color.Hex("#9FE0F7"), 32), Critical = new(Color.Hex("#FFC161"), 60);

    internal Agent _agent = null!;
    /// <summary>Of plain hits.</summary>
    internal Color _color = Color.White;

    double _quietUntil;

    public void ShowNormalHit(float damage)
    {
        if (Time.Now < _quietUntil) return;
        _quietUntil = Time.Now + Pause;
        Show(Whole(damage), new(_color, 44));
    }

    public void ShowCriticalHit(float damage) => Show(Whole(damage), Critical);
    public void ShowDodgedHit() => Show(Localisation.Get("Battle/Miss"), Miss);
    public void ShowHealth(float amount) => Show(amount >= 0 ? $"+{Whole(amount)}" : Whole(amount), amount >= 0 ? Gain : Drain);

    static string Whole(float amount) => MathF.Floor(amount).Show();

    void Show(string text, HitText.Style style) => HitText.Show(text, style, _agent.HeadTransform.Position.XY());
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
