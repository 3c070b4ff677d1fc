/// <summary>The picture puzzle that runs or came last. Who finishes all pictures goes on with a royal puzzle.</summary>
public sealed class RemotePuzzleEventSave : BaseDataSave, INextDay, IPuzzle
{
    /// <summary>
    /// Used wherever the save holds no puzzle yet: by the initial Data and by both defaults in Fix.
    /// </summary>
    const int FirstCollection = 5;

    /// <summary>
    /// Null until Fix has run. The other methods use it with no null check, so Fix must come before
    /// any of them.
    /// </summary>
    public PuzzleCollectSave? Collect;
    /// <summary>The new puzzle is still to be announced.</summary>
    public bool IsShowNewPuzzle;
    public PuzzleEventData Data = new() { Id = FirstCollection };
    /// <summary>The progress that the player last saw.</summary>
    public double MotionPuzzle;
    public bool IsRoyal;
    /// <summary>
    /// Set by SetCompleteAllPicture and taken back by NewRoyalPuzzle or Clear. In between,
    /// ShowNewPuzzle reads it to know that the announcement leads to a royal puzzle.
    /// </summary>
    public bool IsCompleteAllPicture;
    /// <summary>
    /// Clear leaves this alone, so rewards noted by End outlast the clearing of the puzzle they
    /// came from.
    /// </summary>
    public EndPuzzleSave EndPuzzle = new();

    public bool IsEnable => Data.Status == RemotePuzzleEventStatus.Go;
    /// <summary>Rewards hold fragments; a royal puzzle ends that with its last picture.</summary>
    public bool IsReward => IsEnable && !(IsRoyal && Collect is { AllCollect: true });

    public override void Fix()
    {
        base.Fix();
        Data ??= new PuzzleEventData { Id = FirstCollection };
        // Only a missing collection is made. One that exists keeps its own Id even if Data names
        // another puzzle; PuzzleInit is what brings the two together.
        Collect ??= new PuzzleCollectSave { Id = FirstCollection };
        EndPuzzle ??= new EndPuzzleSave();
        Collect.Fix();
    }

    public override void Clear()
    {
        base.Clear();
        MotionPuzzle = 0;
        IsRoyal = IsCompleteAllPicture = false;
        Collect!.Clear();
    }

    public void NextDay()
    {
        // Openings are refilled only while the puzzle runs. One that starts later loses nothing by
        // this, as Init refills them too.
        if (IsEnable) Collect!.NextDay();
    }

    public void PuzzleInit()
    {
        // The Id comes first because Init reads its rows through Entity, which looks them up by
        // Id. Init only adds missing pictures and milestones, so the collection should have been
        // emptied by PuzzleClear, or old pictures with the same index would stay.
        Collect!.Id = Data.Id;
        Collect.Init();
        IsShowNewPuzzle = true;
        Dirty();
    }

    public void PuzzleClear() => Clear();

    public void SetData(PuzzleEventData data)
    {
        // Collect still belongs to the former puzzle after this, until PuzzleInit gives it the new
        // Id.
        Data = data;
        Dirty();
    }

    public void CheckStatus()
    {
        Data.CheckStatus();
        Dirty();
    }

    /// <summary>The royal puzzle is to be announced, but nothing comes after it.</summary>
    public void SetCompleteAllPicture()
    {
        IsCompleteAllPicture = true;
        if (!IsRoyal) IsShowNewPuzzle = true;
        Dirty();
    }

    /// <summary>The announcement was seen.</summary>
    public void ShowNewPuzzle()
    {
        // The royal puzzle begins only here, once the player has seen the announcement, so the
        // finished pictures and their unclaimed rewards stay until then. NewRoyalPuzzle doesn't
        // touch IsShowNewPuzzle, which is why it is reset below in both cases.
        if (IsCompleteAllPicture) NewRoyalPuzzle();
        IsShowNewPuzzle = false;
        Dirty();
    }

    /// <summary>
    /// Plays the same collection again, as its Id is kept: fragments, exchanges, openings,
    /// milestones and NotNew start over, and only the pieces are carried along.
    /// </summary>
    public void NewRoyalPuzzle()
    {
        // Clear sets the pieces to zero, so they are put aside first. With 40 pieces, Clear makes
        // it 0 and the assignment after Init makes it 40 again, without a PuzzlePiceChange event.
        var pieces = Collect!.Pice.Value;
        Collect.Clear();
        Collect.Init();
        Collect.Pice.Value = pieces;
        IsRoyal = true;
        IsCompleteAllPicture = false;
        // Without this, UpdateMotionPuzzle would ignore the new progress until it passed the old
        // one: after 50 fragments, the first new one gives 1 <= 50 and returns.
        MotionPuzzle = 0;
        Dirty();
        ResetPack();
    }

    public void UpdateMotionPuzzle()
    {
        if (Collect!.Process <= MotionPuzzle) return;
        MotionPuzzle = Collect.Process;
        Dirty();
    }

