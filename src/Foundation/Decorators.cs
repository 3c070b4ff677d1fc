/*
 * Lets an object hand its operation to a decorator that can be set, swapped or removed at run
 * time. Operation passes its arguments on and returns the decorator's result, or default when none
 * is set.
 */
namespace Brindlemoor.Foundation;

public interface IDecorator { void Operation(); }
public interface IDecorator<out R> { R Operation(); }
public interface IDecorator<out R, in T> { R Operation(T value); }
public interface IDecorator<out R, in T0, in T1> { R Operation(T0 value0, T1 value1); }

/// <summary>Does what its decorator does; without one, nothing.</summary>
public abstract class Decorable
{
    public IDecorator? Decorator { get; set; }
    public void Operation() => Decorator?.Operation();
}

public abstract class Decorable<R>
{
    public IDecorator<R>? Decorator { get; set; }
    /// <summary>
    /// The pattern reads the property once, so the test and the call use the same decorator. For an
    /// int result, default is 0.
    /// </summary>
    public R? Operation() => Decorator is { } decorator ? decorator.Operation() : default;
}

public abstract class Decorable<R, T>
{
    public IDecorator<R, T>? Decorator { get; set; }
    public R? Operation(T value) => Decorator is { } decorator ? decorator.Operation(value) : default;
}

public abstract class Decorable<R, T0, T1>
{
    public IDecorator<R, T0, T1>? Decorator { get; set; }
    public R? Operation(T0 value0, T1 value1) => Decorator is { } decorator ? decorator.Operation(value0, value1) : default;
}
