namespace Brindlemoor.Game;

/// <summary>How good a piece of gear is.</summary>
public enum GearRarity
{
    Common = 0, Uncommon = 1, Rare = 2, Epic = 3, Legendary = 4, Ultimate = 5,
}

/// <summary>Boxes that gear comes in.</summary>
public enum GearBoxRarity
{
    None = -1, Common = 0, Rare = 1, Epic = 2,
}

/// <summary>Where a hero wears gear.</summary>
public enum GearSlot
{
    Weapon = 0, Armor = 1, Hand = 2, Accessory = 3,
}

/// <summary>What gear must share to be fed to another piece.</summary>
public enum TypeConditionEvolveGear
{
    GearSlot = 0, HeroBattleRole = 1,
}
