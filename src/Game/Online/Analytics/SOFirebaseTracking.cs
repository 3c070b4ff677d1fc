/*
 * Sends what the player does to the analytics service, from the time a scene begins until it ends.
 * Init subscribes to the game's events, Enter starts the clock and tells what is due on arrival,
 * and Exit gives back the static handlers. The handlers end in LogEvent, which drops the entry
 * when nobody records or the player is locked, and otherwise refreshes the user properties first.
 * What must not be told twice, such as the first start, a new feature or a stranger's appearance,
 * is guarded by marks in the save.
 */
using System.Globalization;
using System.Reflection;
using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>
/// Tells the analytics what the player does, each time with how far he is. While nobody records it listens to nothing. The
/// server can forbid it for a player.
/// </summary>
public sealed partial class SOFirebaseTracking : SOEntity
{
    /// <summary>
    /// Reads the lesson names from the static int fields of Lesson. Two fields may share a number;
    /// grouping keeps the first name, where ToDictionary alone would throw on the second.
    /// </summary>
    static readonly IReadOnlyDictionary<int, string> LessonNames = typeof(Lesson).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Where(field => field.FieldType == typeof(int)).GroupBy(field => (int)field.GetValue(null)!).ToDictionary(group => group.Key, group => group.First().Name);

    Event<StrangerActor> _evtFreeStranger = null!, _evtNotFreeStranger = null!;
    Event<PackageType> _evtOpenPackage = null!;
    Event<int> _evtStartTutorial = null!, _evtCompleteTutorial = null!, _evtUpgradeDoneConstruction = null!, _evtEndArenaRanking = null!;
    Event _evtBattleStart = null!, _evtExitAdventure = null!, _evtClaimRemoteEvent = null!, _evtCurrencyMilestoneChange = null!;
    Event<bool> _evtBattleEnd = null!;
    Event<string> _evtNewFeature = null!;
    Event<RemoteBattlePassEventStatus> _evtChangeRemoteBattlePassEventStatus = null!;
    /// <summary>When the running fight or journey began.</summary>
    double _since;

    static DatasaveManager Save => DataManager.Save;
    static GameLocal Local => DataManager.Live.Local;
    /// <summary>
    /// Looked up at each use, so a lock that arrives during play works from the next entry on.
    /// </summary>
    static bool IsForbidden => Save.Granting.Locked.Contains(Granting.FirebaseTracking);
    static IFirebaseAnalyticService? Service => Architecture.Instance.GetService<IFirebaseAnalyticService>();
    static int Seconds(double since) => (int)(Time.Now - since);
    /// <summary>
    /// Two(3, 10) gives "3.10", which is text and not a decimal: it differs from "3.1".
    /// </summary>
    static string Two(object one, object other) => string.Create(CultureInfo.InvariantCulture, $"{one}.{other}");

    public override void Init()
    {
        base.Init();
        if (!Outside.IsHeard) return;
        // These delegates are static and outlive this object, so Exit must remove the same
        // methods. Otherwise a later scene's gains would be told twice.
        ResourceReport.OnEarn.Value += Earn;
        ResourceReport.OnSpend.Value += Spend;
        Hear(_evtNotFreeStranger, _ => ArmStranger());
        Hear(_evtFreeStranger, _ => MeetStranger());
        Hear(_evtOpenPackage, package => LogEvent("open_package", ("product_name", $"{package}")));
        Hear(_evtStartTutorial, lesson => Tutorial("start_tutorial", lesson));
        Hear(_evtCompleteTutorial, lesson => Tutorial("complete_tutorial", lesson));
        Hear(_evtNewFeature, NewFeature);
        // An advertisement gets no entry from here, only fresh properties.
        Hear(EventID.GameShowAd, UpdateUserProperties);
        HearProgress();
        HearModes();
        HearContests();
        if (Local.IsFirstStartGame)
        {
            // Lowered before telling, so a later Init doesn't tell it again even if LogEvent drops
            // the entry.
            Local.SetFirstStartGame(false);
            LogEvent("start_game");
        }
    }

    public override void Enter()
    {
        base.Enter();
        // An adventure has no start event here, so its time counts from this moment.
        _since = Time.Now;
        if (!Outside.IsHeard) return;
        SetIdentity();
        EnterContests();
        // The level is told on arrival only while the map isn't marked; later levels come through
        // the handlers.
        if (Save.Map.Tracking) return;
        Save.Map.TrackingCheckin();
        StartLevel();
    }

    public override void Exit()
    {
        base.Exit();
        // Removing a handler that was never added does nothing, so this also holds when Init
        // returned early.
        ResourceReport.OnEarn.Value -= Earn;
        ResourceReport.OnSpend.Value -= Spend;
        // From here on the static Tell methods find nobody and do nothing.
        Current.Value = null;
    }

    /// <summary>Whoever has something of his own to tell.</summary>
    public void LogEvent(string name, params ReadOnlySpan<(string Name, object? Value)> parameters)
    {
        if (!Outside.IsHeard || IsForbidden) return;
        UpdateUserProperties();
        Service?.LogEvent(name, parameters);
    }

    // What comes from a purchase is known from there.
    void Earn(ResourceEntry entry)
    {
        // Either field can name the purchase, so both must be free of it. Spending has no such
        // filter.
        if (entry.Source != Location.Purchase && entry.SourceId != $"{Location.Purchase}") Resource("earn_resource", entry);
    }

    void Spend(ResourceEntry entry) => Resource("spend_resource", entry);

    void Resource(string name, ResourceEntry entry)
    {
        // A material passes only if its name is a known MaterialType that Constant tracks. Other
        // kinds of loot pass unchecked.
        if (entry.Type == LootType.Material && !(Read.TryMember<MaterialType>(entry.NameItem, out var material) && Constant.IsTracking(material))) return;
        LogEvent(name, ("item_category", $"{entry.Type}"), ("item_name", entry.NameItem), ("item_id", entry.IdItem), ("source", $"{entry.Source}"), ("source_id", entry.SourceId),
            ("value", MathExtension.ToFloat(entry.Value)), ("remaining_value", MathExtension.ToFloat(entry.Remain)));
    }

    void Tutorial(string name, int lesson)
    {
        // A number without a name in Lesson is not told.
        if (LessonNames.TryGetValue(lesson, out var known)) LogEvent(name, ("tutorial_name", known), ("placement", Local.Location));
    }

    /// <summary>
    /// Arms the mark that MeetStranger uses up: however often a stranger is reported not free, the
    /// next free one is told once. Dirty marks the save as changed each time the mark turns.
    /// </summary>
    static void ArmStranger()
    {
        if (Save.Stranger.IsTracking) return;
        Save.Stranger.IsTracking = true;
        Save.Stranger.Dirty();
    }

    void MeetStranger()
    {
        if (!Save.Stranger.IsTracking) return;
        Save.Stranger.IsTracking = false;
        Save.Stranger.Dirty();
        LogEvent("appear_placement", ("source", $"{Location.Stranger}"), ("sourceId", Local.Location));
    }

    void NewFeature(string feature)
    {
        // The prefix keeps features apart from other keys in the same set.
        var key = "nf_" + feature;
        if (Save.Tracking.Unique.Contains(key)) return;
        Save.Tracking.Tracking(key);
        LogEvent("unlock_feature", ("features", feature));
    }
}
