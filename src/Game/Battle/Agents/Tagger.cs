namespace Brindlemoor.Game.Battle;

/// <summary>A few words that tell what something is: "Hero", "Enemy", "Troop".</summary>
public sealed class Tagger(params IEnumerable<string> tags)
{
    public const string Hero = "Hero", Enemy = "Enemy", Troop = "Troop";

    readonly List<string> _tags = [.. tags.Distinct()];

    public IReadOnlyList<string> Tags => _tags;

    public void AddTag(string tag)
    {
        if (!HasTag(tag)) _tags.Add(tag);
    }

    public void RemoveTag(string tag) => _tags.Remove(tag);
    // There are one or two: a set would be slower.
    public bool HasTag(string tag) => _tags.Contains(tag);
    public bool HasAllOfTags(IEnumerable<string> tags) => tags.All(HasTag);
    public bool HasAnyOfTags(IEnumerable<string> tags) => tags.Any(HasTag);
}
