/// <summary>The row of the settings that ties the game to a name, or unties it.</summary>
public sealed class UISignIn : UISettingItem
{
    internal Label _txtName = null!, _txtButton = null!;
    internal SceneObject _objFirstLoginNotifi = null!;
    internal AuthProvider Provider = AuthProvider.Google;

    static LoginSave Save => DataManager.Save.Login;
    static bool IsLogin => Save.IsGoogleLoggedIn;

    public override void Enter()
    {
        _txtName.Text = IsLogin ? Save.GoogleId : Localisation.Get("Account/Title");
        _txtButton.Text = Localisation.Get(IsLogin ? "Account/SignOut" : "Account/SignIn");
        // Without a server to share there is little to gain.
        _objFirstLoginNotifi.Active = GameServerSettings.Instance.IsNamed && !Save.FirstTimeLogin;
    }

    public void Login()
    {
        if (!Save.IsAuth) UIToast.Say("Function not ready");
        else if (!IsLogin) Link();
        else GameScene.Instance?.Show<UIConfirm>()?.Set(ConfirmType.YesNo, "Account/SignOut", Save.IsOwner ? "Account/SignOutOwn" : "Account/SignOutGuest", Unlink, null);
    }

    async void Link()
    {
        await AuthManager.Instance.LinkProvider(Provider);
        this.PostEvent(EventID.NotMinimizeApp);
    }

    async void Unlink() => await AuthManager.Instance.UnLinkProvider(Provider);
}
