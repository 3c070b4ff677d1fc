using System.Collections;

namespace Brindlemoor.Engine;

/// <summary>
/// A thing in a scene: a name, ordered children, a switch, a place and components. Built with object initialisers; nothing
/// runs before it is added to a scene or to an object that lives there.
/// </summary>
public sealed class SceneObject : EngineObject
{
    Transform? _transform;
    bool _active = true;
    internal bool IsBorn;

    public SceneObject(string name = "")
    {
        Name = name;
        Children = new ChildList(this);
        Components = new ComponentList(this);
    }

    public override string Name { get; set; }
    public SceneObject? Parent { get; private set; }
    /// <summary>The scene that the topmost parent stands in; none while the object is being built.</summary>
    public Scene? Scene { get; internal set; }
    public int Layer { get; set; }
    public string Tag { get; set; } = "";
    public ChildList Children { get; }
    public ComponentList Components { get; }

    /// <summary>Where the object is. Below an interface rectangle it is a rectangle too.</summary>
    public Transform Transform => _transform ??= Parent?.Transform is RectTransform ? new RectTransform(this) : new Transform(this);

    /// <summary>The object as a rectangle of the interface. While it is being built it becomes one, with all below it.</summary>
    public RectTransform Rect
    {
        get
        {
            if (_transform is null or not RectTransform) BecomeRect();
            return (RectTransform)_transform!;
        }
    }

    /// <summary>The place as far as anybody has asked for it.</summary>
    internal Transform? KnownTransform => _transform;

    /// <summary>The enabled group on this very object, kept here as every graphic below looks for it.</summary>
    internal SortingGroup? Group;

    public bool IsRect => Transform is RectTransform;

