partial class UILoot
{
    /// <summary>Seconds between two things.</summary>
    const float Beat = 0.16f;
    const float Width = 1000, Seen = RowsSeen * CellHeight + (RowsSeen - 1) * Gap;

    [Template("Views/UILoot")]
    static SceneObject Build()
    {
        var view = new UILoot { Mask = MaskType.None };
        var grid = new SceneObject("Things").Size(Width, Seen)
            .With(new GridLayout { Cell = new(Width / Columns - 8, CellHeight), Spacing = new(8, Gap), Columns = Columns, Align = Align.UpperLeft }).Keep(out view._grid);
        view._reward = new UIReward { lootContent = grid, lstLootItem = LootIcons.Large, motion = Beat };
        var loot = Kit.View(view,
            Kit.Night(),
            Ui.Picture("Kit/Ribbon_Yellow").Size(640, 120).With(Ui.Term("Reward/Title", 56).Fill(70, 30, 70, 10)).At(Align.UpperCenter, 0, -150),
            new SceneObject("Confetti").With(new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false }).Keep(out view._confetti).At(Align.MiddleCenter, 0, 200),
            Ui.Scroll(grid).Keep(out view._scroll).Size(Width, Seen).At(Align.MiddleCenter, 0, 20).Set<Mask>(mask => mask.Padding = new Edges(-60, -80)),
            Ui.Button("Green_Large", "Continue", view.HideAnimated, 420).Keep(out view._btnContinue).At(Align.LowerCenter, 0, 130),
            Ui.Button("Blue_Small", "Skip", view.OnSkip, 240).Keep(out view._btnSkip).At(Align.LowerCenter, 0, 150));
        view._container = grid.Rect;
        grid.With(view._reward);
        return loot;
    }
}
