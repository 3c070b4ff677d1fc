namespace Brindlemoor.Engine;

/// <summary>Tweens, pauses and calls on one line of time. It takes whatever is put into it out of the frame.</summary>
public sealed class Sequence : Tween
{
    readonly List<(float At, Tween Tween)> _items = [];
    float _latest;
    int _pass;

    internal Sequence(EngineObject? owner) : base(owner, 0) { }

    /// <summary>After everything that is in it so far.</summary>
    public Sequence Append(Tween tween) => Insert(Seconds, tween);

    /// <summary>Together with what was added last.</summary>
    public Sequence Join(Tween tween) => Insert(_latest, tween);

    /// <summary>At that many seconds after the beginning.</summary>
    public Sequence Insert(float at, Tween tween)
    {
        tween.GiveTo(this);
        // Sorted, and of equal times the earlier added first.
        var place = _items.Count;
        while (place > 0 && _items[place - 1].At > at) place--;
        _items.Insert(place, (at, tween));
        _latest = at;
        Seconds = Math.Max(Seconds, at + tween.Length);
        return this;
    }

    public Sequence AppendWait(float seconds)
    {
        Seconds += Math.Max(0, seconds);
        return this;
    }

    public Sequence AppendCall(Action action) => Append(Call(action));
    public Sequence InsertCall(float at, Action action) => Insert(at, Call(action));

    static Tween Call(Action action) => Tweens.Wait(0).OnComplete(action);

    private protected override void Begin() { }

    private protected override void Show(int pass, float seconds, bool back)
    {
        for (; _pass < pass; _pass++) EndPass(nextIsBack: back && _pass == pass - 1);
        if (!back)
        {
            for (var i = 0; i < _items.Count && _items[i].At <= seconds; i++) _items[i].Tween.GoTo(seconds - _items[i].At);
            return;
        }
        for (var i = _items.Count - 1; i >= 0; i--) _items[i].Tween.ShowBack(seconds - _items[i].At);
    }

    private protected override void Ended()
    {
        foreach (var (_, tween) in _items) tween.Kill();
    }

    void EndPass(bool nextIsBack)
    {
        foreach (var (at, tween) in _items) tween.GoTo(Seconds - at);
        if (nextIsBack) return;
        for (var i = _items.Count - 1; i >= 0; i--) _items[i].Tween.Rewind();
    }
}
