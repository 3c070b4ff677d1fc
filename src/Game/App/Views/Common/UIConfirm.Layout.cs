// How a view is written: this half of the class builds it, with the words of Ui and Kit. It is registered under "Views/" and
// the view's full name, so that GameScene finds it; Keep hands the parts to the fields of the other half.
partial class UIConfirm
{
    const float Width = 788, Scene = 560, Aside = 236, Floor = 50, People = 2.15f;
    /// <summary>What somebody says: his bubble goes on upwards from his head.</summary>
    const float Head = 350, Edge = 30, Short = 440, Long = Width - 2 * Edge - Margin, Margin = 64, Lines = 104, Most = Scene - Head - 44;

    [Template("Views/UIConfirm")]
    static SceneObject Build()
    {
        var view = new UIConfirm { spRed = Sprites.Find("Kit/Button_Red"), spGreen = Sprites.Find("Kit/Button_Green") };
        // Somebody asks it, and somebody waits for the answer.
        var popup = Kit.Popup(view, "", Width + 72, 144 + Scene + 112,
            Vignette.Build(Width, Scene, Vignette.Villager("0.3", "Wave", -People, -Aside), Vignette.Villager("1.1", "Look", People, Aside),
                Ui.Still("Land/Bonfire").Set<Image>(static fire => fire.KeepsAspect = true).Size(200, 200).At(Align.LowerCenter, 0, Floor - 26),
                Ui.Picture("Kit/Round", "About").Set<Image>(static ground => (ground.TakesTaps, ground.Color) = (false, Color.Hex("#EAF3FF"))).Keep(out view._about)
                    .Size(230, 230).At(Align.LowerCenter, 0, Floor)
                    .With(Ui.Picture("Sign/Info").Set<Image>(static thing => (thing.KeepsAspect, thing.TakesTaps) = (true, false)).Keep(out view._thing).Fill(16, 16, 16, 16)),
                Kit.Speech(Short, Lines, Ui.Text("", 40, ink: true).Keep(out view.txtDescription), Width / 2 - Aside - Edge + 14).Keep(out view._says)
                    .At(Align.LowerLeft, Edge, Head)).At(Align.UpperCenter),
            Ui.Button("Green", "No", view.HideAnimated, 340).Named("No").Keep(out view.imgBtnNo).At(Align.LowerLeft, 20),
            Ui.Button("Red", "Yes", view.OnClickYes, 340).Named("Yes").Keep(out view.imgBtnYes).At(Align.LowerRight, -20))
            .Keep(out view.txtTittle);
        // Before all that shines there a small tail would be lost.
        view._says.Children[^1].Transform.LocalScale = new Vector3(1.5f);
        return popup;
    }

    /// <summary>As large as its words: a few of them leave the evening free.</summary>
    void FitSpeech()
    {
        var width = txtDescription.Measure(Short).Y <= Lines ? Short : Long;
        _says.Size(Math.Min(width, txtDescription.Measure(width).X) + Margin, Math.Min(Most, txtDescription.Measure(width).Y + 40));
    }
}
