namespace Brindlemoor.Game;

partial class Proposal
{
    static TemperatureSave Sky => DataManager.Save.Temperature;
    static bool IsStorm => Sky.SnowStormStatus == TemperatureSnowStormStatus.Doing;

    /// <summary>Before a storm there is time to fetch fuel. Once it is here, a hot fire keeps hands warm.</summary>
    Idea? Storm(FurnaceConstruction furnace)
    {
        if (Fire.State == FurnaceType.Boost) return null;
        var fuel = UIToastSnowStorm.FuelFor(furnace);
        if (!fuel.IsEnough())
            return IsStorm || Time.Now < _asksFrom ? null : new(Localisation.Get("Storm/Prepare", fuel.Value.Show(), fuel.Type.ToNameText(), fuel.Save.Value.Show()), "Storm/Fetch", "Storm/Risk", "Sign/Snow", () => Fetch(fuel, furnace));
        var lost = -100 * DataManager.Live.Config.GetTemperatureProfit(_temperature.GetStat(StatType.Temperature)).Profit;
        return !IsStorm || lost < 1 ? null : new(Localisation.Get("Storm/Offer", fuel.Value.Show(), fuel.Type.ToNameText(), $"{lost:0}"), "Storm/Stoke", "Fire/Stay", "Furnace/Boost", static () => Fire.BurnHot(HotFire.Storm));
    }

    static void Fetch(MaterialData fuel, FurnaceConstruction furnace)
    {
        if (!GetMore.Open(new DataGetMore(TypeGetMore.NotBuildConstruction, new List<LootData> { fuel.ToLootData() }))) furnace.Press?.Click();
    }

    /// <summary>A fire that was lit for the day costs far more in a storm: that is asked anew.</summary>
    void CalmDown()
    {
        if (Fire.Until == HotFire.Storm && !IsStorm || Fire.Until == HotFire.Night && (IsStorm || DataManager.Save.TimeModel.Model!.State == StateType.Sleep)) Fire.SetState(FurnaceType.Normal);
    }
}