    /// <summary>The puzzle's offers can be had again, whatever became of them.</summary>
    public void ResetPack()
    {
        var offers = DataManager.Save.Package;
        foreach (var (type, offer) in offers.Dictionary)
            if (type.IsPuzzle()) offer.Clear();
    }

    /// <summary>Notes what wasn't claimed before the next puzzle begins.</summary>
    public void End()
    {
        // Has to run before Clear, which empties the milestones and pictures read here. Both lists
        // are added to without a look for duplicates, so a second call for the same puzzle would
        // note the same rewards twice.
        EndPuzzle.RewardMilestone.AddRange(Collect!.Entity.Milestone.Where(m => m.CheckMilestoneCanClaim()).Select(m => m.Index));
        EndPuzzle.RewardImages.AddRange(Collect.Image.Where(i => i.Value.HasReward).Select(i => i.Key));
        Dirty();
    }
}

/// <summary>One collection of pictures.</summary>
public sealed class PuzzleCollectSave
{
    public int Id;
    public Dictionary<int, PuzzleImageSave> Image = [];
    /// <summary>Exchanges left.</summary>
    public Dictionary<int, int> Exchange = [];
    /// <summary>Openings left today.</summary>
    public Dictionary<int, int> Box = [];
    public Dictionary<int, PuzzleMilestoneSave> Milestones = [];
    /// <summary>Openings of each box that brought nothing new.</summary>
    public Dictionary<int, int> NotNew = [];
    public PuzzlePiceData Pice = new();

    public PuzzleCollectEntity Entity => DataManager.Base.Puzzle.Collect[Id];

    /// <summary>How many fragments of all pictures are found.</summary>
    public double Process => Image.Values.Sum(image => image.CountCollect);
    public bool AnyCollect => Image.Values.Any(image => image.AnyCollect);
    /// <summary>
    /// True also when there are no pictures at all, as between Clear and the next Fix or Init.
    /// </summary>
    public bool AllCollect => Image.Values.All(image => image.AllCollect);
    /// <summary>
    /// A new list at each call, holding the saved fragments themselves. The puzzle box takes it
    /// before its draws are received, and can so still tell afterwards which of them were new.
    /// </summary>
    public List<PuzzleFragmentSave> NotCollect => [.. Image.Values.SelectMany(image => image.NotCollect)];
    public PuzzleImageSave GetImageSave(int index) => Image[index];

    /// <summary>A picture for each row, with all its fragments.</summary>
    public void Fix()
    {
        // Only adds what the rows have and the save lacks; progress in existing pictures is kept.
        foreach (var row in Entity.Image)
        {
            if (!Image.TryGetValue(row.Index, out var image)) Image[row.Index] = image = new PuzzleImageSave { Index = row.Index, Collect = Id };
            if (image.Fragment.FillTo(row.Fragment.Count, i => new PuzzleFragmentSave { Index = i, Image = row.Index, Collect = Id })) Dirty();
        }
    }

    /// <summary>A puzzle begins.</summary>
    public void Init()
    {
        Fix();
        // A row without a limit gets no entry, and Use passes over an index without one, so
        // nothing is counted for it.
        foreach (var row in Entity.Exchange.Where(row => row.Limit > 0)) Exchange[row.Index] = row.Limit;
        foreach (var row in Entity.Milestone) Milestones.TryAdd(row.Index, new PuzzleMilestoneSave());
        NextDay();
    }

    public void Clear()
    {
        Pice.Value = 0;
        Image.Clear();
        Exchange.Clear();
        Box.Clear();
        Milestones.Clear();
        NotNew.Clear();
        Dirty();
    }

    public void NextDay()
    {
        // Sets the number instead of adding to it, so unused openings don't pile up: with a limit
        // of 5 and 2 left, the next day has 5, not 7.
        foreach (var row in Entity.Box.Where(row => row.Limit > 0)) Box[row.Index] = row.Limit;
        Dirty();
    }

    public void IncreaseFragment(PuzzleFragmentData item)
    {
        // Gives one fragment whatever the item's Value is. The event is posted even if the player
        // had it already and CollectFragment changed nothing.
        Image[item.Image].CollectFragment(item.Index);
        this.PostEvent(EventID.PuzzleFragmentChange, item);
    }

    public void IncreaseFragment(Location location, string source, PuzzleFragmentData item)
    {
        IncreaseFragment(item);
        ResourceReport.OnEarn.Value?.Invoke(new ResourceEntry(LootType.PuzzleFragment, item.Value, item.Value, location, source, $"{item.Collect}-{item.Image}-{item.Index}"));
    }

    public void IncreasePice(PuzzlePiceData item) => IncreasePice(item.Value);
    public void IncreasePice(double value) => Change(() => Pice.Increase(value, true));

