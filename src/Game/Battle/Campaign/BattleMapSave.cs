/// <summary>How far the campaign has come, and how the player likes to fight.</summary>
public sealed class BattleMapSave : BaseDataSave
{
    const float Normal = 1.3f;

    public bool IsAutoActiveSkill;
    public float Speed = Normal;
    public int Level;
    public int Map;
    public bool IsAutoBattle;
    /// <summary>In a row, in the fight that comes next.</summary>
    public int Defeats;

    /// <summary>The same again won't do it.</summary>
    public bool IsStuck => Defeats > 1;
    public bool IsFinalMap => Map >= DataManager.Base.BattleMap.FinalMap;
    /// <summary>The last level of its map.</summary>
    public bool IsFinalLevel => Level >= DataManager.Base.BattleMap.FinalLevel;

    public override void Fix()
    {
        base.Fix();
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
        Dirty();
        Goals.Done(RequireType.WinBattle, BattleType.Campaign);
        this.PostEvent(EventID.StackMission, new MissionStackEventData(MissionStackType.WinBattle, 1));
    }

    public void Lose()
    {
        Defeats++;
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
