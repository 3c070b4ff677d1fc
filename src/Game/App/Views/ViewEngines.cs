namespace Brindlemoor.Game;

/// <summary>Part of the scene root that follows which views come and go.</summary>
public abstract class ViewEngine : MonoEngine<GameScene>
{
    Event<UIView> _evtShowView = null!, _evtHideView = null!;
    protected GameScene _scene = null!;

    public override void Init(GameScene data) => _scene = data;

    public override void Enter()
    {
        Hear(_evtShowView, OnShow);
        Hear(_evtHideView, OnHide);
    }

    protected abstract void OnShow(UIView view);
    protected abstract void OnHide(UIView view);

    /// <summary>Views below an object called "Normal" belong to the scene's ground; they and the lessons' overlay are never on top.</summary>
    protected static bool IsAside(UIView view) => view is IOverlay || view.Object.Parent is { Name: "Normal" };

    /// <summary>Of the open views that fit, the one that lies above the others.</summary>
    protected UIView? Topmost(Predicate<UIView> fits)
    {
        UIView? top = null;
        foreach (var view in _scene.Views)
        {
            if (view == null || !view.IsShow || IsAside(view) || !fits(view)) continue;
            if (top == null || view.Object.SiblingIndex >= top.Object.SiblingIndex) top = view;
        }
        return top;
    }
}

/// <summary>Knows which view is on top.</summary>
public sealed class FinalViewEngine : ViewEngine
{
    UIView? _final;

    public UIView? Final => _final != null ? _final : null;

    protected override void OnShow(UIView view)
    {
        if (Counts(view) && !IsAside(view)) _final = view;
    }

    protected override void OnHide(UIView view)
    {
        if (view == _final) _final = Topmost(Counts);
    }

    static bool Counts(UIView view) => view is not IViewComponent;
}

/// <summary>Lets the back key close the view that was opened last. Where there is none, it leads out of a line-up, and in a village it asks whether to leave the game.</summary>
public sealed class BackViewEngine : ViewEngine
{
    readonly TickData _tick = new();
    readonly List<UIView> _views = [];
    FinalViewEngine? _finalView;

    public override void Enter()
    {
        base.Enter();
        _finalView = _scene.GetEngine<FinalViewEngine>();
        _tick.Action = Look;
        _tick.Register();
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
    }

    protected override void OnShow(UIView view)
    {
        if (view is IViewComponent || !view.IsBack) return;
        _views.Remove(view);
        _views.Add(view);
    }

    protected override void OnHide(UIView view) => _views.Remove(view);

    void Look()
    {
        if (!Input.WasPressed(Key.Back) || _finalView == null || _finalView.Final is { IsBack: false } || IsLocked) return;
        if (_views.Count > 0) _views[^1].Back();
        else if (Scenes.FindAll<UIDrawer>().Find(static drawer => drawer.IsOpen) is { } drawer) drawer.Close();
        else if (_scene.Ground is { } ground) ground.Back();
        else AskToQuit();
    }

    /// <summary>A lesson keeps the player where he is.</summary>
    internal static bool IsLocked => Scenes.FindAll<IOverlay>().Exists(static overlay => overlay.IsLocked);

    void AskToQuit() => _scene.Show<UIConfirm>()?.Set(ConfirmType.YesNo, "Title Confirm Quit Game", "Des Confirm Quit Game", GameLoop.Current.AskToQuit, null);
}

/// <summary>Closes views from the top down.</summary>
public sealed class HideViewEngine : MonoEngine<GameScene>
{
    /// <summary>More open views than this are a mistake somewhere.</summary>
    const int Most = 11;
    GameScene _scene = null!;
    FinalViewEngine? _finalViewEngine;

    public override void Init(GameScene data) => _scene = data;
    public override void Enter() => _finalViewEngine = _scene.GetEngine<FinalViewEngine>();

    /// <summary>
    /// Closes all views above the V, or all down to the scene's ground when none is open. With a check of 1 or more it closes one last view once no
    /// more popups than that are open, and calls just before it; else it calls at the end.
    /// </summary>
    public void HideUntil<V>(int check = -1, Action? actionEnd = null) where V : UIView => HideUntil(typeof(V).Name, check, actionEnd);

    /// <summary>The same by the name of the view's class.</summary>
    public void HideUntil(string view, int check = -1, Action? actionEnd = null)
    {
        var isLast = false;
        for (var count = 0; !isLast && _finalViewEngine != null && _finalViewEngine.Final is { } top and not IGround && top.GetType().Name != view; count++)
        {
            if (count == Most)
            {
                Log.Error($"[FinalViewEngine] HideUntil: Out Range: {view} lies below {top.GetType().Name}");
                break;
            }
            if (check >= 1 && _scene.CountPopup <= check)
            {
                isLast = true;
                actionEnd?.Invoke();
            }
            top.ForceHide();
            top.Hide();
        }
        if (!isLast) actionEnd?.Invoke();
    }
}

/// <summary>Darkens everything behind the topmost view that wants it.</summary>
public sealed class MaskViewEngine : ViewEngine
{
    internal Template<UIMask> _maskPrb = null!;
    UIView? _black;
    UIMask? _mask;

    protected override void OnShow(UIView view)
    {
        if (view.Mask == MaskType.None) return;
        _black = view;
        Cover();
    }

    protected override void OnHide(UIView view)
    {
        if (view == _black) _black = Topmost(static other => other.Mask != MaskType.None);
        if (_black != null) Cover();
        else if (_mask != null)
        {
            _mask.Clear();
            Pool.Shared.Despawn(_mask.Object);
            _mask = null;
        }
    }

    void Cover()
    {
        if (_mask == null) _mask = Pool.Shared.Spawn(_maskPrb, _scene.Object).Get<UIMask>()!;
        _mask!.Set(_black!);
    }
}

/// <summary>The dark behind a view; a tap on it closes the view, if that wants to be closed so.</summary>
public sealed partial class UIMask : MonoEntity
{
    const float FadeSeconds = 0.15f;
    UIView? _view;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        var dark = Get<Image>()!;
        dark.Color = Color.Clear;
        dark.TweenAlpha(1, FadeSeconds).SetRealTime();
    }

    public void Set(UIView view)
    {
        if (_view == view) return;
        _view = view;
        Object.SetParent(view.Object);
        Object.SiblingIndex = 0;
        Transform.LocalScale = Vector3.One;
    }

    public void Clear() => _view = null;

    public void OnClick()
    {
        if (_view != null && _view.Mask == MaskType.BlackHide) _view.Hide();
    }
}
