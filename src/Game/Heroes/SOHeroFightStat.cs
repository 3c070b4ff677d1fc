namespace Brindlemoor.Game;

/// <summary>
/// What a hero of the player is worth in a fight with all that he wears: the numbers that his fighter has, for screens that
/// tell of them before. An outfit can be one that he only tries on; 0 is his plain one.
/// </summary>
public sealed class SOHeroFightStat : SOEntity
{
    SOBattlePlayerStat _soBattlePlayerStat = null!;
    SOGearBattleStat _soGearBattleStat = null!;
    SOSkinHeroBonus _soSkinHeroBonus = null!;

    /// <param name="starOffset">Looks ahead to stars that he doesn't have yet.</param>
    /// <param name="gear">What he tries on instead of what he wears.</param>
    public float Get(HeroSave hero, string stat, int skin, int starOffset = 0, IReadOnlyList<GearData>? gear = null)
    {
        var own = _soBattlePlayerStat.GetStatUpgrade(stat, new PlayerStatData(hero) { Star = hero.Star + starOffset });
        var worn = SOGearBattleStat.GetGearStat(gear ?? DataManager.Save.HeroGear.GetHeroGear(hero.Id)).GetValueOrDefault(stat)?.Value ?? 0;
        return Change(hero, stat, skin, own + worn, gear);
    }

    /// <summary>With this piece in that place, or with none.</summary>
    public float GetWith(Hero hero, StatType stat, GearSlot slot, GearData? piece)
    {
        DataManager.Save.SkinHero.GetCurrentSkinHero(hero.HeroEntity!.Id, out var skin);
        var gear = Enum.GetValues<GearSlot>().Select(place => place == slot ? piece : SOWardrobe.On(hero, place));
        return Get(hero.HeroSave!, Constant.StatTypeToStatString[stat], skin, gear: [.. gear.OfType<GearData>()]);
    }

    /// <summary>A stat of his skill; the offset looks ahead to further levels of the skill.</summary>
    public float GetSkill(HeroSave hero, string stat, int skin, int levelOffset = 0) =>
        BattleStatUtils.ClampStat(Change(hero, stat, skin, BattleStatUtils.GetHeroSkillStatValue(stat, hero.Id, levelOffset)), stat);

    /// <summary>What the skill does, in words and numbers.</summary>
    public string Describe(HeroSave hero, int skin, int levelOffset = 0) => SkillText.Describe(DataManager.Base.HeroBattle.Dictionary[hero.Id].SkillId,
        Get(hero, "Damage", skin) * GetSkill(hero, "SkillDamage", skin, levelOffset), GetSkill(hero, "CoolDownSkill", skin, levelOffset));

    float Change(HeroSave hero, string stat, int skin, float value, IReadOnlyList<GearData>? tried = null)
    {
        var changes = new List<StatModifier>(2);
        if (_soSkinHeroBonus.AddBonusSkinHeroStat(stat, hero.Id, skin) is { } outfit) changes.Add(_soSkinHeroBonus.ApplyStatModifierBonus(outfit));
        if (_soGearBattleStat.GetGearStatModifier(tried ?? DataManager.Save.HeroGear.GetHeroGear(hero.Id)).TryGetValue(stat, out var gear)) changes.Add(gear);
        return Battle.Stat.Sum(value, changes);
    }
}

/// <summary>Skills in words.</summary>
static class SkillText
{
    /// <summary>It strikes twice, and the text names both blows.</summary>
    const int TwoBlows = 20;
    const float Few = 10;

    public static string Name(int skill) => Localisation.Get($"Name_Skill/{skill}");

    /// <summary>The first sentence. What comes after it, such as how long he rests, stands in the hint.</summary>
    public static string First(string text) => text.IndexOf(". ", StringComparison.Ordinal) is > 0 and var end ? text[..(end + 1)] : text;

    /// <summary>A sentence is read, not reckoned with: tenths stay away from it.</summary>
    public static string Describe(int skill, float damage, float wait)
    {
        var amount = (damage < Few ? damage : MathF.Round(damage)).Show();
        return skill == TwoBlows ? Localisation.Get($"Description_Skill/{skill}", amount, amount, wait.Show()) : Localisation.Get($"Description_Skill/{skill}", amount, wait.Show());
    }
}
