namespace Brindlemoor.Game.Tests;

/// <summary>Tests that start a game: one at a time, as a process has room for one.</summary>
[CollectionDefinition("Game", DisableParallelization = true)]
public sealed class GameCollection;
