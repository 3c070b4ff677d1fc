/*
 * Lets the player pick gear for one place of a hero. Show compares the worn piece with the spare
 * ones that fit there; a tap runs Select, which hands the piece to UIHeroGearInfo, has it put on
 * there and closes the list.
 */
using Brindlemoor.Game;

/// <summary>A hero, and the place for which the player looks for something.</summary>
public sealed record GearListSelectData(Hero HeroSelect, GearSlot GearSlot);

/// <summary>What he wears in one place, and all that he could wear there instead. Whatever is tapped is put on and shown.</summary>
public sealed class UIHeroGearList : UIView
{
    const float Worn = 170;

    internal UIGearGrid _grid = null!;
    internal UIGearItem _gearItemEquip = null!;
    internal Label _txtEquip = null!, _txtChoose = null!;
    Hero _hero = null!;

    public override void Show(object? data)
    {
        base.Show(data);
        (_hero, var slot) = (GearListSelectData)data!;
        var worn = SOWardrobe.On(_hero, slot);
        _gearItemEquip.Set(worn, $"GearSlot/{slot}");
        _txtEquip.Text = worn is null ? "" : Localisation.Get("Equipped");
        _grid.Chosen = Select;
        // The comparison holds the piece worn at this moment, so every Show has to set it anew.
        _grid.Marking = (item, gear) => item.MarkBetter(SOWardrobe.IsBetter(gear, worn));
        _grid.Set(SOWardrobe.Spare(_hero).FindAll(gear => SOWardrobe.SlotOf(gear) == slot));
        // Asks for the whole bag, not this place alone: spare gear for another place is enough to
        // skip it. FindNextWearer is only asked when FindBare has nobody.
        if (SOWardrobe.Spare(_hero).Count == 0 && (SOWardrobe.FindBare().FirstOrDefault() ?? SOWardrobe.FindNextWearer()) is { } other) _grid._empty.Get<Label>()!.Text = GearText.FitsOther(_hero, other);
        _txtChoose.Text = _grid.Gears.Count == 0 ? "" : Localisation.Get("Gear/Choose", Localisation.Get($"Hero_Name/{_hero.HeroEntity!.Id}"));
    }

    void Select(GearData gear)
    {
        // EquipGear puts on whatever its view has selected, so Show must hand over the piece
        // first.
        GameScene.Instance?.Show<UIHeroGearInfo>(new SelectGearData(_hero, gear))?.EquipGear();
        Hide();
    }

    [Template("Views/UIHeroGearList")]
    static SceneObject Build()
    {
        var view = new UIHeroGearList();
        return Kit.Popup(view, "Gear/Title", 1000, 840,
            UIGearItem.Build(out view._gearItemEquip, Worn).At(Align.UpperCenter),
            Ui.Text("", 36, ink: true).Keep(out view._txtEquip).At(Align.UpperCenter, 0, -Worn - 2).Size(400, 48),
            Ui.Text("", 38, ink: true).Keep(out view._txtChoose).At(Align.UpperCenter, 0, -Worn - 60).Size(860, 50),
            UIGearGrid.Build(out view._grid).Fill(0, 0, 0, Worn + 136));
    }
}
