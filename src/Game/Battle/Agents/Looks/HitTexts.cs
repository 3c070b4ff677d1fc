namespace Brindlemoor.Game.Battle;

/// <summary>
/// Numbers that jump off a fighter: what he lost, what he got back, what missed him. The blows of a skill add up in one large
/// number that grows with each of them, plain blows in a smaller one as soon as they are worth it. While somebody's skill is seen,
/// nobody else has a number, and of plain blows one at a time is told on the whole field.
/// </summary>
public sealed class HitTexts : MonoEntity
{
    /// <summary>Seconds between two plain numbers.</summary>
    const double Pause = 1.4;
    /// <summary>The part of his health that plain blows have to take together to be told.</summary>
    const float Worth = 0.15f;
    /// <summary>The part that he has to get back.</summary>
    const float Felt = 0.04f;
    /// <summary>Above his bar, which is just above his face: both are to be seen while a number tells.</summary>
    const float Behind = 0.3f, High = 0.3f;
    /// <summary>So large is the number of a plain blow and of a skill, and larger by so much if it took everything.</summary>
    const float Plain = 36, Skill = 54, Deadly = 44, Largest = 86;
    /// <summary>A blow with luck is told larger by this much.</summary>
    const float Lucky = 1.25f;

    static readonly HitText.Style Gain = new(Color.Hex("#A6F25C"), 58), Blocked = new(Color.Hex("#7FD0FF"), 52) { Stay = 0.8f }, Miss = new(Color.Hex("#9FE0F7"), 30);

    internal Agent _agent = null!;
    internal DamageCalculator _hits = null!;
    internal Color _skillColor = Color.White, _rim = HitText.Rim;

    /// <summary>Seconds that belong to a skill's own numbers, and those of a plain number.</summary>
    const double OfSkill = 2.4, OfPlain = 0.9;
    /// <summary>Whoever is nimble is missed again and again.</summary>
    const double OfMiss = 3;
    const double OfWord = 0.5;

    static readonly RunStatic<Calm> Field = new(() => new());

    Event<SkillSeen> _evtSkillSeen = null!;
    double _quietUntil, _missUntil, _saidUntil;
    float _untold, _given, _sum;
    HitText? _running;
    Agent? _striker;

    /// <summary>One of a troop stands for all whom a skill has struck.</summary>
    public static void ShowTroop(Agent striker, Agent agent, float damage, Color color, Color rim)
    {
        if (!SkillStage.IsTakenFrom(striker)) HitText.Show(Lost(damage), new(color, Skill) { Rim = rim }, ElbowRoom.PlaceOf(agent).XY());
    }

    public void ShowNormalHit(float damage) => Add(damage, 1);
    public void ShowCriticalHit(float damage) => Add(damage, Lucky);
    public void ShowDodgedHit()
    {
        if (Time.Now < _missUntil || !TakeField()) return;
        _missUntil = Time.Now + OfMiss;
        HitText.Show(Localisation.Get("Battle/Miss"), Miss, Above);
    }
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
        HitText.Show(Localisation.Get(term), Blocked, Above, higher: HitText.Line);
    }

    public void ShowHealth(float amount) => _given += Math.Max(0, amount);

    /// <summary>A little behind his head: before him his enemies are seen.</summary>
    Vector2 Above => Transform.Position.XY() + new Vector2(_agent.Identifier.TeamId == 0 ? -Behind : Behind, _agent.Height * Math.Abs(Transform.LocalScale.Y) + High);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtSkillSeen, _ => Field.Value.Until = Time.Now + OfSkill);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // One number at a time.
        if (Time.Now < _quietUntil || _running != null && _running.Belongs(this)) return;
        if (_given >= _agent.HealthEngine.MaxHealth * Felt)
        {
            HitText.Show($"+{Whole(_given)}", Gain, Above);
            (_given, _quietUntil) = (0, Time.Now + Pause);
        }
        else if (_untold >= _agent.HealthEngine.MaxHealth * Worth && TakeField())
        {
            HitText.Show(Lost(_untold), new(Color.White, Plain) { Rim = _rim }, Above);
            (_untold, _quietUntil) = (0, Time.Now + Pause);
        }
    }

    /// <summary>False while somebody else's number is read.</summary>
    static bool TakeField()
    {
        if (Time.Now < Field.Value.Until) return false;
        Field.Value.Until = Time.Now + OfPlain;
        return true;
    }

    void Add(float damage, float size)
    {
        if (!_hits.IsSkill)
        {
            _untold += damage;
            return;
        }
        var isRunning = _running != null && _running.Belongs(this) && _striker == _hits.Attacker;
        _striker = _hits.Attacker;
        _sum = isRunning ? _sum + damage : damage;
        if (_sum < 1 || SkillStage.IsTakenFrom(_striker)) return;
        Field.Value.Until = Math.Max(Field.Value.Until, Time.Now + OfPlain);
        var style = new HitText.Style(_skillColor, SizeOf(Skill, _sum) * size) { Rim = _rim };
        if (isRunning) _running!.Grow(Lost(_sum), style);
        else _running = HitText.Show(Lost(_sum), style, Above, this);
    }

    float SizeOf(float least, float damage) => Math.Min(Largest, least + Deadly * damage / _agent.HealthEngine.MaxHealth);

    static string Lost(float amount) => $"-{Whole(amount)}";
    static string Whole(float amount) => MathF.Floor(amount).Show();

    /// <summary>Until when plain blows have no number.</summary>
    sealed class Calm
    {
        public double Until { get; set; }
    }
}

