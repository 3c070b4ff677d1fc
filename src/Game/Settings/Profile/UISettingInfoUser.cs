using Brindlemoor.Game.Battle;

/// <summary>The row with who the player is to others.</summary>
public sealed class UISettingInfoUser : UISettingItem
{
    Event evtUpdateInfoUser = null!;
    internal PlayerPicture _picture = null!;
    internal Label txtName = null!, _powerText = null!;

    static LoginSave Login => DataManager.Save.Login;

    public override void Enter()
    {
        SetUI();
        Hear(evtUpdateInfoUser, SetUI);
        Hear(EventID.RemoveAvatarBattlePass, SetUI);
    }

    void SetUI()
    {
        _picture.Set(Login.Avatar, Login.Frame);
        txtName.Text = Login.Name;
        var hasTeam = !DataManager.Save.BattleLocation.IsEmptyAllSlot;
        _powerText.Text = hasTeam ? Localisation.Get("Profile/Power", MathF.Round(Odds.Ours).Show()) : "";
    }

    public void OnEditAvatar() => GameScene.Instance?.Show<UIInfoUser>();
    public void OnEditName() => GameScene.Instance?.Show<UISettingRename>();
}
