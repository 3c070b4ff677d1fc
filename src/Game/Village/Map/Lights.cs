namespace Brindlemoor.Game;

/// <summary>Lets the light beside it follow the hour.</summary>
public abstract class BaseLight : MonoEntity
{
    /// <summary>The light beside it.</summary>
    protected Light Light2D { get; private set; } = null!;
    protected abstract SOLightTime Manager { get; }

    public abstract void Set(float percent);

    protected override void OnCreated()
    {
        base.OnCreated();
        Light2D = Get<Light>()!;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Set(Manager.Percent);
        Manager.Data.Add(this);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Manager.Data.Remove(this);
    }
}

/// <summary>The light of the sky.</summary>
public sealed class GlobalLight2D : BaseLight
{
    /// <summary>What is left of the sun over a village that has no fire, and what the cold does to the light.</summary>
    const float Left = 0.2f;
    static readonly Color Frost = Color.Hex("#B4CCFF"), Moonshine = Color.Hex("#A9C4FF"), Overcast = Color.Hex("#7F93E4");

    SOLightGlobal manager = null!;
    SOFirstMorning _firstMorning = null!;
    SOStormDusk _stormDusk = null!;
    /// <summary>From midnight to midnight.</summary>
    internal Gradient gradientLight = Gradient.White;
    /// <summary>The colour of the low sun, and of the sky where it has gone down; its alpha is its strength.</summary>
    internal Gradient _sun = Gradient.White;
    /// <summary>How far aside the shadow of a thing reaches at least, for each unit of its height: in a land where the sun never stands high.</summary>
    internal float _longFall;
    /// <summary>And at most: where those of far trees would cover the snow in the evening.</summary>
    internal float _mostFall = float.PositiveInfinity;
    /// <summary>How much of the land the sun finds at least, however low it stands.</summary>
    internal float _leastReach;
    /// <summary>So much of the day the last sun stays before night catches up.</summary>
    internal const float Lingers = 0.022f;
    /// <summary>From this hour on it does.</summary>
    const float Evening = 0.73f;

    /// <summary>
    /// The winter sun comes up behind the village, stays low all day and goes down at its side.
    /// Where it lies and how far it reaches, and where it lays the top of a thing for each unit of its height.
    /// </summary>
    static readonly (float At, Vector2 Sun, float Reach, Vector2 Fall)[] Course =
    [
        (0.225f, new(-2, 40), 39, new(1.3f, -1.1f)), (0.345f, new(-10, 22), 39, new(1.25f, -0.85f)),
        // by day it finds its way between the clouds to the square
        (0.385f, new(-1, 0), 13, new(1.23f, -0.77f)), (0.46f, new(-1, 0), 13, new(0.86f, -0.46f)), (0.6f, new(-1, 0), 13, new(0.9f, -0.4f)), (0.67f, new(-1, 0), 13, new(1.3f, -0.42f)),
        (0.69f, new(-17, 6), 62, new(1.3f, -0.6f)), (0.73f, new(-20, 6), 44, new(1.5f, -0.72f)), (0.8f, new(-25, 4), 32, new(1.6f, -0.76f)),
        // what is left of its colours in the evening gathers around the fire
        (0.801f, Vector2.Zero, 24, new(1.6f, -0.76f)), (1, Vector2.Zero, 24, new(1.6f, -0.76f)),
    ];

    protected override SOLightTime Manager => manager;
    public override void Set(float percent)
    {
        var storm = _stormDusk.At(percent);
        // by midnight the night has caught up
        percent -= MathF.Max(0, MathF.Min(Lingers, MathF.Min(percent - Evening, 1 - percent)));
        // Without a fire even the day looks cold.
        var isCold = DataManager.Live.Local.Mode == GameMode.Normal && DataManager.Save.Furnace.State == FurnaceType.Off;
        var (light, sun) = (gradientLight.At(percent), _sun.At(percent));
        light *= Color.Lerp(Color.White, Overcast, storm);
        sun = sun.WithAlpha(sun.A * float.Lerp(1, Left, storm));
        // Whoever has just arrived sees his new village in moonlight: snow is never so dark.
        Light2D.Color = !isCold ? light : Color.Lerp(light * Frost, Color.Lerp(light, Moonshine, 0.42f), _firstMorning.Left);
        var next = 1;
        while (next < Course.Length - 1 && percent > Course[next].At) next++;
        var (from, to) = (Course[next - 1], Course[next]);
        var way = Math.Clamp((percent - from.At) / (to.At - from.At), 0, 1);
        var (at, reach) = (Vector2.Lerp(from.Sun, to.Sun, way), MathF.Max(_leastReach, float.Lerp(from.Reach, to.Reach, way)));
        Light2D.LowSun = (at, reach, isCold ? sun.WithAlpha(sun.A * Left) : sun);
        var fall = Vector2.Lerp(from.Fall, to.Fall, way);
        Light2D.Sunfall = fall * Math.Clamp(1, _longFall / fall.X, _mostFall / fall.X);
    }
}

