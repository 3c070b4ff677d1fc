using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>Has a colour that multiplies its picture.</summary>
public interface IColored
{
    Color Color { get; set; }
}

/// <summary>Has an opacity for itself and everything below it.</summary>
public interface IFaded
{
    float Alpha { get; set; }
}

/// <summary>Shows a share of itself.</summary>
public interface IFilled
{
    float FillAmount { get; set; }
}

/// <summary>All running tweens, and the ways to start one. A tween begins at the value that it finds when its delay is over.</summary>
public static class Tweens
{
    static readonly RunStatic<TweenList> Instance = new(() => new TweenList(GameLoop.Current));

    internal static TweenList Shared => Instance.Value;

    public static Tween TweenPosition(this Transform t, Vector3 to, float seconds) => Make(t, static t => t.Position, static (t, v) => t.Position = v, Mixers.Vector3, to, seconds);
    public static Tween TweenPosition(this Transform t, Vector2 to, float seconds) =>
        Make(t, static t => t.Position.XY(), static (t, v) => t.Position = v.At(t.Position.Z), Mixers.Vector2, to, seconds);
    public static Tween TweenPositionX(this Transform t, float to, float seconds) =>
        Make(t, static t => t.Position.X, static (t, v) => t.Position = t.Position with { X = v }, Mixers.Float, to, seconds);
    public static Tween TweenPositionY(this Transform t, float to, float seconds) =>
        Make(t, static t => t.Position.Y, static (t, v) => t.Position = t.Position with { Y = v }, Mixers.Float, to, seconds);
    public static Tween TweenLocalPosition(this Transform t, Vector3 to, float seconds) => Make(t, static t => t.LocalPosition, static (t, v) => t.LocalPosition = v, Mixers.Vector3, to, seconds);

    public static Tween TweenAnchored(this RectTransform t, Vector2 to, float seconds) => Make(t, static t => t.AnchoredPosition, static (t, v) => t.AnchoredPosition = v, Mixers.Vector2, to, seconds);
    public static Tween TweenAnchoredX(this RectTransform t, float to, float seconds) =>
        Make(t, static t => t.AnchoredPosition.X, static (t, v) => t.AnchoredPosition = t.AnchoredPosition with { X = v }, Mixers.Float, to, seconds);
    public static Tween TweenAnchoredY(this RectTransform t, float to, float seconds) =>
        Make(t, static t => t.AnchoredPosition.Y, static (t, v) => t.AnchoredPosition = t.AnchoredPosition with { Y = v }, Mixers.Float, to, seconds);

    public static Tween TweenScale(this Transform t, Vector3 to, float seconds) => Make(t, static t => t.LocalScale, static (t, v) => t.LocalScale = v, Mixers.Vector3, to, seconds);
    public static Tween TweenScale(this Transform t, float to, float seconds) => t.TweenScale(new Vector3(to), seconds);
    public static Tween TweenScaleX(this Transform t, float to, float seconds) =>
        Make(t, static t => t.LocalScale.X, static (t, v) => t.LocalScale = t.LocalScale with { X = v }, Mixers.Float, to, seconds);
    public static Tween TweenScaleY(this Transform t, float to, float seconds) =>
        Make(t, static t => t.LocalScale.Y, static (t, v) => t.LocalScale = t.LocalScale with { Y = v }, Mixers.Float, to, seconds);

    /// <summary>Turns to an angle the shorter way round.</summary>
    public static Tween TweenTurn(this Transform t, float to, float seconds) => Make(t, static t => t.LocalAngle, static (t, v) => t.LocalAngle = v, Mixers.Angle, to, seconds);
    /// <summary>Turns about all three axes, each the shorter way round.</summary>
    public static Tween TweenTurn(this Transform t, Vector3 to, float seconds) => Make(t, static t => t.LocalEuler, static (t, v) => t.LocalEuler = v, Mixers.Angles, to, seconds);
    /// <summary>Turns on by so many degrees, whole turns included.</summary>
    public static Tween TweenTurnBy(this Transform t, float degrees, float seconds) =>
        Make(t, static t => t.LocalAngle, static (t, v) => t.LocalAngle = v, Mixers.Float, t.LocalAngle + degrees, seconds);

