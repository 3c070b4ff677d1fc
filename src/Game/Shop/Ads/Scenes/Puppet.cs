namespace Brindlemoor.Game;

/// <summary>
/// Somebody or something in a scene. What it is told to do begins at once and takes its time by the scene's own clock, so that a
/// scene that stands still goes on where it was.
/// </summary>
sealed class Puppet
{
    /// <summary>A value on its way.</summary>
    struct Way
    {
        public float Value;
        float _from, _to, _began, _seconds;
        bool _isEven;

        public bool Moves { get; private set; }

        public void Set(float value) => (Value, Moves) = (value, false);
        public void Begin(float to, float now, float seconds, bool isEven) => (_from, _to, _began, _seconds, _isEven, Moves) = (Value, to, now, seconds, isEven, true);

        public void Go(float now)
        {
            if (!Moves) return;
            var share = _seconds <= 0 ? 1 : Math.Clamp((now - _began) / _seconds, 0, 1);
            Value = _from + (_to - _from) * (_isEven ? share : share * share * (3 - 2 * share));
            Moves = share < 1;
        }
    }

    readonly PuppetShow _show;
    readonly SceneObject _object;
    readonly FigureGraphic? _figure;
    readonly Image? _image;
    Way _x, _y, _wide = new() { Value = 1 }, _high = new() { Value = 1 }, _angle, _alpha = new() { Value = 1 };
    float _hop, _hopAt, _hopSeconds, _size = 1;
    string? _afterWalk;
    Puppet? _holder;
    int _bone;
    Vector2 _held;

    public Puppet(PuppetShow show, SceneObject thing)
    {
        (_show, _object) = (show, thing);
        (_figure, _image) = (thing.Get<FigureGraphic>(), thing.Get<Image>());
    }

    public SceneObject Object => _object;
    public Vector2 Place => new(_x.Value, _y.Value);
    /// <summary>Who stands nearer is drawn over others; see <see cref="Front"/>.</summary>
    public float Depth { get; private set; }
    /// <summary>Pictures and figures that look left look right.</summary>
    bool _isTurned;

    public Puppet At(float x, float y = 0)
    {
        _x.Set(x);
        _y.Set(y);
        Depth = y;
        return this;
    }

    /// <summary>Draws it over everybody whose feet are no nearer than that, wherever it is.</summary>
    public Puppet Before(float depth)
    {
        Depth = depth;
        _show.Arrange();
        return this;
    }

    public Puppet Turn(bool right = true)
    {
        _isTurned = right;
        if (_figure != null) _figure.Skeleton.FlipX = right;
        return this;
    }

    public Puppet Sized(float size)
    {
        _size = size;
        return this;
    }

    public Puppet Hidden()
    {
        _alpha.Set(0);
        return this;
    }

    public Puppet Tilted(float angle)
    {
        _angle.Set(angle);
        return this;
    }

    public Puppet Wear(string skin)
    {
        _figure!.Skin = skin;
        return this;
    }

    /// <summary>Something in the hand; nothing puts it away.</summary>
    public Puppet Hold(string? tool, bool far = false)
    {
        _figure!.Skeleton.ShowAttachment(far ? "ToolFar" : "Tool", tool);
        return this;
    }

    /// <summary>Whoever flies throws no shadow on others.</summary>
    public Puppet Shadowless()
    {
        _figure!.Skeleton.ShowAttachment("Shadow", null);
        return this;
    }

    public Puppet Do(string movement)
    {
        _afterWalk = null;
        _figure!.Skeleton.TimeScale = 1;
        _figure.Skeleton.SetAnimation(movement, true);
        return this;
    }

    /// <summary>Plays once and stays as it ends.</summary>
    public Puppet Once(string movement)
    {
        _figure!.Skeleton.SetAnimation(movement, false, force: true);
        return this;
    }

    public void Freeze(bool still = true) => _figure!.Skeleton.TimeScale = still ? 0 : 1;

    /// <summary>Goes there on foot, as fast as its steps are long, and looks where it goes.</summary>
    public void Walk(float x, string then = "Idle", string step = "Walk", float speed = 118)
    {
        if (MathF.Abs(x - _x.Value) < 1)
        {
            Do(then);
            return;
        }
        Turn(x > _x.Value);
        Do(step);
        _afterWalk = then;
        _x.Begin(x, _show.Now, MathF.Abs(x - _x.Value) / speed, isEven: true);
    }

    public Puppet Move(float x, float y, float seconds, bool isEven = false)
    {
        _x.Begin(x, _show.Now, seconds, isEven);
        _y.Begin(y, _show.Now, seconds, isEven);
        return this;
    }

    /// <summary>Flies there in a curve.</summary>
    public void Leap(float x, float y, float height, float seconds)
    {
        Move(x, y, seconds, isEven: true);
        (_hop, _hopAt, _hopSeconds) = (height, _show.Now, seconds);
    }

    public void Fade(float alpha, float seconds = 0.2f) => _alpha.Begin(alpha, _show.Now, seconds, isEven: true);
    public void Tilt(float angle, float seconds) => _angle.Begin(angle, _show.Now, seconds, isEven: false);
    public void Stretch(float wide, float high, float seconds)
    {
        _wide.Begin(wide, _show.Now, seconds, isEven: false);
        _high.Begin(high, _show.Now, seconds, isEven: false);
    }

    /// <summary>Goes along with a bone of somebody, so far from it; with nobody it stays where it is.</summary>
    public Puppet HeldBy(Puppet? holder, string bone = "Hand", float x = 0, float y = 0)
    {
        (_holder, _held) = (holder, new(x, y));
        if (holder is not null) _bone = holder._figure!.Skeleton.FindBone(bone);
        return this;
    }

    public void Show(string picture) => _image!.Sprite = Sprites.Find("Show", picture);

    internal void Go(float now)
    {
        var walked = _x.Moves;
        _x.Go(now);
        _y.Go(now);
        _wide.Go(now);
        _high.Go(now);
        _angle.Go(now);
        _alpha.Go(now);
        if (walked && !_x.Moves && _afterWalk is { } then) Do(then);
        if (_holder is { } holder)
        {
            var at = holder.Place + (_bone < 0 ? default : holder._figure!.Skeleton.BoneMatrix(_bone).Translation * holder._size) + _held;
            _x.Set(at.X);
            _y.Set(at.Y);
        }
        Stand();
    }

    void Stand()
    {
        var hop = _hop == 0 ? 0 : Math.Clamp((_show.Now - _hopAt) / _hopSeconds, 0, 1);
        _object.Rect.AnchoredPosition = new(_x.Value, _y.Value + 4 * _hop * hop * (1 - hop));
        _object.Rect.LocalScale = new(_wide.Value * _size * (_isTurned && _figure == null ? -1 : 1), _high.Value * _size, 1);
        _object.Rect.LocalAngle = _angle.Value;
        var color = new Color(1, 1, 1, _alpha.Value);
        if (_figure != null) _figure.Color = color;
        if (_image != null) _image.Color = color;
    }
}
