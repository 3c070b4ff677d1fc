/// <summary>What there is to say about the game itself, and the way out of an account.</summary>
public sealed class UIMoreInfo : UIView
{
    Label _textVersion = null!;

    [Template("Views/UIMoreInfo")]
    static SceneObject Build()
    {
        var view = new UIMoreInfo();
        return Kit.Popup(view, "Setting/MoreInfo", 860, 660,
            Ui.Text("", 40, ink: true).Keep(out view._textVersion).At(Align.UpperCenter).Size(760, 60),
            Ui.Term("MoreInfo/Privacy", 32, ink: true).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 22)).At(Align.UpperCenter, 0, -80).Size(760, 250),
            Ui.Button("Red_Small", "Account/Delete", static () => GameScene.Instance?.Show<UIDeleteAccount>(), 400).At(Align.LowerCenter));
    }

    public override void Show(object? data)
    {
        base.Show(data);
        _textVersion.Text = $"{Localisation.Get("Version")}: {DeviceManager.AppVersion}";
    }
}
