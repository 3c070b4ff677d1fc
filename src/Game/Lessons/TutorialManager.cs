using game.tutorial;

namespace Brindlemoor.Game;

/// <summary>This game's lessons: when each may begin, and what ends it.</summary>
public sealed class TutorialManager : Manager;
