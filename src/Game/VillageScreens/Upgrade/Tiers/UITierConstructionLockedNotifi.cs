/// <summary>Says that a building can only grow on when the island's engine has evolved, and leads there.</summary>
public sealed class UITierConstructionLockedNotifi : UIView
{
    SOConstruction _constructions = null!;

    public void GoToEvolve()
    {
        Hide();
        Evolution.Go(_constructions);
    }

    [Template("Views/UITierConstructionLockedNotifi")]
    static SceneObject Build()
    {
        var view = new UITierConstructionLockedNotifi();
        return Kit.Popup(view, "Evolution Needed", 860, 500,
            Ui.Term("Evolution Needed Description", 36, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 24)).Fill(10, 130, 10, 0),
            Ui.Button("Green", "Go", view.GoToEvolve, 320).At(Align.LowerCenter, 0, 6));
    }
}
