namespace Brindlemoor.Game;

/// <summary>A fragment of a picture.</summary>
public sealed record PuzzleFragmentSetup(int Star, int Index, float Ratio);

/// <summary>A picture in fragments.</summary>
public sealed class PuzzleImageEntity
{
    public int Index { get; }
    public LootData Reward { get; }
    /// <summary>What it pays in a royal event.</summary>
    public LootData RewardRoyal { get; }
    public List<PuzzleFragmentSetup> Fragment { get; }

    public PuzzleImageEntity(DB_PuzzleCollect row, int index)
    {
        Index = index;
        var stars = row.Star;
        var ratios = row.Ratio;
        if (ratios.Length < stars.Length) throw new FormatException("every fragment needs a ratio");
        Fragment = [.. stars.Select((star, place) => new PuzzleFragmentSetup(star, place, ratios[place]))];
        Reward = new(row.Reward);
        RewardRoyal = new(row.RewardRoyal);
    }
}

/// <summary>What so many fragments pay.</summary>
public sealed class PuzzleMilestoneEntity(DB_PuzzleMilestone row, int index) : MilestoneEntity(index, row.Milestone, row.Reward.Loots())
{
    /// <summary>What it pays in a royal event.</summary>
    public List<LootData> RewardRoyal { get; } = row.RewardRoyal.Loots();

    public bool CheckMilestoneCanClaim() => !CheckMilestoneLock() && !CheckMilestoneClaimed();
    public bool CheckMilestoneClaimed() => Save.Milestones[Index].IsClaimed;
    public bool CheckMilestoneLock() => Save.Process < Milestone;

    static PuzzleCollectSave Save => DataManager.Save.RemotePuzzleEvent.Collect!;
}

/// <summary>What pieces are exchanged for.</summary>
public sealed class PuzzleExchangeEntity(DB_PuzzleExchange row, int index)
{
    public int Index { get; } = index;
    public int Exchange { get; } = row.Exchange;
    public LootData Reward { get; } = new(row.Reward);
    public int Limit { get; } = row.Limit;
}

/// <summary>A box of fragments.</summary>
public sealed class PuzzleBoxEntity(DB_PuzzleBox row, int index)
{
    public int Index { get; } = index;
    /// <summary>What is drawn when it opens.</summary>
    public PuzzleFragmentRandomData Fragment { get; } = new() { Value = row.Fragment };
    public RequireData Require { get; } = new(row.Require);
    /// <summary>How many the shop has; 0 for no limit.</summary>
    public int Limit { get; } = row.Limit;
}

/// <summary>A collection of pictures.</summary>
public sealed class PuzzleCollectEntity(int id)
{
    readonly SortedDictionary<int, List<PuzzleFragmentData>> _fragment = [];

    public int Id { get; } = id;
    public List<PuzzleImageEntity> Image { get; } = [];
    public List<PuzzleMilestoneEntity> Milestone { get; } = [];
    public List<PuzzleExchangeEntity> Exchange { get; } = [];
    public List<PuzzleBoxEntity> Box { get; } = [];
    public int MaxMilestone => Milestone[^1].Milestone;

    public void AddImage(DB_PuzzleCollect row)
    {
        var image = new PuzzleImageEntity(row, Image.Count);
        Image.Add(image);
        foreach (var fragment in image.Fragment)
        {
            if (!_fragment.TryGetValue(fragment.Star, out var same)) _fragment.Add(fragment.Star, same = []);
            same.Add(new() { Collect = Id, Image = image.Index, Index = fragment.Index, Value = 1 });
        }
    }

    public void AddMilestone(DB_PuzzleMilestone row) => Milestone.Add(new(row, Milestone.Count));
    public void AddExchange(DB_PuzzleExchange row) => Exchange.Add(new(row, Exchange.Count));
    public void AddBox(DB_PuzzleBox row) => Box.Add(new(row, Box.Count));
    public PuzzleImageEntity GetImageEntity(int index) => Image[index];

    /// <summary>
    /// Draws a fragment with so many stars, or with the next fewer that there are. A share of the odds goes over from
    /// fragments that the player has to those still missing; from 1 on only missing ones come.
    /// </summary>
    public PuzzleFragmentData Gacha(int star, float ratioNew)
    {
        var fragments = OfStar(star);
        var ratios = fragments.Select(RatioOf).ToArray();
        var held = fragments.Select(IsHeld).ToArray();
        var missing = held.Count(has => !has);
        if (ratioNew > 0 && missing > 0 && missing < held.Length)
        {
            var moved = ratios.Sum() * ratioNew;
            for (var i = 0; i < ratios.Length; i++)
            {
                if (ratioNew >= 1) ratios[i] = held[i] ? 0 : ratios[i];
                else ratios[i] = held[i] ? Math.Max(0, ratios[i] - moved / (held.Length - missing)) : ratios[i] + moved / missing;
            }
        }
        return fragments[Draw(ratios)].Clone();
    }

    /// <summary>Whether a fragment with so many stars is still missing.</summary>
    public bool IsRemainNew(int star) => _fragment.TryGetValue(star, out var fragments) && !fragments.TrueForAll(IsHeld);

    List<PuzzleFragmentData> OfStar(int star)
    {
        while (star > 1 && !_fragment.ContainsKey(star)) star--;
        return _fragment.GetValueOrDefault(star) ?? _fragment.First().Value;
    }

    // What has no odds must not come, not even when the draw hits the very edge.
    static int Draw(float[] ratios)
    {
        var possible = Enumerable.Range(0, ratios.Length).Where(i => ratios[i] > 0).ToArray();
        return possible.Length == 0 ? ratios.RandomIndex() : possible[MathExtension.RandomIndexRate([.. possible.Select(i => ratios[i])])];
    }

    float RatioOf(PuzzleFragmentData fragment) => Image[fragment.Image].Fragment[fragment.Index].Ratio;

    static bool IsHeld(PuzzleFragmentData fragment) =>
        DataManager.Save.RemotePuzzleEvent.Collect is { } save && save.Id == fragment.Collect
        && save.Image.TryGetValue(fragment.Image, out var image) && image.Fragment[fragment.Index].IsCollect;
}
