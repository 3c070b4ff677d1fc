namespace Brindlemoor.Game;

/// <summary>Enters its parts once everything known about the game is loaded.</summary>
public sealed class SOSceneManager : SOManager
{
    public override async void Enter()
    {
        await Waits.Until(static () => DataManager.IsInitialized);
        base.Enter();
    }
}

/// <summary>Prepares the village in which the player lives.</summary>
public sealed class SOSceneLoading : SOEntity
{
    public override void Enter()
    {
        base.Enter();
        MonoScene.Instance.LoadAsync(OfMap(DataManager.Save.Map.Id));
        MonoScene.Instance.Active(-1);
    }

    /// <summary>The scene in which a map plays.</summary>
    public static string OfMap(int id)
    {
        var scene = SceneNames.Normal;
        DB_Map.ForEachEntity(row => scene = row.MapId == id ? row.Scene : scene);
        return scene;
    }
}
