namespace Brindlemoor.Game.Battle;

/// <summary>The field of the raids: the road's own places, and a gate behind it through which the waves come.</summary>
static class RaidField
{
    /// <summary>The bosses stand in the order of their lands.</summary>
    const int FirstBoss = 4101;

    static readonly Vector2 Gate = new(2.7f, 5.1f);

    public static SceneObject Build()
    {
        var edge = BattleField.Edge();
        var (ours, theirs) = (BattleField.Places.Select(Ours).ToArray(), BattleField.Places.Select(Theirs).ToArray());
        var heroes = new BRPlayerAgentTeamPlacement { _agentLocations = ours };
        var enemies = new BREnemyAgentTeamPlacement { _locationEnemyBossRaids = theirs };
        var gate = RaidGate.Build(Gate, enemies, out enemies._defaultSpawnPosition);
        var camera = BattleField.Frame();
        // The gate has to be seen below the raid's rules, and the boss whole at the edge.
        (camera._zoomHeight, camera._zoomPercent, camera._top, camera._bottom) = (2.3f, 0.95f, 0.25f, 0.16f);
        var way = new BRAgentTeamNavigation { _placement = heroes };
        var buffs = new BossRaidBuffManager();
        var raid = new BossRaidGameScene { _heroes = heroes, _enemies = enemies, _way = way, _bossRaidBuffManager = buffs, _camera = camera, _boundMapCollider = edge };
        return new SceneObject("Raid") { Active = false }.With(raid, heroes, enemies, way, buffs, new DragAndDropHeroBossRaid { _placement = heroes }, new LandAround { _find = FindLand }).With(
        [
            camera.Object, gate, new SceneObject("Edge") { Components = { edge }, Layer = Layers.IgnoreRaycast },
            .. ours.Select(static place => place.Object), .. theirs.Select(static place => place.Object),
        ]);
    }

    /// <summary>One fights where the boss is at home.</summary>
    public static int FindLand() => RaidRules.BossOf(RaidRules.Shown) - FirstBoss;

    static LocationPlayerBossRaid Ours(Vector2 at, int slot)
    {
        var place = new LocationPlayerBossRaid { _slot = slot };
        Stand(place, at).With(BattleField.Marker(place)).With(new BoxCollider { Size = new(2.2f, 2) }).Layer = Layers.HeroBattlePoint;
        return place;
    }

    static LocationEnemyBossRaid Theirs(Vector2 at)
    {
        var place = new LocationEnemyBossRaid();
        Stand(place, at with { X = -at.X });
        return place;
    }

    static SceneObject Stand(BaseLocation place, Vector2 at)
    {
        var made = new SceneObject("Place") { Transform = { LocalPosition = at.At(0) } }.With(place);
        place._humanSpawnPoint = made.Transform;
        return made;
    }
}
