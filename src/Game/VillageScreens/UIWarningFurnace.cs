/// <summary>Before building or upgrading with what the furnace burns: it would soon go out.</summary>
public sealed class UIWarningFurnace : UIWarning
{
    /// <summary>For how many minutes the fuel would last, and what follows when the player goes on.</summary>
    public sealed record Question(double Minutes, Action GoOn);

    double _minutes;

    protected override string Description => Localisation.Get("Desc Warning Furnace", FurnaceConstruction.Say(_minutes));

    protected override bool IsSilenced
    {
        get => DataManager.Save.Furnace.DontShowWarningAgain;
        set => DataManager.Save.Furnace.SetDontShowWarningAgain(value);
    }

    public override void Show(object? data)
    {
        var question = data as Question;
        _minutes = question?.Minutes ?? 0;
        base.Show(question?.GoOn);
    }

    public override void Yes()
    {
        base.Yes();
        Hide();
    }

    [Template("Views/UIWarningFurnace")]
    static SceneObject Build() => Build(new UIWarningFurnace(), "Warning", "Bubble/WarningFurnace");
}
