using Brindlemoor.Game;

/// <summary>Says how the chain of goods is read.</summary>
public sealed partial class UIInfoProductionChain : UIView;
