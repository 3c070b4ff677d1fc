/*
 * Shows the state of one place of work: a progress bar, and a bubble with an icon when something
 * keeps the work from going on. Init ties it to its WorkPosition, and from then on the callers
 * report progress, actors and whether work is possible. The bubble has one icon at a time, so the
 * latest call to Show wins. Two events act on their own: the boost changes the bar's colour, and a
 * hero's new level can take away the sign of a weak hero.
 */
namespace Brindlemoor.Game;

/// <summary>Shows above a place of work how far the work is, and why there is none.</summary>
public sealed class UIWorkPosition : MonoEntity
{
    const string WeakHero = "CommonIcon/NotWorking", CantWork = "CommonIcon/StopWorking";

    SOVisibleManager visible = null!;
    Variable<bool> varBoost = null!;
    Event<int> _evtLevelUpHero = null!;
    internal UIToggleByZoomState contentToggle = null!;
    internal ProgressBar _progress = null!;
    internal Image _imgFill = null!;
    internal Sprite? _spNormal, _spBoost;
    internal SceneObject _objContent = null!;
    internal Image _imgPlus = null!;
    WorkPosition _workPosition = null!;

    /// <summary>The level that the leading hero must have; 0 where none is asked for.</summary>
    int RequireLevelHero => _workPosition.Construction.Entity.WorkerSlotRequire is { } levels ? levels[Math.Min(_workPosition.Save.Id, levels.Length - 1)] : 0;

    public void Init(WorkPosition position)
    {
        _workPosition = position;
        varBoost.AddListener(OnChangeBoost);
        // The listener is told only of changes, so the present value is applied by hand.
        OnChangeBoost(varBoost.Value);
        ClearProgress();
        if (!position.Save.Lock) Unlock();
        else _objContent.Active = false;
    }

    public void Exit()
    {
        ClearProgress();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Both listeners go here and not in Exit, which only hides the bar.
        varBoost.RemoveListener(OnChangeBoost);
        _evtLevelUpHero.RemoveListener(OnLevelUpHero);
    }

    public void Progress(double value, double time)
    {
        var isSeen = contentToggle.Active && visible.IsVisible(_workPosition.Transform.Position);
        // The bar shows only when the zoom allows it and the place is in view. Active is written
        // only when it changes, as this can run often.
        if (_progress.Object.Active != isSeen) _progress.Object.Active = isSeen;
        // A value of 3 out of a time of 12 fills a quarter. While the bar is unseen its value
        // isn't updated.
        if (isSeen) _progress.SetValue((float)(value / time), true);
    }

    public void DoneProgress() => _progress.SetValue(0, true);
    public void ClearProgress() => _progress.Object.Active = false;

    public void Unlock()
    {
        var hero = _workPosition.Construction.Data.Hero.HeroSave;
        // Places beyond the list use its last level: with levels 5 and 10, place 4 asks for 10, so
        // a hero at 7 is weak. Without a hero no sign is shown.
        var isWeak = hero is not null && hero.Level < RequireLevelHero;
        Show(isWeak ? WeakHero : null);
        // Listens only while the hero is too weak; OnLevelUpHero stops it once the level is
        // reached.
        if (isWeak) _evtLevelUpHero.AddListener(OnLevelUpHero);
    }

    public void ActorJoin() => Show(null);

    public void ActorLeft()
    {
        ClearProgress();
        Show(null);
    }

    /// <summary>Who is here wants to work and can't.</summary>
    public void SetCanWork(bool value) => Show(value ? null : CantWork);

    /// <summary>Hops once.</summary>
    public void HighLight() => Transform.TweenJump(Transform.LocalPosition, 0.4f, 2, 0.6f);

    void OnLevelUpHero(int id)
    {
        var hero = _workPosition.Construction.Data.Hero.HeroSave;
        // Another hero's level, or one that is still too low, leaves the sign and the listener in
        // place.
        if (hero is null || hero.Id != id || hero.Level < RequireLevelHero) return;
        _evtLevelUpHero.RemoveListener(OnLevelUpHero);
        Show(null);
    }

    /// <summary>
    /// Boost changes the colour only for building types that can be doubled; the others keep the
    /// normal bar.
    /// </summary>
    void OnChangeBoost(bool value) => _imgFill.Sprite = value && Constant.CanX2Boost(_workPosition.Construction.Entity.Type) ? _spBoost : _spNormal;

    /// <summary>
    /// Null hides the bubble and leaves the last picture in it, which isn't seen until another icon
    /// replaces it.
    /// </summary>
    void Show(string? icon)
    {
        _objContent.Active = icon is not null;
        if (icon is not null) _imgPlus.Sprite = Sprites.Find(icon);
    }

    /// <summary>Above a head.</summary>
    internal static SceneObject Build(out UIWorkPosition ui)
    {
        var (group, made) = (new CanvasGroup { BlocksTaps = false }, new UIWorkPosition { _spNormal = Sprites.Find("Kit/Bar_Green_Small"), _spBoost = Sprites.Find("Kit/Bar_Yellow_Small") });
        // Shares its group with the canvas below, so the zoom state governs the whole sign.
        made.contentToggle = new UIToggleByZoomState { _canvas = group };
        var bar = Ui.Bar("Green", 84, small: true).Keep(out made._progress).At(Align.MiddleCenter);
        // Takes the fill from the bar's first child, so it depends on how Ui.Bar orders its parts.
        made._imgFill = bar.Children[0].GetInChildren<Image>(true)!;
        made._objContent = Ui.Picture("Kit/Speech", "Trouble").Size(70, 62).With(Ui.Picture(CantWork).Keep(out made._imgPlus).Set<Image>(image => image.KeepsAspect = true).Fill(8, 8, 8, 8)).At(Align.LowerCenter, 0, 14);
        ui = made;
        return new SceneObject("State") { Transform = { LocalPosition = new(0, 2, 0) }, Components = { made } }
            .With(new SceneObject("Canvas") { Rect = { Size = new Vector2(100, 30) } }.With(new Canvas { InWorld = true, TakesTaps = false }, group, made.contentToggle).With(bar, made._objContent));
    }
}
