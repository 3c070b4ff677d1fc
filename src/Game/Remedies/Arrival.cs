namespace Brindlemoor.Game;

/// <summary>When there will be enough of a good.</summary>
static class Arrival
{
    /// <summary>After so long waiting is no way any more.</summary>
    static readonly TimeSpan Longest = TimeSpan.FromHours(1);

    /// <summary>Until it is made, with the nights and meals in which nobody works; nothing when that takes too long.</summary>
    /// <param name="maker">Who will make more of it.</param>
    /// <param name="more">By how much in a minute of work.</param>
    /// <param name="begins">After how long.</param>
    public static TimeSpan? Of(MaterialData good, BaseConstruction? maker = null, double more = 0, TimeSpan begins = default)
    {
        var (made, used, day) = (Assets.Get<SOConstructionTrackingProduction>(), Assets.Get<SOConstructionTrackingConsumption>(), Assets.Get<SOTimeModel>());
        var minute = TimeSpan.FromSeconds(DataManager.Live.Config.Time_SecondsGameMinutesInGame);
        var (now, missing, gains) = (DataManager.Save.TimeModel.Model!.TotalMinutes, good.Value - good.Save.Value, new Dictionary<StateType, (double Now, double More)>());
        for (var ahead = 1; ahead * minute <= Longest; ahead++)
        {
            var activity = day.GetActivity((now + ahead) % SOTimeModel.MinutesOfDay);
            if (!gains.TryGetValue(activity, out var gain))
                gains[activity] = gain = (made.GetProduction(good.Type, activity) - used.GetConsumption(good.Type, activity), maker == null ? 0 : more * WorkShare.During(activity, maker));
            missing -= (gain.Now + (ahead * minute > begins ? gain.More : 0)) * minute.TotalMinutes;
            if (missing <= 0) return ahead * minute;
        }
        return null;
    }
}
