using Brindlemoor.Game;

/// <summary>A hero and a piece of gear that the player looks at.</summary>
public sealed record SelectGearData(Hero HeroSelect, GearData Gear);

/// <summary>One piece: what the hero is worth without and with it, what its rarity unlocks, and what can be done with it.</summary>
public sealed partial class UIHeroGearInfo : UIView
{
    SOWardrobe _soWardrobe = null!;
    SOHeroFightStat _soHeroFightStat = null!;
    internal UIGearItem _item = null!;
    internal Label _txtName = null!, _txtRarity = null!, _txtBonus = null!, _txtOutcome = null!;
    /// <summary>What it adds by itself.</summary>
    internal Label[] _brings = [];
    internal SceneObject[] _rows = [];
    internal SceneObject _putOn = null!, _takeOff = null!;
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
        foreach (var (i, stat) in GearText.Stats.Index())
        {
            var own = GearText.Own(Gear, stat);
            (_rows[i].Active, _brings[i].Text) = (own > 0, $"{Localisation.Get($"Name_Stat/{stat}")} {GearText.Sign(own)}");
        }
        _txtBonus.Text = string.Join("\n", GearText.Bonuses(Gear));
        _txtOutcome.Text = GearText.Outcome(_data.HeroSelect, Compare, '\n');
        (_putOn.Active, _takeOff.Active) = (!IsWorn, IsWorn);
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
        GameScene.Instance?.Show<UIHeroGearEvolve>(_data.HeroSelect);
    }

    /// <summary>The same sum as in a fight, with the place empty or as it is, and with this piece in it.</summary>
    (float, float) Compare(StatType stat)
    {
        var (hero, slot) = (_data.HeroSelect, SOWardrobe.SlotOf(Gear));
        return (_soHeroFightStat.GetWith(hero, stat, slot, IsWorn ? null : SOWardrobe.On(hero, slot)), _soHeroFightStat.GetWith(hero, stat, slot, Gear));
    }
}
