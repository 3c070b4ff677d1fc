namespace Brindlemoor.Game;

/// <summary>What a reward is good for, in a few words that stand below it.</summary>
static class LootUse
{
    public static string Of(BaseLootData loot) => loot switch
    {
        TimeTicketData => Localisation.Get(TimeTicketData.HasUse ? "Reward/TicketUse" : "Reward/TicketLater", DataManager.Live.Config.TimeTicket_Minute),
        MaterialData good when Localisation.Has($"Reward/Use/{good.Type}") => Localisation.Get($"Reward/Use/{good.Type}"),
        MaterialData { Value: > 0 } good => $"{(PurposeOf(good.Type) is { } use ? $"{use}\n" : "")}{Localisation.Get("Reward/Store", Math.Floor(good.Save.Value).ShowCount())}",
        HeroFragmentData { IsRandom: false } pieces => PieceText.Short(pieces.Hero),
        BattleTicketData => Localisation.Get("Reward/Use/BattleTicket"),
        GearData { IsRandom: false } gear => Localisation.Get("Reward/GearUse", GearText.Wearers(DataManager.Base.Gear.GetGear(gear.Id).Role)),
        GearData => Localisation.Get("Reward/Use/Gear"),
        StatData => Localisation.Get("Reward/Use/Stat"),
        SkinHeroData => Localisation.Get("Reward/Use/SkinHero"),
        SkinVillagerData => Localisation.Get("Reward/Use/SkinVillager"),
        _ => "",
    };

    /// <summary>The next fire, where it takes some: most of what a player fetches is for that.</summary>
    static string? PurposeOf(MaterialType good) =>
        SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is { } fire && fire.UnpaidPrice.Any(price => price.Type == good)
            ? Localisation.Get("Reward/GoodFor", BuildText.Unpaid(fire)) : UIHint.FirstUseOf(good);
}
