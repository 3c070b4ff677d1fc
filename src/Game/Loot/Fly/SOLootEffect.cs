/*
 * Shows gains as small icons that fly from a place on the screen to a counter; it changes no
 * amounts. The overloads of Effect all end in the last one, which finds the target and spawns
 * pooled icons as its children. Each UIDummy then scatters, waits, flies to its parent and goes
 * back to the pool, and the last to arrive clears away a temporary target point.
 */
namespace Brindlemoor.Game;

/// <summary>The simple flight: for each gain up to ten small icons that scatter and then rush to the counter.</summary>
public sealed class SOLootEffect : SOEntity
{
    const int Most = 10;

    /// <summary>
    /// Loot of other types has no flight here. A new type also needs an icon in LootIcons.Bare,
    /// because Build relies on finding one.
    /// </summary>
    readonly Dictionary<LootType, Template<UIDummy>> _dicItem = new[] { LootType.Material, LootType.HeroFragment, LootType.MiningTool }
        .ToDictionary(type => type, type => new Template<UIDummy>($"UI/LootDummy/{type}", () => UIDummy.Build(type)));

    public IReadOnlyCollection<LootType> Keys => _dicItem.Keys;

    public void Effect(IEnumerable<LootData> loots, Transform? start, SceneObject? end)
    {
        foreach (var loot in loots) Effect(loot, start, end, 1);
    }

    /// <summary>Each gain from its own place.</summary>
    public void Effect(IReadOnlyList<LootData> loots, IReadOnlyList<Transform> starts, SceneObject? end)
    {
        // Counts by the starts: there must be at least as many loots, and any beyond that are
        // passed over.
        for (var i = 0; i < starts.Count; i++) Effect(loots[i], starts[i], end, 1);
    }

    public void Effect(IReadOnlyList<LootData> loots, IReadOnlyList<Transform> starts, IReadOnlyList<SceneObject> ends)
    {
        for (var i = 0; i < starts.Count; i++) Effect(loots[i], starts[i], ends[i], 1);
    }

    public void Effect(LootData loot, Transform? start, SceneObject? end, int min)
    {
        // The target is looked up last because Find may spawn a point, which only an arriving icon
        // removes.
        if (GameScene.Instance is not { } scene || !_dicItem.TryGetValue(loot.Type, out var template) || LootTargets.Find(loot, end) is not { } target) return;
        // With min 1, a value of 0.3 gives one icon, 3.2 gives four and 500 gives ten. A min above
        // Most makes Clamp throw.
        var count = (int)Math.Ceiling(Math.Clamp(loot.Value, min, Most));
        for (var i = 0; i < count; i++)
        {
            // Being a child of the target lets the icon fly to local zero, and lets Leave see who
            // is still on the way.
            var dummy = Pool.Shared.Spawn(template, target).Get<UIDummy>()!;
            dummy.Set(loot);
            dummy.Loot(start ?? scene.PosPopup.Transform, target);
        }
    }
}

/// <summary>A small icon that hops out of a place and into a counter.</summary>
public sealed class UIDummy : MonoEntity
{
    /// <summary>
    /// Scatter and hold take 0.9 seconds and the flight 0.5 to 1, so an icon arrives after 1.4 to
    /// 1.9 seconds.
    /// </summary>
    const float ScatterSeconds = 0.5f, HoldSeconds = 0.4f, ScatterHeight = 120, FlyHeight = 60;

    /// <summary>How far the icons scatter, in units for each share drawn.</summary>
    static readonly Vector2 Scatter = new(140, 200);

    internal UILootItem _item = null!;
    Sequence? _sequence;

    public LootType Type => _item.Type;
    public void Set(LootData data) => _item.Set(data);

    public void Loot(Transform start, SceneObject end, Action? action = null, float delay = HoldSeconds)
    {
        // A pooled icon may still have tweens from an earlier flight, which would pull against the
        // new one.
        Kill();
        (Transform.Position, Transform.LocalScale) = (start.Position, Vector3.One);
        var aside = start.Position + new Vector3(Away(Scatter.X), Away(Scatter.Y), 0);
        _sequence = Tweens.Sequence(Object);
        _sequence.Append(Transform.TweenWorldJump(aside, ScatterHeight, 1, ScatterSeconds).SetEase(Ease.OutQuad)).AppendWait(delay);
        // The flight starts only after the hold and lasts a random time, so icons that left
        // together arrive one by one.
        _sequence.OnComplete(() => Transform.TweenJump(Vector3.Zero, FlyHeight, 1, MathExtension.Random(0.5f, 1)).SetEase(Ease.InQuad).OnComplete(() => Arrive(end, action)));
    }

    public void Kill() => Tweens.Kill(Object);

    void Arrive(SceneObject end, Action? action)
    {
        // The icon must go first: Leave keeps the point as long as it has an active child.
        Pool.Shared.Despawn(Object);
        LootTargets.Leave(end);
        action?.Invoke();
    }

    /// <summary>
    /// At least 0.15 of the range to either side, so no icon stays on its start: 21 to 119 across
    /// and 30 to 170 up or down.
    /// </summary>
    static float Away(float most) => MathExtension.Random(0.15f, 0.85f) * (MathExtension.RandomBool() ? most : -most);

    internal static SceneObject Build(LootType type)
    {
        var dummy = new UIDummy();
        var icon = LootIcons.Bare.Find(type)!.Build();
        // Hides the icon's last child, so the icon must have at least one.
        icon.Children[^1].Active = false;
        icon.Transform.LocalScale = new Vector3(0.7f);
        return new SceneObject("Dummy").Size(10, 10).With(new Canvas { OverridesOrder = true, Order = UILootEffect.Order, TakesTaps = false }, dummy)
            .With(icon.Keep(out dummy._item!).At(Align.MiddleCenter));
    }
}
