/// <summary>Gives the player another name.</summary>
public sealed class UISettingRename : UIView
{
    const int MostLetters = 16;

    SOAPIUserUpdateInfo _sOApiUserUpdateInfo = null!;
    Event evtUpdateInfoUser = null!;
    InputField _ipfName = null!;
    Button _buttonOk = null!;

    static LoginSave Login => DataManager.Save.Login;

    [Template("Views/UISettingRename")]
    static SceneObject Build()
    {
        var view = new UISettingRename();
        return Kit.Popup(view, "Profile/Rename", 800, 420,
            Ui.Input(620).Keep(out view._ipfName).At(Align.UpperCenter, 0, -20), Ui.Button("Green", "Profile/Use", view.ConfirmRename, 340).Keep(out view._buttonOk).At(Align.LowerCenter));
    }

    protected override void Init()
    {
        base.Init();
        _ipfName.Changed = name => _buttonOk.Interactable = name != Login.Name;
        _ipfName.Submitted = _ => ConfirmRename();
    }

    public override void Show(object? data)
    {
        base.Show(data);
        _ipfName.Text = Login.Name;
        _ipfName.Edit();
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
            var response = await UIWaiting.While(_sOApiUserUpdateInfo.UpdateInfoUser(Login.Avatar, name));
            if (!response.IsSucceeded)
            {
                GameScene.Instance?.View<UIToast>()?.ShowError(response.ResponseCode);
                return;
            }
            UIToast.Say("Success");
            evtUpdateInfoUser.Raise();
            Hide();
        }
    }
}
