namespace Brindlemoor.Game;

/// <summary>What lies behind the button for more is found late. When something there is worth a look for the first time, the village says so, once.</summary>
public sealed class UIToastMore : UISideToast
{
    static readonly (string Name, Func<bool> IsThere, Func<bool> IsKnown)[] Finds =
    [
        ("Elixir", static () => Save.Tutorial.Has(Lesson.LampSweats) && Save.IdleElixir.TotalTime >= SOIdleCacheProduct.Worthwhile, static () => false),
        ("Boost", static () => Save.Map.Id >= DataManager.Live.Config.Boost_MapId && SOBoostDuration.IsReady, static () => Save.Boost.Count > 0),
    ];

    int? _told;

    static DatasaveManager Save => DataManager.Save;

    protected override double Glance => 7;

    protected override (int News, string Text)? Say()
    {
        if (_told is { } read && (IsRead || Finds[read].IsKnown()))
        {
            // Another game begins without it, as it does with dots.
            Preferences.Shared.SetInt(Entry(read), 1);
            _told = null;
        }
        if (_told is null && Find() is { } found)
        {
            _told = found;
            Renew();
        }
        return _told is { } now ? (now, Localisation.Get($"More/{Finds[now].Name}")) : null;
    }

    /// <summary>Lessons have the word.</summary>
    static int? Find()
    {
        if (DataManager.Live.Local.Mode != GameMode.Normal || Save.Tutorial.CurTut != 0 || GameScene.Instance is not { CountPopup: 0 }) return null;
        for (var i = 0; i < Finds.Length; i++)
            if (Finds[i].IsThere() && !Finds[i].IsKnown() && Preferences.Shared.GetInt(Entry(i)) == 0) return i;
        return null;
    }

    static string Entry(int find) => $"{Badge.Entries}More.{Finds[find].Name}";
}
