namespace Brindlemoor.Game;

/// <summary>
/// Gives rewards so that the player sees them: chests and boxes are opened and a list tells of all that was in them, and what
/// can fly does so to its counter. What comes while a chest is open is granted in silence.
/// </summary>
public sealed class SOLootShow : SOEntity
{
    const int ChestOrder = 501, GearOrder = 502, SkinOrder = 503, PuzzleOrder = 504, AutomateOrder = 505;

    /// <summary>So many things are read while they fly.</summary>
    const int Few = 3;

    static readonly RunStatic<SOLootShow?> Current = new();

    Event<EventLootData> _evtBeforeLoot = null!, _evtAfterLoot = null!, _evtAfterShowUILootDone = null!;
    Event<bool> _evtLootSuccess = null!;
    Event<UIView> _evtHideView = null!;
    Event<EventLootPuzzleBoxData> _evtLootOnePuzzle = null!;
    SOLootEffect2 _soLootEffect2 = null!;
    SOLootSaveFactory _soLootSaveFactory = null!;
    readonly OrderedDictionary<int, EventLootPuzzleBoxData> _cachePuzzleBox = [];
    EventLootData _loot = new([], Location.None, "");
    /// <summary>Every chest of it only sprang open.</summary>
    bool _isBrief;
    /// <summary>What was received so far, while several gifts are taken at one go.</summary>
    List<LootData>? _together;
    bool _isTold;

    public static SOLootShow? Instance => Current.Value;

    /// <summary>How many reveals of this reward are still to be closed.</summary>
    public int RequireUI { get; private set; }

    public override void Init()
    {
        base.Init();
        Current.Value = this;
        RequireUI = 0;
        Hear(_evtLootOnePuzzle, OnPuzzleBox);
    }

    public override void Exit()
    {
        base.Exit();
        Current.Value = null;
    }

    /// <summary>All icons start at one place.</summary>
    public List<LootData> Loot(IEnumerable<LootData> loots, Location location, string source, Vector3 start, SceneObject? end = null, bool isMask = false) =>
        Loot(loots, location, source, [start], end, isMask);

    /// <summary>Each icon has its own start; without any they stand in the middle of the screen first.</summary>
    /// <param name="grant">Grants in place of this object: it answers what was received and takes out what can't be given.</param>
    /// <param name="isGreat">Long worked for: it isn't over in a moment.</param>
    /// <param name="isTold">The page on which boxes are opened tells all that was in them: no list comes between.</param>
    public List<LootData> Loot(IEnumerable<LootData> loots, Location location, string source, IReadOnlyList<Vector3>? starts = null, SceneObject? end = null, bool isMask = false,
        Func<List<LootData>, List<LootData>>? grant = null, bool isGreat = false, bool isTold = false)
    {
        List<LootData> raw = [.. loots];
        grant ??= all => _soLootSaveFactory.Loot(all, location, source, true);
        if (_together is not null)
        {
            var received = grant(raw);
            _together.AddRange(received);
            return received;
        }
        if (RequireUI > 0) return grant(raw);
        _cachePuzzleBox.Clear();
        var granted = Grant(raw, location, source, grant);
        if (RequireUI > 0)
        {
            _isBrief &= !isGreat;
            _isTold = isTold;
            Hear(_evtHideView, OnRevealHidden);
            return granted;
        }
        // What flies past is no answer to a question mark.
        Show(isListed: isGreat || raw.Exists(static loot => loot.Type == LootType.RandomMaterialMinute), starts, end, isMask);
        return granted;
    }

    /// <summary>Whatever is given meanwhile is shown as one reward, in which all boxes are open already.</summary>
    public void Together(Action give, Location location, string source)
    {
        if (RequireUI > 0 || _together is not null)
        {
            give();
            return;
        }
        _evtBeforeLoot.Raise(new EventLootData([], location, source));
        var all = _together = [];
        try
        {
            give();
        }
        finally
        {
            _together = null;
        }
        if (all.Count == 0) return;
        _loot = new EventLootData(all.Merge(), location, source);
        Show(isListed: _loot.Result.Count() > 1);
    }

    /// <summary>As a list that is read, or in flight.</summary>
    void Show(bool isListed, IReadOnlyList<Vector3>? starts = null, SceneObject? end = null, bool isMask = false)
    {
        _evtAfterLoot.Raise(_loot);
        if (isListed || _loot.Result.Any(loot => !_soLootEffect2.Keys.Contains(loot.Type))) ShowList();
        else
        {
            _soLootEffect2.Effect(_loot.Result, starts, end, isMask);
            _evtLootSuccess.Raise(false);
        }
        _evtAfterShowUILootDone.Raise(_loot);
    }

