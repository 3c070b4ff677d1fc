/// <summary>The row with who the player is to others.</summary>
public sealed class UISettingInfoUser : UISettingItem
{
    SOArenaPlayerData _soArenaPlayerData = null!;
    Event evtUpdateInfoUser = null!;
    internal PlayerPicture _picture = null!;
    internal Label txtName = null!, _powerText = null!;

    static LoginSave Login => DataManager.Save.Login;

    public override void Enter()
    {
        // Draws once at the start, as the events below report later changes only.
        SetUI();
        // Raised by the pages of the picture after Confirm and by UISettingRename after a new
        // name, so the row follows both.
        Hear(evtUpdateInfoUser, SetUI);
        Hear(EventID.RemoveAvatarBattlePass, SetUI);
    }

    void SetUI()
    {
        _picture.Set(Login.Avatar, Login.Frame);
        txtName.Text = Login.Name;
        // Without anyone in the battle formation there is no power to tell, and the village's name
        // stands there instead.
        _powerText.Text = DataManager.Save.BattleLocation.IsEmptyAllSlot ? Localisation.Get($"Name_Village/{DataManager.Save.Map.Id}") : Localisation.Get("Profile/Power", _soArenaPlayerData.GetPowerBattleFormation().Show());
    }

    public void OnEditAvatar() => GameScene.Instance?.Show<UIInfoUser>();
    public void OnEditName() => GameScene.Instance?.Show<UISettingRename>();
}
