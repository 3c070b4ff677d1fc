using Brindlemoor.Game;

partial class UIHeroGear
{
    /// <summary>Stars count from 0.</summary>
    const int FirstStar = 1;
    const float Width = 996;

    [Template("Views/UIHeroGear")]
    static SceneObject Build()
    {
        var view = new UIHeroGear();
        var places = Ui.Row(26);
        var slots = Enum.GetValues<GearSlot>();
        (view._slots, view._chosen) = (new UIGearItem[slots.Length], new SceneObject[slots.Length]);
        for (var i = 0; i < slots.Length; i++)
            places.With(UIGearItem.Build(out view._slots[i], 190).Named($"{slots[i]}").With(Ui.Picture("Kit/Frame", "Chosen").Set<Image>(static frame => frame.TakesTaps = false).Keep(out view._chosen[i]).Fill(-8, -8, -8, -8)));
        return Kit.View(view, HeroSheet.Build(
            Room(210).With(places.At(Align.MiddleCenter)),
            Ui.Picture("Kit/Well", "Worth").With(new LayoutElement { PreferredWidth = Width, PreferredHeight = 116 }).With(
                Ui.Row(90, UIHeroInfoDetailItemNormal.Stat(StatType.ATK, out var damage), UIHeroInfoDetailItemNormal.Stat(StatType.HP, out var health)).With(view._stats = new UIPhysicalStatHeroDetail { _stats = [damage, health] }).At(Align.MiddleCenter)),
            Room(96).With(Ui.Row(16,
                Ui.Button("Green", "Gear/Best", view.OnQuickEquip, 300).Named("QuickEquip").Keep(out view._best),
                Ui.Button("Purple", "Gear/Merge", view.Evolve, 250).Named("Evolve"),
                Ui.Button("Blue", "Gear/TakeOff", view.OnUnEquipAll, 250).Named("UnequipAll").Keep(out view._takeOff)).At(Align.MiddleCenter)),
            Room(376).With(UIGearGrid.Build(out view._grid).Fill()),
            Room(84).With(Ui.Button("Blue_Small", "Gear/Back", view.GoBack, 300).At(Align.MiddleCenter))));
    }

    static SceneObject Room(float height) => new SceneObject("Row").Size(Width, height).With(new LayoutElement { PreferredWidth = Width, PreferredHeight = height });
}
