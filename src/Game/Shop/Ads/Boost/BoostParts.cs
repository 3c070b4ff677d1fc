/*
 * Runs the boost window through parts that read DataManager.Save.Boost afresh and keep no copy of
 * it. A tap goes to Claim, on to the reward video and back into OnSeen, which has SOBoostDuration
 * lengthen the boost. That raises _evtAddDurationBoost, on which the bar and the way to the gift
 * draw themselves anew, while the claim part calls CheckLimit itself. The layout fills the
 * internal fields, which have to be there before Enter draws.
 */
using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>Shows a scene and lengthens the boost for it.</summary>
public sealed class UIBoostClaim : MonoEngine<UIBoost>
{
    SOBoostDuration _duration = null!;
    Event _evtNextDay = null!;
    internal Label _txtReward = null!, _txtLimit = null!;
    internal LocalisedLabel _word = null!;
    internal Image _button = null!;
    internal Sprite? _spInActive;
    internal SceneObject _adIcon = null!;
    readonly InvokeKey _limit = new();
    AdPlacement _placement = AdLocation.R_Boost;

    static BoostSave Save => DataManager.Save.Boost;

    public override void Init(UIBoost data)
    {
        base.Init(data);
        _placement = AdLocation.R_Boost.ToAdPlacement();
    }

    public override void Enter()
    {
        base.Enter();
        Hear(EventID.GameChangeRemoveAd, ShowAdIcon);
        Hear(_evtNextDay, CheckLimit);
        ShowAdIcon();
    }

    public override void Exit()
    {
        base.Exit();
        // A wait left over would call CheckLimit after the part was left. Enter sets it up again
        // through ShowAdIcon.
        _limit.UnRegister();
    }

    /// <summary>
    /// Looks at the day's count alone and so tells the two limits apart: if true, waiting makes
    /// room; if false, the day's claims are used up.
    /// </summary>
    static bool HasMoreToday => Save.Count < SOBoostDuration.Rules.MaxClaim;
    /// <summary>By then so much has run out that one more fits in.</summary>
    static TimeSpan ToRoom => Save.TimeDuration - TimeSpan.FromMinutes(SOBoostDuration.Rules.MaxDuration - SOBoostDuration.Rules.RewardDuration);

    public void Claim()
    {
        if (SOBoostDuration.IsLimited)
        {
            if (HasMoreToday) UIToast.SayWhen(ToRoom);
            else UIToast.Say(_word.Key);
            return;
        }
        AdManager.RewardVideo.Show(_placement, OnSeen);
    }

    void OnSeen(bool isEarned)
    {
        if (!isEarned) return;
        // AtOnce is read once, before the first round. Each boost takes from the room that it
        // counts, so asking again in the condition would end the loop halfway: with room for 4 it
        // has to run 4 times.
        for (var left = SOBoostDuration.AtOnce; left > 0; left--) _duration.AddDurationBoost();
        CheckLimit();
    }

    void ShowAdIcon()
    {
        // Comes before CheckLimit, which picks the button's sprite by _adIcon.Active.
        _adIcon.Active = DataManager.Save.Ad.IsShowReward;
        CheckLimit();
        SOFirebaseTracking.TellOffer(_placement);
    }

    /// <summary>Looks again at the moment when there is room for one more.</summary>
    void CheckLimit()
    {
        var (isLimited, rules) = (SOBoostDuration.IsLimited, SOBoostDuration.Rules);
        _txtReward.Text = $"+{SOBoostDuration.AtOnce * rules.RewardDuration} {Localisation.Get("Min")}";
        // All that fits may run already, while the day has more.
        _word.Key = !isLimited ? "Boost/Ready" : HasMoreToday ? "Boost/Full" : "Boost/Done";
        _txtReward.Object.Active = !isLimited;
        _button.Sprite = isLimited ? _spInActive : Kit.Gives(_adIcon.Active, "_Large");
        // Counts what was claimed, not what still runs: 3 claims of 30 minutes with 8 allowed read
        // 90/240, however much has run out since.
        _txtLimit.Text = $"{Localisation.Get("Daily max")}: {Save.Count * rules.RewardDuration}/{rules.MaxClaim * rules.RewardDuration} {Localisation.Get("Min")}";
        // Drops the earlier wait first, since a claim may have moved the moment for which it was
        // set.
        _limit.UnRegister();
        // Room opens when a whole boost fits under the maximum: with 240 at most, 30 for a boost
        // and 225 left, ToRoom is 225 - 210 = 15 minutes. The 0.1 seconds put the look past that
        // moment, as the room is rounded down and would still be 0 just before it.
        if (isLimited && HasMoreToday) _limit.Register(CheckLimit, (float)ToRoom.TotalSeconds + 0.1f);
    }
}

