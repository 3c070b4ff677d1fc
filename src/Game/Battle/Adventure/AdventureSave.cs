/// <summary>The day's adventure: stages, heroes and their wounds, cards and loot. It ends with the day.</summary>
public sealed class AdventureSave : BaseDataSave, INextDay
{
    /// <summary>Adventures begun, less one.</summary>
    public int Id = -1;
    /// <summary>Stages won, and so the one to play next.</summary>
    public int Stage;
    public int Point;
    /// <summary>Extra cards still to be chosen.</summary>
    public int NumberMoreBuff;
    /// <summary>Cards still to be chosen for stages.</summary>
    public int NumberStageBuff;
    /// <summary>
    /// Holds for a new save only until the first Clear, which takes the number from the live
    /// config.
    /// </summary>
    public int MoreBuffDailyCount = 3;
    /// <summary>
    /// The order matters, as IsSameFormation compares place by place.
    /// </summary>
    public List<int> SelectedHeroes = [];
    public List<int> Buff = [];
    public List<LootData> Rewards = [];
    public List<AdventureHeroSave> Heroes = [];
    /// <summary>
    /// An entry is known by Id and SlotIndex together, since the same enemy may stand in several
    /// slots.
    /// </summary>
    public List<AdventureEnemySave> Enemys = [];
    public bool IsSkipStage;
    /// <summary>A stage was lost, so the player may leave.</summary>
    public bool CanRunAway;
    public bool IsStartAdventure;
    public bool IsShowSuggest = true;
    public AdventureMapSelection MapSelection = AdventureMapSelection.None;
    public DifficultyType Difficulty;
    /// <summary>How far the last adventure of each difficulty came.</summary>
    public Dictionary<int, int> DifficultyWavePassed = [];

    /// <summary>
    /// -1 before the first win.
    /// </summary>
    public int PassStage => Stage - 1;
    public bool IsAtFirstStage => Stage == 0;
    /// <summary>
    /// Clear doesn't reset MapSelection here, so the test of Stage keeps a leftover choice from
    /// counting at the start of the next adventure.
    /// </summary>
    public bool IsAtMapSelectHero => MapSelection == AdventureMapSelection.Hero && Stage > 0;
    public bool IsAtMapSelectUnit => MapSelection == AdventureMapSelection.Unit && Stage > 0;
    public bool HasMoreBuffDaily => MoreBuffDailyCount > 0;
    public bool IsAllStagePassed(int maxStage) => Stage >= maxStage;
    /// <summary>
    /// All is true for an empty list, so without the count an adventure with no heroes yet would
    /// pass for lost.
    /// </summary>
    public bool IsAllAgentDied() => Heroes.Count > 0 && Heroes.All(h => h.Died);
    /// <summary>
    /// 0 for a difficulty that has no record.
    /// </summary>
    public int GetDifficultyWavePassed() => DifficultyWavePassed.GetValueOrDefault((int)Difficulty);
    /// <summary>
    /// Length and order must both agree: 1, 2 is not the same formation as 2, 1.
    /// </summary>
    public bool IsSameFormation(IEnumerable<int> heroIds) => SelectedHeroes.SequenceEqual(heroIds);

    public override void Fix()
    {
        base.Fix();
        // A loaded save may hold null for a collection; the other methods use them without a
        // check.
        SelectedHeroes ??= [];
        Heroes ??= [];
        Enemys ??= [];
        Rewards ??= [];
        Buff ??= [];
        DifficultyWavePassed ??= [];
        FixVersion(1, () =>
        {
            // Whoever has already had the lesson gets the suggestion switched off.
            if (DataManager.Save.Tutorial.Has(Lesson.AdventureStart)) SetSuggest();
        });
    }

    public override void Clear()
    {
        // Id, Point, Difficulty, MapSelection, IsShowSuggest and DifficultyWavePassed are not
        // reset in this method, so they can carry over from one day to the next.
        base.Clear();
        Stage = 0;
        Heroes.Clear();
        Enemys.Clear();
        Rewards.Clear();
        Buff.Clear();
        SelectedHeroes.Clear();
        IsStartAdventure = IsSkipStage = CanRunAway = false;
        NumberMoreBuff = NumberStageBuff = 0;
        MoreBuffDailyCount = DataManager.Live.Config.MoreBuffDailyCount;
    }

