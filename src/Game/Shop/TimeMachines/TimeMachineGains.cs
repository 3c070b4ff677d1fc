namespace Brindlemoor.Game;

/// <summary>What a time machine brings: the village's work of so many minutes, at once.</summary>
static class TimeMachineGains
{
    public static List<LootData> Of(TimeMachineEntity machine, double count)
    {
        var minutes = machine.Minutes * count;
        List<LootData> gains = [.. Assets.Get<SOVillageWork>().Skip(minutes).Merge().Select(static good => good.ToLootData())];
        if (DataManager.Save.Tutorial.Has(Lesson.WimsPlace)) gains.Add(Elixir(Math.Max(Assets.Get<Variable<double>>("idleSpeed").Value * minutes, machine.Min * count)));
        return gains;
    }

    /// <summary>What the player came for stands first, then what there is most of.</summary>
    public static List<LootData> For(IReadOnlyList<LootData> missing, TimeMachineEntity machine, double count)
    {
        var wanted = missing.Select(static loot => loot.Data).OfType<MaterialData>().Select(static good => good.Type).ToList();
        return [.. Of(machine, count).OrderBy(loot => loot.Data is MaterialData good && wanted.IndexOf(good.Type) is var place and >= 0 ? place : int.MaxValue)];
    }

    /// <summary>The first good of which there wouldn't be enough even then, and how much there would be.</summary>
    public static (MaterialData Good, double Then)? Short(IReadOnlyList<LootData> missing, IReadOnlyList<LootData> gains)
    {
        foreach (var good in missing.Select(static loot => loot.Data).OfType<MaterialData>())
            if (Then(good, gains) is var then && then < good.Value) return (good, then);
        return null;
    }

    public static double Then(MaterialData good, IReadOnlyList<LootData> gains) =>
        Math.Floor(good.Save.Value + gains.Sum(gain => gain.Data is MaterialData made && made.Type == good.Type ? made.Value : 0));

    static LootData Elixir(double value) => new MaterialData { Type = MaterialType.YellowStar, Value = Math.Ceiling(value) }.ToLootData();
}
