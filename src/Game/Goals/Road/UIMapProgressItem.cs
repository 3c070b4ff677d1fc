namespace Brindlemoor.Game;

/// <summary>A village of the road: what it looks like, what is new there and who can be met, as far as the player may know.</summary>
public sealed class UIMapProgressItem : MonoEntity, IListRow
{
    const float FootPrintDelay = 0.1f, Rest = 1.5f;
    /// <summary>More than so many things at once say less.</summary>
    const int InSight = 3;

    internal Label _mapTitle = null!, _txtNewFeatureDesc = null!;
    /// <summary>At the end of the road, on the wide land's card.</summary>
    internal Label? _txtToDo;
    internal Image _mapVisual = null!;
    internal ScaleMotion _mapVisualMotion = null!;
    internal SceneObject _mapIcon_ComingSoon = null!, _mapIcon_NotUnlocked = null!;
    internal SceneObject _objDescription = null!;
    internal SceneObject _objNewFeatures = null!, _objNewItems = null!;
    /// <summary>Around the village where the player is and around the next one, in the wide land.</summary>
    internal Image? _light;
    /// <summary>Upright, who is out in the snow for fun where the player has been.</summary>
    internal Image? _outing;
    /// <summary>Of a village that the player has left.</summary>
    internal SceneObject _objPast = null!;
    /// <summary>Who waves there, in the wide land.</summary>
    internal readonly FigureGraphic[] _friends = new FigureGraphic[3];
    static readonly string[] Friends = ["0.3", "7", "1.3", "0.6", "1.1", "1"];
    internal SceneObject _objTitle = null!, _objHere = null!, _objNext = null!, _objWay = null!;
    internal Image _lamp = null!;
    internal Label _txtProcess = null!;
    internal ProgressBar _way = null!;
    internal UIReward _startMapRw = null!, _heroes = null!;
    /// <summary>How many gifts there are beside those in sight.</summary>
    internal Label _txtMore = null!;
    /// <summary>For how many heroes and buildings the pictures stand.</summary>
    internal Label _txtNew = null!;
    internal SceneObject _constructions = null!;
    internal SceneObject _lowerFootPrints = null!, _upperFootPrints = null!;
    /// <summary>It stands in the wide land, and hears which village it is.</summary>
    internal bool _isAcross;
    internal Action<int>? _bend;
    readonly List<SceneObject> _spawned = [];
    TaskHandle _walk;
    int _dsvIndex = -1;

    /// <summary>How many villages the road has. Above the last one it goes on in the dark.</summary>
    public static int Maps => DataManager.Base.Map.NormalMaps.Count;
    public int MapIndex { get; private set; } = -1;
    public float TotalAnimFootPrintDelay => FootPrintDelay * (_lowerFootPrints.Children.Count + _upperFootPrints.Children.Count);

    static readonly Color Firelight = Color.Hex("#FFB84AC0"), Hope = Color.Hex("#FFF0B8E0");

    static int Current => DataManager.Save.Map.Id;
    bool IsEnd => MapIndex == Maps;
    /// <summary>All tasks are done here, and the player hasn't moved on: from the last village he never will.</summary>
    bool IsSaved => MapIndex == Current && DataManager.Save.MissionNormal.IsFinishAllMissions;
    MapEntity Map => DataManager.Base.Map.NormalMaps[MapIndex];

    /// <summary>Upwards, the first village stands in the last row.</summary>
    public static int RowOf(int map, bool isAcross) => isAcross ? map : Maps - map;

    public int GetIndex() => _dsvIndex;

    public void OnUpdateItem(int index)
    {
        (_dsvIndex, MapIndex) = (index, RowOf(index, _isAcross));
        _bend?.Invoke(MapIndex);
        _mapTitle.Text = IsEnd ? "" : Localisation.Get($"Name_Village/{MapIndex}");
        _objTitle.Active = !IsEnd;
        ShowAll();
    }

    public void ShowAll()
    {
        Set(Current);
        SetFootPrints(true);
    }

    /// <summary>The player has just arrived here.</summary>
    public void Reveal() => Set(Current + 1);

    /// <summary>The player sets out. He leaves the lamp burning.</summary>
    public void Leave() => SetPlace(Current + 1);

    /// <summary>Only if there is something to say or to show.</summary>
    public void SetObjDescription(bool show) => _objDescription.Active = show && (_objNewFeatures.Active || _objNewItems.Active || _objWay.Active || _objPast.Active);

