namespace Brindlemoor.Game;

/// <summary>
/// The order in which heroes are shown. Those who are there: the best first. Those to come: in the order in which the road leads to them.
/// </summary>
public sealed class CollectionHeroComparer : IComparer<Hero>
{
    public static readonly CollectionHeroComparer Collected = new(true), NotCollected = new(false);

    readonly bool _isCollected;

    CollectionHeroComparer(bool isCollected) => _isCollected = isCollected;

    public static CollectionHeroComparer Of(bool isCollected) => isCollected ? Collected : NotCollected;

    /// <summary>Equals come in the reverse order: whoever joined last stands first.</summary>
    public List<Hero> Sort(IEnumerable<Hero> heroes) => [.. heroes.Reverse().Order(this)];

    public int Compare(Hero? x, Hero? y)
    {
        if (x is null || y is null) return (x is null).CompareTo(y is null);
        var (a, b) = (x.HeroSave!, y.HeroSave!);
        return _isCollected
            ? (b.Level, b.Star, b.Rarity).CompareTo((a.Level, a.Star, a.Rarity))
            : (x.HeroEntity!.MapUnlock, a.Id).CompareTo((y.HeroEntity!.MapUnlock, b.Id));
    }
}
