namespace Brindlemoor.Game;

/// <summary>A side, and the sign of its way along the screen.</summary>
public enum Direction { Left = -1, Right = 1 }
