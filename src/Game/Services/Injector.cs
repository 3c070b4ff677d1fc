/*
 * Maps contracts to resolvers and fills objects by reflection. A request goes through
 * GetConcreteByContract to the contract's Resolver, which makes the object with Construct or a
 * factory; Construct looks up the constructor's arguments in the same way and then fills the
 * result, so one request can build a whole chain. _byContract answers lookups, while _all keeps
 * registrations in order for Dispose, including those that lost to an earlier one. Classes made
 * here must not need each other in a circle, since a singleton is stored only once it is finished.
 */
using System.Reflection;

namespace Brindlemoor.Game;

/// <summary>Marks what the container fills: fields and properties that can be written, methods that are called with what they ask for.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method)]
public sealed class InjectAttribute : Attribute;

/// <summary>Something can't stand for the contract under which it was registered.</summary>
public sealed class ContractDefinitionException(Type concrete, Type contract) : Exception($"{concrete.FullName} does not implement {contract.FullName} contract");

/// <summary>Knows an object, or how to make one, for each contract, and hands them out. What nobody registered is null, never a failure.</summary>
public interface IInjector : IDisposable
{
    void Resolve(object? target);
    bool HasBinding(Type type);
    void AddSingleton(Type concrete, Type contract);
    void AddSingleton(object instance, Type contract);
    void AddSingleton<T>(Func<Injector, T> factory, Type contract);
    void AddTransient(Type concrete, Type contract);
    void AddTransient(object instance, Type contract);
    void AddTransient<T>(Func<Injector, T> factory, Type contract);
    void Remove(Type contract);
}

/// <summary>The container of a run. The first registration of a contract wins; all are disposed, the latest first.</summary>
public sealed class Injector : IInjector
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// One registration, and the owner of what it hands out: disposable objects stay on _made until
    /// Dispose, transient ones too.
    /// </summary>
    sealed class Resolver(Func<object?> make, bool isSingleton) : IDisposable
    {
        readonly Stack<IDisposable> _made = [];
        object? _instance;

        public object? Resolve()
        {
            // A factory that returns null leaves _instance empty, so even a singleton's factory
            // runs again at the next request.
            if (_instance is not null) return _instance;
            var made = make();
            Keep(made);
            if (isSingleton) _instance = made;
            return made;
        }

        public void Keep(object? made)
        {
            // Contains spares a second Dispose to an object that comes by twice, as a one-time
            // instance does: at registration and when handed out.
            if (made is IDisposable disposable && !_made.Contains(disposable)) _made.Push(disposable);
        }

        public void Dispose()
        {
            while (_made.TryPop(out var made)) made.Dispose();
        }
    }

    readonly Dictionary<Type, Resolver> _byContract = [];
    readonly List<Resolver> _all = [];

    public bool HasBinding(Type type) => _byContract.ContainsKey(type);
    public object? GetConcreteByContract(Type contract) => _byContract.GetValueOrDefault(contract)?.Resolve();

    public void AddSingleton(Type concrete, Type contract) => Add(concrete, contract, new Resolver(() => Construct<object>(concrete), true));
    public void AddSingleton<T>(Func<Injector, T> factory, Type contract) => Add(typeof(T), contract, new Resolver(() => factory(this), true));
    public void AddTransient(Type concrete, Type contract) => Add(concrete, contract, new Resolver(() => Construct<object>(concrete), false));
    public void AddTransient<T>(Func<Injector, T> factory, Type contract) => Add(typeof(T), contract, new Resolver(() => factory(this), false));

    public void AddSingleton(object instance, Type contract)
    {
        var resolver = new Resolver(() => instance, true);
        Add(instance.GetType(), contract, resolver);
        // Resolving at once puts the instance on the resolver's stack, so it is disposed with the
        // container even if nobody asks for it.
        resolver.Resolve();
    }

    /// <summary>Hands the object out once.</summary>
    public void AddTransient(object instance, Type contract)
    {
        object? left = instance;
        var resolver = new Resolver(() => Interlocked.Exchange(ref left, null) ?? throw new InvalidOperationException("Trying to resolve a second time from a TransientValueResolver"), false);
        Add(instance.GetType(), contract, resolver);
        resolver.Keep(instance);
    }

    public void Remove(Type contract)
    {
        // Nothing is disposed here: the container lets go of the objects, and the caller has to
        // end them. A registration that lost earlier doesn't step in.
        if (_byContract.Remove(contract, out var resolver)) _all.Remove(resolver);
    }

    /// <summary>Fills what is marked, the most derived class first: fields, then properties, then methods.</summary>
    public void Resolve(object? target)
    {
        if (target is null) return;
        foreach (var field in Marked(target, t => t.GetFields(Own)))
            if (GetConcreteByContract(field.FieldType) is { } value) field.SetValue(target, value);
        foreach (var property in Marked(target, t => t.GetProperties(Own)))
            if (property.CanWrite && GetConcreteByContract(property.PropertyType) is { } value) property.SetValue(target, value);
        // Methods come last so that they find fields and properties filled. An unknown contract
        // arrives here as null, while a field or property keeps its value.
        foreach (var method in Marked(target, t => t.GetMethods(Own)))
            method.Invoke(target, ArgumentsOf(method));
    }

    /// <summary>Makes an object through its constructor with the most parameters.</summary>
    public T Construct<T>(Type concrete)
    {
        // Only public constructors count: of () and (IA, IB) the second is taken. Without a public
        // one this is null, and a hidden parameterless constructor serves.
        var constructor = concrete.GetConstructors().MaxBy(c => c.GetParameters().Length);
        var made = constructor is null ? Activator.CreateInstance(concrete, true)! : constructor.Invoke(ArgumentsOf(constructor));
        Resolve(made);
        return (T)made;
    }

    public void Dispose()
    {
        while (_all.Count > 0)
        {
            var last = _all[^1];
            // Taken off before it is disposed, so that a nested Dispose goes on with the rest
            // instead of meeting it again.
            _all.RemoveAt(_all.Count - 1);
            last.Dispose();
        }
        _byContract.Clear();
    }

    void Add(Type concrete, Type contract, Resolver resolver)
    {
        // For a factory, concrete is the declared T, not the type of what it returns. Checking
        // first means a refused registration leaves no trace.
        if (!contract.IsAssignableFrom(concrete)) throw new ContractDefinitionException(concrete, contract);
        _all.Add(resolver);
        _byContract.TryAdd(contract, resolver);
    }

    object?[] ArgumentsOf(MethodBase method) => [.. method.GetParameters().Select(p => GetConcreteByContract(p.ParameterType))];

    static IEnumerable<T> Marked<T>(object target, Func<Type, T[]> members) where T : MemberInfo
    {
        // Own shows only what a class itself declares, so this walk is what finds inherited
        // members, private ones included.
        for (var type = target.GetType(); type is not null; type = type.BaseType)
            foreach (var member in members(type))
                if (member.IsDefined(typeof(InjectAttribute))) yield return member;
    }
}
