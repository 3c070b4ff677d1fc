/*
 * Set ties a pooled badge to varBoost, for construction types that Constant.CanX2Boost accepts;
 * Show then spawns or despawns it as the value changes.
 */
namespace Brindlemoor.Game;

/// <summary>Says beside a building's name that it makes more at the moment.</summary>
public sealed class UILevelConstructionBoost : MonoEntity
{
    static readonly Template Mark = new("UI/Construction/Boost", static () =>
        Ui.Picture("Kit/Badge_Green", "Boost").Size(52, 40).With(new LayoutElement { Ignored = true })
            .With(Ui.Text("", 26).Set<Label>(static text => text.Text = $"X{DataManager.Live.Config.Boost_XValue}").Fill(2, 2, 2, 0)).At(Align.UpperRight, 20, 24));

    Variable<bool> varBoost = null!;
    SceneObject? _mark;

    public void Set(UILevelConstruction main)
    {
        if (!Constant.CanX2Boost(main.Construction.Entity.Type)) return;
        Lasting.Hear(varBoost, Show);
        Show(varBoost.Value);
    }

    void Show(bool isOn)
    {
        // A non-null _mark means the badge is out, so a repeated value neither spawns a second one
        // nor despawns null.
        if (isOn == (_mark != null)) return;
        if (isOn) _mark = Pool.Shared.Spawn(Mark, Object);
        else
        {
            Pool.Shared.Despawn(_mark);
            // Without this the next true would return early above.
            _mark = null;
        }
    }
}
