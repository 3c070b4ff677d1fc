namespace Brindlemoor.Game;

/// <summary>The box that a victory has brought. It stands before the heroes until it is opened.</summary>
public sealed class ClosedBox : MonoEntity
{
    const float Size = 1.45f;

    readonly FigureGraphic _figure = new() { TakesTaps = false, IsRealTime = true };

    public static SceneObject Build(out ClosedBox made)
    {
        var box = made = new ClosedBox();
        return new SceneObject("Box") { Active = false }.Size(10, 10).With(box, new PopIn()).With(
            Kit.Glow("#FFD98AD0", 760, 520).At(Align.MiddleCenter, 0, 120),
            new SceneObject("Figure").Size(10, 10).With(box._figure).At(Align.MiddleCenter));
    }

    /// <param name="won">Of several boxes the finest chest stands for all.</param>
    public void Show(List<LootData> won)
    {
        var chest = won.Select(static loot => loot.Data).OfType<ChestData>().MaxBy(static chest => chest.Type);
        var gear = won.Select(static loot => loot.Data).OfType<GearBoxData>().LastOrDefault();
        Object.Active = chest is not null || gear is not null;
        if (!Object.Active) return;
        _figure.Load(chest is not null ? "Chest" : "GearBox");
        _figure.Skeleton.Scale = new(Size);
        (_figure.Skin, _figure.Animation) = (chest?.Type.ToString() ?? gear!.Rarity.ToString(), "Shake");
    }
}
