using Brindlemoor.Game;

/// <summary>A hero and a piece of gear that the player looks at.</summary>
public sealed record SelectGearData(Hero HeroSelect, GearData Gear);

/// <summary>One piece: what the hero is worth without and with it, what its rarity unlocks, and what can be done with it.</summary>
public sealed partial class UIHeroGearInfo : UIView
{
    static readonly StatType[] Shown = [StatType.ATK, StatType.HP];
    static readonly Color More = Color.Hex("#3E9B3A"), Less = Color.Hex("#D83A2E");

    SOWardrobe _soWardrobe = null!;
    SOHeroFightStat _soHeroFightStat = null!;
    internal UIGearItem _item = null!;
    internal Label _txtName = null!, _txtRarity = null!, _txtBonus = null!;
    /// <summary>What the hero is worth with it, and how much of that it brings.</summary>
    internal Label[] _with = [], _brings = [];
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
        _txtName.Text = Localisation.Get($"Name_Gear/{Gear.Id}");
        _txtRarity.Text = Localisation.Get($"{Gear.Rarity}") + (Gear.Tier > 0 ? $" +{Gear.Tier}" : "");
        for (var i = 0; i < Shown.Length; i++)
        {
            var (before, after) = Compare(Shown[i]);
            _rows[i].Active = after != before;
            _with[i].Text = after.Show();
            // As many digits as the sum beside it.
            var change = Math.Round(Math.Abs(after - before), after < 100 ? 1 : 0).Show();
            (_brings[i].Text, _brings[i].Color) = after > before ? ($"+{change}", More) : ($"-{change}", Less);
        }
        _txtBonus.Text = string.Join("\n", Bonuses());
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
    (float, float) Compare(StatType type)
    {
        var (hero, name) = (_data.HeroSelect, Constant.StatTypeToStatString[type]);
        var slot = DataManager.Save.HeroGear.GetGearSlotSave(hero.HeroBattleEntity!.HeroId, SOWardrobe.SlotOf(Gear));
        var worn = slot.GearId;
        DataManager.Save.SkinHero.GetCurrentSkinHero(hero.HeroEntity!.Id, out var skin);
        // Only looked at: nothing is marked as changed.
        slot.GearId = worn == Gear.Index ? -1 : worn;
        var before = _soHeroFightStat.Get(hero.HeroSave!, name, skin);
        slot.GearId = Gear.Index;
        var after = _soHeroFightStat.Get(hero.HeroSave!, name, skin);
        slot.GearId = worn;
        return (before, after);
    }

    IEnumerable<string> Bonuses()
    {
        var kind = DataManager.Base.Gear.GetGear(Gear.Id);
        for (var i = 0; i < kind.BuffGear.Count; i++)
        {
            var (text, from) = (TextOf(kind.BuffGear[i]), (GearRarity)kind.GearBonus.RarityUnlock[i]);
            yield return Gear.Rarity >= from ? text : $"<color=#6A74A6>{Localisation.Get("Gear/From", Localisation.Get($"{from}"), text)}</color>";
        }
    }

    static string TextOf(BuffGearEntity buff) => buff switch
    {
        { BonusProduct: { } village } => Localisation.Get($"Description_Gear/{village.Type}", village.Calculate == Calculate.Percent ? $"{Sign(village.Value)}%" : Sign(village.Value)),
        { BonusBattle: { } battle, StatModifier.Type: StatModType.Flat } when battle.StatType is "Damage" or "MaxHp" => Localisation.Get($"Description_Gear/{battle.StatType}", Sign(battle.Value)),
        { BonusBattle: { StatType: "DamageReduction" } less } => Localisation.Get("Description_Gear/DamageReduction", $"{Sign(-MathF.Round(less.Value * 100, 1))}%"),
        { BonusBattle: { } battle } => Localisation.Get($"Description_Gear/{battle.StatType}", $"{Sign(MathF.Round(battle.Value * 100, 1))}%"),
        _ => "",
    };

    static string Sign(double value) => value > 0 ? $"+{value.Show()}" : value.Show();
}
