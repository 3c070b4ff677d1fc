namespace Brindlemoor.Game;

/// <summary>
/// The root of a scene's interface: it makes, shows and finds views by their type, and there is one of each. See
/// GameScene.Queue.cs for the popups that wait for their turn.
/// </summary>
public partial class GameScene : MonoEntity<GameScene>
{
    /// <summary>What lessons are drawn on: above all other views, from the beginning.</summary>
    const string Overlay = "game.tutorial.UITutorial";

    static readonly RunStatic<GameScene?> Current = new();

    protected Event<UIView> _evtShowView = null!, _evtHideView = null!;
    /// <summary>Holds the views that belong to the scene from its beginning.</summary>
    internal SceneObject _content = null!;
    /// <summary>Above all others: the views that are made when they are first asked for.</summary>
    internal SceneObject _posPopup = null!;
    /// <summary>By the full names of their classes.</summary>
    readonly OrderedDictionary<string, UIView> _views = [];
    readonly List<UIView> _popups = [];

    /// <summary>The running scene's root, from its beginning to its end.</summary>
    public static GameScene? Instance => Current.Value != null ? Current.Value : null;

    public override GameScene Main => this;
    /// <summary>One that is on its way out can say that it is none any more, and holds nobody up.</summary>
    public int CountPopup => _popups.Count(static view => view.IsPopup);
    public UIView? TopPopup => _popups.FindLast(static view => view.IsPopup);
    public IReadOnlyCollection<UIView> Views => _views.Values;

    /// <summary>What a scene of fights shows in place of a village.</summary>
    public UIView? Ground
    {
        get
        {
            // Asked in each frame of a lesson: a query would allocate.
            foreach (var (_, view) in _views)
                if (view is IGround && view.IsShow) return view;
            return null;
        }
    }
    public SceneObject PosPopup => _posPopup;
    protected Event<UIView> EvtShowView => _evtShowView;

    public override void Init()
    {
        base.Init();
        Current.Value = this;
        foreach (var view in _content.GetAllInChildren<UIView>()) _views.Add(view.GetType().FullName!, view);
        Find(Overlay)?.Show(null);
    }

    public override void Enter()
    {
        _content.Active = true;
        base.Enter();
    }

    public override void Exit()
    {
        base.Exit();
        StopQueue();
        if (ReferenceEquals(Current.Value, this)) Current.Value = null;
    }

    /// <summary>Opens a view above all others; its data are its own affair. None when there is no such view.</summary>
    public V? Show<V>(object? data = null) where V : UIView => (V?)Open(Find(typeof(V).FullName!), data);

    /// <summary>The same by the full name of the view's class.</summary>
    public UIView? Show(string name, object? data = null) => Open(Find(name), data);

    /// <summary>Opens a view of another part of the game, by its name. One that isn't there yet is said to come.</summary>
    public static void Open(string name)
    {
        if (Instance is not { } scene) return;
        if (Templates.Has("Views/" + name)) scene.Show(name);
        else scene.View<UIToast>()?.ShowI2("Coming soon");
    }

    /// <summary>The open view as it is; a closed one is shown.</summary>
    public V? Get<V>(object? data = null) where V : UIView => IsShow<V>() ? (V)_views[typeof(V).FullName!] : Show<V>(data);

    /// <summary>The view in whatever state it is. Only one that is new is shown or hidden.</summary>
    public V? View<V>(bool isShow = true, object? data = null) where V : UIView
    {
        var isNew = !_views.ContainsKey(typeof(V).FullName!);
        if (Find(typeof(V).FullName!) is not V view) return null;
        if (!isNew) return view;
        if (isShow) view.Show(data);
        else view.Hide();
        return view;
    }

    public bool IsShow<V>() where V : UIView => _views.TryGetValue(typeof(V).FullName!, out var view) && view != null && view.IsShow;

    public virtual void Hide<V>() where V : UIView
    {
        if (IsShow<V>()) _views[typeof(V).FullName!].Hide();
    }

    public V? ShowAgain<V>(object? data = null) where V : UIView
    {
        Hide<V>();
        return Show<V>(data);
    }

    public V? Toggle<V>(object? data = null) where V : UIView
    {
        if (!IsShow<V>()) return Show<V>(data);
        Hide<V>();
        return null;
    }

    /// <summary>A view says that it is shown.</summary>
    public void Show(UIView view)
    {
        if (view.IsPopup && !_popups.Contains(view)) _popups.Add(view);
        _evtShowView.Raise(view);
    }

    /// <summary>A view says that it is hidden.</summary>
    public void Hide(UIView view)
    {
        _popups.Remove(view);
        _evtHideView.Raise(view);
        ContinueQueue(view);
    }

    /// <summary>Little of the village is seen beside it, or it lies in the shade behind a window that is read.</summary>
    public bool IsVillageBehind => _popups.Exists(static view => view is IMainWindow || view.Mask != MaskType.None);

    static UIView? Open(UIView? view, object? data)
    {
        if (view is null) return null;
        if (view.Object.Parent is { } parent) view.Object.SiblingIndex = parent.Children.Count - 1;
        view.Show(data);
        return view;
    }

    /// <summary>The scene's view of that class, made if it is new.</summary>
    UIView? Find(string name)
    {
        if (_views.TryGetValue(name, out var known) && known != null) return known;
        if (Templates.Find<UIView>("Views/" + name) is not { } template) return null;
        return _views[name] = template.Spawn(_posPopup);
    }
}
