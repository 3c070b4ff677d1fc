namespace Brindlemoor.Game;

// Amounts that are drawn and compared.
static partial class Constant
{
    /// <summary>How many a chest gives: the least, and each further one by chance.</summary>
    public static int NumberGachaAutomate(ChestAutomateHeroConfigEntity data)
    {
        var count = data.Min;
        for (var more = data.Min; more < data.Max; more++)
            if (RandomSource.Range(0, 100) < data.RatioRandom) count++;
        return count;
    }

    /// <summary>Whether one list of materials covers another.</summary>
    public static bool CheckMaterialRequirements(List<MaterialData> dataCurrent, List<MaterialData> dataRequire) =>
        dataRequire.TrueForAll(need => need.Value <= (dataCurrent.Find(held => held.Type == need.Type)?.Value ?? 0));
}
