using game.tutorial;

namespace Brindlemoor.Game;

/// <summary>News that come while somebody talks wait until he has ended: they would lie over his words, or over the button that reads on.</summary>
sealed class NewsAfterTalk
{
    readonly Queue<Action> _news = [];
    readonly TickData _tick = new(Segment.Update, 0.25f);

    public NewsAfterTalk() => _tick.Action = Tell;

    public void Add(Action news)
    {
        _news.Enqueue(news);
        Tell();
    }

    public void Clear()
    {
        _tick.UnRegister();
        _news.Clear();
    }

    void Tell()
    {
        if (Manager.UI is { IsTalking: true })
        {
            if (!_tick.IsRunning) _tick.Register();
            return;
        }
        _tick.UnRegister();
        while (_news.TryDequeue(out var news)) news();
    }
}
