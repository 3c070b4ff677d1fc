namespace Brindlemoor.Game;

/// <summary>
/// Gives rewards so that the player sees them: chests and boxes are opened, all else flies to its counter or is celebrated in
/// a list. What comes while a chest is open is granted in silence; a feast joins the list that follows.
/// </summary>
public sealed class SOLootShow : SOEntity
{
    const int ChestOrder = 501, GearOrder = 502, SkinOrder = 503, PuzzleOrder = 504, AutomateOrder = 505;

    static readonly RunStatic<SOLootShow?> Current = new();

    Event<EventLootData> _evtBeforeLoot = null!, _evtAfterLoot = null!, _evtAfterShowUILootDone = null!;
    Event<bool> _evtLootSuccess = null!;
    Event<UIView> _evtHideView = null!;
    Event<EventLootPuzzleBoxData> _evtLootOnePuzzle = null!;
    SOLootEffect2 _soLootEffect2 = null!;
    SOLootSaveFactory _soLootSaveFactory = null!;
    readonly OrderedDictionary<int, EventLootPuzzleBoxData> _cachePuzzleBox = [];
    EventLootData _loot = new([], Location.None, "");
    /// <summary>What was opened for it, for the list.</summary>
    IReadOnlyList<OpenedBox> _opened = [];
    string? _feast;
    /// <summary>What was earned with a reward whose boxes were still to be opened.</summary>
    (List<LootData> Given, string Feast)? _following;
    /// <summary>What lay on cards that the player has turned.</summary>
    readonly List<LootData> _seen = [];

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
    /// <param name="feast">What the list is called that celebrates it. Without one, what flies to its counter needs no list.</param>
    /// <param name="grant">Grants in place of this object: it answers what was received and takes out what can't be given.</param>
    public List<LootData> Loot(IEnumerable<LootData> loots, Location location, string source, IReadOnlyList<Vector3>? starts = null, SceneObject? end = null, bool isMask = false,
        Func<List<LootData>, List<LootData>>? grant = null, string? feast = null)
    {
        List<LootData> raw = [.. loots];
        grant ??= all => _soLootSaveFactory.Loot(all, location, source, true);
        if (RequireUI > 0)
        {
            var silent = grant(raw);
            if (feast is not null) _following = (silent, feast);
            return silent;
        }
        _feast = feast;
        Tell(raw, location, source);
        _cachePuzzleBox.Clear();
        var granted = Grant(raw, location, source, grant);
        if (RequireUI > 0)
        {
            Hear(_evtHideView, OnRevealHidden);
            return granted;
        }
        // Of a chest that nobody wanted to see opened the list tells what was in it.
        if (feast is not null || raw.Exists(static loot => loot.Data is ChestData) || granted.Exists(loot => !_soLootEffect2.Keys.Contains(loot.Type)))
        {
            // Whoever joined comes in when one has read for what.
            ShowList();
            _evtAfterLoot.Raise(_loot);
        }
        else
        {
            _evtAfterLoot.Raise(_loot);
            Fly(granted, starts, end, isMask);
            _evtLootSuccess.Raise(false);
        }
        _evtAfterShowUILootDone.Raise(_loot);
        return granted;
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
        _feast = null;
        Tell(raw, location, source);
        var granted = Grant(raw, location, source, all => _soLootSaveFactory.Loot(all, location, source, true));
        if (RequireUI > 0) Hear(_evtHideView, OnRevealHidden);
        else
        {
            _evtAfterLoot.Raise(_loot);
            _soLootEffect2.EffectCumulative(granted, end, isMask);
        }
        _evtAfterShowUILootDone.Raise(_loot);
        return granted;
    }

    void Tell(List<LootData> raw, Location location, string source) => _evtBeforeLoot.Raise(new EventLootData(raw, location, source));

    List<LootData> Grant(List<LootData> raw, Location location, string source, Func<List<LootData>, List<LootData>> grant)
    {
        var granted = grant(raw);
        _loot = new EventLootData(granted, location, source);
        _opened = OpenedBox.Of(raw);
        Reveal(raw);
        return granted;
    }

