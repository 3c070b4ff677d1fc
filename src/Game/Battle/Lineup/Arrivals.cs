namespace Brindlemoor.Game.Battle;

/// <summary>Lets fighters come onto the field a few at a time, so that a crowd holds up no frame.</summary>
public sealed class Arrivals
{
    const int AtOnce = 4;

    readonly Queue<Action> _waiting = [];

    public bool AreOver => _waiting.Count == 0;

    public void Add(Action arrive) => _waiting.Enqueue(arrive);

    internal void Run()
    {
        for (var i = 0; i < AtOnce && _waiting.TryDequeue(out var arrive); i++)
        {
            try
            {
                arrive();
            }
            catch (Exception error)
            {
                Log.Exception(error, "[Arrivals] somebody didn't come");
            }
        }
    }
}
