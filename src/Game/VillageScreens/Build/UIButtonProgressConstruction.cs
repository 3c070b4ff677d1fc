/*
 * Shows how many building sites are at work out of how many there may be, and opens their list on
 * a tap. A change of either number runs SetProgress, which writes the label and decides whether
 * the button is seen at all.
 */
namespace Brindlemoor.Game;

/// <summary>Leads to all building sites, and counts them, while there are any.</summary>
public sealed class UIButtonProgressConstruction : UIButtonItem
{
    Variable<int> varProgressConstruction = null!, varMaxProgressConstruction = null!;
    internal Label txtProgress = null!;

    public static UIButtonItem Build()
    {
        var button = new UIButtonProgressConstruction();
        Kit.Side(button, "ExtraIcon/Build", "Building Sites");
        button.Object.Children[0].With(Ui.Picture("Kit/Label", "Count").Size(84, 36).At(Align.UpperCenter, 0, 26)
            .With(Ui.Text("", 26).Set<Label>(static text => text.MinSize = 16).Keep(out button.txtProgress).Fill(6, 0, 6, 0)));
        return button;
    }

    public override void OnClick() => GameScene.Instance?.Show<UIInfoProgressConstruction>();

    protected override void OnStarted()
    {
        base.OnStarted();
        Lasting.Hear(varProgressConstruction, _ => SetProgress());
        Lasting.Hear(varMaxProgressConstruction, _ => SetProgress());
        // Sets the label and the visibility from the present values, without waiting for a change.
        SetProgress();
    }

    void SetProgress()
    {
        txtProgress.Text = $"{varProgressConstruction.Value}/{varMaxProgressConstruction.Value}";
        // With 1 of 2 it reads 1/2 and shows; at 0/2 it hides.
        Show(varProgressConstruction.Value > 0);
    }
}
