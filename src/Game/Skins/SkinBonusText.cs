/*
 * Words an outfit's village and battle bonuses and picks the picture for a battle bonus. Product
 * and Battle send the raw bonus through SOSkinHeroBonus first, so the number shown has the
 * garden's factor in it wherever that applies. An outfit without the bonus asked for gives an
 * empty text.
 */
namespace Brindlemoor.Game;

/// <summary>What an outfit is good for, in words.</summary>
static class SkinBonusText
{
    public static string Product(SkinHeroEntity skin)
    {
        if (skin.BonusProduct is not { } bonus) return "";
        var value = Assets.Get<SOSkinHeroBonus>().ApplySkinBonusProduct(bonus);
        return $"{Localisation.Get(bonus.Type.ToString())} {Signed(value.Value)}{(bonus.Calculate == Calculate.Percent ? "%" : "")}";
    }

    public static string Battle(SkinHeroEntity skin)
    {
        if (skin.BonusBattle is not { } bonus || skin.StatModifier is not { } change) return "";
        var value = Assets.Get<SOSkinHeroBonus>().ApplySkinBonusBattle(bonus).Value;
        // Both percent kinds hold fractions: 0.25 becomes 25, signed for PercentAdd and behind an
        // X for PercentMul. Other kinds show the value unscaled.
        return Localisation.Get("Skin_Description/" + bonus.StatType) + change.Type switch
        {
            StatModType.PercentMul => $" X{(value * 100).Show()}%",
            StatModType.PercentAdd => $" {Signed(value * 100)}%",
            _ => $" {Signed(value)}",
        };
    }

    /// <summary>What helps his trick has its picture.</summary>
    public static Sprite? Sign(StatBattleData bonus, int trick) => bonus.StatType is "CoolDownSkill" or "SkillDamage" ? Sprites.Find("BattleIconSkill", $"{trick}")
        : Sprites.Find("HeroSkinBonus", $"{Constant.StatTypeToStatString.FirstOrDefault(stat => stat.Value == bonus.StatType).Key}");

    /// <summary>
    /// Zero counts as a gain and gets the plus.
    /// </summary>
    static string Signed(double value) => value >= 0 ? $"+{value.Show()}" : value.Show();
}
