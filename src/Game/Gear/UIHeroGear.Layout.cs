using Brindlemoor.Game;

partial class UIHeroGear
{
    /// <summary>Stars count from 0.</summary>
    const int FirstStar = 1;
    const float Width = 996, Place = 176;
    /// <summary>On the boards at the wall, from where the hero stands: to both sides, and above and below the arrows to other heroes.</summary>
    const float Aside = 398, Feet = UIHeroDetailNormal.Indoors;
    static readonly float[] Heights = [514, 106];

    [Template("Views/UIHeroGear")]
    static SceneObject Build()
    {
        var view = new UIHeroGear();
        var places = Ui.Box("Places");
        var slots = Enum.GetValues<GearSlot>();
        (view._slots, view._names) = (new UIGearItem[slots.Length], new Label[slots.Length]);
        for (var i = 0; i < slots.Length; i++)
            places.With(UIGearItem.Build(out view._slots[i], Place).Named($"{slots[i]}").With(
                Ui.Text("", 30).Keep(out view._names[i]).Set<Label>(static name => name.MinSize = 22).At(Align.LowerCenter, 0, -42).Size(Place + 30, 44)));
        places.With(new WhenWide(isWide =>
        {
            var near = UIHeroDetailNormal.Nearness / UIHeroDetailNormal.Near;
            var edge = (isWide ? WidePage.Width / 2 : Painter.Width) / 2 - Aside * near - Place / 2;
            foreach (var (i, slot) in view._slots.Index()) slot.Object.At(i % 2 == 0 ? Align.UpperLeft : Align.UpperRight, i % 2 == 0 ? edge : -edge, Heights[i / 2] * near + Place / 2 - Feet);
        }));
        return Kit.View(view, HeroHalves.Build([places], [Wardrobe(
            Ui.Picture("Kit/Recipe", "Worth").Room(Width, 100).With(
                Ui.IconButton("Kit/Back", view.GoBack).Size(76, 76).Named("Back").At(Align.MiddleLeft, 22),
                Ui.Row(90, UIHeroInfoDetailItemNormal.Stat(StatType.ATK, out var damage), UIHeroInfoDetailItemNormal.Stat(StatType.HP, out var health))
                    .With(view._stats = new UIPhysicalStatHeroDetail { _stats = [damage, health] }).At(Align.MiddleCenter)),
            Room(Both - Line).Set<LayoutElement>(room => view._room = room).With(
                Board(out view._clothes).Keep(out view._board),
                UIGearGrid.Build(out view._grid).Keep(out view._bagPlace),
                Ui.Picture("Hero/0", "Whose").Set<Image>(static picture => (picture.KeepsAspect, picture.TakesTaps) = (true, false)).Keep(out view._whose).At(Align.UpperCenter, 0, 12).Size(136, 136),
                new SceneObject("Wish").Size(860, Place).Keep(out view._wish).At(Align.UpperCenter, 0, 12).With(
                    UIGearItem.Build(out view._wished, Place).At(Align.MiddleLeft),
                    Ui.Text("", 52, ink: true).Keep(out view._txtWished).Set<Label>(static name => (name.Align, name.MinSize) = (TextAlign.Start, 30))
                        .At(Align.MiddleLeft, Place + 30, 32).Size(650, 66),
                    Ui.Text("", 40, ink: true).Keep(out view._txtGain).Set<Label>(static gain => (gain.Align, gain.MinSize) = (TextAlign.Start, 28))
                        .At(Align.MiddleLeft, Place + 30, -32).Size(650, 52)),
                Ui.Button("Green", Ui.Text("", 40).Keep(out view._txtDress).Fill(20, 16, 20, 16), view.GoOn, 400).Named("Other").Keep(out view._dress).At(Align.LowerCenter)),
            Room(Friend).Set<LayoutElement>(room => view._foot = room)
                .With(Ui.Picture("Kit/Recipe", "Plate").Keep(out view._plate).Fill(), Ui.Row(20, [Ui.Term("Gear/Others", 32, ink: true).Set<Label>(static text => text.Wrap = true).Room(150, Friend - 20).Keep(out view._txtFriends),
                    .. view._friends = [.. Enumerable.Range(0, Friends).Select(_ => GearFriend.Build(Friend - 20, view.GoTo))]]).At(Align.MiddleLeft, 22),
                Ui.Text("", 32, ink: true).Keep(out view._txtOthers).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align) = (true, 24, TextAlign.Start))
                    .At(Align.MiddleLeft, 22).Size(Width - 330, Line),
                Ui.Button("Blue_Small", Ui.Text("", 32).Keep(out view._txtGet).Set<Label>(static text => text.MinSize = 24).Fill(14, 12, 14, 8), view.GoAside, 270)
                    .Named("Get").Keep(out view._get).At(Align.MiddleRight, -16)),
            // Each has its own place: whoever goes from hero to hero taps without looking.
            Room(120).With(
                Ui.Button("Blue", "Gear/Merge", view.Evolve, 240).Named("Evolve").Keep(out view._merge).At(Align.MiddleLeft),
                Ui.Button("Blue", "Gear/TakeOff", view.OnUnEquipAll, 240).Named("UnequipAll").Keep(out view._takeOff).At(Align.MiddleLeft, 254),
                Ui.Button("Green_Large", Ui.Term("Gear/Best", 48).Set<LocalisedLabel>(text => (view._txtBest, text.MinSize) = (text, 28)).Fill(20, 16, 20, 18),
                    view.OnQuickEquip, 488).Named("QuickEquip").Keep(out view._best).At(Align.MiddleRight)))],
            raised: 110))
            .With(new ViewCounters { _types = [FixType.GearCoin, FixType.Gem] });
    }

    /// <summary>How high its board is, how far it reaches beside the pieces, and from where they stand on it.</summary>
    const float Shelf = 76, Beside = 8;
    internal const float OnShelf = Shelf - 12;
    /// <summary>Their rail ends below what stands above the board.</summary>
    const float CoatsHigh = UIGearItem.Size - 16;
    /// <summary>The row of those for whom there is something, too, and the same with words only.</summary>
    const float Friend = 132, Told = 104, Line = 68;
    /// <summary>How high the bag and that row are together: two rows of pieces are seen at once.</summary>
    const float Both = 434;
    /// <summary>Beside so few there is room for other clothes.</summary>
    const int Columns = 2, Friends = 2;

    /// <summary>A board of the wardrobe with other clothes on it, where gear leaves them room. Its light ends below what hangs above it.</summary>
    internal static SceneObject Board(out SceneObject clothes) => Ui.Box("Board").With(
        Kit.Glow("#FFF0B8C0", 1100, OnShelf + UIGearItem.Size).At(Align.LowerCenter),
        Ui.Still("Kit/Shelf").Stretch(Align.LowerCenter, Shelf, -Beside),
        Ui.Box("Others").Keep(out clothes).With(Ui.Still("Room/Coats").Size(CoatsHigh * 22 / 21, CoatsHigh).At(Align.LowerLeft, 16, OnShelf + 8), Ui.Still("Room/Boots").At(Align.LowerRight, -16, OnShelf - 2)));

    /// <summary>The sheet is a wardrobe that stands open.</summary>
    static SceneObject Wardrobe(params SceneObject[] rows)
    {
        var wardrobe = HeroSheet.Build(rows).Set<Image>(static wood => wood.Sprite = Sprites.Find("Kit/Pantry"));
        wardrobe.Get<ColumnLayout>()!.Padding = new Edges(32, 42);
        // It is no row of what lies within.
        var top = Ui.Still("Room/Cornice").With(new LayoutElement { Ignored = true }).At(Align.UpperCenter, 0, 262);
        return wardrobe.With(new WhenWide(isWide => top.Active = isWide)).With(top);
    }

    /// <summary>A single row stands on its board; more need all the room.</summary>
    void FitBag(int pieces, bool hasFriends)
    {
        var isRow = pieces is > 0 and <= UIGearGrid.Columns;
        (_board.Active, _clothes.Active) = (isRow, pieces <= Columns);
        _plate.Active = pieces > 0;
        Share(isRow || hasFriends ? Friend : Told);
        _bagPlace.Fill(0, isRow ? OnShelf : 0, 0, isRow ? _room.PreferredHeight - OnShelf - UIGearItem.Size : 0);
    }

    /// <summary>Without a button below them there is room for the wardrobe's board.</summary>
    void FitWords()
    {
        _board.Active = !_dress.Active;
        Share(_get.Active || _txtOthers.Text.Length > 0 ? Line : 0);
    }

    /// <summary>Whatever lies in the bag, the way back stays under the player's finger.</summary>
    void Share(float foot) => (_room.PreferredHeight, _foot.PreferredHeight) = (Both - foot, foot);

    static SceneObject Room(float height) => new SceneObject("Row").Size(Width, height).Room();
}
