using System.Collections.Concurrent;

namespace Brindlemoor.Engine;

/// <summary>Brings what other threads finish back to the game's thread; asynchronous code goes on there.</summary>
sealed class MainThread : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> _waiting = new();
    readonly int _thread = Environment.CurrentManagedThreadId;

    public override void Post(SendOrPostCallback d, object? state) => _waiting.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Environment.CurrentManagedThreadId == _thread) d(state);
        else throw new InvalidOperationException("Other threads post to the game's thread; they never wait for it.");
    }

    /// <summary>Runs what waits, and what that brings with it, so that a finished task goes on in the same frame.</summary>
    public void Run()
    {
        while (_waiting.TryDequeue(out var next))
        {
            try
            {
                next.Call(next.State);
            }
            catch (OperationCanceledException)
            {
                // A cancelled routine ends quietly.
            }
            catch (Exception error)
            {
                Log.Exception(error, "[MainThread] an asynchronous routine ended");
            }
        }
    }
}