    /// <summary>The object's own switch. Whether it runs depends on its parents too.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value) return;
            _active = value;
            if (!IsBorn) return;
            Lifecycle.ActivityChanged(this);
            Parent?.Transform.ChildrenChanged();
        }
    }

    /// <summary>Switched on, as are all parents.</summary>
    public bool IsActive
    {
        get
        {
            for (var o = this; o is not null; o = o.Parent)
                if (!o._active) return false;
            return IsBorn && Scene is not { HasEnded: true };
        }
    }

    public int SiblingIndex
    {
        get => Parent?.Children.IndexOf(this) ?? Scene?.RootList.IndexOf(this) ?? 0;
        set
        {
            if (SiblingIndex == value) return;
            var list = Parent?.Children.Items ?? Scene?.RootList;
            if (list is null) return;
            list.Remove(this);
            list.Insert(Math.Clamp(value, 0, list.Count), this);
            Parent?.Transform.ChildrenChanged();
        }
    }

    /// <summary>Moves the object below another one, or to the top of its scene; by default it stays where it is in the world.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        if (ReferenceEquals(parent, Parent)) return;
        for (var o = parent; o is not null; o = o.Parent)
            if (ReferenceEquals(o, this)) throw new InvalidOperationException($"{Name} can't be put below itself.");
        var (position, angle) = (Transform.Position, Transform.Angle);
        var size = Transform.WorldScale;
        var scene = parent is null ? Scene ?? Scenes.Active : parent.Scene;
        Detach();
        Attach(parent, scene);
        if (keepWorld)
        {
            Transform.Position = position;
            Transform.Angle = angle;
            var now = Transform.WorldScale;
            if (now.X > 0 && now.Y > 0)
                Transform.LocalScale *= new System.Numerics.Vector3(size.X / now.X, size.Y / now.Y, 1);
        }
        if (IsBorn) Lifecycle.ActivityChanged(this);
        else if (parent is { IsBorn: true }) Lifecycle.Birth(this);
    }

    public T AddComponent<T>() where T : Component, new()
    {
        var component = new T();
        Components.Add(component);
        return component;
    }

    /// <summary>The first component that is a T, an interface included.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in Components)
            if (component is T found && !component.IsDestroyed) return found;
        return null;
    }

    public void GetAll<T>(List<T> into) where T : class
    {
        foreach (var component in Components)
            if (component is T found && !component.IsDestroyed) into.Add(found);
    }

    /// <summary>The first T on this object or below it, depth first.</summary>
    public T? GetInChildren<T>(bool inactive = false) where T : class
    {
        if (!inactive && !_active) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in Children)
            if (child.GetInChildren<T>(inactive) is { } found) return found;
        return null;
    }

    public List<T> GetAllInChildren<T>(bool inactive = false) where T : class
    {
        var all = new List<T>();
        Collect(all, inactive);
        return all;
    }

    public void Collect<T>(List<T> into, bool inactive = false) where T : class
    {
        if (!inactive && !_active) return;
        GetAll(into);
        foreach (var child in Children) child.Collect(into, inactive);
    }

    /// <summary>The nearest T on this object or above it.</summary>
    public T? GetInParent<T>(bool inactive = false) where T : class
    {
        for (var o = this; o is not null; o = o.Parent)
            if ((inactive || o._active) && o.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>A descendant by name or by a path of names ("Panel/Title"); none when there is no such one.</summary>
    public SceneObject? Find(string path)
    {
        var cut = path.IndexOf('/');
        if (cut >= 0) return Find(path[..cut])?.Find(path[(cut + 1)..]);
        foreach (var child in Children)
            if (child.Name == path) return child;
        foreach (var child in Children)
            if (child.Find(path) is { } found) return found;
        return null;
    }

    /// <summary>Ends the object and all below it when the frame is over. Until then it runs on.</summary>
    public void Destroy() => Lifecycle.Destroy(this);

    internal void Attach(SceneObject? parent, Scene? scene)
    {
        Parent = parent;
        if (parent is null) scene?.RootList.Add(this);
        else parent.Children.Items.Add(this);
        SetScene(scene);
        if (!IsBorn && parent?._transform is RectTransform) BecomeRect();
        _transform?.ParentChanged();
        parent?._transform?.ChildrenChanged();
    }

    internal void Detach()
    {
        if (Parent is { } parent)
        {
            parent.Children.Items.Remove(this);
            parent.Transform.ChildrenChanged();
        }
        else Scene?.RootList.Remove(this);
        Parent = null;
    }

    internal void MarkDestroyed() => IsDestroyed = true;

    void BecomeRect()
    {
        if (_transform is RectTransform) return;
        if (_transform is not null && IsBorn) throw new InvalidOperationException($"{Name} stands in the world: it is no rectangle.");
        _transform = new RectTransform(this, _transform);
        foreach (var child in Children) child.BecomeRect();
    }

    void SetScene(Scene? scene)
    {
        if (ReferenceEquals(Scene, scene)) return;
        Scene = scene;
        foreach (var child in Children) child.SetScene(scene);
    }
}

/// <summary>The children of an object, in order. Adding puts an object below its new parent without keeping its world place.</summary>
public sealed class ChildList : IEnumerable<SceneObject>
{
    readonly SceneObject _owner;
    internal readonly List<SceneObject> Items = [];

    internal ChildList(SceneObject owner) => _owner = owner;

    public int Count => Items.Count;
    public SceneObject this[int index] => Items[index];
    public int IndexOf(SceneObject child) => Items.IndexOf(child);

    public void Add(SceneObject child)
    {
        if (child.Parent is null && child.Scene is null)
        {
            child.Attach(_owner, _owner.Scene);
            if (_owner.IsBorn) Lifecycle.Birth(child);
        }
        else child.SetParent(_owner, keepWorld: false);
    }

    public void Add(IEnumerable<SceneObject> children)
    {
        foreach (var child in children) Add(child);
    }

    public Walker GetEnumerator() => new(Items);
    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => ((IEnumerable<SceneObject>)Items.ToArray()).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => Items.ToArray().GetEnumerator();

    /// <summary>Walks by index, so that a callback may add or remove children meanwhile.</summary>
    public struct Walker(List<SceneObject> items)
    {
        int _next;
        public SceneObject Current { get; private set; } = null!;
        public bool MoveNext()
        {
            if (_next >= items.Count) return false;
            Current = items[_next++];
            return true;
        }
    }
}

/// <summary>The components of an object, in the order in which they were added.</summary>
public sealed class ComponentList : IEnumerable<Component>
{
    readonly SceneObject _owner;
    internal readonly List<Component> Items = [];

    internal ComponentList(SceneObject owner) => _owner = owner;

    public int Count => Items.Count;
    public Component this[int index] => Items[index];

    public void Add(Component component)
    {
        if (component.Object is not null) throw new InvalidOperationException($"{component.GetType().Name} already belongs to {component.Object.Name}.");
        component.Object = _owner;
        component.Kind = ComponentKind.Of(component.GetType());
        if (component.NeedsRect) _ = _owner.Rect;
        Items.Add(component);
        if (_owner.IsBorn) Lifecycle.Birth(component);
    }

    public Walker GetEnumerator() => new(Items);
    IEnumerator<Component> IEnumerable<Component>.GetEnumerator() => ((IEnumerable<Component>)Items.ToArray()).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => Items.ToArray().GetEnumerator();

    public struct Walker(List<Component> items)
    {
        int _next;
        public Component Current { get; private set; } = null!;
        public bool MoveNext()
        {
            if (_next >= items.Count) return false;
            Current = items[_next++];
            return true;
        }
    }
}
