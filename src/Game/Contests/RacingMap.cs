namespace Brindlemoor.Game;

/// <summary>The rules of a race.</summary>
public sealed class RacingConfigEntity(DB_RacingConfig row, int id)
{
    public int Id { get; } = id;
    /// <summary>How many rivals come from each pool.</summary>
    public int[] Pool { get; } = row.Pool;
    /// <summary>Hours of the race, and until the next one.</summary>
    public int Duration { get; } = row.Duration;
    public int Cooldown { get; } = row.Cooldown;
    /// <summary>The rank and the orbs from which these rules come.</summary>
    public int Top { get; } = row.Top;
    public int MagicOrb { get; } = row.MagicOrb;
}

/// <summary>What a place pays.</summary>
public sealed class RacingGiftEntity(DB_RacingGift row, int top)
{
    readonly List<LootData> _reward = row.Reward.Loots();
    readonly List<LootData> _puzzle = row.Puzzle.Loots();
    readonly List<LootData> _sevenDay = row.SevenDay.Loots();

    /// <summary>The place, counted from 0.</summary>
    public int Top { get; } = top;

    /// <summary>The gift, with more in it while other events run.</summary>
    public List<LootData> Reward =>
    [
        .. _reward,
        .. DataManager.Save.SevenDay.IsEnable ? _sevenDay : [],
        .. DataManager.Save.RemotePuzzleEvent.IsReward ? _puzzle : [],
    ];
}

/// <summary>A rival of the race.</summary>
public sealed class RacingBotEntity(DB_RacingBot row)
{
    public int ScoreFirstHours { get; } = row.ScoreFirstHours;
    public int ScoreEnd { get; } = row.ScoreEnd;
    public (int X, int Y) ScoreStart { get; } = row.ScoreStart.Whole();
    /// <summary>What each hour after the first brings.</summary>
    public int ScoreIncreaseEnd => ScoreEnd - ScoreFirstHours;
}

/// <summary>The races of a side village.</summary>
public sealed class RacingMap
{
    readonly List<RacingConfigEntity> _config = [];
    readonly List<List<RacingGiftEntity>> _gift = [];
    RacingConfigEntity[]? _soft;

    public OrderedDictionary<int, List<RacingBotEntity>> Bot { get; } = [];

    public RacingConfigEntity CurrentConfig => _config[DataManager.Save.Racing.Id];
    public List<RacingGiftEntity> CurrentGift => _gift[DataManager.Save.Racing.Id];
    public List<RacingGiftEntity> PreviousGift => _gift[DataManager.Save.Racing.PreviousId];

    public void AddConfig(DB_RacingConfig row) => _config.Add(new(row, _config.Count));

    public void AddGift(DB_RacingGift row)
    {
        if (row.RacingId < 0 || row.RacingId > _gift.Count) throw new FormatException($"race {row.RacingId} comes before race {_gift.Count}");
        if (row.RacingId == _gift.Count) _gift.Add([]);
        _gift[row.RacingId].Add(new(row, _gift[row.RacingId].Count));
    }

    public void AddBot(DB_RacingBot row) => Bot.ListOf(row.Pool).Add(new(row));

    /// <summary>
    /// The rules of a race: the first ones for the first race, later ones by what the player has reached. Who has too few
    /// orbs for any gets the last, who ranks too high for any the first.
    /// </summary>
    public int CalculatorId(int index, int top, int magicOrb)
    {
        if (index == 0) return 0;
        _soft ??= [.. _config.OrderBy(rules => rules.Top)];
        var byOrbs = Array.FindIndex(_soft, rules => rules.MagicOrb <= magicOrb);
        var byRank = Array.FindLastIndex(_soft, rules => rules.Top <= top);
        return _soft[Math.Min(byOrbs < 0 ? _soft.Length - 1 : byOrbs, Math.Max(byRank, 0))].Id;
    }
}
