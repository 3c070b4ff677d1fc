namespace Brindlemoor.Game;

/// <summary>Finds the counter to which a gain flies.</summary>
static class LootTargets
{
    const string PointName = "Point Loot";

    static readonly Template Point = new("UI/PointLoot", () => new SceneObject(PointName).Size(0, 0));

    /// <summary>
    /// The counter of this kind, else that of gems. Where it is hidden, a point in its place, which all icons that fly there
    /// share.
    /// </summary>
    public static SceneObject? Find(LootData loot, SceneObject? end)
    {
        if (UIMainFix.Current is not { } bar) return null;
        var kind = Constant.LootDataToFix(loot);
        var target = end ?? Anchor(bar, kind) ?? (kind == FixType.Hero ? Heroes : null) ?? Anchor(bar, FixType.Gem);
        return target is null or { IsActive: true } ? target : At(target.Transform.Position);
    }

    /// <summary>A place of the screen to which something flies.</summary>
    public static SceneObject? At(Vector3 place)
    {
        if (GameScene.Instance?.View<UILootEffect>() is not { } view) return null;
        foreach (var child in view.Content.Children)
            if (child is { Name: PointName, Active: true } && child.Transform.Position == place) return child;
        var point = Pool.Shared.Spawn(Point, view.Content);
        point.Transform.Position = place;
        return point;
    }

    /// <summary>The last icon that arrives takes a point away.</summary>
    public static void Leave(SceneObject? target)
    {
        if (target is not { Name: PointName }) return;
        foreach (var child in target.Children)
            if (child.Active) return;
        Pool.Shared.Despawn(target);
    }

    /// <summary>They have no counter, but a button that leads to them. Behind a window it fades, and all that is in it.</summary>
    static SceneObject? Heroes => Scenes.Find<UIButtonHeroNormal>() is { IsShow: true, Transform.Position: var place } ? At(place) : null;

    static SceneObject? Anchor(UIMainFix bar, FixType type) => bar.Items.GetValueOrDefault(type)?.TranLoot;
}
