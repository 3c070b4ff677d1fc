/*
 * Checks the container with small classes of its own: what it hands out for a contract, which
 * members it fills, and what it disposes of. Part writes its disposal into a static list, so a
 * test that reads the list clears it first.
 */
namespace Brindlemoor.Game.Tests;

public sealed class InjectorTests
{
    class Part(string name) : IDisposable
    {
        public static readonly List<string> Disposed = [];
        public string Name => name;
        public void Dispose() => Disposed.Add(name);
    }

    class Base
    {
        [Inject] protected Part? Inherited = null;
        public Part? Seen => Inherited;
    }

    /// <summary>
    /// Takes a Part in four places: the constructor, an inherited field, and a method, besides a
    /// string and a property for which nothing is registered.
    /// </summary>
    sealed class Whole(Part part, string? unknown) : Base
    {
        public Part Given => part;
        public string? Unknown => unknown;
        [Inject] public string Kept { get; set; } = "kept";
        public Part? Told;
        [Inject] void Tell(Part told) => Told = told;
    }

    [Fact]
    public void What_is_registered_is_handed_out_and_what_is_not_is_left_alone()
    {
        Part.Disposed.Clear();
        var injector = new Injector();
        injector.AddSingleton(new Part("first"), typeof(Part));
        // A second value for the same contract doesn't replace the first; a request for one still
        // gets the first.
        injector.AddSingleton(new Part("second"), typeof(Part));
        injector.AddTransient(typeof(Whole), typeof(Base));

        var whole = (Whole)injector.GetConcreteByContract(typeof(Base))!;

        Assert.All([whole.Given, whole.Seen, whole.Told], part => Assert.Equal("first", part!.Name));
        // With no string registered, the constructor's parameter becomes null, but the property
        // keeps the value it began with.
        Assert.Equal((null, "kept"), (whole.Unknown, whole.Kept));
        Assert.NotSame(whole, injector.GetConcreteByContract(typeof(Base)));
        // A Part is no Base, so it is refused when it is registered and not only when somebody
        // asks for it.
        Assert.Throws<ContractDefinitionException>(() => injector.AddSingleton(new Part("third"), typeof(Base)));
        injector.Dispose();
        // The last registered is disposed first, and the refused third never appears.
        Assert.Equal(["second", "first"], Part.Disposed);
    }

    [Fact]
    public void A_transient_value_is_handed_out_once()
    {
        Part.Disposed.Clear();
        var injector = new Injector();
        injector.AddTransient(new Part("once"), typeof(Part));

        Assert.Equal("once", ((Part)injector.GetConcreteByContract(typeof(Part))!).Name);
        // A type can be built again for each request, but this is one finished object, so the
        // second request throws.
        Assert.Throws<InvalidOperationException>(() => injector.GetConcreteByContract(typeof(Part)));
        injector.Dispose();
        // Handing the value out doesn't release the container from disposing of it.
        Assert.Equal(["once"], Part.Disposed);
    }

    [Fact]
    public void Managers_leave_the_container_when_they_end()
    {
        using var injector = new Injector();
        var manager = new Manager();
        var installer = new ManagerInstaller(injector).Binding(manager);

        Assert.Same(manager, injector.GetConcreteByContract(typeof(Manager)));
        Assert.Same(manager, installer.GetManager<IManager>());
        // Clearing disposes of the manager and also takes its binding away, so a later request
        // gets null and not a disposed manager.
        installer.Clear();
        Assert.True(manager.IsDisposed);
        Assert.Null(injector.GetConcreteByContract(typeof(Manager)));
    }

    sealed class Manager : IManager
    {
        public int Priority => 0;
        public bool IsInitialized => true;
        public bool IsDisposed { get; private set; }
        public Task Initialize() => Task.CompletedTask;
        public void Dispose() => IsDisposed = true;
    }
}
