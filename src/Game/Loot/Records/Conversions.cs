namespace Brindlemoor.Game;

// Records that are worth something else.

partial class MaterialFixData
{
    /// <summary>What skills and boosts of the side village make of one of a good. They tell, while there is such a village.</summary>
    public static RunStatic<Func<MaterialType, double>?> Factor { get; } = new();

    public MaterialData ToMaterialData() => new() { Type = Type, Value = ((Factor.Value?.Invoke(Type) ?? 1) * Value).ToDouble() };
}

partial class MaterialMinuteData
{
    /// <summary>The good itself. Source keeps the minutes, for those who show them.</summary>
    public MaterialData ToMaterialData(double valueMul = 1, bool max = false, bool source = false) =>
        new() { Type = Type, Value = ((PerMinute(valueMul, max) ?? 0) * Value).ToDouble(), Source = source ? Value : 0 };
}

partial class RandomMaterialMinuteData
{
    public MaterialMinuteData ToMaterialMinute() => new() { Type = SORandomConstructionProductUnlock.Instance!.Random(), Value = Value };
}

partial class MaterialMinuteMapData
{
    /// <summary>The minutes of the good at that place.</summary>
    public MaterialData ToMaterialData(IReadOnlyList<MaterialData> materialDatas, int index) =>
        new() { Type = materialDatas[index].Type, Value = (materialDatas[index].Value * Value).ToDouble() };
}

partial class SkinHeroData
{
    /// <summary>Nobody can buy an outfit with another one.</summary>
    public override bool IsEnough() => Save is { } save && !save.ListSkinOwned.Contains(SkinId) && !DataManager.Base.SkinHero.GetSkinHero(HeroId, SkinId, out _);

    /// <summary>What it is worth to somebody who has it already.</summary>
    public MaterialData ToMaterialData() => SkinWorth.InGems(Value);
}

partial class SkinVillagerData
{
    public override bool IsEnough() => !DataManager.Save.SkinVillager.HaveSkin(SkinId) && !DataManager.Base.SkinVillager.HaveSkin(SkinId);

    /// <summary>What it is worth to somebody who has it already.</summary>
    public MaterialData ToMaterialData() => SkinWorth.InGems(Value);
}

static class SkinWorth
{
    const double Gems = 100;

    /// <summary>A text without a number means one outfit, not none.</summary>
    public static MaterialData InGems(double skins) => new() { Type = MaterialType.Gem, Value = Math.Max(skins, 1) * Gems };

    /// <summary>A second one of the same outfit became gems, and stands as such beside the first.</summary>
    public static IEnumerable<LootData> Once(LootData loot)
    {
        if (loot.Data is not (SkinHeroData or SkinVillagerData) || loot.Value <= 1) return [loot];
        var first = loot.Clone();
        first.SetValue(1);
        return [first, InGems(loot.Value - 1).ToLootData()];
    }
}

partial class PuzzleFragmentData
{
    public int CollectID => IsCollect ? Collect : DataManager.Save.RemotePuzzleEvent.Data.Id;
    public PuzzleCollectSave CollectSave => DataManager.Save.RemotePuzzleEvent.Collect!;
    public PuzzleImageSave ImageSave => CollectSave.Image[Image];
    public PuzzleFragmentSave FragmentSave => ImageSave.Fragment[Index];
    public PuzzleFragmentSetup FragmentSetup => DataManager.Base.Puzzle.Collect[CollectID].Image[Image].Fragment[Index];

    /// <summary>What the fragments are worth to somebody who has them already.</summary>
    public PuzzlePiceData ToPiceData() => new() { Collect = CollectID, Value = Value * DataManager.Base.Puzzle.Fragment[FragmentSetup.Star].Pice };
}

partial class PuzzlePiceData
{
    public int CollectID => IsCollect ? Collect : DataManager.Save.RemotePuzzleEvent.Data.Id;
    public PuzzleCollectSave Saves => DataManager.Save.RemotePuzzleEvent.Collect!;
    public PuzzlePiceData Save => Saves.Pice;

    public override bool IsEnough() => Save.IsEnough(Value);

    public void Consume(Location location, string source)
    {
        Saves.SubtractPice(location, source, this);
        Saves.Save();
    }
}

partial class PuzzleImageData
{
    public PuzzleImageSave Save => DataManager.Save.RemotePuzzleEvent.Collect!.Image[Id];
    public PuzzleImageEntity Entity => Images[Id];

    List<PuzzleImageEntity> Images => DataManager.Base.Puzzle.Collect[Collect].Image;

    /// <summary>Goes on to the next picture, from the last one to the first.</summary>
    public void NextData() => Id = (Id + 1) % Images.Count;
    public void PrevData() => Id = (Id + Images.Count - 1) % Images.Count;
    public void SetRoyal(bool isRoyal) => IsRoyal = isRoyal;
}
