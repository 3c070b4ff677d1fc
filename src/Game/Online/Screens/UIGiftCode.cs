/// <summary>Takes a gift code.</summary>
public sealed class UIGiftCode : UIView
{
    const int LongestCode = 32;

    SOAPIGiftCodeUse _soApiGiftCodeUse = null!;
    InputField _input = null!;

    /// <summary>
    /// The view is made before its layout, because Keep stores the input box in its field and the
    /// button is bound to its EnterGiftCode.
    /// </summary>
    [Template("Views/UIGiftCode")]
    static SceneObject Build()
    {
        var view = new UIGiftCode();
        return Kit.Popup(view, "Setting/GiftCode", 800, 480,
            Ui.Term("GiftCode/Hint", 32, ink: true).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 22)).At(Align.UpperCenter).Size(700, 90),
            Ui.Input(620).Keep(out view._input).At(Align.UpperCenter, 0, -110), Ui.Button("Green", "GiftCode/Take", view.EnterGiftCode, 340).At(Align.LowerCenter));
    }

    protected override void Init()
    {
        base.Init();
        _input.MaxLength = LongestCode;
        // Enter in the box and a press of the button take the same path, so both pass the same
        // checks.
        _input.Submitted = _ => EnterGiftCode();
    }

    public override void Show(object? data)
    {
        base.Show(data);
        _input.Text = "";
        _input.Edit();
    }

    /// <summary>
    /// Checks run from cheap to dear, and only a code that passes both reaches Redeem. Nothing is
    /// trimmed, so "AB-12" and "AB12 " both stop at the second check.
    /// </summary>
    async void EnterGiftCode()
    {
        var code = _input.Text;
        if (code.Length == 0) SOAPIGiftCodeUse.LogExceptionGiftCode((int)StatusCode.BlackField);
        else if (!code.All(char.IsAsciiLetterOrDigit)) SOAPIGiftCodeUse.LogExceptionGiftCode((int)StatusCode.ContainsSpecialCharacters);
        else if (await _soApiGiftCodeUse.Redeem(code)) UIToast.Say("Gift code successfully!");
    }
}
