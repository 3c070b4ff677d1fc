namespace Brindlemoor.Game;

/// <summary>Enters its parts once everything known about the game is loaded.</summary>
public sealed class SOSceneManager : SOManager
{
    public override async void Enter()
    {
        await Waits.Until(static () => DataManager.IsInitialized);
        base.Enter();
    }
}

/// <summary>Prepares the village in which the player lives.</summary>
public sealed class SOSceneLoading : SOEntity
{
    public override void Enter()
    {
        base.Enter();
        MonoScene.Instance.LoadAsync(DataManager.Base.Map.Data.Scene);
    }
}

/// <summary>Covers the way into the village: with the story of the beginning, with a tap to play, or just with a bar.</summary>
public sealed class SOSceneLoadingFirst : SOEntity
{
    const float BarSeconds = 2, RestartSeconds = 4;

    UILoading? _loading;

    public override void Init()
    {
        base.Init();
        if (DataManager.Live is { Local.IsComingBack: true }) return;
        _loading = DataManager.Live is { Local.IsFirstLoading: false } live ? live.Local.ShowRandomUILoading() : GameScene.Instance?.Show<UILoading2025>();
    }

    public override void Enter()
    {
        base.Enter();
        if (SOSceneLoadingDelete.IsDelete) return;
        // Nobody stays outside because there is nothing to look at.
        if (_loading == null) LetIn();
        else if (IsNew) _loading.Loading(BarSeconds, LoadingNewUser, true);
        else if (DataManager.Live.Local.IsFirstLoading) _loading.Loading(BarSeconds, AskToPlay, true);
        else
        {
            if (DataManager.Save.MapNormal is { StartReward: true, Id: not 0 }) _loading.Towards(UINewCity.Journey);
            _loading.Loading(RestartSeconds, LetIn, true);
        }
    }

    public override void Exit()
    {
        base.Exit();
        _loading = null;
    }

    /// <summary>Whoever finds the story of the beginning before a village in which he has done something fears to begin anew.</summary>
    static bool IsNew => DataManager.Save.NewUser.ShowCutScene && DataManager.Save is { MapNormal.Id: 0, MissionNormal.Process: 0 };

    void AskToPlay() => (_loading as UILoadingFirst)?.Tap2Play(LetIn);

    void LoadingNewUser()
    {
        if (_loading != null) _loading.Hide();
        _loading = null;
        if (GameScene.Instance?.Show<UILoadingNewUser>() == null) LetIn();
    }

    static void LetIn() => MonoScene.Instance.Active(-1);
}
