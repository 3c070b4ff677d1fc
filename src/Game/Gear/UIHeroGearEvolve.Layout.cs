using Brindlemoor.Game;

partial class UIHeroGearEvolve
{
    /// <summary>How high is what is told about the merging, with the bench above it.</summary>
    const float Chosen = 720, Told = 442;
    const float Inner = 968;
    static readonly HeroBattleRole[] Roles = [HeroBattleRole.Tank, HeroBattleRole.Damage, HeroBattleRole.Support];

    [Template("Views/UIHeroGearEvolve")]
    static SceneObject Build()
    {
        var view = new UIHeroGearEvolve();
        var price = Ui.Row(10, Ui.Term("Gear/Merge", 38), Ui.Picture("Material/GearCoin").Size(54, 54), Ui.Text("", 38).Keep(out view._txtPrice));
        view._pieces = new UIGearItem[SOGearUpgrade.Needed];
        view._roles = [.. Roles.Select(role => Ui.Button("Blue_Small", Ui.Row(8, Ui.Picture($"HeroBattleRole/{role}").Size(46, 46), Ui.Term($"Name_Roles/{role}", 34)).At(Align.MiddleCenter, 0, 4), () => view.ShowRole(role), 300).Named($"{role}"))];
        view._ready = [.. view._roles.Select(static _ => Kit.Badge())];
        foreach (var (role, button) in view._roles.Index()) button.With(view._ready[role]);
        var bench = Vignette.Framed(Inner, Chosen - Told, [Ui.Still("Room/Workshop").At(Align.LowerCenter)]);
        var chosen = Ui.Box("Chosen").With(
            bench.At(Align.UpperCenter),
            Ui.Picture("Kit/Recipe", "Told").Stretch(Align.LowerCenter, Told - 8).With(
                Ui.Text("", 42, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 30)).Keep(out view._txtHint).At(Align.UpperCenter, 0, -16).Size(880, 290),
                Ui.Button("Green", Ui.Text("", 40).Keep(out view._txtGet).Fill(20, 16, 20, 16), GetGear, 420).Named("Get").Keep(out view._btnGet).At(Align.LowerCenter, 0, 18),
                Ui.Box("Content").Keep(out view._chosenContent).With(
                    Line(out view._txtName, 52, -10), Line(out view._txtStats, 44, -74), Line(out view._txtOutcome, 38, -130), Line(out view._txtBonus, 34, -182),
                    Ui.Text("", 40, ink: true).Keep(out view._txtMissing).At(Align.UpperCenter, 0, -244).Size(900, 56),
                    Ui.Row(20, Ui.Button("Blue_Small", Ui.Picture("Sign/Minus").Size(44, 44).At(Align.MiddleCenter, 0, 4), view.SubtractEvolve, 110).Named("Less"), Ui.Text("", 52, ink: true).Keep(out view._txtNumber).Room(110, 70),
                        Ui.Button("Blue_Small", Ui.Picture("Sign/Plus").Size(44, 44).At(Align.MiddleCenter, 0, 4), view.AddEvolve, 110).Named("More")).Keep(out view._number).At(Align.UpperCenter, 0, -234),
                    Ui.Button("Green", price.At(Align.MiddleCenter, 0, 5), view.Evolve, 420).Named("Merge").Keep(out view._btnEvolve).At(Align.LowerCenter, 0, 18))));
        // They lie on the bench.
        bench.With(Ui.Row(16, [.. Pieces(view), Ui.Picture("Kit/Next").Size(72, 86), Result(view)]).At(Align.LowerCenter, 0, 30));
        var bag = Ui.Box("Bag").With(
            Ui.Row(14, view._roles).At(Align.UpperCenter, 0, -12),
            UIGearGrid.Build(out view._grid).Fill(14, 60, 0, 110),
            Line(out view._txtOthers, 34, 0).At(Align.LowerCenter, 0, 4));
        var popup = Kit.Popup(view, "Gear/Merge", 1040, 1400, chosen, bag).SizedWhenWide(72 + 2 * Inner + Between, 1058).With(new ViewCounters { _types = [FixType.GearCoin] });
        // It belongs to the wardrobe beside which it opens.
        var window = view._content.Find("Window")!.Set<Image>(static wood => wood.Sprite = Sprites.Find("Kit/Pantry"));
        window.Find("Land")!.Active = false;
        return popup.With(new WhenWide(isWide =>
        {
            if (isWide) chosen.Stretch(Align.MiddleLeft, Inner);
            else chosen.Stretch(Align.UpperCenter, Chosen);
            bench.Size(Inner, isWide ? WideBench : Chosen - Told);
            bag.Fill(isWide ? Inner + Between : 0, 0, 0, isWide ? 0 : Chosen);
        }));
    }

    /// <summary>In a wide window the bag lies beside the bench, and one sees the whole workshop.</summary>
    const float Between = 24, WideBench = 464;

    static SceneObject Line(out Label line, int size, float y) =>
        Ui.Text("", size, ink: true).Keep(out line).Set<Label>(static text => text.MinSize = 26).At(Align.UpperCenter, 0, y).Size(900, size * 1.25f);

    static IEnumerable<SceneObject> Pieces(UIHeroGearEvolve view)
    {
        for (var i = 0; i < view._pieces.Length; i++) yield return UIGearItem.Build(out view._pieces[i], 180);
    }

    static SceneObject Result(UIHeroGearEvolve view)
    {
        var glow = Ui.Still("Kit/Glow").Fill(-16, -16, -16, -16);
        var result = UIGearItem.Build(out view._result, 220).With(glow, Ui.Text("?", 110).Keep(out view._unknown).Fill());
        // What it says of itself lies above the glow.
        glow.SiblingIndex = 0;
        return result;
    }
}
