namespace Brindlemoor.Economy;

/// <summary>
/// A land of the campaign: how many followers each enemy brings, and who comes to its twenty fights. Its boss leads the last. How strong
/// they are "reach" measures.
/// </summary>
record Land(string Name, int Troops, string[] Fights)
{
    /// <summary>How much more the Court has practised its skills here.</summary>
    public int Practice { get; init; }

    /// <summary>Five who are right for this land. Most who come here are of the folk that theirs has the better of.</summary>
    public string[] Right { get; init; } = [];

    /// <summary>
    /// A new face comes first among his own kind, then beside somebody known, then in a mixed five; each fifth fight shows what he
    /// is for. Each land asks for another team than the one before.
    /// </summary>
    public static readonly Land[] All =
    [
        new("The Unpaid Path", 0,
        [
            "clerk", "goose", "bailiff", "goose clerk", "bailiff clerk",
            "rat", "rat rat", "goose goose clerk", "bailiff rat clerk", "goose goose clerk clerk",
            "rat rat clerk", "bailiff bailiff clerk", "goose rat clerk clerk", "bailiff goose clerk clerk", "bailiff goose clerk clerk rat",
            "rat rat rat", "goose goose clerk clerk", "bailiff rat clerk clerk", "goose goose clerk rat clerk", "bailiff clerk rat",
        ]),
        new("Bailiff's Bridge", 1,
        [
            "seal seal seal", "goose goose clerk clerk", "rat rat clerk clerk", "seal goose clerk clerk", "seal rat rat clerk clerk",
            "thrower thrower thrower", "bailiff goose thrower thrower", "goose goose thrower thrower", "seal goose thrower thrower goose", "seal seal thrower thrower goose",
            "seal bailiff draught thrower", "goose goose draught goose", "seal goose draught thrower", "goose goose draught thrower thrower", "seal goose draught thrower goose",
            "seal seal goose", "seal bailiff thrower thrower thrower", "goose goose thrower draught thrower", "seal bailiff draught thrower goose", "seal draught thrower",
        ]) { Right = ["Captain Bess", "Gusta", "Mirren", "Lio", "Marlo"] },
        new("Tollgate Wood", 1,
        [
            "archer archer archer", "bailiff bailiff archer archer", "rat goose owl clerk", "bailiff rat archer archer owl", "bailiff rat archer archer owl",
            "witch witch witch", "bailiff rat witch archer", "bailiff bailiff witch owl", "rat goose archer witch owl", "bailiff bailiff witch archer owl",
            "bailiff rat fiddler archer", "rat goose fiddler witch", "bailiff goose archer archer fiddler", "bailiff bailiff witch fiddler owl", "bailiff rat fiddler owl witch",
            "rat rat rat owl", "bailiff bailiff witch witch archer", "bailiff goose archer archer fiddler", "rat bailiff witch fiddler owl", "bailiff rat fiddler archer",
        ]) { Right = ["Tinna", "Hrok", "Juna", "Nell", "Gorm"] },
        new("The Frozen Files", 3,
        [
            "bailiff goose collector clerk", "porter goose clerk clerk clerk", "porter porter porter", "porter goose clerk clerk collector", "goose porter clerk clerk collector",
            "goose goose clerk clerk clerk", "goose rat clerk clerk collector", "porter porter clerk archer collector", "goose porter clerk archer archer", "porter goose clerk clerk clerk",
            "rat rat rat collector clerk", "porter goose clerk clerk collector", "goose porter clerk clerk clerk", "goose porter clerk collector witch", "porter porter clerk clerk collector",
            "porter goose clerk clerk", "porter porter clerk collector collector", "goose porter clerk witch clerk", "porter porter clerk clerk collector", "porter porter collector",
        ]) { Right = ["Hob", "Wim", "Kavi", "Ludmi", "Sorrel"] },
        new("Icicle Row", 0,
        [
            "ice ice ice", "seal goose ice ice", "goose bailiff ice ice ice", "rat rat ice ice ice", "seal goose ice ice ice",
            "usher usher usher", "usher goose ice ice", "usher bailiff ice ice ice", "usher usher ice ice thrower", "usher usher ice ice ice",
            "imp imp imp", "goose usher imp imp", "usher goose imp imp ice", "usher goose imp ice thrower", "usher usher imp imp ice",
            "usher usher usher ice", "bailiff usher ice imp imp", "goose usher imp ice ice", "usher usher ice ice imp", "usher usher ice",
        ]) { Right = ["Captain Bess", "Gusta", "Dame Orla", "Lio", "Pellam"] },
        new("Overdue Pass", 1,
        [
            "ox ox ox", "ox ox draught archer", "ox bailiff draught archer", "ox bailiff draught archer archer", "ox ox seal draught archer",
            "knight knight knight", "knight ox draught archer", "knight knight draught archer", "knight ox draught archer archer", "knight ox ox draught archer",
            "ox knight nurse archer", "knight ox nurse nurse", "ox ox nurse draught", "knight knight nurse draught archer", "ox knight nurse nurse archer",
            "ox ox ox nurse", "ox ox nurse draught archer", "knight ox nurse draught archer", "ox knight nurse nurse draught", "knight nurse archer",
        ]) { Right = ["Tolvar", "Old Mull", "Pela", "Hrok", "Gorm"] },
        new("The Cold Counting House", 2,
        [
            "mole mole mole", "mole mole clerk clerk", "mole bailiff clerk clerk witch", "mole porter clerk clerk witch", "mole mole clerk witch witch",
            "snuffer snuffer snuffer", "mole porter snuffer clerk", "mole mole snuffer witch", "mole porter snuffer snuffer clerk", "mole mole snuffer snuffer clerk",
            "mole porter poet clerk", "mole knight snuffer snuffer poet", "mole porter clerk clerk poet", "mole mole snuffer poet witch", "mole mole snuffer snuffer poet",
            "porter porter porter snuffer", "mole porter snuffer poet clerk", "mole knight snuffer clerk poet", "mole mole snuffer clerk poet", "mole mole snuffer",
        ]) { Practice = 2, Right = ["Wim", "Ludmi", "Imani", "Kavi", "Sorrel"] },
        new("The Landlord's Stairs", 2,
        [
            "twins twins twins", "rat goose owl thrower thrower", "seal goose draught thrower rat", "twins seal owl fiddler thrower", "twins usher fiddler owl thrower",
            "cook cook cook", "cook bailiff clerk clerk archer", "bailiff porter clerk collector archer", "cook twins archer archer collector", "cook porter clerk clerk collector",
            "ice imp archer", "usher goose ice thrower archer", "twins usher ice imp thrower", "cook usher ice archer thrower", "twins usher ice ice imp",
            "ox knight nurse witch", "cook knight nurse collector witch", "twins ox nurse snuffer witch", "knight mole snuffer poet witch", "twins poet nurse",
        ]),
    ];

    static readonly Dictionary<string, Foe> Kinds = Roster.Foes.Where(foe => !Roster.IsBoss(foe)).ToDictionary(foe => foe.Kind);

    /// <summary>The enemies in a text like "goose clerk".</summary>
    public static IEnumerable<Foe> Read(string who) => who.Split(' ').Select(kind => Kinds[kind]);
}
