namespace Brindlemoor.Game;

/// <summary>Features that the game server can lock for one player.</summary>
public enum Granting
{
    None = 0, Purchase = 1, CloudSave = 2, Arena = 3, FirebaseTracking = 4, AppsflyerTracking = 5, OceanTracking = 6,
}
