partial class UIOffline
{
    /// <summary>So many finished buildings have room in what is said of them.</summary>
    const int Named = 2;
    static readonly TimeSpan Noticed = TimeSpan.FromHours(1);

    /// <summary>What the builders have finished, or else what the sky and the clock have done.</summary>
    internal Label _txtBuilt = null!;
    SceneObject _built = null!;

    /// <summary>Said on the other side of the stall.</summary>
    static SceneObject News(UIOffline view)
    {
        var says = Kit.Speech(420, 140, Ui.Text("", 36, ink: true).Keep(out view._txtBuilt), 120).Named("Built").Keep(out view._built);
        return says.With(new WhenWide(isWide => says.At(Align.MiddleCenter, isWide ? 1700 : 580)));
    }

    /// <summary>Who left in a storm and is warned of one at once would take it for the same.</summary>
    static bool IsAnotherStorm => DataManager.Save.Temperature.LastTimeExecuteSnowStorm != default && SOTemperatureSnowStorm.IsAnnounced;

    void ShowNews()
    {
        _txtBuilt.Text = Built();
        _built.Active = _txtBuilt.Text.Length > 0;
    }

    /// <summary>What was finished since the player left. A new home is what people have waited for.</summary>
    static string Built()
    {
        if (SOConstruction.Instance is not { } buildings) return "";
        var built = buildings.All.Where(static place => (place.Save.IsNew || place.Save.IsBuilding || place.Save.IsUpgrading) && place.Save.Time > Save.LastTimeOffline
            && place.Save.Time <= DateTimeManager.NowUtc).ToList();
        if (built.Count == 0) return DataManager.Live.Local.Mode == GameMode.Normal && Save.TimeOffline >= Noticed ? Localisation.Get(IsAnotherStorm ? "Offline/Storm" : "Offline/Clock") : "";
        return Localisation.Get(built.Exists(static place => place is { Entity.Type: ConstructionType.Generator, Save.Tier: 0 }) ? "Offline/BuiltHome" : "Offline/Built",
            string.Join(", ", built.Take(Named).Select(static place => BuildText.Name(place.Entity))));
    }
}
