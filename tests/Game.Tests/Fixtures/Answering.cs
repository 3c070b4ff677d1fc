using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

static class Answering
{
    /// <summary>Taps one of the village's two answers once the question has been read.</summary>
    public static void Answer(this GameRun run, string button)
    {
        run.Run(Button.Unread);
        run.Tap(button);
    }
}
