using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>Where players of this game meet. Until somebody runs such a place and names it here, the settings don't speak of it.</summary>
public sealed class CommunitySettings : ServiceSettingsSingleton<CommunitySettings>
{
    /// <summary>Pages, as "https://example.org/village".</summary>
    public string Chat { get; set; } = "";
    public string Page { get; set; } = "";
}

/// <summary>Opens a page outside the game, and thanks for the first visit.</summary>
public abstract class UISettingJoin : UISettingItem
{
    internal SceneObject _objFirstTimeReward = null!;
    bool _isFirstTimeReward;

    protected abstract string Url { get; }
    /// <summary>The lesson that counts as had once the thanks were paid.</summary>
    protected abstract int TutorialId { get; }
    internal abstract double Gems { get; }
    protected virtual bool RemoteConfigFirstTime => true;

    public override void Init()
    {
        Object.Active = Url.Length > 0;
        _isFirstTimeReward = RemoteConfigFirstTime && !DataManager.Save.Tutorial.Has(TutorialId);
        _objFirstTimeReward.Active = _isFirstTimeReward;
    }

    public void OnClick()
    {
        if (_isFirstTimeReward) Thank();
        Browser.Open(Url);
        this.PostEvent(EventID.NotMinimizeApp);
    }

    void Thank()
    {
        if (SOLootShow.Instance is not { } show) return;
        _isFirstTimeReward = _objFirstTimeReward.Active = false;
        DataManager.Save.Tutorial.Know(TutorialId);
        show.Loot([new MaterialData { Type = MaterialType.Gem, Value = Gems }.ToLootData()], Location.Free, GetType().Name, _objFirstTimeReward.Transform.Position);
    }
}

public sealed class UIJoinDiscord : UISettingJoin
{
    protected override string Url => CommunitySettings.Instance.Chat;
    protected override int TutorialId => Lesson.CommunityChat;
    internal override double Gems => DataManager.Live.Config.FirstTimeEnterDiscordGem;
}

public sealed class UIJoinFanpage : UISettingJoin
{
    protected override string Url => CommunitySettings.Instance.Page;
    protected override int TutorialId => Lesson.CommunityPage;
    internal override double Gems => DataManager.Live.Config.FirstTimeEnterFacebookGem;
    protected override bool RemoteConfigFirstTime => RemoteConfigManager.FacebookReward == "1";
}
