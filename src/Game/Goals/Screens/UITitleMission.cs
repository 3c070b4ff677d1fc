namespace Brindlemoor.Game;

/// <summary>
/// Counts the tasks that were done towards the next milestone. A full bar pays its reward and begins anew; the last one waits
/// for the player's finger.
/// </summary>
public sealed class UITitleMission : MonoEntity
{
    const float FillSeconds = 1.2f, FullSeconds = 0.4f;
    internal const float GiftScale = 0.72f;

    SOLootCache _soLootCache = null!;
    Event<int> evtMissionReceived = null!;
    Event evtMilestoneMissionClaim = null!;
    Event<UIView> _evtHideView = null!;
    internal Label _chapter = null!;
    internal Image _village = null!;
    internal Label txtNameMap = null!, txtProcess = null!, txtCurrentMilestone = null!, txtMaxMilestone = null!;
    internal Image rectProcess = null!;
    /// <summary>Behind it, as far as it will come once all that is done has been claimed.</summary>
    internal Image _ready = null!;
    internal SceneObject blockInteraction = null!;
    internal UIReward reward = null!;
    /// <summary>Around the reward: it lets taps through when the whole of it is a button.</summary>
    internal CanvasGroup rewardTaps = null!;
    /// <summary>Says that the last reward was taken.</summary>
    internal SceneObject taken = null!;
    internal Template handPrb = null!;
    /// <summary>Falls over the list when a chapter is done.</summary>
    internal ParticleGraphic _cheer = null!;
    MissionsNormalSave _missionSave = null!;
    List<MilestoneEntity> _milestones = [];
    SceneObject? _hand;
    Tween? _tween;
    Action? _afterLoot;
    int _current = -1, _shown = -1;

    /// <summary>How many tasks lead from the milestone before to the one on show, and how many of them were claimed.</summary>
    public (int Done, int Need) Progress
    {
        get
        {
            var before = _current == 0 ? 0 : _milestones[_current - 1].Milestone;
            var need = _milestones[_current].Milestone - before;
            return (Math.Clamp(_missionSave.Process - before, 0, need), need);
        }
    }

    public void Init()
    {
        _missionSave = DataManager.Save.MissionNormal;
        _milestones = DataManager.Base.Map.DataNormal.MissionMilestone;
        txtMaxMilestone.Text = $"{_milestones.Count}";
        ShowMilestone(Math.Max(0, _missionSave.CurrentMilestone - (_missionSave.IsHaveAutoClaimReward ? 1 : 0)));
        rectProcess.FillAmount = 0;
    }

    /// <summary>Brings the bar to where the tasks are.</summary>
    public void SetProcess()
    {
        var (done, need) = Progress;
        ShowChapter();
        if (done != _shown)
        {
            _shown = done;
            blockInteraction.Active = done == need;
            _tween?.Kill();
            _tween = rectProcess.TweenFill((float)done / need, done == need ? FullSeconds : FillSeconds).SetOwner(this);
            if (done == need) _tween.OnComplete(Full);
        }
        if (_tween is not { IsRunning: true }) CheckClaimedAllMissions();
    }

    /// <summary>The last reward waits for a tap, and shows it.</summary>
    public void CheckClaimedAllMissions()
    {
        var isDone = _current == _missionSave.CurrentMilestone && _missionSave.IsFinishAllMissions;
        var isWaiting = isDone && DataManager.Save.MapNormal.Reward;
        (rewardTaps.BlocksTaps, taken.Active) = (!isWaiting, isDone && !isWaiting);
        if (isWaiting) TutorialManager.Instance.Init(Lesson.VillageReward);
        ShowHand(isWaiting);
    }

    public void ShowHand(bool show)
    {
        if (show && _hand == null && reward.Get(0) is { } first)
        {
            _hand = handPrb.Spawn(first.Object);
            _hand.Transform.LocalPosition -= new Vector3(0, 30, 0);
        }
        else if (!show && _hand != null)
        {
            _hand!.Destroy();
            _hand = null;
        }
    }

    /// <summary>The tasks up to a milestone are a chapter of the village's story.</summary>
    internal static string NameOf(int milestone) => Localisation.Get($"Chapter/{DataManager.Save.MapNormal.Id}/{milestone + 1}");

    protected override void OnEnabled()
    {
        base.OnEnabled();
        txtNameMap.Text = Localisation.Get($"Name_Village/{DataManager.Save.Map.Id}");
        _village.Sprite = Sprites.Find("MapVisual", $"{DataManager.Save.Map.Id}");
        // It has grown with the village since the list was last open.
        if (_missionSave is { } tasks && _current == tasks.CurrentMilestone) ShowGift();
        Hear(evtMissionReceived, OnMissionReceived);
        Hear(_evtHideView, OnHideView);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _afterLoot = null;
        // The bar comes back as it was, and tries again.
        _tween?.Kill();
        (_shown, blockInteraction.Active) = (-1, false);
    }

    void OnMissionReceived(int index) => AfterLoot(SetProcess);

    /// <summary>A reward that is celebrated takes the whole screen: the bar moves when that has closed.</summary>
    void AfterLoot(Action next)
    {
        if (SOLootShow.Instance is { RequireUI: > 0 } || GameScene.Instance?.IsShow<UILoot>() == true) _afterLoot = next;
        else next();
    }

    void OnHideView(UIView view)
    {
        if (view is not UILoot || _afterLoot is not { } next) return;
        _afterLoot = null;
        next();
    }

    void Full()
    {
        blockInteraction.Active = false;
        if (_current == _missionSave.CurrentMilestone)
        {
            CheckClaimedAllMissions();
            return;
        }
        var next = _current + 1;
        _missionSave.IsHaveAutoClaimReward = next < _missionSave.CurrentMilestone;
        _missionSave.Save();
        if (_soLootCache.IsLoot)
        {
            _cheer.Play();
            ChapterEnd.Celebrate();
        }
        _soLootCache.LootEffect();
        evtMilestoneMissionClaim.Raise();
        AfterLoot(() =>
        {
            ShowMilestone(next);
            SetProcess();
        });
    }

    void ShowMilestone(int index)
    {
        (_current, _shown, taken.Active) = (index, -1, false);
        txtCurrentMilestone.Text = $"{index + 1}";
        ShowChapter();
        ShowGift();
        // More than two come a little closer.
        reward.Transform.LocalScale = new(Vector2.One * GiftScale * Math.Min(1, 2.4f / _milestones[index].Reward.Count), 1);
    }

    /// <summary>Whoever sees ticks below the bar reads there what they wait for.</summary>
    void ShowChapter()
    {
        var ready = _missionSave.Top.Count(task => _missionSave.List[task].State == MissionState.Complete);
        var (done, need) = Progress;
        _ready.FillAmount = (float)(done + ready) / need;
        txtProcess.Text = ready == 0 || done == need ? Localisation.Get("Mission/ToGift", done, need)
            : done == 0 ? Localisation.Get("Mission/Ready", ready, need) : Localisation.Get("Mission/MoreReady", done, need, ready);
        _chapter.Text = Localisation.Get("Mission/Chapter", _current + 1, NameOf(_current));
    }

    void ShowGift()
    {
        ShowHand(false);
        reward.Set(_missionSave.RewardOf(_current));
    }
}
