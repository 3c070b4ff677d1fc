namespace Brindlemoor.Game;

/// <summary>A fire burns more than is made, and the store doesn't last.</summary>
/// <param name="Maker">Where more could be made.</param>
/// <param name="Made">In a minute, on the average of day and night: the fire burns by night too.</param>
sealed record FuelShortage(BaseConstruction Maker, MaterialData Burnt, double Made)
{
    /// <summary>Minutes for which a store lasts that nobody has to worry about.</summary>
    const double Hoard = 60;

    public string Text => Made == 0 ? Localisation.Get("Fire/Nobody", Burnt.Type.ToNameText()) : Localisation.Get("Fire/Few", Burnt.Type.ToNameText(), Made.Show(), Burnt.Value.Show());

    /// <param name="burnt">In a minute.</param>
    /// <param name="spent">Of the store, before it burns.</param>
    public static FuelShortage? Find(MaterialData burnt, double hoard = Hoard, double spent = 0)
    {
        var made = MadeOf(burnt.Type);
        if (!DataManager.Save.Tutorial.Has(Lesson.MoreBeds) || made >= burnt.Value || burnt.Save.Value - spent > hoard * (burnt.Value - made)) return null;
        var makers = SOConstruction.Instance!.GetConstructionsProduce(burnt.Type);
        return makers.OrderByDescending(NextJob.HasRoom).ThenBy(static maker => maker.Save.Lock).FirstOrDefault() is { } maker ? new(maker, burnt, made) : null;
    }

    /// <summary>The same of the furnace's next tier, once that is paid.</summary>
    public static FuelShortage? OfNext(FurnaceConstruction furnace) => Find(furnace.BurntByNext(furnace.Lit), spent: SpentOnNext(furnace));

    /// <summary>How much of its fuel the next tier costs.</summary>
    public static double SpentOnNext(FurnaceConstruction furnace) =>
        furnace.UpgradeTier!.MaterialRequire.Where(price => price.Type == furnace.BurntByNext(furnace.Lit).Type).Sum(static price => price.Value);

    /// <summary>In a minute, on the average of day and night, without what is doubled for a while.</summary>
    public static double MadeOf(MaterialType fuel) => Assets.Get<SOConstructionTrackingProduction>().GetProduction(fuel);
}
