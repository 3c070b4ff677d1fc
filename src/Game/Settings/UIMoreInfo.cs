/// <summary>What there is to say about the game itself, and the way out of an account.</summary>
public sealed class UIMoreInfo : UIView
{
    /// <summary>
    /// Inner is 860 - 72 = 788. The lines of text hang from Sight, so a higher scene pushes them
    /// down towards the Delete line, which is placed from the bottom.
    /// </summary>
    const float Width = 860, Inner = Width - 72, Sight = 470;

    Label _textVersion = null!;

    [Template("Views/UIMoreInfo")]
    static SceneObject Build()
    {
        var view = new UIMoreInfo();
        var sign = UILoading.Sign().At(Align.UpperCenter, 0, 6);
        sign.Transform.LocalScale = new(0.47f, 0.47f, 1);
        // Below the scene, measured from the top, come the version from 488 to 534, privacy from
        // 542 to 592 and the makers from 612 to 684. Leave these ranges apart when a line grows.
        return Kit.Popup(view, "Setting/MoreInfo", Width, 890,
            Vignette.Build(Inner, Sight,
                House("Generator/Lv3", -270, 1), House("Furnace/Lv3", 0, 1.1f), House("Canteen/Lv3", 270, 1),
                Villager("Buyer/Autumn", -130), Villager("Buyer/Sea", 140), sign).At(Align.UpperCenter),
            Ui.Text("", 34, ink: true).Keep(out view._textVersion).At(Align.UpperCenter, 0, -Sight - 18).Size(Inner, 46),
            Words("MoreInfo/Privacy", 34).At(Align.UpperCenter, 0, -Sight - 72).Size(Inner - 20, 50),
            Words("MoreInfo/Makers", 25).Set<Label>(static text => text.Color = PanelParts.Soft).At(Align.UpperCenter, 0, -Sight - 142).Size(530, 72),
            Words("Account/Delete", 28).Set<Label>(static text => (text.Color, text.TakesTaps) = (PanelParts.Soft, true))
                .With(new Button { Clicked = static () => GameScene.Instance?.Show<UIDeleteAccount>() }).Named("Delete").At(Align.LowerCenter).Size(300, 56));
    }

    static SceneObject House(string building, float x, float scale)
    {
        // Set 10 above Vignette.Ground and then scaled, so the furnace at 1.1 stands out between
        // its neighbours at 1.
        var house = Ui.Still("Construction/" + building).At(Align.LowerCenter, x, Vignette.Ground + 10);
        house.Transform.LocalScale = new(scale, scale, 1);
        return house;
    }

    static SceneObject Villager(string who, float x) => Vignette.Figure(new FigureGraphic(who) { Animation = "Wave", Skeleton = { Scale = new(0.9f) } }, x);
    static SceneObject Words(string term, float size) => Ui.Term(term, size, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 20));

    public override void Show(object? data)
    {
        base.Show(data);
        // Written at each opening, since Build leaves the label empty and the word for Version
        // depends on the language chosen by then.
        _textVersion.Text = $"{Localisation.Get("Version")}: {DeviceManager.AppVersion}";
    }
}
