namespace Brindlemoor.Game;

/// <summary>A sheet at the lower edge: above it the friends themselves stand in sight.</summary>
static class MysticGardenLayout
{
    const float Height = 1050, RowHeight = 156, Picture = 132, Right = 210, Chevron = 56, Hint = 96;

    /// <summary>Asleep under ice, and awake.</summary>
    static readonly Color[] Icon = [Color.Hex("#E4EEFF"), Color.White];

    [Template("Views/UIMysticGarden")]
    static SceneObject View()
    {
        var view = new UIMysticGarden { Mask = MaskType.None };
        var collection = new UIMysticGardenCollection();
        var list = new SceneObject("Friends").Keep(out collection._content).With(new ColumnLayout { Spacing = 14, ExpandsWidth = true }, new SizeFitter { Height = Fit.Preferred });
        var sheet = Ui.Window("Name_Construction/Garden", 0, 0, view.HideAnimated).Stretch(Align.LowerCenter, Height, 14)
            .With(Ui.Box("Inside", collection).Fill(24, 24, 24, 84 + 10).With(
                Ui.Term("Garden/How", 32, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align) = (true, 26, TextAlign.Start)).At(Align.UpperLeft, 12, 0).Size(680, 84),
                Ui.Button("Green_Small", "Menu/BIGMAP", static () => GameScene.Instance?.Show<UIGameMode>(), 250).Named("ToBattles").At(Align.UpperRight, -6, -6), Ui.Scroll(list).Fill(0, 0, 0, Hint)));
        // In a wide window it stands on the left, as gardens lie at the right edge of their villages.
        sheet.With(new WholeWindow { Fills = false }, new WhenWide(isWide =>
        {
            const float scale = 1.25f, margin = 36;
            sheet.Transform.LocalScale = isWide ? new(scale, scale, 1) : Vector3.One;
            sheet.Rect.AnchoredPosition = isWide ? new(margin - (Screen.Window.Width - Painter.Area.Width * scale) / 2, margin) : new(0, 14);
        }));
        return Kit.Moving(Kit.View(view, Ui.Box("Beside", new Image { Color = Color.Clear }, new Button { Clicked = view.HideAnimated, Feedback = Feedback.None }), sheet));
    }

    internal static SceneObject Row()
    {
        var item = new UIMysticGardenItem();
        var icon = new UIHeroFragmentItem { type = LootType.HeroFragment, rsIcon = "HeroBust", _rsBackground = "", befValue = "/", _isShowInt = true };
        item._fragmentItem = icon;
        var color = new UIMysticGardenItemColor { _colors = Icon };
        var portrait = Ui.Picture("HeroBust/100", "Portrait").Size(Picture, Picture).Set<Image>(image => color._icon = icon.imgIcon = image);
        var level = Ui.Text("", 34).Set<Label>(label => icon._txtLevel = label);
        var awake = Ui.Row(8, Ui.Term("Level", 34), level).Named("Awake");
        var bar = Ui.Bar("Yellow", Right).Keep(out item._progress).With(Ui.Row(0, Ui.Text("", 30).Set<Label>(label => icon.txtAmount = label), Ui.Text("", 30).Set<Label>(label => icon.txtValue = label)).At(Align.MiddleCenter, 0, 2)).Named("Asleep");
        var row = Ui.Picture("Kit/Hour_Work", "Row").Fill().Keep(out item._row).Set<Image>(land => item._land = land).With(icon, color, new Button { Clicked = item.OnClick }, new UIMysticGardenItemActive { _actives = [awake], _inActives = [bar] }).With(
            portrait.At(Align.LowerLeft, 16, 6),
            Ui.Text("", 42).Set<Label>(label => icon.txtName = label).Set<Label>(Left).Fill(Picture + 32, RowHeight / 2 - 4, Right + Chevron + 16, 8),
            // The name is in the sky, and this in the snow.
            Ui.Text("", 30, ink: true).Keep(out item._txtGift).Set<Label>(Left).Set<Label>(static text => text.Wrap = true).Fill(Picture + 32, 8, Right + Chevron + 16, RowHeight / 2 + 6),
            Ui.Text("", 46).Keep(out item._txtValue).Set<Label>(static text => text.MinSize = 24).At(Align.MiddleRight, -Chevron, 26).Size(Right, 60),
            awake.At(Align.MiddleRight, -Chevron - 40, -34), bar.At(Align.MiddleRight, -Chevron, -34),
            Ui.Still("Kit/Arrow_Right").Size(28, 38).At(Align.MiddleRight, -14)).Badged(Badges.Friends);
        row.Keep(out item._dot);
        // The list cuts off what stands out.
        item._dot.content!.At(Align.UpperRight, -4, -4);
        return new SceneObject("Friend").Size(960, RowHeight).With(new LayoutElement { MinHeight = RowHeight, PreferredHeight = RowHeight, FlexibleWidth = 1 }, item).With(row);
    }

    static void Left(Label label) => (label.Align, label.Vertical, label.MinSize) = (TextAlign.Start, TextVertical.Bottom, 22);
}