    /// <summary>They lead through every village where the player has been.</summary>
    public void SetFootPrints(bool show)
    {
        _lowerFootPrints.Active = show && MapIndex > 0 && Current >= MapIndex;
        _upperFootPrints.Active = show && MapIndex < Current;
    }

    public void AnimateUpperFootPrints(Action onComplete) => _walk = Scheduler.Shared.Start(Walk(_upperFootPrints, onComplete));

    /// <summary>Steps up to the village; it welcomes him, and he rests a moment.</summary>
    public void AnimateLowerFootPrint(Action onComplete, Action onMotionComplete) => _walk = Scheduler.Shared.Start(Arrive(onComplete, onMotionComplete));

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _walk.Stop();
    }

    /// <param name="reached">The highest village that the player has seen.</param>
    void Set(int reached)
    {
        SetVisual(reached);
        SetNewFeatures();
        SetNewItems(reached);
        SetWay(reached);
        _objPast.Active = MapIndex < reached;
        if (_isAcross)
        {
            _objDescription.Get<Image>()!.Sprite = Sprites.Find(_objPast.Active ? "Kit/Well_Gift" : "Kit/Panel");
            // One line is enough for old news, and leaves room for the people.
            _objNewFeatures.Get<LayoutElement>()!.PreferredHeight = _objPast.Active ? 44 : 88;
            for (var i = 0; i < _friends.Length; i++) _friends[i].Skin = Friends[(2 * Math.Max(0, MapIndex) + i) % Friends.Length];
        }
        SetObjDescription(true);
        // Behind the player children play below the words.
        if (!_isAcross) _objDescription.At(MapIndex < Current ? Align.UpperLeft : Align.MiddleLeft, RoadParts.CardLeft, MapIndex < Current ? -50 : 0);
    }

    void SetVisual(int reached)
    {
        var isSeen = !IsEnd && MapIndex <= reached;
        if (_outing is { } outing && (outing.Object.Active = MapIndex < Current)) outing.Sprite = Sprites.Find("MapVisual", $"Outing{MapIndex}");
        // Each village is known by its roofs, before the player has been there too.
        _mapVisual.Sprite = Sprites.Find("MapVisual", isSeen ? $"Place{MapIndex}" : IsEnd ? "PlaceHidden" : $"PlaceHidden{MapIndex}");
        _mapIcon_ComingSoon.Active = IsEnd;
        _mapIcon_NotUnlocked.Active = !IsEnd && !isSeen;
        SetPlace(reached);
    }

    void SetPlace(int reached)
    {
        (_objHere.Active, _objNext.Active) = (MapIndex == reached, !IsEnd && MapIndex == reached + 1);
        if (_light is { } light)
        {
            var isNear = !IsEnd && (MapIndex == reached || MapIndex == reached + 1);
            (light.Object.Active, light.Color) = (isNear, MapIndex == reached ? Firelight : Hope);
            _mapVisual.Object.Size(isNear ? 728 : 710, isNear ? 546 : 532);
        }
        _lamp.Object.Active = !IsEnd;
        _lamp.Sprite = Sprites.Find("MapVisual", MapIndex < reached || IsSaved || IsEnd ? "Lamp_Lit" : "Lamp");
    }

    /// <summary>What is new in a village, also in one that lies ahead: its name is told, too. At the end of the road stands what there is to do meanwhile.</summary>
    void SetNewFeatures()
    {
        // In the wide land the end has a card of its own. Nobody asks what to do there before he has come that far.
        var isReached = Current == Maps - 1;
        _objNewFeatures.Active = MapIndex > 0 && !(IsEnd && (_isAcross || !isReached));
        var about = IsEnd ? _txtToDo ?? _txtNewFeatureDesc : _txtNewFeatureDesc;
        about.Text = IsEnd ? isReached ? ToDo : "" : _objNewFeatures.Active ? Localisation.Get($"Feature_Village/{MapIndex}") : "";
    }

    /// <summary>What is left for somebody who has come as far as the road goes.</summary>
    internal static string ToDo => DataManager.Base.BattleMap.GetRemain() is > 0 and var battles ? Localisation.Get("Road/ToDo", battles) : Localisation.Get("Road/AllDone");

    /// <summary>The road goes on when all tasks of the village are done. In the last one nothing is left to do then.</summary>
    void SetWay(int reached)
    {
        _objWay.Active = MapIndex == Current && reached == Current && (!IsSaved || DataManager.Save.MapNormal.Reward || UIMissionNormal.IsRoadOpen);
        if (!_objWay.Active) return;
        var tasks = DataManager.Save.MissionNormal;
        // A long way is told in chapters.
        _txtProcess.Text = tasks.IsRoadInSight ? Localisation.Get("Road/Done", tasks.Process, tasks.List.Count)
            : Localisation.Get("Road/Chapter", tasks.CurrentMilestone + 1, DataManager.Base.Map.DataNormal.MissionMilestone.Count);
        _way.Value = (float)tasks.Process / Math.Max(1, tasks.List.Count);
    }

    /// <summary>What lies behind the player is no news.</summary>
    void SetNewItems(int reached)
    {
        _objNewItems.Active = !IsEnd && MapIndex >= reached;
        ClearConstructions();
        if (!_objNewItems.Active) return;
        string[] news = [Count("Road/Heroes", SetHeroes()), Count("Road/Buildings", AddConstructions(Map.WorkConstructionUnlock))];
        _txtNew.Text = string.Join(", ", news.Where(static text => text.Length > 0));
        static string Count(string word, int count) => count == 0 ? "" : Localisation.Get(word, count);
        // What has been given is no news either.
        var gifts = MapIndex == Current && !DataManager.Save.MapNormal.StartReward ? [] : Map.StartRewards.AfterCheckShow();
        var shown = Math.Min(gifts.Count, InSight - _heroes.ListItems.Count - _spawned.Count);
        Fill(_startMapRw, gifts.Take(shown));
        _txtMore.Object.Active = gifts.Count > shown;
        _txtMore.Text = $"+{gifts.Count - shown}";
    }

    /// <summary>The best whom the player knows stands for all of them, and no more than a shadow before he knows one. The friends of the garden come with it.</summary>
    int SetHeroes()
    {
        var heroes = Map.HeroUnlock.FindAll(static hero => hero.Job != Job.Garden || Features.IsBuilt(Feature.Garden));
        var known = DataManager.Save.HeroNormal.Dictionary;
        var best = heroes.Where(hero => known.TryGetValue(hero.Id, out var save) && save.IsUnlocked).MaxBy(static hero => hero.Rarity);
        Fill(_heroes, heroes.Count == 0 ? [] : [new HeroFragmentData { Hero = best?.Id ?? -1, Rarity = best?.Rarity ?? Rarity.None, Value = 1 }.ToLootData()]);
        foreach (var hero in _heroes.ListItems.OfType<UIHeroFragmentItem>()) hero.ShowFaceOnly();
        return heroes.Count;
    }

    /// <summary>An empty row would leave a gap.</summary>
    static void Fill(UIReward row, IEnumerable<LootData> things)
    {
        row.Clear();
        foreach (var thing in things) row.Add(thing);
        row.Object.Active = row.ListItems.Count > 0;
    }

    /// <summary>The next to be built stands for all of them.</summary>
    int AddConstructions(List<ConstructionType> types)
    {
        if (types.Count == 0) return 0;
        bool IsBuilt(ConstructionType type) => MapIndex == Current && SOConstruction.Instance?.GetOnly(type) is { Save.Lock: false };
        var next = types.FindIndex(type => !IsBuilt(type));
        var icon = Pool.Shared.Spawn(RoadParts.Building, _constructions);
        icon.Get<UIConstructionItem>()!.Set(types[Math.Max(0, next)]);
        _spawned.Add(icon);
        return types.Count;
    }

    void ClearConstructions()
    {
        foreach (var icon in _spawned) Pool.Shared.Despawn(icon);
        _spawned.Clear();
    }

    static IEnumerator<Wait> Walk(SceneObject prints, Action onComplete)
    {
        prints.Active = true;
        foreach (var print in prints.Children) print.Active = false;
        yield return Wait.For(FootPrintDelay);
        foreach (var print in prints.Children)
        {
            print.Active = true;
            yield return Wait.For(FootPrintDelay);
        }
        onComplete();
    }

    IEnumerator<Wait> Arrive(Action onComplete, Action onMotionComplete)
    {
        for (var steps = Walk(_lowerFootPrints, onComplete); steps.MoveNext();) yield return steps.Current;
        _mapVisualMotion.Enter();
        yield return Wait.For(Rest);
        onMotionComplete();
    }
}

/// <summary>One of the buildings that are new in a village.</summary>
public sealed class UIConstructionItem : MonoEntity
{
    internal Image _consIcon = null!;

    public ConstructionType Type { get; private set; }

    public void Set(ConstructionType type)
    {
        Type = type;
        _consIcon.Sprite = Sprites.Find("ConstructionIcon", type.ToString());
    }
}
