namespace Brindlemoor.Game;

/// <summary>Remembers for the reveal which fragments of the puzzle became pieces, because the player had them.</summary>
public sealed class SOLootPuzzleFragment : SOEntity
{
    readonly Dictionary<PuzzleFragmentSave, PuzzlePiceData> _stack = [];
    Event<EventLootData> _evtBeforeLoot = null!;

    public override void Init()
    {
        base.Init();
        _stack.Clear();
    }

    public override void Enter()
    {
        base.Enter();
        Hear(_evtBeforeLoot, _stack.Clear);
    }

    public void Stack(PuzzleFragmentSave fragment, PuzzlePiceData pieces)
    {
        if (_stack.TryGetValue(fragment, out var stacked)) stacked.Increase(pieces.Value);
        else _stack.Add(fragment, pieces.Clone());
    }

    public bool IsNew(PuzzleFragmentSave fragment) => !_stack.ContainsKey(fragment);
    public PuzzlePiceData? Confirm(PuzzleFragmentSave fragment) => _stack.GetValueOrDefault(fragment);
}

/// <summary>Pieces, for which the puzzle's rewards are exchanged.</summary>
public sealed class SOLootSavePuzzlePice : SOLootSaveStock<PuzzlePiceData>
{
    protected override void Keep(PuzzlePiceData data, Location location, string source) => data.Saves.IncreasePice(location, source, data);
}

/// <summary>Fragments of pictures. Whatever the player has already becomes pieces.</summary>
public sealed class SOLootSavePuzzleFragment : SOLootSaveStock<PuzzleFragmentData>
{
    SOLootPuzzleFragment _soLootPuzzleFragment = null!;
    Event<PuzzleFragmentData> _evtImagePuzzleCompleteData = null!;

    protected override void Keep(PuzzleFragmentData data, Location location, string source)
    {
        var spare = data.Clone();
        if (!data.FragmentSave.IsCollect)
        {
            Collect(data, location, source);
            spare.Value--;
        }
        if (spare.Value <= 0) return;
        var pieces = spare.ToPiceData();
        data.CollectSave.IncreasePice(location, source, pieces);
        _soLootPuzzleFragment.Stack(data.FragmentSave, pieces);
    }

    void Collect(PuzzleFragmentData data, Location location, string source)
    {
        var wasComplete = data.ImageSave.HasReward;
        data.CollectSave.IncreaseFragment(location, source, data);
        if (wasComplete || !data.ImageSave.HasReward) return;
        _evtImagePuzzleCompleteData.Raise(data);
        this.PostEvent(EventID.StackMission, new MissionStackEventData(MissionStackType.CompletePuzzleImage, data));
    }
}

/// <summary>Fragments that are drawn.</summary>
public sealed class SOLootSavePuzzleFragmentRandom : SOLootSaveBase<PuzzleFragmentRandomData>
{
    SOLootSavePuzzleFragment _soLootSavePuzzleFragment = null!;

    protected override List<LootData> LootSuccess(PuzzleFragmentRandomData data, Location location, string source) => Loot(data.Gacha(), location, source);

    public List<LootData> Loot(IEnumerable<PuzzleFragmentData> fragments, Location location, string source) =>
        Each(_soLootSavePuzzleFragment, fragments, location, source);
}

/// <summary>
/// Boxes of fragments. Two of them have rules of their own: the third always holds something good and gets kinder after each
/// one without anything new; the fourth always holds something new.
/// </summary>
public sealed class SOLootSavePuzzleBox : SOLootSaveBase<PuzzleBoxData>
{
    const int KindBox = 3, NewBox = 4;
    const int GoodStar = 3, BestStar = 6;
    /// <summary>A table without good fragments must not hold the game up.</summary>
    const int MostDraws = 1000;
    /// <summary>How much more than its share the last missing fragment of a picture gets.</summary>
    const float RatioLastNew = 0.8f;

    static readonly float[] RatioNotNew = [0.33f, 0.66f, 1];

    SOLootSavePuzzleFragmentRandom _soLootSavePuzzleFragmentRandom = null!;
    Event<EventLootData> evtLootPuzzleBox = null!;
    Event<EventLootPuzzleBoxData> _evtLootOnePuzzle = null!;

    protected override Event<EventLootData> EvtLoot => evtLootPuzzleBox;

    static PuzzleCollectSave Collection => DataManager.Save.RemotePuzzleEvent.Collect!;

    protected override List<LootData> LootSuccess(PuzzleBoxData data, Location location, string source)
    {
        Goals.Done(RequireType.OpenPuzzleBox, data, data.Value);
        Goals.Done(RequireType.OpenPuzzleBoxFixed, data, data.Value);
        return [.. data.Extract().SelectMany(box => Open(box, location, source))];
    }

    List<LootData> Open(PuzzleBoxData box, Location location, string source)
    {
        var missing = Collection.NotCollect;
        var draws = box.Gacha();
        foreach (var draw in draws) draw.CheckRandom();
        if (box.Id == KindBox) BeKind(draws);
        var fragments = draws.SelectMany(draw => draw.Gacha()).ToList();
        if (box.Id == NewBox && missing.Count > 0 && fragments.Count > 0)
        {
            var target = PickMissing(missing);
            var replaced = fragments.Random()!;
            (replaced.Image, replaced.Index) = (target.Image, target.Index);
        }
        if (!fragments.Exists(f => missing.Exists(m => m.Image == f.Image && m.Index == f.Index))) Collection.AddNotNew(box.Id);
        var received = _soLootSavePuzzleFragmentRandom.Loot(fragments, location, source);
        _evtLootOnePuzzle.Raise(new EventLootPuzzleBoxData(box, fragments));
        return received;
    }

    /// <summary>At least one fragment is good, and the first good one that can still be new tends to be.</summary>
    static void BeKind(List<PuzzleFragmentRandomData> draws)
    {
        for (var i = 0; i < MostDraws && !draws.Exists(draw => draw.Star >= GoodStar); i++)
            foreach (var draw in draws)
            {
                draw.Star = -1;
                draw.CheckRandom();
            }
        var table = DataManager.Base.Puzzle.Collect[Collection.Id];
        if (draws.Find(draw => draw.Star >= GoodStar && table.IsRemainNew(draw.Star)) is { } chosen)
            chosen.New = RatioNotNew[Math.Min(Collection.GetNotNew(KindBox), RatioNotNew.Length - 1)];
    }

    /// <summary>The best fragments come first, then those that finish a picture.</summary>
    static PuzzleFragmentSave PickMissing(List<PuzzleFragmentSave> missing)
    {
        var best = missing.FindAll(fragment => fragment.FragmentSetup.Star == BestStar);
        if (best.Count > 0) return best.Random()!;
        var last = missing.GroupBy(fragment => fragment.Image).Where(image => image.Count() == 1).SelectMany(image => image).ToList();
        if (last.Count == 0 || last.Count == missing.Count) return missing.Random()!;
        var others = missing.Except(last).ToList();
        var share = 1f / missing.Count;
        var ofOther = share - RatioLastNew / others.Count;
        if (share + RatioLastNew / last.Count >= 1 || ofOther <= 0) return last.Random()!;
        return MathExtension.RandomInRange(ofOther * others.Count) ? others.Random()! : last.Random()!;
    }
}
