namespace Brindlemoor.Game;

/// <summary>An arrow behind a counter's number while that has risen or fallen of late.</summary>
sealed class Trend : MonoEntity
{
    const int Seconds = 12;
    /// <summary>After something was spent or given it takes so many to tell what comes in and what burns.</summary>
    const int Least = 6;
    const float Size = 36, Gap = 6;
    /// <summary>In two rows a word follows close behind the number.</summary>
    const float SmallSize = 26, SmallGap = 2;
    static readonly Color Up = Color.Hex("#A6DE62"), Down = Color.Hex("#FF8C6B");

    /// <summary>What goes at once was spent, if it is more than this share, and more than is made in so many seconds was given.</summary>
    const double Spent = 0.02, Given = 20;

    readonly Func<double> _count;
    /// <summary>How much of it the village makes in a minute, where the player spends of it.</summary>
    readonly Func<double>? _made;
    readonly Label _number;
    readonly TickData _tick = new(Segment.Update, 1);
    readonly Queue<double> _past = [];

    double? _last;
    string _text = "";

    Trend(Label number, Func<double> count, Func<double>? made) => (_number, _count, _made) = (number, count, made);

    public static void Follow(Label number, Func<double> count, Func<double>? made = null) =>
        number.Object.With(Ui.Picture("Sign/Up", "Trend").Set<Image>(static arrow => (arrow.TakesTaps, arrow.Color) = (false, Color.Clear)).Size(Size, Size).With(new Trend(number, count, made)));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _past.Clear();
        _last = null;
        _tick.Action = Look;
        _tick.Register();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    /// <summary>In whole numbers, as they are shown: a tenth of a degree is no news.</summary>
    void Look()
    {
        var now = Math.Floor(_count());
        // At first the land is cold, and its fire comes a moment later.
        if (_last is null)
        {
            _last = now;
            return;
        }
        if (_made is { } made && _last is { } before && (before - now > Math.Max(1, Spent * before) || now - before > Given / 60 * made())) _past.Clear();
        _last = now;
        _past.Enqueue(now);
        if (_past.Count > Seconds) _past.Dequeue();
        var way = _made is null || _past.Count >= Least ? Math.Sign(now - _past.Peek()) : 0;
        var arrow = Get<Image>()!;
        // Beside a number that warns a green arrow would say that all is well.
        arrow.Color = way == 0 ? Color.Clear : _number.Color != Color.White ? _number.Color : way > 0 ? Up : Down;
        if (way == 0) return;
        arrow.Sprite = Sprites.Find(way > 0 ? "Sign/Up" : "Sign/Down");
        Stand();
    }

    /// <summary>A number that gets longer pushes it aside at once.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (_text != _number.Text) Stand();
    }

    void Stand()
    {
        _text = _number.Text;
        var size = UIMainFix.IsRow ? Size : SmallSize;
        Object.Size(size, size).At(Align.MiddleLeft, _number.Measure().X + (UIMainFix.IsRow ? Gap : SmallGap));
    }
}
