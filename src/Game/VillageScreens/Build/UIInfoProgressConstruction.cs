/// <summary>All that is being built and raised, each with its ways to be done sooner. It opens when nothing more can be begun.</summary>
public sealed class UIInfoProgressConstruction : UIView
{
    Variable<int> varProgressConstruction = null!, varMaxProgressConstruction = null!;
    internal UIInfoConstructions build = null!, upgrade = null!;
    internal Label _txtCount = null!;

    public override void Show(object? data)
    {
        base.Show(data);
        build.Enter();
        upgrade.Enter();
        Hear(varProgressConstruction, UpdateBuildQueue);
        Hear(varMaxProgressConstruction, UpdateBuildQueue);
        UpdateBuildQueue(0);
    }

    public override void Hide()
    {
        build.Exit();
        upgrade.Exit();
        base.Hide();
    }

    void UpdateBuildQueue(int _)
    {
        var (busy, most) = (varProgressConstruction.Value, varMaxProgressConstruction.Value);
        _txtCount.Text = Localisation.Get(busy < most ? "Sites/Some" : "Sites/Busy", busy, most);
    }

    [Template("Views/UIInfoProgressConstruction")]
    static SceneObject Build()
    {
        var view = new UIInfoProgressConstruction { build = new UIInfoBuildConstruction(), upgrade = new UIInfoUpgradeConstruction() };
        var list = new SceneObject("List").Size(900, 100).With(new ColumnLayout { Spacing = 16, ExpandsWidth = true }, new SizeFitter { Height = Fit.Preferred }).With(Section(view.build), Section(view.upgrade), UIVip.Build(new UIVipInfoProgressConstruction()));
        var popup = Kit.Popup(view, "Building Sites", 1000, 1400, Ui.Text("", 40, ink: true).Keep(out view._txtCount).At(Align.UpperCenter, 0, 4).Size(900, 52), Ui.Box("Rows").Fill(0, 0, 0, 60).With(Ui.Scroll(list)));
        view._content.Children[0].With(new FitsList { _list = list, _around = 264, _least = 250 });
        return popup;
    }

    static SceneObject Section(UIInfoConstructions section) =>
        new SceneObject(section.GetType().Name).With(section, new ColumnLayout { Spacing = 16, ExpandsWidth = true });
}
