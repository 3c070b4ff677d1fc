namespace Brindlemoor.Game;

/// <summary>What the game server answers about a player.</summary>
public class LoginResponse : KeyResponse
{
    public string Id { get; set; } = "";
    public string Name { get; set; } = "";
    public int Avatar { get; set; }
    public int Frame { get; set; }
    public string GoogleId { get; set; } = "";
    public string AppleId { get; set; } = "";
    public string FacebookId { get; set; } = "";
    public string DisplayName { get; set; } = "";
    public string PhotoUrl { get; set; } = "";
    /// <summary>Features locked for this player, joined by commas.</summary>
    public string Granting { get; set; } = "";
    /// <summary>The oldest version that may store to the cloud.</summary>
    public string AppVersion { get; set; } = "";
    /// <summary>How far the game is that the server keeps.</summary>
    public double Point { get; set; }
}
