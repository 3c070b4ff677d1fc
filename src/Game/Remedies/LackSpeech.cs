namespace Brindlemoor.Game;

/// <summary>Somebody from the village says what it still needs: a single good in words beside its picture, and several below them.</summary>
sealed class LackSpeech
{
    internal const float High = 224, Room = Wide - 40;
    /// <summary>Where several stand, from the middle: below the words alone, or between them and the wait.</summary>
    internal const float Below = -22, Between = 1;
    const float Wide = 600, Bubble = 188, Picture = 96;
    /// <summary>With a single good it is no larger than its words, so that one sees who speaks and where.</summary>
    const float Short = 136, Tall = 172, Least = 420, Before = Picture + 38, After = 24;

    internal readonly Label _words;
    readonly Label _soon;
    readonly Image _good;
    readonly SceneObject _bubble;

    LackSpeech(SceneObject bubble, Label words, Label soon, Image good) => (_bubble, _words, _soon, _good) = (bubble, words, soon, good);

    /// <param name="who">The villager's outfit.</param>
    /// <param name="several">Where more than one good or something else is shown.</param>
    public static SceneObject Build(out LackSpeech speech, float width, string who, params ReadOnlySpan<SceneObject> several)
    {
        var bubble = Ui.Still("Kit/Speech", "Says").Size(Wide, Bubble).With(PanelParts.Icon("Material/Wood", Picture).Keep(out Image good).At(Align.MiddleLeft, 22, 2),
            Ui.Text("", 42, ink: true).Keep(out Label words).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 28)),
            Ui.Text("", 30, ink: true).Keep(out Label soon).Set<Label>(static text => (text.Color, text.MinSize) = (PanelParts.Soft, 26)),
            Kit.Tail(-90, Align.MiddleLeft, 4));
        foreach (var one in several) bubble.With(one.At(Align.MiddleCenter, 0, Below));
        speech = new(bubble, words, soon, good);
        return Vignette.Build(width, High, Vignette.Villager(who, "Wave", -1.3f, 0).At(Align.LowerLeft, 110, 14), bubble.At(Align.MiddleLeft, width - Wide - 28, 2));
    }

    /// <param name="good">The only one, with so much as is missing.</param>
    /// <param name="wait">When there will be enough.</param>
    public void Need(MaterialData? good, string wait = "")
    {
        _good.Object.Active = good is not null;
        if (good is null)
        {
            _bubble.Size(Wide, Bubble);
            Say(Localisation.Get("Missing/Still"), TextAlign.Center).Fill(20, Bubble - 56, 20, 6);
            Wait(wait, TextAlign.Center).Fill(20, 12, 20, Bubble - 52);
            return;
        }
        _good.Sprite = Sprites.Find("Material", good.Type.ToIcon());
        var high = wait.Length > 0 ? Tall : Short;
        Wait(wait, TextAlign.Start).Fill(Before, 12, After, high - 54);
        Say(Localisation.Get("Missing/Need", Math.Ceiling(good.Value).Show(), good.Type.ToNameText()), TextAlign.Start)
            .Fill(Before, wait.Length > 0 ? 52 : 12, After, 12);
        // The need stands in two lines, seldom of one length.
        const float half = 0.58f;
        _bubble.Size(Math.Clamp(Before + After + Math.Max(_soon.Measure().X, _words.Measure().X * half), Least, Wide), high);
    }

    /// <summary>Something else than a price is in the way.</summary>
    public void Say(string words)
    {
        (_good.Object.Active, _soon.Text) = (false, "");
        _bubble.Size(Wide, Bubble);
        Say(words, TextAlign.Center).Fill(24, 12, 24, 12);
    }

    SceneObject Say(string words, TextAlign align) => Write(_words, words, align);
    SceneObject Wait(string words, TextAlign align) => Write(_soon, words, align);

    static SceneObject Write(Label label, string words, TextAlign align)
    {
        (label.Text, label.Align) = (words, align);
        return label.Object;
    }
}