    public void NextDay() => Clear();

    public bool TryGetHero(int id, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out AdventureHeroSave? hero)
    {
        hero = Heroes.Find(h => h.Id == id);
        return hero is not null;
    }

    /// <summary>
    /// Needs both id and slot to match; enemy is non-null exactly when the answer is true.
    /// </summary>
    public bool TryGetEnemy(int id, int slot, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out AdventureEnemySave? enemy)
    {
        enemy = Enemys.Find(e => e.Id == id && e.SlotIndex == slot);
        return enemy is not null;
    }

    /// <summary>
    /// The hero starts unplaced and with full health. The gear list is kept as given, not copied,
    /// and an id that is already there isn't refused.
    /// </summary>
    public void AddHero(int id, int level, int star, int skinId, List<GearData> gear) =>
        Change(() => Heroes.Add(new AdventureHeroSave { Id = id, Level = level, Star = star, Skin = skinId, Slot = -1, GearDatas = gear }));

    public void AddEnemy(int id, int slot, int level, int skillLevel, float percentHp) =>
        Change(() => Enemys.Add(new AdventureEnemySave { Id = id, SlotIndex = slot, Level = level, SkillLevel = skillLevel, PercentHp = percentHp }));

    public void ClearEnemy() => Change(Enemys.Clear);
    public void RemoveEnemy(int id, int slot) => Change(() => Enemys.RemoveAll(e => e.Id == id && e.SlotIndex == slot));
    public void SelectHero(int heroId) => Change(() => SelectedHeroes.Add(heroId));
    public void RemoveHeroSelected(int id) => Change(() => SelectedHeroes.RemoveAll(h => h == id));
    public void AddBuff(int buff) => Change(() => Buff.Add(buff));
    public void SetStartAdventure(bool flag) => Change(() => IsStartAdventure = flag);
    public void SetCanRunAway(bool flag) => Change(() => CanRunAway = flag);
    public void AddStageBuff() => Change(() => NumberStageBuff++);
    /// <summary>
    /// Overwrites the earlier record, even a higher one.
    /// </summary>
    public void SetDifficultyPassed() => Change(() => DifficultyWavePassed[(int)Difficulty] = Stage);

    public void SetSlotHero(int id, int slot)
    {
        // An unknown id changes nothing and doesn't mark the save dirty.
        if (TryGetHero(id, out var hero)) Change(() => hero.Slot = slot);
    }

    public void SetSelectHero(int idHero)
    {
        // Keeps a hero from being selected twice, which SelectHero alone doesn't check.
        if (!SelectedHeroes.Contains(idHero)) SelectHero(idHero);
    }

    public void AddReward(IReadOnlyCollection<LootData>? rewards)
    {
        // Null or empty loot leaves the save untouched. Otherwise Rewards becomes a new list, so a
        // reference taken earlier won't show the addition.
        if (rewards is { Count: > 0 }) Change(() => Rewards = Rewards.Concat(rewards).Merge());
    }

    public void SetMapSelection(AdventureMapSelection selection)
    {
        // Ignored until a stage has been won, as the choice lies between two stages.
        if (Stage > 0) Change(() => MapSelection = selection);
    }

    /// <summary>
    /// Clears no progress: stage, heroes and loot stay as they are. The first call takes Id from -1
    /// to 0.
    /// </summary>
    public void StartNew(DifficultyType difficulty)
    {
        Difficulty = difficulty;
        IsStartAdventure = true;
        Id++;
        Dirty();
    }

    /// <summary>
    /// Adds value to Stage and counts the goal once per call, however many stages that is. The
    /// event carries the new Stage, so it's posted after the addition.
    /// </summary>
    public void CompleteStage(int value, bool isRaise)
    {
        Stage += value;
        Dirty();
        Goals.Done(RequireType.WinStageAdventure);
        if (isRaise) this.PostEvent(EventID.CompleteStage, Stage);
    }