    /// <summary>For rewards that come in a stream: their icons join those that fly already.</summary>
    public List<LootData> LootCumulative(IEnumerable<LootData> loots, Location location, string source, SceneObject? end = null, bool isMask = false)
    {
        List<LootData> raw = [.. loots];
        if (RequireUI > 0)
        {
            _soLootEffect2.EffectCumulative(raw.Where(loot => loot.Type is LootType.SoarToNewHeight or LootType.CityRacePoint), end, isMask);
            return _soLootSaveFactory.Loot(raw, location, source, true);
        }
        var granted = Grant(raw, location, source, all => _soLootSaveFactory.Loot(all, location, source, true));
        if (RequireUI > 0)
        {
            _isTold = false;
            Hear(_evtHideView, OnRevealHidden);
        }
        else
        {
            _evtAfterLoot.Raise(_loot);
            _soLootEffect2.EffectCumulative(granted, end, isMask);
        }
        _evtAfterShowUILootDone.Raise(_loot);
        return granted;
    }

    List<LootData> Grant(List<LootData> raw, Location location, string source, Func<List<LootData>, List<LootData>> grant)
    {
        _evtBeforeLoot.Raise(new EventLootData(raw, location, source));
        var granted = grant(raw);
        _loot = new EventLootData(granted, location, source);
        Reveal(raw);
        return granted;
    }

    /// <summary>One view for each sort of box; the finest chest stands for all.</summary>
    void Reveal(List<LootData> raw)
    {
        (RequireUI, _isBrief) = (0, true);
        if (GameScene.Instance is null) return;
        List<LootData> result = [.. _loot.Result];
        if (Finest<ChestData>(raw, chest => chest.Type) is { } chest) Open<UIOpenChest>(new ChestOpenData(chest, result), ChestOrder);
        if (Finest<GearBoxData>(raw, _ => ChestType.None) is { } gear) Open<UIOpenGearBox>(new GearBoxOpenData(gear, result), GearOrder);
        if (Finest<SkinBoxData>(raw, _ => ChestType.None) is { } skin) Open<UIOpenSkinBox>(new SkinBoxOpenData(skin, result), SkinOrder);
        RequireUI += _cachePuzzleBox.Count;
        RevealPuzzleBox();
        if (Finest<ChestAutomateData>(raw, chest => chest.Type) is { } automate) Open<UIOpenChestAutomate>(new ChestOpenAutomateData(automate, result), AutomateOrder);
    }

    /// <summary>Of equal ones the last.</summary>
    static T? Finest<T>(List<LootData> raw, Func<T, ChestType> rank) where T : BaseLootData =>
        raw.Select(loot => loot.Data).OfType<T>().Reverse().MaxBy(rank);

    /// <summary>A reveal that had nothing to show has closed already and doesn't count.</summary>
    void Open<V>(object data, int order) where V : UIView
    {
        if (GameScene.Instance?.Show<V>(data) is not { IsShow: true } view) return;
        view.SetSorting(order);
        RequireUI++;
    }

    void RevealPuzzleBox()
    {
        while (_cachePuzzleBox.Count > 0)
        {
            var (_, box) = _cachePuzzleBox.GetAt(_cachePuzzleBox.Count - 1);
            _cachePuzzleBox.RemoveAt(_cachePuzzleBox.Count - 1);
            if (GameScene.Instance?.Show<UIOpenPuzzleBox>(new PuzzleBoxOpenData(box.PuzzleBox, box.Fragments.ToLootData())) is { IsShow: true } view)
            {
                view.SetSorting(PuzzleOrder);
                return;
            }
            RequireUI--;
        }
    }

    void OnPuzzleBox(EventLootPuzzleBoxData box)
    {
        var known = _cachePuzzleBox.GetValueOrDefault(box.PuzzleBox.Id);
        _cachePuzzleBox[box.PuzzleBox.Id] = new EventLootPuzzleBoxData(box.PuzzleBox, [.. known?.Fragments ?? [], .. box.Fragments]);
    }

    void OnRevealHidden(UIView view)
    {
        if (view is not IOpenView) return;
        RequireUI--;
        _isBrief &= view is UIOpenCards { IsBrief: true };
        // Only its own end makes room for the next box: others can lie above an open one.
        if (view is UIOpenPuzzleBox) RevealPuzzleBox();
        if (RequireUI > 0) return;
        StopHearing(_evtHideView, OnRevealHidden);
        if (!_isTold)
        {
            Show(isListed: !IsTrifle);
            return;
        }
        _evtAfterLoot.Raise(_loot);
        _evtLootSuccess.Raise(true);
        _evtAfterShowUILootDone.Raise(_loot);
    }

    /// <summary>The sixth list in a few minutes was read by nobody. Whoever has bought a chest or won it in a fight wants to look at all of it.</summary>
    bool IsTrifle => _isBrief && _loot.Location is Location.Mission or Location.Map or Location.Reward
        && _loot.Result.Count() <= Few && GameScene.Instance is { Ground: null };

    void ShowList()
    {
        Hear(_evtHideView, OnListHidden);
        GameScene.Instance?.Show<UILoot>(_loot.Result.ToList());
    }

    void OnListHidden(UIView view)
    {
        if (view is not UILoot) return;
        StopHearing(_evtHideView, OnListHidden);
        _evtLootSuccess.Raise(true);
    }
}
