using Brindlemoor.Game.Tests.Save;

namespace Brindlemoor.Game.Tests.Config;

/// <summary>What the game makes of the tables that it ships with.</summary>
[Collection("Game")]
public sealed class TablesTests : IDisposable
{
    readonly SavedGame _game = new();

    public void Dispose() => _game.Dispose();

    static DatabaseManager Base => DataManager.Base;

    [Fact]
    public void Maps_hold_what_belongs_to_them()
    {
        Assert.Equal([0, 1, 2, 3], Base.Map.NormalMaps.Keys);
        Assert.Equal([100, 200, 300, 400, 500, 600, 700], Base.Map.UniverseMaps.Keys);
    }
}