/// <summary>One text that jumps up and fades. As long as its owner adds to it, it stays.</summary>
sealed class HitText : MonoEntity
{
    /// <summary>The size is in pixels.</summary>
    public readonly record struct Style(Color Color, float Size)
    {
        public Color Rim { get; init; } = HitText.Rim;
        /// <summary>Seconds until it fades, of a text to which nobody adds.</summary>
        public float Stay { get; init; } = Jump;
    }

    const float Way = 0.35f, Jump = 0.25f, Fade = 0.45f, Stay = 0.5f, Punch = 1.35f, Back = 0.15f;
    /// <summary>From its middle to the edge of the picture.</summary>
    const float Beside = 1.3f;
    /// <summary>Above bars and the plates of skills.</summary>
    const int Front = 30;
    /// <summary>From one text to another above it.</summary>
    public const float Line = 0.75f;
    internal static readonly Color Rim = Color.Hex("#2B2448");

    static readonly Template<HitText> Template = new("Battle/HitText", () =>
    {
        var made = new HitText { _group = new CanvasGroup { BlocksTaps = false }, _label = new Label { Bold = true, Align = TextAlign.Center, Outline = 7, OutlineColor = Rim } };
        return new SceneObject("HitText") { Components = { made } }
            .With(new SceneObject("Canvas") { Rect = { Size = new Vector2(300, 110) } }.With(new Canvas { InWorld = true, TakesTaps = false, Order = Front }, made._group, made._label));
    });

    Label _label = null!;
    CanvasGroup _group = null!;
    HitTexts? _owner;

    public static HitText Show(string text, Style style, Vector2 at, HitTexts? owner = null, float higher = 0)
    {
        var made = Pool.Shared.Spawn(Template).Get<HitText>()!;
        made._owner = owner;
        at = Within(at) + new Vector2(0, higher);
        (made.Transform.Position, made.Transform.LocalScale) = (at.At(0), Vector3.One);
        made.Transform.TweenPosition(at + new Vector2(0, Way), Jump).SetEase(Ease.OutCubic);
        made.Write(text, style);
        return made;
    }

    /// <summary>Where a sign, which doesn't jump, can be seen. A wide window has more room above.</summary>
    public static Vector3 WithinSign(Vector3 at, float beside = Beside) => Within(at.XY(), WidePage.IsWide ? 0.15f : 0.5f, beside).At(0);

    /// <summary>Whoever is struck at the edge of the picture has a number that one can read, below the plates of the skills.</summary>
    static Vector2 Within(Vector2 at, float below = 1.1f, float beside = Beside)
    {
        const float free = 0.74f;
        if (Camera.Main is not { } camera) return at;
        var (left, right) = (camera.VisibleArea.X + beside, camera.VisibleArea.Right - beside);
        at.Y = Math.Min(at.Y, camera.Transform.Position.Y + camera.Size * free - below);
        return left < right ? at with { X = Math.Clamp(at.X, left, right) } : at;
    }

    /// <summary>Its owner can still add to it.</summary>
    public bool Belongs(HitTexts owner) => _owner == owner;

    public void Grow(string text, Style style)
    {
        Transform.LocalScale = new(Punch, Punch, 1);
        Transform.TweenScale(1, Back);
        Write(text, style);
    }

    void Write(string text, Style style)
    {
        (_label.Text, _label.Color, _label.OutlineColor, _label.Size, _group.Alpha) = (text, style.Color, style.Rim, style.Size, 1);
        Tweens.Kill(_group);
        _group.TweenAlpha(0, Fade).SetDelay(_owner == null ? style.Stay : Stay).OnStart(Close).OnComplete(Leave);
    }

    void Close() => _owner = null;
    void Leave() => Pool.Shared.Despawn(Object);
}