    public static Tween TweenColor(this IColored c, Color to, float seconds) => Make(c, static c => c.Color, static (c, v) => c.Color = v, Mixers.Color, to, seconds);
    public static Tween TweenAlpha(this IColored c, float to, float seconds) => Make(c, static c => c.Color.A, static (c, v) => c.Color = c.Color.WithAlpha(v), Mixers.Float, to, seconds);
    public static Tween TweenAlpha(this IFaded f, float to, float seconds) => Make(f, static f => f.Alpha, static (f, v) => f.Alpha = v, Mixers.Float, to, seconds);
    public static Tween TweenFill(this IFilled f, float to, float seconds) => Make(f, static f => f.FillAmount, static (f, v) => f.FillAmount = v, Mixers.Float, to, seconds);

    /// <summary>Takes a value from one number to another. Every frame is told, also when both are equal, and last the exact end.</summary>
    public static Tween Value(float from, float to, float seconds, Action<float> set) => Free(from, to, seconds, set, Mixers.Float);
    public static Tween Value(double from, double to, float seconds, Action<double> set) => Free(from, to, seconds, set, Mixers.Double);
    public static Tween Value(Vector2 from, Vector2 to, float seconds, Action<Vector2> set) => Free(from, to, seconds, set, Mixers.Vector2);
    public static Tween Value(Color from, Color to, float seconds, Action<Color> set) => Free(from, to, seconds, set, Mixers.Color);

    /// <summary>Does nothing for a while.</summary>
    public static Tween Wait(float seconds) => Free(0f, 0f, seconds, static _ => { }, Mixers.Float);

    public static Sequence Sequence(EngineObject? owner = null) => new(owner);

    /// <summary>Hops to a place in so many arcs; y is up. The place is local, so that it can be a moving parent's origin.</summary>
    public static Tween TweenJump(this Transform t, Vector3 to, float height, int count, float seconds) =>
        new PathTween(t, seconds, from => new JumpPath(from, to, height, Math.Max(1, count)));

    /// <summary>Hops to a place in the world.</summary>
    public static Tween TweenWorldJump(this Transform t, Vector3 to, float height, int count, float seconds) =>
        new PathTween(t, seconds, from => new JumpPath(from, to, height, Math.Max(1, count)), world: true);

    /// <summary>Trembles about its place, less and less, and stands there again at the end.</summary>
    public static Tween TweenShake(this Transform t, Vector2 strength, float seconds, int perSecond = 20) =>
        new PathTween(t, seconds, from => new ShakePath(from, strength, Math.Max(1, (int)(perSecond * seconds)))).SetEase(Ease.Linear);

    /// <summary>Kills whatever moves this one; for a scene object, also its place and its components.</summary>
    public static void Kill(object target, bool complete = false) => Shared.Kill(target, complete);

    /// <summary>Kills everything that moves on this object or below it.</summary>
    public static void KillWithin(SceneObject root)
    {
        if (Instance.IsSet) Shared.KillWithin(root);
    }

    public static void KillAll(bool complete = false) => Shared.KillAll(complete);

    static Tween Make<TTarget, T>(TTarget target, Func<TTarget, T> read, Action<TTarget, T> write, Mixer<T> mixer, T to, float seconds) where TTarget : class =>
        new ValueTween<TTarget, T>(target, target, read, write, mixer, to, seconds);

    static Tween Free<T>(T from, T to, float seconds, Action<T> set, Mixer<T> mixer) =>
        new ValueTween<(T From, Action<T> Set), T>(null, (from, set), static t => t.From, static (t, v) => t.Set(v), mixer, to, seconds);
}

