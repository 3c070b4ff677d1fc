namespace Brindlemoor.Game;

/// <summary>Hints for the time while a scene loads. None comes twice before all have been shown.</summary>
public sealed class SOLoadingTips : SOEntity
{
    readonly List<int> _cacheIndex = [];

    public override void Init()
    {
        base.Init();
        _cacheIndex.Clear();
    }

    public override void Exit()
    {
        base.Exit();
        _cacheIndex.Clear();
    }

    /// <summary>A hint about the scene that is being loaded; empty when there is none.</summary>
    public string GetRandomTips()
    {
        var scene = MonoScene.Instance.NextScene;
        if (!DataManager.Base.LoadingTips.Dictionary.TryGetValue(scene, out var tips)) return "";
        var tip = Draw(tips.Size);
        // The words of this side village stand under the name of its theme.
        if (scene == "Dragon" && DataManager.Save.Theme is var theme and not RemoteEventType.None) scene = theme.ToString();
        var key = $"{scene}_{tip}";
        return $"{Localisation.Get("LoadingTips/" + scene)}: {LoadTipsSpecial(key, "LoadingTips/" + key)}";
    }

    int Draw(int size)
    {
        if (_cacheIndex.Count >= size) _cacheIndex.Clear();
        var left = Enumerable.Range(0, size).Except(_cacheIndex).ToArray();
        var tip = left[RandomSource.Range(0, left.Length)];
        _cacheIndex.Add(tip);
        return tip;
    }

    /// <summary>Some hints name a building.</summary>
    static string LoadTipsSpecial(string key, string term) => key switch
    {
        "Normal_4" => Localisation.Get(term, Localisation.Get("Name_Construction/Generator")),
        "Normal_6" or "Normal_7" => Localisation.Get(term, Localisation.Get("Name_Construction/Furnace")),
        "Normal_8" => Localisation.Get(term, Localisation.Get("Name_Construction/Canteen")),
        _ => Localisation.Get(term),
    };
}

/// <summary>Leads the hints through the life of a scene.</summary>
public sealed class SOLoadingTipsManager : SOManager;
