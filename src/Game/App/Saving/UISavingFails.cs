/// <summary>Says that nothing is being saved and what helps. It lies above everything and is in nobody's way.</summary>
public sealed partial class UISavingFails : UIView;
