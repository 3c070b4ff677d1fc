namespace Brindlemoor.Game;

/// <summary>The game's texts and languages. Letters for a language come with it.</summary>
public interface ILocalizationService : IService
{
    event Action? OnLanguageChanged;

    string CurrentLanguage { get; }
    string CurrentLanguageCode { get; }
    List<string> AvailableLanguages { get; }

    void SetLanguage(string language);
    string GetLocalizedString(string id, params object?[] parameters);
}

/// <summary>Texts keep the order in which they are spoken; whoever draws them turns what is written from the right.</summary>
sealed class LocalizationService : Service, ILocalizationService
{
    public event Action? OnLanguageChanged;

    public string CurrentLanguage => Localisation.Current.Name;
    public string CurrentLanguageCode => Localisation.Current.Code;
    public List<string> AvailableLanguages => [.. Localisation.Languages.Select(l => l.Name)];

    public override Task OnInitialize(IArchitecture architecture)
    {
        Localisation.Changed.Value.AddListener(Tell);
        return Task.CompletedTask;
    }

    public void SetLanguage(string language)
    {
        if (Localisation.Find(language) is { } known) Localisation.Current = known;
    }

    public string GetLocalizedString(string id, params object?[] parameters) => Localisation.Get(id, parameters);

    void Tell(Language language) => OnLanguageChanged?.Invoke();
}