/// <summary>How each kind of value is mixed and measured.</summary>
static class Mixers
{
    public static readonly Mixer<float> Float = new(static (a, b, t) => a + (b - a) * t, static (a, b) => Math.Abs(b - a));
    public static readonly Mixer<double> Double = new(static (a, b, t) => a + (b - a) * t, static (a, b) => (float)Math.Abs(b - a));
    public static readonly Mixer<Vector2> Vector2 = new(System.Numerics.Vector2.Lerp, System.Numerics.Vector2.Distance);
    public static readonly Mixer<Vector3> Vector3 = new(System.Numerics.Vector3.Lerp, System.Numerics.Vector3.Distance);
    public static readonly Mixer<Color> Color = new(Engine.Color.Lerp, static (a, b) => Math.Abs(b.A - a.A));
    public static readonly Mixer<float> Angle = new(static (a, b, t) => a + Shorter(a, b) * t, static (a, b) => Math.Abs(Shorter(a, b)));
    public static readonly Mixer<Vector3> Angles = new(static (a, b, t) => a + Shorter(a, b) * t, static (a, b) => Shorter(a, b).Length());

    static float Shorter(float from, float to) => MathF.IEEERemainder(to - from, 360);
    static Vector3 Shorter(Vector3 from, Vector3 to) => new(Shorter(from.X, to.X), Shorter(from.Y, to.Y), Shorter(from.Z, to.Z));
}

/// <summary>The tweens of the running game, in the order in which they were started.</summary>
sealed class TweenList
{
    readonly List<Tween> _tweens = [];

    public TweenList(GameLoop game)
    {
        game.Animate += () => Run(false);
        game.AnimateFixed += () => Run(true);
    }

    public void Add(Tween tween) => _tweens.Add(tween);

    public void Kill(object target, bool complete)
    {
        for (var i = 0; i < _tweens.Count; i++)
            if (ReferenceEquals(_tweens[i].Target, target) || target is SceneObject o && IsOn(_tweens[i], o)) KillOne(_tweens[i], complete);
    }

    public void KillWithin(SceneObject root)
    {
        for (var i = 0; i < _tweens.Count; i++)
            for (var o = ObjectOf(_tweens[i]); o is not null; o = o.Parent)
            {
                if (!ReferenceEquals(o, root)) continue;
                KillOne(_tweens[i], false);
                break;
            }
    }

    public void KillAll(bool complete)
    {
        // What a completion starts lives on.
        var count = _tweens.Count;
        for (var i = 0; i < count; i++) KillOne(_tweens[i], complete);
    }

    void Run(bool inSteps)
    {
        var count = _tweens.Count;
        var ended = 0;
        for (var i = 0; i < count; i++)
        {
            var tween = _tweens[i];
            if (tween.IsRunning && !tween.IsOwned && tween.IsFixed == inSteps) Guard(tween, static t => t.Run());
            if (!tween.IsRunning || tween.IsOwned) ended++;
        }
        if (ended > 0) _tweens.RemoveAll(static t => !t.IsRunning || t.IsOwned);
    }

    static void KillOne(Tween tween, bool complete)
    {
        if (tween.IsOwned) return;
        if (complete) Guard(tween, static t => t.Kill(true));
        else tween.Kill();
    }

    /// <summary>What one tween's callbacks do wrong ends that one only.</summary>
    static void Guard(Tween tween, Action<Tween> action)
    {
        try
        {
            action(tween);
        }
        catch (Exception error)
        {
            tween.Kill();
            Log.Exception(error, $"[Tweens] one on \"{ObjectOf(tween)}\" ended");
        }
    }

    static bool IsOn(Tween tween, SceneObject o) => ReferenceEquals(ObjectOf(tween), o);

    static SceneObject? ObjectOf(Tween tween) => tween.Owner as SceneObject ?? (tween.Owner as Component)?.Object;
}
