/// <summary>The picture puzzle that runs or came last, and how far the player is.</summary>
public sealed partial class RemotePuzzleEventSave : BaseDataSave, INextDay, IPuzzle
{
    const int FirstCollection = 5;

    public PuzzleCollectSave? Collect;
    /// <summary>The new puzzle is still to be announced.</summary>
    public bool IsShowNewPuzzle;
    public PuzzleEventData Data = new() { Id = FirstCollection };
    /// <summary>The progress that the player last saw.</summary>
    public double MotionPuzzle;
    /// <summary>All pictures were finished once, and it goes on with the royal ones.</summary>
    public bool IsRoyal;
    public bool IsCompleteAllPicture;
    public EndPuzzleSave EndPuzzle = new();

    public bool IsEnable => Data.Status == RemotePuzzleEventStatus.Go;
    /// <summary>Rewards hold fragments; a royal puzzle ends that with its last picture.</summary>
    public bool IsReward => IsEnable && !(IsRoyal && Collect is { AllCollect: true });

    public void NextDay() { }
    public void PuzzleInit() { }
    public void PuzzleClear() { }
}

/// <summary>One collection of pictures.</summary>
public sealed partial class PuzzleCollectSave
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

    /// <summary>How many fragments of all pictures are found.</summary>
    public double Process => Image.Values.Sum(image => image.CountCollect);
    public bool AllCollect => Image.Values.All(image => image.AllCollect);
}

/// <summary>One picture.</summary>
public sealed partial class PuzzleImageSave
{
    public int Index;
    public int Collect;
    public List<PuzzleFragmentSave> Fragment = [];
    /// <summary>Finished; its reward is due.</summary>
    public bool HasReward;

    public int CountCollect => Fragment.Count(fragment => fragment.IsCollect);
    public bool AllCollect => CountCollect == Fragment.Count;
}

/// <summary>One fragment of a picture.</summary>
public sealed partial class PuzzleFragmentSave
{
    public int Index;
    public int Image;
    public int Collect;
    public bool IsCollect;
    public bool IsNew;
}

/// <summary>Whether a milestone was claimed.</summary>
public sealed partial class PuzzleMilestoneSave
{
    public int Claim = -1;

    public bool IsClaimed => Claim >= 0;
}

/// <summary>Rewards of a puzzle that has ended.</summary>
public sealed class EndPuzzleSave
{
    public List<int> RewardImages = [];
    public List<int> RewardMilestone = [];
}
