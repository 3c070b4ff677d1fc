namespace Brindlemoor.Game;

/// <summary>What lies behind the button for more is found late. When something there is worth a look for the first time, the village says so, once.</summary>
public sealed class UIToastMore : UISideToast
{
    static readonly (string Name, Func<bool> IsThere, Func<bool> IsKnown)[] Finds =
    [
        ("Elixir", static () => Save.Tutorial.Has(Lesson.LampSweats) && Save.IdleElixir.TotalTime >= SOIdleCacheProduct.Worthwhile, static () => false),
        ("Boost", static () => Save.Map.Id >= DataManager.Live.Config.Boost_MapId && SOBoostDuration.IsReady, static () => Save.Boost.Count > 0),
    ];

    Event _evtIdleClaim = null!;
    int? _told;

    static DatasaveManager Save => DataManager.Save;

    protected override double Glance => 7;

    protected override void OnStarted()
    {
        base.OnStarted();
        Lasting.Hear(_evtIdleClaim, static () => Know("Elixir"));
    }

    protected override (int News, string Text)? Say()
    {
        // Whoever was there meanwhile needn't be told where it is.
        if (_told is { } read && (IsRead || Finds[read].IsKnown() || !Finds[read].IsThere()))
        {
            Know(Finds[read].Name);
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
            if (Finds[i].IsThere() && !Finds[i].IsKnown() && Preferences.Shared.GetInt(Entry(Finds[i].Name)) == 0) return i;
        return null;
    }

    /// <summary>Another game begins without it, as it does with dots.</summary>
    static void Know(string find) => Preferences.Shared.SetInt(Entry(find), 1);

    static string Entry(string find) => $"{Badge.Entries}More.{find}";
}
