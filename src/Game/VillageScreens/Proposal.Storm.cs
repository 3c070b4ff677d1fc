namespace Brindlemoor.Game;

partial class Proposal
{
    /// <summary>Minutes of everybody's work; for less nobody is interrupted.</summary>
    const double WorthAsking = 1.0 / 6;
    const string Get = "Storm/Fetch", Stoke = "Storm/Stoke", Cold = "Storm/Risk";

    static readonly RunStatic<(DateTime Storm, string Button)> Answered = new();

    SOTemperatureSnowStorm _storm = null!;

    static TemperatureSave Sky => DataManager.Save.Temperature;
    static bool IsStorm => Sky.SnowStormStatus == TemperatureSnowStormStatus.Doing;

    /// <summary>
    /// Before a storm there is time to fetch fuel. Once it is here, a hot fire keeps hands warm. Both weigh the fuel against the work that cold hands would lose.
    /// </summary>
    Idea? Storm(FurnaceConstruction furnace)
    {
        if (Fire.State == FurnaceType.Boost) return null;
        var fuel = UIToastSnowStorm.FuelFor(furnace);
        var isEnough = fuel.IsEnough();
        if (IsStorm != isEnough || IsAnswered(isEnough ? Stoke : Get)) return null;
        var threat = _storm.Threat(furnace.WarmthWith(FurnaceType.Boost, _temperature) - _temperature.GetStat(StatType.Temperature));
        if (threat is { Minutes: < WorthAsking, IsBitter: false }) return null;
        var made = furnace.Made(fuel.Type) / (1 + DataManager.Live.Config.GetTemperatureProfit(_temperature.GetStat(StatType.Temperature)).Profit);
        var loss = threat.Minutes * made;
        // A fire that eats more than cold hands lose is no advice to give.
        if (loss < fuel.Value && !threat.IsBitter) return null;
        var (harm, lost) = (threat.IsBitter ? "Bitter" : "", Price("Storm/Loses", fuel.Type, loss));
        return isEnough
            ? new(Localisation.Get("Storm/Offer" + harm), Stoke, Cold, "Furnace/Boost", static () => Fire.BurnHot(HotFire.Storm)) { Price = Price("Storm/Burns", fuel.Type, fuel.Value), NoPrice = lost }
            : new(Localisation.Get("Storm/Prepare" + harm, fuel.Value.Show(), fuel.Type.ToNameText()), Get, Cold, "Sign/Snow", () => Fetch(fuel, furnace)) { NoPrice = lost };
    }

    static string Price(string word, MaterialType good, double value) => value > 0 ? Localisation.Get(word, $"{value.Show()} <sprite name=Material/{good.ToIcon()}>") : "";

    /// <summary>Each storm asks the same only once, wherever the player has been meanwhile.</summary>
    static bool IsAnswered(string button) => Answered.Value == (Sky.LastTimeOpenSnowStorm, button);

    static void Remember(Idea? idea)
    {
        if (idea?.No == Cold) Answered.Value = (Sky.LastTimeOpenSnowStorm, idea.Button);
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
