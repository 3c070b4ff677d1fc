namespace Brindlemoor.Economy;

/// <summary>
/// A land of the campaign: where its line begins and ends, how many followers each enemy brings, and who comes to its twenty fights.
/// Its boss leads the last. The line is the level of an average enemy. It follows those heroes whom a player of half an hour a day
/// has by then: "campaign" fights it through. Never change a single fight, always the line.
/// </summary>
record Land(string Name, (double From, double To) Line, int Troops, string[] Fights)
{
    /// <summary>How much more the Court has practised its skills here.</summary>
    public int Practice { get; init; }

    /// <summary>
    /// A new face comes first among his own kind, then beside somebody known, then in a mixed five; each fifth fight shows what he
    /// is for. Each land asks for another team than the one before.
    /// </summary>
    public static readonly Land[] All =
    [
        new("The Unpaid Path", (15, 34), 0,
        [
            "clerk", "goose", "bailiff", "goose clerk", "bailiff clerk",
            "rat", "rat rat", "goose goose clerk", "bailiff rat clerk", "goose goose clerk clerk",
            "rat rat clerk", "bailiff bailiff clerk", "goose rat clerk clerk", "bailiff goose clerk clerk", "bailiff goose clerk clerk rat",
            "rat rat rat", "goose goose clerk clerk", "bailiff rat clerk clerk", "goose goose clerk rat clerk", "bailiff clerk rat",
        ]),
        new("Bailiff's Bridge", (27, 35), 1,
        [
            "seal seal seal", "goose goose clerk clerk", "rat rat clerk clerk", "seal goose clerk clerk", "seal rat rat clerk clerk",
            "thrower thrower thrower", "bailiff rat thrower thrower", "goose goose thrower clerk", "seal rat thrower thrower rat", "seal seal thrower thrower rat",
            "seal bailiff draught clerk", "goose goose draught rat", "seal rat draught thrower", "goose rat draught thrower thrower", "seal goose draught thrower rat",
            "rat rat rat rat", "seal bailiff thrower thrower clerk", "goose goose rat draught thrower", "seal bailiff draught thrower rat", "seal draught thrower",
        ]),
        new("Tollgate Wood", (27, 57), 1,
        [
            "archer archer archer", "bailiff bailiff archer archer", "rat goose owl clerk", "bailiff seal archer archer owl", "bailiff rat archer archer owl",
            "witch witch witch", "bailiff seal witch archer", "seal seal witch owl", "goose rat clerk witch owl", "bailiff bailiff witch archer owl",
            "bailiff seal fiddler clerk", "rat goose fiddler thrower", "bailiff goose archer archer fiddler", "seal bailiff witch fiddler owl", "bailiff rat fiddler owl thrower",
            "rat rat rat owl", "bailiff bailiff witch witch thrower", "seal goose archer archer fiddler", "rat seal witch fiddler owl", "bailiff seal fiddler archer",
        ]),
        new("The Frozen Files", (62, 61), 3,
        [
            "bailiff goose collector clerk", "bailiff goose clerk clerk archer", "porter porter porter", "porter seal clerk clerk collector", "bailiff porter clerk clerk collector",
            "goose goose clerk clerk clerk", "bailiff rat archer archer collector", "porter seal clerk rat collector", "seal bailiff clerk archer archer", "bailiff bailiff clerk clerk clerk",
            "rat rat rat collector clerk", "porter goose archer archer collector", "goose porter clerk clerk archer", "bailiff seal clerk collector witch", "porter porter clerk clerk collector",
            "bailiff goose clerk clerk", "goose goose archer collector collector", "bailiff porter clerk witch archer", "seal porter clerk archer collector", "seal porter collector",
        ]),
        new("Icicle Row", (58, 61), 0,
        [
            "ice ice ice", "seal bailiff ice ice", "goose bailiff ice ice thrower", "bailiff rat ice archer thrower", "seal goose ice ice thrower",
            "usher usher usher", "usher goose archer thrower", "usher bailiff ice archer ice", "bailiff usher thrower ice archer", "usher usher ice ice thrower",
            "imp imp imp", "bailiff seal imp imp", "usher seal imp imp archer", "seal usher imp ice thrower", "usher usher imp ice ice",
            "thrower thrower thrower", "goose usher ice imp thrower", "bailiff archer thrower ice imp", "usher usher ice imp thrower", "seal usher ice",
        ]),
        new("Overdue Pass", (58, 79), 1,
        [
            "ox ox ox", "ox seal thrower witch", "ox bailiff thrower archer", "bailiff seal thrower collector archer", "ox ox thrower archer seal",
            "knight knight knight", "knight seal archer archer", "knight ox thrower ice", "knight seal thrower thrower archer", "knight ox thrower archer ice",
            "ox seal nurse archer", "knight ox nurse archer", "ox bailiff nurse witch", "knight seal nurse collector thrower", "ox knight nurse nurse collector",
            "usher usher nurse thrower", "ox ox nurse thrower archer", "knight seal nurse archer thrower", "ox knight nurse collector archer", "knight nurse thrower",
        ]),
        new("The Cold Counting House", (85, 92), 2,
        [
            "mole mole mole", "mole seal clerk clerk", "bailiff goose clerk witch archer", "mole porter clerk witch seal", "mole mole clerk witch witch",
            "snuffer snuffer snuffer", "bailiff usher snuffer clerk", "knight goose snuffer witch", "mole seal snuffer clerk witch", "knight mole snuffer clerk witch",
            "mole seal poet witch", "seal knight snuffer poet witch", "ox usher clerk clerk poet", "mole usher snuffer poet witch", "knight mole snuffer snuffer poet",
            "porter porter porter snuffer", "seal bailiff snuffer nurse witch", "mole knight witch witch poet", "mole ox snuffer witch poet", "knight mole snuffer",
        ]) { Practice = 2 },
        new("The Landlord's Stairs", (88, 105), 2,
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
