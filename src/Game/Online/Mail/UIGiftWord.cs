using Brindlemoor.Game;

/// <summary>The gift code that a letter names: a tap on it takes what it brings.</summary>
public sealed class UIGiftWord : MonoEntity
{
    const int ShortestCode = 6;

    SOAPIGiftCodeUse _soApiGiftCodeUse = null!;
    Label _text = null!;
    SceneObject _gift = null!;
    string? _code;

    public bool IsThere => _code is not null;
    bool IsUsed => _code is { } code && DataManager.Save.MailReward.UsedCodes.Contains(code);

    internal static SceneObject Build(out UIGiftWord word, string color, float width)
    {
        var made = word = new UIGiftWord();
        return Ui.Button(color, Ui.Text("", 38).Set<Label>(static text => text.MinSize = 22).Keep(out made._text).Fill(74, 10, 20, 10), made.Use, width).Named("Code").With(made)
            .With(PanelParts.Icon("Sign/Gift", 44).Keep(out made._gift).At(Align.MiddleLeft, 20, 4));
    }

    public void Find(string letter)
    {
        _code = In(letter);
        ShowUse();
    }

    /// <summary>Who reads his letter again sees that he has had it.</summary>
    void ShowUse()
    {
        _text.Text = Localisation.Get(IsUsed ? "Mail/CodeUsed" : "Mail/UseCode", _code ?? "");
        Object.Get<Button>()!.Interactable = _gift.Active = !IsUsed;
        _text.Object.Fill(IsUsed ? 20 : 74, 10, 20, 10);
    }

    /// <summary>Codes are written in capitals and figures, as nothing else in a letter is.</summary>
    internal static string? In(string letter) => letter.Split([' ', '\n', '.', ',', ':', ';', '!', '?', '"'], StringSplitOptions.RemoveEmptyEntries)
        .FirstOrDefault(static word => word.Length >= ShortestCode && word.All(static sign => char.IsAsciiLetterUpper(sign) || char.IsAsciiDigit(sign)) && word.Any(char.IsAsciiLetterUpper));

    async void Use()
    {
        if (_code is not { } code) return;
        if (await _soApiGiftCodeUse.Redeem(code)) UIToast.Say("Gift code successfully!");
        ShowUse();
    }
}