/// <summary>The picture beside it has the colour of the hour.</summary>
public sealed class Sundown : BaseLight
{
    SOLightGlobal manager = null!;
    SOStormDusk _stormDusk = null!;
    /// <summary>From midnight to midnight.</summary>
    internal Gradient _colors = Gradient.White;
    /// <summary>What a storm leaves of them by day.</summary>
    internal Color _inStorm = Color.White;

    protected override SOLightTime Manager => manager;
    public override void Set(float percent) => Get<WorldGraphic>()!.Color = _colors.At(percent) * Color.Lerp(Color.White, _inStorm, _stormDusk.At(percent));
}

/// <summary>People light their lamps one after another when it gets dark, and put them out so in the morning.</summary>
static class Lamplighting
{
    /// <summary>Of the night curve: when the first and the last come on, and how long one takes.</summary>
    const float First = 0.1f, Last = 0.2f, Takes = 0.025f;

    /// <summary>How bright this part of a house or post is; all its parts have the same moment.</summary>
    internal static float At(Transform lamp, float percent)
    {
        var place = (lamp.Parent ?? lamp).Position;
        var moment = MathF.Abs(place.X * 0.618f + place.Y * 0.377f) % 1;
        return Math.Clamp((percent - First - (Last - First) * moment) / Takes, 0, 1);
    }
}

/// <summary>A light that fades in and out and keeps its size.</summary>
public sealed class FreeLight2D : BaseLight
{
    SOLightFree manager = null!;

    protected override SOLightTime Manager => manager;
    public override void Set(float percent) => Light2D.Color = Light2D.Color.WithAlpha(percent);

    /// <summary>The glow of something that lives: fire, embers, hot water.</summary>
    internal static SceneObject Build(Color color, float size, Component life) =>
        new("Glow") { Components = { new Light { Color = color, InnerRadius = size / 4, OuterRadius = size }, new FreeLight2D(), life } };
}

/// <summary>A lamp.</summary>
public sealed class SpotLight2D : BaseLight
{
    /// <summary>The great fire is whiter than any lamp: grass stays green in it.</summary>
    static readonly Color Hearthlight = Color.Hex("#FFD08C");
    static readonly Color Warm = Color.Hex("#FFB85C"), Flame = Color.Hex("#FFE29AF0");
    float _strength;

    SOLightSpot manager = null!;
    SOStormDusk _stormDusk = null!;
    internal float _max = 1.45f, _size = 1, _reach = 3;
    /// <summary>So much of its strength it has already at dusk.</summary>
    internal float _early;
    /// <summary>Whether people light it when it gets dark; a fire burns all day.</summary>
    internal bool _isLamp;

    protected override SOLightTime Manager => manager;

    protected override void OnCreated()
    {
        base.OnCreated();
        _strength = Light2D.Color.A;
    }

    public override void Set(float percent)
    {
        percent = MathF.Max(percent, _stormDusk.Lamps);
        percent = MathF.Max(percent, MathF.Min(percent * 2, _early));
        if (_isLamp) Light2D.Color = Light2D.Color.WithAlpha(_strength * Lamplighting.At(Transform, percent));
        Light2D.Intensity = _max * percent;
        Light2D.InnerRadius = _size;
        Light2D.OuterRadius = (percent + 1) * _size * _reach;
    }

    /// <summary>Shows from the next minute on.</summary>
    public void SetSize(float size) => _size = size;

    /// <summary>The pool that a lamp lays on the ground, at a place of its parent.</summary>
    /// <param name="strength">Of its light; only the furnace has all of it.</param>
    internal static SceneObject Build(float size, Vector2 at, float strength = 1) => Build(size, at, Warm.WithAlpha(strength), false);

    /// <summary>One that people light at dusk.</summary>
    internal static SceneObject Lamp(float size, Vector2 at, float strength, Color? color = null) => Build(size, at, (color ?? Warm).WithAlpha(strength), true);

    static SceneObject Build(float size, Vector2 at, Color color, bool isLamp) =>
        new("Light") { Transform = { LocalPosition = at.At(0) }, Components = { new Light { Color = color }, new SpotLight2D { _size = size, _isLamp = isLamp } } };

    /// <summary>The great fire, which is seen from every house.</summary>
    internal static SceneObject Hearth(Vector2 at)
    {
        var hearth = Build(1, at, Hearthlight, false);
        var far = Build(1, Vector2.Zero, Hearthlight.WithAlpha(0.25f), false);
        (hearth.Get<SpotLight2D>()!._reach, far.Get<SpotLight2D>()!._reach) = (4.8f, 6.5f);
        hearth.Get<SpotLight2D>()!._early = far.Get<SpotLight2D>()!._early = 0.62f;
        return hearth.With(far);
    }