    public void IncreasePice(Location location, string source, PuzzlePiceData item)
    {
        IncreasePice(item);
        // Comes after the change, because the report holds the amount and also the pieces there
        // are now.
        ResourceReport.OnEarn.Value?.Invoke(new ResourceEntry(LootType.PuzzlePice, item.Value, Pice.Value, location, source, $"{item.Collect}"));
    }

    public void SubtractPice(PuzzlePiceData item) => SubtractPice(item.Value);
    public void SubtractPice(double value) => Change(() => Pice.Subtract(value, true));

    public void SubtractPice(Location location, string source, PuzzlePiceData item)
    {
        SubtractPice(item);
        ResourceReport.OnSpend.Value?.Invoke(new ResourceEntry(LootType.PuzzlePice, item.Value, Pice.Value, location, source, $"{item.Collect}"));
    }

    public void Exchanged(int index) => Use(Exchange, index);
    public void OpenBox(int index) => Use(Box, index);

    public void Checkin(PuzzleFragmentData item)
    {
        Image[item.Image].Fragment[item.Index].Checkin();
        Dirty();
    }

    /// <summary>The first opening counts double.</summary>
    public void AddNotNew(int boxId)
    {
        // The count goes 0, 2, 3 and so on. BeKind uses it as an index capped at 2, so a single
        // opening without anything new already takes its ratio from 0.33 to 1. Finding something
        // new doesn't lower it.
        NotNew[boxId] = NotNew.GetValueOrDefault(boxId, 1) + 1;
        Dirty();
    }

    public int GetNotNew(int boxId) => NotNew.GetValueOrDefault(boxId);

    public void Dirty() => DataManager.Save.RemotePuzzleEvent.Dirty();
    public void Save() => DataManager.Save.RemotePuzzleEvent.Save();
    public void SaveDirty() => DataManager.Save.RemotePuzzleEvent.SaveDirty();

    void Change(Action change)
    {
        // The event comes last, so that whoever hears it reads the new number of pieces.
        change();
        Dirty();
        this.PostEvent(EventID.PuzzlePiceChange, Id);
    }

    void Use(Dictionary<int, int> left, int index)
    {
        if (!left.ContainsKey(index)) return;
        left[index]--;
        Dirty();
    }
}

/// <summary>One picture.</summary>
public sealed class PuzzleImageSave
{
    public int Index;
    public int Collect;
    public List<PuzzleFragmentSave> Fragment = [];
    /// <summary>Finished; its reward is due.</summary>
    public bool HasReward;

    public bool AnyNew => CountNew > 0;
    public int CountNew => Fragment.Count(fragment => fragment.IsNew);
    public bool AnyCollect => CountCollect > 0;
    public int CountCollect => Fragment.Count(fragment => fragment.IsCollect);
    public bool AllCollect => CountCollect == Fragment.Count;
    public List<PuzzleFragmentSave> NotCollect => [.. Fragment.Where(fragment => !fragment.IsCollect)];

    /// <summary>The last fragment finishes the picture, and nothing of it is new any more.</summary>
    public void CollectFragment(int index)
    {
        // Without this, another copy of a fragment from a finished picture would set HasReward
        // again after the reward was claimed.
        if (Fragment[index].IsCollect) return;
        // Must precede the check of AllCollect, which counts this fragment too.
        Fragment[index].Receive();
        if (AllCollect)
        {
            HasReward = true;
            foreach (var fragment in Fragment) fragment.Checkin();
        }
        Dirty();
    }

    public void ClaimReward()
    {
        HasReward = false;
        Dirty();
    }

    public void Save() => DataManager.Save.RemotePuzzleEvent.Save();

    static void Dirty() => DataManager.Save.RemotePuzzleEvent.Dirty();
}

/// <summary>One fragment of a picture.</summary>
public sealed class PuzzleFragmentSave
{
    public int Index;
    public int Image;
    public int Collect;
    public bool IsCollect;
    public bool IsNew;

    /// <summary>
    /// Index is the fragment's place in both the saved list and the row's, so the order of
    /// fragments must not change.
    /// </summary>
    public PuzzleFragmentSetup FragmentSetup => DataManager.Base.Puzzle.Collect[Collect].Image[Image].Fragment[Index];

    public void Receive() => IsCollect = IsNew = true;
    public void Checkin() => IsNew = false;
}

/// <summary>Whether a milestone was claimed.</summary>
public sealed class PuzzleMilestoneSave
{
    /// <summary>
    /// Counts up from -1: the first claim makes it 0, which IsClaimed takes as claimed.
    /// </summary>
    public int Claim = -1;

    public bool IsClaimed => Claim >= 0;

    public void ClaimReward()
    {
        Claim++;
        DataManager.Save.RemotePuzzleEvent.Dirty();
    }
}

/// <summary>Rewards of a puzzle that has ended.</summary>
public sealed class EndPuzzleSave
{
    /// <summary>
    /// Holds the keys of pictures only, and the list below the indices of milestones; neither says
    /// which collection they came from.
    /// </summary>
    public List<int> RewardImages = [];
    public List<int> RewardMilestone = [];
}
