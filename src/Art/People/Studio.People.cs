namespace Brindlemoor.Art;

public static partial class Studio
{
    static readonly Lazy<(IReadOnlyList<Family> Families, IReadOnlyList<Engine.RigData> Rigs)> People = new(() =>
    {
        var folk = new Wardrobe("Folk");
        // one body for everybody who works; the game asks for it by gender
        var worker = Human.Rig("Worker/0", folk, VillageMoves.All, Villagers.All.Select((v, i) => ($"{i}", v)));
        Hero[] heroes = [.. Heroes.All.OrderBy(h => h.Id)];
        var figures = heroes.Select(h => Human.Rig($"Hero/{h.Id}", folk, BattleMoves.Of(h.Style), [("0", h.Look), .. h.Outfits.Select(o => ($"{o.Skin}", o.Look))], h.Weapon));
        return ([new("Hero", [.. heroes.SelectMany(Portraits)], 10) { Apart = 3, Page = Family.Interface }, new("Folk", folk.Drawings, 12) { Page = Family.Village }], [worker, worker with { Name = "Worker/1" }, .. figures]);
    });

    static IEnumerable<Drawing> Portraits(Hero h) => h.Outfits.Prepend((Skin: 0, h.Look))
        .Select(o => new Drawing(o.Skin == 0 ? $"Hero/{h.Id}" : $"Hero/{h.Id}_{o.Skin}", () => h.Portrait(o.Look)) { Whole = true });

    static IEnumerable<Family> PeopleFamilies => People.Value.Families;
    static IEnumerable<Engine.RigData> PeopleRigs => People.Value.Rigs;
}
