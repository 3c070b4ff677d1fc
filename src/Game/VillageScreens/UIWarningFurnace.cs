/// <summary>Before building or upgrading with what the furnace burns: it would soon go out.</summary>
public sealed class UIWarningFurnace : UIWarning
{
    SOConstructionWarningFurnace _warning = null!;

    protected override string Description => Localisation.Get("Desc Warning Furnace", FurnaceConstruction.Say(_warning.MinutesLeft));

    protected override bool IsSilenced
    {
        get => DataManager.Save.Furnace.DontShowWarningAgain;
        set => DataManager.Save.Furnace.SetDontShowWarningAgain(value);
    }

    public override void Yes()
    {
        base.Yes();
        Hide();
    }

    [Template("Views/UIWarningFurnace")]
    static SceneObject Build() => Build(new UIWarningFurnace(), "Warning", "Bubble/WarningFurnace");
}
