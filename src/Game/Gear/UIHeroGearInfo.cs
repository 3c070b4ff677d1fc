using Brindlemoor.Game;

/// <summary>A hero and a piece of gear that the player looks at.</summary>
public sealed record SelectGearData(Hero HeroSelect, GearData Gear);

/// <summary>One piece beside the one that he wears: what he is worth with it, what its rarity unlocks, and what can be done with it.</summary>
public sealed partial class UIHeroGearInfo : UIView
{
    SOWardrobe _soWardrobe = null!;
    SOHeroFightStat _soHeroFightStat = null!;
    SOGearUpgrade _soGearUpgrade = null!;
    internal UIGearItem _item = null!, _now = null!;
    internal Image _who = null!;
    internal Label _txtName = null!, _txtRarity = null!, _txtBonus = null!, _txtOutcome = null!;
    internal SceneObject _next = null!, _merge = null!, _putOn = null!, _takeOff = null!;
    SelectGearData _data = null!;

    public GearData Gear => _data.Gear;
    /// <summary>What the hero is worth without the piece and with it.</summary>
    public (float Before, float After) this[StatType stat] => Compare(stat);

    bool IsWorn => SOWardrobe.On(_data.HeroSelect, SOWardrobe.SlotOf(Gear))?.Index == Gear.Index;

    public override void Show(object? data)
    {
        base.Show(data);
        _data = (SelectGearData)data!;
        _item.Set(Gear);
        _txtName.Text = GearText.Name(Gear);
        (_txtRarity.Text, _txtRarity.Color) = (GearText.Kind(Gear), Constant.GearRarity2TextColor[Gear.Rarity]);
        var (hero, now) = (_data.HeroSelect, SOWardrobe.On(_data.HeroSelect, SOWardrobe.SlotOf(Gear)));
        _who.Sprite = Sprites.Find($"Hero/{hero.HeroEntity!.Id}");
        _next.Active = _now.Object.Active = now is not null && !IsWorn;
        if (_now.Object.Active) _now.Set(now);
        _txtBonus.Text = string.Join("\n", GearText.Bonuses(Gear));
        _txtOutcome.Text = GearText.Outcome(Compare) is { Length: > 0 } change ? change : Localisation.Get("Gear/NoChange", Localisation.Get($"Hero_Name/{hero.HeroEntity.Id}"));
        (_putOn.Active, _takeOff.Active) = (!IsWorn, IsWorn);
        // What is worth doing is green.
        var isBetter = SOWardrobe.IsBetter(Gear, now);
        _putOn.Repaint(isBetter ? "Green" : "Blue");
        _merge.Repaint(!isBetter && _soGearUpgrade.CanMerge(Gear) ? "Green" : "Purple");
    }

    public void EquipGear()
    {
        _soWardrobe.PutOn(_data.HeroSelect, Gear);
        Sound.Play("Upgrade_Tier");
        HideAnimated();
    }

    public void UnEquipGear()
    {
        _soWardrobe.TakeOff(_data.HeroSelect, SOWardrobe.SlotOf(Gear));
        HideAnimated();
    }

    public void Evolve()
    {
        Hide();
        GameScene.Instance?.Show<UIHeroGearEvolve>(_data);
    }

    /// <summary>The same sum as in a fight, with the place empty or as it is, and with this piece in it.</summary>
    (float, float) Compare(StatType stat)
    {
        var (hero, slot) = (_data.HeroSelect, SOWardrobe.SlotOf(Gear));
        return (_soHeroFightStat.GetWith(hero, stat, slot, IsWorn ? null : SOWardrobe.On(hero, slot)), _soHeroFightStat.GetWith(hero, stat, slot, Gear));
    }
}
