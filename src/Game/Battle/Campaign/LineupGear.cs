namespace Brindlemoor.Game.Battle;

/// <summary>Gear that those who are sent could wear, as nobody else needs it meanwhile.</summary>
static class LineupGear
{
    internal static List<int> Sent => DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId);

    /// <summary>The first for whom there is something better, and what it is.</summary>
    public static (Hero Hero, List<GearData> Gear)? FindBare()
    {
        foreach (var (hero, gear) in SOWardrobe.FindUnused(Sent)) return (Assets.Get<SOHero>().Get(hero)!, gear);
        return null;
    }

    /// <summary>What a tap does: it dresses all for whom there is something.</summary>
    public static string Offer => SOWardrobe.FindUnused(Sent).Keys.ToList() is [var only] ? Localisation.Get("Battle/Dress", NameOf(only)) : Localisation.Get("Battle/DressTeam");

    /// <summary>All of them put it on.</summary>
    public static void Dress(SOWardrobe wardrobe)
    {
        wardrobe.Dress(Sent);
        Sound.Play("Upgrade_Tier");
    }

    /// <summary>The same on the field, where nobody sees a new coat.</summary>
    public static void DressAndTell(SOWardrobe wardrobe)
    {
        var found = SOWardrobe.FindUnused(Sent);
        if (found.Count == 0) return;
        GameScene.Instance?.View<UIToast>()?.Show(found.ToList() is [var (only, gear)] ? Localisation.Get("Gear/Wears", NameOf(only), string.Join(", ", gear.Select(GearText.Name)))
            : Localisation.Get("Gear/Dressed", string.Join(", ", found.Keys.Select(NameOf))), ToastType.Normal);
        Dress(wardrobe);
        Assets.Get<Event>("evtLineupDressed").Raise();
    }

    /// <summary>These come, and wear what those leave whom they replace.</summary>
    public static void Send(List<int> team, SOWardrobe wardrobe)
    {
        if (wardrobe.Dress(team) is { Count: > 0 } lenders)
            GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get("Gear/Lends", string.Join(", ", lenders.Select(NameOf))), ToastType.Normal);
        // On the field they walk to their places.
        if (LocationManager.Instance is { } field) field.QuickDeploy(team);
        else DataManager.Save.BattleLocation.Send(team);
    }

    static string NameOf(int hero) => Localisation.Get($"Hero_Name/{hero}");
}
