/// <summary>How far the campaign has come, and how the player likes to fight.</summary>
public sealed class BattleMapSave : BaseDataSave
{
    const float Normal = 1.3f;
    const int MostBeaten = 20;

    public bool IsAutoActiveSkill;
    public float Speed = Normal;
    public int Level;
    public int Map;
    public bool IsAutoBattle;
    /// <summary>In a row, in the fight that comes next.</summary>
    public int Defeats;
    /// <summary>Who was beaten in that fight, the latest last.</summary>
    public List<BeatenTeam> Beaten = [];

    /// <summary>The same again won't do it.</summary>
    public bool IsStuck => Defeats > 1;
    public bool IsFinalMap => Map >= DataManager.Base.BattleMap.FinalMap;
    /// <summary>The last level of its map.</summary>
    public bool IsFinalLevel => Level >= DataManager.Base.BattleMap.FinalLevel;

    public override void Fix()
    {
        base.Fix();
        Beaten ??= [];
        if (Speed < DataManager.Live.Config.Battle_SpeedUp[0] && Speed != Normal) SetSpeed(Normal);
        var lands = DataManager.Base.BattleMap;
        var map = Math.Clamp(Map, 0, lands.FinalMap + 1);
        var level = map > lands.FinalMap ? 0 : Math.Clamp(Level, 0, lands.Dictionary[map].List.Count - 1);
        if ((map, level) == (Map, Level)) return;
        Log.Warning($"[BattleMapSave] Fix: There is no fight {Level} in land {Map}.");
        (Map, Level) = (map, level);
        Dirty();
    }

    /// <summary>After a victory.</summary>
    public void NextLevel()
    {
        if (DataManager.Base.BattleMap.IsComingSoon) return;
        (Map, Level) = IsFinalLevel ? (Map + 1, 0) : (Map, Level + 1);
        Defeats = 0;
        Beaten.Clear();
        Dirty();
        Goals.Done(RequireType.WinBattle, BattleType.Campaign);
        this.PostEvent(EventID.StackMission, new MissionStackEventData(MissionStackType.WinBattle, 1));
    }

    public void Lose()
    {
        Defeats++;
        Dirty();
    }

    /// <summary>Each line-up is kept once, as strong as it last was.</summary>
    public void Remember(BeatenTeam team)
    {
        Beaten.RemoveAll(team.IsLike);
        if (Beaten.Count >= MostBeaten) Beaten.RemoveAt(0);
        Beaten.Add(team);
        Dirty();
    }

    public void ToggleAutoActiveSkill()
    {
        IsAutoActiveSkill = !IsAutoActiveSkill;
        Dirty();
    }

    public void SetSpeed(float speed)
    {
        Speed = speed;
        Dirty();
    }

    public void SetAutoBattle(bool value)
    {
        IsAutoBattle = value;
        Dirty();
    }
}

/// <summary>A line-up that has lost a fight. Within the front and within the back nobody's place matters.</summary>
public sealed class BeatenTeam
{
    public List<int> Front = [], Back = [];
    public double Power;

    public bool IsLike(BeatenTeam other) => Front.Order().SequenceEqual(other.Front.Order()) && Back.Order().SequenceEqual(other.Back.Order());
}
