namespace Brindlemoor.Game;

partial class Proposal
{
    /// <summary>Minutes of everybody's work; for less nobody is interrupted.</summary>
    internal const double WorthAsking = 1.0 / 6;
    /// <summary>So many such fires must lie in store before one is lit without a question.</summary>
    const double Spare = 2;
    /// <summary>Of so many such fires in store one is a handful.</summary>
    const double Handful = 20;
    const string Get = "Storm/Fetch", Stoke = "Storm/Stoke", Cold = "Storm/Risk";

    static readonly RunStatic<(DateTime Storm, string Button)> Answered = new();

    Event<string> _evtFireNews = null!;
    SOTemperatureSnowStorm _storm = null!;

    static TemperatureSave Sky => DataManager.Save.Temperature;
    static bool IsStorm => Sky.SnowStormStatus == TemperatureSnowStormStatus.Doing;

    /// <summary>
    /// Before a storm there is time to fetch fuel. Once it is here, a hot fire keeps hands warm. Both weigh the fuel against the work that cold hands would lose.
    /// The answer holds for the storms to come, unless somebody may faint.
    /// </summary>
    Idea? Storm(FurnaceConstruction furnace)
    {
        if (Fire.State == FurnaceType.Boost) return null;
        var fuel = UIToastSnowStorm.FuelFor(furnace);
        var isEnough = fuel.IsEnough();
        var threat = _storm.Threat(furnace.WarmthWith(FurnaceType.Boost, _temperature) - _temperature.GetStat(StatType.Temperature));
        // Who has chosen a hot fire has it while there is something to burn.
        if (IsStorm && Fire.StaysHot && (threat.WorstWarmed < threat.Worst || threat.IsBitter) && !IsAnswered(Stoke) && !furnace.IsTooLittle(furnace.Minutes(FurnaceType.Normal))) return Light(fuel);
        if (IsStorm != isEnough) return null;
        if (IsAnswered(isEnough ? Stoke : Get))
        {
            // Whoever turns the great fire down wants to be asked again.
            if (isEnough && Fire is { State: FurnaceType.Normal, InStorm: StormHabit.Hot }) Fire.Settle(StormHabit.Ask);
            return null;
        }
        // The village was told so before the storm, whether people work in it or sleep. Where a hot fire only keeps them from fainting, a handful of logs is no question.
        if (isEnough && (threat.WorstWarmed < threat.Worst ? LightsItself(fuel) : threat.IsBitter && Fire.InStorm != StormHabit.Plain && fuel.Save.Value >= Handful * fuel.Value))
            return Light(fuel);
        // Who burns so much wants to see the difference: where hands stay as cold, only a greater fire helps.
        if (threat.WorstWarmed >= threat.Worst) return isEnough ? Fresh(RaiseFire(furnace)) : null;
        if (!threat.IsBitter && (Fire is { InStorm: StormHabit.Plain, StaysHot: false } || threat.Minutes < WorthAsking)) return null;
        // No alarm for what people will have made by then, nor for a storm that costs little.
        if (!isEnough && (threat.IsMild || furnace.StockIn(Sky.TimeOpenSnowStorm.TotalMinutes) >= fuel.Value)) return null;
        var harm = Localisation.Get("Storm/Loses", $"{100 * threat.Shown:0}");
        return isEnough
            ? new(Localisation.Get(threat.ShownWarmed > 0 ? "Storm/Ease" : "Storm/Offer", fuel.Type.ToNameText()), Stoke, Cold, "Furnace/Boost", KeepWarm) { Price = Cost(fuel, threat), NoPrice = harm }
            : new(Localisation.Get("Storm/Prepare", fuel.Value.Show(), fuel.Type.ToNameText()), Get, Cold, "Sign/Snow", () => Fetch(fuel, furnace)) { NoPrice = harm };
    }

    Idea? Light(MaterialData fuel)
    {
        Answered.Value = (Sky.LastTimeOpenSnowStorm, Stoke);
        Fire.BurnHot(HotFire.Storm);
        _evtFireNews.Raise(Localisation.Get(UIToastSnowStorm.IsPlenty(fuel) ? "Storm/LitFreely" : "Storm/Lit", Math.Min(fuel.Value, fuel.Save.Value).Show(), fuel.Type.ToNameText()));
        return null;
    }

    /// <summary>Only if its next tier is great enough for storms.</summary>
    Idea? RaiseFire(FurnaceConstruction furnace) => _builders.IsMaxProgress || !CanBegin(furnace) || furnace.TierAgainstStorms() != furnace.Save.Tier + 2 ? null : new(Localisation.Get("Storm/Raise", furnace.Save.Tier + 2), "Builders/Show", "Fire/Stay", "Furnace/Boost", () =>
    {
        Pass("Storm/Raise");
        Lead(furnace);
    }) { What = "Storm/Raise" };

    /// <summary>The player wants his fire hot in the cold and has enough for this storm, or wants each storm's fire hot and has plenty.</summary>
    internal static bool LightsItself(MaterialData fuel) => Fire.StaysHot && fuel.IsEnough() || Fire.InStorm == StormHabit.Hot && fuel.Save.Value >= Spare * fuel.Value;

    internal static void KeepWarm()
    {
        Fire.BurnHot(HotFire.Storm);
        Fire.Settle(StormHabit.Hot);
    }

    /// <summary>What a hot fire takes, and what of the harm it leaves.</summary>
    static string Cost(MaterialData fuel, StormHarm threat)
    {
        var burns = $"{fuel.Value.Show()} <sprite name=Material/{fuel.Type.ToIcon()}>";
        return threat.ShownWarmed > 0 && threat.ShownWarmed < threat.Shown ? Localisation.Get("Storm/BurnsAndLoses", burns, $"{100 * threat.ShownWarmed:0}") : Localisation.Get("Storm/Burns", burns);
    }

    /// <summary>Each storm asks the same only once, wherever the player has been meanwhile.</summary>
    static bool IsAnswered(string button) => Answered.Value == (Sky.LastTimeOpenSnowStorm, button);

    static void Remember(Idea? idea)
    {
        if (idea?.Button == Hot) Pass(Hot);
        if (idea?.No != Cold) return;
        Answered.Value = (Sky.LastTimeOpenSnowStorm, idea.Button);
        if (idea.Button == Stoke) Fire.Settle(StormHabit.Plain);
    }

    static void Fetch(MaterialData fuel, FurnaceConstruction furnace)
    {
        if (!GetMore.Open(new DataGetMore(TypeGetMore.NotBuildConstruction, new List<LootData> { fuel.ToLootData() }) { For = furnace })) furnace.Press?.Click();
    }

    /// <summary>A fire that was lit against the cold costs far more in a storm: that is weighed anew.</summary>
    void CalmDown()
    {
        if (IsStorm ? Fire.Until is not (HotFire.Night or HotFire.Cold) : Fire.Until != HotFire.Storm) return;
        // After the storm the night goes on, and nobody freezes between two fires.
        if (!IsStorm && _buildings.GetOnly(ConstructionType.Furnace) is FurnaceConstruction { IsWanted: true, LightsItself: true } furnace) furnace.BurnThroughCold();
        else Fire.SetState(FurnaceType.Normal);
    }
}
