using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>All gear of a box side by side, and what the team has from it.</summary>
public sealed class GearSpread : MonoEntity
{
    const float Room = 1000, Largest = 2.2f;

    UIReward _things = null!;
    SOWardrobe _soWardrobe = null!;

    /// <summary>The team is better off with some of it, and can wear it at once.</summary>
    public bool CanWear { get; private set; }

    public string Use => CanWear ? Localisation.Get("Gear/ForTeam", MathF.Round(Odds.GainOfGear(LineupGear.Sent)).Show()) : Localisation.Get("Gear/ToBag");

    public void Set(List<LootData> gear)
    {
        _things.SetWithin(gear, Room, Largest);
        foreach (var (thing, card) in _things.ListItems.Zip(gear))
            if (card.Value == 1) thing.SetAmount("");
        CanWear = LineupGear.IsHelpedBy(gear);
    }

    public void Clear()
    {
        _things.Clear();
        CanWear = false;
    }

    /// <returns>Who wears it now.</returns>
    public string Wear()
    {
        CanWear = false;
        return LineupGear.Dress(_soWardrobe);
    }

    internal static SceneObject Build(out GearSpread spread)
    {
        spread = new GearSpread();
        return LootRow.Build(out spread._things, look: LootIcons.NamedOnDark).With(spread);
    }
}
