namespace Brindlemoor.Game.Battle;

/// <summary>
/// Finds the best group without weighing each. What a folk gives depends on nothing but how many of it there are: so groups are looked at
/// by their mix of folks, the most promising first, and whoever can't catch up with the best any more is left out.
/// </summary>
sealed class GroupSearch
{
    /// <param name="Most">What each candidate adds to the worth of such a group at most.</param>
    /// <param name="Weigh">The worth of one of them.</param>
    public readonly record struct Mix(float[] Most, Func<int[], float> Weigh);

    readonly int[] _group;
    readonly List<(Mix Mix, Part[] Parts, float AtMost)> _mixes = [];
    int[] _best = [];
    float _worth = float.NegativeInfinity;

    /// <summary>Those of one folk, who adds most first, and the sums of what they add.</summary>
    sealed record Part(int[] Places, float[] Sums, int Count)
    {
        public float AtMost(int from, int count) => Sums[from + count] - Sums[from];
    }

    GroupSearch(int size) => _group = new int[size];

    /// <param name="folks">Of each candidate.</param>
    /// <param name="judge">Knows what goes for all groups with the same folks as this one.</param>
    public static int[] Find(HeroBattleFaction[] folks, int size, Func<int[], Mix> judge)
    {
        var search = new GroupSearch(size);
        search.Gather([.. folks.Index().GroupBy(static one => one.Item, static one => one.Index).Select(static folk => folk.ToArray())], [], judge);
        foreach (var (mix, parts, atMost) in search._mixes.OrderByDescending(static mix => mix.AtMost))
            if (atMost > search._worth) search.Choose(mix, parts, 0, 0, 0, 0);
        return search._best;
    }

    /// <summary>All mixes that begin with so many of the first folks.</summary>
    void Gather(int[][] folks, int[] counts, Func<int[], Mix> judge)
    {
        var left = _group.Length - counts.Sum();
        if (counts.Length < folks.Length)
        {
            for (var count = 0; count <= Math.Min(left, folks[counts.Length].Length); count++) Gather(folks, [.. counts, count], judge);
            return;
        }
        if (left > 0) return;
        var mix = judge([.. folks.Zip(counts).SelectMany(static folk => folk.First.Take(folk.Second))]);
        Part[] parts = [.. folks.Zip(counts).Where(static folk => folk.Second > 0).Select(folk => Order(folk.First, folk.Second, mix.Most))];
        _mixes.Add((mix, parts, parts.Sum(static part => part.AtMost(0, part.Count))));
    }

    static Part Order(int[] folk, int count, float[] most)
    {
        int[] places = [.. folk];
        Array.Sort(places, (one, other) => most[other].CompareTo(most[one]) is not 0 and var order ? order : one.CompareTo(other));
        var sums = new float[places.Length + 1];
        for (var i = 0; i < places.Length; i++) sums[i + 1] = sums[i] + most[places[i]];
        return new(places, sums, count);
    }

    /// <param name="folk">Whose part is chosen now; so many of it are, and the next comes from so far behind.</param>
    /// <param name="sum">What those who are chosen already add at most.</param>
    void Choose(Mix mix, Part[] parts, int folk, int chosen, int from, float sum)
    {
        if (folk == parts.Length)
        {
            var worth = mix.Weigh(_group);
            if (worth > _worth) (_best, _worth) = ([.. _group], worth);
            return;
        }
        var (part, place, others) = (parts[folk], chosen, 0f);
        for (var before = 0; before < folk; before++) place += parts[before].Count;
        for (var after = folk + 1; after < parts.Length; after++) others += parts[after].AtMost(0, parts[after].Count);
        var missing = part.Count - chosen;
        for (; from + missing <= part.Places.Length && sum + part.AtMost(from, missing) + others > _worth; from++)
        {
            _group[place] = part.Places[from];
            var with = sum + part.AtMost(from, 1);
            if (missing > 1) Choose(mix, parts, folk, chosen + 1, from + 1, with);
            else Choose(mix, parts, folk + 1, 0, 0, with);
        }
    }
}
