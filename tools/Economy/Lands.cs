namespace Brindlemoor.Economy;

/// <summary>
/// A land of the campaign: how many followers each enemy brings, and who comes to its twenty fights. Its boss leads the last. How strong
/// they are "reach" measures.
/// </summary>
record Land(string Name, int Troops, string[] Fights)
{
    /// <summary>How much more the Court has practised its skills here.</summary>
    public int Practice { get; init; }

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
            "thrower thrower thrower", "bailiff rat thrower thrower", "goose goose thrower clerk", "seal rat thrower thrower rat", "seal seal thrower thrower rat",
            "seal bailiff draught clerk", "goose goose draught rat", "seal rat draught thrower", "goose rat draught thrower thrower", "seal goose draught thrower rat",
            "rat rat rat rat", "seal bailiff thrower thrower clerk", "goose goose rat draught thrower", "seal bailiff draught thrower rat", "seal draught thrower",
        ]),
        new("Tollgate Wood", 1,
        [
            "archer archer archer", "bailiff bailiff archer archer", "rat goose owl clerk", "bailiff rat archer archer owl", "bailiff rat archer archer owl",
            "witch witch witch", "bailiff rat witch archer", "bailiff bailiff witch owl", "rat goose archer witch owl", "bailiff bailiff witch archer owl",
            "bailiff rat fiddler archer", "rat goose fiddler witch", "bailiff goose archer archer fiddler", "bailiff bailiff witch fiddler owl", "bailiff rat fiddler owl witch",
            "rat rat rat owl", "bailiff bailiff witch witch archer", "bailiff goose archer archer fiddler", "rat bailiff witch fiddler owl", "bailiff rat fiddler archer",
        ]),
        new("The Frozen Files", 3,
        [
            "bailiff goose collector clerk", "bailiff goose clerk clerk clerk", "porter porter porter", "porter bailiff clerk clerk collector", "bailiff porter clerk clerk collector",
            "goose goose clerk clerk clerk", "bailiff rat clerk clerk collector", "porter porter clerk archer collector", "bailiff porter clerk archer archer", "porter bailiff clerk clerk clerk",
            "rat rat rat collector clerk", "porter goose clerk clerk collector", "goose porter clerk clerk clerk", "bailiff porter clerk collector witch", "porter porter clerk clerk collector",
            "bailiff goose clerk clerk", "porter porter clerk collector collector", "bailiff porter clerk witch clerk", "porter porter clerk clerk collector", "porter porter collector",
        ]),
        new("Icicle Row", 0,
        [
            "ice ice ice", "seal bailiff ice ice", "goose bailiff ice ice ice", "rat rat ice ice ice", "seal goose ice ice ice",
            "usher usher usher", "usher goose ice ice", "usher bailiff ice ice ice", "usher usher ice ice archer", "usher usher ice ice ice",
            "imp imp imp", "bailiff usher imp imp", "usher seal imp imp ice", "usher usher imp ice thrower", "usher usher imp imp ice",
            "usher usher usher ice", "goose usher ice imp imp", "bailiff usher imp ice ice", "usher usher ice ice imp", "usher usher ice",
        ]),
        new("Overdue Pass", 1,
        [
            "ox ox ox", "ox ox draught thrower", "ox bailiff draught thrower", "ox bailiff draught thrower thrower", "ox ox seal draught thrower",
            "knight knight knight", "knight ox draught thrower", "knight knight draught thrower", "knight ox draught thrower thrower", "knight ox ox draught thrower",
            "ox knight nurse thrower", "knight ox nurse nurse", "ox ox nurse draught", "knight knight nurse draught thrower", "ox knight nurse nurse thrower",
            "ox ox ox nurse", "ox ox nurse draught thrower", "knight ox nurse draught thrower", "ox knight nurse nurse draught", "knight nurse thrower",
        ]),
        new("The Cold Counting House", 2,
        [
            "mole mole mole", "mole mole clerk clerk", "mole bailiff clerk clerk witch", "mole porter clerk clerk witch", "mole mole clerk witch witch",
            "snuffer snuffer snuffer", "mole porter snuffer clerk", "mole mole snuffer witch", "mole porter snuffer snuffer clerk", "mole mole snuffer snuffer clerk",
            "mole porter poet clerk", "mole knight snuffer snuffer poet", "mole porter clerk clerk poet", "mole mole snuffer poet witch", "mole mole snuffer snuffer poet",
            "porter porter porter snuffer", "mole porter snuffer poet clerk", "mole knight snuffer clerk poet", "mole mole snuffer clerk poet", "mole mole snuffer",
        ]) { Practice = 2 },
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
