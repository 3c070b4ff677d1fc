namespace Brindlemoor.Game.Battle;

/// <summary>The bar above a fighter: what he has left, and for a moment what he just lost.</summary>
public sealed class HealthBar : WorldGraphic
{
    const float Rim = 4;
    /// <summary>So far a head moves while its owner stands.</summary>
    const float Breath = 0.08f;
    /// <summary>Between his hat and the middle of the bar.</summary>
    const float Above = 0.2f;
    /// <summary>One of ours who has so little left calls for help: his bar throbs.</summary>
    const float Need = 0.3f, Throb = 0.18f, Beat = 8;
    /// <summary>Where two would lie on one another, the later one makes room: so broad and so high they are, and so soon it does.</summary>
    const float Broad = 1.35f, High = 0.34f, Quick = 8;
    static readonly RunStatic<List<HealthBar>> OfLeaders = new(() => []);
    static readonly Color Dark = Color.Hex("#2B2448"), Lost = Color.Hex("#FFE98A"), Alarm = Color.Hex("#FFF3A6"), Light = Color.White.WithAlpha(0.45f);

    internal Agent _agent = null!;
    /// <summary>It rises with whoever leaps, and never lies on his face. Troops have none.</summary>
    internal ElbowRoom? _leader;
    /// <summary>In pixels.</summary>
    internal Vector2 _size = new(110, 16);
    internal Color _fill = Color.White;
    /// <summary>It is seen as long as he fights, otherwise for a moment after each change.</summary>
    internal bool _alwaysActive = true;
    internal float _shownSeconds = 1;
    /// <summary>How long the part that was lost can be seen.</summary>
    internal float _lerpSpeed = 0.4f;

    float _share = 1, _ease = 1, _fall, _lift;
    double _shownUntil;
    int _head;
    float _rest;

    public HealthBar() => Glows = true;

    /// <summary>What it shows, 0 to 1.</summary>
    public float Share => _share;
    public bool IsShown => _share > 0 && (_alwaysActive ? _agent.AI || _share < 1 : Time.Now < _shownUntil);

    /// <summary>No effect and nobody large hides how a leader is.</summary>
    public override float Depth => _alwaysActive ? float.MinValue : base.Depth;
    Rect Ground => new(-_size.X / 2 - Rim, -_size.Y / 2 - Rim, _size.X + 2 * Rim, _size.Y + 2 * Rim);
    protected override Rect Reach => new(Ground.X * 1.3f, Ground.Y * 1.3f, Ground.Width * 1.3f, Ground.Height * 1.3f);

    protected override void OnStarted()
    {
        _agent.HealthEngine.OnValueChanged += Follow;
        _share = _ease = _agent.HealthEngine.HealthPercentage;
        if (_leader == null) return;
        OfLeaders.Value.Add(this);
        _head = _leader._figure.Skeleton.FindBone("Head");
        _rest = HeadOf(_leader._figure);
    }

    protected override void OnDestroyed()
    {
        _agent.HealthEngine.OnValueChanged -= Follow;
        OfLeaders.Value.Remove(this);
    }

    protected override void OnFrame()
    {
        if (_ease > _share) _ease = MathF.Max(_share, _ease - _fall * Time.Delta);
        if (_leader == null) return;
        // However tall he was while he waited, and however flat a blow presses him.
        var unit = _leader._size.Y / Sprite.PixelsPerUnit;
        var rise = (HeadOf(_leader._figure) - _rest) * unit;
        var up = _leader._figure.Skeleton.Height * unit + Above + (rise > Breath ? Math.Min(rise, 2 * (rise - Breath)) : 0);
        _lift += (Clear(_leader.Transform.Position.XY() + new Vector2(0, up)) - _lift) * Math.Min(1, Quick * Time.Delta);
        up += _lift;
        // It stays upright above him while he leans.
        var lean = _leader.Transform.LocalAngle;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(lean));
        (Transform.LocalPosition, Transform.LocalAngle) = (new(up * sin, up * cos, Transform.LocalPosition.Z), -lean);
    }

    /// <summary>How much higher than this place it is clear of the others.</summary>
    float Clear(Vector2 place)
    {
        foreach (var bar in OfLeaders.Value)
        {
            if (bar == this) break;
            var apart = place - bar.Transform.Position.XY();
            if (bar.IsShown && Math.Abs(apart.X) < Broad && Math.Abs(apart.Y) < High) return High - apart.Y;
        }
        return 0;
    }

    /// <summary>How high it is now, in units of sprites.</summary>
    float HeadOf(Figure figure) => _head < 0 ? 0 : figure.Skeleton.BoneMatrix(_head).Translation.Y;

    protected override void Draw(Painter painter)
    {
        if (!IsShown || Sprites.Find("Kit/Round") is not { } round) return;
        // It fills from the left, whichever way he looks.
        if (Transform.Matrix.M11 < 0) painter.Transform = Matrix3x2.CreateScale(-1, 1) * painter.Transform;
        var beat = _agent.AI && IsInNeed ? 0.5f + 0.5f * (float)Math.Sin(Time.Now * Beat) : 0;
        if (beat > 0) painter.Transform = Matrix3x2.CreateScale(1 + Throb * beat) * painter.Transform;
        if (beat > 0) painter.DrawSliced(round, new(Ground.X - Rim, Ground.Y - Rim, Ground.Width + 2 * Rim, Ground.Height + 2 * Rim), Alarm.WithAlpha(beat));
        painter.DrawSliced(round, Ground, Dark);
        painter.DrawSliced(round, Part(_ease), Lost);
        var left = Part(_share);
        painter.DrawSliced(round, left, _fill);
        // A light lies on it as on every bar.
        if (left.Width > _size.Y) painter.DrawSliced(round, new(left.X + _size.Y / 3, left.Y + _size.Y * 0.55f, left.Width - _size.Y / 1.5f, _size.Y * 0.25f), Light);
    }

    bool IsInNeed => _share < Need && _agent.Identifier.TeamId == 0 && _alwaysActive;

    Rect Part(float share) => new(-_size.X / 2, -_size.Y / 2, _size.X * share, _size.Y);

    void Follow(IHealth health)
    {
        var share = Math.Clamp(health.HealthPercentage, 0, 1);
        if (share == _share) return;
        _share = share;
        _ease = MathF.Max(_ease, share);
        _fall = (_ease - share) / _lerpSpeed;
        _shownUntil = Time.Now + _shownSeconds;
    }
}
