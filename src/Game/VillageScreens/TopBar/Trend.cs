namespace Brindlemoor.Game;

/// <summary>An arrow behind a counter's number while that has risen or fallen of late.</summary>
sealed class Trend : MonoEntity
{
    const int Seconds = 12;
    const float Size = 36, Gap = 6;
    /// <summary>In two rows a word follows close behind the number.</summary>
    const float SmallSize = 26, SmallGap = 2;
    static readonly Color Up = Color.Hex("#A6DE62"), Down = Color.Hex("#FF8C6B");

    /// <summary>What goes at once was spent, if it is more than this share: the arrow tells what comes in and what burns.</summary>
    const double Spent = 0.02;

    readonly Func<double> _count;
    readonly bool _isStock;
    readonly Label _number;
    readonly TickData _tick = new(Segment.Update, 1);
    readonly Queue<double> _past = [];

    double _last;
    string _text = "";

    Trend(Label number, Func<double> count, bool isStock) => (_number, _count, _isStock) = (number, count, isStock);

    /// <param name="isStock">The player spends of it.</param>
    public static void Follow(Label number, Func<double> count, bool isStock = false) =>
        number.Object.With(Ui.Picture("Sign/Up", "Trend").Set<Image>(static arrow => (arrow.TakesTaps, arrow.Color) = (false, Color.Clear)).Size(Size, Size).With(new Trend(number, count, isStock)));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _past.Clear();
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
        if (_isStock && _last - now > Math.Max(1, Spent * _last)) _past.Clear();
        _last = now;
        _past.Enqueue(now);
        if (_past.Count > Seconds) _past.Dequeue();
        var way = Math.Sign(now - _past.Peek());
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
