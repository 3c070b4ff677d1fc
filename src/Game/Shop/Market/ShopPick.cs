/*
 * Moves a single glow from ware to ware. Mark hangs it under the chosen object, and Call tells the
 * price tag found there whether it stands out.
 */
namespace Brindlemoor.Game;

/// <summary>A warm light behind one thing in the shop, with a word that says why.</summary>
public sealed class ShopPick : MonoEntity
{
    const float Rim = 70;

    internal Label _txtWhy = null!;
    internal SceneObject _why = null!;

    /// <summary>Nothing hides it.</summary>
    public void Mark(SceneObject? place, string? why = null)
    {
        // This comes before SetParent, because Call finds the tag through the parent that the glow
        // still has.
        if (Object.Parent != place) Call(false);
        Object.Active = place != null;
        if (place == null) return;
        _why.Active = why is not null;
        if (why is not null) _txtWhy.Text = Localisation.Get(why);
        if (Object.Parent == place) return;
        Object.SetParent(place);
        Object.Fill(-Rim, -Rim, -Rim, -Rim);
        // First among its siblings it is drawn behind them.
        Object.SiblingIndex = 0;
        Call(true);
    }

    void Call(bool isOn)
    {
        // A ware without a tag only gets the light.
        if (Object.Parent != null && Object.Parent.GetInChildren<PriceTag>(true) is { } tag) tag.Calls = isOn;
    }

    internal static SceneObject Build(out ShopPick pick)
    {
        pick = new ShopPick();
        return Ui.Still("Effect/Glow", "Pick").Set<Image>(static light => light.Color = Color.Hex("#FFD870E0")).With(pick, new LayoutElement { Ignored = true }).With(
            Ui.Still("Kit/Badge_Green", "Why").Size(260, 48).Keep(out pick._why).At(Align.LowerCenter, 0, Rim + 44)
                .With(Ui.Text("", 28).Keep(out pick._txtWhy).Set<Label>(static text => text.MinSize = 20).Fill(16, 2, 16, 4)));
    }
}
