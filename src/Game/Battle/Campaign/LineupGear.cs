namespace Brindlemoor.Game.Battle;

/// <summary>Gear that those who are sent could wear, as nobody else needs it meanwhile.</summary>
static class LineupGear
{
    internal static List<int> Sent => DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId);

    /// <summary>The first for whom there is something better, and what it is. Nobody where that would hardly change the number above the field: a tap without an effect isn't worth a call.</summary>
    public static (Hero Hero, List<GearData> Gear)? FindBare()
    {
        foreach (var (hero, gear) in SOWardrobe.FindUnused(Sent)) return IsFelt ? (Assets.Get<SOHero>().Get(hero)!, gear) : null;
        return null;
    }

    static bool IsFelt => Odds.GainOfGear(Sent) > SOBattleQuickDeploy.Felt * Odds.Ours;

    /// <summary>The team is better off with some of this, and can wear it at once.</summary>
    public static bool IsHelpedBy(IEnumerable<LootData> loots) =>
        SOWardrobe.FindUnused(Sent).Values.Any(better => better.Exists(piece => loots.Any(loot => loot.Data is GearData gear && piece.Same(gear))));

    /// <summary>What a tap does: it dresses all for whom there is something. Whoever gives his own away for that is named before.</summary>
    public static string Offer
    {
        get
        {
            var found = SOWardrobe.FindUnused(Sent);
            return SOWardrobe.LendersOf(found) switch
            {
                [var lender] => Localisation.Get("Battle/DressFrom", NameOf(lender)),
                [_, ..] => Localisation.Get("Battle/DressFromMany"),
                _ => found.Keys.ToList() is [var only] ? Localisation.Get("Battle/Dress", NameOf(only)) : Localisation.Get("Battle/DressTeam"),
            };
        }
    }

    /// <summary>All of them put it on.</summary>
    /// <returns>Who wears it now.</returns>
    public static string Dress(SOWardrobe wardrobe)
    {
        var found = SOWardrobe.FindUnused(Sent);
        if (found.Count == 0) return "";
        var lenders = wardrobe.Dress(Sent);
        Sound.Play("Upgrade_Tier");
        Assets.Get<Event>("evtLineupDressed").Raise();
        var dressed = found.ToList() is [var (only, gear)] ? Localisation.Get("Gear/Wears", NameOf(only), string.Join(", ", gear.Select(GearText.Name)))
            : Localisation.Get("Gear/Dressed", string.Join(", ", found.Keys.Select(NameOf)));
        return lenders.Count == 0 ? dressed : $"{dressed}. {Lends(lenders)}";
    }

    /// <summary>The same on the field, where nobody sees a new coat.</summary>
    public static void DressAndTell(SOWardrobe wardrobe)
    {
        if (Dress(wardrobe) is { Length: > 0 } dressed) GameScene.Instance?.View<UIToast>()?.Show(dressed, ToastType.Normal);
    }

    /// <summary>These come, and wear what those leave whom they replace.</summary>
    public static void Send(List<int> team, SOWardrobe wardrobe)
    {
        if (wardrobe.Dress(team) is { Count: > 0 } lenders)
            GameScene.Instance?.View<UIToast>()?.Show(Lends(lenders), ToastType.Normal);
        // On the field they walk to their places.
        if (LocationManager.Instance is { } field) field.QuickDeploy(team);
        else DataManager.Save.BattleLocation.Send(team);
    }

    static string Lends(List<int> lenders) => Localisation.Get("Gear/Lends", string.Join(", ", lenders.Select(NameOf)));
    static string NameOf(int hero) => Localisation.Get($"Hero_Name/{hero}");
}
