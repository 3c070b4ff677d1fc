namespace Brindlemoor.Game.Battle;

/// <summary>The field of the campaign's fights: its camera, its edges and ten places. It lies between the bars of the screens that are drawn over it.</summary>
static class BattleField
{
    /// <summary>Where the leaders of our side stand, guards first; the others stand opposite.</summary>
    internal static readonly Vector2[] Places = [new(-2.3f, 2.5f), new(-2.3f, -1.6f), new(-4.9f, 0.4f), new(-4.9f, 4.3f), new(-4.9f, -3.6f)];
    /// <summary>Followers stand before their leader first, then behind him.</summary>
    static readonly float[] Columns = [1.05f, -0.85f, -1.4f, 1.6f], Rows = [-0.15f, 0.55f, -0.8f];
    static readonly Vector2 Middle = new(0, 0.2f), Size = new(13, 11.4f);

    /// <summary>Where followers stand, seen from their leader.</summary>
    /// <param name="way">1 for our side, -1 for the other.</param>
    internal static IEnumerable<Vector2> Followers(int way) => Columns.SelectMany(x => Rows.Select(y => new Vector2(x * way, y)));

    /// <summary>Nobody leaves the field.</summary>
    internal static BoxCollider Edge() => new() { Size = Size, Offset = Middle };

    public static SceneObject Build()
    {
        var edge = Edge();
        var (ours, theirs) = (Places.Select(Ours).ToArray(), Places.Select(Theirs).ToArray());
        var camera = Frame();
        var manager = new LocationManager { _boundMapCollider = edge, _locationItemsPlayer = ours, _locationItemsEnemy = theirs };
        return new SceneObject("Battle") { Active = false }.With(new BattleGameScene { _locationManager = manager, _camera = camera }, manager,
            new DragAndDropHeroLocation { _locationManager = manager }, new LandAround(), new SwapLesson { _locationManager = manager })
            .With([camera.Object, new SceneObject("Edge") { Components = { edge }, Layer = Layers.IgnoreRaycast }, .. ours.Select(place => place.Object), .. theirs.Select(place => place.Object)]);
    }

    internal static BattleCamera Frame()
    {
        var camera = new Camera { FillsWindow = true };
        var filter = new BattleCameraFilter();
        var frame = new BattleCamera { _camera = camera, _zoomInDoneCameraEvent = filter.StartFilter, _zoomOutCameraEvent = filter.StopFilter };
        new SceneObject("Camera") { Transform = { LocalPosition = new(0, 0, -10) } }.With(camera, filter, frame, new CameraKick()).With(FightShade.Build());
        return frame;
    }

    internal static readonly Color Free = Color.Hex("#C8FF8A");
    internal static readonly Vector2 FreeSize = new(1.9f, 0.8f);

    /// <summary>Shows a free place.</summary>
    internal static SceneObject Marker(HeroLocation place) =>
        new SceneObject("Marker").With(place._background = new SpriteRenderer { Sprite = Sprites.Find("Kit/Place"), Size = FreeSize, Order = -20, Color = Free }, new SeenWaiting());

    static LocationPlayerBattle Ours(Vector2 at, int index)
    {
        var place = new LocationPlayerBattle();
        Stand(place, $"Ours{index}", at, 1).With(Marker(place)).With(new BoxCollider { Size = new(2.2f, 2) }).Layer = Layers.HeroBattlePoint;
        return place;
    }

    static LocationEnemy Theirs(Vector2 at, int index)
    {
        var place = new LocationEnemy();
        Stand(place, $"Theirs{index}", at with { X = -at.X }, -1);
        return place;
    }

    static SceneObject Stand(BaseLocation place, string name, Vector2 at, int way)
    {
        SceneObject[] troops = [.. Followers(way).Select(static at => new SceneObject("Troop") { Transform = { LocalPosition = at.At(0) } })];
        var made = new SceneObject(name) { Transform = { LocalPosition = at.At(0) } }.With(place).With(troops);
        (place._humanSpawnPoint, place._troopSpawnPoints) = (made.Transform, [.. troops.Select(troop => troop.Transform)]);
        return made;
    }
}
