namespace Brindlemoor.Game;

partial class Proposal
{
    /// <summary>Whose great fire burns only until the storm is over.</summary>
    bool _isStoked;

    static TemperatureSave Sky => DataManager.Save.Temperature;
    static bool IsStorm => Sky.SnowStormStatus == TemperatureSnowStormStatus.Doing;

    /// <summary>Before a storm there is time to fetch fuel. Once it is here, a hot fire keeps hands warm.</summary>
    Idea? Storm(FurnaceConstruction furnace)
    {
        if (!IsStorm && !UIToastSnowStorm.IsComing || Fire.State == FurnaceType.Boost) return null;
        var fuel = UIToastSnowStorm.FuelFor(furnace);
        if (!fuel.IsEnough())
            return IsStorm ? null : new(Localisation.Get("Storm/Prepare", fuel.Value.Show(), fuel.Type.ToNameText(), fuel.Save.Value.Show()), "Storm/Fetch", "Storm/Risk", "Sign/Snow", () => Fetch(fuel, furnace));
        return !IsStorm ? null : new(Localisation.Get("Storm/Offer", fuel.Value.Show(), fuel.Type.ToNameText()), "Storm/Stoke", "Fire/Stay", "Furnace/Boost", () =>
        {
            _isStoked = true;
            furnace.SetState(FurnaceType.Boost);
        });
    }

    static void Fetch(MaterialData fuel, FurnaceConstruction furnace)
    {
        if (!GetMore.Open(new DataGetMore(TypeGetMore.NotBuildConstruction, new List<LootData> { fuel.ToLootData() }))) furnace.Press?.Click();
    }

    void CalmDown()
    {
        if (!_isStoked || IsStorm) return;
        _isStoked = false;
        if (Fire.State == FurnaceType.Boost) Fire.SetState(FurnaceType.Normal);
    }
}
