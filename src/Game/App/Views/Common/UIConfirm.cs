/// <summary>Which answer is the harmless one: it is green.</summary>
public enum ConfirmType { YesNo = 0, NoYes = 1 }

/// <summary>Asks the player to confirm something. Whoever opens it sets the question right after.</summary>
public sealed partial class UIConfirm : UIView
{
    internal Label txtTittle = null!, txtDescription = null!;
    internal Image imgBtnYes = null!, imgBtnNo = null!;
    internal Sprite? spRed, spGreen;
    internal SceneObject _about = null!, _says = null!;
    internal Image _thing = null!;
    Action? _callBackYes, _callBackNo;

    public override void Show(object? data)
    {
        base.Show(data);
        _about.Active = false;
    }

    /// <summary>What the question is about stands between those who ask.</summary>
    public UIConfirm About(Sprite? picture)
    {
        (_thing.Sprite, _about.Active) = (picture, picture is not null);
        return this;
    }

    /// <summary>Title and description are keys of the localisation.</summary>
    /// <param name="arguments">What the description has places for.</param>
    public void Set(ConfirmType type, string title, string description, Action? callBackYes, Action? callBackNo, params ReadOnlySpan<object?> arguments)
    {
        (_callBackYes, _callBackNo) = (callBackYes, callBackNo);
        txtTittle.Text = Localisation.Get(title);
        txtDescription.Text = Localisation.Get(description, arguments);
        FitSpeech();
        // Whoever reads only the buttons should know what they do.
        Say(imgBtnYes, "Yes");
        Say(imgBtnNo, "No");
        (imgBtnYes.Sprite, imgBtnNo.Sprite) = type == ConfirmType.YesNo ? (spRed, spGreen) : (spGreen, spRed);

        void Say(Image button, string answer) =>
            button.Object.GetAllInChildren<LocalisedLabel>().First().Key = Localisation.Has($"{title}/{answer}") ? $"{title}/{answer}" : answer;
    }

    public void OnClickYes()
    {
        _callBackNo = null;
        Hide();
        Run(ref _callBackYes);
    }

    public override void Hide()
    {
        base.Hide();
        Run(ref _callBackNo);
    }

    /// <summary>Forgets a call before it runs: the call may ask the next question.</summary>
    static void Run(ref Action? call)
    {
        var held = call;
        call = null;
        held?.Invoke();
    }
}
