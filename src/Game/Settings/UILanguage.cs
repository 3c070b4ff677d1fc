/// <summary>The languages to choose from.</summary>
public sealed class UILanguage : UIView
{
    const float RowWidth = 640, RowHeight = 116, Gap = 14, Most = 1000;

    SceneObject itemRoot = null!;
    /// <summary>
    /// Filled once in Init, one entry for each row; Show only switches the signs.
    /// </summary>
    readonly List<(Language Language, SceneObject Mask)> items = [];

    [Template("Views/UILanguage")]
    static SceneObject Build()
    {
        var view = new UILanguage();
        // Counts by the same test that Init uses to skip a language, so the window is as high as
        // its rows: 3 languages give 3 * 130 - 14 = 376, plus 144. From 8 on, 1026 would pass
        // Most, so it stays at 1000 and the list scrolls.
        var languages = Localisation.Languages.Count(static language => NameOf(language) is not null);
        return Kit.Popup(view, "Setting/Language", RowWidth + 84, 144 + Math.Min(Most, languages * (RowHeight + Gap) - Gap), Ui.Scroll(Ui.Column(Gap).Keep(out view.itemRoot)).Fill());
    }

    /// <summary>A language as its speakers call it; none where the table doesn't offer it.</summary>
    internal static string? NameOf(Language language) => DB_Language.GetEntity(language.Name)?.Language;

    protected override void Init()
    {
        base.Init();
        foreach (var language in Localisation.Languages)
        {
            if (NameOf(language) is not { } name) continue;
            var mask = Ui.Picture("Sign/Check").Set<Image>(sign => sign.Color = Color.Hex("#5FB548")).Size(64, 64).At(Align.MiddleRight, -24);
            itemRoot.With(Ui.Picture("Kit/Well", language.Name).Room(RowWidth, RowHeight).With(new Button { Clicked = () => Choose(language), Feedback = Feedback.Scale })
                .With(PanelParts.Icon("Kit/Speech", 84).At(Align.MiddleLeft, 22).With(Ui.Text(language.Code.ToUpperInvariant(), 30, ink: true).Fill(10, 12, 10, 8)),
                    Ui.Text(name, 42, ink: true).Fill(126, 8, 100, 8), mask));
            items.Add((language, mask));
        }
    }

    public override void Show(object? data)
    {
        base.Show(data);
        // The current language may have changed since the last opening, so all signs are set anew
        // and the old one goes out.
        foreach (var (language, mask) in items) mask.Active = language == Localisation.Current;
    }

    void Choose(Language language)
    {
        // No sign is moved here, as the next Show does that.
        Localisation.Current = language;
        HideAnimated();
    }
}
