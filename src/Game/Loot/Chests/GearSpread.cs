namespace Brindlemoor.Game;

/// <summary>All gear of a box side by side.</summary>
public sealed class GearSpread : MonoEntity
{
    const float Room = 1000, Largest = 2.2f;

    UIReward _things = null!;
    SOGearUpgrade _soGearUpgrade = null!;
    List<GearData> _gears = [];

    /// <summary>What it is good for; nothing where that comes only with more of it.</summary>
    public string Use => Mergeable is { Count: > 0 } gears ? Localisation.Get("Gear/CanMerge", string.Join(", ", gears.Select(GearText.Name).Distinct())) : "";

    /// <summary>With those that the player had there are enough for a better one.</summary>
    List<GearData> Mergeable => [.. _gears.Where(gear => DataManager.Save.Gear.GearCollect.Values.Any(piece => piece.Same(gear) && _soGearUpgrade.CanMerge(piece)))];

    public void Set(List<LootData> gear)
    {
        _things.SetWithin(gear, Room, Largest);
        foreach (var (thing, card) in _things.ListItems.Zip(gear))
            if (card.Value == 1) thing.SetAmount("");
        _gears = [.. gear.Select(static loot => loot.Data).OfType<GearData>()];
    }

    public void Clear() => _things.Clear();

    internal static SceneObject Build(out GearSpread spread)
    {
        spread = new GearSpread();
        return LootRow.Build(out spread._things, look: LootIcons.NamedOnDark).With(spread);
    }
}
