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
        SetUI();
        Hear(evtUpdateInfoUser, SetUI);
        Hear(EventID.RemoveAvatarBattlePass, SetUI);
    }

    void SetUI()
    {
        _picture.Set(Login.Avatar, Login.Frame);
        txtName.Text = Login.Name;
        var hasTeam = !DataManager.Save.BattleLocation.IsEmptyAllSlot;
        _powerText.Text = hasTeam ? Localisation.Get("Profile/Power", MathExtension.Show(_soArenaPlayerData.GetPowerBattleFormation())) : "";
    }

    public void OnEditAvatar() => GameScene.Instance?.Show<UIInfoUser>();
    public void OnEditName() => GameScene.Instance?.Show<UISettingRename>();
}

/// <summary>A picture or a frame was won that the player hasn't looked at.</summary>
public sealed class UINotiSettingNewAvatar : UINoti
{
    Event _evtEnterSettingAvatar = null!;

    public override bool HasNoti() => DataManager.Save.Setting.HasNewAvatar;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(EventID.GetNewAvatar, UpdateNoti);
        Hear(_evtEnterSettingAvatar, UpdateNoti);
    }
}

public sealed class UINotiSettingNewFrame : UINoti
{
    Event _evtEnterSettingFrame = null!;

    public override bool HasNoti() => DataManager.Save.Setting.HasNewFrame;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(EventID.GetNewFrame, UpdateNoti);
        Hear(_evtEnterSettingFrame, UpdateNoti);
    }
}
