/*
 * Asks an IRemoteConfigService for values by key and offers them as static properties. Init looks
 * the service up and has to run before Fetch, which subscribes to its events and starts the
 * request. The first answer sets a flag and runs the actions waiting for that outcome; whoever
 * registers for it later is called at once. Apart from Advertising, which keeps the last rules
 * that could be read, the static properties ask the service at each access.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brindlemoor.Game;

/// <summary>The names of the remote values.</summary>
public static class RemoteConfigKey
{
    /// <summary>
    /// The value of a constant is its own name, and the service is asked for just that, so renaming
    /// one asks for another key.
    /// </summary>
    public const string ab_interstitial_ad = nameof(ab_interstitial_ad), ab_remote_us_location = nameof(ab_remote_us_location),
        ab_remote_special_event = nameof(ab_remote_special_event), ab_remote_facebook_reward = nameof(ab_remote_facebook_reward),
        ab_remote_universe = nameof(ab_remote_universe), ab_remote_battle_pass_event_new = nameof(ab_remote_battle_pass_event_new),
        ab_tier = nameof(ab_tier), ab_giftcode = nameof(ab_giftcode), ab_remote_puzzle_event_new = nameof(ab_remote_puzzle_event_new),
        ab_segment_ad = nameof(ab_segment_ad), ab_cmp_or_gdpr = nameof(ab_cmp_or_gdpr), ab_boost_2 = nameof(ab_boost_2),
        ab_remote_advertising = nameof(ab_remote_advertising), force_update = nameof(force_update);
}

/// <summary>
/// The switches that a server can turn, and the word that its first answer of the run has come. Only the first answer counts
/// for those who wait: after a failure nobody hears of a later success.
/// </summary>
public sealed class RemoteConfigManager : LiveSingleton<RemoteConfigManager>
{
    static readonly RunStatic<IRemoteConfigService?> Service = new();
    static readonly RunStatic<BlockAdvertising> LastAdvertising = new(() => new());

    List<Action> _onFetchSuccess = [], _onFetchError = [];
    bool _isFetchError;

    public bool IsFetchSuccess { get; private set; }

    public static string EventData => Schedule(RemoteConfigKey.ab_remote_universe, IsThemeBuilt);
    public static string SpecialEventData => Schedule(RemoteConfigKey.ab_remote_special_event, _ => Features.IsBuilt(Feature.SpecialEvent));
    public static string BattlePassEvent => Schedule(RemoteConfigKey.ab_remote_battle_pass_event_new, _ => Features.IsBuilt(Feature.BattlePass));
    public static string PuzzleEvent => Schedule(RemoteConfigKey.ab_remote_puzzle_event_new, _ => Features.IsBuilt(Feature.Puzzle));
    public static bool IsInterstitialAd => Value(RemoteConfigKey.ab_interstitial_ad).String == "1";
    public static bool IsSegmentAd => Value(RemoteConfigKey.ab_segment_ad).Int == 1;
    public static bool IsGiftCode => Value(RemoteConfigKey.ab_giftcode).String == "1";
    public static string FacebookReward => Value(RemoteConfigKey.ab_remote_facebook_reward).String;
    /// <summary>0 puts other prices and contents into the offers, so a missing value must not read as 0.</summary>
    public static int Tier => Value(RemoteConfigKey.ab_tier) is { Text: not null } value ? value.Int : 1;
    public static string CmpOrGdpr => Value(RemoteConfigKey.ab_cmp_or_gdpr).String;
    public static string UsLocation => Value(RemoteConfigKey.ab_remote_us_location).String;
    /// <summary>Which rules of the boost apply, kept within those that there are.</summary>
    public static int Boost2 => Math.Clamp(Value(RemoteConfigKey.ab_boost_2).Int, 0, DataManager.Live.Config.Boost_Config.Count - 1);
    public static string ForceUpdate => Value(RemoteConfigKey.force_update).String;
    public static BlockAdvertising Advertising => LastAdvertising.Value;

    public void Init() => Service.Value = Architecture.Instance.GetService<IRemoteConfigService>();

    public void Fetch()
    {
        if (Service.Value is not { } service) return;
        // Subscribed ahead of Succeed, since handlers of an ordinary event run in that order and a
        // waiting action may already read Advertising. StopWaiting leaves this one on, so a later
        // success still brings new rules.
        service.OnFetchSuccess += ReadAdvertising;
        service.OnFetchSuccess += Succeed;
        service.OnFetchError += Fail;
        service.Fetch();
    }

    /// <summary>Calls once the values have been fetched, at once when they have.</summary>
    public void RegisterFetchSuccess(Action action) => Register(action, IsFetchSuccess, _onFetchSuccess);
    public void RegisterFetchError(Action action) => Register(action, _isFetchError, _onFetchError);
    public void UnregisterFetchSuccess(Action action) => _onFetchSuccess.Remove(action);
    public void UnregisterFetchError(Action action) => _onFetchError.Remove(action);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopWaiting();
    }

    static ConfigValue Value(string key) => Service.Value?.GetValue(key) ?? default;

    static void Register(Action action, bool happened, List<Action> waiting)
    {
        if (happened)
        {
            action();
            return;
        }
        // An action that is already waiting moves to the end instead of standing in the list
        // twice.
        waiting.Remove(action);
        waiting.Add(action);
    }

    void Succeed()
    {
        // The flag goes up before the telling, so an action registered during it runs at once; in
        // the new list it would wait for an answer already given.
        IsFetchSuccess = true;
        Tell(ref _onFetchSuccess);
    }

    void Fail()
    {
        _isFetchError = true;
        Tell(ref _onFetchError);
    }

    void Tell(ref List<Action> waiting)
    {
        // Both handlers go at the first answer, whichever it was. The list is swapped before the
        // loop, so an action may unregister another without disturbing the enumeration, though the
        // other is still in told and gets its turn.
        StopWaiting();
        var told = waiting;
        waiting = [];
        foreach (var action in told) TimerExtension.Invoke(action);
    }

    void StopWaiting()
    {
        if (Service.Value is not { } service) return;
        service.OnFetchSuccess -= Succeed;
        service.OnFetchError -= Fail;
    }

    void ReadAdvertising()
    {
        var text = Value(RemoteConfigKey.ab_remote_advertising).String;
        if (text.Length == 0) return;
        try
        {
            // The rules are replaced after Read has returned, so a JsonException leaves the old
            // ones. Catching it also lets the handlers after this one run, Succeed among them.
            LastAdvertising.Value = BlockAdvertising.Read(text);
        }
        catch (JsonException error)
        {
            Log.Error($"[RemoteConfigManager] the rules of advertisements can't be read and stay as they were: {error.Message}");
            return;
        }
        this.PostEvent(EventID.ChangeRemoteAdvertising);
    }

    /// <summary>A schedule without what isn't built yet.</summary>
    static string Schedule(string key, Func<JsonNode?, bool> isBuilt)
    {
        var text = Value(key).String;
        if (text.Length == 0 || JsonNode.Parse(text) is not JsonObject schedule) return text;
        // Looks just at arrays that are direct members of the root. From
        // {"a":[{"Type":"X"},5],"b":1} the 5 goes because it isn't an object, the entry before it
        // stays if isBuilt accepts it, and b is untouched.
        foreach (var list in schedule.Select(member => member.Value).OfType<JsonArray>()) list.RemoveAll(entry => entry is not JsonObject || !isBuilt(entry));
        return schedule.ToJsonString();
    }

    /// <summary>
    /// A missing Type, or a word that is no name in Feature, fails to parse, and the entry is
    /// dropped.
    /// </summary>
    static bool IsThemeBuilt(JsonNode? entry) => Enum.TryParse<Feature>(entry?["Type"]?.ToString(), out var theme) && Features.IsBuilt(theme);
}
