namespace Brindlemoor.Game;

/// <summary>What the village tells and asks the game server about the player.</summary>
public sealed class SOAPIUser : SOManager;

/// <summary>Tries to log in again and again while the server can't be reached.</summary>
public sealed class SOAPIUserLogin : SOEntity
{
    const float RetrySeconds = 15;

    readonly InvokeKey _request = new();

    public override void Init()
    {
        base.Init();
        if (DataManager.Save.Login.IsAuth) return;
        Hear(EventID.APILoginSuccess, Stop);
        Hear(EventID.APILoginRequest, () => _request.UnRegister());
        Hear<long>(EventID.APILoginFailure, code =>
        {
            if (code == 0) Request();
        });
        if (!APIManager.Instance.IsLogging) Request();
    }

    public override void Exit()
    {
        base.Exit();
        _request.UnRegister();
    }

    public void Request() => _request.Register(APIManager.Instance.Login, RetrySeconds);

    void Stop()
    {
        _request.UnRegister();
        Exit();
    }
}

/// <summary>Tells the server the player's name, picture and frame.</summary>
public sealed class SOAPIUserUpdateInfo : SOEntity
{
    public override void Enter()
    {
        base.Enter();
        // The season took its frame back.
        Hear(EventID.RemoveAvatarBattlePass, () => _ = UpdateInfoUser(DataManager.Save.Login.Avatar, DataManager.Save.Login.Name));
    }

    public async Task<UpdateResponse> UpdateInfoUser(int avatar, string userName)
    {
        var response = await new UpdateRequest(avatar, userName, "", false).Send();
        if (response.IsSucceeded && response.Id.Length > 0) DataManager.Save.Login.UpdateInfo(response);
        return response;
    }
}

/// <summary>Asks the server to lock or unlock something for the player.</summary>
public sealed class SOAPIUserUpdateGranting : SOEntity
{
    public async Task<bool> UpdateGranting(GrantingData granting, bool sendMail)
    {
        var response = await UIWaiting.While(new UpdateGrantingRequest(granting, sendMail).Send());
        if (!response.IsSucceeded)
        {
            GameScene.Instance?.View<UIToast>()?.ShowError(response.ResponseCode);
            return false;
        }
        DataManager.Save.Granting.Set(response.Granting);
        DataManager.Save.Cloud.KeepSupport();
        return true;
    }
}

/// <summary>Sends what the player gained and spent, a minute after the last time. What didn't arrive goes along with the next.</summary>
public sealed class SOAPIUserResourceHistory : SOEntity
{
    const float EverySeconds = 60;

    readonly InvokeKey _invokeKey = new();

    public override void Init()
    {
        base.Init();
        RegisterRequest();
    }

    public override void Exit()
    {
        base.Exit();
        _invokeKey.UnRegister();
    }

    public async void RegisterRequest()
    {
        _invokeKey.Register(RegisterRequest, EverySeconds);
        var resource = DataManager.Save.Resource;
        if (resource.Data.Count == 0) return;
        List<ResourceHistory> sent = [.. resource.Data];
        var response = await new ResourceHistoryRequest(resource.ResourceHistoryRequest()).Send();
        if (!response.IsSucceeded) resource.PutBack(sent);
    }
}
