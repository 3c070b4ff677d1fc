using Brindlemoor.Game;

partial class UIHeroGear
{
    /// <summary>Stars count from 0.</summary>
    const int FirstStar = 1;
    const float Width = 996, Place = 176, Aside = 54;
    /// <summary>From the top: above and below the arrows to other heroes.</summary>
    static readonly float[] Heights = [-370, -778];

    [Template("Views/UIHeroGear")]
    static SceneObject Build()
    {
        var view = new UIHeroGear();
        var places = Ui.Box("Places");
        var slots = Enum.GetValues<GearSlot>();
        (view._slots, view._chosen, view._names) = (new UIGearItem[slots.Length], new SceneObject[slots.Length], new Label[slots.Length]);
        for (var i = 0; i < slots.Length; i++)
            places.With(UIGearItem.Build(out view._slots[i], Place).Named($"{slots[i]}").At(i % 2 == 0 ? Align.UpperLeft : Align.UpperRight, i % 2 == 0 ? Aside : -Aside, Heights[i / 2]).With(Ui.Picture("Kit/Frame", "Chosen").Set<Image>(static frame => frame.TakesTaps = false).Keep(out view._chosen[i]).Fill(-8, -8, -8, -8),
                Ui.Text("", 30).Keep(out view._names[i]).Set<Label>(static name => name.MinSize = 22).At(Align.LowerCenter, 0, -42).Size(Place + 30, 44)));
        return Kit.View(view, HeroHalves.Build([places], [HeroSheet.Build(
            Ui.Picture("Kit/Well", "Worth").With(new LayoutElement { PreferredWidth = Width, PreferredHeight = 104 }).With(
                Ui.IconButton("Kit/Back", view.GoBack).Size(76, 76).Named("Back").At(Align.MiddleLeft, 22),
                Ui.Row(90, UIHeroInfoDetailItemNormal.Stat(StatType.ATK, out var damage), UIHeroInfoDetailItemNormal.Stat(StatType.HP, out var health)).With(view._stats = new UIPhysicalStatHeroDetail { _stats = [damage, health] }).At(Align.MiddleCenter)),
            Room(96).With(Ui.Row(16,
                Ui.Button("Green", "Gear/Best", view.OnQuickEquip, 300).Named("QuickEquip").Keep(out view._best),
                Ui.Button("Purple", "Gear/Merge", view.Evolve, 250).Named("Evolve").Keep(out view._merge),
                Ui.Button("Blue_Small", "Gear/TakeOff", view.OnUnEquipAll, 230).Named("UnequipAll").Keep(out view._takeOff)).At(Align.MiddleCenter)),
            Room(RoomFor(0)).Set<LayoutElement>(room => view._room = room).With(UIGearGrid.Build(out view._grid).Fill(0, 78, 0, 0),
                Ui.Picture("Hero/0", "Whose").Set<Image>(static picture => (picture.KeepsAspect, picture.TakesTaps) = (true, false)).Keep(out view._whose).At(Align.UpperCenter, 0, 12).Size(136, 136),
                new SceneObject("Wish").Size(860, Place).Keep(out view._wish).At(Align.UpperCenter, 0, 12).With(
                    UIGearItem.Build(out view._wished, Place).At(Align.MiddleLeft),
                    Ui.Text("", 52, ink: true).Keep(out view._txtWished).Set<Label>(static name => (name.Align, name.MinSize) = (TextAlign.Start, 30)).At(Align.MiddleLeft, Place + 30, 32).Size(650, 66),
                    Ui.Text("", 40, ink: true).Keep(out view._txtGain).Set<Label>(static gain => (gain.Align, gain.MinSize) = (TextAlign.Start, 28)).At(Align.MiddleLeft, Place + 30, -32).Size(650, 52)),
                Ui.Button("Green", Ui.Text("", 40).Keep(out view._txtDress).Fill(20, 16, 20, 16), view.GoOn, 400).Named("Other").Keep(out view._dress).At(Align.MiddleCenter, 0, -60),
                Ui.Text("", 32, ink: true).Keep(out view._txtOthers).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align) = (true, 24, TextAlign.Start)).At(Align.LowerLeft, 6, -4).Size(Width - 300, 66),
                Ui.Button("Blue_Small", Ui.Text("", 32).Keep(out view._txtGet).Set<Label>(static text => text.MinSize = 24).Fill(14, 12, 14, 8), view.GoAside, 270).Named("Get").Keep(out view._get).At(Align.LowerRight, 0, -8)))]))
            .With(new ViewCounters { _types = [FixType.GearCoin, FixType.Gem] });
    }

    /// <summary>Two rows are seen at once. Where nothing lies, it is said why.</summary>
    static float RoomFor(int pieces) => pieces == 0 ? 444 : 94 + (UIGearItem.Size + UIGearGrid.Gap) * (pieces > UIGearGrid.Columns ? 2 : 1);

    static SceneObject Room(float height) => new SceneObject("Row").Size(Width, height).With(new LayoutElement { PreferredWidth = Width, PreferredHeight = height });
}
