/*
 * Spawns a building for each construction row of the map and registers it in the shared `data`.
 * Init empties that register and refills it; Enter then starts what it holds, so it relies on Init
 * having run. Both catch errors per building, so one failure is logged and the loop goes on.
 */
namespace Brindlemoor.Game;

/// <summary>Puts all buildings of the map in their places.</summary>
public sealed class SOConstructionSpawn : SOEntity
{
    SOMap map = null!;
    SOConstruction data = null!;

    public override void Init()
    {
        base.Init();
        data.Clear();
        foreach (var row in DataManager.Base.Map.Data.Construction.Values)
        {
            // One that is broken must not leave the village without all others.
            try
            {
                Spawn(row);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"[SOConstructionSpawn] {row.Type} {row.Id} can't be placed");
            }
        }
        data.Init();
    }

    public override void Enter()
    {
        base.Enter();
        foreach (var construction in data.Values)
        {
            try
            {
                construction.Enter();
            }
            catch (Exception error)
            {
                Log.Exception(error, $"[SOConstructionSpawn] {construction.Name} can't go on");
            }
        }
    }

    void Spawn(ConstructionEntity row)
    {
        // A row whose template isn't found is skipped without a log entry and never registered.
        if (Templates.Find<BaseConstruction>($"Construction/{row.Build.Source}") is not { } template) return;
        var construction = template.Spawn(map.Data!.TranConstruction.Object);
        construction.Transform.LocalPosition = row.Build.Position;
        try
        {
            construction.Init(row.Id);
        }
        catch
        {
            // The object is already in the scene by now, so a failed one would stay there
            // unregistered; the rethrow lets Init log its row.
            construction.Object.Destroy();
            throw;
        }
        // Reached only after Init has succeeded, so Enter doesn't meet a half-made building.
        data.Filter(row.Type, construction);
        data.Add(row.Id, construction);
    }
}
