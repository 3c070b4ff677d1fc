/*
 * Carries one reward icon from its waiting place to its counter. Set fills it, Idle puts it in
 * place and lets it grow, Play starts the wait, and Move then runs the hop and the shrinking side
 * by side until Arrive gives the item back to the pool. Since items are reused, the scales changed
 * for one flight are put back before the item is returned. Subclasses join in through OnStartMover
 * and OnEndMover.
 */
namespace Brindlemoor.Game;

/// <summary>A gain on its way: it springs up, waits to be seen, then hops to its counter and shrinks into it.</summary>
public class UILootEffectItem : MonoEntity
{
    const float FlySeconds = 0.8f, Height = 90, IdleSeconds = 0.2f;

    internal RectTransform _content = null!;
    internal UILootItem _item = null!;
    internal SceneObject _objAmount = null!;
    /// <summary>
    /// May be null; the item then arrives without an effect.
    /// </summary>
    internal Template? _effDestroy;
    internal Vector3 _startScale = new(0.85f, 0.85f, 1), _endScale = new(0.32f, 0.32f, 1);
    readonly InvokeKey _invokeKey = new();
    Tween? _tweenMove, _tweenScale;
    /// <summary>
    /// The scales as Set found them, for ResetScale to bring back.
    /// </summary>
    Vector3 _startScaleOrigin, _endScaleOrigin;

    public LootType Type => _item.Type;
    /// <summary>It stands there to be seen.</summary>
    public bool IsWaiting => _invokeKey.IsRunning;

    public void Set(LootData loot)
    {
        (_startScaleOrigin, _endScaleOrigin) = (_startScale, _endScale);
        _item.Set(loot);
    }

    public UILootEffectItem SetStartScale(Vector3 scale)
    {
        _startScale = scale;
        return this;
    }

    public UILootEffectItem SetEndScale(Vector3 scale)
    {
        _endScale = scale;
        return this;
    }

    public void ResetScale() => (_startScale, _endScale) = (_startScaleOrigin, _endScaleOrigin);

    /// <summary>
    /// The content grows from a fifth of its start scale, by default from 0.17 to 0.85. The amount
    /// is shown again because the last flight of a pooled item hid it.
    /// </summary>
    public void Idle(Vector3 position)
    {
        Transform.Position = position;
        _objAmount.Active = true;
        _content.LocalScale = _startScale * 0.2f;
        _tweenScale = _content.TweenScale(_startScale, IdleSeconds).SetEase(Ease.OutBack).SetRealTime();
    }

    /// <summary>Where its number is read already it doesn't stand there twice.</summary>
    public void HideAmount() => _objAmount.Active = false;

    public void Play(float timeMoveDelay) => _invokeKey.Register(Move, timeMoveDelay);

    public void Move()
    {
        // The wait can be cut to nothing while the item is still springing up; without this two
        // tweens would pull at the same scale.
        Kill();
        OnStartMover();
        _objAmount.Active = false;
        _tweenScale = _content.TweenScale(_endScale, FlySeconds);
        // The item hangs under its target, so the hop ends at zero. Both tweens last FlySeconds,
        // but only this one leads to Arrive.
        _tweenMove = Transform.TweenJump(Vector3.Zero, Height, 1, FlySeconds).SetEase(Ease.InQuad).OnComplete(Arrive);
    }

    public void Kill()
    {
        _tweenMove?.Kill();
        _tweenScale?.Kill();
    }

    /// <summary>
    /// Called before the hop begins; OnEndMover is called while the item is still in place, before
    /// it goes back to the pool.
    /// </summary>
    protected virtual void OnStartMover() { }
    protected virtual void OnEndMover() { }

    void Arrive()
    {
        OnEndMover();
        // Spawned before the item is returned, since it takes over the item's position. If the
        // scene or view is gone, only the effect is left out.
        if (_effDestroy is { } effect && GameScene.Instance is { } scene && scene.View<UILootEffect>() is { } view)
            Pool.Shared.Spawn(effect, view.Content).Transform.Position = Transform.Position;
        ResetScale();
        // Read before the despawn, after which the parent can no longer be relied on; Leave needs
        // it last.
        var target = Object.Parent;
        Pool.Shared.Despawn(Object);
        LootTargets.Leave(target);
    }
}

/// <summary>Tells the race's button that points are coming.</summary>
public sealed class UILootEffectItem_CityRacePoint : UILootEffectItem
{
    Event _evtShowEffectCityRace = null!, _evtEndEffectCityRace = null!;

    protected override void OnStartMover() => _evtShowEffectCityRace.Raise();
    protected override void OnEndMover() => _evtEndEffectCityRace.Raise();
}