/// <summary>Says what it is good for.</summary>
public sealed class UIBoostDescMulti : MonoEngine<UIBoost>
{
    public override void Enter()
    {
        base.Enter();
        Get<Label>()!.Text = Localisation.Get("Desc Ad Boost", DataManager.Live.Config.Boost_XValue);
    }
}

/// <summary>How long it lasts, as a bar that runs out.</summary>
public sealed class UIBoostProgressDuration : MonoEngine<UIBoost>
{
    Event _evtAddDurationBoost = null!;
    SOBoostClampDuration _clamp = null!;
    internal Label _txtX = null!, _txtDuration = null!, _txtMax = null!, _txtGain = null!;
    internal ProgressBar _bar = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);

    /// <summary>
    /// Negative once the end has passed, so callers compare it with zero and the bar cuts it off
    /// there.
    /// </summary>
    static TimeSpan Left => DataManager.Save.Boost.TimeDuration;

    public override void Init(UIBoost data)
    {
        base.Init(data);
        _txtX.Text = $"x{DataManager.Live.Config.Boost_XValue}";
        _tick.Action = Tick;
    }

    public override void Enter()
    {
        base.Enter();
        Hear(_evtAddDurationBoost, Run);
        _txtMax.Text = $"{Localisation.Get("Max")}: {Localisation.Get("Setting/x mins", SOBoostDuration.Rules.MaxDuration)}";
        Run();
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
    }

    /// <summary>That he has it, or what he would have of it, in the good that he knows best.</summary>
    void ShowGain()
    {
        // It lasts for a day and a night of the village, and by night most people sleep.
        var wood = Assets.Get<SOConstructionTrackingProduction>()
            .GetProduction(MaterialType.Wood) * (DataManager.Live.Config.Boost_XValue - 1) * SOBoostDuration.AtOnce * SOBoostDuration.Rules.RewardDuration;
        // The factor less one leaves just the extra: 10 wood, factor 2 and one boost of 30 minutes
        // give 10 * 1 * 1 * 30 = 300. A village that makes no wood sees no line until a boost
        // runs.
        var isRunning = Left > TimeSpan.Zero;
        _txtGain.Object.Active = isRunning || wood > 0;
        _txtGain.Text = isRunning ? Localisation.Get("Boost/Running") : Localisation.Get("Boost/Gain", wood.Show());
    }

    void Run()
    {
        Refresh();
        ShowGain();
        _bar.Object.Active = Left > TimeSpan.Zero;
        // Another boost while one runs comes here too, and finds the tick already registered.
        if (Left > TimeSpan.Zero && !_tick.IsRunning) _tick.Register();
    }

    /// <summary>
    /// Draws once more before it stops at zero. The next boost starts the tick again through Run.
    /// </summary>
    void Tick()
    {
        Refresh();
        if (Left > TimeSpan.Zero) return;
        _bar.Object.Active = false;
        ShowGain();
        _tick.UnRegister();
    }

    void Refresh()
    {
        _txtDuration.Text = Left.Show();
        // A full bar is the tightest of the bounds, to which a claim cuts the time: 90 minutes of
        // 240 give 0.375.
        _bar.Value = (float)(Math.Max(0, Left.TotalMinutes) / _clamp.Max);
    }
}

/// <summary>The way to the day's gift: a mark for each boost, the gift at the end.</summary>
public sealed class UIBoostReward : MonoEngine<UIBoost>
{
    Event _evtAddDurationBoost = null!, _evtNextDay = null!;
    SOBoostReward _reward = null!;
    internal SceneObject[] _ticks = [];
    internal SceneObject _gift = null!, _received = null!, _place = null!;
    internal UIReward _what = null!;
    internal Label _says = null!;

    static BoostSave Save => DataManager.Save.Boost;

    public override void Enter()
    {
        base.Enter();
        _what.Set(_reward.Loot);
        // AddDurationBoost raises this after _evtClaimBoost, on which SOBoostReward sets
        // HasReward, so the last mark and the gift appear in the same Refresh.
        Hear(_evtAddDurationBoost, Refresh);
        Hear(_evtNextDay, Refresh);
        Refresh();
    }

    /// <summary>Takes the gift, or tells what it will be.</summary>
    public void Press()
    {
        if (Save.HasReward)
        {
            _reward.Receive();
            Refresh();
        }
        else GameScene.Instance?.View<UIHint>()?.ShowReward(_place.Transform.Position, _reward.Loot, "", "");
    }

    void Refresh()
    {
        for (var i = 0; i < _ticks.Length; i++) _ticks[i].Active = Save.Count > i;
        _gift.Active = Save.HasReward;
        // Enough boosts but no gift waiting means that it was taken. The count goes back to 0 with
        // the next day, and this goes out.
        _received.Active = !Save.HasReward && Save.Count >= _ticks.Length;
        _says.Text = Localisation.Get(Save.HasReward ? "Boost/Take" : _received.Active ? "Boost/Taken" : "Boost/Gift");
    }
}
