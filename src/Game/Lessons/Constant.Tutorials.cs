namespace Brindlemoor.Game;

// Which lessons and announcements belong to which map or theme.
static partial class Constant
{
    /// <summary>Lessons of each map; whoever has left it has had them.</summary>
    public static readonly IReadOnlyDictionary<int, int[]> TutorialMap = new Dictionary<int, int[]>
    {
        [0] = [101, 1, 200, 2, 201, 3, 4, 401, 5, 6, 7, 701, 8, 9, 1000, 10, 1100, 11, 1101, 12, 13, 16, 29, 30, 3000, 3001,
            31, 1701, 17, 1800, 18, 1801, 1900, 19, 1901, 33, 14, 1401, 22, 2200, 2300, 23, 2301, 2302, 2400, 24, 2401, 1500,
            15, 25, 2500],
        [1] = [26, 2600, 2700, 27, 2800, 28, 4000, 4100, 41, 42, 43, 4400, 44, 4600, 46, 4601, 45, 405, 32, 1000001, 1000002,
            1100002, 1000009, 1000003, 1000004, 8000001, 10000001],
        [2] = [2000001, 9000001, 10000002, 3000002, 3000006, 3000003, 3100003, 3020003, 3100004, 3000004, 3000005, 3100005,
            3010005, 3110005, 3020005, 3120005],
        [3] = [10000003],
    };

    /// <summary>Features that open on each map.</summary>
    public static readonly IReadOnlyDictionary<int, FeatureUnlockType[]> FeatureMap = new Dictionary<int, FeatureUnlockType[]>
    {
        [1] = [FeatureUnlockType.Heroes, FeatureUnlockType.SideQuest2, FeatureUnlockType.CityRacePiggy,
            FeatureUnlockType.SevenDay],
        [2] = [FeatureUnlockType.CityRaceFruit, FeatureUnlockType.achievement, FeatureUnlockType.Arena],
        [3] = [FeatureUnlockType.CityRaceBear, FeatureUnlockType.Villager],
    };

    /// <summary>Lessons that are had once a side village of the theme has closed.</summary>
    public static readonly IReadOnlyDictionary<RemoteEventType, int[]> TutorialCompleteEvent = new Dictionary<RemoteEventType, int[]>
    {
        [RemoteEventType.Autumn] = [11001, 10001, 11003, 10003, 10004, 11005, 10005, 11006, 10006],
        [RemoteEventType.Forge] = [21001, 20001, 21002, 20002, 21004, 20004, 21005, 20005],
        [RemoteEventType.SkyIsland] = [31001, 30001, 31002, 30002, 31004, 30004, 31005, 30005, 31006, 30006, 31008, 30008,
            31010, 30010, 31011, 30011, 31012, 30012],
        [RemoteEventType.Sea] = [41001, 40001, 40006, 41002, 40002, 41004, 40004, 41005, 40005],
        [RemoteEventType.Forest] = [5100001, 5000001, 5000002, 5000103, 5000003, 5000004, 5000104, 5000006, 5000106, 5000007,
            5000107, 5000005, 5000105],
        [RemoteEventType.Wish] = [61001, 60001, 61004, 60004, 61005, 60005, 61006, 60006, 6000101, 6000002, 6000003, 6000104,
            6000005, 6000105, 6000006, 6000007, 6000008, 6000009],
        [RemoteEventType.Dragon] = [7100001, 7000001, 7000002, 7000103, 7000003, 7000004, 7000104, 7000006, 7000106, 7000007,
            7000107, 7000005, 7000105],
    };

    /// <summary>Lessons that are given again each time.</summary>
    public static readonly IReadOnlyDictionary<RemoteEventType, int[]> TutorialResetEvent = new Dictionary<RemoteEventType, int[]>
    {
        [RemoteEventType.SkyIsland] = [30009],
    };
}
