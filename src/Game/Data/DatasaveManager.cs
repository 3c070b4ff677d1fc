using System.Reflection;

namespace Brindlemoor.Game;

/// <summary>
/// Holds every section of the player's state for the whole run: loads them at the start, repairs them, tells them of days,
/// maps and events, and writes what has changed.
/// </summary>
public sealed partial class DatasaveManager
{
    const string DefaultPath = "com.zelbor.brindlemoor", PathEntry = "SavePath";

    static readonly (string Key, Type Type, FieldInfo Field)[] Catalogue = [.. typeof(DatasaveManager).GetFields()
        .Select(f => (Field: f, Section: f.GetCustomAttribute<SectionAttribute>()!))
        .OrderBy(f => f.Field.MetadataToken)
        .Select(f => (f.Section.Key, f.Section.Type ?? f.Field.FieldType, f.Field))];

    readonly OrderedDictionary<string, BaseDataSave> _data = [];

    IGoalList[]? _goalLists;
    bool _isUniverse, _isAutoHero;

    public ISaveService Service { get; private set; } = null!;
    public string? PlayerId => Login.Id;
    /// <summary>Of the side village that is open.</summary>
    public RemoteEventType Theme => RemoteEvent.Data.Type;

    public void Init()
    {
        DataManager.Save = this;
        // Without it nothing could be read, and everything would begin anew.
        if (SaveSettings.Instance.Password.Length == 0) throw new InvalidDataException("SaveSettings.json is missing or says nothing.");
        var path = Preferences.Shared.GetText(PathEntry, DefaultPath);
        Preferences.Shared.SetText(PathEntry, path);
        Service = new SaveService(new PlayerPrefsSaver(path), new JsonSerializer(), new SimpleEncoder(SaveSettings.Instance.Password));
        GameLoop.Current.FrameEnded += Commit;
        Load();
        FollowClock();
        SaveDirty();
        RemoteConfigManager.Instance.RegisterFetchSuccess(OnFetchSuccess);
    }

    /// <summary>After a cloud copy or a new start: everything as it should be now.</summary>
    public void Enter()
    {
        Fix();
        SaveDirty();
    }

    /// <summary>Repairs all sections, then lets the week and the day pass that the player missed; once, however many they were.</summary>
    public void Fix()
    {
        var isWeekOver = IsOver(Week.NextTime);
        var isDayOver = IsOver(Day.NextTime);
        // All others look into the tables of its village.
        MapNormal.CheckId();
        Each("Fix", _data.Values.Where(s => s is not IFixUniverse), s => s.Fix());
        Each<IAgree>("Agree", s => s.Agree());
        if (isWeekOver) NextWeek();
        if (isDayOver) NextDay();
    }

    public void ForceFix() => Each("ForceFix", _data.Values, s => s.ForceFix());
    public void Save() => Each("Save", _data.Values, s => s.Save());
    public void SaveDirty() => Each("SaveDirty", _data.Values, s => s.SaveDirty());

    public void NextDay() => Each<INextDay>("NextDay", s => s.NextDay());
    public void NextWeek() => Each<INextWeek>("NextWeek", s => s.NextWeek());

    public void NextInGameDay()
    {
        if (DataManager.Live.Local.Mode == GameMode.Universe) Each<INextDayInGameUniverse>("NextInGameDay", s => s.NextDayInGame());
        else Each<INextDayInGameNormal>("NextInGameDay", s => s.NextDayInGame());
    }

    /// <summary>Moves the main village to another map. A restart has to follow.</summary>
    public void ChangeMap(int id)
    {
        // From a side village the main one would be built with the wrong tables and for the wrong people.
        DataManager.Live.Local.SetGameMode(GameMode.Normal);
        UpdateGameMode();
        var from = Map.Id;
        MapNormal.ChangeMap(id);
        Each<IChangeMap>("ChangeMap", s => s.ChangeMap(from, id));
    }

    public void NextMap() => ChangeMap(MapNormal.Id + 1);

