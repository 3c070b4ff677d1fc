namespace Brindlemoor.Game;

/// <summary>The land of a village with the places that others ask for.</summary>
public sealed class Map : MonoEntity
{
    [Authored] internal Transform _tranConstruction = null!, _tranStart = null!, _tranEnd = null!, _bound = null!, _orthographicSize = null!, _fixClamp = null!,
        _tranBuyStart = null!, _tranBuyEnd = null!;
    internal List<Transform> _randoms = [];
    internal List<Company> _companies = [];
    internal Transform? _campfire;
    internal Vector2[] _skies = [];
    internal Vector2 _guest;
    internal Rect _sights;

    /// <summary>All buildings stand below it.</summary>
    public Transform TranConstruction => _tranConstruction;
    /// <summary>Where villagers come from, and where they go when they leave.</summary>
    public Transform TranStart => _tranStart;
    public Transform TranEnd => _tranEnd;
    /// <summary>The outermost point that the camera may show, up on the right; the land is as large to the other sides.</summary>
    public Transform Bound => _bound;
    /// <summary>Its height is the size of the farthest view.</summary>
    public Transform OrthographicSize => _orthographicSize;
    /// <summary>How far the camera may go on an axis on which the zoom doesn't matter.</summary>
    public Transform FixClamp => _fixClamp;
    /// <summary>Where buyers and the balloon come from, and where they go.</summary>
    public Transform TranBuyStart => _tranBuyStart;
    public Transform TranBuyEnd => _tranBuyEnd;
    /// <summary>Where a balloon hangs free above the snow, the best place first.</summary>
    public IReadOnlyList<Vector2> Skies => _skies;
    /// <summary>Before each door.</summary>
    public IReadOnlyList<Transform> Randoms => _randoms;
    /// <summary>From the first door to the last, of houses built or not.</summary>
    public Rect Doors => Rect.Between(new(_randoms.Min(static door => door.Position.X), _randoms.Min(static door => door.Position.Y)),
        new(_randoms.Max(static door => door.Position.X), _randoms.Max(static door => door.Position.Y)));
    /// <summary>From the middle of the village to all that is worth a look far from its houses.</summary>
    public Rect Sights => _sights;
    /// <summary>Where people stand together who have time.</summary>
    public IReadOnlyList<Company> Companies => _companies;
    /// <summary>Where a stranger from the road gets warm.</summary>
    public Vector2 Guest => _guest;
    /// <summary>The little fire that burns before there is a furnace; not every village had one.</summary>
    public Transform? Campfire => _campfire;
}

/// <summary>A flame that leaps and leans, each in its own time.</summary>
sealed class Flickering : Component
{
    double _phase;
    Vector3 _size;
    internal float _strength = 1;

    protected override void OnCreated() => (_phase, _size) = (Transform.Position.X * 3.1f + Transform.Position.Y, Transform.LocalScale);

    protected override void OnFrame()
    {
        _phase += Time.Delta;
        var (leap, lean) = ((float)(Math.Sin(_phase * 17) + Math.Sin(_phase * 11.3)), (float)Math.Sin(_phase * 6.7));
        Transform.LocalScale = _size * new Vector3(_strength * (1 - 0.035f * leap), _strength * (1 + 0.075f * leap), 1);
        Transform.LocalAngle = 4 * lean;
    }
}

/// <summary>Turns slowly, as there is always some wind on the moor.</summary>
sealed class InTheWind : Component
{
    const float DegreesASecond = 16;

    protected override void OnCreated() => Transform.LocalAngle = 20;
    protected override void OnFrame() => Transform.TurnOn(-DegreesASecond * Time.Delta);
}

/// <summary>Leads to the map of the running scene.</summary>
public sealed class SOMap : Asset
{
    public Map? Data { get; internal set; }
}

/// <summary>Holds what brings the map into the scene.</summary>
public sealed class SOMapManager : SOManager;

/// <summary>Brings the map into the scene.</summary>
public abstract class SOMapSpawn : SOEntity
{
    /// <summary>The share of a window's width that the land fills at least: from afar it would be an island in the woods.</summary>
    const float Filled = 0.7f;
    /// <summary>What the farthest view has room for beside the first and the last door: roofs, counters and a rim of trees.</summary>
    static readonly Vector2 Frame = new(5, 8);

    SOMap data = null!;

    /// <summary>The template's name below "Map/".</summary>
    protected abstract string MapName { get; }

    public override void Init()
    {
        base.Init();
        data.Data = Templates.Find<Map>("Map/" + MapName)?.Spawn();
        if (data.Data == null) return;
        Measure();
        Hear(Screen.WindowChanged, Measure);
    }

    /// <summary>The farthest view shows the whole village and no more. In a wide window one sees more of the land to both sides, and needn't go as far.</summary>
    void Measure()
    {
        var (config, map, shape) = (DataManager.Live.Config, data.Data!, Screen.Window.Height / Screen.Window.Width);
        var whole = (map.Doors.Size + Frame) / 2;
        var most = MathF.Min(MathF.Max(whole.Y, whole.X * shape), MathF.Max(map.Bound.Position.X * shape / Filled, MainCamera.StartSize));
        config.Camera_ZoomClamp = config.Camera_ZoomClamp with { Y = MathF.Min(map.OrthographicSize.Position.Y, most) };
    }
}

/// <summary>The village of the road to which the player has come.</summary>
public sealed class SOMapSpawnNormal : SOMapSpawn
{
    protected override string MapName => DataManager.Save.Map.Id.ToString();
}

/// <summary>The side village of the running event.</summary>
public sealed class SOMapSpawnUniverse : SOMapSpawn
{
    protected override string MapName => DataManager.Save.RemoteEvent.Data.Type.ToString();
}

/// <summary>Tells what the player can see, so that nothing is shown where nobody looks.</summary>
public sealed class SOVisibleManager : SOManager
{
    /// <summary>Whether a spot of that size is in view.</summary>
    public bool IsVisible(Vector3 position, float size = 0.1f) =>
        Camera.Main is { } camera && camera.Sees(new Rect(position.X - size / 2, position.Y - size / 2, size, size));
}