    /// <summary>Goes on to a later stage and answers with the loot of those in between, which the caller grants.</summary>
    public List<LootData> UsingSkipStage()
    {
        // With a target of 10 and Stage at 4, six stages are skipped: ids 4 to 9 pay their loot,
        // six cards are to be chosen, and Stage ends at 10.
        var stages = NumberStageBuff = DataManager.Live.Config.AdventureSkipStage - Stage;
        Dirty();
        if (stages < 1) return [];
        IsSkipStage = true;
        var rewards = DataManager.Base.Adventure.Reward[Difficulty];
        // Must be gathered before CompleteStage, because the range begins at the old Stage. Each
        // skipped stage needs a reward row at this difficulty, or the lookup throws.
        var loot = Enumerable.Range(Stage, stages).SelectMany(stage => rewards[stage].Rewards).Merge();
        // With false no CompleteStage event goes out for the jump.
        CompleteStage(stages, false);
        return loot;
    }

    public void UsingMoreBuff()
    {
        // Expects HasMoreBuffDaily to hold; the count is lowered without a test.
        MoreBuffDailyCount--;
        NumberMoreBuff = DataManager.Live.Config.AdventureMoreBuff;
        DataManager.Save.Tracking.SetMoreBuffAll(0);
        Dirty();
    }

    public void UsingAllMoreBuff()
    {
        // Uses up the whole day's allowance at once, so it multiplies before the count is set to
        // 0: 5 cards a time with 3 times left gives 15.
        NumberMoreBuff = DataManager.Live.Config.AdventureMoreBuff * MoreBuffDailyCount;
        MoreBuffDailyCount = 0;
        Dirty();
    }

    public void SelectMoreBuff()
    {
        // Stops at 0, so a surplus call changes nothing.
        if (NumberMoreBuff > 0) Change(() => NumberMoreBuff--);
    }

    public void SelectStageBuff()
    {
        if (NumberStageBuff > 0) Change(() => NumberStageBuff--);
    }

    public void SetSuggest()
    {
        if (IsShowSuggest) Change(() => IsShowSuggest = false);
    }

    /// <summary>
    /// Changes first and marks dirty afterwards, so the mark covers the new state.
    /// </summary>
    void Change(Action change)
    {
        change();
        Dirty();
    }
}

/// <summary>A hero on an adventure, or in a line-up that others fight against.</summary>
public sealed class AdventureHeroSave
{
    public int Id;
    public int Level;
    public int Star;
    /// <summary>-1: not placed.</summary>
    public int Slot;
    public bool Died;
    public int Skin;
    /// <summary>Health left, of 1.</summary>
    public float PercentHp = 1;
    public List<GearData>? GearDatas;

    /// <summary>
    /// -1 marks an empty place; 0 counts as a hero.
    /// </summary>
    public bool HasHero => Id != -1;

    /// <summary>
    /// These setters don't mark the save dirty, unlike the methods of AdventureSave; that is left
    /// to the caller.
    /// </summary>
    public void SetHero(int id) => Id = id;
    public void UnSelectHero() => Id = -1;
    public void SetDied(bool died) => Died = died;
    public void SetPercentHp(float percentHp) => PercentHp = percentHp;

    public void SetSlot(int slotIndex)
    {
        // Stored before the event, which also carries Id, so the hero must be set first.
        // AdventureSave.SetSlotHero writes Slot directly and posts nothing.
        Slot = slotIndex;
        this.PostEvent(EventID.AddHeroLocation, new ChangeHeroLocationData(true, slotIndex, Id));
    }
}

/// <summary>An enemy of the stage at hand.</summary>
public sealed class AdventureEnemySave
{
    public int Id;
    public int SlotIndex;
    public int Level;
    public int SkillLevel;
    public bool Died;
    public float PercentHp = 1;

    public void SetDied(bool died) => Died = died;
    public void SetPercentHp(float percentHp) => PercentHp = percentHp;
}

/// <summary>What is chosen between two stages.</summary>
public enum AdventureMapSelection
{
    None = -1, Unit = 0, Hero = 1,
}

/// <summary>How hard an adventure is.</summary>
public enum DifficultyType
{
    /// <summary>
    /// The numbers are the keys of DifficultyWavePassed in the save, so renumbering would attach
    /// old records to another difficulty.
    /// </summary>
    Easy = 0, Normal = 1, Hard = 2,
}
