/// <summary>How long the game has been played.</summary>
public sealed class TimeSave : BaseDataSave, IChangeMap
{
    public float FullTime;
    public float OnlineTime;

    /// <summary>Up to where the seconds of this run are counted.</summary>
    double _realTimeToLatestSaveGame;

    /// <summary>Seconds that a crash would take away.</summary>
    internal double Uncounted => Time.RealNow - _realTimeToLatestSaveGame;

    public override void Fix()
    {
        base.Fix();
        _realTimeToLatestSaveGame = Time.RealNow;
    }

    public override void Save()
    {
        var elapsed = (float)(Time.RealNow - _realTimeToLatestSaveGame);
        FullTime += elapsed;
        OnlineTime += elapsed;
        _realTimeToLatestSaveGame = Time.RealNow;
        base.Save();
    }

    /// <summary>As last written; asking for it has it counted anew.</summary>
    public float GetFullTime()
    {
        Dirty();
        return FullTime;
    }

    public void ChangeMap(int from, int to)
    {
        Fix();
        Dirty();
    }
}
