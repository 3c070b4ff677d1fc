/// <summary>Before building or upgrading with what the furnace burns: it would soon go out.</summary>
public sealed class UIWarningFurnace : UIWarning
{
    /// <summary>
    /// The text has a place for a number, filled with the minutes from the configuration, so
    /// changing them there changes the message too.
    /// </summary>
    protected override string Description => Localisation.Get("Desc Warning Furnace", DataManager.Live.Config.Furnace_WarningUpgradeMinutes);

    /// <summary>
    /// The choice is kept with the furnace's own save data, so it silences this warning and goes
    /// wherever that save goes.
    /// </summary>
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
    static SceneObject Build()
    {
        // The arrow stands between the two fires, so the row reads as before and after: warm with
        // the furnace burning, then frozen with it off.
        var then = PanelParts.Icon("Sign/Right", 44).Set<Image>(static arrow => arrow.Color = Ui.Ink);
        return Build(new UIWarningFurnace(), "Title Warning Furnace", Ui.Row(10, AtFire("Warm", "Normal"), then, AtFire("Frozen", "Off")), "Warning/SpendFuel", "Warning/KeepFuel");
    }

    /// <summary>Two people at a fire.</summary>
    static SceneObject AtFire(string state, string fire) => Ui.Picture($"AtFire/{state}").Size(430, 215).Room().With(
        PanelParts.Icon($"Furnace/{fire}Item", 138).At(Align.LowerCenter, 0, 12), PanelParts.Icon($"AtFire/{state}0", 158).At(Align.LowerCenter, -138, 8),
        PanelParts.Icon($"AtFire/{state}1", 158).At(Align.LowerCenter, 138, 8));
}
