/*
 * Offers the shared pool as a service that others ask for by interface. Calls end at Pool.Shared,
 * which holds the state; the overloads here only turn components into their objects, unpack lists
 * and pass over null.
 */
namespace Brindlemoor.Game;

/// <summary>Short-lived objects: taken from a pool, given back, used again.</summary>
public interface IPoolService : IService
{
    T? Spawn<T>(Template<T>? template, SceneObject? parent = null) where T : Component, new();
    SceneObject? Spawn(Template? template, SceneObject? parent = null);
    void Despawn(Component? clone);
    void Despawn(SceneObject? clone);
    void Despawn(IEnumerable<Component?>? clones);
    void Despawn(IEnumerable<SceneObject?>? clones);
    void DespawnAll();
}

/// <summary>The pool as a service. What isn't there is no trouble.</summary>
sealed class PoolService : Service, IPoolService
{
    /// <summary>
    /// The cast picks the overload below; without it the call would choose this method again and
    /// never end.
    /// </summary>
    public T? Spawn<T>(Template<T>? template, SceneObject? parent = null) where T : Component, new() => Spawn((Template?)template, parent)?.Get<T>();
    public SceneObject? Spawn(Template? template, SceneObject? parent = null) => template is null ? null : Pool.Shared.Spawn(template, parent);

    public void Despawn(Component? clone)
    {
        if (clone != null) Pool.Shared.Despawn(clone.Object);
    }

    public void Despawn(SceneObject? clone) => Pool.Shared.Despawn(clone);

    public void Despawn(IEnumerable<Component?>? clones)
    {
        // Works on a copy, so the caller's collection may change while its objects are given back.
        // A null collection counts as empty.
        foreach (var clone in clones?.ToArray() ?? []) Despawn(clone);
    }

    public void Despawn(IEnumerable<SceneObject?>? clones)
    {
        foreach (var clone in clones?.ToArray() ?? []) Despawn(clone);
    }

    public void DespawnAll() => Pool.Shared.DespawnAll();
}

/// <summary>The short way to the pool.</summary>
public static class PoolManager
{
    /// <summary>
    /// Looked up anew at each use, so no old service is held. It needs IPoolService to be
    /// registered first.
    /// </summary>
    public static IPoolService PoolService => Architecture.Instance.GetService<IPoolService>()!;
}
