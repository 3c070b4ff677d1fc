// What is said about heroes, their skills and their troops.
partial class UIHint
{
    static HeroBattleTable Fighters => DataManager.Base.HeroBattle;

    /// <summary>The skill with what the outfit makes of it, and its next level.</summary>
    public UIHintItem ShowHintHeroSkill(Vector3 position, Hero hero, int skinHero)
    {
        var (row, save, numbers) = (hero.HeroBattleEntity!, hero.HeroSave!, Assets.Get<SOHeroFightStat>());
        // The result counts from zero and doubles as an index: SkillUpgrade[level] is the hero
        // level that opens the next step. With three thresholds it runs from 0 to 3, and 3 means
        // that nothing is left to reach.
        var level = BattleStatUtils.GetSkillLevel(save.Level, row.SkillUpgrade);
        var isMax = level == row.SkillUpgrade.Length;
        // The isMax test must come before the index, because at the top SkillUpgrade[level] would
        // lie past the end of the array. A null description is what tells the general hint to
        // write MAX.
        return ShowHintHeroSkillGeneral(position, new SkillHint(Icon(row.SkillId), SkillText.Name(row.SkillId), level, numbers.Describe(save, skinHero),
            isMax ? null : numbers.Describe(save, skinHero, 1), isMax ? "" : NeedOf(save, row.SkillUpgrade[level])));
    }

    /// <summary>
    /// Skill levels count from zero but are shown from one, so a Level of 2 reads as 3 and its next
    /// step as 4.
    /// </summary>
    public UIHintItem ShowHintHeroSkillGeneral(Vector3 position, SkillHint skill) => Show(position, new HintContent(skill.Name, skill.Description)
    {
        Icon = skill.Icon,
        Value = $"{Text("Level")} {skill.Level + 1}",
        Next = skill.Next is null ? Text("MAX") : $"{Text("Level")} {skill.Level + 2}: {skill.Next}",
        Need = skill.Need,
    });

    /// <summary>The same in a line-up, where only the present level matters.</summary>
    public UIHintItem ShowHintCurrentLevelHeroSkill(Vector3 position, HeroBattleData hero)
    {
        var (row, save) = (Fighters.Dictionary[hero.HeroID], DataManager.Save.HeroNormal.Dictionary[hero.HeroID]);
        DataManager.Save.SkinHero.GetCurrentSkinHero(hero.HeroID, out var skin);
        return ShowSkill(position, row.SkillId, BattleStatUtils.GetSkillLevel(hero.HeroLevel, row.SkillUpgrade), Assets.Get<SOHeroFightStat>().Describe(save, skin));
    }

    public UIHintItem ShowHintCurrentLevelEnemySkill(Vector3 position, EnemyBattleData enemyBattleData)
    {
        var (_, skill, level, skillLevel, slot, star) = enemyBattleData;
        var id = enemyBattleData.EnemyID;
        // The enemy's own damage at this level and star is multiplied by the factor of the skill
        // in this slot: 200 with a factor of 1.5 gives 300. The skill level takes no part in it
        // and is only shown.
        var damage = BattleStatUtils.GetStatValueEnemy("Damage", id, level, star, 0) * BattleStatUtils.GetEnemySkillStatValue("SkillDamage", slot, id, 0);
        return ShowSkill(position, skill, skillLevel, SkillText.Describe(skill, damage, BattleStatUtils.GetEnemySkillStatValue("CoolDownSkill", slot, id, 0)));
    }

    /// <summary>Who follows the hero, how strong each of them is, and when more come.</summary>
    public UIHintItem ShowHintHeroTroop(Vector3 position, Hero hero)
    {
        var row = hero.HeroBattleEntity!;
        var (count, level) = (BattleStatUtils.GetHeroTroopNumber(row.HeroId), hero.HeroSave!.Level);
        // Find takes the first threshold above his level, so the thresholds have to ascend. With
        // 10, 20 and 30, level 20 gives 30, while level 30 finds none and gives 0, which below
        // means that no more troops come.
        var next = Array.Find(row.TroopNumberUpgrade, needed => needed > level);
        return Show(position, new HintContent(Text($"Name_Troop/{row.TroopId}"), Text($"Description_Troop/{row.TroopId}"))
        {
            Icon = Sprites.Find("TroopFace", $"{row.TroopId}"),
            Value = $"x{count}",
            Rewards = Constant.StatTypeToStatString.Select(stat => new StatData(stat.Key, BattleStatUtils.GetTroopStatValue(stat.Value, row.HeroId, 0, 0)).ToLootData()),
            Next = next == 0 ? "" : $"x{BattleStatUtils.GetHumanTroopNumber(row.HeroId, next)} {Text($"Name_Troop/{row.TroopId}")}",
            Need = next == 0 ? "" : NeedOf(hero.HeroSave!, next),
        });
    }

    /// <summary>What a friend of the garden gives besides, like the skill of somebody who fights: how well he knows it, how much it is, and what comes next.</summary>
    public UIHintItem ShowHintHeroPassive(Vector3 position, Hero hero)
    {
        var (row, save) = (hero.HeroEntity!, hero.HeroSave!);
        var (type, isOpen) = (row.PassiveSkill.Type, save.IsCollected && save.Level >= row.RequirePassive);
        var step = hero.GetCurrentIndexPassiveSkill();
        // While the passive is closed, the step to come is the current one itself, reached at
        // RequirePassive.
        var next = isOpen ? hero.GetNextIndexPassiveSkill(step) : step;
        var needed = isOpen ? hero.GetLevelPassiveSkill(next) : row.RequirePassive;
        // A closed passive also has next equal to step, so without isOpen it would be shown as MAX
        // before he has it.
        var isMax = isOpen && next == step;
        // The present star counts for the coming level too, so the preview shows what the level
        // alone adds.
        string At(int level) => $"{Text($"Desc_Stat/{type}")} {hero.HeroData.CalculateStat(type, level, save.Star).Show()}";
        return Show(position, new HintContent(Text($"Name_Stat/{type}"), isOpen ? At(save.Level) : Text($"Desc_Stat/{type}"))
        {
            Icon = Sprites.Find("GardenIconSkill", $"{type}"),
            Value = isOpen ? $"{Text("Level")} {step + 1}" : "",
            Next = isMax ? Text("MAX") : $"{Text("Level")} {next + 1}: {At(needed)}",
            Need = isMax ? "" : NeedOf(save, needed),
        });
    }

    /// <summary>
    /// Next and Need stay unset, which keeps line-up hints to the present level.
    /// </summary>
    UIHintItem ShowSkill(Vector3 position, int skill, int level, string description) =>
        Show(position, new HintContent(SkillText.Name(skill), description) { Icon = Icon(skill), Value = $"{Text("Level")} {level + 1}" });

    static Sprite? Icon(int skill) => Sprites.Find("BattleIconSkill", $"{skill}");

    /// <summary>Players count levels from 1. Whose stars don't let him get there needs others first.</summary>
    static string NeedOf(HeroSave hero, int level)
    {
        // How many stars he lacks for that level. With 10 levels per star and 2 stars, level 20
        // gives 0 and only the level is named, 30 gives 1 and 40 gives 2.
        var stars = level / hero.LevelCapacityPerStar - hero.Star;
        return stars <= 0 ? Text("RequireNameLv", Text($"Hero_Name/{hero.Id}"), level + 1)
            : stars == 1 ? Text("Hero/NeedsStar", level + 1) : Text("Hero/NeedsStars", stars, level + 1);
    }
}
