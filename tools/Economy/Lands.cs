namespace Brindlemoor.Economy;

/// <summary>
/// A land of the campaign: how many followers each enemy brings, and who comes to its twenty fights, five in a line. A new face comes
/// first among his own kind, or with those whom he shields, then beside somebody known; the last of each line shows what he is for.
/// The land's boss leads the very last. How strong they are "reach" measures, and "powers" how well they must know their skills for it.
/// </summary>
record Land(string Name, int Troops, string Plan)
{
    static readonly Dictionary<string, Foe> Kinds = Roster.Foes.Where(foe => !Roster.IsBoss(foe)).ToDictionary(foe => foe.Kind);

    /// <summary>So long somebody takes who comes three times a day. At first each visit brings a new face; later ones are won with whom he has raised.</summary>
    public double Days { get; init; } = 1.5;

    /// <summary>Five who are right for this land. Most who come here are of the folk that theirs has the better of.</summary>
    public string[] Right { get; init; } = [];

    public Foe[][] Fights { get; } = [.. Plan.Split([',', '\n']).Select(static fight => Read(fight).ToArray())];

    /// <summary>Each land asks for another team than the one before.</summary>
    public static readonly Land[] All =
    [
        new("The Unpaid Path", 0, """
            clerk, goose, bailiff, goose clerk, bailiff goose
            4 rat, rat goose 2 clerk, 2 goose 2 clerk, bailiff rat 2 clerk, 2 goose 2 clerk
            bailiff rat clerk, 2 bailiff clerk, goose rat 2 clerk, bailiff goose 2 clerk, bailiff goose 2 clerk rat
            3 rat, 3 goose clerk, bailiff rat 2 clerk, 2 goose 2 clerk rat, rat 3 clerk
            """),
        new("Bailiff's Bridge", 1, """
            3 seal, 2 goose 2 clerk, 2 rat 2 clerk, seal goose 2 clerk, seal 2 rat 2 clerk
            3 thrower, bailiff goose 2 thrower, 2 goose 2 thrower, seal 2 goose 2 thrower, 2 seal 2 thrower goose
            seal bailiff draught thrower, 2 goose draught thrower, seal goose draught thrower, 2 goose draught 2 thrower, seal 2 goose draught thrower
            2 seal goose, seal bailiff 3 thrower, bailiff goose draught 2 thrower, seal bailiff draught thrower goose, seal draught thrower
            """) { Right = ["Captain Bess", "Gusta", "Mirren", "Lio", "Marlo"] },
        new("Tollgate Wood", 1, """
            3 archer, bailiff rat 2 archer, rat goose owl clerk, 2 rat 2 archer, bailiff rat 2 archer owl
            4 witch, bailiff rat witch archer, 2 bailiff witch owl, rat goose archer witch owl, 2 bailiff witch archer owl
            bailiff rat fiddler archer, rat goose fiddler witch, bailiff goose 2 archer fiddler, 2 bailiff witch fiddler owl, bailiff rat fiddler owl witch
            3 rat owl, 2 bailiff 2 witch archer, 2 rat archer witch fiddler, 2 rat witch fiddler owl, bailiff rat fiddler archer
            """) { Right = ["Tinna", "Hrok", "Juna", "Nell", "Gorm"] },
        new("The Frozen Files", 1, """
            bailiff goose collector clerk, porter goose 3 clerk, 3 porter, porter 2 clerk collector, goose porter 2 clerk collector
            2 goose 3 clerk, goose rat 2 clerk collector, 2 porter clerk archer collector, goose porter clerk 2 archer, 2 porter 3 clerk
            3 rat collector clerk, 2 goose 2 clerk collector, 3 goose 2 clerk, goose porter clerk collector witch, 2 porter 2 clerk collector
            porter goose 2 clerk, 2 porter clerk 2 collector, goose porter 2 clerk witch, 3 porter clerk collector, 2 porter collector
            """) { Right = ["Hob", "Wim", "Kavi", "Ludmi", "Sorrel"] },
        new("Icicle Row", 0, """
            3 ice, seal goose 2 ice, goose bailiff 3 ice, 2 rat 3 ice, seal goose 2 ice thrower
            3 usher, usher goose 2 ice, usher bailiff 3 ice, 2 usher 2 ice thrower, 2 usher 3 ice
            3 imp, goose usher 2 imp, usher goose 2 imp ice, usher goose imp ice thrower, 2 usher 2 imp ice
            3 usher ice, bailiff usher ice 2 imp, goose usher imp 2 ice, 2 usher 2 ice imp, 2 usher ice
            """) { Days = 4.5, Right = ["Captain Bess", "Gusta", "Dame Orla", "Lio", "Pellam"] },
        new("Overdue Pass", 1, """
            3 ox, 2 ox draught archer, ox bailiff draught archer, ox bailiff draught 2 archer, 2 ox seal draught archer
            knight 2 archer, knight ox draught archer, knight bailiff draught archer, knight ox draught 2 archer, knight 2 ox draught archer
            ox knight nurse archer, knight ox 2 nurse, 2 ox nurse draught, 2 knight nurse draught archer, ox knight 2 nurse archer
            ox knight nurse, 2 ox nurse draught archer, knight ox nurse draught archer, ox knight 2 nurse draught, knight nurse archer
            """) { Days = 2.5, Right = ["Tolvar", "Old Mull", "Pela", "Hrok", "Gorm"] },
        new("The Cold Counting House", 1, """
            3 mole, 2 mole 2 clerk, mole bailiff 2 clerk witch, mole porter 2 clerk witch, 2 mole clerk 2 witch
            3 snuffer, mole porter snuffer clerk, 2 mole snuffer witch, mole porter snuffer 2 clerk, 2 mole snuffer 2 clerk
            mole porter poet clerk, mole knight 2 snuffer poet, mole porter 2 clerk poet, 2 mole snuffer poet witch, 2 mole 2 snuffer poet
            3 porter snuffer, mole porter snuffer poet clerk, mole knight snuffer clerk poet, 2 mole snuffer clerk poet, 2 mole snuffer
            """) { Days = 2.5, Right = ["Wim", "Ludmi", "Imani", "Kavi", "Sorrel"] },
        new("The Landlord's Stairs", 1, """
            4 twins, rat goose owl 2 thrower, seal goose draught thrower rat, twins seal owl fiddler thrower, twins usher fiddler owl thrower
            3 cook, cook bailiff 2 clerk archer, bailiff porter clerk collector archer, cook twins 2 archer collector, cook porter 2 clerk collector
            2 ice imp archer, usher goose ice thrower archer, twins usher ice imp thrower, cook usher ice 2 archer, twins usher 2 ice imp
            ox knight nurse witch, cook knight nurse collector witch, twins ox nurse snuffer witch, ox mole snuffer poet witch, twins poet nurse
            """) { Days = 2.5 },
    ];

    /// <summary>The enemies in a text like "2 goose clerk".</summary>
    public static IEnumerable<Foe> Read(string who)
    {
        var times = 1;
        foreach (var word in who.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (char.IsDigit(word[0])) times = int.Parse(word);
            else
            {
                for (; times > 0; times--) yield return Kinds[word];
                times = 1;
            }
    }
}
