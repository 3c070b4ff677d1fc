namespace Brindlemoor.Game;

// The mine's board.
static partial class Constant
{
    public const int MiningBoardColumnCount = 6, MiningBoardRowCount = 7;
}
