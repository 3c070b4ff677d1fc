namespace Brindlemoor.Art;

public static partial class Studio
{
    static readonly Lazy<(IReadOnlyList<Family> Families, IReadOnlyList<Engine.RigData> Rigs)> People = new(() =>
    {
        var folk = new Wardrobe("Folk");
        // one body for everybody who works; the game asks for it by gender
        var worker = Human.Rig("Worker/0", folk, VillageMoves.All, Villagers.All.Select((v, i) => ($"{i}", v)));
        return ([new("Folk", folk.Drawings, 12)], [worker, worker with { Name = "Worker/1" }]);
    });

    static IEnumerable<Family> PeopleFamilies => People.Value.Families;
    static IEnumerable<Engine.RigData> PeopleRigs => People.Value.Rigs;
}
