using Brindlemoor.Game;

/// <summary>Doubles what the village makes, for a scene at a time, and shows how long that still lasts.</summary>
public sealed partial class UIBoost : UIView<UIBoost>
{
    protected override UIBoost Main => this;
}
