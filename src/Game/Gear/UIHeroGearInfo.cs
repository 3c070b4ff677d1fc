using Brindlemoor.Game;

/// <summary>A hero and a piece of gear that the player looks at.</summary>
public sealed record SelectGearData(Hero HeroSelect, GearData Gear);

/// <summary>One piece: what it adds now and after a merge, what its rarity unlocks, what else the hero wears, and what can be done with it.</summary>
public sealed partial class UIHeroGearInfo : UIView
{
    SOWardrobe _soWardrobe = null!;
    SOGearUpgrade _soGearUpgrade = null!;
    internal UIGearItem _item = null!;
    internal UIGearItem[] _slots = [];
    internal Label _txtName = null!, _txtRarity = null!, _txtStats = null!, _txtBonus = null!;
    internal SceneObject _evolveButton = null!, _equipButton = null!, _unequipButton = null!, _swapButton = null!;
    SelectGearData _selectGearData = null!;

    Hero Hero => _selectGearData.HeroSelect;
    public GearData Gear => _selectGearData.Gear;

    public override void Show(object? data)
    {
        base.Show(data);
        _selectGearData = (SelectGearData)data!;
        Render();
    }

    public void EquipGear()
    {
        _soWardrobe.PutOn(Hero, Gear);
        Sound.Play("Upgrade_Tier");
        Render();
    }

    public void UnEquipGear()
    {
        _soWardrobe.TakeOff(Hero, SOWardrobe.SlotOf(Gear));
        Render();
    }

    public void Swap() => GameScene.Instance?.Show<UIHeroGearList>(new GearListSelectData(Hero, SOWardrobe.SlotOf(Gear)));

    public void Evolve()
    {
        Hide();
        GameScene.Instance?.Show<UIHeroGearEvolve>(Hero);
    }

    /// <summary>A place of his: what he wears there, or else what he could.</summary>
    internal static void Open(Hero hero, GearSlot slot)
    {
        if (SOWardrobe.On(hero, slot) is { } worn) GameScene.Instance?.Show<UIHeroGearInfo>(new SelectGearData(hero, worn.Clone()));
        else GameScene.Instance?.Show<UIHeroGearList>(new GearListSelectData(hero, slot));
    }

    void Render()
    {
        var slot = SOWardrobe.SlotOf(Gear);
        var isEquip = SOWardrobe.On(Hero, slot)?.Index == Gear.Index;
        _item.Set(Gear);
        _txtName.Text = GearText.Name(Gear);
        (_txtRarity.Text, _txtRarity.Color) = (GearText.Kind(Gear), Constant.GearRarity2TextColor[Gear.Rarity]);
        _txtStats.Text = GearText.Own(Gear);
        _txtBonus.Text = string.Join("\n", GearText.Bonuses(Gear));
        foreach (var (i, item) in _slots.Index())
        {
            item.Set(SOWardrobe.On(Hero, (GearSlot)i), $"GearSlot/{(GearSlot)i}");
            item.Mark(null, (GearSlot)i == slot, true);
        }
        (_equipButton.Active, _unequipButton.Active, _swapButton.Active) = (!isEquip, isEquip, isEquip);
        _evolveButton.Repaint(isEquip && _soGearUpgrade.CanMerge(Gear) ? "Green" : "Purple");
    }
}
