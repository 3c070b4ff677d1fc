/// <summary>The languages to choose from.</summary>
public sealed class UILanguage : UIView
{
    const float RowHeight = 96;

    SceneObject itemRoot = null!;
    readonly List<(Language Language, SceneObject Mask)> items = [];

    [Template("Views/UILanguage")]
    static SceneObject Build()
    {
        var view = new UILanguage();
        return Kit.Page(view, "Setting/Language", Ui.Scroll(Ui.Column(14).Keep(out view.itemRoot)).Fill());
    }

    /// <summary>A language as its speakers call it; none where the table doesn't offer it.</summary>
    internal static string? NameOf(Language language) => DB_Language.GetEntity(language.Name)?.Language;

    protected override void Init()
    {
        base.Init();
        foreach (var language in Localisation.Languages)
        {
            if (NameOf(language) is not { } name) continue;
            var mask = Ui.Picture("Sign/Check").Set<Image>(sign => sign.Color = Color.Hex("#5FB548")).Size(60, 60).At(Align.MiddleRight, -24);
            itemRoot.With(Ui.Picture("Kit/Well", language.Name).With(new LayoutElement { PreferredWidth = 900, PreferredHeight = RowHeight }, new Button { Clicked = () => Choose(language) })
                .With(Ui.Text(name, 38, ink: true).Fill(90, 8, 90, 8), mask));
            items.Add((language, mask));
        }
    }

    public override void Show(object? data)
    {
        base.Show(data);
        foreach (var (language, mask) in items) mask.Active = language == Localisation.Current;
    }

    void Choose(Language language)
    {
        Localisation.Current = language;
        HideAnimated();
    }
}
