namespace Brindlemoor.Game;

/// <summary>Something that looks different with each state of the furnace.</summary>
public abstract class FurnaceFollower : MonoEntity
{
    SOFirstMorning _firstMorning = null!;
    protected SOFirstMorning FirstMorning => _firstMorning;
    readonly InvokeKey _wait = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Set(DataManager.Save.Furnace.State);
        Hear<FurnaceType>(EventID.FurnaceChangeState, Follow);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _wait.UnRegister();
    }

    /// <summary>The first fire of all is seen to reach one after another.</summary>
    void Follow(FurnaceType state)
    {
        if (_firstMorning.Until(Transform.Position.XY()) is > 0 and var seconds) _wait.Register(() => Set(DataManager.Save.Furnace.State), seconds);
        else Set(state);
    }

    protected abstract void Set(FurnaceType state);
}

/// <summary>The look of the furnace at one of its tiers: cold and dark, burning, or roaring.</summary>
public sealed class FurnaceObject : FurnaceFollower
{
    /// <summary>World units of bare ground: around the plaza at first, and more with each tier.</summary>
    const float Least = 4.4f, More = 0.95f;

    /// <summary>How many tiers lay so much ground bare. In between it is on its way.</summary>
    internal static float FiresIn(float reach) => MathF.Round(reach < Least ? reach / Least : 1 + (reach - Least) / More, 3);

    internal Figure sa = null!;
    internal Thaw? _thaw;
    internal int _tier;
    internal SpotLight2D _light = null!;
    internal Particles _smoke = null!, _sparks = null!;

    protected override void Set(FurnaceType state)
    {
        _thaw?.Warm(state == FurnaceType.Off ? 0 : Least + More * (_tier + (state == FurnaceType.Boost ? _thaw!._hot : 0)), _tier);
        sa.Animation = $"Idle_0{(int)state + 1}";
        _light.Object.Active = state != FurnaceType.Off;
        _smoke.Object.Active = state != FurnaceType.Off;
        _sparks.Object.Active = state == FurnaceType.Boost;
        var config = DataManager.Live.Config;
        _light.SetSize(state == FurnaceType.Boost ? config.Furnace_SizeBoostLight : config.Furnace_SizeNormalLight);
    }
}

/// <summary>
/// Before the village's first fire no chimney smokes, no campfire burns, and no window is brighter than a candle. They are dark wherever nobody has work:
/// one sees from afar which places wait for hands.
/// </summary>
public sealed class Household : FurnaceFollower
{
    static readonly Color Dark = Color.Hex("#4A5590");

    SceneObject[] _warm = [];
    SceneObject? _panes;
    BaseWorkingConstruction? _workshop;
    BaseConstruction? _building;

    /// <summary>What burns in the open has no windows.</summary>
    internal static Household Of(params SceneObject[] warm) => new() { _warm = warm };

    /// <param name="warm">All that smokes and shines.</param>
    /// <param name="lit">The light in its windows; the panes are dark in its place.</param>
    internal static Household Of(SceneObject[] warm, Sprite? lit, out SceneObject panes) =>
        new() { _warm = warm, _panes = panes = new("Panes") { Components = { new SpriteRenderer { Sprite = lit, Order = 1, Color = Dark } } } };

    protected override void OnEnabled()
    {
        _building = GetInParent<BaseConstruction>(true);
        _workshop = _panes == null ? null : _building as BaseWorkingConstruction;
        base.OnEnabled();
        if (_workshop != null) _workshop!.ActorsChanged += Show;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_workshop != null) _workshop!.ActorsChanged -= Show;
    }

    protected override void Set(FurnaceType state) => Show();

    /// <summary>Nobody has lit a lamp yet in what is only looked at before it is built.</summary>
    internal void Show()
    {
        var isWarm = (_building == null || !_building!.Save.Lock)
            && (DataManager.Live.Local.Mode == GameMode.Universe || DataManager.Save.Furnace.IsLivedIn && (_workshop == null || _workshop!.Actors.Count > 0));
        foreach (var part in _warm) part.Active = isWarm;
        if (_panes != null) _panes!.Active = !isWarm;
    }
}

/// <summary>The lamps of the village are lit at the furnace. Side villages have their own fire.</summary>
public sealed class Fire : FurnaceFollower
{
    internal List<SceneObject> objs = [];

    protected override void Set(FurnaceType state)
    {
        var burns = state != FurnaceType.Off || DataManager.Live.Local.Mode == GameMode.Universe;
        foreach (var flame in objs) flame.Active = burns;
    }
}
