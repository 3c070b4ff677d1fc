/// <summary>Before building or upgrading with what the furnace burns: it would soon go out, or no longer burn hot.</summary>
public sealed class UIWarningFurnace : UIWarning
{
    /// <summary>For how many minutes the fuel would last, what follows when the player goes on, and whether only the great fire would end.</summary>
    public sealed record Question(double Minutes, Action GoOn, bool IsHot = false);

    double _minutes;
    bool _isHot;

    protected override string Description => Localisation.Get(_isHot ? "Desc Warning Hot Fire" : "Desc Warning Furnace", FurnaceConstruction.Say(_minutes));

    protected override bool IsSilenced
    {
        get => DataManager.Save.Furnace.DontShowWarningAgain;
        set => DataManager.Save.Furnace.SetDontShowWarningAgain(value);
    }

    public override void Show(object? data)
    {
        var question = data as Question;
        (_minutes, _isHot) = (question?.Minutes ?? 0, question?.IsHot ?? false);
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
