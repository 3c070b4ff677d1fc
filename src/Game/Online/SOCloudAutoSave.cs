namespace Brindlemoor.Game;

public sealed class SOCloudManager : SOManager;

/// <summary>Stores the game now and then while a village is open. Should the account's game have gone on elsewhere, the player is asked first.</summary>
public sealed class SOCloudAutoSave : SOEntity
{
    readonly InvokeKey _save = new();
    float _second;
    PriorityAction? _question;

    static GameConfig Config => DataManager.Live.Config;
    static CloudManager Cloud => CloudManager.Instance;

    /// <summary>Who has signed in or come far wants his game kept.</summary>
    public bool IsAuto => (DataManager.Save.MapNormal.Id >= Config.Cloud_SaveMapId || DataManager.Save.Login.IsLoggedIn)
        && Cloud.IsSupport && !Cloud.IsBehind && Cloud.Fail < Config.Cloud_CancelSaveFailTime;

    public override void Init()
    {
        base.Init();
        _second = Config.Cloud_AutoSaveSeconds.X;
        Hear(EventID.CloudSaveRequest, () => _save.UnRegister());
        Hear(EventID.CloudSaveDone, Next);
        Hear(EventID.APILoginSuccess, Next);
    }

    public override void Enter()
    {
        base.Enter();
        Next();
    }

    public override void Exit()
    {
        base.Exit();
        _save.UnRegister();
        _question = null;
    }

    void Next()
    {
        if (IsAuto) _save.Register(SaveRequest, _second);
        if (Cloud is { IsBehind: true, IsSupport: true } && _question is null && GameScene.Instance is { } scene && !scene.IsShow<UILoadCloud>())
            _question = scene.AddViewAction<UILoadCloud>(Priority.Reward);
    }

    void SaveRequest()
    {
        _second = Config.Cloud_AutoSaveSeconds.Y;
        Cloud.Save(false);
    }
}