    public void OpenSevenDay() => Each<ISevenDay>("OpenSevenDay", s => s.SevenDayOpen());
    public void OpenWeekly() => Each<IWeekly>("OpenWeekly", s => s.WeeklyOpen());
    public void FinishClearWeekly() => Each<IWeekly>("FinishClearWeekly", s => s.WeeklyClear());
    public void FinishClearRacing() => Each<IRacing>("FinishClearRacing", s => s.RacingClear());
    public void InitBattlePassEvent() => Each<IBattlePass>("InitBattlePassEvent", s => s.BattlePassInit());
    public void FinishClearBattlePassEvent() => Each<IBattlePass>("FinishClearBattlePassEvent", s => s.BattlePassClear());
    public void InitDailyRewardEvent() => Each<IDailyReward>("InitDailyRewardEvent", s => s.DailyRewardInit());
    public void FinishClearDailyRewardEvent() => Each<IDailyReward>("FinishClearDailyRewardEvent", s => s.DailyRewardClear());
    public void InitPuzzleEvent() => Each<IPuzzle>("InitPuzzleEvent", s => s.PuzzleInit());
    public void FinishClearPuzzleEvent() => Each<IPuzzle>("FinishClearPuzzleEvent", s => s.PuzzleClear());
    public void FinishClearUniverse() => Each<IUniverse>("FinishClearUniverse", s => s.UniverseClear());
    public void FinishClearSpecialEvent() => Each<ISpecialEvent>("FinishClearSpecialEvent", s => s.SpecialClear());

    /// <summary>What the player has done reaches every list of goals; <see cref="Goals.Done"/> tells it.</summary>
    internal void Count(RequireType type, object? what, double value)
    {
        // Goods come in many times a second: here nothing may be allocated.
        foreach (var list in _goalLists ??= [.. _data.Values.OfType<IGoalList>()])
        {
            try
            {
                list.Count(type, what, value);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"[DatasaveManager] Count: {list.GetType().Name}");
            }
        }
    }

    /// <summary>The goods of one kind: currencies from 100 on belong to the player, all others to the village.</summary>
    public MaterialCollectSave MaterialCollect(MaterialType type) => (int)type >= 100 ? MaterialInventory : MaterialProduct;

    /// <summary>Where an offer is kept.</summary>
    public PackagesBaseSave GetPackage(PackageType type) =>
        DataManager.Base.Package.Dictionary[type].Event == RemoteEventType.None ? PackageNormal : PackageUniverse;

    /// <summary>Makes the current copies follow the game mode.</summary>
    public void UpdateGameMode()
    {
        _isUniverse = DataManager.Live.Local.Mode == GameMode.Universe;
        _isAutoHero = DataManager.HasBase && DataManager.Base.Hero.IsAutoHero();
        if (_isUniverse) Each("UpdateGameMode", _data.Values.Where(s => s is IFixUniverse), s => s.Fix());
    }

    /// <summary>Forgets everything that was stored and begins anew.</summary>
    public void Delete()
    {
        foreach (var key in _data.Keys) Service.Delete(key);
        DataManager.Live.Local.SetGameMode(GameMode.Normal);
        Load();
        Fix();
        Save();
    }

    void OnFetchSuccess()
    {
        Temperature.SetUsLocation(RemoteConfigManager.UsLocation);
        Temperature.SaveDirty();
    }

    /// <summary>A boundary has passed for good two seconds later, as timers may fire a little early.</summary>
    static bool IsOver(DateTime boundary) => boundary != default && (boundary - DateTimeManager.NowUtc).TotalSeconds + 2 <= 0;

    void Each<T>(string doing, Action<T> action) where T : class => Each(doing, _data.Values.OfType<T>(), action);

    /// <summary>One section that fails doesn't keep the others from their turn.</summary>
    static void Each<T>(string doing, IEnumerable<T> sections, Action<T> action) where T : class
    {
        foreach (var section in sections.ToArray())
        {
            try
            {
                action(section);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"[DatasaveManager] {doing}: {section.GetType().Name}");
            }
        }
    }
}