    /// <summary>What shines around a lamp, behind all that stand there.</summary>
    internal static SceneObject Aura(Vector2 size, Vector2 at, string color) =>
        new("Aura") { Transform = { LocalPosition = at.At(0) },
            Components = { new SpriteRenderer { Sprite = Sprites.Find("Effect/Glow"), Size = size, Order = -1, IsBright = true, IsApart = true },
                new Lamplight { _color = Color.Hex(color) } } };

    /// <summary>The flame of a lamp itself, brighter than all that it lights.</summary>
    /// <param name="size">In units of the world.</param>
    internal static SceneObject Halo(float size, Vector2 at, Color? color = null, bool isLamp = false) =>
        new("Halo") { Transform = { LocalPosition = at.At(0) },
            Components = { new SpriteRenderer { Sprite = Sprites.Find("Effect/Glow"), Size = new(size), Order = 2, IsBright = true },
                new Lamplight { _color = color ?? Flame, _isLamp = isLamp } } };
}

/// <summary>A picture of light, in a window or around a flame, which comes out at dusk.</summary>
public sealed class Lamplight : BaseLight
{
    SOLightFree manager = null!;
    SOStormDusk _stormDusk = null!;
    internal Color _color = Color.White;
    internal bool _isLamp;
    /// <summary>Of the night curve: when it begins to come out.</summary>
    internal float _from;

    protected override SOLightTime Manager => manager;
    public override void Set(float percent)
    {
        percent = MathF.Max(percent, _stormDusk.Lamps);
        Get<SpriteRenderer>()!.Color = _color.WithAlpha((_isLamp ? Lamplighting.At(Transform, percent) : Math.Clamp((percent - _from) * 4, 0, 1)) * _color.A);
    }
}

/// <summary>The flame beside it burns low by day, and in full from dusk on.</summary>
public sealed class Stoked : BaseLight
{
    const float Low = 0.6f;

    SOLightFree manager = null!;
    SOStormDusk _stormDusk = null!;

    protected override SOLightTime Manager => manager;
    public override void Set(float percent) => Get<Flickering>()!._strength = float.Lerp(Low, 1, Math.Clamp(MathF.Max(percent, _stormDusk.Lamps) * 6, 0, 1));
}

/// <summary>The picture beside it grows deep and keeps its colours by night and in a storm: those of the fire in it would turn them grey.</summary>
public sealed class Nightfall : BaseLight
{
    internal Color _deep = Color.White;
    /// <summary>The same before the first fire, if that is another colour.</summary>
    internal Color? _cold;
    /// <summary>Of the night curve: when it begins to.</summary>
    internal float _from;
    Color _byDay;

    SOLightFree manager = null!;
    SOFirstMorning _firstMorning = null!;
    SOStormDusk _stormDusk = null!;

    protected override SOLightTime Manager => manager;

    protected override void OnCreated()
    {
        base.OnCreated();
        _byDay = Get<SpriteRenderer>()!.Color.WithAlpha(1);
    }

    public override void Set(float percent)
    {
        var picture = Get<SpriteRenderer>()!;
        var deep = _cold is { } cold ? Color.Lerp(_deep, cold, _firstMorning.Left) : _deep;
        picture.Color = (_byDay * Color.Lerp(Color.White, deep, Math.Clamp((MathF.Max(percent, _stormDusk.Lamps) - _from) * 3, 0, 1))).WithAlpha(picture.Color.A);
    }
}

/// <summary>A light that swells, fades and rests, over and over.</summary>
public sealed class WaveLight : MonoEntity
{
    internal Vector2 _intensity = new(0.5f, 1.1f);
    /// <summary>Seconds of one rise or fall, and of the rest.</summary>
    internal float _time = 1.5f, _countdown = 5;
    readonly TickData _tick = new();
    readonly InvokeKey _invoke = new();
    Light _light2D = null!;
    int _dir = 1;

    protected override void OnStarted()
    {
        base.OnStarted();
        _light2D = Get<Light>()!;
        _light2D.Intensity = _intensity.X;
        _tick.Action = Wave;
        _tick.Register();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _tick.UnRegister();
        _invoke.UnRegister();
    }

    void Wave()
    {
        _light2D.Intensity += (_intensity.Y - _intensity.X) / _time * Time.Delta * _dir;
        if (_light2D.Intensity >= _intensity.Y) _dir = -1;
        if (_light2D.Intensity > _intensity.X || _dir > 0) return;
        _dir = 1;
        _light2D.Intensity = _intensity.X;
        _tick.UnRegister();
        _invoke.Register(_tick.Register, _countdown);
    }
}

/// <summary>A light that flickers as fire does.</summary>
public sealed class LightControl : MonoEntity
{
    Light? _light;

    protected override void OnFrame()
    {
        if (_light == null) _light = Get<Light>();
        if (_light != null) _light.Intensity = MathExtension.Random(0.8f, 1f);
    }
}
