namespace Brindlemoor.Game.Battle;

/// <summary>Lets fighters come onto the field a few at a time, so that a crowd holds up no frame.</summary>
public sealed class Arrivals
{
    /// <summary>So many in one frame.</summary>
    public int AtOnce { get; set; } = 4;

    readonly Queue<Func<bool>> _waiting = [];
    bool _isNew;

    public bool AreOver => _waiting.Count == 0;

    /// <summary>The call says whether it took its turn; who isn't wanted any more leaves it to the next.</summary>
    public void Add(Func<bool> arrive)
    {
        _isNew |= AreOver;
        _waiting.Enqueue(arrive);
    }

    /// <summary>Behind a loading view nobody has to wait.</summary>
    public void BringAll() => Run(int.MaxValue);

    /// <summary>The frame that sends for them has enough to do.</summary>
    internal void Run()
    {
        if (!_isNew) Run(AtOnce);
        _isNew = false;
    }

    void Run(int count)
    {
        for (var came = 0; came < count && _waiting.TryDequeue(out var arrive);)
        {
            try
            {
                if (arrive()) came++;
            }
            catch (Exception error)
            {
                Log.Exception(error, "[Arrivals] somebody didn't come");
            }
        }
    }
}
