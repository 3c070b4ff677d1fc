/// <summary>Gives the player another name.</summary>
public sealed class UISettingRename : UIView
{
    /// <summary>
    /// Compared with string.Length, which counts UTF-16 units: an emoji outside the basic plane
    /// takes two of the 16.
    /// </summary>
    const int MostLetters = 16;

    SOAPIUserUpdateInfo _sOApiUserUpdateInfo = null!;
    Event evtUpdateInfoUser = null!;
    InputField _ipfName = null!;
    Button _buttonOk = null!;
    PlayerPicture _picture = null!;

    static LoginSave Login => DataManager.Save.Login;

    [Template("Views/UISettingRename")]
    static SceneObject Build()
    {
        var view = new UISettingRename();
        return Kit.Popup(view, "Profile/Rename", 800, 390,
            PlayerPicture.Build(220, out view._picture).At(Align.MiddleLeft, 6, 4),
            Ui.Input(470).Keep(out view._ipfName).At(Align.UpperRight, -6, -14), Ui.Button("Green", "Profile/Save", view.ConfirmRename, 470).Keep(out view._buttonOk).At(Align.LowerRight, -6, 14));
    }

    protected override void Init()
    {
        base.Init();
        _ipfName.Changed = name => _buttonOk.Interactable = name != Login.Name;
        // Submitting doesn't go through the button, so ConfirmRename has to check for an unchanged
        // name itself.
        _ipfName.Submitted = _ => ConfirmRename();
    }

    public override void Show(object? data)
    {
        base.Show(data);
        _picture.Set(Login.Avatar, Login.Frame);
        _ipfName.Text = Login.Name;
        _ipfName.Edit();
        // Off at first, as the field holds the present name; Changed switches it on when the text
        // differs.
        _buttonOk.Interactable = false;
    }

    async void ConfirmRename()
    {
        var name = _ipfName.Text;
        if (name == Login.Name) return;
        if (string.IsNullOrWhiteSpace(name)) UIToast.Say("Enter name please");
        else if (name.Length > MostLetters) UIToast.Say("Maximum characters");
        else
        {
            // The new name goes straight into the request and isn't written to Login here. After a
            // failure the view stays open with the typed text, ready for another try.
            var response = await UIWaiting.While(_sOApiUserUpdateInfo.UpdateInfoUser(Login.Avatar, name));
            if (!response.IsSucceeded)
            {
                GameScene.Instance?.View<UIToast>()?.ShowError(response.ResponseCode);
                return;
            }
            UIToast.Say("Success");
            // Whoever shows the name draws it anew before this view is gone.
            evtUpdateInfoUser.Raise();
            Hide();
        }
    }
}
