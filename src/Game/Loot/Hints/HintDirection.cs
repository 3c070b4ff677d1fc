namespace Brindlemoor.Game;

/// <summary>Where the button of a hint leads, if anywhere: to where the thing comes from.</summary>
static class HintDirection
{
    /// <summary>Lessons lead the player themselves, and nobody walks out of a fight.</summary>
    static bool CanLead => DataManager.Save.Tutorial.CurTut == 0 && MonoScene.Instance.NextScene is not (SceneNames.Battle or SceneNames.Arena or SceneNames.BossRaid);

    /// <summary>Goods have a workshop; hammers and what is made on the side come from elsewhere, and blue elixir from won fights.</summary>
    public static Action? To(MaterialType type)
    {
        if (SOConstruction.Instance is not { } buildings) return null;
        if (type == MaterialType.YellowStar) return ToFights();
        return To(buildings.GetConstructionProduce(type) ?? (type == MaterialType.Hammer ? buildings.GetOnly(ConstructionType.SlotMachine) : buildings.GetConstructionProduceBonus(type)));
    }

    /// <summary>Nobody can go to what isn't built, or where he is.</summary>
    public static Action? To(BaseConstruction? construction) =>
        construction is { Save.Lock: false } building && CanLead && !Way.IsAt(building) ? Way.To(new RequireData(RequireType.Construction, building.Entity.Id)) : null;

    /// <summary>To all that there is to know about him.</summary>
    public static Action? ToHero(int id) =>
        CanLead && DataManager.Live.Local.Mode == GameMode.Normal && GameScene.Instance?.IsShow<UIHeroDetailNormal>() == false ? Way.To(new RequireData(RequireType.Hero, id)) : null;

    /// <summary>To all that is being built, where tickets are used.</summary>
    public static Action? ToSites() => CanLead && TimeTicketData.HasUse && DataManager.Live.Local.Mode == GameMode.Normal ? static () => GameScene.Open("UIInfoProgressConstruction") : null;

    static Action? ToFights() =>
        CanLead && DataManager.Save.Tutorial.Has(Lesson.BattleButton) && GameScene.Instance?.IsShow<UIGameMode>() == false ? Way.To(new RequireData(RequireType.ClaimIdle, null)) : null;
}