    /// <summary>One view for each sort of box; the finest chest stands for all.</summary>
    void Reveal(List<LootData> raw)
    {
        RequireUI = 0;
        _seen.Clear();
        if (GameScene.Instance is null) return;
        // Of a feast with several the list tells at once what was in them.
        if (_feast is not null && raw.Count(IsBox) > 1) return;
        // One list tells of all that comes together.
        var areSeveral = raw.Count(IsBox) > 1;
        if (areSeveral) UIOpenCards.BeBrief();
        List<LootData> result = [.. _loot.Result];
        if (Finest<ChestData>(raw, chest => chest.Type) is { Type: var chest }) Open<UIOpenChest>(new ChestOpenData(new() { Type = chest, Value = _opened[0].Count }, result, _feast is not null), ChestOrder);
        if (Finest<GearBoxData>(raw, _ => ChestType.None) is { } gear) Open<UIOpenGearBox>(new GearBoxOpenData(gear, result, areSeveral), GearOrder);
        if (Finest<SkinBoxData>(raw, _ => ChestType.None) is { } skin) Open<UIOpenSkinBox>(new SkinBoxOpenData(skin, result), SkinOrder);
        RequireUI += _cachePuzzleBox.Count;
        RevealPuzzleBox();
        if (Finest<ChestAutomateData>(raw, chest => chest.Type) is { } automate) Open<UIOpenChestAutomate>(new ChestOpenAutomateData(automate, result), AutomateOrder);
    }

    static bool IsBox(LootData loot) => loot.Data is ChestData or GearBoxData or SkinBoxData or ChestAutomateData;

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
        if (view is UIOpenCards cards) _seen.AddRange(cards.Seen);
        // Only its own end makes room for the next box: others can lie above an open one.
        if (view is UIOpenPuzzleBox) RevealPuzzleBox();
        if (RequireUI > 0) return;
        StopHearing(_evtHideView, OnRevealHidden);
        _evtAfterLoot.Raise(_loot);
        if (_following is var (given, feast)) (_loot, _feast, _following) = (_loot with { Result = [.. _loot.Result, .. given] }, feast, null);
        ShowList();
        _evtAfterShowUILootDone.Raise(_loot);
    }

    /// <summary>His poster has said already that he joins.</summary>
    static bool IsOnPoster(LootData loot) => loot.Data is HeroFragmentData { Value: 1 } card && UIHeroFragmentItem.HasJoined(card) && GameScene.Instance?.IsShow<UINewHero>() == true;

    void Fly(List<LootData> granted, IReadOnlyList<Vector3>? starts, SceneObject? end, bool isMask)
    {
        if (granted.Exists(IsOnPoster)) (granted, starts) = (granted.FindAll(static loot => !IsOnPoster(loot)), null);
        if (granted.Count > 0) _soLootEffect2.Effect(granted, starts, end, isMask);
    }

    void ShowList()
    {
        // Chests that the player has seen opened don't stand beside what wasn't in them.
        if (GameScene.Instance?.View<UILoot>(isShow: false) is { } page) page.Opened = _seen.Count > 0 ? [] : _opened;
        Hear(_evtHideView, OnListHidden);
        // Where each card has told all, or for him alone, a list would say it twice. Else it is complete: what is missing there would seem lost.
        var isUntold = _loot.Result.Any(loot => !_seen.Exists(seen => seen.Value >= loot.Value && loot.Same(seen)) && !IsOnPoster(loot));
        var list = GameScene.Instance?.Show<UILoot>(isUntold ? _loot.Result.ToList() : []);
        if (_feast is { } feast && list is { IsShow: true }) list.Call(feast);
    }

    void OnListHidden(UIView view)
    {
        if (view is not UILoot) return;
        StopHearing(_evtHideView, OnListHidden);
        _evtLootSuccess.Raise(true);
    }
}
