namespace Brindlemoor.Game;

/// <summary>A building's next tier as a picture: what it is now stands small beside what it will be.</summary>
sealed class UIGrowth : MonoEntity
{
    Image _now = null!, _next = null!;
    SceneObject _arrow = null!;

    /// <summary>Once the work has begun, too.</summary>
    public void Show(BaseConstruction building)
    {
        var tier = building.Save.Tier;
        (_now.Sprite, _next.Sprite) = (ConstructionLayout.LookOf(building), ConstructionLayout.LookOf(building, tier + 1));
        // The last looks stay as they are, and the great fire needs the whole picture.
        var isCompared = _now.Sprite != _next.Sprite && building is not FurnaceConstruction;
        _now.Object.Active = _arrow.Active = isCompared;
        _next.Object.Rect.AnchorMin = new(isCompared ? 0.36f : 0.03f, 0.1f);
    }

    public static SceneObject Build(out UIGrowth growth, string ground = "Kit/Yard_Wide0")
    {
        var made = growth = new UIGrowth();
        return Ui.Still(ground, "Growth").With(made).With(
            House(out made._now, new(0.03f, 0.1f), new(0.33f, 0.6f)), House(out made._next, new(0.36f, 0.1f), new(0.98f, 0.97f)),
            Ui.Still("Kit/Arrow_Right").Size(34, 38).Keep(out made._arrow).At(Align.MiddleLeft, 84, 46));
    }

    static SceneObject House(out Image look, Vector2 from, Vector2 to)
    {
        var house = Ui.Still("Construction/Generator/Lv1").Set<Image>(static image => (image.CutsShadow, image.KeepsAspect) = (true, true)).Keep(out look).Fill();
        (house.Rect.AnchorMin, house.Rect.AnchorMax) = (from, to);
        return house;
    }
}
