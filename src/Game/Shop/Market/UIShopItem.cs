namespace Brindlemoor.Game;

/// <summary>A shelf of the shop. It fills itself each time its page opens.</summary>
[CallbackBase]
public abstract class UIShopItem : MonoEntity
{
    internal ShopStatus _status = ShopStatus.None;

    public ShopStatus Status => _status;
    /// <summary>Decided when it is prepared: a shelf for another village is left out.</summary>
    public bool IsValid { get; protected set; } = true;

    /// <summary>Something lies there for the taking, so it comes first.</summary>
    public virtual bool HasGift => false;

    /// <summary>The one thing on it that a player should look at first: what is free, or what holds most and can be paid.</summary>
    public virtual SceneObject? Pick => null;

    /// <summary>Why somebody might want what stands there now.</summary>
    public virtual string? Reason => null;

    /// <summary>Once, when its tab is first opened.</summary>
    public virtual void Init() { }
    public virtual void Enter() { }
    public virtual void Exit() { }
}
