namespace Brindlemoor.Game;

/// <summary>Shows on a hero's figure what he wears, in the colours of its picture.</summary>
public static class WornGear
{
    const string Edge = "Edge";

    /// <summary>Where a piece is seen, and as what. Of weapons and charms each role has its own.</summary>
    static readonly (GearSlot Slot, HeroBattleRole? Role, string Place, string Piece)[] Pieces =
    [
        (GearSlot.Weapon, HeroBattleRole.Tank, "Shield", "Lid"), (GearSlot.Weapon, HeroBattleRole.Damage, "ToolFar", "WornSaw"), (GearSlot.Weapon, HeroBattleRole.Support, "ToolFar", "WornLadle"),
        (GearSlot.Armor, null, "Armor", "Armor"), (GearSlot.Hand, null, "GloveNear", "Hand"), (GearSlot.Hand, null, "GloveFar", "Hand"), (GearSlot.Hand, null, "GloveFingers", "Fingers"),
        (GearSlot.Accessory, HeroBattleRole.Tank, "Accessory", "Brick"), (GearSlot.Accessory, HeroBattleRole.Damage, "Accessory", "Tooth"),
        (GearSlot.Accessory, HeroBattleRole.Support, "Accessory", "Lamp"),
    ];

    /// <summary>By its kind. The others are white, or have their colours already.</summary>
    static readonly IReadOnlyDictionary<int, string> Colors = new Dictionary<int, string>
    {
        [0] = "#8E97B8", [3] = "#D68F52", [4] = "#F85A46", [5] = "#8E5BE0", [6] = "#FF9D38", [7] = "#9A6CDC", [9] = "#C86A58", [11] = "#FFC93C",
    };

    /// <summary>To be called when he has put on an outfit: that takes off what was shown before.</summary>
    /// <param name="isOn">False while his clothes are looked at.</param>
    /// <param name="tried">He shows himself in it, instead of what he wears there.</param>
    public static void Show(Skeleton figure, int heroId, bool isOn = true, GearData? tried = null)
    {
        if (!DataManager.Base.HeroBattle.Dictionary.TryGetValue(heroId, out var fighter) || !DataManager.Save.HeroGear.HeroGear.TryGetValue(heroId, out var worn)) return;
        foreach (var (slot, role, place, piece) in Pieces)
        {
            if (role is not null && role != fighter.Role) continue;
            var gear = tried is not null && SOWardrobe.SlotOf(tried) == slot ? tried : isOn ? worn[slot].GetGear() : null;
            figure.ShowAttachment(place, gear is null ? null : piece);
            // Its outline stays as dark as that of the figure.
            figure.ShowAttachment(place + Edge, gear is null ? null : piece + Edge);
            if (gear is not null) figure.Tint(place, Color.Hex(Colors.GetValueOrDefault(gear.Id, "#FFFFFF")));
        }
    }
}
