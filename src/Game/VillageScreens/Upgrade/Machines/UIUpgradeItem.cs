/*
 * Ties a row of the upgrade screen to its construction and an optional highlight. SetUI starts the
 * row unlit, and a row without an effect passes over HighLight and ClearHighLight.
 */
namespace Brindlemoor.Game;

/// <summary>A row of the upgrade screen.</summary>
[CallbackBase]
public abstract class UIUpgradeItem : MonoEntity
{
    internal UIHighLightFx? _highLightFx;
    protected BaseConstruction _construction = null!;

    public BaseConstruction Construction => _construction;

    public virtual void Set(BaseConstruction construction) => _construction = construction;
    public virtual void SetUI() => ClearHighLight();

    public virtual void HighLight()
    {
        if (_highLightFx is { } effect) effect.HighLight();
    }

    public void ClearHighLight()
    {
        if (_highLightFx is { } effect) effect.Clear();
    }
}
