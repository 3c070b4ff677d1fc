/// <summary>The version whose gift the player has had. A new player gets none.</summary>
public sealed class GameUpdateSave : BaseDataSave
{
    public string? GameVersion;

    public bool IsReward => GameVersion != App.Version;

    public override void Fix()
    {
        base.Fix();
        if (string.IsNullOrEmpty(GameVersion)) SetVersion();
    }

    public void SetVersion()
    {
        GameVersion = App.Version;
        Dirty();
    }
}
