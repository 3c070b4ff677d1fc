namespace Brindlemoor.Game;

partial class UIDialogItem
{
    /// <summary>In a village there is room for all of the speaker; over a window he is as high as his words.</summary>
    const float Tall = 500, Height = 250, Plate = 54;
    /// <summary>How much height it takes over a window.</summary>
    internal const float Room = Height + 50;
    /// <summary>Between the words and the edges of the speech: above them hangs the name.</summary>
    const float Beside = 40, Above = 42, Below = 26;

    static readonly Color Rim = Color.Hex("#2B2448");

    internal static SceneObject Build()
    {
        var line = new UIDialogItem();
        var speaker = new SceneObject("Hero").With(new SceneObject("Turned").Size(10, 10).Keep(out line._turned).At(Align.LowerCenter, 0, Feet).With(UIHero.Build(out line._hero, 1)));
        var chat = Ui.Picture("Kit/Speech", "Chat").Keep(out line.rectChat).With(
            Kit.Tail(-90, Align.MiddleLeft, 4).Keep(out line.objChat1), Kit.Tail(90, Align.MiddleRight, -4).Keep(out line.objChat0),
            Ui.Text("", 38, ink: true).Keep(out line.txtChat).Set<Label>(text => (text.Wrap, text.MinSize, text.Align) = (true, 24, TextAlign.Start)).Fill(Beside, Below, Beside, Above),
            Ui.Picture("Kit/Round", "Name").Set<Image>(image => image.Color = Rim).Size(300, Plate).With(
                Ui.Picture("Kit/Round", "Colour").Keep(out line.imgName).Fill(4, 4, 4, 4), Ui.Text("", 32).Keep(out line.txtName).Fill(12, 4, 12, 2)).At(Align.UpperCenter, 0, Plate / 2));
        return new SceneObject("Line").With(line, new LayoutElement()).With(speaker, chat);
    }
}
