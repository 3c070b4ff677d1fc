namespace Brindlemoor.Game.Battle;

/// <summary>Gear that those who are sent could wear, as nobody else needs it meanwhile.</summary>
static class LineupGear
{
    static List<int> Sent => DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId);

    /// <summary>The first for whom there is something better, and what it is.</summary>
    public static (Hero Hero, List<GearData> Gear)? FindBare()
    {
        foreach (var (hero, gear) in SOWardrobe.FindUnused(Sent)) return (Assets.Get<SOHero>().Get(hero)!, gear);
        return null;
    }

    /// <summary>All of them put it on.</summary>
    public static void Dress(SOWardrobe wardrobe)
    {
        wardrobe.Dress(Sent);
        Sound.Play("Upgrade_Tier");
    }

    /// <summary>The same on the field, where nobody sees a new coat.</summary>
    public static void DressAndTell(SOWardrobe wardrobe)
    {
        if (FindBare() is not var (first, gear)) return;
        GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get("Gear/Wears", Localisation.Get($"Hero_Name/{first.HeroEntity!.Id}"), string.Join(", ", gear.Select(GearText.Name))), ToastType.Normal);
        Dress(wardrobe);
        Assets.Get<Event>("evtLineupDressed").Raise();
    }

    /// <summary>These come, and wear what those leave whom they replace.</summary>
    public static void Send(List<int> team, SOWardrobe wardrobe)
    {
        if (wardrobe.Dress(team) is { Count: > 0 } lenders)
            GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get("Gear/Lends", string.Join(", ", lenders.Select(static hero => Localisation.Get($"Hero_Name/{hero}")))), ToastType.Normal);
        // On the field they walk to their places.
        if (LocationManager.Instance is { } field) field.QuickDeploy(team);
        else DataManager.Save.BattleLocation.Send(team);
    }
}
